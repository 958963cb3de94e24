/*
 * Shows the player's recipes, materials or crafting points, one page at a time, and hides the tabs
 * from those who can't craft yet. Open receives the pages that the place allows and keeps the
 * current one if it is among them. Refresh then clears the list, counts the materials at hand and
 * lets a RecipePage, MaterialPage or PointsPage fill the same list. The buttons change a field
 * through Change, which marks the window stale for the next Refresh.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player can craft, the materials for it, and the points that crafting has earned.</summary>
internal sealed class CraftingWindow : Window
{
    private const string KeeperKey = "dmk.craftKeeper";
    private const float TabsTop = -74 - UiKit.TitleBarHeight;

    /// <summary>
    /// The amount button steps through these and wraps around; count is an index into them, not an
    /// amount. Refresh labels values from 1000 up as "max".
    /// </summary>
    private static readonly int[] Counts = [1, 10, 100, Crafting.MaxCraftCount];

    private readonly GameUi ui;
    private readonly GameBoot boot;
    /// <summary>
    /// Indexed by the values of Tab, so its size, the names in Build and the order of the enum must
    /// agree.
    /// </summary>
    private readonly Button[] tabs = new Button[3];
    private Label head = null!;
    private Button keeper = null!, amount = null!;
    private ScrollList list = null!;
    private Tab tab;
    private Tab[] offered = Everywhere;
    private int count;
    private bool useKeeper;

    public enum Tab { Craft, Materials, Points }

    public static readonly Tab[] Everywhere = [Tab.Craft, Tab.Materials, Tab.Points], AtAnvil = [Tab.Craft, Tab.Materials], AtMaster = [Tab.Points];

    public CraftingWindow(GameUi ui) : base("Crafting", "Crafting", 700, 540)
    {
        (this.ui, boot) = (ui, ui.Boot);
        // The choice is kept in the preferences and counts as on until the player has switched it.
        useKeeper = ui.Parts.Preferences.GetInt(KeeperKey, 1) == 1;
    }

    /// <summary>Opens with the pages that the place allows, on the last one if it is among them.</summary>
    public void Open(Tab[] pages)
    {
        offered = pages;
        if (!pages.Contains(tab))
            tab = pages[0];
        // Marks the window directly, because Change needs the list that Build creates and Open may
        // come earlier.
        MarkStale();
        ui.OpenWindow(this);
    }

    protected override int Revision => HashCode.Combine(
        HashCode.Combine(boot.Bag.Items, boot.Bag.Warehouse, boot.Character.Gold, boot.Talk.Dialog, boot.Character.ActiveClass?.Level),
        boot.Craft.Revision, ui.Icons.Revision);

    protected override void Build()
    {
        head = UiKit.Label(Inner, "", 15, UiKit.TextDim).Place(Anchor.TopLeft, new(16, -8 - UiKit.TitleBarHeight), new(530, 62));
        amount = UiKit.TextButton(Inner, "", () => Change(() => count = (count + 1) % Counts.Length), 14).Place(Anchor.TopRight, new(-16, -6 - UiKit.TitleBarHeight), new(126, 28));
        string[] names = ["Craft", "Mats", "Points"];
        for (var i = 0; i < tabs.Length; i++)
        {
            // The loop variable is shared by all the handlers and would be 3 by the time of a
            // click, so each handler captures its own page.
            var page = (Tab)i;
            tabs[i] = UiKit.TextButton(Inner, names[i], () => Change(() => tab = page), 15);
        }
        keeper = UiKit.TextButton(Inner, "", SwitchKeeper, 14).Place(Anchor.TopRight, new(-16, TabsTop), new(126, 34));
        // TabsTop is negative, so this begins 40 below the top of the tabs: 34 for their height
        // and a gap of 6.
        list = Add(new ScrollList(4)).Stretch(14, -TabsTop + 40, 10, 14);
    }

    protected override void Refresh()
    {
        UiKit.SetButtonText(keeper, useKeeper ? "Keeper: ON" : "Keeper: off");
        keeper.Color = useKeeper ? UiKit.TabActive : UiKit.PanelLight;
        UiKit.SetButtonText(amount, Counts[count] < 1000 ? $"Count: x{Counts[count]}" : "Count: max");
        amount.Color = count == 0 ? UiKit.PanelLight : UiKit.TabActive;
        var canCraft = boot.Craft.CanCraft;
        keeper.Visible = canCraft && tab != Tab.Points;
        amount.Visible = canCraft && tab == Tab.Craft;
        ShowTabs(canCraft);

        // The pages only add rows, so the former ones have to go first or they would pile up with
        // each refresh.
        list.Rows.Clear();
        if (!canCraft)
        {
            head.Text = "You are not a crafter yet.";
            list.Note(
                $"The Master Crafter in Brackenford, Greymarsh or Frostmere gives a trial at level {Crafting.CrafterQuestLevel}: gather materials, learn a recipe, and forge a hammer at his anvil. "
                + $"Finish it and you craft everything — weapons, armour, jewels, potions and scrolls — with {Crafting.BaseSlots} recipe slots, growing with your crafting level.");
            return;
        }
        head.Text = CraftTexts.Header(boot.Craft);
        var stock = CountMaterials();
        switch (tab)
        {
            case Tab.Craft:
                new RecipePage(ui, list, stock, useKeeper, Counts[count]).Fill();
                break;
            case Tab.Materials:
                head.Text = "Materials — Nightsilver and Nightsilk refine 10 into 1 of the next rung.";
                new MaterialPage(ui.Icons, list, stock).Fill();
                break;
            default:
                new PointsPage(ui, list).Fill();
                break;
        }
    }

    private void ShowTabs(bool canCraft)
    {
        // Counts visible tabs only, so hidden ones leave no gap: three tabs stand at 16, 152 and
        // 288, while Points alone stands at 16.
        var place = 0;
        for (var i = 0; i < tabs.Length; i++)
        {
            tabs[i].Visible = canCraft && offered.Contains((Tab)i);
            tabs[i].Color = (Tab)i == tab ? UiKit.TabActive : UiKit.PanelLight;
            if (tabs[i].Visible)
                tabs[i].Place(Anchor.TopLeft, new(16 + 136 * place++, TabsTop), new(130, 34));
        }
    }

    private Dictionary<string, long> CountMaterials()
    {
        // Adds up stacks by item id, leaving out what is worn. Bag stacks of 40 and 25 give 65,
        // and with the keeper on, 10 more in the character's own warehouse make 75. A quantity
        // below 1 counts as 1.
        var stock = new Dictionary<string, long>();
        foreach (var item in boot.Bag.Items.Where(item => !item.Equipped).Concat(useKeeper ? boot.Bag.Warehouse : []))
            stock[item.DefId] = stock.GetValueOrDefault(item.DefId) + Math.Max(1, item.Quantity);
        return stock;
    }

    private void SwitchKeeper() => Change(() =>
    {
        // Saved at once, so the constructor finds the choice again next time.
        useKeeper = !useKeeper;
        ui.Parts.Preferences.SetInt(KeeperKey, useKeeper ? 1 : 0);
        ui.Parts.Preferences.Save();
    });

    private void Change(Action change)
    {
        change();
        list.Scroll.ToTop();
        MarkStale();
    }
}
