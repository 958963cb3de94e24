using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Looks at the player's character from around and above. One finger or the right mouse button turns the view,
/// two fingers or the wheel zoom. The player's view is remembered.
/// </summary>
internal sealed class CameraRig(IPreferences preferences, DisplaySettings settings, Ui ui, Engine.Window? window = null) : Component, ICameraRig
{
    public const float MinDistance = 0.1f, MaxDistance = 20;
    public const float MinPitch = 0, MaxPitch = 90;

    private const string DistanceKey = "cam.distance", PitchKey = "cam.pitch", YawKey = "cam.yaw";
    private const float FollowRate = 12;                   // a second
    private const float JumpDistance = 15;
    private const float LookHeight = 0.9f;
    private const float YawPerScreen = 180, PitchPerScreen = 90;
    private const float PinchPixelsForFullRange = 1200;
    private const float ScrollRatio = 1.12f;
    private const float DragSlopPixels = 40;
    private const float ResetSeconds = 0.35f;

    private static readonly float ZoomRange = MathF.Log(MaxDistance / MinDistance);

    private Node? target, followed;
    private Vector3 followPoint;
    private float savedDistance;
    private float? pinchDistance;
    private int rehearsals;
    private bool dragAllowed, dragging;
    private Vector2 touchStart, lastDrag;
    private Vector2 cursorBefore;
    private (double Start, float Yaw, float Pitch)? reset;

    /// <summary>What the camera follows; null once that is gone.</summary>
    public Node? Target { get => target.Alive(); set => target = value; }

    /// <summary>Degrees below the horizon: 90 looks straight down.</summary>
    public float Pitch { get; set; } = MaxPitch;
    /// <summary>Degrees from north, to the east.</summary>
    public float Yaw { get; set; }
    public float Distance { get; private set; } = MaxDistance;

    /// <summary>The middle of the visible world, on the ground of the followed character; null while nobody is followed.</summary>
    public Vector3? Focus { get; private set; }

    /// <summary>The fingers on the screen turn or zoom the view: they tap nothing.</summary>
    public bool TouchConsumed { get; private set; }
    public bool MouseTurning { get; private set; }

    /// <summary>The world may be drawn although nobody sees it.</summary>
    public bool Rehearses => rehearsals > 0;

    /// <summary>The view differs from the one at the first start.</summary>
    public bool Turned => MathF.Abs(MathF.IEEERemainder(Yaw, 360)) > 0.5f || Pitch < 89.5f;

    /// <summary>The place of a distance on a slider from 0 to 1, on which each step feels alike.</summary>
    public static float ZoomToSlider(float distance) =>
        Math.Clamp(MathF.Log(Math.Clamp(distance, MinDistance, MaxDistance) / MinDistance) / ZoomRange, 0, 1);

    public static float SliderToZoom(float part) => MinDistance * MathF.Exp(ZoomRange * Math.Clamp(part, 0, 1));

    /// <summary>Draws a place once behind the login screen: the first look into the world must not wait for all that is prepared by it.</summary>
    public void Rehearse(Vector3 place)
    {
        Pose(Node, place, Pitch, Yaw, Distance);
        rehearsals = 2;   // this frame ends before it is drawn
    }

    public void ZoomBy(float ratio) => Distance = Math.Clamp(Distance * ratio, MinDistance, MaxDistance);

    /// <summary>Glides back to looking straight down, with north at the top.</summary>
    public void ResetView() => reset = (Clock.RealTime, Yaw, Pitch);

    public void Persist()
    {
        if (MathF.Abs(Distance - savedDistance) <= 1e-6f * MathF.Max(Distance, savedDistance))
            return;
        savedDistance = Distance;
        preferences.SetFloat(DistanceKey, Distance);
        preferences.Save();
    }

    public void PersistView()
    {
        preferences.SetFloat(PitchKey, Pitch);
        preferences.SetFloat(YawKey, Yaw);
        preferences.Save();
    }

    /// <summary>What the camera looks at of somebody who stands there.</summary>
    public static Vector3 FaceOf(Vector3 place) => place + new Vector3(0, LookHeight * EntityManager.EntityScale, 0);

    /// <summary>Takes the remembered view.</summary>
    public void LoadView()
    {
        Pitch = Math.Clamp(preferences.GetFloat(PitchKey, Pitch), MinPitch, MaxPitch);
        Yaw = preferences.GetFloat(YawKey, Yaw);
    }

    /// <summary>Puts a camera at a distance from a point, looking at it.</summary>
    public static void Pose(Node camera, Vector3 at, float pitch, float yaw, float distance)
    {
        camera.Rotation = Quaternion.CreateFromYawPitchRoll(yaw * MathF.PI / 180, pitch * MathF.PI / 180, 0);
        camera.Position = at - camera.Forward * distance;
    }

