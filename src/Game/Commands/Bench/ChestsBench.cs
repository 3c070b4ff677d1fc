/*
 * Opens every chest of the normal table and every box of gear 100,000 times in a new data folder,
 * and reports for each kind the widest gap, in percentage points, between a reward's shown chance
 * and its drawn share.
 */
namespace Brindlemoor.Game;

/// <summary>Whether chests and boxes hold things as often as they say.</summary>
static class ChestsBench
{
    const int Opened = 100_000;

    public static IEnumerable<Measured> Measure()
    {
        using var loop = new GameLoop();
        using var folder = new PassingFolder();
        App.DataFolder = folder.Path;
        DataManager.Init();
        yield return new Measured("chests: % between shown and drawn odds", DataManager.Base.Chest.DictionaryNormal.Values.Max(static row => Apart(row.GuaranteedReward, row.PossibleReward)), 1);
        yield return new Measured("chests: the same for boxes of gear", DataManager.Base.Gear.Box.Values.Max(static row => Apart(row.GuaranteedReward, row.PossibleReward)), 1);
    }

    /// <summary>
    /// Draw has to put the sure things first, since Skip drops them by count. A chance of 0.25
    /// drawn 24,900 times is 0.1 apart; a row without possible rewards gives 0.
    /// </summary>
    static double Apart(List<LootData> sure, List<PossibleLootData> perhaps)
    {
        var drawn = new int[perhaps.Count];
        for (var i = 0; i < Opened; i++)
            foreach (var loot in ChestContents.Draw(sure, perhaps).Skip(sure.Count)) drawn[perhaps.FindIndex(possible => possible.Data.Same(loot))]++;
        return perhaps.Select((possible, i) => 100 * Math.Abs(possible.Chance - (double)drawn[i] / Opened)).DefaultIfEmpty().Max();
    }
}
