namespace Brindlemoor.Game.Battle;

/// <summary>Launches bullets at a keyed moment of a movement. The kinds differ in how many and at whom.</summary>
public abstract class RangedTask : AnimationTask
{
    internal string _animationEventName = "";
    /// <summary>Where bullets appear; without one at the task's own place.</summary>
    internal Transform? _startFirePoint;
    internal Template? _bulletTemplate;
    internal DamageDealer? _damageDealer;
    /// <summary>A random turn of each bullet, from and to so many degrees.</summary>
    internal Vector2 _noiseAngle;
    /// <summary>Turns the fighter and the bullet to whom he fights.</summary>
    internal bool _lootAtTarget = true;
    internal bool _lookAtCenter = true;
    /// <summary>The bullet appears on its target.</summary>
    internal bool _spawnAtTarget;
    internal Action<Bullet2D>? _onStartBullet;

    protected internal sealed override string EventName => _animationEventName;

    protected override void OnCreated()
    {
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>();
    }

    protected override void Prepare()
    {
        if (_damageDealer != null) _damageDealer.Initialize(_agent);
        if (_lootAtTarget) FaceTarget();
    }

    protected void Launch(Template? template, Agent? target)
    {
        if (Bullet2D.Take(template) is not { } bullet) return;
        var origin = _startFirePoint ?? Transform;
        bullet.Transform.Position = origin.Position with { Z = 0 };
        bullet.Transform.Angle = origin.Angle;
        if (target != null) Aim(bullet, target);
        if (_noiseAngle != Vector2.Zero) bullet.Transform.Angle += Chance.Range(_noiseAngle.X, _noiseAngle.Y);
        Start(bullet);
    }

    /// <summary>Gives a bullet its side and its strength and lets it go.</summary>
    protected void Start(Bullet2D bullet)
    {
        bullet.Object.Layer = _agent.Identifier.Team?.Layer ?? 0;
        bullet.Owner = _agent;
        bullet.TargetLayer = EnemyMask;
        if (_damageDealer != null) bullet.Damage.CopyData(_damageDealer.Damage);
        _onStartBullet?.Invoke(bullet);
        bullet.StartBullet();
    }

    void Aim(Bullet2D bullet, Agent target)
    {
        bullet.TargetTransform = target.Transform;
        bullet.TargetPosition = _lookAtCenter ? target.CenterPosition : target.Transform.Position;
        if (_lootAtTarget) bullet.Transform.LookAt2D((bullet.Transform.Position - bullet.TargetPosition).Unit());
        if (_spawnAtTarget) bullet.Transform.Position = target.Transform.Position;
    }
}

/// <summary>One bullet at whom the fighter fights.</summary>
public sealed class RangeTask : RangedTask
{
    protected override void Attack()
    {
        // What falls on somebody's head doesn't fall on one's own when he has gone.
        if (!_spawnAtTarget || Target is not null) Launch(_bulletTemplate, Target);
    }
}

/// <summary>Several bullets of different kinds at whom the fighter fights.</summary>
public sealed class RangeMultiBulletTask : RangedTask
{
    internal Template[] _bulletTemplates = [];

    protected override void Attack()
    {
        foreach (var template in _bulletTemplates) Launch(template, Target);
    }
}

/// <summary>Chooses among all enemies, by their tags where there are some to go by.</summary>
public abstract class RangeChoosingTask : RangedTask
{
    internal bool _usingTagFilter;
    /// <summary>Whoever has the first one comes first.</summary>
    internal List<string> _tags = [];

    protected List<Agent> QueryTargets()
    {
        var all = Enemies.FindAll(static agent => agent.CanBeHit());
        Chance.Shuffle(all);
        return _usingTagFilter ? [.. _tags.SelectMany(tag => all.Where(agent => agent.HasTag(tag))).Distinct()] : all;
    }
}

/// <summary>A bullet at each of several enemies.</summary>
public sealed class RangeMultiTargetTask : RangeChoosingTask
{
    internal int _targetNumber = 10;
    Agent[]? _chosen;

