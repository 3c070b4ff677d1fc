/// <summary>What a hero gains with his next star, and what it takes.</summary>
public sealed class UIStarUpHero : UIHeroGains
{
    const float Shines = 1.8f, ShineSeconds = 0.6f;

    readonly InvokeKey _goesOn = new();
    SOStarUpHero starUpHero = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SOHeroStatData _soHeroStatData = null!;
    Event<int> _evtStarUpHero = null!;
    Event evtBuyWithGems = null!;
    /// <summary>So many stars he has been given here, one after the other, and what they change together.</summary>
    int _given;
    List<StarGain> _changed = [];

    public override void Show(object? data)
    {
        if (data is not Hero { HeroSave.IsReachedStarCapacity: false } hero) return;
        base.Show(data);
        _given = 0;
        Present(hero);
        GenerateUI();
    }

    public override void Hide()
    {
        base.Hide();
        Celebrate();
    }

    public void OnUpgradeButtonClick()
    {
        if (_goesOn.IsRunning) return;
        if (starUpHero.StarUp(_hero.HeroData.HeroId).Length > 0 && !Save.IsReachedStarCapacity) TellMissing(_hero);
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
        ShowStars((Save.Star + 1) / DataManager.Live.Config.Hero_MilestoneStar <= UIHeroStars.LastTier ? 1 : 0);
        // Whoever has golden ones only needn't hear of others.
        _txtStars.Text = UIHeroGear.IsNextFor(_hero) ? Localisation.Get("Hero/StarWillOpenGear") : Save.Star + 1 < UIHeroStars.Milestone
            ? "" : Localisation.Get("Hero/StarsPink", UIHeroStars.Milestone);
        ShowGains();
        ShowPrice();
    }

    void ShowGains()
    {
        var (row, data) = (_hero.HeroEntity!, _hero.HeroData);
        List<StarGain> gains = [new("ExtraIcon/Upgrade", Localisation.Get("Hero/LevelCap"), $"{Save.LevelCapacity(0)}", $"{Save.LevelCapacity(1)}")];
        // Without a building of his own his share is one of nothing.
        if (row.Job == Job.Garden || HeroPlace.Of(row.Id) is not null)
        {
            // Less time would read as a loss: he is told as on his page. Who works with the sick makes nothing.
            var made = HeroPlace.Of(row.Id)?.Building.Product;
            var hurries = row.Job != Job.Garden && row.Skill.Type == StatType.TimeWork;
            var title = hurries ? made is null ? "Hero/HealSooner" : "Hero/MakeSooner" : row.Skill.Type == StatType.Profit && made is not null ? $"Name_Material/{made.Type}" : $"Name_Stat/{row.Skill.Type}";
            string Gain(StatData skill) => hurries ? skill.ShowGain().TrimStart('-') : skill.ShowGain();
            // With his gear and outfits, as on his page. Who lives in the garden has none.
            StatData With(int stars) => row.Job == Job.Garden ? stars == 0 ? data.GetSkill(false) : data.CalculateStat(row.Skill.Type, Save.Level, Save.Star + stars)
                : new(row.Skill.Type, _hero.ClampStatValue(_soHeroStatData.GetStat(_hero, stars), row.Skill.Type));
            gains.Add(new(row.Job == Job.Garden ? $"GardenIconSkill/{row.Skill.Type}" : $"Job/{row.Job}", Localisation.Get(title, made?.Type.ToNameText()), Gain(With(0)), Gain(With(1))));
        }
        if (_hero.HeroBattleEntity is not null && Features.IsBuilt(Feature.Campaign))
        {
            DataManager.Save.SkinHero.GetCurrentSkinHero(row.Id, out var skin);
            // Written as on his page.
            string Strength(string stat, int stars) => ((double)_soHeroFightStat.Get(Save, stat, skin, stars)).ShowCount();
            gains.AddRange(Constant.StatTypeToStatString.Select(stat => new StarGain($"HeroStat/{stat.Key}", Localisation.Get($"Name_Stat/{stat.Key}"),
                Strength(stat.Value, 0), Strength(stat.Value, 1))));
        }
        Tell(gains);
    }

