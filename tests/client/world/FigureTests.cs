/*
 * Checks which model an entity gets, what its hands hold, and how its figure turns and acts.
 * Entities are sent to the stage first and stage.Load then brings in their models, so a test
 * decides what happens before a body exists. Body and Wolf reach the loaded figure, whose animator
 * shows the present act. Headings are in degrees, with 90 along the positive X axis.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>Models, clothes, weapons and what figures do with them.</summary>
public sealed class FigureTests : IDisposable
{
    private readonly WorldStage stage = new(
        "Models/player", "Models/mob", "Weapons/sword1h", "Weapons/dagger", "Weapons/shield", "Weapons/staff", "Weapons/bow");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ModelsAreChosenFromTheMostSpecialToTheMostGeneral()
    {
        var mage = WorldStage.Player() with { Race = Race.Elf, BaseClass = BaseClass.Mage, Gender = Gender.Female };
        Assert.Equal(["player_female", "player_elf_mage", "player_mage", "player", "humanoid"], Keys(mage));
        Assert.Equal(["player_elf_mage", "player_mage", "player", "humanoid"], Keys(mage with { Gender = Gender.Male }));
        // The creature's name adds no key here, while the bear below gets keys from its name ahead
        // of those of its category.
        Assert.Equal(["mob_magiccreature_archer", "mob_magiccreature", "mob", "humanoid"],
            Keys(WorldStage.Mob() with { Name = "Aether Wisp", Category = MobCategory.MagicCreature, Role = MobRole.Archer }));
        Assert.Equal(["mob_bear_melee", "mob_bear", "mob_animal_melee", "mob_animal", "mob", "humanoid"],
            Keys(WorldStage.Mob() with { Name = "Grizzly Bear", Category = MobCategory.Animal }));
        // The entity is given only the kind and the anvil's coordinates, so its role has to come
        // from the place where it stands on the map.
        var anvil = Array.Find(WorldMap.Npcs, npc => npc.Role == NpcRole.Anvil)!;
        Assert.Equal(["npc_anvil", "npc", "humanoid"], Keys(WorldStage.Mob(anvil.X, anvil.Y) with { Kind = EntityKind.Npc }));

        static string[] Keys(EntityDto entity) => [.. ModelLibrary.KeysFor(entity).Select(key => key["Models/".Length..])];
    }

    [Fact]
    public void AModelThatComesLateStandsUprightAndLooksWhereItsOwnerWalked()
    {
        stage.Send(WorldStage.Mob());
        // Walks from 20 to 100 along X in five steps while no model is there yet; the body loaded
        // afterwards must take over the heading of 90.
        for (var i = 1; i < 6; i++)
        {
            stage.Move(WorldStage.Wolf, 20 * i, 0);
            stage.Wait(0.1);
        }
        stage.Load();
        var model = Body(stage.WolfView);
        Assert.Equal(90, stage.WolfView.Heading, 1);
        Assert.True(Vector3.Distance(Vector3.UnitY, model.Up) < 0.001f);
        Assert.True(Vector3.Distance(Vector3.UnitX, model.Forward) < 0.001f);
        Assert.Equal(0, model.WorldPosition.Y, 4);
    }

    [Fact]
    public void HandsHoldTheLatestWeaponsOnly()
    {
        stage.Send(WorldStage.Player() with { Weapon = WeaponType.Sword });
        // Sent before the sword has loaded, so the sword must not turn up in a hand when loading
        // ends.
        stage.Send(WorldStage.Player() with { Weapon = WeaponType.Dual, Shield = true });
        stage.Load();
        Assert.Equal("dagger", Held("R"));
        Assert.Equal("dagger shield", Held("L"));
        stage.Send(WorldStage.Player() with { Weapon = WeaponType.TwoHandedBlunt, MagicWeapon = true });
        stage.Load();
        Assert.Equal(("staff", ""), (Held("R"), Held("L")));

        // Sorts the names, so the order in which the models were attached does not matter.
        string Held(string side) =>
            string.Join(' ', Body(stage.SelfView).Get<Animator>()!.Bone("grip_" + side)!.Children.Select(thing => thing.Name).Order());
    }

    /// <summary>
    /// The rate rises for short swings but stays between 1 and 4: fitting the whole clip into 0.2
    /// seconds would take 5, and stretching it over 2 seconds would take 0.5.
    /// </summary>
    [Theory]
    // The clips take one second.
    [InlineData(0.5f, 1.9f)]
    [InlineData(0.2f, 4)]
    [InlineData(2, 1)]
    public void ABlowFitsIntoItsSwing(float swing, float rate)
    {
        var animator = Wolf();
        stage.WolfView.PlayAttack(swing);
        Assert.Equal((Act.Attack, rate), (animator.Act, animator.ActRate));
    }

    [Fact]
    public void FightersFaceEachOtherAndTheDeadDoNothing()
    {
        stage.Send(WorldStage.Player(x: 100) with { Weapon = WeaponType.Bow });
        // Loads the models of both fighters, so it has to come after the player is sent and before
        // the attack.
        var animator = Wolf();
        stage.WolfView.LookAt(stage.SelfView);
        stage.SelfView.LookAt(stage.WolfView);
        stage.SelfView.PlayAttack(1);
        stage.Wait(0.5);
        // The wolf at 0 looks towards the player at 100, and the player looks back. Adding 360
        // before the remainder turns a heading of -90 into 270.
        Assert.Equal((90, 270), (Math.Round(stage.WolfView.Heading), Math.Round((stage.SelfView.Heading + 360) % 360)));
        Assert.Equal(Act.AttackBow, Body(stage.SelfView).Get<Animator>()!.Act);

        stage.WolfView.SetCasting(true);
        Assert.Equal(Act.Casting, animator.Act);
        stage.Move(WorldStage.Wolf, 0, 0, dead: true);
        Assert.Equal((true, Act.None), (animator.Dead, animator.Act));
        stage.WolfView.PlayAttack(1);
        stage.WolfView.SetCasting(true);
        Assert.Equal(Act.None, animator.Act);
    }

    [Fact]
    public void ACasterLooksAtItsTargetWhileItGlidesBackToWhereTheServerStoppedIt()
    {
        stage.Entities.SetSelf(WorldStage.Self);
        stage.Send(WorldStage.Player(), WorldStage.Mob(x: 500));
        stage.Load();
        stage.Entities.PredictSelfMoveTo(300, 0);
        stage.Wait(0.4);
        stage.SelfView.SetCasting(true);
        // The server still has the character at 0, so it glides back along negative X. Facing its
        // own movement would give 270, but the target at 500 lies at 90.
        stage.Entities.CancelSelfPrediction();
        stage.SelfView.LookAt(stage.WolfView);
        stage.Wait(0.3);
        Assert.Equal(90, stage.SelfView.Heading, 1);
    }

    [Fact]
    public void TheLastChoiceWinsInThePreview()
    {
        var preview = CharacterPreview.Create(stage.Scene, stage.Assets, 10, 10);
        var shown = new List<string>();
        preview.Show(Race.Human, BaseClass.Fighter, Gender.Male, 0, 0, 0, _ => shown.Add("fighter"));
        preview.Show(Race.Human, BaseClass.Mage, Gender.Male, 0, 0, 0, _ => shown.Add("mage"));
        // Both choices are waiting when loading starts; only the later one may call back and leave
        // a figure in the scene.
        stage.Load();
        Assert.Equal(["mage"], shown);
        var figure = stage.Scene.Animators.Single();
        Assert.Equal("staff", figure.Bone("grip_R")!.Children.Single().Name);
        // It faces the camera, which stands to the north of it.
        Assert.True(figure.Node.Forward.Z > 0.9f);
        preview.Turn(200);
        Assert.Equal(0, preview.Yaw, 3);
    }

    private Animator Wolf()
    {
        stage.Send(WorldStage.Mob());
        stage.Load();
        return Body(stage.WolfView).Get<Animator>()!;
    }

    /// <summary>
    /// Works only after stage.Load, and Single throws if a view has no body or more than one.
    /// </summary>
    private static Node Body(EntityView view) => view.Node.Children.Single();
}
