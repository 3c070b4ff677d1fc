namespace Brindlemoor.Game;

/// <summary>What the main village makes and uses up while nobody plays.</summary>
static class OfflineGains
{
    static GameConfig Config => DataManager.Live.Config;

    /// <summary>The time that counts at most.</summary>
    public static TimeSpan Cap => TimeSpan.FromHours(DataManager.Save.Vip.IsVip ? Config.Vip_MaxHoursOffline : Config.Offline_MaxHoursNormal);

    /// <summary>Gains can be multiplied; what was used up can't.</summary>
    public static List<LootData> Of(double minutes, double mul)
    {
        if (SOConstruction.Instance is not { } buildings) return [];
        var made = buildings.GetProducts(minutes, Config.Offline_Rate, Config.Offline_RateOt, false);
        made.Multiply(Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitOffline) * mul);
        var used = buildings.GetConsumption(minutes, Config.Offline_Rate, Config.Offline_RateOt, false);
        used.Multiply(-1);
        return Normalize([.. made, .. used]).ToLootData();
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
