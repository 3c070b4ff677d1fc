namespace Brindlemoor.Engine;

/// <summary>A loaded scene: its name and its topmost objects.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];

    internal Scene(string name) => Name = name;

    public string Name { get; }

    /// <summary>Its objects are ending or gone, and whatever their last callbacks put into it never wakes.</summary>
    internal bool HasEnded;

    /// <summary>Puts an object at the top of the scene and wakes it.</summary>
    public SceneObject Add(SceneObject root)
    {
        root.Attach(null, this);
        Lifecycle.Birth(root);
        return root;
    }
}

/// <summary>A load under way. Behind a loading screen it stops short of the change until it is allowed.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(string name) => Name = name;

    public string Name { get; }
    /// <summary>0 to 0.9 while preparing, 1 when the scene has changed.</summary>
    public float Progress { get; internal set; }
    public bool AllowActivation { get; set; } = true;
    public bool IsDone { get; internal set; }
}
