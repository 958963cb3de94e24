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
        var started = DateTime.UtcNow;
        try
        {
            Directory.CreateDirectory(Folder);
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
