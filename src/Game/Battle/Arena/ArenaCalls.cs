/*
 * Sends the arena's requests and keeps what comes back, either on the asking object or in
 * DataManager.Save.Arena. The methods that ask await one response and return whether it succeeded;
 * most leave earlier data alone on failure, while ReadInformation falls back to what is known
 * locally. The line-up calls go through one gate that checks whether they are due and lets one run
 * at a time. The season's end takes two steps: GetTopEndSeason fetches the result, and
 * ReceiveDataEndSeason confirms it and starts the save anew.
 */
namespace Brindlemoor.Game;

/// <summary>What the arena asks the game server. Each answers whether it went well; what came is kept for whoever shows it.</summary>
public sealed class SOAPIArena : SOManager;

/// <summary>The season.</summary>
public sealed class SOAPIArenaGetSeason : SOEntity
{
    public ArenaSeasonData? SeasonData { get; private set; }

    public async Task<bool> GetSeason()
    {
        var response = await new ApiRequest<ItemResponse<ArenaSeasonData>>(WebRequestMethod.Get, "/elo/get-final-season").Send();
        // A success without data counts as a failure too, so neither SeasonData nor the saved
        // season index is touched.
        if (!response.IsSucceeded || response.Data is null) return false;
        SeasonData = response.Data;
        DataManager.Save.Arena.UpdateSeason(response.Data.SeasonIndex);
        return true;
    }
}

/// <summary>The player's ladder, with himself as he is now.</summary>
public sealed class SOAPIArenaGetTop : SOEntity
{
    /// <summary>
    /// NoPlace is negative, so it can't be taken for a place on the ladder, where ranks count from
    /// 0.
    /// </summary>
    const int Patience = 10, NoPlace = -2;

    SOArenaPlayerData _arenaPlayerData = null!;

    public IReadOnlyList<ArenaInformationPlayerData> Top { get; private set; } = [];
    public ArenaInformationPlayerData? Player { get; private set; }

    static LoginSave Login => DataManager.Save.Login;

    /// <summary>
    /// Empties the ladder but keeps an existing Player; UpdatePlayer makes a new one only when
    /// there is none.
    /// </summary>
    public override void Init()
    {
        base.Init();
        Top = [];
        UpdatePlayer();
    }

    public async Task<bool> GetTopFifty()
    {
        var response = await new ApiRequest<ListResponse<ArenaInformationPlayerData>>(WebRequestMethod.Get, $"/elo/top/{Login.Id}", Patience).Send();
        if (!response.IsSucceeded) return false;
        Top = response.Items;
        // Find gives the very object that stands in Top, so UpdatePlayer also refreshes the
        // player's row on the ladder. If he isn't there, Player becomes null and UpdatePlayer
        // creates one with NoPlace.
        Player = response.Items.Find(player => player.UId == Login.Id);
        UpdatePlayer();
        return true;
    }

    /// <summary>
    /// Null for an index below zero or past the end.
    /// </summary>
    public ArenaInformationPlayerData? Get(int index) => Top.ElementAtOrDefault(index);

    /// <summary>Others may have an older picture of him; who isn't on the ladder has no place.</summary>
    public void UpdatePlayer()
    {
        Player ??= new() { UId = Login.Id, Rank = NoPlace };
        (Player.Avatar, Player.Name, Player.Frame) = (Login.Avatar, Login.Name, Login.Frame);
        (Player.Team, Player.Power) = (_arenaPlayerData.GetArenaTeamStringBuilder(), _arenaPlayerData.GetPowerArenaFormation());
    }
}

/// <summary>Where the player stood at the ends of days.</summary>
public sealed class SOAPIArenaGetTopEndDaily : SOEntity
{
    public List<ArenaInformationPlayerDailyData> InformationPlayerData { get; private set; } = [];

    public async Task<bool> GetTopEndDaily(int stepCount)
    {
        var response = await new ArenaEndDailyRequest(stepCount).Send();
        if (response.IsSucceeded) InformationPlayerData = response.Items;
        return response.IsSucceeded;
    }
}

