/*
 * Builds the attack clips by posing the body at a few moments and handing the timed poses to
 * Clip.Blow. Each pose grows from a fresh Ready(), and each clip begins and ends in Ready(), so a
 * blow can follow another without a jump. Lengths are multiplied by h, directly or through P, so
 * one set of numbers serves bodies of different size; left is +x, up is +y and ahead is +z. Pose
 * calls change the pose they are made on, so a key that varies an earlier one works on a Copy().
 */
using System.Numerics;

namespace Game.Content;

/// <summary>What a body on two legs does to its enemies.</summary>
internal sealed class HumanBlows(Rig rig, Bearing bearing) : HumanStance(rig, bearing)
{
    /// <summary>A great cut from above the right shoulder to the left knee.</summary>
    public Clip Melee(string name)
    {
        // Hips, spine and chest wind up by 14 + 14 + 16 = 44 degrees, and the head turns back by
        // 26 so that the face stays near the enemy.
        var high = Ready()
            .Shift("Hips", y: 0.02f * h, z: -0.05f * h)
            .Turn("Hips", y: -14).Turn("Spine", x: -6, y: -14).Turn("Chest", x: -6, y: -16, z: 4).Turn("Head", y: 26, x: 4)
            .Reach("Hand_R", P(-0.3f, 1.66f, -0.06f), Hold(new(0.15f, 0.5f, -0.85f), new(0.1f, 0.85f, 0.5f)), new(-1, 0.1f, -0.4f))
            .Reach("Hand_L", P(0.3f, 1.3f, 0.3f));
        // The wind-up is reversed to 8 + 10 + 8 = 26 degrees the other way, while the hips come
        // from 0.05 behind to 0.1 ahead. The weight goes into the blow along with the arm.
        var cut = Ready()
            .Shift("Hips", y: -0.03f * h, z: 0.1f * h)
            .Turn("Hips", y: 8, x: 6).Turn("Spine", x: 8, y: 10).Turn("Chest", x: 6, y: 8).Turn("Head", x: -8, y: -18)
            .Reach("Hand_R", P(-0.04f, 1.28f, 0.5f), Hold(new(0.2f, 0.12f, 1), new(0.25f, -1, 0.1f)), new(-1, -0.4f, 0))
            .Reach("Hand_L", P(0.32f, 1.08f, 0.02f));
        // The body turns on to 52 degrees and the hand crosses from x -0.04 to 0.2, past the
        // middle. Without this pose the weapon would stop dead where it hits.
        var through = Ready()
            .Shift("Hips", y: -0.07f * h, z: 0.12f * h)
            .Turn("Hips", y: 18, x: 8).Turn("Spine", x: 12, y: 16).Turn("Chest", x: 10, y: 18).Turn("Head", x: -14, y: -32)
            .Reach("Hand_R", P(0.2f, 0.98f, 0.3f), Hold(new(0.85f, -0.5f, 0.1f), new(0.3f, -0.5f, -0.8f)), new(-0.8f, 0.2f, 0.5f))
            .Reach("Hand_L", P(0.36f, 1.12f, -0.12f));
        // The raised pose drifts a little from 0.26 to 0.34, which keeps the body alive before the
        // cut. The cut itself takes only 0.1, and the way back to Ready() 0.31.
        return Clip.Blow(name,
            new(0, Ready()), new(0.26f, high), new(0.34f, high.Copy().Shift("Hips", z: -0.015f * h)),
            new(0.44f, cut, Ease.Strike), new(0.52f, through, Ease.Settle), new(0.64f, through.Copy().Turn("Chest", x: 3)), new(0.95f, Ready()));
    }

