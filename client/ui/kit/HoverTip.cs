using Game.Engine;

namespace Game.Client;

/// <summary>Reports the pointer coming and going. Going includes the element being hidden or destroyed, so no tip outlives it.</summary>
internal static class HoverTip
{
    /// <summary>The one switch between touch and desktop behaviour.</summary>
    public static bool Wanted { get; } = !OperatingSystem.IsAndroid() && !OperatingSystem.IsIOS();

    public static void Add(Element element, Action onEnter, Action onExit)
    {
        element.On(PointerKind.Enter, _ => onEnter());
        element.On(PointerKind.Exit, _ => onExit());
    }
}
