// opaque: the background
#ifdef VERTEX
out vec3 way;

void main()
{
    vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2) * 2.0 - 1.0;
    vec4 far = fromClip * vec4(corner, 1.0, 1.0);
    way = far.xyz / far.w - cameraPlace.xyz;
    gl_Position = vec4(corner, 1.0, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 way;
out vec4 result;

void main()
{
    vec3 look = normalize(way);
    float height = max(look.y, 0.0);
    vec3 sky = mix(horizon.rgb, zenith.rgb, 1.0 - exp(-height * 3.2));
    float near = max(dot(look, sun.xyz), 0.0);
    // Stars come out as the zenith darkens; each sits somewhere in its own cell of the dome.
    float dark = 1.0 - smoothstep(0.0, 0.03, dot(zenith.rgb, vec3(0.33)));
    if (dark > 0.0 && look.y > 0.0)
    {
        vec2 dome = look.xz / (1.0 + look.y) * 90.0;
        vec2 cell = floor(dome);
        vec3 chance = fract(sin(vec3(dot(cell, vec2(12.99, 78.23)), dot(cell, vec2(39.35, 11.14)), dot(cell, vec2(73.16, 52.24)))) * 43758.5453);
        float off = length(fract(dome) - 0.25 - chance.xy * 0.5);
        float bright = pow(chance.z, 9.0) * (0.8 + 0.2 * sin(cameraPlace.w * (1.0 + chance.x * 3.0) + chance.y * 6.3));
        sky += vec3(0.85, 0.92, 1.1) * dark * bright * smoothstep(0.12, 0.0, off) * smoothstep(0.0, 0.2, look.y);
    }
    float clouds = 0.0;
    if (look.y > 0.02)
    {
        vec2 at = look.xz / (look.y + 0.25) * 0.22 + cameraPlace.w * vec2(0.0012, 0.0005);
        float shape = texture(noiseTexture, at).r * 0.65 + texture(noiseTexture, at * 2.7 + 0.3).b * 0.35;
        clouds = smoothstep(0.52, 0.78, shape) * smoothstep(0.02, 0.25, look.y);
    }
    sky = mix(sky, horizon.rgb * 1.05 + glow.rgb * 0.35, clouds * 0.75);
    sky += glow.rgb * (0.35 * pow(near, 8.0) + 0.9 * pow(near, 90.0)) + glow.rgb * 6.0 * smoothstep(0.9993, 0.9996, near) * (1.0 - clouds);
    result = vec4(sky, 1.0);
}
#endif
