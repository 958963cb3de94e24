namespace Game.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The program's log: written to the console, and to whoever listens. May be called from any thread.</summary>
public static class Log
{
    private static readonly Dictionary<string, long> Failures = [];
    private static int errors;

    /// <summary>Errors so far; a run that must be clean ends with an exit code made from it.</summary>
    public static int Errors => errors;
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>What fails in every frame is counted each time, but written once a minute.</summary>
    public static void Error(Exception exception)
    {
        var text = exception.ToString();
        lock (Failures)
        {
            var now = Environment.TickCount64;
            if (Failures.TryGetValue(text, out var written) && now - written < 60_000)
            {
                Interlocked.Increment(ref errors);
                return;
            }
            if (Failures.Count >= 100)
                Failures.Clear();
            Failures[text] = now;
        }
        Write(LogLevel.Error, text);
    }

    private static void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Interlocked.Increment(ref errors);
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");
        Written?.Invoke(level, text);
    }
}
