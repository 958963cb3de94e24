/*
 * Shows one of three views, chosen by two fields: the main list while showsBuffs is false, the
 * list of drawers while open is null, and otherwise the buffs of the open drawer. Links change
 * these fields and StaffPage then has the list filled again. The other rows send a request to the
 * server and leave the view as it is.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Client;

/// <summary>What staff need most: buffs, health, gold, skill points and a clean record.</summary>
internal sealed class FunctionsTab : StaffTab
{
    /// <summary>
    /// Gives the order of the links and the titles of the drawers. FillDrawer looks its title up
    /// with First, which throws for a drawer that is not listed, so only drawers from this table
    /// may be opened.
    /// </summary>
    private static readonly (AdminBuffDrawer Drawer, string Name)[] Drawers =
    [
        (AdminBuffDrawer.Single, "Singles"),
        (AdminBuffDrawer.Group, "Groups"),
        (AdminBuffDrawer.Harmony, "Harmonies"),
        (AdminBuffDrawer.Mark, "Marks"),
    ];

    private bool showsBuffs;
    /// <summary>
    /// Null while the list of drawers is shown. It is read only when showsBuffs is true.
    /// </summary>
    private AdminBuffDrawer? open;

    public override void Enter() => (showsBuffs, open) = (false, null);

    public override void Fill(StaffPage page)
    {
        if (!showsBuffs)
            FillMain(page);
        else if (open is { } drawer)
            FillDrawer(page, drawer);
        else
            FillDrawers(page);
    }

    private void FillMain(StaffPage page)
    {
        page.Title = "The frequently-used levers";
        page.Header("Full buffer");
        page.Send("Full Buffs (1h)", "buff", net => net.DebugBuffAsync());
        Buff(page, "Great Might (War Might)", "war_might");
        Buff(page, "Great Bulwark (War Bulwark)", "war_bulwark");
        // Sets both fields, so that the list of drawers comes first and not a single drawer.
        page.Link("Buffs >", () => (showsBuffs, open) = (true, null));
        page.Send("CLEAR ALL BUFFS (debuffs stay)", "clearbuffs", net => net.AdminCommandAsync("clearbuffs", ""));
        page.Header("Restore");
        page.Send("FULL HEAL (HP + MP, instant, in combat)", "heal", net => net.AdminCommandAsync("heal", ""));
        page.Header("Gold & SP");
        page.Send("+10,000,000 Gold", "gold", net => net.DebugGoldAsync(10_000_000));
        page.Send("+10,000,000 SP", "sp", net => net.DebugSpAsync(10_000_000));
        page.Header("Karma");
        page.Send("Karma CLEAR (all)", "karma", net => net.DebugKarmaAsync(-1_000_000));
    }

    private void FillDrawers(StaffPage page)
    {
        page.Title = "Buffs — every one in the game, at its top rung, 1h";
        // Open is already null in this view, so clearing the one flag is enough to get back to the
        // main list.
        page.Link("< Back", () => showsBuffs = false);
        foreach (var (drawer, name) in Drawers)
            page.Link($"{name} ({AdminBuffMenu(drawer).Count}) >", () => open = drawer);
    }

    private void FillDrawer(StaffPage page, AdminBuffDrawer drawer)
    {
        page.Title = Drawers.First(one => one.Drawer == drawer).Name;
        page.Link("< Back", () => open = null);
        var buffs = AdminBuffMenu(drawer);
        foreach (var buff in buffs)
            Buff(page, buff.Name, buff.SkillId);
        if (buffs.Count == 0)
            page.Note("Nothing authored in this group yet.");
    }

    /// <summary>
    /// The skill id is the argument of the server's "buff" command. The other "buff" names the call
    /// if it fails.
    /// </summary>
    private static void Buff(StaffPage page, string text, string skillId) =>
        page.Send(text, "buff", net => net.AdminCommandAsync("buff", skillId));
}
