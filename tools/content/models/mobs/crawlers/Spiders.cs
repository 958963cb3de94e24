/*
 * Builds a hook-legged spider and a small winged bug on the shared crawler skeleton. Bugs.Shape
 * gives the proportions, which a with-expression adjusts, and extra joints (abdomen or wings) are
 * put on the rig before the Creature is made, because later meshes look those joints up by name.
 * Most parts are tied to one joint with On or OnHead, while Bugs.Legs builds the legs from the
 * same shape. Finish adds the clips, and for the bug also a callback that moves the wings on top
 * of them.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Long legs around little body, or little body and no patience.</summary>
internal static class Spiders
{
    /// <summary>A spider with a red hook on its back and real ones on its front legs.</summary>
    public static Model Hook()
    {
        // The with-expression copies the shape and replaces just the named values, so RunSeconds
        // stays as Bugs.Shape set it. Four legs a side make eight.
        var shape = Bugs.Shape(length: 0.34f, width: 0.13f, height: 0.36f, reach: 0.72f, legs: 4, knee: 0.4f) with { Top = 0.62f, WalkSeconds = 0.66f, WalkStride = 0.56f, RunStride = 0.68f };
        Vector3 hair = Palette.Hex(0x4E4048), dark = Palette.Hex(0x2C242E), mark = Palette.Hex(0xE6542F), joint = Palette.Hex(0xB08A56);
        // The abdomen hinges at z -0.14. Its flesh begins near -0.12 and the body's ends near
        // -0.25, so the two overlap and no gap opens when the abdomen swings.
        var spider = new Creature(shape.Rig().Joint("Abdomen", "Hips", new(0, 0.4f, -0.14f), new(0, 0.5f, -0.7f), 0, spring: 20), headSize: 1.25f, behind: 0.3f, tumbles: true);
        var hooks = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            // This is the level direction in which the shin points. Dropping Y keeps the hook's
            // reach horizontal, but the shin must not be vertical, or a zero vector would be
            // normalized into NaN.
            Vector3 ankle = spider.At("Foot3" + side), way = Vector3.Normalize((ankle - spider.At("Lower3" + side)) with { Y = 0 });
            // The tube goes up and out to 0.25 beyond the ankle, then back to 0.2 while it falls
            // below it: that return makes the hook. The x factor bends both hooks towards the
            // middle.
            hooks.Add(Tube(5, Palette.Bone, Vector3.UnitY, new(ankle - way * 0.05f + new Vector3(0, 0.05f, 0), 0.022f), new(ankle + way * 0.12f + new Vector3(0, 0.1f, 0), 0.034f), new(ankle + way * 0.25f + new Vector3(-0.02f * x, 0.06f, 0), 0.018f), new(ankle + way * 0.2f + new Vector3(-0.03f * x, -0.03f, 0), 0.002f)).On(spider.Rig["Foot3" + side]));
        }
        var eyes = new Mesh();
        foreach (var at in (ReadOnlySpan<Vector3>)[new(0.028f, 0.05f, 0.105f), new(0.065f, 0.06f, 0.085f), new(0.05f, 0.09f, 0.06f)])
            eyes.Add(Ball(0.019f, mark).Move(spider.Face(at.X, at.Y, at.Z)));
        return spider
            .Add("Abdomen", new Sculpt(0.03f).Rod(new(0, 0.45f, -0.32f), new(0, 0.48f, -0.56f), 0.2f, 0.23f, hair, new(1, 0.9f, 1)).Mesh(230, 0.03f).Paint((at, colour) => Palette.Mix(dark, colour, Turns.Smooth(0.4f, 0.65f, at.Y))).Mottle(0.09f).On(spider.Rig["Abdomen"]), crease: 25)
            .Add("Mark", Mark(mark).On(spider.Rig["Abdomen"]), glow: 0.35f)
            .Add("Body", new Sculpt(0.03f).Rod(new(0, 0.37f, -0.12f), new(0, 0.37f, 0.16f), 0.13f, 0.13f, hair, new(1.15f, 0.85f, 1)).Mesh(130, 0.025f).On(spider.Rig["Hips"]), crease: 30)
            .OnHead("Head", new Sculpt(0.02f).Ball(spider.Face(0, 0.02f, 0.02f), 0.1f, hair, new(1.05f, 0.85f, 1)).Mesh(90, 0.02f))
            .OnHead("Fangs", Creature.Pair(Tube(5, dark, Vector3.UnitX, new(spider.Face(0.035f, -0.01f, 0.09f), 0.034f), new(spider.Face(0.045f, -0.06f, 0.15f), 0.028f), new(spider.Face(0.03f, -0.16f, 0.13f), 0.002f))), crease: 60)
            .OnHead("Eyes", Creature.Pair(eyes), glow: 1)
            .Add("Legs", Bugs.Legs(spider, shape, hair, joint, 0.04f), crease: 35).Add("Hooks", hooks, crease: 60)
            .Finish(new CrawlerClips(spider.Rig, shape).All(blows => blows.Pounce));
    }

    /// <summary>A winged tick, no larger than a dog, that comes with all its brothers.</summary>
    public static Model Swarmling()
    {
        var shape = Bugs.Shape(length: 0.3f, width: 0.1f, height: 0.2f, reach: 0.26f, legs: 3, knee: 0.12f) with { Top = 0.4f, WalkSeconds = 0.4f, RunSeconds = 0.26f, WalkStride = 0.34f, RunStride = 0.45f };
        Vector3 shell = Palette.Hex(0xA05A4A), band = Palette.Hex(0xE8B04A), dark = Palette.Hex(0x43303A), wing = Palette.Hex(0xD8E6E0);
        // The right wing repeats the left with x negated. Each hinge lies 0.01 from the root
        // corner of its sheet below, so a turn swings the wing about its root.
        var rig = shape.Rig().Joint("Wing_L", "Hips", new(0.05f, 0.33f, 0.06f), new(0.3f, 0.36f, -0.3f)).Joint("Wing_R", "Hips", new(-0.05f, 0.33f, 0.06f), new(-0.3f, 0.36f, -0.3f));
        var bug = new Creature(rig, headSize: 1.3f, behind: 0.2f, tumbles: true);
        var wings = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
            wings.Add(Sheet(new(0.04f * x, 0.33f, 0.06f), new(0.26f * x, 0.36f, -0.06f), new(0.34f * x, 0.37f, -0.4f), new(0.1f * x, 0.35f, -0.36f), wing).On(rig["Wing" + side]));
        // The abdomen tube ends at this point and the thorn starts there slightly thicker (0.022
        // against 0.02), which covers the seam. Both hang on Hips, so they cannot drift apart. The
        // bands change with the sign of sin(z * 42): at z -0.12 it is about 0.95 and gives band,
        // at -0.34 about -0.99 and gives shell.
        var sting = new Vector3(0, 0.24f, -0.42f);
        return bug
            .Add("Abdomen", Tube(8, shell, Vector3.UnitY, new(new(0, 0.23f, -0.04f), 0.07f), new(new(0, 0.25f, -0.12f), 0.13f), new(new(0, 0.26f, -0.24f), 0.145f), new(new(0, 0.25f, -0.34f), 0.1f), new(sting, 0.02f))
                .Paint((at, colour) => MathF.Sin(at.Z * 42) > 0 ? band : colour).On(rig["Hips"]), crease: 40)
            .Add("Sting", Thorn(sting, sting + new Vector3(0, -0.04f, -0.14f), 0.022f, dark, dark).On(rig["Hips"]))
            .Add("Body", new Sculpt(0.02f).Ball(new(0, 0.24f, 0.06f), 0.1f, dark, new(1.05f, 0.9f, 1.1f)).Mesh(80, 0.02f).On(rig["Spine"]))
            .OnHead("Head", Ball(0.075f, shell).Scale(1.15f, 0.9f, 1).Move(bug.Face(0, 0.01f, 0.02f)))
            .OnHead("Mandibles", Bugs.Mandibles(bug, dark, 0.8f)).OnHead("Feelers", Bugs.Feelers(bug, dark, 0.16f), crease: 60)
            .Eyes(bug.Face(0.062f, 0.035f, 0.045f), 0.032f, Palette.Hex(0xFF4A3A), 0.8f)
            .Add("Wings", wings).Add("Legs", Bugs.Legs(bug, shape, dark, dark, 0.024f), crease: 35)
            .Finish(new CrawlerClips(rig, shape).All(blows => blows.Lunge), (pose, time, clip) =>
            {
                // The wings are never still.
                var buzz = clip.Name == "Death" ? 0 : MathF.Sin(time * MathF.Tau * 15) * (clip.Name == "Idle" ? 6 : 22);
                // Opposite signs make the wings beat as mirror images. The left one swings between
                // 8 and 20 in Idle and between -8 and 36 in other clips; in Death buzz is 0 and
                // both rest at 14 from level.
                pose.Turn("Wing_L", z: 14 + buzz).Turn("Wing_R", z: -14 - buzz);
            });
    }

    /// <summary>A hook, drawn on the back.</summary>
    private static Mesh Mark(Vector3 colour)
    {
        var rings = new Ring[7];
        for (var i = 0; i < rings.Length; i++)
        {
            // Ring 0 is the end of the straight shank; rings 1 to 6 follow an arc from 0.62 to
            // 3.72 radians, round the rear and forward again on the other side, where the last
            // ring narrows to a point.
            var (sin, cos) = MathF.SinCos(i * 0.62f);
            float x = i == 0 ? 0.055f : cos * 0.07f - 0.015f, z = i == 0 ? -0.3f : -0.42f - sin * 0.1f;
            // The height follows a dome centred on (0, 0.475, -0.45), 0.2 wide to each side and
            // 0.2 high, so the mark lies on the abdomen; ring 0, for example, lands at about
            // 0.645. Max stops the root from going negative beyond the dome's edge. The dome is
            // not read from the abdomen's sculpt, so reshape both together.
            rings[i] = new(new(x, 0.475f + 0.2f * MathF.Sqrt(MathF.Max(0, 1 - x * x * 25 - (z + 0.45f) * (z + 0.45f) * 9)), z), i == 6 ? 0.004f : 0.028f, 0.6f);
        }
        return Tube(4, colour, Vector3.UnitY, rings);
    }
}
