namespace Brindlemoor.Engine;

/// <summary>
/// Runs the callbacks of all components in their order. One component's error is logged with its name and never stops the
/// others.
/// </summary>
static class Lifecycle
{
    sealed class State
    {
        public readonly CallList Frames = new((c, slot) => c.FrameSlot = slot), Lates = new((c, slot) => c.LateSlot = slot), Fixed = new((c, slot) => c.FixedSlot = slot);
        public readonly List<Component> App = [];
        public List<Component> Starting = [], StartingNext = [];
        public readonly List<EngineObject> Dying = [];
        /// <summary>What has been said already: a callback that fails each frame is logged once.</summary>
        public readonly HashSet<(Type Component, string Doing, Type Error)> Reported = [];
    }

    static readonly RunStatic<State> Current = new(() => new State());

    /// <summary>Wakes an object and all below it: every creation first, then every enabling, parents before children.</summary>
    public static void Birth(SceneObject root)
    {
        MarkBorn(root);
        if (!root.IsActive) return;
        Create(root);
        Enable(root);
    }

    public static void Birth(IReadOnlyList<SceneObject> roots)
    {
        var all = roots.ToArray();
        foreach (var root in all) MarkBorn(root);
        foreach (var root in all) if (root.IsActive) Create(root);
        foreach (var root in all) if (root.IsActive) Enable(root);
    }

    public static void Birth(Component component)
    {
        if (!component.Object.IsActive) return;
        Create(component);
        Refresh(component);
    }

    static void MarkBorn(SceneObject o)
    {
        o.IsBorn = true;
        foreach (var child in o.Children) MarkBorn(child);
    }

    static void Create(SceneObject o)
    {
        if (!o.Active) return;
        foreach (var component in o.Components) Create(component);
        VisitChildren(o, Create);
    }

