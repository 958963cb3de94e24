/*
 * Turns combat events into labels that rise and fade where the blow landed. Show runs for each
 * event, takes a hidden Number from the list or makes one, and fixes its start point, sideways
 * shift and time of birth. Refresh then has Place project each visible number through the camera
 * on every update of the layer, until its time is over and it is hidden. Root.Visible therefore
 * also means "in use": hidden numbers wait for reuse, and the list grows only when none is free.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player deals and takes, rising from whoever it happened to.</summary>
internal sealed class FloatingNumbers
{
    private const float Seconds = 1.1f, RisePixels = 70;

    // Blows in quick succession would cover each other.
    private const float CrowdedSeconds = 0.3f, SidewaysUnits = 34;
    private static readonly float[] Sideways = [0, 1, -1, 2, -2];

    private readonly Session session;
    private readonly LookPreferences look;
    private readonly Scene? scene;
    private readonly Element layer;
    private readonly List<Number> numbers = [];

    public FloatingNumbers(Session session, CombatIntake combat, LookPreferences look, Scene? scene, Element layer)
    {
        (this.session, this.look, this.scene, this.layer) = (session, look, scene, layer);
        combat.Happened += Show;
        layer.Updated += Refresh;
    }

    private sealed class Number(Element root, Label text, Label shadow)
    {
        public Element Root => root;
        public Label Text => text;
        public Label Shadow => shadow;
        public Guid Target { get; set; }
        public Vector3 From { get; set; }
        public float Aside { get; set; }
        public double BornAt { get; set; }
    }

    private void Show(CombatEvent combat)
    {
        // Nothing appears if numbers are switched off, the target has no entity in the scene, or
        // Describe has no text for the event.
        if (!look.DamageNumbers || session.Scene.Entities?.Find(combat.TargetId) is not { } view || Describe(combat) is not { Text.Length: > 0 } shown)
            return;
        var now = layer.Ui!.Time;
        var crowd = 0;
        // Counts the visible numbers on this target younger than CrowdedSeconds, before the new
        // one joins them.
        foreach (var other in numbers)
            if (other.Root.Visible && other.Target == combat.TargetId && now - other.BornAt < CrowdedSeconds)
                crowd++;
        var number = numbers.Find(other => !other.Root.Visible) ?? Make();
        number.Text.Text = number.Shadow.Text = shown.Text;
        number.Text.FontSize = number.Shadow.FontSize = shown.Size;
        number.Text.Color = shown.Color;
        number.Target = combat.TargetId;
        // Fixed at the moment of the blow: the number does not follow a target that walks on.
        number.From = view.Node.WorldPosition + new Vector3(0, Nameplates.HeightAboveEntity, 0);
        // Crowds of 0 to 4 give shifts of 0, 34, -34, 68 and -68; a crowd of 5 starts again at 0.
        number.Aside = Sideways[crowd % Sideways.Length] * SidewaysUnits;
        number.BornAt = now;
        number.Root.Visible = true;
        // A reused number still has the position where it last ended, so it is placed before the
        // next Refresh.
        Place(number, now);
    }

    internal (string Text, float Size, Color Color)? Describe(CombatEvent combat)
    {
        var n = combat.Damage;
        var failed = new Color(0.72f, 0.62f, 0.95f);
        // The order of the arms matters. Those above the n < 1 arm give a text even without
        // damage, such as "miss" or "resist"; below it, zero gives null and Show drops the event.
        // The "HoT" arm has to precede the general Heal.
        return combat.Outcome switch
        {
            CombatOutcome.Crit => ($"{n}!", 26, new(1, 0.85f, 0.3f)),
            CombatOutcome.Double => ($"{n} x2", 26, new(1, 0.55f, 0.2f)),
            CombatOutcome.Miss => ("miss", 20, UiKit.TextDim),
            CombatOutcome.Block => (n > 0 ? $"{n} blk" : "block", 20, UiKit.TextDim),
            CombatOutcome.Fail => (n >= 1 ? $"{n}" : "resist", 20, failed),
            CombatOutcome.Buff => (string.IsNullOrEmpty(combat.Skill) ? "buff" : combat.Skill, 16, new(0.55f, 0.8f, 1)),
            _ when n < 1 => null,
            CombatOutcome.Heal when combat.Skill == "HoT" => ($"+{n} hot", 17, new(0.45f, 0.95f, 0.65f)),
            CombatOutcome.Heal => ($"+{n}", 20, UiKit.Good),
            CombatOutcome.ManaHeal => ($"+{n} MP", 20, UiKit.Mp),
            _ => ($"{n}", 20, combat.TargetId == session.SelfId ? new(1, 0.45f, 0.45f) : UiKit.Text),
        };
    }

    private void Refresh()
    {
        var now = layer.Ui!.Time;
        foreach (var number in numbers)
            if (number.Root.Visible)
                Place(number, now);
    }

    private void Place(Number number, double now)
    {
        // Without a camera nothing moves or ends.
        if (scene?.MainCamera is not { } camera)
            return;
        var part = (float)(now - number.BornAt) / Seconds;
        var at = camera.ToScreen(number.From);
        // Z of zero or less hides the number too, and for good, because Refresh passes over hidden
        // ones.
        number.Root.Visible = part < 1 && at.Z > 0;
        if (!number.Root.Visible)
            return;
        // Fades slowly at first: half way through 0.75 is left, at nine tenths 0.19.
        var fade = 1 - part * part;
        number.Text.Color = number.Text.Color.WithAlpha(fade);
        number.Shadow.Color = Color.Black.WithAlpha(0.9f * fade);
        // The rise is in pixels and is divided into units together with the screen point; Aside is
        // in units already and is added afterwards.
        number.Root.Position = new Vector2(at.X, at.Y + RisePixels * part) / layer.PixelsPerUnit + new Vector2(number.Aside, 0);
    }

    private Number Make()
    {
        var root = layer.Add(new Element("Damage")).Place(Anchor.BottomLeft, Anchor.Center, default, new(200, 34));
        var number = new Number(root, Write(0), Write(2));
        // The shadow is added after the text and would otherwise cover it.
        number.Shadow.MoveToBack();
        numbers.Add(number);
        return number;

        Label Write(float shift)
        {
            // Opposite insets of the same amount move the label without changing its size, which
            // sets the shadow 2 units off the text.
            var label = UiKit.Label(root, "", 20, align: TextAlign.Center).Stretch(shift, shift, -shift, -shift);
            label.Style = label.Style with { Bold = true, Wrap = false, Markup = false };
            return label;
        }
    }
}
