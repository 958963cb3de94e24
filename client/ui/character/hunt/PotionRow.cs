using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One kind of potion: whether the hunt drinks it, and below how much life or mana.</summary>
internal sealed class PotionRow
{
    private const int Lowest = 5, Highest = 95;

    private readonly string itemId;
    private readonly int usual;
    private readonly OnOffButton drinks;
    private readonly Slider below;

    /// <param name="usual">The percentage that a new player gets.</param>
    public PotionRow(Element parent, string itemId, string label, int usual)
    {
        (this.itemId, this.usual) = (itemId, usual);
        var row = parent.Add(new Row(14)).High(36);
        drinks = new(row);
        drinks.Button.Wide(84);
        below = UiKit.SliderRow(row, label, Lowest, Highest, usual, "0", null);
        below.Parent!.Size(560, 26).Align = Align.Center;
    }

    /// <param name="lines">The stored settings; none before the player has saved any.</param>
    /// <param name="common">An older threshold for all potions, used while there are no lines.</param>
    public void Load(AutoPotionDto[]? lines, int common = 0)
    {
        var line = Array.Find(lines ?? [], line => line.ItemId == itemId);
        var stored = lines is { Length: > 0 } ? line?.ThresholdPct ?? 0 : common;
        drinks.On = lines is { Length: > 0 } ? line is { Enabled: true } : common > 0;
        below.Value = stored > 0 ? Math.Clamp(stored, Lowest, Highest) : usual;
    }

    public void Reset(bool on)
    {
        drinks.On = on;
        below.Value = usual;
    }

    public AutoPotionDto ToSetting() => new(itemId, drinks.On, HuntFooter.Whole(below));
}
