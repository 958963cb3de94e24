/*
 * Makes the attack clips of four-legged bodies out of a few key poses each. A method builds its
 * poses from Stand, measures shifts and foot places in back heights so that they fit a body of
 * another size, and hands them with their times to Clip.Blow under the name it was given.
 * BeastClips.All lets the caller choose the blow for "Attack" and uses Breath for the other two
 * attacks. Clips start and end in the plain stance, so they can follow on from each other.
 */
namespace Game.Content;

/// <summary>What a body on four legs does to its enemies.</summary>
/// <param name="h">Height of the back.</param>
internal sealed class BeastBlows(Rig rig, float h)
{
    /// <summary>
    /// Turn, Shift, Push and Reach change the pose they are called on, so each key needs a fresh
    /// one, or a Copy when it varies an earlier key.
    /// </summary>
    private Pose Stand() => new(rig);

    /// <summary>Sinks back on the haunches, then throws the whole body into the bite.</summary>
    public Clip Bite(string name)
    {
        // The head's 14 degrees nearly undo what the neck does, so the eyes stay level while the
        // body sinks.
        var crouch = Stand()
            .Shift("Hips", y: -0.12f * h, z: -0.16f * h).Turn("Hips", x: 3).Turn("Chest", x: 7)
            .Turn("Neck", x: -16).Turn("Neck2", x: -6).Turn("Head", x: 14).Turn("Jaw", x: 8).Turn("Tail1", x: -18);
        // Push moves the paws and Reach then only tilts them. The left paw goes higher and farther
        // than the right, so that they don't move as a pair.
        var leap = Stand()
            .Shift("Hips", y: 0.05f * h, z: 0.24f * h).Turn("Hips", x: -15).Turn("Spine", x: -5).Turn("Chest", x: -2)
            .Turn("Neck", x: 10).Turn("Head", x: -14).Turn("Jaw", x: 25)
            .Push("FrontFoot_L", y: 0.34f * h, z: 0.42f * h).Push("FrontFoot_R", y: 0.26f * h, z: 0.36f * h)
            .Reach("FrontFoot_L", turn: Turns.Of(-30, 0, 0)).Reach("FrontFoot_R", turn: Turns.Of(-30, 0, 0));
        var snap = Stand()
            .Shift("Hips", y: -0.03f * h, z: 0.28f * h).Turn("Hips", x: 4).Turn("Chest", x: 6)
            .Turn("Neck", x: 26, y: 8).Turn("Neck2", x: 8).Turn("Head", x: -12, z: 16).Turn("Jaw", x: 0)
            .Push("FrontFoot_L", z: 0.3f * h).Push("FrontFoot_R", z: 0.22f * h);
        // The crouch is given twice to hold it from 0.24 to 0.31 before the leap. After the bite
        // the head rolls the other way, from 16 to 16 - 24 = -8 degrees, as if tearing.
        return Clip.Blow(name, new(0, Stand()), new(0.24f, crouch), new(0.31f, crouch), new(0.43f, leap, Ease.Strike),
            new(0.5f, snap, Ease.Strike), new(0.62f, snap.Copy().Turn("Head", z: -24, y: -8)), new(0.95f, Stand()));
    }

    /// <summary>Rises on the hind legs and strikes down with one paw, then the other.</summary>
    public Clip Swipe(string name)
    {
        // Neck and head bend forward by 56 degrees against the 64 that the trunk leans back, so at
        // full height the face still points ahead. Both shrink with up and stay in balance.
        Pose Risen(float up) => Stand()
            .Shift("Hips", y: -0.1f * h, z: 0.16f * h).Turn("Hips", x: -50 * up).Turn("Spine", x: -10 * up).Turn("Chest", x: -4 * up)
            .Turn("Neck", x: 22 * up).Turn("Neck2", x: 10 * up).Turn("Head", x: 24 * up).Turn("Jaw", x: 25 * up);
        // Zero holds a paw 0.75 h up and in front; one raises it to 1.05 h, draws it back to 0.08
        // h behind its rest and tilts it by 80 degrees.
        Pose Paws(Pose pose, float left, float right) => pose
            .Push("FrontFoot_L", x: 0.16f * h * left, y: (0.75f + 0.3f * left) * h, z: (0.12f - 0.2f * left) * h)
            .Push("FrontFoot_R", x: -0.16f * h * right, y: (0.75f + 0.3f * right) * h, z: (0.12f - 0.2f * right) * h)
            .Reach("FrontFoot_L", turn: Turns.Of(-70 * left - 10, 0, 0)).Reach("FrontFoot_R", turn: Turns.Of(-70 * right - 10, 0, 0));
        var rise = Paws(Risen(1), 0.3f, 1).Turn("Chest", y: -16);
        // The right paw gets a place of its own here, inward across the body and half a back
        // height ahead. The left is already raised for the second blow, which lands in drop.
        var strike = Paws(Risen(0.75f), 0.8f, 0).Turn("Chest", y: 22).Turn("Neck", y: -14)
            .Reach("FrontFoot_R", rig.At("FrontFoot_R") + new System.Numerics.Vector3(0.3f, 0.42f, 0.5f) * h, Turns.Of(30, 0, 0));
        var drop = Stand()
            .Shift("Hips", y: -0.05f * h, z: 0.2f * h).Turn("Hips", x: 4).Turn("Chest", x: 8, y: -8).Turn("Neck", x: 12).Turn("Jaw", x: 20)
            .Push("FrontFoot_L", x: -0.06f * h, z: 0.4f * h).Push("FrontFoot_R", x: 0.04f * h, z: 0.2f * h);
        return Clip.Blow(name, new(0, Stand()), new(0.3f, rise), new(0.38f, rise.Copy().Turn("Head", x: -4)), new(0.48f, strike, Ease.Strike),
            new(0.64f, drop, Ease.Strike), new(0.72f, drop.Copy().Shift("Hips", y: -0.03f * h), Ease.Settle), new(1.05f, Stand()));
    }

