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
    worldPlace = rowX.xyz + side * corner.x + up * corner.y;
    light = vec4(toLinear(tint.rgb), tint.a * rowY.w);
    across = corner;
#else
    placeVertex();
    light = vec4(toLinear(colour.rgb * tint.rgb), colour.a * tint.a);
    across = uv * 2.0 - 1.0;
#endif
    place = worldPlace;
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
    float near = clamp(1.0 - dot(across, across), 0.0, 1.0);
    // A white-hot heart in a coloured glow.
    vec3 heart = light.rgb + vec3(0.6) * pow(near, 6.0);
    result = vec4(heart, light.a * near * near * (1.0 - fogAmount(place)));
}
#endif