    /// <summary>The bow is in the right hand; the left draws the string to the cheek.</summary>
    public Clip Shot(string name)
    {
        // The last argument of pull marks a left hand, so Hold measures from the rest line of the
        // left arm; without it the string hand would be twisted.
        Quaternion bow = Hold(new(0.1f, 1, 0), new(0, 0, 1)), pull = Hold(new(0, 1, 0), new(-0.1f, 0, 1), true);
        // The turn is shared by hips and spine, and neck and head take back 0.95 of it. For 52
        // that is 26 + 26 below and -20.8 - 28.6 above, leaving the face 2.6 degrees off straight
        // ahead.
        Pose Side(float turn) => Ready().Turn("Hips", y: turn * 0.5f).Turn("Spine", y: turn * 0.5f).Turn("Neck", y: -turn * 0.4f).Turn("Head", y: -turn * 0.55f);
        // Hands are placed as the chest sees them, so the aim is turned back by as much as the chest is turned.
        Vector3 Ahead(float x, float y, float z, float turn) => Vector3.Transform(P(x, y, z), Turns.Of(0, -turn, 0));
        // The counter-turn stands on the left of the product, so it acts after the hold. It must
        // be the same turn that Ahead gives the position, or the hand would be in place but point
        // aside.
        Quaternion Back(Quaternion hold, float turn) => Turns.Of(0, -turn, 0) * hold;
        // Side, Ahead and Back must share this angle. If one of them got another value, the arrow
        // would point off target by the difference.
        const float turned = 52;
        // The string hand starts 0.1 behind the bow hand, at z 0.32 against 0.42.
        var nock = Side(turned).Reach("Hand_R", Ahead(-0.1f, 1.24f, 0.42f, turned), Back(bow, turned)).Reach("Hand_L", Ahead(-0.02f, 1.25f, 0.32f, turned), Back(pull, turned), new(1, 0.2f, 0));
        // The hands part to z 0.56 and 0.04, so the draw is 0.52 long, and the string hand rises
        // to 1.46, by the cheek.
        var drawn = Side(turned).Turn("Chest", x: -3).Reach("Hand_R", Ahead(-0.12f, 1.44f, 0.56f, turned), Back(bow, turned)).Reach("Hand_L", Ahead(0.0f, 1.46f, 0.04f, turned), Back(pull, turned), new(1, 0.35f, -0.4f));
        // The string hand flies back past the shoulder to z -0.14, and the bow tips by 12 degrees.
        // That tip is applied before Back, so it is measured against the aim and not against the
        // turned chest.
        var loosed = Side(turned).Turn("Chest", x: -1).Reach("Hand_R", Ahead(-0.13f, 1.42f, 0.57f, turned), Back(Turns.Of(12, 0, 0) * bow, turned)).Reach("Hand_L", Ahead(0.2f, 1.46f, -0.14f, turned), Back(pull, turned), new(1, 0.2f, -0.4f));
        // The full draw is held from 0.55 to 0.68 with a slight further pull, then let go within
        // 0.06. The loosed pose stands until 0.86 so that the shot can be read.
        return Clip.Blow(name,
            new(0, Ready()), new(0.22f, nock), new(0.55f, drawn), new(0.68f, drawn.Copy().Push("Hand_L", z: -0.01f)),
            new(0.74f, loosed, Ease.Strike), new(0.86f, loosed), new(1.15f, Ready()));
    }

    /// <summary>Power is gathered at the hip and thrown forward with the staff hand.</summary>
    public Clip Spell(string name)
    {
        // The trunk turns away by 38 degrees and the head comes back by 28, while the left hand
        // crosses to the middle at x -0.02.
        var gather = Ready()
            .Shift("Hips", y: -0.03f * h, z: -0.05f * h)
            .Turn("Hips", y: -12).Turn("Spine", x: 4, y: -14).Turn("Chest", x: 4, y: -12).Turn("Head", y: 28)
            .Reach("Hand_R", P(-0.32f, 1.22f, -0.02f), Hold(new(0.1f, 1, 0.05f), new(0.2f, 0, 1)))
            .Reach("Hand_L", P(-0.02f, 1.12f, 0.28f), Hold(new(0.2f, 0.6f, 0.5f), new(-0.8f, 0.3f, 0.5f), true));
        // The trunk swings to 30 degrees on the other side and the staff hand goes from z -0.02 to
        // 0.48, so body and arm throw together.
        var hurl = Ready()
            .Shift("Hips", y: 0.01f * h, z: 0.1f * h)
            .Turn("Hips", y: 8, x: 3).Turn("Spine", x: 3, y: 10).Turn("Chest", x: -4, y: 12).Turn("Head", y: -24, x: -4)
            .Reach("Hand_R", P(-0.14f, 1.5f, 0.48f), Hold(new(0, 0.85f, 0.55f), new(0.1f, -0.4f, 0.9f)), new(-1, -0.5f, 0))
            .Reach("Hand_L", P(0.34f, 1.36f, 0.2f), Hold(new(-0.2f, 1, -0.2f), new(0.5f, 0.3f, 0.8f), true));
        // The gathered pose sinks slightly until 0.4, the throw takes 0.12, and the staff hand
        // creeps on until 0.72 instead of freezing.
        return Clip.Blow(name,
            new(0, Ready()), new(0.3f, gather), new(0.4f, gather.Copy().Shift("Hips", y: -0.01f * h)),
            new(0.52f, hurl, Ease.Strike), new(0.72f, hurl.Copy().Push("Hand_R", z: 0.015f)), new(1.05f, Ready()));
    }

