/// <summary>What a hero gains with his next star, and what it takes.</summary>
public sealed class UIStarUpHero : UIView
{
    const int Costs = 2;
    /// <summary>So long the new star is all that counts.</summary>
    const float GladSeconds = 2.4f;
    /// <summary>Where he and his stars are while there is something to compare, and how far down and how large he is with a new one.</summary>
    const float FeetY = -420, NameY = -430, StarsY = -516, GladDown = 500, GladSize = 1.9f;

    internal UIHero _figure = null!;
    internal UIHeroStars _stars = null!, _starsNext = null!;
    internal Label _txtName = null!, _txtGlad = null!, _txtLack = null!, _txtButton = null!;
    internal List<UIStatChangeStarUp> _changes = [];
    internal List<UIRequireMaterial> _materials = [];
    internal UIRequireHeroFragment _fragments = null!;
    internal Image _button = null!;
    internal ParticleGraphic _effect = null!;
    /// <summary>The arrow to the next star, and what it costs.</summary>
    internal SceneObject _next = null!, _price = null!;
    /// <summary>What he gains, and the two rows of stars.</summary>
    internal SceneObject _gains = null!, _row = null!;
    readonly InvokeKey _glad = new();
    SOStarUpHero starUpHero = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SOSkinHeroData _soSkinHeroData = null!;
    Event<int> _evtStarUpHero = null!;
    Event evtBuyWithGems = null!;
    Hero _hero = null!;

    HeroSave Save => _hero.HeroSave!;

    public override void Show(object? data)
    {
        if (data is not Hero { HeroSave.IsReachedStarCapacity: false } hero) return;
        base.Show(data);
        _hero = hero;
        var id = hero.HeroData.HeroId;
        _figure.Load(id);
        if (_soSkinHeroData.GetAnimNameCurrentSkinHero(id, out var skin)) _figure.SetSkin(skin);
        _txtName.Text = Localisation.Get($"Hero_Name/{id}");
        GenerateUI();
    }

    public void OnUpgradeButtonClick()
    {
        var refusal = starUpHero.StarUp(_hero.HeroData.HeroId);
        if (refusal.Length > 0 && !Save.IsReachedStarCapacity) TellMissing(_hero);
    }

