using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32;

namespace Brindlemoor.Platform;

/// <summary>Counts seconds since the machine was started, also while it sleeps. Nobody can set it.</summary>
public static partial class SteadyClock
{
    const string BootFile = "/proc/sys/kernel/random/boot_id", BootName = "kern.bootsessionuuid";
    const string BootNumber = @"HKEY_LOCAL_MACHINE\SYSTEM\CurrentControlSet\Control\Session Manager\Memory Management\PrefetchParameters";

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
    public static string Boot
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Registry.GetValue(BootNumber, "BootId", null)?.ToString() ?? "";
            if (!OperatingSystem.IsMacOS()) return File.Exists(BootFile) ? File.ReadAllText(BootFile).Trim() : "";
            var name = new byte[64];
            nint length = name.Length;
            return GetSystemValue(BootName, name, ref length, 0, 0) == 0 ? Encoding.ASCII.GetString(name, 0, (int)length).TrimEnd('\0') : "";
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment now);

    [LibraryImport("libc", EntryPoint = "sysctlbyname", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int GetSystemValue(string name, [Out] byte[] value, ref nint length, nint newValue, nint newLength);
}
