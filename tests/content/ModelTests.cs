/*
 * Checks the generated models without a window: their keys, their parts, their reduced far shapes
 * and the timing of their clips. Models come from ModelBuilder or People; one is written to a file
 * and read back by the engine, the others are examined directly. The clip tests bake a clip into
 * frames and use Place to find where a limb ends in the model's space.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Content.Tests;

public class ModelTests
{
    [Fact]
    public void EveryKeyThatTheClientAsksForIsMade()
    {
        // Written out by hand, so that renaming a model in the builder fails here instead of
        // changing both sides together.
        string[] bodies = ["humanoid", "player", "player_female", "npc", "npc_female", "npc_anvil"];
        string[] mobs = ["animal", "humanoid", "undead", "insect", "demon", "dragon", "plant", "magiccreature", "angel"];
        string[] weapons = ["sword1h", "blunt1h", "wand", "dagger", "bow", "sword2h", "blunt2h", "staff", "shield"];
        string[] buildings =
        [
            "Cottage_4x4", "Townhouse_4x4", "Stonehouse_4x6", "Longhouse_4x8", "Shop_6x6", "Chapel_4x8", "Hall_6x10",
            "Guild_8x8", "Pavilion_4x4", "Yard_4x4", "Hut_4x4",
        ];
        string[] scenery = ["Tree", "Pine", "DeadTree", "Bush", "Rock", "Grass", "DryGrass", "TwistedTree", "Flower"];
        var asked = bodies.Select(key => "Models/" + key)
            .Concat(mobs.Concat(MobBody.All.Select(entry => entry.Body)).Select(key => "Models/mob_" + key))
            .Concat(weapons.Select(key => "Weapons/" + key))
            .Concat(buildings.Select(key => "Buildings/" + key))
            .Concat(scenery.Select(kind => $"Props/{kind}/{kind}1"));

        Assert.Empty(asked.Except(ModelBuilder.All().Select(entry => entry.Key)));
    }

    [Fact]
    public void EveryBodyBelongsToAnInhabitantOfTheWorld()
    {
        // Types are grouped by the body that MobBody.Of gives them. A body nobody wears yields an
        // empty group, and an entry also fails if its word occurs in no name of its own group, as
        // when another entry takes those names first.
        var wearers = MobCatalog.All.Values.ToLookup(type => MobBody.Of(type.Name));
        Assert.All(MobBody.All, entry => Assert.Contains(wearers[entry.Body], type => type.Name.Contains(entry.Word)));
    }

    [Fact]
    public void ThePlayerCanBeDressedArmedAndMovedByTheEngine()
    {
        var path = Path.Combine(Path.GetTempPath(), $"player-{Guid.NewGuid():N}.glb");
        try
        {
            // Written by the content side and read by the engine's own reader, so the two must
            // agree on the format.
            GlbFile.Write(People.PlayerWoman(), path);
            var player = ModelFile.Read(path);

            Assert.True(player.Humanoid);
            // Sorted on both sides because the order of clips does not matter, but the list is
            // complete: an additional clip fails too.
            Assert.Equal(["Attack", "AttackBow", "AttackSpell", "Casting", "Death", "Idle", "Run", "Walk"], player.Clips.Select(clip => clip.Name).Order());
            Assert.Contains(player.Parts, part => part is { Name: "Underwear", Parent: -1 });
            Assert.Contains(player.Parts, part => part.Name.Contains("_Ranger_"));
            Assert.Contains(player.Parts, part => part.Materials.Any(material => material.Name.Contains("Regular_")));
            string[] hair = ["Hair_Beard", "Hair_Buns", "Hair_Buzzed", "Hair_BuzzedFemale", "Hair_Long", "Hair_SimpleParted"];
            Assert.Equal(hair, player.Parts.Select(part => part.Name).Where(name => name.StartsWith("Hair_")).Order());
            // The engine mirrors the file: the right hand is at +X for someone who looks to +Z.
            var skeleton = player.Skeleton!;
            var hand = Matrix4x4.Identity;
            // Multiplies the rest matrices from the grip up to the root, whose parent is negative.
            // The child stands on the left because vectors are rows here; the other order would
            // give a wrong place as soon as a joint is turned.
            for (var joint = skeleton.IndexOf("grip_R"); joint >= 0; joint = skeleton.Parents[joint])
                hand *= skeleton.Rest[joint].Matrix();
            Assert.InRange(hand.Translation.X, 0.3f, 0.8f);
        }
        finally
        {
            File.Delete(path);
        }
    }

    [Fact]
    public void FromAfarAFigureKeepsItsOutlineWithFewTriangles()
    {
        var model = People.Player();
        var near = Sight.Uncovered(model);
        // The same 0.06 is the allowed shift of the outline below, so change both together.
        var far = Sight.FromAfar(near).Select(part => FarShape.Of(part, model.Rig, 0.06f)).ToList();

        var bare = near.FindIndex(part => part.Name == "BareBody");
        Assert.Equal("Underwear", near[bare].Set);
        // Counts one outfit and one hairstyle, as a figure wears them, and not all the sets the
        // model carries at once.
        bool Dressed(Part part) => part.Set is "" or "Ranger" or "Hair_Long";
        Assert.InRange(far.Where(Dressed).Sum(part => part.Mesh.Triangles.Count), 100, 500);
        foreach (var set in new[] { "Ranger", "Hair_Long" })
        {
            var (low, high) = Bounds(near, set);
            var (farLow, farHigh) = Bounds(far, set);
            // The corners of the boxes are compared, so a lost sleeve or hem shows even when the
            // triangle count is fine.
            Assert.True(Vector3.Distance(low, farLow) < 0.06f && Vector3.Distance(high, farHigh) < 0.06f, $"{set}: {low} {high}, far {farLow} {farHigh}");
        }

        // Joins the parts of a set into one mesh first, since near and far may divide it
        // differently.
        static (Vector3 Min, Vector3 Max) Bounds(List<Part> parts, string set) =>
            parts.Where(part => part.Set == set).Aggregate(new Mesh(), (all, part) => all.Add(part.Mesh)).Bounds();
    }

    [Theory]
    [InlineData("Models/player")]
    [InlineData("Models/mob_animal")]
    [InlineData("Models/mob_plant")]
    [InlineData("Models/mob_basilisk")]
    [InlineData("Models/mob_beetle")]
    public void FeetDoNotSlideAtTheSpeedTheModelNames(string key)
    {
        var model = ModelBuilder.All().Single(entry => entry.Key == key).Make();
        var rig = model.Rig!;
        foreach (var (name, speed) in new[] { ("Walk", model.WalkSpeed), ("Run", model.RunSpeed) })
        {
            var clip = model.Clips.Single(clip => clip.Name == name);
            var frames = clip.Bake(rig);
            // Only limbs whose Space is below zero are followed, each by its end joint.
            foreach (var foot in rig.Limbs.Where(limb => limb.Space < 0).Select(limb => limb.End))
            {
                var path = frames.Select(frame => Place(rig, frame.Joints, foot)).ToArray();
                // Keeps the frames in which the foot moves back and takes how far its speed is
                // from the named one, as a share, smallest first. Moving 0.05 in 1/30 second is
                // 1.5 a second, which against a named 1.45 is off by 0.034 and passes. The third
                // smallest decides, so one lucky frame is not enough.
                var slowest = Enumerable.Range(1, path.Length - 1).Where(i => path[i].Z < path[i - 1].Z)
                    .Select(i => MathF.Abs((path[i - 1].Z - path[i].Z) / (frames[i].Time - frames[i - 1].Time) - speed) / speed).Order().ToArray();
                // On the ground for several frames, each moving back as fast as the body moves on.
                Assert.True(slowest.Length >= 3 && slowest[2] < 0.06f, $"{key} {name} {rig.Joints[foot].Name}: {string.Join(" ", slowest)}");
            }
        }
    }

    [Theory]
    [InlineData("Models/player")]
    [InlineData("Models/mob_animal")]
    [InlineData("Models/mob_insect")]
    [InlineData("Models/mob_undead")]
    public void BlowsLandWhenTheyAreHeard(string key)
    {
        var model = ModelBuilder.All().Single(entry => entry.Key == key).Make();
        var rig = model.Rig!;
        foreach (var clip in model.Clips.Where(clip => clip.Name.StartsWith("Attack")))
        {
            var frames = clip.Bake(rig);
            var ends = rig.Limbs.Select(limb => limb.End).ToArray();
            // Finds the frame in which some limb's end moved farthest since the one before, taken
            // as the moment of the blow. Distances are not divided by time, so this relies on
            // evenly spaced frames.
            var fastest = Enumerable.Range(1, frames.Length - 1).MaxBy(i => ends.Max(end => Vector3.Distance(Place(rig, frames[i].Joints, end), Place(rig, frames[i - 1].Joints, end))));
            // The blow must fall within the first 0.15 seconds of the clip.
            Assert.True(frames[fastest].Time < 0.15f, $"{key} {clip.Name} strikes after {frames[fastest].Time:0.00} s.");
        }
    }

    /// <summary>
    /// Starts at the joint's own origin and applies turn, then offset, for it and each ancestor.
    /// Without turns, an offset of (0, 1, 0) under a parent at (0, 2, 0) ends at (0, 3, 0). Turning
    /// after the offset would swing the joint round the wrong point.
    /// </summary>
    private static Vector3 Place(Rig rig, (Quaternion Turn, Vector3 At)[] joints, int joint)
    {
        var at = Vector3.Zero;
        for (; joint >= 0; joint = rig.Joints[joint].Parent)
            at = Vector3.Transform(at, joints[joint].Turn) + joints[joint].At;
        return at;
    }
}
