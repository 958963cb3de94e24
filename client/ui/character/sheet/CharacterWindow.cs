using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The sheet of the player's character. Staff see somebody else's in it when they ask who that is, until they close the window.
/// </summary>
internal sealed class CharacterWindow(CharacterState character) : Window("Stats", "Character", 620, 500)
{
    private TextPage page = null!;
    private AdminWhoDto? who, asked;
    private int tab, shownTab = -1;

    // Whatever closed the window ended the look at somebody else.
    public override void Opened()
    {
        who = asked;
        asked = null;
        shownTab = -1;
        MarkStale();
    }

    /// <summary>Takes an answer about somebody else; open the window afterwards.</summary>
    public void ShowNext(AdminWhoDto answer) => asked = answer;

    protected override int Revision => HashCode.Combine(
        tab, who, character.Stats, character.ActiveClass, character.Favor, character.Gold, character.Platinum,
        HashCode.Combine(character.PvpCount, character.PkCount, character.Karma, character.PvpEnabled));

    protected override void Build()
    {
        Add(new Tabs(["Basic", "Details"], chosen => tab = chosen, 15)).Place(Anchor.TopLeft, new(16, -8 - UiKit.TitleBarHeight), new(220, 32));
        page = Add(new TextPage()).Stretch(18, UiKit.TitleBarHeight + 48, 12, 14);
    }

    protected override void Refresh()
    {
        var source = who != null ? SheetSource.Of(who) : SheetSource.Of(character);
        page.Show(source.Stats == null ? "Waiting for stats …" : tab == 0 ? SheetPages.Basic(source) : SheetPages.Details(source), toTop: tab != shownTab);
        shownTab = tab;
    }
}
