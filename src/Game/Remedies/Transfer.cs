namespace Brindlemoor.Game;

/// <summary>Somebody who is missed least where he works, and the place where he is of more use.</summary>
sealed record Transfer(WorkerActor Who, BaseConstruction From, BaseConstruction To)
{
    public static Transfer? Find(BaseConstruction to) =>
        NextJob.HasRoom(to) && NextJob.Spare(to) is { } from && from.Actors.OfType<WorkerActor>().LastOrDefault(static villager => villager.State.Type != StateType.Exhausted) is { } who ? new(who, from, to) : null;

    /// <summary>Somebody could go there at once.</summary>
    public static bool CanStaff(BaseConstruction place) => NextJob.HasRoom(place) && (Assets.Get<SOWorker>().GetFree() is { } || Find(place) is not null);

    /// <summary>Whoever has no work goes there, else who is missed least where he is; false when nobody can.</summary>
    public static bool Staff(BaseConstruction place)
    {
        if (!NextJob.HasRoom(place)) return false;
        if (Assets.Get<SOWorker>().GetFree() is { } free) return UIConstruction.Send(free, place);
        if (Find(place) is not { } change) return false;
        change.Go();
        return true;
    }

    /// <summary>Nobody makes a good that is missed, and somebody could. The first village's lessons say themselves who is missing where.</summary>
    public static bool IsWanted(SOConstruction buildings) =>
        DataManager.Save.Map.Id > 0 && buildings.Pick.Any(static place => NextJob.HasRoom(place) && NextJob.IsAwaited(place) && Find(place) is not null);

    public void Go()
    {
        // Meanwhile somebody else may have taken the place.
        if (!NextJob.HasRoom(To)) return;
        From.RemoveActor(Who);
        UIConstruction.Send(Who, To);
    }
}
