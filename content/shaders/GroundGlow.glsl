// additive: pools of lamplight on paved ground
#ifdef VERTEX
out vec3 place;
out vec2 across;
out vec3 shown;

void main()
{
    placeVertex();
    place = worldPlace;
    across = uv * 2.0 - 1.0;
    // Every flame flickers in its own time.
    float own = rowX.w * 1.7 + rowZ.w * 2.3, time = cameraPlace.w;
    shown = toLinear(tint.rgb) * (1.0 + 0.07 * sin(time * 7.1 + own) + 0.05 * sin(time * 12.7 + own * 1.9));
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec2 across;
in vec3 shown;
out vec4 result;

void main()
{
    float near = clamp(1.0 - length(across), 0.0, 1.0);
    float relief = 0.3 + 0.7 * texture(surfaceTexture, place.xz * TEXTURE_AREA.xy).r;   // stones catch it, joints do not
    result = vec4(shown, relief * near * near * (1.0 - fogAmount(place)));
}
#endif
