/*
 * Edits a string by pointer, keys and typed characters, and shows it with a label, a selection box
 * and a caret box. The selection lies between anchor, which stays, and focus, which moves and
 * carries the caret; when they are equal, nothing is selected. Typing, pasting, cutting and
 * erasing all end in Insert, which replaces the selection and then sets Text. ShowState places the
 * boxes anew from this state at each Updated, so the editing methods only change the state.
 * Whether the field is edited is known to the Ui alone, through its focused element.
 */
using System.Numerics;
using System.Text;

namespace Game.Engine;

/// <summary>A line of text the player can edit.</summary>
public sealed class TextField : Box
{
    private readonly Element area;
    private readonly Label shown, placeholder;
    private readonly Box selection, caret;
    private string text = "";
    /// <summary>
    /// Indices into text in UTF-16 units, from 0 to text.Length; Select keeps them in that range.
    /// </summary>
    private int anchor, focus;
    private float scroll;
    private double blinkFrom;

    public TextField(string placeholder = "", bool password = false, float size = 18) : base("Input")
    {
        Password = password;
        CatchesInput = true;
        area = Add(new Element("TextArea") { CatchesInput = true, Clip = ClipShape.Rectangle }).Stretch(8, 4, 8, 4);
        selection = area.Add(new Box("Selection") { Visible = false });
        this.placeholder = area.Add(new Label(placeholder, size, null, TextAlign.MiddleLeft) { Wrap = false }).Stretch();
        shown = area.Add(new Label("", size, null, TextAlign.MiddleLeft) { Wrap = false, RichText = false }).Stretch();
        caret = area.Add(new Box("Caret") { Visible = false });
        On(PointerKind.Down, Press);
        On(PointerKind.Drag, e =>
        {
            if (e.Button == 0)
                Select(anchor, CharacterUnder(e.Position));
        });
        Updated += ShowState;
    }

