namespace Game.Shared;

public static partial class ItemCatalog
{
    /// <summary>A consumable whose buff lasts a scroll's hour.</summary>
    public static bool IsBuffScroll(ItemDef def) => false;
}
