using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// What covers each pixel of the view, kept in the stencil. Solid things are drawn first, so that nobody works out ground
/// that they hide; what lies flat on the ground is then drawn only where ground is seen.
/// </summary>
internal static class Cover
{
    public const int Ground = 0, Solid = 1, Picture = 2;

    public static void Begin(GL gl)
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
    }

    public static void End(GL gl) => gl.Disable(EnableCap.StencilTest);

    /// <summary>What is drawn from now on leaves this mark.</summary>
    public static void Mark(GL gl, int cover) => gl.StencilFunc(StencilFunction.Always, cover, 0xFF);

    /// <summary>What is drawn from now on lies on the ground.</summary>
    /// <param name="inPicture">The ground's picture holds it already.</param>
    public static void Test(GL gl, bool inPicture) => gl.StencilFunc(StencilFunction.Equal, 0, inPicture ? Solid | Picture : (uint)Solid);
}
