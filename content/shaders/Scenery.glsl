// opaque, fades: plants, stones and buildings
#ifdef VERTEX
out vec3 fromEye;
out vec3 smoothFacing;
out vec3 shown;
out float receives;
out float shine;
out float above;       // metres over its foot
out float opacity;

void main()
{
    placeVertex();
    if (SINKS_AT > 0.0)
        worldPlace.y = mix(worldPlace.y, rowY.w - 0.02, smoothstep(0.6, 1.0, distance(vec2(rowX.w, rowZ.w), fogCentre.xz) / SINKS_AT));
    fromEye = worldPlace - cameraPlace.xyz;
    smoothFacing = worldNormal;
    shown = toLinear(colour.rgb * tint.rgb);
    // Copies differ by where they stand: some warmer, some darker.
    vec2 chance = fract(sin(vec2(dot(vec2(rowX.w, rowZ.w), vec2(12.9898, 78.233)), dot(vec2(rowX.w, rowZ.w), vec2(39.346, 11.135)))) * 4375.85);
    shown *= mix(vec3(1.0), mix(vec3(1.3, 1.03, 0.7), vec3(0.75, 0.93, 0.95), chance.x) * (0.8 + 0.4 * chance.y), VARIETY);
    receives = more.w;
    shine = more.z;
    above = worldPlace.y - rowY.w;
    opacity = tint.a;
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 fromEye;
in vec3 smoothFacing;
in vec3 shown;
in float receives;
in float shine;
in float above;
in float opacity;
out vec4 result;

// What stands between the camera and the player's character opens: 0 in the middle of the opening, 1 outside.
float openView(vec3 from)
{
    vec3 way = fogCentre.xyz + vec3(0.0, 0.2, 0.0) - cameraPlace.xyz;
    float far = length(way);
    way /= far;
    float along = dot(from, way);
    float radius = mix(1.7, OPENS, smoothstep(0.5, 1.0, -way.y)) * along / far + 0.25;
    float outside = smoothstep(0.62, 1.12, length(from - way * along) / radius);
    return max(outside, max(smoothstep(far - 0.2, far + 0.3, along), smoothstep(0.3, 0.05, above)));
}

void main()
{
    vec3 place = fromEye + cameraPlace.xyz;
    vec3 facing = smoothFacing;
    if (FACETED > 0.0)
    {
        vec3 facet = normalize(cross(dFdx(fromEye), dFdy(fromEye)));
        facing = normalize(mix(facing, facet * -sign(dot(facet, fromEye)), FACETED));
    }
    float shows = 1.0;
    if (SEE_THROUGH && OPENS > 0.0 && fogRange.z > 0.5)
        shows = mix(0.07, 1.0, min(openView(fromEye), smoothstep(1.5, 4.5, length(fromEye))));   // nor does a tree beside the camera fill the picture
    vec3 colour = shown;
    if (GRAIN > 0.0)
    {
        // Leaves, bark and stone up close: the ground's strokes and cracks, laid on from the side that the surface faces.
        vec3 side = abs(facing);
        vec2 at = side.y > max(side.x, side.z) ? place.xz : side.x > side.z ? place.zy : place.xy;
        vec4 relief = texture(surfaceTexture, at * TEXTURE_AREA.xy) - 0.5;
        float leaf = smoothstep(1.0, 1.1, shown.g / max(shown.r, 0.001));
        colour *= 1.0 + GRAIN * mix(relief.b * 1.3, relief.g * 2.0, leaf);
    }
    if (COVER.a > 0.0)
    {
        // Snow and moss lie in patches on what faces up, and never on walls. Roofs are covered whole.
        float patches = texture(noiseTexture, place.xz * 0.33 + place.y * 0.21).r * 0.65 + texture(noiseTexture, place.zx * 1.1 - place.y * 0.4).g * 0.35;
        float lies = (0.5 * facing.y + 0.9 * max(patches, 0.42 * COVER.a * COVER.a) - 0.45) * smoothstep(0.0, 0.35, facing.y) - (1.0 - COVER.a) * 0.8;
        colour = mix(colour, toLinear(COVER.rgb) * clamp(0.5 + 3.0 * dot(shown, vec3(1.0)), 0.55, 1.0), smoothstep(0.01, 0.13, lies));
    }
    vec3 light = ambient.rgb * (1.0 + 0.25 * facing.y);
    light += sunColour.rgb * max(dot(facing, sun.xyz), 0.0) * mix(1.0, sunlight(place, facing), receives);
    light += lamplight(place, facing);
    // Of a house that has turned to glass the foot of the walls stays.
    shows *= mix(opacity, 1.0, smoothstep(0.3, 0.05, place.y));
    result = vec4(withFog(colour * (light + shine * opacity), place), shows);
}
#endif
