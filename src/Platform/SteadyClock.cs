using System.Runtime.InteropServices;

namespace Brindlemoor.Platform;

/// <summary>Counts seconds since the machine was started, also while it sleeps. Nobody can set it.</summary>
public static partial class SteadyClock
{
    const string BootFile = "/proc/sys/kernel/random/boot_id";

    [StructLayout(LayoutKind.Sequential)]
    struct Moment
    {
        public nint Seconds, Nanoseconds;
    }

    // Only on Windows the runtime's own count goes on in sleep.
    public static double Seconds =>
        !OperatingSystem.IsWindows() && GetTime(SinceBoot, out var now) == 0 ? now.Seconds + now.Nanoseconds / 1e9 : Environment.TickCount64 / 1e3;

    /// <summary>The number by which each system knows the clock that goes on in sleep.</summary>
    static int SinceBoot => OperatingSystem.IsMacOS() ? 6 : 7;

    /// <summary>A name for the time since the machine was started; empty where there is none.</summary>
    public static string Boot => File.Exists(BootFile) ? File.ReadAllText(BootFile).Trim() : "";

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment now);
}
