using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Names the region the player enters, and tells the server's short notices, across the top of the screen.</summary>
internal sealed class RegionToast : Element
{
    private const float Seconds = 3.5f, FadesFrom = 0.65f;
    private const float SoftEdge = 70, RoomyWidth = 1180, MinimapWidth = 190;
    private const float AboveCommand = 74;
    private static readonly Color Ground = new(0.05f, 0.06f, 0.09f, 0.72f), Nothing = Ground.WithAlpha(0);

    private readonly Element target;
    private readonly SkillBarPanel skills;
    private readonly Label label;
    private double bornAt;
    private bool besideTarget;

    /// <param name="target">The panel in the middle of the upper edge, while somebody is targeted.</param>
    public RegionToast(Element target, SkillBarPanel skills) : base("RegionToast")
    {
        (this.target, this.skills) = (target, skills);
        this.Place(Anchor.Top, new(0, -110), new(760, 56));
        Visible = false;
        // Region names and notices come from the server, which may quote players.
        label = Add(new Label("", 28, UiKit.Text, TextAlign.Center) { Bold = true, RichText = false }).Stretch(8, 4, 8, 4);
        Updated += Fade;
    }

    public void Show(RegionNotice? region)
    {
        if (region != null)
            Show($"You entered {region.Name}" + (region.MaxLevel >= 1 ? $"   (Lv {region.MinLevel}-{region.MaxLevel})" : ""));
    }

    /// <summary>Takes the place of the last one at once.</summary>
    public void Show(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        label.Text = text;
        var widest = Math.Min(760, Parent!.Width - 2 * MinimapWidth);
        label.FontSize = 28;
        if (label.PreferredSize().X > widest - 16)
            label.FontSize = 20;
        Width = Math.Min(widest, label.PreferredSize().X + 2 * SoftEdge);
        FindRoom();
        // Windows open in front; the notice often answers what was done there.
        MoveToFront();
        bornAt = Ui!.Time;
        Alpha = 1;
        Visible = true;
    }

    private void FindRoom()
    {
        besideTarget = target.Visible;
        // Between the panels of the upper edge, or below them where the screen is narrow.
        var top = Parent!.Width >= RoomyWidth ? -110 : -152;
        Position = new(0, besideTarget ? Math.Min(top, target.Position.Y - target.Height * target.Scale.Y - 8) : top);
        // The title of a window stays readable.
        if (CoversWindow())
            Position = new(HudLayout.Centred(Parent.Width, Width, 0, skills.Occupied.Left), AboveCommand + Height - Parent.Height);
    }

    private bool CoversWindow()
    {
        foreach (var panel in Parent!.Children)
            if (panel is Window { Visible: true } && HudLayout.Overlap(this, panel))
                return true;
        return false;
    }

    // Soft at both ends: a line of light text, not a box over the world.
    protected override void Draw(Painter painter, Rect rect)
    {
        var side = Math.Min(SoftEdge, rect.Width / 2);
        painter.BoxAcross(rect with { Width = side }, Nothing, Ground);
        painter.Box(rect with { X = rect.X + side, Width = rect.Width - 2 * side }, Ground);
        painter.BoxAcross(rect with { X = rect.Right - side, Width = side }, Ground, Nothing);
    }

    private void Fade()
    {
        var part = (float)(Ui!.Time - bornAt) / Seconds;
        Alpha = part < FadesFrom ? 1 : 1 - Math.Min((part - FadesFrom) / (1 - FadesFrom), 1);
        Visible = part < 1;
        if (Visible && target.Visible && !besideTarget)
            FindRoom();
    }
}
