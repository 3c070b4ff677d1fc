using System.Collections.Concurrent;
using System.Reflection;

namespace Brindlemoor.Game;

/// <summary>What of a class is stored: its public fields and automatic properties, under their own names.</summary>
sealed class StoredClass
{
    const string Own = "Brindlemoor.Game.";
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [OutlivesRuns("Classes don't change.")]
    static readonly ConcurrentDictionary<Type, StoredClass> Known = new();

    [OutlivesRuns("Classes don't change.")]
    static readonly ConcurrentDictionary<Type, Type[]> Items = new();

    /// <summary>Classes that a stored text may name. Nothing else is ever created from one.</summary>
    static readonly IReadOnlyDictionary<string, Type> ByName = typeof(StoredClass).Assembly.GetTypes()
        .Where(t => !t.IsAbstract && !t.ContainsGenericParameters && (t.IsSubclassOf(typeof(BaseDataSave)) || t.IsSubclassOf(typeof(BaseCommonData))))
        .ToDictionary(NameOf);

    readonly Dictionary<string, FieldInfo> _byName;

    public readonly StoredField[] Members;

    StoredClass(Type type)
    {
        Members = [.. Chain(type).SelectMany(t => t.GetFields(Declared).Select(f => (Name: StoredName(t, f), Field: f))).Where(m => m.Name is not null)
            .Select(m => new StoredField(m.Name!, m.Field))];
        _byName = Members.ToDictionary(m => m.Name, m => m.Field);
    }

    public static StoredClass Of(Type type) => Known.GetOrAdd(type, static t => new StoredClass(t));
    /// <summary>What a list or an array holds, or the keys and the values of a map.</summary>
    public static Type[] ItemsOf(Type type) => Items.GetOrAdd(type, static t => t.GetElementType() is { } item ? [item] : t.GetGenericArguments());
    public static string NameOf(Type type) => type.FullName!.StartsWith(Own, StringComparison.Ordinal) ? type.FullName[Own.Length..] : type.FullName;
    public static Type? Find(string name) => ByName.GetValueOrDefault(name);

    public FieldInfo? Member(string name) => _byName.GetValueOrDefault(name);

    /// <summary>The class after those it comes from.</summary>
    static IEnumerable<Type> Chain(Type type) => type.BaseType is { } parent ? Chain(parent).Append(type) : [type];

    static string? StoredName(Type type, FieldInfo field)
    {
        if (typeof(Delegate).IsAssignableFrom(field.FieldType)) return null;
        if (field.IsPublic) return field.Name;
        // The field behind an automatic property is called <Name>k__BackingField.
        if (field.Name[0] != '<' || type.GetProperty(field.Name[1..field.Name.IndexOf('>')], Declared) is not { } property) return null;
        return property.GetMethod?.IsPublic == true && property.SetMethod is not null ? property.Name : null;
    }
}
