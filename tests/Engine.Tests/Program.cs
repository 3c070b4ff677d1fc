using Brindlemoor.Engine.Tests.Storage;

namespace Brindlemoor.Engine.Tests;

/// <summary>What this program does when a test starts it as a process of its own.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is not ["write-preferences", var folder]) return 1;
        PreferencesKillTests.WriteUntilKilled(folder);
        return 0;
    }
}
