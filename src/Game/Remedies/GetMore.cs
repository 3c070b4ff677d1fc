namespace Brindlemoor.Game;

/// <summary>What somebody lacks who wants to know where to get it.</summary>
public enum TypeGetMore
{
    NotEnoughElixir = 0, NotEnoughVillager = 1, NotBuildConstruction = 2, NotEnoughGem = 3, NotEnoughMiningTool = 4,
    NotEnoughResourceUniverse = 5, NotEnoughTimeTicket = 6, NotEnoughHeroFragment = 7,
}

/// <summary>A lack and how much of what, or the building that lacks people.</summary>
public sealed record DataGetMore(TypeGetMore TypeGetMore, object? Data);

/// <summary>Says what is missing to a price, and leads to it where there is a way.</summary>
public static class GetMore
{
    internal const string PopupGem = "UIGetMoreGem";
    const string Popup = "UIGetMore";
    /// <summary>Minutes. Nobody counts on what takes more than a day.</summary>
    const double LongestWait = 24 * 60;

    /// <summary>Gems and the money of side villages have a popup of their own. Everything else is named.</summary>
    public static void Tell(MaterialData price, bool isGetMore = true, bool isToast = true)
    {
        if (isGetMore && price.Type == MaterialType.Gem && Open(PopupGem, new DataGetMore(TypeGetMore.NotEnoughGem, price.Clone()))) return;
        if (isGetMore && price.Type is MaterialType.Dollar or MaterialType.Cash && Open(Popup, new DataGetMore(TypeGetMore.NotEnoughResourceUniverse, price))) return;
        if (isToast) Toast(price.Type.ToNameText());
    }

    public static void Toast(string missing) => GameScene.Instance?.View<UIToast>()?.Show($"{Localisation.Get("Not Enough")} {missing}", ToastType.Normal);

    /// <summary>False where nothing would help: then the player at least reads what is missing.</summary>
    public static bool Open(DataGetMore data) => Open(data.TypeGetMore == TypeGetMore.NotEnoughGem ? PopupGem : Popup, data);

    /// <summary>The first good of a price of which there is too little.</summary>
    internal static MaterialType? FirstMissing(IEnumerable<BaseLootData> price) => price.OfType<MaterialData>().FirstOrDefault(static good => !good.IsEnough())?.Type;

    /// <summary>What a button is called that leads to a good.</summary>
    internal static string Name(MaterialType? good) => good is { } missing ? Localisation.Get("Get/Good", missing.ToNameText()) : Localisation.Get("Get More");

    /// <summary>What the player hasn't enough of.</summary>
    internal static List<LootData> MissingTo(DataGetMore lack) => lack.Data switch
    {
        IEnumerable<LootData> price => [.. price.Where(static loot => !loot.IsEnough())],
        LootData loot => [loot],
        BaseLootData amount => [amount.ToLootData()],
        _ => [],
    };

    /// <summary>When the village will have made enough of all that by itself; never where too little of something is left over.</summary>
    internal static TimeSpan? Wait(IReadOnlyList<LootData> missing)
    {
        var (made, used) = (Assets.Get<SOConstructionTrackingProduction>(), Assets.Get<SOConstructionTrackingConsumption>());
        var longest = 0.0;
        foreach (var loot in missing)
        {
            if (loot.Data is not MaterialData good) return null;
            var more = made.GetProduction(good.Type) - used.GetConsumption(good.Type);
            if (more <= 0) return null;
            longest = Math.Max(longest, (good.Value - good.Save.Value) / more);
        }
        return missing.Count > 0 && longest < LongestWait ? TimeSpan.FromMinutes(Math.Max(1, Math.Ceiling(longest))) : null;
    }

    /// <summary>Whoever has seen how much is made wonders why so little of it stays.</summary>
    internal static bool IsMostlyBurnt(LootData loot) => loot.Data is MaterialData { Type: var good } && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is { } fire
        && Assets.Get<SOConstructionTrackingConsumption>().GetConsumptions(good).GetValueOrDefault(fire) > Assets.Get<SOConstructionTrackingProduction>().GetProduction(good) / 2;

    /// <summary>The fire and other workshops together take most of it. So it lasts much longer than what is made in a minute, or by a time machine, promises.</summary>
    internal static bool IsMostlyUsed(LootData loot) => loot.Data is MaterialData { Type: var good }
        && Assets.Get<SOConstructionTrackingConsumption>().GetConsumption(good) > Assets.Get<SOConstructionTrackingProduction>().GetProduction(good) / 2;

    /// <summary>Where the elixir for a hero's next level comes from.</summary>
    public static void ForLevel(Hero hero)
    {
        var price = hero.GetLevelUpMatsReq()[0];
        if (!Open(new DataGetMore(TypeGetMore.NotEnoughElixir, price))) Tell(price);
    }

    internal static bool IsSolved(DataGetMore lack) => lack.Data is not (null or BaseConstruction) && MissingTo(lack).TrueForAll(static loot => loot.IsEnough());

    internal static bool Helps(DataGetMore lack) => Solutions.For(lack).Count > 0 || SolutionTimeMachine.Helps(lack) || SolutionChestShop.Helps(lack);

    static bool Open(string view, DataGetMore data) => Helps(data) && GameScene.Instance?.Show(view, data) is not null;
}
