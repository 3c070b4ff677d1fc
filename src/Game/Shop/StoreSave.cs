/// <summary>On which real days things of the shop were last taken.</summary>
public sealed class StoreSave : BaseDataSave
{
    /// <summary>The day on which the game was first started.</summary>
    [Calendar] public DateTime FirstDay;
    /// <summary>By the product of the wait, as its table names it.</summary>
    [Calendar] public Dictionary<string, DateTime> Taken = [];

    public override void Fix()
    {
        base.Fix();
        Taken ??= [];
        if (FirstDay != default) return;
        FirstDay = DateTimeManager.NowUtc.Date;
        Dirty();
    }

    public void Take(string product)
    {
        Taken[product] = DateTimeManager.NowUtc.Date;
        Dirty();
    }

    /// <summary>Days that are still to come were noted by a clock that went wrong: they count from today.</summary>
    public void Agree(DateTime today)
    {
        if (FirstDay > today)
        {
            FirstDay = today;
            Dirty();
        }
        foreach (var (product, day) in Taken)
        {
            if (day <= today) continue;
            Taken[product] = today;
            Dirty();
        }
    }
}
