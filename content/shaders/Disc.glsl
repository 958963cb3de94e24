// alpha: a disc of light on the ground, a little stronger at its rim. For a quad
#ifdef VERTEX
out vec3 place;
out vec2 across;
out vec4 shown;
out float size;

void main()
{
    placeVertex();
    place = worldPlace;
    across = uv * 2.0 - 1.0;
    size = length(vec3(rowX.x, rowY.x, rowZ.x)) * 0.5;
    shown = vec4(toLinear(tint.rgb), tint.a);
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec2 across;
in vec4 shown;
in float size;
out vec4 result;

void main()
{
    float inside = (1.0 - length(across)) * size;      // metres from the rim
    float edge = smoothstep(0.0, 0.04, inside);
    float rim = smoothstep(0.16, 0.03, inside);
    float swirl = texture(noiseTexture, place.xz * 0.11 + cameraPlace.w * 0.01).r;
    float alpha = shown.a * edge * (0.7 + 0.5 * swirl + 1.4 * rim + 0.35 * length(across));
    result = vec4(withFog(shown.rgb, place), min(alpha, 1.0));
}
#endif
