namespace Brindlemoor.Game;

/// <summary>The village by night.</summary>
static class NightWork
{
    static IEnumerable<BaseConstruction> Places => SOConstruction.Instance?.Ot.Where(static place => place is { Save.Lock: false, Ot.Choose: true }) ?? [];

    /// <summary>How many work on while the others sleep.</summary>
    public static int People => Places.Sum(static place => place.Actors.Count);

    /// <summary>Those where somebody is tired, or would faint of one more night.</summary>
    public static List<BaseConstruction> TooLong => [.. Places.Where(static place => Worn(place).Any())];

    public static IEnumerable<WorkerActor> Worn(BaseConstruction place) => place.Actors.OfType<WorkerActor>().Where(static one => one.Stat.IsTired || WouldFaint(one));

    /// <summary>Where one has to sleep, the whole workshop does. Beside the names of those who are tired a number of all would be read as a mistake.</summary>
    public static void LetSleep(List<BaseConstruction> places)
    {
        foreach (var place in places) place.Ot!.Toggle();
    }

    /// <summary>Before the first meal after the night. Until he has had his supper nobody knows.</summary>
    static bool WouldFaint(WorkerActor one)
    {
        var (now, clock) = (DataManager.Save.TimeModel.Model!, Assets.Get<SOTimeModel>());
        var toBed = now.State == StateType.Sleep ? 0 : clock.Until(StateType.Sleep, now);
        return toBed < clock.Until(StateType.Work, now) && (toBed == 0 || DataManager.Save.Canteen.Eated.Contains(one.Save.Id))
            && !one.Stat.CanWorkFor(clock.Until(StateType.Eat, now) - toBed);
    }
}
