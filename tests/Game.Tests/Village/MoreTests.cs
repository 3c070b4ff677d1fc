/*
 * Checks when the toast about elixir and double goods appears and that it is not repeated. The
 * tests change the save directly, let the clock run and read the visible toast through Told.
 * Silence is checked by running for a few seconds and finding Told null.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Things behind the button for more are told of when they are first worth a look.</summary>
[Collection("Game")]
public sealed class MoreTests
{
    static DatasaveManager Save => DataManager.Save;
    /// <summary>
    /// Null means that no toast is showing, so the tests can wait for a line to go as well as to
    /// come.
    /// </summary>
    static string? Told => Scenes.FindAll<UIToastMore>().FirstOrDefault(static line => line.IsShow == true)?._text.Text;

    [Fact]
    public void The_village_tells_once_of_elixir_and_once_of_double_goods()
    {
        using var village = new Village(map: 1);
        Save.Tutorial.Complete.Add(Lesson.LampSweats);
        Village.Light();
        village.Run.Run(3);
        Assert.Null(Told);
        // Exactly the threshold must be enough to be told.
        Save.IdleElixir.TotalSeconds = SOIdleCacheProduct.Worthwhile.TotalSeconds;
        village.Run.RunUntil(static () => Told?.Contains("elixir", StringComparison.Ordinal) == true, 5);
        Save.Boost.Init();
        village.Run.RunUntil(static () => Told?.Contains("twice as much", StringComparison.Ordinal) == true, 15);
        village.Run.RunUntil(static () => Told is null, 15);
        // What has been told must outlast the run, or the lines would come again here.
        village.Restart(TimeSpan.FromMinutes(1));
        village.Run.Run(5);
        Assert.Null(Told);
    }

    [Fact]
    public void Whoever_has_emptied_the_jar_isn_t_told_of_it()
    {
        using var village = new Village(map: 1);
        Save.Tutorial.Complete.Add(Lesson.LampSweats);
        Save.IdleElixir.CacheProduct(SOIdleCacheProduct.Worthwhile.TotalSeconds, 50);
        Assert.True(Assets.Get<SOIdleClaim>().Claim());
        village.Run.Run(3);
        // The jar reaches the same mark as before the claim, so it is the claim that keeps the
        // toast away.
        Save.IdleElixir.CacheProduct(SOIdleCacheProduct.Worthwhile.TotalSeconds, 50);
        village.Run.Run(8);
        Assert.Null(Told);
    }
}
