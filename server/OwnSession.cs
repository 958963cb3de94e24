using System.Runtime.InteropServices;

namespace Game.Server;

/// <summary>Keeps the server running when the terminal from which its game was started is closed or interrupted.</summary>
internal static partial class OwnSession
{
    public static void Begin()
    {
        // Windows gives a process without a window a console of its own.
        if (!OperatingSystem.IsWindows())
            setsid();
    }

    [LibraryImport("libc")]
    private static partial int setsid();
}
