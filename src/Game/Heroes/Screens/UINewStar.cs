using Brindlemoor.Game;

/// <summary>The stars that a hero has just been given, with what they change.</summary>
public sealed record NewStar(Hero Hero, List<StarGain> Gains, int Stars);

/// <summary>A new star flies to the others, before him whose it is, and one reads what it opens. A tap ends it.</summary>
public sealed class UINewStar : UIView
{
    const float Lands = 1.6f, Flies = 0.35f, Lists = Lands + 0.45f, Line = 0.1f, Top = 690, Step = 90, NameWidth = 920;

    internal RevealSet _set = null!;
    internal SceneObject _told = null!;
    internal Image _shade = null!;
    readonly NameHill _hill = new();
    internal ParticleGraphic _sparks = null!;
    internal Label _txtName = null!, _title = null!;
    /// <summary>What the star opens.</summary>
    internal SceneObject _opens = null!;
    internal Image _imgOpens = null!;
    /// <summary>What he says to it.</summary>
    internal SceneObject _says = null!;
    internal Label _txtSays = null!;
    const int Thanks = 8;
    /// <summary>What the last one said.</summary>
    static readonly RunStatic<int?> Thanked = new();
    /// <summary>The light behind the new star.</summary>
    internal SceneObject _halo = null!;
    internal ParticleGraphic _confetti = null!;
    internal UIHeroStars _stars = null!;
    internal readonly List<UIStatChangeStarUp> _changes = [];
    internal SceneObject _onwards = null!;
    /// <summary>The way back to him, where the other button leads elsewhere.</summary>
    internal SceneObject _later = null!;
    SOSkinHeroData _soSkinHeroData = null!;
    Event<Hero> _evtSelectHero = null!;
    internal Label _txtOnwards = null!, _txtLater = null!;
    Hero _hero = null!;
    /// <summary>Where the button leads; without it only back to him.</summary>
    Action? _go, _goLater;
    Tween? _show;

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Star", "Effect/Spark"], Burst = 40, Life = new(0.4f, 0.8f), Area = new(200, 200), Direction = new(0, 360), Speed = new(400, 1500), Pull = new(0, -900),
        Size = new(30, 90), Spin = new(-200, 200), Colors = new((0, Color.White), (0.6f, Color.Hex("#FFE373")), (1, Color.Hex("#FF9A3C00"))), Most = 60,
    };

    public override void Show(object? data)
    {
        if (data is not NewStar { Hero: { HeroEntity: { } row, HeroSave: { } save } hero, Gains: var gains, Stars: var stars }) return;
        base.Show(data);
        // Whoever taps the button twice wants to see his star.
        _set.Whole.Get<Button>()!.Renew();
        _soSkinHeroData.GetAnimNameCurrentSkinHero(row.Id, out var skin);
        _txtName.Text = NameOf(hero);
        var opensGear = UIHeroGear.IsOpenedBy(hero, stars);
        _hero = hero;
        var next = FindNext();
        var (toNext, goNext) = next is null ? ("", default(Action)) : (NameNext(next), () => GoTo(next));
        // What lies in the bag is for the team first, and nobody goes to find more for who stays at home.
        var leadsToGear = opensGear && (SOWardrobe.HasBetter(hero) ? SOWardrobe.FindBare().Contains(hero) : HeroQuestions.Fights(hero, orNobody: true));
        // The levels that it opens are his, before it is another one's turn.
        var canRise = !opensGear && HeroQuestions.IsWorthLevels(hero);
        (_txtLater.Text, _goLater) = (leadsToGear || canRise) && next is not null ? (toNext, goNext) : (Localisation.Get("Hero/StarLater"), null);
        (_txtOnwards.Text, _go) = canRise ? (Localisation.Get("Hero/CanRise", NameOf(hero)), ShowLevels)
            : !leadsToGear ? next is not null ? (toNext, goNext) : hero.IsStarUpgradable()
                ? (Localisation.Get("Hero/Star"), () => GameScene.Instance?.Show<UIStarUpHero>(hero)) : (Localisation.Get("Continue"), null)
            : SOWardrobe.HasBetter(hero) ? (Localisation.Get("Hero/ToGear"), ShowGear)
            : GearWay.Next is { } way ? (way.Text, way.Go) : (Localisation.Get("Continue"), default(Action));
        var former = save.LevelCapacity(-stars);
        // Levels that are far off are no news yet.
        _title.Text = opensGear ? OpensGear(hero) : save.Level + save.LevelCapacityPerStar / 2 < former
            ? Localisation.Get("Hero/StarHelps", NameOf(hero)) : OpensLevels(hero, former + 1);
        // Without another one both would lead to his page.
        _later.Active = _go is not null && (!canRise || next is not null);
        // Whoever gives one star after the other finds what comes next in the same place, on the left.
        _later.SiblingIndex = _goLater is null ? 1 : 0;
        _imgOpens.Sprite = Sprites.Find(opensGear ? $"GearSlot/{default(GearSlot)}" : "ExtraIcon/Upgrade");
        // Whoever is given one after another has something else to say.
        var thanks = (Thanked.Value + 1 ?? DataManager.Save.HeroNormal.Dictionary.Values.Sum(static one => one.Star)) % Thanks;
        Thanked.Value = thanks;
        _txtSays.Text = Localisation.Get($"Hero_Thanks/{thanks}");
        _stars.Set(save.Star);
        UIStatChangeStarUp.Set(_changes, gains);
        Play(row, skin);
    }

    /// <summary>Whoever looks no further is left with his page.</summary>
    void GoTo(Hero next)
    {
        if (GameScene.Instance?.IsShow<UIHeroDetailNormal>() == true) _evtSelectHero.Raise(next);
        GameScene.Instance?.Show<UIStarUpHero>(next);
    }

    /// <summary>Whose star is worth it as well: whoever fights comes first, then the strongest. So one goes from one to the other.</summary>
    Hero? FindNext()
    {
        var heroes = Assets.Get<SOHero>();
        return heroes.CollectedHeroes.Select(id => heroes.Get(id)!).Where(hero => hero != _hero && hero.HeroEntity!.Job != Job.Garden && HeroQuestions.IsWorthStar(hero))
            .MaxBy(static hero => (DataManager.Save.BattleLocation.IsSelectHero(hero.HeroEntity!.Id), hero.HeroSave!.Level));
    }

    /// <summary>Who doesn't fight helps at a building: nobody shall spend all on him for the team.</summary>
    static string NameNext(Hero next) => !HeroQuestions.Fights(next, orNobody: true) && HeroPlace.Of(next.HeroEntity!.Id) is { } place
        ? $"{CallNext(next)}\n<size=70%>{BuildText.Name(place.Building)}</size>" : CallNext(next);

    static string CallNext(Hero next) => Localisation.Get("Hero/StarNextHero", NameOf(next));

    /// <summary>The star itself makes him little stronger: it is the levels that it was given for.</summary>
    static string OpensLevels(Hero hero, int first)
    {
        var (save, last) = (hero.HeroSave!, hero.HeroSave!.LevelCapacity(0));
        return hero.Fighter is null || !Features.IsBuilt(Feature.Campaign) ? Localisation.Get("Hero/StarOpens", first, last)
            : Localisation.Get("Hero/StarOpensStrength", first, last, HeroRise.Of(save, last - 1 - save.Level).Show());
    }

    /// <summary>Whoever has nothing to wear hears where it comes from.</summary>
    static string OpensGear(Hero hero) =>
        !SOWardrobe.HasBetter(hero) && !UIShopGearBoxItem.IsAnyFree && GearText.NextBattle is { } battle
            ? Localisation.Get("Hero/StarOpensGearAt", NameOf(hero), battle) : Localisation.Get("Hero/StarOpensGear", NameOf(hero));

    static string NameOf(Hero hero) => Localisation.Get($"Hero_Name/{hero.HeroEntity!.Id}");

    /// <summary>The window of his next star opens only for who asks for it.</summary>
    public override void Hide()
    {
        _show?.Kill();
        base.Hide();
        GameScene.Instance?.Hide<UIStarUpHero>();
    }

    /// <summary>What is good for him now is one tap away.</summary>
    void OnOnwards() => Leave(_go);

    void Leave(Action? go)
    {
        Hide();
        go?.Invoke();
    }

    /// <summary>Behind it he already stands on his page: he rises by one, or the button would seem to do nothing.</summary>
    void ShowLevels()
    {
        var (levels, id) = (Assets.Get<SOLevelUpHeroNormal>(), _hero.HeroEntity!.Id);
        if (levels.CanLevelUp(id).Length == 0)
        {
            levels.LevelUp(id);
            levels.SaveLevelUp();
        }
        if (GameScene.Instance?.IsShow<UIHeroDetailNormal>() == true) _evtSelectHero.Raise(_hero);
        else GameScene.Instance?.Show<UIHeroDetailNormal>(_hero);
    }

    /// <summary>Behind the stars may stand another hero, with whom the player began.</summary>
    void ShowGear()
    {
        if (GameScene.Instance?.Get<UIHeroDetailNormal>(_hero) is not { } page) return;
        if (page.Hero != _hero) _evtSelectHero.Raise(_hero);
        page.ShowView<UIHeroGear>();
    }

    /// <summary>The facts stand at his side, where a window that is less wide has less room.</summary>
    static (Vector2 At, float Size) Beside(float side)
    {
        const float half = NameWidth / 2, air = 20;
        var size = MathF.Min(1.6f, (side - 3 * air) / NameWidth);
        return (new(MathF.Min(930, side - air - half * size), -40), size);
    }

    void Play(HeroEntity row, string skin)
    {
        var grade = PosterGrade.Of(row.Rarity);
        (_set.Grade, _set.Place) = (grade, PosterGrade.PlaceOf(row.Id));
        var (at, size) = _set.IsWide ? Beside(Screen.Window.Width / 2) : (new(0, -495), 0.9f);
        (_told.Rect.AnchoredPosition, _told.Transform.LocalScale) = (at, new Vector3(size));
        _opens.Rect.AnchoredPosition = _set.IsWide ? new Vector2(0, 486) : new(0, (Top - at.Y) / size);
        _shade.Color = grade.Deep.WithAlpha(_set.IsWide ? 0.85f : 0);
        _set.Near = _set.IsWide ? 0.78f : 0.72f;
        _set.Wear($"Stage/{row.Id}", skin);
        _set.Equip(row.Id);
        _set.Open(RevealPlay.Of(row.Rarity).Land);
        _set.Act("Lift");
        _set.Feel("Glad", lasts: true);
        Sound.Play("Star");
        var show = Tweens.Sequence(this);
        _set.StepAside(show, 0, 0);
        _hill.Hide();
        _hill.Fit(_set.Ground - Step, _set.IsWide);
        _hill.Rise(show, 0, grade);
        // It begins above his hands.
        var above = (_set.IsWide ? new Vector2(-520, 660) : new Vector2(0, 640)) - at;
        var place = _stars.Land(show, Lands - Flies, Flies, above / size - _stars.Object.Rect.AnchoredPosition, 2.9f);
        _halo.Transform.LocalScale = Vector3.Zero;
        show.InsertCall(Lands, () =>
        {
            _set.Act("Cheer");
            _halo.Transform.Position = place.Position;
            _confetti.Play();
            _sparks.Transform.Position = place.Position;
            _sparks.Play();
            Sound.Play("Hero_New");
        });
        show.Insert(Lands, _halo.Transform.TweenScale(1, 0.4f).SetEase(Ease.OutBack));
        _says.Transform.LocalScale = new(0, 0, 1);
        (_says.Rect.AnchoredPosition, var large) = _set.IsWide ? (new Vector2(-580, 770), 1.7f) : (new(0, 850), 1);
        show.Insert(Lands + 0.3f, _says.Transform.TweenScale(large, 0.3f).SetEase(Ease.OutBack));
        _opens.Transform.LocalScale = new(0, 0, 1);
        show.Insert(Lands + 0.2f, _opens.Transform.TweenScale(1, 0.35f).SetEase(Ease.OutBack));
        _set.Blaze(show, Lands, Color.White, 0.25f, 0.25f);
        _set.Shake(show, Lands, 24, 0.25f);
        foreach (var (i, line) in _changes.Index())
        {
            line.Transform.LocalScale = new(0, 0, 1);
            show.Insert(Lists + i * Line, line.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack));
        }
        _onwards.Transform.LocalScale = new(0, 0, 1);
        show.Insert(Lists + _changes.Count * Line, _onwards.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack));
        _show = show.SetRealTime();
    }

    [Template("Views/UINewStar")]
    static SceneObject Build()
    {
        var view = new UINewStar { Mask = MaskType.None };
        view._set = new RevealSet(view.Hide);
        return Kit.View(view, view._set.Whole, Ui.Box("Words").FillWindow().With(
            view._hill.Whole,
            Ui.Still("Kit/Speech", "Says").Size(760, 104).Keep(out view._says).At(Align.MiddleCenter).With(
                Ui.Text("", 40, ink: true).Keep(out view._txtSays).Set<Label>(static says => says.MinSize = 26).Fill(28, 12, 28, 12),
                Ui.Still("Kit/Speech_Tail").At(Align.LowerCenter, 40, -22)),
            new SceneObject("Told").Size(10, 10).Keep(out view._told).At(Align.MiddleCenter).With(
                Ui.Box("Facts", new CanvasGroup { BlocksTaps = false }).With(
                    Ui.Picture("Place/Halo", "Shade").Size(1900, 1300).Keep(out view._shade).At(Align.MiddleCenter),
                    new SceneObject("Sparks").Size(10, 10).With(new ParticleGraphic { Emitter = Sparks, PlaysAtOnce = false, IsRealTime = true }).Keep(out view._sparks).At(Align.MiddleCenter),
                    new SceneObject("Halo").Size(10, 10).Keep(out view._halo).At(Align.MiddleCenter).With(
                        Shine("Effect/Glow", 620, "#FFE27A"), Shine("Kit/Shine", 700, "#FFFBE0").With(new Turning { DegreesPerSecond = 24 })),
                    Ui.Picture("Kit/Panel", "Opens").Keep(out view._opens).Size(840, 124).At(Align.MiddleCenter).With(
                        Ui.Picture("ExtraIcon/Upgrade").Size(108, 108).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out view._imgOpens).At(Align.MiddleLeft, 24),
                        Ui.Text("", 64, ink: true).Set<Label>(static title => (title.MinSize, title.Align, title.Wrap) = (40, TextAlign.Left, true)).Keep(out view._title).Fill(172, 0, 24, 0)),
                    Ui.Text("", 150).Keep(out view._txtName).At(Align.MiddleCenter, 0, 318).Size(NameWidth - 100, 170).Set<Label>(static name => (name.MinSize, name.Outline, name.Drop) = (70, 11, 9)),
                    UIStatChangeStarUp.Column(view._changes).At(Align.MiddleCenter, 0, -140),
                    UIHeroStars.Build(out view._stars, 150).At(Align.MiddleCenter, 0, 138)),
                new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false, IsRealTime = true })
                    .Keep(out view._confetti).At(Align.MiddleCenter, 0, 300),
                Ui.Row(20, Ui.Button("Blue_Large", Ui.Text("", 46).Keep(out view._txtLater).Set<Label>(static text => text.MinSize = 26).Fill(20, 8, 20, 14),
                    () => view.Leave(view._goLater), 300).Named("Later").Keep(out view._later),
                    Ui.Button("Green_Large", Ui.Text("", 46).Keep(out view._txtOnwards).Set<Label>(static text => text.MinSize = 30).Fill(24, 8, 24, 14), view.OnOnwards,
                        460)).Keep(out view._onwards).At(Align.MiddleCenter, 0, -430))));
    }

    static SceneObject Shine(string picture, float size, string color) =>
        Ui.Picture(picture, "Light").Size(size, size).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.Hex(color), false)).At(Align.MiddleCenter);
}
