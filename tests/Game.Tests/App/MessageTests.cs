/*
 * Checks that toasts don't get in the way, neither of one another nor of an open window. Both
 * tests build a Village, set the screen size and then drive game time by hand through village.Run.
 * They measure what is on the screen: the alpha of the toasts, and the rectangles of the message
 * and of the labels.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class MessageTests
{
    [Fact]
    public void Things_that_are_praised_together_are_read_one_after_the_other()
    {
        using var village = new Village();
        Screen.Window = new PlayArea(720, 1280).Window;
        var scene = GameScene.Instance!;
        scene.Show<UIUpgradeConstruction>(SOConstruction.Instance!.GetOnly(ConstructionType.Canteen));
        village.Run.Run(1);
        // A finished building is looked at first.
        ToastMotion.PraiseFrom = Time.Now + 2;
        // The three are shown in one go without a frame between them, so nothing but the toasts'
        // own timing can keep them apart.
        ToastMotion[] all = [.. new[] { "Task done: Canteen: upgrade the Big Pot to level 10", "Task done: Build Cottage 3",
            "Cottage 3 is ready!" }.Select(words => scene.View<UIToast>()!.Show(words, ToastType.MissionComplete)!._motion)];
        var read = new double[all.Length];
        for (var time = 0.0; time < 15; time += 0.1)
        {
            village.Run.Run(0.1);
            var seen = Array.FindAll(all, static toast => toast.Object is { IsActive: true } item && item.Get<CanvasGroup>()!.Alpha > 0);
            // Praise begins 2 s from now, so until shortly before that no toast may be seen, and
            // afterwards one at most.
            Assert.True(seen.Length <= (time < 1.8 ? 0 : 1), $"{time:0.0} s: {seen.Length}");
            foreach (var toast in seen) read[Array.IndexOf(all, toast)] += 0.1;
        }
        // Each step in which a toast was seen added 0.1, so these are seconds of visibility summed
        // over the 15 s.
        Assert.All(read, static seconds => Assert.InRange(seconds, 1.9, 5));
    }

    [Theory]
    [InlineData(1920, 1080), InlineData(1080, 1920), InlineData(1200, 1000)]
    public void A_message_covers_no_word_of_an_open_window(int width, int height)
    {
        using var village = new Village();
        Screen.Window = new PlayArea(width, height).Window;
        var scene = GameScene.Instance!;
        foreach (var open in new Func<UIView?>[] { () => scene.Show<UISetting>(), () => scene.Show<UIClock>(), () => scene.Show<UIMissionNormal>(),
            () => scene.Show<UIHeroCollectionNormal>(), () => scene.Show<UIResourceStatistic>() })
        {
            // It comes first, and has to make room.
            var message = scene.View<UIToast>()!.ShowI2("Not Enough Materials")!;
            var view = open()!;
            village.Run.Run(0.8);
            var place = On(message._motion._ground, message._motion._ground.Rect);
            // Written gives the part of the label that is compared, and empty labels are left out
            // because they have no word to cover.
            var covered = view.Content.GetAllInChildren<Label>().Where(label => label.Text.Length > 0 && place.Overlaps(On(label.Rect, FreePlace.Written(label)))).Select(static label => label.Text);
            Assert.True(!covered.Any(), $"{view.GetType().Name}: {string.Join(", ", covered)}");
            // The overlap keeps the full size only if the message lies wholly inside the window.
            Assert.True(Screen.Window.Overlap(place).Size == place.Size);
            view.Hide();
            village.Run.Run(2);
        }
    }

    static Rect On(RectTransform at, Rect rect) => rect.Through(at.Matrix);
}
