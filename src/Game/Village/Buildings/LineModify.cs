namespace Brindlemoor.Game;

/// <summary>Ground that walkers go round. Whoever finds the ways looks here when the version has changed.</summary>
public sealed class SOClosedGround : Asset
{
    readonly List<(LineModify Owner, Rect Area)> _areas = [];

    public int Version { get; private set; }
    public IEnumerable<Rect> Areas => _areas.Select(static closed => closed.Area);

    internal void Close(LineModify owner, IEnumerable<Rect> areas)
    {
        foreach (var area in areas) _areas.Add((owner, area));
        Version++;
    }

    internal void Open(LineModify owner)
    {
        _areas.RemoveAll(closed => ReferenceEquals(closed.Owner, owner));
        Version++;
    }
}

/// <summary>Closes some ground around itself while it is enabled. Where it was at first, there it stays.</summary>
public sealed class LineModify : MonoEntity
{
    /// <summary>A walker's own width: half a step more above and to the right.</summary>
    const float Step = 0.175f;

    SOClosedGround _ground = null!;
    internal Vector2 size = new(0.5f), extents = new(0.3f);
    /// <summary>From the object to the middle of each box.</summary>
    internal Vector2[] bounds = [];
    Rect[]? _data;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _data ??= [.. bounds.Select(BoxAt)];
        _ground.Close(this, _data);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _ground.Open(this);
    }

    Rect BoxAt(Vector2 offset)
    {
        var middle = offset + Transform.Position.XY();
        return Rect.Between(middle - extents, middle + (size + new Vector2(Step)) / 2);
    }
}

/// <summary>Several of them, to be closed together.</summary>
public sealed class LinesModify : MonoEntity
{
    internal LineModify[] modifies = [];

    public void Enable()
    {
        foreach (var modify in modifies) modify.Enabled = true;
    }
}

/// <summary>How a building looks at one of its tiers.</summary>
public sealed class Tier : MonoEntity
{
    internal SceneObject?[] actives = [];
    /// <summary>Above the roof.</summary>
    internal Vector2 top;
    /// <summary>Ground that is closed from this tier on.</summary>
    internal LineModify[] modifies = [];

    public void Show(bool value)
    {
        foreach (var part in actives)
        {
            if (part == null) Log.Error("[Tier] Modifier: Object Null");
            else part!.Active = value;
        }
    }

    public void Enable()
    {
        foreach (var modify in modifies) modify.Enabled = true;
    }
}
