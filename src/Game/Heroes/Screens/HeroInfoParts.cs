namespace Brindlemoor.Game;

/// <summary>His name, which an outfit can add to.</summary>
public sealed class UIHeroName : UIHeroSkinPart
{
    internal Label _text = null!;

    protected override void Render() => _text.Text = NameOf(_skinHero, Row.Id, Skin);

    internal static string NameOf(SOSkinHeroData skins, int hero, int skin)
    {
        var name = Localisation.Get($"Hero_Name/{hero}");
        return skin != 0 && skins.GetSkinHeroBase(hero, skin, out var row) ? Localisation.Get("Skin_Name/" + row.SkinName, name) : name;
    }
}

/// <summary>How seldom one meets his kind, in the colour of his card.</summary>
public sealed class UIHeroRarity : UIHeroPart
{
    internal Label _text = null!;

    protected override void Render()
    {
        Object.Active = Row.Rarity != Rarity.Common;
        (_text.Text, _text.Color) = (Localisation.Get($"{Row.Rarity}"), PosterGrade.Of(Row.Rarity).Light);
    }

    protected override void OnRise() { }
}

/// <summary>What he has to say, and now and then a word about his new level.</summary>
public sealed class UIHeroDesc : UIHeroPart
{
    const int Words = 20, Every = 3;
    /// <summary>Seconds in which one reads it: a held button gives many levels, and nobody should hear the same soon again.</summary>
    const double Read = 4;
    /// <summary>How often anybody had a word about it: whoever is raised after another has something else to say.</summary>
    static readonly RunStatic<int> Told = new(static () => DataManager.Save.HeroNormal.Dictionary.Values.Sum(static hero => hero.Level));
    internal Label _text = null!;
    double _saidAt = -Read;

    protected override void Render() => (_text.Text, _saidAt) = (Localisation.Get($"Hero_Desc/{Row.Id}").KeepLastWordsTogether(), -Read);

    protected override void OnRise()
    {
        if (Save.Level % Every != 1 || Time.RealNow < _saidAt + Read) return;
        _saidAt = Time.RealNow;
        Say(Localisation.Get($"Hero_Risen/{Told.Value++ % Words}"));
    }

    /// <summary>He has news, which stays until somebody else is looked at.</summary>
    internal void Say(string news)
    {
        _text.Text = news;
        Spring(_text, Ui.Ink);
    }
}

/// <summary>His level, and how far his stars let him go.</summary>
public sealed class UIHeroInfoLevel : UIHeroPart
{
    internal Label _text = null!;

    protected override void Render() => _text.Text = $"{Localisation.Get("Level")} {Save.Level + 1} / {Save.LevelCapacity(0)}";

    protected override void OnRise()
    {
        base.OnRise();
        Spring(_text, Color.White);
    }
}

/// <summary>What is told about him has the colour of his kind.</summary>
public sealed class UIHeroShade : UIHeroPart
{
    internal readonly List<Image> _grounds = [];

    protected override void Render()
    {
        foreach (var ground in _grounds) ground.Color = PosterGrade.Of(Row.Rarity).Paper;
    }

    protected override void OnRise() { }
}

/// <summary>Turns from what a hero is good for to the numbers behind it, and back.</summary>
public sealed class UIHeroFold : MonoEngine<Hero>
{
    internal SceneObject _front = null!, _back = null!;

    public void Open() => Turn(true);
    public void Close() => Turn(false);

    /// <summary>Each hero is met from the front.</summary>
    public override void Init(Hero hero) => Close();

    void Turn(bool isOpen) => (_front.Active, _back.Active) = (!isOpen, isOpen);
}

/// <summary>How strong he is in a fight.</summary>
public sealed class UIHeroPower : UIHeroPart
{
    internal Label _text = null!;
    internal LevelGain _gain = null!;
    double _power;

    public override void Init(Hero hero)
    {
        _gain.Forget();
        base.Init(hero);
    }

    protected override void Render()
    {
        Object.Active = Hero.Fighter is not null;
        if (Hero.Fighter is null) return;
        _power = HeroRise.Power(Save);
        _text.Text = Localisation.Get("Hero/Power", _power.Show());
    }

    protected override void OnRise()
    {
        var before = _power;
        base.OnRise();
        if (_power == before) return;
        Spring(_text, Ui.Ink);
        _gain.Tell(Math.Floor(before), Math.Floor(_power), static more => $"+{more.Show()}");
    }
}

/// <summary>His stars. The next one blinks as soon as he could have it.</summary>
public sealed class UIHeroInfoStar : UIHeroPart
{
    internal UIHeroStars _stars = null!;

