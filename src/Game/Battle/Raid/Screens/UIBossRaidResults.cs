using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>The raid stands still. Whatever closes this lets it go on.</summary>
public sealed partial class UIBossRaidBattlePause : UIView
{
    SOBossRaidSettingSpeedUp _soBossRaidSettingSpeedUp = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    SOBossRaidSettingRetry _soBossRaidSettingRetry = null!;

    public override void Hide()
    {
        if (!IsShow) return;
        _soBossRaidSettingSpeedUp.SetSpeed();
        base.Hide();
    }

    public void Exit() => _soBossRaidSettingExit.Action();

    public void Retry()
    {
        if (!IsShow) return;
        base.Hide();
        Time.Scale = 1;
        _soBossRaidSettingRetry.Retry();
    }
}

/// <summary>A raid is cleared. Its reward is given in the moment when this opens.</summary>
public sealed partial class UIBossRaidWin : UIView, IGround
{
    const string Source = "Win";
    /// <summary>First one sees how the boss falls.</summary>
    const float Fall = 1.3f, Fade = 0.25f;
    /// <summary>Then that the raid is won, before his box is opened above it.</summary>
    const float Glory = UIBattleWin.ReadInPassing;

    internal Label _textLimit = null!, _textLevel = null!;
    internal SceneObject _btnNextLock = null!, _btnNext = null!, _btnNextAds = null!, _iconAds = null!;
    internal UIReward _reward = null!;
    internal Image _boss = null!;
    internal UIHero _best = null!;
    /// <summary>The others, the nearest to the middle last.</summary>
    internal UIHero[] _team = [];
    internal ParticleGraphic _confetti = null!;
    internal CanvasGroup _seen = null!;
    /// <summary>All that leads on: first his box opens by itself.</summary>
    internal SceneObject _ways = null!;
    SOSkinHeroData _skinHero = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    SOBossRaidSettingNext _soBossRaidSettingNext = null!;
    SOBossRaidSettingWatchAds _soBossRaidSettingWatchAds = null!;
    /// <summary>What the boss leaves behind to be opened, and what is in it: the player has it already, and sees it when the boss lies.</summary>
    List<LootData> _boxes = [], _found = [], _plain = [];
    readonly InvokeKey _open = new();

    public override void Show(object? data)
    {
        base.Show(data);
        var cleared = DataManager.Base.BossRaid.Dictionary[DataManager.Save.BossRaid.MapSuccess];
        _textLevel.Text = Localisation.Get(DataManager.Base.BossRaid.IsLastMap() ? "BossRaid/Cleared" : "BossRaid/ClearedNext", cleared.MapId + 1, cleared.MapId + 2);
        _boss.Sprite = Sprites.Find("BattleEnemyAvatar", $"{RaidRules.BossOf(cleared)}");
        Grant(cleared.Rewards.Clone());
        ShowReward(_boxes);
        ShowTeam();
        (_seen.Alpha, _seen.Interactable, _ways.Active) = (0, false, false);
        Tweens.Kill(_seen);
        _seen.TweenAlpha(1, Fade).SetDelay(Fall).SetRealTime().OnStart(Appear);
        SetButton();
        Hear(EventID.GameChangeRemoveAd, SetButton);
        Hear<BattleType>(EventID.IncreaseBattleTicket, _ => SetButton());
    }

    public override void Hide()
    {
        _open.UnRegister();
        base.Hide();
    }

    void Appear()
    {
        _confetti.Play();
        _open.Register(Open, Glory, Segment.RealtimeUpdate);
        List<int> newcomers = [.. DataManager.Save.HeroNormal.Unseen];
        if (newcomers.Count > 0) GameScene.Instance?.Show<UINewHero>(newcomers)?.SetSorting(UILootEffect.Order + 1);
    }

    void Open()
    {
        _seen.Interactable = _ways.Active = true;
        ShowReward(_found);
        if (_boxes.Count > 0) SOLootShow.Instance!.Loot(_boxes, Location.BossRaid, Source, isMask: true, grant: _ => _found);
    }