/// <summary>Where the player stood at the end of the season.</summary>
public sealed class SOAPIArenaGetTopEndSeason : SOEntity
{
    public ArenaInformationPlayerData? InformationPlayerData { get; private set; }

    /// <summary>
    /// Set by ArenaSave.NextWeek when the ended season had battles, and cleared by NextSeason once
    /// the server has confirmed.
    /// </summary>
    public bool ConditionGetRewardEndSeason() => DataManager.Save.Arena.IsEndSeasonRequest;

    public async Task<bool> GetTopEndSeason()
    {
        var response = await new ApiRequest<ItemResponse<ArenaInformationPlayerData>>(WebRequestMethod.Get, $"/elo/end/{DataManager.Save.Login.Id}").Send();
        // Data is stored even when it is null, so true alone doesn't promise that
        // InformationPlayerData is there.
        if (response.IsSucceeded) InformationPlayerData = response.Data;
        return response.IsSucceeded;
    }
}

/// <summary>Tells the server that the season's reward has come.</summary>
public sealed class SOAPIArenaReceiveData : SOEntity
{
    public async Task<bool> ReceiveDataEndSeason()
    {
        var response = await new ApiRequest<EmptyResponse>(WebRequestMethod.Delete, $"/elo/received/{DataManager.Save.Login.Id}").Send();
        // Only after the server's yes. Until then IsEndSeasonRequest, the points and the counts
        // stay, and the call can be made again.
        if (response.IsSucceeded) DataManager.Save.Arena.NextSeason();
        return response.IsSucceeded;
    }
}

/// <summary>The player's fights: those that he began, and those that others began.</summary>
public sealed class SOAPIArenaReadBattleReport : SOEntity
{
    bool _isFirst = true;
    DateTime _next;

    public List<ArenaBattleReportData> DataBattleReport { get; private set; } = [];
    /// <summary>
    /// Filtered anew at each reading, so it follows DataBattleReport when ReadHistory replaces the
    /// list.
    /// </summary>
    public IEnumerable<ArenaBattleReportData> DataReportBeaten => DataBattleReport.Where(report => !report.Actively);
    public int DataBattleReportBeatenCount => DataReportBeaten.Count();
    public int DataBattleReportWinCount => DataReportBeaten.Count(report => report.Point > 0);
    /// <summary>
    /// The highest id, because ReadHistory sorts by id. The list must not be empty, or the index
    /// throws.
    /// </summary>
    public int LastID => DataBattleReport[^1].Id;

    public override void Init()
    {
        base.Init();
        (_isFirst, _next) = (true, default);
    }

    /// <summary>Not before the season's first fight, and then only now and then.</summary>
    public bool ConditionRequestReport() => DataManager.Save.Arena.Attacked && (_isFirst || _next != default && _next <= DateTimeManager.NowUtc);

    /// <summary>
    /// Ends the free first request and sets the next time. With 60 in the config, a call at
    /// 12:00:00 keeps ConditionRequestReport false until 12:01:00.
    /// </summary>
    public void SetLastTimeRequest() => (_isFirst, _next) = (false, DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.Arena_TimeRequestBattleReport));
    public double GetPointChange() => DataReportBeaten.Sum(report => report.Point);

    public async Task<bool> ReadHistory(int stepCount)
    {
        var response = await new ArenaReadHistoryRequest(stepCount).Send();
        // Sorted upwards because LastID takes the last entry for the newest.
        if (response.IsSucceeded) DataBattleReport = [.. response.Items.OrderBy(report => report.Id)];
        return response.IsSucceeded;
    }
}

/// <summary>The player's own place.</summary>
public sealed class SOAPIArenaReadInformation : SOEntity
{
    const double GuessedPower = 20000;

    Event _eventResetNextTimeUpdateInformation = null!;

    public ArenaInformationPlayerData? InformationData { get; private set; }

    public async Task<bool> ReadInformation()
    {
        var response = await new ApiRequest<ItemResponse<ArenaInformationPlayerData>>(WebRequestMethod.Get, $"/elo/read/{DataManager.Save.Login.Id}").Send();
        // A success without data also ends in DefaultData, yet the method still returns true: the
        // result speaks of the request, not of where InformationData came from.
        if (response is { IsSucceeded: true, Data: { } data }) SavePlayerData(InformationData = data);
        else DefaultData();
        return response.IsSucceeded;
    }

