namespace Brindlemoor.Game;

/// <summary>The next hero whom the campaign brings for certain, and how many fights away he is.</summary>
readonly record struct Newcomer(int Hero, int Fights)
{
    /// <summary>Nobody runs for what is farther away.</summary>
    const int Near = 5;

    /// <summary>None while there is no ticket, or when the team loses.</summary>
    public static Newcomer? Find()
    {
        var (save, lands) = (DataManager.Save, DataManager.Base.BattleMap);
        if (!save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign) || lands.IsComingSoon || save.BattleMap.IsStuck
            || save.BattleCollect.Ticket[BattleType.Campaign].Value < 1) return null;
        var ahead = lands.Dictionary.Values.Where(land => land.MapId >= save.BattleMap.Map).SelectMany(static land => land.List).Skip(save.BattleMap.Level).Take(Near);
        foreach (var (place, fight) in ahead.Index())
            foreach (var reward in fight.Rewards)
                if (reward.Data is HeroFragmentData { IsRandom: false } card
                    && save.HeroNormal.Dictionary.GetValueOrDefault(card.Hero) is { IsCollected: false, Entity.Craft: 0 }) return new(card.Hero, place + 1);
        return null;
    }
}
