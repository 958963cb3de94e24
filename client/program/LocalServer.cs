using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Game.Engine;

namespace Game.Client;

/// <summary>The game server on this machine: started when the game wants it and nothing answers there, ended with the game.</summary>
internal sealed class LocalServer(IReadOnlyList<string> arguments) : IDisposable
{
    private static readonly TimeSpan StartPatience = TimeSpan.FromSeconds(30);

    private readonly SemaphoreSlim oneAtATime = new(1);
    private Process? process;

    /// <summary>An address of this machine at which nobody listens.</summary>
    public static string FreeAddress()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/game";
    }

    /// <summary>Done when there is a server to connect to, or when it is not for this class to start one. Never fails.</summary>
    public async Task Prepare(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !address.IsLoopback)
            return;
        await oneAtATime.WaitAsync();
        try
        {
            if (process is not { HasExited: false } && !await Answers(address.Port))
                await Start(address.Port);
        }
        catch (Exception exception)
        {
            Log.Warning("The local server did not start: " + exception.Message);
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    /// <summary>The end of its input tells the server to save and stop.</summary>
    public void Dispose()
    {
        if (process == null)
            return;
        try
        {
            process.StandardInput.Close();
            process.WaitForExit(TimeSpan.FromSeconds(1));
        }
        catch (Exception exception) when (exception is IOException or InvalidOperationException)
        {
            Log.Info("The local server had already ended.");
        }
        process.Dispose();
    }

    private static async Task<bool> Answers(int port)
    {
        using var client = new TcpClient();
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        try
        {
            await client.ConnectAsync(IPAddress.Loopback, port, patience.Token);
            return true;
        }
        catch (Exception exception) when (exception is SocketException or OperationCanceledException)
        {
            return false;
        }
    }

    private async Task Start(int port)
    {
        if (FindProgram() is not { } program)
        {
            Log.Warning("There is no server at the configured address, and no local one to start.");
            return;
        }
        var start = new ProcessStartInfo("dotnet") { RedirectStandardInput = true, RedirectStandardOutput = true, CreateNoWindow = true };
        foreach (var argument in (string[])[program, "--port", port.ToString(), "--until-input-ends", .. arguments])
            start.ArgumentList.Add(argument);
        process = Process.Start(start);
        var ready = new TaskCompletionSource();
        process!.OutputDataReceived += (_, line) =>
        {
            if (line.Data != null)
                Log.Info(line.Data);
            // Its first line says that it listens; no line at all that it has ended.
            ready.TrySetResult();
        };
        process.BeginOutputReadLine();
        await ready.Task.WaitAsync(StartPatience);
    }

    /// <summary>Beside the game, or where a build of the working copy puts it.</summary>
    private static string? FindProgram()
    {
        const string name = "Game.Server.dll";
        var here = new DirectoryInfo(AppContext.BaseDirectory);
        var build = Path.Combine("server", "bin", here.Parent?.Name ?? "", here.Name);
        var places = new List<string> { Path.Combine(here.FullName, "server") };
        for (var folder = here; folder != null; folder = folder.Parent)
            places.Add(Path.Combine(folder.FullName, build));
        return places.Select(place => Path.Combine(place, name)).FirstOrDefault(File.Exists);
    }
}