    public void SavePlayerData(ArenaInformationPlayerData data)
    {
        var arena = DataManager.Save.Arena;
        // Must come before UpdateTop, which overwrites Medal; afterwards the medal of the last
        // season would be lost. ChangeRankRequest is raised by NextWeek.
        if (arena.ChangeRankRequest) arena.SetMedalLastSeason();
        _eventResetNextTimeUpdateInformation.Raise();
        arena.SetPoint(data.Point);
        arena.UpdateTop(data.Medal, data.Rank);
        arena.UpdatePool(data.Pool);
    }

    /// <summary>
    /// Fills InformationData from the login and the save, with a fixed guess for the power. The
    /// save itself isn't changed.
    /// </summary>
    public void DefaultData()
    {
        var (login, arena) = (DataManager.Save.Login, DataManager.Save.Arena);
        InformationData = new() { UId = login.Id, Avatar = login.Avatar, Frame = login.Frame, Name = login.Name, Point = arena.Point, Power = GuessedPower, Rank = arena.Medal };
    }
}

/// <summary>Looks for opponents.</summary>
public sealed class SOAPIFindTargetArena : SOEntity
{
    Event _eventStartFindTarget = null!;

    public async Task<bool> FindTarget()
    {
        var response = await new ApiRequest<ListResponse<ArenaInformationPlayerData>>(WebRequestMethod.Get, $"/elo/find-target/{DataManager.Save.Login.Id}").Send();
        if (!response.IsSucceeded) return false;
        _eventStartFindTarget.Raise();
        // Replaces the stored opponents; in spite of its name it doesn't append.
        DataManager.Save.Arena.AddTargets(response.Items);
        return true;
    }
}

/// <summary>Sends the line-ups when they have changed. Each is sent until it has arrived.</summary>
public sealed class SOAPIUpdateFormationArena : SOEntity
{
    SOArenaPlayerData _arenaPlayerData = null!;
    SOBattleQuickDeploy _battleQuickDeploy = null!;
    /// <summary>
    /// Shared by both line-ups: while one is on its way the other is turned down with false, but
    /// its condition stays set, so a later call sends it.
    /// </summary>
    bool _isRequesting;

    static global::Arena.ArenaSave Arena => DataManager.Save.Arena;

    /// <summary>Whom others fight. Who has placed nobody is defended by those who walk the road.</summary>
    public Task<bool> UpdateFormation()
    {
        var (team, gear) = (_arenaPlayerData.StringBuilderDefenderTeam(), _arenaPlayerData.StringBuilderGearDefender());
        var power = _arenaPlayerData.GetPowerFormation(team, gear);
        if (Arena.EmptySlotDefender()) (team, power) = (_arenaPlayerData.GetBattleTeamStringBuilder(), _arenaPlayerData.GetPowerFormation(DataManager.Save.BattleLocation.Location));
        // The request is built even when nothing is due; Update decides whether it is sent.
        return Update(Arena.ConditionUpdateFormation, new ArenaUpdateFormationRequest(power, team, gear, _battleQuickDeploy.GetPowerStrongestFiveHero()), Arena.SaveFormationSuccess);
    }

    /// <summary>With whom the player attacks.</summary>
    public Task<bool> UpdateTeam() => Update(Arena.ConditionUpdateTeam, new ArenaUpdateTeamAttackRequest(_arenaPlayerData.GetArenaTeamStringBuilder()), Arena.SaveTeamSuccess);

    /// <summary>
    /// False means not due, busy or failed alike. Only a success runs arrived, which clears the
    /// condition; after a failure it stays set and the next call tries again.
    /// </summary>
    async Task<bool> Update(bool isDue, WebRequest<EmptyResponse> request, Action arrived)
    {
        if (_isRequesting || !isDue) return false;
        _isRequesting = true;
        var response = await request.Send();
        _isRequesting = false;
        if (response.IsSucceeded) arrived();
        return response.IsSucceeded;
    }
}
