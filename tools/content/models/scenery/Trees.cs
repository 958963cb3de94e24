/*
 * Builds tree models as triangle meshes whose shapes follow from a seed. The public methods hand
 * Scenery a function that takes a detail level and returns a mesh: level 0 is the full shape,
 * higher levels drop sides, bends, branches or tiers. Such a function starts a new Dice from the
 * seed, so the order of draws is part of the shape, and one draw more or fewer changes what comes
 * after it. Wood comes from Tube, directly or through Trunk, leaves from a Foliage crown, needles
 * from Tier or PlainTier.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Everything with a trunk. Players look down on them most of the time: what counts is how they spread.</summary>
internal static class Trees
{
    private static readonly Vector3 Bark = Palette.Hex(0x7A5A42);
    private static readonly Vector3 PaleBark = Palette.Hex(0xD8CDB8);
    private static readonly Vector3 DeadWood = Palette.Hex(0x8A7B6E);
    private static readonly Vector3 DarkWood = Palette.Hex(0x5E4C40);

    public static readonly Vector3 Needle = Palette.Hex(0x3F6B4B);
    public static readonly Vector3 MarshLeaf = Palette.Hex(0x66713C);

    /// <summary>A round crown of some clumps of leaves on a bent trunk.</summary>
    public static Model Tree(Vector3 leaf, int seed, float slender = 1, bool birch = false) => Scenery.Plant(0.6f, level =>
    {
        // Nothing drawn in this function depends on the level, so the clumps get the same places
        // at each distance and the crown does not jump when the detail changes.
        var dice = new Dice(seed);
        var lean = new Vector3(dice.Spread(0.25f), 0, dice.Spread(0.25f));
        // The lean counts 0.3 times low on the trunk, once at the fork and 1.5 times at the
        // middle, which bends the trunk instead of tilting it.
        Vector3 fork = new Vector3(0, 1.5f, 0) + lean, middle = new Vector3(0, 2.6f, 0) + lean * 1.5f;
        var crown = new Foliage(seed, level);
        var around = birch ? 4 : 5;
        var turn = dice.Between(0, MathF.Tau);
        for (var i = 0; i < around; i++)
        {
            // Four or five clumps share the full turn, 90 or 72 degrees apart, and the spread
            // breaks the even spacing.
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / around + dice.Spread(0.3f));
            var at = fork + new Vector3(cos * 1.02f * slender, dice.Between(0.45f, 1.15f), sin * 1.02f * slender);
            crown.Clump(at, dice.Between(0.6f, 0.82f) * slender, leaf * 0.92f, 11, tips: 4);
        }
        // The top clump is larger and brighter (1.1 against 0.92), since it is what shows from
        // above.
        crown.Clump(middle + new Vector3(dice.Spread(0.25f), 0.45f, dice.Spread(0.25f)), 0.92f * slender, leaf * 1.1f, 16, 0.85f, 0.46f);
        return Trunk(level, birch ? PaleBark : Bark, new(Vector3.Zero, 0.27f * slender), new(new(lean.X * 0.3f, 0.35f, lean.Z * 0.3f), 0.16f * slender), new(fork, 0.12f * slender), new(middle, 0.06f)).Add(crown.Mesh);
    });

    /// <summary>Tiers of branches like stars, each a little narrower and turned against the one below.</summary>
    public static Model Pine(int seed, int tiers, float width, Vector3 needle) => Scenery.Plant(0.2f, level =>
    {
        var dice = new Dice(seed);
        var needles = Trunk(level, Bark, new(Vector3.Zero, 0.2f), new(new(0, 1.2f, 0), 0.12f));
        var turn = dice.Between(0, MathF.Tau);
        // Level 0 and 1 show all tiers, and there Share divides by tiers - 1, so tiers has to be
        // at least 2. Five tiers give shares 0, 0.25, 0.5, 0.75 and 1; the three of level 2 give
        // 0, 1/3 and 2/3, and their last one is stretched up to the top.
        var shown = level < 2 ? tiers : level == 2 ? 3 : 2;
        // Few tiers are tall ones: the last reaches the top as well.
        float Share(int tier) => tier / (level < 2 ? tiers - 1f : shown);
        // Height of a tier's lower edge: 0.7 for the lowest, 4.25 for share 1. The trunk ends at
        // 1.2, within the lowest tier, so its open end stays covered.
        static float Foot(float t) => 0.7f + t * 3.55f;
        // The crown's summit, the same at all levels so that the tree keeps its height. For a
        // width of 1 it is 4.25 + 0.17 + 0.35 = 4.77.
        var top = Foot(1) + width * 0.17f + 0.35f;
        for (var tier = 0; tier < shown; tier++)
        {
            var t = Share(tier);
            var radius = width * float.Lerp(1.25f, 0.3f, MathF.Pow(t, 0.9f));
            var branches = level < 2 ? (int)MathF.Round(float.Lerp(9, 5, t)) : 4;
            // Half a branch step puts these branches over the gaps of the tier below; with 9
            // branches that is 20 degrees.
            turn += MathF.PI / branches + dice.Spread(0.2f);
            var foot = new Vector3(dice.Spread(0.05f), Foot(t), dice.Spread(0.05f));
            // Each reaches into the one above, or its tip would float.
            var reach = tier + 1 < shown ? float.Lerp(Foot(Share(tier + 1)), top, 0.3f) : top;
            // The height is the tier's own shape or the distance to its reach, whichever is more.
            // Lowest of five tiers, width 1: its own is 1.25 * 0.55 + 0.35 = 1.04, the reach is
            // 2.54 - 0.7 = 1.84, so 1.84 wins.
            var (height, green) = (MathF.Max(radius * 0.55f + 0.35f, reach - foot.Y), needle * float.Lerp(0.86f, 1.16f, t));
            if (level == 0)
                Tier(needles, dice, foot, turn, radius, height, branches, green);
            else
                PlainTier(needles, foot, turn, radius, height, branches, green);
        }
        return needles;
    });

    /// <summary>
    /// Factors per channel on the needle colour: above 1 and warm for the tips, about half and
    /// bluish for the gaps.
    /// </summary>
    private static readonly Vector3 Lit = new(1.42f, 1.36f, 1.12f), Between = new(0.5f, 0.56f, 0.64f);

    /// <summary>Each branch is a ridge with a lit tip and a small twig on either side; between the branches it is dark.</summary>
    private static void Tier(Mesh mesh, Dice dice, Vector3 foot, float turn, float radius, float height, int branches, Vector3 needle)
    {
        var top = new Corner(foot + new Vector3(0, height, 0), needle * 0.8f);
        var under = new Corner(foot + new Vector3(0, height * 0.45f, 0), needle * 0.4f);
        // A corner on the tier's star. Step counts in branches, so a half lies midway between two;
        // far is a part of the radius and lift a part of the height, where below 0 hangs under the
        // foot.
        Corner Rim(float step, float far, float lift, Vector3 shade)
        {
            var (sin, cos) = MathF.SinCos(turn + step * MathF.Tau / branches);
            return new(foot + new Vector3(cos * radius * far, height * lift, sin * radius * far), needle * shade);
        }
        for (var i = 0; i < branches; i++)
        {
            var reach = dice.Between(0.86f, 1.1f);
            var bend = dice.Spread(0.1f);
            Corner tip = Rim(i + bend, reach, -0.12f, Lit), ridge = Rim(i + bend * 0.5f, 0.55f, 0.42f, new(1.02f));
            Corner left = Rim(i - 0.27f, 0.76f * reach, -0.02f, Lit * 0.84f), right = Rim(i + 0.27f, 0.76f * reach, -0.02f, Lit * 0.84f);
            // These two take nothing from the dice: the after of one branch is the before of the
            // next, so neighbours meet without a gap.
            Corner before = Rim(i - 0.5f, 0.46f, 0.2f, Between), after = Rim(i + 0.5f, 0.46f, 0.2f, Between);
            // Six triangles above and four below. The right half mirrors the left, so its corners
            // are listed in reverse to keep the same winding.
            mesh.Triangles.AddRange(
            [
                new(top, ridge, before), new(top, after, ridge),
                new(before, ridge, left), new(ridge, after, right),
                new(left, ridge, tip), new(ridge, right, tip),
                new(under, before, left), new(under, right, after), new(under, left, tip), new(under, tip, right),
            ]);
        }
    }

    /// <summary>
    /// The cheap form of Tier: a star of two triangles a branch and no underside. Nine branches
    /// take 18 triangles here and 90 there. Steps are half branches, even ones tips and odd ones
    /// notches, so the tips point the same way as in Tier, apart from its bends.
    /// </summary>
    private static void PlainTier(Mesh mesh, Vector3 foot, float turn, float radius, float height, int branches, Vector3 needle)
    {
        var top = new Corner(foot + new Vector3(0, height, 0), needle);
        Corner Rim(int step)
        {
            var (sin, cos) = MathF.SinCos(turn + step * MathF.PI / branches);
            var far = radius * (step % 2 == 0 ? 0.98f : 0.55f);
            return new(foot + new Vector3(cos * far, height * (step % 2 == 0 ? -0.1f : 0.12f), sin * far), needle * (step % 2 == 0 ? Lit * 0.92f : Between * 1.15f));
        }
        // The modulo takes the last triangle back to corner 0, which closes the star exactly.
        for (var i = 0; i < branches * 2; i++)
            mesh.Triangles.Add(new(top, Rim((i + 1) % (branches * 2)), Rim(i)));
    }

    /// <summary>Bare branches that fork twice.</summary>
    public static Model DeadTree(int seed) => Scenery.Make(35, level =>
    {
        var dice = new Dice(seed);
        var wood = new Mesh();
        // Two forks of three make 1 + 3 + 9 = 13 branches.
        Grow(Vector3.Zero, new(dice.Spread(0.1f), 1, dice.Spread(0.1f)), 1.5f, 0.24f, 2);
        return wood.Paint((at, colour) => colour * float.Lerp(0.7f, 1.25f, Turns.Smooth(0, 3, at.Y)));

        // Adds one branch and then, by recursion, its three children. All draws come outside the
        // level checks, so the tree has the same branches at each level; from level 2 on the nine
        // thinnest are left out.
        void Grow(Vector3 from, Vector3 way, float length, float radius, int forks)
        {
            // Children pass a sum of two directions, which is not of length 1; without this their
            // length would be off.
            way = Vector3.Normalize(way);
            var bend = new Vector3(dice.Spread(0.16f), 0, dice.Spread(0.16f)) * length;
            Vector3 middle = from + way * length * 0.5f + bend, end = from + way * length;
            // A branch without children runs out to a near point, others keep half their radius to
            // carry the next ones.
            Ring first = new(from, radius), last = new(end, forks == 0 ? 0.012f : radius * 0.5f);
            if (level == 0)
                wood.Add(Tube(forks == 2 ? 5 : 3, DeadWood, Vector3.UnitZ, first, new(middle, radius * 0.72f), last));
            else if (level == 1 || forks > 0)
                wood.Add(Tube(3, DeadWood, Vector3.UnitZ, first, last));
            if (forks == 0)
                return;
            var turn = dice.Between(0, MathF.Tau);
            for (var i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / 3 + dice.Spread(0.4f));
                // The first child leaves from the middle and the other two from the end, so that
                // the forks do not all sit in one place.
                Grow(i == 0 ? middle : end, way * 0.8f + new Vector3(cos, dice.Between(0, 0.4f), sin) * 0.85f, length * dice.Between(0.55f, 0.75f), radius * 0.55f, forks - 1);
            }
        }
    });

    /// <summary>A marsh tree: a trunk that winds upward under flat, ragged pads of leaves.</summary>
    public static Model TwistedTree(int seed) => Scenery.Plant(0.65f, level =>
    {
        var dice = new Dice(seed);
        var points = new Ring[6];
        for (var i = 0; i < points.Length; i++)
        {
            var t = i / 5f;
            var (sin, cos) = MathF.SinCos(t * 5 + seed);
            // The winding is 0 at the root, widest at about two thirds of the height and smaller
            // again at the top. The square root thins the trunk fastest near the ground: 0.3 at
            // the root, 0.21 one ring higher.
            points[i] = new(new(cos * 0.42f * t * (1.3f - t), t * 2.7f, sin * 0.42f * t * (1.3f - t)), float.Lerp(0.3f, 0.09f, MathF.Sqrt(t)));
        }
        var wood = level == 0 ? Tube(5, DarkWood, Vector3.UnitZ, points) : Tube(3, DarkWood, Vector3.UnitZ, points[0], points[2], points[5]);
        var crown = new Foliage(seed, level);
        for (var i = 0; i < 5; i++)
        {
            // Steps of 1.3 radians take the five pads almost once around, with a slightly smaller
            // gap between last and first.
            var (sin, cos) = MathF.SinCos(i * 1.3f + seed);
            var to = points[5].At + new Vector3(cos * dice.Between(0.75f, 1.3f), dice.Between(-0.35f, 0.4f), sin * dice.Between(0.75f, 1.3f));
            // Branches start in turn from ring 3 and ring 4. They draw nothing from the dice, so
            // leaving them out from level 2 on does not move the pads.
            if (level < 2)
                wood.Add(Tube(3, DarkWood, Vector3.UnitZ, new(points[3 + i % 2].At, 0.1f), new(to, 0.03f)));
            crown.Clump(to + new Vector3(0, 0.1f, 0), dice.Between(0.5f, 0.78f), MarshLeaf * dice.Between(0.86f, 1.02f), 10, 0.42f, 0.55f, -0.1f);
        }
        crown.Clump(points[5].At + new Vector3(0, 0.4f, 0), 0.72f, MarshLeaf * 1.12f, 11, 0.5f, 0.52f, -0.1f);
        return wood.Add(crown.Mesh);
    });

    /// <summary>
    /// Beyond level 0 only the first and last ring count, so the bends between them vanish. Needs
    /// at least one ring.
    /// </summary>
    private static Mesh Trunk(int level, Vector3 bark, params ReadOnlySpan<Ring> rings) =>
        level == 0 ? Tube(5, bark, Vector3.UnitZ, rings) : Tube(3, bark, Vector3.UnitZ, rings[0], rings[^1]);
}
