using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>After a defeat: one thing that the player can do better, and the way to it where that isn't the line-up.</summary>
public class DefeatTip : MonoEntity
{
    /// <summary>Less isn't worth a change.</summary>
    protected const double Better = 1.03;
    /// <summary>Unless it costs nothing, as when two change places.</summary>
    const double LittleBetter = 1.01;
    /// <summary>So often a fight that one wins nine times of ten is left to luck.</summary>
    const int Tries = 1;

    internal Label _text = null!;
    internal SceneObject _way = null!;
    SceneObject _below = null!;
    /// <summary>Of whom it is about.</summary>
    Image _face = null!;
    internal LocalisedLabel _txtWay = null!;
    protected SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOBattleSettingAuto _soBattleSettingAuto = null!;
    SOHero _soHero = null!;
    SOGardenStat _soGardenStat = null!;
    Event<UIView> _evtHideView = null!;
    /// <summary>Whoever of the team can be raised at once and gains most by it.</summary>
    protected Hero? _ready;
    /// <summary>Whoever of it has something better to wear in the bag.</summary>
    Hero? _bare;
    string _why = "";

    static BattleMapSave Save => DataManager.Save.BattleMap;
    static int[] Places => [.. DataManager.Save.BattleLocation.Location.Select(static place => place.HeroId)];
    static (float Ours, float Theirs) Powers => GameScene.Instance!.View<UIMainBattleFix>()!.Powers;
    protected virtual List<int> Team => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>A neighbour who says it, and what he says.</summary>
    public static SceneObject[] Build<T>(out T made) where T : DefeatTip, new()
    {
        var tip = made = new T();
        // He has lit a fire in their night.
        var friend = new SceneObject("Friend").Size(0, 0).With(Kit.Glow("#FFB45AC0", 1500, 700).At(Align.MiddleCenter, 0, 60), Kit.Glow("#FFD28AE0", 620, 190).At(Align.MiddleCenter), new SceneObject("Figure").Size(10, 10)
            .With(new FigureGraphic("Worker/0") { Animation = "Wave", TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(-3.15f, 3.15f) } }).At(Align.MiddleCenter, 40),
            Ui.Still("Land/Bonfire").Set<Image>(static fire => fire.KeepsAspect = true).Size(180, 180).At(Align.MiddleCenter, -140, 20)).At(Align.MiddleCenter, -250, -260);
        return [friend, Bubble(tip).At(Align.MiddleCenter, 205, -30)];
    }

    static SceneObject Bubble(DefeatTip tip)
    {
        return Ui.Picture("Kit/Speech", "Tip").With(tip, new ColumnLayout { Spacing = 18, Padding = new Edges(30, 26), Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(
            Ui.Text("", 42, ink: true).Keep(out tip._text).Set<Label>(static text => text.Wrap = true).With(new LayoutElement { PreferredWidth = 460 }),
            Ui.Row(20, Ui.Still("BattleHeroAvatar/0").Keep(out tip._face).Size(116, 116),
                Ui.Button("Blue", Ui.Term("Menu/HEROES", 38).Set<LocalisedLabel>(word => (tip._txtWay, word.MinSize) = (word, 26)).Fill(16, 14, 16, 6), tip.Go, 300).Named("Raise").Keep(out tip._way))
                .Keep(out tip._below),
            Kit.Tail(-90, Align.MiddleLeft, 8).With(new LayoutElement { Ignored = true }));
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

    /// <summary>What has just been tried is advised no more.</summary>
    public void Remember()
    {
        var team = Lineup(Places);
        team.Power = Powers.Ours;
        Save.Remember(team);
    }

    static BeatenTeam Lineup(int[] places) => new() { Front = [.. places.Take(SOBattleQuickDeploy.Front)], Back = [.. places.Skip(SOBattleQuickDeploy.Front)] };

    /// <summary>With one in the other's place it has lost already, about as strong as now.</summary>
    static bool IsTried(int goes, int comes)
    {
        var lineup = Lineup(Array.ConvertAll(Places, hero => hero == goes ? comes : hero == comes ? goes : hero));
        return Save.Beaten.Exists(team => team.IsLike(lineup) && Powers.Ours <= team.Power * Better);
    }

    /// <summary>Another line-up comes first: it costs nothing.</summary>
    public void Tell()
    {
        var team = Team;
        _ready = Find(team, static hero => HeroQuestions.Any(hero));
        (_why, var words) = Why(team);
        _text.Text = Localisation.Get($"Battle/Why_{_why}", words);
        _way.Active = _why is "Gear" or "Skills" or "Jar" or "Full" or "Raise" or "Turn" or "Weak" or "Drips" or "Star";
        ShowFace([.. words.OfType<Named>()]);
        _txtWay.Arguments = words;
        _txtWay.Key = _why switch { "Gear" => "Hero/ToGear", "Skills" => "Battle/AutoOn", "Jar" or "Full" or "Drips" => "Elixir/Button", "Raise" or "Turn" => "Battle/RaiseNow", _ => "Menu/HEROES" };
    }

    /// <summary>Where two change places, that of the better one.</summary>
    void ShowFace(Named[] heroes)
    {
        _face.Object.Active = heroes.Length > 0;
        _below.Active = _face.Object.Active || _way.Active;
        if (_face.Object.Active) _face.Sprite = SideLeaders.FaceOf(heroes[_why == "Guards" ? 0 : ^1].Hero);
    }

    /// <summary>What a line-up could still do better without any cost, in the words that would come after its defeat.</summary>
    internal static (string Term, object[] Names)? Before(List<int> team)
    {
        if (HasStronger()) return ("Battle/Why_Best", []);
        if (FindBare(team) is { } bare) return ("Battle/Why_Gear", [NameOf(bare.HeroEntity!.Id)]);
        if (Spare(team) is { } change) return ("Battle/Why_Swap", [NameOf(change.Comes), NameOf(change.Goes)]);
        return FindReserve(team) is { } reserve ? ("Battle/Why_Raise", [NameOf(reserve.HeroEntity!.Id)]) : null;
    }

    /// <summary>Somebody at home with whom the elixir that there is would do more for the team than with any of it.</summary>
    static Hero? FindReserve(List<int> team)
    {
        var heroes = Assets.Get<SOHero>();
        return HeroRise.BestForTeam(heroes.CollectedHeroes.Select(static id => Hero.Own(id))) is { } best && !team.Contains(best.HeroEntity!.Id) ? best : null;
    }

    /// <summary>Than this team and all that have lost this fight.</summary>
    static bool HasStronger() =>
        Assets.Get<SOBattleQuickDeploy>().GetPowerStrongestFiveHero() > Better * Save.Beaten.Select(static beaten => beaten.Power).Append(HeroRise.OfTeam()).Max();

    static Hero? FindBare(List<int> team) => SOWardrobe.FindBare().Find(hero => team.Contains(hero.HeroEntity!.Id));

    /// <summary>Gear that lies about costs nothing either.</summary>
    protected (string Why, object[] Words)? Undressed(List<int> team)
    {
        _bare = FindBare(team);
        return _bare is null ? null : ("Gear", [NameOf(_bare.HeroEntity!.Id)]);
    }

    Hero? Find(List<int> team, Predicate<Hero> question) => team.Select(hero => _soHero.Get(hero)).Where(hero => hero is not null && question(hero)).MaxBy(static hero => GainOf(hero!));

    /// <summary>Strength for each drop of elixir; none for who waits for a star first.</summary>
    static double GainOf(Hero hero) => !hero.HeroSave!.IsReachedLevelCapacity && hero.GetLevelUpMatsReq() is [{ Value: > 0 and var price }, ..] ? HeroRise.Of(hero.HeroSave, levels: 1) / price : 0;

    static bool IsLevelInJar(Hero hero) => !hero.HeroSave!.IsReachedLevelCapacity && hero.GetLevelUpMatsReq() is [{ Type: MaterialType.YellowStar } price]
        && price.Save.Value + SOIdleClaim.Waiting >= price.Value;

    protected virtual (string Why, object[] Words) Why(List<int> team)
    {
        var (ours, theirs) = Powers;
        if (!DataManager.Save.BattleLocation.IsMaxSlot && _soBattleQuickDeploy.GetListHeroBattleSortByPower(true).Count > team.Count) return ("Free", []);
        if (HasStronger()) return ("Best", []);
        if (Undressed(team) is { } undressed) return undressed;
        if (Exchange(LittleBetter) is { } pair) return ("Front", [NameOf(pair.Weak), NameOf(pair.Guard)]);
        if (Spare(team) is { } change) return (change.IsGuard ? "Guards" : "Swap", [NameOf(change.Comes), NameOf(change.Goes)]);
        if (FindReserve(team) is { } reserve) return ("Raise", [NameOf((_ready = reserve).HeroEntity!.Id)]);
        if (_ready is { } ready) return Raised(ready);
        if (Find(team, IsLevelInJar) is { } next) return ("Jar", [Math.Floor(SOIdleClaim.Waiting).Show(), NameOf(next.HeroEntity!.Id)]);
        if (SOIdleCacheProduct.IsFull && Find(team, static hero => GainOf(hero) > 0) is not null) return ("Full", []);
        // Of equal fights heroes by themselves won 44 in a hundred, a finger that was a second late 28, and one that waited for the right moment hardly more.
        var isClose = BaseGameScene.Instance is BattleGameScene { TheirsLeft: <= HowNear.Close };
        if (isClose && !_soBattleSettingAuto.IsAuto) return ("Skills", []);
        if (isClose && Save.Defeats <= Tries && IsGood(HeroRise.WeightOfTeam())) return ("Luck", []);
        // Somebody won his fourth try by nothing else.
        if (OddsOf(HeroRise.WeightOfTeam()) != "Battle/Hard" && Exchange(1 / Better, ofNear: true) is { } other) return ("Places", [NameOf(other.Weak), NameOf(other.Guard)]);
        return Missing(team) ?? ("Weak", [theirs.Show(), ours.Show()]);
    }

    static string OddsOf(float weight) => FightOdds.WordFor(weight, UIMainBattleEnemy.Even);
    static bool IsGood(float weight) => OddsOf(weight) is "Battle/Good" or "Battle/Easy";

    /// <summary>If it turns the fight, one reads up to which level.</summary>
    static (string Why, object[] Words) Raised(Hero hero)
    {
        var (save, name) = (hero.HeroSave!, NameOf(hero.HeroEntity!.Id));
        var (levels, most) = (0, hero.CountLevelsWithinReach());
        while (levels < most && !IsGood(HeroRise.WeightOfTeam(hero, levels))) levels++;
        return levels > 0 && IsGood(HeroRise.WeightOfTeam(hero, levels)) ? ("Turn", [name, save.Level + levels + 1]) : ("Raise", [name]);
    }

    /// <summary>All that costs nothing has been tried: what somebody's next level or star still needs, and where that comes from.</summary>
    (string Why, object[] Words)? Missing(List<int> team)
    {
        if (Find(team, static hero => GainOf(hero) > 0) is { } next)
        {
            var price = next.GetLevelUpMatsReq()[0];
            var (name, more) = (NameOf(next.HeroEntity!.Id), Math.Ceiling(price.Value - price.Save.Value - SOIdleClaim.Waiting));
            // Four raids for one level are no help.
            if (RaidPays(price.Type) is > 0 and var prize && prize >= more) return ("Raid", [name, more.Show(), prize.Show()]);
            var drips = DataManager.Base.BattleMap.Level.Idle * _soGardenStat.GetStatValue(StatType.ProfitIdle);
            return ("Drips", [name, more.Show(), TimeSpan.FromMinutes(Math.Ceiling(more / drips)).Show()]);
        }
        var waiting = team.Select(hero => _soHero.Get(hero)!).Where(static hero => !hero.HeroSave!.IsReachedStarCapacity && MissingPieces(hero) > 0).MinBy(MissingPieces);
        return waiting is null ? null : ("Star", [NameOf(waiting.HeroEntity!.Id), MissingPieces(waiting).Show()]);
    }

    static double MissingPieces(Hero hero) => hero.StarUpEntity.FragmentRequirement - hero.HeroSave!.Fragment;

    /// <summary>By one victory; nothing while no raid can be fought.</summary>
    static double RaidPays(MaterialType good) =>
        DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.BossRaid) && new BattleTicketData { Type = BattleType.BossRaid, Value = 1 }.IsEnough()
            ? RaidRules.Shown.Rewards.Select(static prize => prize.Data).OfType<MaterialData>().Where(prize => prize.Type == good).Sum(static prize => prize.Value) : 0;

    /// <summary>Who stood in front, and with whom in his place, as nobody has tried yet, the team would do best.</summary>
    /// <param name="worth">So many times what it does now it has to do at least.</param>
    /// <param name="ofNear">Only those who fight from near change places.</param>
    static (int Weak, int Guard)? Exchange(double worth, bool ofNear = false)
    {
        var (places, best, most) = (Places, ((int, int)?)null, HeroRise.WeightOfTeam() * worth);
        for (var front = 0; front < SOBattleQuickDeploy.Front; front++)
            for (var back = SOBattleQuickDeploy.Front; back < places.Length; back++)
            {
                if (places[front] == -1 || places[back] == -1 || IsTried(places[front], places[back])) continue;
                if (ofNear && !(FightOdds.IsNear(places[front]) && FightOdds.IsNear(places[back]))) continue;
                List<int> changed = [.. places];
                (changed[front], changed[back]) = (places[back], places[front]);
                if (HeroRise.Weigh(changed) is var weight && weight > most) (best, most) = ((places[front], places[back]), weight);
            }
        return best;
    }

    /// <summary>The strongest at home with whom the team would win more often, and in whose place.</summary>
    static (int Goes, int Comes, bool IsGuard)? Spare(List<int> team)
    {
        foreach (var hero in Assets.Get<SOBattleQuickDeploy>().GetListHeroBattleSortByPower(true))
            if (!team.Contains(hero.HeroId) && HeroRise.OverTeam(Hero.Own(hero.HeroId))?.Goes is { } goes && !IsTried(goes, hero.HeroId))
                return (goes, hero.HeroId, DataManager.Base.HeroBattle.Dictionary[goes].Role == HeroBattleRole.Tank);
        return null;
    }

    protected static object NameOf(int hero) => new Named(hero);

    /// <summary>A hero among the words of an advice.</summary>
    sealed record Named(int Hero)
    {
        public override string ToString() => Localisation.Get($"Hero_Name/{Hero}");
    }

    void Go()
    {
        if (_why == "Skills")
        {
            _soBattleSettingAuto.Toggle();
            Tell();
        }
        else if (_why == "Gear") GameScene.Instance?.Show<UIHeroDetailNormal>(_bare)?.ShowView<UIHeroGear>();
        else if (_why is "Jar" or "Full" or "Drips") GameScene.Instance?.Show<UIIdleElixir>();
        else if (_ready is { } ready) GameScene.Instance?.Show<UIHeroDetailNormal>(ready);
        else GameScene.Instance?.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroNormal)?.Direction.SetActive(false);
    }
}
