using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the character knows and can learn, and where the squares of the skill bar are filled from.</summary>
internal sealed class SkillsWindow : Window
{
    private const int Learn = 1, Swaps = 3;

    private readonly GameUi ui;
    private readonly GameBoot boot;
    private readonly SwapBasket basket = new();
    private readonly Action<ScrollList>[] fill;
    private ScrollList list = null!;
    private Label purse = null!, hint = null!;
    private Seen<(int SkillPoints, long Gold)> purseSeen;
    private Seen<bool> placingSeen;
    private int tab, shownTab = -1;
    private SubclassDto? basketOf;

    public SkillsWindow(GameUi ui, SkillNames names) : base("Skills", "Skills", 720, 520)
    {
        (this.ui, boot) = (ui, ui.Boot);
        fill =
        [
            new KnownTab(ui, names).Fill,
            new LearnTab(ui, names).Fill,
            new ActionsTab(ui).Fill,
            new SwapsTab(ui, names, basket).Fill,
            new SigilsTab(ui, names).Fill,
        ];
    }

    private string? Pending => ui.Hud.SkillBar.PendingToken;

    // What can be afforded shows only where something is bought.
    protected override int Revision => HashCode.Combine(
        tab, boot.Skills.LearnedRevision, boot.Character.SkillPoints, boot.Character.ActiveClass, Pending, ui.Icons.Revision,
        HashCode.Combine(boot.Character.SigilSlots, boot.Character.SigilGroups, basket.Revision),
        HashCode.Combine(tab is Learn or Swaps ? boot.Character.Gold : 0, tab == Learn ? boot.Bag.Count(ItemCatalog.SpBottle) : 0));

    protected override void Build()
    {
        purse = UiKit.Label(Inner, "", 16, UiKit.TextDim, TextAlign.MiddleRight).Place(Anchor.TopRight, new(-70, -9), new(400, 28));
        Add(new Tabs(["Known", "Learn", "Actions", "Stats", "Sigils"], chosen => tab = chosen)).StretchTop(16, UiKit.TitleBarHeight + 8, 16, 36);
        list = Add(new ScrollList()).Stretch(16, UiKit.TitleBarHeight + 52, 12, 44);
        hint = UiKit.Label(Inner, "", 15, UiKit.Accent).Place(Anchor.BottomLeft, new(18, 10), new(680, 24));
    }

    public override void Forget()
    {
        basket.Clear();
        ui.Hud.SkillBar.PendingToken = null;
    }

    protected override void Refresh()
    {
        // Each class swaps other stats, at its own prices.
        var playing = boot.Character.ActiveClass is { } active ? active with { Level = 0 } : null;
        if (playing != basketOf)
            basket.Clear();
        basketOf = playing;
        list.Rows.Clear();
        fill[tab](list);
        list.Refit(toTop: tab != shownTab);
        shownTab = tab;
    }

    protected override void EveryFrame()
    {
        if (purseSeen.Changed((boot.Character.SkillPoints, boot.Character.Gold)))
            purse.Text = $"SP <color=#E6EBF2>{boot.Character.SkillPoints}</color>     Gold <color=#F2D473>{boot.Character.Gold}</color>";
        if (placingSeen.Changed(Pending != null))
            hint.Text = Pending != null
                ? "Tap a bar slot to place it.  (tap Cancel to stop)"
                : "Tap 'To bar', then tap a slot.  Press and HOLD a slot for Move / Remove / Auto.";
    }
}
