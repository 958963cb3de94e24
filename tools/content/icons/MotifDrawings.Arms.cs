namespace Game.Content;

internal static partial class MotifDrawings
{
    public const string Arms = """
        [sword-up]
        s5 | M50 2 L41 15 L41 66 L50 66 Z
        g4 | M50 64 L26 60 L23 68 L50 74 Z
        w3 | M50 74 L45 73 L45 88 L50 88 Z
        g5 | M50 87 L43 90 L46 98 L50 98 Z

        [greatsword-up]
        s5 | M50 0 L38 14 L40 64 L50 66 Z
        a3/3 M50 20 L50 58
        g4 | M50 63 L18 56 L20 66 L50 75 Z
        w3 | M50 74 L45 73 L45 90 L50 90 Z
        g5 | M50 88 L42 92 L50 100 Z

        [dagger-up]
        s5 | M50 8 C42 20 39 38 41 58 L50 60 Z
        g4 | M50 58 L31 55 L30 64 L50 68 Z
        w3 | M50 68 L44 67 L44 86 L50 86 Z
        g5 | M50 84 L42 88 L50 95 Z

        [hammer-up]
        w3 | M50 34 L44.5 34 L44.5 92 L50 92 Z
        g4 | M50 88 L42 90 L45 98 L50 98 Z
        s5 M14 8 L80 8 L88 16 L88 24 L14 24 Z
        s3 M14 24 L88 24 L88 42 L80 50 L22 50 L14 42 Z
        s2 M70 24 L88 24 L88 42 L80 50 L70 50 Z
        g4 M38 5 L62 5 L62 53 L38 53 Z
        g2 M52 5 L62 5 L62 53 L52 53 Z

        [mace-up]
        w3 | M50 40 L45 40 L45 92 L50 92 Z
        g4 | M50 88 L43 90 L45 98 L50 98 Z
        s4 M34 4 L42 14 L30 22 Z M66 4 L58 14 L70 22 Z M22 26 L34 20 L34 34 Z M78 26 L66 20 L66 34 Z M33 48 L32 36 L44 42 Z M67 48 L68 36 L56 42 Z M50 -6 L43 10 L57 10 Z
        s5 | M50 6 L36 12 L31 27 L37 42 L50 47 Z
        s3 M50 6 L64 12 L69 27 L50 27 Z
        s2 M50 27 L69 27 L63 42 L50 47 Z
        g4 M42 46 L58 46 L58 54 L42 54 Z

        [spear-up]
        w3 | M50 28 L46.5 28 L46.5 98 L50 98 Z
        r3 | M50 32 L40 30 L36 42 L44 40 L50 46 Z
        s5 | M50 0 L38 20 L46 34 L50 34 Z

        [bow]
        s4/2.5 M30 9 L30 91
        w3/9 M32 8 C70 18 76 40 66 50 C76 60 70 82 32 92
        w5/3 M34 7 C70 17 75 38 66 48
        g4/10 M68 44 L68 56

        [arrow-up]
        w4/5 M50 24 L50 84
        s5 | M50 2 L36 28 L50 23 Z
        a4 | M50 66 L38 76 L38 96 L50 85 Z

        [staff-up]
        w3 | M50 34 L45.5 34 L46.5 98 L50 98 Z
        g4/6 M36 30 C28 16 36 4 50 3 C64 4 72 16 64 30 L50 42 L36 30
        a4 | M50 10 L41 21 L50 32 Z

        [shield]
        g4 | M50 4 C38 12 24 15 12 14 C12 52 22 80 50 98 Z
        a4 | M50 13 C40 19 29 22 20 22 C21 52 29 74 50 88 Z
        a5 | M50 13 C40 19 29 22 20 22 L21 34 L50 30 Z

        [tower]
        s5 | M50 6 L16 12 L16 70 L50 94 Z
        a3 | M50 16 L25 20 L25 66 L50 82 Z
        g5 | M50 30 L40 44 L50 66 Z

        [cracked]
        use shield 50,50 1 0
        k1 M52 2 L40 30 L54 44 L38 66 L52 98 L48 68 L66 46 L50 32 L62 6 Z

        [cuirass]
        a4 | M50 22 L37 10 L20 17 L13 40 L25 47 L28 62 L24 90 L50 95 Z
        a5 | M50 40 L30 34 L29 48 L50 56 Z
        a2 | M50 66 L28 62 L26 72 L50 77 Z
        g4/4 M37 11 C41 24 59 24 63 11

        [robe]
        a4 | M50 20 L38 8 L24 17 L8 56 L23 62 L29 46 L20 94 L50 96 Z
        g4 | M50 20 L38 8 L34 12 L46 42 L46 95 L50 96 Z
        w3 | M50 50 L29 48 L28 55 L50 58 Z

        [gauntlet]
        a4 M26 58 L24 32 L32 24 L38 30 L38 18 L47 13 L52 20 L56 14 L65 17 L67 25 L75 24 L79 32 L77 58 L70 66 L70 92 L32 92 L32 68 Z
        a2 M56 66 L70 66 L70 92 L52 92 Z
        a5 M32 68 L70 66 L70 74 L32 76 Z
        a1/3 M38 32 L38 46 M52 24 L52 44 M66 28 L66 46
        a3 M24 44 L14 52 L20 66 L40 62 L38 48 Z

        [fist]
        b4 M12 40 L20 20 L78 12 L90 26 L90 58 L76 74 L32 76 L14 62 Z
        b2 M72 74 L90 58 L90 40 L38 56 L32 76 Z
        b1/3.5 M38 20 L41 44 M56 17 L58 42 M73 15 L75 38
        b5 M12 42 L48 40 L58 52 L46 62 L16 62 Z
        a3 M30 75 L76 73 L74 96 L34 97 Z
        a5 M30 75 L76 73 L76 80 L31 82 Z

        [boots]
        a4 M28 8 L56 8 L56 56 L84 70 L90 84 L28 84 Z
        a5 M28 8 L40 8 L40 70 L28 74 Z
        a2 M26 84 L90 84 L90 93 L26 93 Z
        g4 M25 8 L59 8 L59 20 L25 20 Z

        [wingboots]
        use boots 56,56 0.82 0
        b5 M38 56 L2 28 L10 50 L4 52 L14 64 L10 68 L36 72 Z
        b3 M36 72 L10 68 L14 64 L38 62 Z

        [helmet]
        a4 | M50 8 C28 8 18 26 18 48 L20 88 L40 94 L42 58 L50 58 Z
        a5 | M50 8 C36 9 26 22 25 40 L50 36 Z
        k1 M24 48 L76 48 L74 60 L58 60 L56 90 L44 90 L42 60 L26 60 Z
        r3 M44 12 C46 -4 74 -2 84 16 C74 12 62 12 56 20 Z

        [hood]
        a3 | M50 4 C24 18 14 46 12 92 L50 96 Z
        k1 M50 24 C34 34 30 56 36 78 L50 86 L64 78 C70 56 66 34 50 24 Z
        g5 M38 54 L47 58 L40 61 Z M62 54 L53 58 L60 61 Z

        [crossed]
        use sword-up 50,50 -1 -42
        use sword-up 50,50 1 42

        [twinblades]
        use dagger-up 34,50 1.2 -30
        use dagger-up 66,50 1.2 30

        [twinarrows]
        use arrow-up 34,50 0.95 8
        use arrow-up 66,50 0.95 8

        [volley]
        use arrow-up 24,56 0.8 0
        use arrow-up 76,56 0.8 0
        use arrow-up 50,44 0.9 0

        [drawnbow]
        use bow 56,50 1 0
        w4/5 M10 50 L72 50
        s5 M98 50 L74 39 L79 50 L74 61 Z
        a4 M10 50 L2 40 L16 40 L24 50 L16 60 L2 60 Z

        [slash]
        a5 M8 78 C34 76 72 54 90 8 C88 54 62 88 20 90 Z
        a3 M20 90 C62 88 88 54 90 8 C96 56 70 96 26 94 Z

        [sword]
        use sword-up 50,50 1.16 45

        [greatsword]
        use greatsword-up 50,50 1.2 45

        [dagger]
        use dagger-up 50,50 1.2 45

        [hammer]
        use hammer-up 50,50 1.08 45

        [mace]
        use mace-up 48,52 1.12 45

        [spear]
        use spear-up 50,50 1.24 45

        [staff]
        use staff-up 50,50 1.14 45

        [arrow]
        use arrow-up 50,50 1.2 45

        """;
}
