namespace Brindlemoor.Game.Battle;

/// <summary>
/// Something that flies, or lies where it fell, and strikes for its owner: by touch, or through the tree of tasks that it
/// carries. One movement on its object takes it along.
/// </summary>
public class Bullet2D : MonoEntity, IDestroy
{
    internal Template? _impactEffect;
    internal Damage _damage = new();
    /// <summary>Layers of those it may strike.</summary>
    internal int _targetLayer;
    internal float _maxDistance;
    internal bool _dealDamageOnContact = true, _destroyOnImpact = true, _destroyOnMaximumDistance = true;
    /// <summary>It can fly again: nothing of its last owner clings to it.</summary>
    internal bool _isReusable;
    /// <summary>So many touches count.</summary>
    internal int _targetNumber = 1;
    internal BehaviourAdapter[] _adapters = [];
    internal Action? _onStartBullet, _onReachMaxDistance, _onHitTarget;
    Event<bool> _evtBattleEnd = null!;

    readonly List<SceneObject> _immuneObjects = [];
    IBulletMovement? _movement;
    ITaskRunner? _taskRunner;
    Collider? _collider;
    Agent? _owner;
    bool _update;

    /// <summary>Told of every touch that counts.</summary>
    public event Action<Bullet2D, Agent>? OnHitTarget;

    /// <summary>Whom it is aimed at, if at anybody.</summary>
    public Transform? TargetTransform { get; set; }
    public Vector3 TargetPosition { get; set; }
    public Vector3 StartingPosition { get; set; }
    public bool ReachedMaxDistance { get; set; }
    public int TargetCount { get; private set; }
    public int TargetNumber => _targetNumber;
    public int TargetLayer { get => _targetLayer; set => _targetLayer = value; }
    public Damage Damage => _damage;
    public ITaskRunner? TaskRunner => _taskRunner;
    public virtual bool IsExist => !IsDestroyed && Object.Active;

    public Agent? Owner
    {
        get => _owner;
        set
        {
            _owner = value;
            _damage.SetAgent(value);
        }
    }

    /// <summary>One that isn't aimed yet. There are hundreds of plain arrows in a fight, so these come from the pool.</summary>
    public static Bullet2D? Take(Template? template)
    {
        if (template?.Sample.Get<Bullet2D>() is not { } sample) return null;
        var made = sample._isReusable ? Pool.Shared.Spawn(template) : template.Spawn();
        var bullet = made.Get<Bullet2D>()!;
        (bullet.TargetTransform, bullet.TargetPosition) = (null, default);
        return bullet;
    }

    public void StartBullet()
    {
        (TargetCount, StartingPosition, ReachedMaxDistance) = (0, Transform.Position, false);
        if (_collider != null) _collider.Notices = _targetLayer;
        if (_owner != null) _taskRunner?.Init(_owner);
        foreach (var adapter in _adapters) adapter.Apply();
        _update = true;
        _movement?.Move();
        _onStartBullet?.Invoke();
    }

    /// <summary>Ends it at once: what is left of this frame doesn't see it any more.</summary>
    public new virtual void Destroy()
    {
        _update = false;
        if (!IsExist) return;
        _movement?.Reset();
        Object.Active = false;
        Pool.Shared.Despawn(Object);
    }

    public void AddImmuneObject(SceneObject immune)
    {
        if (!_immuneObjects.Contains(immune)) _immuneObjects.Add(immune);
    }

    public void CreateImpactEffect(Vector3 position) => FightEffects.Show(_impactEffect, position with { Z = 0 });

    /// <summary>It has struck somebody.</summary>
    protected virtual void OnImpact(Agent target) { }

    protected override void OnCreated()
    {
        _movement = Get<IBulletMovement>();
        _taskRunner = Get<ITaskRunner>();
        _collider = Get<Collider>();
        if (_collider != null) _collider.Entered += OnContact;
        _evtBattleEnd.AddListener(OnBattleEnd);
    }

    protected override void OnStarted() => _taskRunner?.OnEnter();

    protected override void OnFixedStep()
    {
        if (!_update) return;
        _taskRunner?.OnExecute();
        if (!_update || ReachedMaxDistance || Vector3.DistanceSquared(Transform.Position, StartingPosition) < _maxDistance * _maxDistance) return;
        ReachedMaxDistance = true;
        _onReachMaxDistance?.Invoke();
        if (_destroyOnMaximumDistance) Destroy();
    }

    protected override void OnDisabled()
    {
        _update = false;
        _movement?.Reset();
        _taskRunner?.OnExit();
        OnHitTarget = null;
        _immuneObjects.Clear();
    }

    protected override void OnDestroyed() => _evtBattleEnd.RemoveListener(OnBattleEnd);

    void OnBattleEnd(bool won) => Destroy();

    void OnContact(Collider other)
    {
        if (!_update || (1 << other.Object.Layer & _targetLayer) == 0 || TargetCount >= _targetNumber || other.Get<Agent>() is not { } target) return;
        // Whoever is immune uses up a touch as well.
        TargetCount++;
        if (_immuneObjects.Contains(target.Object)) return;
        if (_dealDamageOnContact) Strike(target);
        _onHitTarget?.Invoke();
        OnHitTarget?.Invoke(this, target);
        if (_destroyOnImpact) Destroy();
    }

    void Strike(Agent target)
    {
        var hit = _damage.DealDamage(_owner, target);
        if (!hit.Success) return;
        OnImpact(target);
        if (hit is { Critical: false, LastHit: false }) CreateImpactEffect(ElbowRoom.CenterOf(target));
    }
}
