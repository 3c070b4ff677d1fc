namespace Brindlemoor.Game.Battle;

/// <summary>
/// Strikes everybody in a circle: at once, at the keyed moments of a movement, or again and again for a while. It serves in a
/// fighter's own skill and in what his bullets leave behind.
/// </summary>
public sealed class AreaDamageTask : AnimationTask
{
    internal Template? _hitEffect, _lastHitEffect;
    internal int _targetMask;
    internal DamageDealer? _damageDealer;
    /// <summary>The middle; without one the task's own place.</summary>
    internal Transform? _center;
    internal float _radius;
    internal int _targetNumber = 10;
    /// <summary>Strikes at these moments and not by the clock.</summary>
    internal string _animationEventName = "";
    internal bool _loop;
    internal float _duration, _period;
    /// <summary>Strikes as hard as the bullet, and those whom the bullet may strike.</summary>
    internal bool _usingMaskOfBullet;
    internal Bullet2D? _bullet;
    internal Action? _onHit;
    internal Action<Agent>? _onHitTarget;

    Collider[] _targets = [];
    StepTimer _periodTimer, _durationTimer;

    protected internal override string EventName => _animationEventName;
    protected override bool Loops => _loop;

    protected override void OnCreated()
    {
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>();
    }

    protected override void Prepare()
    {
        (_periodTimer, _durationTimer) = (default, default);
        if (_targets.Length != _targetNumber) _targets = new Collider[_targetNumber];
        if (_bullet != null) _agent = _bullet.Owner!;
        if (_usingMaskOfBullet && _bullet != null)
        {
            _targetMask = _bullet.TargetLayer;
            if (_damageDealer != null) _damageDealer.CopyData(_bullet.Damage);
        }
        else if (_agent != null)
        {
            _targetMask = EnemyMask;
            if (_damageDealer != null) _damageDealer.Initialize(_agent);
        }
    }

    protected override void BeginWithoutAnimation()
    {
        if (_duration <= 0) base.BeginWithoutAnimation();
        else _onAttack?.Invoke();
    }

    protected override void OnRun()
    {
        base.OnRun();
        if (_animationEventName.Length > 0 || _duration <= 0 || IsCompleted) return;
        if (_periodTimer.Passes(_period)) Attack();
        IsCompleted = _durationTimer.Passes(_duration);
    }

    protected override void Attack()
    {
        if (_damageDealer == null) return;
        var center = (_center ?? Transform).Position with { Z = 0 };
        var count = Physics.FindInCircle(center.XY(), _radius, _targets, _targetMask);
        for (var i = 0; i < count; i++)
        {
            // Whoever only reaches into the circle doesn't stand in it.
            if (_targets[i].Get<Agent>() is not { } target || !target.Transform.Position.InsideCircle(center, _radius)) continue;
            var hit = _damageDealer.DealDamage(_agent, target);
            _onHit?.Invoke();
            if (!hit.Success) continue;
            _onHitTarget?.Invoke(target);
            FightEffects.Show(hit.LastHit ? _lastHitEffect : _hitEffect, ElbowRoom.CenterOf(target));
        }
    }
}
