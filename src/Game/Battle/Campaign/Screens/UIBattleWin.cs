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
    const string Source = "Win";
    /// <summary>So long the victory is alone. Then its boxes open, and whoever joined comes in; a tap brings them sooner.</summary>
    internal const float ReadInPassing = 3;

    internal Label _textNextBattle = null!, _txtHeadline = null!, _txtNewcomer = null!;
    internal SceneObject _objectLine = null!, _objectTick = null!;
    /// <summary>Those that a fight can earn.</summary>
    internal SceneObject[] _stars = [];
    internal UIReward _reward = null!;
    internal ParticleGraphic _confetti = null!;
    /// <summary>Who did most.</summary>
    internal UIHero _best = null!;
    /// <summary>The others, the nearest to him last.</summary>
    internal UIHero[] _team = [];
    SOGardenStat _soGardenStat = null!;
    SOBattleSettingNext _soBattleSettingNext = null!;
    SOBattleSettingStart _battleSettingStart = null!;
    Event _eventDeActiveAutoAttack = null!;
    Event<UIView> _evtHideView = null!;
    Event<EventLootData> _evtBeforeLoot = null!, _evtAfterLoot = null!;
    readonly InvokeKey _invokeKey = new();
    readonly TickData _tickAutoNextBattle = new(Segment.RealtimeUpdate, 1);
    readonly InvokeKey _greeting = new();
    /// <summary>Who joined, and what is still to be told of it.</summary>
    List<int> _newcomers = [];
    /// <summary>Whoever joined for the victory itself. Who sits in a box is its secret.</summary>
    int? _joined;
    /// <summary>A friend of the garden who has all his pieces: the button leads to where he is woken, and no row of fights hurries past that.</summary>
    Hero? _sleeper;
    EventLootData? _news;
    float _timeAutoNextBattle;
    bool _isTutorialBattleEnd;

    /// <summary>Chests and boxes and what was in them: it is the player's at once, and they open when he has seen that he won.</summary>
    (List<LootData> Won, List<LootData> Held)? _boxes;

    /// <summary>There is more to see than the prize.</summary>
    bool HasMore => _news is not null || _boxes is not null;

    protected override string Forward => "Battle/Next";
    protected override string? First => _boxes is { Won: [var box, .. var others] } ? Localisation.Get(others.Count > 0 ? "Battle/OpenAll" : $"Battle/Open_{box.Type}")
        : _news is not null && _newcomers is [var who, ..] ? Localisation.Get("Battle/Meet", NameOf(who))
        : _sleeper is { HeroEntity.Id: var friend } ? Localisation.Get("Hero/CanWake", NameOf(friend)) : null;
    protected override bool IsHomeOpen => !HasMore;
    static BattleMapSave Save => DataManager.Save.BattleMap;
    static BattleMapTable Campaign => DataManager.Base.BattleMap;
    /// <summary>Nothing lies above it: what it gave has been looked at.</summary>
    bool IsOnTop => GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final == this;

    public override void Show(object? data)
    {
        base.Show(data);
        var won = Campaign.Level;
        ShowStars(Deeds.Fallen);
        var granted = Grant(FightRewards.Of(won, _soGardenStat));
        _soBattleSettingNext.Next();
        _reward.TellWhoJoins();
        _reward.SetWithin(granted.Merge(), room: 1000, largest: 1.4f);
        _txtNewcomer.Text = _joined is { } who ? $"<size=64><color=#FFD45E>{Localisation.Get("Battle/NewHero", NameOf(who))}</color></size>\n{UINewHero.Brings(Hero.Own(who))}" : "";
        ShowTicket();
        _btnForward.Active = First is not null || !Campaign.IsComingSoon;
        _objectTick.Active = Save.IsAutoBattle;
        Celebrate();
        Hear(_eventDeActiveAutoAttack, DeActiveAutoAttack);
        TeachNext();
        Hear(_evtHideView, OnHideView);
        if (HasMore) _greeting.Register(Greet, ReadInPassing, Segment.RealtimeUpdate);
        else if (IsOnTop) SetUpAutoNextBattle();
    }

    public override void Hide()
    {
        StopCountdown();
        base.Hide();
    }

    public override void OnHome()
    {
        if (IsGreeting()) return;
        StopCountdown();
        base.OnHome();
    }

    public void OnNext()
    {
        if (!IsShow || IsGreeting() || _invokeKey.IsRunning || IsWaking() || !HasTicket()) return;
        if (_isTutorialBattleEnd)
        {
            Manager.UI?.Clear();
            TutorialManager.Instance.Save.Know(Lesson.BattleEndNext);
        }
        // Who goes on himself wants to see the line-up from now on.
        if (Save.IsAutoBattle) SetAutoBattle(false);
        _soBattleSettingNext.NextSuccess();
        Hide();
    }

    /// <summary>Whether each fight is to be followed by the next one by itself.</summary>
    public void AutoAttackClicked()
    {
        if (Save.IsAutoBattle || HasTicket()) SetAutoBattle(!Save.IsAutoBattle);
    }

    void SetAutoBattle(bool isOn)
    {
        Save.SetAutoBattle(isOn);
        Save.SaveDirty();
        _objectTick.Active = isOn;
        if (isOn) ActiveAutoAttack();
        else DeActiveAutoAttack();
    }

    /// <summary>For the heroes who still stand, and the line below says who has cost one.</summary>
    void ShowStars(IReadOnlyCollection<int> fallen)
    {
        var won = Math.Max(1, _stars.Length - fallen.Count);
        foreach (var (place, star) in _stars.Index()) star.Active = place < won;
        _txtHeadline.Text = Localisation.Get(fallen.Count == 0 ? "Battle/NobodyFell" : HaveAllFallen ? "Battle/FollowersWon" : "Battle/ForAllStars", _stars.Length, string.Join(", ", fallen.Select(NameOf)), won);
    }

    /// <summary>Their followers have won.</summary>
    bool HaveAllFallen => Deeds.Fallen.Count == Deeds.Ranking.Count();

    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");

    void Celebrate()
    {
        _confetti.Play();
        // Whoever joins for it is what one remembers of this victory.
        List<int> sent = [.. Deeds.Ranking.Select(static deed => deed.Hero)];
        if (_joined is { } newcomer) sent.Insert(0, newcomer);
        ShowTeam(sent, _best, _team, "Cheer", _joined is not null ? BattleResultLayout.New : BattleResultLayout.First);
        if (HaveAllFallen) return;
        // Whoever fell is glad too, but leaps no more today.
        foreach (var (place, hero) in _team.Append(_best).Reverse().Index())
            if (place < sent.Count && Deeds.Fallen.Contains(sent[place])) hero.Figure.Animation = "Wave";
    }

    /// <summary>Chests are opened before the player's eyes and show there what they held; all else is in the list, which has to fit.</summary>
    List<LootData> Grant(List<LootData> rewards)
    {
        var boxes = rewards.FindAll(static reward => reward.Type is LootType.GearBox or LootType.Chest);
        List<LootData> rest = [.. rewards.Except(boxes)];
        List<int> known = [.. Unseen];
        if (boxes.Count > 0) _boxes = (boxes, SOLootSaveFactory.Instance!.Loot(boxes, Location.Battle, Source, true));
        List<int> boxed = [.. Unseen];
        _evtBeforeLoot.Raise(new EventLootData(rest, Location.Battle, Source));
        var granted = SOLootSaveFactory.Instance!.Loot(rest, Location.Battle, Source, true);
        (_newcomers, _news) = ([.. Unseen.Except(known)], new EventLootData(granted, Location.Battle, Source));
        _joined = Unseen.Except(boxed).Select(static who => (int?)who).FirstOrDefault();
        if (_newcomers.Count == 0) Tell();
        _sleeper = granted.Concat(_boxes?.Held ?? []).Select(static loot => loot.Data).OfType<HeroFragmentData>().Select(static piece => Assets.Get<SOHero>().Get(piece.Hero)).FirstOrDefault(static hero => hero is not null && HeroQuestions.CanWake(hero));
        return granted;
    }

    static IEnumerable<int> Unseen => DataManager.Save.HeroNormal.Unseen;

    void Tell()
    {
        if (_news is not { } news) return;
        _news = null;
        _evtAfterLoot.Raise(news);
    }

    /// <summary>He comes in over the prize for which he came, and not over a box that is just being opened.</summary>
    void Greet()
    {
        _greeting.UnRegister();
        if (!IsShow || !IsOnTop) return;
        if (_boxes is { } boxes)
        {
            _boxes = null;
            SOLootShow.Instance!.Loot(boxes.Won, Location.Battle, Source, isMask: true, grant: _ => boxes.Held);
            return;
        }
        // What was in the box may have told of him already.
        if (_newcomers.Exists(Unseen.Contains)) Tell();
        _news = null;
        // Or it has forgotten that he is new.
        List<int> unseen = [.. _newcomers.Where(Unseen.Contains)];
        if (unseen.Count > 0) GameScene.Instance!.Show<UINewHero>(unseen)?.SetSorting(UILootEffect.Order + 1);
        if (IsOnTop) SetUpAutoNextBattle();
    }

    /// <summary>Whoever taps has read enough, and sees first what there is.</summary>
    bool IsGreeting()
    {
        if (!HasMore) return false;
        Greet();
        return true;
    }

    /// <summary>When his page closes, all goes on from here.</summary>
    bool IsWaking()
    {
        if (_sleeper is not { } friend) return false;
        _sleeper = null;
        Hear(_evtHideView, OnHideView);
        GameScene.Instance!.Show<UIHeroDetailNormal>(friend);
        return true;
    }

    protected override void OnDestroyed()
    {
        // Whoever left the fight meanwhile wants no line-up in his village.
        StopCountdown();
        base.OnDestroyed();
    }

    /// <summary>Boxes, their contents and new faces lie above one another.</summary>
    void OnHideView(UIView view)
    {
        if (!IsOnTop || _greeting.IsRunning || SOLootShow.Instance is { RequireUI: > 0 }) return;
        if (HasMore) Greet();
        else SetUpAutoNextBattle();
    }

    void SetUpAutoNextBattle()
    {
        StopHearing(_evtHideView, OnHideView);
        StopCountdown();
        ShowTicket();
        _btnForward.Active = First is not null || !Campaign.IsComingSoon;
        // Without a ticket none starts.
        _objectLine.Active = !Campaign.IsComingSoon && Campaign.IsCanAutoBattle && Ticket.IsEnough();
        if (Campaign.IsComingSoon || !Ticket.IsEnough()) DeActiveAutoAttack();
        else if (Save.IsAutoBattle) ActiveAutoAttack();
        // Whoever joined has been looked at.
        TutorialManager.Instance.Init(Lesson.BailiffsHat);
    }

    void ActiveAutoAttack()
    {
        if (HasMore || _sleeper is not null) return;
        _timeAutoNextBattle = DataManager.Live.Config.Battle_TimeAutoNext;
        _tickAutoNextBattle.Action = TickAutoNextBattle;
        _tickAutoNextBattle.Register();
    }

    void TickAutoNextBattle()
    {
        _textNextBattle.Text = Localisation.Get("Auto Next", --_timeAutoNextBattle);
        if (_timeAutoNextBattle <= 0) GoOn();
    }

    void GoOn()
    {
        _soBattleSettingNext.AutoNext();
        Hide();
        // Between two fights nothing can be opened: it would lie over the next one.
        GameScene.Instance?.Show<UILock>();
        _invokeKey.Register(StartNext, StartSeconds);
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
        _tickAutoNextBattle.UnRegister();
        _invokeKey.UnRegister();
        ShowTicket();
    }

    void StopCountdown()
    {
        _greeting.UnRegister();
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
        Manager.UI?.ShowLock(LockType.Black).ShowBubble(new BubbleChatData("1000002_2", _btnForward, new(0, 180, 0), new(500, 95))).ShowRaycast(_btnForward).ShowHand(_btnForward, new(0, -30, 0));
    }
}
