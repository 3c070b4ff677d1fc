/*
 * Shows the raid that RaidRules.Shown picks and offers to fight it, to sweep the last cleared one,
 * or to watch an ad for a ticket. Show fills the page and then listens, so that SetButton runs
 * again whenever tickets change or ads are removed. The handlers check the ticket again themselves
 * and do not rely on which buttons are visible. CoverHub hides the window behind, and Hide has to
 * bring it back.
 */
using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>The raid that comes next: who waits there, whom its rules help, and what it pays. Cleared ones can be taken again for a ticket.</summary>
public sealed partial class UIBossRaidGameModeInfo : UIView
{
    internal SceneObject _btnSweep = null!, _btnAds = null!, _btnBattle = null!, _btnLock = null!, _iconAds = null!;
    internal SceneObject[] _buffNerf = [];
    internal Label _txtLimit = null!, _txtLevel = null!, _txtBoss = null!, _txtPays = null!, _txtSweep = null!, _txtWaves = null!;
    internal UIReward _reward = null!;
    internal FigureGraphic _boss = null!;
    SOBossRaidSettingWatchAds _soBossRaidSettingWatchAds = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOBossRaidSettingStartBattle _soBossRaidSettingStartBattle = null!;
    SceneObject? _hub;
    /// <summary>
    /// Set by the first tap on fight that goes through, so that a second one cannot begin the
    /// battle again; Show clears it.
    /// </summary>
    bool _isLeaving;

    internal static BattleTicketData Ticket => new() { Type = BattleType.BossRaid, Value = 1 };
    static BossRaidSave Save => DataManager.Save.BossRaid;

    public override void Show(object? data)
    {
        base.Show(data);
        _isLeaving = false;
        var raid = RaidRules.Shown;
        _txtLevel.Text = Localisation.Get("BossRaid/Number", raid.MapId + 1);
        ShowRewards(Headline(raid), Ui.Ink, raid.Rewards);
        _txtSweep.Text = Localisation.Get("BossRaid/Sweep", Save.MapSuccess + 1);
        CoverHub();
        var rules = _soBattleQuickDeploy.RulesToFollow;
        // A place without a rule yields null, and RaidRules.Show then hides its row: with one rule
        // the second row is gone.
        foreach (var (place, row) in _buffNerf.Index()) RaidRules.Show(row, rules.ElementAtOrDefault(place));
        var boss = RaidRules.BossOf(raid);
        // He has to become the boss first, since the scale below is measured on the new skeleton.
        // It is Tall divided by his top, but at most 2.1: a top at a third of Tall would give 3
        // and is held at 2.1, a top at twice Tall gives 0.5.
        _boss.Become($"Enemy/{boss}");
        // He keeps his crown on.
        _boss.Skeleton.Scale = new(Math.Min(Largest, Tall / _boss.Skeleton.TopIn("Idle")));
        _txtBoss.Text = Localisation.Get($"Enemy_Name/{boss}");
        _txtWaves.Text = Localisation.Get("BossRaid/Waves", raid.BossRaidMapDictionary.Count, DataManager.Live.Config.BossRaid_TimeBattle);
        SetButton();
        Hear<BattleType>(EventID.IncreaseBattleTicket, _ => SetButton());
        Hear<BattleType>(EventID.SubtractBattleTicket, _ => SetButton());
        Hear(EventID.GameChangeRemoveAd, SetButton);
        TutorialManager.Instance.RegisterComplete(Lesson.ToTheRaid, static () => TutorialManager.Instance.Init(Lesson.RaidPage))
            .RegisterComplete(Lesson.RaidPage, () => TutorialManager.Instance.RegisterInit(Lesson.RaidBegin, PointAtFight).Init(Lesson.RaidBegin));
    }

    public override void Hide()
    {
        if (_hub != null) _hub.Active = true;
        base.Hide();
    }

