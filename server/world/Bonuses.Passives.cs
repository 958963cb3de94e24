using Game.Shared;

namespace Game.Server;

internal sealed partial class Bonuses
{
    public void Add(in PassiveEffect passive)
    {
        Add(ToMods(passive));
        MagicCritRatePct = StatTotals.Mul(MagicCritRatePct, passive.MagicCritRate);
        CastSpeedFlat += passive.CastSpeedFlat;
        BowRange += passive.BowRange;
        BlockChancePct = StatTotals.Mul(BlockChancePct, passive.BlockChancePct);
        castPenalty = Times(castPenalty, passive.CastPenaltyMult);
        magicPenalty = Times(magicPenalty, passive.MagicPenaltyMult);

        AgainstMobs += new DamageShares(passive.PveSkillDamagePct, passive.PveMagicDamagePct, passive.PveBasicDamagePct);
        AgainstPlayers += new DamageShares(passive.PvpSkillDamagePct, passive.PvpMagicDamagePct, passive.PvpBasicDamagePct);
        CleaveTargets = Math.Max(CleaveTargets, passive.CleaveTargets);
        CleaveRadius = MathF.Max(CleaveRadius, passive.CleaveRadius);
        BlowRate *= 1 + passive.BlowRate;
        HitFloor = MathF.Max(HitFloor, passive.HitFloor);
        ManaVamp += passive.ManaVamp;
        InterruptPower += passive.InterruptPower;

        BlowResist += passive.BlowResist;
        EvadeFloor = MathF.Max(EvadeFloor, passive.EvadeFloor);
        SkillEvade += passive.SkillEvadeChance;
        SkillReflectChance += passive.PhysSkillReflectChance;
        SkillReflectShare = MathF.Max(SkillReflectShare, passive.PhysSkillReflectPct);

        SpellFail = Times(SpellFail, passive.MagicFailSelfMult);
        EnemySpellFail = Times(EnemySpellFail, passive.MagicFailMod);
        MagicAccuracy += passive.MagicAccuracy;
        MagicEvasion += passive.MagicEvasion;

        ResistPhysical += passive.CcResistPhysical;
        ResistMagical += passive.CcResistMagical;
        ReflectPhysical += passive.DebuffReflectChance + passive.DebuffReflectPhysChance;
        ReflectMagical += passive.DebuffReflectChance + passive.DebuffReflectMagicChance;
        CancelResist += passive.CancelResistPct;

        PhysicalMpCost = Cut(PhysicalMpCost, passive.PhysMpCostPct);
        MagicMpCost = Cut(MagicMpCost, passive.MagicMpCostPct);
        PhysicalCooldown = Cut(PhysicalCooldown, passive.CooldownPct);
        MagicCooldown = Cut(MagicCooldown, passive.CooldownPct);
        DoubleDamage += passive.DoubleDamageRate;
        DoubleDuration += passive.DoubleDurationRate;
        CooldownReset += passive.CooldownResetRate;
        WhispSlots += passive.WhispSlots;

        HealPowerFlat += passive.HealPowerFlat;
        HealPowerPct = StatTotals.Mul(HealPowerPct, passive.HealPowerPct);
        HealReceivedFlat += passive.HealReceivedFlat;
        HealReceivedPct = StatTotals.Mul(HealReceivedPct, passive.HealReceivedPct);
        HpRegenSitting += passive.HpRegenSitting;
        MpRegenSitting += passive.MpRegenSitting;
        MpRegenRunning = Times(MpRegenRunning, passive.MpRegenRunMult);
        MpRegenWalking = Times(MpRegenWalking, passive.MpRegenWalkMult);
        MpRegenStanding = Times(MpRegenStanding, passive.MpRegenStandMult);
    }

    private static StatMods ToMods(in PassiveEffect passive)
    {
        var attack = StatTotals.Mul(passive.AttackPct, passive.PhysAtkPct);
        var magicAttack = StatTotals.Mul(passive.AttackPct, passive.MagAtkPct);
        return new()
        {
            MaxHp = passive.MaxHp, MaxHpPct = passive.MaxHpPct, MaxMp = passive.MaxMp, MaxMpPct = passive.MaxMpPct,
            PDef = passive.Defence, PDefPct = passive.DefencePct, MDef = passive.MagicDefence, MDefPct = passive.MagicDefencePct,
            PAtk = passive.Attack + passive.PhysAtk, PAtkPct = attack, MAtk = passive.Attack + passive.MagAtk, MAtkPct = magicAttack,
            Evasion = passive.Evasion, Accuracy = passive.Accuracy,
            CritRatePct = passive.CritRate, CritDamagePct = passive.CritDamage, CritDamageFlat = passive.CritDamageFlat, MagicCritDamage = passive.MagicCritDamage,
            HpRegen = passive.HpRegen, HpRegenPct = passive.HpRegenPct, MpRegen = passive.MpRegen, MpRegenPct = passive.MpRegenPct,
            AtkSpeedPct = passive.AtkSpeedPct, CastSpeedPct = passive.CastSpeedPct, MoveSpeedPct = passive.MoveSpeedPct,
            CritRateResist = passive.CritRateResist, CritDmgResist = passive.CritDmgResist, BowResist = passive.BowResist, MagicResist = passive.MagicResist,
            BlockReductionPct = passive.BlockReductionPct, InterruptResist = passive.InterruptResist,
            MeleeVamp = passive.MeleeVamp, SpellVamp = passive.SpellVamp, PvpDamageTakenPct = passive.PvpDamageTakenPct,
            Con = passive.Con, Agi = passive.Agi, Atk = passive.Atk, Wit = passive.Wit, Spt = passive.Spt,
        };
    }
}
