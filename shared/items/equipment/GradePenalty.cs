namespace Game.Shared;

/// <summary>
/// The scale of grades, F to S in steps 0 to 6, on which both items and characters stand. Gear above the grade of its
/// wearer is weakened.
/// </summary>
public static class GradePenalty
{
    // The first level of each step, and its name.
    public static readonly int[] GradeLevels = [1, 20, 40, 52, 61, 76, 80];
    public static readonly string[] GradeNames = ["F", "E", "D", "C", "B", "A", "S"];

    // Indexed by the steps between the gear and its wearer.
    public static readonly float[] GapFactors = [1, 0.5f, 0.4f, 0.3f, 0.2f, 0.1f];

    public static int StepForLevel(int level)
    {
        var step = GradeLevels.Length - 1;
        while (step > 0 && level < GradeLevels[step])
            step--;
        return step;
    }

    // The legacy grades skipped D and C, so their letters do not match the names of the steps.
    public static int LegacyGradeLevel(ItemGrade grade) => grade switch
    {
        ItemGrade.E => 20,
        ItemGrade.B => 40,
        ItemGrade.A => 52,
        ItemGrade.S => 61,
        _ => 1,
    };

    public static int ItemGradeLevel(ItemDef def) => def.ItemLevel > 0 ? def.ItemLevel : LegacyGradeLevel(def.Grade);

    /// <summary>How many steps the item is above its wearer.</summary>
    public static int Gap(ItemDef def, int level, int gradeLevelBonus = 0) =>
        Math.Max(0, StepForLevel(ItemGradeLevel(def)) - StepForLevel(level + gradeLevelBonus));

    public static float Factor(ItemDef def, int level, int gradeLevelBonus = 0) =>
        FactorForGap(Gap(def, level, gradeLevelBonus));

    public static float FactorForGap(int gap) => GapFactors[Math.Clamp(gap, 0, GapFactors.Length - 1)];

    public static string GradeNameOf(ItemDef def) => GradeNames[StepForLevel(ItemGradeLevel(def))];
}
