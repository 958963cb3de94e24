// shade: double-sided: soft shadows on the ground, by the form of what throws them
const int CROWN = 0, CONE = 1, BRANCHES = 2, BLOCK = 3, SPOT = 4;

#ifdef VERTEX
out vec3 place;
out vec2 from;         // metres from the foot: away from the sun, and across
flat out vec4 size;             // spread, height, and half the width and depth of a block
flat out vec4 axes;             // of a block, seen along the light

float reaches(vec2 way) { return size.z * abs(dot(axes.xy, way)) + size.w * abs(dot(axes.zw, way)); }

void main()
{
    vec2 foot = vec2(rowX.w, rowZ.w);
    vec2 away = -normalize(sun.xz + 1e-5), across = vec2(-away.y, away.x);
    vec2 wide = vec2(rowX.x, rowZ.x), deep = vec2(rowX.z, rowZ.z);
    size = vec4(length(wide), rowY.y, 0.5 * length(wide), 0.5 * length(deep));
    axes = vec4(dot(wide, away), dot(wide, across), dot(deep, away), dot(deep, across)) / vec4(length(wide), length(wide), length(deep), length(deep));
    bool block = SHADE_FORM == BLOCK;
    vec2 half_ = block ? vec2(reaches(vec2(1.0, 0.0)), reaches(vec2(0.0, 1.0))) + 1.3 : vec2(size.x * 1.3 + 0.2);
    float far = size.y * min(length(sun.xz) / max(sun.y, 0.1), 2.6) * THROWS_SHADE;
    from = vec2(mix(-half_.x, half_.x + far, uv.x), mix(-half_.y, half_.y, uv.y));
    place = vec3(foot.x, rowY.w, foot.y) + vec3(away.x * from.x + across.x * from.y, 0.0, away.y * from.x + across.y * from.y);
    gl_Position = viewProjection * vec4(place, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec2 from;
flat in vec4 size;
flat in vec4 axes;
out vec4 result;

void main()
{
    float slant = min(length(sun.xz) / max(sun.y, 0.1), 2.6);   // metres of shadow for a metre of height
    float near, thrown;
    if (SHADE_FORM == SPOT)
    {
        float inside = clamp((1.0 - length(from) / size.x) / 0.8, 0.0, 1.0);
        near = 0.62 * inside * inside * (3.0 - 2.0 * inside);
        thrown = 0.0;
    }
    else if (SHADE_FORM == BLOCK)
    {
        vec2 at = vec2(dot(axes.xy, from), dot(axes.zw, from)), way = vec2(axes.x, axes.z) * size.y * slant;
        vec2 outside = max(abs(at) - size.zw, 0.0);
        near = 0.62 * pow(clamp(1.0 - length(outside) / 1.2, 0.0, 1.0), 2.0);
        // The part of the way towards the sun that lies inside the block.
        vec2 step_ = 1.0 / (way + vec2(1e-4));
        vec2 a = (at - size.zw) * step_, b = (at + size.zw) * step_;
        vec2 enter = min(a, b), leave = max(a, b);
        float inside = min(min(leave.x, leave.y), 1.0) - max(max(enter.x, enter.y), 0.0);
        thrown = smoothstep(0.0, 0.7, inside * size.y * slant);
    }
    else
    {
#ifdef FRUGAL
        const float leaves = 0.0, fine = 0.0;
#else
        float leaves = texture(noiseTexture, place.xz * 0.21 + sin(cameraPlace.w * 0.7 + place.x) * 0.002).r - 0.5;
        float fine = texture(noiseTexture, place.zx * 0.55).g - 0.5;
#endif
        near = 0.5 * pow(clamp(1.0 - length(from) / (size.x * 1.25), 0.0, 1.0), 1.5);
        float trunk = smoothstep(0.16, 0.05, abs(from.y) - 0.02 * size.y) * smoothstep(-0.1, 0.1, from.x);
        if (SHADE_FORM == CROWN)
        {
            // A ball of leaves: its shadow is an ellipse that lies where the crown's middle falls.
            float high = 0.58 * size.y * slant;
            vec2 reach = vec2(length(vec2(size.x, 0.36 * size.y * slant)), size.x);
            float off = length((from - vec2(high, 0.0)) / reach) + leaves * 0.55 + fine * 0.25;
            thrown = smoothstep(1.02, 0.82, off) * (1.0 - 0.45 * smoothstep(0.16, 0.3, fine + leaves * 0.3));
            thrown = max(thrown, trunk * step(from.x, high));
        }
        else
        {
            float along = from.x / (size.y * slant);
            float width = size.x * (SHADE_FORM == CONE ? 0.95 * (1.0 - along) : 0.5 * sin(clamp(along * 3.0, 0.0, 3.1)));
            float off = abs(from.y) - width + (leaves * 0.9 + fine * 0.8) * size.x * (SHADE_FORM == CONE ? 0.25 : 1.6);
            thrown = smoothstep(0.10, -0.12, off) * smoothstep(-0.02, 0.06, along) * smoothstep(1.02, 0.9, along);
            if (SHADE_FORM == CONE)
                thrown = max(thrown, smoothstep(1.0, 0.8, length(from) / size.x + leaves * 0.5));
            else
                thrown = max(thrown * 0.6, trunk * smoothstep(0.8, 0.6, along));
        }
    }
    vec3 sunny = sunColour.rgb * pow(max(sun.y, 0.0), 0.6);
    float part = min(1.25 * sun.w, 0.92) * dot(sunny, vec3(1.0)) / dot(sunny + ambient.rgb * 1.25, vec3(1.0));
    float dark = max(near, thrown * THROWS_SHADE * part * step(0.001, sunColour.w));
    // Trees that open for the player's character let light in.
    if (SHADE_FORM < BLOCK && fogRange.z > 0.5)
        dark *= mix(0.45, 1.0, smoothstep(1.5, 4.5, distance(place.xz, fogCentre.xz)));
    result = vec4(0.0, 0.0, 0.0, 1.0 - dark * (1.0 - fogAmount(place)));
}
#endif
