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
    float heat = smoothstep(0.0, 0.5, shown.r - 6.0 * shown.g - 0.02);

    // The relief of each material, and how it rises towards the sun.
    vec4 parts = vec4(made.y, made.x, rock, made.z);
    vec2 at = place.xz * surface[0].xy;
    vec4 relief = texture(surfaceTexture, at) - 0.5;
    vec4 before = texture(surfaceTexture, at - normalize(sun.xz + 1e-5) * 0.006) - 0.5;
    float height = dot(parts, relief);
    float rise = dot(parts * vec4(1.1, 0.5, 1.3, 0.9), before - relief);

    // Broad patches and tufts keep the repeating relief from showing.
    vec4 broad = texture(noiseTexture, place.xz * 0.017);
    vec4 middle = texture(noiseTexture, place.zx * 0.083);
    float patches = (broad.r - 0.5) * 0.9 + (middle.b - 0.5) * 0.5;

    vec3 hue = mix(vec3(0.5, 0.5, 0.5), vec3(1.0, 0.45, -0.4), made.x);
    colour *= 1.0 + hue * patches * (0.9 - 0.5 * made.z);
    colour *= 1.0 + height * dot(parts, vec4(0.95, 1.4, 1.2, 0.35));

    float facing = max(sun.y, 0.0);
    vec3 light = ambient.rgb * 1.25 + sunColour.rgb * facing * (1.0 + clamp(rise * 2.2, -0.7, 0.9)) * sunlight(place, vec3(0.0, 1.0, 0.0));
    light *= colour;
    result = vec4(withFog(light, place), shown.a);
}
#endif