    public override void Enter()
    {
        base.Enter();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(EventID.ChangeHeroFragment, Render);
    }

    protected override void Render()
    {
        if (Save.IsCollected && Hero.IsStarUpgradable()) _stars.SetWithNext(Save.Star);
        else _stars.Set(Save.Star);
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type == MaterialType.RedStar) Render();
    }
}

/// <summary>What he does for the building that he leads, or would.</summary>
public sealed class UIHeroManagerStat : UIHeroPart
{
    internal UIHeroJob _job = null!;
    internal Label txtBonusTitle = null!, txtBonusValue = null!, _txtWhere = null!;
    internal LevelGain _gain = null!;
    SOConstruction _soConstruction = null!;
    SOSkinHeroBonus _soSkinHeroBonus = null!;
    SOHeroStatData _soHeroStatData = null!;
    readonly InvokeKey _look = new();
    const float LookSeconds = 1.5f;

    /// <summary>The building that he leads, or else the one that he would lead here or further up the road.</summary>
    BaseConstruction? _building;
    HeroPlace? _place;
    /// <summary>By so many percent his building is better off.</summary>
    double _help;

    public override void Init(Hero hero)
    {
        _gain.Forget();
        base.Init(hero);
    }

    public override void Enter()
    {
        base.Enter();
        TutorialManager.Instance.RegisterInit(Lesson.WhatSheDoes, Explain);
    }

    public override void Exit()
    {
        _look.UnRegister();
        base.Exit();
    }

    /// <summary>The player meets his first friend of the garden, and looks at her before he reads about her.</summary>
    void Explain()
    {
        game.tutorial.Manager.UI?.ShowLock(LockType.Transparent);
        _look.Register(ShowGift, LookSeconds);
    }

    void ShowGift()
    {
        game.tutorial.Manager.UI?.ShowLock(LockType.Black).ShowSuggest("800003_0");
        foreach (var gift in new[] { Object, Object.Parent!.GetInChildren<UIHeroPassiveGift>()!.Object }) game.tutorial.Manager.UI?.ShowRaycast(gift, isRaycast: false).ShowEffClick(gift);
        _look.Register(static () => TutorialManager.Instance.Next(Lesson.WhatSheDoes, 1), DataManager.Live.Config.Tutorial_HighLightHeroGardenSeconds);
    }

    protected override void Render()
    {
        _job.Set(Hero);
        (_building, _place) = (_soConstruction.GetConstructionManagedBy(Hero), HeroPlace.Of(Row.Id));
        if (_building == null && !UIHeroJob.HasTrade(Hero) && Hero.Fighter is { } fighter) _job._icon.Sprite = UINewHero.InTeam(fighter).Sign;
        _txtWhere.Text = Where;
        ShowHelp();
        if (_txtWhere.Layout.IsCut && Led is { } building) _txtWhere.Text = Localisation.Get("Hero/LeadsOnly", BuildText.Name(building), Trade);
    }

    ConstructionEntity? Led => _building != null ? _building!.Entity : _place is { IsHere: true } here ? here.Building : null;

    string Where => _building != null ? Leads(_building!.Entity)
        : Row.Job == Job.Garden ? GardenGift.Tell(Row.Skill.Type, isNamed: true)
        : Row.Id == SOHospitalStaff.Nurse ? Localisation.Get("Hero/NurseAs", Trade)
        : _place is { } place ? place.IsHere ? Leads(place.Building) : place.Later
        : Hero.Fighter is { } fighter ? UINewHero.InTeam(fighter).Where
        : Trade;

    /// <summary>All that a level changes.</summary>
    void ShowHelp()
    {
        _help = Strength;
        var isOfGarden = Row.Job == Job.Garden;
        (txtBonusTitle.Text, txtBonusValue.Text) = _building == null && !isOfGarden ? (HelpElsewhere, "")
            : Constant.HeroSpecialStats.Contains(Row.Skill.Type) ? (Localisation.Get("Supply"), Supply(_building as CanteenConstruction))
            : isOfGarden ? (Localisation.Get($"Hero/{Row.Skill.Type}"), Hero.HeroData.GetSkill(false).ShowGain())
            : (HelpFor(_building!.Entity), "");
        Fit();
    }

    /// <summary>His building isn't in sight: at home while he fights, further up the road, or nowhere.</summary>
    string HelpElsewhere => Row.Id == SOHospitalStaff.Nurse ? Localisation.Get("Hero/Nurse")
        : _place is null && Hero.Fighter is { } fighter ? UINewHero.InTeam(fighter).What
        : HelpFor(_place?.Building);

