namespace Brindlemoor.Game;

/// <summary>
/// Finds places at which one sees all of somebody: not in a thing, behind a lamp or on the hat of the next one. On the land each of
/// them is a picture before or behind the others, so what counts is how they overlap there.
/// </summary>
sealed class StandingRoom
{
    /// <summary>Of a villager, from his feet up; and how much of a thing behind him he would stand in.</summary>
    static readonly Rect Body = new(-0.43f, 0, 0.86f, 1.45f);
    const float Depth = 0.35f;
    /// <summary>Hats and hair are wider than he is: so far to each side nobody else stands. Nor does anybody on his hat.</summary>
    const float Elbows = 0.08f, Above = 0.2f;
    /// <summary>What ends so little below his soles would carry him, and what begins so little above his head would grow out of it.</summary>
    const float Soles = 0.2f, Hat = 0.3f;
    /// <summary>How high flames burn above what holds them.</summary>
    const float Flame = 0.4f;
    /// <summary>Before the furnace's mouth.</summary>
    static readonly Rect Hearth = new(-1.3f, -4, 2.6f, 4);
    /// <summary>Before the door of a house: whoever stands there hides all of it.</summary>
    static readonly Rect Doorway = new(-0.7f, -1.5f, 1.4f, 1.65f);
    /// <summary>Behind a house, where its roof would hide him.</summary>
    static readonly Rect Behind = new(-2.1f, -0.4f, 4.2f, 3.2f);
    /// <summary>What is so narrow would stick out of his head, too.</summary>
    const float Post = 0.9f;
    /// <summary>How far he steps aside at most.</summary>
    const float Aside = 1;

    /// <summary>From where he wishes to stand, the shortest first.</summary>
    internal static readonly Vector2[] Steps = [.. (from x in Enumerable.Range(-8, 17) from y in Enumerable.Range(-8, 17) select new Vector2(x,
        y) * Aside / 8).Where(static step => step.Length() <= Aside).OrderBy(static step => step.Length())];

    readonly List<(float Foot, Rect Seen)> _things = [];
    /// <summary>Water, beds and all else that lies flat.</summary>
    readonly List<Rect> _ground = [Hearth];
    readonly List<Rect> _people = [];
    /// <summary>Nobody stands on thin ice, nor so close to it that he would seem to.</summary>
    readonly Vector2[][] _shores = [.. SOPathGrid.Lines("Water")];
    const float Shore = 0.25f;

    /// <param name="taken">Where others work, queue and eat.</param>
    public StandingRoom(SceneObject land, IEnumerable<Vector2> buildings, IEnumerable<Vector2> taken, IEnumerable<Vector2> doors)
    {
        _ground.AddRange(buildings.Select(static at => At(Behind, at)));
        _ground.AddRange(doors.Select(static door => At(Doorway, door)));
        _people.AddRange(taken.Select(BodyAt));
        foreach (var piece in land.Children)
        {
            var kind = LandKind.Of(piece.Name);
            if (kind.IsFar || LandKind.IsCrossed(piece.Name) || piece.Get<SpriteRenderer>()!.Sprite is not { } sprite) continue;
            var (at, drawn) = (piece.Transform.LocalPosition.XY(), sprite.Rect);
            var scale = MathF.Max(kind.Size, piece.Transform.LocalScale.X) / Sprite.PixelsPerUnit;
            // what lies below its foot, or farther to one side than to the other, is its shadow
            var half = MathF.Min(-drawn.X, drawn.Right);
            if (kind.IsFlat) _ground.Add(Rect.Between(at + drawn.Min * scale, at + drawn.Max * scale));
            else _things.Add((at.Y, Rect.Between(at + new Vector2(-half, 0) * scale, at + new Vector2(half, drawn.Top) * scale + new Vector2(0, sprite.Points.ContainsKey("Fire") ? Flame : 0))));
        }
    }

    /// <summary>The nearest place for one more; none if there is no room.</summary>
    public Vector2? Near(Vector2 wish)
    {
        foreach (var step in Steps)
        {
            var body = BodyAt(wish + step);
            if (_people.Exists(new Rect(body.X - Elbows, body.Y - Above, body.Width + 2 * Elbows, body.Height + 2 * Above).Overlaps) || !IsSeen(wish + step)) continue;
            _people.Add(body);
            return wish + step;
        }
        return null;
    }

    /// <summary>Whether nothing hides somebody there, or seems to be a part of him.</summary>
    bool IsSeen(Vector2 at) => !_ground.Exists(area => area.Contains(at)) && !Array.Exists(_shores, shore => new Outline(shore, Shore).Contains(at))
        && !_things.Exists(thing => Hides(thing.Foot, thing.Seen, BodyAt(at)));

    static Rect BodyAt(Vector2 at) => At(Body, at);

    static Rect At(Rect area, Vector2 at) => area with { X = area.X + at.X, Y = area.Y + at.Y };

    static bool Hides(float foot, Rect seen, Rect body) =>
        foot < body.Y ? body.Overlaps(seen with { Height = seen.Height + Soles })
        : seen.Width < Post ? body.Overlaps(seen with { Y = seen.Y - Hat, Height = seen.Height + Hat })
        : body.Overlaps(seen with { Height = MathF.Min(seen.Height, Depth) });
}
