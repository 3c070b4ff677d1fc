using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Draws everything below its object together, as one thing among others: a villager with his tool, a house with its sign.
/// Inside, the order decides, then the hierarchy.
/// </summary>
public sealed class SortingGroup : Component, IDrawItem, IColored
{
    readonly List<IDrawItem> _parts = [];
    bool _isAlone, _stale = true;

    public int Order { get; set; }
    /// <summary>Multiplied into the colours of all parts.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>Shines by itself, with all its parts: it is drawn after the light, above the world.</summary>
    public bool Glows { get; set; }
    public DrawBand Band => Glows ? DrawBand.WorldLabels : DrawBand.World;
    /// <summary>What flies isn't hidden by the tops of things that stand so far before its shadow, in world units.</summary>
    public float Aloft { get; set; }
    public float Depth => Transform.Position.Y - Aloft;
    /// <summary>What shines on a picture with people leaves their faces as they are.</summary>
    public bool HasFace => Get<SpriteRenderer>() is { HasFace: true };

    protected internal override void OnEnabled() => Regroup(Object);

    protected internal override void OnDisabled()
    {
        if (_isAlone) DrawList.Shared.Remove(this);
        _isAlone = false;
        Object.Group = null;
        ContentChanged(Transform);
        Regroup(Object);
    }

    public void Draw(Painter painter)
    {
        if (Color.A <= 0) return;
        if (_stale) Collect();
        SortByOrder();
        var tint = painter.Tint;
        painter.Tint = tint * Color;
        foreach (var part in _parts) part.Draw(painter);
        painter.Tint = tint;
    }

    /// <summary>The group that draws what stands at this place, or none.</summary>
    internal static SortingGroup? Around(Transform place)
    {
        for (var at = place.Object; at is not null; at = at.Parent)
            if (at.Group is { } group) return group;
        return null;
    }

    internal static void ContentChanged(Transform place)
    {
        if (Around(place) is { } group) group._stale = true;
    }

    /// <summary>Lets everything at and below an object look for its place anew, as the groups above it have changed.</summary>
    internal static void Regroup(SceneObject o)
    {
        foreach (var component in o.Components)
        {
            if (!component.IsLive) continue;
            if (component is WorldGraphic graphic) graphic.FindPlace();
            else if (component is SortingGroup group) group.FindPlace();
        }
        foreach (var child in o.Children) Regroup(child);
    }

    void FindPlace()
    {
        _stale = true;
        Object.Group = this;
        var above = Object.Parent is { } parent ? Around(parent.Transform) : null;
        if (above is not null) above._stale = true;
        if (above is null == _isAlone) return;
        _isAlone = above is null;
        if (_isAlone) DrawList.Shared.Add(this);
        else DrawList.Shared.Remove(this);
    }

    void Collect()
    {
        _stale = false;
        _parts.Clear();
        Collect(Object, true);
    }

    void Collect(SceneObject o, bool isRoot = false)
    {
        if (!isRoot && o.Group is { } inner)
        {
            _parts.Add(inner);
            return;
        }
        foreach (var component in o.Components)
            if (component is WorldGraphic { IsLive: true, IsApart: false } graphic) _parts.Add(graphic);
        foreach (var child in o.Children)
            if (child.Active) Collect(child);
    }

    /// <summary>The parts are few and nearly always in order already.</summary>
    void SortByOrder()
    {
        for (var i = 1; i < _parts.Count; i++)
        {
            var part = _parts[i];
            var to = i;
            for (; to > 0 && _parts[to - 1].Order > part.Order; to--) _parts[to] = _parts[to - 1];
            _parts[to] = part;
        }
    }
}
