using Brindlemoor.Game.Battle;
using Brindlemoor.Game;

/// <summary>Both line-ups side by side: who is how strong, and what each one's skill does. It follows the player's choice.</summary>
public sealed partial class UITeamBattle : UIView
{
    const int Rows = 5;

    internal SceneObject _contentInfoHeroBattle = null!, _contentInfoEnemyBattle = null!;
    internal Label _txtOurs = null!, _txtTheirs = null!, _txtAdvice = null!, _txtMore = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _eventQuickDeploySuccess = null!;
    [Asset("evtBattleStart")] Event _eventStartBattle = null!;
    readonly List<UIInfoHeroBattleItem> _uiInfoBattleItemsHero = [];
    readonly List<UIInfoEnemyBattleItem> _uiInfoBattleItemsEnemy = [];

    public override void Show(object? data)
    {
        base.Show(data);
        for (var i = _uiInfoBattleItemsHero.Count; i < Rows; i++)
        {
            _uiInfoBattleItemsHero.Add(Pool.Shared.Spawn(UIInfoHeroBattleItem.Prefab, _contentInfoHeroBattle).Get<UIInfoHeroBattleItem>()!);
            _uiInfoBattleItemsEnemy.Add(Pool.Shared.Spawn(UIInfoEnemyBattleItem.Prefab, _contentInfoEnemyBattle).Get<UIInfoEnemyBattleItem>()!);
        }
        LoadEnemy();
        LoadHero();
        // The formation has heard of it before.
        Hear<int>(_eventSelectHero, _ => LoadHero());
        Hear<int>(_eventUnselectHero, _ => LoadHero());
        Hear(_eventQuickDeploySuccess, LoadHero);
        Hear(_eventStartBattle, Hide);
    }

    void LoadHero()
    {
        var places = DataManager.Save.BattleLocation.Location;
        foreach (var (place, row) in _uiInfoBattleItemsHero.Index()) row.InitData(place < places.Count ? DataManager.Base.HeroBattle.GetHeroById(places[place].HeroId) : null);
        var (ours, alone) = (MathF.Round(Odds.Ours), MathF.Round(_uiInfoBattleItemsHero.Sum(static row => row.Power)));
        (_txtOurs.Text, _txtTheirs.Text) = (ours.Show(), MathF.Round(Odds.Theirs).Show());
        // Else who adds up the heroes wonders about their sum.
        _txtMore.Text = ours > alone ? Localisation.Get("Battle/CompareMore", (ours - alone).Show()) : "";
        _txtAdvice.Text = $"{Odds.Tell(Odds.Now).Text}. {Localisation.Get("Battle/BestFolk", Localisation.Get($"Battle/Folk_{DataManager.Base.BattleMap.Level.BestFolk}"))}";
    }

    void LoadEnemy()
    {
        var enemies = DataManager.Base.BattleMap.Level.ListCompetitor;
        foreach (var (place, row) in _uiInfoBattleItemsEnemy.Index()) row.InitData(enemies.ElementAtOrDefault(place));
    }
}