    public override void Hide()
    {
        _glad.UnRegister();
        base.Hide();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtStarUpHero, OnHeroStarUp);
        Hear(evtBuyWithGems, ShowPrice);
        Hear<MaterialType>(EventID.MaterialChange, _ => ShowPrice());
        Hear<int>(EventID.ChangeHeroFragment, _ => ShowPrice());
    }

    void GenerateUI()
    {
        _next.Active = _price.Active = _button.Object.Active = _gains.Active = true;
        Stand(0);
        _txtGlad.Text = "";
        _stars.Set(Save.Star);
        _starsNext.Object.Active = (Save.Star + 1) / DataManager.Live.Config.Hero_MilestoneStar <= UIHeroStars.LastTier;
        if (_starsNext.Object.Active) _starsNext.Set(Save.Star + 1);
        ShowGains();
        ShowPrice();
    }

    void ShowGains()
    {
        var (row, data) = (_hero.HeroEntity!, _hero.HeroData);
        _changes[0].Set("ExtraIcon/Upgrade", Localisation.Get("Hero/LevelCap"), $"{Save.LevelCapacity(0)}", $"{Save.LevelCapacity(1)}");
        var next = data.CalculateStat(row.Skill.Type, Save.Level, Save.Star + 1);
        _changes[1].Set($"HeroStat/{row.Skill.Type}", Localisation.Get($"Name_Stat/{row.Skill.Type}"), Share(data.GetSkill(false)), Share(next));
        var fights = _hero.HeroBattleEntity is not null && Features.IsBuilt(Feature.Campaign);
        foreach (var (place, (type, stat)) in Constant.StatTypeToStatString.Index())
        {
            var line = _changes[2 + place];
            line.Object.Active = fights;
            if (!fights) continue;
            DataManager.Save.SkinHero.GetCurrentSkinHero(row.Id, out var skin);
            line.Set($"HeroStat/{type}", Localisation.Get($"Name_Stat/{type}"), _soHeroFightStat.Get(Save, stat, skin).Show(), _soHeroFightStat.Get(Save, stat, skin, 1).Show());
        }
    }

    /// <summary>In the same numbers as on his page.</summary>
    static string Share(StatData skill) => skill.Type is StatType.Profit or StatType.TimeWork or StatType.ReduceCost ? $"{skill.Value - 100:+0.#;-0.#}%" : skill.Show();

    void ShowPrice()
    {
        if (_hero is null || !IsShow || Save.IsReachedStarCapacity) return;
        var (price, row) = (_hero.StarUpEntity, _hero.HeroEntity!);
        for (var i = 0; i < _materials.Count; i++)
        {
            _materials[i].Object.Active = i < price.MaterialRequirement.Count;
            if (i < price.MaterialRequirement.Count) _materials[i].Set(price.MaterialRequirement[i]);
        }
        _fragments.Set(new HeroFragmentData { Hero = row.Id, Rarity = row.Rarity, Value = price.FragmentRequirement });
        var isReady = _hero.IsStarUpgradable();
        _button.Object.Repaint(isReady ? "Yellow_Large" : "Blue_Large");
        _txtButton.Text = Localisation.Get(isReady ? "Hero/StarUp" : "Hero/FindPieces");
        _txtLack.Object.Active = !isReady && _price.Active;
    }

    /// <summary>Fragments are only sold for a whole star, goods as many as are missing.</summary>
    internal static void TellMissing(Hero hero)
    {
        var (price, row, missing) = (hero.StarUpEntity, hero.HeroEntity!, new List<LootData>());
        if (!hero.HeroSave!.IsEnough(price.FragmentRequirement)) missing.Add(new HeroFragmentData { Hero = row.Id, Rarity = row.Rarity, Value = price.FragmentRequirement }.ToLootData());
        foreach (var good in price.MaterialRequirement)
            if (good.Value - good.Save.Value is > 0 and var lack) missing.Add(new MaterialData { Type = good.Type, Value = lack }.ToLootData());
        GameScene.Instance?.Show<UINotEnoughResource>(missing);
    }

    void OnHeroStarUp(int heroId)
    {
        if (!IsShow || heroId != _hero.HeroData.HeroId) return;
        _figure.Cheer();
        _effect.Play();
        Sound.Play("Hero_New");
        if (Save.IsReachedStarCapacity)
        {
            HideAnimated();
            return;
        }
        // Now there is only he and his star, and nobody speaks of the next one yet.
        _stars.Set(Save.Star);
        _starsNext.Object.Active = _next.Active = _price.Active = _button.Object.Active = _gains.Active = _txtLack.Object.Active = false;
        var show = Tweens.Sequence(this).Insert(0, Tweens.Value(0f, 1f, 0.4f, Stand).SetEase(Ease.OutBack));
        _stars.Arrive(show, 0.3f);
        show.SetRealTime();
        _txtGlad.Text = Localisation.Get("Hero/StarGiven", Save.LevelCapacity(0));
        _glad.Register(GoOn, GladSeconds, Segment.RealtimeUpdate);
    }

    /// <summary>From his place above the gains, 0, to the whole window for himself, 1.</summary>
    void Stand(float glad)
    {
        (_figure.Object.Rect.AnchoredPosition, _figure.Transform.LocalScale) = (new(0, FeetY - GladDown * glad), new Vector3(1 + (GladSize - 1) * glad));
        (_txtName.Rect.AnchoredPosition, _row.Rect.AnchoredPosition) = (new(0, NameY - GladDown * glad), new(0, StarsY - GladDown * glad));
    }

    /// <summary>To the star after it, or back to his levels where that one is far.</summary>
    void GoOn()
    {
        if (_hero.IsStarUpgradable()) GenerateUI();
        else HideAnimated();
    }

    [Template("Views/UIStarUpHero")]
    static SceneObject Build()
    {
        var view = new UIStarUpHero();
        var gains = Ui.Column(10);
        for (var i = 0; i < 4; i++)
        {
            gains.With(UIStatChangeStarUp.Build(out var change));
            view._changes.Add(change);
        }
        var price = Ui.Row(14);
        for (var i = 0; i < Costs; i++)
        {
            price.With(PriceParts.Require(out UIRequireMaterial cost, 250));
            view._materials.Add(cost);
        }
        price.With(PriceParts.Require(out view._fragments, 250));
        return Kit.Popup(view, "Hero/NewStar", 960, 1480,
            // It turns round its own middle, behind the hero.
            new SceneObject("Light").Size(10, 10).With(
                Ui.Picture("Kit/Shine").Size(900, 900).Set<Image>(static light => (light.TakesTaps, light.Color) = (false, Color.White.WithAlpha(0.7f))).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter)).At(Align.UpperCenter, 0, -290),
            new SceneObject("Effect").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._effect).At(Align.UpperCenter, 0, -260),
            UIHero.Build(out view._figure, 2.7f).At(Align.UpperCenter, 0, FeetY),
            Ui.Text("", 54).Keep(out view._txtName).At(Align.UpperCenter, 0, NameY).Size(800, 72),
            Ui.Row(28, UIHeroStars.Build(out view._stars, 62), Ui.Picture("Kit/Next").Size(60, 60).Keep(out view._next), UIHeroStars.Build(out view._starsNext, 62)).Keep(out view._row).At(Align.UpperCenter, 0, StarsY),
            gains.Keep(out view._gains).At(Align.UpperCenter, 0, -606),
            Ui.Text("", 44, ink: true).Keep(out view._txtGlad).Set<Label>(static text => text.Wrap = true).At(Align.LowerCenter, 0, 110).Size(800, 130),
            price.Keep(out view._price).At(Align.LowerCenter, 0, 190),
            Ui.Term("Hero/Lacks", 34, ink: true).Keep(out view._txtLack).At(Align.LowerCenter, 0, 284).Size(800, 50),
            Ui.Button("Yellow_Large", Ui.Text("", 46).Keep(out view._txtButton).Fill(16, 14, 16, 6), view.OnUpgradeButtonClick, 460).Keep(out view._button).At(Align.LowerCenter, 0, 24));
    }
}
