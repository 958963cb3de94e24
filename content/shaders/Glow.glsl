// opaque: the halo of bright things, in three steps: pick them out, blur across, blur upwards
#ifdef VERTEX
out vec2 at;

void main()
{
    at = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
    gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
}
#endif

#ifdef FRAGMENT
#ifdef FRUGAL
const int across = 4;          // samples, each of four pixels of the view, for one of the halo's
const float spread = 0.65;     // the same width in larger pixels
const int taps = 3;
#else
const int across = 2;
const float spread = 1.3;
const int taps = 6;
#endif
uniform int step;
in vec2 at;
out vec4 result;

void main()
{
    vec2 texel = 1.0 / vec2(textureSize(surfaceTexture, 0));
    vec3 light = vec3(0.0);
#ifdef BRIGHT
    for (int i = 0; i < across * across; i++)
    {
        vec3 found = texture(surfaceTexture, at + texel * (vec2(i % across, i / across) * 2.0 - float(across - 1))).rgb;
        light += 1.0 / float(across * across) * min(max(found - 0.95, 0.0), 4.0);
    }
    result = vec4(light * 0.45, 1.0);
#else
    vec2 way = step == 1 ? vec2(texel.x, 0.0) : vec2(0.0, texel.y);
    float total = 0.0;
    for (int i = -taps; i <= taps; i++)
    {
        float off = float(i) * 6.0 / float(taps), weight = exp(-off * off / 14.0);
        light += weight * texture(surfaceTexture, at + way * off * spread).rgb;
        total += weight;
    }
    result = vec4(light / total, 1.0);
#endif
}
#endif
