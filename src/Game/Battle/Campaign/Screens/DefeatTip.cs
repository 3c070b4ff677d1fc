using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>After a defeat: one thing that the player can do better, and the way to it where that isn't the line-up.</summary>
public sealed class DefeatTip : MonoEntity
{
    /// <summary>Less isn't worth a change.</summary>
    const double Better = 1.03;
    /// <summary>A third guard hits so softly that somebody else with so much of his power does more for the team.</summary>
    const int ManyGuards = 3;
    const double Enough = 0.75;
    /// <summary>With so little left to the enemies, skills used in time would have won.</summary>
    const float Close = 0.25f;

    internal Label _text = null!;
    internal SceneObject _way = null!;
    internal LocalisedLabel _txtWay = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOBattleSettingAuto _soBattleSettingAuto = null!;
    SOHero _soHero = null!;
    Event<UIView> _evtHideView = null!;
    /// <summary>Whoever of the team can be raised at once and gains most by it.</summary>
    Hero? _ready;
    string _why = "";

    static List<int> Team => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    public static SceneObject Build(out DefeatTip made)
    {
        var tip = made = new DefeatTip();
        return Ui.Box("Tip").With(tip).With(
            Ui.Text("", 38).Keep(out tip._text).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)).Stretch(Align.UpperCenter, 110),
            Ui.Button("Blue", Ui.Term("Menu/HEROES", 38).Set<LocalisedLabel>(word => (tip._txtWay, word.MinSize) = (word, 20)).Fill(16, 14, 16, 6), tip.Go, 300).Named("Raise").Keep(out tip._way).At(Align.LowerCenter));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // He may have followed the advice.
        Hear(_evtHideView, view =>
        {
            if (view is UIHeroDetailNormal or UIHeroCollectionNormal or UIIdleElixir) Tell();
        });
    }

    /// <summary>Another line-up comes first: it costs nothing.</summary>
    public void Tell()
    {
        var team = Team;
        _ready = Find(team, static hero => HeroQuestions.Any(hero));
        (_why, var words) = Why(team, BaseGameScene.Instance as BattleGameScene);
        _text.Text = Localisation.Get($"Battle/Why_{_why}", words);
        _way.Active = _why is "Skills" or "Jar" or "Raise" or "Weak";
        _txtWay.Key = _why switch { "Skills" => "Battle/AutoOff", "Jar" => "Elixir/Button", _ => "Menu/HEROES" };
    }

    Hero? Find(List<int> team, Predicate<Hero> question) => team.Select(hero => _soHero.Get(hero)).Where(hero => hero is not null && question(hero)).MaxBy(static hero => GainOf(hero!));

    /// <summary>Strength for each drop of elixir; none for who waits for a star first.</summary>
    static double GainOf(Hero hero) => !hero.HeroSave!.IsReachedLevelCapacity && hero.GetLevelUpMatsReq() is [{ Value: > 0 and var price }, ..] ? HeroRise.Of(hero.HeroSave, levels: 1) / price : 0;

    static bool IsLevelInJar(Hero hero) => !hero.HeroSave!.IsReachedLevelCapacity && hero.GetLevelUpMatsReq() is [{ Type: MaterialType.YellowStar } price] && price.Save.Value + SOIdleClaim.Waiting >= price.Value;

    (string Why, object[] Words) Why(List<int> team, BattleGameScene? fight)
    {
        var (ours, theirs) = GameScene.Instance!.View<UIMainBattleFix>()!.Powers;
        if (!DataManager.Save.BattleLocation.IsMaxSlot && _soBattleQuickDeploy.GetListHeroBattleSortByPower(true).Count > team.Count) return ("Free", []);
        if (_soBattleQuickDeploy.GetPowerStrongestFiveHero() > ours * Better) return ("Best", []);
        if (Misplaced() is { } pair) return ("Front", [NameOf(pair.Weak), NameOf(pair.Guard)]);
        if (Spare(team) is { } change) return ("Guards", [NameOf(change.Comes), NameOf(change.Goes)]);
        if (_soBattleSettingAuto.IsAuto && fight?.TheirsLeft <= Close) return ("Skills", []);
        if (_ready is { } ready) return ("Raise", [NameOf(ready.HeroEntity!.Id)]);
        if (Find(team, IsLevelInJar) is { } next) return ("Jar", [Math.Floor(SOIdleClaim.Waiting).Show(), NameOf(next.HeroEntity!.Id)]);
        return ours >= theirs && fight?.FirstFallen is { } first ? ("First", [NameOf(first)]) : ("Weak", [theirs.Show(), ours.Show()]);
    }

    /// <summary>A helper, or somebody who shoots, stood before a guard.</summary>
    static (int Weak, int Guard)? Misplaced()
    {
        int[] places = [.. DataManager.Save.BattleLocation.Location.Select(static place => place.HeroId)];
        bool Is(int hero, bool isGuard) => hero != -1 && DataManager.Base.HeroBattle.Dictionary[hero] is var row && (isGuard ? row.Role == HeroBattleRole.Tank : row.Role == HeroBattleRole.Support || row.Role != HeroBattleRole.Tank && row.AttackType == AttackType.Range);
        var weak = Array.FindIndex(places, 0, SOBattleQuickDeploy.Front, hero => Is(hero, isGuard: false));
        var guard = Array.FindIndex(places, SOBattleQuickDeploy.Front, hero => Is(hero, isGuard: true));
        return weak >= 0 && guard >= 0 ? (places[weak], places[guard]) : null;
    }

    /// <summary>The weakest of many guards, and the strongest at home who could take his place.</summary>
    (int Goes, int Comes)? Spare(List<int> team)
    {
        var heroes = _soBattleQuickDeploy.GetListHeroBattleSortByPower(true);
        var guards = heroes.FindAll(hero => hero.Role == HeroBattleRole.Tank && team.Contains(hero.HeroId));
        if (guards.Count < ManyGuards || heroes.Find(hero => hero.Role != HeroBattleRole.Tank && !team.Contains(hero.HeroId)) is not { } other) return null;
        return _soBattleQuickDeploy.Power(other.HeroId) >= _soBattleQuickDeploy.Power(guards[^1].HeroId) * Enough ? (guards[^1].HeroId, other.HeroId) : null;
    }

    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");

    void Go()
    {
        if (_why == "Skills")
        {
            _soBattleSettingAuto.Toggle();
            Tell();
        }
        else if (_why == "Jar") GameScene.Instance?.Show<UIIdleElixir>();
        else if (_ready is { } ready) GameScene.Instance?.Show<UIHeroDetailNormal>(ready);
        else GameScene.Instance?.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroNormal)?.Direction.SetActive(false);
    }
}
