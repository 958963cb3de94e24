// alpha: soft shade, or a patch of colour, under things. Grain: how much of it is the even middle
#ifdef VERTEX
centroid out vec3 place;
centroid out vec2 across;
centroid out vec3 shown;

void main()
{
    placeVertex();
    place = worldPlace;
    across = uv * 2.0 - 1.0;
    shown = toLinear(tint.rgb);
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
centroid in vec3 place;
centroid in vec2 across;
centroid in vec3 shown;
out vec4 result;

void main()
{
    float middle = surface[1].x;
    float off = length(max(abs(across) - middle, 0.0)) / (1.0 - middle);
    float near = clamp(1.0 - off, 0.0, 1.0);
    result = vec4(withFog(shown, place), surface[0].x * near * near * (3.0 - 2.0 * near) * (1.0 - fogAmount(place)));
}
#endif
