using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>How the party is shown and how it shares its loot.</summary>
internal sealed class PartyOptionsWindow(Session session, SocialState social, PartyCommands party, PartyLook look) : Window("PartyOptions", "Party options", 420, 320)
{
    private Column body = null!;

    protected override int Revision => HashCode.Combine(social.PartyLoot, Leads, look.Revision);

    private bool Leads => social.FindMember(session.SelfId) is { IsLeader: true };

    protected override void Build() => body = Inner.Add(new Column(8) { Padding = new(16, 12, 16, 16) }).StretchTop(top: UiKit.TitleBarHeight);

    protected override void Refresh()
    {
        body.Clear();
        Heading("Member effects");
        Choice(Enum.GetNames<PartyView>(), (int)look.View, chosen => look.View = (PartyView)chosen);
        Heading("Window size");
        Choice(["Normal", "Small"], look.Small ? 1 : 0, chosen => look.Small = chosen == 1);
        Heading("Loot: " + LootRules.Coloured(social.PartyLoot));
        if (Leads)
        {
            var rules = body.Add(new Grid(190, 40, 6));
            foreach (var mode in Enum.GetValues<LootMode>())
                if (mode != social.PartyLoot)
                    UiKit.TextButton(rules, "propose " + LootRules.Coloured(mode), () => party.PartySetLoot(mode), 14);
        }
        else
            body.Add(new Label("Only the leader can propose a change. Gold is always split evenly.", 14, UiKit.TextDim));
        body.LayoutNow();
        Height = body.Height + UiKit.TitleBarHeight + 2;
    }

    protected override void EveryFrame()
    {
        if (social.Party.Length == 0)
            Close();
    }

    private void Heading(string text) => body.Add(new Label(text, 16, UiKit.Accent));

    private void Choice(string[] names, int chosen, Action<int> choose) => body.Add(new Tabs(names, choose, 15) { Selected = chosen }).High(40);
}
