/*
 * Builds the catalogue entry for the fighter passive Final Stand, with five rungs that each pair a
 * price with a text. All hands the entry out in an array, and FinalStandDef makes it anew on each
 * call. The bonuses appear only as words, so editing a percentage here changes what the player
 * reads and not what combat does.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class Warrior3rdSkills
{
    internal static SkillDef[] All() => [FinalStandDef()];

    // The HP bands are a rule of combat; here stand only their prices and texts.
    private static SkillDef FinalStandDef()
    {
        // SpCost repeats the SP of the first rung, so the two 28000s have to change together.
        return new(FinalStand, "Final Stand", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 28000,
            Description = "Passive. The worse it is going, the harder you swing: below 75%, below 50% and below 25% HP each raise "
                + "your P.Atk — and, deeper down, your accuracy.",
            Levels =
            [
                Rung((28000, 0), "Below 75% HP +5% P.Atk; below 50% +10%; below 25% +20% and +2 accuracy."),
                Rung((74000, 0), "Below 75% HP +7% P.Atk; below 50% +15% and +2 accuracy; "
                    + "below 25% +25% and +4 accuracy."),
                Rung((120000, 0), "Below 75% HP +10% P.Atk and +2 accuracy; below 50% +20% and +4 accuracy; "
                    + "below 25% +30% and +8 accuracy."),
                Rung(F4(4, 1), "Below 75% HP +15% P.Atk and +3 accuracy; below 50% +25% and +6 accuracy; "
                    + "below 25% +35% and +9 accuracy."),
                Rung(F4(14, 1), "Below 75% HP +20% P.Atk and +4 accuracy; below 50% +30% and +7 accuracy; "
                    + "below 25% +40% and +10 accuracy."),
            ],
        };

        // Price is one tuple, so a literal such as (28000, 0) and the result of F4 both fit it.
        static SkillLevel Rung((int Sp, int Gold) price, string description) =>
            new() { SpCost = price.Sp, GoldCost = price.Gold, Description = description };
    }
}
