using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Game.Engine;

internal enum GlKind { Texture, Buffer, VertexArray, Framebuffer, Renderbuffer }

/// <summary>
/// Owns one GL object. When it is let go, by <see cref="Release"/> or by the garbage collector,
/// the object is deleted on the main thread at the next <see cref="DeleteReleased"/>.
/// </summary>
internal sealed class GlObject
{
    private static readonly ConcurrentQueue<(GL Gl, GlKind Kind, uint Id)> Released = new();

    private readonly GlKind kind;
    private bool released;

    public GlObject(GL gl, GlKind kind)
    {
        Gl = gl;
        this.kind = kind;
        Id = kind switch
        {
            GlKind.Texture => gl.GenTexture(),
            GlKind.Buffer => gl.GenBuffer(),
            GlKind.VertexArray => gl.GenVertexArray(),
            GlKind.Framebuffer => gl.GenFramebuffer(),
            _ => gl.GenRenderbuffer(),
        };
    }

    ~GlObject() => Release();

    public GL Gl { get; }
    public uint Id { get; }

    public void Release()
    {
        if (released)
            return;
        released = true;
        Released.Enqueue((Gl, kind, Id));
        GC.SuppressFinalize(this);
    }

    /// <summary>Objects of another window went away together with it.</summary>
    public static void DeleteReleased(GL gl)
    {
        while (Released.TryDequeue(out var item))
        {
            if (item.Gl != gl)
                continue;
            switch (item.Kind)
            {
                case GlKind.Texture:
                    gl.DeleteTexture(item.Id);
                    break;
                case GlKind.Buffer:
                    gl.DeleteBuffer(item.Id);
                    break;
                case GlKind.VertexArray:
                    gl.DeleteVertexArray(item.Id);
                    break;
                case GlKind.Framebuffer:
                    gl.DeleteFramebuffer(item.Id);
                    break;
                default:
                    gl.DeleteRenderbuffer(item.Id);
                    break;
            }
        }
    }
}
