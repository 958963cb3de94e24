using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>Draws what a <see cref="Painter"/> collected: one call for everything between two changes of the large texture.</summary>
internal sealed unsafe class UiRenderer
{
    private const string VertexShader = """
        #version 330 core
        layout(location = 0) in vec4 originAndX;
        layout(location = 1) in vec4 yClipKind;
        layout(location = 2) in vec4 uv;
        layout(location = 3) in vec4 top;
        layout(location = 4) in vec4 bottom;
        layout(location = 5) in vec4 border;
        layout(location = 6) in float borderWidth;
        uniform vec2 screen;
        out vec2 pixel;
        out vec2 place;
        out vec4 color;
        flat out vec4 shape;
        flat out vec4 borderColor;
        flat out vec3 clipKindBorder;
        void main()
        {
            vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
            pixel = originAndX.xy + originAndX.zw * corner.x + yClipKind.xy * corner.y;
            gl_Position = vec4(pixel / screen * 2.0 - 1.0, 0.0, 1.0);
            color = mix(bottom, top, corner.y);
            if (yClipKind.w == 0.0 || yClipKind.w == 3.0)
                place = (corner - 0.5) * vec2(length(originAndX.zw), length(yClipKind.xy));
            else
                place = mix(uv.xy, uv.zw, corner);
            shape = uv;
            borderColor = border;
            clipKindBorder = vec3(yClipKind.z, yClipKind.w, borderWidth);
        }
        """;

    private const string FragmentShader = """
        #version 330 core
        in vec2 pixel;
        in vec2 place;
        in vec4 color;
        flat in vec4 shape;
        flat in vec4 borderColor;
        flat in vec3 clipKindBorder;
        uniform sampler2D atlas;
        uniform sampler2D picture;
        uniform samplerBuffer clips;
        out vec4 result;

        // Distance to the edge of a box with round corners; below zero inside.
        float edge(vec2 at, vec2 halfSize, float radius)
        {
            vec2 d = abs(at) - halfSize + radius;
            return length(max(d, 0.0)) + min(max(d.x, d.y), 0.0) - radius;
        }

        vec4 shadow()
        {
            float d = edge(place, shape.xy, shape.z + shape.w * 0.5);
            float t = clamp(0.5 - d / (2.0 * shape.w), 0.0, 1.0);
            return vec4(color.rgb * color.a, color.a) * t * t * (3.0 - 2.0 * t);
        }

        vec4 box()
        {
            float d = edge(place, shape.xy, place.y > 0.0 ? shape.z : shape.w);
            vec4 fill = vec4(color.rgb, 1.0) * color.a;
            if (clipKindBorder.z > 0.0)
            {
                vec4 line = vec4(borderColor.rgb, 1.0) * borderColor.a;
                float onBorder = clamp(d + clipKindBorder.z + 0.5, 0.0, 1.0);
                fill = mix(fill, line + fill * (1.0 - line.a), onBorder);
            }
            return fill * clamp(0.5 - d, 0.0, 1.0);
        }

        void main()
        {
            float seen = 1.0;
            for (int i = int(clipKindBorder.x); i >= 0; )
            {
                vec4 m = texelFetch(clips, i * 3), t = texelFetch(clips, i * 3 + 1), r = texelFetch(clips, i * 3 + 2);
                vec2 at = vec2(m.x * pixel.x + m.z * pixel.y + t.x, m.y * pixel.x + m.w * pixel.y + t.y);
                seen *= clamp(0.5 - edge(at, t.zw, r.x) * r.z, 0.0, 1.0);
                i = int(r.y);
            }
            if (seen <= 0.0)
                discard;
            vec4 shown;
            if (clipKindBorder.y == 0.0)
                shown = box();
            else if (clipKindBorder.y == 3.0)
                shown = shadow();
            else if (clipKindBorder.y == 1.0)
                shown = texture(atlas, place / vec2(textureSize(atlas, 0))) * vec4(color.rgb, 1.0) * color.a;
            else
            {
                vec4 t = texture(picture, place) * color;
                shown = vec4(t.rgb * t.a, t.a);
            }
            result = shown * seen;
        }
        """;

