/*
 * Plays a village on map 1 and checks when the balloon is there, where it flies and how its gifts
 * are taken. LearnAll comes first in each test: it finishes the needed lesson and restarts the
 * village with the remote values loaded. After that the tests move the clock with Run or UtcNow
 * and read the result from Balloons.Count, from the scene or from Save.IDRewardClaim. That number
 * grows with each gift taken and returns to 0 on a new day.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>From the second village on a balloon brings gifts, a scene each.</summary>
[Collection("Game")]
public class BalloonTests
{
    /// <summary>
    /// Read anew at each use, so it follows the save that is current after a restart.
    /// </summary>
    static DailyRewardRussiaSave Save => DataManager.Save.DailyRewardRussia;
    static SODailyRewardRussiaData Gifts => Assets.Get<SODailyRewardRussiaData>();
    static SOBalon Balloons => Assets.Get<SOBalon>("balloons");

    [Fact]
    public void It_comes_each_day_until_its_basket_is_empty()
    {
        using var village = new Village(map: 1);
        LearnAll(village);
        Assert.Equal(1, Balloons.Count);
        // Gifts go strictly in order, so the second is refused while the first is still there.
        Assert.False(Gifts.Claim(1));
        for (var i = 0; i < Gifts.CountReward(); i++)
        {
            Assert.Equal(1, Balloons.Count);
            Assert.True(Gifts.Claim(i));
            // The same gift cannot be taken twice, even though the first claim has just succeeded.
            Assert.False(Gifts.Claim(i));
        }
        Assert.Equal(0, Balloons.Count);
        // The count drops at once, but the balloon in the scene is given some seconds to leave.
        village.Run.Run(3);
        Assert.Null(Scenes.Find<BalonActor>());

        // A restart on the same day must not refill the basket, so the claims have to survive in
        // the save.
        village.Restart(listen: Connect);
        Assert.Equal(0, Balloons.Count);
        village.Run.UtcNow = village.Run.UtcNow.AddDays(1);
        // The new date is noticed only while the game runs, hence the second after the clock was
        // moved.
        village.Run.Run(1);
        Assert.Equal(1, Balloons.Count);
        Assert.Equal(0, Save.IDRewardClaim);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void It_never_hides_the_furnace()
    {
        using var village = new Village(map: 1);
        LearnAll(village);
        // Both are fetched after LearnAll, because it restarts the village.
        var (balloon, fire) = (Scenes.Find<BalonActor>()!, SOConstruction.Instance!.GetMainConstruction()!);
        for (var second = 0; second < 60; second++)
        {
            village.Run.Run(1);
            // The distance is measured in the plane of the village, without depth, and is checked
            // each second because the balloon moves.
            Assert.True((balloon.Transform.Position - fire.Transform.Position).XY().Length() > 12);
        }
    }

    [Fact]
    public void Its_flame_never_shines_through_a_window()
    {
        using var village = new Village(map: 1);
        LearnAll(village);
        var lantern = Scenes.Find<BalonActor>()!.Object.Find("Lantern")!;
        // Windows have the order 0, and only a group keeps a higher one to itself.
        Assert.Equal(0, lantern.GetInParent<SortingGroup>()?.Order ?? lantern.Get<SpriteRenderer>()!.Order);
    }

    /// <summary>
    /// The second case taps while the sheet of a building is open. The tap must reach the balloon
    /// all the same, and the sheet must be gone afterwards.
    /// </summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_tap_on_it_shows_the_gifts(bool isBesideSheet)
    {
        using var village = new Village(map: 1);
        LearnAll(village);
        // The camera first shows the village.
        village.Run.Run(10);
        // A click on the main building is what opens the sheet.
        if (isBesideSheet) SOConstruction.Instance!.GetMainConstruction()!.Press!.Click();
        village.Run.Run(1.5);
        var (balloon, camera) = (Scenes.Find<BalonActor>()!.Transform, Camera.Main!);
        // The sheet lies over the lower part of the village.
        camera.Transform.Position = (balloon.Position.XY() + new Vector2(0, isBesideSheet ? 1 : 3)).At(camera.Transform.Position.Z);
        village.Run.Run(1);
        // Aims 6 above the balloon's origin. The camera stands 3 above the origin, or only 1 when
        // the sheet is open, which moves the balloon higher on the screen and clear of the sheet.
        village.Run.Tap(camera.WorldToScreen(balloon.Position.XY() + new Vector2(0, 6)));
        village.Run.Run(0.5);
        Assert.Equal((true, false), (GameScene.Instance!.IsShow<UIDailyRewardRussia>(), GameScene.Instance.IsShow<UIUpgradeConstruction>()));
    }

    [Fact]
    public void The_first_village_sees_none()
    {
        using var village = new Village();
        LearnAll(village);
        Assert.Equal(0, Balloons.Count);
    }

    [Fact]
    public void A_gift_costs_a_scene()
    {
        using var village = new Village(map: 1);
        LearnAll(village);
        GameScene.Instance!.Show<UIDailyRewardRussia>();
        village.Run.Run(0.5);
        // The others wait for their turn.
        Buttons[1].Click();
        // A gift out of turn gives only a message. The button stays, so the player learns why
        // nothing happened.
        Assert.Equal(Localisation.Get("Claim previous reward first"), Scenes.FindAll<UIToastItem>().Last().txtContent.Text);
        TakeNext();
        // After 4 seconds the scene is still running and nothing is paid yet. The next 1.2 seconds
        // see it end.
        village.Run.Run(4);
        Assert.Equal(0, Save.IDRewardClaim);
        village.Run.Run(1.2);
        Assert.Equal(1, Save.IDRewardClaim);
        // Buttons lists only active ones, so the taken gift must have lost its button.
        Assert.Equal(Gifts.CountReward() - 1, Buttons.Length);
    }

    [Fact]
    public void Without_scenes_each_gift_costs_a_tap()
    {
        using var village = new Village(map: 1);
        LearnAll(village);
        DataManager.Save.Ad.SetLastTimeRemainRemoveAd(7);
        GameScene.Instance!.Show<UIDailyRewardRussia>();
        village.Run.Run(0.5);
        TakeNext();
        // No time passes between the tap and this check, so the gift comes at once without a
        // scene. IsClaimDone stays false because further gifts are left.
        Assert.Equal((1, false), (Save.IDRewardClaim, Save.IsClaimDone));
    }

    [Fact]
    public void Midnight_takes_no_gift_from_whoever_watches_its_scene()
    {
        using var village = new Village(new DateTime(2030, 5, 8, 23, 59, 0, DateTimeKind.Utc), map: 1);
        LearnAll(village);
        // One gift is already taken, so the number stands at 1 before midnight and its reset can
        // be seen.
        Save.OnClaim(0);
        GameScene.Instance!.Show<UIDailyRewardRussia>();
        village.Run.Run(0.5);
        village.Run.UtcNow = new DateTime(2030, 5, 8, 23, 59, 59, DateTimeKind.Utc);
        // Pressed one second before midnight, so the scene runs across the change of day.
        TakeNext();
        village.Run.Run(4.5);
        // The new day has set the number back to 0 while the scene still runs. When it ends, its
        // gift is paid and counts as the first of the new day.
        Assert.Equal(0, Save.IDRewardClaim);
        village.Run.Run(1);
        Assert.Equal(1, Save.IDRewardClaim);
    }

    /// <summary>
    /// Searched anew on each call, so the first entry is the gift whose turn it is, even after
    /// others were taken.
    /// </summary>
    static Button[] Buttons => [.. Scenes.FindAll<Button>().Where(static button => button.Name == "ClaimGift" && button.Object.IsActive)];
    static void TakeNext() => Buttons[0].Click();

    /// <summary>
    /// The lesson is stored before the restart, so that the village starts with it complete. Tests
    /// look up objects of the scene only after this call.
    /// </summary>
    static void LearnAll(Village village)
    {
        DataManager.Save.Tutorial.Complete.Add(Lesson.BattleButton);
        DataManager.Save.Tutorial.Save();
        village.Run.Run(0.1);
        village.Restart(listen: Connect);
    }

    /// <summary>Whether it flies at all is one of the values that a server can change.</summary>
    static void Connect() => RemoteConfigManager.Instance.Init();
}
