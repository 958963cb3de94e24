/*
 * Builds a floating sword with a rig and clips of its own instead of those of a Biped. Make first
 * creates four joints, then the blade, runes and ribbon, and last the clips, which are all poses
 * of the same two joints: Hips shifts the sword and Spine turns it. Hover gives the resting pose
 * at a moment of its cycle, and Drift and Slash build on it, so the fighting clips begin and end
 * where idling begins.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>A greatsword that still fights, long after the hand that held it. It hangs aslant: from straight above one sees its whole length.</summary>
internal static class CursedBlade
{
    public static Model Make()
    {
        // Hips and Spine lie at the same point, so shifting and turning stay separate. Chain hangs
        // from Spine with a spring, and only the ribbon is tied to it.
        var rig = new Rig()
            .Joint("Root", null, Vector3.Zero, new(0, 0.1f, 0)).Joint("Hips", "Root", new(0, 1.3f, 0), new(0, 1.4f, 0)).Joint("Spine", "Hips", new(0, 1.3f, 0), new(0, 1.4f, 0))
            .Joint("Chain", "Spine", new(0, 1.5f, 0), new(0, 1.2f, -0.12f), 0, spring: 9);
        Vector3 steel = Palette.Hex(0x5A5468), edge = Palette.Hex(0xC9A6FF), curse = Palette.Hex(0xB04CFF);
        var blade = new Mesh().Add(Weapons.Blade(steel, edge, 0.04f, (0.1f, 0.07f), (0.24f, 0.12f), (0.34f, 0.085f), (0.9f, 0.1f), (1.22f, 0)), Weapons.Handle(-0.26f, 0.1f, 0.028f), Weapons.Pommel(curse, -0.31f, 0.055f));
        // Pair mirrors left to right, but the crossguard runs along Y. It is laid over to X,
        // doubled there, and turned back.
        blade.Add(Creature.Pair(Shapes.Tube(5, steel, Vector3.UnitZ, new(new(0, 0, 0.1f), 0.04f), new(new(0, 0.18f, 0.1f), 0.034f), new(new(0, 0.27f, 0.2f), 0.003f)).Turn(z: -90)).Turn(z: 90));
        var runes = new Mesh();
        // Four runes along the blade at z 0.36 to 0.81, in a mesh of their own so that they can
        // glow while the steel does not.
        for (var i = 0; i < 4; i++)
            runes.Add(Shapes.Box(0.088f, 0.05f, 0.035f, curse, 0.3f).Turn(x: 90).Move(0, 0, 0.36f + i * 0.15f));
        var cloth = new Mesh();
        // Each strip starts where the last one ends, 0.11 lower and 0.03 further back, and is
        // darker by 0.12. The ribbon is written at its final height, so it does not go through
        // Hung.
        for (var i = 0; i < 4; i++)
            cloth.Add(Shapes.Sheet(new(0.03f, 1.52f - i * 0.11f, -0.03f * i), new(-0.03f, 1.52f - i * 0.11f, -0.03f * i), new(-0.05f, 1.41f - i * 0.11f, -0.03f - 0.03f * i), new(0.05f, 1.41f - i * 0.11f, -0.03f - 0.03f * i), Palette.Red * (1 - i * 0.12f)));
        // Built along +Z with the hilt at the origin; it hangs with the point down.
        Mesh Hung(Mesh mesh) => mesh.Scale(1.3f).Turn(x: 90).Move(0, 1.45f, 0).On(rig["Spine"]);
        // At rest the point would reach 1.45 - 1.22 * 1.3, about -0.14 and below the ground. The
        // lean of 38 degrees in Hover lifts it to about 0.17.
        var model = new Model { Rig = rig }.Add("Blade", "Body", Hung(blade), crease: 32).Add("Runes", "Body", Hung(runes), glow: 1.2f).Add("Ribbon", "Body", cloth.On(rig["Chain"]));

        // Phase 0 to 1 is one full cycle of sines and a cosine, so the end meets the start and the
        // clip loops without a jump. Each call makes a new pose, which callers may change further.
        Pose Hover(float phase, float lean = 0) => new Pose(rig).Shift("Hips", y: 0.05f * MathF.Sin(phase * MathF.Tau)).Turn("Spine", x: 38 + lean, y: 35 * MathF.Sin(phase * MathF.Tau), z: 5 * MathF.Cos(phase * MathF.Tau));
        Clip Drift(string name, float seconds, float lean) => new(name, seconds, true, time => Hover(time / seconds, lean));
        // The blade swings back until 0.26 and creeps on to 0.34, which lets the blow be seen
        // coming. It then cuts through in 0.13 seconds and is back in the resting pose at 0.95.
        Clip Slash(string name) => Clip.Blow(name, new(0, Hover(0)), new(0.26f, Hover(0).Shift("Hips", z: -0.15f, y: 0.3f).Turn("Spine", x: 112, z: -24)), new(0.34f, Hover(0).Shift("Hips", z: -0.15f, y: 0.32f).Turn("Spine", x: 118, z: -26)),
            new(0.47f, Hover(0).Shift("Hips", z: 0.3f, y: -0.1f).Turn("Spine", x: -100, z: 16), Ease.Strike), new(0.6f, Hover(0).Shift("Hips", z: 0.25f, y: -0.15f).Turn("Spine", x: -86, z: 26), Ease.Settle), new(0.95f, Hover(0)));
        // Sunk and tilted so that the point lies about 0.3 under the ground. The wobble after the
        // fall works on copies, because the pose itself is used again as the last key.
        var fallen = new Pose(rig).Shift("Hips", y: -0.35f).Turn("Spine", x: 24, z: 15);
        // The same slash is stored under three names, so a call for a bow or spell attack also
        // finds a clip. Casting spins the sword upright, without the lean, so it is raised by 0.15
        // to keep the point just above the ground.
        model.Clips.AddRange([Drift("Idle", 2.6f, 0), Drift("Walk", 1.6f, 18), Drift("Run", 1.1f, 34), Slash("Attack"), Slash("AttackBow"), Slash("AttackSpell"),
            new("Casting", 1, true, time => new Pose(rig).Shift("Hips", y: 0.15f).Turn("Spine", y: time * 360)),
            // It drops and stays stuck in the ground.
            Clip.Of("Death", false, new(0, Hover(0)), new(0.25f, Hover(0).Shift("Hips", y: 0.3f).Turn("Spine", z: 30), Ease.Settle), new(0.55f, fallen, Ease.Strike), new(0.63f, fallen.Copy().Turn("Spine", x: 7)), new(0.72f, fallen.Copy().Turn("Spine", x: -4)), new(0.85f, fallen))]);
        (model.WalkSpeed, model.RunSpeed) = (0.9f, 2);
        return model;
    }
}
