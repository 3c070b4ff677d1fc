using Brindlemoor.Game;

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

    internal Label _textLimit = null!, _textLevel = null!;
    internal SceneObject _btnNextLock = null!, _btnNext = null!, _btnNextAds = null!, _iconAds = null!;
    internal UIReward _reward = null!;
    internal Image _boss = null!;
    internal UIHero _best = null!;
    /// <summary>The others, the nearest to the middle last.</summary>
    internal UIHero[] _team = [];
    internal ParticleGraphic _confetti = null!;
    internal CanvasGroup _seen = null!;
    SOSkinHeroData _skinHero = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    SOBossRaidSettingNext _soBossRaidSettingNext = null!;
    SOBossRaidSettingWatchAds _soBossRaidSettingWatchAds = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        var cleared = DataManager.Base.BossRaid.Dictionary[DataManager.Save.BossRaid.MapSuccess];
        _textLevel.Text = Localisation.Get("BossRaid/Cleared", cleared.MapId + 1);
        _boss.Sprite = Sprites.Find("BattleEnemyAvatar", $"{RaidRules.BossOf(cleared)}");
        _reward.Set(Grant(cleared.Rewards.Clone()).Merge());
        ShowTeam();
        (_seen.Alpha, _seen.Interactable) = (0, false);
        Tweens.Kill(_seen);
        _seen.TweenAlpha(1, Fade).SetDelay(Fall).SetRealTime().OnStart(Appear);
        SetButton();
        Hear(EventID.GameChangeRemoveAd, SetButton);
        Hear<BattleType>(EventID.IncreaseBattleTicket, _ => SetButton());
    }

    void Appear()
    {
        _seen.Interactable = true;
        _confetti.Play();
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
            shown.Figure.Animation = "Cheer";
        }
    }

    /// <summary>Only its own buttons lead out of it.</summary>
    public override void Back() { }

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

    static List<LootData> Grant(List<LootData> rewards)
    {
        var boxes = rewards.FindAll(static reward => reward.Type is LootType.GearBox or LootType.Chest);
        var granted = SOLootSaveFactory.Instance!.Loot([.. rewards.Except(boxes)], Location.BossRaid, Source, true);
        return boxes.Count == 0 ? granted : [.. granted, .. SOLootShow.Instance!.Loot(boxes, Location.BossRaid, Source, isMask: true)];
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

/// <summary>A raid was lost, to its people or to its clock. It costs nothing to try again.</summary>
public sealed partial class UIBossRaidLose : UIView, IGround
{
    internal Label _levelText = null!;
    internal FigureGraphic _boss = null!;
    SOBossRaidSettingRetry _soBossRaidSettingRetry = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _levelText.Text = Localisation.Get("BossRaid/Number", DataManager.Save.BossRaid.Map + 1);
        _boss.Become($"Enemy/{RaidRules.BossOf(RaidRules.Shown)}");
    }

    /// <summary>Only its own buttons lead out of it.</summary>
    public override void Back() { }

    public void OnHome() => _soBossRaidSettingExit.Action();

    public void OnTryAgain()
    {
        if (!IsShow) return;
        _soBossRaidSettingRetry.Retry();
        Hide();
    }
}
