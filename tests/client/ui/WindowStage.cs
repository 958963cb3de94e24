using System.Numerics;
using System.Text.RegularExpressions;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>The whole interface of a client in the world: tests push what the server would, use the mouse, and read the screen.</summary>
internal sealed class WindowStage : IDisposable
{
    private static readonly Regex Tags = new("</?(color|size|b|indent)(=[^>]*)?>");

    public WindowStage(params (string Key, int Value)[] settings)
    {
        Client.Store.SetFloat("ui.scale", 1);
        foreach (var (key, value) in settings)
            Client.Store.SetInt(key, value);
        Driver = new(clock: Client.Scene.Clock);
        Ui = new(Client.Boot, Driver.Ui, new() { Preferences = Client.Store, Assets = new(new ContentFolder("nowhere")), Scene = Client.Scene });
        Frame();
        Client.Link.Calls.Clear();
    }

    public TestClient Client { get; } = TestClient.InWorld();
    public UiDriver Driver { get; }
    public GameUi Ui { get; }
    public GameBoot Boot => Client.Boot;
    public FakeLink Link => Client.Link;
    public IEnumerable<string> Log => Client.LogTexts;

    public void Push<T>(Push<T> push, T message)
        where T : class
    {
        Client.Link.Push(push, message);
        Frame();
    }

    public void Frame()
    {
        Client.Frame();
        Driver.Frame();
        Driver.Frame();
    }

    /// <summary>Opens a window by its name.</summary>
    public Window Open(string window)
    {
        Ui.OpenWindow(Ui.Find(window));
        Frame();
        return Ui.Find(window)!;
    }

    /// <summary>Scrolls to the element first.</summary>
    public void Click(Element element)
    {
        if (element.FindInParents<ScrollView>() is { } scroll)
        {
            scroll.Offset += (MiddleOf(scroll) - MiddleOf(element)) / scroll.PixelsPerUnit;
            Frame();
        }
        Driver.Click(element);
        Frame();
    }

    /// <summary>Clicks the topmost button that begins with this text.</summary>
    public void Click(string text, Element? within = null) => Click(Button(text, within));

    public void Hold(Element element)
    {
        Driver.MoveTo(element);
        Driver.Down();
        Driver.Wait(0.8);
        Driver.Up();
        Frame();
    }

    public Button Button(string text, Element? within = null) => (Button)(
        All(within ?? Ui.Main).LastOrDefault(element => element is Button && TextOf(element).StartsWith(text, StringComparison.Ordinal))
        ?? throw new InvalidOperationException($"No button \"{text}\"."));

    /// <summary>The row that begins with this text.</summary>
    public ListRow Row(string text) =>
        All(Ui.Main).OfType<ListRow>().LastOrDefault(row => row.Text.Text.Contains(text, StringComparison.Ordinal)) ?? throw new InvalidOperationException($"No row \"{text}\".");

    /// <summary>All that can be read in a branch, line by line, without markup.</summary>
    public string Read(Element? within = null) =>
        string.Join('\n', All(within ?? Ui.Main).OfType<Label>().Where(label => label.Text.Length > 0).Select(label => Tags.Replace(label.Text, "")));

    /// <summary>All elements of a branch that are shown.</summary>
    public static IEnumerable<Element> All(Element branch)
    {
        if (!branch.Visible)
            yield break;
        yield return branch;
        foreach (var child in branch.Children)
            foreach (var found in All(child))
                yield return found;
    }

    public void Dispose() => Client.Dispose();

    private static float MiddleOf(Element element) => Vector2.Transform(element.Rect.Center, element.ToScreen).Y;

    private static string TextOf(Element element) => Tags.Replace(element.FindInChildren<Label>()?.Text ?? "", "");
}
