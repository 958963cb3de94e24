using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>The layer of widgets, as the frame loop sees it.</summary>
public interface IUserInterface
{
    /// <summary>Before the scene's updates: handles <see cref="Input.Events"/>.</summary>
    void HandleInput();

    /// <summary>
    /// After the 3D view: draws straight to the window, in gamma colours.
    /// May leave any GL state behind except a changed framebuffer.
    /// </summary>
    void Draw(GL gl, int width, int height);
}
