namespace Brindlemoor.Game;

/// <summary>What villages make and use up while nobody plays.</summary>
static class OfflineGains
{
    static GameConfig Config => DataManager.Live.Config;

    public static List<LootData> OfVillage(double minutes)
    {
        var young = DataManager.Save.Map.Id == 0 ? Config.Offline_ShareMap0 : 1;
        return OfVillage(minutes, Config.Offline_Rate * young, Config.Offline_RateOt * young, Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitOffline),
            Config.Offline_WoodUsed);
    }

    /// <summary>The same while the player is in a fight: people work, eat and sleep as if he looked on.</summary>
    public static List<LootData> OfVillageAtWork(double minutes) =>
        OfVillage(minutes, Config.Statistic_NormalProductModifier, Config.Statistic_OTProductModifier, 1, null);

    /// <param name="woodUsed">Workshops take no more than this share of what is sawn; without one they take what they need.</param>
    static List<LootData> OfVillage(double minutes, double rate, double rateOt, double more, double? woodUsed)
    {
        if (SOConstruction.Instance is not { } buildings) return [];
        var calm = buildings.CalmPace;
        var made = buildings.GetProducts(minutes, rate, rateOt, false);
        var used = buildings.GetConsumption(minutes, rate, rateOt, false);
        if (woodUsed is { } share) SpareWood(used, share * WoodIn(made));
        made.Multiply(more * calm);
        used.Multiply(-calm);
        return Normalize([.. made, .. used]).ToLootData();
    }

    /// <summary>Whoever comes back wants to build, and would find firewood and arrows in place of his wood.</summary>
    static void SpareWood(List<MaterialData> used, double most)
    {
        var wanted = WoodIn(used);
        if (wanted <= most) return;
        foreach (var part in used)
            if (part.Type == MaterialType.Wood) part.Value *= most / wanted;
    }

    static double WoodIn(List<MaterialData> goods) => goods.Where(static good => good.Type == MaterialType.Wood).Sum(static good => good.Value).ToDouble();

    /// <summary>Whatever the side village's theme earns by itself comes on top.</summary>
    public static List<LootData> OfUniverse(double minutes)
    {
        if (SOConstruction.Instance is not { } buildings) return [];
        var theme = DataManager.Live.Local.Event;
        // These two work by rules of their own.
        var made = theme is RemoteEventType.Forest or RemoteEventType.Dragon ? [] : Assets.Get<SOConstructionTrackingProduction>().GetProductions();
        made.Multiply(minutes * Config.Offline_RateEvent);
        var used = Assets.Get<SOConstructionTrackingConsumption>().GetConsumptions();
        used.Multiply(-minutes);
        List<MaterialData> all = [.. made, .. used, .. buildings.GetProductBonus(minutes, 1, false), .. OfTheme(theme, minutes)];
        var produced = SOMoonPriestessProduction.Instance?.GetProduce((int)minutes * 60, -1) ?? [];
        return [.. Normalize(all).ToLootData(), .. produced.ToLootData()];
    }

    /// <summary>Markets sell goods for money; workshops that run by themselves earn it.</summary>
    static IEnumerable<MaterialData> OfTheme(RemoteEventType theme, double minutes)
    {
        MaterialType? money = theme switch
        {
            RemoteEventType.Autumn or RemoteEventType.Forest or RemoteEventType.Dragon => MaterialType.Cash,
            RemoteEventType.SkyIsland => MaterialType.Dollar,
            _ => null,
        };
        if (money is { } type) yield return new MaterialMinuteData { Type = type, Value = minutes }.ToMaterialData();
        if (theme is not (RemoteEventType.Autumn or RemoteEventType.SkyIsland)) yield break;
        foreach (var sold in DataManager.Save.Market.GetSoldProductPerMin())
        {
            sold.Multiply(-minutes);
            yield return sold;
        }
    }

    /// <summary>Nobody can lose more than there is.</summary>
    static IEnumerable<MaterialData> Normalize(List<MaterialData> amounts)
    {
        foreach (var amount in amounts.Merge())
        {
            amount.Value = Math.Max(amount.Value, -amount.Save.Value);
            if (amount.Value != 0) yield return amount;
        }
    }
}
