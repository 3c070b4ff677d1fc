/*
 * Tests small helpers that turn values into texts or compute with them: spans of time, stats,
 * ordinals, versions, the village clock, directions and deep copies. The tests share no state and
 * need no running game. Most are tables of inputs and expected results, chosen at the points where
 * a format changes.
 */
namespace Brindlemoor.Game.Tests;

public sealed class HelperTests
{
    /// <summary>
    /// Negative spans count as zero, and "ago" starts at one minute. Hours go on up to 48h and days
    /// begin only beyond it; the clock form leaves whole days out, so 25.5 hours read 25h 30m but
    /// 01:30:00.
    /// </summary>
    [Theory]
    [InlineData(0, "0s", "00:00", "1m ago")]
    [InlineData(-5, "0s", "00:00", "1m ago")]
    [InlineData(59.9, "59s", "00:59", "1m ago")]
    [InlineData(300, "5m", "05:00", "5m ago")]
    [InlineData(3599, "59m 59s", "59:59", "59m ago")]
    [InlineData(7199, "1h 59m", "01:59:59", "1h ago")]
    [InlineData(25.5 * 3600, "25h 30m", "01:30:00", "1d ago")]
    [InlineData(48 * 3600, "48h", "00:00:00", "2d ago")]
    [InlineData(48.5 * 3600, "2d", "00:30:00", "2d ago")]
    [InlineData(49 * 3600, "2d 1h", "01:00:00", "2d ago")]
    public void Spans_of_time(double seconds, string shown, string clock, string ago)
    {
        var time = TimeSpan.FromSeconds(seconds);
        Assert.Equal((shown, clock, ago), (time.Show(), time.Show2(), time.ShowAgo()));
    }

    /// <summary>
    /// Digits are cut, as 0.25 becomes 0.2s, but a product that misses a round value by a hair
    /// still reads as that value: 60 * 0.99999999999 is 1m, not 59.9s.
    /// </summary>
    [Theory]
    [InlineData(12.3, "12.3s")]
    [InlineData(5.05, "5s")]
    [InlineData(6 * (1 - 0.3), "4.2s")]
    [InlineData(60 * 0.99999999999, "1m")]
    [InlineData(0.25, "0.2s")]
    [InlineData(0.045, "0.04s")]
    [InlineData(0.007, "0.007s")]
    [InlineData(0.0005, "0s")]
    public void Short_spans_with_tenths(double seconds, string shown) => Assert.Equal(shown, TimeSpan.FromSeconds(seconds).Show(true));

    /// <summary>
    /// The type decides the form: 150 is a factor of x1.5, 5 is a plain percentage, 80 is the
    /// difference to 100 and so -20%, and 5400 is a span in seconds. The signed form adds a plus
    /// only to percentages above zero.
    /// </summary>
    [Theory]
    [InlineData(StatType.GlobalProfit, 150, "x1.5", "x1.5")]
    [InlineData(StatType.RatioStrangeGem, 5, "5%", "+5%")]
    [InlineData(StatType.TimeSleep, 80, "-20%", "-20%")]
    [InlineData(StatType.TimeSleep, 120, "20%", "+20%")]
    [InlineData(StatType.TimeSleep, 100, "0%", "0%")]
    [InlineData(StatType.OfflineSkinBox, 5400, "1h 30m", "1h 30m")]
    public void Stats(StatType type, double value, string shown, string signed)
    {
        var stat = new StatData { Type = type, Value = value };
        Assert.Equal((shown, signed), (stat.Show(), stat.Show(true)));
    }

    /// <summary>
    /// 11, 13 and 111 take "th" in spite of their last digit, and 0 gets no ending.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, "1st")]
    [InlineData(2, "2nd")]
    [InlineData(3, "3rd")]
    [InlineData(4, "4th")]
    [InlineData(11, "11th")]
    [InlineData(13, "13th")]
    [InlineData(21, "21st")]
    [InlineData(111, "111th")]
    public void Places_in_a_ranking(int number, string shown) => Assert.Equal(shown, UtilityHelper.AddOrdinal(number));

    /// <summary>
    /// Parts are compared as numbers; as text, 1.10.0 would come before 1.2.3.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", "1.2.3", 0)]
    [InlineData("1.2.3", "1.10.0", -1)]
    [InlineData("2.0", "1.9.9", 1)]
    [InlineData("1.2", "1.2.0", 1)]
    public void Versions(string mine, string other, int order) => Assert.Equal(order, ApplicationVersionExtension.AppVersionCompare(mine, other));

    [Fact]
    public void The_clock_of_the_village_goes_round()
    {
        // 1430 and 20 minutes make 1450, which is 10 past the 1440 of a day.
        var time = new TimeModel(1430);
        time.AddMinutes(20);
        Assert.Equal("00:10", time.ToString());
        Assert.Equal("02:05", new TimeModel(125).ToString());
    }

    [Fact]
    public void Directions_and_distances_ignore_depth()
    {
        Assert.Equal(90, new Vector3(0, 0, 5).AngleTo(new Vector3(1, 0, -5)), 3);
        // Straight down is half a turn, which may come out as 180 or -180, so only its size is
        // checked.
        Assert.Equal(180, Math.Abs(new Vector2(0, -1).AngleTo()), 3);
        Assert.Equal(25, new Vector3(0, 0, 9).SqrMagnitudeTo(new Vector3(3, 4, 0)), 3);
        // Both parts are divided by the larger one, 4, and the depth becomes 0. For the tiny
        // vector below, -0.02 becomes -0.2 and not -0.4, so it is divided by 0.1 instead of its
        // own 0.05.
        Assert.Equal(new Vector3(1, 0.5f, 0), new Vector3(4, 2, 7).MaxNormalized());
        Assert.Equal(-0.2f, new Vector3(0.05f, -0.02f, 0).MaxNormalized().Y, 3);
    }

    [Fact]
    public void A_deep_copy_is_a_thing_of_its_own()
    {
        var shared = new MaterialData { Type = MaterialType.Wood, Value = 2 };
        // One object stands in three places. The copy must be separate from it, yet keep those
        // places joined: the 5 written to one shows in the other two, while the original stays at
        // 2.
        var original = new Dictionary<string, List<MaterialData>> { ["a"] = [shared, shared], ["b"] = [shared] };
        var copy = GenericCopier<Dictionary<string, List<MaterialData>>>.DeepCopy(original);
        copy["a"][0].Value = 5;
        copy["a"].Add(new MaterialData());
        Assert.Equal((2.0, 2), (shared.Value, original["a"].Count));
        Assert.Equal((5.0, 5.0), (copy["a"][1].Value, copy["b"][0].Value));
    }
}
