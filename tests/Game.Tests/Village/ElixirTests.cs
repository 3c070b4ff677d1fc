/*
 * Checks the jar that fills while time passes: its limit, the larger one for VIPs, the window and
 * button that tell of it, and the two kinds of claim, SOIdleClaim and SOIdleClaimAds. Time away is
 * played by giving Restart a span; the tests then read the jar from the save and Elixir from the
 * material inventory. Expected contents are minutes times Level.Idle, the speed per minute, with a
 * tolerance of a minute or two, since the seconds that the tests themselves run drip as well.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>The jar into which elixir drips by itself.</summary>
[Collection("Game")]
public class ElixirTests
{
    /// <summary>
    /// Jar and Elixir read DataManager.Save at each use, so they are right after a restart has
    /// loaded it again.
    /// </summary>
    static IdleElixirSave Jar => DataManager.Save.IdleElixir;
    static double Elixir => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value;

    [Fact]
    public void It_drips_while_nobody_plays_until_the_jar_is_full_and_is_emptied_once()
    {
        using var village = new Village(map: 1);
        village.Run.Run(0.1);
        var speed = DataManager.Base.BattleMap.Level.Idle;
        Assert.True(Assets.Get<SOIdleClaim>().Claim() is false, "nothing has dripped yet");

        village.Restart(TimeSpan.FromMinutes(10));
        Assert.Equal(10 * speed, Jar.CachedProduction, speed);
        var most = DataManager.Live.Config.IdleElixir_MaxMinutesNormal;
        village.Restart(TimeSpan.FromDays(3));
        // Three days add no more than most minutes, on top of the ten already there.
        Assert.Equal((10 + most) * speed, Jar.CachedProduction, speed);
        village.Run.Run(20);
        Assert.Equal((10 + most) * speed, Jar.CachedProduction, speed);

        var before = Elixir;
        var claim = Assets.Get<SOIdleClaim>();
        Assert.True(claim.Claim());
        Assert.False(claim.Claim());
        village.Run.Run(0.1);
        // The restart shows that the claimed amount was saved and not just held in memory.
        village.Restart();
        Assert.Equal((10 + most) * speed, Elixir - before, speed);
        Assert.True(Jar.TotalSeconds < 60);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Whoever_gets_a_larger_jar_finds_in_it_what_dripped_beside_the_full_one()
    {
        using var village = new Village(map: 1);
        village.Restart(TimeSpan.FromMinutes(10));
        village.Restart(TimeSpan.FromDays(1));
        var full = Jar.CachedProduction;
        village.Restart(TimeSpan.FromHours(5));
        Assert.Equal(full, Jar.CachedProduction);
        DataManager.Save.Vip.SetLastTimeVip(30);
        village.Run.Run(20);
        var speed = DataManager.Base.BattleMap.Level.Idle;
        // Five hours are 300 minutes: only what dripped beside the full jar since the last restart
        // is counted, not the rest of the day before it.
        Assert.Equal(full + 5 * 60 * speed, Jar.CachedProduction, 2 * speed);
    }

    /// <summary>Half an hour is gone, then all of it.</summary>
    [Fact]
    public void The_jar_says_how_much_will_fit_only_until_it_is_full()
    {
        using var village = new Village(map: 1);
        village.Run.Run(0.1);
        var most = DataManager.Live.Config.IdleElixir_MaxMinutesNormal;
        Assert.Equal(Localisation.Get("Elixir/Most", (most * DataManager.Base.BattleMap.Level.Idle).ShowInt()), After(30));
        Assert.Empty(After(most));

        // The spans add up: the second call comes after the 30 minutes of the first and so surely
        // fills the jar.
        string After(double minutes)
        {
            village.Restart(TimeSpan.FromMinutes(minutes));
            var window = GameScene.Instance!.Show<UIIdleElixir>()!;
            village.Run.Run(0.1);
            return window._txtMost.Text;
        }
    }

    [Fact]
    public void A_full_jar_calls_beside_the_village_until_it_is_emptied()
    {
        using var village = new Village(map: 1);
        Village.Light();
        Assert.Empty(Calls());
        village.Restart(TimeSpan.FromDays(1));
        Village.Light();
        // After what else there is to say.
        village.Run.RunUntil(static () => Calls().Any(), 40);
        // Single fails unless there is exactly one button, and returns it.
        Assert.Single(Calls()).Click();
        Assert.NotNull(Scenes.Find<UIIdleElixir>());
        GameScene.Instance!.Hide<UIIdleElixir>();
        Assert.True(Assets.Get<SOIdleClaim>().Claim());
        village.Run.Run(1.1);
        Assert.Empty(Calls());

        static IEnumerable<Button> Calls() => Scenes.FindAll<Button>().Where(static button => button.Object is { Name: "ElixirAct", IsActive: true });
    }

    [Fact]
    public void A_scene_pays_some_minutes_of_it_and_the_next_one_waits()
    {
        using var village = new Village(map: 1);
        GameScene.Instance!.Show<UIIdleElixir>();
        village.Run.Run(0.5);
        var (before, due) = (Elixir, Assets.Get<SOIdleClaimAds>().Reward);
        village.Run.Tap("ClaimAds");
        village.Run.Run(5.2);
        Assert.True(due > 0);
        Assert.Equal(before + due, Elixir, 0.01);
        Assert.False(Assets.Get<SOIdleClaimAds>().Claim());

        // Each round moves the clock one second past the waiting time until the limit is reached;
        // hour serves the message alone.
        for (var hour = 2; !DataManager.Save.AdsIdleElixir.IsLimit; hour += 2)
        {
            village.Run.UtcNow = village.Run.UtcNow.AddHours(DataManager.Live.Config.IdleElixir_AdCDTimeHours).AddSeconds(1);
            Assert.True(Assets.Get<SOIdleClaimAds>().Claim(), $"after {hour} hours");
        }
        Assert.False(Assets.Get<SOIdleClaimAds>().Claim());
    }
}
