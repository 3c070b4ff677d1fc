using System.Collections.Concurrent;
using System.Reflection;

namespace Brindlemoor.Engine;

/// <summary>Names the asset that a field gets, where it isn't called like the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>Leaves a field to the layout or to the scene's list.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>
/// Holds one of each shared asset for the run and fills the fields that want them: named assets by type and field name
/// without underscore, all others by type alone.
/// </summary>
public static class Assets
{
    static readonly RunStatic<Dictionary<(Type, string), Asset>> Known = new(() => []);
    static readonly RunStatic<Dictionary<Type, Asset>> Provided = new(() => []);
    [OutlivesRuns("Classes don't change.")]
    static readonly ConcurrentDictionary<Type, Plan> Plans = new();

    public static IEnumerable<Asset> All => Known.Value.Values;

    /// <summary>The one T of the run; of named assets, the one of that name.</summary>
    public static T Get<T>(string name = "") where T : Asset => (T)Get(typeof(T), name);

    public static Asset Get(Type type, string name = "")
    {
        if (!typeof(NamedAsset).IsAssignableFrom(type)) name = "";
        var key = (type, name.ToLowerInvariant());
        if (Known.Value.TryGetValue(key, out var known)) return known;
        if (type.IsAbstract) throw new InvalidOperationException($"{type.Name} is abstract: mark the field [Authored] and set it in the layout.");
        var made = (Asset)Activator.CreateInstance(type, true)!;
        made.Name = name;
        // Known before it is filled: two assets may hold each other.
        Known.Value[key] = made;
        Fill(made);
        return made;
    }

    /// <summary>Puts an asset in its type's place, so that the fields filled from now on get it.</summary>
    public static void Set(Asset asset, string name = "") => Known.Value[(asset.GetType(), name.ToLowerInvariant())] = asset;

    /// <summary>
    /// The assets of the scene that begins. A field of a base type leads to the one of them that derives from it, also in
    /// assets that have served another scene. Where none does, a field of an abstract type stays empty.
    /// </summary>
    public static void Provide(IEnumerable<Asset> assets)
    {
        var provided = Provided.Value;
        provided.Clear();
        var all = assets.ToArray();
        foreach (var asset in all) provided.TryAdd(asset.GetType(), asset);
        foreach (var asset in all)
            for (var type = asset.GetType().BaseType!; type != typeof(Asset); type = type.BaseType!) provided.TryAdd(type, asset);
        foreach (var known in Known.Value.Values.ToArray()) Fill(known, renew: true);
    }

    /// <summary>Fills the empty asset fields of an object and of the plain records that it holds.</summary>
    public static void Fill(object target) => Fill(target, renew: false);

    static void Fill(object target, bool renew)
    {
        var plan = Plan.Of(target.GetType());
        foreach (var (field, type, name) in plan.Wanted)
        {
            var provided = Provided.Value.GetValueOrDefault(type);
            if (field.GetValue(target) is not null && (!renew || provided is null)) continue;
            if (provided is null && type.IsAbstract) continue;
            field.SetValue(target, provided ?? Get(type, name));
        }
        foreach (var field in plan.Records)
            if (field.GetValue(target) is { } record) Fill(record, renew);
    }

    /// <summary>Which fields of a class to fill, found once a class.</summary>
    sealed record Plan((FieldInfo Field, Type Type, string Name)[] Wanted, FieldInfo[] Records)
    {
        static readonly Plan None = new([], []);

        public static Plan Of(Type type) => Plans.TryGetValue(type, out var plan) ? plan : Plans[type] = Make(type, []);

        static Plan Make(Type type, HashSet<Type> open)
        {
            var wanted = new List<(FieldInfo, Type, string)>();
            var records = new List<FieldInfo>();
            for (var t = type; t is not null && GameAssemblies.Has(t.Assembly); t = t.BaseType)
                foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                {
                    if (field.IsDefined(typeof(AuthoredAttribute))) continue;
                    if (typeof(Asset).IsAssignableFrom(field.FieldType)) wanted.Add((field, field.FieldType, NameOf(field)));
                    else if (IsRecord(field.FieldType) && HasAssets(field.FieldType, open)) records.Add(field);
                }
            return wanted.Count + records.Count == 0 ? None : new Plan([.. wanted], [.. records]);
        }

        static bool HasAssets(Type type, HashSet<Type> open)
        {
            if (!open.Add(type)) return false;
            var plan = Make(type, open);
            open.Remove(type);
            return plan != None;
        }

        static bool IsRecord(Type type) => type.IsClass && !type.IsArray && GameAssemblies.Has(type.Assembly)
            && !typeof(EngineObject).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type) && !typeof(Transform).IsAssignableFrom(type);

        static string NameOf(FieldInfo field) =>
            field.GetCustomAttribute<AssetAttribute>()?.Name ?? field.Name.TrimStart('_');
    }
}
