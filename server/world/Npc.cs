using Game.Shared;

namespace Game.Server;

internal sealed class Npc : Creature
{
    // "Gatekeeper Pell" is Pell, a gatekeeper.
    private readonly string title;

    public Npc(NpcDef def) : base($"npc {def.Id}")
    {
        Def = def;
        (title, Name) = TitleCatalog.SplitNpcName(def.Name);
        Level = NpcRanks.LevelOf(def);
        Stats = new(StatCalculator.MobMaxHp(StatCalculator.MobStats(Level).Con, Level), StatCalculator.MobMaxMp(Level));
        SetHp(Stats.MaxHp);
        SetMp(Stats.MaxMp);
        StepTo(def.X, def.Y);
    }

    public NpcDef Def { get; }
    public override string Name { get; }
    public override int Level { get; }
    public override FightStats Stats { get; }
    public override float Speed => 0;

    public override EntityDto ToEntity()
    {
        var (hair, hairColor, skin) = Appearance.NpcLook(Name);
        return new(Id, Name, EntityKind.Npc, Race.Human, NpcRanks.ArchetypeOf(Def), X, Y, Speed, Level, Hp, Stats.MaxHp, Mp, Stats.MaxMp,
            SecondClass: 0, ThirdClass: 0, Dead, Title: title, TitleColor: TitleCatalog.NpcHex,
            Gender: Appearance.NpcGender(Name), Hair: hair, HairColor: hairColor, Skin: skin, Armor: true);
    }
}
