namespace Brindlemoor.Game.Battle;

/// <summary>
/// A raid: the same heroes fight one wave after the other, and walk back to their places in between. Clearing the last wave
/// costs a ticket and opens the next raid.
/// </summary>
public sealed class BossRaidGameScene : BaseGameScene
{
    const int Ours = 0, Theirs = 1;
    /// <summary>Before the next wave comes in, and before the fight goes on.</summary>
    const double Breath = 1, Clearing = 0.1;

    internal BRPlayerAgentTeamPlacement _heroes = null!;
    internal BREnemyAgentTeamPlacement _enemies = null!;
    internal BRAgentTeamNavigation _way = null!;
    internal BossRaidBuffManager _bossRaidBuffManager = null!;
    internal BattleCamera _camera = null!;
    /// <summary>Where everybody fights.</summary>
    internal Collider _boundMapCollider = null!;

    SOBossRaidSettingSpeedUp _soBossRaidSettingSpeedUp = null!;
    Event _evtBattleStart = null!, _eventBossRaidNextMap = null!, _eventBossRaidPause = null!, _eventBossRaidTimeUp = null!, _eventBossRaidNextWave = null!, _eventBossRaidRetry = null!, _evtBossRaidNext = null!, _eventZoomCameraBattle = null!, _eventZoomOutCameraBattle = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event<bool> _evtBattleEnd = null!;
    readonly BattleTicketData _consume = new() { Type = BattleType.BossRaid, Value = 1 };
    CancellationTokenSource? _invokeNextWave;
    LastBlow _lastBlow = null!;

    /// <summary>They are fighting.</summary>
    public bool IsBattle { get; private set; }
    /// <summary>They are fighting, or wait for the next wave.</summary>
    public bool IsUnderWay => IsBattle || Save.Wave > 0;

    /// <summary>After a defeat: which share of all waves was left, and whether the clock had run out.</summary>
    public float TheirsLeft { get; private set; } = 1;
    public bool WasSlow { get; private set; }
    float _theirs;

    /// <summary>A wave that still walks in can't be fought.</summary>
    public bool IsReady => !_enemies.MoveToDefaultPosition;

    static BossRaidSave Save => DataManager.Save.BossRaid;
    static BossRaidTable Table => DataManager.Base.BossRaid;

    protected override void OnInit()
    {
        AddSides(new Team(Ours, Layers.Player), new Team(Theirs, Layers.Enemy));
        _lastBlow = new(_camera);
        // A wave is small, and comes while one looks on: one in each frame is soon enough.
        Arrivals.AtOnce = 1;
        Hear(_evtAgentSpawn, KeepOnField);
        Hear(_evtBattleStart, OnBattleStart);
        Hear(_eventAgentDie, OnAgentDie);
        Hear(_eventBossRaidTimeUp, OnTimeUp);
        Hear(_evtBossRaidNext, ShowNextMap);
        Hear(_eventBossRaidRetry, OnBossRaidRetry);
    }

    protected override void OnEnter()
    {
        Save.ResetWave();
        _bossRaidBuffManager.InitMapBuff();
        _heroes.Enter();
        _enemies.Enter();
        Arrivals.BringAll();
    }

    protected override void OnExit()
    {
        _invokeNextWave?.Cancel();
        _lastBlow.Drop();
        _bossRaidBuffManager.Exit();
        _heroes.Exit();
        _way.Exit();
        _enemies.Exit();
    }

    protected override void OnWin()
    {
        Save.NextWave();
        EndBattle(true);
        OnRebuild();
    }

    protected override void OnLose()
    {
        var waves = RaidRules.Shown.BossRaidMapDictionary.Count;
        TheirsLeft = (waves - 1 - Save.Wave + (_theirs > 0 ? Health(Theirs) / _theirs : 1)) / waves;
        Save.ResetWave();
        EndBattle(false);
        GameScene.Instance?.Show<UIBossRaidLose>();
    }

