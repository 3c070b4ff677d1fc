namespace Brindlemoor.Game.Battle;

/// <summary>Holds one state of each kind and runs the current one. Who changes it is the brain's business, mostly.</summary>
public interface IStateMachine : IEngine
{
    State? CurrentState { get; }
    /// <summary>What the agent did before the last change.</summary>
    State? PreviousState { get; }
    int StateCount { get; }

    State? GetState(Type stateType);
    T? GetState<T>() where T : State => (T?)GetState(typeof(T));
    bool HasState(Type stateType) => GetState(stateType) != null;
    bool HasState<T>() where T : State => HasState(typeof(T));
    bool IsCurrentState(Type stateType) => CurrentState != null && CurrentState.GetType() == stateType;
    bool IsCurrentState<T>(bool allowBaseType = false) where T : State => allowBaseType ? CurrentState is T : IsCurrentState(typeof(T));

    /// <summary>False, and nothing changes, when the agent is in that state already or has none of the kind.</summary>
    bool ChangeState(Type stateType);
    bool ChangeState<T>() where T : State => ChangeState(typeof(T));
    void BackToPreviousState();
    void BackToDefaultState();
}

public sealed class NullStateMachine : NullEngine, IStateMachine
{
    public State? CurrentState => null;
    public State? PreviousState => null;
    public int StateCount => 0;

    public State? GetState(Type stateType) => null;
    public bool ChangeState(Type stateType) => false;
    public void BackToPreviousState() { }
    public void BackToDefaultState() { }
}
