namespace Game.Shared;

/// <summary>
/// What a mob has on top of the stats of its level. Most fields are multipliers, so a neutral value is
/// <c>new MobMod()</c>; <c>default</c> would switch everything off.
/// </summary>
/// <param name="PierceResist">Defence against swords and duals: above 1 resists, below 1 is weak, 0 is vulnerable.</param>
/// <param name="BluntResist">The same against blunt weapons.</param>
/// <param name="BowDefResist">The same against bows.</param>
/// <param name="MagicResist">The share of magic damage taken away, or added when negative.</param>
/// <param name="Weapon">None leaves the weapon of the mob's category.</param>
/// <param name="Con">Sets the resistance to stuns and bleeding; 0 when not set.</param>
/// <param name="Spt">Sets the resistance to holds and fear; 0 when not set.</param>
/// <param name="Reward">Multiplies gold and every drop chance.</param>
public readonly record struct MobMod(
    float Hp = 1,
    float PDef = 1,
    float MDef = 1,
    float PAtk = 1,
    float MAtk = 1,
    float Evasion = 1,
    float Accuracy = 1,
    float BowResist = 0,
    float CritResist = 0,
    float PierceResist = 1,
    float BluntResist = 1,
    float BowDefResist = 1,
    float MagicResist = 0,
    float MaxMp = 1,
    float AtkSpeed = 1,
    float HpRegen = 1,
    float MpRegen = 1,
    int EvaFlat = 0,
    bool Boss = false,
    WeaponType Weapon = WeaponType.None,
    int Con = 0,
    int Spt = 0,
    float Reward = 1,
    string Name = "")
{
    public MobMod()
        : this(Hp: 1)
    {
    }

    /// <summary>What a player is told: one line for everything that is not neutral.</summary>
    public IEnumerable<string> Describe()
    {
        if (!string.IsNullOrEmpty(Name))
            yield return Name;
        if (Hp != 1)
            yield return "Max HP " + Sign(Hp);
        if (PDef != 1)
            yield return "P.Def " + Sign(PDef);
        if (MDef != 1)
            yield return "M.Def " + Sign(MDef);
        if (PAtk != 1)
            yield return "P.Atk " + Sign(PAtk);
        if (MAtk != 1)
            yield return "M.Atk " + Sign(MAtk);
        if (Evasion != 1)
            yield return "Evasion " + Sign(Evasion);
        if (Accuracy != 1)
            yield return "Accuracy " + Sign(Accuracy);
        if (PierceResist != 1)
            yield return "Sword/Dual " + ResistWord(PierceResist);
        if (BluntResist != 1)
            yield return "Blunt " + ResistWord(BluntResist);
        if (BowDefResist != 1)
            yield return "Bow " + ResistWord(BowDefResist);
        if (MagicResist > 0)
            yield return $"Magic resistant (−{MagicResist * 100:0}% magic damage taken)";
        if (MagicResist < 0)
            yield return $"Magic WEAK (+{MagicResist * -100:0}% magic damage taken)";
        if (MaxMp != 1)
            yield return "Max MP " + Sign(MaxMp);
        if (AtkSpeed != 1)
            yield return "Atk.Spd " + Sign(AtkSpeed);
        if (HpRegen != 1)
            yield return "HP Regen " + Sign(HpRegen);
        if (MpRegen != 1)
            yield return "MP Regen " + Sign(MpRegen);
        if (EvaFlat != 0)
            yield return $"Evasion {(EvaFlat > 0 ? "+" : "")}{EvaFlat}";
        if (Weapon != WeaponType.None)
            yield return "Wields: " + MobCatalog.WeaponWord(Weapon);
        if (Con != 0)
            yield return $"Stun/bleed resistance {(Con > 47 ? "high" : Con > 41 ? "average" : "low")} (CON {Con})";
        if (Spt != 0)
            yield return $"Hold/fear resistance {(Spt > 47 ? "high" : Spt > 37 ? "average" : "low")} (SPT {Spt})";
        if (Reward != 1)
            yield return "Gold and drops " + Sign(Reward);
        if (Boss)
            yield return "Raid Boss";
    }

    /// <summary>A multiplier as a change in percent.</summary>
    public static string Sign(float mult) =>
        mult >= 1 ? $"+{(mult - 1) * 100:0}%" : $"-{(1 - mult) * 100:0}%";

    public static string ResistWord(float coef) => coef switch
    {
        <= 0 => "Vulnerable",
        > 1 => $"Resist {(coef - 1) * 100:0}%",
        _ => $"Weak {(1 - coef) * 100:0}%",
    };
}
