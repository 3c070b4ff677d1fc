namespace Brindlemoor.Game;

/// <summary>
/// Beside a button that pays with what the furnace burns: that the fire needs it, or can no longer burn hot in the cold without it. Where it
/// takes the last that could be cooked: that too. Where
/// people move in: that the fire is too small for them. Where they are to work: that all have work already.
/// </summary>
static class FuelWords
{
    public static SceneObject Build(out Label line)
    {
        var words = Ui.Text("", 32, ink: true).Set<Label>(static text => text.Wrap = true).Keep(out line).With(new LayoutElement { MaxWidth = 560 });
        words.Active = false;
        return words;
    }

    public static void Show(Label line, SOConstructionWarningFurnace fire, BaseConstruction building, IReadOnlyList<MaterialData>? price)
    {
        var words = price is null ? default : Find(fire, building, price);
        line.Object.Active = words.Text is not null;
        (line.Text, line.Color) = (words.Text ?? "", words.Color);
    }

    /// <summary>The gravest first.</summary>
    static (string? Text, Color Color) Find(SOConstructionWarningFurnace fire, BaseConstruction building, IReadOnlyList<MaterialData> price)
    {
        if (fire.TakesFromFire(price) is { } fuel) return (Localisation.Get("Fire/Needs", fuel.ToNameText()), Constant.NotEnough);
        if (price.FirstOrDefault(static good => good.IsEnough() && CanteenConstruction.IsMissed(good)) is { } meal) return (Localisation.Get("Machine/Meals", meal.Type.ToNameText()), Constant.NotEnough);
        if (price.FirstOrDefault(CanteenConstruction.IsLast) is { } food) return (Localisation.Get("Food/Last", food.Type.ToNameText()), Constant.NotEnough);
        // Who only loses what warmth adds has nothing to fear.
        if (WorkAfter(building) is { } work) return work >= 1 ? (Localisation.Get("Fire/CrowdIsWarm", Warmth.Work(work - 1)), PanelParts.Soft) : (Localisation.Get("Fire/Crowd", $"{100 * (work - 1):0}"), Constant.NotEnough);
        if (fire.EndsHotAfter(price)) return (Localisation.Get("Fire/EndsHot"), Constant.NotEnough);
        if (LossInStorm(building) is { } lost) return ($"<sprite name=Sign/Snow color=#2F6FB3> {TellStorm(building, $"{100 * lost:0}")}", UIToastSnowStorm.IsHere || UIToastSnowStorm.IsComing ? Constant.NotEnough : Ui.Ink);
        return LacksHands(building) ? (Localisation.Get("Build/AllBusy"), PanelParts.Soft) : default;
    }

    /// <summary>Once it is built nobody is free to work there.</summary>
    internal static bool LacksHands(BaseConstruction building) =>
        building is { Save.Lock: true, Entity.Product: not null } && DataManager.Save is { Tutorial.CurTut: 0, Worker: var people } && !people.Alive.Any(static villager => villager.Free);

    /// <summary>What storms take then, and which furnace would be great enough for all.</summary>
    static string TellStorm(BaseConstruction building, string lost)
    {
        var (enough, next) = (Furnace!.TierAgainstStorms(NextRoom.BedsOf(building)), Furnace.Save.Tier + 2);
        if (OpensFire(building)) return enough == next ? Localisation.Get("Fire/CrowdUntilFire", lost, enough) : Localisation.Get("Fire/CrowdOpensFire", lost);
        return enough >= next ? Localisation.Get("Fire/CrowdInStorm", lost, enough) : Localisation.Get("Fire/CrowdInStorms", lost);
    }

    static FurnaceConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    /// <summary>How much everybody would still make if those came for whom this has beds, where all together would then make less than now.</summary>
    internal static double? WorkAfter(BaseConstruction building) => Furnace is { } furnace ? furnace.WorkWithMore(NextRoom.BedsOf(building)) : null;

    /// <summary>The fire that would be great enough for them waits for just this building.</summary>
    static bool OpensFire(BaseConstruction building) => Furnace?.Barrier is { } need && need.Construction == building.Entity.Id;

    static double? LossInStorm(BaseConstruction building) => Furnace is { } furnace ? UIToastSnowStorm.LossWith(NextRoom.BedsOf(building), furnace) : null;
}
