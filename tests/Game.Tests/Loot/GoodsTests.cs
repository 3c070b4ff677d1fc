/*
 * Checks how the save keeps goods, boosts, the piggy bank and VIP time, and what it tells others
 * when they change. The tests work on the save without tapping through windows, and read back
 * stock, events, spending reports or cloud points. Where time matters, the game is restarted with
 * the clock moved on.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class GoodsTests : SectionTests
{
    [Fact]
    public void Nobody_owes_goods_and_every_change_is_told()
    {
        var spent = new List<ResourceEntry>();
        ResourceReport.OnSpend.Value = spent.Add;
        Save.MaterialInventory.Increase(Goods(MaterialType.Gem, 3));
        // Of 3 gems 5 are taken. The stock stops at 0 and the change is still told, while the
        // report names the 5 that were asked for and 0 as what remains.
        var told = Heard(EventID.MaterialChange, () => Save.MaterialInventory.Subtract(Location.None, "Test", Goods(MaterialType.Gem, 5)));
        Assert.Equal(0, Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value);
        Assert.NotEmpty(told);
        Assert.Equal((5, 0), (Assert.Single(spent).Value, spent[0].Remain));
    }

    /// <summary>
    /// Points per piece follow from 50 pieces each: a gem counts 1, a red star 2 and an arena coin
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(MaterialType.Gem, 50)]
    [InlineData(MaterialType.RedStar, 100)]
    [InlineData(MaterialType.ArenaCoin, 0)]
    public void What_is_worth_much_goes_to_the_cloud_sooner(MaterialType type, double points)
    {
        var before = Save.Cloud.Point;
        Save.MaterialInventory.Increase(Goods(type, 50));
        Assert.Equal(points, Save.Cloud.Point - before);
    }

    [Fact]
    public void Boosts_add_up_and_begin_anew_when_they_ran_out()
    {
        Save.Boost.AddDuration(10);
        Save.Boost.AddDuration(30);
        Assert.Equal(40, Save.Boost.TimeDuration.TotalMinutes, 3);
        // Two hours are more than the 40 minutes left, so the next 30 count from now and not from
        // the old end.
        _game.Restart(TimeSpan.FromHours(2));
        Save.Boost.AddDuration(30);
        Assert.Equal(30, Save.Boost.TimeDuration.TotalMinutes, 3);
    }

    [Fact]
    public void A_piggy_bank_takes_what_fits()
    {
        GoTo(RemoteEventType.Sea);
        Save.PackageUniverse.Dictionary[Save.PiggyBank.PackageEntity!.Type].Open(3600, false);
        // Far more than fits, so what is in the bank afterwards is its limit. A further 5 must
        // leave that number as it is.
        Save.PiggyBank.Tracking(1e9);
        var full = Save.PiggyBank.Data.Value;
        Assert.InRange(full, 1, 1e6);
        Save.PiggyBank.Tracking(5);
        Assert.Equal(full, Save.PiggyBank.Data.Value);
    }

    /// <summary>Not every side village sells one.</summary>
    [Fact]
    public void Orbs_can_be_spent_where_there_is_no_piggy_bank()
    {
        GoTo(RemoteEventType.Dragon);
        Save.MaterialProduct.Increase(Goods(MaterialType.MagicOrb, 5));
        Save.MaterialProduct.Subtract(Goods(MaterialType.MagicOrb, 2));
        Assert.Equal(3, Save.MaterialProduct.GetMaterial(MaterialType.MagicOrb).Value);
    }

    [Fact]
    public void What_the_server_counts_is_written_in_its_words()
    {
        Assert.Equal("", MaterialExtension.GetCloudSave());
        // Yellow stars are added first but written last, and under the name blue_elixir.
        Save.MaterialInventory.Increase([Goods(MaterialType.YellowStar, 12), Goods(MaterialType.RedStar, 3)]);
        Assert.Equal("red_elixir;3|blue_elixir;12", MaterialExtension.GetCloudSave());
    }

    [Fact]
    public void Vip_time_adds_up()
    {
        Assert.Equal([true], Heard(EventID.GameChangeVip, () => Save.Vip.SetLastTimeVip(10)));
        // Despite its name the method adds: 10 days and then 30 leave 40, compared to three
        // decimals because the clock runs on.
        Save.Vip.SetLastTimeVip(30);
        Assert.Equal(40, Save.Vip.TimeRemainVip.TotalDays, 3);
    }
}
