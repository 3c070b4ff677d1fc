namespace Brindlemoor.Game.Battle;

/// <summary>A skill that dashes from one enemy to the next, the nearest first, and runs its tree at each of them.</summary>
public sealed class MultiSlashTask : TreeSkill
{
    const float DashSeconds = 0.1f;

    internal int _targetNumber;
    internal bool _usingTagFilter;
    internal string _tag = "";

    readonly List<Agent> _targets = [];
    Agent? _currentTarget;
    Tween? _tween;
    int _executeCount;

    public override void Reset()
    {
        base.Reset();
        TellStopped();
        EndDash();
    }

    public override void Stop()
    {
        base.Stop();
        EndDash();
    }

    protected override void OnCasting()
    {
        var here = Agent.Transform.Position;
        var enemies = (Agent.Identifier.Team?.Enemies ?? []).Where(enemy => enemy.CanBeHit() && (!_usingTagFilter || enemy.HasTag(_tag)));
        _targets.Clear();
        _targets.AddRange(enemies.OrderBy(enemy => Vector3.DistanceSquared(enemy.Transform.Position, here)));
        _executeCount = 0;
        SlashNext();
    }

    /// <summary>He looks around all the time, but strikes whom he has run to.</summary>
    protected override void OnExecuting()
    {
        if (_currentTarget.CanBeHit()) Agent.TargetFinder.SetAgentTarget(_currentTarget);
    }

    protected override void OnTreeStopped()
    {
        if (IsExecuting) SlashNext();
    }

    protected override void OnExit()
    {
        // First, as the tree's end would lead to the next dash.
        _targets.Clear();
        _executeCount = _targetNumber;
        EndDash();
        base.OnExit();
    }

    void SlashNext()
    {
        while (_executeCount < _targetNumber && _targets.Count > 0)
        {
            var target = _targets[0];
            _targets.RemoveAt(0);
            if (!target.CanBeHit()) continue;
            _executeCount++;
            _currentTarget = target;
            Agent.TargetFinder.SetAgentTarget(target);
            DashTo(target);
            return;
        }
        IsExecuting = false;
    }

    void DashTo(Agent target)
    {
        // So far behind him that both are seen.
        var behind = target.RearPosition * 2 - target.Transform.Position;
        _tween = Agent.MovementEngine.MoveTween(behind, DashSeconds, OnArrived, Ease.Linear, isMoveSpeed: false, syncGraphicDirection: true);
        if (_tween is null) OnArrived();
    }

    void OnArrived()
    {
        _tween = null;
        if (!_currentTarget.CanBeHit() || _taskExecutor == null)
        {
            SlashNext();
            return;
        }
        Agent.MovementEngine.LookAt(_currentTarget!.Transform.Position);
        _taskExecutor.RunTask();
    }

    void EndDash()
    {
        _tween?.Kill();
        _tween = null;
    }
}
