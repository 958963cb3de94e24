// opaque: figures, buildings and everything else that is lit
#ifdef VERTEX
out vec3 place;
out vec3 facing;
out vec3 own;          // light that needs no sun
out vec3 sunny;        // light that the sun adds
out vec2 texturePlace;
out float receives;
out float opacity;

void main()
{
    placeVertex();
    place = worldPlace;
    facing = worldNormal;
    vec3 surfaceColour = toLinear(colour.rgb * tint.rgb);
    // Light from the sky is a little stronger than what the ground throws back.
    vec3 around = ambient.rgb * (1.0 + 0.25 * worldNormal.y);
    around += lamplight(worldPlace, worldNormal);
    own = surfaceColour * (around + more.z);
    sunny = surfaceColour * sunColour.rgb * max(dot(worldNormal, sun.xyz), 0.0);
    texturePlace = uv;
    receives = more.w;
    opacity = tint.a;
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec3 facing;
in vec3 own;
in vec3 sunny;
in vec2 texturePlace;
in float receives;
in float opacity;
out vec4 result;

void main()
{
    vec3 light = own + sunny * mix(1.0, sunlight(place, facing), receives);
    if (HAS_TEXTURE)
        light *= toLinear(texture(surfaceTexture, texturePlace * TEXTURE_AREA.xy + TEXTURE_AREA.zw).rgb);
    result = vec4(withFog(light, place), opacity);
}
#endif
