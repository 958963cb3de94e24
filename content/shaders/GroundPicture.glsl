// opaque: the ground by its picture from above, which holds all but the light and what moves
#ifdef VERTEX
out vec3 place;
out float fog;
flat out vec3 around;           // light from the sky
flat out vec3 sunny;            // light that the sun adds

void main()
{
    placeVertex();
    place = worldPlace;
    fog = fogAmount(worldPlace);
    around = ambient.rgb * 1.25;
    sunny = sunColour.rgb * pow(max(sun.y, 0.0), 0.6);
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
uniform sampler2D groundPicture;
uniform vec4 pictureArea;
in vec3 place;
in float fog;
flat in vec3 around;
flat in vec3 sunny;
out vec4 result;

#include "GroundMotion"

void main()
{
    vec4 kept = texture(groundPicture, place.xz * pictureArea.xy + pictureArea.zw, -0.5);
    float arrives = sunlight(place, vec3(0.0, 1.0, 0.0));
    vec3 light = kept.rgb * kept.rgb * (around + sunny * arrives);
#if defined(WET) || defined(HOT)
    at = place.xz * TEXTURE_AREA.xy;
    middle = texture(noiseTexture, place.zx * 0.047);
#endif
#ifdef WET
    float sunk = sunkFrom(kept.a);
    large = vec4(0.0);
    light = mix(light, pondLight(normalize(cameraPlace.xyz - place), sunk, around + sunny * arrives, arrives), waterOver(sunk));
#endif
#ifdef HOT
    relief = texture(surfaceTexture, at) - 0.5;
    broad = texture(noiseTexture, place.xz * 0.0117);
    fine = texture(noiseTexture, place.xz * 0.19);
    light = withLava(light, flowFrom(kept.a));
#endif
    result = vec4(mix(light, fogColour.rgb, fog), 1.0);
}
#endif
