using System.Reflection;
using System.Reflection.Emit;

namespace Brindlemoor.Game;

/// <summary>
/// Finds events that somebody waits for and nobody raises, by reading what the program's methods do with the fields that hold
/// them. A method that does something else with an event may raise it, so only certain cases are told.
/// </summary>
static class EventRules
{
    static readonly string[] Listening = ["AddListener", "RemoveListener", "Hear", "StopHearing", "End"];

    public static IEnumerable<string> FindUnraised()
    {
        var heard = new HashSet<string>();
        var used = new HashSet<string>();
        foreach (var method in typeof(EventRules).Assembly.GetTypes().SelectMany(Instructions.MethodsOf))
        {
            var (events, calls) = Read(method);
            (calls.Contains("Raise") || !calls.Overlaps(Listening) ? used : heard).UnionWith(events);
        }
        return heard.Except(used).Order(StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The events that a method reads from fields or names, and the names of what it calls on events.</summary>
    static (HashSet<string> Events, HashSet<string> Calls) Read(MethodBase method)
    {
        var (events, calls) = (new HashSet<string>(StringComparer.OrdinalIgnoreCase), new HashSet<string>());
        foreach (var (code, token) in Instructions.Of(method))
            if (code.OperandType is OperandType.InlineField or OperandType.InlineMethod) Note(method, token, events, calls);
            // Assets.Get<Event>("evtNextDay") has no field.
            else if (code.OperandType == OperandType.InlineString && method.Module.ResolveString(token) is var name && IsNameOfEvent(name)) events.Add(name);
        return (events, calls);
    }

    static void Note(MethodBase method, int token, HashSet<string> events, HashSet<string> calls)
    {
        var generic = method is MethodInfo { IsGenericMethodDefinition: true } ? method.GetGenericArguments() : null;
        var member = method.Module.ResolveMember(token, method.DeclaringType!.GetGenericArguments(), generic);
        if (member is FieldInfo field && IsEvent(field.FieldType)) events.Add(field.GetCustomAttribute<AssetAttribute>()?.Name ?? field.Name.TrimStart('_'));
        else if (member is MethodBase called && (IsEvent(called.DeclaringType) || IsListening(called))) calls.Add(called.Name);
    }

    static bool IsNameOfEvent(string text) => text.StartsWith("evt", StringComparison.Ordinal) || text.StartsWith("event", StringComparison.Ordinal);

    static bool IsListening(MethodBase called) => called.Name is "Hear" or "StopHearing" || called.DeclaringType == typeof(Hearing);

    static bool IsEvent(Type? type)
    {
        for (; type is not null; type = type.BaseType)
            if (type == typeof(Event) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Event<>)) return true;
        return false;
    }
}
