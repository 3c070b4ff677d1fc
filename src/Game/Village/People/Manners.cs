namespace Brindlemoor.Game;

/// <summary>
/// How people on their way keep apart, as two who overlap would be one figure with two heads: whoever is behind lets the other one
/// go ahead, and who meets somebody passes him on the right.
/// </summary>
sealed class Manners(WorkerActor worker)
{
    /// <summary>What one takes up to each side, and of the ground before and behind him.</summary>
    static readonly Vector2 Room = new(0.9f, 1.35f);
    /// <summary>How much slower he goes behind another one.</summary>
    const double Slowly = 0.3;
    /// <summary>From so far he sees whom he will meet.</summary>
    const float Sight = 2.4f;
    /// <summary>A step aside for each step ahead; the last ones lead straight to where he goes.</summary>
    const float Bend = 1, Last = 0.7f;

    Vector2 _at, _way;
    float _aside;

    public double Pace { get; private set; } = 1;

    /// <summary>Looks about. Not to be called in each frame: everybody looks at all others.</summary>
    public void Look(IReadOnlyList<WorkerActor> all)
    {
        (_way, _at) = (worker.Position - _at, worker.Position);
        (Pace, _aside) = (1, 0);
        var length = _way.Length();
        if (length is 0 or > Sight) return;
        var ahead = _way / length;
        // who passes before or behind somebody keeps farther from him than at his side: they are higher than wide
        var berth = float.Lerp(Room.X, Room.Y, MathF.Abs(ahead.X));
        for (var i = 0; i < all.Count; i++)
        {
            var other = all[i].Manners;
            var there = other._at - _at;
            if (other == this || MathF.Abs(there.X) > Sight || MathF.Abs(there.Y) > Sight) continue;
            var (far, left) = (Vector2.Dot(there, ahead), ahead.X * there.Y - ahead.Y * there.X);
            if (Vector2.Dot(other._way, ahead) > 0)
            {
                // on the way of both: where they come together each would see the other one ahead, and both would wait
                var before = Vector2.Dot(there, ahead + Vector2.Normalize(other._way));
                if ((there / Room).LengthSquared() < 1 && (before > 0 || before == 0 && all[i].Save.Id < worker.Save.Id)) Pace = Slowly;
            }
            else if (far > 0 && MathF.Abs(left) < berth) _aside = left < -0.2f ? 1 : -1;
        }
    }

    /// <summary>Where to go next on the way to a place: a little aside, if there is firm ground.</summary>
    public Vector2 Round(Vector2 target, SOPathGrid ground)
    {
        if (_aside == 0) return target;
        var (at, way) = (worker.Position, target - worker.Position);
        if (way.Length() < Last) return target;
        var round = way + _aside * Bend * new Vector2(-way.Y, way.X);
        return ground.IsFirm(at + round / round.Length() * 0.5f) ? at + round : target;
    }
}
