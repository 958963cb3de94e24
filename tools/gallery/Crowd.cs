using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>A busy place without a server: players, townsfolk and creatures of every sort around a point, walking in circles.</summary>
internal sealed class Crowd
{
    private static readonly WeaponType[] Weapons = [WeaponType.Sword, WeaponType.TwoHandedBlunt, WeaponType.Bow, WeaponType.TwoHandedSword, WeaponType.Dual, WeaponType.Blunt];

    private readonly EntityManager entities;
    private readonly GameAssets assets;
    private int tick, duelTurn;

    /// <param name="people">The camera follows the first of them.</param>
    public Crowd(App app, IPreferences preferences, EntityDto[] people)
    {
        assets = new(new ContentFolder());
        var scene = new ClientScene(app, preferences, new DisplaySettings(preferences), assets);
        entities = (EntityManager)scene.Entities();
        scene.Ground();
        scene.Buildings();
        scene.DayNight();
        scene.Marker();
        scene.Decals();
        People = people;
        entities.SetSelf(People[0].Id);
        entities.ApplySnapshot(People);
        scene.CameraRig()!.Target = entities.Self!.Node;
        app.Scene.Find<CameraRig>()!.Node.Get<Camera>()!.Enabled = true;
    }

    public EntityDto[] People { get; }

    /// <summary>Waits until everybody is there, dressed and armed.</summary>
    public void Arrive(App app)
    {
        for (var quiet = 0; quiet < 20; quiet = assets.Pending > 0 ? 0 : quiet + 1)
        {
            app.Queue.Pump();
            Thread.Sleep(1);
        }
    }

    /// <param name="spread">How far they stand from the middle at most, in server units.</param>
    public static EntityDto[] Make(float x, float y, int count, int spread = 1200)
    {
        var random = new Random(1);
        var mobs = MobCatalog.Templates.ToArray();
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            var kind = i == 0 ? EntityKind.Player : (EntityKind)(i % 3);
            var mob = mobs[i / 3 * 7 % mobs.Length];
            return new EntityDto(
                Guid.NewGuid(), kind == EntityKind.Mob ? mob.Name : "Walker", kind, (Race)(i / 3 % 3), (BaseClass)(i / 2 % 2),
                x + random.Next(-spread, spread + 1), y + random.Next(-spread, spread + 1), 250, 1, 40, 40, 0, 0, 0, 0, false,
                Category: mob.Category, Role: mob.Role, Weapon: Weapons[i / 3 % Weapons.Length], MagicWeapon: i / 2 % 2 == 1, Shield: i % 5 == 0,
                Gender: (Gender)(i / 4 % 2), Hair: (byte)(i % 5), HairColor: (byte)(i / 3 % 8), Skin: (byte)(i / 2 % 5), Armor: i % 10 != 0);
        })];
    }

    /// <summary>Players and creatures of each sort, face to face, as close as a fight brings them.</summary>
    public static EntityDto[] Duels(float x, float y)
    {
        string[] rivals = ["Grizzly Bear", "Goblin Scout", "Ashen Wolf", "Werewolf", "Crimson Drake", "Plunder Beetle", "Harpy", "Dune Orc Porter", "Thornback"];
        return [.. rivals.SelectMany((name, i) => new[] { EntityKind.Player, EntityKind.Mob }.Select(kind => new EntityDto(
            Guid.NewGuid(), name, kind, (Race)(i % 3), BaseClass.Fighter, x + ((i + 4) % 9 - 4) * 260 + (kind == EntityKind.Mob ? GameConstants.MeleeRange : 0), y, 250, 1, 40, 40, 0, 0, 0, 0, false,
            Category: MobCatalog.All.Values.First(mob => mob.Name == name).Category, Weapon: Weapons[i % 2 * 3], Shield: i % 2 == 0, Gender: (Gender)(i % 2), Hair: (byte)(i % 5), HairColor: (byte)(i % 8), Armor: true)))];
    }

    /// <summary>In each pair one strikes, then the other.</summary>
    public void Duel()
    {
        duelTurn = 1 - duelTurn;
        for (var i = duelTurn; i < People.Length; i += 2)
        {
            var view = entities.Find(People[i].Id)!;
            view.PlayAttack(0.9f);
            view.LookAt(entities.Find(People[i ^ 1].Id));
        }
    }

    /// <summary>The next message of the server: most walk on, every fourth stands.</summary>
    public void Step()
    {
        tick++;
        entities.ApplyDelta(Delta(People, tick));
    }

    /// <summary>Those who stand strike, cast, or lie dead.</summary>
    public void Fight()
    {
        for (var i = 4; i < People.Length; i += 4)
        {
            var view = entities.Find(People[i].Id)!;
            if (i % 12 == 0)
                view.Figure.Dead = true;
            else if (i % 12 == 4)
                view.SetCasting(true);
            else
                view.PlayAttack(1);
        }
    }

    public static SnapshotDelta Delta(EntityDto[] people, int tick) => new([], [.. people.Select((person, i) =>
    {
        var step = i % 4 == 0 ? 0 : tick * 0.25f;
        return new EntityLean(person.Id, person.X + 100 * MathF.Sin(step + i), person.Y + 100 * MathF.Cos(step + i), 250, 40, 0, false, false, PvpFlag.Innocent);
    })], [], tick + 1);
}
