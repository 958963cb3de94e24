using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Game.Engine;

namespace Game.Client;

/// <summary>The game server on this machine: started whenever the game wants it and nothing answers there.</summary>
/// <param name="endsWithGame">Otherwise it stays while others play on it or somebody hunts offline.</param>
internal sealed class LocalServer(IReadOnlyList<string> arguments, bool endsWithGame) : IDisposable
{
    private static readonly TimeSpan StartPatience = TimeSpan.FromSeconds(30);

    private readonly SemaphoreSlim oneAtATime = new(1);
    private Launch? launch;

    /// <summary>An address of this machine at which nobody listens.</summary>
    public static string FreeAddress()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/game";
    }

    /// <summary>Done when there is a server to connect to, or when it is not for this class to start one.</summary>
    /// <exception cref="IOException">It cannot start; the text is its own reason.</exception>
    public async Task Prepare(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || !address.IsLoopback)
            return;
        await oneAtATime.WaitAsync();
        try
        {
            if (!await Answers(address.Port))
                await Start(address.Port);
        }
        catch (Exception exception)
        {
            Log.Warning("The local server did not start: " + exception.Message);
            throw;
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    public void Dispose() => launch?.LetGo(endsWithGame ? TimeSpan.FromSeconds(1) : TimeSpan.Zero);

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
        if (launch is not { IsUnderWay: true } || launch.Port != port)
        {
            if (FindProgram() is not { } program)
            {
                Log.Warning("There is no server at the configured address, and no local one to start.");
                return;
            }
            launch?.LetGo(TimeSpan.Zero);
            launch = new(port, [program, "--port", port.ToString(), endsWithGame ? "--until-input-ends" : "--until-unneeded", .. arguments]);
        }
        try
        {
            // Another game may have been quicker.
            if (await launch.Failure.WaitAsync(StartPatience) is { } reason && !await Answers(port))
                throw new IOException(reason);
        }
        catch (TimeoutException)
        {
            throw new IOException("The local server takes long to start. Please try again in a moment.");
        }
    }

    /// <summary>Beside the game, or where a build of the working copy puts it.</summary>
    private static string? FindProgram()
    {
        const string name = "Game.Server.dll";
        var here = new DirectoryInfo(AppContext.BaseDirectory);
        var build = Path.Combine("server", "bin", here.Parent?.Name ?? "", here.Name);
        var places = new List<string> { Path.Combine(here.FullName, "server") };
        for (var folder = here; folder != null; folder = folder.Parent)
            places.Insert(1, Path.Combine(folder.FullName, build));   // the outermost first: tests have copies of their own
        return places.Select(place => Path.Combine(place, name)).FirstOrDefault(File.Exists);
    }

    /// <summary>One start of the server, from the command to its first words.</summary>
    private sealed class Launch
    {
        private readonly TaskCompletionSource<string?> failure = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private readonly Process process;

        public Launch(int port, IEnumerable<string> command)
        {
            Port = port;
            process = Process.Start(new ProcessStartInfo("dotnet", command)
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, CreateNoWindow = true,
            })!;
            process.OutputDataReceived += (_, line) =>
            {
                if (line.Data == null)
                    return;
                failure.TrySetResult(null);   // its first line says that it listens
                Log.Info(line.Data);
            };
            var complaint = "";
            process.ErrorDataReceived += (_, line) =>
            {
                if (line.Data == null)   // it has ended
                {
                    failure.TrySetResult(complaint.Length > 0 ? complaint : "The local server ended at once.");
                    return;
                }
                complaint = complaint.Length > 0 ? complaint : line.Data;
                Log.Warning(line.Data);
            };
            process.BeginOutputReadLine();
            process.BeginErrorReadLine();
        }

        public int Port { get; }

        /// <summary>Why it ended; null once it listens.</summary>
        public Task<string?> Failure => failure.Task;
        public bool IsUnderWay => !failure.Task.IsCompleted;

        /// <summary>The end of its input tells the server that this game needs it no more.</summary>
        public void LetGo(TimeSpan patience)
        {
            try
            {
                process.StandardInput.Close();
                process.WaitForExit(patience);
            }
            catch (Exception exception) when (exception is IOException or InvalidOperationException)
            {
                Log.Info("The local server had already ended.");
            }
            process.Dispose();
        }
    }
}
