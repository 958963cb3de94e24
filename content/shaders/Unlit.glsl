// opaque (a material may make it transparent): one plain colour
#ifdef VERTEX
out vec3 place;
out vec4 plain;

void main()
{
    placeVertex();
    place = worldPlace;
    plain = vec4(toLinear(colour.rgb * tint.rgb), colour.a * tint.a);
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec4 plain;
out vec4 result;

void main()
{
    result = vec4(withFog(plain.rgb, place), plain.a);
}
#endif
