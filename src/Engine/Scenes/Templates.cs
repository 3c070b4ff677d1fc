using System.Reflection;

namespace Brindlemoor.Engine;

/// <summary>
/// Registers a static method that builds an object under a path, as "Views/UIToast". A path that ends in "*" stands for a
/// family: the method gets the rest as text and may answer null when there is no such one.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Registers a static method that builds the topmost objects of a scene.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SceneAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>
/// An object that can be made again and again. What it is like (root name, place, components) can be asked before it is
/// made.
/// </summary>
public class Template
{
    readonly Func<SceneObject> _build;
    readonly RunStatic<SceneObject> _sample;

    public Template(string path, Func<SceneObject> build)
    {
        Path = path;
        _build = build;
        _sample = new(build);
    }

    public string Path { get; }
    /// <summary>Place relative to the parent, which the pool restores at each reuse.</summary>
    public Transform Placement => Sample.Transform;

    /// <summary>One example that never lives, to look things up in.</summary>
    public SceneObject Sample { get => _sample.Value; internal init => _sample.Value = value; }

    public bool Has<T>() where T : class => Sample.Get<T>() != null;

    /// <summary>A new object, not yet in any scene.</summary>
    public SceneObject Build() => _build();

    /// <summary>A new object below the parent, or at the top of the running scene.</summary>
    public SceneObject Spawn(SceneObject? parent = null)
    {
        var made = _build();
        if (parent == null) Scenes.Active.Add(made);
        else parent.Children.Add(made);
        return made;
    }
}

/// <summary>A template whose root carries a T.</summary>
public sealed class Template<T> : Template where T : class
{
    public Template(string path, Func<SceneObject> build) : base(path, build) { }

    public new T Spawn(SceneObject? parent = null) => base.Spawn(parent).Get<T>()!;
}

/// <summary>All templates and scenes by path. They are found by their attributes, once a process.</summary>
public static class Templates
{
    sealed record Registry(Dictionary<string, MethodInfo> Exact, List<(string Prefix, MethodInfo Build)> Families, Dictionary<string, MethodInfo> Scenes);

    [OutlivesRuns("Classes don't change.")]
    static readonly Lazy<Registry> Known = new(Collect);
    static readonly RunStatic<Dictionary<string, Template?>> Made = new(() => []);

    /// <summary>Begins to look for them on another thread.</summary>
    public static void Preload() => Task.Run(() => Known.Value);

    public static IEnumerable<string> Paths => Known.Value.Exact.Keys;

    /// <summary>The template of that path, or none, which is logged once.</summary>
    public static Template? Find(string path)
    {
        if (Made.Value.TryGetValue(path, out var known)) return known;
        var template = Make(path);
        if (template is null) Log.Error($"[Templates] There is no template \"{path}\".");
        return Made.Value[path] = template;
    }

    public static Template<T>? Find<T>(string path) where T : class
    {
        if (Find(path) is not { } template) return null;
        if (template.Has<T>()) return new Template<T>(path, template.Build);
        Log.Error($"[Templates] \"{path}\" has no {typeof(T).Name}.");
        return null;
    }

    public static bool Has(string path)
    {
        if (Made.Value.TryGetValue(path, out var known)) return known is not null;
        // A missing one is left to be logged by whoever asks for it.
        if (Make(path) is not { } template) return false;
        Made.Value[path] = template;
        return true;
    }

    public static bool HasScene(string name) => Known.Value.Scenes.ContainsKey(name);

    internal static IEnumerable<SceneObject> BuildScene(string name) =>
        [.. (IEnumerable<SceneObject>)Known.Value.Scenes[name].Invoke(null, null)!];

    static Template? Make(string path)
    {
        if (Known.Value.Exact.TryGetValue(path, out var exact)) return new Template(path, exact.CreateDelegate<Func<SceneObject>>());
        foreach (var (prefix, method) in Known.Value.Families)
        {
            if (!path.StartsWith(prefix, StringComparison.Ordinal)) continue;
            var build = method.CreateDelegate<Func<string, SceneObject?>>();
            var rest = path[prefix.Length..];
            if (build(rest) is { } first) return new Template(path, () => build(rest)!) { Sample = first };
        }
        return null;
    }

    static Registry Collect()
    {
        var registry = new Registry([], [], []);
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!GameAssemblies.Has(assembly)) continue;
            foreach (var type in assembly.GetTypes())
                foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    Register(registry, method);
        }
        // The longer prefix knows better.
        registry.Families.Sort((a, b) => b.Prefix.Length - a.Prefix.Length);
        return registry;
    }

    static void Register(Registry registry, MethodInfo method)
    {
        foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
        {
            if (template.Path.EndsWith('*')) registry.Families.Add((template.Path[..^1], method));
            else if (!registry.Exact.TryAdd(template.Path, method)) throw new InvalidOperationException($"Two templates are called \"{template.Path}\".");
        }
        foreach (var scene in method.GetCustomAttributes<SceneAttribute>())
            if (!registry.Scenes.TryAdd(scene.Name, method)) throw new InvalidOperationException($"Two scenes are called \"{scene.Name}\".");
    }
}
