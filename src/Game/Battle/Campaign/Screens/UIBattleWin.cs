using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>
/// A fight was won. The campaign goes on and the reward is given in the moment when this opens, both or neither. Then the next
/// fight begins when the player wants it, or by itself.
/// </summary>
public sealed partial class UIBattleWin : UIBattleResult
{
    /// <summary>From the end of the countdown to the fight: the enemies arrive.</summary>
    const float StartSeconds = 1;
    /// <summary>So much longer the next fight waits when something lay above the prizes: whoever wants to go home has to find the button.</summary>
    const float Looking = 4;
    /// <summary>So many times the player's strength is more than luck can make up for.</summary>
    internal const float Stronger = 1.05f;
    /// <summary>And so much longer any fight waits: the way home comes only when the hand rests.</summary>
    const float Resting = 2;
    /// <summary>So long one enjoys the sight of a boss who is beaten.</summary>
    const float Relish = 3.5f;
    const string Source = "Win";

    internal Label _textNextBattle = null!, _txtWake = null!;
    /// <summary>To a friend of the garden who has just got his last piece, or to whoever has them for his next star.</summary>
    internal SceneObject _wake = null!, _prizes = null!;
    internal SceneObject _objectLine = null!, _objectTick = null!;
    internal UIReward _reward = null!;
    internal RoadProgress _road = null!;
    internal BeatenBoss _boss = null!;
    internal ClosedBox _box = null!;
    /// <summary>All that the victory has brought.</summary>
    internal readonly CanvasGroup _won = new();
    internal ParticleGraphic _confetti = null!;
    SOGardenStat _soGardenStat = null!;
    SOHero _soHero = null!;
    SOBattleSettingNext _soBattleSettingNext = null!;
    SOBattleSettingStart _battleSettingStart = null!;
    Event _eventDeActiveAutoAttack = null!;
    Event<UIView> _evtHideView = null!;
    Event<int> _evtCollectHero = null!, _evtStarUpHero = null!;
    Event<EventLootData> _evtBeforeLoot = null!, _evtAfterLoot = null!;
    readonly InvokeKey _invokeKey = new();
    readonly TickData _tickAutoNextBattle = new(Segment.RealtimeUpdate, 1);
    float _timeAutoNextBattle;
    bool _isTutorialBattleEnd;
    /// <summary>This victory brought somebody who would make the team stronger: the player sees the line-up before the next fight.</summary>
    bool _hasNewcomer;
    /// <summary>So he does when he hears this.</summary>
    string? _warning;
    /// <summary>The road ends here: what lies beyond is for the player to enter.</summary>
    bool _isRoadsEnd;
    bool SeesLineup => _hasNewcomer || _warning is not null;
    Hero? _called;
    /// <summary>They wait until everything is out of the boxes.</summary>
    List<int> _joining = [];

    protected override string Mood => "Cheer";
    public override float SeenSeconds => _boss.Object.Active ? Relish : base.SeenSeconds;
    static BattleMapSave Save => DataManager.Save.BattleMap;
    static BattleMapTable Campaign => DataManager.Base.BattleMap;
    static List<int> Heroes => [.. DataManager.Save.HeroNormal.Dictionary.Values.Where(static hero => hero.IsCollected).Select(static hero => hero.Id)];
    /// <summary>Nothing lies above it: what it gave has been looked at.</summary>
    bool IsOnTop => GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final == this;

    public override void Show(object? data)
    {
        base.Show(data);
        var won = Campaign.Level;
        var rewards = FightRewards.Of(won, _soGardenStat);
        _road.Show(won);
        ShowBoss(won);
        _soBattleSettingNext.Next();
        _isRoadsEnd = Campaign.Level.MapId != won.MapId;
        (_btnForward.Object.Active, _objectTick.Active, _objectLine.Active) = (!Campaign.IsComingSoon, Save.IsAutoBattle, false);
        _textNextBattle.Text = Localisation.Get("Next");
        _confetti.Play();
        _reward.TellWhoJoins();
        var heroes = Heroes;
        var given = Grant(rewards).Merge();
        // Whoever has joined is the best of all.
        var joined = given.Where(static loot => UIHeroFragmentItem.HasJoined(loot.Data as HeroFragmentData)).ToList();
        ShowCalled(given);
        _prizes.Between(_called is null ? PrizesLow : AboveCall, PrizesTop);
        _reward.SetInRows([.. joined, .. given.Except(joined)], joined.Count);
        Hear(_evtCollectHero, _ => ShowCalled(given));
        Hear(_evtStarUpHero, _ => ShowCalled(given));
        _hasNewcomer = Heroes.Except(heroes).Any(IsWanted);
        Hear(_eventDeActiveAutoAttack, DeActiveAutoAttack);
        TeachNext();
        if (IsOnTop) SetUpAutoNextBattle();
        else
        {
            // What was in the boxes isn't told before they are opened.
            _won.Alpha = 0;
            Arrange();
            if (!_boss.Object.Active) _box.Show(rewards);
            Hear(_evtHideView, OnHideView);
        }
    }