    static void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed) return;
        component.IsCreated = true;
        Assets.Fill(component);
        component.IsCreating = true;
        Guard(component, "created", static c => c.OnCreated());
        component.IsCreating = false;
    }

    static void Enable(SceneObject o)
    {
        if (!o.Active) return;
        foreach (var component in o.Components) Refresh(component);
        VisitChildren(o, Enable);
    }

    /// <summary>
    /// Visits all children. When a callback takes one away or changes their order, all are visited again, so that nobody is
    /// passed over; who was told already isn't told twice.
    /// </summary>
    static void VisitChildren(SceneObject o, Action<SceneObject> visit)
    {
        for (var i = 0; i < o.Children.Count; i++)
        {
            var child = o.Children[i];
            visit(child);
            if (i >= o.Children.Count || !ReferenceEquals(o.Children[i], child)) i = -1;
        }
    }

    /// <summary>Brings components in line with the switches of their object and its parents.</summary>
    public static void ActivityChanged(SceneObject o)
    {
        if (o.IsActive)
        {
            Create(o);
            Enable(o);
        }
        else Disable(o);
    }

    static void Disable(SceneObject o)
    {
        foreach (var component in o.Components) Stop(component);
        VisitChildren(o, Disable);
    }

    /// <summary>Starts or stops a component as its own switch and its object say.</summary>
    public static void Refresh(Component component)
    {
        if (component.IsDestroyed) return;
        if (!component.IsActiveAndEnabled)
        {
            Stop(component);
            return;
        }
        if (component.IsLive) return;
        if (!component.IsCreated) Create(component);
        if (!component.IsActiveAndEnabled || component.IsLive) return;
        component.IsLive = true;
        var state = Current.Value;
        if (component.Kind.Frame) state.Frames.Add(component);
        if (component.Kind.LateFrame) state.Lates.Add(component);
        if (component.Kind.FixedStep) state.Fixed.Add(component);
        if (component.Kind.App) state.App.Add(component);
        Guard(component, "enabled", static c => c.OnEnabled());
        if (!component.IsStarted) state.Starting.Add(component);
    }

    static void Stop(Component component)
    {
        if (!component.IsLive) return;
        component.IsLive = false;
        var state = Current.Value;
        if (component.FrameSlot >= 0) state.Frames.Remove(component.FrameSlot);
        if (component.LateSlot >= 0) state.Lates.Remove(component.LateSlot);
        if (component.FixedSlot >= 0) state.Fixed.Remove(component.FixedSlot);
        if (component.Kind.App) state.App.Remove(component);
        component.Running?.End();
        Guard(component, "disabled", static c => c.OnDisabled());
    }

    /// <summary>Starts what came to life since the last frame; what these starts bring to life waits for the next one.</summary>
    public static void RunStarts()
    {
        var state = Current.Value;
        if (state.Starting.Count == 0) return;
        (state.Starting, state.StartingNext) = (state.StartingNext, state.Starting);
        foreach (var component in state.StartingNext)
        {
            if (component.IsStarted || component.IsDestroyed || !component.IsLive) continue;
            component.IsStarted = true;
            Guard(component, "started", static c => c.OnStarted());
        }
        state.StartingNext.Clear();
    }

    public static void RunFrames() => Current.Value.Frames.Run("frame", static c => c.OnFrame());
    public static void RunLateFrames() => Current.Value.Lates.Run("late frame", static c => c.OnLateFrame());
    public static void RunFixedSteps() => Current.Value.Fixed.Run("fixed step", static c => c.OnFixedStep());

    public static void Focus(bool focused) => RunApp("focus", c => c.OnFocus(focused));
    public static void Pause(bool paused) => RunApp("pause", c => c.OnPause(paused));
    public static void Quit() => RunApp("quit", static c => c.OnQuit());

    static void RunApp(string doing, Action<Component> call)
    {
        foreach (var component in Current.Value.App.ToArray())
            if (component.IsLive) Guard(component, doing, call);
    }

    public static void Destroy(EngineObject thing)
    {
        if (thing.IsDestroyed) return;
        if (thing is SceneObject { IsBorn: false } unborn)
        {
            unborn.Detach();
            MarkEnded(unborn);
            return;
        }
        Current.Value.Dying.Add(thing);
    }

    public static int DyingCount => Current.Value.Dying.Count;

    /// <summary>Ends everything that was destroyed during the frame, or since there were so many.</summary>
    public static void Bury(int from = 0)
    {
        var dying = Current.Value.Dying;
        for (var i = from; i < dying.Count; i++)
        {
            if (dying[i].IsDestroyed) continue;
            if (dying[i] is SceneObject o) End([o]);
            else End((Component)dying[i]);
        }
        dying.RemoveRange(from, dying.Count - from);
    }

    /// <summary>Disables all, then tells all of their end; only then do they read as missing.</summary>
    public static void End(IReadOnlyList<SceneObject> roots)
    {
        var all = roots.ToArray();
        foreach (var root in all) Disable(root);
        foreach (var root in all) TellEnd(root);
        foreach (var root in all)
        {
            root.Detach();
            MarkEnded(root);
        }
    }

    static void End(Component component)
    {
        Stop(component);
        TellEnd(component);
        component.Object.Components.Items.Remove(component);
        MarkEnded(component);
    }

    static void TellEnd(SceneObject o)
    {
        foreach (var component in o.Components) TellEnd(component);
        foreach (var child in o.Children) TellEnd(child);
    }

    static void TellEnd(Component component)
    {
        component.Living?.End();
        if (component.IsCreated) Guard(component, "destroyed", static c => c.OnDestroyed());
    }

    static void MarkEnded(SceneObject o)
    {
        foreach (var component in o.Components) MarkEnded(component);
        o.MarkDestroyed();
        foreach (var child in o.Children) MarkEnded(child);
    }

    static void MarkEnded(Component component)
    {
        // A last callback may have woken it again.
        Stop(component);
        component.MarkDestroyed();
    }

    static void Guard(Component component, string doing, Action<Component> call)
    {
        try
        {
            call(component);
        }
        catch (Exception error)
        {
            if (Current.Value.Reported.Add((component.GetType(), doing, error.GetType())))
                Log.Exception(error, $"[{component.GetType().Name}] {doing}, on \"{component.Object.Name}\"");
        }
    }

    /// <summary>
    /// Components that are visited each frame, in the order in which they came. Leaving only empties a place; places close
    /// up after a pass, so a callback may stop anybody.
    /// </summary>
    sealed class CallList(Action<Component, int> setSlot)
    {
        readonly List<Component?> _items = [];
        bool _gaps;

        public void Add(Component component)
        {
            setSlot(component, _items.Count);
            _items.Add(component);
        }

        public void Remove(int slot)
        {
            setSlot(_items[slot]!, -1);
            _items[slot] = null;
            _gaps = true;
        }

        public void Run(string doing, Action<Component> call)
        {
            var count = _items.Count;
            for (var i = 0; i < count; i++)
                if (_items[i] is { IsStarted: true } component) Guard(component, doing, call);
            CloseGaps();
        }

        void CloseGaps()
        {
            if (!_gaps) return;
            _gaps = false;
            var free = 0;
            for (var i = 0; i < _items.Count; i++)
            {
                if (_items[i] is not { } component) continue;
                if (free != i)
                {
                    _items[free] = component;
                    setSlot(component, free);
                }
                free++;
            }
            _items.RemoveRange(free, _items.Count - free);
        }
    }
}
