using System.Collections.Concurrent;
using System.Reflection;

namespace Brindlemoor.Engine;

/// <summary>Where classes of the engine and of the game come from; no other can have templates or want assets.</summary>
static class GameAssemblies
{
    /// <summary>Asked for thousands of classes at a start, and reading what an assembly refers to takes long.</summary>
    [OutlivesRuns("Assemblies don't change.")]
    static readonly ConcurrentDictionary<Assembly, bool> Known = new() { [typeof(GameAssemblies).Assembly] = true };

    public static bool Has(Assembly assembly) =>
        Known.GetOrAdd(assembly, static one => one.GetReferencedAssemblies().Any(static other => other.Name == typeof(GameAssemblies).Assembly.GetName().Name));
}
