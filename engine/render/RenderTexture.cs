namespace Game.Engine;

/// <summary>A picture that a <see cref="Camera"/> draws into. Its first row is the bottom one, unlike that of a loaded picture.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    internal ViewTarget? View { get; set; }

    public override void Dispose()
    {
        View?.Release();
        View = null;
        base.Dispose();
    }
}
