/*
 * Checks the lookups of GameConfig by temperature and time, and the rules in Constant for arena
 * places, reward counters, buff values and prices. The lookups run on _config, whose short tables
 * are written out here, so the expected values do not move when the real balance changes. The
 * cases sit mostly on the edges of a range, where a changed comparison shows first. A GameLoop is
 * set up for each test and disposed after it.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class TuningTests : IDisposable
{
    readonly GameLoop _loop = new();
    /// <summary>
    /// Every list is in ascending order of its first number or bound, and the expected rows below
    /// are counted by position in these lists.
    /// </summary>
    readonly GameConfig _config = new()
    {
        Temperature_ToProfit = [new(TemperatureType.VeryCold, -40), new(TemperatureType.Cold, -20), new(TemperatureType.Normal, 0)],
        Temperature_Exhausted = [new(10, (2, 2)), new(20, (1, 3))],
        Temperature_SnowStorm_Phase = [new(0), new(50), new(100)],
    };

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The row is the last one whose bound does not exceed the temperature: -0.5 is still below 0
    /// and stays Cold. At -50 no bound is reached, and the first row is used.
    /// </summary>
    [Theory]
    [InlineData(-50, TemperatureType.VeryCold)]
    [InlineData(-20, TemperatureType.Cold)]
    [InlineData(-0.5, TemperatureType.Cold)]
    [InlineData(10, TemperatureType.Normal)]
    public void The_temperature_picks_its_row(double temperature, TemperatureType expected) =>
        Assert.Equal(expected, _config.GetTemperatureProfit(temperature).Type);

    /// <summary>
    /// Before the first row the toll is 0, and past the last one it is -1. In both cases the row
    /// index is -1, so only the returned value tells them apart.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0, -1)]
    [InlineData(10, 2, 2, 0)]
    [InlineData(20, 1, 3, 1)]
    [InlineData(21, -1, -1, -1)]
    public void The_cold_takes_its_toll(int seconds, int least, int most, int row)
    {
        // The method reports its row through this variable besides returning the toll.
        var index = -1;
        Assert.InRange(_config.GetTemperatureExhausted(seconds, ref index), least, most);
        Assert.Equal(row, index);
    }

    /// <summary>
    /// A bound belongs to the phase that it opens, so 50 seconds give phase 1 and 49.9 do not. A
    /// late look may skip a phase, from 0 to 2, but a time of 0 never leads back from phase 2.
    /// </summary>
    [Theory]
    [InlineData(-1, 49.9, 0)]
    [InlineData(-1, 50, 1)]
    [InlineData(0, 1000, 2)]
    [InlineData(2, 0, 2)]
    public void A_storm_only_moves_on(int phase, double seconds, int expected) => Assert.Equal(expected, _config.GetTemperatureSnowStorm(phase, seconds));

    /// <summary>
    /// The limits depend on the medal. With medal 1, rank 29 rises and rank 30 stays. Medal 4 does
    /// not rise even from rank 1, and medal 0 does not fall even from the last place.
    /// </summary>
    [Theory]
    [InlineData(1, 29, 100, true, false)]
    [InlineData(1, 30, 100, false, false)]
    [InlineData(1, 91, 100, false, true)]
    [InlineData(4, 1, 50, false, false)]
    [InlineData(4, 36, 50, false, true)]
    [InlineData(0, 50, 50, false, false)]
    public void Places_lead_up_and_down(int medal, int rank, int players, bool up, bool down)
    {
        var player = new ArenaInformationPlayerData { Medal = medal, Rank = rank };
        Assert.Equal((up, down), (Constant.CanRankUp(player), Constant.CanRankDown(player, players)));
    }

    /// <summary>
    /// Gems have a counter apart from other materials. Time tickets share that of the gems, and
    /// chests that of the materials.
    /// </summary>
    [Theory]
    [InlineData("Material;Gem;1", FixType.Gem)]
    [InlineData("Material;Wood;1", FixType.Material)]
    [InlineData("Chest;Common;1", FixType.Material)]
    [InlineData("FrameAvatar;3", FixType.Setting)]
    [InlineData("TimeTicket;1", FixType.Gem)]
    public void Gains_fly_to_their_counter(string loot, FixType place) => Assert.Equal(place, Constant.LootDataToFix(new LootData(loot)));

    /// <summary>
    /// Cooldown and attack speed change their sign and become percent: -0.2 is shown as 20, and 0.1
    /// as -10. Silent passes unchanged. Four decimals are compared, because float products are not
    /// exact.
    /// </summary>
    [Theory]
    [InlineData("CoolDownSkill", -0.2f, 20)]
    [InlineData("AttackSpeed", 0.1f, -10)]
    [InlineData("Silent", 0.3f, 0.3f)]
    public void Buffs_read_as_players_expect(string stat, float value, float shown) => Assert.Equal(shown, Constant.ConvertI2BuffStat(value, stat), 4);

    /// <summary>
    /// Holding exactly the price is enough. A price of 0 is covered even by a stock that lacks the
    /// material, while a price of 1 is not.
    /// </summary>
    [Theory]
    [InlineData("Material;Wood;5", "Material;Wood;5", true)]
    [InlineData("Material;Wood;4", "Material;Wood;5", false)]
    [InlineData("Material;Wood;4", "Material;Gem;0", true)]
    [InlineData("Material;Wood;4", "Material;Gem;1", false)]
    public void Stocks_cover_a_price_or_not(string held, string price, bool enough) =>
        Assert.Equal(enough, Constant.CheckMaterialRequirements([(MaterialData)new LootData(held).Data!], [(MaterialData)new LootData(price).Data!]));
}
