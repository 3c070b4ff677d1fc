namespace Brindlemoor.Game;

/// <summary>A reason why a villager is marked where the player picks one: the picture, and how he counts.</summary>
public interface IActorPickWorker
{
    bool Condition(WorkerActor? actor, out string keyIcon, out PickerState pickerState);
}

/// <summary>The same for whatever has the first reason.</summary>
public abstract class SOActorPickWorkerCondition(string icon, PickerState state) : SOEntity, IActorPickWorker
{
    /// <summary>Below it a need shows.</summary>
    protected const double Weak = 0.3f;

    public bool Condition(WorkerActor? actor, out string keyIcon, out PickerState pickerState)
    {
        var holds = actor != null && Holds(actor!);
        (keyIcon, pickerState) = holds ? (icon, state) : ("", PickerState.None);
        return holds;
    }

    protected abstract bool Holds(WorkerActor actor);
}

/// <summary>Something that the work needs is missing.</summary>
public sealed class SOActorPickWorkerConditionCantWork() : SOActorPickWorkerCondition("StopWorking", PickerState.CantWork)
{
    protected override bool Holds(WorkerActor actor) => !actor.WorkState.CanWork;
}

/// <summary>He has collapsed.</summary>
public sealed class SOActorPickWorkerConditionExhausted() : SOActorPickWorkerCondition("Sick", PickerState.Exhausted)
{
    protected override bool Holds(WorkerActor actor) => actor.State.Type == StateType.Exhausted;
}

/// <summary>He is hungry.</summary>
public sealed class SOActorPickWorkerConditionHungry() : SOActorPickWorkerCondition("Hungry", PickerState.Working)
{
    protected override bool Holds(WorkerActor actor) => actor.Save.GetStat(StatType.Hungry) < Weak;
}

/// <summary>He is tired.</summary>
public sealed class SOActorPickWorkerConditionEnergy() : SOActorPickWorkerCondition("Physical", PickerState.Working)
{
    protected override bool Holds(WorkerActor actor) => actor.Save.GetStat(StatType.Physical) < Weak;
}

/// <summary>Asks all of them; the first that holds is shown.</summary>
public sealed class SOActorPickWorkerManager : SOManager
{
    public void Condition(WorkerActor? actor, out string keyIcon, out PickerState pickerState)
    {
        (keyIcon, pickerState) = ("", PickerState.None);
        foreach (var condition in Entities.OfType<IActorPickWorker>())
            if (condition.Condition(actor, out keyIcon, out pickerState)) return;
    }
}
