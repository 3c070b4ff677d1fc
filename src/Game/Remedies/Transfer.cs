namespace Brindlemoor.Game;

/// <summary>Somebody who is missed least where he works, and the place where he is of more use.</summary>
sealed record Transfer(WorkerActor Who, BaseConstruction From, BaseConstruction To)
{
    public static Transfer? Find(BaseConstruction to) =>
        NextJob.HasRoom(to) && NextJob.Spare(to) is { } from && from.Actors.OfType<WorkerActor>().LastOrDefault(static villager => villager.State.Type != StateType.Exhausted) is { } who ? new(who, from, to) : null;

    public void Go()
    {
        // Meanwhile somebody else may have taken the place.
        if (!NextJob.HasRoom(To)) return;
        From.RemoveActor(Who);
        UIConstruction.Send(Who, To);
    }
}
