/// <summary>Which map the player is on and whether the village there has begun.</summary>
public abstract class MapSave : BaseDataSave
{
    /// <summary>The main village counts from 0; a side village has its theme times 100.</summary>
    public int Id;
    public bool Checkin;
    public DateTime TimeCheckin;
    /// <summary>Analytics know of the arrival.</summary>
    public bool Tracking;

    /// <summary>The first time on this map.</summary>
    public void Init()
    {
        if (!Checkin) OnCheckin();
    }

    public virtual void OnCheckin()
    {
        Checkin = true;
        TimeCheckin = DateTimeManager.NowUtc;
        Dirty();
        var map = DataManager.Base.Map.Data;
        foreach (var start in map.StartMaterial.ToBaseData<MaterialData>()) SetMaterial(start.Type, start.Value);
        foreach (var type in map.Infinity) SetMaterial(type, BaseLootData.Most);
    }

    static void SetMaterial(MaterialType type, double value)
    {
        DataManager.Save.MaterialProduct.GetMaterial(type).Value = value;
        DataManager.Save.MaterialProduct.Dirty();
    }

    public void TrackingCheckin()
    {
        Tracking = true;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Checkin = false;
        Tracking = false;
        TimeCheckin = default;
    }
}

/// <summary>The map of the main village.</summary>
public sealed class MapNormalSave : MapSave
{
    /// <summary>The reward for finishing this map is still to come.</summary>
    public bool Reward = true;
    /// <summary>The reward for arriving is still to come.</summary>
    public bool StartReward;

    /// <summary>From a village that isn't there one comes to the last that is.</summary>
    public void CheckId()
    {
        var villages = DataManager.Base.Map.NormalMaps;
        if (villages.ContainsKey(Id)) return;
        var known = villages.Keys.LastOrDefault(id => id < Id);
        Log.Warning($"[MapNormalSave] there is no village {Id}; the player is in {known}");
        Id = known;
        Dirty();
    }

    public override void OnCheckin()
    {
        Reward = true;
        StartReward = true;
        base.OnCheckin();
    }

    public void ChangeMap(int id)
    {
        Id = id;
        Clear();
    }

    public void ReceivedRewardEndMap()
    {
        Reward = false;
        Dirty();
    }

    public void ReceiveRewardStartMap()
    {
        StartReward = false;
        Dirty();
    }
}

/// <summary>The map of the running event's side village.</summary>
public sealed class MapUniverseSave : MapSave, IUniverse, IFixUniverse
{
    /// <summary>The real day to which the two answers below belong.</summary>
    public int Day;
    public bool DontShowWarningAgain;
    public bool SuggestShowIn4 = true;

    public override void Fix()
    {
        CheckId();
        base.Fix();
        CheckNextDay();
    }

    public void CheckId()
    {
        Id = (int)DataManager.Save.RemoteEvent.Data.Type * 100;
        Dirty();
    }

    public void CheckNextDay()
    {
        if (Day != DataManager.Save.Day.Day) NextDay();
    }

    public void NextDay()
    {
        DontShowWarningAgain = false;
        Day = DataManager.Save.Day.Day;
        Dirty();
    }

    public override void OnCheckin()
    {
        base.OnCheckin();
        var offline = DataManager.Save.OfflineUniverse;
        offline.LastTimeAd = offline.LastTimeOffline = DateTimeManager.NowUtc;
        offline.Dirty();
    }

    public void SetDontShowWarningAgain(bool value)
    {
        if (DontShowWarningAgain == value) return;
        DontShowWarningAgain = value;
        Dirty();
    }

    public void SetSuggestShowIn4(bool value)
    {
        if (SuggestShowIn4 == value) return;
        SuggestShowIn4 = value;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Day = 0;
        DontShowWarningAgain = false;
        SuggestShowIn4 = true;
    }

    public void UniverseClear() => Clear();
}
