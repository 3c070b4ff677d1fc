using Brindlemoor.Game;

/// <summary>Both line-ups side by side: who is how strong, and what each one's skill does. It follows the player's choice.</summary>
public sealed partial class UITeamBattle : UIView
{
    const int Rows = 5;

    internal SceneObject _contentInfoHeroBattle = null!, _contentInfoEnemyBattle = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _eventQuickDeploySuccess = null!;
    [Asset("evtBattleStart")] Event _eventStartBattle = null!;
    readonly List<UIInfoHeroBattleItem> _uiInfoBattleItemsHero = [];
    readonly List<UIInfoEnemyBattleItem> _uiInfoBattleItemsEnemy = [];

    public IReadOnlyList<UIInfoHeroBattleItem> Heroes => _uiInfoBattleItemsHero;
    public IReadOnlyList<UIInfoEnemyBattleItem> Enemies => _uiInfoBattleItemsEnemy;

    public override void Show(object? data)
    {
        base.Show(data);
        for (var i = _uiInfoBattleItemsHero.Count; i < Rows; i++)
        {
            _uiInfoBattleItemsHero.Add(Pool.Shared.Spawn(UIInfoHeroBattleItem.Prefab, _contentInfoHeroBattle).Get<UIInfoHeroBattleItem>()!);
            _uiInfoBattleItemsEnemy.Add(Pool.Shared.Spawn(UIInfoEnemyBattleItem.Prefab, _contentInfoEnemyBattle).Get<UIInfoEnemyBattleItem>()!);
        }
        var enemies = DataManager.Base.BattleMap.Level.ListCompetitor;
        foreach (var (place, row) in _uiInfoBattleItemsEnemy.Index()) row.InitData(enemies.ElementAtOrDefault(place));
        LoadHero();
        // The formation has heard of it before. Whoever comes or goes may change what the others' folks give.
        Hear<int>(_eventSelectHero, _ => LoadHero());
        Hear<int>(_eventUnselectHero, _ => LoadHero());
        Hear(_eventQuickDeploySuccess, LoadHero);
        Hear(_eventStartBattle, Hide);
    }

    void LoadHero()
    {
        var lineup = DataManager.Save.BattleLocation.Location;
        foreach (var (place, row) in _uiInfoBattleItemsHero.Index()) row.InitData(place < lineup.Count ? DataManager.Base.HeroBattle.GetHeroById(lineup[place].HeroId) : null);
    }
}
