/*
 * Takes a quantity from a text field or the keypad below it and hands it to the callback of the
 * current request. Ask stores the request and marks the window stale; Refresh then copies it into
 * the controls that Build made. Edits of the field reach Typed, which caps the number and draws
 * the title again, while Confirm reads Quantity, which stays within 1 and Max.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>Asks for a whole number from 1 to a limit. It stays open until whoever asked closes it.</summary>
/// <param name="isCovered">A question is open: the keys are for it.</param>
internal sealed class NumpadWindow(Func<bool> isCovered) : Window("Numpad", "Quantity", 360, UsualHeight)
{
    private const float UsualHeight = 480, TitleHeight = 54, KeysTop = 104;

    private Label title = null!;
    private Element keys = null!;
    private TextField input = null!;
    private Button ok = null!, left = null!;
    private Request? request;
    private string? offered;   // stands in the field until the player types another quantity
    /// <summary>
    /// The field's editing state as the last EveryFrame left it, so that the next one can tell that
    /// typing has just ended.
    /// </summary>
    private bool typing;

    /// <param name="Summary">A line under the title that follows the quantity.</param>
    /// <param name="ModeLabel">With a mode the left key switches it instead of filling in the limit.</param>
    public sealed record Request(
        string Title, int Max, string OkLabel, Action<int> OnOk, Func<int, string>? Summary, int Initial, Func<string>? ModeLabel, Action? ModeTap);

    /// <summary>
    /// While this window is in view, GameUi counts it as a question: hotkeys rest and pushed
    /// questions wait.
    /// </summary>
    public override bool IsQuestion => true;

    /// <summary>
    /// At least 1, even without a request or with a limit of 0, because Math.Clamp throws when its
    /// upper bound is below the lower one.
    /// </summary>
    private int Max => Math.Max(request?.Max ?? 1, 1);

    /// <summary>
    /// Empty text does not parse and counts as 1; "0" is clamped to 1.
    /// </summary>
    private int Quantity => int.TryParse(input.Text, out var typed) ? Math.Clamp(typed, 1, Max) : 1;

    public void Ask(Request asked)
    {
        request = asked;
        MarkStale();
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 16, align: TextAlign.Center).Place(Anchor.Top, new(0, -48), new(340, TitleHeight));
        keys = Add(new Element("Keys")).StretchTop(top: KeysTop, height: 300);
        input = UiKit.InputField(keys, "1", size: 22).Place(Anchor.Top, default, new(320, 46));
        input.Accepts = char.IsAsciiDigit;
        input.MaxLength = 10;
        input.Changed += Typed;
        input.Submitted += _ => Confirm();
        string[] rows = ["123", "456", "789", "C0<"];
        for (var row = 0; row < rows.Length; row++)
            for (var column = 0; column < 3; column++)
            {
                // Declared inside the loop, so each button's lambda keeps its own character.
                var key = rows[row][column];
                UiKit.TextButton(keys, key.ToString(), () => Key(key), 20).Place(Anchor.Top, new((column - 1) * 104, -56 - 62 * row), new(96, 54));
            }
        left = UiKit.TextButton(Inner, "Max", MaxOrMode, 16).Place(Anchor.BottomLeft, new(18, 16), new(100, 46));
        ok = UiKit.TextButton(Inner, "OK", Confirm, 17).Place(Anchor.Bottom, new(0, 16), new(110, 46));
        UiKit.TextButton(Inner, "X", Close, 17).Place(Anchor.BottomRight, new(-18, 16), new(100, 46));
    }

    protected override void Refresh()
    {
        if (request == null)
            return;
        UiKit.SetButtonText(ok, request.OkLabel);
        input.SetWithoutEvent(Math.Clamp(request.Initial, 1, Max).ToString());
        ShowMode();
        ShowTitle();
        // Comes after the field is filled, since it must hold the clamped text: an initial 5 with
        // a limit of 3 is offered as "3".
        offered = input.Text;
    }

    // Typed digits are the quantity, whatever was clicked. The back key closes it at once, though it first ends the typing.
    protected override void EveryFrame()
    {
        if (typing && !input.IsEdited && Ui!.Input.Down(Engine.Key.Escape))
            Close();
        else if (HoverTip.Wanted && !input.IsEdited && !isCovered())
            input.Focus();
        typing = input.IsEdited;
    }

    private void Key(char key)
    {
        // The first digit replaces an offered quantity or a lone zero: with "1" offered, 5 gives
        // "5", and a following 2 gives "52".
        var begins = offered != null || input.Text == "0";
        offered = null;
        input.Text = key switch
        {
            'C' => "0",
            '<' => input.Text.Length > 1 ? input.Text[..^1] : "0",
            _ => begins ? key.ToString() : input.Text + key,
        };
        input.PlaceCaret(input.Text.Length);
    }

    private void Typed(string text)
    {
        // A digit typed behind the offered quantity replaces it: "1" offered and 5 typed arrives
        // as "15" and becomes "5".
        if (offered is { } first && text.Length > first.Length && text.StartsWith(first, StringComparison.Ordinal))
            input.SetWithoutEvent(text = text[first.Length..]);
        offered = null;
        // Parsed as long because ten digits can exceed an int; 9999999999 would fail in Quantity
        // and count as 1, but is cut to the limit here first.
        if (long.TryParse(text, out var typed) && typed > Max)
            input.SetWithoutEvent(Max.ToString());
        ShowTitle();
    }

    private void MaxOrMode()
    {
        if (request?.ModeTap == null)
        {
            input.Text = Max.ToString();
            return;
        }
        request.ModeTap();
        ShowMode();
        ShowTitle();
    }

    /// <summary>
    /// Leaves the window open; closing it is up to OnOk.
    /// </summary>
    private void Confirm() => request?.OnOk(Quantity);

    private void ShowMode() => UiKit.SetButtonText(left, request is { ModeTap: not null, ModeLabel: { } label } ? label() : "Max");

    /// <summary>
    /// Needs a request. The text is set before it is measured; if it needs 74 instead of 54, the
    /// keys move down by 20 and the window grows by 20.
    /// </summary>
    private void ShowTitle()
    {
        var head = $"{request!.Title}   (max {Max})";
        title.Text = request.Summary == null ? head : $"{head}\n<size=14><color=#9AA3AD>{request.Summary(Quantity)}</color></size>";
        // A long name takes more lines.
        var more = Math.Max(0, title.PreferredSize(title.Width).Y - TitleHeight);
        title.Height = TitleHeight + more;
        keys.Position = keys.Position with { Y = -KeysTop - more };
        Height = UsualHeight + more;
    }
}
