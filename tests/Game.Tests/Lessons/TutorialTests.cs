/*
 * Checks the manager that counts lessons and steps, and the overlay that locks the screen, lifts
 * things and talks, without playing a road. Tests set the lesson by hand through Begin, call
 * Lessons or Overlay directly, and send taps and keys through the scene. Actions made by Note
 * write to _told, so its content shows which of them ran and in what order.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>
/// Shares its collection with the road tests, so xUnit doesn't run them side by side; both work on
/// the same static game state.
/// </summary>
[Collection("Game")]
public sealed class TutorialTests : IDisposable
{
    /// <summary>Seconds after which a click answers whoever has begun to talk.</summary>
    const double Meant = 1.3;

    /// <summary>
    /// xUnit builds the class anew for each test, so each starts with its own scene and an empty
    /// _told.
    /// </summary>
    readonly OpenScene _scene = new(withData: true);
    readonly List<string> _told = [];

    static UITutorial Overlay => Manager.UI!;
    static TutorialManager Lessons => TutorialManager.Instance;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_step_is_finished_once_and_in_its_turn()
    {
        Begin(Lesson.EngineSings);
        Lessons.RegisterNext(Lesson.EngineSings, 1, Note("one")).RegisterNext(Lesson.EngineSings, 2, Note("two")).RegisterComplete(Lesson.EngineSings, Note("over"));
        // The lesson stands at step 1, so finishing step 2 comes too early, and the other lesson
        // isn't running: neither call may do anything.
        Lessons.Next(Lesson.EngineSings, 2);
        Lessons.Next(Lesson.BuildCanteen, 1);
        Assert.Empty(_told);

        // The first call finishes steps 1 and 2 and leaves step 3; the second finds both behind it
        // and must not tell them again.
        Lessons.Next(Lesson.EngineSings, 1, 2).Next(Lesson.EngineSings, 1, 2);
        Assert.Equal(["one", "two"], _told);
        Assert.Equal(3, Lessons.Save.CurStep);

        // Completing a lesson that isn't running changes nothing. Finishing step 3 then runs the
        // completion action and sets lesson and step to 0.
        Lessons.Complete(Lesson.BuildCanteen).Next(Lesson.EngineSings, 3, 3);
        Assert.Equal(["one", "two", "over"], _told);
        Assert.Equal((0, 0), (Lessons.Save.CurTut, Lessons.Save.CurStep));
    }

    [Fact]
    public void A_lesson_that_ends_while_its_next_step_is_drawn_leaves_the_way_free()
    {
        Begin(Lesson.FirstTask);
        // The action ends the lesson while Next is still at work. Next must not write a following
        // step over the zeros afterwards.
        Lessons.RegisterNext(Lesson.FirstTask, 1, static () => Lessons.GiveUp(Lesson.FirstTask, "no task leads anywhere"));
        Lessons.Next(Lesson.FirstTask, 1);
        Assert.True(Lessons.Save.Has(Lesson.FirstTask));
        Assert.Equal((0, 0), (Lessons.Save.CurTut, Lessons.Save.CurStep));
    }

    [Fact]
    public void Nothing_is_kept_for_a_lesson_that_was_had()
    {
        Begin(7);
        Lessons.Complete(7);
        Lessons.RegisterNext(7, 1, Note("one"));
        // Puts the lesson back by hand although it was had, so an action wrongly kept by
        // RegisterNext would be told by the Next below.
        Begin(7);
        Lessons.Next(7, 1);

        Assert.Empty(_told);
        Assert.False(Lessons.ConditionInit(7));
    }

    [Fact]
    public void Only_what_is_lifted_can_be_touched_until_it_is_put_back()
    {
        var target = Ui.IconButton("Kit/Close", Note("touched")).At(Align.UpperLeft, 100, -100);
        var other = Ui.IconButton("Kit/Close", Note("other")).At(Align.LowerLeft, 100, 100);
        Scenes.Active.Add(Ui.Box("Ground", new Canvas()).With(target, other));
        // Lifted twice but put back once below: a single HideRaycast must undo both and take the
        // added Canvas away.
        Overlay.ShowLock(LockType.Transparent).ShowRaycast(target).ShowRaycast(target, 10);
        Touch(other);
        Touch(target);
        Assert.Equal(["touched"], _told);

        Overlay.HideRaycast();
        // The lock still stands, so the target, no longer lifted, is now as much out of reach as
        // the other button.
        Touch(target);
        Assert.Equal(["touched"], _told);
        Assert.Null(target.Get<Canvas>());

        Overlay.HideLock();
        Touch(target);
        Assert.Equal(["touched", "touched"], _told);
    }

    [Fact]
    public void Things_of_the_world_return_to_their_place()
    {
        var house = new SceneObject("House") { Layer = 7, Components = { new SortingGroup { Order = 3 } } };
        Scenes.Active.Add(house);
        Overlay.ShowRaycast(house, 10, -1);
        Assert.Equal((314, -1f), (house.Get<SortingGroup>()!.Order, house.Transform.Position.Z));

        // Hiding the hand also puts lifted things back, here to order 3 and depth 0.
        Overlay.HideHand();
        Assert.Equal((3, 0f), (house.Get<SortingGroup>()!.Order, house.Transform.Position.Z));
    }

    [Fact]
    public void A_lifted_building_is_tapped_through_the_lock()
    {
        // Camera and house both stay at the origin, so the house lies under the middle of the
        // screen.
        Scenes.Active.Add(new SceneObject("Camera") { Components = { new Camera { Size = 12 } } });
        var house = new SceneObject("House") { Components = { new BoxCollider { Size = new(2, 2) }, new Tapped { Call = Note("house") } } };
        Scenes.Active.Add(house);
        var middle = new Vector2(540, 960);
        Overlay.ShowLock(LockType.Black);
        _scene.Tap(middle);
        Assert.Empty(_told);

        Overlay.ShowRaycast(house);
        _scene.Tap(middle);
        // Puts the house back but leaves the lock, so the third tap is swallowed and "house" is
        // told only once.
        Overlay.HideHand();
        _scene.Tap(middle);
        Assert.Equal(["house"], _told);
    }

    [Fact]
    public void A_lock_keeps_the_back_key_away()
    {
        var view = _scene.Root.Show<First>()!;
        // The second lock takes the place of the first; they don't pile up, and one Clear is
        // enough.
        Overlay.ShowLock(LockType.Black).ShowLock(LockType.Transparent);
        _scene.Press(Key.Back);
        Assert.True(view.IsShow);
        Assert.Equal(LockType.Transparent, Overlay.LockType);

        Overlay.Clear();
        _scene.Press(Key.Back);
        Assert.False(view.IsShow);
    }

    [Fact]
    public void A_tap_anywhere_goes_on()
    {
        Begin(7);
        // The second speaker replaces the first, so just one item is left, that of hero 1.
        Overlay.ShowDialog(8, "101_0").ShowDialog(1, "101_1", Direction.Right).ShowNextStep();
        Assert.Equal(1, Assert.Single(Overlay.GetAllInChildren<UIDialogItem>()).Hero);
        _scene.Run(Meant);
        _scene.Tap(new Vector2(540, 300));
        // Follows with no time between. The lesson must stand at step 2 afterwards, so the second
        // tap may not finish another step.
        _scene.Tap(new Vector2(540, 300));
        Assert.Equal(2, Lessons.Save.CurStep);
    }

    [Fact]
    public void A_tap_that_was_meant_for_the_village_reads_away_no_first_words()
    {
        Begin(7);
        Overlay.ShowDialog(8, "101_0").ShowNextStep();
        _scene.Run(0.3);
        // After 0.3 seconds even a tap on the words themselves is too early. The next one,
        // elsewhere at 1.0 seconds, still falls short of Meant.
        Touch(Overlay.GetInChildren<UINextStepTutorial>(true)!._words);
        _scene.Run(0.7);
        _scene.Tap(new Vector2(540, 300));
        Assert.Equal((true, 1), (Overlay.IsTalking, Lessons.Save.CurStep));

        // Who reads fast isn't held up by the lines that follow, but a double click reads one.
        _scene.Run(Meant);
        _scene.Tap(new Vector2(540, 300));
        Assert.Equal(2, Lessons.Save.CurStep);
        Overlay.ShowDialog(8, "101_1").ShowNextStep();
        // No time has passed since the tap that read the last line, so this one counts as its
        // double click. After 0.3 seconds more a tap is heard, far sooner than for first words.
        _scene.Tap(new Vector2(540, 300));
        Assert.Equal((true, 2), (Overlay.IsTalking, Lessons.Save.CurStep));
        _scene.Run(0.3);
        _scene.Tap(new Vector2(540, 300));
        Assert.False(Overlay.IsTalking);
    }

    [Fact]
    public void Whoever_aims_at_the_button_that_goes_on_is_heard_at_once()
    {
        Begin(7);
        Overlay.ShowDialog(8, "101_0").ShowNextStep();
        // Less than half of Meant: enough for a tap on the words, though a tap elsewhere is still
        // ignored at 1.0 seconds.
        _scene.Run(0.6);
        Touch(Overlay.GetInChildren<UINextStepTutorial>(true)!._words);
        Assert.Equal(2, Lessons.Save.CurStep);
    }

    [Fact]
    public void So_do_a_tap_at_the_edge_of_a_wide_window_a_tap_on_what_is_lifted_and_Enter()
    {
        Screen.Window = new PlayArea(1280, 720).Window;
        var lifted = Ui.IconButton("Kit/Close", Note("touched")).At(Align.UpperLeft, 100, -100);
        Scenes.Active.Add(Ui.Box("Ground", new Canvas()).With(lifted));
        // Each way gets a fresh start at step 1, so none can pass on the step that another one
        // finished. The x of -1000 lies left of the play area's own zero, where only a wide window
        // reaches.
        foreach (var goOn in new Action[] { () => _scene.Tap(new Vector2(-1000, 1800)), () => Touch(lifted), () => _scene.Press(Key.Enter) })
        {
            Begin(7);
            Overlay.ShowLock(LockType.Black).ShowRaycast(lifted).ShowNextStep();
            _scene.Run(Meant);
            goOn();
            Assert.Equal(2, Lessons.Save.CurStep);
        }
    }

    [Fact]
    public void The_first_words_stand_at_once_where_they_stay()
    {
        Screen.Window = new PlayArea(1280, 720).Window;
        Overlay.ShowDialog(1, "101_1", Direction.Right);
        var said = Assert.Single(Overlay.GetAllInChildren<UIDialogItem>()).Object;
        // One frame lets the words be drawn. The same place a tenth of a second later shows that
        // they don't slide in.
        _scene.Run(GameHost.OffscreenFrame);
        var place = LessonRoom.Seen(said);
        _scene.Run(0.1);
        Assert.Equal(place, LessonRoom.Seen(said));
    }

    Action Note(string what) => () => _told.Add(what);

    /// <summary>
    /// Writes lesson and step 1 straight into the save, past the manager, so a lesson can be set
    /// that its own conditions would refuse.
    /// </summary>
    static void Begin(int lesson) => (Lessons.Save.CurTut, Lessons.Save.CurStep) = (lesson, 1);

    void Touch(SceneObject o)
    {
        // Laid out first, because the centre is read from the rectangle, which may not be reckoned
        // yet for something just added. The tap then goes through the scene, so locks have their
        // say.
        o.Rect.LayOut();
        _scene.Tap(o.Rect.ToWorld(o.Rect.Rect.Center));
    }
}

sealed class Tapped : Component, IClickable
{
    /// <summary>
    /// Must be set when the component is made; a click would fail on null.
    /// </summary>
    internal Action Call = null!;

    public void OnClick(Pointer pointer) => Call();
}