    /// <summary>Lowers the head, rams it forward and tosses it up.</summary>
    public Clip Gore(string name)
    {
        var lower = Stand()
            .Shift("Hips", y: -0.03f * h, z: -0.2f * h).Turn("Hips", x: 5).Turn("Chest", x: 6)
            .Turn("Neck", x: 24).Turn("Neck2", x: 14).Turn("Head", x: 16).Turn("Tail1", x: -30)
            .Push("FrontFoot_R", y: 0.12f * h, z: -0.14f * h);
        // The hips travel from 0.2 h behind to 0.3 h ahead, half a back height in 0.12 of the
        // clip's time; that is the force of the ram.
        var ram = Stand()
            .Shift("Hips", y: -0.03f * h, z: 0.3f * h).Turn("Hips", x: 6).Turn("Chest", x: 5)
            .Turn("Neck", x: 22).Turn("Neck2", x: 10).Turn("Head", x: 8)
            .Push("FrontFoot_L", z: 0.36f * h).Push("FrontFoot_R", z: 0.28f * h).Push("BackFoot_L", z: 0.12f * h);
        // The feet keep the places they had in ram, so they stay planted while the neck swings
        // from 22 degrees down to 26 up.
        var toss = Stand()
            .Shift("Hips", y: 0.02f * h, z: 0.34f * h).Turn("Hips", x: -5).Turn("Chest", x: -6)
            .Turn("Neck", x: -26, y: 10).Turn("Neck2", x: -12).Turn("Head", x: -18, z: 18).Turn("Jaw", x: 16)
            .Push("FrontFoot_L", z: 0.36f * h).Push("FrontFoot_R", z: 0.28f * h).Push("BackFoot_L", z: 0.12f * h);
        // The copy lowers the raised foot from 0.12 h to 0.02 h and draws it back, which scrapes
        // the ground before the charge.
        return Clip.Blow(name, new(0, Stand()), new(0.28f, lower), new(0.36f, lower.Copy().Push("FrontFoot_R", y: -0.1f * h, z: -0.05f * h)),
            new(0.48f, ram, Ease.Strike), new(0.6f, toss, Ease.Settle), new(0.7f, toss), new(1, Stand()));
    }

    /// <summary>The chest fills, the head goes back, then everything comes out through the jaws.</summary>
    public Clip Breath(string name)
    {
        var fill = Stand()
            .Shift("Hips", y: -0.04f * h, z: -0.1f * h).Turn("Hips", x: -8).Turn("Chest", x: -8)
            .Turn("Neck", x: -26).Turn("Neck2", x: -14).Turn("Head", x: 34).Turn("Jaw", x: 6);
        var roar = Stand()
            .Shift("Hips", y: -0.04f * h, z: 0.12f * h).Turn("Hips", x: 4).Turn("Chest", x: 3)
            .Turn("Neck", x: 22).Turn("Neck2", x: 6).Turn("Head", x: -18).Turn("Jaw", x: 25);
        // Both sweeps start from their own copy of roar, so the neck goes 7 degrees to either side
        // and roar itself stays straight.
        return Clip.Blow(name, new(0, Stand()), new(0.34f, fill), new(0.42f, fill), new(0.54f, roar, Ease.Strike),
            new(0.66f, roar.Copy().Turn("Neck", y: 7)), new(0.78f, roar.Copy().Turn("Neck", y: -7)), new(1.1f, Stand()));
    }
}
