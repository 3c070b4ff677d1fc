using System.Collections.Concurrent;
using System.Reflection;

namespace Brindlemoor.Engine;

/// <summary>What a component class overrides, found once a class: a callback that nobody wrote costs nothing.</summary>
sealed class ComponentKind
{
    [OutlivesRuns("Classes don't change.")]
    static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    public readonly bool Frame, LateFrame, FixedStep, App;

    ComponentKind(Type type)
    {
        Frame = Overrides(type, nameof(Component.OnFrame));
        LateFrame = Overrides(type, nameof(Component.OnLateFrame));
        FixedStep = Overrides(type, nameof(Component.OnFixedStep));
        App = Overrides(type, nameof(Component.OnFocus)) || Overrides(type, nameof(Component.OnPause)) || Overrides(type, nameof(Component.OnQuit));
    }

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static t => new ComponentKind(t));

    static bool Overrides(Type type, string callback)
    {
        for (var t = type; t != typeof(Component); t = t.BaseType!)
        {
            // A class may state that its own empty overrides are only there to be chained to.
            if (t.IsDefined(typeof(CallbackBaseAttribute), false)) continue;
            if (t.GetMethod(callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly) != null) return true;
        }
        return false;
    }
}

/// <summary>Marks a base class whose callbacks do nothing by themselves.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CallbackBaseAttribute : Attribute;
