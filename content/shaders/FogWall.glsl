// alpha double-sided: the wall where the fog ends, seen from inside
#ifdef VERTEX
out float opacity;

void main()
{
    placeVertex();
    opacity = colour.a * tint.a;
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in float opacity;
out vec4 result;

void main()
{
    result = vec4(fogColour.rgb, opacity);
}
#endif
