using System.Globalization;
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>The time, which turning the machine's clock doesn't change.</summary>
public interface IDateTimeService : IService
{
    DateTime Now { get; }
    DateTime NowUtc { get; }
}

/// <summary>Who is asked for the time. Without an address nobody is.</summary>
public sealed class DateTimeServiceSettings : ServiceSettingsSingleton<DateTimeServiceSettings>
{
    public string NetworkServer { get; set; } = "";
}

/// <summary>
/// Asks the network for the time once a run and counts on by itself. Until the answer comes, and without one, the time is
/// the machine's, corrected by what was learned in earlier runs and never before it.
/// </summary>
sealed class DateTimeService : Service, IDateTimeService
{
    const string Entry = "Clock", Pattern = "ddd, dd MMM yyyy HH:mm:ss 'GMT'";
    const double RememberEvery = 30;

    /// <summary>The time at a moment of the steady clock.</summary>
    DateTime _time;
    double _at;
    /// <summary>How far the machine's clock is behind.</summary>
    double _offset;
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
        if (App.IsOnline && DateTimeServiceSettings.Instance.NetworkServer.Length > 0) _ = RequestNetworkTime();
        return Task.CompletedTask;
    }

    async Task RequestNetworkTime()
    {
        try
        {
            using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(10) };
            var server = DateTimeServiceSettings.Instance.NetworkServer;
            // The first question of a run takes longer to put than a frame.
            using var reply = await Task.Run(() => client.GetAsync(server, HttpCompletionOption.ResponseHeadersRead));
            if (!reply.IsSuccessStatusCode || !reply.Headers.NonValidated.TryGetValues("Date", out var date)) return;
            if (!DateTime.TryParseExact(date.ToString(), Pattern, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)) return;
            Set(time);
            _offset = (time - DateTime.UtcNow).TotalSeconds;
            Log.Info($"Network Time: {time}");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            Log.Error($"Request network time failed with exception: {error.Message}");
        }
    }

    DateTime Read() => _time.AddSeconds(SteadyClock.Seconds - _at);

    void Set(DateTime time) => (_time, _at) = (time, SteadyClock.Seconds);

    /// <summary>Since the same start of the machine its own count is exact. After another one its clock has to do.</summary>
    DateTime FirstGuess()
    {
        var parts = Preferences.Shared.GetText(Entry).Split(' ');
        if (parts.Length != 4 || !long.TryParse(parts[1], out var ticks) || !double.TryParse(parts[2], out var at) || !double.TryParse(parts[3], out _offset)) return DateTime.UtcNow;
        var seen = new DateTime(Math.Clamp(ticks, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc);
        if (parts[0] == _boot && _boot.Length > 0) return seen.AddSeconds(SteadyClock.Seconds - at);
        var guess = DateTime.UtcNow.AddSeconds(_offset);
        return guess > seen ? guess : seen;
    }

    /// <summary>Now and then, so that no later run begins before this one has ended.</summary>
    void Remember()
    {
        var seconds = SteadyClock.Seconds;
        if (seconds < _rememberAt && !GameLoop.Current.IsQuitting) return;
        _rememberAt = seconds + RememberEvery;
        Preferences.Shared.SetText(Entry, FormattableString.Invariant($"{_boot} {Read().Ticks} {seconds:R} {_offset:R}"));
    }
}
