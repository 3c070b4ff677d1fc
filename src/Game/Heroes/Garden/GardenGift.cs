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

    /// <summary>It takes a building that stands, and its hero.</summary>
    static bool IsHere(Job trade) => SOConstruction.Instance?.All.Any(place => !place.Save.Lock && place.Data.Hero is { HeroSave.IsCollected: true, HeroEntity: { } leader } && leader.Job == trade) == true;
}
