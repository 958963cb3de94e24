/*
 * Pointer handlers keep two flags, under and pressed, and Draw turns them into a tint that Box
 * multiplies into its colours. Clicked is raised by a left click or by Press, in both cases only
 * while the button is interactable.
 */
namespace Game.Engine;

/// <summary>A box that can be clicked. Its colour is multiplied with a tint that shows its state.</summary>
public class Button : Box
{
    private const float FadeSeconds = 0.1f;

    private Color tint = Color.White;
    private bool interactable = true, under, pressed;

    public Button(string name = "") : base(name)
    {
        // Hit adds only elements that catch input, so without this the button's own rectangle
        // would not be found.
        CatchesInput = true;
        On(PointerKind.Enter, _ => under = true);
        // Leaving also ends the pressed look, so coming back with the button still held shows the
        // hover tint.
        On(PointerKind.Exit, _ => under = pressed = false);
        On(PointerKind.Down, e => pressed = e.Button == 0);
        On(PointerKind.Up, _ => pressed = false);
        On(PointerKind.Click, e =>
        {
            if (interactable && e.Button == 0)
                Clicked?.Invoke();
        });
    }

    public event Action? Clicked;

    public bool Interactable { get => interactable; set => interactable = value; }
    public Color HoverTint { get; set; } = new(0.9f, 0.9f, 0.9f);
    public Color PressedTint { get; set; } = new(0.75f, 0.75f, 0.75f);
    public Color DisabledTint { get; set; } = new(0.8f, 0.8f, 0.8f, 0.5f);
    public Color? HoverBorderColor { get; set; }

    /// <summary>Presses the button as a left click would.</summary>
    public void Press()
    {
        if (interactable)
            Clicked?.Invoke();
    }

    protected override Color Tint => tint;
    protected override float ContentAlpha => interactable ? 1 : 0.45f;
    protected override Color DrawnBorderColor => under && interactable ? HoverBorderColor ?? BorderColor : BorderColor;

    protected override void Draw(Painter painter, Rect rect)
    {
        var wanted = !interactable ? DisabledTint : pressed ? PressedTint : under ? HoverTint : Color.White;
        // Covers a share of the remaining distance per frame: 0.016 s gives 0.32, and 0.05 s or
        // more, or having no Ui, jumps straight to the wanted tint.
        tint = tint == wanted ? tint : Color.Lerp(tint, wanted, Math.Min(1, (Ui?.Clock.RealDelta ?? 1) / FadeSeconds * 2));
        base.Draw(painter, rect);
    }
}
