namespace Brindlemoor.Game;

/// <summary>Stats as players read them. Most multiply: 150 is one and a half times.</summary>
public static class StatsExtension
{
    public static string Show(this StatData data, bool isShowPrefix = false)
    {
        switch (data.Type)
        {
            case StatType.OfflinePuzzleBox or StatType.OfflineSkinBox:
                return TimeSpan.FromSeconds(data.Value).Show();
            case StatType.RatioStrangeGem:
                return Percent(data.Value, isShowPrefix);
            case StatType.TimeSleep or StatType.CostUpgradeMachine or StatType.PhysicalReduce or StatType.TimeUpgradeTier or StatType.ReduceCostFood
                or StatType.ReduceCostUpgradeMachineFarm or StatType.ReduceCostUpgradeMachineHunter or StatType.ReduceCostUpgradeMachineMiner:
                return Percent(data.Value - 100, isShowPrefix);
            default:
                return "x" + (data.Value / 100).Show();
        }
    }

    /// <summary>By how much it helps, so that all gains can be compared. Lighter work is a gain, too, so it has a plus.</summary>
    public static string ShowGain(this StatData data) => data.Type switch
    {
        StatType.OfflinePuzzleBox or StatType.OfflineSkinBox => data.Show(),
        _ => $"+{Math.Abs(data.Gain()):0.#}%",
    };

    /// <summary>In hundredths of what there is without it. Gems are rare gifts: a few points more of them are many more gems.</summary>
    public static double Gain(this StatData data) => data.Type == StatType.RatioStrangeGem ? SOStrangerRewardNormal.MoreGems(data.Value) : data.Value - 100;

    static string Percent(double value, bool isShowPrefix) => $"{(value > 0 && isShowPrefix ? "+" : "")}{value.Show()}%";
}