    /// <summary>
    /// Sweeps the raid at MapSuccess, not the one on show. Before the first win that number is
    /// below zero, no raid is found, and no ticket is spent.
    /// </summary>
    public void OnSweep()
    {
        if (!DataManager.Base.BossRaid.Dictionary.TryGetValue(Save.MapSuccess, out var cleared) || !Ticket.IsEnough()) return;
        // Taken only after both checks and before the loot is paid. The goal below counts every
        // entry of every wave: three waves of four make 12.
        Ticket.Consume(Location.BossRaid, "Sweep");
        // Whoever has won all raids has no other way to what a task asks. It counts as many as he would have beaten.
        if (!DataManager.Base.BossRaid.Dictionary.ContainsKey(Save.MapSuccess + 1))
            Goals.Done(RequireType.KillBossBossRaid, value: cleared.BossRaidMapDictionary.Values.Sum(static wave => wave.ListCompetitor.Count));
        // The rewards belong to the table that later sweeps and Show read again, so Loot gets a
        // clone of the list.
        var paid = SOLootShow.Instance!.Loot(cleared.Rewards.Clone(), Location.BossRaid, "OnSweep", isMask: true);
        // What flies off is gone before one has read it.
        ShowRewards(Localisation.Get("BossRaid/Paid", Save.MapSuccess + 1), RaidRules.Help, paid.Merge());
    }

    public void OnAds()
    {
        if (SOBossRaidSettingWatchAds.CanWatch && !Ticket.IsEnough()) AdManager.RewardVideo.Show(AdLocation.R_TicketBossRaid, OnNextAdsSuccess);
    }

    public void OnBattle()
    {
        if (_isLeaving || !Ticket.IsEnough()) return;
        _isLeaving = true;
        TutorialManager.Instance.Next(Lesson.RaidBegin, 1);
        _soBossRaidSettingStartBattle.Battle();
    }

    void ShowRewards(string headline, Color color, List<LootData> rewards)
    {
        (_txtPays.Text, _txtPays.Color) = (headline, color);
        _reward.SetWithin(rewards, Inner, largest: 1);
    }

    /// <summary>Some raids have a better box: one knows before for which it is worth growing.</summary>
    static string Headline(BossRaidMapEntity raid)
    {
        // Takes the first match in the table's own order, so the nearest finer box is named only
        // while the table lists its raids by MapId. Which box is finer follows from the order of
        // the rarity enum.
        var finer = DataManager.Base.BossRaid.Dictionary.Values.FirstOrDefault(later => later.MapId > raid.MapId && BoxOf(later) > BoxOf(raid));
        return finer is null ? Localisation.Get("BossRaid/Pays") : Localisation.Get("BossRaid/PaysFiner", finer.MapId + 1, GearText.Box(BoxOf(finer)));
    }

    /// <summary>
    /// Only the first gear box among the rewards counts; a raid without one gives None.
    /// </summary>
    static GearBoxRarity BoxOf(BossRaidMapEntity raid) => raid.Rewards.Select(static prize => prize.Data).OfType<GearBoxData>().Select(static box => box.Rarity).FirstOrDefault(GearBoxRarity.None);

    /// <summary>The choice of fights stays open behind it, but is wider and would peek out.</summary>
    void CoverHub()
    {
        if (GameScene.Instance is not { } scene || !scene.IsShow<UIGameMode>()) return;
        _hub = scene.View<UIGameMode>()!.Content.Find("Window")!;
        _hub.Active = false;
    }

    void PointAtFight() => Manager.UI?.PointAt(_btnBattle);

    void OnNextAdsSuccess(bool isEarned)
    {
        if (isEarned) _soBossRaidSettingWatchAds.ShowAdsAddTicket();
    }

    void SetButton()
    {
        var (isLast, hasTicket, canWatch) = (DataManager.Base.BossRaid.IsLastMap(), Ticket.IsEnough(), SOBossRaidSettingWatchAds.CanWatch);
        // Of lock, fight and ad just one is active. After the last raid it is the lock, even with
        // a ticket; before that a ticket shows fight, no ticket but an ad to watch shows the ad,
        // and neither shows the lock. Sweep goes by itself and can stand beside fight or lock.
        _btnLock.Active = isLast || !hasTicket && !canWatch;
        _btnSweep.Active = Save.MapSuccess >= 0 && hasTicket;
        _btnBattle.Active = !isLast && hasTicket;
        _btnAds.Active = !isLast && !hasTicket && canWatch;
        // Reads the sweep button's state, so it has to come after the line that sets it.
        _txtLimit.Text = !hasTicket ? SOBossRaidSettingWatchAds.Limit : _btnSweep.Active ? Localisation.Get("BossRaid/SweepHow", Save.MapSuccess + 1) : "";
        _iconAds.Active = DataManager.Save.Ad.IsShowReward;
    }
}
