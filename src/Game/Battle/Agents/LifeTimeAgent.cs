namespace Brindlemoor.Game.Battle;

/// <summary>An agent whose time is limited.</summary>
public sealed class LifeTimeAgent : Agent
{
    /// <summary>What he does when it is over; none leaves it to the callbacks.</summary>
    internal Type? _endLifeTimeState;
    internal Action? _onEndLifeTime;
    Event<AgentArgs> _eventEndLifeTime = null!;
    float _timer;

    /// <summary>Seconds.</summary>
    public float LifeTime { get; set; }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDead || _endLifeTimeState is not null && StateMachine.IsCurrentState(_endLifeTimeState)) return;
        _timer += Time.FixedDelta;
        if (_timer < LifeTime) return;
        _timer = 0;
        _eventEndLifeTime.Raise(new AgentArgs(this));
        _onEndLifeTime?.Invoke();
        if (_endLifeTimeState is not null) StateMachine.ChangeState(_endLifeTimeState);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _timer = 0;
    }
}
