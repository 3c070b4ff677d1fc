using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>A fact of a hero's fights as an icon that a tap explains. Heroes who don't fight have none.</summary>
[CallbackBase]
public abstract class UIHeroBattleIcon<T> : MonoEngine<Hero> where T : struct, Enum
{
    const float HintWidth = 700;

    internal Image _icon = null!;
    internal HeroHint _hint = null!;
    Label? _word;
    T _value;

    /// <summary>Where the pictures are, and before which names the texts stand.</summary>
    protected abstract string Atlas { get; }
    protected abstract string Terms { get; }
    /// <summary>What a tap tells.</summary>
    protected virtual string Meaning(T value) => Localisation.Get($"{Terms}/{value}");
    protected abstract T Of(HeroBattleEntity fighter);

    public override void Init(Hero hero)
    {
        Object.Active = hero.Fighter is not null;
        if (hero.Fighter is { } fighter) Set(fighter);
    }

    void Set(HeroBattleEntity fighter)
    {
        _value = Of(fighter);
        _icon.Sprite = Sprites.Find(Atlas, $"{_value}");
        if (_word != null) _word.Text = Localisation.Get($"{Terms}/{_value}");
    }

    HeroHint Hint() => new() { _tell = (hint, position) => hint.ShowText(position, Meaning(_value), HintWidth) };

    /// <summary>The icon on a dark ground with its word.</summary>
    internal SceneObject BuildNamed(float width) => Ui.Picture("Kit/Counter", GetType().Name).Size(width, 68).With(this, new LayoutElement { PreferredWidth = width, PreferredHeight = 68 }, new Button(), _hint = Hint()).With(
        Ui.Picture("Kit/Counter", "Icon").Size(76, 76).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out _icon).At(Align.MiddleLeft, -6), Ui.Text("", 38).Set<Label>(word => (_word = word).MinSize = 24).Fill(74, 3, 16, 5));

    internal SceneObject Build(float size)
    {
        _hint = Hint();
        return new SceneObject(GetType().Name).Size(size, size).Room().With(_icon = new Image { KeepsAspect = true }, new Button(), _hint, this);
    }
}

/// <summary>The hero's folk.</summary>
public sealed class UIHeroBattleFaction : UIHeroBattleIcon<HeroBattleFaction>
{
    protected override string Atlas => "HeroBattleFaction";
    protected override string Terms => "Name_Faction";
    protected override string Meaning(HeroBattleFaction folk) => Localisation.Get("Battle/FolksHow");
    protected override HeroBattleFaction Of(HeroBattleEntity fighter) => fighter.Faction;
}

/// <summary>What the hero does in a fight.</summary>
public sealed class UIHeroBattleRole : UIHeroBattleIcon<HeroBattleRole>
{
    protected override string Atlas => "HeroBattleRole";
    protected override string Terms => "Name_Role";
    protected override string Meaning(HeroBattleRole role) => Localisation.Get($"HeroRole/How_{role}");
    protected override HeroBattleRole Of(HeroBattleEntity fighter) => fighter.Role;
}

/// <summary>Holds what is only told of heroes who fight.</summary>
public sealed class UIHeroAttributes : MonoEngine<Hero>
{
    public override void Init(Hero hero) => Object.Active = hero.Fighter is not null;
}

