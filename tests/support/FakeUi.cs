/*
 * Notes each window request as a short text in Asked, in the order of the calls, so a test can
 * compare the whole sequence. Most payloads are dropped; only the toast, the composed command and
 * the enchant value become part of the text.
 */
using Game.Shared;

namespace Game.Tests;

/// <summary>Windows that only note what they were asked for.</summary>
internal sealed class FakeUi : IGameUi
{
    public List<string> Asked { get; } = [];
    public bool NpcWindowOpen { get; set; }

    /// <summary>
    /// A null text is noted as "toast " with the trailing space, because null joins as an empty
    /// string.
    /// </summary>
    public void ShowToast(string? text) => Asked.Add("toast " + text);
    public void ShowRegionNotice(RegionNotice? region) => Asked.Add("region");
    public void ShowBoxSelection(SelectionOffer? offer) => Asked.Add("box");
    public void ShowTitleColorPicker(TitleColorOffer? offer) => Asked.Add("title colours");
    public void ShowPartyBuffInfo(PartyBuffInfo? info) => Asked.Add("party buff");
    public void OnTradeRequest(TradeRequestNotice? notice) => Asked.Add("trade request");
    public void OnTradeState(TradeStateUpdate? state) => Asked.Add("trade");
    public void ComposeCommand(string text) => Asked.Add("compose " + text);
    public void ShowWhoSheet(AdminWhoDto who) => Asked.Add("who");
    /// <summary>
    /// The flag alone decides the word; the bag's content is ignored.
    /// </summary>
    public void ShowAdminBag(AdminBagDto bag, bool give) => Asked.Add(give ? "give" : "bag");
    public void BeginAdminEnchant(int value) => Asked.Add($"enchant {value}");
}
