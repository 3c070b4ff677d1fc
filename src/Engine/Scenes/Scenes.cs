namespace Brindlemoor.Engine;

/// <summary>
/// Which scene runs, and the change to another one: the old scene ends whole before anything of the new one is created. A
/// change takes effect after the running callback, between two frames.
/// </summary>
public static class Scenes
{
    sealed class State
    {
        public readonly Scene Kept = new("Kept");
        public Scene? Active;
        public SceneLoad? Next;
    }

    static readonly RunStatic<State> Current = new(() => new State());

    /// <summary>Told the name of each scene that came or went.</summary>
    public static readonly RunStatic<Event<string>> Loaded = new(() => new Event<string>()), Unloaded = new(() => new Event<string>());

    /// <summary>The running scene; the kept one before the first was loaded.</summary>
    public static Scene Active => Current.Value.Active ?? Current.Value.Kept;
    /// <summary>Where objects live that survive every change.</summary>
    public static Scene Kept => Current.Value.Kept;

    /// <summary>Both scenes in which objects live now.</summary>
    public static IEnumerable<Scene> All => Current.Value.Active is { } active ? [Current.Value.Kept, active] : [Current.Value.Kept];

    /// <summary>Replaces the scene as soon as the running callback has returned. A held load gives way.</summary>
    public static SceneLoad Load(string name) => Begin(name);

    /// <summary>
    /// Prepares a scene behind the running one; it changes when <see cref="SceneLoad.AllowActivation"/> is set. Another one that
    /// is held gives way.
    /// </summary>
    public static SceneLoad LoadInBackground(string name)
    {
        var load = Begin(name);
        load.AllowActivation = false;
        return load;
    }

    /// <summary>Moves an object to the top of the scene that survives changes.</summary>
    public static void Keep(SceneObject o)
    {
        if (ReferenceEquals(o.Scene, Kept) && o.Parent is null) return;
        o.Detach();
        o.Attach(null, Kept);
    }

    /// <summary>The first active T of the loaded scenes.</summary>
    public static T? Find<T>(bool inactive = false) where T : class
    {
        foreach (var scene in All)
            for (var i = 0; i < scene.RootList.Count; i++)
                if (scene.RootList[i].GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var all = new List<T>();
        foreach (var scene in All)
            for (var i = 0; i < scene.RootList.Count; i++) scene.RootList[i].Collect(all, inactive);
        return all;
    }

    /// <summary>The first object of that name, inactive ones included.</summary>
    public static SceneObject? FindObject(string name)
    {
        foreach (var scene in All)
            for (var i = 0; i < scene.RootList.Count; i++)
            {
                if (scene.RootList[i].Name == name) return scene.RootList[i];
                if (scene.RootList[i].Find(name) is { } found) return found;
            }
        return null;
    }

    static SceneLoad Begin(string name)
    {
        var load = new SceneLoad(name);
        if (Templates.HasScene(name)) Current.Value.Next = load;
        else Log.Error($"[Scenes] There is no scene \"{name}\".");
        return load;
    }

    /// <summary>Carries out the changes that were asked for; called between two frames.</summary>
    internal static void Apply()
    {
        var state = Current.Value;
        if (state.Next is { } held) held.Progress = 0.9f;
        while (state.Next is { AllowActivation: true } next)
        {
            state.Next = null;
            Change(state, next);
        }
    }

    static void Change(State state, SceneLoad load)
    {
        End(state);
        var roots = Templates.BuildScene(load.Name);
        var scene = state.Active = new Scene(load.Name);
        foreach (var root in roots) root.Attach(null, scene);
        Lifecycle.Birth(scene.RootList);
        load.Progress = 1;
        load.IsDone = true;
        Loaded.Value.Raise(load.Name);
    }

    static void End(State state)
    {
        if (state.Active is not { } old) return;
        End(old);
        Pool.SceneEnded();
        state.Active = null;
        Unloaded.Value.Raise(old.Name);
    }

    /// <summary>Ends all scenes, the kept one last.</summary>
    internal static void EndAll()
    {
        var state = Current.Value;
        End(state);
        End(state.Kept);
    }

    static void End(Scene scene)
    {
        scene.HasEnded = true;
        Lifecycle.End(scene.RootList);
        // What the last callbacks put there never woke, and is gone as well.
        Lifecycle.End(scene.RootList);
    }
}
