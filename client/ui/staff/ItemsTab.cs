/*
 * Gives consumables from a small tree of views. The field view says which list Fill builds, and
 * links only change that field, after which StaffPage has the list filled again. Some lists are
 * written out here by item id, while blueprints, attribute scrolls and stones are searched for in
 * the catalog. Enchant scrolls lie one level deeper than the rest: a grade is picked first and
 * kept in its own field.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Gives everything that is used up: materials, recipes, scrolls, potions and stones.</summary>
internal sealed class ItemsTab : StaffTab
{
    private enum View { Main, Materials, Blueprints, Grades, EnchantScrolls, AttributeScrolls, Potions, Stones }

    private View view;
    /// <summary>
    /// Set by FillGrades in the same step as the view, and read only by FillEnchantScrolls.
    /// </summary>
    private EnchantGrade grade;

    /// <summary>
    /// The grade can stay as it is, because the only way to the enchant scrolls leads through
    /// FillGrades, which sets it.
    /// </summary>
    public override void Enter() => view = View.Main;

    public override void Fill(StaffPage page)
    {
        // Goes up one level: from the enchant scrolls to the grades, from any other view to the
        // main list.
        if (view != View.Main)
            page.Link("< Back", () => view = view == View.EnchantScrolls ? View.Grades : View.Main);
        // A new view needs its case here, or its page would hold nothing but the back link.
        switch (view)
        {
            case View.Main: FillMain(page); break;
            case View.Materials: FillMaterials(page); break;
            case View.Blueprints: FillBlueprints(page); break;
            case View.Grades: FillGrades(page); break;
            case View.EnchantScrolls: FillEnchantScrolls(page); break;
            case View.AttributeScrolls: FillAttributeScrolls(page); break;
            case View.Potions: FillPotions(page); break;
            case View.Stones: FillStones(page); break;
        }
    }

    private void FillMain(StaffPage page)
    {
        page.Title = "Scrolls, potions and reagents";
        page.Header("Crafting");
        page.Link("Crafting materials >", () => view = View.Materials);
        page.Link("Blueprints (A/S recipes) >", () => view = View.Blueprints);
        page.Header("Scrolls, potions and stones");
        page.Link("Enchant scrolls >", () => view = View.Grades);
        page.Link("Attribute scrolls >", () => view = View.AttributeScrolls);
        page.Link("Potions (HP & MP) >", () => view = View.Potions);
        page.Link("Stones >", () => view = View.Stones);
        page.Header("Buff potions & scrolls (x5)");
        // The "x5" in the text is only text. The last argument is the amount given, so the two
        // must be changed together.
        page.Give("potion_speed_c", "Swift Potion (Lesser) x5", 5);
        page.Give("potion_speed_u", "Swift Potion (Greater) x5", 5);
        page.Give("potion_cast_u", "Alacrity Potion (Greater) x5", 5);
        page.Give("potion_atk_u", "Fury Potion (Greater) x5", 5);
        page.Give("scroll_speed_r", "Scroll of Swift x5", 5);
        page.Give("scroll_cast_r", "Scroll of Alacrity x5", 5);
        page.Give("potion_dash_m", "Dash Potion (Supreme) x5", 5);
        page.Give("box_buff_scrolls", "Blessing Box x2", 2);
        page.Header("Utility scrolls (x5)");
        page.Give("scroll_return", "Scroll of Return x5", 5);
        page.Give("scroll_return_ultimate", "ULT Scroll of Return x5", 5);
        page.Give("scroll_resurrect", "Scroll of Resurrection x5", 5);
        page.Give("scroll_resurrect_ultimate", "ULT Scroll of Resurrection x5", 5);
    }

    private static void FillMaterials(StaffPage page)
    {
        string[] basic = [.. Crafting.MaterialTypes.Select(Crafting.MaterialId)];
        // Puts both materials of a rung next to each other, lowest rung first. Three rungs would
        // give six ids: silver 0, silk 0, silver 1, silk 1, silver 2, silk 2.
        string[] refined = [.. Enumerable.Range(0, Crafting.RefineRungs).SelectMany(rung => new[] { Crafting.NightsilverId(rung), Crafting.NightsilkId(rung) })];
        string[] others = [Crafting.AlloyId, "mat_volcanic_ash", "mat_volcanic_stone", "mat_volcanic_bar"];

        page.Title = "Crafting materials — sized for a real craft, not a taste";
        // A tap sends one request for each id, not one for the whole list. The amounts are larger
        // than in the single rows below: 5000 against 1000 for base materials, 500 against 100 for
        // refined ones and 200 against 50 for the others.
        page.GiveAll("* GIVE ALL — base x5000, every Nightsilver/Nightsilk rung x500, alloy/volcanic x200",
            [.. basic.Select(id => (id, 5000)), .. refined.Select(id => (id, 500)), .. others.Select(id => (id, 200))]);
        GiveEach("Base", basic, 1000);
        GiveEach("Nightsilver / Nightsilk", refined, 100);
        GiveEach("Alloy / volcanic", others, 50);
        page.Header("Parts");
        // One row for each gear tier. Ids are built for every kind of part and those without a
        // catalog entry are dropped, so a tier that lacks a kind gives only the parts it has.
        foreach (var tier in Crafting.GearTiers)
            page.GiveAll($"T{tier}: every part x20",
                [.. Crafting.PartNames.Keys.Select(kind => Crafting.PartId(kind, tier)).Where(id => ItemCatalog.Get(id) != null).Select(id => (id, 20))]);

        // Takes the name from the catalog. An id that is not there still gets a row, whose text is
        // then just the amount, such as " x50".
        void GiveEach(string header, string[] ids, int quantity)
        {
            page.Header(header);
            foreach (var id in ids)
                page.Give(id, $"{ItemCatalog.Get(id)?.Name} x{quantity}", quantity);
        }
    }

    private static void FillBlueprints(StaffPage page)
    {
        page.Title = "Blueprints — 1 to unlock the recipe, then 1 more per craft";
        var books = ByName(ItemCatalog.IsRecipeBook);
        // Returns before the row that gives all, which would otherwise offer 0 kinds.
        if (books.Length == 0)
        {
            page.Note("No recipe books in the catalog.");
            return;
        }
        page.GiveAll($"* GIVE ALL — every blueprint x5 ({books.Length} kinds)", [.. books.Select(book => (book.Id, 5))]);
        page.Header("Individual blueprints (x5)");
        foreach (var book in books)
            page.Give(book.Id, book.Name + " x5", 5);
    }

    private void FillGrades(StaffPage page)
    {
        page.Title = "Enchant scrolls — pick a grade";
        // The range in the text comes from the band's lowest item level. Grade and view are set
        // together, so the next fill already has the grade it needs.
        foreach (var band in ItemCatalog.EnchantScrollBands)
            page.Link($"{EnchantRules.GradeName(band.Grade)} grade  (item level {band.FromLevel}+) >", () => (grade, view) = (band.Grade, View.EnchantScrolls));
    }

    private void FillEnchantScrolls(StaffPage page)
    {
        var letter = EnchantRules.GradeName(grade);
        page.Title = $"Enchant scrolls — {letter} grade (x10)";
        // The item id is made from the kind of scroll and the chosen grade. The third value of
        // each entry is not needed here.
        foreach (var (kind, name, _) in ItemCatalog.EnchantScrollTypes)
            page.Give(ItemCatalog.EnchantScrollKey(kind, grade), $"{name} ({letter}) x10", 10);
    }

    private static void FillAttributeScrolls(StaffPage page)
    {
        page.Title = "Attribute scrolls (x10)";
        // Sorted by the attribute value and not by name. Scrolls with an equal value keep their
        // catalog order.
        var scrolls = ItemCatalog.AllItems.Where(ItemCatalog.IsAttributeScroll).OrderBy(def => def.AttrScroll).ToArray();
        foreach (var scroll in scrolls)
            page.Give(scroll.Id, scroll.Name + " x10", 10);
        if (scrolls.Length == 0)
            page.Note("No attribute scrolls in the catalog.");
    }

    private static void FillPotions(StaffPage page)
    {
        page.Title = "Healing and mana potions (x10)";
        page.Header("HP");
        page.Give("potion_minor", "Minor Potion x10", 10);
        page.Give("potion_healing", "Healing Potion x10", 10);
        page.Give("potion_greater", "Greater Potion x10", 10);
        page.Give("potion_instant", "Instant Healing Potion x10", 10);
        page.Header("MP");
        page.Give("potion_mana_minor", "Common Mana Potion x10", 10);
        page.Give("potion_mana", "Mana Potion x10", 10);
        page.Give("potion_mana_greater", "Greater Mana Potion x10", 10);
    }

    private static void FillStones(StaffPage page)
    {
        page.Title = "Stones — the skill reagents (x10)";
        // The end of the id alone decides: each catalog item whose id ends in "_stone" is listed,
        // and a reagent with another ending is not. Case counts.
        var stones = ByName(def => def.Id.EndsWith("_stone", StringComparison.Ordinal));
        if (stones.Length == 0)
        {
            page.Note("No stones in the catalog.");
            return;
        }
        page.GiveAll("* GIVE ALL — every stone x50", [.. stones.Select(stone => (stone.Id, 50))]);
        foreach (var stone in stones)
            page.Give(stone.Id, stone.Name + " x10", 10);
    }

    /// <summary>
    /// Ordinal order does not depend on the language of the machine. The array is made once, so a
    /// caller's count and its rows come from the same search.
    /// </summary>
    private static ItemDef[] ByName(Func<ItemDef, bool> which) =>
        [.. ItemCatalog.AllItems.Where(which).OrderBy(def => def.Name, StringComparer.Ordinal)];
}
