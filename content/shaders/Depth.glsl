// opaque: depth only, for shadows
#ifdef VERTEX
void main()
{
    placeVertex();
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
void main() { }
#endif
