// opaque (a material may make it transparent): one colour, or a picture, without light
#ifdef VERTEX
out vec3 place;
out vec4 plain;
out vec2 texturePlace;

void main()
{
    placeVertex();
    place = worldPlace;
    plain = vec4(toLinear(colour.rgb * tint.rgb), colour.a * tint.a);
    texturePlace = uv;
    gl_Position = viewProjection * vec4(worldPlace, 1.0);
}
#endif

#ifdef FRAGMENT
in vec3 place;
in vec4 plain;
in vec2 texturePlace;
out vec4 result;

void main()
{
    vec4 shown = plain;
    if (HAS_TEXTURE)
    {
        vec4 picture = texture(surfaceTexture, texturePlace * TEXTURE_AREA.xy + TEXTURE_AREA.zw);
        shown *= vec4(toLinear(picture.rgb), picture.a);
    }
    result = vec4(withFog(shown.rgb, place), shown.a);
}
#endif
