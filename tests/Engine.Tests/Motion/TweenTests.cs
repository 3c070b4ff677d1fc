/*
 * Checks the tween engine: values over time, delays, loops, kills, awaiting and sequences. Each
 * test starts tweens on one object or on a plain value, lets the game run in frames of 0.05
 * seconds, and compares the places, values or calls that follow. Frame length and durations are
 * chosen so that tweens end on a frame or are caught halfway, which makes linear results easy to
 * work out by hand. The engine's state is static, so each test has its own game and disposes of
 * it.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Motion;

[Collection("Game")]
public sealed class TweenTests : IDisposable
{
    const float Step = 0.05f;
    readonly GameLoop _game = new();
    /// <summary>
    /// Fields are set in the order in which they stand, so the game exists before the object joins
    /// its scene.
    /// </summary>
    readonly SceneObject _object = Scenes.Active.Add(new SceneObject("thing"));

    public void Dispose() => _game.Dispose();

    Transform Place => _object.Transform;

    void Run(double seconds)
    {
        // 0.05f is not exactly a twentieth, so the quotient is rounded to whole frames: 0.15
        // seconds are 3.
        for (var i = 0; i < Math.Round(seconds / Step); i++) _game.Frame(Step);
    }

    [Fact]
    public void A_value_is_told_every_frame_and_last_its_exact_end()
    {
        var seen = new List<float>();
        Tweens.Value(0.1f, 0.7f, 0.2f, seen.Add).SetEase(Ease.Linear);
        Run(0.5);
        // 0.2 seconds are 4 frames with 0.25, 0.4, 0.55 and 0.7. The other 6 frames tell nothing
        // more.
        Assert.Equal(4, seen.Count);
        Assert.Equal(0.4f, seen[1], 3);
        Assert.Equal(0.7f, seen[^1]);

        seen.Clear();
        // A value that does not change is still told in each frame.
        Tweens.Value(3f, 3f, 0.2f, seen.Add);
        Run(0.5);
        Assert.Equal([3, 3, 3, 3], seen);
    }

    [Fact]
    public void At_twice_the_pace_all_of_it_takes_half_the_time_also_inside_a_sequence()
    {
        var (value, calls) = (0f, 0);
        // The inner sequence lasts 0.8 seconds, or 0.4 at pace 2. After 0.3 seconds it stands at
        // 0.6, where the value is 0.2 into its 0.4 and so at 0.5.
        var quick = Tweens.Sequence(_object).Insert(0.4f, Tweens.Value(0f, 1f, 0.4f, now => value = now).SetEase(Ease.Linear)).SetPace(2);
        Tweens.Sequence(_object).Append(quick).AppendCall(() => calls++);
        Run(0.3);
        Assert.Equal((0.5f, 0), (MathF.Round(value, 3), calls));
        Run(0.15);
        Assert.Equal((1f, 1), (value, calls));
    }

    [Fact]
    public void The_frame_in_which_it_starts_shows_its_start()
    {
        var first = -1f;
        Tweens.Wait(0).OnComplete(() => Tweens.Value(0f, 1f, 0.1f, v => first = v));
        // Both values begin in the middle of this frame, one from a finished tween and one from
        // the calendar. The calendar's is told last, and reads 5 because it is not moved on in the
        // frame that starts it.
        Calendar.AtMoment(Clock.UtcNow, () => Tweens.Value(5f, 6f, 0.1f, v => first = v));
        _game.Frame(Step);
        Assert.Equal(5, first);
    }

    [Fact]
    public void Large_amounts_keep_their_precision()
    {
        var last = 0.0;
        // At this size a float could hold only multiples of 8192, so the amount has to stay a
        // double throughout.
        Tweens.Value(0, 123_456_789_012.25, 0.1f, (double v) => last = v);
        Run(0.1);
        Assert.Equal(123_456_789_012.25, last);
    }

    [Fact]
    public void It_starts_from_where_its_delay_leaves_it()
    {
        Place.TweenPositionX(10, 0.1f).SetDelay(0.2f).SetEase(Ease.Linear);
        Run(0.1);
        // Moved during the delay, the object starts from 4, not 0. After 0.25 seconds it is
        // halfway from there to 10, at 7, and its y is left alone.
        Place.Position = new Vector3(4, 1, 0);
        Run(0.15);
        Assert.Equal(7, Place.Position.X, 3);
        Run(0.05);
        Assert.Equal(new Vector3(10, 1, 0), Place.Position);
    }

    [Fact]
    public void Without_length_it_still_honours_its_delay()
    {
        // With no length the whole move happens at once, but not before the delay is over.
        Place.TweenPositionX(10, 0).SetDelay(0.2f);
        Run(0.1);
        Assert.Equal(0, Place.Position.X);
        Run(0.1);
        Assert.Equal(10, Place.Position.X);
    }

    [Theory]
    [InlineData(350, 10, 360)]
    [InlineData(10, 350, 0)]
    [InlineData(0, 90, 45)]
    public void Turns_take_the_shorter_way(float from, float to, float halfWay)
    {
        Place.LocalAngle = from;
        Place.TweenTurn(to, 0.2f).SetEase(Ease.Linear);
        Run(0.1);
        // From 350 to 10 is 20 degrees across 360, so the middle is 360; from 10 to 350 it leads
        // back through 0.
        Assert.Equal(halfWay, Place.LocalAngle, 2);
        Run(0.1);
        // The end is set as it was given: 10, not 370.
        Assert.Equal(to, Place.LocalAngle);
    }

    [Fact]
    public void Real_time_runs_on_while_the_game_stands()
    {
        Time.Scale = 0;
        Place.TweenPositionX(1, 0.1f);
        // With the game's time at a standstill, only this tween moves on.
        Place.TweenPositionY(1, 0.1f).SetRealTime();
        Run(0.1);
        Assert.Equal(new Vector3(0, 1, 0), Place.Position);
    }

    [Fact]
    public void Speed_decides_the_time()
    {
        // The 10 is a speed here, not a time. The way to (3, 4) is 5 long and takes 0.5 seconds.
        var tween = Place.TweenPosition(new Vector2(3, 4), 10).SetBySpeed();
        Run(0.45);
        Assert.True(tween.IsRunning);
        Run(0.05);
        Assert.False(tween.IsRunning);
    }

    [Fact]
    public void Loops_start_anew_or_go_there_and_back()
    {
        var again = new List<float>();
        var back = new List<float>();
        Tweens.Value(0f, 1f, 0.1f, again.Add).SetEase(Ease.Linear).SetLoops(2);
        Tweens.Value(0f, 1f, 0.1f, back.Add).SetEase(Ease.Linear).SetLoops(-1, yoyo: true);
        Run(0.2);
        // The second frame falls on the seam between two passes and shows the start of the new
        // one, 0, where the yoyo shows its turning point, 1.
        Assert.Equal([0.5f, 0, 0.5f, 1], again.Select(v => MathF.Round(v, 3)));
        Assert.Equal([0.5f, 1, 0.5f, 0], back.Select(v => MathF.Round(v, 3)));
    }

    [Fact]
    public void Killing_tells_nobody_unless_it_completes()
    {
        var told = 0;
        var killed = Place.TweenPositionX(10, 1).OnComplete(() => told++);
        killed.Kill();
        Assert.Equal((0, 0f), (told, Place.Position.X));
        // No frame runs in this test: completing puts the object at its end and calls back within
        // Kill itself.
        Place.TweenPositionX(10, 1).OnComplete(() => told++).Kill(complete: true);
        Assert.Equal((1, 10f), (told, Place.Position.X));
    }

    [Fact]
    public void One_that_is_killed_as_it_starts_moves_nothing()
    {
        var tween = Place.TweenPositionX(10, 1);
        // The kill comes from within the tween's own first frame, before it has moved anything.
        tween.OnStart(() => tween.Kill());
        Run(Step);
        Assert.Equal(0, Place.Position.X);
    }

    [Fact]
    public void Killing_by_target_spares_the_others()
    {
        var other = Scenes.Active.Add(new SceneObject());
        var (mine, theirs) = (Place.TweenScale(2, 1), other.Transform.TweenScale(2, 1));
        // The object is given here although the tween was started from its transform; both count
        // as the same target.
        Tweens.Kill(_object);
        Assert.Equal((false, true), (mine.IsRunning, theirs.IsRunning));
        Tweens.KillAll();
        Assert.False(theirs.IsRunning);
    }

    [Fact]
    public void A_destroyed_target_ends_it_silently()
    {
        var told = false;
        var tween = Place.TweenPositionX(10, 0.1f).OnComplete(() => told = true);
        // A plain value has no target, so SetOwner ties its life to the object.
        var bound = Tweens.Value(0f, 1f, 0.1f, _ => { }).SetOwner(_object).OnComplete(() => told = true);
        _object.Destroy();
        Run(0.2);
        Assert.Equal((false, false, false), (told, tween.IsRunning, bound.IsRunning));
    }

    [Fact]
    public void An_object_from_the_pool_has_no_tweens_of_its_last_life()
    {
        var template = new Template("", () => new SceneObject("bullet") { Children = { new SceneObject("tail") } });
        var clone = Pool.Shared.Spawn(template);
        // The tween belongs to a child, so giving back the clone must end the tweens of its
        // children too. The pool then hands out the same object again, on which an old tween would
        // still show.
        clone.Children[0].Transform.TweenPositionX(5, 1);
        Pool.Shared.Despawn(clone);
        Assert.Same(clone, Pool.Shared.Spawn(template));
        Run(1);
        Assert.Equal(0, clone.Children[0].Transform.LocalPosition.X);
    }

    [Fact]
    public void Awaiting_code_goes_on_after_the_end_and_after_a_kill()
    {
        var results = new List<(bool, long)>();
        // Notes whether the tween ran to its end, and the frame in which the waiting code went on.
        async void Await(Tween tween) => results.Add((await tween, Time.Frame));
        Await(Tweens.Wait(0.1f));
        var killed = Tweens.Wait(10);
        Await(killed);
        Run(0.1);
        Assert.Equal([(true, 2)], results);
        killed.Kill();
        Run(Step);
        // The kill came after frame 2, and the waiting code goes on in the next frame with false.
        Assert.Equal((false, 3), results[1]);
    }

    [Fact]
    public void An_error_ends_only_its_own_tween()
    {
        // Throws at its first value. The other tween must still arrive.
        Tweens.Value(0f, 1f, 1, _ => throw new InvalidOperationException("told on purpose"));
        Place.TweenPositionX(1, 0.1f);
        Run(0.1);
        Assert.Equal(1, Place.Position.X);
    }

    [Fact]
    public void A_sequence_keeps_order_and_time()
    {
        var told = new List<string>();
        // Laid out in time: x goes to 10 until 0.1 while y joins it until 0.05, then comes a wait
        // until 0.2, and x goes back until 0.3. InsertCall counts from the beginning, so its 0.15
        // falls into the wait, where x is 10.
        Tweens.Sequence()
            .AppendCall(() => told.Add($"begin {Place.Position.X}"))
            .Append(Place.TweenPositionX(10, 0.1f).SetEase(Ease.Linear))
            .Join(Place.TweenPositionY(5, 0.05f))
            .AppendWait(0.1f)
            .Append(Place.TweenPositionX(0, 0.1f).SetEase(Ease.Linear))
            .InsertCall(0.15f, () => told.Add($"middle {Place.Position.X}"))
            .OnComplete(() => told.Add($"end {Place.Position.X}"));
        Run(0.05);
        Assert.Equal(new Vector3(5, 5, 0), Place.Position);
        Run(0.2);
        Assert.Equal(5, Place.Position.X, 3);
        Run(0.05);
        Assert.Equal(["begin 0", "middle 10", "end 0"], told);
    }

    [Fact]
    public void What_is_in_a_sequence_ends_with_it()
    {
        var (now, later) = (Place.TweenPositionX(10, 1), Tweens.Wait(1));
        // Begins as true, so that false can only come from the awaited tween.
        var arrived = true;
        async void Await() => arrived = await later;
        Await();
        var all = Tweens.Sequence().Append(now).Append(later);
        // The first tween lasts a second, so the second has not had its turn when the sequence is
        // killed. It must end all the same, and whoever awaits it must be told.
        Run(0.5);
        all.Kill();
        Run(Step);
        Assert.Equal((false, false, false), (now.IsRunning, later.IsRunning, arrived));
    }

    [Fact]
    public void A_looping_sequence_begins_each_pass_where_it_first_began()
    {
        var calls = 0;
        var hop = Tweens.Sequence(_object)
            .Append(Place.TweenPositionY(10, 0.1f).SetEase(Ease.Linear))
            .Append(Place.TweenPositionY(5, 0.1f).SetEase(Ease.Linear))
            .AppendCall(() => calls++)
            .SetLoops(-1);
        Run(0.4);
        Assert.Equal(2, calls);
        // After two passes of 0.2 seconds the object is back at the start of the third, not at the
        // 5 where a pass ends.
        Assert.Equal(0, Place.Position.Y, 3);
        _game.Frame(Step);
        // Halfway from 0 to 10. A pass that began at 5 would stand at 7.5.
        Assert.Equal(5, Place.Position.Y, 3);
        Assert.True(hop.IsRunning);
    }

    [Fact]
    public void A_sequence_can_run_there_and_back()
    {
        Tweens.Sequence()
            .Append(Place.TweenPositionY(10, 0.1f).SetEase(Ease.Linear))
            .Append(Place.TweenPositionX(10, 0.1f).SetEase(Ease.Linear))
            .SetLoops(3, yoyo: true);
        Run(0.25);
        // A pass takes 0.2 seconds. At 0.25 the way back has begun with the last tween in reverse:
        // x is at 5 and y still at 10.
        Assert.Equal((5f, 10f), (MathF.Round(Place.Position.X, 3), Place.Position.Y));
        Run(0.1);
        Assert.Equal((0f, 5f), (Place.Position.X, MathF.Round(Place.Position.Y, 3)));
        Run(0.3);
        // The third pass runs forward again, so the sequence rests at its far end.
        Assert.Equal(new Vector3(10, 10, 0), Place.Position);
    }

    [Fact]
    public void A_jump_rises_in_between_and_lands_exactly()
    {
        Place.TweenJump(new Vector3(8, 0, 0), 3, 2, 0.4f).SetEase(Ease.Linear);
        Run(0.1);
        // Two jumps share 0.4 seconds and a way of 8. After 0.1 the first is at its top, 3 high
        // and 2 along; at 0.2 the object touches the ground between them.
        Assert.Equal(new Vector3(2, 3, 0), Place.LocalPosition);
        Run(0.1);
        Assert.Equal(0, Place.LocalPosition.Y, 3);
        Run(0.2);
        Assert.Equal(new Vector3(8, 0, 0), Place.LocalPosition);
    }

    [Fact]
    public void A_shake_ends_where_it_began()
    {
        Place.Position = new Vector3(7, 7, 0);
        Place.TweenShake(new Vector2(1, 1), 0.3f);
        Run(0.1);
        Assert.NotEqual(new Vector3(7, 7, 0), Place.Position);
        // A shake of (1, 1) reaches at most about 1.41 from its middle.
        Assert.True((Place.Position - new Vector3(7, 7, 0)).Length() < 1.5f);
        Run(0.3);
        // Compared without tolerance: the start is restored exactly, not nearly.
        Assert.Equal(new Vector3(7, 7, 0), Place.Position);
    }

    [Fact]
    public void Every_ease_runs_smoothly_from_nothing_to_all()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (ease.At(0), ease.At(1)));
            for (var i = 0; i < 1000; i++)
                Assert.True(MathF.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)) < 0.05f, $"{ease} jumps at {i}.");
        }
        // The back eases pass beyond 0 and 1 on purpose, so a result may lie outside that range.
        Assert.True(Ease.OutBack.At(0.6f) > 1 && Ease.InBack.At(0.4f) < 0 && Ease.InQuad.At(0.5f) == 0.25f);
    }

    [Fact]
    public void Running_allocates_nothing()
    {
        // Runs for 1000 seconds and so never ends here, while the two others pass the ends of
        // their loops many times during the measured 5.
        Place.TweenPosition(new Vector3(1, 2, 3), 1000);
        Place.TweenTurn(90, 0.3f).SetLoops(-1, yoyo: true);
        Tweens.Sequence().Append(Place.TweenScale(2, 0.1f)).AppendCall(() => { }).SetLoops(-1);
        // The first second takes in what is allocated at the start and is not measured.
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(5);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
