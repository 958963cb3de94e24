/*
 * Turns a table of rungs into a passive SkillDef, so that a skill can be written as rows of values
 * and prices. Ladder builds the common part, with one SkillLevel per row; PlainLadder stores the
 * effect in the levels themselves, while ArmorLadder and WeaponLadder copy that result and add one
 * profile per row. Levels and profiles come from the same array in the same order, so index i
 * means the same rung in both. The rows must not be empty, because the skill's own SP price is
 * read from the first one.
 */
namespace Game.Shared;

// Passives whose rungs are rows of a table.
internal static class PassiveLadders
{
    /// <summary>One rung: its values, its price, and its text where the ladder's own does not fit.</summary>
    internal readonly record struct LadderRow(
        float Value, float Second, float Third, int SpCost, int GoldCost = 0, string? Text = null)
    {
        /// <summary>
        /// Lets a row with one value leave out Second and Third, which become 0: new(113,
        /// 2_380_000, 1_000_000) is value 113, then SP, then gold.
        /// </summary>
        public LadderRow(float value, int spCost, int goldCost = 0, string? text = null)
            : this(value, 0, 0, spCost, goldCost, text)
        {
        }

        /// <summary>
        /// For rows with two values. Gold and text are required here, so a row of three plain
        /// numbers still binds to the shorter constructor as value, SP, gold.
        /// </summary>
        public LadderRow(float value, float second, int spCost, int goldCost, string text)
            : this(value, second, 0, spCost, goldCost, text)
        {
        }

        /// <summary>What this rung needs in hand where the ladder names nothing.</summary>
        public WeaponType Weapon { get; init; }
        public WeaponHands Hands { get; init; }
    }

    internal static SkillDef ArmorLadder(string id, string name, BaseClass baseClass, string description,
        Func<LadderRow, StatMods> make, LadderRow[] rows, ArmorWeights armor = ArmorWeights.Any, string text = "") =>
        Ladder(id, name, baseClass, description, text, rows) with
        {
            ArmorMasteryLevels = Array.ConvertAll(rows, row =>
            {
                // The effect is computed once per rung and copied to the weights in the armor
                // flags; the others keep empty modifiers and so give nothing.
                var mods = make(row);
                return new ArmorMasteryProfile
                {
                    Robe = armor.HasFlag(ArmorWeights.Robe) ? mods : default,
                    Light = armor.HasFlag(ArmorWeights.Light) ? mods : default,
                    Heavy = armor.HasFlag(ArmorWeights.Heavy) ? mods : default,
                    None = armor.HasFlag(ArmorWeights.Bare) ? mods : default,
                };
            }),
        };

    internal static SkillDef WeaponLadder(string id, string name, BaseClass baseClass, string description,
        Func<LadderRow, PassiveEffect> make, LadderRow[] rows, WeaponType weapon = WeaponType.None,
        WeaponHands hands = WeaponHands.Any, bool payHighestGatedRung = false, string text = "") =>
        Ladder(id, name, baseClass, description, text, rows) with
        {
            PayHighestGatedRung = payHighestGatedRung,
            WeaponMasteryLevels = Array.ConvertAll(rows, row =>
            {
                var effect = make(row);
                // The ladder's need and the row's are joined as flags, so a row can add to the
                // ladder's choice but not narrow it. Other is paid only when the result is None.
                var needed = weapon | row.Weapon;
                return new WeaponMasteryProfile
                {
                    Sword = effect, Dual = effect, Bow = effect, Blunt = effect,
                    Other = needed == WeaponType.None ? effect : default,
                    RequiredWeapon = needed, RequiredHands = hands | row.Hands,
                };
            }),
        };

    internal static SkillDef PlainLadder(string id, string name, BaseClass baseClass, string description,
        Func<LadderRow, PassiveEffect> make, LadderRow[] rows, string text = "") =>
        Ladder(id, name, baseClass, description, text, rows, make);

    /// <summary>
    /// A row's own text wins; otherwise {0} in the ladder's text is filled with Value alone, so
    /// Second and Third can't appear there. Without make, Passive stays null.
    /// </summary>
    private static SkillDef Ladder(string id, string name, BaseClass baseClass, string description, string text, LadderRow[] rows,
        Func<LadderRow, PassiveEffect>? make = null) => new(id, name, baseClass, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = rows[0].SpCost, Description = description,
            Levels = Array.ConvertAll(rows, row => new SkillLevel
            {
                SpCost = row.SpCost, GoldCost = row.GoldCost, Passive = make?.Invoke(row),
                Description = row.Text ?? string.Format(text, row.Value),
            }),
        };
}
