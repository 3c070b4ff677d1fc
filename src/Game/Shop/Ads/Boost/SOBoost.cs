namespace Brindlemoor.Game;

/// <summary>Something that keeps the boost within bounds, in minutes from now.</summary>
public interface IClampDuration
{
    int Min { get; }
    int Max { get; }
    void ClampDuration();
}

/// <summary>
/// For each scene that the player watches, the village makes twice as much for some minutes. Where boosts aren't known yet, nothing
/// of it runs.
/// </summary>
public sealed class SOBoostManager : SOManager
{
    Variable<bool> varBoost = null!;

    protected override void InitData()
    {
        base.InitData();
        varBoost.Value = false;
        if (DataManager.Save.Map.Id < DataManager.Live.Config.Boost_MapId) Entities = [];
    }
}

/// <summary>The bounds of all its parts together.</summary>
public sealed class SOBoostClampDuration : SOManager, IClampDuration
{
    List<IClampDuration> _members = [];

    public int Min { get; private set; }
    public int Max { get; private set; }

    public override void Init()
    {
        base.Init();
        _members = GetTypes<IClampDuration>();
        (Min, Max) = (_members.Max(static member => member.Min), _members.Min(static member => member.Max));
    }

    public void ClampDuration()
    {
        foreach (var member in _members) member.ClampDuration();
    }
}

/// <summary>One bound.</summary>
public abstract class SOBoostClamp : SOEntity, IClampDuration
{
    public int Min => 0;
    public abstract int Max { get; }

    public void ClampDuration()
    {
        var save = DataManager.Save.Boost;
        var most = DateTimeManager.NowUtc.AddMinutes(Max);
        if (save.Duration > most) save.SetDuration(most);
    }
}

/// <summary>What holds whatever the server says.</summary>
public sealed class SOBoostConfigClampDuration : SOBoostClamp
{
    public override int Max => DataManager.Live.Config.Boost_MaxDuration;
}

/// <summary>What the server's choice of rules allows.</summary>
public sealed class SOBoostRemoteClampDuration : SOBoostClamp
{
    public override int Max => SOBoostDuration.Rules.MaxDuration;
}

/// <summary>Lengthens the boost, and tells everybody in the village whether it runs.</summary>
public sealed class SOBoostDuration : SOEntity
{
    Variable<bool> varBoost = null!;
    Event _evtAddDurationBoost = null!, _evtClaimBoost = null!;
    SOBoostClampDuration _soBoostClampDuration = null!;

    public static BoostData Rules => DataManager.Live.Config.Boost_Config[RemoteConfigManager.Boost2];
    static BoostSave Save => DataManager.Save.Boost;

    /// <summary>One more would be cut short, or is more than a day has.</summary>
    public static bool IsLimited => Room <= 0;

    /// <summary>How many a tap brings: where no scene has to be watched for each, nobody should have to tap for each.</summary>
    public static int AtOnce => DataManager.Save.Ad.IsShowReward ? 1 : Math.Max(1, Room);

    /// <summary>How many more can be had now.</summary>
    static int Room => Math.Min(Rules.MaxClaim - Save.Count, (int)((Rules.MaxDuration - Math.Max(0, Save.TimeDuration.TotalMinutes)) / Rules.RewardDuration));

    /// <summary>None runs, and the day still has one.</summary>
    public static bool IsReady => Save.Duration != default && Save.TimeDuration <= TimeSpan.Zero && Save.Count < Rules.MaxClaim;

    public override void Init()
    {
        base.Init();
        SetBoost();
    }

    /// <summary>For one scene.</summary>
    public void AddDurationBoost()
    {
        Save.Claim();
        _evtClaimBoost.Raise();
        Save.AddDuration(Rules.RewardDuration);
        _soBoostClampDuration.ClampDuration();
        Save.Save();
        SetBoost();
        _evtAddDurationBoost.Raise();
    }

    public void SetBoost()
    {
        var isOn = Save.TimeDuration > TimeSpan.Zero;
        if (varBoost.Value != isOn) varBoost.Value = isOn;
    }
}

/// <summary>A gift for the third boost of a day.</summary>
public sealed class SOBoostReward : SOEntity
{
    const int Minutes = 30, Tickets = 2;

    Event _evtClaimBoost = null!, _evtReceiveRewardBoost = null!, _evtEnableRewardBoost = null!;
    /// <summary>From this lesson on it is elixir.</summary>
    internal int _tutRequireReward = Lesson.WimsPlace;

    public List<LootData> Loot { get; private set; } = [];

    static BoostSave Save => DataManager.Save.Boost;

    public override void Init()
    {
        base.Init();
        Hear(_evtClaimBoost, OnClaimBoost);
        Loot = [DataManager.Save.Tutorial.Has(_tutRequireReward)
            ? new MaterialMinuteData { Type = MaterialType.YellowStar, Value = Minutes }.ToLootData() : new TimeTicketData { Value = Tickets }.ToLootData()];
    }

    /// <summary>Gives it, if it is there.</summary>
    public void Receive()
    {
        if (!Save.HasReward) return;
        Save.ReceiveReward();
        SOLootShow.Instance?.Loot(Loot.Clone(), Location.Boost, "Reward", isMask: true);
        _evtReceiveRewardBoost.Raise();
    }

    void OnClaimBoost()
    {
        if (Save.HasReward || Save.Count != DataManager.Live.Config.Boost_Claim2Reward) return;
        Save.EnableReward();
        _evtEnableRewardBoost.Raise();
    }
}
