using Game.Shared;

namespace Game.Server;

internal sealed partial class Bonuses
{
    /// <summary>What a running effect changes beside its magnitudes.</summary>
    /// <param name="whole">Of which the effect is one part. Its own numbers, where it has any, stand in place of the part's.</param>
    public void Add(SkillDef skill, int level, SkillDef? whole, int wholeLevel)
    {
        float Better(Func<SkillDef, int, float> share) =>
            share(skill, level) is not 0 and var own && whole != null && share(whole, wholeLevel) is not 0 and var better ? better : share(skill, level);

        PhysicalDamage *= skill.PhysDamageMult;
        MagicDamage *= skill.MagicDamageMult;
        BlowRate *= 1 + skill.BlowRatePctAt(level);
        BowRange += skill.BuffBowRange;
        Mastery = Times(Mastery, skill.MasteryMult);

        PhysicalResist += skill.PhysicalResistPctAt(level);
        SkillEvade += skill.SkillEvadeChanceAt(level);
        SkillReflectChance += skill.PhysSkillReflectChance;
        SkillReflectShare = MathF.Max(SkillReflectShare, skill.PhysSkillReflectPct);
        MagicCritRateResist += skill.MagicCritRateDebuffAt(level);
        MagicAccuracy += skill.MagicAccuracyAt(level);
        ResistPhysical += Better((def, at) => def.CcResistPhysicalAt(at));
        ResistMagical += Better((def, at) => def.CcResistMagicalAt(at));
        ReflectPhysical += skill.DebuffReflectChance;
        ReflectMagical += skill.DebuffReflectChance;

        PhysicalMpCost = Cut(PhysicalMpCost, Better((def, at) => def.PhysMpCostPctAt(at)));
        MagicMpCost = Cut(MagicMpCost, Better((def, at) => def.MagicMpCostPctAt(at)));
        PhysicalCooldown = Cut(PhysicalCooldown, skill.PhysCooldownPctAt(level));
        MagicCooldown = Cut(MagicCooldown, skill.MagicCooldownPctAt(level));
        CastTime = Cut(CastTime, skill.CastTimePctAt(level));

        HealPowerFlat += skill.HealPowerFlatAt(level);
        HealPowerPct = StatTotals.Mul(HealPowerPct, skill.HealPowerPctAt(level));
        HealReceivedPct = StatTotals.Mul(HealReceivedPct, skill.HealReceivedPctAt(level));

        MagicCritRatePct = StatTotals.Mul(MagicCritRatePct, -skill.MagicCritRatePenaltyAt(level));
        Add(new StatMods
        {
            CritRatePct = -skill.CritRatePenaltyAt(level), CritDamagePct = -skill.CritDamagePenaltyAt(level),
            MagicCritDamage = skill.MagicCritDamageAt(level) - skill.MagicCritDamageDebuffAt(level),
            RestoreMpPct = skill.MpReceivedPct, MoveSpeedPct = -skill.MoveSpeedPenaltyPctAt(level),
        });
        Add(skill.RewardsAt(level));
    }

    public void Add(EffectMagnitude magnitude)
    {
        var share = magnitude.Mode == ModifierMode.Percent ? magnitude.Value : 0;
        var flat = magnitude.Mode == ModifierMode.Flat ? magnitude.Value : 0;
        switch (magnitude.Effect)
        {
            case SkillEffect.BuffPveSkillDamage:
                AgainstMobs += new DamageShares(share, 0, 0);
                break;
            case SkillEffect.BuffPveMagicDamage:
                AgainstMobs += new DamageShares(0, share, 0);
                break;
            case SkillEffect.BuffPveBasicDamage:
                AgainstMobs += new DamageShares(0, 0, share);
                break;
            case SkillEffect.BuffPvpSkillDamage:
                AgainstPlayers += new DamageShares(share, 0, 0);
                break;
            case SkillEffect.BuffPvpMagicDamage:
                AgainstPlayers += new DamageShares(0, share, 0);
                break;
            case SkillEffect.BuffPvpBasicDamage:
                AgainstPlayers += new DamageShares(0, 0, share);
                break;
            case SkillEffect.BuffMagicCritRate:
                MagicCritRatePct = StatTotals.Mul(MagicCritRatePct, share);
                Add(new StatMods { MagicCritRate = flat });
                break;
            case SkillEffect.BuffBlockChance:
                BlockChancePct = StatTotals.Mul(BlockChancePct, share);
                break;
            case SkillEffect.BuffMagicEvasion:
                MagicEvasion += flat;
                break;
            case SkillEffect.BuffInterruptPower:
                InterruptPower += flat;
                break;
            case SkillEffect.BuffCancelResist:
                CancelResist += share;
                break;
            case SkillEffect.BuffCooldown:
                PhysicalCooldown = Cut(PhysicalCooldown, share);
                MagicCooldown = Cut(MagicCooldown, share);
                break;
            case SkillEffect.DebuffHealRecv:
                HealReceivedPct = StatTotals.Mul(HealReceivedPct, -share);
                break;
            default:
                Add(ToMods(magnitude.Effect, share, flat));
                break;
        }
    }

