namespace Brindlemoor.Game.Battle;

/// <summary>Lets an agent fight by itself: conditions, each with the states that follow from them.</summary>
public interface IBrain : IEngine
{
    /// <summary>Asked first, in every state.</summary>
    IReadOnlyList<BrainTransition> GlobalTransitions { get; }
    /// <summary>Asked only in the state that they name.</summary>
    IReadOnlyList<BrainLocalTransition> LocalTransitions { get; }

    BrainTransition? GetGlobalTransition(Type decisionType);
    BrainLocalTransition? GetLocalTransition(Type stateType);
}

public sealed class NullBrain : NullEngine, IBrain
{
    public IReadOnlyList<BrainTransition> GlobalTransitions => [];
    public IReadOnlyList<BrainLocalTransition> LocalTransitions => [];

    public BrainTransition? GetGlobalTransition(Type decisionType) => null;
    public BrainLocalTransition? GetLocalTransition(Type stateType) => null;
    public override void SetLock(bool isLock) { }
}
