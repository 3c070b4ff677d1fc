using Brindlemoor.Game.Battle;
using Brindlemoor.Game;

/// <summary>Both teams face each other: who will win, what decides it, and what is best done now. It follows the player's choice.</summary>
public sealed partial class UITeamBattle : UIView
{
    internal LocalisedLabel _title = null!;
    internal Label _txtVerdict = null!, _txtWhy = null!, _txtOurs = null!, _txtTheirs = null!, _txtHelp = null!;
    /// <summary>Our part of the bar.</summary>
    internal SceneObject _ours = null!;
    internal SceneObject _fight = null!, _help = null!;
    internal Image _land = null!, _faceHelp = null!;
    /// <summary>In the order of the places.</summary>
    internal UIFighterSpot[] _heroes = [], _enemies = [];
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _eventQuickDeploySuccess = null!, _evtLineupDressed = null!;
    [Asset("evtBattleStart")] Event _eventStartBattle = null!;
    Event<UIView> _evtHideView = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOWardrobe _soWardrobe = null!;
    /// <summary>To find out what helps takes a while, so it goes on from frame to frame.</summary>
    IEnumerator<LineupHelp?>? _search;
    LineupHelp? _found;

    static BattleLocationSave Lineup => DataManager.Save.BattleLocation;

    public override void Show(object? data)
    {
        base.Show(data);
        Load();
        // The formation has heard of it before.
        Hear<int>(_eventSelectHero, _ => Load());
        Hear<int>(_eventUnselectHero, _ => Load());
        Hear(_eventQuickDeploySuccess, Load);
        Hear(_evtLineupDressed, Load);
        Hear(_evtHideView, OnHideView);
        Hear(Screen.WindowChanged, ShowHelp);
        Hear(_eventStartBattle, Hide);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_search is null) return;
        if (_search.MoveNext())
        {
            _found = _search.Current;
            return;
        }
        _search = null;
        ShowHelp();
    }

    public void OnHelp() => _found?.Take(_soWardrobe);

    public void OnFight()
    {
        HideAnimated();
        GameScene.Instance?.View<UIMainPreBattle>()?._bar.OnBattle();
    }

    /// <summary>Somebody may have been raised.</summary>
    void OnHideView(UIView view)
    {
        if (view is IRaisesHeroes) Load();
    }

    void Load()
    {
        _land.Sprite = BattleLand.GroundOf(DataManager.Base.BattleMap.Map.MapId);
        var (odds, ours, isEmpty) = (Odds.Now, Odds.Ours, Lineup.IsEmptyAllSlot);
        var edge = Odds.TellEdge(odds, ours);
        ShowHeroes();
        ShowEnemies(isEmpty || edge.Length > 0 ? null : LineupAdvice.Feared?.EnemyId);
        _title.Arguments = [UIGameModeItemCampaign.NextFight];
        (_txtOurs.Text, _txtTheirs.Text) = (MathF.Round(ours).Show(), MathF.Round(Odds.Theirs).Show());
        _ours.Rect.AnchorMax = new(odds / (odds + 1), 1);
        _txtVerdict.Text = isEmpty ? Localisation.Get("Battle/NobodySent") : Odds.Tell(odds).Text;
        _txtVerdict.Color = isEmpty ? Ui.Ink : odds >= Odds.Good ? RaidRules.Help : Odds.AreBad(odds) ? RaidRules.Harm : Ui.Ink;
        _txtWhy.Text = isEmpty ? "" : edge.Length > 0 ? edge : LineupAdvice.HowTheyFight;
        (_found, _search) = (null, LineupHelp.Search(_soBattleQuickDeploy).GetEnumerator());
        ShowHelp();
    }

    void ShowHeroes()
    {
        foreach (var (place, spot) in Lineup.Location.Zip(_heroes))
            if (place.HasHero) spot.Set($"Hero/{place.HeroId}", (hint, at) => hint.ShowHintCurrentLevelHeroSkill(at, new HeroBattleData(place.HeroId, DataManager.Save.HeroNormal.Dictionary[place.HeroId].Level)));
            else spot.Object.Active = false;
    }

    /// <param name="feared">The line above is about him.</param>
    void ShowEnemies(int? feared)
    {
        foreach (var spot in _enemies) spot.Object.Active = false;
        foreach (var enemy in DataManager.Base.BattleMap.Level.ListCompetitor)
        {
            var spot = _enemies[enemy.SlotId];
            spot.Mark(enemy.EnemyId == feared);
            spot.Set($"Enemy/{enemy.EnemyId}", (hint, at) => hint.ShowHintCurrentLevelEnemySkill(at, new(enemy.EnemyId, DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].SkillId, enemy.EnemyLevel, enemy.EnemySkillLevel, enemy.SlotId, enemy.EnemyStar)));
        }
    }

    /// <summary>It never stands before the fight, unless nobody could go.</summary>
    void ShowHelp()
    {
        (_help.Active, _fight.Active) = (_found is not null, !Lineup.IsEmptyAllSlot);
        if (_found is not null) (_faceHelp.Sprite, _txtHelp.Text) = (_found.Face, _fight.Active ? _found.Offer : _found.Text);
        if (_fight.Active) Arrange(_fight, _help);
        else Arrange(_help, _fight);
    }

    static void ShowFolks() => GameScene.Instance?.Show<UIFactionBuff>(Lineup.GetAllSelect.ConvertAll(static place => place.HeroId));
}