    public override void Hide()
    {
        StopCountdown();
        base.Hide();
    }

    public override void OnHome()
    {
        StopCountdown();
        base.OnHome();
    }

    public void OnNext()
    {
        if (!IsShow || _invokeKey.IsRunning || !HasTicket()) return;
        if (_isTutorialBattleEnd)
        {
            Manager.UI?.Clear();
            TutorialManager.Instance.Save.Know(Lesson.BattleEndNext);
        }
        // Whoever can't wait for the next fight wants the series to go on.
        if (_tickAutoNextBattle.IsRunning) GoOn();
        else ShowLineup();
    }

    /// <summary>Whether each fight is to be followed by the next one by itself.</summary>
    public void AutoAttackClicked()
    {
        if (Save.IsAutoBattle || HasTicket()) SetAutoBattle(!Save.IsAutoBattle);
    }

    /// <summary>Stronger enemies wait while he could raise somebody, or such as one doesn't beat by the way.</summary>
    static string? Warning
    {
        get
        {
            var theirs = UIMainBattleEnemy.Power;
            if (theirs > Stronger * HeroRise.OfTeam() && HeroQuestions.IsAnybody(HeroQuestions.CanGrow)) return "Battle/Outmatched";
            if (Campaign.Level.EnemyType == EnemyType.Normal) return null;
            return Campaign.Level.EnemyType == EnemyType.Boss || FightOdds.WordFor(HeroRise.WeightOfTeam(), UIMainBattleEnemy.Even) is "Battle/Hard" or "Battle/Even" ? "Battle/ToughNext" : null;
        }
    }

    static bool IsWanted(int hero) => Hero.Own(hero) is { Fighter: not null } newcomer && (!DataManager.Save.BattleLocation.IsMaxSlot || HeroRise.OverTeam(newcomer)?.Lead > 0);

    void ShowCalled(List<LootData> given)
    {
        var heroes = given.Select(static loot => loot.Data).OfType<HeroFragmentData>().Select(piece => _soHero.Get(piece.Hero)).OfType<Hero>().ToList();
        var sleeper = HeroQuestions.IsAnyoneToWake ? heroes.Find(static hero => HeroQuestions.CanWake(hero)) : null;
        var star = heroes.Find(static hero => HeroQuestions.IsWorthStar(hero));
        _called = sleeper ?? star ?? heroes.Find(static hero => HeroRise.NeedOf(hero) is { } need && HeroRise.IsWithinReach(hero, need));
        if (_called is { } called)
            _txtWake.Text = Localisation.Get(sleeper is not null ? "Battle/Wake" : star is not null ? "Battle/GiveStar" : "Hero/CanRise", Localisation.Get($"Hero_Name/{called.HeroEntity!.Id}"));
        Arrange();
    }

    /// <summary>Who is called comes after what he got. The road lies in the middle of what is free between the prizes and the buttons.</summary>
    void Arrange()
    {
        _wake.Active = _called is not null && _won.Alpha > 0;
        _road.Object.At(Align.LowerCenter, 0, _wake.Active ? 440 : _objectLine.Active ? 400 : 355);
    }

    /// <summary>On his page he is woken, or gets his star. The next fight waits for the player.</summary>
    internal void Wake()
    {
        DeActiveAutoAttack();
        GameScene.Instance?.Show<UIHeroDetailNormal>(_called);
    }

    void SetAutoBattle(bool isOn)
    {
        Save.SetAutoBattle(isOn);
        Save.SaveDirty();
        if (isOn) ActiveAutoAttack();
        else DeActiveAutoAttack();
    }

    /// <summary>Boxes are opened at once, above all else. Whoever joins for the victory itself comes in after them.</summary>
    List<LootData> Grant(List<LootData> rewards)
    {
        var boxes = rewards.FindAll(static reward => reward.Type is LootType.GearBox or LootType.Chest);
        List<LootData> rest = [.. rewards.Except(boxes)];
        List<LootData> Give(List<LootData> loots) => SOLootSaveFactory.Instance!.Loot(loots, Location.Battle, Source, true);
        if (boxes.Count == 0)
        {
            _evtBeforeLoot.Raise(new EventLootData(rest, Location.Battle, Source));
            var granted = Give(rest);
            _evtAfterLoot.Raise(new EventLootData(granted, Location.Battle, Source));
            return granted;
        }
        List<int> unseen = [.. DataManager.Save.HeroNormal.Unseen];
        var given = Give(rest);
        _joining = [.. DataManager.Save.HeroNormal.Unseen.Except(unseen)];
        given.AddRange(SOLootShow.Instance!.Loot(boxes, Location.Battle, Source, isMask: true, isTold: true));
        return given;
    }

