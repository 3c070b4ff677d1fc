namespace Brindlemoor.Game;

/// <summary>
/// The way of one actor. It is asked for and then found in this frame or in one of the next, as many villagers set out at
/// the same minute.
/// </summary>
public sealed class PathfindingEngine(Actor actor)
{
    SOPathGrid _grid = null!;
    readonly List<Vector2> _path = new(32);
    /// <summary>Nobody walks in another's footsteps, else a whole village would look like one.</summary>
    readonly Vector2 _lane = new(MathExtension.Random(-0.28f, 0.28f), MathExtension.Random(-0.2f, 0.2f));
    Vector2 _target;
    bool _isAsked;

    /// <summary>Over hedges and houses: for those who fly or stay where nothing stands in the way.</summary>
    public bool IsStraight { get; set; }
    /// <summary>Corners on the way, the target last.</summary>
    public List<Vector2> Path => _path;
    public bool Found { get; private set; }

    public void RequestPath(Vector2 target)
    {
        Cancel();
        (_target, _isAsked) = (target, true);
        Search();
    }

    public void Cancel()
    {
        _path.Clear();
        Found = _isAsked = false;
    }

    /// <summary>Goes on looking for it; true when there is one.</summary>
    public bool Search()
    {
        if (!_isAsked) return Found;
        if (IsStraight) _path.Add(_target);
        else if (!_grid.Find(actor.Position, _target, _lane, _path)) return false;
        _isAsked = false;
        return Found = true;
    }
}