    string HelpFor(ConstructionEntity? building) => UINewHero.Gives(new StatData(Row.Skill.Type, _help), building);

    protected override void OnRise()
    {
        var (before, help) = ((txtBonusTitle.Text, txtBonusValue.Text), _help);
        ShowHelp();
        if (before.Item1 != txtBonusTitle.Text)
        {
            Spring(txtBonusTitle, Ui.Ink);
            if (txtBonusValue.Text.Length == 0) _gain.Tell(Shown(help), Shown(_help), static more => $"+{more:0.#}%");
        }
        if (before.Item2 != txtBonusValue.Text) Spring(txtBonusValue, Color.White);
    }

    /// <summary>What one reads before and after has to add up.</summary>
    static double Shown(double help) => Math.Round(help, 1, MidpointRounding.AwayFromZero);

    /// <summary>Without a number beside them the words have the whole line.</summary>
    void Fit()
    {
        // Beside the first line there is room for what levels bring.
        var (title, where) = txtBonusValue.Text.Length > 0 ? (560, 560) : (670, 820);
        Widen(txtBonusTitle, title);
        Widen(_txtWhere, where);

        static void Widen(Label line, float width) => line.Object.Rect.SizeDelta = line.Object.Rect.SizeDelta with { X = width };
    }

    string Trade => Localisation.Get(UIHeroJob.NameOf(Row.Job, Row.Id));

    /// <summary>And what becomes of the good that he brings.</summary>
    string Leads(ConstructionEntity building) => Row.Skill.Type == StatType.Profit && building.Product is { } good && UIHint.MadeOf(good.Type) is [var made, ..]
        ? Localisation.Get("Hero/LeadsFor", BuildText.Name(building), Localisation.Get($"Name_Material/{good.Type}"), made)
        : Localisation.Get("Hero/LeadsAs", BuildText.Name(building), Trade);

    double Strength => Hero.ClampStatValue(_soHeroStatData.GetStat(Hero), Row.Skill.Type);

    /// <summary>A cook makes meals that fill.</summary>
    string Supply(CanteenConstruction? canteen)
    {
        if (canteen is null) return "";
        var supply = canteen.Data.GetBaseStat(StatType.Hungry) * canteen.Data.GetExtras(StatType.Hungry);
        if (supply <= 0) return Localisation.Get($"{canteen.ServedMeal}");
        return $"+{(supply + _soSkinHeroBonus.GetOwnerSkinBonusProduct(Row.Id, StatType.Hungry).Sum(static bonus => bonus.Value)).Show()}";
    }
}

/// <summary>What a friend of the garden gives besides, once he has the level for it.</summary>
public sealed class UIHeroPassiveGift : UIHeroPart
{
    internal Image _icon = null!;
    internal Label _txtName = null!, _txtWhat = null!, _txtLevel = null!;
    internal SceneObject _lock = null!;

    internal void Explain(UIHint hint, Vector3 position) => hint.ShowHintHeroPassive(position, Hero);

    protected override void Render()
    {
        Object.Active = Row.Job == Job.Garden;
        if (Row.Job != Job.Garden) return;
        var (type, isOpen) = (Row.PassiveSkill.Type, Save.IsCollected && Save.Level >= Row.RequirePassive);
        _icon.Sprite = Sprites.Find("GardenIconSkill", $"{type}");
        _lock.Active = !isOpen;
        (_txtName.Text, _txtWhat.Text) = (Localisation.Get($"Name_Stat/{type}"), Localisation.Get($"Desc_Stat/{type}"));
        if (isOpen) _txtWhat.Text += $" {Hero.HeroData.GetPassiveSkill(false).Show()}";
        _txtLevel.Text = isOpen ? Localisation.Get("Lv x", Hero.GetCurrentIndexPassiveSkill() + 1) : "";
    }
}

/// <summary>How hard he strikes and how much he can take, with all that he wears. New numbers count up from the old ones.</summary>
public sealed class UIPhysicalStatHeroDetail : UIHeroSkinPart
{
    internal UIStat[] _stats = [];
    SOHeroFightStat _soHeroFightStat = null!;
    Hero? _shown;

    protected override void Render()
    {
        Object.Active = Hero.Fighter is not null;
        if (Hero.Fighter is null) return;
        foreach (var stat in _stats)
        {
            var (type, before) = (stat.Type, stat.Data?.Value ?? 0);
            stat.Set(new StatData(type, _soHeroFightStat.Get(Save, Constant.StatTypeToStatString[type], Skin)));
            if (_shown == Hero && before != stat.Data!.Value) stat.ShowMotion(before);
        }
        _shown = Hero;
    }
}

