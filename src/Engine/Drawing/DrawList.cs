using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>What lies where among things of equal order.</summary>
public enum DrawBand { World, WorldLabels, Interface }

/// <summary>
/// Something drawn as a whole: a lone sprite, a group, a canvas. A higher order lies above; at equal order the band decides,
/// then in the world the lower pivot on the screen, elsewhere the place in the hierarchy.
/// </summary>
public interface IDrawItem
{
    int Order { get; }
    DrawBand Band { get; }
    /// <summary>Among equals the smaller depth is drawn later: the y of a world item, minus the rank of a canvas.</summary>
    float Depth { get; }
    /// <summary>People are on it, who stay bright by night.</summary>
    bool HasFace => false;

    /// <summary>
    /// Draws through the painter's transform as it is found: it leads from the world's units (interface: from those of the
    /// play area) to the screen.
    /// </summary>
    void Draw(Painter painter);
}

/// <summary>Everything that is drawn each frame. Items enter when they are enabled and leave when they are disabled.</summary>
public sealed class DrawList
{
    /// <summary>An item's place among all; of equals, who came later lies above.</summary>
    readonly record struct Place(long Rank, int Came, int Index) : IComparable<Place>
    {
        public int CompareTo(Place other) => Rank != other.Rank ? Rank < other.Rank ? -1 : 1 : Came - other.Came;
    }

    static readonly RunStatic<DrawList> Instance = new(() => new DrawList());
    readonly List<(IDrawItem Item, int Came)> _items = [];
    readonly Dictionary<IDrawItem, int> _slots = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<(Type Item, Type Error)> _reported = [];
    Place[] _places = new Place[64];
    int _came;

    public static DrawList Shared => Instance.Value;
    public int Count => _items.Count;

    public void Add(IDrawItem item)
    {
        if (_slots.TryAdd(item, _items.Count)) _items.Add((item, _came++));
    }

    public void Remove(IDrawItem item)
    {
        if (!_slots.Remove(item, out var slot)) return;
        var last = _items[^1];
        _items.RemoveAt(_items.Count - 1);
        if (ReferenceEquals(last.Item, item)) return;
        _items[slot] = last;
        _slots[last.Item] = slot;
    }

    /// <summary>
    /// Draws all items from the bottom to the top. World leads from world units to the screen, where it is seen inside the given
    /// part. The light falls on the ground, which has orders below 0 and ends with what is bright by itself, as it is laid; what stands on it is as bright as the place
    /// where it stands. What lies above the first label or canvas stays bright.
    /// </summary>
    public void Draw(Painter painter, Matrix3x2 world, Rect seen, Action<Painter> light)
    {
        var places = Sort();
        var (lit, bright) = (false, false);
        foreach (var place in places)
        {
            var item = _items[place.Index].Item;
            bright |= item.Band != DrawBand.World;
            if (!lit && (bright || item.Order >= 0 || item is WorldGraphic { IsBright: true }))
            {
                Run(painter, world, seen, light);
                lit = true;
            }
            if (item.Band == DrawBand.Interface) painter.Restore(Matrix3x2.Identity, Painter.Area);
            else painter.Restore(world, seen);
            if (!lit) painter.Shade = Light.OnLand;
            else if (!bright && item is Component thing) painter.Shade = Light.Around(thing.Transform.Position.XY(), world, item.HasFace);
            try
            {
                item.Draw(painter);
            }
            catch (Exception error)
            {
                if (_reported.Add((item.GetType(), error.GetType()))) Log.Exception(error, $"[{item.GetType().Name}] drawing");
            }
        }
        if (!lit) Run(painter, world, seen, light);
        painter.Restore(Matrix3x2.Identity, Painter.Area);
    }

    static void Run(Painter painter, Matrix3x2 world, Rect seen, Action<Painter> light)
    {
        painter.Restore(world, seen);
        light(painter);
    }

    Span<Place> Sort()
    {
        if (_places.Length < _items.Count) _places = new Place[_items.Count * 2];
        for (var i = 0; i < _items.Count; i++) _places[i] = new Place(Rank(_items[i].Item), _items[i].Came, i);
        var places = _places.AsSpan(0, _items.Count);
        places.Sort();
        return places;
    }

    /// <summary>Order, band and depth in one number that grows from the bottom to the top.</summary>
    static long Rank(IDrawItem item)
    {
        var depth = BitConverter.SingleToInt32Bits(-item.Depth);
        // The bits of a negative number grow the wrong way.
        if (depth < 0) depth ^= int.MaxValue;
        return ((long)Math.Clamp(item.Order, -1 << 24, 1 << 24) * 4 + (int)item.Band << 32) + depth;
    }
}