    /// <summary>Bare claws: the right hand tears down across the enemy, then the left.</summary>
    public Clip Rake(string name)
    {
        // Only the x of the first direction is mirrored for the left hand; the second has x 0 and
        // is its own mirror image.
        Quaternion Claw(bool left) => Hold(new(left ? -1 : 1, 0.3f, 0), new(0, -0.5f, 1), left);
        // Both hands go up here, since the second tear follows the first with no new wind-up
        // between them.
        var rear = Ready().Shift("Hips", y: 0.02f * h, z: -0.1f * h).Turn("Spine", x: -10).Turn("Chest", x: -12, y: -14).Turn("Head", x: 12, y: 10)
            .Reach("Hand_R", P(-0.5f, 1.72f, -0.02f), Hold(new(1, 0.2f, 0), new(0.1f, 1, 0.4f)), new(-1, 0, -0.5f)).Reach("Hand_L", P(0.5f, 1.6f, 0.16f), Hold(new(-1, 0.2f, 0), new(0, 1, 0.5f), true), new(1, 0, -0.5f));
        // The left hand stays up, close to where rear put it and with the same hold, ready for its
        // own tear.
        var first = Ready().Shift("Hips", y: -0.08f * h, z: 0.2f * h).Turn("Hips", y: 12).Turn("Spine", x: 10, y: 8).Turn("Chest", x: 8, y: 16).Turn("Head", x: -14, y: -22)
            .Reach("Hand_R", P(0.1f, 1.02f, 0.52f), Claw(false), new(-1, 0, 0)).Reach("Hand_L", P(0.46f, 1.58f, 0.1f), Hold(new(-1, 0.2f, 0), new(0, 1, 0.5f), true), new(1, 0, -0.5f));
        // The trunk goes from 36 degrees one way to 40 the other, which drives the left hand down
        // as the right one is drawn away.
        var second = Ready().Shift("Hips", y: -0.1f * h, z: 0.26f * h).Turn("Hips", y: -12).Turn("Spine", x: 12, y: -10).Turn("Chest", x: 10, y: -18).Turn("Head", x: -18, y: 26)
            .Reach("Hand_R", P(-0.4f, 1.0f, 0.16f), Claw(false), new(-1, 0, -0.4f)).Reach("Hand_L", P(-0.08f, 0.98f, 0.54f), Claw(true), new(1, 0, 0));
        // The same rear pose at 0.24 and 0.32 makes a dead stop. Two strikes then follow directly,
        // 0.11 and 0.17 long.
        return Clip.Blow(name, new(0, Ready()), new(0.24f, rear), new(0.32f, rear), new(0.43f, first, Ease.Strike), new(0.6f, second, Ease.Strike), new(0.7f, second.Copy().Turn("Chest", x: 3)), new(1, Ready()));
    }

    /// <summary>Both hands lift the weapon over the head and bring it straight down.</summary>
    public Clip Chop(string name)
    {
        // Both hands get the same two directions, so they agree on how one weapon lies. Nothing
        // turns about y, which keeps the blow in the middle.
        var high = Ready().Shift("Hips", y: 0.03f * h, z: -0.06f * h).Turn("Spine", x: -12).Turn("Chest", x: -12).Turn("Head", x: 14)
            .Reach("Hand_R", P(-0.1f, 1.9f, 0.02f), Hold(new(0, 0.5f, -0.9f), new(0, 0.9f, 0.4f)), new(-1, 0, 0.2f)).Reach("Hand_L", P(0.1f, 1.84f, 0.1f), Hold(new(0, 0.5f, -0.9f), new(0, 0.9f, 0.4f), true), new(1, 0, 0.2f));
        // The trunk bends by 10 + 16 + 14 = 40 degrees and the head lifts by 26, so the eyes stay
        // on the enemy.
        var down = Ready().Shift("Hips", y: -0.16f * h, z: 0.16f * h).Turn("Hips", x: 10).Turn("Spine", x: 16).Turn("Chest", x: 14).Turn("Head", x: -26)
            .Reach("Hand_R", P(-0.08f, 1.36f, 0.5f), Hold(new(0, 0.72f, 0.7f), new(0, -0.7f, 0.72f)), new(-1, -0.4f, 0)).Reach("Hand_L", P(0.08f, 1.28f, 0.44f), Hold(new(0, 0.72f, 0.7f), new(0, -0.7f, 0.72f), true), new(1, -0.4f, 0));
        // After the hit the hips spring up by 0.02 and sink back by 0.72, which gives the blow its
        // weight.
        return Clip.Blow(name, new(0, Ready()), new(0.32f, high), new(0.42f, high.Copy().Shift("Hips", y: 0.015f * h)), new(0.53f, down, Ease.Strike),
            new(0.6f, down.Copy().Shift("Hips", y: 0.02f * h), Ease.Settle), new(0.72f, down), new(1.08f, Ready()));
    }

