namespace Brindlemoor.Game.Battle;

/// <summary>Waits for the fight to begin.</summary>
public sealed class AgentPrebattleState : State
{
    internal string _animationName = "Idle";
    protected internal override void OnEnter() => Play(_animationName);
}

/// <summary>Stands until the brain knows better.</summary>
public sealed class AgentIdleState : State
{
    internal string _animationName = "Idle";
    protected internal override void OnEnter() => Play(_animationName);
}

/// <summary>The skill caster acts; the state only keeps others from it.</summary>
public sealed class AgentCastSkillState : State;

/// <summary>Walks to a point: where the target stands, or where the player tapped.</summary>
public sealed class AgentMoveState : State
{
    internal string _animationName = "Run";
    internal float _moveSpeed = 2;
    Vector3 _targetPosition;

    protected internal override void OnEnter() => Input.FingerDown.AddListener(OnFingerDown);

    protected internal override void OnExecute()
    {
        if (Agent.AI) _targetPosition = Agent.TargetFinder.PositionTarget;
        // Zero stands for no point.
        if (_targetPosition.LengthSquared() < 1e-10f) return;
        Play(_animationName);
        Agent.MovementEngine.MoveTo(_targetPosition, _moveSpeed);
    }

    protected internal override void OnExit() => Input.FingerDown.RemoveListener(OnFingerDown);

    void OnFingerDown(Finger finger)
    {
        if (Camera.Main is { } camera && !Agent.AI) _targetPosition = camera.ScreenToWorld(finger.Position).At(0);
    }
}

/// <summary>Goes after the target until it is in reach. Each goes a little askew, so that a crowd doesn't come in one line.</summary>
public sealed class AgentPursuitState : State
{
    internal string _animationName = "Run";
    internal float _cooldown = 0.2f, _pursuitRange = 4, _noiseAngle = 30;

    float _randomNoiseAngle;
    StepTimer _cooldownTimer;

    public float PursuitRange => _pursuitRange;
    public bool IsCooldowning { get; private set; }

    protected override void OnInit() => _randomNoiseAngle = Chance.Range(-_noiseAngle, _noiseAngle);

    protected internal override void OnEnter()
    {
        (IsCooldowning, _cooldownTimer) = (true, default);
        if (Agent.StatEngine.HasStat(Stat.AttackRange)) _pursuitRange = Agent.StatEngine.GetValue(Stat.AttackRange);
    }

    protected internal override void OnExecute()
    {
        if (IsCooldowning && _cooldownTimer.Passes(_cooldown)) IsCooldowning = false;
        var target = Agent.TargetFinder.AgentTarget;
        if (target == null || !IsFar(target))
        {
            Machine!.BackToDefaultState();
            return;
        }
        Play(_animationName);
        Approach(target);
    }

    protected internal override void OnExit() => (IsCooldowning, _cooldownTimer) = (false, default);

    /// <summary>The range is compared with the squared distance.</summary>
    public bool IsFar(Agent target) => Vector3.DistanceSquared(Agent.Transform.Position, target.Transform.Position) >= _pursuitRange;

    void Approach(Agent target)
    {
        var movement = Agent.MovementEngine;
        var way = (target.Transform.Position - Agent.Transform.Position) with { Z = 0 };
        movement.MoveDirection(MathUtils.AddNoiseDirectionVector(way, Vector3.UnitZ, _randomNoiseAngle).Unit());
        if (movement is not { UsingBound: true, ReachBound: true }) return;
        // Askew he would leave the field and stand at its edge for ever; straight ahead is the target.
        movement.UsingBound = false;
        movement.MoveDirection(way.Unit());
        movement.UsingBound = true;
    }
}
