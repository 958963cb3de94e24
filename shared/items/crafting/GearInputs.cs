namespace Game.Shared;

/// <summary>What one kind of gear is made of, by gear tier: the item levels 40, 52, 61, 76 and 80.</summary>
internal sealed record GearInputs(
    int[]? Wood = null,
    int[]? Iron = null,
    int[]? Leather = null,
    int[]? Thread = null,
    int[]? Alloy = null,
    int[]? Parts = null,
    int[]? Night = null, // Nightsilver or nightsilk.
    int[]? Bars = null,
    int[]? Essence = null,
    int[]? Mp = null)
{
    /// <summary>One row for every column of <see cref="RecipeCatalog.GearColumn"/>.</summary>
    public static GearInputs[] Table() =>
    [
        // Two-handed weapon
        new(
            Wood: [400, 800, 1200, 1600, 2000], Iron: [400, 800, 1200, 1600, 2000],
            Alloy: [10, 20, 30, 40, 50], Parts: [20, 20, 20, 20, 20], Night: [300, 200, 150, 50, 10],
            Bars: [0, 0, 0, 40, 70], Essence: [400, 800, 1200, 1600, 2000], Mp: [200, 300, 400, 700, 800]),
        // One-handed weapon
        new(
            Wood: [320, 640, 960, 1280, 1600], Iron: [320, 640, 960, 1280, 1600],
            Alloy: [8, 16, 24, 32, 40], Parts: [16, 16, 16, 16, 16], Night: [240, 160, 120, 40, 8],
            Bars: [0, 0, 0, 32, 56], Essence: [320, 640, 960, 1280, 1600], Mp: [150, 225, 300, 525, 600]),
        // Heavy body armour
        new(
            Iron: [320, 640, 960, 1280, 1600], Leather: [160, 320, 480, 640, 800],
            Alloy: [6, 12, 18, 24, 30], Parts: [12, 12, 12, 12, 12], Night: [180, 120, 90, 30, 6],
            Bars: [0, 0, 0, 24, 42], Essence: [240, 480, 720, 960, 1200], Mp: [100, 150, 200, 350, 400]),
        // Light body armour
        new(
            Leather: [320, 640, 960, 1280, 1600], Thread: [160, 320, 480, 640, 800],
            Alloy: [6, 12, 18, 24, 30], Parts: [12, 12, 12, 12, 12], Night: [180, 120, 90, 30, 6],
            Bars: [0, 0, 0, 24, 42], Essence: [240, 480, 720, 960, 1200], Mp: [100, 150, 200, 350, 400]),
        // Other body armour
        new(
            Leather: [96, 192, 288, 384, 480], Thread: [384, 768, 1152, 1536, 1920],
            Alloy: [6, 12, 18, 24, 30], Parts: [12, 12, 12, 12, 12], Night: [180, 120, 90, 30, 6],
            Bars: [0, 0, 0, 24, 42], Essence: [240, 480, 720, 960, 1200], Mp: [100, 150, 200, 350, 400]),
        // Helmet
        new(
            Iron: [160, 320, 480, 640, 800], Leather: [107, 213, 320, 427, 533], Thread: [53, 107, 160, 213, 267],
            Alloy: [4, 8, 12, 16, 20], Parts: [8, 8, 8, 8, 8], Night: [120, 80, 60, 20, 4],
            Bars: [0, 0, 0, 16, 28], Essence: [160, 320, 480, 640, 800], Mp: [75, 115, 150, 265, 300]),
        // Shield
        new(
            Iron: [267, 533, 800, 1067, 1333], Leather: [27, 53, 80, 107, 133], Thread: [27, 53, 80, 107, 133],
            Alloy: [4, 8, 12, 16, 20], Parts: [8, 8, 8, 8, 8], Night: [120, 80, 60, 20, 4],
            Bars: [0, 0, 0, 16, 28], Essence: [160, 320, 480, 640, 800], Mp: [75, 115, 150, 265, 300]),
        // Gloves
        new(
            Iron: [80, 160, 240, 320, 400], Leather: [40, 80, 120, 160, 200], Thread: [40, 80, 120, 160, 200],
            Alloy: [2, 4, 6, 8, 10], Parts: [4, 4, 4, 4, 4], Night: [60, 40, 30, 10, 2],
            Bars: [0, 0, 0, 8, 14], Essence: [80, 160, 240, 320, 400], Mp: [50, 75, 100, 175, 200]),
        // Boots
        new(
            Iron: [80, 160, 240, 320, 400], Leather: [40, 80, 120, 160, 200], Thread: [40, 80, 120, 160, 200],
            Alloy: [2, 4, 6, 8, 10], Parts: [4, 4, 4, 4, 4], Night: [60, 40, 30, 10, 2],
            Bars: [0, 0, 0, 8, 14], Essence: [80, 160, 240, 320, 400], Mp: [50, 75, 100, 175, 200]),
        // Necklace
        new(
            Thread: [320, 640, 960, 1280, 1600],
            Alloy: [4, 8, 12, 16, 20], Parts: [8, 8, 8, 8, 8], Night: [120, 80, 60, 20, 4],
            Bars: [0, 0, 0, 16, 28], Essence: [160, 320, 480, 640, 800], Mp: [75, 115, 150, 265, 300]),
        // Earring
        new(
            Iron: [240, 480, 720, 960, 1200],
            Alloy: [3, 6, 9, 12, 15], Parts: [6, 6, 6, 6, 6], Night: [90, 60, 45, 15, 3],
            Bars: [0, 0, 0, 12, 21], Essence: [120, 240, 360, 480, 600], Mp: [50, 75, 100, 175, 200]),
        // Ring
        new(
            Iron: [80, 160, 240, 320, 400],
            Alloy: [1, 2, 3, 4, 5], Parts: [2, 2, 2, 2, 2], Night: [30, 20, 15, 5, 1],
            Bars: [0, 0, 0, 4, 7], Essence: [40, 80, 120, 160, 200], Mp: [25, 40, 50, 90, 100]),
    ];
}
