/*
 * Checks how the architecture starts its services and which time the game's clock believes. Each
 * test has a folder and a loop of its own, and frames pass only when the test calls the loop.
 * Architecture.Instance and Ready are static, so the tests share them and rely on the collection
 * to keep them from running side by side.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class ArchitectureTests : IDisposable
{
    readonly TempFolder _folder = new();
    readonly GameLoop _loop = new();

    public ArchitectureTests() => Prepare();

    void Prepare()
    {
        App.DataFolder = _folder.Path;
        App.IsOnline = false;
    }

    public void Dispose()
    {
        _loop.Dispose();
        _folder.Dispose();
    }

    interface IFirst : IService;
    interface ISecond : IService;
    interface IThird : IService;

    /// <summary>
    /// Names stand in the order in which the services got to the end of OnInitialize.
    /// </summary>
    static readonly List<string> Ready = [];

    sealed class Slow : Service, IFirst
    {
        public override async Task OnInitialize(IArchitecture architecture)
        {
            await Waits.Frames(3);
            Ready.Add("slow");
        }
    }

    sealed class Broken : Service, ISecond
    {
        /// <summary>
        /// Throws at the call itself instead of returning a failed task, so the start has to catch
        /// both the call and the await.
        /// </summary>
        public override Task OnInitialize(IArchitecture architecture) => throw new InvalidOperationException("no network card");
    }

    sealed class Early : Service, IThird
    {
        [Inject] IFirst? _first = null;

        /// <summary>
        /// Registered last and yet first in Ready: a lower number is started earlier.
        /// </summary>
        public override int Priority => -2;

        public override Task OnInitialize(IArchitecture architecture)
        {
            // Fields are filled before any service is started, so the first service is known here
            // although it hasn't been initialized yet.
            Ready.Add(_first is Slow ? "early, who knows the first" : "early");
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void Services_come_one_after_another_and_a_broken_one_stops_nobody()
    {
        Ready.Clear();
        var architecture = Architecture.Instance;
        architecture.Create<IFirst, Slow>();
        architecture.Create<ISecond, Broken>();
        architecture.Create<IThird, Early>();
        var start = architecture.Initialize();

        // Slow needs three frames and none has passed, so the start can't have ended; the ten that
        // follow are enough.
        Assert.False(architecture.IsInitialized);
        for (var i = 0; i < 10; i++) _loop.Frame(0.02);

        Assert.True(start.IsCompletedSuccessfully && architecture.IsInitialized);
        Assert.Equal(["early, who knows the first", "slow"], Ready);
        // The broken service can still be fetched but stays uninitialized, while the start as a
        // whole succeeds.
        Assert.Equal((true, false), (architecture.GetService<IFirst>()!.Initialized, architecture.GetService<ISecond>()!.Initialized));
        Assert.True(architecture.GetService<IDateTimeService>()!.Initialized);
    }

    /// <summary>Since the machine was started it has counted an hour; what its clock says doesn't matter.</summary>
    [Theory]
    [InlineData(true, 3 * 24 + 1)]
    [InlineData(false, 0)]
    public void The_time_goes_on_by_itself_until_the_machine_is_restarted(bool isSameBoot, int hoursLater)
    {
        var last = DateTime.UtcNow.AddDays(3);
        var boot = isSameBoot ? Platform.SteadyClock.Boot : "another";
        // Boot, ticks and counter are parted by spaces. On the same boot the counter has gone 3600
        // seconds further, so the time is three days and one hour ahead, 73 hours; with another
        // boot the counter says nothing and the machine's clock is taken.
        Preferences.Shared.SetText("Clock", FormattableString.Invariant($"{boot} {last.Ticks} {Platform.SteadyClock.Seconds - 3600:R}"));
        Architecture.Instance.Initialize();
        Assert.InRange(DateTimeManager.NowUtc - DateTime.UtcNow, TimeSpan.FromHours(hoursLater - 0.1), TimeSpan.FromHours(hoursLater + 0.1));
    }

    /// <summary>
    /// A clock at 2000 gives way to the last known time, or to 2020 if that is later. One that is a
    /// single day behind the last known time is kept.
    /// </summary>
    [Theory]
    [InlineData("2000-01-01", "2031-05-08", "2031-05-08")] // without a battery
    [InlineData("2031-05-07", "2031-05-08", "2031-05-07")]
    [InlineData("2032-01-01", "2031-05-08", "2032-01-01")]
    [InlineData("2000-01-01", "0001-01-01", "2020-01-01")] // never played
    public void A_clock_that_has_lost_its_battery_is_not_believed(string clock, string last, string expected) =>
        Assert.Equal(DateTime.Parse(expected), DateTimeService.Believe(DateTime.Parse(clock), DateTime.Parse(last)));
}
