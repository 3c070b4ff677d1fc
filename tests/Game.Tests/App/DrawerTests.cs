/*
 * Checks the drawer that opens from the More button in the village: how it closes, how a lesson
 * leads through it, and when its dot calls the player. Each test begins six seconds into a new
 * village. Saved data is changed directly and the matching event raised afterwards, as the game
 * would tell its buttons. The dot is then read without running a frame, so it has to follow within
 * the event.
 */
using Brindlemoor.Harness;
using game.tutorial;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class DrawerTests : IDisposable
{
    const string More = "UIButtonMore", Settings = "UIButtonSetting";
    readonly Village _village = new();

    public DrawerTests() => _village.Run.Run(6);

    static UIDrawer Drawer => Scenes.Find<UIDrawer>()!;

    public void Dispose() => _village.Dispose();

    [Fact]
    public void A_touch_beside_it_and_the_back_key_close_it()
    {
        // Tap throws for a button that can't be reached, so this shows that Settings is out of
        // reach while the drawer is closed.
        Assert.ThrowsAny<Exception>(() => _village.Run.Tap(Settings));
        _village.Run.Tap(More);
        Assert.True(Drawer.IsOpen);
        // A drag counts as a touch beside it too, not just a tap.
        _village.Run.Drag(new Vector2(540, 500), new Vector2(640, 500));
        Assert.False(Drawer.IsOpen);
        _village.Run.Tap(More);
        _village.Run.Press(Key.Back);
        Assert.False(Drawer.IsOpen);
        // The drawer uses up the back key, which may not also open the confirmation window.
        Assert.False(GameScene.Instance!.IsShow<UIConfirm>());
    }

    [Fact]
    public void A_lesson_leads_through_it_to_what_it_points_at()
    {
        var button = Scenes.Find<UIButtonSetting>()!.Object;
        Manager.UI!.PointAt(button);
        // The button is hidden in the closed drawer, so the lesson points at More first. Only once
        // the drawer is open does the target become the button itself.
        Assert.Equal(More, Manager.UI.Target!.Name);
        _village.Run.Tap(More);
        _village.Run.Run(0.3);
        Assert.Same(button, Manager.UI.Target);
        // The lesson keeps the player there.
        _village.Run.Tap(new Vector2(540, 600));
        Assert.True(Drawer.IsOpen);
        _village.Run.Tap(Settings);
        _village.Run.Run(0.3);
        Assert.True(GameScene.Instance!.IsShow<UISetting>());
        Assert.False(Drawer.IsOpen);
    }

    [Theory]
    [InlineData(More), InlineData("UIButtonMissionNormal")]
    public void A_button_waits_until_the_lesson_is_done(string button)
    {
        DataManager.Save.Tutorial.Complete.Add(Lesson.FirstTask);
        _village.Run.Run(1.5);
        // The tap goes to a place and not to a name, because by name it would throw on a button
        // that the lesson blocks.
        var place = GameRun.PlaceOf(Scenes.FindAll<UIButtonItem>().Single(item => item.GetType().Name == button).Object)!.Value;
        Manager.UI!.PointAt(Scenes.Find<UIButtonWorkerManagement>()!.Object);
        _village.Run.Tap(place);
        _village.Run.Run(0.2);
        // One check serves both cases: More would open the drawer, the mission button a window.
        Assert.False(Drawer.IsOpen || GameScene.Instance!.TopPopup != null);
    }

    [Fact]
    public void It_has_a_dot_while_something_in_it_waits()
    {
        var dot = Scenes.Find<UIButtonMore>()!.Object.Get<UIBadge>()!.content!;
        Assert.False(dot.Active);
        // Nobody is called for a new picture of himself.
        DataManager.Save.Setting.UnlockAvatar(5);
        Assert.False(dot.Active);
        // From here on mail may call the player. The avatar above was unlocked before this lesson
        // was done.
        DataManager.Save.Tutorial.Complete.Add(Lesson.MoreBeds);
        DataManager.Save.MailReward.Cache([new MailRewardItemSave { Id = 4, Title = "Hello" }]);
        Assets.Get<Event>("evtMailRewardRefresh").Raise();
        Assert.True(dot.Active);
        // Who has only looked has not read it.
        _village.Run.Tap(More);
        _village.Run.Tap(More);
        Assert.True(dot.Active);
        DataManager.Save.MailReward.Claim([4]);
        Assets.Get<Event>("evtMailRewardRefresh").Raise();
        Assert.False(dot.Active);
        // A new letter brings the dot back although an earlier one has been claimed.
        DataManager.Save.MailReward.Cache([new MailRewardItemSave { Id = 5, Title = "Hello again" }]);
        Assets.Get<Event>("evtMailRewardRefresh").Raise();
        Assert.True(dot.Active);
        // What can't be had now has nothing to say.
        Scenes.Find<UIButtonMailReward>()!.Hide();
        Assert.False(dot.Active);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void From_the_window_of_a_gift_the_player_comes_back_while_something_else_waits(bool waits)
    {
        DataManager.Save.Tutorial.Complete.Add(Lesson.LampSweats);
        Scenes.Find<UIButtonIdleElixir>()!.Show(true);
        // A full jar is the other thing that waits. Without it the gift is the only reason to be
        // in the drawer.
        if (waits) DataManager.Save.IdleElixir.TotalSeconds = SOIdleCacheProduct.MaxTime.TotalSeconds;
        _village.Run.Tap(More);
        _village.Run.Run(0.3);
        _village.Run.Tap("UIButtonMailReward");
        _village.Run.Run(0.3);
        // Opening the window closes the drawer. Closing the window brings it back only if
        // something else is waiting there.
        Assert.Equal((true, false), (GameScene.Instance!.IsShow<UIMailReward>(), Drawer.IsOpen));
        GameScene.Instance.Hide<UIMailReward>();
        Assert.Equal(waits, Drawer.IsOpen);
    }

    [Fact]
    public void Who_has_seen_that_there_is_elixir_is_called_again_when_the_jar_is_full_until_he_takes_it()
    {
        DataManager.Save.Tutorial.Complete.Add(Lesson.LampSweats);
        var more = Scenes.Find<UIButtonMore>()!.Object.Get<UIBadge>()!.content!;
        Scenes.Find<UIButtonIdleElixir>()!.Show(true);
        Assert.False(more.Active);
        // The first of two thresholds. Looking into the drawer is enough to quiet the dot here.
        Fill(SOIdleCacheProduct.Worthwhile);
        Assert.True(more.Active);
        Look();
        Assert.False(more.Active);
        Fill(SOIdleCacheProduct.MaxTime);
        Assert.True(more.Active);
        Look();
        // At the full jar looking no longer helps; only taking the elixir puts the dot out.
        Assert.True(more.Active);
        DataManager.Save.IdleElixir.TotalSeconds = 0;
        Assets.Get<Event>("evtIdleClaim").Raise();
        Assert.False(more.Active);

        // Opens the drawer and closes it again, which counts as having seen what is in it.
        void Look()
        {
            _village.Run.Tap(More);
            _village.Run.Tap(More);
        }
        static void Fill(TimeSpan time)
        {
            DataManager.Save.IdleElixir.TotalSeconds = time.TotalSeconds;
            Assets.Get<Event>("evtIdleCacheProduct").Raise();
        }
    }
}
