// opaque: the ground and what lies flat on it. Details: grass, paving, snow, wetness; the rest is bare rock
#ifdef VERTEX
centroid out vec3 place;
centroid out vec4 shown;
centroid out vec4 made;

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
centroid in vec3 place;
centroid in vec4 shown;
centroid in vec4 made;
out vec4 result;

void main()
{
    vec3 colour = shown.rgb;
    float rock = clamp(1.0 - made.x - made.y - made.z, 0.0, 1.0);
    // Heat shows in the colour: nothing else on the ground is that red.
    float heat = smoothstep(0.0, 0.5, shown.r - 4.0 * shown.g + 0.02);
    // The border between hot and cold follows the rocks, not the vertices.
    colour = mix(colour, vec3(0.019, 0.013, 0.011), smoothstep(0.0, 0.04, heat));

    // The relief of each material, and how it rises towards the sun.
    vec4 parts = vec4(made.y, made.x, rock, made.z);
    vec2 at = place.xz * surface[0].xy;
    vec4 relief = texture(surfaceTexture, at) - 0.5;
    vec4 before = texture(surfaceTexture, at - normalize(sun.xz + 1e-5) * 0.006) - 0.5;
    float height = dot(parts, relief);
    float rise = dot(parts * vec4(0.8, 0.5, 1.3, 0.9), before - relief);

    // Broad patches and tufts keep the repeating relief from showing.
    vec4 broad = texture(noiseTexture, place.xz * 0.017);
    vec4 middle = texture(noiseTexture, place.zx * 0.083);
    float patches = (broad.r - 0.5) * 0.9 + (middle.b - 0.5) * 0.5;

    vec3 hue = mix(vec3(0.5, 0.5, 0.5), vec3(1.0, 0.45, -0.4), made.x);
    colour *= 1.0 + hue * patches * (0.9 - 0.5 * made.z);
    colour *= 1.0 + height * dot(parts, vec4(0.7, 1.4, 1.2, 0.35));

    vec3 toEye = normalize(cameraPlace.xyz - place);
    float arrives = sunlight(place, vec3(0.0, 1.0, 0.0));

    // Marshes: the lowest patches hold water, dark at its rim.
    float water = 0.0;
    if (made.w > 0.01)
    {
        float level = broad.b * 0.7 + middle.r * 0.3 + height * 0.06;
        water = made.w * smoothstep(0.46, 0.43, level);
        colour *= 1.0 - 0.45 * made.w * smoothstep(0.56, 0.45, level);
    }

    vec3 light = ambient.rgb * 1.25 + sunColour.rgb * max(sun.y, 0.0) * (1.0 + clamp(rise * 2.2, -0.7, 0.9)) * arrives;
    light *= colour;

    if (water > 0.0)
    {
        vec2 drift = vec2(cameraPlace.w * 0.02, cameraPlace.w * -0.013);
        vec2 wave = vec2(texture(noiseTexture, place.xz * 0.23 + drift).g, texture(noiseTexture, place.zx * 0.19 - drift).g) - 0.5;
        vec3 facing = normalize(vec3(wave.x * 0.12, 1.0, wave.y * 0.12));
        vec3 mirrored = reflect(-toEye, facing);
        vec3 sky = mix(horizon.rgb, zenith.rgb, 1.0 - exp(-max(mirrored.y, 0.0) * 3.2));
        float shallow = pow(1.0 - max(dot(toEye, facing), 0.0), 4.0);
        vec3 pool = mix(light * vec3(0.35, 0.42, 0.38), sky, 0.16 + 0.7 * shallow);
        pool += sunColour.rgb * pow(max(dot(mirrored, sun.xyz), 0.0), 220.0) * 2.0 * arrives;
        light = mix(light, pool, water);
    }
    if (made.z > 0.3)
    {
        // Single crystals of snow flash as the eye moves.
        float crystal = texture(noiseTexture, place.xz * 1.9).a * texture(noiseTexture, place.zx * 1.37 + toEye.xz * 0.35).a;
        light += sunColour.rgb * smoothstep(0.78, 0.86, crystal) * made.z * arrives * clamp(1.5 - length(cameraPlace.xyz - place) * 0.05, 0.0, 1.0);
    }
    if (heat > 0.0)
    {
        // Molten rock between crusts that the relief's plates make.
        float crust = smoothstep(-0.02, 0.12, relief.b + (middle.g - 0.5) * 0.3 - (heat - 0.5) * 0.25);
        float breath = 0.85 + 0.15 * sin(cameraPlace.w * 0.9 + broad.r * 25.0);
        vec3 molten = mix(vec3(1.0, 0.13, 0.01), vec3(1.6, 0.62, 0.08), smoothstep(0.05, -0.25, relief.b + (middle.b - 0.5) * 0.4)) * breath;
        light = mix(light, mix(molten, light * 0.35 + molten * 0.05, crust), smoothstep(0.2, 0.3, heat + ((middle.r - 0.5) * 0.9 + relief.b * 0.5) * smoothstep(0.0, 0.15, heat)));
    }
    result = vec4(withFog(light, place), shown.a);
}
#endif
