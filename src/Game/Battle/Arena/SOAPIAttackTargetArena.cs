namespace Brindlemoor.Game;

/// <summary>What a fight of the arena has changed, for the screen that shows it.</summary>
public readonly record struct ArenaAttackData(string TargetName, double CurrentPoint, double NewPoint, double Offset, int AvatarTarget, int NewRank, double TargetPoint, int FrameAvatar);

/// <summary>The same for whoever counts fights.</summary>
public sealed record AttackTargetArenaData
{
    public int MatchId { get; init; }
    public int RatingBefore { get; init; }
    public int RatingAfter { get; init; }
    public int RankBefore { get; init; }
    public int RankAfter { get; init; }
    public int DailyRankBefore => RankBefore;
    public int DailyRankAfter => RankAfter;
    public bool IsWin { get; init; }
    /// <summary>The player stayed to the end.</summary>
    public bool IsComplete { get; init; } = true;
    /// <summary>1; 0 for one that paid back an earlier one.</summary>
    public int Type { get; init; }
    public string TargetAppsflyerId { get; init; } = "";
    public int TargetRatingBefore { get; init; }
    public int TargetRatingAfter { get; init; }
    public long TargetPower { get; init; }
    public int IndexInList { get; init; } = -1;
}

/// <summary>
/// Tells the server how a fight ended. Where it can't be reached the points move here, once; the result waits and is sent as it
/// was, under the same mark, so that no fight counts twice.
/// </summary>
public sealed class SOAPIAttackTargetArena : SOEntity
{
    const double OfflinePoints = 10;
    const string Unknown = "Anonymous1996";

    SOArenaPlayerData _arenaPlayerData = null!;
    Event _eventAttackTargetSuccess = null!;
    Event<AttackTargetArenaData> _eventAttackTargetArena = null!;
    bool _isComplete = true;
    Task<ArenaAttackData>? _report;

    static global::Arena.ArenaSave Arena => DataManager.Save.Arena;

    public void SetCompleteBattle(bool value) => _isComplete = value;

    /// <summary>One report at a time: who asks meanwhile hears the end of that.</summary>
    public Task<ArenaAttackData> AttackTargetAndGetPoint(bool isWin) => _report is { IsCompleted: false } ? _report : _report = Report(isWin);

    async Task<ArenaAttackData> Report(bool isWin)
    {
        // The next opponent may be chosen before the answer comes.
        var target = _arenaPlayerData.InformationTargetData!.Clone();
        var (index, isComplete) = (_arenaPlayerData.IndexOfTarget(), _isComplete);
        var response = await new ArenaAttackTargetRequest(target.UId, isWin) { Mark = Arena.MissingBattle }.Send();
        var result = response.IsSucceeded ? Take(response, target, isWin, isComplete, index) : SetPointOnFailRequest(isWin);
        if (!Arena.IsMissingSettled) Arena.AttackSuccess(isWin);
        Arena.SettleMissing(!response.IsSucceeded);
        _arenaPlayerData.RevengeIndex = -1;
        Arena.Revenge();
        if (_arenaPlayerData.InformationTargetData?.UId == target.UId) _arenaPlayerData.ClearTarget();
        _isComplete = true;
        _eventAttackTargetSuccess.Raise();
        return result;
    }

    ArenaAttackData Take(ArenaAttackTargetResponse response, ArenaInformationPlayerData target, bool isWin, bool isComplete, int index)
    {
        var rankBefore = Arena.Rank;
        Arena.SetPoint(response.Point);
        Arena.ClearMissingTarget();
        var change = isWin ? -Math.Abs(response.Offset) : Math.Abs(response.Offset);
        _eventAttackTargetArena.Raise(new AttackTargetArenaData
        {
            MatchId = response.MatchId, RatingBefore = (int)(response.Point + change), RatingAfter = (int)response.Point, RankBefore = rankBefore + 1, RankAfter = response.NewRank + 1,
            IsWin = isWin, IsComplete = isComplete, Type = Arena.RevengeIndex == -1 ? 1 : 0, TargetAppsflyerId = response.AppsflyerId, TargetRatingBefore = (int)response.TargetPoint,
            TargetRatingAfter = (int)(response.TargetPoint + change), TargetPower = (long)target.Power, IndexInList = index,
        });
        if (isWin) Arena.CLearTarget();
        return new(response.TargetName, response.Point - response.Offset, response.Point, response.Offset, response.Avatar, response.NewRank, response.TargetPoint, target.Frame);
    }

    /// <summary>The points as the server would move them, more or less.</summary>
    public ArenaAttackData SetPointOnFailRequest(bool isWin)
    {
        var (before, change) = (Arena.Point, isWin ? OfflinePoints : -OfflinePoints);
        if (Arena.IsMissingSettled) change = 0;
        Arena.SetPoint(before + change);
        return new(Unknown, before, before + change, change, 0, 0, 0, 0);
    }
}
