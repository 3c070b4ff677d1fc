/*
 * Runs the raid's main screen while the waves go by. The view owns the settings group, and four
 * components beside it each look after one thing: speed, rules, clock and wave marks. They don't
 * call each other; most of what they show is read again from the save or the settings when they
 * enter or when a raid event is raised. The clock is the one that also answers, by raising the
 * time-up event when it reaches zero.
 */
using Brindlemoor.Game;

/// <summary>Above a raid from its beginning to its end: its clock, how many waves are left, and its rules.</summary>
public sealed partial class UIBossRaidMainBattle : UIView<UIBossRaidMainBattle>
{
    internal CanvasGroup _settingObject = null!;
    SOBossRaidSettingSpeedUp _soBossRaidSettingSpeedUp = null!;

    protected override UIBossRaidMainBattle Main => this;

    /// <summary>Pause, speed and the heroes' skills are there only while they fight.</summary>
    public void SetActiveSetting(bool active) => (_settingObject.Alpha, _settingObject.BlocksTaps) = (active ? 1 : 0, active);

    public void Pause()
    {
        // BlocksTaps doubles as the sign that the settings are active, so the back key, which also
        // comes here, can't pause while they are hidden.
        if (!_settingObject.BlocksTaps || GameScene.Instance is not { } scene) return;
        // Time is held before the popup opens; the popup's Hide sets the speed again.
        _soBossRaidSettingSpeedUp.Hold();
        scene.Show<UIBossRaidBattlePause>();
    }

    public override void Back() => Pause();
}

/// <summary>How fast the raid goes by.</summary>
public sealed class UIBossRaidMainBattleSpeedUp : MonoEngine<UIBossRaidMainBattle>
{
    internal Label _textSpeed = null!;
    SOBossRaidSettingSpeedUp _soBossRaidSettingSpeedUp = null!;

    public override void Enter()
    {
        base.Enter();
        SetText();
    }

    public void OnClick()
    {
        _soBossRaidSettingSpeedUp.SpeedUp();
        // The label is read back from the setting after the change, so it shows the speed that
        // really applies.
        SetText();
    }

    void SetText() => _textSpeed.Text = $"X{_soBossRaidSettingSpeedUp.GetSpeed()}";
}

/// <summary>Which raid it is, and its rules.</summary>
public sealed class UIBossRaidBattleChangeProperty : MonoEngine<UIBossRaidMainBattle>
{
    internal Label _bossRaidLevel = null!;
    internal SceneObject[] _rows = [];
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    Event _eventBossRaidNextMap = null!;

    public override void Enter()
    {
        base.Enter();
        Set();
        // The next map changes both the number and the rules, so Set runs again without the view
        // being entered anew.
        Hear(_eventBossRaidNextMap, Set);
    }

    void Set()
    {
        // Maps are counted from 0 in the save and from 1 on the screen.
        _bossRaidLevel.Text = Localisation.Get("BossRaid/Number", DataManager.Save.BossRaid.Map + 1);
        var rules = _soBattleQuickDeploy.RulesToFollow;
        // A row without a rule gets the default value, so what it showed for the last map doesn't
        // stay; rules beyond the number of rows are not shown.
        foreach (var (place, row) in _rows.Index()) RaidRules.Show(row, rules.ElementAtOrDefault(place));
    }
}

/// <summary>The time for all waves together. It runs in real seconds while they fight and rests between the waves.</summary>
public sealed class UIBossRaidMainBattleTimeProgress : MonoEngine<UIBossRaidMainBattle>
{
    internal Label _timeText = null!;
    Event _evtBattleStart = null!, _eventBossRaidTimeUp = null!, _eventBossRaidNextMap = null!, _eventBossRaidPause = null!, _eventBossRaidRetry = null!;
    Event<UIView> _evtShowView = null!;
    readonly TickData _tickTimeRemain = new(Segment.RealtimeUpdate, 1);
    float _timeRemain;

    public override void Init(UIBossRaidMainBattle main) => _tickTimeRemain.Action = TickRemain;

    public override void Enter()
    {
        base.Enter();
        Reset();
        // Only the start of a battle sets the clock going. Reset and the pause event leave it
        // stopped until the next start, and a pause event keeps the time that remains.
        Hear(_evtBattleStart, () => _tickTimeRemain.Register());
        Hear(_eventBossRaidPause, _tickTimeRemain.UnRegister);
        Hear(_eventBossRaidNextMap, Reset);
        Hear(_eventBossRaidRetry, Reset);
        Hear(_evtShowView, OnShowView);
    }

