/*
 * Turns calls from the session and the commands into events, so that callers need not know which
 * window shows the result. Each method but ShowToast passes its arguments on as they came, null
 * included where the type allows it. Nothing is stored: a call made before a window has subscribed
 * is lost to it.
 */
using Game.Shared;

namespace Game.Client;

// What the session and the commands ask for. The window concerned subscribes to it when it is added.
internal sealed partial class GameUi
{
    public event Action<string?>? ToastShown;
    public event Action<RegionNotice?>? RegionNoticed;
    public event Action<SelectionOffer?>? BoxSelectionOffered;
    public event Action<TitleColorOffer?>? TitleColorOffered;
    public event Action<PartyBuffInfo?>? PartyBuffInfoArrived;
    public event Action<TradeRequestNotice?>? TradeRequested;
    public event Action<TradeStateUpdate?>? TradeChanged;
    public event Action<string>? CommandComposed;
    public event Action<AdminWhoDto>? WhoSheetArrived;
    public event Action<AdminBagDto, bool>? AdminBagArrived;
    public event Action<int>? AdminEnchantBegan;

    public void ShowToast(string? text)
    {
        // Only one case is held back: the text AnsweredInChat while the chat window is open. With
        // the chat closed that text goes out, and other texts go out either way.
        if (text != ChatCommandCatalog.AnsweredInChat || !IsOpen(Find<ChatWindow>()))
            ToastShown?.Invoke(text);
    }

    public void ShowRegionNotice(RegionNotice? region) => RegionNoticed?.Invoke(region);
    public void ShowBoxSelection(SelectionOffer? offer) => BoxSelectionOffered?.Invoke(offer);
    public void ShowTitleColorPicker(TitleColorOffer? offer) => TitleColorOffered?.Invoke(offer);
    public void ShowPartyBuffInfo(PartyBuffInfo? info) => PartyBuffInfoArrived?.Invoke(info);
    public void OnTradeRequest(TradeRequestNotice? notice) => TradeRequested?.Invoke(notice);
    public void OnTradeState(TradeStateUpdate? state) => TradeChanged?.Invoke(state);
    public void ComposeCommand(string text) => CommandComposed?.Invoke(text);
    public void ShowWhoSheet(AdminWhoDto who) => WhoSheetArrived?.Invoke(who);
    public void ShowAdminBag(AdminBagDto bag, bool give) => AdminBagArrived?.Invoke(bag, give);
    public void BeginAdminEnchant(int value) => AdminEnchantBegan?.Invoke(value);
}
