namespace Game.Shared;

/// <summary>One thing that can be crafted.</summary>
public sealed record Recipe(
    string Id,
    CraftType Type,
    string OutputId,
    RecipeInput[] Inputs,
    int OutputQty = 1,

    // Gear takes its chance from the percent of the recipe book instead.
    float SuccessChance = 1f,

    // Character level.
    int LearnLevel = 1,

    // Level of the recipe's craft.
    int UnlockLevel = 0,
    int LearnPrice = 0,

    // The fee of one craft when it has no batch value.
    int GoldCost = 0,

    // 0 for everything that is not gear.
    int GearItemLevel = 0,

    // The crafter's trial: no craft points and no gate.
    bool QuestOnly = false,

    // What one craft's output is worth; the fee is made from it.
    int BatchValue = 0,
    int MpCost = 0,
    bool Refine = false)
{
    public bool IsGear => GearItemLevel > 0;

    /// <summary>The gold fee of one craft: the worth of the batch, less what its inputs would sell for, in tens.</summary>
    public int GoldAt(int typeLevel)
    {
        if (BatchValue < 1)
            return GoldCost;

        var inputs = 0.0;
        foreach (var input in Inputs)
        {
            if (ItemCatalog.Get(input.ItemId) is { } item)
                inputs += (double)input.Qty * ItemCatalog.SellPrice(item);
        }

        // The fee is formed in single precision, on the server too.
        var worth = Crafting.PriceFactor(typeLevel) * BatchValue;
        return Math.Max(10, 10 * (int)Math.Round((worth - inputs) / 10));
    }
}
