using Brindlemoor.Game.Battle;
using Brindlemoor.Game;

/// <summary>Both line-ups side by side: who is stronger, by how much and through whom, and what would help. It follows the player's choice.</summary>
public sealed partial class UITeamBattle : UIView
{
    const int Rows = 5;
    /// <summary>Whatever folks change less than this needs no word.</summary>
    const float Felt = 0.03f;

    internal Label _txtVerdict = null!, _txtFolks = null!, _txtOurs = null!, _txtTheirs = null!, _txtHelp = null!;
    /// <summary>Our part of the bar.</summary>
    internal SceneObject _ours = null!;
    /// <summary>The way to better chances, or the word that there is none now.</summary>
    internal SceneObject _help = null!, _nothing = null!;
    internal Image _faceHelp = null!;
    internal UIFighterShare[] _heroes = [], _enemies = [];
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _eventQuickDeploySuccess = null!;
    [Asset("evtBattleStart")] Event _eventStartBattle = null!;
    Event<UIView> _evtHideView = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOWardrobe _soWardrobe = null!;
    /// <summary>To find out what helps takes a while, so it goes on from frame to frame.</summary>
    IEnumerator<bool>? _search;
    Action _takeHelp = static () => { };

    static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    public override void Show(object? data)
    {
        base.Show(data);
        Load();
        // The formation has heard of it before.
        Hear<int>(_eventSelectHero, _ => Load());
        Hear<int>(_eventUnselectHero, _ => Load());
        Hear(_eventQuickDeploySuccess, Load);
        Hear(_evtHideView, OnHideView);
        Hear(_eventStartBattle, Hide);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_search?.MoveNext() == false) _search = null;
    }

    public void OnHelp() => _takeHelp();

    /// <summary>Somebody may have been raised.</summary>
    void OnHideView(UIView view)
    {
        if (view is IRaisesHeroes) Load();
    }

    void Load()
    {
        var (ours, theirs) = (Odds.OurParts, Odds.TheirParts);
        var most = ours.Concat(theirs).DefaultIfEmpty().Max();
        ShowHeroes(ours, most);
        ShowEnemies(theirs, most);
        var (us, them) = (MathF.Round(ours.Sum()), MathF.Round(theirs.Sum()));
        (_txtOurs.Text, _txtTheirs.Text) = (us.Show(), them.Show());
        _ours.Rect.AnchorMax = new(us > 0 ? us / (us + them) : 0, 1);
        var odds = Odds.Now;
        _txtVerdict.Text = us > 0 ? Odds.Tell(odds).Text : Localisation.Get("Battle/NobodySent");
        _txtVerdict.Color = us <= 0 ? Ui.Ink : odds >= Odds.Good ? RaidRules.Help : Odds.AreBad(odds) ? RaidRules.Harm : Ui.Ink;
        // Else the forecast would seem to contradict both numbers.
        var edge = us > 0 ? odds * them / us - 1 : 0;
        _txtFolks.Text = edge >= Felt ? Localisation.Get("Battle/OurFolks", MathF.Round(100 * edge))
            : edge <= -Felt ? Localisation.Get("Battle/TheirFolks", MathF.Round(-100 * edge))
            : Localisation.Get("Battle/BestFolk", Localisation.Get($"Battle/Folk_{DataManager.Base.BattleMap.Level.BestFolk}"));
        (_help.Active, _nothing.Active) = (false, false);
        _search = FindHelp();
    }

    void ShowHeroes(List<float> parts, float most)
    {
        var sent = Sent;
        Fill(_heroes, sent.Count, (row, place) =>
        {
            var hero = sent[place];
            row.Set(Sprites.Find("BattleHeroAvatar", $"{hero}"), Localisation.Get($"Hero_Name/{hero}"), parts[place], most,
                (hint, at) => hint.ShowHintCurrentLevelHeroSkill(at, new HeroBattleData(hero, DataManager.Save.HeroNormal.Dictionary[hero].Level)));
        });
    }

    void ShowEnemies(List<float> parts, float most)
    {
        var enemies = DataManager.Base.BattleMap.Level.ListCompetitor;
        Fill(_enemies, enemies.Count, (row, place) =>
        {
            var enemy = enemies[place];
            row.Set(Sprites.Find("BattleEnemyAvatar", $"{enemy.EnemyId}"), Localisation.Get($"Enemy_Name/{enemy.EnemyId}"), parts[place], most,
                (hint, at) => hint.ShowHintCurrentLevelEnemySkill(at, new(enemy.EnemyId, DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].SkillId, enemy.EnemyLevel, enemy.EnemySkillLevel, enemy.SlotId, enemy.EnemyStar)));
        });
    }

    /// <summary>What nobody stands in is empty.</summary>
    static void Fill(UIFighterShare[] rows, int count, Action<UIFighterShare, int> show)
    {
        foreach (var (place, row) in rows.Index())
            if (place < count) show(row, place);
            else row.Empty();
    }

    /// <summary>Others who do better, or else whoever can be raised for it.</summary>
    IEnumerator<bool> FindHelp()
    {
        if (TutorialManager.Instance.Save.CurTut == Lesson.FirstBattle) yield break;
        var (sent, isBehind) = (Sent, DataManager.Save.BattleMap.Defeats > 0 || Odds.AreBad(Odds.Now));
        var better = (BetterLineup?)null;
        foreach (var found in BetterLineup.Search(_soBattleQuickDeploy, isBehind))
        {
            better = found;
            yield return true;
        }
        if (better is not null)
        {
            Offer(better.Hero, better.Why, () => LineupGear.Send(better.Team, _soWardrobe));
            yield break;
        }
        var next = (Riser?)null;
        if (sent.Count > 0)
            foreach (var found in _soBattleQuickDeploy.SearchNext(sent, isBehind))
            {
                next = found;
                yield return true;
            }
        if (next is not null && HeroQuestions.Any(next.Hero)) Offer(next.Hero.HeroEntity!.Id, LineupAdvice.Promise(next), () => GameScene.Instance?.Show<UIRaiseHero>(next));
        else _nothing.Active = true;
    }

    void Offer(int hero, string text, Action take)
    {
        (_faceHelp.Sprite, _txtHelp.Text, _takeHelp, _help.Active) = (Sprites.Find("BattleHeroAvatar", $"{hero}"), text, take, true);
    }

    static void ShowFolks() => GameScene.Instance?.Show<UIFactionBuff>(Sent);
}
