/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    internal Label _txtSays = null!, _txtWork = null!, _txtFolk = null!, _txtRole = null!, _txtDamage = null!, _txtHealth = null!, _txtSkill = null!;
    internal Image _imgJob = null!, _imgFolk = null!, _imgRole = null!, _imgSkill = null!;
    /// <summary>What only matters in fights.</summary>
    internal SceneObject _fighter = null!, _skill = null!;
    internal UIHeroStars _stars = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    string _mood = "Cheer";

    /// <summary>First he shows what he can do.</summary>
    protected override (string First, string Then) Moves => ("Skill", _mood);

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        return Build(view, "New Hero",
            Ui.Picture("Kit/Speech", "Says").Size(680, 124).At(Align.MiddleCenter, 0, 742).With(
                Ui.Text("", 34, ink: true).Keep(out view._txtSays).Set<Label>(static says => (says.Wrap, says.MinSize) = (true, 22)).Fill(30, 14, 30, 14),
                Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 40, -22)),
            UIHeroStars.Build(out view._stars, 76).At(Align.MiddleCenter, 0, Ground - 290),
            Ui.Row(24, Chip("HeroBattleFaction/Sea", out view._imgFolk, out view._txtFolk), Chip("HeroBattleRole/Tank", out view._imgRole, out view._txtRole),
                Chip("HeroStat/ATK", out _, out view._txtDamage), Chip("HeroStat/HP", out _, out view._txtHealth)).Keep(out view._fighter).At(Align.MiddleCenter, 0, Ground - 370),
            Ui.Column(16, Card(out view._imgJob, out view._txtWork), Card(out view._imgSkill, out view._txtSkill).Keep(out view._skill)).With(view._details = new CanvasGroup { BlocksTaps = false }).At(Align.UpperCenter, 0, Ground - 1380));
    }

    /// <summary>Where each folk is at home: a picture, its place from the hero's feet, its size.</summary>
    static readonly IReadOnlyDictionary<HeroBattleFaction, (string Picture, float X, float Y, float Size)[]> Homes = new Dictionary<HeroBattleFaction, (string, float, float, float)[]>
    {
        [HeroBattleFaction.Jungle] = [("Pine0", -350, 36, 2.9f), ("Pine1", 350, 40, 2.8f), ("Pine2", -215, 70, 2), ("Bush1", 300, -30, 2), ("Stump", -330, -50, 2)],
        [HeroBattleFaction.Mountain] = [("Rock2", -330, 40, 2.9f), ("Spruce", 240, 70, 2.2f), ("Rock0", 350, 30, 2.7f), ("Rock1", -320, -50, 2), ("Pebbles", 280, -50, 2)],
        [HeroBattleFaction.Sea] = [("Ice", -350, 20, 2.7f), ("Willow", 350, 40, 2.4f), ("Barrels", 300, -40, 2.1f)],
    };

    /// <summary>Some never come alone.</summary>
    static readonly IReadOnlyDictionary<int, string> Companions = new Dictionary<int, string> { [2] = "Animal/Goat" };

    void ComeFrom(HeroBattleFaction? folk, int hero)
    {
        foreach (var thing in _around.Children.ToArray()) thing.Destroy();
        if (folk is not { } of || !Homes.TryGetValue(of, out var things)) return;
        foreach (var (picture, x, y, size) in things)
        {
            var thing = Ui.Picture($"Land/{picture}").Set<Image>(static image => image.TakesTaps = false).At(Align.LowerCenter, x, y);
            thing.Transform.LocalScale = new Vector3(size, size, 1);
            _around.Children.Add(thing);
        }
        if (!Companions.TryGetValue(hero, out var rig)) return;
        var friend = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = "Eat" };
        friend.Skeleton.Scale = new Vector2(2.5f);
        _around.Children.Add(new SceneObject("Companion").Size(10, 10).With(friend).At(Align.MiddleCenter, 320, -60));
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][shown], DataManager.Save.HeroNormal.Dictionary[shown]);
        var row = hero.HeroEntity!;
        Wear($"Stage/{shown}", "");
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        _txtName.Color = Constant.GetColorHeroCard(GameMode.Normal, row.Rarity);
        var (ribbon, light) = row.Rarity switch { Rarity.Common => ("Blue", "#3F9BE8"), Rarity.Legend => ("Yellow", "#FFB93C"), _ => ("Purple", "#B25CFF") };
        _halo.Get<Image>()!.Color = Color.Hex(row.Rarity == Rarity.Legend ? "#FFF0A8" : "#FFC8FF").WithAlpha(0.6f);
        (_ribbon.Sprite, _light.Color) = (Sprites.Find($"Kit/Ribbon_{ribbon}"), Color.Hex(light));
        IsGrand = row.Rarity != Rarity.Common;
        _title.Text = Localisation.Get(row.Rarity == Rarity.Common ? "New Hero" : $"New Hero/{row.Rarity}");
        _mood = hero.HeroBattleEntity?.Role switch { HeroBattleRole.Support => "Wave", _ => "Cheer" };
        _txtSays.Text = Localisation.Get($"Hero_Desc/{shown}");
        _stars.Set(row.StartStar);
        // What he doesn't have yet is nothing to look at now.
        _stars.HidePale();
        _imgJob.Sprite = UIHeroJob.Icon("Job", row.Job, shown);
        _txtWork.Text = Work(hero);
        ComeFrom(hero.HeroBattleEntity?.Faction, shown);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        (_fighter.Active, _skill.Active) = (fighter is not null, fighter is not null);
        if (fighter is not null) ShowFighter(hero.HeroSave!, fighter);
    }

    void ShowFighter(HeroSave save, HeroBattleEntity fighter)
    {
        (_imgFolk.Sprite, _txtFolk.Text) = (Sprites.Find("HeroBattleFaction", $"{fighter.Faction}"), Localisation.Get($"Name_Faction/{fighter.Faction}"));
        (_imgRole.Sprite, _txtRole.Text) = (Sprites.Find("HeroBattleRole", $"{fighter.Role}"), Localisation.Get($"Name_Role/{fighter.Role}"));
        _txtDamage.Text = Localisation.Get("Name_Stat/ATK") + " " + Whole(_soHeroFightStat.Get(save, "Damage", 0));
        _txtHealth.Text = Localisation.Get("Name_Stat/HP") + " " + Whole(_soHeroFightStat.Get(save, "MaxHp", 0));
        _imgSkill.Sprite = Sprites.Find("BattleIconSkill", $"{fighter.SkillId}");
        _txtSkill.Text = $"<b>{SkillText.Name(fighter.SkillId)}</b>\n{_soHeroFightStat.Describe(save, 0)}";
    }

    /// <summary>What the hero does for the village, and where.</summary>
    static string Work(Hero hero)
    {
        var (row, skill) = (hero.HeroEntity!, hero.HeroData.GetSkill(false));
        if (row.Job == Job.Garden) return $"<b>{Localisation.Get($"Name_Stat/{skill.Type}")} {skill.Show()}</b>\n{Localisation.Get($"Desc_Stat/{skill.Type}")}";
        var (job, gives) = ($"<b>{Localisation.Get($"Name_Job/{row.Job}")}</b>", $"{Localisation.Get($"Name_Stat/{skill.Type}")} {Change(skill)}");
        var led = DataManager.Live.Local.Mode == GameMode.Normal ? SOConstruction.Instance?.All.FirstOrDefault(building => building.Entity.Hero == row.Id) : null;
        return led == null ? $"{job}\n{gives}" : $"{job}\n{Localisation.Get("Hero/Runs", BuildText.Name(led.Entity), gives)}";
    }

    /// <summary>"x1.05" is for those who compare; here a newcomer brings "+5%".</summary>
    static string Change(StatData skill) => skill.Show() is ['x', ..] ? $"{skill.Value - 100:+0.#;-0.#}%" : skill.Show();

    /// <summary>Tenths are for his own page.</summary>
    static string Whole(float value) => MathF.Round(value).Show();

    static SceneObject Chip(string sprite, out Image icon, out Label text) => Ui.Row(10,
        Ui.Picture(sprite).Set<Image>(static image => image.KeepsAspect = true).With(new LayoutElement { PreferredWidth = 50, PreferredHeight = 50 }).Keep(out icon),
        Ui.Text("", 32).Keep(out text));

    static SceneObject Card(out Image icon, out Label text) => Ui.Picture("Kit/Panel", "Card").Size(880, 150)
        .With(new LayoutElement { PreferredWidth = 880, PreferredHeight = 150 }).With(
            Ui.Picture("Job/Farmer", "Icon").Size(106, 106).Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).At(Align.MiddleLeft, 26),
            Ui.Text("", 34, ink: true).Keep(out text).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align) = (true, 20, TextAlign.Left)).Fill(152, 16, 26, 16));
}