/// <summary>Who follows him into a fight.</summary>
public sealed class UIHeroTroopRenderer : UIHeroPart
{
    internal Image _icon = null!;
    internal Label _count = null!;
    (int Troop, int Count) _shown;

    internal void Explain(UIHint hint, Vector3 position) => hint.ShowHintHeroTroop(position, Hero);

    protected override void Render()
    {
        Object.Active = Hero.Fighter is not null;
        if (Hero.Fighter is not { } fighter) return;
        // Hardly a level brings more of them.
        var now = (fighter.TroopId, BattleStatUtils.GetHeroTroopNumber(Row.Id));
        if (_shown == now) return;
        _shown = now;
        _icon.Sprite = Sprites.Find("TroopFace", $"{fighter.TroopId}");
        _count.Text = $"{now.Item2} {Localisation.Get($"Name_Troop/{fighter.TroopId}")}";
    }
}

/// <summary>His trick in fights. Where there is room, also its name and how well he knows it.</summary>
public sealed class UIHeroSkillRenderer : UIHeroSkinPart
{
    internal Image _icon = null!;
    internal Label _says = null!;
    internal Label? _level, _name;
    /// <summary>In three words.</summary>
    internal bool _isShort;
    SOHeroFightStat _soHeroFightStat = null!;
    readonly InvokeKey _tell = new();
    /// <summary>Longer than there is between two levels while the button is held.</summary>
    const float Pause = 0.2f;

    public override void Exit()
    {
        _tell.UnRegister();
        base.Exit();
    }

    internal void Explain(UIHint hint, Vector3 position) => hint.ShowHintHeroSkill(position, Hero, Skin);

    protected override void Render()
    {
        _tell.UnRegister();
        Object.Active = Hero.Fighter is not null;
        if (Hero.Fighter is not { } fighter) return;
        _icon.Sprite = Sprites.Find("BattleIconSkill", $"{fighter.SkillId}");
        if (_name != null) _name.Text = SkillText.Name(fighter.SkillId);
        ShowLevel(fighter);
        Tell();
    }

    /// <summary>Nobody reads a sentence that changes with every level: it is written anew when he pauses.</summary>
    protected override void OnRise()
    {
        if (Hero.Fighter is not { } fighter) return;
        ShowLevel(fighter);
        if (!_isShort) _tell.Register(Tell, Pause);
    }

    void ShowLevel(HeroBattleEntity fighter)
    {
        if (_level != null) _level.Text = Localisation.Get("Lv x", BattleStatUtils.GetSkillLevel(Save.Level, fighter.SkillUpgrade) + 1);
    }

    void Tell() => _says.Text = _isShort ? Localisation.Get($"Deed_Skill/{Hero.Fighter!.SkillId}") : SkillText.First(_soHeroFightStat.Describe(Save, Skin)).KeepLastWordsTogether();
}

/// <summary>What his outfit is good for: in fights, or else at home.</summary>
public sealed class UIBonusSkinHeroDetail : UIHeroSkinPart
{
    const float Height = 50;
    internal Image _icon = null!;
    internal Label _description = null!;

    internal static SceneObject Build()
    {
        var bonus = new UIBonusSkinHeroDetail();
        return Ui.Row(10, Ui.Picture("HeroSkinBonus/ATK", "Icon").Set<Image>(static icon => icon.KeepsAspect = true).Keep(out bonus._icon).Room(Height),
            Ui.Text("", 36, ink: true).Keep(out bonus._description).Set<Label>(static text => text.MinSize = 22)).Named("Bonus").With(bonus);
    }

    protected override void Render()
    {
        var skin = Skin != 0 && _skinHero.GetSkinHeroBase(Row.Id, Skin, out var worn) ? worn : null;
        Object.Active = skin is { BonusBattle: not null } or { BonusProduct: not null };
        if (skin is { BonusBattle: { } battle } && Hero.Fighter is { } fighter) (_icon.Sprite, _description.Text) = (SkinBonusText.Sign(battle, fighter.SkillId), SkinBonusText.Battle(skin));
        else if (skin is { BonusProduct: { } product }) (_icon.Sprite, _description.Text) = (Sprites.Find("HeroSkinBonus", $"{product.Type}"), SkinBonusText.Product(skin));
    }

    protected override void OnRise() { }
}
