// opaque: the ground and what lies flat on it. Details: grass, paving, snow, wetness; the rest is bare earth and rock
// The colour is that of the ground below the snow. Alpha of the ground itself: below a half the floor of a wood, above it heat. Alpha of layers on it: their edge.
#ifdef VERTEX
out vec3 place;
out vec4 shown;
out vec4 made;

void main()
{
    placeVertex();
    place = worldPlace;
    shown = vec4(toLinear(colour.rgb * tint.rgb), colour.a);
    made = details;
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec4 shown;
in vec4 made;
out vec4 result;

#include "GroundMotion"

// Shares of what the place is made of.
bool layer;
float grass, paving, rock, woods, heat, wet;

// Where snow ends it lies in islands, not as a veil over everything.
float snowCover()
{
    float lies = smoothstep(0.42, 0.56, made.z + (middle.r - 0.5) * 0.7 + (fine.r - 0.5) * 0.4 - relief.g * 0.3);
    return mix(lies * smoothstep(0.0, 0.1, made.z), 1.0, smoothstep(0.85, 0.99, made.z));
}

// Drifts that the wind has drawn out, blue in their lee, and frozen ground that looks through.
vec3 snowColour(float lies, vec2 towards, inout float rise)
{
    vec3 white = mix(vec3(0.46, 0.51, 0.59), vec3(0.33, 0.39, 0.49), smoothstep(0.3, 0.7, broad.g * 0.6 + middle.g * 0.4));
    const mat2 wind = mat2(0.016, -0.051, 0.012, 0.068);
    vec2 blown = wind * place.xz + broad.r * 0.06;
    float drift = 0.5;
    vec2 acrossPixel = dFdx(blown), upPixel = dFdy(blown);
    if (lies > 0.0)
    {
        drift = textureGrad(noiseTexture, blown, acrossPixel, upPixel).r;
        rise += lies * 0.8 * (textureGrad(noiseTexture, blown - wind * towards * 0.4, acrossPixel, upPixel).r - drift);
    }
    vec3 snow = white * mix(vec3(0.63, 0.70, 0.82), vec3(0.86, 0.855, 0.835), smoothstep(0.34, 0.60, drift + large.a * 0.3));
    float thawed = smoothstep(0.34, 0.27, middle.b * 0.62 + fine.r * 0.28 + broad.b * 0.1 + relief.a * 0.12);
    return mix(snow, vec3(0.20, 0.20, 0.17) * (1.0 + relief.g * 1.4), thawed * 0.55);
}

// Single crystals flash as the eye moves.
vec3 snowCrystals(vec3 toEye, float lies, float arrives)
{
    float crystal = texture(noiseTexture, place.xz * 1.9).a * texture(noiseTexture, place.zx * 1.37 + toEye.xz * 0.35).a;
    return sunColour.rgb * smoothstep(0.78, 0.86, crystal) * lies * arrives * clamp(1.5 - length(cameraPlace.xyz - place) * 0.05, 0.0, 1.0);
}

// Strokes from deep to sunny green, lush and dry areas, and bare soil where little grows.
vec3 grassColour(vec3 colour, float bare)
{
    vec3 green = colour * mix(vec3(0.62, 0.72, 0.62), vec3(1.34, 1.26, 1.06), clamp(relief.g * 1.1 + large.g * 1.3 + 0.5, 0.0, 1.0));
    green *= mix(vec3(0.72, 0.88, 0.86), vec3(1.0), smoothstep(0.38, 0.44, broad.r + large.g * 0.16));
    green *= mix(vec3(1.0), vec3(1.42, 1.16, 0.86), smoothstep(0.56, 0.63, broad.b + (middle.r - 0.5) * 0.35 + large.g * 0.22));
    vec3 soil = vec3(0.115, 0.077, 0.045) * (1.0 + relief.b * 1.5 + (fine.r - 0.5) * 0.5);
    return mix(green, mix(soil, colour, 0.25), bare * 0.8);
}

// Weathered areas, gravel, and a little moss or heather in between.
vec3 earthColour(vec3 colour)
{
    vec3 stone = colour * (1.0 + relief.b * (layer ? 0.4 : 0.75) + large.g * 0.6 + large.b * 0.2);
    stone *= mix(vec3(0.78, 0.80, 0.86), vec3(1.22, 1.15, 1.05), smoothstep(0.3, 0.7, broad.r * 0.6 + middle.b * 0.4 + relief.b * 0.2));
    float tufts = (layer ? 0.0 : smoothstep(0.02, 0.2, grass)) * smoothstep(0.58, 0.66, middle.r * 0.7 + fine.g * 0.3 + relief.g * 0.16);
    stone = mix(stone, dot(colour, vec3(0.5)) * vec3(0.95, 1.02, 0.42) * (1.0 + relief.g * 1.6), tufts * 0.55);
    // Burnt land: pale drifts of ash over soot.
    float burnt = (layer ? 0.0 : 1.0) * smoothstep(0.15, 0.0, grass) * rock;
    float drifts = smoothstep(0.50, 0.60, broad.b * 0.5 + middle.r * 0.5 + large.a * 0.5 + relief.a * 0.15);
    return stone * mix(1.0, mix(0.72, 1.55, drifts), burnt * (1.0 - heat));
}

// Moors: heather in bloom, over grass and earth.
void addHeather(float heath, inout vec3 green, inout vec3 earth)
{
    float blooms = smoothstep(0.53, 0.60, middle.b * 0.55 + broad.g * 0.3 + fine.r * 0.15 + large.g * 0.22) * heath;
    vec3 heather = mix(vec3(0.055, 0.050, 0.030), vec3(0.30, 0.105, 0.20), smoothstep(-0.12, 0.3, relief.g + large.g * 0.4 + (fine.a - 0.5) * 0.3));
    green = mix(green, heather, blooms * 0.75);
    earth = mix(earth, heather, blooms * 0.75);
}

// Stones of slightly different colour, with moss and sand between them.
vec3 pavingColour(vec3 colour)
{
    vec3 stones = colour * (1.0 + relief.r * mix(0.35, 0.8, smoothstep(0.4, 0.55, broad.b * 0.6 + fine.b * 0.4))) * mix(vec3(0.88, 0.92, 0.98), vec3(1.12, 1.06, 0.96), smoothstep(0.3, 0.7, middle.b * 0.6 + broad.r * 0.4));
    return mix(stones, dot(colour, vec3(0.4)) * vec3(0.75, 0.95, 0.45), smoothstep(-0.05, -0.3, relief.r) * smoothstep(0.55, 0.68, middle.r) * 0.6);
}

// Under trees: fallen leaves and needles, dark earth and moss.
vec3 withLitter(vec3 colour, float lies)
{
    float cover = smoothstep(0.35, 0.75, woods + (middle.g - 0.5) * 0.7 + (fine.b - 0.5) * 0.5 + relief.g * 0.3);
    float leaf = clamp(large.g * 1.5 + 0.5 + (fine.a - 0.5) * 0.3, 0.0, 1.0);
    vec3 litter = mix(vec3(0.040, 0.034, 0.022), vec3(0.19, 0.105, 0.04), leaf * leaf);
    litter = mix(litter, vec3(0.045, 0.075, 0.022) * (1.0 + relief.g), smoothstep(0.5, 0.65, middle.r) * grass);
    return mix(colour, mix(litter, colour, 0.30), cover * (0.72 * grass + 0.45 * rock + 0.16 * lies));
}

// Daisies and buttercups, where the grass is rich.
vec3 withFlowers(vec3 colour, float bare, float lies)
{
    float meadow = smoothstep(0.52, 0.62, broad.g * 0.5 + middle.r * 0.5) * (1.0 - bare) * (1.0 - woods) * (1.0 - wet);
    float petals = smoothstep(0.93, 0.98, texture(noiseTexture, place.xz * 0.11).a * (0.75 + 0.25 * fine.g) + 0.12 * relief.g);
    return mix(colour, broad.b > 0.5 ? vec3(0.78, 0.76, 0.66) : vec3(0.80, 0.55, 0.08), petals * meadow * 0.9 * (1.0 - lies));
}

// Marshes: the lowest areas hold water, with mud and a pale line around it. Answers how far the place lies below the water.
float marshWater(float height, inout vec3 colour)
{
    float level = broad.b * 0.62 + middle.r * 0.32 + fine.r * 0.08 + height * 0.05;
    float shore = 0.47 - (1.0 - wet) * 0.25;
    float mud = smoothstep(shore + 0.055, shore + 0.01, level + relief.g * 0.02);
    colour = mix(colour, vec3(0.050, 0.040, 0.024) * (1.0 + relief.b), mud * 0.8);
    return shore - level;
}

// Trodden earth runs out into the grass; stones end where they end.
float layerEdge()
{
    float worn = smoothstep(0.9, 0.5, paving);
    float edge = shown.a + worn * (shown.a < 0.995 ? 1.0 : 0.0) * ((middle.g - 0.5) * 0.5 + (fine.r - 0.5) * 0.7 + relief.g * 0.5);
    return mix(shown.a, smoothstep(0.36, 0.62, edge), worn);
}

void main()
{
    layer = LIES_ON_GROUND;
    grass = made.x;
    paving = made.y;
    rock = clamp(1.0 - made.x - made.y - made.z, 0.0, 1.0);
    woods = layer ? 0.0 : clamp(1.0 - 2.0 * shown.a, 0.0, 1.0);
    heat = layer ? 0.0 : clamp(2.0 * shown.a - 1.0, 0.0, 1.0);
    wet = made.w;

    at = place.xz * TEXTURE_AREA.xy;
    relief = texture(surfaceTexture, at) - 0.5;
    large = texture(surfaceTexture, at.yx * 0.37 + 0.31) - 0.5;
    broad = texture(noiseTexture, place.xz * 0.0117);
    middle = texture(noiseTexture, place.zx * 0.047);
    fine = texture(noiseTexture, place.xz * 0.19);

    // How the relief of each material rises towards the sun.
    vec2 towards = normalize(sun.xz + 1e-5);
    vec4 parts = vec4(paving, grass, rock, made.z);
    vec4 before = texture(surfaceTexture, at - towards * 0.006) - 0.5;
    float rise = dot(parts * vec4(0.8, 0.4, layer ? 0.25 : 0.6, 1.2), before - relief);
    // Gentle swells, as if the land were not flat.
    rise += (texture(noiseTexture, (place.xz - towards * 1.3) * 0.0117).r - broad.r) * (1.0 - paving) * (1.5 - made.z);

    vec3 colour = shown.rgb;
    if (layer)
        colour = mix(colour, vec3(0.105, 0.095, 0.080), 0.38 * paving);   // dust on coloured stones

    float lies = snowCover();
    float bare = smoothstep(0.37, 0.33, middle.b * 0.6 + fine.b * 0.25 + broad.g * 0.15 + large.g * 0.2) * (1.0 - 0.5 * woods);
    vec3 green = grassColour(colour, bare), earth = earthColour(colour);
    float heath = (layer ? 0.0 : 1.0) * smoothstep(0.25, 0.45, grass) * smoothstep(0.9, 0.65, grass) * (1.0 - wet);
    if (heath > 0.0)
        addHeather(heath, green, earth);
    vec3 snow = snowColour(lies, towards, rise);
    colour = mix((green * grass + pavingColour(colour) * paving + earth * rock) / max(1.0 - made.z, 0.01), snow, lies);
    if (woods > 0.02)
        colour = withLitter(colour, lies);
    if (grass > 0.5 && !layer)
        colour = withFlowers(colour, bare, lies);
    float sunk = -1.0, flow = 0.0;
    if (wet > 0.01 && !layer)
        sunk = marshWater(dot(parts, relief), colour);
    sunk -= 0.2 * smoothstep(0.02, 0.12, heat);
    if (heat > 0.0)
        flow = heat + (middle.r - 0.5) * 0.14 + (fine.r - 0.5) * 0.08 + relief.b * 0.06;

#ifdef PICTURE
    // Kept for later frames: the colour with the relief that the sun shows, for any light.
    result = vec4(sqrt(max(colour * (1.0 + 0.6 * clamp(rise * 2.2, -0.7, 0.9)), 0.0)), layer ? layerEdge() : toAlpha(sunk, flow));
#else
    vec3 toEye = normalize(cameraPlace.xyz - place);
    float arrives = sunlight(place, vec3(0.0, 1.0, 0.0));
    vec3 around = ambient.rgb * 1.25, sunny = sunColour.rgb * pow(max(sun.y, 0.0), 0.6) * arrives;
    vec3 light = around + sunny * (1.0 + clamp(rise * 2.2, -0.7, 0.9));
    light *= colour;
    if (sunk > -0.004)
        light = mix(light, pondLight(toEye, sunk, around + sunny, arrives), waterOver(sunk));
    if (lies > 0.3)
        light += snowCrystals(toEye, lies, arrives);
    if (heat > 0.0)
        light = withLava(light, flow);
    result = vec4(withFog(light, place), layer ? layerEdge() : 1.0);
#endif
}
#endif
