namespace Brindlemoor.Game;

/// <summary>How a villager warms up or cools down from a temperature of the village on.</summary>
public sealed record TemperatureToTemperatureWorker(float Environment = -20, float Temperature = -0.001f);

/// <summary>What the temperature of the village is called from there on, and what it does to the work.</summary>
public sealed record TemperatureToProfit(TemperatureType Type = TemperatureType.VeryCold, float Environment = -20, float Profit = 0);

/// <summary>What a state of the furnace brings, before <see cref="GameConfig.Temperature_Rate"/>.</summary>
public sealed record TemperatureFurnaceType(FurnaceType Type = FurnaceType.Off, float Temperature = 0);

/// <summary>How many villagers collapse after so many seconds in the cold.</summary>
public sealed record TemperatureExhaustedData(float Seconds = 0, (int X, int Y) Count = default);

/// <summary>How cold a storm is from a second on.</summary>
public sealed record TemperatureSnowStormData(double Milestone = 0, double Temperature = 0);

sealed partial class GameConfig
{
    // Lists go up by their first number.
    public List<TemperatureToTemperatureWorker> Temperature_ToTemperatureWorker = [new(-60, -0.0012f), new(-25, -0.0004f), new(-10, 0.0005f), new(15, 0.001f)];
    public List<TemperatureToProfit> Temperature_ToProfit =
    [
        new(TemperatureType.VeryCold, -60, -0.6f), new(TemperatureType.Cold, -25, -0.15f),
        new(TemperatureType.Normal, -10), new(TemperatureType.Warm, 10, 0.2f),
    ];
    public List<TemperatureFurnaceType> Temperature_Furnace = [new(FurnaceType.Off), new(FurnaceType.Normal, 18), new(FurnaceType.Boost, 30)];
    public List<TemperatureExhaustedData> Temperature_Exhausted = [new(0), new(60, (1, 1)), new(120, (1, 2)), new(240, (2, 3))];
    public List<TemperatureSnowStormData> Temperature_SnowStorm_Phase = [new(0, -20), new(40, -32), new(110, -20)];
    /// <summary>Strangers bring rest and food when the village has less of it on average.</summary>
    public List<StatData> Stranger_RewardStatMilestone = [new(StatType.Physical, 0.5), new(StatType.Hungry, 0.5)];
    public List<MaterialType> BuildUpgradeTier_CostNotAffectedBySkill = [MaterialType.Gem, MaterialType.Certificate];
    /// <summary>What every village has is no news on the way to the next.</summary>
    public List<ConstructionType> MapProgress_NewConsutructionExcluded =
    [
        ConstructionType.Furnace, ConstructionType.Generator, ConstructionType.Canteen, ConstructionType.HuntingGround,
        ConstructionType.Hospital, ConstructionType.Tower, ConstructionType.Garden,
    ];

    public TemperatureToTemperatureWorker GetTemperatureToTemperatureWorker(double environment) =>
        Temperature_ToTemperatureWorker[Reached(Temperature_ToTemperatureWorker, row => row.Environment, environment)];

    public TemperatureToProfit GetTemperatureProfit(double environment) =>
        Temperature_ToProfit[Reached(Temperature_ToProfit, row => row.Environment, environment)];

    /// <summary>The degrees that a furnace of a tier brings.</summary>
    public double GetFurnaceHeat(FurnaceType state, int tier) =>
        state == FurnaceType.Off ? 0 : Temperature_Rate * ((Temperature_Furnace.Find(row => row.Type == state)?.Temperature ?? 0) + Temperature_Tier * tier);

    /// <summary>How many villagers collapse after so long in the cold; -1 when it has lasted longer than the list tells.</summary>
    public int GetTemperatureExhausted(int seconds, ref int index)
    {
        if (Temperature_Exhausted[^1].Seconds < seconds) return -1;
        var reached = Temperature_Exhausted.FindLastIndex(row => row.Seconds <= seconds);
        if (reached < 0) return 0;
        index = reached;
        var (least, most) = Temperature_Exhausted[reached].Count;
        return MathExtension.Random(least, most);
    }

    /// <summary>The phase of a storm after so many seconds. Storms never go back to an earlier one.</summary>
    public int GetTemperatureSnowStorm(int start, double milestone) =>
        Reached(Temperature_SnowStorm_Phase, row => row.Milestone, milestone, Math.Max(start, 0));

    static int Reached<T>(List<T> rows, Func<T, double> from, double value, int start = 0)
    {
        while (start < rows.Count - 1 && from(rows[start + 1]) <= value) start++;
        return start;
    }
}
