/// <summary>What a hero gains with his next star, and what it takes.</summary>
public sealed class UIStarUpHero : UIView
{
    const int Costs = 2;
    const float High = 1530;

    internal UIHero _figure = null!;
    internal UIHeroStars _stars = null!, _starsNext = null!;
    internal Label _txtName = null!, _txtLack = null!, _txtButton = null!, _txtStars = null!;
    readonly List<UIStatChangeStarUp> _changes = [];
    List<StarGain> _gains = [];
    internal List<UIRequireMaterial> _materials = [];
    internal UIRequireHeroFragment _fragments = null!;
    internal Image _button = null!;
    internal SceneObject _list = null!;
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
        Stand();
        GenerateUI();
    }

    /// <summary>As on his page.</summary>
    void Stand()
    {
        if (_hero is not null) _figure.Fit(RevealSet.Feat, WidePage.IsWide ? 5 : 3.6f, WidePage.IsWide ? 600 : 400, WidePage.IsWide ? 640 : 700);
    }

    public void OnUpgradeButtonClick()
    {
        var refusal = starUpHero.StarUp(_hero.HeroData.HeroId);
        if (refusal.Length > 0 && !Save.IsReachedStarCapacity) TellMissing(_hero);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtStarUpHero, OnHeroStarUp);
        Hear(evtBuyWithGems, ShowPrice);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<int>(EventID.ChangeHeroFragment, _ => ShowPrice());
    }

    /// <summary>The village's goods change all the time.</summary>
    void OnMaterialChange(MaterialType type)
    {
        if (_hero is not null && Takes(_hero, type)) ShowPrice();
    }

    /// <summary>His next star costs some of it.</summary>
    internal static bool Takes(Hero hero, MaterialType type) => !hero.HeroSave!.IsReachedStarCapacity && hero.StarUpEntity.MaterialRequirement.Exists(good => good.Type == type);

    /// <summary>What the button leads to.</summary>
    internal static string NameOfStep(Hero hero) => hero.IsStarUpgradable() ? "Hero/StarUp" : hero.HeroSave!.IsEnough(hero.StarUpEntity.FragmentRequirement) ? "Get More" : "Hero/FindPieces";

    void GenerateUI()
    {
        _stars.Set(Save.Star);
        _starsNext.Object.Active = (Save.Star + 1) / DataManager.Live.Config.Hero_MilestoneStar <= UIHeroStars.LastTier;
        if (_starsNext.Object.Active) _starsNext.Set(Save.Star + 1);
        // Whoever has golden ones only needn't hear of others.
        _txtStars.Text = UIHeroGear.IsNextFor(_hero) ? Localisation.Get("Hero/StarWillOpenGear") : Save.Star + 1 < UIHeroStars.Milestone ? "" : Localisation.Get("Hero/StarsPink", UIHeroStars.Milestone);
        ShowGains();
        ShowPrice();
    }

    void ShowGains()
    {
        var (row, data) = (_hero.HeroEntity!, _hero.HeroData);
        _gains = [new("ExtraIcon/Upgrade", Localisation.Get("Hero/LevelCap"), $"{Save.LevelCapacity(0)}", $"{Save.LevelCapacity(1)}")];
        // Without a building of his own his share is one of nothing.
        if (row.Job == Job.Garden || HeroPlace.Of(row.Id) is not null)
        {
            // Who works with the sick makes nothing: he is told as on his page.
            var place = HeroPlace.Of(row.Id);
            var heals = row.Skill.Type == StatType.TimeWork && place is { Building.Product: null };
            var title = heals ? "Hero/HealSooner" : row.Skill.Type == StatType.Profit && place?.Building.Product is { } made ? $"Name_Material/{made.Type}" : $"Name_Stat/{row.Skill.Type}";
            string Gain(StatData skill) => heals ? Share(skill).TrimStart('-') : Share(skill);
            _gains.Add(new(row.Job == Job.Garden ? $"GardenIconSkill/{row.Skill.Type}" : $"Job/{row.Job}", Localisation.Get(title), Gain(data.GetSkill(false)), Gain(data.CalculateStat(row.Skill.Type, Save.Level, Save.Star + 1))));
        }
        if (_hero.HeroBattleEntity is not null && Features.IsBuilt(Feature.Campaign))
        {
            DataManager.Save.SkinHero.GetCurrentSkinHero(row.Id, out var skin);
            // Written as on his page.
            string Strength(string stat, int stars) => ((double)_soHeroFightStat.Get(Save, stat, skin, stars)).ShowCount();
            _gains.AddRange(Constant.StatTypeToStatString.Select(stat => new StarGain($"HeroStat/{stat.Key}", Localisation.Get($"Name_Stat/{stat.Key}"), Strength(stat.Value, 0), Strength(stat.Value, 1))));
        }
        UIStatChangeStarUp.Set(_changes, _gains);
        // Fewer lines leave as much room above them as below.
        _list.Rect.AnchoredPosition = new(0, -(_changes.Count - _gains.Count) * UIStatChangeStarUp.Step / 2);
    }

    /// <summary>What the star gives at once, in few words: of what he is known for in this village, else in battle.</summary>
    internal static string GainOf(Hero hero)
    {
        var (row, save, data) = (hero.HeroEntity!, hero.HeroSave!, hero.HeroData);
        if (row.Skill.Type == StatType.Profit && HeroPlace.Of(row.Id) is { IsHere: true, Building.Product: { } made })
        {
            static double Shown(StatData skill) => Math.Round(skill.Value - 100, 1);
            return $"+{Shown(data.CalculateStat(row.Skill.Type, save.Level, save.Star + 1)) - Shown(data.GetSkill(false)):0.#}% {Localisation.Get($"Name_Material/{made.Type}")}";
        }
        return hero.Fighter is null ? "" : Localisation.Get("Hero/Stronger", HeroRise.Of(save, stars: 1).Show());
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
        _button.Object.Repaint(isReady ? "Green_Large" : "Blue_Large");
        _txtButton.Text = Localisation.Get(NameOfStep(_hero));
        _txtLack.Text = isReady && price.MaterialRequirement is [var elixir, ..]
            ? Localisation.Get("Hero/StarTakes", Math.Floor(elixir.Save.Value).Show(), Localisation.Get($"Name_Material/{elixir.Type}"), Math.Floor(Save.Fragment).Show()) : isReady ? "" : Localisation.Get("Hero/Lacks");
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

    /// <summary>He and his star have the whole window; behind them waits the star after it, or his levels where that one is far.</summary>
    void OnHeroStarUp(int heroId)
    {
        if (!IsShow || heroId != _hero.HeroData.HeroId) return;
        GameScene.Instance?.Show<UINewStar>(new NewStar(_hero, _gains));
        if (_hero.IsStarUpgradable()) GenerateUI();
        else Hide();
    }

    [Template("Views/UIStarUpHero")]
    static SceneObject Build()
    {
        var view = new UIStarUpHero();
        var price = Ui.Row(14);
        for (var i = 0; i < Costs; i++)
        {
            price.With(PriceParts.Require(out UIRequireMaterial cost, 250));
            view._materials.Add(cost);
        }
        price.With(PriceParts.Require(out view._fragments, 250));
        // It turns round its own middle, behind the hero.
        var who = new SceneObject("Who").With(new SceneObject("Light").Size(10, 10).With(
                Ui.Picture("Kit/Shine").Size(640, 640).Set<Image>(static light => (light.TakesTaps, light.Color) = (false, Color.White.WithAlpha(0.7f))).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter)).At(Align.LowerCenter, 0, 300),
            UIHero.Build(out view._figure, 2.7f).At(Align.LowerCenter, 0, 190),
            Ui.Text("", 54).Keep(out view._txtName).At(Align.LowerCenter, 0, 90).Size(640, 72),
            Ui.Row(24, UIHeroStars.Build(out view._stars, 54), Ui.Picture("Kit/Next").Size(54, 54), UIHeroStars.Build(out view._starsNext, 54)).At(Align.LowerCenter, 0, 12));
        var what = new SceneObject("What").Size(840, 790).With(UIStatChangeStarUp.Column(view._changes).Keep(out view._list).At(Align.UpperCenter),
            Ui.Text("", 32, ink: true).Keep(out view._txtStars).At(Align.UpperCenter, 0, -394).Size(840, 44).Set<Label>(static text => text.MinSize = 26),
            price.At(Align.LowerCenter, 0, 190),
            Ui.Text("", 34, ink: true).Keep(out view._txtLack).At(Align.LowerCenter, 0, 284).Size(800, 50).Set<Label>(static text => text.MinSize = 28),
            Ui.Button("Green_Large", Ui.Text("", 46).Keep(out view._txtButton).Fill(16, 14, 16, 6), view.OnUpgradeButtonClick, 460).Named("GiveStar").Keep(out view._button).At(Align.LowerCenter, 0, 24));
        var popup = Kit.Popup(view, "Hero/NewStar", 960, High, who, what);
        // In a wide window he stands beside what he gains.
        who.With(new WhenWide(isWide =>
        {
            view._content.Find("Window")!.Size(isWide ? 1630 : 960, isWide ? 950 : High);
            who.At(isWide ? Align.MiddleLeft : Align.UpperCenter).Size(isWide ? 700 : 840, isWide ? 800 : 590);
            what.At(isWide ? Align.MiddleRight : Align.LowerCenter);
            view.Stand();
        }));
        return popup;
    }
}
