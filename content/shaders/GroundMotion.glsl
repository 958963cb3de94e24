// What moves on the ground: water and molten rock. A part of Ground and GroundPicture.

// Patterns that the materials share. Most channels of the relief are heights around 0: cobbles, grass, rock, snow.
vec2 at;                        // in the picture of the relief
vec4 relief, large;             // large: the same strokes, larger and turned
vec4 broad, middle, fine;       // areas some metres wide, in three sizes

// The ground's picture keeps in its alpha what moves there: below a half how far the place lies under water, above it how hot it is.
float toAlpha(float sunk, float flow) { return 0.5 + 0.5 * (clamp((flow - 0.16) / 0.8, 0.0, 1.0) - clamp((sunk + 0.006) / 0.116, 0.0, 1.0)); }
float sunkFrom(float alpha) { return 0.116 * (1.0 - 2.0 * alpha) - 0.006; }
float flowFrom(float alpha) { return 0.16 + 0.8 * (2.0 * alpha - 1.0); }

float waterOver(float sunk) { return smoothstep(-0.004, 0.004, sunk); }

vec3 pondLight(vec3 toEye, float sunk, vec3 sunny, float arrives)
{
    float depth = smoothstep(0.0, 0.11, sunk);
    vec2 drift = vec2(cameraPlace.w * 0.02, cameraPlace.w * -0.013);
    vec2 wave = vec2(texture(noiseTexture, place.xz * 0.23 + drift).g, texture(noiseTexture, place.zx * 0.19 - drift).g) - 0.5;
    vec3 facing = normalize(vec3(wave.x * 0.16, 1.0, wave.y * 0.16));
    vec3 mirrored = reflect(-toEye, facing);
    vec3 sky = mix(horizon.rgb, zenith.rgb, 1.0 - exp(-max(mirrored.y, 0.0) * 1.4));
    float shallow = pow(1.0 - max(dot(toEye, facing), 0.0), 4.0);
    vec3 body = mix(vec3(0.075, 0.090, 0.045), vec3(0.012, 0.046, 0.048), depth) * sunny;
    vec3 pool = mix(body, sky, 0.05 + 0.8 * shallow);
    // Ripples far out, and a thin bright line that breathes along the shore.
    pool += sunny * 0.035 * smoothstep(0.16, 0.30, wave.x + wave.y) * smoothstep(0.2, 0.6, depth);
    pool += sunny * 0.09 * smoothstep(0.022, 0.0, abs(depth - 0.035 - 0.02 * sin(cameraPlace.w * 0.7 + middle.g * 20.0)));
    pool += sunColour.rgb * pow(max(dot(mirrored, sun.xyz), 0.0), 320.0) * 0.35 * arrives;
    // Lily pads drift in sheltered places.
    float pads = smoothstep(0.12, 0.16, texture(surfaceTexture, at * 0.8 + wave * 0.002).r - 0.5) * smoothstep(0.54, 0.60, middle.b) * smoothstep(0.1, 0.4, depth);
    return mix(pool, vec3(0.075, 0.15, 0.035) * sunny * (1.0 + large.g), pads);
}

// Molten rock creeps between crusts; what lies around it glows faintly.
vec3 withLava(vec3 light, float flow)
{
    vec2 creep = vec2(cameraPlace.w * 0.0021, cameraPlace.w * 0.0013);
    vec4 plates = texture(surfaceTexture, at * 0.7 + creep) - 0.5;
    float breath = 0.85 + 0.15 * sin(cameraPlace.w * 0.9 + broad.r * 25.0);
    float hot = smoothstep(0.50, 0.95, flow);
    // Thin at the rim, thick in the middle, the crust breaks into plates with bright gaps.
    float crust = smoothstep(-0.03, 0.09, plates.b + (fine.g - 0.5) * 0.3 + (middle.b - 0.5) * 0.5 - hot * 0.12);
    vec3 molten = mix(vec3(0.85, 0.09, 0.006), vec3(1.7, 0.62, 0.08), smoothstep(0.05, -0.22, plates.b + (middle.g - 0.5) * 0.5 - hot * 0.12)) * breath;
    vec3 around = light * mix(1.0, 0.4, smoothstep(0.3, 0.5, flow)) + vec3(0.26, 0.035, 0.003) * pow(smoothstep(0.12, 0.5, flow), 2.0) * breath * (0.6 + relief.b * 1.5);
    return mix(around, mix(molten, light * 0.4 + molten * 0.07, crust), smoothstep(0.49, 0.51, flow));
}
