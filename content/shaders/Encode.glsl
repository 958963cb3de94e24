// opaque: from linear light to the gamma-encoded colours of the screen
#ifdef VERTEX
out vec2 at;

void main()
{
    vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
    at = corner;
    gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
}
#endif

#ifdef FRAGMENT
in vec2 at;
out vec4 result;

void main()
{
    vec3 light = max(texture(surfaceTexture, at).rgb, 0.0) + texture(noiseTexture, at).rgb;   // the second is the halo
    // Colours up to 0.8 stay as they are; brighter light bends softly towards white.
    vec3 over = max(light - 0.8, 0.0);
    light = min(light, 0.8) + 0.2 * over / (over + 0.2);
    // A touch of noise hides the steps in smooth skies.
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
    result = vec4(pow(light, vec3(1.0 / 2.2)) + grain / 255.0, 1.0);
}
#endif
