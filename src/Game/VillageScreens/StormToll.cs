namespace Brindlemoor.Game;

/// <summary>What a storm takes from the work in its worst moment, and what the player's hot fire keeps of it.</summary>
sealed class StormToll(SOTemperature temperature, SOTemperatureSnowStorm storm)
{
    double _kept, _lost;

    /// <summary>Nobody thanks a fire for work that was done anyway.</summary>
    public bool IsKept => _kept > 0;
    public bool IsLost => !IsKept && _lost > 0;

    public void Clear() => (_kept, _lost) = (0, 0);

    /// <summary>Who sleeps or eats loses nothing.</summary>
    public void Look()
    {
        if (storm.Share >= 0 || DataManager.Save.TimeModel.Model is not { State: StateType.Work } || Furnace is not { } furnace) return;
        var now = temperature.GetStat(StatType.Temperature);
        _lost = Math.Max(_lost, Missing(now) - Missing(now - storm.Share));
        if (DataManager.Save.Furnace.State == FurnaceType.Boost) _kept = Math.Max(_kept, Missing(furnace.WarmthAt(FurnaceType.Normal)) - Missing(now));
    }

    /// <summary>Told when it is over; nothing if nobody has felt it.</summary>
    public string Tell()
    {
        if (IsKept) return Localisation.Get("SnowStorm/Kept", Show(_kept));
        if (!IsLost) return "";
        return Localisation.Get(DataManager.Save.Furnace.State == FurnaceType.Normal ? "SnowStorm/LostToSmallFire" : "SnowStorm/Lost", Show(_lost));
    }

    internal static FurnaceConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    /// <summary>How much of the work isn't done for the cold.</summary>
    internal static double Missing(double warmth) => Math.Max(0, -FurnaceConstruction.ProfitAt(warmth));

    internal static string Show(double share) => $"{share * 100:0.#}%";
}
