/*
 * Turns the lines of the shelf file into price ladders for NpcBuffShelf, which calls Parse. Each
 * line goes through ReadRow, which either files a rung under its blessing or notes a problem; the
 * ladder and blessing checks then run over the collected rows. Problems gather in one list, and a
 * single entry is enough to make Parse throw, so no partly valid shelf gets out. An instance holds
 * the state of one parse.
 */
using static Game.Shared.NpcBuffShelf;

namespace Game.Shared;

/// <summary>Reads the rows of the NPC buffer's shelf. All that is wrong with them is told at once.</summary>
internal sealed class NpcBuffShelfFile
{
    private const string Header = "SHELF_ID";
    /// <summary>
    /// A minimum: cells after the fifth are ignored.
    /// </summary>
    private const int Columns = 5;

    /// <summary>
    /// Keeps blessings in the order they first appear, which becomes the shelf's Order. The line
    /// numbers serve the messages only and are dropped from the result.
    /// </summary>
    private readonly OrderedDictionary<string, List<(int Line, ShelfRung Rung)>> ladders = [];
    private readonly List<string> problems = [];

    /// <exception cref="InvalidOperationException">The file cannot be used.</exception>
    public static (IReadOnlyDictionary<string, ShelfRung[]> Shelf, string[] Order) Parse(string[] lines, string path)
    {
        var file = new NpcBuffShelfFile();
        for (var i = 0; i < lines.Length; i++)
            file.ReadRow(lines[i].Trim(), i + 1);
        // Has to wait until the last row is read, since rows of one blessing need not stand next
        // to each other.
        file.CheckLadders();
        file.CheckBlessings();
        if (file.problems.Count > 0)
            throw new InvalidOperationException(
                $"The NPC buffer's shelf file is not usable ({path}):\n  {string.Join("\n  ", file.problems)}");
        // The order is returned separately because a plain dictionary does not promise to keep it.
        return (file.ladders.ToDictionary(ladder => ladder.Key, ladder => ladder.Value.Select(row => row.Rung).ToArray()), [.. file.ladders.Keys]);
    }

    private void ReadRow(string row, int line)
    {
        var cells = row.Split(',', StringSplitOptions.TrimEntries);
        // Splitting an empty row still gives one empty cell, so cells[0] exists, and the test for
        // "" must come before row[0]. The header is skipped wherever it appears.
        if (row == "" || row[0] == '#' || cells[0].Equals(Header, StringComparison.OrdinalIgnoreCase))
            return;
        if (cells.Length < Columns)
        {
            problems.Add($"line {line}: {cells.Length} column(s), expected {Columns} (SHELF_ID,MIN_LEVEL,RUNG_SKILL_ID,RUNG_LEVEL,PRICE)");
            return;
        }

        var (shelfId, rungId) = (cells[0], cells[2]);
        // The chain stops at the first bad cell, and such a row joins no ladder. If it was a
        // blessing's only row, a required blessing is also reported as missing later.
        if (shelfId == "" || rungId == "")
            problems.Add($"line {line}: SHELF_ID and RUNG_SKILL_ID cannot be blank");
        else if (!int.TryParse(cells[1], out var minLevel) || minLevel < 1)
            problems.Add($"line {line}: MIN_LEVEL '{cells[1]}' is not a level");
        else if (!int.TryParse(cells[3], out var rungLevel) || rungLevel < 1)
            problems.Add($"line {line}: RUNG_LEVEL '{cells[3]}' is not a level");
        else if (!long.TryParse(cells[4], out var price) || price < 0)
            problems.Add($"line {line}: PRICE '{cells[4]}' is not a price");
        else
        {
            CheckLetters("SHELF_ID", shelfId, line);
            CheckLetters("RUNG_SKILL_ID", rungId, line);
            // A row with an unknown skill or too high a level is still added below, so the ladder
            // checks can report on it as well.
            if (SkillCatalog.Get(rungId) is not { } skill)
                problems.Add($"line {line}: RUNG_SKILL_ID '{rungId}' is not a skill");
            else if (rungLevel > skill.MaxLevel)
                problems.Add($"line {line}: '{rungId}' has {skill.MaxLevel} level(s); RUNG_LEVEL {rungLevel} does not exist");
            if (!ladders.TryGetValue(shelfId, out var ladder))
                ladders[shelfId] = ladder = [];
            ladder.Add((line, new(minLevel, rungId, rungLevel, price)));
        }
    }

    private void CheckLetters(string column, string id, int line)
    {
        if (id.Any(letter => !char.IsAscii(letter)))
            problems.Add($"line {line}: {column} '{id}' has a non-ASCII character in it "
                + "(a Cyrillic letter that looks Latin is the usual cause)");
    }

    /// <summary>
    /// NpcBuffShelf counts the rungs with MinLevel up to the player's level and takes the one at
    /// count - 1, which is right only if levels climb. With rungs at 10, 20 and 30, level 25 counts
    /// two and gets the rung of 20. Equal levels are refused; equal prices pass.
    /// </summary>
    private void CheckLadders()
    {
        foreach (var (id, ladder) in ladders)
            for (var i = 1; i < ladder.Count; i++)
            {
                var (line, rung) = ladder[i];
                var before = ladder[i - 1].Rung;
                if (rung.MinLevel <= before.MinLevel)
                    problems.Add($"line {line}: '{id}' rung {i + 1} unlocks at {rung.MinLevel}, which is not above rung {i}'s "
                        + $"{before.MinLevel} (rows of one blessing must climb)");
                if (rung.Price < before.Price)
                    problems.Add($"line {line}: '{id}' rung {i + 1} costs {rung.Price:N0}, less than rung {i}'s "
                        + $"{before.Price:N0} — a ladder's price never falls");
            }
    }

    /// <summary>
    /// Compares the file with the catalogue in both directions: no unknown blessing may appear, and
    /// none of the three sets may lack one. A blessing missing from two sets is reported once for
    /// each.
    /// </summary>
    private void CheckBlessings()
    {
        foreach (var id in ladders.Keys.Except(SkillCatalog.NpcShelfCatalogue))
            problems.Add($"SHELF_ID '{id}' is not one of the game's blessings (SkillCatalog.NpcShelfCatalogue lists them) — check the spelling");
        Require("the free eight", SkillCatalog.FreeNpcBuffSet);
        Require("the Mage preset", SkillCatalog.MageBuffSet);
        Require("the Fighter preset", SkillCatalog.FighterBuffSet);
        foreach (var id in SkillCatalog.FreeNpcBuffSet)
            if (ladders.TryGetValue(id, out var ladder) && ladder.Exists(row => row.Rung.Price != 0))
                problems.Add($"'{id}' is one of the free eight but is priced in the file");

        void Require(string set, IReadOnlyList<string> ids)
        {
            foreach (var id in ids)
                if (!ladders.ContainsKey(id))
                    problems.Add($"'{id}' is in {set} but has no row in the file");
        }
    }
}
