using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// Everything the player is told in text: notices, outcomes of commands, chat and combat lines, errors of the program.
/// Readers remember <see cref="Revision"/> and the highest <see cref="Line.Seq"/> they have shown;
/// when <see cref="ClearGeneration"/> has changed, lines are gone and they start over.
/// </summary>
internal sealed class ClientLog(Clock clock, FrameQueue queue) : IDisposable
{
    public const int Capacity = 1000;

    private const string OwnEcho = "[hud] ";

    public static readonly Color InfoColour = new(0.85f, 0.9f, 1);
    public static readonly Color GoodColour = new(0.6f, 1, 0.6f);
    public static readonly Color WarnColour = new(1, 0.85f, 0.4f);
    public static readonly Color ErrorColour = new(1, 0.45f, 0.45f);
    private static readonly Color TitleColour = new(1, 0.82f, 0.35f);

    private readonly List<Line> lines = new(Capacity);
    private long nextSeq;
    private bool hooked;

    public enum Tab { System, Local, World, Whisper, Combat }

    /// <param name="Notice">The text alone, where the client itself answers what the player did.</param>
    public readonly record struct Line(string Text, Color Color, long Seq, Tab Where, string? Notice);

    /// <summary>Oldest first. Draw the texts as they are, without markup: players wrote them.</summary>
    public IReadOnlyList<Line> Lines => lines;
    public int Revision { get; private set; }
    public int ClearGeneration { get; private set; }

    public void Info(string? text) => AddTagged(text, InfoColour, isNotice: true);
    public void Good(string? text) => AddTagged(text, GoodColour);
    public void Warn(string? text) => AddTagged(text, WarnColour, isNotice: true);
    public void Error(string? text) => AddTagged(text, ErrorColour);
    public void Chat(string? text, Color color, Tab tab) => Append(text, color, tab);

    public void Clear()
    {
        lock (lines)
        {
            lines.Clear();
            Revision++;
            ClearGeneration++;
        }
    }

    public void ClearTab(Tab tab)
    {
        lock (lines)
        {
            if (lines.RemoveAll(line => line.Where == tab) == 0)
                return;
            Revision++;
            ClearGeneration++;
        }
    }

    /// <summary>A fresh log for a stay in the world.</summary>
    public void StartSession()
    {
        Clear();
        Append(GameConstants.GameTitle, TitleColour);
        Append($"Welcome to the world of {GameConstants.GameName}.", InfoColour);
        Append($"Client version: {GameConstants.GameVersion}", InfoColour);
        Append("Connected.", GoodColour);
    }

    /// <summary>Shows the errors of the program's log to the player from now on.</summary>
    public void Hook()
    {
        if (hooked)
            return;
        hooked = true;
        Log.Written += CopyError;
    }

    public void Dispose() => Log.Written -= CopyError;

    private void CopyError(LogLevel level, string text)
    {
        // Errors come from any thread, but the lines are read on the main thread without a lock.
        if (level == LogLevel.Error && !text.StartsWith(OwnEcho, StringComparison.Ordinal))
            queue.Post(() => Append(FirstLine(text), ErrorColour));
    }

    // The rest of an exception is its stack trace.
    private static string FirstLine(string text) => text.Split('\n', 2)[0].TrimEnd();

    private void AddTagged(string? text, Color color, bool isNotice = false)
    {
        Log.Info(OwnEcho + text);
        Append(text, color, Tab.System, isNotice);
    }

    private void Append(string? text, Color color, Tab tab = Tab.System, bool isNotice = false)
    {
        var folded = AsciiText.Fold(text);
        lock (lines)
        {
            if (lines.Count >= Capacity)
                lines.RemoveAt(0);
            var time = clock.LocalNow.ToString("HH:mm:ss", CultureInfo.InvariantCulture);
            lines.Add(new($"{time}  {folded}", color, nextSeq++, tab, isNotice ? folded : null));
            Revision++;
        }
    }
}
