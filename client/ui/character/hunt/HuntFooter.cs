using Game.Engine;

namespace Game.Client;

/// <summary>The buttons below the settings of the automatic hunt. Nothing is sent before "Save".</summary>
internal static class HuntFooter
{
    public const float Height = 76;

    public static void AddTo(Window window, Action reset, Action save)
    {
        UiKit.TextButton(window.Inner, "Reset", reset, 16).Place(Anchor.BottomLeft, new(18, 16), new(180, 46));
        UiKit.TextButton(window.Inner, "Save", save, 16).Place(Anchor.Bottom, new(0, 16), new(180, 46));
        UiKit.TextButton(window.Inner, "Close", window.Close, 16).Place(Anchor.BottomRight, new(-18, 16), new(180, 46));
    }

    /// <summary>What a slider is stored as.</summary>
    public static int Whole(Slider slider) => (int)MathF.Round(slider.Value);
}
