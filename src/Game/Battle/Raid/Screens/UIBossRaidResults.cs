/*
 * Holds what the raid's pause popup and its two result pages do. The popup hands time back when it
 * is hidden, or starts the raid again. Both results share a base that runs in steps from Show: the
 * field alone, then the verdict, then the page, and last the field is taken away so that taps get
 * through. The victory gives out the reward and chooses the way forward from map, ticket and ads;
 * the defeat shows the boss, how near it was, and a tip.
 */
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
        // A second call while hidden must not set the speed again, as time may by then belong to
        // something else.
        if (!IsShow) return;
        _soBossRaidSettingSpeedUp.SetSpeed();
        base.Hide();
    }

    public void Exit() => _soBossRaidSettingExit.Action();

    public void Retry()
    {
        if (!IsShow) return;
        // Calls the base and not its own Hide, which would bring back the raid's chosen speed; a
        // retry begins at a scale of 1 instead.
        base.Hide();
        Time.Scale = 1;
        _soBossRaidSettingRetry.Retry();
    }
}

/// <summary>After a raid. One sees how it ends before the page comes, and no tap that was meant for the fight does anything there.</summary>
public abstract class UIBossRaidResult : UIView, IGround
{
    /// <summary>From the last blow to the page, and to its buttons.</summary>
    const float FieldSeconds = 1.8f, CalmSeconds = 2.8f;

    internal readonly CanvasGroup _page = new();
    /// <summary>It keeps taps away, and says over the field who has won.</summary>
    internal SceneObject _field = null!, _verdict = null!;
    internal SceneObject _ways = null!;
    /// <summary>
    /// One key serves all the steps, as each registers the next only when it runs. One UnRegister
    /// therefore stops whichever is waiting.
    /// </summary>
    readonly InvokeKey _next = new();

    /// <summary>Boxes come before the page, which tells all that was in them.</summary>
    public float SeenSeconds => FieldSeconds - 0.1f;

    public override void Show(object? data)
    {
        base.Show(data);
        (_page.Alpha, _field.Active, _verdict.Active, _ways.Active) = (0, true, false, false);
        // Counted in real time, like the later steps, so the result also comes when game time is
        // slowed or held.
        _next.Register(SayWho, FightVerdict.AfterBlow, Segment.RealtimeUpdate);
    }

    public override void Hide()
    {
        // Without this a step still waiting would switch parts of a hidden page on.
        _next.UnRegister();
        _field.Active = false;
        base.Hide();
    }

    protected override void OnDestroyed()
    {
        _next.UnRegister();
        base.OnDestroyed();
    }

    public sealed override void Back()
    {
        // While the field is up the back key is ignored, just as taps are.
        if (!_field.Active) OnHome();
    }

    public abstract void OnHome();

    void SayWho()
    {
        _verdict.Active = true;
        // AfterBlow has already gone by, so it is taken off and the page comes 1.8 seconds after
        // Show, whatever AfterBlow is.
        _next.Register(ShowPage, FieldSeconds - FightVerdict.AfterBlow, Segment.RealtimeUpdate);
    }

    void ShowPage()
    {
        (_page.Alpha, _verdict.Active, _ways.Active) = (1, false, true);
        // The buttons can be seen now, but the field keeps taps away for 2.8 - 1.8 = 1 second
        // more.
        _next.Register(() => _field.Active = false, CalmSeconds - FieldSeconds, Segment.RealtimeUpdate);
    }
}

