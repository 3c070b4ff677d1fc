/*
 * Keeps the player's arena state and carries it through battles, days and seasons. The methods
 * that change it mark the save with Dirty, mostly through Set; code that writes the public fields
 * directly has to do so itself. NextWeek closes a season and asks for the line-ups to be sent
 * again, but points and wins fall back only in NextSeason, after the server has confirmed. A
 * battle with an open result goes through SetMissingTarget, SettleMissing and ClearMissingTarget.
 * Reports for revenge are kept by their id.
 */
namespace Arena;

/// <summary>The player's place in the arena: points and medal, today's opponents, open battles, line-ups.</summary>
public sealed class ArenaSave : BattleLocationSave, INextDay, INextWeek, IChangeMap
{
    const double StartPoint = 1000;
    const int MostReports = 20, UnlockMap = 3;

    public List<ArenaInformationPlayerData> Targets = [];
    public double Point = StartPoint;
    public int CountReadHistory;
    public int CountAttack;
    public int Win;
    public int Lose;
    /// <summary>The server has an older line-up.</summary>
    public bool ConditionUpdateFormation = true;
    /// <summary>The same of those with whom the player attacks.</summary>
    public bool ConditionUpdateTeam = true;
    /// <summary>A season with battles has ended and its result hasn't come.</summary>
    public bool IsEndSeasonRequest;
    public bool IsUnlock;
    /// <summary>The opponent of a battle whose result the server doesn't know yet.</summary>
    public ArenaInformationPlayerData? InformationMissingTargetData;
    public bool ResultMissingBattle;
    /// <summary>By this the server knows that battle, however often it is reported.</summary>
    public string MissingBattle = "";
    /// <summary>Its points have moved here already.</summary>
    public bool IsMissingSettled;
    public DateTime StartTime;
    public int CountGemRefresh;
    public int CountFreeRefresh;
    /// <summary>The change of medal is still to be shown.</summary>
    public bool ChangeRankRequest;
    public int Pool;
    public int Medal;
    public int Rank;
    public int MedalLastSeason;
    public int Season = 1;
    public Dictionary<int, ArenaBattleReportSave> RevengeHistory = [];
    /// <summary>
    /// The id of a report, that is a key of RevengeHistory and not a position; -1 when none is
    /// chosen.
    /// </summary>
    public int RevengeIndex = -1;
    /// <summary>
    /// The highest report id already seen; NumberCanRevenge counts only those above it.
    /// </summary>
    public int RevengeSaw;
    public List<AdventureHeroSave> DefenderLineup = [];

    public int TotalTimeRefresh => CountGemRefresh + CountFreeRefresh;
    public bool Attacked => CountAttack > 0;
    public RankArena RankArena => (RankArena)Medal;

    /// <summary>
    /// Replaces missing lists and gives an empty line-up its slots, with Id -1 for nobody. A
    /// line-up that has slots keeps their number, even if the config now says another.
    /// </summary>
    public override void Fix()
    {
        base.Fix();
        Targets ??= [];
        RevengeHistory ??= [];
        DefenderLineup ??= [];
        if (DefenderLineup.Count > 0) return;
        for (var i = 0; i < DataManager.Live.Config.Max_Slot_Battle; i++) DefenderLineup.Add(new AdventureHeroSave { Id = -1 });
        Dirty();
    }

    public void NextDay()
    {
        CountGemRefresh = CountFreeRefresh = 0;
        CLearTarget();
    }

    /// <summary>A new season.</summary>
    public void NextWeek()
    {
        ConditionUpdateFormation = ConditionUpdateTeam = ChangeRankRequest = true;
        // Attacked reads CountAttack, so this has to come before the count is set to zero;
        // otherwise no season would ever seem to have had battles.
        if (Attacked)
        {
            IsEndSeasonRequest = true;
            StartTime = DataManager.Save.Week.GetStartTime();
        }
        CountAttack = 0;
        RevengeHistory.Clear();
        Dirty();
    }

    public void ChangeMap(int from, int to)
    {
        // Not only map 3 itself: a jump from 2 to 5 unlocks the arena as well.
        if (to >= UnlockMap && !IsUnlock) UnlockArena();
    }

    public void UnlockArena() => Set(ref IsUnlock, true);
    public void AddTargets(List<ArenaInformationPlayerData> list) => Set(ref Targets, list);
    public void UpdatePool(int pool) => Set(ref Pool, pool);
    public void UpdateSeason(int season) => Set(ref Season, season);
    public void UpdateLatestBattleReport(int count) => Set(ref CountReadHistory, count);
    public void DirtyFormation()
    {
        ConditionUpdateTeam = true;
        Set(ref ConditionUpdateFormation, true);
    }

    public void SaveTeamSuccess() => Set(ref ConditionUpdateTeam, false);
    public void SaveFormationSuccess() => Set(ref ConditionUpdateFormation, false);
    public void SetResultMissingBattle(bool result) => Set(ref ResultMissingBattle, result);
    public void SetMedalLastSeason() => Set(ref MedalLastSeason, Medal);
    public void SetRankChangeRequest(bool value) => Set(ref ChangeRankRequest, value);
    public void SetRevengeIndex(int index) => Set(ref RevengeIndex, index);

    /// <summary>
    /// Empties the list in place. AddTargets stores the list it is given, so whoever still holds
    /// that one sees it empty too.
    /// </summary>
    public void CLearTarget()
    {
        Targets.Clear();
        Dirty();
    }

