namespace Brindlemoor.Game.Battle;

/// <summary>A condition of an agent, for a time or until somebody ends it. Each kind says what it does to him.</summary>
public abstract class StatusBase : MonoEntity
{
    internal StatusPlacement? _placement;
    internal StatusScaler? _scaler;
    internal Action? _onBegin, _onStop;

    StepTimer _durationTimer;
    bool _hasBegun;

    public Tagger Tagger { get; init; } = new();
    /// <summary>Only force ends it.</summary>
    public bool Permanent { get; init; }
    /// <summary>Its time runs.</summary>
    public bool Expirable { get; set; } = true;
    /// <summary>Seconds.</summary>
    public Stat Duration { get; set; } = new();
    /// <summary>A new one of its kind takes its place.</summary>
    public bool Override { get; init; } = true;
    /// <summary>How many of a kind that doesn't overwrite one source can put on an agent.</summary>
    public int MaxStack { get; init; }
    public bool Stackable => MaxStack > 0;

    public Agent Agent { get; private set; } = null!;
    /// <summary>Who did it.</summary>
    public Agent? Source { get; private set; }
    public bool IsExpired { get; private set; }
    public bool IsRunning { get; private set; }

    public void SetAgent(Agent agent) => Agent = agent;
    public void SetSource(Agent? source) => Source = source;

    public StatusBase SetDuration(float duration)
    {
        Duration = new Stat(duration);
        return this;
    }

    /// <summary>Sets how strong it is, where it has such a number.</summary>
    public virtual StatusBase SetModifierValue(float value) => this;

    public void Begin()
    {
        (IsExpired, IsRunning, _hasBegun) = (false, true, true);
        ResetDuration();
        if (_placement != null) _placement.Place(Transform, Agent);
        if (_scaler != null) _scaler.Scale(Transform, Agent);
        _onBegin?.Invoke();
        OnBegin();
    }

    /// <summary>Lets its time begin anew.</summary>
    public void ResetDuration() => _durationTimer = default;

    internal void Execute()
    {
        if (!IsRunning || IsExpired || IsDestroyed) return;
        OnExecute();
        if (Expirable && _durationTimer.Passes(Duration.Value)) Cancel();
    }

    /// <summary>Ends it. Only what has begun can end, and only once.</summary>
    public void Stop()
    {
        Cancel();
        if (!_hasBegun) return;
        _hasBegun = false;
        OnEnd();
        _onStop?.Invoke();
    }

    /// <summary>Leaves its end to the next step.</summary>
    public void Cancel() => (IsExpired, IsRunning) = (true, false);

    protected virtual void OnBegin() { }
    protected virtual void OnExecute() { }
    protected virtual void OnEnd() { }

    /// <summary>Whether another one of that family still holds the agent.</summary>
    protected bool HasOther<T>() where T : StatusBase
    {
        foreach (var other in Agent.StatusEngine.Statuses)
            if (other is T { IsRunning: true } && !ReferenceEquals(other, this)) return true;
        return false;
    }
}