    private readonly GL gl;
    private readonly uint program, vertexArray, quadBuffer, clipBuffer, clipTexture, atlasTexture;
    private readonly int screenUniform;
    private int atlasSize;

    public UiRenderer(GL gl)
    {
        this.gl = gl;
        program = ShaderProgram.Link(gl, "Interface", VertexShader, FragmentShader);
        gl.UseProgram(program);
        gl.Uniform1(gl.GetUniformLocation(program, "atlas"), 0);
        gl.Uniform1(gl.GetUniformLocation(program, "picture"), 1);
        gl.Uniform1(gl.GetUniformLocation(program, "clips"), 2);
        screenUniform = gl.GetUniformLocation(program, "screen");
        vertexArray = gl.GenVertexArray();
        quadBuffer = gl.GenBuffer();
        clipBuffer = gl.GenBuffer();
        clipTexture = gl.GenTexture();
        atlasTexture = gl.GenTexture();
        gl.BindVertexArray(vertexArray);
        for (uint i = 0; i < 7; i++)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribDivisor(i, 1);
        }
    }

    public void Draw(Painter painter, int width, int height)
    {
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.UseProgram(program);
        gl.Uniform2(screenUniform, (float)width, height);

        gl.ActiveTexture(TextureUnit.Texture2);
        gl.BindBuffer(BufferTargetARB.TextureBuffer, clipBuffer);
        Upload(BufferTargetARB.TextureBuffer, painter.Clips);
        gl.BindTexture(TextureTarget.TextureBuffer, clipTexture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, clipBuffer);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, atlasTexture);
        UploadAtlas(painter.Atlas);

        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, quadBuffer);
        Upload(BufferTargetARB.ArrayBuffer, painter.Quads);
        gl.ActiveTexture(TextureUnit.Texture1);
        foreach (var batch in painter.Batches)
        {
            if (batch.Count == 0)
                continue;
            batch.Texture?.Bind(gl);
            PointAt(batch.First * sizeof(Painter.Quad));
            gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)batch.Count);
        }
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.DepthMask(true);
        gl.BindVertexArray(0);
    }

    // There is no base instance in GL 3.3: the attributes start at the batch's first quad instead.
    private void PointAt(int start)
    {
        const uint stride = 64;
        for (uint i = 0; i < 3; i++)
            gl.VertexAttribPointer(i, 4, VertexAttribPointerType.Float, false, stride, (void*)(start + 16 * (int)i));
        for (uint i = 3; i < 6; i++)
            gl.VertexAttribPointer(i, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)(start + 48 + 4 * (int)(i - 3)));
        gl.VertexAttribPointer(6, 1, VertexAttribPointerType.Float, false, stride, (void*)(start + 60));
    }

    private void Upload<T>(BufferTargetARB target, ReadOnlySpan<T> data) where T : unmanaged
    {
        fixed (T* first = data)
            gl.BufferData(target, (nuint)Math.Max(data.Length * Unsafe.SizeOf<T>(), 64), first, BufferUsageARB.StreamDraw);
    }

    private void UploadAtlas(Atlas atlas)
    {
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        if (atlasSize != atlas.Size)
        {
            atlasSize = atlas.Size;
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)atlasSize, (uint)atlasSize, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);   // only rows in use are sent
            Texture.SetSampling(gl);
        }
        if (atlas.Dirty.To > 0)
        {
            var (from, to) = atlas.Dirty;
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, from, (uint)atlasSize, (uint)(to - from), PixelFormat.Rgba, PixelType.UnsignedByte, (void*)(atlas.Pixels + (nint)from * atlasSize * 4));
        }
        atlas.MarkUploaded();
    }
}
