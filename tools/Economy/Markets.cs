/*
 * Fills the market tables of one side village: each shop gets a BuildMarket row, and the Autumn
 * theme adds prices for opening, levels and buyers. A stall's index in village.Shops also goes
 * into SideTown.Income and town.Made, so reordering shops changes their prices.
 */
using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>Stalls that sell what the workshops make, and who buys there.</summary>
static class Markets
{
    const int Levels = 30;
    const int Buyers = 8;

    public static void Write(SideVillage village, SideTown town, Sheets sheets)
    {
        var pay = village.Theme == RemoteEventType.Autumn ? MaterialType.Cash : MaterialType.Dollar;
        for (var stall = 0; stall < village.Shops.Length; stall++)
        {
            // A minute of a workshop's first output is worth what the village earns by then.
            var worth = SideTown.Income(stall) / Math.Max(1, town.Made(village.Shops[stall].Good, stall));
            var open = village.Theme != RemoteEventType.Autumn ? "" : stall == 0 ? "Cash;50" : $"Cash;{Text.Nice(SideTown.Income(stall) * 2):0}";
            sheets.Add("BuildMarket", village.Map, SideTown.IdOf(stall), open, $"{pay};{worth:0.###}");
            if (village.Theme != RemoteEventType.Autumn) continue;
            // Each level adds an eighth to the stall number given to Income, so level 8 of stall 0
            // costs what level 0 of stall 1 does.
            for (var level = 0; level < Levels; level++)
                sheets.Add("UpgradeMarket", village.Map, SideTown.IdOf(stall), $"Cash;{Text.Nice(SideTown.Income(stall + level / 8.0) * 0.5):0}",
                    Text.Nice(town.Made(village.Shops[stall].Good, stall) / 12 * Math.Pow(1.16, level)));
        }
        sheets.Add("ConfigBuyer", village.Map, village.Theme, false);
        if (village.Theme != RemoteEventType.Autumn) return;
        // Before rounding, prices run 60, 240, 960 and so on, up to 983040 for the eighth.
        for (var buyer = 0; buyer < Buyers; buyer++) sheets.Add("BuyerMarket", village.Map, $"Cash;{Text.Nice(60 * Math.Pow(4, buyer)):0}");
    }
}
