using System.Numerics;

namespace Game.Engine;

/// <summary>How a picture fills a rectangle of another shape.</summary>
public enum Fit { Stretch, Inside, Cover }

/// <summary>A coloured box, with soft corners, border and shadow if wanted, or a picture tinted by the colour.</summary>
public class Box : Element
{
    private bool fitsChildren;
    private Color? color;

    public Box(string name = "") : base(name) { }
    public Box(Color color, string name = "") : base(name) => Color = color;

    /// <summary>Until it is set a picture is shown as it is, and a plain box not at all.</summary>
    public Color Color
    {
        get => color ?? (Sprite != null || Texture != null ? Color.White : Color.Clear);
        set => color = value;
    }
    /// <summary>Colour of the lower edge; none = the same all over.</summary>
    public Color? LowerColor { get; set; }
    /// <summary>Colour of the right edge, for a box that changes from left to right.</summary>
    public Color? RightColor { get; set; }
    public float Radius { get; set; }
    /// <summary>Radius of the lower corners where they differ, as on a title bar.</summary>
    public float? LowerRadius { get; set; }
    /// <summary>Width of the border, which lies inside the edge.</summary>
    public float Border { get; set; }
    public Color BorderColor { get; set; }
    /// <summary>How far a soft shadow reaches; 0 = none.</summary>
    public float Shadow { get; set; }
    public Color ShadowColor { get; set; } = new(0, 0, 0, 0.45f);

    public Sprite? Sprite { get; set; }
    /// <summary>Shown instead of a sprite: a large picture, or the view of a camera.</summary>
    public Texture? Texture { get; set; }
    /// <summary>The part of the picture that is shown. A negative width or height mirrors it.</summary>
    public Rect Uv { get; set; } = new(0, 0, 1, 1);
    public Fit Fit { get; set; }

    /// <summary>Makes the box as large as its stretched children need, where no size was set.</summary>
    public bool FitContent { get => fitsChildren; set => Change(ref fitsChildren, value); }

    protected override bool FitsChildren => fitsChildren;

    /// <summary>What the colour is multiplied with when it is drawn.</summary>
    protected virtual Color Tint => Color.White;
    protected virtual Color DrawnBorderColor => BorderColor;

    protected override Vector2 Measure(float width)
    {
        var size = Vector2.Zero;
        if (fitsChildren)
            foreach (var child in Children)
                if (child.Visible)
                    size = Vector2.Max(size, child.NaturalSize(width));
        return size;
    }

    protected override void Draw(Painter painter, Rect rect)
    {
        var tinted = Color * Tint;
        if (Shadow > 0)
            painter.Shadow(rect, ShadowColor, Radius, Shadow);
        if (Sprite != null || Texture != null)
            DrawPicture(painter, rect, tinted);
        else if (RightColor is { } right)
            painter.BoxAcross(rect, tinted, right * Tint, Radius);
        else if (tinted.A > 0.004f)
        {
            painter.Box(rect, tinted, (LowerColor ?? Color) * Tint, Radius, Border, DrawnBorderColor, LowerRadius);
            return;
        }
        if (Border > 0 && DrawnBorderColor.A > 0)
            painter.Box(rect, Color.Clear, Color.Clear, Radius, Border, DrawnBorderColor);
    }

    private void DrawPicture(Painter painter, Rect rect, Color tinted)
    {
        float width = Texture?.Width ?? Sprite!.Width, height = Texture?.Height ?? Sprite!.Height;
        var uv = Uv;
        if (Fit != Fit.Stretch && rect.Width > 0 && rect.Height > 0)
        {
            var wanted = width * Math.Abs(uv.Width) / (height * Math.Abs(uv.Height));
            var given = rect.Width / rect.Height;
            var part = wanted > given ? given / wanted : wanted / given;
            if (Fit == Fit.Inside)
            {
                var size = wanted > given ? new Vector2(rect.Width, rect.Height * part) : new Vector2(rect.Width * part, rect.Height);
                rect = new(rect.Center.X - size.X / 2, rect.Center.Y - size.Y / 2, size.X, size.Y);
            }
            else if (wanted > given)
                uv = uv with { X = uv.X + uv.Width * (1 - part) / 2, Width = uv.Width * part };
            else
                uv = uv with { Y = uv.Y + uv.Height * (1 - part) / 2, Height = uv.Height * part };
        }
        ref var state = ref painter.Current;
        var before = state;
        if (Radius > 0)
            painter.AddClip(rect, Radius);
        if (Texture == null && uv == new Rect(0, 0, 1, 1))
            painter.Sprite(Sprite!, rect, tinted);
        else
            painter.Texture(Texture ?? Sprite!.Texture, rect, uv, tinted);
        state = before;
    }
}
