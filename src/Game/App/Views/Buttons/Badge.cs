namespace Brindlemoor.Game;

/// <summary>
/// A kind of red dot: what it asks, and what can change the answer. A question about one thing is handed that thing.
/// </summary>
public sealed record Badge(Func<object?, bool> Question, params Badge.Ear[] Changes)
{
    /// <summary>How the entries begin that keep what the player has looked at.</summary>
    public const string Entries = "Dot.";

    /// <summary>What is wrong bears one. A plain dot says that something good waits.</summary>
    public string? Sign { get; init; }
    /// <summary>It is nice to find, but nobody is called for it from farther away.</summary>
    public bool IsSmall { get; init; }
    /// <summary>Goes on calling whoever has only seen it: each minute costs something, or a gift waits for him.</summary>
    public bool Stays { get; init; }

    /// <summary>
    /// For what comes again every few hours: the entry that keeps the day on which the player last went there. It calls him once a
    /// day, or he would stop looking at dots.
    /// </summary>
    public string? LookedAt { get; init; }
    /// <summary>What calls also whoever was there today, and before other dots.</summary>
    public Func<bool>? Insists { get; init; }
    public bool IsLookedAt => LookedAt is { } entry && Preferences.Shared.GetInt(entry) == Today && Insists?.Invoke() != true;

    /// <summary>The number of the day, which ends for everybody at once.</summary>
    public static int Today => DateOnly.FromDateTime(DateTimeManager.NowUtc).DayNumber;

    /// <summary>Another game begins, in which nobody has looked at anything.</summary>
    public static void ForgetAll()
    {
        foreach (var entry in Preferences.Shared.Keys(Entries)) Preferences.Shared.Delete(entry);
    }

    public void Look()
    {
        if (LookedAt is { } entry) Preferences.Shared.SetInt(entry, Today);
    }

    /// <summary>Listens to one change and asks again when it comes.</summary>
    public delegate void Ear(Hearing ears, Action ask);

    public static Ear On(EventID id) => (ears, ask) => ears.Hear(id, ask);

    /// <summary>Only when what the change brings along matters.</summary>
    public static Ear On<T>(EventID id, Predicate<T> matters) => (ears, ask) => ears.Hear<T>(id, what =>
    {
        if (matters(what)) ask();
    });

    /// <summary>A typed event by its name.</summary>
    public static Ear On(string name) => (ears, ask) => ears.Hear(Assets.Get<Event>(name), ask);
    public static Ear On<T>(string name) => (ears, ask) => ears.Hear((ISignal)Assets.Get<Event<T>>(name), ask);

    /// <summary>For what no event tells.</summary>
    public static Ear Every(float seconds) => (ears, ask) =>
    {
        var tick = new TickData(Segment.Update, seconds) { Action = ask };
        ears.Begin(tick, ask, tick.Register, tick.UnRegister);
    };
}

/// <summary>Shows a kind of badge.</summary>
public sealed class UIBadge(Badge kind) : UINoti
{
    internal object? _about;

    public Badge Kind => kind;

    public override bool HasNoti() => !kind.IsLookedAt && kind.Question(_about);

    /// <summary>What it is about from now on.</summary>
    public void Set(object? about)
    {
        _about = about;
        if (IsActiveAndEnabled) UpdateNoti();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (kind.LookedAt is null) return;
        foreach (var button in Object.GetAllInChildren<Button>())
            button.Clicked += () =>
            {
                kind.Look();
                UpdateNoti();
            };
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var hear in kind.Changes) hear(Ears, UpdateNoti);
        // What was looked at yesterday may call again.
        Badge.On("evtNextDay")(Ears, UpdateNoti);
        // There may be another way to what it calls for.
        if (kind.LookedAt is not null) Badge.On<UIView>("evtHideView")(Ears, UpdateNoti);
    }
}
