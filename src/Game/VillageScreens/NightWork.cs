namespace Brindlemoor.Game;

/// <summary>What a workshop gets done from now until morning, and what that does to the fire.</summary>
static class NightWork
{
    /// <summary>How many work on while the others sleep.</summary>
    public static int People => SOConstruction.Instance?.Ot.Where(static place => place is { Save.Lock: false, Ot.Choose: true }).Sum(static place => place.Actors.Count) ?? 0;

    public static double Rounds(BaseConstruction workshop) =>
        Proposal.SecondsTo(new TimeModel(Assets.Get<SOTimeModel>().Morning)) / GoodsPace.Seconds(workshop) * DataManager.Live.Config.Ot_ProfitWorker;

    /// <summary>The fire would go out before people work again, and this makes what it burns.</summary>
    public static bool FeedsFire(BaseConstruction workshop) =>
        Furnace is { } furnace && workshop.Entity.Product?.Type == furnace.Supply(furnace.Lit).Type && furnace.IsTooLittle(furnace.Minutes(furnace.Lit));

    /// <summary>With what all its hands would use up, the fire would go out before people work again.</summary>
    public static bool StarvesFire(BaseConstruction workshop) =>
        Furnace is { } furnace && workshop.Data.GetSupply(workshop.Save.Positions.Count(static place => !place.Lock)).Find(part => part.Type == furnace.Supply(furnace.Lit).Type) is { } part
        && furnace.IsTooLittle(furnace.Minutes(furnace.Lit, part.Value * Rounds(workshop)));

    static FurnaceConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;
}
