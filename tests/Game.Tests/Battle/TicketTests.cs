/*
 * Checks how campaign tickets come back with time: while the game is closed, while it runs, across
 * a change of the clocks and after the machine slept. Save, Clock and Wait read the state of the
 * game that is open, so a test has to create its CampaignFight or SavedGame before it uses them.
 * Tests with a CampaignFight reckon in periods of Battle_CDTicketSeconds, so they hold whatever
 * its length is set to.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class TicketTests
{
    static BattleCollectSave Save => DataManager.Save.BattleCollect;
    static SOBattleCooldownTicket Clock => Assets.Get<SOBattleCooldownTicket>();
    static double Wait => Save.Cooldown.TotalSeconds / DataManager.Live.Config.Battle_CDTicketSeconds;

    /// <summary>Times are counted in the periods in which one ticket comes back.</summary>
    /// <param name="overdue">Since when the next one was due; below 0 it isn't yet.</param>
    /// <param name="wait">Until the next one; none when there are enough.</param>
    [Theory]
    [InlineData(6, 3.5, 9, 0.5)]
    [InlineData(8, 0.4, 8, 0.4)]
    [InlineData(8, -0.3, 8, 0.3)]
    [InlineData(9, 5, 10, null)]
    [InlineData(12, 2, 12, null)]
    [InlineData(8, -40, 8, 1.0)] // the clock was put back
    public void Tickets_that_were_due_while_nobody_played_are_there(double had, double overdue, double has, double? wait)
    {
        using var fight = new CampaignFight(0, 2);
        Save.Ticket[BattleType.Campaign].Value = had;
        // A negative overdue puts LastTime into the future. At -40 it lies 40 periods ahead, and
        // the wait is expected to be cut to one whole period.
        Save.LastTime = DateTimeManager.Now.AddSeconds(-overdue * DataManager.Live.Config.Battle_CDTicketSeconds);
        Save.Dirty();
        fight.Reopen();
        // Waiting fills the purse only up to 10, so 9 tickets become 10 after five periods, but 12
        // that were there already stay 12.
        Assert.Equal((has, wait is not null), (CampaignFight.Tickets, Clock.IsCooldown));
        if (wait is { } periods) Assert.Equal(periods, Wait, 0.01);
    }

    [Fact]
    public void The_first_ticket_that_is_spent_starts_the_clock_and_a_full_purse_stops_it()
    {
        using var fight = new CampaignFight(0, 2);
        var one = new BattleTicketData { Type = BattleType.Campaign, Value = 1 };
        Assert.False(Clock.IsCooldown);
        Save.Subtract(one);
        Assert.Equal((true, 1), (Clock.IsCooldown, Math.Round(Wait, 2)));
        // Time has to pass here, or a second spending that wrongly restarted the clock would give
        // the same LastTime and go unnoticed.
        fight.Run.Run(60, 0.05);
        var due = Save.LastTime;
        Save.Subtract(one);
        Assert.Equal(due, Save.LastTime);
        Save.Increase(new BattleTicketData { Type = BattleType.Campaign, Value = 3 });
        // 10 less 1 less 1 plus 3 makes 11, which is above 10, so nothing is left to wait for.
        Assert.Equal((11, false), (CampaignFight.Tickets, Clock.IsCooldown));
    }

    [Theory]
    [InlineData("2030-03-31 00:50")]
    [InlineData("2030-10-27 00:50")]
    public void A_ticket_takes_as_long_when_the_clocks_are_changed(string before)
    {
        var zone = Environment.GetEnvironmentVariable("TZ");
        try
        {
            SetZone("Europe/Berlin");
            using var game = new SavedGame();
            game.Game.UtcNow = DateTime.SpecifyKind(DateTime.Parse(before), DateTimeKind.Utc);
            Save.SetCooldown(1800);
            // In Berlin the clocks change at 01:00 UTC on both days, so these 20 minutes cross the
            // change. Of 30 minutes 10 must remain; reckoning in local time would be an hour off.
            game.Game.UtcNow += TimeSpan.FromMinutes(20);
            Assert.Equal(10, Save.Cooldown.TotalMinutes, 0.01);
            game.Run(1);
            game.Restart();
            Assert.Equal(10, Save.Cooldown.TotalMinutes, 0.1);
        }
        finally
        {
            // A zone of null removes the variable again, so later tests get the machine's own
            // setting.
            SetZone(zone);
        }

        static void SetZone(string? name)
        {
            Environment.SetEnvironmentVariable("TZ", name);
            // TimeZoneInfo remembers the local zone, so without this the new TZ might not be
            // noticed.
            TimeZoneInfo.ClearCachedData();
        }
    }

    /// <summary>The machine slept with the game open: its clock stood still, the calendar didn't.</summary>
    [Theory]
    [InlineData(3, 4)]
    [InlineData(100, 10)]
    public void Tickets_that_were_due_while_the_machine_slept_are_there_at_once(int periods, int has)
    {
        using var fight = new CampaignFight(0, 2);
        Save.Subtract(new BattleTicketData { Type = BattleType.Campaign, Value = 9 });
        // Only the calendar jumps; no frame runs in between. From 1 ticket, 3.5 periods give 4,
        // and 100.5 stop at 10. The half keeps the result clear of the moment at which a ticket
        // falls due.
        fight.Run.UtcNow += TimeSpan.FromSeconds((periods + 0.5) * DataManager.Live.Config.Battle_CDTicketSeconds);
        fight.Run.Run(2);
        Assert.Equal((has, has < 10), (CampaignFight.Tickets, Clock.IsCooldown));
    }
}
