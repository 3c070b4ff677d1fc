namespace Brindlemoor.Game;

/// <summary>The village by night.</summary>
static class NightWork
{
    /// <summary>Somebody will work on, or does.</summary>
    public static bool IsPlanned => SOConstruction.Instance?.Ot.Any(static place => place is { Save.Lock: false, Ot.Choose: true, Actors.Count: > 0 }) == true;

    /// <summary>How many work on while the others sleep.</summary>
    public static int People => SOConstruction.Instance?.Ot.Where(static place => place is { Save.Lock: false, Ot.Choose: true })
        .Sum(static place => place.Actors.Count(static one => one.State.Type == StateType.Work)) ?? 0;
}
