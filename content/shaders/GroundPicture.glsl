// opaque: the ground by its picture from above, which holds all but the light
#ifdef VERTEX
out vec3 place;
out float fog;
flat out vec3 around;           // light from the sky
flat out vec3 sunny;            // light that the sun adds

void main()
{
    placeVertex();
    place = worldPlace;
    fog = fogAmount(worldPlace);
    around = ambient.rgb * 1.25;
    sunny = sunColour.rgb * pow(max(sun.y, 0.0), 0.6);
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in float fog;
flat in vec3 around;
flat in vec3 sunny;
out vec4 result;

void main()
{
    vec3 colour = texture(surfaceTexture, place.xz * TEXTURE_AREA.xy + TEXTURE_AREA.zw, -0.5).rgb;
    vec3 light = colour * colour * (around + sunny * sunlight(place, vec3(0.0, 1.0, 0.0)));
    result = vec4(mix(light, fogColour.rgb, fog), 1.0);
}
#endif