    /// <summary>Turns the view by a movement over the screen, in pixels.</summary>
    public void Drag(Vector2 delta)
    {
        var screen = Vector2.Max(Scene.ScreenSize, Vector2.One);
        Yaw = (Yaw + YawPerScreen * delta.X / screen.X % 360 + 360) % 360;
        Pitch = Math.Clamp(Pitch - PitchPerScreen * delta.Y / screen.Y, MinPitch, MaxPitch);
    }

    protected override void OnCreate()
    {
        Distance = savedDistance = Math.Clamp(preferences.GetFloat(DistanceKey, Distance), MinDistance, MaxDistance);
        LoadView();
    }

    protected override void Update()
    {
        Zoom();
        Turn();
        ContinueReset();
    }

    protected override void LateUpdate()
    {
        if (rehearsals > 0)
            rehearsals--;
        if (Target is not { } now)
            return;
        var place = now.WorldPosition;
        // Across the map there is nothing to see on the way.
        if (followed != now || Vector3.DistanceSquared(followPoint, place) > JumpDistance * JumpDistance)
            (followed, followPoint) = (now, place);
        followPoint += (place - followPoint) * (1 - MathF.Exp(-FollowRate * Clock.Delta));
        if (Node.Get<Camera>() is { } camera)
            camera.Near = Math.Clamp(Distance * 0.2f, 0.02f, 0.3f);
        Pose(Node, FaceOf(followPoint), Pitch, Yaw, Distance);
        Focus = followPoint;
    }

    protected override void OnDisable() => Focus = null;

    private void Zoom()
    {
        var touches = Scene.Input.Touches;
        if (touches.Count == 2)
        {
            var apart = Vector2.Distance(touches[0].Position, touches[1].Position);
            if (pinchDistance is { } before)
                ZoomBy(MathF.Exp(-ZoomRange / PinchPixelsForFullRange * (apart - before)));
            pinchDistance = apart;
            return;
        }
        if (pinchDistance != null)
        {
            pinchDistance = null;
            Persist();
        }
        var wheel = ui.Passed.Wheel;
        if (MathF.Abs(wheel) > 0.01f)
        {
            ZoomBy(MathF.Pow(ScrollRatio, -wheel * settings.WheelSpeed));
            Persist();
        }
    }

    private void Turn()
    {
        var touches = Scene.Input.Touches;
        if (touches.Count != 1)
        {
            EndDrag();
            TouchConsumed = touches.Count > 0;   // the gesture stays the camera's until all fingers are up
            if (touches.Count == 0)
                MouseTurn();
            return;
        }
        var touch = touches[0];
        if (touch.Phase == TouchPhase.Began)
        {
            dragAllowed = !TouchConsumed && ui.Passed.Has(touch);
            dragging = false;
            touchStart = lastDrag = touch.Position;
        }
        else if (dragAllowed && (dragging || Vector2.Distance(touch.Position, touchStart) >= DragSlopPixels))
        {
            dragging = TouchConsumed = true;
            reset = null;
            Drag(touch.Position - lastDrag);
            lastDrag = touch.Position;
        }
    }

    private void EndDrag()
    {
        if (dragging)
            PersistView();
        dragging = dragAllowed = false;
    }

    private void MouseTurn()
    {
        var input = Scene.Input;
        if (ui.Passed.Press(1) is { } place)
        {
            MouseTurning = true;
            cursorBefore = place;
            reset = null;
            LockCursor(true);
        }
        if (!MouseTurning)
            return;
        if (input.MouseHeld(1))
        {
            var delta = input.MouseDelta * settings.TurnSpeed;
            Drag(settings.InvertY ? delta with { Y = -delta.Y } : delta);
            return;
        }
        MouseTurning = false;
        LockCursor(false);
        window?.MoveCursor(cursorBefore);
        PersistView();
    }

    private void LockCursor(bool locked)
    {
        if (window != null)
            window.CursorLocked = locked;
    }

    private void ContinueReset()
    {
        if (reset is not { } from)
            return;
        var part = Math.Clamp((float)(Clock.RealTime - from.Start) / ResetSeconds, 0, 1);
        var eased = Ease.Smooth(part);
        Pitch = from.Pitch + (MaxPitch - from.Pitch) * eased;
        Yaw = (from.Yaw - MathF.IEEERemainder(from.Yaw, 360) * eased + 360) % 360;
        if (part < 1)
            return;
        Yaw = 0;
        reset = null;
        PersistView();
    }
}
