namespace Brindlemoor.Game;

/// <summary>
/// The root of the main village's interface. Who arrives is told what is new, one popup after the other by their priority;
/// who comes back from another scene finds the view that he left.
/// </summary>
public sealed class NormalScene : MainScene
{
    const int FirstNights = 3;
    /// <summary>Minutes after which nobody was at the fights any more.</summary>
    const double LongestFights = 60;

    public override void Enter()
    {
        HomeSquare.Village = DataManager.Save.Map.Id;
        base.Enter();
        var local = DataManager.Live.Local;
        if (string.IsNullOrWhiteSpace(local.SceneName)) Arrive();
        else
        {
            ComeBack(local.SceneName);
            local.SetSceneName("");
        }
        Welcome<UIOfflineNormal>();
    }

    /// <summary>In bad weather, and in the first nights, he has the village to look at.</summary>
    protected override bool IsCalm => !UIToastSnowStorm.IsHere && !UIToastSnowStorm.IsComing
        && DataManager.Save is not { Map.Id: 0, TimeModel: { Day: < FirstNights, Model.State: not StateType.Work } };

    /// <summary>Queues what the player should see; the queue sorts by priority.</summary>
    void Arrive()
    {
        CheckCamera();
        if (Recovery.Untold is { } recovery) AddViewAction<UIRecovery>(Priority.Recovery, data: recovery);
        if (DataManager.Save.MapNormal is { StartReward: true, Id: not 0 })
        {
            AddViewAction<UINewCity>(Priority.NextMap, isHideDone: false);
            View<UINewCity>(isShow: false)?.Cover();
        }
    }

    public override void Exit()
    {
        DataManager.Save.OfflineNormal.SetLastTimeOffline();
        base.Exit();
    }

    void ComeBack(string from)
    {
        CheckForceGetOfflineReward();
        if (from == "Universe") CheckCamera();
        else SOCameraFirstGame.Instance?.Play(0.1f, 0.1f);
        if (from == SOBattleSettingExit.Hub) Unveil(Show<UIGameMode>()?.Content.Get<CanvasGroup>());
    }

    /// <summary>A new scene hears no taps at first: what the player comes back to is seen as soon as he can close it.</summary>
    static async void Unveil(CanvasGroup? window)
    {
        if (window == null) return;
        window.Alpha = 0;
        await Waits.Until(static () => Taps.Shared.Enabled);
        if (window != null) window.Alpha = 1;
    }

    /// <summary>While the player fought the village worked on as on any day; he gets its goods without a word.</summary>
    void CheckForceGetOfflineReward()
    {
        var offline = DataManager.Save.OfflineNormal;
        var minutes = offline.TimeOffline.TotalMinutes;
        var most = DataManager.Save.Vip.IsVip ? GameConfig.Vip_MaxHoursOffline : GameConfig.Offline_MaxHoursNormal;
        var made = minutes <= LongestFights ? OfflineGains.OfVillageAtWork(minutes) : OfflineGains.OfVillage(Math.Min(minutes, most * 60.0));
        SOLootSaveFactory.Instance?.Loot(made, Location.Offline, "Reward", true);
        offline.Claim(false);
    }
}
