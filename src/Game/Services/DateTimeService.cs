using System.Globalization;
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>The time, which turning the machine's clock doesn't change.</summary>
public interface IDateTimeService : IService
{
    DateTime Now { get; }
    DateTime NowUtc { get; }
}

/// <summary>
/// Counts on by itself from where the last run ended, as long as the machine wasn't restarted, so that turning its clock
/// changes nothing. After a restart the machine's clock is believed, unless it has lost its battery. The game server is asked once a run, if one is named.
/// </summary>
sealed class DateTimeService : Service, IDateTimeService
{
    const string Entry = "Clock", Pattern = "ddd, dd MMM yyyy HH:mm:ss 'GMT'";
    const double RememberEvery = 30;

    /// <summary>Nobody has played before. Clocks without a battery begin far earlier.</summary>
    static readonly DateTime Earliest = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>The time at a moment of the steady clock.</summary>
    DateTime _time;
    double _at;
    /// <summary>How far this run is ahead of the network. No run goes back in time; the next one begins where it should.</summary>
    TimeSpan _ahead;
    double _rememberAt;
    readonly string _boot = SteadyClock.Boot;

    public override int Priority => -1;
    public DateTime NowUtc => Clock.UtcNow;
    public DateTime Now => Clock.UtcNow.ToLocalTime();

    public override Task OnInitialize(IArchitecture architecture)
    {
        // Whoever plays with a clock of their own keeps it.
        if (Clock.Source.IsSet) return Task.CompletedTask;
        Log.Info($"System time: {DateTime.Now}");
        Set(FirstGuess());
        Clock.Source.Value = Read;
        GameLoop.Current.FrameEnded += Remember;
        if (App.IsOnline && GameServerSettings.Instance.IsNamed) _ = RequestNetworkTime();
        return Task.CompletedTask;
    }

    async Task RequestNetworkTime()
    {
        try
        {
            using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(10) };
            var server = GameServerSettings.Instance.Address.TrimEnd('/') + "/api/v1/tool/health/1";
            // The first question of a run takes longer to put than a frame.
            using var reply = await Task.Run(() => client.GetAsync(server, HttpCompletionOption.ResponseHeadersRead));
            if (!reply.IsSuccessStatusCode || !reply.Headers.NonValidated.TryGetValues("Date", out var date)) return;
            if (!DateTime.TryParseExact(date.ToString(), Pattern, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)) return;
            _ahead = Read() - time;
            if (_ahead < TimeSpan.Zero)
            {
                _ahead = TimeSpan.Zero;
                Set(time);
            }
            Log.Info($"Network Time: {time}");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            Log.Warning($"Request network time failed with exception: {error.Message}");
        }
    }

    DateTime Read() => _time.AddSeconds(SteadyClock.Seconds - _at);

    void Set(DateTime time) => (_time, _at) = (time, SteadyClock.Seconds);

    DateTime FirstGuess()
    {
        if (Preferences.Shared.GetText(Entry).Split(' ') is not [var boot, var time, var count, ..]) return Believe(DateTime.UtcNow, default);
        if (!long.TryParse(time, out var ticks) || !double.TryParse(count, out var at)) return Believe(DateTime.UtcNow, default);
        var last = new DateTime(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);
        return boot == _boot && boot.Length > 0 ? last.AddSeconds(SteadyClock.Seconds - at) : Believe(DateTime.UtcNow, last);
    }

    /// <summary>
    /// A clock without a battery begins long ago, until somebody sets it. Believed, it would end whatever runs for days as soon
    /// as it is right again; so the game goes on where it was left.
    /// </summary>
    internal static DateTime Believe(DateTime clock, DateTime last) => clock >= Earliest ? clock : last > Earliest ? last : Earliest;

    /// <summary>Now and then, so that no later run begins before this one has ended.</summary>
    void Remember()
    {
        var seconds = SteadyClock.Seconds;
        if (seconds < _rememberAt && !GameLoop.Current.IsQuitting) return;
        _rememberAt = seconds + RememberEvery;
        Preferences.Shared.SetText(Entry, FormattableString.Invariant($"{_boot} {(Read() - _ahead).Ticks} {seconds:R}"));
    }
}
