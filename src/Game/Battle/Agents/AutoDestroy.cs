namespace Brindlemoor.Game.Battle;

/// <summary>Something that a fight leaves on the field and takes away again.</summary>
public interface IDestroy
{
    bool IsExist { get; }
    void Destroy();
}

/// <summary>Goes when the fight is over.</summary>
public sealed class AutoDestroyOnBattleEnd : MonoEntity, IDestroy
{
    Event<bool> _evtBattleEnd = null!;

    public bool IsExist => Object.IsActive;

    public new void Destroy()
    {
        if (IsExist) Object.Destroy();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear((ISignal)_evtBattleEnd, Destroy);
    }
}

/// <summary>Goes, or only hides, on any of several events.</summary>
public sealed class DeactiveObjectOnEndStage : MonoEntity, IDestroy
{
    internal bool _justDeActive = true;
    internal Event[] _eventDisableObject = [];

    public bool IsExist => Object.IsActive;

    public new void Destroy()
    {
        if (!IsExist) return;
        if (_justDeActive) Object.Active = false;
        else Object.Destroy();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var end in _eventDisableObject) Hear(end, Destroy);
    }
}

/// <summary>Takes an effect away when it has been seen.</summary>
public sealed class ParticleAutoDestroy : MonoEntity
{
    internal Particles? _particle;
    /// <summary>Stays for a set time, however long its particles fly.</summary>
    internal bool _useTiming;
    internal float _destroyAfterSeconds = 1;
    internal bool _isDestroying = true;
    /// <summary>Gives it back to the pool.</summary>
    internal bool _pooling = true;
    internal Action? _onCompleted;

    float _left;
    bool _isWaiting;

    public void SetCallback(Action callback) => _onCompleted = callback;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (_particle == null) _particle = GetInChildren<Particles>(inactive: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isWaiting = true;
        _left = _useTiming || _particle == null ? _destroyAfterSeconds : 2 * _particle.Duration;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _left -= Time.Delta;
        if (_left <= 0) Complete();
    }

    protected override void OnDisabled()
    {
        // Whoever waits for the end is told, also when it comes early.
        Complete();
        base.OnDisabled();
    }

    void Complete()
    {
        if (!_isWaiting) return;
        _isWaiting = false;
        _onCompleted?.Invoke();
        if (!_isDestroying || !Object.IsActive) return;
        if (_pooling) Pool.Shared.Despawn(Object);
        else Object.Destroy();
    }
}