    /// <summary>Setting another text raises <see cref="Changed"/>.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (SetWithoutEvent(value))
                Changed?.Invoke(text);
        }
    }

    public Label Shown => shown;
    public Label Placeholder => placeholder;
    public Box Caret => caret;
    public Box Selection => selection;
    /// <summary>The border while the field is edited.</summary>
    public Color? EditBorderColor { get; set; }
    public float CaretWidth { get; set; } = 3;

    /// <summary>Shows dots, and never gives its text to the clipboard.</summary>
    public bool Password { get; }
    public bool ReadOnly { get; set; }
    /// <summary>
    /// Limits what Insert adds; a text set from code is neither cut nor filtered by Accepts.
    /// </summary>
    public int MaxLength { get; set; } = 2000;
    /// <summary>Which characters may be typed or pasted; none = all.</summary>
    public Func<char, bool>? Accepts { get; set; }
    public bool IsEdited => Ui?.Focused == this;

    public int SelectionStart => Math.Min(anchor, focus);
    public int SelectionLength => Math.Abs(anchor - focus);
    public string SelectedText => text.Substring(SelectionStart, SelectionLength);

    public event Action<string>? Changed;
    /// <summary>Enter was pressed. The edit has ended by then; focus the field again to go on.</summary>
    public event Action<string>? Submitted;
    public event Action? EditBegan, EditEnded;

    protected override Color DrawnBorderColor => IsEdited ? EditBorderColor ?? BorderColor : BorderColor;

    /// <summary>
    /// Returns whether the text changed, which is how Text knows when to raise Changed.
    /// </summary>
    public bool SetWithoutEvent(string newText)
    {
        if (text == newText)
            return false;
        text = newText;
        // Pulls both ends into the new text: with the caret at 5 in "hello", setting "hi" leaves
        // it at 2.
        Select(anchor, focus);
        // One dot for each char, so that an index into text is also right for the label when
        // carets are measured.
        shown.Text = Password ? new string('•', text.Length) : text;
        return true;
    }

    /// <summary>Begins editing, with the caret behind the last character.</summary>
    public void Focus() => Ui?.Focus(this);

    public void Select(int from, int to)
    {
        anchor = Math.Clamp(from, 0, text.Length);
        focus = Math.Clamp(to, 0, text.Length);
        // Restarts the blinking, so the caret is visible right after each move.
        blinkFrom = Ui?.Time ?? 0;
    }

    public void SelectAll() => Select(0, text.Length);
    public void PlaceCaret(int at) => Select(at, at);

    internal void BeginEdit(bool byPointer)
    {
        // After a pointer press the caret goes where the press was, which the pointer's Press sees
        // to.
        if (!byPointer)
            PlaceCaret(text.Length);
        EditBegan?.Invoke();
    }

    internal void EndEdit()
    {
        anchor = focus;
        EditEnded?.Invoke();
    }

    internal void Type(int character)
    {
        if (Ui!.Input.Control && !Ui.Input.Alt)   // a shortcut; with Alt it is AltGr on some layouts
            return;
        // A code point above 0xFFFF becomes two chars here; Rune throws on a lone surrogate.
        Insert(new Rune(character).ToString());
    }

    /// <param name="repeated">The key is still down from before.</param>
    internal void Press(Key key, bool repeated)
    {
        var input = Ui!.Input;
        var (shift, control) = (input.Shift, input.Control);
        switch (key)
        {
            case Key.Return or Key.KeypadEnter or Key.Escape when repeated:
                break;   // it may have begun the edit, and must not end it as well
            case Key.Return or Key.KeypadEnter:
                Ui.Focus(null);
                Submitted?.Invoke(text);
                break;
            case Key.Escape:
                Ui.Focus(null);
                break;
            case Key.LeftArrow:
                // Without shift an arrow only collapses a selection to its near end: from 2 to 5,
                // left gives 2 and right gives 5.
                Move(!shift && SelectionLength > 0 ? SelectionStart : Step(focus, -1, control), shift);
                break;
            case Key.RightArrow:
                Move(!shift && SelectionLength > 0 ? SelectionStart + SelectionLength : Step(focus, 1, control), shift);
                break;
            case Key.Home or Key.UpArrow:
                Move(0, shift);
                break;
            case Key.End or Key.DownArrow:
                Move(text.Length, shift);
                break;
            case Key.Backspace:
                Erase(-1, control);
                break;
            case Key.Delete:
                Erase(1, control);
                break;
            case Key.A when control:
                SelectAll();
                break;
            case Key.C when control:
                Copy();
                break;
            case Key.X when control:
                Cut();
                break;
            case Key.V when control:
                Insert(Ui.Clipboard);
                break;
        }
    }

    /// <summary>Copies the selection; false when there is none or it must stay secret.</summary>
    public bool Copy()
    {
        if (Password || SelectionLength == 0)
            return false;
        Ui!.Clipboard = SelectedText;
        return true;
    }

    public void Cut()
    {
        // Erases only what has reached the clipboard, so a password is not cut. In a read-only
        // field this copies, and Insert then leaves the text alone.
        if (Copy())
            Insert("");
    }

    private void Insert(string added)
    {
        if (ReadOnly)
            return;
        var clean = new StringBuilder(added.Length);
        // Line feeds and tabs become blanks and other control characters are dropped, so "\r\n"
        // leaves one blank. Accepts is asked about the character as it came, before it is
        // replaced.
        foreach (var c in added)
            if (c is '\n' or '\t' || !char.IsControl(c))
                if (Accepts?.Invoke(c) != false)
                    clean.Append(c is '\n' or '\t' ? ' ' : c);
        // The selected part does not count, as it is replaced: with a limit of 10, 9 characters
        // and 3 of them selected, 4 fit.
        var (start, rest) = (SelectionStart, text.Length - SelectionLength);
        clean.Length = Math.Min(clean.Length, Math.Max(0, MaxLength - rest));
        // Shortening may cut a surrogate pair in two; the half left over goes too.
        if (clean.Length > 0 && char.IsHighSurrogate(clean[^1]))
            clean.Length--;
        var length = clean.Length;
        var newText = string.Concat(text.AsSpan(0, start), clean.ToString(), text.AsSpan(start + SelectionLength));
        // Set before Text, so that handlers of Changed see the new caret. Select would not do
        // here, because it clamps to the old, perhaps shorter text.
        anchor = focus = start + length;
        Text = newText;
        // Clamps again, as a handler of Changed may have set another text, and restarts the
        // blinking even if the text came out the same.
        PlaceCaret(start + length);
    }

    private void Erase(int direction, bool word)
    {
        if (ReadOnly)
            return;
        // With nothing selected, the neighbouring character or word is selected first; at the end
        // of the text that stays empty and nothing happens.
        if (SelectionLength == 0)
            Select(focus, Step(focus, direction, word));
        if (SelectionLength > 0)
            Insert("");
    }

    private void Move(int to, bool select) => Select(select ? anchor : to, to);

    private int Step(int from, int direction, bool word)
    {
        var at = from;
        // In a password even control moves by single characters, so the caret does not give away
        // where its words end.
        if (!word || Password)
        {
            at = Math.Clamp(at + direction, 0, text.Length);
            // Goes one further rather than stop between the halves of a surrogate pair.
            return at > 0 && at < text.Length && char.IsLowSurrogate(text[at]) ? at + direction : at;
        }
        // Over the blanks, then over the word, or the other way round.
        bool Blank() => char.IsWhiteSpace(text[direction < 0 ? at - 1 : at]);
        // Must be asked before Blank, which would read outside the text at either end.
        bool Inside() => direction < 0 ? at > 0 : at < text.Length;
        // In "one two", left from 7 passes the word and stops at 4, and right from 0 passes the
        // word and the blank to 4 as well.
        while (Inside() && Blank() == direction < 0)
            at += direction;
        while (Inside() && Blank() != direction < 0)
            at += direction;
        return at;
    }

    private void Press(PointerEvent e)
    {
        if (e.Button != 0)
            return;
        Ui!.Focus(this, byPointer: true);
        var at = CharacterUnder(e.Position);
        // Looks back from one character further on, or a press right before a word would find the
        // previous one: at 4 in "one two" this selects 4 to 7. Further quick presses select
        // everything.
        if (e.Clicks == 2 && !Password)
            Select(Step(Math.Min(at + 1, text.Length), -1, word: true), WordEnd(at));
        else if (e.Clicks >= 2)
            SelectAll();
        else
            Move(at, Ui.Input.Shift);
    }

    private int WordEnd(int at)
    {
        // Unlike a step to the right, it leaves out the blanks behind the word.
        while (at < text.Length && !char.IsWhiteSpace(text[at]))
            at++;
        return at;
    }

    /// <summary>
    /// Where the point cannot be converted, the caret stays where it is.
    /// </summary>
    private int CharacterUnder(Vector2 point) =>
        shown.TryFromScreen(point, out var local) ? shown.CharacterAt(local.X - shown.Rect.X) : focus;

    private void ShowState()
    {
        var edited = IsEdited;
        placeholder.Visible = text.Length == 0;
        var caretX = shown.CaretAt(focus);
        var width = area.Width - CaretWidth;
        // Scrolls only as far as the caret needs, and leaves no gap behind the text. With a width
        // of 100, a text of 250 and the caret at 180, scroll may be 80 to 150, so 0 becomes 80.
        if (!edited)
            scroll = 0;
        else
            scroll = Math.Clamp(scroll, Math.Max(0, caretX - width), Math.Max(0, Math.Min(caretX, shown.CaretAt(text.Length) - width)));
        shown.Position = new(-scroll, 0);

        var height = Math.Min(area.Height, shown.FontSize * 1.35f);
        caret.Visible = edited && (Ui!.Time - blinkFrom) % 1.06 < 0.53;
        // Caret and selection are not children of the label, so each has to subtract scroll
        // itself.
        caret.Place(Anchor.Left, new(caretX - scroll, 0), new(CaretWidth, height));
        selection.Visible = edited && SelectionLength > 0;
        if (selection.Visible)
        {
            var (from, to) = (shown.CaretAt(SelectionStart), shown.CaretAt(SelectionStart + SelectionLength));
            selection.Place(Anchor.Left, new(from - scroll, 0), new(to - from, height));
        }
    }
}
