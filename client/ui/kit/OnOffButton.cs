using Game.Engine;

namespace Game.Client;

/// <summary>A button that says whether something is on, and switches it. Green is on, red is off, and so say its words.</summary>
internal sealed class OnOffButton
{
    private static readonly Color OnColour = new(0.2f, 0.42f, 0.24f, 0.95f), OffColour = new(0.42f, 0.2f, 0.2f, 0.95f);

    private readonly string caption;
    private bool on;

    /// <param name="caption">Stands before "ON" and "off", with what separates it.</param>
    public OnOffButton(Element parent, string caption = "", float size = 15, Action<bool>? changed = null)
    {
        this.caption = caption;
        Button = UiKit.TextButton(parent, "", () =>
        {
            On = !On;
            changed?.Invoke(On);
        }, size);
        Show();
    }

    /// <summary>To be placed.</summary>
    public Button Button { get; }

    /// <summary>Setting it tells nobody.</summary>
    public bool On
    {
        get => on;
        set
        {
            on = value;
            Show();
        }
    }

    /// <summary>There is nothing to switch, and this says so.</summary>
    public void Disable(string text)
    {
        Button.Interactable = false;
        UiKit.SetButtonText(Button, text);
        Button.Color = UiKit.PanelLight;
    }

    private void Show()
    {
        if (!Button.Interactable)
            return;
        UiKit.SetButtonText(Button, caption + (on ? "ON" : "off"));
        Button.Color = on ? OnColour : OffColour;
    }
}
