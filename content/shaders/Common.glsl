// Included in front of every shader.
// World: x east, y up, z north. Colours that are handed in are gamma-encoded; light is computed in linear values.
layout(std140) uniform Frame
{
    mat4 viewProjection;
    mat4 fromClip;
    mat4 nearShadow;
    mat4 farShadow;
    vec4 cameraPlace;    // w: seconds
    vec4 sun;            // towards the light; w: shadow strength
    vec4 sunColour;      // w: metres of a near shadow texel, 0 = no shadows
    vec4 ambient;
    vec4 fogCentre;
    vec4 fogRange;       // start, 1 / (end - start), on
    vec4 fogColour;
    vec4 zenith;
    vec4 horizon;
    vec4 glow;
    vec4 lamps[4];       // w: range
    vec4 lampColours[4];
};

// What the material says about its surface. These names are the only way to it. Without a graphics card, programs are made
// for materials that lack something: the processor works through both sides of an "if".
uniform vec4 surface[5];
#define TEXTURE_AREA   surface[0]               // tiling and offset
#ifdef NOGRAIN
#define GRAIN          0.0
#else
#define GRAIN          surface[1].x             // how much the fine pattern shows
#endif
#define HAS_TEXTURE    (surface[1].y > 0.5)
#define VARIETY        surface[1].z             // how much copies differ in colour
#ifdef NOOPENING
#define OPENS          0.0
#else
#define OPENS          surface[1].w             // metres around the player's character, seen from above; 0 = never
#endif
#ifdef NOCOVER
#define COVER          vec4(0.0)
#else
#define COVER          surface[2]               // snow or moss on what faces up; a: how much
#endif
#define FACETED        surface[3].x
#define SINKS_AT       surface[3].y             // metres from the fog's centre; 0 = never
#define SEE_THROUGH    (surface[3].z > 0.5)
#define LIES_ON_GROUND (surface[3].w > 0.5)
#ifndef SHADE_FORM
#define SHADE_FORM     int(surface[4].x)        // what throws a soft shadow
#endif
#define THROWS_SHADE   surface[4].y             // 1: the sun's shadow, too

vec3 toLinear(vec3 colour) { return pow(max(colour, 0.0), vec3(2.2)); }

vec3 lamplight(vec3 at, vec3 facing)
{
    vec3 light = vec3(0.0);
#ifndef NOLAMPS
    for (int i = 0; i < 4; i++)
    {
        if (lamps[i].w <= 0.0)
            continue;
        vec3 way = lamps[i].xyz - at;
        float far = length(way);
        float part = far * far / (lamps[i].w * lamps[i].w);
        float reach = clamp(1.0 - part * part, 0.0, 1.0);
        light += lampColours[i].rgb * max(dot(facing, way / far), 0.0) * reach * reach / (far * far + 1.0);
    }
#endif
    return light;
}

float fogAmount(vec3 at)
{
    return fogRange.z * smoothstep(0.0, 1.0, clamp((distance(at.xz, fogCentre.xz) - fogRange.x) * fogRange.y, 0.0, 1.0));
}

#ifdef VERTEX
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec2 uv;
layout(location = 4) in vec4 rowX;       // the instance's place
layout(location = 5) in vec4 rowY;
layout(location = 6) in vec4 rowZ;
layout(location = 7) in vec4 tint;       // a: opacity
layout(location = 8) in vec4 more;       // first joint row, sway, glow, receives shadow
layout(location = 9) in uvec4 joints;
layout(location = 10) in vec4 weights;
layout(location = 11) in vec4 details;
uniform samplerBuffer jointRows;

vec3 worldPlace;
vec3 worldNormal;

// Puts the vertex into the world: joints, then the instance's placement, then the wind.
void placeVertex()
{
    vec4 at = vec4(position, 1.0);
    vec3 facing = normal;
#ifdef SKINNED
    vec4 x = vec4(0.0), y = vec4(0.0), z = vec4(0.0);
    for (int i = 0; i < 4; i++)
    {
        if (weights[i] <= 0.0)
            continue;
        int row = int(more.x) + int(joints[i]) * 3;
        x += weights[i] * texelFetch(jointRows, row);
        y += weights[i] * texelFetch(jointRows, row + 1);
        z += weights[i] * texelFetch(jointRows, row + 2);
    }
    at = vec4(dot(x, at), dot(y, at), dot(z, at), 1.0);
    facing = vec3(dot(x.xyz, facing), dot(y.xyz, facing), dot(z.xyz, facing));
#endif
    worldPlace = vec3(dot(rowX, at), dot(rowY, at), dot(rowZ, at));
    // Stretched things need their normals squeezed the other way.
    worldNormal = vec3(
        dot(cross(rowY.xyz, rowZ.xyz), facing),
        dot(cross(rowZ.xyz, rowX.xyz), facing),
        dot(cross(rowX.xyz, rowY.xyz), facing));
    worldNormal *= inversesqrt(max(dot(worldNormal, worldNormal), 1e-20));
    if (more.y > 0.0)
    {
        float height = worldPlace.y - rowY.w;
        float phase = cameraPlace.w * 1.6 + rowX.w * 0.31 + rowZ.w * 0.23;
        vec2 wind = vec2(sin(phase) + 0.35 * sin(phase * 2.7 + height), 0.6 * sin(phase * 0.8 + 1.3));
        worldPlace.xz += wind * more.y * height * height / (0.6 + height);
    }
}
#endif

#ifdef FRAGMENT
uniform sampler2DShadow shadowMap;
uniform sampler2D surfaceTexture;
uniform sampler2D noiseTexture;

// How much sunlight arrives, 0..1: nine soft samples of the sharper map that covers the place.
float sunlight(vec3 at, vec3 facing)
{
#ifdef NOSHADOW
    return 1.0;
#endif
    if (sunColour.w <= 0.0)
        return 1.0;
    vec3 lifted = at + facing * sunColour.w;
    vec3 p = (nearShadow * vec4(lifted, 1.0)).xyz;
    float edge = max(abs(p.x * 4.0 - 1.0), abs(p.y * 2.0 - 1.0));
    float fade = 0.0;
    if (edge > 0.97)
    {
        p = (farShadow * vec4(at + facing * sunColour.w * 5.0, 1.0)).xyz;
        edge = max(abs(p.x * 4.0 - 3.0), abs(p.y * 2.0 - 1.0));
        fade = smoothstep(0.85, 0.98, edge);
        if (edge > 0.98 || p.z > 1.0)
            return 1.0;
    }
#ifdef FRUGAL
    return mix(1.0, mix(textureLod(shadowMap, p, 0.0), 1.0, fade), sun.w);
#else
    vec2 texel = 1.0 / vec2(textureSize(shadowMap, 0));
    float lit = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            lit += textureLod(shadowMap, vec3(p.xy + vec2(x, y) * texel * 1.2, p.z), 0.0);
    return mix(1.0, mix(lit / 9.0, 1.0, fade), sun.w);
#endif
}

vec3 withFog(vec3 light, vec3 at) { return mix(light, fogColour.rgb, fogAmount(at)); }
#endif
