/*
 * Holds the written music as data: which chords, tunes and plan belong to which place. Nothing is
 * played or checked here; the strings are read when Song.Play runs, where Tones turns chords and
 * notes into pitches and the plan decides who plays in which round. A spelling slip therefore
 * shows up as an exception during playing, not when this list is built. Several songs may share a
 * place, while the name tells them apart and also seeds the chance in the playing, so renaming a
 * song changes how its notes fall.
 */
namespace Game.Content;

/// <summary>The music. Towns have warm themes to come home to; the land and its depths leave room for thought.</summary>
internal static class Songs
{
    /// <summary>
    /// A new entry gives place, name, beats a minute, beats a bar and the chords, one a bar. A
    /// chord may end in nothing, m, 5, 9 or m7, and other endings throw; "E5" among the chords is E
    /// with its fifth, though in a tune it is a single note. In a plan, a name without a colon must
    /// be one that Accompany knows, and the key after a colon must be in Tunes. Without Wind a song
    /// has none, and its echo lasts 3.2 s unless EchoSeconds says otherwise.
    /// </summary>
    public static readonly Song[] All =
    [
        new("town_south", "hearthlight", 70, 3, "D G D A Bm G Em A D G D F#m G D A D")
        {
            // The beats of a tune must add up to those of the chords, because PlayTune only sums
            // lengths and drops the bar lines unread. Here 16 chords of 3 beats make 48, and the
            // tune has 16 bars of 3, such as F#4/2 A4 = 2 + 1. At 70 beats a minute a round takes
            // about 41.1 s, so felt begins the tune near 42.1 s and flute near 83.3 s, after a
            // lead of one second. One beat too many would push later notes off their chords and
            // accents off the first beat.
            Tunes = new()
            {
                ["a"] = """
                    F#4/2 A4 | B4/2 A4 | F#4/2 D4 | E4/3 | D5/2 C#5 | B4/3 | G4/2 B4 | A4/3
                    F#4/2 A4 | B4/2 D5 | A4/2 F#4 | A4/3 | B4/2 G4 | F#4/3 | E4/2 C#4 | D4/3
                    """,
            },
            Plan = ["pad harp", "pad harp bass felt:a", "pad harp bass flute:a drops"],
        },
        new("town_south", "market-morning", 64, 4, "G C G D Em C Am D G C Em D C D G G")
        {
            Tunes = new()
            {
                ["a"] = """
                    D5 B4 G4/2 | E5/2 D5 C5 | B4/3 A4 | A4/4 | G4 A4 B4/2 | C5/2 G4/2 | A4/2 C5 B4 | A4/4
                    D5 B4 G4/2 | E5/2 G5 E5 | B4/3 G4 | A4/4 | C5/2 G4/2 | A4/2 F#4/2 | G4/4 | -/4
                    """,
            },
            Plan = ["pad lute bass flute:a", "pad harp bass felt:a drops"],
        },
        new("town_middle", "walls-in-the-mist", 60, 4, "Dm C Dm G Dm F C Am F C G Am F C Dm Dm")
        {
            Tunes = new()
            {
                ["a"] = """
                    D4/2 F4 G4 | E4/3 C4 | D4/2 A4/2 | B4/3 A4 | A4/2 D5/2 | C5/2 A4/2 | G4/3 E4 | A4/4
                    F4/2 G4 A4 | G4/2 E4/2 | B4/2 G4/2 | A4/4 | A4 C5/2 A4 | G4/2 E4/2 | D4/4 | -/4
                    """,
            },
            Plan = ["pad lute bass viol:a", "pad lute bass drops flute:a"],
        },
        new("town_middle", "the-old-guard", 66, 3, "Am Am G G F F Em Em Am Am G C F G Am Am")
        {
            Tunes = new()
            {
                ["a"] = """
                    A4/3 | E5/2 C5 | D5/2 B4 | G4/3 | A4/2 C5 | F4/3 | E4/2 G4 | B4/3
                    A4/3 | E5/2 C5 | D5/3 | E5/2 G4 | A4/2 C5 | B4/2 D5 | A4/3 | -/3
                    """,
            },
            Plan = ["drone lute", "pad lute bass felt:a", "pad lute bass viol:a"],
        },
        new("town_north", "first-snow", 54, 4, "Bm G D A Bm G F#m F#m Bm G D A Em G A Bm")
        {
            Tunes = new()
            {
                ["a"] = """
                    F#5/3 D5 | D5/2 B4/2 | A4/2 D5/2 | C#5/4 | B4/2 F#5/2 | G5/2 D5/2 | C#5/4 | -/4
                    F#5/3 D5 | D5/2 G5/2 | F#5/2 D5/2 | E5/4 | G5/2 E5/2 | D5/2 B4/2 | C#5/2 A4/2 | B4/4
                    """,
            },
            Plan = ["pad drops felt:a", "pad harp bass glass:a"],
            Wind = (380, 900, 0.012f),
            EchoSeconds = 4.5f,
        },
        new("town_north", "lamps-on-the-ice", 58, 3, "D A Bm F#m G D Em A D A Bm F#m G A D D")
        {
            Tunes = new()
            {
                ["a"] = """
                    A5/2 F#5 | E5/3 | D5/2 F#5 | C#5/3 | B4/2 D5 | A4/3 | G4/2 B4 | E5/3
                    A5/2 F#5 | E5/2 C#5 | D5/2 B4 | A4/3 | B4/2 D5 | C#5/2 E5 | D5/3 | -/3
                    """,
            },
            Plan = ["pad drops", "pad harp glass:a", "pad harp bass flute:a"],
            Wind = (380, 900, 0.01f),
            EchoSeconds = 4.5f,
        },
        new("field", "open-road", 56, 4, "A E F#m D A G D D A E F#m D Bm D A A")
        {
            Tunes = new()
            {
                ["a"] = """
                    E4/2 A4/2 | B4/4 | C#5/3 A4 | F#4/4 | E4/2 A4/2 | B4/2 D5/2 | A4/4 | -/4
                    C#5/2 E5/2 | B4/4 | A4/2 C#5/2 | D5/3 A4 | B4/2 F#4/2 | A4/4 | E4/4 | -/4
                    """,
            },
            Plan = ["pad harp", "pad bass flute:a"],
            Wind = (300, 750, 0.014f),
        },
        new("field", "tall-grass", 52, 4, "D G D G Bm G A A D G Em G D A D D")
        {
            Tunes = new()
            {
                ["a"] = """
                    -/4 | D5/3 B4 | A4/4 | -/2 B4 D5 | F#5/3 D5 | B4/4 | C#5/2 E5/2 | A4/4
                    -/4 | D5/3 B4 | G4/2 B4/2 | D5/4 | A4/2 F#4/2 | E4/4 | D4/4 | -/4
                    """,
            },
            Plan = ["pad drops felt:a", "pad harp bass"],
            Wind = (300, 750, 0.014f),
        },
        new("field", "far-smoke", 54, 4, "F#m D A E F#m D Bm E F#m D A E D E F#m F#m")
        {
            Tunes = new()
            {
                ["a"] = """
                    C#5/4 | A4/2 F#4/2 | E4/4 | G#4/2 B4/2 | A4/4 | F#4/2 D5/2 | B4/4 | -/4
                    C#5/2 F#5/2 | D5/4 | C#5/2 A4/2 | B4/4 | A4/2 F#4/2 | G#4/4 | F#4/4 | -/4
                    """,
            },
            Plan = ["drone harp", "pad bass viol:a drops"],
            Wind = (280, 700, 0.016f),
        },
        new("dungeon", "under-the-roots", 46, 4, "E5 E5 F E5 Em Am F E5")
        {
            Tunes = new()
            {
                ["a"] = "-/4 | B3/3 C4 | A3/4 | -/4 | E4/3 G4 | C4/4 | A3/2 C4/2 | B3/4",
            },
            Plan = ["drone", "drone drops viol:a", "drone drops"],
            Wind = (90, 260, 0.07f),
            EchoSeconds = 6,
        },
        new("dungeon", "cold-lanterns", 44, 4, "Cm Cm G# G Cm Fm G# G")
        {
            Tunes = new()
            {
                ["a"] = "G4/4 | -/2 D#5/2 | C5/4 | B4/4 | G4/4 | G#4/2 F4/2 | D#4/4 | D4/4",
            },
            Plan = ["drone drops", "drone pad felt:a", "drone drops"],
            Wind = (80, 240, 0.07f),
            EchoSeconds = 6,
        },
    ];
}
