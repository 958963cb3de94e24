namespace Game.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The program's log: written to the console, and to whoever listens. May be called from any thread.</summary>
public static class Log
{
    private static int errors;

    /// <summary>Errors so far; a run that must be clean ends with an exit code made from it.</summary>
    public static int Errors => errors;
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(Exception exception) => Write(LogLevel.Error, exception.ToString());

    private static void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Interlocked.Increment(ref errors);
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Info ? text : $"{level}: {text}");
        Written?.Invoke(level, text);
    }
}
