using System.Numerics;
using System.Text.RegularExpressions;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>The whole interface of a client in the world: tests push what the server would, use the mouse, and read the screen.</summary>
internal sealed class WindowStage : IDisposable
{
    private static readonly Regex Tags = new("</?(color|size|b|indent)(=[^>]*)?>");

    private readonly TestClient client = TestClient.InWorld();

    public WindowStage(params (string Key, int Value)[] settings)
    {
        client.Store.SetFloat("ui.scale", 1);
        foreach (var (key, value) in settings)
            client.Store.SetInt(key, value);
        Driver = new(clock: client.Scene.Clock);
        Ui = new(client.Boot, Driver.Ui, new() { Preferences = client.Store, Assets = new(new ContentFolder("nowhere")), Scene = client.Scene });
        Frame();
        client.Link.Calls.Clear();
    }

    public UiDriver Driver { get; }
    public GameUi Ui { get; }
    public GameBoot Boot => client.Boot;
    public FakeLink Link => client.Link;
    public IEnumerable<string> Log => client.LogTexts;

    public void Push<T>(Push<T> push, T message)
        where T : class
    {
        client.Link.Push(push, message);
        Frame();
    }

    public void Frame()
    {
        client.Frame();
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

    public void Dispose() => client.Dispose();

    private static float MiddleOf(Element element) => Vector2.Transform(element.Rect.Center, element.ToScreen).Y;

    private static string TextOf(Element element) => Tags.Replace(element.FindInChildren<Label>()?.Text ?? "", "");

    private static IEnumerable<Element> All(Element branch)
    {
        if (!branch.Visible)
            yield break;
        yield return branch;
        foreach (var child in branch.Children)
            foreach (var found in All(child))
                yield return found;
    }
}
