using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

/// <summary>The real server in a process of its own, which can be killed and frozen.</summary>
internal sealed class ServerProcess : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("game-server").FullName;
    private readonly string[] options;
    private readonly int? diskMegabytes;
    private Process process;

    public ServerProcess(params string[] options) : this(null, options)
    {
    }

    /// <param name="diskMegabytes">Gives the accounts a disk of their own, of this size. Only on Linux; its content goes with the process.</param>
    public ServerProcess(int? diskMegabytes, params string[] options)
    {
        (this.options, this.diskMegabytes) = (options, diskMegabytes);
        process = Start();
    }

    public int Port { get; } = FreePort();
    public string Url => $"http://127.0.0.1:{Port}/game";

    /// <summary>Where the accounts are, also when only the process sees its disk.</summary>
    public string Folder => diskMegabytes == null ? folder : $"/proc/{process.Id}/root{folder}";
    public double CpuSeconds => process.TotalProcessorTime.TotalSeconds;

    public void Kill()
    {
        process.Kill();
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

    private void Signal(string name) =>
        Process.Start("kill", [$"-{name}", process.Id.ToString(CultureInfo.InvariantCulture)]).WaitForExit();

    private Process Start()
    {
        string[] mount = diskMegabytes == null
            ? []
            : ["unshare", "--map-root-user", "--mount", "sh", "-c", $"mount -t tmpfs -o size={diskMegabytes}m none '{folder}' && exec \"$@\"", "sh"];
        string[] command =
        [
            .. mount, "dotnet", Path.Combine(AppContext.BaseDirectory, "Game.Server.dll"),
            "--data", folder, "--port", Port.ToString(CultureInfo.InvariantCulture), "--until-input-ends", .. options,
        ];
        var started = Process.Start(new ProcessStartInfo(command[0], command[1..])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        if (started.StandardOutput.ReadLine() == null)
            throw new InvalidOperationException("The server did not start.");
        return started;
    }

    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
