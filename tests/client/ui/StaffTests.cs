using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class StaffTests : IDisposable
{
    // Made within the test: see TestClient.
    private WindowStage? made;
    private WindowStage Stage => made ??= new();
    private Element Panel => Stage.Ui.Find("Debug")!;

    public void Dispose() => made?.Dispose();

    [Fact]
    public void OnlyAdminsFindThePanelInTheMenu()
    {
        foreach (var (role, finds) in new[] { (AccountRole.Player, false), (AccountRole.Moderator, false), (AccountRole.Admin, true) })
        {
            Push(Pushes.SelfState, new SelfStateDto(role, GodMode: false, null, null, null));
            Stage.Ui.OpenWindow(Stage.Ui.Hud.Menu);
            Stage.Frame();
            Assert.Equal(finds, Buttons(Stage.Ui.Hud.Menu).Any(button => TextOf(button) == "Admin"));
        }
        Press("Admin", Stage.Ui.Hud.Menu);
        Assert.True(Panel.Visible);
    }

    [Fact]
    public void GivesWhatTheButtonsSay()
    {
        Open("Equip", "S 80", "Common");
        Assert.Contains("Common gear exists at T40-T61 only — there is no Common rung at level 80.", Texts);
        Press("Mythic");
        Assert.Contains("Armor & Shields — Mythic, Level 80 (S-Grade)", Texts);
        Press("* Full Robe Set (body + helm + gloves + boots)");
        Assert.Equal(["""DebugGive["robe_t80",1]""", """DebugGive["helm_t80",1]""", """DebugGive["gloves_t80",1]""", """DebugGive["boots_t80",1]"""], Calls());

        Press("Items", "Enchant scrolls >", "A grade  (item level 76+) >", "Safe Scroll of Enchant (A) x10");
        Assert.Equal(["""DebugGive["scroll_safe_a",10]"""], Calls());
        Press("< Back", "< Back", "Crafting materials >", "* GIVE ALL — base x5000, every Nightsilver/Nightsilk rung x500, alloy/volcanic x200");
        Assert.Equal(19, Calls().Count);
    }

    /// <summary>Whatever the panel offers must exist, or the server has nothing to give, cast or turn into.</summary>
    [Fact]
    public void OffersOnlyWhatExists()
    {
        Open("Equip", "Boxes");
        PressAll();
        foreach (var view in new[] { "Crafting materials >", "Blueprints (A/S recipes) >", "Attribute scrolls >", "Potions (HP & MP) >", "Stones >" })
        {
            Press("Items");
            PressAll();
            Press(view);
            PressAll();
        }
        Press("Func");
        PressAll();
        var calls = Stage.Link.Calls;
        Assert.True(calls.Count > 200);
        Assert.Empty(calls.Where(call => call.Method == "DebugGive" && ItemCatalog.Get((string?)call.Args[0]) == null).Select(call => call.Args[0]));
        Assert.Empty(calls.Where(call => call.Args is ["buff", string skill] && SkillCatalog.Get(skill) == null).Select(call => call.Args[1]));
    }

    [Fact]
    public void TheClassTabFollowsTheServerAndKeepsItsView()
    {
        var knight = ClassCatalog.OptionsFor(Race.Elf, BaseClass.Fighter).First();
        var third = ThirdClassCatalog.ForParent(knight.Id).First();
        Open("Class");
        Assert.Contains("Take a 3rd class first — a 4th class ascends one.", Texts);
        Push(Pushes.Subclasses, new SubclassListDto([new(0, Race.Elf, BaseClass.Fighter, knight.Id, third.Id, 76, Active: true), new(1, Race.Human, BaseClass.Mage, 0, 0, 40, Active: false)]));
        Assert.Contains($"     -> {third.Name}   <- current", Texts);
        Assert.DoesNotContain(Texts, text => text.Contains("Demon", StringComparison.Ordinal));
        Press("Switch to #1 Human Mage Lv40", "Ascend -> " + FourthClassCatalog.ForParent(third.Id)!.Name);
        Assert.Equal(["SwitchSubclass[1]", "DebugFourthClass[]"], Calls());

        Press("Change look >", "Female", "Buns", "Deep");
        Assert.Equal("""AdminCommand["look","1 1 0 4"]""", Calls()[^1]);
        Push(Pushes.Subclasses, new SubclassListDto([]));
        Assert.Contains("[Buns]", Texts);
    }

    [Fact]
    public void TuningIsSentAsAWhole()
    {
        Open("Tune");
        Assert.Equal(["RequestDebugConfig[]"], Calls());
        Press("Apply");   // nothing has arrived that could be changed
        Assert.Empty(Calls());
        var config = new DebugConfigDto(2, 1, 1, 1, 100, 1.03456f, 1, 50, 1, 0, 0, 300, MobRegenPctIdle: 0.0512f);
        Push(Pushes.DebugConfig, config);
        var fields = Find(Panel, element => element is TextField).Cast<TextField>().ToArray();
        Assert.Equal(["2", "1.035", "0.0512"], new[] { 0, 5, 17 }.Select(row => fields[row].Text));

        fields[0].Text = " 1.5e1 ";
        Push(Pushes.Subclasses, new SubclassListDto([]));   // takes nothing away that was typed
        foreach (var (row, label, wrong) in new[] { (1, "SP rate x", "1,5"), (4, "Karma base", "2.5"), (1, "SP rate x", ""), (1, "SP rate x", "Infinity") })
        {
            var right = fields[row].Text;
            fields[row].Text = wrong;
            Press("Apply");
            Assert.Empty(Calls());
            Assert.Contains($"\"{label}\" cannot be \"{wrong}\"", Stage.Log.Last(), StringComparison.Ordinal);
            Assert.Equal(wrong, fields[row].Text);
            fields[row].Text = right;
        }
        Press("Apply");
        Assert.Equal(config with { ExpRate = 15 }, Stage.Link.Calls.Single().Args[0]);   // the rest as it came, in full
    }

    [Fact]
    public void ABagIsLookedThroughAndGivenFrom()
    {
        InventoryItemDto[] items = [new(TestClient.Id(70), "mat_iron", false, 0, 5, null), new(TestClient.Id(71), "<b>gone", true, 0, 1, null)];
        Stage.Ui.ShowAdminBag(new("Tom", 1234, []), give: false);
        Stage.Frame();
        Assert.Contains("Their bag is empty.", TextsOf("AdminBag"));
        Stage.Ui.ShowAdminBag(new("Tom", 1234, items), give: false);
        Stage.Frame();
        Assert.Contains("Tom's bag — 1,234 Gold. Tap to remove.", TextsOf("AdminBag"));
        PressRow("gone");
        Assert.Empty(Calls());   // not before the answer
        Press("Remove", Stage.Ui.Main);
        Assert.Equal([$"""AdminRemoveItem["Tom","{TestClient.Id(71)}"]"""], Calls());

        Push(Pushes.Inventory, new InventoryUpdate(items));
        Stage.Ui.ShowAdminBag(new("Tom", 0, null), give: true);
        Stage.Frame();
        PressRow("Iron");
        Press("3", Stage.Ui.Find("Numpad")!);
        Press("3", Stage.Ui.Find("Numpad")!);
        Assert.Contains(TextsOf("Numpad"), text => text.Contains("the whole stack", StringComparison.Ordinal));   // 33 are more than there are
        Press("Give", Stage.Ui.Find("Numpad")!);
        Assert.Equal([$"""AdminGiveItem["Tom","{TestClient.Id(70)}",5]"""], Calls());
        Assert.False(Stage.Ui.Find("Numpad")!.Visible);
    }

    private void PressRow(string text)
    {
        Buttons(Stage.Ui.Find("AdminBag")!).OfType<ItemRow>().Single(row => Find(row, element => element is Label label && label.Text.Contains(text, StringComparison.Ordinal)).Any()).Press();
        Stage.Frame();
    }

    private List<string> TextsOf(string window) => [.. Find(Stage.Ui.Find(window)!, element => element is Label).Select(label => ((Label)label).Text)];

    private List<string> Texts => TextsOf("Debug");

    private void Open(params string[] buttons)
    {
        Stage.Ui.OpenWindow(Panel as Window);
        Stage.Frame();
        Press(buttons);
    }

    private void Press(params string[] buttons)
    {
        foreach (var button in buttons)
            Press(button, Panel);
    }

    private void Press(string text, Element panel)
    {
        var button = Buttons(panel).FirstOrDefault(button => TextOf(button).Trim('[', ']') == text);
        Assert.True(button != null, $"No button \"{text}\" among {string.Join(", ", Buttons(panel).Select(TextOf))}");
        button.Press();
        Stage.Frame();
    }

    // All that stays on the same page.
    private void PressAll()
    {
        foreach (var button in Buttons(Panel.Children[0].Find("Page")!).Where(button => !TextOf(button).EndsWith('>') && TextOf(button) != "< Back").ToArray())
            button.Press();
    }

    private void Push<T>(Push<T> push, T message)
        where T : class
    {
        Stage.Push(push, message);
        Stage.Link.Calls.Clear();
    }

    /// <summary>What was sent since it was asked last.</summary>
    private List<string> Calls()
    {
        var calls = Stage.Link.Written.ToList();
        Stage.Link.Calls.Clear();
        return calls;
    }

    // An item's row begins with its picture, which may hold a text as well.
    private static string TextOf(Element button) => (button is ItemRow ? Find(button, element => element is Label { FontSize: 16 }).FirstOrDefault() as Label : button.FindInChildren<Label>())?.Text ?? "";

    private static IEnumerable<Button> Buttons(Element branch) => Find(branch, element => element is Button).Cast<Button>();

    private static IEnumerable<Element> Find(Element branch, Func<Element, bool> fits) => WindowStage.All(branch).Where(fits);
}
