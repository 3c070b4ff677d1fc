/*
 * Tests the store's calendar and bookkeeping without opening the shop: products are taken through
 * Store.Take while the village's clock is set by hand. Open has to come first, as Save and Gems
 * read the static save of the running village.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What can be taken when, and that it is given once.</summary>
[Collection("Game")]
public sealed class StoreTests
{
    static DatasaveManager Save => DataManager.Save;
    static double Gems => Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    /// <summary>The welcome basket has a test of its own.</summary>
    static Village Open()
    {
        var village = new Village();
        Save.FirstPurchase.SetSuccess(true);
        village.Run.Run(0.3);
        return village;
    }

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
        using var village = Open();
        var id = ProductData.IdOf(product);
        var start = Save.Store.FirstDay;
        // What is ripe on the first day has no earlier moment to be refused at.
        if (first > 0)
        {
            village.Run.UtcNow = start.AddDays(first).AddSeconds(-1);
            Assert.False(Store.Take(id));
        }
        // Something ripe at once is taken at 23:00, so that an hour later, after midnight, it
        // already counts as the next day.
        village.Run.UtcNow = start.AddDays(first).AddHours(first == 0 ? 23 : 0);
        Assert.True(Store.Take(id));
        var taken = village.Run.UtcNow;
        Assert.False(Store.Take(id));
        // The wait runs from the midnight that began the day of taking, not from the hour, so it
        // ends at a midnight too.
        village.Run.UtcNow = taken.Date.AddDays(again).AddSeconds(-1);
        Assert.False(Store.Take(id));
        village.Run.UtcNow = taken.Date.AddDays(again).AddSeconds(1);
        Assert.True(Store.Take(id));
    }

    [Fact]
    public void A_refusal_changes_nothing()
    {
        using var village = Open();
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
        using var village = Open();
        var now = village.Run.UtcNow;
        village.Run.UtcNow = now.AddDays(400);
        Assert.True(Store.Take(ProductData.IdOf("gempack2")));
        village.Run.UtcNow = now.AddDays(20);
        // Taken on day 400, looked at on day 20: the wait is a fresh one of at most 14 days, not
        // the 394 that the noted day would give.
        Assert.InRange(Store.Wait(ProductData.IdOf("gempack2")).TotalDays, 13, 14);
        village.Run.UtcNow = now.AddDays(34);
        Assert.True(Store.Take(ProductData.IdOf("gempack2")));
    }

    [Fact]
    public void What_was_given_and_its_day_survive_a_kill_together()
    {
        using var village = Open();
        var before = Gems;
        Store.Take(ProductData.IdOf("gempack0"));
        village.Restart();
        // Gems and noted day must both be saved or both be lost; either is allowed this soon after
        // the taking.
        Assert.Equal(Gems > before, Store.Wait(ProductData.IdOf("gempack0")) > TimeSpan.Zero);
        village.Run.Run(1);
        // Repeats the taking if the kill undid it, so both outcomes end with the same 30 gems.
        if (Gems == before) Store.Take(ProductData.IdOf("gempack0"));
        village.Run.Run(1);
        village.Restart();
        Assert.Equal(before + 30, Gems);
        Assert.True(Store.Wait(ProductData.IdOf("gempack0")) > TimeSpan.Zero);
    }

    [Fact]
    public void A_box_of_tickets_comes_once_a_day_whatever_the_server_puts_into_it()
    {
        using var village = Open();
        Assert.True(Store.Take(ProductData.IdOf("timeticketgetmore")));
        // Both products share one day, so taking the first blocks the other.
        Assert.False(Store.Take(ProductData.IdOf("timeticketgetmore_tier")));
    }

    [Fact]
    public void A_pack_of_gems_brings_more_the_first_time_and_on_a_bonus_weekend()
    {
        using var village = Open();
        var pack = ProductData.IdOf("gempack1");
        village.Run.UtcNow = Save.Store.FirstDay.AddDays(7);
        Save.BonusGem.Items[1].SetBonus(true);
        var before = Gems;
        Store.Take(pack);
        // 40 are the pack itself; the 20 and 12 on top come with this taking and are missing a
        // week later.
        Assert.Equal(before + 40 + 20 + 12, Gems);
        village.Run.UtcNow = Save.Store.FirstDay.AddDays(14);
        Store.Take(pack);
        Assert.Equal(before + 40 + 20 + 12 + 40, Gems);
    }
}
