// additive: soft round dots of light
#ifdef VERTEX
out vec3 place;
out vec4 light;
out vec2 across;

void main()
{
#ifdef PARTICLE
    // rowX: centre and width; rowY: half the length along the flight, and the fading.
    vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;
    vec3 towards = normalize(cameraPlace.xyz - rowX.xyz);
    vec3 up = rowY.xyz;
    if (dot(up, up) < 1e-8)
        up = normalize(cross(cross(towards, vec3(0.0, 1.0, 0.001)), towards)) * rowX.w * 0.5;
    vec3 side = cross(up, towards);
    side *= rowX.w * 0.5 / max(length(side), 1e-5);
    // Room for the glow around it.
    up += normalize(up) * rowX.w * 0.5;
    side *= 2.0;
    worldPlace = rowX.xyz + side * corner.x + up * corner.y;
    light = vec4(toLinear(tint.rgb), tint.a * rowY.w);
    across = corner;
#else
    placeVertex();
    light = vec4(toLinear(colour.rgb * tint.rgb), colour.a * tint.a);
    across = uv * 2.0 - 1.0;
#endif
    place = worldPlace;
#ifdef PARTICLE
    // A flash inside a body must be seen.
    worldPlace += towards * 0.4;
#endif
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec4 light;
in vec2 across;
out vec4 result;

void main()
{
    float near = clamp(1.0 - length(across), 0.0, 1.0);
    // A white-hot heart in a bright body, and a wide glow that adds up where many are close.
    float heart = smoothstep(0.62, 0.95, near);
    float body = smoothstep(0.3, 0.9, near);
    float glow = near * near;
    result = vec4(light.rgb * (body * 1.5 + glow * 0.7) + vec3(heart * 0.9), light.a * (1.0 - fogAmount(place)));
}
#endif
