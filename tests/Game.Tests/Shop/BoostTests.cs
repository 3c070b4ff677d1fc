/*
 * Drives a simulated village through the boost's life: claims, the cap, the end by the clock,
 * midnight, the first village and a restart during a scene. A test opens a Village, acts on the
 * boost asset or taps in its window, moves UtcNow or runs frames, and then reads the stored
 * BoostSave. That state is static, so the shared collection keeps these tests from running beside
 * others in it.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>For each scene the village makes twice as much, for a while.</summary>
[Collection("Game")]
public class BoostTests
{
    /// <summary>
    /// Looked up anew at each use, so after a Restart the assertions read what DataManager holds
    /// then and not an object from before it.
    /// </summary>
    static BoostSave Save => DataManager.Save.Boost;
    static SOBoostDuration Boost => Assets.Get<SOBoostDuration>();
    static bool IsOn => Assets.Get<Variable<bool>>("varBoost").Value;

    [Fact]
    public void Boosts_add_up_to_an_hour_and_the_third_brings_a_gift_once()
    {
        using var village = new Village(map: 1);
        Assert.False(IsOn);
        // One boost is worth 12 minutes, so the sum goes 12, 24, 36, and the gift is there only
        // from the third.
        for (var i = 1; i <= 3; i++)
        {
            Boost.AddDurationBoost();
            Assert.Equal(12 * i, Save.TimeDuration.TotalMinutes, 0.01);
            Assert.Equal(i == 3, Save.HasReward);
        }
        Assert.True(IsOn);
        var tickets = DataManager.Save.TimeTicket.Data.Value;
        var gift = Assets.Get<SOBoostReward>();
        // The gift is either elixir, which leaves the tickets alone, or two tickets. The second
        // Receive must add nothing in both cases.
        var isElixir = gift.Loot[0].Type == LootType.MaterialMinute;
        gift.Receive();
        gift.Receive();
        Assert.Equal(tickets + (isElixir ? 0 : 2), DataManager.Save.TimeTicket.Data.Value);

        // The fourth makes 48 minutes, still under the limit. Two more would make 72, but the sum
        // stops at 60.
        Boost.AddDurationBoost();
        Assert.False(SOBoostDuration.IsLimited);
        Boost.AddDurationBoost();
        Boost.AddDurationBoost();
        Assert.Equal(60, Save.TimeDuration.TotalMinutes, 0.01);
        Assert.True(SOBoostDuration.IsLimited);
        Assert.False(Save.HasReward);

        village.Run.Run(0.1);
        // Time away counts: 30 of the 60 minutes are left after the first restart, and 31 more
        // pass the end.
        village.Restart(TimeSpan.FromMinutes(30));
        Assert.True(IsOn);
        village.Restart(TimeSpan.FromMinutes(31));
        Assert.False(IsOn);
    }

    [Fact]
    public void It_ends_in_the_midst_of_play_and_can_be_had_again_until_the_day_has_no_more()
    {
        using var village = new Village(map: 1);
        var sign = Scenes.Find<UIButtonBoostRuns>()!;
        Assert.False(sign.IsShow);
        Boost.AddDurationBoost();
        Assert.True(sign.IsShow);
        // 11.9 minutes are 11:54, just short of the 12 that one boost lasts. The ten seconds
        // further down carry it past.
        village.Run.UtcNow += TimeSpan.FromMinutes(11.9);
        village.Run.Run(1.5);
        Assert.True(IsOn);
        village.Run.UtcNow += TimeSpan.FromSeconds(10);
        village.Run.Run(1.5);
        Assert.Equal((false, true), (IsOn, sign.IsShow));

        while (Save.Count < SOBoostDuration.Rules.MaxClaim) Boost.AddDurationBoost();
        // Two hours outlast the cap of 60 minutes, so whatever was piled up is over, and with no
        // claims left the sign goes too.
        village.Run.UtcNow += TimeSpan.FromHours(2);
        village.Run.Run(1.5);
        Assert.Equal((false, false), (IsOn, sign.IsShow));
    }

    [Fact]
    public void Its_window_begins_the_new_day_while_it_is_open()
    {
        using var village = new Village(new DateTime(2030, 5, 8, 23, 59, 30, DateTimeKind.Utc), map: 1);
        while (Save.Count < SOBoostDuration.Rules.MaxClaim) Boost.AddDurationBoost();
        Save.SetDuration(village.Run.UtcNow);
        var window = GameScene.Instance!.Show<UIBoost>()!;
        var (claim, way) = (window.GetEngine<UIBoostClaim>()!, window.GetEngine<UIBoostReward>()!);
        village.Run.Run(1);
        Assert.True(way._gift.Active);
        Assert.Equal(claim._spInActive, claim._button.Sprite);

        // Midnight is 30 seconds from the start, so it passes while the window stays open, which
        // has to refresh itself.
        village.Run.Run(40, 0.05);
        Assert.Equal(0, Save.Count);
        Assert.False(way._gift.Active);
        Assert.NotEqual(claim._spInActive, claim._button.Sprite);
    }

    [Fact]
    public void The_first_village_knows_none()
    {
        using var village = new Village();
        Save.AddDuration(10);
        village.Run.Run(0.1);
        village.Restart();
        Assert.False(IsOn);
        // The button may be missing altogether: null passes here as well as false.
        Assert.NotEqual(true, Scenes.Find<UIButtonBoost>()?.IsShow);
    }

    [Fact]
    public void A_scene_lengthens_it_and_a_power_cut_right_after_keeps_it()
    {
        using var village = new Village(map: 1);
        village.Run.Run(1);
        GameScene.Instance!.Show<UIBoost>();
        village.Run.Run(0.5);
        // Two taps at once, and the scene is still unfinished after 4.5 seconds. Leaving it by a
        // restart must count no claim.
        village.Run.TapTogether("Claim", "Claim");
        village.Run.Run(4.5);
        Assert.Equal(0, Save.Count);
        village.Restart();
        Assert.Equal(0, Save.Count);

        GameScene.Instance!.Show<UIBoost>();
        village.Run.Run(0.5);
        village.Run.Tap("Claim");
        // Stops as soon as the scene could be closed, but doesn't close it: the claim has to be
        // stored by then to survive the restart.
        village.Run.RunUntil(static () => Scenes.Find<AdScreen>() is { CanClose: true }, 6);
        village.Restart();
        Assert.Equal(1, Save.Count);
        Assert.InRange(Save.TimeDuration.TotalMinutes, 11, 12);
    }
}