    /// <summary>Whoever left the fight meanwhile wants no line-up in his village.</summary>
    protected override void OnDestroyed()
    {
        StopCountdown();
        base.OnDestroyed();
    }

    /// <summary>Boxes, their contents and new faces lie above one another.</summary>
    void OnHideView(UIView view)
    {
        if (!IsOnTop) return;
        if (_joining.Count > 0)
        {
            (var heroes, _joining) = (_joining, []);
            GameScene.Instance?.Show<UINewHero>(heroes);
            return;
        }
        StopHearing(_evtHideView, OnHideView);
        SetUpAutoNextBattle(Looking);
    }

    void ShowBoss(BattleLevelEntity won)
    {
        var isBoss = won.EnemyType == EnemyType.Boss;
        (_won.Alpha, _boss.Object.Active) = (isBoss ? 0 : 1, false);
        (_headline.Arguments, _headline.Key) = ([Localisation.Get($"Enemy_Name/{won.ListCompetitor[0].EnemyId}")], isBoss ? "Battle/Beaten" : "Battle/Victory");
        if (isBoss) _boss.Show(won.ListCompetitor[0].EnemyId);
    }

    /// <summary>Now everything has been looked at, and lies before the player.</summary>
    void SetUpAutoNextBattle(float more = Resting)
    {
        if (_boss.Object.Active) _confetti.Play();
        (_won.Alpha, _boss.Object.Active, _box.Object.Active) = (1, false, false);
        _objectLine.Active = !Campaign.IsComingSoon && Campaign.IsCanAutoBattle;
        Arrange();
        if (Campaign.IsComingSoon || !Ticket.IsEnough()) DeActiveAutoAttack();
        else if (Save.IsAutoBattle && !_isRoadsEnd) ActiveAutoAttack(more);
        TutorialManager.Instance.Init(Lesson.BailiffsHat);
    }

    void ActiveAutoAttack(float more = 0)
    {
        _timeAutoNextBattle = DataManager.Live.Config.Battle_TimeAutoNext + more;
        _warning = Warning;
        _tickAutoNextBattle.Action = TickAutoNextBattle;
        _tickAutoNextBattle.Register();
        _objectTick.Active = true;
    }

    void TickAutoNextBattle()
    {
        // Whoever is on his way to another button gets there.
        if (Input.Fingers.Count > 0 || Time.RealNow < Input.MovedAt + 1) _timeAutoNextBattle = MathF.Max(_timeAutoNextBattle, Resting + 1);
        _textNextBattle.Text = Localisation.Get(SeesLineup ? "Battle/LineupIn" : "Auto Next", --_timeAutoNextBattle);
        if (_timeAutoNextBattle <= 0) GoOn();
    }

    void GoOn()
    {
        if (SeesLineup)
        {
            ShowLineup();
            if (_warning is { } warning) UIToast.Say(warning);
            return;
        }
        _soBattleSettingNext.AutoNext();
        Hide();
        // Between two fights nothing can be opened: it would lie over the next one.
        GameScene.Instance?.Show<UILock>();
        _invokeKey.Register(StartNext, StartSeconds);
    }

    void ShowLineup()
    {
        _soBattleSettingNext.NextSuccess();
        Hide();
    }

    /// <summary>Where it can't begin the player is left with the line-up.</summary>
    void StartNext()
    {
        GameScene.Instance?.Hide<UILock>();
        if (_battleSettingStart.Action()) GameScene.Instance?.Hide<UIMainPreBattle>();
        else GameScene.Instance?.Show<UIMainPreBattle>();
    }

    /// <summary>This time the player goes on himself. What he has chosen for later victories stays.</summary>
    void DeActiveAutoAttack()
    {
        StopCountdown();
        _textNextBattle.Text = Localisation.Get("Next");
        _objectTick.Active = false;
    }

    void StopCountdown()
    {
        _tickAutoNextBattle.UnRegister();
        _invokeKey.UnRegister();
    }

    void TeachNext()
    {
        _isTutorialBattleEnd = false;
        TutorialManager.Instance.RegisterInit(Lesson.BailiffsHat, () => Manager.UI?.ShowRaycast(_reward.Object))
            .RegisterNext(Lesson.BailiffsHat, 1, static () => Manager.UI?.HideRaycast())
            .RegisterComplete(Lesson.BailiffsHat, PointAtNext)
            .Next(Lesson.FirstBattle, 6);
    }

    void PointAtNext()
    {
        _isTutorialBattleEnd = true;
        var next = _btnForward.Object;
        Manager.UI?.ShowLock(LockType.Black).ShowBubble(new BubbleChatData("1000002_2", next, new(0, 180, 0), new(500, 95))).ShowRaycast(next).ShowHand(next, new(0, -30, 0));
    }
}
