namespace Brindlemoor.Game;

/// <summary>The balloons over the village: one at most.</summary>
public sealed class SOBalon : ListAsset<BalonActor>;

/// <summary>Only from the second village on, and where the server has a balloon fly.</summary>
public sealed class SOBalonManager : SOManager
{
    protected override void InitData()
    {
        base.InitData();
        if (DataManager.Save.Map.Id == 0 || !RemoteConfigManager.IsSegmentAd) Entities = [];
    }
}

/// <summary>Whether there are gifts left for it to bring.</summary>
public sealed class SOBalonCondition : SOEntity
{
    SODailyRewardRussiaCondition _soDailyRewardRussiaCondition = null!;

    public bool ConditionSpawn() => RemoteConfigManager.IsSegmentAd && DataManager.Save.Tutorial.Has(Lesson.BattleButton) && !_soDailyRewardRussiaCondition.EndReward();
}

/// <summary>Brings the balloon each day, and lets it go when its basket is empty.</summary>
public sealed class SOBalonSpawn : SOEntity
{
    SOMap _map = null!;
    SOBalon _balloons = null!;
    SOBalonCondition _condition = null!;
    Event _endReward = null!, _evtNextDay = null!;

    public override void Init()
    {
        base.Init();
        _balloons.Clear();
    }

    public override void Enter()
    {
        base.Enter();
        Hear(_endReward, EndReward);
        Hear(_evtNextDay, OnNextDay);
        // it has been there since the morning
        if (IsDue) Spawn(_map.Data!.Skies[0]).Enter();
    }

    bool IsDue => _balloons.Count == 0 && _condition.ConditionSpawn();

    public void Active()
    {
        if (IsDue) Spawn(_map.Data!.TranBuyStart.Position.XY()).Enter();
    }

    public BalonActor Spawn(Vector2 at)
    {
        var balloon = Pool.Shared.Spawn(BalonActor.Template).Get<BalonActor>()!;
        balloon.Place(at);
        balloon.Init();
        _balloons.Add(balloon);
        return balloon;
    }

    void EndReward()
    {
        foreach (var balloon in _balloons) balloon.Leave();
        _balloons.Clear();
    }

    void OnNextDay() => Active();
}
