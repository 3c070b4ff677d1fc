namespace Brindlemoor.Game.Battle;

/// <summary>What an agent can be doing: a component beside his state machine or below it.</summary>
public abstract class State : MonoEntity
{
    public IStateMachine? Machine { get; private set; }
    protected Agent Agent => Machine!.Agent;

    public void Init(IStateMachine machine)
    {
        Machine = machine;
        OnInit();
    }

    protected virtual void OnInit() { }
    protected internal virtual void OnEnter() { }
    /// <summary>Every fixed step while it is the current one.</summary>
    protected internal virtual void OnExecute() { }
    protected internal virtual void OnExit() { }

    public void ChangeState<T>() where T : State => ChangeState(typeof(T));

    public void ChangeState(Type stateType)
    {
        if (Machine is null) throw new InvalidOperationException("State Machine is invalid.");
        if (stateType is null) throw new InvalidOperationException("State type is invalid.");
        Machine.ChangeState(stateType);
    }

    /// <summary>Plays a movement in turns; one that runs already runs on.</summary>
    protected void Play(string animation)
    {
        if (animation.Length > 0) Agent.AnimationEngine.Play(animation, loop: true);
    }
}

/// <summary>Does nothing; the default of an agent who was given no other.</summary>
public sealed class NullState : State;

/// <summary>An agent is in one state at a time. States are known by their classes.</summary>
public sealed class StateMachine : BaseEngine, IStateMachine
{
    /// <summary>Where he begins, and where he returns to.</summary>
    internal Type? _initStateType;

    readonly Dictionary<Type, State> _stateLookup = [];

    public State? CurrentState { get; private set; }
    public State? PreviousState { get; private set; }
    public int StateCount => _stateLookup.Count;

    protected override void OnInit()
    {
        if (_initStateType is null)
        {
            Object.AddComponent<NullState>();
            _initStateType = typeof(NullState);
        }
        foreach (var state in GetAllInChildren<State>())
        {
            state.Init(this);
            _stateLookup[state.GetType()] = state;
        }
        CurrentState = _stateLookup[_initStateType];
        CurrentState.OnEnter();
    }

    protected override void OnFixedStep()
    {
        if (CurrentState != null) CurrentState.OnExecute();
    }

    public State? GetState(Type stateType) => _stateLookup.GetValueOrDefault(stateType);

    public bool ChangeState(Type stateType)
    {
        if (IsCurrent(stateType)) return Refuse($"Trying to change to State of type: {stateType.Name} but it's already the active State.");
        if (!_stateLookup.TryGetValue(stateType, out var next)) return Refuse($"Can't find State of type: {stateType.Name}");
        PreviousState = CurrentState;
        if (PreviousState != null) PreviousState.OnExit();
        CurrentState = next;
        next.OnEnter();
        return true;
    }

    public void BackToPreviousState()
    {
        if (PreviousState != null) ChangeState(PreviousState.GetType());
        else BackToDefaultState();
    }

    public void BackToDefaultState()
    {
        if (!IsCurrent(_initStateType!)) ChangeState(_initStateType!);
    }

    bool IsCurrent(Type stateType) => CurrentState != null && CurrentState.GetType() == stateType;

    static bool Refuse(string why)
    {
        Log.Warning($"[StateMachine] {why}");
        return false;
    }
}
