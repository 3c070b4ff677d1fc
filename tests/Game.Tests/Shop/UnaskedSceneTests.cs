/*
 * Checks when interstitial ads come unasked and when they stay away. Both tests write a
 * configuration file into the village's folder and restart, so that the new run begins under those
 * settings, then move time on and look for the ad screen. One follows the short waits of a remote
 * block in simulated seconds; the other lets the clock leap over the long ones.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

/// <summary>Scenes that begin by themselves: only where the server asks for them.</summary>
[Collection("Game")]
public class UnaskedSceneTests
{
    static bool IsWarned => GameScene.Instance!.IsShow<UIWarningAdsInter>();

    [Fact]
    public void None_comes_unless_the_server_asks()
    {
        using var village = new Village(map: 1, isOnline: true);
        Assert.False(SOAdInterAutoOcean.IsOn);
        village.Run.Run(60, 0.1);
        Assert.False(IsWarned);
        Assert.Null(Scenes.Find<AdScreen>());
        Assert.False(InterOffer.IsOpen);

        File.WriteAllText(Path.Combine(village.Folder, LocalConfigProvider.FileName), """
            { "ab_remote_advertising": { "block_configs": [{ "json_config": { "interstitial": { "enabled": 1, "minimum_session_duration": 20, "interstitial_cooldown": 30, "interstitial_timer": 3 } } }] } }
            """);
        village.Restart();
        // Twenty seconds of session less a timer of three put the warning at about 17: none after
        // 12 seconds, there after 19, and replaced by the ad itself after 24.
        village.Run.Run(12, 0.1);
        Assert.False(IsWarned);
        village.Run.Run(7, 0.1);
        Assert.True(IsWarned);
        Assert.True(InterOffer.IsOpen);
        village.Run.Run(5, 0.1);
        Assert.NotNull(Scenes.Find<AdScreen>());
        Assert.False(IsWarned);

        // From then on the longer wait between two of them holds, and looking at the way out in between brings none.
        village.Run.RunUntil(static () => Scenes.Find<AdScreen>() is { CanClose: true }, 6);
        Scenes.Find<AdScreen>()!.Close();
        village.Run.Run(10, 0.1);
        GameScene.Instance!.Show<UIRemoveAdsInter>();
        village.Run.Run(2, 0.1);
        GameScene.Instance.Hide<UIRemoveAdsInter>();
        // Makes 18 seconds since the ad was closed; the warning has to come within the 8 after
        // that.
        village.Run.Run(6, 0.1);
        Assert.Null(Scenes.Find<AdScreen>());
        Assert.False(IsWarned);
        village.Run.RunUntil(static () => IsWarned, 8);
    }

    /// <summary>Ten minutes to the first, then two and a half, and a few quiet seconds each time.</summary>
    [Fact]
    public void The_plain_switch_brings_them_with_the_games_own_waits()
    {
        using var village = new Village(map: 1, isOnline: true);
        File.WriteAllText(Path.Combine(village.Folder, LocalConfigProvider.FileName), """{ "ab_interstitial_ad": 1 }""");
        village.Restart();
        // Seconds to leap before and after the check for silence. In the first round 590 + 7 = 597
        // stays below ten minutes and 597 + 20 + 7 = 624 passes it; later 147 and 174 lie around
        // two and a half.
        foreach (var (least, most) in new[] { (590, 20), (140, 20), (140, 20) })
        {
            village.Run.UtcNow += TimeSpan.FromSeconds(least);
            village.Run.Run(7);
            Assert.Null(Scenes.Find<AdScreen>());
            village.Run.UtcNow += TimeSpan.FromSeconds(most);
            village.Run.Run(7);
            Assert.NotNull(Scenes.Find<AdScreen>());
            village.Run.RunUntil(static () => Scenes.Find<AdScreen>() is { CanClose: true }, 6);
            Scenes.Find<AdScreen>()!.Close();
            village.Run.Run(0.1);
        }
    }
}
