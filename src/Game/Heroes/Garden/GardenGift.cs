namespace Brindlemoor.Game;

/// <summary>What a friend of the garden gives.</summary>
static class GardenGift
{
    /// <summary>Says, too, when this village has nobody who could use it: the player reads it before he pays.</summary>
    public static string Tell(StatType gift)
    {
        var told = Localisation.Get($"Desc_Stat/{gift}");
        return TradeOf(gift) is { } trade && !IsHere(trade) ? Localisation.Get("Garden/NotHere", told) : told;
    }

    /// <summary>Whom it helps, if not everybody.</summary>
    static Job? TradeOf(StatType gift) => gift switch
    {
        StatType.IncreaseProfitMiner or StatType.ReduceCostUpgradeMachineMiner => Job.Miner,
        StatType.IncreaseProfitHunter or StatType.ReduceCostUpgradeMachineHunter => Job.Hunter,
        StatType.IncreaseProfitFarmer or StatType.ReduceCostUpgradeMachineFarm => Job.Farmer,
        _ => null,
    };

    static bool IsHere(Job trade)
    {
        var heroes = DataManager.Base.Hero.Data[RemoteEventType.None];
        return DataManager.Base.Map.NormalMaps[DataManager.Save.MapNormal.Id].Construction.Values.Any(building => heroes.TryGetValue(building.Hero, out var leader) && leader.Job == trade);
    }
}