    /// <summary>Says whom the next attack will be at, for whoever warns them.</summary>
    public Agent[] Choose(Agent fighter)
    {
        _agent = fighter;
        return _chosen = [.. QueryTargets().Take(_targetNumber)];
    }

    protected override void Attack()
    {
        foreach (var target in _chosen?.Where(static agent => agent.CanBeHit()) ?? QueryTargets().Take(_targetNumber)) Launch(_bulletTemplate, target);
        _chosen = null;
    }
}

/// <summary>A bullet at an enemy who hasn't had one during this task.</summary>
public sealed class RangeDifferentTargetTask : RangeChoosingTask
{
    internal readonly List<Agent> targetsHasTakenDamage = [];

    protected override void Prepare()
    {
        base.Prepare();
        targetsHasTakenDamage.Clear();
    }

    protected override void Attack()
    {
        if (QueryTargets().Find(agent => !targetsHasTakenDamage.Contains(agent)) is not { } target) return;
        targetsHasTakenDamage.Add(target);
        Launch(_bulletTemplate, target);
    }
}

/// <summary>Strikes everybody in a circle and sends a bullet after each of them who still lives.</summary>
public sealed class RangeAoeTask : RangedTask
{
    /// <summary>The middle of the circle; without one the fighter himself.</summary>
    internal Transform? _originCastPoint;
    internal float _range = 1;
    internal int _numberTarget = 10;
    AttackOverlapCircle? _overlapCircle;

    protected override void Prepare()
    {
        base.Prepare();
        if (_damageDealer == null) return;
        _overlapCircle = new AttackOverlapCircle(_agent, _damageDealer.Damage, _numberTarget);
        _overlapCircle.OnSuccess += OnAttackSuccess;
    }

    protected override void Attack() => _overlapCircle?.DealDamage((_originCastPoint ?? _agent.Transform).Position, _range, EnemyMask);

    void OnAttackSuccess(Agent target, Vector3 hitPoint, bool critical, bool lastHit)
    {
        if (!target.IsDead) Launch(_bulletTemplate, target);
    }
}

/// <summary>Lets bullets rain on a circle, some at each step of its time.</summary>
public sealed class RainAoeTask : SkillTask
{
    internal Template? _bulletTemplate;
    /// <summary>The middle; without one the task's own place.</summary>
    internal Transform? _centerAoe;
    internal float _radius;
    /// <summary>0: all at once.</summary>
    internal float _duration;
    internal int _spawnNumner = 1, _bulletNumberPerStep = 1;
    internal Vector2 _startOffset;
    internal DamageDealer _damageDealer = null!;
    /// <summary>Each step has its share of the damage.</summary>
    internal bool _damagePerBulletMultiplier;

    StepTimer _timer;
    int _spawnCount;
    Vector2 _center;

    protected override void OnCreated()
    {
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>()!;
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        _damageDealer.Initialize(_agent);
        (_timer, _spawnCount) = (default, 0);
        _center = (_centerAoe ?? Transform).Position.XY();
        if (_duration > 0) return;
        for (var i = 0; i < _spawnNumner; i++) Fire();
        IsCompleted = true;
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        if (_spawnCount >= _spawnNumner)
        {
            IsCompleted = true;
            return;
        }
        if (!_timer.Passes(_duration / _spawnNumner)) return;
        _spawnCount++;
        for (var i = 0; i < _bulletNumberPerStep; i++) Fire();
    }

    void Fire()
    {
        if (Bullet2D.Take(_bulletTemplate) is not { } bullet) return;
        bullet.Transform.Position = (_center + _startOffset + Chance.InCircle() * _radius).At(0);
        bullet.Object.Layer = _agent.Identifier.Team?.Layer ?? 0;
        bullet.Owner = _agent;
        bullet.TargetLayer = EnemyMask;
        if (Target is { } target) bullet.TargetTransform = target.Transform;
        // It falls straight to the ground of the task.
        bullet.TargetPosition = new Vector3(bullet.Transform.Position.X, Transform.Position.Y, 0);
        bullet.Damage.CopyData(_damageDealer.Damage);
        if (_damagePerBulletMultiplier) bullet.Damage.DamageSource.Value /= _spawnNumner;
        bullet.StartBullet();
    }
}