/// <summary>A raid is cleared. Its reward is given in the moment when this opens.</summary>
public sealed partial class UIBossRaidWin : UIBossRaidResult
{
    const string Source = "Win";
    internal Label _textLimit = null!, _textLevel = null!;
    internal SceneObject _btnNextLock = null!, _btnNext = null!, _btnNextAds = null!, _iconAds = null!;
    internal UIReward _reward = null!;
    internal Image _boss = null!;
    internal UIHero _hero = null!;
    internal UIHero[] _team = [];
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    SOBossRaidSettingNext _soBossRaidSettingNext = null!;
    SOBossRaidSettingWatchAds _soBossRaidSettingWatchAds = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        // Reads MapSuccess, the raid that was cleared, where the defeat reads Map.
        var cleared = DataManager.Base.BossRaid.Dictionary[DataManager.Save.BossRaid.MapSuccess];
        _textLevel.Text = Localisation.Get("BossRaid/Number", cleared.MapId + 1);
        _boss.Sprite = Sprites.Find("BattleEnemyAvatar", $"{RaidRules.BossOf(cleared)}");
        BattleResultLayout.Gather(_hero, _team,
            [.. DataManager.Save.BossRaid.HeroSelecting.Keys.OrderByDescending(static hero => HeroRise.Power(DataManager.Save.HeroNormal.Dictionary[hero]))], "Cheer");
        // Each call of Show grants the reward, so it must be opened once for each victory. The
        // clone keeps the raid's own list out of the granting.
        _reward.SetInRows(Grant(cleared.Rewards.Clone()));
        SetButton();
        // The ad icon depends on the player's ad state, so the buttons are set again when that
        // changes.
        Hear(EventID.GameChangeRemoveAd, SetButton);
    }

    public void OnNext()
    {
        // Once the page is hidden, another tap can't go on to a further raid.
        if (!IsShow) return;
        _soBossRaidSettingNext.Next();
        Hide();
    }

    public void OnNextAds() => AdManager.RewardVideo.Show(AdLocation.R_TicketBossRaid, OnNextAdsSuccess);
    public override void OnHome() => _soBossRaidSettingExit.Action();

    void OnNextAdsSuccess(bool isEarned)
    {
        // An ad that wasn't watched to its reward changes nothing, and the button stays for
        // another try.
        if (!isEarned) return;
        _soBossRaidSettingWatchAds.ShowAdsAddTicket();
        // With enough tickets now, the plain button takes the place of the ad's; the player still
        // has to press it.
        SetButton();
    }

    /// <summary>Boxes are opened before the player's eyes; all else is his without a word.</summary>
    static List<LootData> Grant(List<LootData> rewards)
    {
        // Boxes are split off, as they go through the show that opens them, while the rest is
        // saved directly. What both give back is merged into one list for the page.
        var boxes = rewards.FindAll(static reward => reward.Type == LootType.GearBox);
        var received = SOLootSaveFactory.Instance!.Loot([.. rewards.Except(boxes)], Location.BossRaid, Source, true);
        if (boxes.Count > 0) received.AddRange(SOLootShow.Instance!.Loot(boxes, Location.BossRaid, Source, isMask: true, isTold: true));
        return received.Merge();
    }

    void SetButton()
    {
        var (isLast, hasTicket, canWatch) = (DataManager.Base.BossRaid.IsLastMap(), UIBossRaidGameModeInfo.Ticket.IsEnough(), SOBossRaidSettingWatchAds.CanWatch);
        // Together the three conditions leave exactly one active. The last map is locked even with
        // a ticket; before it, a ticket gives the plain button, no ticket but an ad to watch gives
        // the ad's, and neither gives the lock.
        _btnNextLock.Active = isLast || !hasTicket && !canWatch;
        _btnNext.Active = !isLast && hasTicket;
        _btnNextAds.Active = !isLast && !hasTicket && canWatch;
        // The limit on ads matters only to somebody without a ticket.
        _textLimit.Text = hasTicket ? "" : SOBossRaidSettingWatchAds.Limit;
        _iconAds.Active = DataManager.Save.Ad.IsShowReward;
    }
}

/// <summary>A raid was lost, to its people or to its clock. To try again costs nothing.</summary>
public sealed partial class UIBossRaidLose : UIBossRaidResult
{
    internal Label _levelText = null!;
    internal FigureGraphic _boss = null!;
    internal HowNear _near = null!;
    internal RaidTip _tip = null!;
    SOBossRaidSettingRetry _soBossRaidSettingRetry = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _levelText.Text = Localisation.Get("BossRaid/Number", DataManager.Save.BossRaid.Map + 1);
        var boss = RaidRules.BossOf(RaidRules.Shown);
        _boss.Become($"Enemy/{boss}");
        // How many enemies are left comes from the raid's scene; if another scene is running, 1 is
        // taken.
        _near.Show(boss, (BaseGameScene.Instance as BossRaidGameScene)?.TheirsLeft ?? 1);
        _tip.Tell();
    }

    public override void OnHome() => _soBossRaidSettingExit.Action();

    public void OnTryAgain()
    {
        // Hide follows the retry, so a second tap finds the page closed and can't start the raid
        // twice.
        if (!IsShow) return;
        _soBossRaidSettingRetry.Retry();
        Hide();
    }
}
