namespace Brindlemoor.Game;

/// <summary>What a reward is good for, in a few words that stand below it.</summary>
static class LootUse
{
    public static string Of(BaseLootData loot) => loot switch
    {
        TimeTicketData => Localisation.Get(DataManager.Save.MapNormal.Id > 0 ? "Reward/TicketUse" : "Reward/TicketLater", DataManager.Live.Config.TimeTicket_Minute),
        MaterialData good when Localisation.Has($"Reward/Use/{good.Type}") => Localisation.Get($"Reward/Use/{good.Type}"),
        MaterialData { Value: > 0 } good => Localisation.Get("Reward/Store", good.Save.Value.Show()),
        HeroFragmentData { IsRandom: false } pieces => ToStar(pieces.Hero),
        BattleTicketData => Localisation.Get("Reward/Use/BattleTicket"),
        GearData { IsRandom: false } gear => Localisation.Get("Reward/GearUse", GearText.Wearers(DataManager.Base.Gear.GetGear(gear.Id).Role)),
        GearData => Localisation.Get("Reward/Use/Gear"),
        SkinHeroData => Localisation.Get("Reward/Use/SkinHero"),
        SkinVillagerData => Localisation.Get("Reward/Use/SkinVillager"),
        _ => "",
    };

    public static bool IsStarReady(int id) => MissingToStar(id) <= 0;

    /// <summary>How near his next star is.</summary>
    static string ToStar(int id) => MissingToStar(id) switch
    {
        null => "",
        > 0 and var missing => Localisation.Get("Reward/StarNear", missing.Show()),
        _ => Localisation.Get("Reward/StarReady"),
    };

    /// <summary>None where he isn't known or has all stars that he can have.</summary>
    static double? MissingToStar(int id)
    {
        if (!DataManager.Save.HeroNormal.Dictionary.TryGetValue(id, out var save) || !save.IsCollected || save.IsReachedStarCapacity) return null;
        // In a side village the scene's heroes are others.
        return new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][id], save).StarUpEntity.FragmentRequirement - save.Fragment;
    }
}