    /// <summary>Everybody who was sent; the first of them stands in the middle.</summary>
    void ShowTeam()
    {
        int[] heroes = [.. DataManager.Save.BossRaid.HeroSelecting.Values.OrderBy(static hero => hero.Slot).Select(static hero => hero.Id)];
        foreach (var (place, shown) in _team.Append(_best).Reverse().Index())
        {
            shown.Object.Active = place < heroes.Length;
            if (!shown.Object.Active) continue;
            shown.Load(heroes[place]);
            if (_skinHero.GetAnimNameCurrentSkinHero(heroes[place], out var outfit)) shown.SetSkin(outfit);
            WornGear.Show(shown.Figure.Skeleton, heroes[place]);
        }
        BattleResultLayout.Pose(_best, "Cheer");
    }

    /// <summary>Home, once the prize can be seen.</summary>
    public override void Back()
    {
        if (_seen.Interactable) OnHome();
    }

    public void OnNext()
    {
        if (!IsShow) return;
        _soBossRaidSettingNext.Next();
        Hide();
    }

    public void OnNextAds() => AdManager.RewardVideo.Show(AdLocation.R_TicketBossRaid, OnNextAdsSuccess);
    public void OnHome() => _soBossRaidSettingExit.Action();

    void OnNextAdsSuccess(bool isEarned)
    {
        if (isEarned) _soBossRaidSettingWatchAds.ShowAdsAddTicket();
    }

    void Grant(List<LootData> rewards)
    {
        List<LootData> Take(List<LootData> part) => part.Count == 0 ? [] : SOLootSaveFactory.Instance!.Loot(part, Location.BossRaid, Source, true);
        _boxes = rewards.FindAll(static reward => reward.Type is LootType.GearBox or LootType.Chest);
        (_plain, _found) = (Take([.. rewards.Except(_boxes)]), Take(_boxes));
    }

    /// <param name="rest">The boxes while they are shut, and then what was in them.</param>
    void ShowReward(List<LootData> rest)
    {
        _reward.TellWhoJoins();
        _reward.SetInRows(_plain.Concat(rest).ToList().Merge(), few: 5);
    }

    void SetButton()
    {
        var (isLast, hasTicket, canWatch) = (DataManager.Base.BossRaid.IsLastMap(), UIBossRaidGameModeInfo.Ticket.IsEnough(), SOBossRaidSettingWatchAds.CanWatch);
        _btnNextLock.Active = isLast || !hasTicket && !canWatch;
        _btnNext.Active = !isLast && hasTicket;
        _btnNextAds.Active = !isLast && !hasTicket && canWatch;
        _textLimit.Text = hasTicket ? "" : SOBossRaidSettingWatchAds.Limit;
        _iconAds.Active = DataManager.Save.Ad.IsShowReward;
    }
}

/// <summary>How far a raid came that was lost.</summary>
/// <param name="Boss">What was left of its boss, if he had come.</param>
/// <param name="Strength">Of those who were sent.</param>
public sealed record RaidDefeat(int Wave, float? Boss, float Strength);

/// <summary>A raid was lost, to its people or to its clock. It tells how near it was and what turns it; to try again costs nothing.</summary>
public sealed partial class UIBossRaidLose : UIView, IGround
{
    /// <summary>With so much of the boss left it was close.</summary>
    const float Close = 0.3f;

    internal Label _levelText = null!, _near = null!, _why = null!, _raiseText = null!;
    internal SceneObject _paper = null!, _raise = null!, _again = null!;
    internal FigureGraphic _boss = null!;
    internal ProgressBar _left = null!;
    SOBossRaidSettingRetry _soBossRaidSettingRetry = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    Event<UIView> _evtHideView = null!;
    RaidDefeat _defeat = null!;
    Riser? _riser;
    /// <summary>What they were worth when they lost.</summary>
    float _power;
    double _shownAt;

