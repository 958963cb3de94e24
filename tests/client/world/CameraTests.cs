/*
 * Drives the camera rig and the tap handling with mouse and touch events, then checks the view and
 * the orders that come out. The stage holds the scene, its input and the visible entities, while
 * the client holds the boot and the link whose recorded calls tell what was ordered. Events enter
 * the scene's input through Feed or Click, and Frame lets first the interface and then the scene
 * act on them. xUnit builds a new instance for each test, so zoom, target and calls start afresh.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>Fingers and mouse on the world: turning, zooming, and what a tap orders.</summary>
public sealed class CameraTests : IDisposable
{
    private readonly TestClient client = TestClient.InWorld();
    private readonly WorldStage stage = new();
    private readonly DisplaySettings settings;
    private readonly CameraRig rig;
    private readonly Ui ui;

    public CameraTests()
    {
        // Stored before the rig is built on the same preferences, so the view starts at 350
        // degrees, the number the turning tests measure from.
        stage.Preferences.SetFloat("cam.yaw", 350);
        settings = new(stage.Preferences);
        ui = new(stage.Scene.Input, stage.Scene.Clock);
        ui.Resize(1280, 720);
        var eye = stage.Scene.Add("Main Camera");
        eye.Add(new Camera());
        rig = eye.Add(new CameraRig(stage.Preferences, settings, ui));
        stage.Scene.Add("Taps").Add(new TouchInput(client.Boot, stage.Entities, rig, ui));
        stage.Entities.SetSelf(WorldStage.Self);
        stage.Send(WorldStage.Player(24000, 24000), WorldStage.Mob(24300, 24000));
        // The wolf has to be on both sides: Send puts it on the stage, where a tap finds it, and
        // this puts it into the world of the client that takes the orders.
        client.World.EntityTable.Put(WorldStage.Mob(24300, 24000));
        // Has to follow SetSelf and Send, which give the stage its own character and the view read
        // here.
        rig.Target = stage.SelfView.Node;
        stage.Wait(0.1);
    }

    public void Dispose()
    {
        stage.Dispose();
        client.Dispose();
    }

    [Fact]
    public void GoesWithTheCharacterWhereverItJumpsAndLetsGoOfOneThatIsGone()
    {
        // The focus is passed as a function, so it is read anew at each call and the fog can
        // follow the jump.
        stage.Scene.Add("DayNight").Add(new DayNight(new ViewSettings(stage.Preferences), () => rig.Focus));
        stage.Move(WorldStage.Self, 3000, 3000, warp: 1);
        Frame();
        var feet = stage.Scene.MainCamera!.ToScreen(stage.SelfView.Feet);
        Assert.InRange(feet.X, 630, 650);
        Assert.InRange(feet.Y, 300, 420);
        Assert.Equal(stage.SelfView.Motion.Position, stage.Scene.Fog.Centre);
        stage.Entities.Clear();
        stage.Wait(0.1);
        Assert.Null(rig.Target);
    }

    [Fact]
    public void TheWheelZoomsAndIsRemembered()
    {
        Feed(InputEventKind.Wheel, new(640, 360), new(0, 1));
        Frame();
        Assert.Equal(20 / 1.12f, rig.Distance, 3);
        Assert.Equal(rig.Distance, stage.Preferences.GetFloat("cam.distance"));
        foreach (var distance in (float[])[0.1f, 1, 20])
            Assert.Equal(distance, CameraRig.SliderToZoom(CameraRig.ZoomToSlider(distance)), 3);

        // A window has the wheel to itself, whether it scrolls or not.
        var zoom = rig.Distance;
        // The box spans 490 to 790 across and 210 to 510 down, so the pointer at (640, 360) is on
        // it.
        ui.AddCanvas("Windows", 0, new(1280, 720)).Add(new Box { CatchesInput = true }).Place(Anchor.Center, default, new(300, 300));
        Feed(InputEventKind.MouseMove, new(640, 360));
        Feed(InputEventKind.Wheel, new(640, 360), new(0, 1));
        Frame();
        Assert.Equal(zoom, rig.Distance);
    }

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.7f, true)]
    public void NobodySeesTheOwnHeadFromInside(float distance, bool shown)
    {
        // ZoomBy takes a factor, so the wanted distance is divided by the present one: from 20 to
        // 0.1 that is 0.005.
        rig.ZoomBy(distance / rig.Distance);
        stage.Wait(0.1);
        Assert.Equal(shown, stage.SelfView.Figure.IsShown);

        // The camera lags behind who walks.
        stage.Move(WorldStage.Self, 24300, 24000);
        for (var i = 0; i < 30; i++)
        {
            Frame();
            Assert.Equal(shown, stage.SelfView.Figure.IsShown);
        }
    }

    [Fact]
    public void GoesBackToNorthTheShortWay()
    {
        rig.ResetView();
        stage.Wait(0.17);
        // From 350 the short way climbs 10 degrees to 360; the long way would drop below 350 and
        // fail here. At the end the yaw reads 0, not 360.
        Assert.InRange(rig.Yaw, 350, 360);
        stage.Wait(0.3);
        Assert.Equal((0, 90), (rig.Yaw, rig.Pitch));
    }

    /// <summary>
    /// The two cases close in on the limit between tap and turn from both sides, and each gesture
    /// must do just one of the two: order a move or change the yaw.
    /// </summary>
    [Theory]
    [InlineData(39, false)]
    [InlineData(41, true)]
    public void AFingerTapsUntilItHasMovedFarEnoughToTurn(float way, bool turns)
    {
        var ground = Screen(24000, 23800);
        Feed(InputEventKind.TouchDown, ground);
        Frame();
        Feed(InputEventKind.TouchMove, ground + new Vector2(way, 0));
        Frame();
        Feed(InputEventKind.TouchUp, ground + new Vector2(way, 0));
        Frame();
        Frame();
        Assert.Equal(turns, rig.Yaw != 350);
        Assert.Equal(!turns, client.Link.Calls.Exists(call => call.Method == "Move"));
    }

    [Fact]
    public void AfterTwoFingersNothingIsTapped()
    {
        Feed(InputEventKind.TouchDown, new(600, 300), finger: 1);
        Frame();
        Feed(InputEventKind.TouchDown, new(700, 300), finger: 2);
        Frame();
        Feed(InputEventKind.TouchMove, new(1000, 300), finger: 2);
        Frame();
        Feed(InputEventKind.TouchUp, new(1000, 300), finger: 2);
        Frame();
        Frame();
        Feed(InputEventKind.TouchUp, new(600, 300), finger: 1);
        Frame();
        Frame();
        // The fingers start 100 apart and end 400 apart, a spread of 300, so the distance is 20 /
        // 200^0.25, about 5.32. Finger 1 never moved, yet lifting it must not count as a tap.
        Assert.Equal(20 / MathF.Pow(200, 300 / 1200f), rig.Distance, 2);
        Assert.Empty(client.Link.Calls);
    }

    [Fact]
    public void TheFirstClickSelectsTheSecondAttacksAndOneOnTheGroundWalks()
    {
        Click(Screen(24300, 24000));
        Assert.Equal(WorldStage.Wolf, client.Boot.Target.TargetId);
        Assert.DoesNotContain(client.Link.Calls, call => call.Method == "Attack");
        Click(Screen(24300, 24000));
        Assert.Contains(client.Link.Calls, call => call.Method == "Attack");
        Click(Screen(24000, 23800));
        var order = Assert.IsType<MoveCommand>(client.Link.Calls.Last(call => call.Method == "Move").Args[0]);
        // Rounded because the point went to the screen and back, which costs some precision.
        Assert.Equal((24000, 23800), (MathF.Round(order.TargetX), MathF.Round(order.TargetY)));
    }

    [Fact]
    public void WhatClosesAMenuDoesNothingToTheWorldBehindIt()
    {
        // All of it within a frame, as on a slow machine, and then the second half of a double click.
        var place = Screen(24000, 23800);
        var canvas = ui.AddCanvas("Menu", 0, new(1280, 720));
        var menu = canvas.Add(new Button()).Stretch();
        menu.Clicked += () => menu.Visible = false;
        // The first round closes the menu; the second hits the same place with the menu already
        // gone and still must not reach the world.
        for (var i = 0; i < 2; i++)
            Click(place, atOnce: true);
        Assert.False(menu.Visible);

        stage.Wait(1);
        menu.Visible = true;
        for (var finger = 1; finger <= 2; finger++)
        {
            Feed(InputEventKind.TouchDown, place, finger: finger);
            Feed(InputEventKind.TouchUp, place, finger: finger);
            Frame();
            Frame();
        }
        Assert.False(menu.Visible);
        Assert.Empty(client.Link.Calls);

        stage.Wait(1);
        // The same click after a second's pause does order a walk, which shows that the place was
        // walkable all along. Single also proves that nothing before it got through.
        Click(place, atOnce: true);
        Assert.Equal("Move", client.Link.Calls.Single().Method);
    }

    /// <summary>
    /// The interface handles input before the scene updates, so the rig and the tap handling, which
    /// both hold it, can tell in the same frame what it has caught.
    /// </summary>
    private void Frame()
    {
        ui.HandleInput();
        stage.Frame();
    }

    /// <summary>
    /// Goes through the camera as it stands now, so a point taken before a zoom or turn no longer
    /// marks the same ground.
    /// </summary>
    private Vector2 Screen(float x, float y)
    {
        var point = stage.Scene.MainCamera!.ToScreen(WorldMapper.ToScene(x, y));
        return new(point.X, point.Y);
    }

    /// <summary>
    /// With atOnce, press and release fall into one frame; otherwise a frame runs between them.
    /// </summary>
    private void Click(Vector2 point, bool atOnce = false)
    {
        stage.Scene.Input.Feed(new(InputEventKind.MouseDown) { Key = Key.Mouse0, Position = point });
        if (!atOnce)
            Frame();
        stage.Scene.Input.Feed(new(InputEventKind.MouseUp) { Key = Key.Mouse0, Position = point });
        Frame();
    }

    private void Feed(InputEventKind kind, Vector2 position, Vector2 delta = default, long finger = 1) =>
        stage.Scene.Input.Feed(new(kind) { Position = position, Delta = delta, Finger = finger });
}
