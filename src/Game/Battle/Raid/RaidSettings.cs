namespace Brindlemoor.Game;

/// <summary>What the player can do in the raids.</summary>
public sealed class SOBossRaidSettingManager : SOManager;

/// <summary>Whether the raids are open.</summary>
public sealed class SOBossRaidConditionUnlock : SOEntity
{
    /// <summary>A village of the road and a fight of the campaign, counted from 0.</summary>
    const int _mapIdRequire = 2, _mapBattleRequire = 1, _levelBattleRequire = 6;

    static readonly RunStatic<SOBossRaidConditionUnlock?> Current = new();

    public static SOBossRaidConditionUnlock? Instance => Current.Value;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
    }

    /// <summary>The player has come far enough, on the road and in the campaign, to be told of them.</summary>
    public static bool IsReached => IsVillageReached && IsFightReached;
    static bool IsVillageReached => DataManager.Save.Map.Id >= _mapIdRequire;
    static bool IsFightReached => (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level).CompareTo((_mapBattleRequire, _levelBattleRequire)) >= 0;

    public bool ConditionUnlock() => IsReached && DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.BossRaid);

    /// <summary>What is still missing, as players count.</summary>
    public string Missing => (IsVillageReached, IsFightReached) switch
    {
        (false, false) => Localisation.Get("GameMode/Needs village and battle", _mapIdRequire + 1, DesConditionUnlock()),
        // Few know the number of the village that they are in.
        (false, true) => Localisation.Get(_mapIdRequire == DataManager.Save.MapNormal.Id + 1 ? "GameMode/OpensNext" : "GameMode/unlock when reach map x", _mapIdRequire + 1, Village),
        _ => Localisation.Get("GameMode/Condition Unlock Boss Raid", DesConditionUnlock()),
    };

    static string Village => Localisation.Get($"Name_Village/{_mapIdRequire}");

    /// <summary>The fight that opens them, as players count.</summary>
    public string DesConditionUnlock() => $"{_mapBattleRequire + 1}-{_levelBattleRequire + 1}";
}

/// <summary>Leads from the village into the raid.</summary>
public sealed class SOBossRaidSettingStartBattle : SOEntity
{
    public void Battle() => MonoScene.Instance.Leave(SceneNames.BossRaid, DataManager.Save.Canteen.Fix);
}

/// <summary>Leads home, back to the choice of fights.</summary>
public sealed class SOBossRaidSettingExit : SOEntity
{
    SOBattleSettingExit _soBattleSettingExit = null!;

    public void Action()
    {
        DataManager.Save.BossRaid.ResetWave();
        _soBattleSettingExit.Action();
    }
}

/// <summary>On to the next raid.</summary>
public sealed class SOBossRaidSettingNext : SOEntity
{
    Event _evtBossRaidNext = null!;

    public void Next() => _evtBossRaidNext.Raise();
}

/// <summary>The same raid again, from its first wave.</summary>
public sealed class SOBossRaidSettingRetry : SOEntity
{
    [Asset("eventBossRaidRetry")] Event _evtBossRaidRetry = null!;

    public void Retry()
    {
        if (GameScene.Instance is { } scene)
        {
            scene.View<UIBossRaidMainBattle>()?.SetActiveSetting(false);
            scene.Show<UIBossRaidMain>();
        }
        _evtBossRaidRetry.Raise();
    }
}

/// <summary>A ticket for a scene that was watched to its end.</summary>
public sealed class SOBossRaidSettingWatchAds : SOEntity
{
    static BossRaidSave Save => DataManager.Save.BossRaid;
    static int Most => DataManager.Live.Config.BossRaid_MaxAdsPlay;

    public static bool CanWatch => Save.NumberAdsTicketShow < Most;
    public static string Limit => Localisation.Get("BossRaid/Ads limit: x/y", Math.Max(0, Most - Save.NumberAdsTicketShow), Most);

    /// <summary>Both are stored together.</summary>
    public void ShowAdsAddTicket()
    {
        DataManager.Save.BattleCollect.Increase(Location.BossRaid, nameof(Location.Ads), new BattleTicketData { Type = BattleType.BossRaid, Value = 1 });
        Save.ShowAdsTicket();
    }
}

/// <summary>How fast a raid goes by: as the fights of the road, until another speed is chosen in a raid. Its clock counts real seconds at any speed.</summary>
public sealed class SOBossRaidSettingSpeedUp : SOEntity
{
    const float Normal = 1.3f;
    /// <summary>A raid that is held goes on so slowly. Moments that only slow it down are faster.</summary>
    const float Held = 0.000001f;

    readonly List<int> _speedConfig = [];

    static BossRaidSave Save => DataManager.Save.BossRaid;

    public override void Enter()
    {
        base.Enter();
        Setup();
    }

    public static bool IsHeld => Time.Scale <= Held;

    /// <summary>Almost still: a clock that stands would count as no raid.</summary>
    public void Hold() => Time.Scale = Held;

    public void SpeedUp()
    {
        Save.SpeedUp(_speedConfig.Count);
        if (!IsHeld) SetSpeed();
    }

    public void SetSpeed() => Time.Scale = Speed;
    public void ResetSpeed() => Time.Scale = 1;

    /// <summary>As the button says it. Who isn't honoured any more goes slowly again.</summary>
    public int GetSpeed()
    {
        if (_speedConfig.Count == 0) Setup();
        if (Save.Speed < 0 || Save.Speed >= _speedConfig.Count) Save.SetSpeed(0);
        return _speedConfig[Save.Speed];
    }

    float Speed => GetSpeed() == 1 ? Normal : GetSpeed();

    void Setup()
    {
        var fast = DataManager.Live.Config.Battle_SpeedUp;
        _speedConfig.Clear();
        _speedConfig.AddRange(DataManager.Save.Vip.IsVip ? [1, fast[0], fast[1]] : [1, fast[0]]);
    }
}
