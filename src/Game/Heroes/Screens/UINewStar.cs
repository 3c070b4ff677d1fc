using Brindlemoor.Game;

/// <summary>The star that a hero has just been given, with what it changes.</summary>
public sealed record NewStar(Hero Hero, List<StarGain> Gains);

/// <summary>A new star flies to the others, before him whose it is, and one reads what it opens. A tap ends it.</summary>
public sealed class UINewStar : UIView
{
    const float Near = 0.35f, Lands = 0.75f, Flies = 0.3f, Lists = Lands + 0.45f, Line = 0.1f, Top = 862;

    internal RevealSet _set = null!;
    internal SceneObject _told = null!;
    internal Image _shade = null!;
    readonly NameHill _hill = new();
    internal ParticleGraphic _sparks = null!;
    internal Label _txtName = null!, _title = null!;
    internal UIHeroStars _stars = null!;
    internal readonly List<UIStatChangeStarUp> _changes = [];
    internal SceneObject _onwards = null!;
    SOSkinHeroData _soSkinHeroData = null!;
    Tween? _show;

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Star", "Effect/Spark"], Burst = 40, Life = new(0.4f, 0.8f), Area = new(200, 200), Direction = new(0, 360), Speed = new(400, 1500), Pull = new(0, -900),
        Size = new(30, 90), Spin = new(-200, 200), Colors = new((0, Color.White), (0.6f, Color.Hex("#FFE373")), (1, Color.Hex("#FF9A3C00"))), Most = 60,
    };

    public override void Show(object? data)
    {
        if (data is not NewStar { Hero: { HeroEntity: { } row, HeroSave: { } save } hero, Gains: var gains }) return;
        base.Show(data);
        _soSkinHeroData.GetAnimNameCurrentSkinHero(row.Id, out var skin);
        _txtName.Text = Localisation.Get($"Hero_Name/{row.Id}");
        _title.Text = Localisation.Get(UIHeroGear.IsOpenedBy(hero) ? "Hero/StarOpensGear" : "Hero/StarOpens", save.LevelCapacity(-1) + 1, save.LevelCapacity(0));
        _stars.Set(save.Star);
        UIStatChangeStarUp.Set(_changes, gains);
        Play(row, skin);
    }

    public override void Hide()
    {
        _show?.Kill();
        base.Hide();
    }

    void Play(HeroEntity row, string skin)
    {
        var grade = PosterGrade.Of(row.Rarity);
        (_set.Grade, _set.Place) = (grade, PosterGrade.PlaceOf(row.Id));
        var (at, size) = _set.IsWide ? (new Vector2(930, -40), 1.6f) : (new(0, -495), 0.9f);
        (_told.Rect.AnchoredPosition, _told.Transform.LocalScale) = (at, new Vector3(size));
        (_title.Size, _title.Rect.AnchoredPosition) = _set.IsWide ? (60f, new Vector2(0, 436)) : (100, new(0, (Top - at.Y) / size));
        (_title.Color, _shade.Color) = (grade.Light, grade.Deep.WithAlpha(_set.IsWide ? 0.85f : 0));
        _set.Near = _set.IsWide ? 0.86f : 0.8f;
        _set.Wear($"Stage/{row.Id}", skin);
        _set.Open(RevealPlay.Of(row.Rarity).Land);
        _set.Act("Lift");
        _set.Feel("Glad", lasts: true);
        Sound.Play("Star");
        var show = Tweens.Sequence(this);
        _set.StepAside(show, 0, Near);
        _hill.Hide();
        _hill.Fit(_set.Ground);
        _hill.Rise(show, 0, Near, grade);
        // It begins above his hands.
        var above = (_set.IsWide ? new Vector2(-520, 660) : new Vector2(0, 640)) - at;
        var place = _stars.Land(show, Lands - Flies, Flies, above / size - _stars.Object.Rect.AnchoredPosition, 2.9f);
        show.InsertCall(Lands, () =>
        {
            _set.Act("Cheer", "Pride");
            _sparks.Transform.Position = place.Position;
            _sparks.Play();
            Sound.Play("Hero_New");
        });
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
            new SceneObject("Told").Size(10, 10).Keep(out view._told).At(Align.MiddleCenter).With(
                Ui.Box("Facts", new CanvasGroup { BlocksTaps = false }).With(
                    Ui.Picture("Place/Halo", "Shade").Size(1900, 1300).Keep(out view._shade).At(Align.MiddleCenter),
                    new SceneObject("Sparks").Size(10, 10).With(new ParticleGraphic { Emitter = Sparks, PlaysAtOnce = false, IsRealTime = true }).Keep(out view._sparks).At(Align.MiddleCenter),
                    Ui.Text("", 50).Keep(out view._title).At(Align.MiddleCenter, 0, 384).Size(920, 110).Set<Label>(static title => title.MinSize = 40),
                    Ui.Text("", 150).Keep(out view._txtName).At(Align.MiddleCenter, 0, 306).Size(920, 170).Set<Label>(static name => (name.MinSize, name.Outline, name.Drop) = (70, 11, 9)),
                    UIStatChangeStarUp.Column(view._changes).At(Align.MiddleCenter, 0, -140),
                    UIHeroStars.Build(out view._stars, 160).At(Align.MiddleCenter, 0, 156)),
                Ui.Button("Green_Large", "Continue", view.Hide, 460).Keep(out view._onwards).At(Align.MiddleCenter, 0, -430))));
    }
}