/// <summary>Names the first of those who are there and can become better.</summary>
public sealed class UIHeroSigns : MonoEntity
{
    internal SceneObject _rise = null!, _star = null!;
    internal Label _txtRise = null!, _txtStar = null!, _whyRise = null!, _whyStar = null!;
    /// <summary>To whom they lead.</summary>
    internal Image _faceRise = null!, _faceStar = null!;
    internal Hero? _toRise, _toStar;
    Riser? _best;
    /// <summary>Somebody's next level is worth more than what could be had now.</summary>
    bool _isSaving;
    /// <summary>Who is first of those who are sent and could wear something better.</summary>
    Hero? _bare;
    internal UIHeroCollectMainNormal _page = null!;
    /// <summary>How many there are of each group; beside them in a wide window, else above.</summary>
    internal SceneObject _heads = null!;
    internal bool _isGarden;
    const float Line = 88, Head = 190;
    /// <summary>Frames in which the window lays itself out.</summary>
    const int Opening = 3;
    bool _isWide;
    /// <summary>To find whom they lead to takes a while, so it goes on from frame to frame; none is left when they stand.</summary>
    IEnumerator<Riser?>? _search;
    /// <summary>Frames until a new search begins.</summary>
    int _later;
    List<int> _team = [];
    float _top;
    SOHero _heroes = null!;
    SOSkinHeroData _skinHero = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOWardrobe _soWardrobe = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtCollectHero = null!, _evtChangeEquipGearHero = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var change in new[] { _evtLevelUpHero, _evtStarUpHero, _evtCollectHero, _evtChangeEquipGearHero }) Hear(change, _ => Search());
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(EventID.ChangeHeroFragment, Search);
        // The window has enough to do when it opens.
        _later = Opening;
        if (_toRise is null && _toStar is null) (_rise.Active, _star.Active) = (false, false);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_later > 0 && --_later == 0) _search = Find();
        if (_search?.MoveNext() == false) _search = null;
    }

    /// <summary>Many levels at once are one change.</summary>
    void Search() => (_search, _later) = (null, 1);

    /// <summary>Whose levels help most in the next fight, of those who go into it.</summary>
    IEnumerator<Riser?> Find()
    {
        var isFighting = !_isGarden && Features.IsBuilt(Feature.Campaign);
        // For others only if they are offered before the next fight, too: whoever is raised for a team that nobody sends was raised in vain.
        var better = (BetterLineup?)null;
        if (isFighting)
            foreach (var found in BetterLineup.SearchAsTheyAre(_soBattleQuickDeploy, DataManager.Save.BattleMap.Defeats > 0))
            {
                better = found;
                yield return null;
            }
        _team = !isFighting ? [] : better?.Team ?? DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);
        Riser? next = null;
        if (isFighting)
            foreach (var found in _soBattleQuickDeploy.SearchNext(_team)) yield return next = found;
        if (isFighting && next is null)
            foreach (var found in SOBattleQuickDeploy.SearchJoiner(_team)) yield return next = found;
        _best = next is not null && _soBattleQuickDeploy.GetPowerWithinReach(next.Hero).Levels > 0 ? next : null;
        _isSaving = next is not null && !HeroQuestions.Any(next.Hero);
        yield return null;
        _bare = isFighting ? LineupGear.FindBare()?.Hero : null;
        Render();
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type is MaterialType.OrangeElixir or MaterialType.YellowStar or MaterialType.RedStar) Search();
    }

    void Render()
    {
        var asleep = _isGarden ? CollectionHeroComparer.Collected.Sort(_heroes.ToBeCollectedHeroes.Select(id => _heroes.Get(id)!).Where(HeroQuestions.CanWake)).FirstOrDefault() : null;
        _toStar = Lead(_star, _faceStar, _txtStar, asleep is null ? "Hero/CanStar" : "Hero/CanWake", asleep ?? First(HeroQuestions.NeedsStar));
        _toRise = Lead(_rise, _faceRise, _txtRise, "Hero/CanRise", _best?.Hero ?? (_isSaving ? null : First(hero => HeroQuestions.LevelUp(hero) && (_team.Count == 0 || _team.Contains(hero.HeroEntity!.Id)))));
        _whyStar.Text = Localisation.Get(asleep is null ? "Hero/WhyStar" : "Hero/WhyRiseFriend");
        _whyRise.Text = Localisation.Get(_isGarden ? "Hero/WhyRiseFriend" : "Hero/WhyRise");
        // What lies there already costs nothing, so it comes first.
        if (_bare is not null)
        {
            (_toStar, _star.Active) = (null, false);
            _toRise = Lead(_rise, _faceRise, _txtRise, "Battle/DressTeam", _bare);
            _txtRise.Text = LineupGear.Offer;
            _whyRise.Text = Localisation.Get("Hero/WhyRiseFirst", MathF.Round(Odds.GainOfGear(LineupGear.Sent)).Show());
        }
        else if (_best is not null)
        {
            _txtRise.Text = Localisation.Get("Hero/CanRiseTo", Localisation.Get($"Hero_Name/{_best.Hero.HeroEntity!.Id}"), _best.Hero.HeroSave!.Level + 1 + _soBattleQuickDeploy.GetPowerWithinReach(_best.Hero).Levels);
            _whyRise.Text = Localisation.Get(_best.Others > 0 ? "Hero/WhyRiseSeveral" : "Hero/WhyRiseFirst", MathF.Round(_best.Gain).Show(), _best.Others);
            // His stars are part of it.
            (_toStar, _star.Active) = (null, false);
        }
        // A star is worth more, and one call at a time is enough.
        if (_toStar is not null) _rise.Active = false;
        _page._collected.First = _page._toBeCollected.First = _toStar ?? _toRise;
        if (_toStar is null && _toRise is null) ShowLimit();
        MakeRoom();
    }

    /// <summary>While nobody who fights can have another level, the elixir lies there until one of them gets a star.</summary>
    void ShowLimit()
    {
        var team = _team.ConvertAll(id => _heroes.Get(id)!);
        if (!team.TrueForAll(static hero => hero.HeroSave!.IsReachedLevelCapacity)) return;
        var nearest = team.Where(static hero => !hero.HeroSave!.IsReachedStarCapacity).MinBy(static hero => StarLack.Of(hero).Pieces);
        _toStar = Lead(_star, _faceStar, _txtStar, "Hero/NeedsStar", nearest);
        if (nearest is not null) _whyStar.Text = Localisation.Get("Hero/ForLevels", StarLack.Of(nearest).Tell());
    }

    internal void Arrange(bool isWide)
    {
        _isWide = isWide;
        MakeRoom();
    }

    /// <summary>In a narrow window there is room for one of them beside two heads, else they stand below. The list begins below them.</summary>
    void MakeRoom()
    {
        var isOne = _rise.Active != _star.Active && _heads.Children.Count(static head => head.Active) <= 2;
        var (isBeside, edge) = (_isWide || isOne, _isWide ? 20 : 14);
        foreach (var head in _heads.Children) head.Get<LayoutElement>()!.PreferredWidth = isBeside ? Head : UIHeroCard.Width;
        _heads.At(isBeside ? Align.UpperLeft : Align.UpperCenter, isBeside ? edge : 0);
        Object.At(isBeside ? Align.UpperRight : Align.UpperCenter, isBeside ? -edge : 0, isBeside ? -3 : -Line);
        var top = !isBeside && (_rise.Active || _star.Active) ? 2 * Line - 8 : Line;
        if (top != _top) _page.heroCollectionScroll.Object.Fill(top: _top = top);
    }

    /// <summary>To the one who helps the team most, in one go; else to his page.</summary>
    internal void OnRise()
    {
        if (_bare is not null) LineupGear.DressAndTell(_soWardrobe);
        else if ((_best ?? (_isGarden || _toRise is null || !HeroQuestions.LevelUp(_toRise) ? null : new Riser(_toRise, _team))) is { } riser) GameScene.Instance?.Show<UIRaiseHero>(riser);
        else _page.Open(card => card.Hero == _toRise);
    }

    Hero? First(Predicate<Hero> question)
    {
        var first = default(Hero);
        foreach (var id in _heroes.CollectedHeroes)
            if (_heroes.Get(id) is { } hero && IsHere(hero) && question(hero) && (first is null || IsBefore(hero, first))) first = hero;
        return first;

        // Whoever fights comes first, and then who called the player; of equals, whoever joined last stands first in the list.
        bool IsBefore(Hero hero, Hero other) => Rank(hero).CompareTo(Rank(other)) is var calls && (calls > 0 || calls == 0 && CollectionHeroComparer.Collected.Compare(hero, other) <= 0);
        int Rank(Hero hero) => (_team.Contains(hero.HeroEntity!.Id) ? 2 : 0) + (HeroQuestions.IsNews(hero) ? 1 : 0);
    }

    Hero? Lead(SceneObject sign, Image face, Label text, string term, Hero? first)
    {
        sign.Active = first is not null;
        if (first is null) return null;
        text.Text = Localisation.Get(term, Localisation.Get($"Hero_Name/{first.HeroEntity!.Id}"));
        face.Sprite = Sprites.Find("Hero", _skinHero.GetCurrentIdIconSkin(first.HeroEntity.Id, true));
        return first;
    }

    bool IsHere(Hero hero) => hero.HeroEntity!.Job == Job.Garden == _isGarden;
}

/// <summary>Explains what belongs to a hero; who shows it knows how.</summary>
public sealed class HeroHint : ItemHint
{
    internal Action<UIHint, Vector3> _tell = static (_, _) => { };

    protected override void Show(UIHint host, Vector3 position) => _tell(host, position);
}
