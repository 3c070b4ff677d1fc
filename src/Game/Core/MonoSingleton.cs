namespace Brindlemoor.Game;

/// <summary>The one component of its class in the running scene, found or made when somebody asks for it.</summary>
public abstract class MonoSingleton<T> : MonoEntity where T : MonoSingleton<T>, new()
{
    static readonly RunStatic<T?> Current = new();

    /// <summary>Whether there is one, without making it.</summary>
    public static bool HasInstance => Current.Value != null;

    public static T Instance
    {
        get
        {
            if (Current.Value != null) return Current.Value!;
            if (Scenes.Find<T>() is { } found) return Current.Value = found;
            Scenes.Active.Add(new SceneObject(typeof(T).FullName!) { Components = { new T() } });
            return Current.Value!;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Current.Value == null || ReferenceEquals(Current.Value, this))
        {
            Current.Value = (T)this;
            OnInit();
        }
        else Object.Destroy();
    }

    /// <summary>Runs once on the instance that stays.</summary>
    protected virtual void OnInit() { }
}

/// <summary>A singleton that lives on when the scene changes.</summary>
public abstract class LiveSingleton<T> : MonoSingleton<T> where T : LiveSingleton<T>, new()
{
    protected override void OnInit()
    {
        base.OnInit();
        Scenes.Keep(Object);
    }
}
