using Game.Shared;

namespace Game.Client;

// What other windows use of the panels around the view.
internal sealed partial class GameUi
{
    private IconLibrary? icons;

    /// <summary>From the first frame on.</summary>
    public HudPanels Hud { get; private set; } = null!;
    public IconLibrary Icons => icons ??= new(Parts.Assets);

    public HudPanels AddHud() => Hud = new(this);

    /// <summary>Uses an item, after a question if it is one to think about.</summary>
    public void ConfirmUse(ItemDef? item, Action use)
    {
        if (item is not { ConfirmOnUse: true })
        {
            use();
            return;
        }
        var note = SkillCatalog.Get(item.UseSkillId) is { GrantsSp: > 0 } skill
            ? $"You gain {skill.GrantsSp:N0} SP. The bottle is consumed and cannot be recovered — you can trade or sell it instead."
            : "It will be consumed.";
        Ask($"Drink {item.Name}?\n\n<size=15>{note}</size>", "Drink", use);
    }
}
