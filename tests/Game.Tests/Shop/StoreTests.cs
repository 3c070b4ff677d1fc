namespace Brindlemoor.Game.Tests;

/// <summary>What can be taken when, and that it is given once.</summary>
[Collection("Game")]
public sealed class StoreTests : IDisposable
{
    readonly Village _village = new();

    /// <summary>The welcome basket has a test of its own.</summary>
    public StoreTests()
    {
        Save.FirstPurchase.SetSuccess(true);
        _village.Run.Run(0.3);
    }

    static DatasaveManager Save => DataManager.Save;
    static double Gems => Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    public void Dispose() => _village.Dispose();

    /// <summary>Days count by the calendar: an evening and the next morning are two of them.</summary>
    [Theory]
    [InlineData("gempack0", 0, 1)]
    [InlineData("gempack1", 7, 7)]
    [InlineData("gempack5", 120, 120)]
    [InlineData("vip", 7, 27)]
    [InlineData("monthgem", 14, 30)]
    [InlineData("removead_month", 30, 27)]
    public void Each_thing_ripens_and_comes_again(string product, int first, int again)
    {
        var id = ProductData.IdOf(product);
        var start = Save.Store.FirstDay;
        if (first > 0)
        {
            _village.Run.UtcNow = start.AddDays(first).AddSeconds(-1);
            Assert.False(Store.Take(id));
        }
        _village.Run.UtcNow = start.AddDays(first).AddHours(first == 0 ? 23 : 0);
        Assert.True(Store.Take(id));
        var taken = _village.Run.UtcNow;
        Assert.False(Store.Take(id));
        _village.Run.UtcNow = taken.Date.AddDays(again).AddSeconds(-1);
        Assert.False(Store.Take(id));
        _village.Run.UtcNow = taken.Date.AddDays(again).AddSeconds(1);
        Assert.True(Store.Take(id));
    }

    [Fact]
    public void A_refusal_changes_nothing()
    {
        Assert.True(Store.Take(ProductData.IdOf("gempack0")));
        var (gems, cloud) = (Gems, Save.Cloud.Point);
        Assert.False(Store.Take(ProductData.IdOf("gempack0")));
        Assert.False(Store.Take("nothing"));
        Assert.Equal((gems, cloud), (Gems, Save.Cloud.Point));
    }

    /// <summary>The days that were noted by a clock that was ahead don't have to come.</summary>
    [Fact]
    public void A_clock_that_was_ahead_makes_no_wait_longer()
    {
        var now = _village.Run.UtcNow;
        _village.Run.UtcNow = now.AddDays(400);
        Assert.True(Store.Take(ProductData.IdOf("gempack2")));
        _village.Run.UtcNow = now.AddDays(20);
        Assert.InRange(Store.Wait(ProductData.IdOf("gempack2")).TotalDays, 13, 14);
        _village.Run.UtcNow = now.AddDays(34);
        Assert.True(Store.Take(ProductData.IdOf("gempack2")));
    }

    [Fact]
    public void What_was_given_and_its_day_survive_a_kill_together()
    {
        var before = Gems;
        Store.Take(ProductData.IdOf("gempack0"));
        _village.Restart();
        Assert.Equal(Gems > before, Store.Wait(ProductData.IdOf("gempack0")) > TimeSpan.Zero);
        _village.Run.Run(1);
        if (Gems == before) Store.Take(ProductData.IdOf("gempack0"));
        _village.Run.Run(1);
        _village.Restart();
        Assert.Equal(before + 30, Gems);
        Assert.True(Store.Wait(ProductData.IdOf("gempack0")) > TimeSpan.Zero);
    }

    [Fact]
    public void A_box_of_tickets_comes_once_a_day_whatever_the_server_puts_into_it()
    {
        Assert.True(Store.Take(ProductData.IdOf("timeticketgetmore")));
        Assert.False(Store.Take(ProductData.IdOf("timeticketgetmore_tier")));
    }

    [Fact]
    public void A_pack_of_gems_brings_more_the_first_time_and_on_a_bonus_weekend()
    {
        var pack = ProductData.IdOf("gempack1");
        _village.Run.UtcNow = Save.Store.FirstDay.AddDays(7);
        Save.BonusGem.Items[1].SetBonus(true);
        var before = Gems;
        Store.Take(pack);
        Assert.Equal(before + 40 + 20 + 12, Gems);
        _village.Run.UtcNow = Save.Store.FirstDay.AddDays(14);
        Store.Take(pack);
        Assert.Equal(before + 40 + 20 + 12 + 40, Gems);
    }
}