    static List<int> Sent => [.. DataManager.Save.BossRaid.HeroSelecting.Keys];

    public override void Show(object? data)
    {
        base.Show(data);
        (_defeat, _shownAt) = (data as RaidDefeat ?? new(0, null, 0), Time.RealNow);
        _power = RaidStrength.PowerOf(Sent);
        var (raid, boss) = (RaidRules.Shown, RaidRules.BossOf(RaidRules.Shown));
        _levelText.Text = Localisation.Get("BossRaid/Number", raid.MapId + 1);
        _boss.Become($"Enemy/{boss}");
        (_left.Object.Active, _left.Value) = (_defeat.Boss is not null, _defeat.Boss ?? 1);
        _near.Text = _defeat.Boss is { } left ? left <= Close ? Localisation.Get("Battle/SoClose") : Localisation.Get("BossRaid/BossLeft", Localisation.Get($"Enemy_Name/{boss}"), MathF.Ceiling(left * 100))
            : Localisation.Get("BossRaid/CameTo", _defeat.Wave + 1, raid.BossRaidMapDictionary.Count);
        ShowRemedy();
        Hear(_evtHideView, _ => ShowRemedy());
    }

    public override void Back()
    {
        if (Time.RealNow - _shownAt >= UIBattleResult.Settled) OnHome();
    }

    public void OnHome() => _soBossRaidSettingExit.Action();
    public void OnRaise() => GameScene.Instance?.Show<UIRaiseHero>(_riser);

    public void OnTryAgain()
    {
        if (!IsShow) return;
        _soBossRaidSettingRetry.Retry();
        Hide();
    }

    /// <summary>Levels count while they are missing; then it is the rules that one can make better use of.</summary>
    void ShowRemedy()
    {
        var now = _defeat.Strength * RaidStrength.PowerOf(Sent) / Math.Max(1, _power);
        var levels = now > 0 ? RaidStrength.LevelsMissing(Sent, RaidStrength.NeededFor(RaidRules.Shown) / now) : 0;
        // No level makes up for those who were left at home.
        var (sent, most) = (Sent.Count, Math.Min(DataManager.Live.Config.Max_Slot_Battle, _soBattleQuickDeploy.GetListHeroBattleSortByPower(true).Count));
        var isFew = sent < most;
        _riser = isFew ? null : _soBattleQuickDeploy.FindRiser(Sent, isBehind: levels > 0, isRaid: true);
        _why.Text = levels switch
        {
            _ when isFew => Localisation.Get("Battle/SentFew", sent, most),
            0 when now > Odds.Felt * _defeat.Strength => Localisation.Get("Battle/Stronger", MathF.Round(_defeat.Strength).Show(), MathF.Round(now).Show()),
            0 => Localisation.Get("LoadingTips/BossRaid_1"),
            _ when _defeat.Boss <= Close => Localisation.Get("Battle/LittleMissing"),
            1 => Localisation.Get("Battle/LevelMissing"),
            _ => Localisation.Get("Battle/LevelsMissing", levels),
        };
        _raise.Active = _riser is not null;
        if (SOIdleCacheProduct.IsFull && Solutions.KnowsJar) _why.Text = Localisation.Get("Battle/JarFull") + "\n" + _why.Text;
        else if (levels > 0 && _riser is null && !isFew) _why.Text += "\n" + Localisation.Get("Battle/Later");
        _paper.Size(1000, _raise.Active ? 340 : 210);
        _why.Object.At(Align.LowerCenter, 0, _raise.Active ? 440 : 300);
        if (_riser is { Hero.HeroEntity.Id: var hero }) _raiseText.Text = Localisation.Get("Battle/Raise", Localisation.Get($"Hero_Name/{hero}"));
        // One of them is what he should do.
        _again.Repaint(_raise.Active && levels > 0 ? "Blue_Large" : "Green_Large");
        _raise.Repaint(levels > 0 ? "Green_Large" : "Blue_Large");
    }
}
