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

    internal Label _textLimit = null!, _textLevel = null!;
    internal SceneObject _btnNextLock = null!, _btnNext = null!, _btnNextAds = null!, _iconAds = null!;
    internal UIReward _reward = null!;
    internal Image _boss = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    SOBossRaidSettingNext _soBossRaidSettingNext = null!;
    SOBossRaidSettingWatchAds _soBossRaidSettingWatchAds = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        var cleared = DataManager.Base.BossRaid.Dictionary[DataManager.Save.BossRaid.MapSuccess];
        _textLevel.Text = Localisation.Get("BossRaid/Number", cleared.MapId + 1);
        _boss.Sprite = Sprites.Find("BattleEnemyAvatar", $"{RaidRules.BossOf(cleared)}");
        _reward.SetInRows(Grant(cleared.Rewards.Clone()), few: 5);
        SetButton();
        Hear(EventID.GameChangeRemoveAd, SetButton);
    }

    public override void Back() => OnHome();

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
        if (!isEarned) return;
        _soBossRaidSettingWatchAds.ShowAdsAddTicket();
        SetButton();
    }

    /// <summary>Boxes are opened before the player's eyes; all else is his without a word.</summary>
    static List<LootData> Grant(List<LootData> rewards)
    {
        var boxes = rewards.FindAll(static reward => reward.Type == LootType.GearBox);
        var received = SOLootSaveFactory.Instance!.Loot([.. rewards.Except(boxes)], Location.BossRaid, Source, true);
        if (boxes.Count > 0) received.AddRange(SOLootShow.Instance!.Loot(boxes, Location.BossRaid, Source, isMask: true));
        return received.Merge();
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
