namespace Brindlemoor.Game;

/// <summary>What a won fight of the campaign pays.</summary>
static class FightRewards
{
    /// <summary>Friends in the garden can make it more. The map promises the same as the victory gives.</summary>
    public static List<LootData> Of(BattleLevelEntity level, SOGardenStat garden)
    {
        var rewards = level.Rewards.Clone();
        var share = garden.GetStatValue(StatType.ProfitBattle);
        if (share > 1) rewards.ForEach(reward => reward.SetValue(Math.Floor((float)(reward.Value * share))));
        return rewards;
    }
}
