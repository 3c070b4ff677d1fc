namespace Brindlemoor.Game.Battle;

/// <summary>Lays the land of the campaign's next fight under the field, with its weather.</summary>
public sealed class LandAround : MonoEntity
{
    Event _evtBattleNextSuccess = null!;
    SceneObject? _land;
    int _number = -1;

    protected override void OnStarted()
    {
        base.OnStarted();
        Follow();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleNextSuccess, Follow);
    }

    void Follow()
    {
        var number = DataManager.Save.BattleMap.Map;
        if (number == _number) return;
        _number = number;
        if (_land != null) _land.Destroy();
        Object.Children.Add(_land = BattleLand.Build(number));
        AudioManager.Instance?.PlayMusic(ResourceManager.Instance.LoadMusic(BattleLand.Music(number)));
    }
}
