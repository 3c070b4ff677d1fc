using Brindlemoor.Game.Battle;
using Brindlemoor.Game;

/// <summary>Both line-ups side by side: who is how strong, and what each one's skill does. It follows the player's choice.</summary>
public sealed partial class UITeamBattle : UIView
{
    const int Rows = 5;

    internal SceneObject _contentInfoHeroBattle = null!, _contentInfoEnemyBattle = null!;
    internal Label _txtVerdict = null!, _txtAdvice = null!, _txtOurs = null!, _txtTheirs = null!, _txtOursMore = null!, _txtTheirsMore = null!, _txtOurFollowers = null!, _txtTheirFollowers = null!;
    /// <summary>Our part of the bar.</summary>
    internal SceneObject _ours = null!;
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
        var (ours, theirs) = (MathF.Round(Odds.Ours), MathF.Round(Odds.Theirs));
        (_txtOurs.Text, _txtTheirs.Text) = (ours.Show(), theirs.Show());
        _ours.Rect.AnchorMax = new(ours > 0 ? ours / (ours + theirs) : 0, 1);
        // Else who adds up those above wonders about their sum.
        (_txtOursMore.Text, _txtTheirsMore.Text) = (Rest(ours, _uiInfoBattleItemsHero), Rest(theirs, _uiInfoBattleItemsEnemy));
        var followers = Odds.Followers;
        (_txtOurFollowers.Text, _txtTheirFollowers.Text) = (Localisation.Get("Battle/CompareMore", followers.Ours), Localisation.Get("Battle/CompareMore", followers.Theirs));
        _txtVerdict.Text = Odds.Tell(Odds.Now).Text;
        _txtAdvice.Text = Localisation.Get("Battle/BestFolk", Localisation.Get($"Battle/Folk_{DataManager.Base.BattleMap.Level.BestFolk}"));
    }

    static string Rest(float whole, IEnumerable<UIInfoBattleItemBase> team) => MathF.Round(whole - team.Sum(static one => one.Power)) is var rest && rest < 0 ? $"-{(-rest).Show()}" : $"+{rest.Show()}";

    static void ShowFolks() => GameScene.Instance?.Show<UIFactionBuff>(DataManager.Save.BattleLocation.Location.ConvertAll(static place => place.HeroId));

    void LoadEnemy()
    {
        var enemies = DataManager.Base.BattleMap.Level.ListCompetitor;
        foreach (var (place, row) in _uiInfoBattleItemsEnemy.Index()) row.InitData(enemies.ElementAtOrDefault(place));
    }
}
