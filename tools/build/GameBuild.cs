using System.Runtime.InteropServices;

namespace Game.Build;

/// <summary>The steps of a build.</summary>
internal static class GameBuild
{
    /// <summary>As old as the sources of the last build.</summary>
    public const string Stamp = Folder + "/.built";

    private const string Folder = "out/game";

    public static bool Run()
    {
        try
        {
            Directory.CreateDirectory(Folder);
            using var turn = WaitForTurn();
            if (!Sources.ChangedSince(Stamp))
                return true;
            var started = DateTime.UtcNow;
            CheckThatNobodyPlays(Folder + "/Game.Client.dll");
            MakeRoom(Folder + "/server/Game.Server.dll");
            Console.WriteLine("Building the tool for models, pictures and sounds (1 of 4)");
            Dotnet("build", "tools/content");
            // Models, pictures and sounds take longest, so they are made while the programs are built.
            using var content = new Job("tools/content/bin/Release/net10.0/Game.Content.dll");
            Console.WriteLine("Building the game (2 of 4)");
            Publish("client", Folder);
            Console.WriteLine("Building the local server (3 of 4)");
            Publish("server", Folder + "/server");
            Console.WriteLine("Making models, pictures and sounds (4 of 4)");
            content.Finish();
            File.Create(Stamp).Dispose();
            File.SetLastWriteTimeUtc(Stamp, started);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(fault.Message);
            return false;
        }
    }

    // Two builds at once would take each other's files away.
    private static FileStream WaitForTurn()
    {
        const string path = Folder + "/.turn";
        for (var told = false; ; told = true)
        {
            try
            {
                return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                if (!told)
                    Console.WriteLine("Another start is building the game: this one waits for it");
                Thread.Sleep(500);
            }
        }
    }

    // Windows keeps the files of a running program as they are.
    private static void CheckThatNobodyPlays(string program)
    {
        if (!OperatingSystem.IsWindows() || !File.Exists(program))
            return;
        try
        {
            File.Open(program, FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
        }
        catch (IOException fault)
        {
            throw new IOException("Please close the game first.", fault);
        }
    }

    // A server that still runs for somebody ends without its program and makes room for the new one.
    // Windows lets a program that runs be moved, but not deleted.
    private static void MakeRoom(string program)
    {
        if (!File.Exists(program))
            return;
        var old = program + ".old";
        File.Move(program, old, overwrite: true);
        try
        {
            File.Delete(old);
        }
        catch (UnauthorizedAccessException)
        {
            // The next build takes it away.
        }
    }

    private static void Publish(string project, string folder)
    {
        var system = OperatingSystem.IsWindows() ? "win" : OperatingSystem.IsMacOS() ? "osx" : "linux";
        var target = $"{system}-{RuntimeInformation.ProcessArchitecture.ToString().ToLowerInvariant()}";
        Dotnet("publish", project, "-r", target, "--self-contained", "false", "-p:PublishReadyToRun=true", "-o", folder);
    }

    private static void Dotnet(string verb, string project, params string[] options)
    {
        using var job = new Job([verb, project, "-c", "Release", "--nologo", "-v", "q", "-nr:false", .. options]);
        job.Finish();
    }
}
