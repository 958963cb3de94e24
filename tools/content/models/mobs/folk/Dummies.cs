/*
 * Builds the straw training dummy straight from a hand-made rig of four joints, without Biped or
 * Creature. The post hangs on Root and the rest on Spine or Head, so the figure sways from the
 * hips while the post stands still. Small local functions build on one another: Sway makes a pose,
 * Creak and Spin turn poses into clips. These are stored under the names of walking, casting and
 * attack clips, although the dummy merely rocks or twists.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Dummies
{
    /// <summary>A man of straw on a post; the rings on its hat are there to be hit.</summary>
    public static Model Dummy()
    {
        var rig = new Rig().Joint("Root", null, Vector3.Zero, new(0, 0.1f, 0)).Joint("Hips", "Root", new(0, 0.3f, 0), new(0, 0.8f, 0)).Joint("Spine", "Hips", new(0, 0.85f, 0), new(0, 1.5f, 0)).Joint("Head", "Spine", new(0, 1.46f, 0), new(0, 1.7f, 0));
        Vector3 straw = Palette.Hex(0xD9B45C), sack = Palette.Hex(0xC9A877), rope = Palette.Hex(0x7A5434);
        var post = Lathe(7, Palette.Timber, (0.07f, 0), (0.055f, 1.5f)).Add(Beam(new(-0.3f, 0.04f, 0), new(0.3f, 0.04f, 0), 0.1f, 0.08f, Palette.Timber), Beam(new(0, 0.04f, -0.3f), new(0, 0.04f, 0.3f), 0.1f, 0.08f, Palette.Timber)).On(rig["Root"]);
        var body = new Sculpt(0.04f).Rod(new(0, 0.86f, 0), new(0, 1.2f, 0), 0.17f, 0.2f, sack, new(1.1f, 1, 0.85f)).Rod(new(-0.42f, 1.3f, 0), new(0.42f, 1.3f, 0), 0.085f, 0.085f, sack).Mesh(260, 0.03f).Mottle(0.07f);
        var tufts = new Mesh();
        // Each step adds three tufts: one at the hem, flaring from 0.12 to 0.22 sideways as it
        // falls, and one at each sleeve end, where the same angle runs round the arm.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            tufts.Add(Thorn(new(cos * 0.12f, 0.86f, sin * 0.1f), new(cos * 0.22f, 0.66f, sin * 0.18f), 0.05f, straw, straw * 1.15f));
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
                tufts.Add(Thorn(new(0.45f * x, 1.3f + sin * 0.05f, cos * 0.05f), new(0.62f * x, 1.3f + sin * 0.12f, cos * 0.12f), 0.035f, straw, straw * 1.15f));
        }
        // Each smaller disc stands 0.01 prouder than the one beneath, so no two faces share a
        // plane. The stack is made lying flat, turned to face +z and then moved to the chest.
        var target = new Mesh().Add(Lathe(12, Palette.Linen, (0.15f, 0), (0.15f, 0.02f)), Lathe(12, Palette.Red, (0.1f, 0.01f), (0.1f, 0.03f)), Lathe(10, Palette.Linen, (0.045f, 0.02f), (0.045f, 0.04f))).Turn(x: 90).Move(0, 1.12f, 0.165f);
        (float, Vector3)[] rings = [(0.3f, straw), (0.22f, Palette.Red), (0.15f, Palette.Linen), (0.075f, Palette.Red)];
        var hat = Lathe(14, straw * 0.8f, (0.1f, -0.03f), (0.3f, -0.02f));
        // Every band runs from its own radius to the next one's and starts at the height where the
        // last ended: 0.3 to 0.22 between -0.02 and 0.01, then 0.22 to 0.15 up to 0.04. The fourth
        // has no successor and closes to 0.005, so the literal 3 must stay the last index.
        for (var i = 0; i < rings.Length; i++)
            hat.Add(Lathe(14, rings[i].Item2, (rings[i].Item1, i * 0.03f - 0.02f), (i == 3 ? 0.005f : rings[i + 1].Item1, i * 0.03f + 0.01f)));
        var model = new Model { Rig = rig, ShadeReach = 0.3f }.Add("Post", "Body", post, crease: 30).Add("Body", "Body", body.On(rig["Spine"]), crease: 30).Add("Straw", "Body", tufts.On(rig["Spine"]), crease: 50)
            .Add("Rope", "Body", Lathe(9, rope, (0.18f, 0.96f), (0.2f, 0.98f), (0.2f, 1.01f), (0.18f, 1.03f)).Scale(1.12f, 1, 0.9f).On(rig["Spine"])).Add("Target", "Body", target.On(rig["Spine"]), crease: 30)
            .Add("Head", "Body", new Sculpt(0.02f).Ball(new(0, 1.6f, 0), 0.135f, sack, new(0.95f, 1.1f, 0.95f)).Mesh(110, 0.025f).On(rig["Head"]))
            .Add("Face", "Body", Creature.Pair(Box(0.045f, 0.012f, 0.012f, Palette.Ink).Turn(z: 45).Add(Box(0.045f, 0.012f, 0.012f, Palette.Ink).Turn(z: -45)).Move(0.05f, 1.62f, 0.125f)).Add(Box(0.09f, 0.012f, 0.012f, Palette.Ink).Move(0, 1.54f, 0.126f)).On(rig["Head"]))
            .Add("Hat", "Body", hat.Turn(x: -5).Move(0, 1.7f, 0).On(rig["Head"]), crease: 20);

        // The head makes up for half of the forward lean but adds to the sideways one: Sway(76, 8)
        // turns it by -38 and 4.8.
        Pose Sway(float x, float z) => new Pose(rig).Turn("Hips", x: x, z: z).Turn("Head", x: -x * 0.5f, z: z * 0.6f);
        // The forward rock has half the strength and twice the pace of the sideways one, which
        // traces a figure of eight. Both are zero at start and end, so the loop closes without a
        // jump.
        Clip Creak(string name, float seconds, float strength) => new(name, seconds, true, time => Sway(strength * 0.5f * MathF.Sin(time / seconds * MathF.Tau * 2), strength * MathF.Sin(time / seconds * MathF.Tau)));
        // It winds up to -50, whips through 120 degrees in 0.17 seconds, overshoots to -14 and
        // settles at rest.
        Clip Spin(string name) => Clip.Blow(name, new(0, Sway(0, 0)), new(0.25f, Sway(-10, 0).Turn("Spine", y: -50)), new(0.42f, Sway(12, 0).Turn("Spine", y: 70), Ease.Strike), new(0.62f, Sway(-4, 0).Turn("Spine", y: -14)), new(0.8f, Sway(0, 0)));
        var fallen = Sway(76, 8).Shift("Hips", y: -0.05f);
        // Death does not loop. It reaches the fallen pose at 0.6, bounces up by 6 degrees and ends
        // in that same pose, so the last two landings match.
        model.Clips.AddRange([Creak("Idle", 3.4f, 1.5f), Creak("Walk", 1, 5), Creak("Run", 0.7f, 8), Spin("Attack"), Spin("AttackBow"), Spin("AttackSpell"), Creak("Casting", 0.5f, 5),
            Clip.Of("Death", false, new(0, Sway(0, 0)), new(0.15f, Sway(-8, 0), Ease.Settle), new(0.6f, fallen, Ease.Strike), new(0.7f, Sway(70, 8), Ease.Settle), new(0.8f, fallen))]);
        (model.WalkSpeed, model.RunSpeed) = (1, 2);
        return model;
    }
}
