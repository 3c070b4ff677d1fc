namespace Brindlemoor.Game.Battle;

/// <summary>Lays the land of the next fight under the field, with its weather.</summary>
public sealed class LandAround : MonoEntity
{
    /// <summary>Which of the road's lands it is now.</summary>
    internal Func<int> _find = static () => DataManager.Save.BattleMap.Map;

    Event _evtBattleNextSuccess = null!, _eventBossRaidNextMap = null!;
    SceneObject? _land;

    /// <summary>The land that lies there.</summary>
    public int Number { get; private set; } = -1;

    /// <summary>What its evening looks like.</summary>
    public Color Evening => BattleLand.Evening(Number);

    protected override void OnStarted()
    {
        base.OnStarted();
        Follow();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleNextSuccess, Follow);
        Hear(_eventBossRaidNextMap, Follow);
    }

    void Follow()
    {
        var number = _find();
        if (number == Number) return;
        Number = number;
        if (_land != null) _land.Destroy();
        Object.Children.Add(_land = BattleLand.Build(number));
        AudioManager.Instance?.PlayMusic(ResourceManager.Instance.LoadMusic(BattleLand.Music(number)));
    }
}
