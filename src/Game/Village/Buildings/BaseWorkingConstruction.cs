namespace Brindlemoor.Game;

/// <summary>A building where villagers make something.</summary>
public class BaseWorkingConstruction : BaseConstruction
{
    public override int InviteActor(Actor actor, int index)
    {
        var slot = base.InviteActor(actor, index);
        if (slot < 0) return slot;
        var worker = (WorkerActor)actor;
        worker.Shared.SetShared(SharedKey.WorkConstruction, this);
        worker.Shared.SetShared(SharedKey.WorkPosition, Positions[slot]);
        worker.Save.InviteWork(Save.Id, slot);
        worker.WorkState.Calculator();
        worker.WorkState.CheckCanWork();
        Goals.Done(RequireType.AssignWorker);
        return slot;
    }

    public override void RemoveActor(Actor actor)
    {
        base.RemoveActor(actor);
        // He thinks only now and then: with new work by then he would go on with the old.
        if (actor.State.Type == StateType.Work) actor.State.Set(StateType.Idle);
        actor.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition)?.ActorLeft();
        actor.Shared.Removed(SharedKey.WorkPosition);
        ((WorkerActor)actor).Save.UnInviteWork();
    }

    /// <summary>Lets somebody go: of those who have collapsed, else of all, the one who needs a rest most. Of equals it is who came last.</summary>
    public void RemoveWorker()
    {
        if (NextToLeave is { } last) RemoveActor(last);
    }

    /// <summary>Who needs a rest most.</summary>
    public WorkerActor? NextToLeave
    {
        get
        {
            var workers = Actors.OfType<WorkerActor>().OrderByDescending(static worker => worker.Save.GetStat(StatType.Hungry))
                .ThenByDescending(static worker => worker.Save.GetStat(StatType.Physical)).ToList();
            return workers.FindLast(static worker => worker.Save.ExhaustedProcess.Time > 0) ?? workers.LastOrDefault();
        }
    }
}