    /// <summary>What the star gives at once, in few words: of what he is known for in this village, else in battle.</summary>
    internal static string GainOf(Hero hero)
    {
        var (row, save) = (hero.HeroEntity!, hero.HeroSave!);
        if (row.Skill.Type == StatType.Profit && HeroPlace.Of(row.Id) is { IsHere: true, Building.Product: { } made })
        {
            double Shown(int stars) => Math.Round(Assets.Get<SOHeroStatData>().GetStat(hero, stars) - 100, 1);
            return $"+{Shown(1) - Shown(0):0.#}% {Localisation.Get($"Name_Material/{made.Type}")}";
        }
        return hero.Fighter is null ? "" : Localisation.Get("Hero/Stronger", HeroRise.Of(save, stars: 1).Show());
    }

    void ShowPrice()
    {
        if (_hero is null || !IsShow || Save.IsReachedStarCapacity) return;
        ShowPrice(_hero.PriceOfStars(1));
        var isReady = _hero.IsStarUpgradable();
        _button.Object.Repaint(isReady ? "Green_Large" : "Blue_Large");
        _txtButton.Text = Localisation.Get(NameOfStep(_hero));
        _txtLack.Text = isReady && _hero.StarUpEntity.MaterialRequirement is [var elixir, ..]
            ? Localisation.Get("Hero/StarTakes", Math.Floor(elixir.Save.Value).Show(), Localisation.Get($"Name_Material/{elixir.Type}"), Math.Floor(Save.Fragment).Show())
            : isReady ? "" : Localisation.Get("Hero/Lacks");
    }

    /// <summary>Pieces are only sold for a whole star, goods as many as are missing.</summary>
    internal static void TellMissing(Hero hero)
    {
        var (price, row, missing) = (hero.StarUpEntity, hero.HeroEntity!, new List<LootData>());
        if (!hero.HeroSave!.IsEnough(price.FragmentRequirement)) missing.Add(new HeroFragmentData { Hero = row.Id, Rarity = row.Rarity, Value = price.FragmentRequirement }.ToLootData());
        foreach (var good in price.MaterialRequirement)
            if (good.Value - good.Save.Value is > 0 and var lack) missing.Add(new MaterialData { Type = good.Type, Value = lack }.ToLootData());
        GameScene.Instance?.Show<UINotEnoughResource>(missing);
    }

    /// <summary>
    /// Whoever can have several stars gets them in a row. Each shines here; with the last one he has the whole window as soon as its pictures are there.
    /// </summary>
    void OnHeroStarUp(int heroId)
    {
        if (!IsShow || heroId != _hero.HeroData.HeroId) return;
        _button.Object.Get<Button>()!.Renew();
        ShowStars(0);
        _stars.Transform.LocalScale = new(Shines, Shines, 1);
        _stars.Transform.TweenScale(1, ShineSeconds).SetEase(Ease.OutBack).SetRealTime();
        _changed = _given++ == 0 ? _gains : [.. _changed.Zip(_gains, static (first, last) => last with { Before = first.Before })];
        if (_hero.IsStarUpgradable()) Sound.Play("Star");
        else Celebrate();
        _goesOn.Register(GoOn, ShineSeconds, Segment.RealtimeUpdate);
    }

    /// <summary>Also for who closes the window before he has given all that he could.</summary>
    void Celebrate()
    {
        if (_given == 0) return;
        var stars = _given;
        _given = 0;
        GameScene.Instance?.Show<UINewStar>(new NewStar(_hero, _changed, stars));
    }

    void GoOn()
    {
        if (!IsShow) return;
        if (!_hero.IsStarUpgradable()) Hide();
        else GenerateUI();
    }

    [Template("Views/UIStarUpHero")]
    static SceneObject Build()
    {
        var view = new UIStarUpHero();
        return Build(view, "Hero/NewStar", "GiveStar", view.OnUpgradeButtonClick);
    }
}
