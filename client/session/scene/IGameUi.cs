using Game.Shared;

namespace Game.Client;

/// <summary>What the session and the commands ask of the windows. Everything else the windows read from the session themselves.</summary>
internal interface IGameUi
{
    /// <summary>A conversation with an NPC is open: its dialog, shop, buy-back, warehouse or lessons.</summary>
    bool NpcWindowOpen { get; }

    void ShowToast(string? text);
    void ShowRegionNotice(RegionNotice? region);
    void ShowBoxSelection(SelectionOffer? offer);
    void ShowTitleColorPicker(TitleColorOffer? offer);
    void ShowPartyBuffInfo(PartyBuffInfo? info);
    void OnTradeRequest(TradeRequestNotice? notice);
    void OnTradeState(TradeStateUpdate? state);

    /// <summary>Puts text into the chat line for the player to finish.</summary>
    void ComposeCommand(string text);

    void ShowWhoSheet(AdminWhoDto who);
    void ShowAdminBag(AdminBagDto bag, bool give);

    /// <summary>Lets a staff member pick the item that gets this enchantment.</summary>
    void BeginAdminEnchant(int value);
}
