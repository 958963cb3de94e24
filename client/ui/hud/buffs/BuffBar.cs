/*
 * Lays out the player's effects in rows of squares, with a button per group that cycles between
 * all, one row and none. Refresh runs on each update but works only when the buffs, the loaded
 * icons or a group's stage have changed. It merges the buffs into views, sorts them into debuffs
 * and groups, and lays these out downwards, passing on the y reached and the number of squares
 * used. Squares are kept and refilled in order, so a square stands for a position and not for a
 * certain effect.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The player's own effects: debuffs first, then four groups that can be shortened to a row or hidden. The times are those
/// of the last update.
/// </summary>
internal sealed class BuffBar : Element
{
    private const int PerRow = 6, Limit = GameConstants.MaxBuffSlots;
    private const float Step = 47, RowStep = 50, Left = 12, Top = -148, ButtonLeft = 294;

    private static readonly Color Free = new(0.88f, 0.9f, 0.94f), Filling = new(1, 0.83f, 0.36f), Full = new(1, 0.45f, 0.4f);

    private readonly SkillState skills;
    private readonly SkillCommands skillCommands;
    private readonly IconLibrary icons;
    private readonly BuffPopup popup;
    /// <summary>
    /// Grows as needed and does not shrink; squares beyond those in use are hidden.
    /// </summary>
    private readonly List<BuffSquare> squares = [];
    private readonly Group[] groups = new Group[4];
    private Seen<(BuffDto[] Buffs, int Icons, int Stages)> seen;
    /// <summary>
    /// Counts the clicks on group buttons. Without it in the key, Refresh would not notice a new
    /// stage, since the buffs stay the same.
    /// </summary>
    private int stageChanges;

    // In the order of the groups.
    private enum Kind { Counted, Consumable, Item, Other }

    private sealed class Group(Button button)
    {
        public Button Button => button;
        public List<BuffView> Buffs { get; } = [];

        /// <summary>0 shows all, 1 the first row, 2 none.</summary>
        public int Stage { get; set; }
    }

    public BuffBar(SkillState skills, SkillCommands skillCommands, IconLibrary icons, BuffPopup popup) : base("BuffBar")
    {
        (this.skills, this.skillCommands, this.icons, this.popup) = (skills, skillCommands, icons, popup);
        this.Place(Anchor.TopLeft, new(Left, Top), new(360, 220));
        for (var i = 0; i < groups.Length; i++)
        {
            // A copy for each pass. The lambda would otherwise share the loop variable, which is
            // past the end of the array by the time of a click.
            var kind = i;
            groups[i] = new Group(UiKit.TextButton(this, "", () => Cycle(groups[kind]), 13).Size(58, 24));
        }
        Updated += Refresh;
    }

    /// <summary>How high all that is shown is at full size.</summary>
    public float ContentHeight { get; private set; }

    private void Cycle(Group group)
    {
        group.Stage = (group.Stage + 1) % 3;
        stageChanges++;
    }

    private void Refresh()
    {
        if (!seen.Changed((skills.Buffs, icons.Revision, stageChanges)))
            return;
        var views = BuffView.Merge(skills.Buffs);
        foreach (var group in groups)
            group.Buffs.Clear();
        var debuffs = new List<BuffView>();
        foreach (var view in views)
            (view.IsAmongDebuffs ? debuffs : groups[(int)KindOf(view)].Buffs).Add(view);

        // Index of the next free square, carried through all rows so that no square is given out
        // twice.
        var used = 0;
        // Debuffs are shown in full and have no button, so they cannot be folded away.
        var y = LayRow(debuffs, ref used, 0, debuffs.Count);
        // Counted over all views, so a debuff that takes a place is included although it does not
        // stand in the first group.
        var counted = views.Count(view => view.Counts);
        for (var i = 0; i < groups.Length; i++)
            y = LayGroup(groups[i], ref used, y, i == (int)Kind.Counted ? $"{counted}/{Limit}" : null);
        // Offsets run downwards from 0 and are negative. Three debuffs and eight counted buffs,
        // all shown, end at -50 - 100, which is a height of 150.
        ContentHeight = -y;
        // The label warns in two steps: one colour with two to four places left, another with one
        // or none.
        groups[0].Button.FindInChildren<Label>()!.Color = counted >= Limit - 1 ? Full : counted >= Limit - 4 ? Filling : Free;
        for (var i = used; i < squares.Count; i++)
            squares[i].Visible = false;
    }

    /// <summary>
    /// The order matters: an effect that takes a place goes to the first group whatever its row. Of
    /// those with no telling row, the endless ones join the consumables and the timed ones go to
    /// the last group.
    /// </summary>
    private static Kind KindOf(BuffView view) =>
        view.Counts ? Kind.Counted
        : view.Row == BuffRow.Consumable ? Kind.Consumable
        : view.Row == BuffRow.Item ? Kind.Item
        : view.Seconds < 0 ? Kind.Consumable
        : Kind.Other;

    /// <returns>The y below the group.</returns>
    private float LayGroup(Group group, ref int used, float y, string? fixedLabel)
    {
        group.Button.Visible = group.Buffs.Count > 0;
        if (group.Buffs.Count == 0)
            return y;
        // With eight buffs the stages show 8, 6 and 0 squares, and the button reads "hide", "+2"
        // and "+8" unless it has a fixed label.
        var shown = group.Stage switch { 0 => group.Buffs.Count, 1 => Math.Min(group.Buffs.Count, PerRow), _ => 0 };
        UiKit.SetButtonText(group.Button, fixedLabel ?? (group.Stage == 0 ? "hide" : $"+{group.Buffs.Count - shown}"));
        // Right of a full row, or where the squares would be.
        group.Button.Position = new(shown == 0 ? 0 : ButtonLeft - Left, y);
        // A hidden group still takes one row, for its button.
        return shown == 0 ? y - RowStep : LayRow(group.Buffs, ref used, y, shown);
    }

    private float LayRow(List<BuffView> buffs, ref int used, float y, int shown)
    {
        for (var i = 0; i < shown; i++)
        {
            var square = SquareAt(used++);
            // The integer division comes first and gives the row: index 7 stands in the second
            // column of the second row, at 47 and y - 50.
            square.Position = new Vector2(i % PerRow * Step, y - i / PerRow * RowStep);
            square.Visible = true;
            square.Show(buffs[i]);
        }
        // Rounds up to whole rows: seven squares take two, and none take no room.
        return y - (shown + PerRow - 1) / PerRow * RowStep;
    }

    private BuffSquare SquareAt(int index)
    {
        while (squares.Count <= index)
        {
            var square = Add(new BuffSquare(icons));
            // The handlers hold the square and read its effect when they run, so they stay right
            // after the square is refilled.
            _ = new PressAndHold(square) { OnTap = () => Tap(square), OnHold = () => Cancel(square) };
            if (HoverTip.Wanted)
                HoverTip.Add(square, () => popup.Hover(square, () => popup.Show(square)), () => popup.Unhover(square));
            squares.Add(square);
        }
        return squares[index];
    }

    private void Tap(BuffSquare square)
    {
        if (Ui!.Input.Alt)
            Cancel(square);
        else
            popup.Show(square);
    }

    // A debuff only tells that it cannot be dismissed. The square goes when the server says so.
    private void Cancel(BuffSquare square)
    {
        if (square.Buff is not { IsDebuff: false } buff)
        {
            popup.Show(square);
            return;
        }
        // A merged skill has one key for each of its parts, and all have to be removed.
        foreach (var key in buff.Keys)
            skillCommands.RemoveBuff(key);
        popup.Close();
    }
}
