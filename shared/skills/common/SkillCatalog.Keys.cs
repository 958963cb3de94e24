/*
 * Holds the texts from which ids of buffs are built and the keys under which effects are held. A
 * family text goes into Rung or CastId, which only join strings: they check neither the family nor
 * the rank, so a wrong argument yields an id that may belong to no skill. A changed family text
 * therefore changes the id of each rung and cast skill built from it.
 */
namespace Game.Shared;

// Families of buffs, the keys their effects are held under, and the ids made from them.
public static partial class SkillCatalog
{
    /// <summary>
    /// Rung(FamPhysAtk, 2) gives "buff_atk_phys_2" and CastId(FamPhysAtk) gives "cast_atk_phys".
    /// </summary>
    public const string FamPhysAtk = "atk_phys";
    public const string FamPhysDef = "def_phys";
    public const string FamMagAtk = "atk_mag";
    public const string FamMagDef = "def_mag";
    public const string FamAccuracy = "accuracy";
    public const string FamVamp = "vamp";
    public const string FamInterrupt = "interrupt";
    public const string FamMaxHp = "hp_max";
    public const string FamMaxMp = "mp_max";
    public const string FamHpRegen = "hp_regen";
    public const string FamMpRegen = "mp_regen";
    public const string FamCritRate = "crit_rate";
    public const string FamCritDmg = "crit_dmg";
    public const string FamMagCrit = "mcrit_rate";
    public const string FamFrenzy = "frenzy";
    public const string FamCcResMag = "cc_res_mag";
    public const string FamCcResPhys = "cc_res_phys";
    public const string FamShieldDef = "shield_def";
    public const string FamShieldBlock = "shield_block";
    public const string FamMove = "spd_move";
    public const string FamCast = "spd_cast";
    public const string FamEva = "spd_eva";
    public const string FamAs = "spd_as";
    /// <summary>
    /// Rung(FamDash, 1) gives "buff_dash_1", which is none of the lettered ids such as BuffDashC,
    /// "buff_dash_c".
    /// </summary>
    public const string FamDash = "dash";

    /// <summary>
    /// These eight keys say "npc_h_", while the skill ids NpcHWard and its like say "npc_harmony_";
    /// one cannot stand in for the other.
    /// </summary>
    public const string KeyHWard = "npc_h_ward";
    public const string KeyHForce = "npc_h_force";
    public const string KeyHSwift = "npc_h_swift";
    public const string KeyHAlacrity = "npc_h_alacrity";
    public const string KeyHBulwark = "npc_h_bulwark";
    public const string KeyHMight = "npc_h_might";
    public const string KeyHFury = "npc_h_fury";
    public const string KeyHBody = "npc_h_body";

    /// <summary>
    /// The same text as the skill id BossJudgmentSkill, but declared separately, so changing one
    /// leaves the other as it was.
    /// </summary>
    public const string BossJudgmentKey = "boss_judgment";
    public const string GreatBlessingKey = "great_blessing";
    public const string MarkKey = "healer_mark";
    public const string StrikeChoiceKey = "dagger_strike_choice";

    /// <summary>The id of one rung of a buff family.</summary>
    public static string Rung(string family, int rank) => $"buff_{family}_{rank}";

    /// <summary>The id of the skill that casts a buff family.</summary>
    public static string CastId(string family) => "cast_" + family;
}
