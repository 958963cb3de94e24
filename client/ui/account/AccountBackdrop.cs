/*
 * Draws the account picture in three layers: a small dimmed blur that covers the screen, the sharp
 * picture fitted whole in the middle, and over that a texture of blur colours that is opaque only
 * near the edges. FitArt runs at each update but works only when the size has changed, and then
 * has PaintEdges fill the edge texture anew. Show(false) has to be called every frame while the
 * backdrop leaves, because each call takes off only that frame's share of the alpha.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// The picture behind login and characters: whole, whatever the screen's shape, on a dark blur of itself into which its
/// edges melt. It goes softly when the world appears.
/// </summary>
internal sealed class AccountBackdrop : Box
{
    /// <summary>
    /// In pixels of the small pictures, not of the screen. The edge texture is filled pixel by
    /// pixel at a new size, 192 × 108 = 20,736 of them.
    /// </summary>
    private const int BlurWidth = 48, EdgeWidth = 192, EdgeHeight = 108;
    private const float Dimmed = 0.38f, LongestFade = 0.12f, LeaveSeconds = 0.5f;

    private readonly Picture blur;
    private readonly Texture edges = new(new Picture(EdgeWidth, EdgeHeight, new byte[EdgeWidth * EdgeHeight * 4]));
    private readonly Box behind, art, fade;
    private readonly float aspect;
    private Vector2 fittedTo;

    public AccountBackdrop(Picture picture) : base("AccountBackdrop")
    {
        aspect = picture.Width / (float)picture.Height;
        // A 16:9 picture gives 48 × 27. The floor of 8 rows leaves a very wide picture the
        // neighbouring rows that BlurAt mixes.
        blur = picture.Resize(BlurWidth, Math.Max(8, (int)MathF.Round(BlurWidth / aspect)));
        this.Stretch();
        behind = Add(new Box("Blur") { Texture = new Texture(blur), Color = new(Dimmed, Dimmed, Dimmed), Fit = Fit.Cover });
        behind.Stretch();
        art = Add(new Box("Art") { Texture = new Texture(picture, keeps: false) });
        fade = art.Add(new Box("Fade") { Texture = edges });
        fade.Stretch();
        Updated += FitArt;
    }

    /// <summary>
    /// True brings it back at full alpha, even halfway through leaving; false lowers it over half a
    /// second and then hides it, after which further calls do nothing.
    /// </summary>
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
        var screen = Size;
        if (screen == fittedTo || screen.X < 1 || screen.Y < 1)
            return;
        fittedTo = screen;
        // A picture narrower than the screen takes the full height, otherwise the full width: 16:9
        // on 2560 × 1080 becomes 1920 × 1080.
        var size = aspect < screen.X / screen.Y ? new Vector2(screen.Y * aspect, screen.Y) : new(screen.X, screen.X / aspect);
        art.Place(Anchor.Center, default, size);
        // On a screen of the picture's own shape nothing else is seen, and drawing it would take most of the login's time.
        behind.Visible = fade.Visible = Vector2.Distance(screen, size) > 1;
        if (fade.Visible)
            PaintEdges(screen, size);
    }

    // The blur again, over the art, clear except along the edges that the blur lies behind.
    private void PaintEdges(Vector2 screen, Vector2 size)
    {
        // The free strip on one side as a share of the art: 320 / 1920 = 0.167 in that example, so
        // reach.X is capped at 0.12. An axis without a strip gets reach 0 and no fade.
        var margin = (screen - size) / 2 / size;
        var reach = Vector2.Min(new(LongestFade), margin * 2);
        // The size at which the blur covers the screen, 2560 × 1440 in that example. It must agree
        // with how the box behind is fitted, or the colours would not meet at the edge.
        var cover = new Vector2(Math.Max(screen.X, screen.Y * aspect), Math.Max(screen.Y, screen.X / aspect));
        var pixels = edges.Picture!.Pixels;
        for (var i = 0; i < EdgeWidth * EdgeHeight; i++)
        {
            var place = new Vector2((i % EdgeWidth + 0.5f) / EdgeWidth, (i / EdgeWidth + 0.5f) / EdgeHeight);
            // From a share of the art to a distance from the centre, then to a share of the
            // covering blur and to its pixels.
            var color = BlurAt(((place - new Vector2(0.5f)) * size / cover + new Vector2(0.5f)) * new Vector2(blur.Width, blur.Height));
            for (var channel = 0; channel < 3; channel++)
                pixels[i * 4 + channel] = (byte)(color[channel] * Dimmed);
            var inside = Vector2.Min(place, Vector2.One - place);
            pixels[i * 4 + 3] = (byte)(255 * Math.Max(Edge(inside.X, reach.X), Edge(inside.Y, reach.Y)));
        }
        edges.Update();
    }

    private static float Edge(float distance, float fade)
    {
        // This also catches a fade of 0, which would otherwise be divided by.
        if (distance >= fade)
            return 0;
        var t = distance / fade;
        return 1 - Ease.Smooth(t);
    }

    private Vector3 BlurAt(Vector2 pixel)
    {
        // Pixel centres lie at halves, hence the shift. The upper limit keeps x + 1 and y + 1
        // inside: at width 48, x is at most 46.
        pixel = Vector2.Clamp(pixel - new Vector2(0.5f), Vector2.Zero, new(blur.Width - 1.001f, blur.Height - 1.001f));
        var (x, y) = ((int)pixel.X, (int)pixel.Y);
        return Vector3.Lerp(
            Vector3.Lerp(At(x, y), At(x + 1, y), pixel.X - x),
            Vector3.Lerp(At(x, y + 1), At(x + 1, y + 1), pixel.X - x), pixel.Y - y);

        Vector3 At(int column, int row)
        {
            var (r, g, b, _) = blur[column, row];
            return new(r, g, b);
        }
    }
}
