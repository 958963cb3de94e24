using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Names the region the player enters, and tells the server's short notices, across the top of the screen.</summary>
internal sealed class RegionToast : Box
{
    private const float Seconds = 3.5f, FadesFrom = 0.65f;

    private readonly Label label;
    private double bornAt;

    public RegionToast() : base("RegionToast")
    {
        this.Place(Anchor.Top, new(0, -110), new(760, 56));
        Color = new(0.05f, 0.06f, 0.09f, 0.72f);
        Radius = 8;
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
        bornAt = Ui!.Time;
        Alpha = 1;
        Visible = true;
    }

    private void Fade()
    {
        var part = (float)(Ui!.Time - bornAt) / Seconds;
        Alpha = part < FadesFrom ? 1 : 1 - Math.Min((part - FadesFrom) / (1 - FadesFrom), 1);
        Visible = part < 1;
    }
}