    /// <summary>Ducks, jumps and stabs.</summary>
    public Clip Stab(string name)
    {
        // The left hand is not placed here, so it keeps its guard from Ready().
        var duck = Ready().Shift("Hips", y: -0.2f * h, z: -0.12f * h).Turn("Spine", x: 14).Turn("Chest", x: 6, y: -20).Turn("Head", x: -18, y: 16)
            .Reach("Hand_R", P(-0.34f, 1.1f, -0.12f), Hold(new(0.1f, 0.1f, 1), new(0, -1, 0.2f)));
        // The feet have targets of their own, so they must be pushed up too; raising the hips
        // alone would only stretch the legs.
        var jump = Ready().Shift("Hips", y: 0.16f * h, z: 0.24f * h).Turn("Spine", x: 4).Turn("Chest", x: 4, y: 18).Turn("Head", x: -8, y: -16)
            .Push("Foot_L", y: 0.26f * h, z: 0.2f * h).Push("Foot_R", y: 0.18f * h, z: 0.1f * h)
            .Reach("Hand_R", P(-0.16f, 1.5f, 0.3f), Hold(new(0, 0.3f, 1), new(0, -0.9f, 0.4f)));
        // The feet are pushed ahead but no longer up: the body has landed, and the stab comes with
        // its weight behind it.
        var stab = Ready().Shift("Hips", y: -0.08f * h, z: 0.34f * h).Turn("Spine", x: 12, y: 8).Turn("Chest", x: 8, y: 22).Turn("Head", x: -14, y: -28)
            .Push("Foot_L", z: 0.26f * h).Push("Foot_R", z: 0.2f * h)
            .Reach("Hand_R", P(-0.02f, 1.36f, 0.58f), Hold(new(0, 0.55f, 0.83f), new(0, -0.8f, 0.55f)), new(-1, -0.5f, 0)).Reach("Hand_L", P(0.44f, 1.3f, -0.14f));
        return Clip.Blow(name, new(0, Ready()), new(0.24f, duck), new(0.3f, duck), new(0.4f, jump, Ease.Settle), new(0.5f, stab, Ease.Strike), new(0.62f, stab), new(0.9f, Ready()));
    }

    /// <summary>Leaves the ground and strikes with both feet.</summary>
    public Clip Swoop(string name)
    {
        // The hips sink while the feet stay, so the knees bend for the leap.
        var duck = Ready().Shift("Hips", y: -0.14f * h, z: -0.14f * h).Turn("Spine", x: 16).Turn("Head", x: -14);
        // The feet rise by 0.55 and 0.5 against 0.42 for the hips, so the legs are drawn in during
        // the leap.
        var rise = Ready().Shift("Hips", y: 0.42f * h, z: 0.02f * h).Turn("Hips", x: -24).Turn("Head", x: 20)
            .Push("Foot_L", y: 0.55f * h, z: 0.12f * h).Push("Foot_R", y: 0.5f * h, z: 0.3f * h);
        // The hips lean back by 40 degrees as the feet shoot forward. The last two calls give only
        // a turn, tipping the feet by 50 degrees to show their soles.
        var kick = Ready().Shift("Hips", y: 0.34f * h, z: 0.1f * h).Turn("Hips", x: -40).Turn("Spine", x: 10).Turn("Head", x: 26)
            .Push("Foot_L", y: 0.62f * h, z: 0.52f * h).Push("Foot_R", y: 0.6f * h, z: 0.72f * h).Reach("Foot_L", turn: Turns.Of(-50, 0, 0)).Reach("Foot_R", turn: Turns.Of(-50, 0, 0));
        // The landing uses duck again, moved forward by the 0.14 that it was set back, so the
        // knees catch the fall under the body.
        return Clip.Blow(name, new(0, Ready()), new(0.2f, duck), new(0.42f, rise, Ease.Settle), new(0.54f, kick, Ease.Strike), new(0.64f, kick), new(0.84f, duck.Copy().Shift("Hips", z: 0.14f * h)), new(1.04f, Ready()));
    }
}
