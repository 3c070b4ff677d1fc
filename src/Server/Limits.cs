namespace Brindlemoor.Server;

/// <summary>Keeps one caller from taking the server from all others, and anybody from trying passwords without end.</summary>
sealed class Limits(ServerOptions options)
{
    const int MostRemembered = 10_000, FreeTries = 5;
    static readonly TimeSpan FirstWait = TimeSpan.FromMinutes(1), LongestWait = TimeSpan.FromHours(1);

    readonly record struct Counted(DateTime Since, int Count);

    readonly Lock _gate = new();
    readonly Dictionary<string, Counted> _requests = [], _logins = [], _wrong = [];

    /// <summary>Counts a question, and apart from that those that may make an account or have a password tried, which takes long.</summary>
    public void Count(string? from, bool isLogin)
    {
        if (from is null) return;
        lock (_gate)
        {
            Count(_requests, from, TimeSpan.FromMinutes(1), options.RequestsPerMinute);
            if (isLogin) Count(_logins, from, TimeSpan.FromHours(1), options.AccountsPerHour);
        }
    }

    /// <summary>
    /// After some wrong passwords each next one has to wait longer. One counts as wrong until it has proved right, or somebody
    /// would send a thousand at once.
    /// </summary>
    public void Try(string name)
    {
        lock (_gate)
        {
            var wrong = _wrong.GetValueOrDefault(name);
            if (wrong.Count >= FreeTries && options.Clock() - wrong.Since < WaitAfter(wrong.Count)) throw new Refusal(Refusal.TooMany);
            MakeRoom(_wrong);
            _wrong[name] = new(options.Clock(), wrong.Count + 1);
        }
    }

    public void WasRight(string name)
    {
        lock (_gate) _wrong.Remove(name);
    }

    static TimeSpan WaitAfter(int tries) => TimeSpan.FromTicks(Math.Min(LongestWait.Ticks, FirstWait.Ticks << Math.Min(tries - FreeTries, 10)));

    void Count(Dictionary<string, Counted> counts, string from, TimeSpan span, int most)
    {
        var now = options.Clock();
        if (!counts.TryGetValue(from, out var counted) || now - counted.Since >= span || now < counted.Since)
        {
            MakeRoom(counts);
            counted = new(now, 0);
        }
        if (counted.Count >= most) throw new Refusal(Refusal.TooMany);
        counts[from] = counted with { Count = counted.Count + 1 };
    }

    static void MakeRoom(Dictionary<string, Counted> counts)
    {
        if (counts.Count < MostRemembered) return;
        foreach (var old in counts.OrderBy(entry => entry.Value.Since).Take(MostRemembered / 2).ToArray()) counts.Remove(old.Key);
    }
}
