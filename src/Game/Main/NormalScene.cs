namespace Brindlemoor.Game;

/// <summary>
/// The root of the main village's interface. Who arrives is told what is new, one popup after the other by their priority;
/// who comes back from another scene finds the view that he left.
/// </summary>
public sealed class NormalScene : MainScene
{
    const int FirstNights = 3;

    SOGardenStat _soGardenStat = null!;
    SOConstruction _construction = null!;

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
    protected override bool IsCalm => !UIToastSnowStorm.IsHere && !UIToastSnowStorm.IsComing && !UIToastFirstEvening.IsNear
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

    void ComeBack(string from)
    {
        if (from == SOBattleSettingExit.Hub) Show<UIGameMode>();
        if (from == SOBattleSettingExit.Jar) Show<UIIdleElixir>();
        CheckForceGetOfflineReward();
        if (from == "Universe") CheckCamera();
        else SOCameraFirstGame.Instance?.Play(0.1f, 0.1f);
    }

    /// <summary>While the player was elsewhere the village worked on; he gets its goods without a word.</summary>
    void CheckForceGetOfflineReward()
    {
        var offline = DataManager.Save.OfflineNormal;
        if (!offline.IsReward) return;
        var most = DataManager.Save.Vip.IsVip ? GameConfig.Vip_MaxHoursOffline : GameConfig.Offline_MaxHoursNormal;
        var minutes = Math.Min(offline.TimeOffline.TotalMinutes, most * 60.0);
        SOLootSaveFactory.Instance?.Loot(GetReward(minutes, GameConfig.Offline_Rate), Location.Offline, "Reward", true);
        offline.Claim(true);
    }

    /// <summary>What the village makes alone in so many minutes.</summary>
    public List<LootData> GetReward(double totalMinutes, double offlineRate)
    {
        var products = _construction.GetProducts(totalMinutes, offlineRate, false);
        products.Multiply(_soGardenStat.GetStatValue(StatType.ProfitOffline));
        return [.. products.Select(product => product.ToLootData())];
    }
}
