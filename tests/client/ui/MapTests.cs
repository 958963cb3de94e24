using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class MapTests : IDisposable
{
    private static readonly SafeZone Town = Towns.Starting;

    private readonly TestClient client = TestClient.InWorld();
    private readonly UiDriver driver = new();
    private readonly GameUi ui;

    public MapTests()
    {
        ui = new(client.Boot, driver.Ui, new() { Preferences = client.Store, Assets = new(new ContentFolder("nowhere")) });
        Put(TestClient.Entity(1, "Mira", EntityKind.Player));
        driver.Frame();
    }

    private Element Mini => ui.World.Find("Minimap")!;
    private Window Map => ui.Find("Map")!;
    private Element View => Map.Inner.Find("View")!;
    private string? Tip => ui.World.Find("MapTip") is { Visible: true } tip ? tip.FindInChildren<Label>()!.Text : null;

    public void Dispose() => client.Dispose();

    [Fact]
    public void TheMinimapNamesWhoIsUnderThePointer()
    {
        // At 4000 units to the edge one unit of the map is about 49 of the server's.
        Put(TestClient.Entity(2, "<b>Pup</b>", x: 26000, y: 24000) with { Level = 3 });
        Put(TestClient.Entity(3, "Pell", EntityKind.Npc, x: 24000, y: 22000));
        Put(TestClient.Entity(4, "Far away", x: 27900, y: 24000));
        Put(TestClient.Entity(5, "Dead", x: 22000, y: 24000) with { Dead = true });

        Assert.Equal("<b>Pup</b>  Lv 3", TipAt(41, 0));
        Assert.Equal("<b>Pup</b>  Lv 3", TipAt(41, 6));
        Assert.Null(TipAt(41, 8));
        Assert.Equal("Pell", TipAt(0, 41));
        Assert.Null(TipAt(80, 0));
        Assert.Null(TipAt(-41, 0));

        client.World.EntityTable.States.Remove(TestClient.Self);
        driver.Frame();
        Assert.False(Mini.Visible);
    }

    [Fact]
    public void TheMinimapZoomsDownToTheTown()
    {
        driver.Click(ButtonIn(Mini, "+"));
        Assert.Equal(0, client.Store.GetInt("ui.minimap.range"));
        Assert.False(Map.Visible);
        driver.Click(ButtonIn(Mini, "+"));
        driver.Wait(1);
        Assert.True(Map.Visible);
        Assert.True(ButtonIn(View, $"-   {Town.Name}  (world map)").Visible);

        // Outside the towns there is nothing closer to see.
        Put(TestClient.Entity(1, "Mira", EntityKind.Player, x: 30000, y: 24000));
        driver.Frame();
        Assert.False(ButtonIn(Mini, "+").Interactable);
        foreach (var _ in (int[])[1, 2, 3])
            driver.Click(ButtonIn(Mini, "-"));
        Assert.Equal(2, client.Store.GetInt("ui.minimap.range"));
    }

    [Fact]
    public void TheMapFollowsUntilItIsMovedAndNamesWhatIsTapped()
    {
        driver.Press(Key.N);
        var arrow = View.Find("Content")!.Find("Sheet")!.Find("You")!;
        var middle = UiDriver.CenterOf(View);
        Assert.True(Vector2.Distance(middle, UiDriver.CenterOf(arrow)) < 1);

        driver.Drag(View, new(-100, 50));
        driver.Wait(1);
        Assert.True(Vector2.Distance(middle + new Vector2(-100, 50), UiDriver.CenterOf(arrow)) < 1);

        // What is under the pointer stays there while the wheel zooms.
        driver.MoveTo(UiDriver.CenterOf(arrow));
        driver.Ui.Input.Feed(new(InputEventKind.Wheel) { Delta = new(0, 2), Position = driver.Mouse });
        for (var i = 0; i < 30; i++)
        {
            driver.Frame();
            Assert.True(Vector2.Distance(driver.Mouse, UiDriver.CenterOf(arrow)) < 1);
        }

        driver.Click(ButtonIn(Map.Inner, "Me"));
        driver.Wait(1);
        Assert.True(Vector2.Distance(middle, UiDriver.CenterOf(arrow)) < 1);

        client.Link.Push(Pushes.Party, new PartyUpdate([Member(1, "Mira"), Member(2, "Rowan"), Member(3, "Bryn")]));
        Put(TestClient.Entity(2, "Rowan", EntityKind.Player, x: 27000, y: 24000));
        Put(TestClient.Entity(3, "Bryn", EntityKind.Player, x: -9000, y: -9000));
        client.Frame();
        driver.Frame();
        Assert.Contains(Map.Inner.Children.OfType<Label>(), label => label.Text == "Party in view: 1 / 2");
        driver.Click(View.Find("Content")!.Find("Sheet")!.Find("Party")!);
        driver.MoveTo(middle + new Vector2(0, 200));
        Assert.Equal("Rowan", Tip);
        driver.Wait(2.6);
        Assert.Null(Tip);
    }

    [Fact]
    public void LeavingATownGoesBackToWhereTheMapWas()
    {
        var view = new MapView();
        var player = new Vector2(500, 24000);
        void Rest() => view.Update(new(744, 592), player, float.PositiveInfinity);

        Rest();
        Assert.Equal((0.037f, 24000f), (view.ShownZoom, view.ShownCentre.Y), Near);
        view.EnterTown(Town);
        Rest();
        Assert.Equal((592 / (Town.Radius * 2.2f), Town.X), (view.ShownZoom, view.ShownCentre.X), Near);
        view.LeaveTown();
        Rest();
        Assert.Equal((0.037f, 372 / 0.037f), (view.ShownZoom, view.ShownCentre.X), Near);   // no farther than the world's edge

        view.ZoomBy(2.7f);
        view.EnterTown(Town);
        view.LeaveTown();
        Rest();
        Assert.Equal(0.037f, view.ShownZoom, 0.0001f);   // it was nearer than the town: then the first view

        view.ZoomBy(100);
        Rest();
        Assert.Equal((MapView.LargestZoom, 1860f), (view.ShownZoom, view.ShownCentre.X), Near);
        view.EnterTown(Town);
        view.ZoomBy(0.1f);
        Rest();
        Assert.Null(view.Town);
        view.ZoomBy(0.1f);
        Rest();
        Assert.Equal((592 / 48000f, 24000f), (view.ShownZoom, view.ShownCentre.X), Near);
    }

    [Fact]
    public void ANewNoticeTakesThePlaceOfTheLast()
    {
        var toast = ui.World.Find("RegionToast")!;
        ui.ShowRegionNotice(new("The <b>Mill</b>", 10, 25));
        driver.Wait(2);
        Assert.Equal("You entered The <b>Mill</b>   (Lv 10-25)", toast.FindInChildren<Label>()!.Text);
        ui.ShowToast("");
        ui.ShowToast("Saved.");
        driver.Wait(2);
        Assert.Equal((true, 1f), (toast.Visible, toast.Alpha));
        driver.Wait(1);
        Assert.InRange(toast.Alpha, 0.1f, 0.9f);
        driver.Wait(1);
        Assert.False(toast.Visible);

        var skills = ui.Find("Skills")!;
        ui.OpenWindow(skills);
        driver.Frame();
        ui.ShowToast("Saved.");
        Assert.False(HudLayout.Overlap(toast, skills));

        skills.Close();
        ui.ShowToast("Saved.");
        Put(TestClient.Entity(2, "Pup"));
        client.Boot.Target.TargetId = TestClient.Id(2);
        driver.Wait(0.5f);
        Assert.True(ui.Hud.Target.Visible);
        Assert.False(HudLayout.Overlap(toast, ui.Hud.Target));
    }

    [Fact]
    public void ThePictureShowsEachPlaceWhereTheMapsExpectIt()
    {
        var painter = new MapPainter();
        var frostmere = Towns.ById("town_frostmere")!;
        var (x, y) = (frostmere.X - 5000, frostmere.Y);   // the snow beside it
        painter.PaintGround((int)x / GroundCell.Size, (int)y / GroundCell.Size);
        var uv = MapTexture.Uv(x, y);
        var pixel = new Picture(MapPainter.Size, MapPainter.Size, painter.Pixels)[(int)(uv.X * MapPainter.Size), (int)((1 - uv.Y) * MapPainter.Size)];
        Assert.True(pixel is { R: > 120, A: 255 }, $"{pixel}");
    }

    private static bool Near((float, float) a, (float, float) b) => MathF.Abs(a.Item1 / b.Item1 - 1) < 0.001f && MathF.Abs(a.Item2 - b.Item2) < 10;

    private static PartyMemberDto Member(int number, string name) => new(TestClient.Id(number), name, 1, "", 1, 1, 1, 1, false);

    private static Button ButtonIn(Element parent, string text) =>
        parent.Children.OfType<Button>().Single(button => button.FindInChildren<Label>()?.Text == text);

    /// <summary>Rests the pointer on the minimap, right and up from its middle.</summary>
    private string? TipAt(float x, float y)
    {
        driver.MoveTo(Vector2.Transform(Mini.Rect.Center + new Vector2(x, y), Mini.ToScreen));
        return Tip;
    }

    private void Put(EntityDto entity)
    {
        client.World.EntityTable.Put(entity);
        client.World.EntityTable.View(entity.Id).Node.Position = WorldMapper.ToScene(entity.X, entity.Y);
    }
}
