namespace Brindlemoor.Engine;

/// <summary>A component that places or sizes rectangles. It runs before the next picture after something it looks at changed.</summary>
public abstract class LayoutController : Component
{
    internal bool AskedWide, AskedHigh;
    internal int Round, Runs;

    public RectTransform Rect => Object.Rect;
    protected internal sealed override bool NeedsRect => true;

    /// <summary>True while it moves rectangles itself, so that their changes don't call it again.</summary>
    internal bool IsPlacing { get; private set; }

    /// <summary>Groups run from the outside inwards, fitters from the inside outwards.</summary>
    internal abstract bool FromInside { get; }

    /// <summary>Sets sizes and places along one axis.</summary>
    protected internal abstract void Place(Axis axis);

    internal void Run(Axis axis)
    {
        IsPlacing = true;
        try
        {
            Place(axis);
        }
        finally
        {
            IsPlacing = false;
        }
    }

    /// <summary>Asks to be run along an axis before the next picture.</summary>
    protected internal void Ask(Axis axis)
    {
        ref var asked = ref axis == Axis.Horizontal ? ref AskedWide : ref AskedHigh;
        if (asked || !IsLive) return;
        asked = true;
        LayoutQueue.Shared.Add(this, axis);
    }

    /// <summary>One of the component's own settings changed.</summary>
    protected void SettingsChanged()
    {
        if (!IsLive) return;
        Ask(Axis.Horizontal);
        Ask(Axis.Vertical);
        Rect.LayoutChanged();
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SettingsChanged();
    }
}

/// <summary>
/// The layout that is due. Each change asks only the groups and fitters above it, so the rest of a screen costs nothing. All
/// widths are settled before the heights.
/// </summary>
public sealed class LayoutQueue
{
    // Two that contradict each other would go on for ever.
    const int MostRuns = 8;

    static readonly RunStatic<LayoutQueue> Instance = new(() => new LayoutQueue());
    readonly PriorityQueue<LayoutController, int> _wide = new(), _high = new();
    int _round;

    public static LayoutQueue Shared => Instance.Value;

    /// <summary>How many groups and fitters have run so far.</summary>
    public long Runs { get; private set; }

    /// <summary>Lays out everything that is due, at once: sizes can be read afterwards.</summary>
    public void Run()
    {
        if (_wide.Count + _high.Count == 0) return;
        _round++;
        while (_wide.Count + _high.Count > 0)
        {
            Drain(_wide, Axis.Horizontal);
            Drain(_high, Axis.Vertical);
        }
    }

    internal void Add(LayoutController controller, Axis axis)
    {
        var depth = 1;
        for (var o = controller.Object.Parent; o is not null; o = o.Parent) depth++;
        (axis == Axis.Horizontal ? _wide : _high).Enqueue(controller, controller.FromInside ? -depth : depth);
    }

    void Drain(PriorityQueue<LayoutController, int> due, Axis axis)
    {
        while (due.TryDequeue(out var next, out _))
        {
            if (axis == Axis.Horizontal) next.AskedWide = false;
            else next.AskedHigh = false;
            if (!next.IsLive) continue;
            if (next.Round != _round) (next.Round, next.Runs) = (_round, 0);
            if (++next.Runs > 2 * MostRuns) continue;
            Runs++;
            try
            {
                next.Run(axis);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[{next.GetType().Name}] layout of \"{next.Name}\"");
            }
        }
    }
}
