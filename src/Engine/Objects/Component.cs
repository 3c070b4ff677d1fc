namespace Brindlemoor.Engine;

/// <summary>
/// A behaviour of a scene object. The callbacks are empty; only components that override a per-frame callback are
/// visited each frame.
/// </summary>
public abstract class Component : EngineObject
{
    bool _enabled = true;
    internal bool IsCreated, IsCreating, IsLive, IsStarted;
    internal ComponentKind Kind = null!;
    internal int FrameSlot = -1, LateSlot = -1, FixedSlot = -1;
    internal Hearing? Running, Living;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;

    /// <summary>The object's name: a component has none of its own.</summary>
    public override string Name { get => Object.Name; set => Object.Name = value; }

    /// <summary>The component's own switch. It runs while it is enabled and its object active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (IsCreated) Lifecycle.Refresh(this);
        }
    }

    /// <summary>Parts of the interface make their object a rectangle.</summary>
    protected internal virtual bool NeedsRect => false;

    public bool IsActiveAndEnabled => _enabled && Object.IsActive;

    public T? Get<T>() where T : class => Object.Get<T>();
    public T? GetInChildren<T>(bool inactive = false) where T : class => Object.GetInChildren<T>(inactive);
    public T? GetInParent<T>(bool inactive = false) where T : class => Object.GetInParent<T>(inactive);
    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class => Object.GetAllInChildren<T>(inactive);

    /// <summary>
    /// Listens until the component stops running; what begins in <see cref="OnCreated"/> lasts until it is destroyed. The
    /// callback that tells of that end hears nothing any more.
    /// </summary>
    protected void Hear(ISignal source, Action handler) => Ears.Hear(source, handler);
    protected void Hear<T>(ISignal<T> source, Action<T> handler) => Ears.Hear(source, handler);
    /// <summary>Stops listening before its time.</summary>
    protected void StopHearing(object source, Delegate handler) => Ears.End(source, handler);

    /// <summary>Where what it begins to hear now is kept.</summary>
    protected virtual Hearing Ears => IsCreating ? Lasting : Running ??= new();

    /// <summary>For what it must hear until it is destroyed, also while it doesn't run.</summary>
    protected Hearing Lasting => Living ??= new();

    internal void MarkDestroyed() => IsDestroyed = true;

    /// <summary>Removes this component alone at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    /// <summary>Once, before everything else; inside the call that adds the component or spawns its template.</summary>
    protected internal virtual void OnCreated() { }
    /// <summary>Each time the component becomes enabled on an active object.</summary>
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before the component's first frame and after everything in its scene was created.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnFrame() { }
    /// <summary>After all components' <see cref="OnFrame"/>.</summary>
    protected internal virtual void OnLateFrame() { }
    /// <summary>At a fixed rate of game time, for physics.</summary>
    protected internal virtual void OnFixedStep() { }
    /// <summary>Each time it stops running, also before destruction; inside the call that causes it.</summary>
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnFocus(bool focused) { }
    /// <summary>The window was minimised (true) or restored.</summary>
    protected internal virtual void OnPause(bool paused) { }
    /// <summary>The game is about to end; nothing has been torn down yet.</summary>
    protected internal virtual void OnQuit() { }
}
