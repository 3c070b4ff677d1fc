/*
 * Tests the three text forms of a time span at the points where their units change.
 */
namespace Brindlemoor.Game.Tests;

public class TimeTextTests
{
    /// <summary>
    /// Days begin beyond 48 hours: 174600 seconds are 48.5 hours and read 2d, as the half hour
    /// would be a third unit.
    /// </summary>
    [Theory]
    [InlineData(-5, "0s")]
    [InlineData(59.9, "59s")]
    [InlineData(300, "5m")]
    [InlineData(7199, "1h 59m")]
    [InlineData(91800, "25h 30m")]
    [InlineData(172800, "48h")]
    [InlineData(174600, "2d")]
    [InlineData(176400, "2d 1h")]
    public void Spans_have_two_units_at_most(double seconds, string text) => Assert.Equal(text, TimeSpan.FromSeconds(seconds).Show());

    [Theory]
    [InlineData(12300, "12.3s")]
    [InlineData(5050, "5s")]
    [InlineData(250, "0.2s")]
    [InlineData(45, "0.04s")]
    [InlineData(7, "0.007s")]
    [InlineData(0.5, "0s")]
    public void Short_spans_can_be_precise(double milliseconds, string text) => Assert.Equal(text, TimeSpan.FromMilliseconds(milliseconds).Show(true));

    /// <summary>
    /// Hours appear from 3600 seconds on; 90000 seconds are 25 hours and show as one.
    /// </summary>
    [Theory]
    [InlineData(-1, "00:00")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(90000, "01:00:00")]
    public void Clocks_leave_days_out(double seconds, string text) => Assert.Equal(text, TimeSpan.FromSeconds(seconds).Show2());
}