    public override void Exit()
    {
        _tickTimeRemain.UnRegister();
        base.Exit();
    }

    /// <summary>
    /// Stops the tick before the time is filled up again, so a new map or a retry shows the full
    /// time and waits for its battle to start.
    /// </summary>
    void Reset()
    {
        _tickTimeRemain.UnRegister();
        _timeRemain = DataManager.Live.Config.BossRaid_TimeBattle;
        ShowTime();
    }

    void TickRemain()
    {
        // While the speed is held the tick still comes each real second, but takes nothing off.
        if (SOBossRaidSettingSpeedUp.IsHeld) return;
        _timeRemain--;
        ShowTime();
        if (_timeRemain > 0) return;
        // Stopped before the event is raised, so time-up is told once: from 1 the tick goes to 0,
        // shows it, stops and raises.
        _tickTimeRemain.UnRegister();
        _eventBossRaidTimeUp.Raise();
    }

    void ShowTime() => _timeText.Text = TimeSpan.FromSeconds(Math.Max(0, _timeRemain)).Show2();

    void OnShowView(UIView view)
    {
        // The fight can end with time left; without this the clock would run on behind the result
        // and could still raise time-up.
        if (view is UIBossRaidLose or UIBossRaidWin) _tickTimeRemain.UnRegister();
    }
}

/// <summary>The waves of the raid, one mark for each.</summary>
public sealed class UIBossRaidMainProgress : MonoEngine<UIBossRaidMainBattle>
{
    public const int TotalWave = 5;
    const float Seconds = 0.5f;

    internal Image _sliderProgress = null!;
    internal UIBossRaidMainProgressItem[] _progressItems = [];
    Event _eventBossRaidNextWave = null!, _eventBossRaidNextMap = null!, _eventBossRaidRetry = null!;

    static int Wave => DataManager.Save.BossRaid.Wave;
    /// <summary>
    /// There are only TotalWave marks, so a raid with more waves is shown as if it had that many,
    /// and one with fewer hides the rest.
    /// </summary>
    static int Count => Math.Min(TotalWave, RaidRules.Shown.BossRaidMapDictionary.Count);

    public override void Enter()
    {
        base.Enter();
        Jump();
        Hear(_eventBossRaidNextWave, Move);
        Hear(_eventBossRaidNextMap, Jump);
        Hear(_eventBossRaidRetry, Jump);
    }

    /// <summary>
    /// Sets the bar at once, for entering, a new map or a retry, where the progress may go back to
    /// the start.
    /// </summary>
    void Jump()
    {
        ShowMarks();
        _sliderProgress.FillAmount = ValueOf(Wave);
    }

    void Move()
    {
        // Past the last mark there is nothing to move to, so marks and bar stay as they are.
        if (Wave >= TotalWave) return;
        ShowMarks();
        // Runs in real time, so the raid's speed doesn't change how long the bar takes.
        _sliderProgress.TweenFill(ValueOf(Wave), Seconds).SetEase(Ease.Linear).SetRealTime();
    }

    /// <summary>How far along its way a wave stands.</summary>
    static float ValueOf(int wave) => Count > 1 ? (float)Math.Min(wave, Count - 1) / (Count - 1) : 0;

    void ShowMarks()
    {
        foreach (var (wave, item) in _progressItems.Index())
        {
            item.Object.Active = wave < Count;
            // The first mark stands at 0 and the last shown at the end. With five waves, wave 2 is
            // at 2 / 4 = 0.5, so 0.5 * 436 = 218; the bar's fill uses the same share.
            item.Object.Rect.AnchoredPosition = new Vector2(ValueOf(wave) * (UIBossRaidMainBattle.Way - UIBossRaidMainBattle.Mark), 0);
            item.Show(wave, Wave, wave == Count - 1);
        }
    }
}

/// <summary>One wave. The last one is the boss's.</summary>
public sealed class UIBossRaidMainProgressItem : MonoEntity
{
    internal Image _frameImage = null!, _sign = null!;

    public void Show(int wave, int now, bool isLast)
    {
        // With now = 2, marks 0 and 1 are passed, 2 is being fought and the later ones are locked.
        _frameImage.Sprite = Sprites.Find(wave < now ? "Kit/Stop_Passed" : wave == now ? "Kit/Stop_Doing" : "Kit/Stop_Lock");
        // The check comes first, so a beaten boss wave loses its skull.
        _sign.Sprite = Sprites.Find(wave < now ? "Sign/Check" : isLast ? "Sign/Skull" : "Sign/Sword");
    }
}
