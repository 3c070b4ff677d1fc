namespace Brindlemoor.Game;

/// <summary>What a friend of the garden gives.</summary>
static class GardenGift
{
    /// <summary>Where this village can't use it yet, it says what is missing, a building or its hero: the player reads it before he pays.</summary>
    /// <param name="isNamed">Its name stands there already: what is missing has the line for itself.</param>
    public static string Tell(StatType gift, bool isNamed = false)
    {
        var told = Localisation.Get($"Desc_Stat/{gift}");
        if (TradeOf(gift) is not { } trade) return told;
        // Pieces of a friend are won in fights, too, where no village is around.
        var places = DataManager.Base.Map.Data.Construction.Values.Where(place => place.Hero != -1 && Hero.Own(place.Hero).HeroEntity!.Job == trade).ToList();
        if (places.Exists(static place => Stands(place) && IsThere(place.Hero))) return told;
        if (isNamed) told = "";
        return (places is [var first, ..] ? Localisation.Get("Garden/Needs", told, Stands(first) ? Localisation.Get($"Hero_Name/{first.Hero}") : BuildText.Name(first))
            : Localisation.Get("Garden/NotHere", told, Localisation.Get($"Name_Job/{trade}"))).TrimStart();
    }

    /// <summary>What the next level adds to his gift.</summary>
    public static string OfLevel(Hero hero)
    {
        var (type, level) = (hero.HeroEntity!.Skill.Type, hero.HeroSave!.Level);
        var (next, now) = (Gift(level + 1), Gift(level));
        var shown = type is StatType.OfflinePuzzleBox or StatType.OfflineSkinBox
            ? $"-{TimeSpan.FromSeconds(now.Value - next.Value).Show()}" : $"+{Math.Abs(next.Gain() - now.Gain()):0.#}%";
        return $"{shown} {Localisation.Get($"Hero/{type}")}";

        StatData Gift(int at) => hero.HeroData.CalculateStat(type, at, hero.HeroSave.Star);
    }

    static bool Stands(ConstructionEntity place) => DataManager.Save.Construction.Dictionary.TryGetValue(place.Id, out var building) && !building.Lock;
    static bool IsThere(int hero) => Hero.Own(hero).HeroSave!.IsCollected;

    /// <summary>Whom it helps, if not everybody.</summary>
    static Job? TradeOf(StatType gift) => gift switch
    {
        StatType.IncreaseProfitMiner or StatType.ReduceCostUpgradeMachineMiner => Job.Miner,
        StatType.IncreaseProfitHunter or StatType.ReduceCostUpgradeMachineHunter => Job.Hunter,
        StatType.IncreaseProfitFarmer or StatType.ReduceCostUpgradeMachineFarm => Job.Farmer,
        _ => null,
    };
}
