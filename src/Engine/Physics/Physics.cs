using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlemoor.Engine;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct Hit(Collider Collider, Vector2 Point, float Distance);

/// <summary>The 32 layers of objects and the names that a game gives them.</summary>
public static class Layers
{
    public const int All = -1;
    static readonly RunStatic<string[]> Names = new(() => new string[32]);

    public static void SetName(int layer, string name) => Names.Value[layer] = name;

    /// <summary>The layer of that name, or -1.</summary>
    public static int Find(string name) => Array.IndexOf(Names.Value, name);

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers) mask |= 1 << layer;
        return mask;
    }
}

/// <summary>
/// Finds colliders by where they are now, not where the last step saw them. Results go into buffers of the caller, which
/// bound their number; a mask has a bit for each layer. Unless they are sorted by distance they come in the order in which
/// they were enabled.
/// </summary>
public static class Physics
{
    sealed class State
    {
        public readonly List<Collider> All = [];
        /// <summary>Who is where at the beginning of a step, so that each is looked up once and not by each who listens.</summary>
        public readonly List<(Collider Collider, Rect Area, int Layer)> Present = [];
        public Hit[] Way = new Hit[32];

        public State(GameLoop game) => game.Physics += Step;
    }

    static readonly RunStatic<State> Current = new(() => new State(GameLoop.Current));

    internal static void Add(Collider collider) => Current.Value.All.Add(collider);
    internal static void Remove(Collider collider) => Current.Value.All.Remove(collider);

    /// <summary>The first collider at a point, or none.</summary>
    public static Collider? FindAt(Vector2 point, int mask = Layers.All)
    {
        foreach (var collider in Current.Value.All)
            if (collider.IsOn(mask) && collider.Contains(point)) return collider;
        return null;
    }

    public static int FindAt(Vector2 point, Span<Collider> into, int mask = Layers.All) => FindInCircle(point, 0, into, mask);

    public static int FindInCircle(Vector2 center, float radius, Span<Collider> into, int mask = Layers.All) =>
        Find(new Outline([center], radius), into, mask);

    /// <summary>Between two opposite corners, whichever they are.</summary>
    public static int FindInBox(Vector2 corner, Vector2 opposite, Span<Collider> into, int mask = Layers.All) =>
        Find(new Outline([corner, new Vector2(opposite.X, corner.Y), opposite, new Vector2(corner.X, opposite.Y)], 0), into, mask);

    /// <summary>Everything along a ray, the nearest first.</summary>
    public static int FindAlong(Vector2 from, Vector2 direction, float length, Span<Hit> into, int mask = Layers.All) =>
        FindAlong(from, direction, length, 0, into, mask);

    /// <summary>Everything that a circle touches on its way, the nearest first.</summary>
    public static int FindAlong(Vector2 from, Vector2 direction, float length, float radius, Span<Hit> into, int mask = Layers.All)
    {
        direction = direction == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(direction);
        var way = new Outline([from, from + direction * length], radius).Bounds;
        var count = 0;
        foreach (var collider in Current.Value.All)
        {
            if (!collider.IsOn(mask) || !collider.Bounds.Overlaps(way)) continue;
            var outline = collider.Outline;
            if (outline.Travel(from, direction, length, radius) is { } distance)
                count = Insert(new Hit(collider, outline.Surface(from + direction * distance), distance), into, count);
        }
        return count;
    }

    static int Find(Outline area, Span<Collider> into, int mask)
    {
        var bounds = area.Bounds;
        var count = 0;
        foreach (var collider in Current.Value.All)
        {
            if (count == into.Length) break;
            if (collider.IsOn(mask) && collider.Bounds.Overlaps(bounds) && collider.Outline.Touches(area)) into[count++] = collider;
        }
        return count;
    }

    /// <summary>Keeps the nearest ones, in their order.</summary>
    static int Insert(Hit hit, Span<Hit> into, int count)
    {
        var at = count;
        while (at > 0 && into[at - 1].Distance > hit.Distance) at--;
        if (at == into.Length) return count;
        if (count < into.Length) count++;
        into[at..(count - 1)].CopyTo(into[(at + 1)..]);
        into[at] = hit;
        return count;
    }

    /// <summary>Tells those who listen who came, stayed and went.</summary>
    static void Step()
    {
        var state = Current.Value;
        state.Present.Clear();
        foreach (var collider in state.All) state.Present.Add((collider, collider.Bounds, 1 << collider.Object.Layer));
        for (var i = 0; i < state.Present.Count; i++)
        {
            var collider = state.Present[i].Collider;
            if (!collider.HasListeners || !collider.IsLive) continue;
            try
            {
                Notice(state, collider);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[Physics] a contact of \"{collider.Name}\"");
            }
        }
    }

    static void Notice(State state, Collider collider)
    {
        var (old, now) = (collider.Touching, collider.TouchingNext);
        now.Clear();
        if (collider.IsFast) NoticeWay(state, collider, now);
        var (bounds, notices) = (collider.Bounds, collider.Notices);
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(state.Present))
            if ((other.Layer & notices) != 0 && other.Area.Overlaps(bounds) && IsMet(collider, other.Collider, now)) now.Add(other.Collider);
        (collider.Touching, collider.TouchingNext) = (now, old);
        // Whoever is told may end the collider itself, which empties both lists.
        for (var i = 0; i < now.Count; i++)
        {
            if (!now[i].IsLive) continue;
            if (old.Contains(now[i])) collider.TellStayed(now[i]);
            else collider.TellEntered(now[i]);
        }
        for (var i = 0; i < old.Count; i++)
            if (!now.Contains(old[i])) collider.TellExited(old[i]);
    }

    static bool IsMet(Collider collider, Collider other, List<Collider> known) =>
        !ReferenceEquals(collider, other) && other.IsLive && !known.Contains(other) && collider.Touches(other);

    /// <summary>Adds what a circle around the collider would have met since the last step, the nearest first.</summary>
    static void NoticeWay(State state, Collider collider, List<Collider> into)
    {
        var here = collider.Bounds.Center;
        var before = collider.Before ?? here;
        collider.Before = here;
        if (before == here) return;
        var radius = MathF.Min(collider.Bounds.Width, collider.Bounds.Height) / 2;
        var count = FindAlong(before, here - before, Vector2.Distance(before, here), radius, state.Way, collider.Notices);
        foreach (var hit in state.Way.AsSpan(0, count))
            if (!ReferenceEquals(hit.Collider, collider)) into.Add(hit.Collider);
    }
}