    private void Add(RewardRates rates)
    {
        Rewards = new(
            Rewards.Exp + rates.Exp, Rewards.Sp + rates.Sp, Rewards.Gold + rates.Gold, Rewards.Drop + rates.Drop,
            Rewards.StopsExpSp || rates.StopsExpSp, Rewards.StopsGoldDrop || rates.StopsGoldDrop);
    }

    private static StatMods ToMods(SkillEffect effect, float share, float flat) => effect switch
    {
        SkillEffect.BuffAtk => new() { PAtk = flat, PAtkPct = share, MAtk = flat, MAtkPct = share },
        SkillEffect.BuffPhysAtk => new() { PAtk = flat, PAtkPct = share },
        SkillEffect.BuffMagAtk => new() { MAtk = flat, MAtkPct = share },
        SkillEffect.BuffDef => new() { PDef = flat, PDefPct = share },
        SkillEffect.BuffMagicDef => new() { MDef = flat, MDefPct = share },
        SkillEffect.BuffMoveSpeed => new() { MoveSpeed = flat, MoveSpeedPct = share },
        SkillEffect.BuffAtkSpeed => new() { AtkSpeedPct = share },
        SkillEffect.BuffCastSpeed => new() { CastSpeedPct = share },
        SkillEffect.BuffEvasion => new() { Evasion = flat, EvasionPct = share },
        SkillEffect.BuffAccuracy => new() { Accuracy = flat, AccuracyPct = share },
        SkillEffect.BuffHp => new() { MaxHp = flat, MaxHpPct = share },
        SkillEffect.BuffMp => new() { MaxMp = flat, MaxMpPct = share },
        SkillEffect.BuffHpRegen => new() { HpRegen = flat, HpRegenPct = share },
        SkillEffect.BuffMpRegen => new() { MpRegen = flat, MpRegenPct = share },
        // A whole number means points of a hundred.
        SkillEffect.BuffCritRate => new() { CritRate = flat >= 1 ? flat / 100 : flat, CritRatePct = share },
        SkillEffect.BuffCritDamage => new() { CritDamage = flat, CritDamagePct = share },
        SkillEffect.BuffCritRateResist => new() { CritRateResist = share + flat },
        SkillEffect.BuffCritDmgResist => new() { CritDmgResist = share + flat },
        SkillEffect.BuffBowResist => new() { BowResist = share + flat },
        SkillEffect.BuffMagicResist => new() { MagicResist = share + flat },
        SkillEffect.BuffInterruptResist => new() { InterruptResist = share + flat },
        SkillEffect.BuffMeleeVamp => new() { MeleeVamp = share + flat },
        SkillEffect.BuffSpellVamp => new() { SpellVamp = share + flat },
        SkillEffect.BuffShieldDef => new() { BlockReductionPct = share },
        SkillEffect.BuffReflect => new() { Reflect = share + flat },
        SkillEffect.DebuffDef => new() { PDefPct = -share },
        SkillEffect.DebuffAtk => new() { PAtkPct = -share, MAtkPct = -share },
        SkillEffect.DebuffAtkSpeed => new() { AtkSpeedPct = -share },
        SkillEffect.DebuffCastSpeed => new() { CastSpeedPct = -share },
        SkillEffect.Slow => new() { MoveSpeedPct = -share },
        _ => default,
    };
}
