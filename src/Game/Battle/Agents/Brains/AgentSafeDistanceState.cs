namespace Brindlemoor.Game.Battle;

/// <summary>Backs away from an enemy who came too near, and needs a while until he does it again.</summary>
public sealed class AgentSafeDistanceState : State
{
    internal string _animationName = "Run";
    internal float _distance = 0.5f, _cooldownDuration = 3, _minDuration = 2, _changeDirCooldown = 2;

    StepTimer _cooldownTimer, _durationTimer, _changeDirTimer;
    Vector3 _currentDir;

    public float Distance => _distance;
    public float MinDuration => _minDuration;
    public bool IsCooldowning { get; set; }
    public Agent? CurrentThreat { get; set; }

    /// <summary>The nearest enemy on the field, whether he still lives or not.</summary>
    public Agent? FindThreat()
    {
        Agent? nearest = null;
        var least = float.MaxValue;
        foreach (var enemy in Agent.Identifier.Team?.Enemies ?? [])
        {
            if (enemy == null || !enemy.Object.IsActive) continue;
            var distance = Vector3.DistanceSquared(enemy.Transform.Position, Agent.Transform.Position);
            if (distance < least) (nearest, least) = (enemy, distance);
        }
        return nearest;
    }

    protected override void OnFixedStep()
    {
        if (IsCooldowning && _cooldownTimer.Passes(_cooldownDuration)) IsCooldowning = false;
    }

    protected internal override void OnEnter()
    {
        _cooldownTimer = _durationTimer = _changeDirTimer = default;
        if (Agent.SkillCaster.CurrentSkill is { Id: -1 }) Agent.SkillCaster.InterruptCurrentSkill();
        ChooseDirection();
    }

    protected internal override void OnExecute()
    {
        if (_durationTimer.Passes(_minDuration))
        {
            Machine!.BackToDefaultState();
            return;
        }
        if (CurrentThreat == null) return;
        Play(_animationName);
        if (_changeDirTimer.Passes(_changeDirCooldown)) ChooseDirection();
        // With his back to the edge he may leave the field; he comes back afterwards.
        Agent.MovementEngine.UsingBound = false;
        Agent.MovementEngine.MoveDirection(_currentDir);
    }

    protected internal override void OnExit()
    {
        var movement = Agent.MovementEngine;
        if (IsOnField(Agent.Transform.Position)) movement.ReachBound = false;
        movement.UsingBound = true;
        movement.IsMoving = false;
        IsCooldowning = true;
    }

    void ChooseDirection()
    {
        _currentDir = default;
        if (CurrentThreat == null) return;
        var here = Agent.Transform.Position;
        _currentDir = (here - CurrentThreat.Transform.Position).Unit() with { Z = 0 };
        // At the edge he slips past the enemy.
        if (!IsOnField(here + _currentDir)) _currentDir = -_currentDir;
    }

    bool IsOnField(Vector3 position) => Agent.MovementEngine.MovementBound?.IsWithin(position) != false;
}
