namespace Game.Shared;

/// <summary>Makers of templates, of what player-like mobs wear, and of the modifiers that ask for a certain way to fight.</summary>
public static partial class MobCatalog
{
    private const int HumanKnight = 13;
    private const int HumanWarrior = 14;
    private const int HumanRogue = 15;
    private const int HumanApprentice = 18;

    public const string ClanOrc = "orc";
    public const string ClanLizard = "lizardman";
    public const string ClanMarauder = "marauder";
    public const string ClanMantis = "mantis";
    public const string ClanSkeleton = "skeleton";
    public const string ClanDread = "dread";
    public const string ClanMirror = "mirror";
    public const string ClanWildhorn = "wildhorn";
    public const string ClanRedhorn = "redhorn";
    public const string ClanRadiant = "radiant";
    public const string ClanDrake = "drake";
    public const string ClanWolf = "wolf";

    /// <summary>An ordinary mob, with the drops of its level.</summary>
    public static MobType Mob(string id, string name, int level, MobCategory category, float run, bool aggressive,
        MobMod? mod = null, MobRole role = MobRole.Melee, string clan = "", bool handPlaced = false) =>
        new(id, name, Walk(run), run, aggressive, Level: level, Category: category, Role: role, Mod: mod, Clan: clan,
            HandPlaced: handPlaced, Drops: StandardDrops(level, category, id));

    /// <summary>A mob that lives on a field of its own.</summary>
    public static MobType Own(string id, string name, int level, MobCategory category, float run, MobMod mod,
        MobRole role = MobRole.Melee) =>
        Mob(id, name, level, category, run, aggressive: true, mod, role) with { OwnField = true };

    /// <summary>A creature built like a player.</summary>
    public static MobType Demo(string id, string name, int level, MobCategory category, float run, MobBuild build, MobMod mod,
        MobRole role = MobRole.Melee) =>
        new(id, name, Walk(run), run, Level: level, Category: category, Role: role, Mod: mod, Build: build,
            Title: "Player-built", HandPlaced: true);

    /// <summary>A mob with the plain stats of its level, to compare others with.</summary>
    public static MobType Curve(string id, string name, int level, WeaponType weapon, MobRole role = MobRole.Melee) =>
        new(id, $"{name} (Lv {level})", WalkSpeed: 72.6f, RunSpeed: 132, Level: level, Role: role,
            Mod: new MobMod { Weapon = weapon, Name = "Today's mob curve, no passives" }, Title: "Curve", HandPlaced: true);

    public static MobType GuardMob(string id, string name, int level, float run, MobBuild build, MobRole role, float aggroRange,
        MobMod? mod = null, string title = "Town Watch") =>
        new(id, name, Walk(run), run, Aggressive: true, Level: level, Role: role, Mod: mod, Build: build,
            Title: title, HandPlaced: true, Guard: true, AggroRange: aggroRange);

    public static MobBuild Warrior(int armorTier, int armorEnch, int weaponTier, int weaponEnch,
        int con = 0, int atk = 0, int wit = 0, int agi = 0, int spt = 0, string held = "") =>
        new(BaseClass.Fighter, HumanWarrior, "heavy", "sword2h", armorTier, armorEnch, weaponTier, weaponEnch, con, atk, wit, agi, spt,
            Held: held);

    public static MobBuild Nuker(int armorTier, int armorEnch, int weaponTier, int weaponEnch,
        int con = 0, int atk = 0, int wit = 0, int agi = 0, int spt = 0, string held = "") =>
        new(BaseClass.Mage, HumanApprentice, "robe", "staff", armorTier, armorEnch, weaponTier, weaponEnch, con, atk, wit, agi, spt,
            Held: held);

    public static MobBuild GuardTank(int tier, int ench, string held = "") =>
        Guard(HumanKnight, "heavy", "sword1h", tier, ench, held) with { Shield = true };

    public static MobBuild GuardFighter(int tier, int ench, string held = "") =>
        Guard(HumanWarrior, "heavy", "sword2h", tier, ench, held);

    public static MobBuild GuardArcher(int tier, int ench, string held = "") =>
        Guard(HumanRogue, "light", "bow", tier, ench, held);

    public static MobMod AntiBow(string name) =>
        new() { PierceResist = 0.8f, BluntResist = 0.8f, BowDefResist = 1.6f, Name = name };

    public static MobMod AntiMage(string name) =>
        new() { PierceResist = 0.8f, BluntResist = 0.8f, MagicResist = 0.5f, Name = name };

    public static MobMod AntiMeleeMagicWeak(string name) =>
        new() { PierceResist = 1.6f, BluntResist = 1.6f, MagicResist = -0.2f, Name = name };

    public static MobMod AntiMeleeBowWeak(string name) =>
        new() { PierceResist = 1.6f, BluntResist = 1.6f, BowDefResist = 0.8f, Name = name };

    public static MobMod Swarm(string name) => new() { Hp = 0.5f, Reward = 0.5f, Name = name };

    public static MobMod GuardTower(string name) =>
        new() { Hp = 2, PDef = 1.33f, MDef = 1.33f, PAtk = 3, MAtk = 3, Name = name };

    private static MobBuild Guard(int secondClass, string body, string weapon, int tier, int ench, string held) =>
        new(BaseClass.Fighter, secondClass, body, weapon, tier, ench, tier, ench, Held: held, LearnsKit: true);

    private static float Walk(float run) => run * 0.55f;
}
