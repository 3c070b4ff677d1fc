namespace Brindlemoor.Game.Battle;

/// <summary>A fight of the campaign: begins it when the ticket is paid, and knows at each fall whether it is decided.</summary>
public sealed class BattleGameScene : BaseGameScene
{
    const int Ours = 0, Theirs = 1;
    /// <summary>Until the result is shown.</summary>
    const float ResultSeconds = 1.5f;
    /// <summary>Followers who have lost all their heroes fight on at this speed, unless the enemies' leaders have no more than that share of their health.</summary>
    const float Rout = 6, Hope = 0.1f;

    internal LocationManager _locationManager = null!;
    internal BattleCamera _camera = null!;

    Event<AgentDieArgs> _eventAgentDie = null!;
    Event _evtBattleStart = null!, _evtBattleRetry = null!;
    Event<bool> _evtBattleEnd = null!, _evtBattleEndSuccess = null!;
    SOBattleSettingSpeedUp _battleSettingSpeedUp = null!;
    readonly InvokeKey _result = new();
    LastBlow _lastBlow = null!;
    Action? _showResult;

    /// <summary>They are fighting.</summary>
    public bool IsBattle { get; private set; }
    /// <summary>After a defeat: which share of their health the enemies' leaders have left.</summary>
    public float TheirsLeft { get; private set; } = 1;
    float _theirs;

    protected override void OnInit()
    {
        AddSides(new Team(Ours, Layers.Player), new Team(Theirs, Layers.Enemy));
        _lastBlow = new(_camera);
        Hear(_eventAgentDie, OnAgentDie);
        Hear(_evtBattleStart, StartBattle);
        Hear(_evtBattleRetry, OnRetry);
    }

    protected override void OnEnter() { }

    /// <summary>Whoever has left the fight doesn't see its result in the village.</summary>
    protected override void OnExit()
    {
        _result.UnRegister();
        _lastBlow.Drop();
    }

    /// <summary>Whoever goes away after the last blow has won all the same.</summary>
    protected override void OnPause(bool paused)
    {
        base.OnPause(paused);
        if (paused) HurryResult();
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        HurryResult();
    }

    protected override void OnRebuild() { }
    protected override void OnWin() => ResultBattle<UIBattleWin>(true);
    protected override void OnLose() => ResultBattle<UIBattleLose>(false);

    void StartBattle()
    {
        var speed = DataManager.Save.BattleMap.Speed;
        Time.Scale = _battleSettingSpeedUp.IsUnlock() && speed != 1 ? speed : DataManager.Live.Config.BattleSpeedGeneral;
        _locationManager.HeroPlayerStartBattle();
        _locationManager.EnemyStartBattle();
        (IsBattle, _theirs) = (true, Health(Theirs));
        // A side that nobody came to can't lose anybody.
        CheckingWinLose();
    }

    void OnAgentDie(AgentDieArgs args)
    {
        TeamManager.RemoveAgent(args.Agent.Identifier.TeamId, args.Agent);
        var wasBattle = IsBattle;
        CheckingWinLose();
        if (wasBattle && !IsBattle) _lastBlow.Show(args.Agent.Transform.Position);
        else if (IsBattle && Health(Ours) <= 0 && Health(Theirs) > _theirs * Hope) Time.Scale = Math.Max(Time.Scale, Rout);
    }

    void CheckingWinLose()
    {
        if (!IsBattle) return;
        var ours = TeamManager.GetTeam(Ours);
        if (ours.Allies.Count == 0)
        {
            TheirsLeft = _theirs > 0 ? Health(Theirs) / _theirs : 1;
            EndBattle(false);
            DataManager.Save.BattleMap.Lose();
            // Stored at once, or whoever is quick would close the game and have his ticket back.
            DataManager.Save.BattleCollect.SetFighting(false);
            DataManager.Save.BattleCollect.SaveDirty();
            OnLose();
        }
        else if (ours.Enemies.Count == 0)
        {
            EndBattle(true);
            OnWin();
        }
    }

    void EndBattle(bool isWin)
    {
        IsBattle = false;
        _evtBattleEnd.Raise(isWin);
        _locationManager.EndBattle(isClearEnemy: isWin);
        Time.Scale = 1;
    }

    void OnRetry()
    {
        if (IsBattle) EndBattle(false);
    }

    void ResultBattle<T>(bool isWin) where T : UIView
    {
        var scene = GameScene.Instance;
        scene?.Show<UILock>();
        scene?.Hide<UIFactionBuff>();
        _showResult = () =>
        {
            if (GameScene.Instance is { } shown)
            {
                shown.Hide<UIBattle>();
                shown.Show<T>();
                shown.Hide<UILock>();
            }
            _evtBattleEndSuccess.Raise(isWin);
        };
        _result.Register(_showResult, ResultSeconds, Segment.RealtimeUpdate);
    }

    void HurryResult()
    {
        if (!_result.IsRunning) return;
        _result.UnRegister();
        _lastBlow.Drop();
        Time.Scale = 1;
        _showResult!();
    }
}
