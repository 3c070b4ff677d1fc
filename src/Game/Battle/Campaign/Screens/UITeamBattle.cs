using Brindlemoor.Game.Battle;
using Brindlemoor.Game;

/// <summary>Both line-ups side by side: who is how strong, and what each one's skill does. It follows the player's choice.</summary>
public sealed partial class UITeamBattle : UIView
{
    const int Rows = 5;

    internal LocalisedLabel _title = null!;
    internal Label _txtVerdict = null!, _txtOurs = null!, _txtTheirs = null!;
    /// <summary>Our part of the bar.</summary>
    internal SceneObject _ours = null!;
    internal SceneObject _contentInfoHeroBattle = null!, _contentInfoEnemyBattle = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _eventQuickDeploySuccess = null!, _evtLineupDressed = null!;
    [Asset("evtBattleStart")] Event _eventStartBattle = null!;
    readonly List<UIInfoHeroBattleItem> _uiInfoBattleItemsHero = [];
    readonly List<UIInfoEnemyBattleItem> _uiInfoBattleItemsEnemy = [];

    public IReadOnlyList<UIInfoHeroBattleItem> Heroes => _uiInfoBattleItemsHero;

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
        Hear(_evtLineupDressed, LoadHero);
        Hear(_eventStartBattle, Hide);
    }

    void LoadHero()
    {
        var lineup = DataManager.Save.BattleLocation;
        foreach (var (place, row) in _uiInfoBattleItemsHero.Index()) row.InitData(place < lineup.Location.Count ? DataManager.Base.HeroBattle.GetHeroById(lineup.Location[place].HeroId) : null);
        var odds = Odds.Now;
        (_txtOurs.Text, _txtTheirs.Text) = (MathF.Round(Odds.Ours).Show(), MathF.Round(Odds.Theirs).Show());
        _ours.Rect.AnchorMax = new(odds / (odds + 1), 1);
        _txtVerdict.Text = lineup.IsEmptyAllSlot ? Localisation.Get("Battle/NobodySent") : Odds.Tell(odds).Text;
    }

    void LoadEnemy()
    {
        _title.Arguments = [UIGameModeItemCampaign.NextFight];
        var (enemies, powers) = (DataManager.Base.BattleMap.Level.ListCompetitor, Odds.TheirParts);
        foreach (var (place, row) in _uiInfoBattleItemsEnemy.Index()) row.InitData(enemies.ElementAtOrDefault(place), powers.ElementAtOrDefault(place));
    }

    static void ShowFolks() => GameScene.Instance?.Show<UIFactionBuff>(DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId));
}
