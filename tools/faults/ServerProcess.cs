/*
 * Runs the game server as a child process and lets a caller kill, restart, freeze and thaw it. The
 * data folder and the port are chosen once per object, so a server started again after Kill finds
 * the same data and answers at the same Url. Dispose kills the process before it deletes the
 * folder.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Game.Faults;

/// <summary>The real server in a process of its own, which can be killed and frozen.</summary>
internal sealed class ServerProcess : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("game-faults").FullName;
    private readonly string[] options;
    private Process process;

    public ServerProcess(params string[] options)
    {
        this.options = options;
        process = Start();
    }

    /// <summary>
    /// Initializers run before the constructor's body, so the port is already fixed when Start
    /// first reads it.
    /// </summary>
    public int Port { get; } = FreePort();
    public string Url => $"http://127.0.0.1:{Port}/game";
    public double CpuSeconds => process.TotalProcessorTime.TotalSeconds;

    public void Kill()
    {
        process.Kill();
        // Waits for the real end, so that the port and the files are released before a restart or
        // the deletion of the folder.
        process.WaitForExit();
    }

    /// <summary>Returns when the port is open.</summary>
    public void Restart() => process = Start();

    /// <summary>Stops the process in the middle of whatever it does; its connections stay open.</summary>
    public void Freeze() => Signal("STOP");

    public void Thaw() => Signal("CONT");

    public void Dispose()
    {
        Kill();
        process.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Runs the system's kill command and returns once that command has ended.
    /// </summary>
    private void Signal(string name) =>
        Process.Start("kill", [$"-{name}", process.Id.ToString(CultureInfo.InvariantCulture)]).WaitForExit();

    private Process Start()
    {
        var started = Process.Start(new ProcessStartInfo("dotnet",
        [
            Path.Combine(AppContext.BaseDirectory, "Game.Server.dll"),
            "--data", folder, "--port", Port.ToString(CultureInfo.InvariantCulture), "--until-input-ends", .. options,
        ])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        // Blocks until the server prints its first line, which serves as the sign that it is up.
        // Null means that its output closed without one.
        if (started.StandardOutput.ReadLine() == null)
            throw new InvalidOperationException("The server did not start.");
        return started;
    }

    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Port 0 lets the system pick a free one. The listener closes on return, which leaves the
        // number for the server to bind.
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
