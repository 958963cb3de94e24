/*
 * Builds two women of legend on the Biped rig, each with limbs that a plain biped lacks. Harpy
 * adds wing joints to the rig and models bird legs, a tail fan and a mane by hand; Medusa adds a
 * tail and a head of snakes. In both, the extra joints go into the rig before the meshes that hang
 * on them are made. The extra motion, Wings.Beat or Bipeds.Lash, is handed to Finish along with
 * the blow and the fall.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Harpies
{
    /// <summary>Wings for arms, talons for feet, a fan of a tail and hair like a storm.</summary>
    public static Model Harpy()
    {
        var harpy = new Biped(new() { Height = 0.98f, Shoulders = 0.92f, Girth = 0.98f, Limbs = 0.95f, Hips = 1.05f, Head = 1.3f, Bust = 1 },
            new() { Stoop = 22, Straddle = 1.5f, Life = 1.7f, WalkSeconds = 0.8f, RunSeconds = 0.58f, RunStride = 1.6f });
        var (body, rig, h) = (harpy.Body, harpy.Rig, harpy.Stature.Height);
        Vector3 feather = Palette.Hex(0x3F6E8C), cover = Palette.Hex(0xE8C489), skin = Palette.Hex(0xD8A488), claw = Palette.Hex(0xE2A63C), hair = Palette.Hex(0x8C2F4A);
        // The wing joints must exist before Wings.Feathered reads the rig below. Both calls are
        // given 0.9, so change the two together.
        rig.AddWings("Chest", body.P(0.13f, 1.37f, -0.05f), 0.9f);
        var trunk = body.Trunk(new(0.035f), skin);
        // The neck is added to trunk in place. Its radii are bare lengths and are multiplied by
        // the height here, so 0.052 becomes 0.051.
        trunk.Rod(body.P(0, 1.4f, -0.015f), body.P(0, 1.53f, 0.005f), 0.052f * h, 0.048f * h, skin);
        var down = new Sculpt(0.04f).Ball(body.P(0, 0.96f, -0.01f), 0.14f, feather, new(1.12f, 1, 0.9f)).Rod(body.P(0, 1.1f), body.P(0, 1.27f, 0.03f), 0.115f, 0.14f, feather, new(1, 1, 0.92f));
        body.Legs(down, feather, 0.5f, 0.025f);
        var legs = new Mesh();
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            // The heel lies 0.13 above and 0.09 behind the foot joint, which gives the backward
            // bend of a bird's leg. The shank follows LowerLeg and the piece below the heel
            // follows Foot, so the two must meet at this same point.
            Vector3 knee = rig.At("LowerLeg" + side), foot = rig.At("Foot" + side), heel = foot + new Vector3(0, 0.13f, -0.09f);
            legs.Add(Tube(6, claw, Vector3.UnitZ, new(knee, 0.04f), new(heel, 0.024f)).On(rig["LowerLeg" + side]), Tube(6, claw, Vector3.UnitZ, new(heel, 0.026f), new(foot, 0.026f)).On(rig["Foot" + side]));
            for (var toe = -1; toe <= 2; toe++)
            {
                // Three ahead and one behind.
                var way = toe == 2 ? new Vector3(0, 0, -0.12f) : new Vector3(toe * 0.08f, 0, 0.16f);
                // Y is set outright, not taken from the ankle, so the toes lie close to the
                // ground. For toe 1 the way is 0.08 across and 0.16 ahead: the bend falls 0.048
                // across and 0.096 ahead, and the claw ends at 0.092 and 0.184.
                Vector3 bend = foot with { Y = 0.04f } + way * 0.6f, end = foot with { Y = 0.015f } + way * 1.15f;
                legs.Add(Tube(4, claw, Vector3.UnitY, new(foot, 0.024f), new(bend, 0.022f)).On(rig["Foot" + side]), Thorn(bend, end, 0.02f, Palette.Ink, Palette.Ink).On(rig["Foot" + side]));
            }
        }
        var fan = new Mesh();
        for (var i = -2; i <= 2; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.24f);
            // The five feathers spread to 0.48 radians, about 27 degrees, on either side. The
            // vector side lies nearly square to the feather, and wide, at 78 percent of the
            // length, is where it is broadest: 0.11 from edge to edge.
            Vector3 root = body.P(0, 0.98f, -0.1f), end = root + new Vector3(sin * 0.55f, -0.2f, -cos * 0.5f), side = new Vector3(cos, 0, sin) * 0.055f, wide = Vector3.Lerp(root, end, 0.78f);
            // Each feather lies 0.004 lower than the one before, so that overlapping sheets do not
            // share a plane and flicker.
            fan.Add(Sheet(root, wide - side, end, wide + side, i % 2 == 0 ? feather : cover).Move(0, -0.004f * (i + 2), 0));
        }
        var mane = new Sculpt(0.025f).Ball(new(0, 0.145f, -0.02f), 0.128f, hair, new(0.95f, 1, 1.02f)).Cut(new(0, 0.05f, 0.13f), new(0, 0.11f, 0.16f), 0.1f, 0.088f).Mesh(230, 0.0125f);
        // Each triple steers one lock: its root is drawn in towards the skull and its tip pushed
        // out. The first, at height 0.3, runs from 0.204 up to 0.32 and back to Z -0.2.
        foreach (var (x, y, z) in (ReadOnlySpan<(float, float, float)>)[(0, 0.3f, -0.16f), (0.1f, 0.26f, -0.17f), (-0.1f, 0.26f, -0.17f), (0.15f, 0.17f, -0.16f), (-0.15f, 0.17f, -0.16f), (0.06f, 0.12f, -0.24f), (-0.06f, 0.12f, -0.24f)])
            mane.Add(Thorn(new(x * 0.45f, 0.14f + (y - 0.14f) * 0.4f, -0.04f), new(x * 1.5f, y + 0.02f, z * 1.25f), 0.055f, hair, cover));
        // The trunk is sculpted in skin and painted with feathers below 1.31 * h, about 1.28, so
        // only the upper breast and neck stay bare. The wings beat at 12 in the clip named Attack
        // and at 4 in the others, so that name matters here.
        return harpy
            .Add("Skin", trunk.Mesh(380, 0.016f).Paint((at, colour) => at.Y < 1.31f * h ? feather : colour)).Add("Down", down.Mesh(420, 0.02f).Mottle(0.13f), crease: 15)
            .Add("Legs", legs, crease: 50).Add("Fan", fan.On(rig["Hips"]), crease: 30)
            .Add("Head", body.Head(new(0.022f), skin, 2).Mesh(420, 0.011f)).Add("Eyes", body.Eyes(Palette.Hex(0xFFDD3A), 1.2f, Palette.Hex(0x9C2F3A)), glow: 0.6f).Add("Brows", body.Brows(hair, 0.014f))
            .OnHead("Mane", mane, crease: 30)
            .Add("Wings", Wings.Feathered(rig, 0.9f, feather, cover), crease: 30)
            .Finish(blows => blows.Swoop, (pose, time, clip) => Wings.Beat(pose, time, clip, clip.Name == "Attack" ? 12 : 4), falls => falls.Back());
    }

    /// <summary>Snakes above, a snake below, and in between a face that turns people to stone.</summary>
    public static Model Medusa()
    {
        var medusa = new Biped(new() { Height = 1.04f, Shoulders = 0.95f, Girth = 0.95f, Limbs = 1.02f, Hips = 1.15f, Hands = 1.3f, Head = 1.28f, Bust = 1 },
            new() { Stoop = 4, Straddle = 0.5f, Life = 1.4f, Armed = false, WalkSeconds = 1.2f });
        var (body, rig) = (medusa.Body, medusa.Rig);
        Vector3 skin = Palette.Hex(0x9DB58A), scale = Palette.Hex(0x3E7A5A), pale = Palette.Hex(0xD6D08A), dark = Palette.Hex(0x28503F);
        // TailOf and Bipeds.Lash below work on this tail, so it has to be in the rig first.
        Bipeds.AddTail(rig, "Hips", new(0, 0.16f, -0.12f), 1.75f, 0.02f);
        var snakes = new Mesh();
        for (var i = 0; i < 11; i++)
        {
            // A step of 2.4 radians is about 137.5 degrees, so the eleven snakes spread round the
            // head without any two sharing a bearing.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // Height cycles by three and reach by two, so a pair of values returns only after six
            // snakes. For i = 5 they are 0.2 and 0.23.
            float up = 0.1f + i % 3 * 0.05f, far = 0.17f + i % 2 * 0.06f;
            Vector3 root = new(sin * 0.07f, 0.19f, cos * 0.06f - 0.035f), bend = new(sin * far * 0.75f, 0.2f + up, cos * far * 0.6f - 0.06f), end = new(sin * far * 1.25f, 0.17f + up * 0.7f, cos * far - 0.07f);
            // The radii shape the snake: it thins to 0.02 at the neck, swells to 0.03 for the head
            // and closes to 0.008 at the snout.
            snakes.Add(Tube(5, i % 2 == 0 ? scale : dark * 1.4f, Vector3.UnitX, new(root, 0.03f), new(bend, 0.026f), new(end, 0.02f), new(end + new Vector3(sin * 0.05f, -0.005f, cos * 0.05f), 0.03f), new(end + new Vector3(sin * 0.1f, -0.02f, cos * 0.1f), 0.008f)));
        }
        // The sine paints level bands on the skirt, one about every 0.15 of height. Between them
        // the scales are mixed half with the pale colour in front but only a tenth behind, which
        // gives her a light belly.
        return medusa
            .Add("Body", body.Arms(body.Trunk(new(0.035f), skin), skin).Mesh(560, 0.016f)).Add("Hands", body.Hands(new(0.008f), skin).Mesh(320, 0.009f)).Add("Head", body.Head(new(0.022f), skin, 1.6f).Mesh(460, 0.0105f))
            .Add("Eyes", body.Eyes(Palette.Hex(0xFFF06A), 1.25f, Palette.Hex(0x5E2F4A)), glow: 1.2f).Add("Brows", body.Brows(dark, 0.012f))
            .OnHead("Cap", new Sculpt(0.02f).Ball(new(0, 0.15f, -0.02f), 0.122f, dark, new(0.95f, 0.95f, 1)).Cut(new(0, 0.05f, 0.12f), new(0, 0.11f, 0.16f), 0.1f, 0.09f).Mesh(140, 0.013f)).OnHead("Snakes", snakes, crease: 60)
            .Add("Scales", medusa.Clothes.Skirt(scale, 0.06f, 0.2f, 12, trim: pale).Paint((at, colour) => MathF.Sin(at.Y * 42) > 0.2f ? colour : Palette.Mix(colour, pale, at.Z > 0 ? 0.5f : 0.1f)), joints: Clothes.RobeJoints)
            .Add("Bodice", medusa.Clothes.Cuirass(Palette.Hex(0x8A5A2E), Palette.Gold), crease: 40).Add("Belt", medusa.Clothes.Belt(Palette.Gold, Palette.Hex(0x9BE35A)))
            .Add("Bracers", body.Arms(new(0.01f), Palette.Gold, 0.96f, 0.012f, 0.78f).Mesh(100, 0.013f))
            .TailOf(scale, 0.17f, [1, 0.8f, 0.56f, 0.32f, 0.02f], pale)
            .Finish(blows => blows.Rake, (pose, time, clip) => Bipeds.Lash(pose, time, clip, 20, onFace: true), falls => falls.Face());
    }
}
