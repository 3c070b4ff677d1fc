/*
 * Steers bullets that deal with several enemies in turn. The visiting movements share one loop:
 * Step flies to the current target, and PickNext asks the subclass's Choose for another whenever
 * that one is reached or can no longer be hit. ChainLightningMovement leaves the bullet in place
 * and strikes from a timer instead, drawing a bolt from one victim to the next. Both kinds stop
 * themselves through Reset before they call _onComplete.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Visits one enemy after another, until it has touched enough of them or nobody is left.</summary>
public abstract class VisitingMovement : BulletMovement
{
    internal bool _usingTagFilter;
    internal float _reachTargetMinDistance;
    internal Action? _onReachTarget, _onComplete;
    Agent? _currentTarget;

    protected List<Agent> Enemies => _bullet.Owner?.Identifier.Team?.Enemies ?? [];

    protected abstract Agent? Choose();

    protected override void OnMove() => PickNext();

    protected override void Step(float seconds)
    {
        if (!_currentTarget.CanBeHit())
        {
            // He fell before it came.
            PickNext();
            // PickNext found nobody and has ended the flight, so there is no target to read below.
            if (!IsMoving) return;
        }
        var aim = _currentTarget!.CenterPosition;
        if (IsNear(aim, _reachTargetMinDistance))
        {
            _onReachTarget?.Invoke();
            // The callback may have destroyed the bullet, which resets this movement; picking
            // again would then give a stopped flight a new target.
            if (IsMoving) PickNext();
            return;
        }
        Face(aim - Position);
        StepTo(aim, seconds);
    }

    void PickNext()
    {
        // The limit counts the bullet's touches, not the visits made here, so reaching someone
        // without a counted touch uses up nothing.
        _currentTarget = _bullet.TargetCount < _bullet.TargetNumber ? Choose() : null;
        if (_currentTarget != null) return;
        Reset();
        _onComplete?.Invoke();
    }
}

/// <summary>Visits enemies in any order, each once.</summary>
public sealed class MultiTargetMovement : VisitingMovement
{
    internal string _tag = "";
    readonly List<Agent> _targets = [];

    protected override void OnMove()
    {
        // The list must be filled before the base call, which picks the first target at once.
        // Enemies who join later are not visited.
        _targets.Clear();
        foreach (var enemy in Enemies)
            if (enemy != null && (!_usingTagFilter || enemy.HasTag(_tag))) _targets.Add(enemy);
        base.OnMove();
    }

    protected override Agent? Choose()
    {
        // Whoever can't be hit at this moment is dropped for the rest of the flight, even if he
        // could be hit again later.
        _targets.RemoveAll(static agent => !agent.CanBeHit());
        if (_targets.Count == 0) return null;
        var index = Chance.Range(0, _targets.Count);
        var chosen = _targets[index];
        _targets.RemoveAt(index);
        return chosen;
    }
}

/// <summary>Visits enemies by their tags, in the order of the tags.</summary>
public sealed class SequenceRandomTargetMovement : VisitingMovement
{
    internal List<string> _tags = [];
    internal Action? _onNextTarget;
    readonly List<Agent> _visited = [];

    protected override void OnMove()
    {
        _visited.Clear();
        base.OnMove();
    }

    protected override Agent? Choose()
    {
        // Without the filter there is nobody to choose, so the flight completes as soon as it
        // begins.
        if (!_usingTagFilter) return null;
        foreach (var tag in _tags)
        {
            // Each pick starts again at the first tag and takes the last match in the team's list.
            // With tags A, B and enemies A1, B1, A2 the order is A2, A1, B1.
            if (Enemies.FindLast(enemy => enemy.CanBeHit() && enemy.HasTag(tag) && !_visited.Contains(enemy)) is not { } next) continue;
            _visited.Add(next);
            // Runs while the previous target is still the current one; the new one is stored only
            // after this returns.
            _onNextTarget?.Invoke();
            return next;
        }
        return null;
    }
}

/// <summary>Stays where it is and lets something leap from enemy to enemy, beginning with whom its owner fights.</summary>
public sealed class ChainLightningMovement : BulletMovement
{
    internal Template? _hitEffectTemplate, _lightningEffectTemplate;
    internal float _chainAttackPeriod = 0.3f;
    internal bool _usingTagFilter;
    internal string _tag = "";
    /// <summary>How far from the first one the others may stand.</summary>
    internal float _aoeRange = 1;
    internal DamageDealer _damageDealer = null!;
    internal Action? _onComplete;

    readonly List<Agent> _targets = [];
    Agent? _currentTarget;
    LightningFollower? _lightning;
    Vector3 _nextPosition;
    /// <summary>
    /// Strikes made here, kept apart from the bullet's own count, which rises only on touches.
    /// </summary>
    int _targetCount;
    StepTimer _atkTimer;

    public override void Reset()
    {
        base.Reset();
        _targets.Clear();
        EndLightning();
    }

    protected override void OnMove()
    {
        (_targetCount, _atkTimer, _nextPosition, _currentTarget) = (0, default, Position, null);
        _targets.Clear();
        // Needs an owner to be set before the bullet starts.
        var first = _bullet.Owner!.TargetFinder.AgentTarget;
        if (first != null)
        {
            Add(first);
            // The buffer also limits the search: with a target number of 3, at most three
            // colliders are looked at, and the first target's own may be one of them.
            var hits = new Collider[_bullet.TargetNumber];
            var count = Physics.FindInCircle(first.Transform.Position.XY(), _aoeRange, hits, _bullet.TargetLayer);
            for (var i = 0; i < count; i++)
                if (hits[i].Get<Agent>() is { } agent && agent != first) Add(agent);
        }
        // The first strike falls at once; later ones wait for the timer in Step.
        PickNext();
    }

    protected override void Step(float seconds)
    {
        if (_atkTimer.Passes(_chainAttackPeriod)) PickNext();
        if (_lightning == null || _currentTarget == null) return;
        // The start stays where the last victim stood when the bolt leapt on, while the end
        // follows the current one.
        _lightning.SetStartPosition(_nextPosition);
        _lightning.SetEndPosition(_currentTarget.CenterPosition);
    }

    void Add(Agent agent)
    {
        if (agent.CanBeHit() && (!_usingTagFilter || agent.HasTag(_tag))) _targets.Add(agent);
    }

    void PickNext()
    {
        EndLightning();
        // Must come before the next choice, since the new bolt begins at the last victim's place.
        // The first begins at the bullet.
        if (_currentTarget != null) _nextPosition = _currentTarget.CenterPosition;
        _targets.RemoveAll(static agent => !agent.CanBeHit());
        if (_targetCount >= _bullet.TargetNumber || _targets.Count == 0)
        {
            // Reached one pick after the last strike, so the final bolt stays visible until the
            // timer passes again.
            Reset();
            _onComplete?.Invoke();
            return;
        }
        _currentTarget = _targets[0];
        _targets.RemoveAt(0);
        Strike(_currentTarget);
    }

    void Strike(Agent target)
    {
        _targetCount++;
        if (FightEffects.Show(_lightningEffectTemplate, _nextPosition)?.Get<LightningFollower>() is { } lightning)
        {
            _lightning = lightning;
            lightning.SetStartPosition(_nextPosition);
            lightning.SetEndPosition(target.CenterPosition);
        }
        FightEffects.Show(_hitEffectTemplate, ElbowRoom.PlaceOf(target.Transform.Position));
        _damageDealer.DealDamage(_bullet.Owner, target);
    }

    void EndLightning()
    {
        // Returns the bolt to the pool; the field is then emptied so that Step no longer moves it
        // and a second call does nothing.
        if (_lightning != null) Pool.Shared.Despawn(_lightning.Object);
        _lightning = null;
    }
}
