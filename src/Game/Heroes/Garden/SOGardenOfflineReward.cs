namespace Brindlemoor.Game;

/// <summary>
/// Gifts that friends of the garden bring from time to time, also while nobody plays. The next one is begun when the last was
/// taken.
/// </summary>
public sealed class SOGardenOfflineReward : SOEntity
{
    SOGardenHeroCollect _soGardenHeroCollect = null!;
    SOGardenStat _soGardenStat = null!;
    Event<StatData> _evtChangeStatGarden = null!;
    Event _evtCompleteEnterCamera = null!;
    GardenSave _gardenSave = null!;
    RewardGardenTable _rewardGarden = null!;
    readonly Dictionary<StatType, PriorityAction> _priorityReward = [];
    Calendar.Appointment? _next;

    public override void Init()
    {
        base.Init();
        (_gardenSave, _rewardGarden) = (DataManager.Save.Garden, DataManager.Base.RewardGarden);
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_evtCompleteEnterCamera, OnCompleteEnterCamera);
    }

    public override void Exit()
    {
        _next?.Cancel();
        _priorityReward.Clear();
        base.Exit();
    }

    /// <summary>Begins the wait for a gift, or gives the running one its new length.</summary>
    public void Check(StatType type)
    {
        if (_gardenSave.Reward.Contains(type)) return;
        var seconds = _soGardenStat.GetStatValue(type) * 100;
        if (seconds > 0) _gardenSave.UpdateOffline(type, seconds);
        Schedule();
    }

    /// <summary>Takes a gift, once. The wait for the next one begins now.</summary>
    public void Claim(StatType type)
    {
        if (!_gardenSave.Reward.Contains(type)) return;
        _gardenSave.ClaimReward(type);
        Check(type);
        SOLootShow.Instance?.Loot(_rewardGarden.GetReward(type), Location.Garden, $"{type}", isMask: true);
    }

    /// <summary>The player has arrived and looks at the village.</summary>
    void OnCompleteEnterCamera()
    {
        StopHearing(_evtCompleteEnterCamera, OnCompleteEnterCamera);
        foreach (var type in _gardenSave.Reward) RewardOffline(type);
        foreach (var type in _rewardGarden.Reward.Keys) Check(type);
        Tick();
        Hear(_evtChangeStatGarden, OnChangeStatGarden);
    }

    void OnChangeStatGarden(StatData stat)
    {
        if (_rewardGarden.Reward.ContainsKey(stat.Type)) Check(stat.Type);
    }

    void Schedule()
    {
        _next?.Cancel();
        _next = _gardenSave.Offline.Count == 0 ? null : Calendar.AtMoment(_gardenSave.Offline.Values.Min(static wait => wait.Date), Tick);
    }

    void Tick()
    {
        foreach (var (type, wait) in _gardenSave.Offline.ToArray())
        {
            if (wait.Time > TimeSpan.Zero) continue;
            _gardenSave.RewardOffline(type);
            RewardOffline(type);
        }
        Schedule();
    }

    /// <summary>What the friend who carries this stat brings.</summary>
    internal GardenRewardData? GiftOf(StatType type) =>
        _soGardenHeroCollect.GetHero(type) is { } friend && _rewardGarden.Reward.ContainsKey(type) ? new(friend, _rewardGarden.GetReward(type), () => Claim(type)) : null;

    /// <summary>Shows a gift when the player has time for it.</summary>
    void RewardOffline(StatType type)
    {
        if (GameScene.Instance is not { } scene || GiftOf(type) is null) return;
        scene.RemoveAction(_priorityReward.GetValueOrDefault(type));
        _priorityReward[type] = scene.AddAction(() => scene.Show<UIGardenReward>(GiftOf(type)), Priority.Reward, isDoneContinue: true);
    }
}

/// <summary>A gift, who brings it, and what happens when the player takes it.</summary>
public sealed record GardenRewardData(Hero Hero, List<LootData> Reward, Action Claim);
