/*
 * Drives a GameLoop with frames of fixed length and checks when tasks, awaited waits and calendar
 * appointments run. Count makes the repeating task: it steps, then yields the same wait, until it
 * is stopped or its step throws. Start runs the first step at once, so the expected counts include
 * it or offset it. Appointments follow Clock and not the length of the frames, so their tests
 * replace its source and move the moment by hand.
 */
namespace Brindlemoor.Engine.Tests.Timing;

/// <summary>Tasks, waits and appointments, each on its own clock.</summary>
[Collection("Game")]
public sealed class SchedulerTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    void Run(int frames)
    {
        for (var i = 0; i < frames; i++) _loop.Frame(0.05);
    }

    static IEnumerator<Wait> Count(Action step, Wait wait)
    {
        while (true)
        {
            step();
            yield return wait;
        }
    }

    /// <summary>Steps within 20 frames of 0.05 s, the first inside the start.</summary>
    [Theory]
    [InlineData(Segment.Update, 0, 1, 21), InlineData(Segment.Update, 0.1f, 1, 11), InlineData(Segment.Update, 0.1f, 0, 1)]
    [InlineData(Segment.LateUpdate, 0, 1, 21), InlineData(Segment.FixedUpdate, 0, 1, 51), InlineData(Segment.FixedUpdate, 0, 2, 101)]
    [InlineData(Segment.SlowUpdate, 0, 1, 11), InlineData(Segment.RealtimeUpdate, 0.1f, 0, 11)]
    public void Each_segment_has_its_own_pace(Segment segment, float wait, float scale, int expected)
    {
        var steps = 0;
        Time.Scale = scale;
        Scheduler.Shared.Start(Count(() => steps++, Wait.For(wait)), segment);
        Run(20);
        // 20 frames make 1 s: 1 + 20 steps without a wait, 1 + 10 with 0.1 s, and the first alone
        // when scale 0 stops the clock. Fixed steps come 50 to a second and double at scale 2,
        // slow ones come 10, and real time ignores the scale. One step fewer is allowed for
        // rounding.
        Assert.InRange(steps, expected - 1, expected);
    }

    /// <summary>Steps within 100 frames of 0.03 s. Frames that are too long for the steps make one each.</summary>
    [Theory]
    [InlineData(0.04f, 75), InlineData(0.05f, 60), InlineData(0.01f, 100)]
    public void What_repeats_keeps_its_pace_whatever_the_frames(float wait, int expected)
    {
        _loop.Frame(0.03);
        // Counting from -1 leaves out the step inside Start.
        var steps = -1;
        Scheduler.Shared.Start(Count(() => steps++, Wait.Every(wait)));
        for (var i = 0; i < 100; i++) _loop.Frame(0.03);
        // 3 s / 0.04 s = 75. If each wait began at the frame that ended the last, a step would
        // take two frames and only 50 would fit. At 0.01 s 300 would be due, but one per frame
        // makes 100.
        Assert.InRange(steps, expected - 1, expected);
    }

    [Fact]
    public void A_task_ends_by_itself_by_its_handle_or_by_its_error()
    {
        var heard = new List<string>();
        var errors = new List<string>();
        using var log = Log.Listen(line => errors.Add(line.Text));
        // The first step of "own" runs inside Start, before the handle is assigned, so its first
        // Stop meets a default handle and has no effect.
        TaskHandle own = default;
        var failing = Scheduler.Shared.Start(Count(() =>
        {
            heard.Add("failing");
            if (heard.Count > 2) throw new InvalidOperationException("On purpose.");
        }, Wait.Step));
        own = Scheduler.Shared.Start(Count(() =>
        {
            heard.Add("own");
            own.Stop();
        }, Wait.Step));
        var last = Scheduler.Shared.Start(Count(() => heard.Add("last"), Wait.Step));
        Assert.True(failing.IsRunning && own.IsRunning && last.IsRunning);
        Run(2);
        // Three names come from the starts and three from the first frame, in which "failing"
        // throws and "own" stops itself; the second frame has only "last".
        Assert.Equal("failing own last failing own last last", string.Join(' ', heard));
        Assert.False(failing.IsRunning || own.IsRunning);
        Assert.Contains("On purpose.", Assert.Single(errors));
        Scheduler.Shared.StopAll();
        Run(1);
        Assert.False(last.IsRunning);
        Assert.Equal(7, heard.Count);
    }

    [Fact]
    public void Routines_go_on_in_the_frame_that_they_wait_for_and_end_quietly_when_cancelled()
    {
        var heard = new List<string>();
        var errors = new List<string>();
        using var log = Log.Listen(line => errors.Add(line.Text));
        using var cancel = new CancellationTokenSource();
        // An async void hands its exceptions to the synchronisation context, here the game's. The
        // cancelled wait ends without a log line, the failing routine with one.
        async void Wait(string name, Task waited)
        {
            await waited;
            heard.Add(name);
        }
        async void Fail()
        {
            await Waits.Frames(1);
            throw new InvalidOperationException("On purpose.");
        }
        // From its first frame on the thread is the game's.
        Run(1);
        Wait("seconds", Waits.Seconds(0.1));
        Wait("cancelled", Waits.Frames(1, cancel.Token));
        Wait("thread", Task.Run(() => { }));
        Fail();
        cancel.Cancel();
        Run(1);
        Assert.DoesNotContain("seconds", heard);
        Run(2);
        // A pool thread finishes in its own time, so frames go on until both names are there, for
        // 10 s at most. Their order is open, hence the sorting below.
        SpinWait.SpinUntil(() =>
        {
            Run(1);
            return heard.Count == 2;
        }, 10_000);
        Assert.Equal(["seconds", "thread"], heard.Order());
        Assert.Contains("On purpose.", Assert.Single(errors));
    }

    [Fact]
    public void An_appointment_is_kept_however_the_clock_got_there()
    {
        var now = new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        // The lambda reads the variable, so giving it a new value moves the clock.
        Clock.Source.Value = () => now;
        var heard = new List<string>();
        Calendar.AtMoment(now.AddDays(30), () => heard.Add("month"));
        Calendar.AtMoment(now.AddDays(3), () => heard.Add("days"));
        var cancelled = Calendar.AtMoment(now.AddDays(4), () => heard.Add("cancelled"));
        Calendar.AtMoment(now.AddDays(3), () => throw new InvalidOperationException("On purpose."));
        cancelled.Cancel();
        Assert.Equal(3, Calendar.Count);
        Run(1);
        Assert.Empty(heard);
        // The jump passes both moments at once; the earlier still runs first, though booked later,
        // and the appointment that throws doesn't keep "month" from running.
        now = now.AddDays(40);
        Run(1);
        Assert.Equal(["days", "month"], heard);
    }

    [Fact]
    public void Appointments_at_one_moment_are_kept_in_the_order_of_booking()
    {
        var now = new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        Clock.Source.Value = () => now;
        var heard = "";
        Calendar.AtMoment(now.AddHours(1), () => heard += "first ");
        // Equal moments give no order by themselves, so the booking has to decide.
        foreach (var name in "abcd") Calendar.AtMoment(now.AddDays(1), () => heard += name);
        now = now.AddDays(2);
        Run(1);
        Assert.Equal("first abcd", heard);
    }
}
