/*
 * Chooses which potions and buff items the hunt uses, on two pages that are both built once and
 * then shown or hidden. Each row owns its controls and converts them from and to the stored
 * settings with Load and ToSetting. Refresh loads all rows at each opening. Save gathers the rows
 * of both pages, also the hidden one, whereas Reset affects only the page in view.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the character drinks and reads by itself while it hunts.</summary>
internal sealed class AutoPotionsWindow(HuntState hunt, HuntCommands huntCommands, ClientLog log) : Window("AutoPotions", "Auto Potions", 760, 620)
{
    /// <summary>
    /// Empty until Build has made the rows; their order is the order in which Save writes them.
    /// </summary>
    private PotionRow[] healing = [], mana = [];
    private UpkeepRow[] buffs = [];
    private Column potionsPage = null!;
    private Element buffsPage = null!;
    private int openings;

    // The controls are filled at each opening, so changes that were not saved are gone.
    protected override int Revision => openings;

    public override void Opened() => openings++;

    protected override void Build()
    {
        Add(new Tabs(["Potions", "Buffs"], ShowPage, 17)).Place(Anchor.TopLeft, new(18, -8 - UiKit.TitleBarHeight), new(294, 38));
        BuildPotions(Add(potionsPage = new Column(4) { Padding = new(18, 12, 18, 0) }).StretchTop(top: UiKit.TitleBarHeight + 50));
        BuildBuffs(buffsPage = Add(new Element("BuffsTab")).Stretch(18, UiKit.TitleBarHeight + 60, 12, HuntFooter.Height));
        HuntFooter.AddTo(this, Reset, Save);
        // Must come after both pages exist, since ShowPage sets the visibility of both.
        ShowPage(0);
    }

    protected override void Refresh()
    {
        var config = hunt.Config;
        foreach (var row in healing)
            row.Load(config.HealPotions);
        // Mana rows also get the single older threshold. With no stored lines and MpPotionPct at
        // 40, all three are on at 40; healing rows get no such value and start off.
        foreach (var row in mana)
            row.Load(config.ManaPotions, config.MpPotionPct);
        foreach (var row in buffs)
            row.Load(config.Buffs);
    }

    private void ShowPage(int page)
    {
        // Reset reads this visibility to learn which page it is for.
        potionsPage.Visible = page == 0;
        buffsPage.Visible = page == 1;
    }

    private void BuildPotions(Column page)
    {
        page.Add(new Label("Heal potions — drink below HP %:", 14, UiKit.Accent));
        // The first row is the one that Reset switches on, so the order matters here and for mana.
        healing =
        [
            new(page, "potion_minor", "Common", 80),
            new(page, "potion_healing", "Uncommon", 70),
            new(page, "potion_greater", "Rare", 50),
            new(page, "potion_instant", "Instant", 30),
        ];
        page.Add(new Element("Gap")).High(10);
        page.Add(new Label("Mana potions — drink below MP %:", 14, UiKit.Accent));
        mana =
        [
            new(page, "potion_mana_minor", "Common", 70),
            new(page, "potion_mana", "Uncommon", 50),
            new(page, "potion_mana_greater", "Rare", 25),
        ];
        page.Add(new Label("Mana potions are PvE only — none of these are drunk while PvP-flagged.", 13, UiKit.TextDim));
    }

    private void BuildBuffs(Element page)
    {
        page.Add(new Label("Keep these up automatically. At equal rarity a SCROLL is spent before a potion; the cap is the dearest one it may open.", 14, UiKit.Accent))
            .StretchTop(height: 40);
        var list = page.Add(new ScrollList()).Stretch(top: 46);
        buffs = [.. BuffConsumables.Families.Select(family => new UpkeepRow(list.Rows, family.Family, family.FamilyName))];
    }

    private void Reset()
    {
        // Returning here leaves the potions as they are while the buffs are in view.
        if (buffsPage.Visible)
        {
            foreach (var row in buffs)
                row.Reset();
            return;
        }
        // Only the first, common potion of each kind ends up on; every slider returns to its usual
        // value.
        foreach (var rows in new[] { healing, mana })
            for (var i = 0; i < rows.Length; i++)
                rows[i].Reset(on: i == 0);
    }

    private void Save()
    {
        // The two single thresholds are cleared because the lines replace them: PotionRow.Load
        // ignores the common value once any line is stored. The other fields, such as those of
        // AutoFarmWindow, are carried over from the current configuration.
        var sent = huntCommands.PushAutoConfig(hunt.Config with
        {
            HpPotionPct = 0,
            MpPotionPct = 0,
            HealPotions = [.. healing.Select(row => row.ToSetting())],
            ManaPotions = [.. mana.Select(row => row.ToSetting())],
            Buffs = [.. buffs.Select(row => row.ToSetting())],
        });
        if (sent)
            log.Info("Auto-potions saved.");
    }
}
