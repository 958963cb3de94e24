/*
 * Gives two-legged creatures a tail, a hood, a quiver and the choice of blow that goes with a
 * role. A tail needs its calls in order: AddTail puts the joints Tail1 to Tail4 on the rig, Tail
 * then builds a mesh along them, and Lash turns them by name in a pose. Hood and Quiver need no
 * joints of their own, since they are fitted to the skull and the chest of a finished body.
 */
using System.Numerics;

namespace Game.Content;

internal enum Role { Melee, Archer, Mage }

/// <summary>What enemies on two legs share. They bring their weapons with them.</summary>
internal static class Bipeds
{
    /// <summary>The blow that a creature of this role fights with.</summary>
    public static Func<HumanBlows, Func<string, Clip>> Attack(Role role) => blows => role switch { Role.Archer => blows.Shot, Role.Mage => blows.Spell, _ => blows.Melee };

    /// <summary>A tail of four joints that hang loosely behind each other.</summary>
    public static void AddTail(Rig rig, string parent, Vector3 from, float length, float drop = 0.55f)
    {
        for (var i = 1; i <= 4; i++)
        {
            // At the default drop the downward part shrinks from 0.43 to 0.07 over the four
            // joints, so the tail levels out towards its end. Normalizing first keeps each joint
            // exactly a quarter of the length.
            var to = from + Vector3.Normalize(new(0, -drop * (1 - i * 0.22f), -1)) * length / 4;
            rig.Joint("Tail" + i, i == 1 ? parent : "Tail" + (i - 1), from, to, 0, spring: 15);
            from = to;
        }
    }

    public static Mesh Tail(Rig rig, Vector3 colour, float thick, Vector3? barb = null)
    {
        var form = new Sculpt(0.01f);
        for (var i = 1; i <= 4; i++)
            form.Rod(rig.At("Tail" + i), rig.Joints[rig["Tail" + i]].Tail, thick * (1.25f - i * 0.25f), thick * (1 - i * 0.225f), colour);
        var mesh = form.Mesh(260, 0.014f).Each(t =>
        {
            // Each piece of the tail follows the joint beside it.
            var middle = (t.A.At + t.B.At + t.C.At) / 3;
            // Distance is taken to the middle of a joint, not its root, so the change of bone
            // falls about where two joints meet. A triangle has one bone as a whole.
            return t with { Bone = Enumerable.Range(1, 4).Select(i => rig["Tail" + i]).MinBy(j => Vector3.Distance(middle, (rig.Joints[j].At + rig.Joints[j].Tail) / 2)) };
        });
        var end = rig.Joints[rig["Tail4"]].Tail;
        if (barb is { } dark)
            mesh.Add(Shapes.Slab([new(0, -0.02f), new(0.07f, 0.03f), new(0, 0.14f), new(-0.07f, 0.03f)], 0.03f, dark).Turn(x: -80).Move(end).On(rig["Tail4"]));
        return mesh;
    }

    /// <summary>Swings the tail from side to side; the dead lay it on the ground.</summary>
    /// <param name="onFace">Falls forward, not back.</param>
    public static void Lash(Pose pose, float time, Clip clip, float strength, bool onFace = false)
    {
        if (clip.Name == "Death")
        {
            // Only the first joint turns, because the other three hang from it and are carried
            // along.
            pose.Turn("Tail1", x: (onFace ? -64 : 96) * Turns.Smooth(0.45f, 0.8f, time / clip.Seconds));
            return;
        }
        // One whole sine per clip lets a loop close. Each joint lags 0.8 radians behind the one
        // before, so the swing travels down to the tip.
        for (var i = 1; i <= 4; i++)
            pose.Turn("Tail" + i, y: strength * MathF.Sin(time / clip.Seconds * MathF.Tau - i * 0.8f), x: -strength * 0.3f);
    }

    public static Mesh Hood(Flesh body, Vector3 colour) => body.OnSkull(new Sculpt(0.03f)
        .Ball(new(0, 0.13f, -0.02f), 0.142f, colour, new(0.98f, 1.05f, 1.05f))
        .Rod(new(0, 0.2f, -0.08f), new(0, 0.16f, -0.2f), 0.09f, 0.02f, colour)
        .Rod(new(0, 0.02f, -0.02f), new(0, -0.06f, -0.01f), 0.13f, 0.17f, colour, new(1, 0.8f, 0.9f))
        .Cut(new(0, 0.09f, 0.2f), new(0, 0.09f, 0.06f), 0.105f, 0.105f, new(0.85f, 1.15f, 1)).Mesh(420, 0.013f));

    public static Mesh Quiver(Biped archer)
    {
        var mesh = Shapes.Lathe(7, Palette.Leather, (0.05f, 0), (0.06f, 0.42f), (0.066f, 0.44f), (0.05f, 0.44f), (0.045f, 0.36f));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.3f);
            mesh.Add(Shapes.Box(0.012f, 0.2f, 0.012f, Palette.Plank).Move(cos * 0.028f, 0.36f, sin * 0.028f), Shapes.Box(0.045f, 0.09f, 0.008f, i % 2 == 0 ? Palette.Red : Palette.Linen).Turn(y: i * 40).Move(cos * 0.028f, 0.47f, sin * 0.028f));
        }
        // Girth scales only the depth of the place, so the quiver sits farther back on a stout
        // archer but keeps its own size.
        return mesh.Turn(z: -28).Move(archer.Body.P(-0.1f, 1.06f, -0.2f) * new Vector3(1, 1, archer.Stature.Girth)).On(archer.Rig["Chest"]);
    }
}
