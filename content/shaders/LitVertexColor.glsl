// opaque: ground and scenery in vertex colours, with a fine grain
#ifdef VERTEX
out vec3 place;
out vec3 facing;
out vec3 own;          // light that needs no sun
out vec3 sunny;        // light that the sun adds
out float receives;

void main()
{
    placeVertex();
    place = worldPlace;
    facing = worldNormal;
    vec3 surfaceColour = toLinear(colour.rgb * tint.rgb);
    // Light from the sky is a little stronger than what the ground throws back.
    vec3 around = ambient.rgb * (1.0 + 0.25 * worldNormal.y);
    own = surfaceColour * (around + more.z);
    sunny = surfaceColour * sunColour.rgb * max(dot(worldNormal, sun.xyz), 0.0);
    receives = more.w;
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec3 facing;
in vec3 own;
in vec3 sunny;
in float receives;
out vec4 result;

void main()
{
    vec3 light = own + sunny * mix(1.0, sunlight(place, facing), receives);
    if (GRAIN > 0.0)
    {
        // Patches some metres wide, tufts, and single blades that fade out with the distance.
        float patches = texture(noiseTexture, place.xz * 0.031).r - 0.5;
        float tufts = texture(noiseTexture, place.zx * 0.17).g - 0.5;
        float blades = texture(noiseTexture, place.xz * 0.83).a - 0.5;
        float pattern = patches * 0.5 + tufts * 0.7 + blades * 0.5;
        light *= 1.0 + GRAIN * pattern * vec3(1.05, 1.0, 0.8);
    }
    result = vec4(withFog(light, place), 1.0);
}
#endif
