using Brindlemoor.Engine.Tests.Storage;

namespace Brindlemoor.Engine.Tests;

/// <summary>What this program does when a test starts it as a process of its own.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        switch (arguments)
        {
            case ["write-preferences", var folder]:
                PreferencesKillTests.WriteUntilKilled(folder);
                return 0;
            case ["show-a-window", var folder]: return GameHostTests.ShowAWindow(folder);
            default: return 2;
        }
    }
}
