namespace Brindlemoor.Game.Battle;

/// <summary>A blow without a missile. The kinds differ in whom it hits.</summary>
public abstract class StrikeTask : AnimationTask
{
    /// <summary>The moment of the movement at which it lands.</summary>
    internal string _animationEvent = "attack";
    internal bool _facingTarget = true;
    internal DamageDealer? _damageDealer;
    internal Template? _hitEffect;
    internal Action? _onHit;

    protected StrikeTask() => _animationName = "Attack";

    protected internal sealed override string EventName => _animationEvent;

    protected override void OnCreated()
    {
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>();
    }

    protected override void Prepare()
    {
        if (_damageDealer != null) _damageDealer.Initialize(_agent);
        _agent.MovementEngine.IsMoving = false;
        if (_facingTarget) FaceTarget();
    }

    protected void OnAttackSuccess(Agent target, Vector3 hitPoint, bool critical, bool lastHit)
    {
        _onHit?.Invoke();
        if (_hitEffect is not null) SkillSights.Swing(_hitEffect, _agent, target);
    }
}

/// <summary>Hits whom the fighter fights, wherever that one stands by then. If he has fallen meanwhile, the next one must stand within reach.</summary>
public sealed class MeleeTask : StrikeTask
{
    /// <summary>Beyond the place from which one strikes.</summary>
    const float Arm = 0.5f;

    Agent? _meant;

    protected override void Prepare()
    {
        base.Prepare();
        _meant = Target;
    }

    protected override void Attack()
    {
        if (Target is not { } target || _damageDealer == null || target != _meant && !IsNear(target)) return;
        var hit = _damageDealer.DealDamage(_agent, target);
        if (hit.Success) OnAttackSuccess(target, target.Transform.Position, hit.Critical, hit.LastHit);
    }

    bool IsNear(Agent target) => Vector3.Distance(target.Transform.Position, _agent.Transform.Position) <= _agent.StatEngine.GetValue(Stat.AttackRange) + (_agent.Width + target.Width) / 2 + Arm;
}

/// <summary>Hits whoever stands nearest when the blow lands.</summary>
public sealed class MeleeAttackNearestTargetTask : StrikeTask
{
    internal bool _usingTagFilter;
    internal List<string> _tagFilters = [];

    public MeleeAttackNearestTargetTask() => _facingTarget = false;

    protected override void Attack()
    {
        var target = Enemies.FindNearest(_agent.Transform.Position, _usingTagFilter ? _tagFilters : null);
        if (target == null || _damageDealer == null) return;
        if (_damageDealer.DealDamage(_agent, target).Success) _onHit?.Invoke();
    }
}

/// <summary>Hits everybody in a box that begins at the fighter's feet and lies ahead of him.</summary>
public sealed class AttackAreaTask : StrikeTask
{
    internal int _targetNumber = 10;
    internal Vector2 _areaSize;
    AttackOverlapArea? _overlapArea;

    protected override void Prepare()
    {
        base.Prepare();
        if (_damageDealer == null) return;
        _overlapArea = new AttackOverlapArea(_agent, _damageDealer.Damage, _targetNumber);
        _overlapArea.OnSuccess += OnAttackSuccess;
    }

    protected override void Attack()
    {
        var feet = _agent.Transform.Position;
        var end = feet with { X = feet.X + _areaSize.X * _agent.MovementEngine.Direction };
        _overlapArea?.DealDamage(feet with { Y = feet.Y + _areaSize.Y }, end, EnemyMask);
    }
}

/// <summary>Hits everybody in a cone.</summary>
public sealed class AttackConeTask : StrikeTask
{
    internal ConeAim _aim = new();
    internal AttackConeCast2D _coneCast2D = new();

    protected override void Prepare()
    {
        base.Prepare();
        _coneCast2D.SetAttacker(_agent);
        if (_damageDealer != null) _coneCast2D.SetDamageDealer(_damageDealer.Damage);
        _coneCast2D.OnSuccess += OnAttackSuccess;
    }

    protected override void Attack() => _aim.Cast(_coneCast2D, _agent, EnemyMask);

    protected override void OnEnd()
    {
        base.OnEnd();
        _coneCast2D.OnSuccess -= OnAttackSuccess;
    }
}
