/*
 * Lets one village run across midnight and into the next week, and checks that the saved day and
 * week counters move on without a restart. The clock is set by hand, and a short Run lets the game
 * notice it.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class CalendarTests
{
    [Fact]
    public void A_game_that_stays_open_for_days_misses_no_day_and_no_week()
    {
        // A Wednesday.
        using var village = new Village(new DateTime(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc));
        var (day, week) = (DataManager.Save.Day.Day, DataManager.Save.Week.Week);
        village.Run.UtcNow = new DateTime(2030, 5, 8, 23, 59, 59, DateTimeKind.Utc);
        village.Run.Run(1);
        Assert.Equal(day, DataManager.Save.Day.Day);
        village.Run.Run(2);
        Assert.Equal(day + 1, DataManager.Save.Day.Day);
        village.Run.UtcNow = new DateTime(2030, 5, 13, 8, 0, 0, DateTimeKind.Utc);
        village.Run.Run(0.1);
        // From the 9th to Monday the 13th the day grows by one only, as it counts the changes
        // noticed and not the dates between.
        Assert.Equal(day + 2, DataManager.Save.Day.Day);
        Assert.Equal(week + 1, DataManager.Save.Week.Week);
        village.Run.UtcNow = new DateTime(2030, 5, 14, 0, 0, 3, DateTimeKind.Utc);
        village.Run.Run(0.1);
        Assert.Equal(day + 3, DataManager.Save.Day.Day);
    }
}
