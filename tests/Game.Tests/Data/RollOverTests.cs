/*
 * Checks what a new day or week changes in the save, and what it leaves alone. The tests set
 * values through Save, then either restart the game at a later time, which makes the start notice
 * the change of day, or call NextDay themselves.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class RollOverTests : SectionTests
{
    /// <summary>
    /// The moment at which the first day ends, one second before midnight.
    /// </summary>
    static readonly DateTime Evening = new(2030, 5, 8, 23, 59, 59);

    /// <summary>The first start is on a Wednesday at ten.</summary>
    [Theory]
    [InlineData(0.5, 0, 0)]
    [InlineData(1.5, 0, 0)]
    [InlineData(2, 1, 0)]
    [InlineData(86400, 1, 0)]
    [InlineData(10 * 86400, 1, 1)]
    public void A_day_and_a_week_pass_once_however_long_the_player_was_away(double secondsAfterMidnight, int days, int weeks)
    {
        Assert.Equal((Evening, new DateTime(2030, 5, 12, 23, 59, 59)), (Save.Day.NextTime, Save.Week.NextTime));
        var (day, week) = (Save.Day.Day, Save.Week.Week);
        // Restart takes a span, hence the difference to the present. The seconds count from
        // Evening: 1.5 is half a second past midnight and still the old day, 2 is 00:00:01 and the
        // new one. Ten days away count as one day and one week.
        _game.Restart(Evening.AddSeconds(secondsAfterMidnight) - _game.Game.UtcNow);
        Assert.Equal((days, weeks), (Save.Day.Day - day, Save.Week.Week - week));
        if (days > 0) Assert.Equal(DateTimeManager.NowUtc.Date.AddDays(1).AddSeconds(-1), Save.Day.NextTime);
    }

    [Fact]
    public void Each_day_has_its_own_chances()
    {
        Save.BattleCollect.Ticket[BattleType.Adventure].Value = 0;
        Save.BattleCollect.Ticket[BattleType.Arena].Value = 7;
        Save.BattleCollect.Ticket[BattleType.BossRaid].Value = 2;
        Save.Shop.NumberAdsGemRemaining = 0;
        Save.Offline.Limit = 3;
        Save.GemMonth.ClaimDaily();
        Save.Furnace.SetDontShowWarningAgain(true);
        var box = Save.GearBoxes.Box.Keys.First();
        Save.GearBoxes.OpenBox(box);
        Save.Save();
        _game.Restart(TimeSpan.FromDays(1));

        // The new day fills up but takes nothing away: no ticket becomes one, while 7 and 2 stay.
        Assert.Equal([1, 7, 2], new[] { BattleType.Adventure, BattleType.Arena, BattleType.BossRaid }.Select(t => Save.BattleCollect.Ticket[t].Value));
        Assert.Equal((DataManager.Live.Config.NumberAdsGemPerReset, true, false), (Save.Shop.NumberAdsGemRemaining, Save.GemMonth.IsDaily, Save.Furnace.DontShowWarningAgain));
        Assert.Equal(DataManager.Base.Gear.Box.Values.First(row => row.Rarity == box).Limit, Save.GearBoxes.Box[box]);
    }

    [Fact]
    public void One_broken_section_holds_up_no_other()
    {
        // The two nulls make their sections fail in NextDay. The daily gems must be ready again
        // and the day counted nonetheless.
        Save.BossRaid.HeroSelecting = null!;
        Save.GearBoxes.Box = null!;
        Save.GemMonth.ClaimDaily();
        Save.NextDay();
        Assert.True(Save.GemMonth.IsDaily);
        Assert.Equal(1, Save.Day.Day);
    }

    [Fact]
    public void The_villages_clock_goes_its_own_way()
    {
        Assert.Equal("07:00", Save.TimeModel.Model!.ToString());
        // One minute after 23:59 the village's clock is back at 0, and the day of the save hasn't
        // moved.
        Save.TimeModel.SetTime(23, 59);
        Save.TimeModel.AddMinutes(1);
        Assert.Equal((0L, 0), (Save.TimeModel.Model.TotalMinutes, Save.Day.Day));
    }
}
