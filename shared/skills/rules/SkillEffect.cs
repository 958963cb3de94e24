namespace Game.Shared;

/// <summary>
/// What a skill does and which stats it changes. A magnitude may be negative, so a Buff flag can carry a penalty
/// too.
/// </summary>
[Flags]
public enum SkillEffect : long
{
    None = 0,
    PhysicalDamage = 1L << 0, // Deals physical damage.
    MagicDamage = 1L << 1, // Deals magic damage.
    Heal = 1L << 2, // Restores HP at once.
    BuffAtk = 1L << 3,
    BuffDef = 1L << 4,
    BuffMoveSpeed = 1L << 5,
    BuffAtkSpeed = 1L << 6,
    BuffCastSpeed = 1L << 7,
    BuffEvasion = 1L << 8,
    BuffHp = 1L << 9,
    BuffMp = 1L << 10,
    DebuffDef = 1L << 11, // Lowers the target's defence.
    BuffBlockChance = 1L << 12,
    BuffShieldDef = 1L << 13,
    Cleanse = 1L << 14, // Removes harmful effects.
    DebuffHealRecv = 1L << 15, // Lowers the HP (and, for burns, MP) the target receives from healing.
    Root = 1L << 16, // Holds the target in place; it can still act.
    Detaunt = 1L << 17, // Sheds the caster's threat from nearby enemies.
    BuffMagicDef = 1L << 18,
    BuffHpRegen = 1L << 19,
    BuffMpRegen = 1L << 20,
    HealOverTime = 1L << 21, // Heals every second for the duration.
    BuffPhysAtk = 1L << 22,
    BuffMagAtk = 1L << 23,
    BuffAccuracy = 1L << 24,
    BuffCritRate = 1L << 25,
    BuffMagicCritRate = 1L << 26,
    BuffCritDamage = 1L << 27,
    BuffCritDmgResist = 1L << 28,
    BuffCritRateResist = 1L << 29,
    BuffBowResist = 1L << 30,
    BuffMagicResist = 1L << 31,
    BuffMagicEvasion = 1L << 32, // Spells cast at the bearer fail more often.
    BuffInterruptPower = 1L << 33,
    BuffInterruptResist = 1L << 34,
    BuffMeleeVamp = 1L << 35, // Heals the bearer by a share of melee damage dealt.
    BuffSpellVamp = 1L << 36, // Heals the bearer by a share of spell damage dealt.
    BuffCooldown = 1L << 37,
    RestoreMp = 1L << 38, // Restores MP.
    Slow = 1L << 39, // Lowers the target's move speed.
    Stun = 1L << 40, // The target cannot act.
    Fear = 1L << 41, // The target cannot act and runs uncontrolled.
    BuffPveSkillDamage = 1L << 42,
    BuffPveMagicDamage = 1L << 43,
    BuffPveBasicDamage = 1L << 44,
    BuffPvpSkillDamage = 1L << 45,
    BuffPvpMagicDamage = 1L << 46,
    BuffPvpBasicDamage = 1L << 47,
    Bleed = 1L << 48, // Damage over time.
    Poison = 1L << 49,
    Venom = 1L << 50,
    Cancel = 1L << 51, // Removes the target's buffs.
    Shield = 1L << 52, // A barrier that absorbs damage before HP is hit.
    ManaShield = 1L << 53, // Diverts a share of incoming damage to MP.
    LethalSave = 1L << 54, // The next blow that would kill leaves the bearer alive.
    BuffCancelResist = 1L << 55,
    Taunt = 1L << 56, // Turns the target onto the caster (threat).
    Blink = 1L << 57, // Teleports the caster.
    Knockback = 1L << 58, // Pushes the target back.
    DebuffAtk = 1L << 59, // Lowers the target's physical and magic attack.
    DebuffAtkSpeed = 1L << 60, // Lowers the target's attack speed.
    DebuffCastSpeed = 1L << 61, // Lowers the target's cast speed.
    BuffReflect = 1L << 62, // Reflects basic-attack damage, debuffs and physical skills back at their source.

    AnyDamage = PhysicalDamage | MagicDamage,
    AnyBuff = BuffAtk | BuffDef | BuffMoveSpeed | BuffAtkSpeed | BuffCastSpeed | BuffEvasion | BuffHp | BuffMp
        | BuffBlockChance | BuffShieldDef | BuffMagicDef | BuffHpRegen | BuffMpRegen | BuffPhysAtk | BuffMagAtk
        | BuffAccuracy | BuffCritRate | BuffMagicCritRate | BuffCritDamage | BuffCritDmgResist
        | BuffCritRateResist | BuffBowResist | BuffMagicResist | BuffMagicEvasion | BuffInterruptPower
        | BuffInterruptResist | BuffMeleeVamp | BuffSpellVamp | BuffCooldown | BuffPveSkillDamage
        | BuffPveMagicDamage | BuffPveBasicDamage | BuffPvpSkillDamage | BuffPvpMagicDamage | BuffPvpBasicDamage
        | BuffCancelResist | BuffReflect | HealOverTime | Shield | ManaShield | LethalSave,
    AnyDot = Bleed | Poison | Venom,
    ControlCc = Root | Slow | Stun | Fear,
    ContestCc = ControlCc | AnyDot,
    AnyDebuff = ContestCc | DebuffDef | DebuffHealRecv | DebuffAtk | DebuffAtkSpeed | DebuffCastSpeed,
}
