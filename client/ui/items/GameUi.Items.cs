using Game.Shared;

namespace Game.Client;

// What other windows use of the item windows.
internal sealed partial class GameUi
{
    private ItemOrder? itemOrder;
    private ItemHandling? itemHandling;

    public ItemOrder ItemOrder => itemOrder ??= new(Boot.Session, Boot.Bag, Parts.Preferences);
    public ItemHandling ItemHandling => itemHandling ??= new(this);

    /// <param name="title">Marked-up text, like the labels of the choices.</param>
    /// <param name="owner">The choice can no longer be made when this window closes.</param>
    public void ShowSelection(string title, IReadOnlyList<ChoiceWindow.Choice> choices, Window? owner = null) =>
        Find<ChoiceWindow>()?.Ask(title, choices, owner);

    public void OpenItemDetails(InventoryItemDto item) => Find<ItemDetailsWindow>()?.Open(item);

    public void CloseAllItemViews() => CloseWindow(Find<ItemDetailsWindow>());

    /// <summary>Lets the player tap the square of the skill bar that gets this.</summary>
    public void PutOnBar(string token, string name)
    {
        BeginAssign(token);
        Boot.Log.Info($"Tap a skill-bar slot to place {name}.");
        ShowToast($"Tap a skill-bar slot to place {name}.");
    }
}