    /// <summary>After a wave was won.</summary>
    protected override void OnRebuild()
    {
        if (!Table.IsLastWave())
        {
            NextWave();
            return;
        }
        _heroes.Cheer();
        // Ticket, way and reward, which the next view gives, are stored together.
        _consume.Consume(Location.BossRaid, "Rebuild");
        Save.MapDone();
        Save.NextMap();
        Save.ResetWave();
        GameScene.Instance?.Show<UIBossRaidWin>();
        Save.SaveDirty();
    }

    void OnBattleStart()
    {
        // The fight begins when everybody stands, and only where there is one.
        if (IsBattle || !Table.Dictionary.ContainsKey(Save.Map)) return;
        Arrivals.BringAll();
        // Each wave begins with the same view.
        if (Save.Wave == 0) _eventZoomCameraBattle.Raise();
        (IsBattle, WasSlow, _theirs) = (true, false, Health(Theirs));
        _soBossRaidSettingSpeedUp.SetSpeed();
        _heroes.StartBattle();
        _enemies.StartBattle();
        ShowSettings(true);
        CheckingWinLose();
    }

    void OnAgentDie(AgentDieArgs args)
    {
        var side = args.Agent.Identifier.TeamId;
        TeamManager.RemoveAgent(side, args.Agent);
        if (side == Theirs) Goals.Done(RequireType.KillBossBossRaid);
        var wasBattle = IsBattle;
        CheckingWinLose();
        // Won or lost, the next one would begin with the first wave.
        if (wasBattle && !IsUnderWay) _lastBlow.Show(args.Agent.Transform.Position);
    }

    void CheckingWinLose()
    {
        if (!IsBattle) return;
        var ours = TeamManager.GetTeam(Ours);
        if (ours.Allies.Count == 0) OnLose();
        else if (ours.Enemies.Count == 0) OnWin();
    }

    void KeepOnField(AgentSpawnArgs? args)
    {
        if (args?.Agent is { } agent && agent != null) agent.MovementEngine.MovementBound?.SetCollider2D(_boundMapCollider);
    }

    void OnTimeUp()
    {
        if (!IsBattle) return;
        WasSlow = true;
        OnLose();
    }

    void EndBattle(bool isWin)
    {
        IsBattle = false;
        _evtBattleEnd.Raise(isWin);
        _soBossRaidSettingSpeedUp.ResetSpeed();
        _heroes.EndBattle();
        _enemies.EndBattle();
    }

    async void NextWave()
    {
        _invokeNextWave?.Cancel();
        var cancel = (_invokeNextWave = new()).Token;
        _eventBossRaidPause.Raise();
        _eventBossRaidNextWave.Raise();
        _way.Rebuild();
        await Waits.Seconds(Breath - Clearing, cancel);
        // By now the fallen have been seen. One after the other, so that no frame has too much to do.
        foreach (var place in _enemies._locationEnemyBossRaids)
        {
            place.RemoveAgent();
            await Waits.Seconds(Clearing / _enemies._locationEnemyBossRaids.Length, cancel);
        }
        _enemies.SpawnWave();
        // They walk from the order on, however long the first frame takes.
        await Waits.Until(() => Arrivals.AreOver && !_way.RebuidingNavigation && !_enemies.MoveToDefaultPosition, cancel);
        await Waits.Seconds(Breath, cancel);
        _evtBattleStart.Raise();
    }

    void ShowNextMap()
    {
        _soBossRaidSettingSpeedUp.ResetSpeed();
        ShowSettings(false);
        Save.ResetWave();
        _bossRaidBuffManager.InitMapBuff();
        _eventZoomOutCameraBattle.Raise();
        GameScene.Instance?.Show<UIBossRaidMain>();
        _heroes.Rebuild();
        _enemies.Rebuild();
        _eventBossRaidNextMap.Raise();
    }

    void OnBossRaidRetry()
    {
        _invokeNextWave?.Cancel();
        if (IsBattle) EndBattle(false);
        _eventZoomOutCameraBattle.Raise();
        Save.ResetWave();
        _heroes.Rebuild();
        _enemies.InitWave();
    }

    static void ShowSettings(bool isShown) => GameScene.Instance?.View<UIBossRaidMainBattle>()?.SetActiveSetting(isShown);
}
