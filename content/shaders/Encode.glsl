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
    // Colours up to 0.8 stay as they are. Brighter light is dimmed as a whole, so that it keeps its colour, and turns a little paler.
    vec3 over = max(light - 0.8, 0.0);
    vec3 pale = min(light, 0.8) + 0.2 * over / (over + 0.2);
    float peak = max(max(light.r, light.g), light.b), most = max(max(pale.r, pale.g), pale.b);
    light = mix(light * most / max(peak, 0.001), pale, 0.4);
#ifdef FRUGAL
    vec3 shown = sqrt(light);
    shown = 0.87 * shown + 0.13 * sqrt(shown);   // hardly to be told from the true curve
#else
    vec3 shown = pow(light, vec3(1.0 / 2.2));
#endif
    // The painter's varnish: fuller colours, firmer contrast, warm lights and cool darks.
    float bright = dot(shown, vec3(0.3, 0.59, 0.11));
    shown = mix(vec3(bright), shown, 1.05);
    // By moonlight eyes see little but blue; lamps keep their colour.
    float night = clamp((ambient.b / max(ambient.r, 0.001) - 1.4) * 0.7, 0.0, 1.0);
    shown = mix(shown, bright * vec3(0.72, 0.95, 1.5) + vec3(0.0, 0.008, 0.028), 0.5 * night * smoothstep(0.6, 0.25, bright));
    shown = mix(shown, shown * shown * (3.0 - 2.0 * shown), 0.2 * (1.0 - night) * smoothstep(1.0, 0.7, bright));
    shown *= mix(vec3(0.97, 0.99, 1.04), vec3(1.025, 1.005, 0.965), smoothstep(0.1, 0.6, bright));
    // A touch of noise hides the steps in smooth skies.
    float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
    result = vec4(shown + grain / 255.0, 1.0);
}
#endif
