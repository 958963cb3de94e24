namespace Game.Shared;

// Numbers that several lines of fighters share, rung by rung; a 4 marks the fourth class.
internal static class FighterNumbers
{
    internal static readonly int[] StrikeMp = [36, 40, 43, 45, 47, 50, 55, 56, 58, 62, 65, 68, 70, 75, 78];
    internal static readonly int[] StrikeMp4 = [80, 82, 84, 86, 88, 90, 92, 95, 98, 100, 102, 104, 106, 108, 110];
    internal static readonly int[] HeavyMp4 = [100, 102, 104, 106, 108, 110, 112, 115, 118, 120, 122, 124, 126, 128, 130];
    internal static readonly int[] EightRungMp4 = [80, 84, 88, 92, 98, 102, 106, 110];

    internal static readonly int[] SlashPower4 =
        [4500, 4600, 4700, 4800, 4900, 5050, 5200, 5350, 5500, 5650, 5800, 5950, 6100, 6300, 6500];
    internal static readonly int[] DoublePower =
        [1000, 1300, 1600, 1900, 2100, 2400, 2700, 3000, 3300, 3600, 3900, 4100, 4400, 4700, 5000];
    internal static readonly int[] DoublePower4 =
        [5200, 5400, 5600, 5800, 6000, 6200, 6400, 6600, 6800, 7000, 7200, 7400, 7600, 7800, 8000];

    // What slashes and shouts take from their victims: the human's, the demon's and the elf's.
    internal static readonly float[] DefenceCut =
        [0.1f, 0.13f, 0.16f, 0.19f, 0.21f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f, 0.23f];
    internal static readonly float[] AttackCut =
        [0.05f, 0.05f, 0.05f, 0.05f, 0.05f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f];
    internal static readonly float[] SpeedCut =
        [0.1f, 0.12f, 0.14f, 0.16f, 0.18f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f, 0.2f];

    // Prices of third-class ladders with eight rungs.
    internal static readonly int[] EightRungSp = [28000, 40000, 74000, 88000, 170000, 280000, 390000, 880000];
}
