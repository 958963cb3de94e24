using System.Diagnostics;

namespace Game.Build;

/// <summary>A dotnet command. Its output is shown only when it fails.</summary>
internal sealed class Job : IDisposable
{
    private const int ShownLines = 20;

    private readonly Process process;
    private readonly Task<string>[] output;

    public Job(params string[] arguments)
    {
        process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        output = [process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync()];
    }

    /// <exception cref="IOException">It has failed; the text says why.</exception>
    public void Finish()
    {
        process.WaitForExit();
        if (process.ExitCode == 0)
            return;
        var lines = output.SelectMany(part => part.Result.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)).ToList();
        var errors = lines.Where(line => line.Contains("error")).Distinct().Take(ShownLines).ToList();
        throw new IOException(string.Join(Environment.NewLine, errors.Count > 0 ? errors : lines.TakeLast(ShownLines)));
    }

    public void Dispose()
    {
        if (!process.HasExited)
            process.Kill();
        process.Dispose();
    }
}