    /// <summary>
    /// The event comes after the new value is stored, so that listeners read the new points.
    /// </summary>
    public void SetPoint(double point)
    {
        Set(ref Point, point);
        this.PostEvent(EventID.ArenaPointChange);
    }

    public void UpdateTop(int medal, double rank)
    {
        // Negative values become 0, and the rank loses its fraction: 7.9 is kept as 7, -2 as 0.
        Medal = Math.Max(0, medal);
        Rank = (int)Math.Max(0, rank);
        Dirty();
        this.PostEvent(EventID.ArenaRankChange);
    }

    public void AttackSuccess(bool isWin)
    {
        // Counts wins and losses alike. Above zero it makes Attacked true, which opens the battle
        // reports and lets NextWeek ask for a result.
        CountAttack++;
        Dirty();
        if (!isWin)
        {
            Lose++;
            return;
        }
        Win++;
        Goals.Done(RequireType.WinBattle, BattleType.Arena);
        Goals.Done(RequireType.WinArena);
    }

    public void SetMissingTarget(ArenaInformationPlayerData data)
    {
        // A copy, so that clearing it later doesn't wipe the opponent in the caller's hands.
        InformationMissingTargetData = data.Clone();
        InformationMissingTargetData.Pool = InformationMissingTargetData.Medal = 0;
        MissingBattle = Guid.NewGuid().ToString();
        IsMissingSettled = false;
        Dirty();
    }

    /// <summary>The battle has been counted here. It may still have to be reported.</summary>
    public void SettleMissing(bool isOpen)
    {
        // Settled only if the battle is still open and has an opponent with an id; a null or
        // cleared one doesn't count. Otherwise the battle's own id is dropped.
        IsMissingSettled = isOpen && InformationMissingTargetData is { UId.Length: > 0 };
        if (!IsMissingSettled) MissingBattle = "";
        Dirty();
    }

    public void ClearMissingTarget()
    {
        // The object stays and only its fields are emptied; the empty UId is what marks that there
        // is no opponent.
        InformationMissingTargetData?.Clear();
        Dirty();
    }

    /// <summary>The server has taken note of the last season.</summary>
    public void NextSeason()
    {
        IsEndSeasonRequest = false;
        Rank = Win = Lose = CountAttack = 0;
        Point = StartPoint;
        Dirty();
    }

    public void AddRevengeHistory(ArenaBattleReportData report)
    {
        // A known report is left alone, so one already avenged doesn't open again.
        if (RevengeHistory.ContainsKey(report.Id)) return;
        // Room is made by the lowest id: with 5 to 24 held, the arrival of 25 removes 5.
        if (RevengeHistory.Count >= MostReports) RevengeHistory.Remove(RevengeHistory.Keys.Min());
        Add(report);
    }

    /// <summary>Only who attacked the player and won points can be paid back.</summary>
    public bool CanRevenge(ArenaBattleReportData report)
    {
        // Asking can change the save, as an unknown report is added first.
        if (!RevengeHistory.ContainsKey(report.Id)) Add(report);
        return IsOpen(RevengeHistory[report.Id]);
    }

    /// <summary>
    /// Closes the chosen report and takes back the choice, so a second call does nothing. Nothing
    /// happens either if the report is no longer held.
    /// </summary>
    public void Revenge()
    {
        if (RevengeIndex == -1 || !RevengeHistory.TryGetValue(RevengeIndex, out var report)) return;
        report.CanRevenge = false;
        SetRevengeIndex(-1);
    }

    /// <summary>
    /// With open reports 12, 15 and 18 and RevengeSaw at 15, the answer is 1.
    /// </summary>
    public int NumberCanRevenge() => RevengeHistory.Count(r => IsOpen(r.Value) && r.Key > RevengeSaw);

    public void SetRevengeSaw()
    {
        // Max throws on an empty history, hence the check.
        if (RevengeHistory.Count > 0) Set(ref RevengeSaw, RevengeHistory.Keys.Max());
    }

    /// <summary>
    /// Compares slot by slot, so order matters. ids must not be longer than the line-up; if
    /// shorter, only its own slots are compared.
    /// </summary>
    public bool IsSameDefenderFormation(IReadOnlyList<int> ids) => !ids.Where((id, i) => DefenderLineup[i].Id != id).Any();
    public bool IsSelectedHero(int heroId) => DefenderLineup.Any(h => h.Id == heroId);
    public bool FullSlotDefender() => DefenderLineup.All(h => h.HasHero);
    /// <summary>
    /// Not the opposite of FullSlotDefender: with two of five slots filled both are false.
    /// </summary>
    public bool EmptySlotDefender() => !DefenderLineup.Any(h => h.HasHero);

    public void ClearTeam()
    {
        foreach (var hero in DefenderLineup) hero.UnSelectHero();
        Dirty();
    }

    /// <summary>
    /// Point is seen from the player's side, so below zero means that he lost points.
    /// </summary>
    static bool IsOpen(ArenaBattleReportSave report) => report.CanRevenge && report.ReportData.Point < 0;

    /// <summary>
    /// The id must be new, or the dictionary throws; both callers check first.
    /// </summary>
    void Add(ArenaBattleReportData report)
    {
        RevengeHistory.Add(report.Id, new ArenaBattleReportSave { ReportData = report, CanRevenge = !report.Actively });
        Dirty();
    }

    /// <summary>
    /// Marks the save even when the value is the same as before.
    /// </summary>
    void Set<T>(ref T field, T value)
    {
        field = value;
        Dirty();
    }
}
