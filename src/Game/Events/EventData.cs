/// <summary>One entry of a schedule: when something begins, how long it goes on and how far it is.</summary>
public abstract class TimedEventData
{
    [Calendar] public DateTime Start;

    /// <summary>Until the next change.</summary>
    public TimeSpan Time => Milestone - DateTimeManager.NowUtc;
    public DateTime End => Start.AddHours(Hours);

    /// <summary>From the start to the end.</summary>
    protected abstract double Hours { get; }
    /// <summary>What the state waits for.</summary>
    protected abstract DateTime Milestone { get; }

    protected T Find<T>(T before, T running, T after, bool includesEnd = false)
    {
        var now = DateTimeManager.NowUtc;
        if (now > End || now == End && !includesEnd) return after;
        return now > Start ? running : before;
    }
}

/// <summary>An event with a side village.</summary>
public sealed class EventData : TimedEventData
{
    public RemoteEventStatus Status;
    public RemoteEventType Type;
    /// <summary>Hours for which the village is open.</summary>
    public int Duration;
    /// <summary>Hours for which it is announced before.</summary>
    public int Ready;
    public int Season;

    public TimeSpan Current => DateTimeManager.NowUtc - Start;
    public DateTime ReadyTime => Start.AddHours(Ready);

    protected override double Hours => Ready + Duration;
    protected override DateTime Milestone => Status switch
    {
        RemoteEventStatus.ComingSoon => Start,
        RemoteEventStatus.Ready => ReadyTime,
        _ => End,
    };

    public void CheckStatus() =>
        Status = Find(RemoteEventStatus.ComingSoon, DateTimeManager.NowUtc > ReadyTime ? RemoteEventStatus.Go : RemoteEventStatus.Ready, RemoteEventStatus.Finish);
}

/// <summary>A season.</summary>
public sealed class BattlePassEventData : TimedEventData
{
    public RemoteBattlePassEventStatus Status;
    public int Id;
    public int Duration;
    public int Season;
    /// <summary>Heroes of the garden who come with it.</summary>
    public List<int> HeroGardenSessionIds = [];

    protected override double Hours => Duration;
    protected override DateTime Milestone => Status == RemoteBattlePassEventStatus.ComingSoon ? Start : End;

    public void CheckStatus() => Status = Find(RemoteBattlePassEventStatus.ComingSoon, RemoteBattlePassEventStatus.Go, RemoteBattlePassEventStatus.Finish);
}

/// <summary>A picture puzzle.</summary>
public sealed class PuzzleEventData : TimedEventData
{
    public RemotePuzzleEventStatus Status;
    public int Id;
    public int Duration;

    protected override double Hours => Duration;
    protected override DateTime Milestone => Status == RemotePuzzleEventStatus.ComingSoon ? Start : End;

    public void CheckStatus() => Status = Find(RemotePuzzleEventStatus.ComingSoon, RemotePuzzleEventStatus.Go, RemotePuzzleEventStatus.Finish);
}

/// <summary>An event of special offers.</summary>
public sealed class SpecialEventData : TimedEventData
{
    public RemoteSpecialEventStatus Status;
    public RemoteSpecialEventType Type;
    public int Duration;

    protected override double Hours => Duration;
    protected override DateTime Milestone => Status == RemoteSpecialEventStatus.ComingSoon ? Start : End;

    public void CheckStatus() => Status = Find(RemoteSpecialEventStatus.ComingSoon, RemoteSpecialEventStatus.Go, RemoteSpecialEventStatus.Finish, includesEnd: true);
}

/// <summary>A calendar of daily rewards.</summary>
public sealed class DailyRewardEventData : TimedEventData
{
    public RemoteDailyRewardEventStatus Status;
    public int Id;
    public int Duration;

    protected override double Hours => Duration;
    protected override DateTime Milestone => Status == RemoteDailyRewardEventStatus.ComingSoon ? Start : End;

    public void CheckStatus() => Status = Find(RemoteDailyRewardEventStatus.ComingSoon, RemoteDailyRewardEventStatus.Go, RemoteDailyRewardEventStatus.Finish, includesEnd: true);
}

/// <summary>How far an event with a side village is.</summary>
public enum RemoteEventStatus
{
    ComingSoon = 0, Ready = 1, Go = 2, Finish = 3,
}

/// <summary>How far a season is.</summary>
public enum RemoteBattlePassEventStatus
{
    ComingSoon = 0, Go = 1, Finish = 2,
}

/// <summary>How far a puzzle is.</summary>
public enum RemotePuzzleEventStatus
{
    ComingSoon = 0, Go = 1, Finish = 2,
}

/// <summary>How far an event of offers is.</summary>
public enum RemoteSpecialEventStatus
{
    ComingSoon = 0, Go = 1, Finish = 2,
}

/// <summary>How far a calendar of rewards is.</summary>
public enum RemoteDailyRewardEventStatus
{
    ComingSoon = 0, Go = 1, Finish = 2,
}

/// <summary>Occasions for special offers.</summary>
public enum RemoteSpecialEventType
{
    None = 0, Christmas = 1, Valentine = 2, Christmas2024 = 3, Valentine2025 = 4, Christmas2025 = 5, Valentine2026 = 6,
    Christmas2026 = 7, Valentine2027 = 8, Christmas2027 = 9, Valentine2028 = 10, Christmas2028 = 11, Valentine2029 = 12,
    Christmas2029 = 13, Valentine2030 = 14, Christmas2030 = 15,
}
