namespace Brindlemoor.Game.Battle;

/// <summary>Acts on those who stand in a shape that belongs to the task.</summary>
public abstract class TriggerTask : SkillTask
{
    /// <summary>The shape; without one that of the task's own object.</summary>
    internal Collider? _collider2D;

    protected override void OnCreated()
    {
        if (_collider2D == null) _collider2D = Get<Collider>();
    }

    protected bool Contains(Vector3 place) => _collider2D != null && _collider2D.Contains(place.XY());
}

/// <summary>Strikes every enemy whose feet stand in the shape, once.</summary>
public class TriggerDamageTask : TriggerTask
{
    internal DamageDealer? _damageDealer;
    readonly HashSet<Agent> _hitSet = [];

    public DamageDealer? DamageDealer => _damageDealer;

    protected override void OnBegin()
    {
        base.OnBegin();
        if (_agent != null && _damageDealer != null) _damageDealer.Initialize(_agent);
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        IsCompleted = true;
        if (_agent == null || _damageDealer == null) return;
        var enemies = Enemies;
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            if (enemies[i] == null) Log.Error("[TriggerDamageTask]: Enemy is null or has no transform.");
            else if (Contains(enemies[i].Transform.Position) && _hitSet.Add(enemies[i])) _damageDealer.DealDamage(_agent, enemies[i]);
        }
        _hitSet.Clear();
    }
}

/// <summary>The same in what a bullet leaves behind: its owner strikes.</summary>
public sealed class TriggerRangerDamageTask : TriggerDamageTask
{
    internal Bullet2D? _bullet;

    protected override void OnBegin()
    {
        if (_agent == null && _bullet != null) _agent = _bullet.Owner!;
        base.OnBegin();
    }
}

/// <summary>Strikes every enemy whose middle is in the shape, again and again for a while.</summary>
public sealed class TriggerDamageOvertimeTask : TriggerTask
{
    internal float _duration, _period;
    internal DamageDealer? _damageDealer;
    StepTimer _durationTimer, _periodTimer;

    protected override void OnBegin()
    {
        base.OnBegin();
        (_durationTimer, _periodTimer) = (default, default);
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        IsCompleted = _durationTimer.Passes(_duration);
        if (!_periodTimer.Passes(_period) || _damageDealer == null) return;
        foreach (var enemy in Enemies)
            if (enemy != null && Contains(enemy.CenterPosition)) _damageDealer.DealDamage(_agent, enemy);
    }
}

/// <summary>Gives statuses to those in the shape, and takes them back when the giver falls before the step is over.</summary>
public sealed class TriggerBuffTask : TriggerTask
{
    internal bool _targetEnemy, _usingTagFilter;
    internal string _tag = "";
    internal Template?[] _statuses = [];
    readonly Buffs _buffs = new();

    protected override void OnBegin()
    {
        base.OnBegin();
        _buffs.Begin(_agent);
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        IsCompleted = true;
        var all = _targetEnemy ? Enemies : Allies;
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i] != null && Contains(all[i].Transform.Position) && (!_usingTagFilter || all[i].HasTag(_tag))) _buffs.Give(all[i], _statuses);
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        _buffs.End();
    }
}

/// <summary>Turns a ray through an arc ahead of the fighter and strikes whoever is on it, in every step.</summary>
public sealed class RotationDamageOvertimeTask : SkillTask
{
    internal Transform? _trans;
    internal float _angle = 30, _duration = 1, _range = 1;
    internal int _targetNumber = 10;
    internal DamageDealer? _damageDealer;
    internal Action? _onHit;
    AttackRaycast2D? _rayCast2D;
    float _timer;

    protected override void OnBegin()
    {
        base.OnBegin();
        _timer = 0;
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>();
        if (_damageDealer != null)
        {
            _damageDealer.Initialize(_agent);
            _rayCast2D = new AttackRaycast2D(_agent, _damageDealer.Damage, _targetNumber);
            _rayCast2D.OnSuccess += (_, _, _, _) => _onHit?.Invoke();
        }
        Aim(0);
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        _timer += Time.FixedDelta;
        if (_timer >= _duration)
        {
            IsCompleted = true;
            return;
        }
        var direction = Aim(_timer / _duration);
        _rayCast2D?.DealDamage((_trans ?? Transform).Position, direction, _range, EnemyMask);
    }

    /// <summary>From half the arc above to half of it below; mirrored for who looks to the left.</summary>
    Vector3 Aim(float share)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(_angle * (0.5f - share)));
        var direction = new Vector3(cos, sin, 0) * (_agent.MovementEngine.Direction < 0 ? -1 : 1);
        (_trans ?? Transform).LookAt2D(direction);
        return direction;
    }
}
