using Game.Engine;

namespace Game.Client;

/// <summary>
/// The picture behind login and characters: whole, whatever the screen's shape, on a dark blur of itself, into which its
/// edges fade. It goes softly when the world appears.
/// </summary>
internal sealed class AccountBackdrop : Box
{
    private const int BlurWidth = 48, RampLength = 64;
    private const float FadePart = 0.12f, LeaveSeconds = 0.5f;

    private readonly Box art;
    private readonly float aspect;
    private readonly Box[] sides, ends;

    public AccountBackdrop(Picture picture) : base("AccountBackdrop")
    {
        aspect = picture.Width / (float)picture.Height;
        Color = Color.Black;
        Clip = ClipShape.Rectangle;
        this.Stretch();
        var small = picture.Resize(BlurWidth, Math.Max(8, (int)MathF.Round(BlurWidth / aspect)));
        Add(new Box("Blur") { Texture = new Texture(small), Color = new(0.38f, 0.38f, 0.38f), Fit = Fit.Cover }).Stretch();
        art = Add(new Box("Art") { Texture = new Texture(picture, mipmaps: true) });

        var across = new Texture(Ramp(RampLength, 1));
        var upward = new Texture(Ramp(1, RampLength));
        sides = [Fade(across, new(0, 0, 1, 1), 0, 0, FadePart, 1), Fade(across, new(1, 0, -1, 1), 1 - FadePart, 0, 1, 1)];
        ends = [Fade(upward, new(0, 1, 1, -1), 0, 0, 1, FadePart), Fade(upward, new(0, 0, 1, 1), 0, 1 - FadePart, 1, 1)];
        Updated += FitArt;
    }

    public void Show(bool wanted)
    {
        if (wanted)
            (Visible, Alpha) = (true, 1);
        else if (Visible && Ui is { } ui)
        {
            Alpha -= ui.Clock.RealDelta / LeaveSeconds;
            Visible = Alpha > 0;
        }
    }

    private void FitArt()
    {
        var (width, height) = (Width, Height);
        var narrow = aspect < width / Math.Max(1, height);
        art.Place(Anchor.Center, default, narrow ? new(height * aspect, height) : new(width, width / aspect));
        foreach (var fade in sides)
            fade.Visible = narrow;
        foreach (var fade in ends)
            fade.Visible = !narrow;
    }

    private Box Fade(Texture ramp, Rect uv, float left, float bottom, float right, float top)
    {
        var fade = art.Add(new Box("Fade") { Texture = ramp, Uv = uv }).Stretch();
        (fade.AnchorMin, fade.AnchorMax) = (new(left, bottom), new(right, top));
        return fade;
    }

    // Black, from opaque at its first pixel to clear at the last.
    private static Picture Ramp(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < RampLength; i++)
        {
            var t = i / (RampLength - 1f);
            pixels[i * 4 + 3] = (byte)MathF.Round(255 * (1 - t * t * (3 - 2 * t)));
        }
        return new(width, height, pixels);
    }
}
