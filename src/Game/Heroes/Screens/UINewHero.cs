/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    internal Label _txtSays = null!, _txtWork = null!, _txtFolk = null!, _txtRole = null!, _txtDamage = null!, _txtHealth = null!, _txtSkill = null!;
    internal Image _imgJob = null!, _imgFolk = null!, _imgRole = null!, _imgSkill = null!;
    /// <summary>What only matters in fights.</summary>
    internal SceneObject _fighter = null!, _skill = null!;
    internal UIHeroStars _stars = null!;
    SOHeroFightStat _soHeroFightStat = null!;

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        return Build(view, "New Hero",
            Ui.Picture("Kit/Speech", "Says").Size(640, 116).At(Align.MiddleCenter, 0, 724).With(
                Ui.Text("", 34, ink: true).Keep(out view._txtSays).Set<Label>(static says => (says.Wrap, says.MinSize) = (true, 22)).Fill(30, 14, 30, 14),
                Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 40, -22)),
            UIHeroStars.Build(out view._stars, 76).At(Align.MiddleCenter, 0, Ground - 232),
            Ui.Row(36, Chip("HeroBattleFaction/Sea", out view._imgFolk, out view._txtFolk), Chip("HeroBattleRole/Tank", out view._imgRole, out view._txtRole),
                Chip("HeroStat/ATK", out _, out view._txtDamage), Chip("HeroStat/HP", out _, out view._txtHealth)).Keep(out view._fighter).At(Align.MiddleCenter, 0, Ground - 320),
            Ui.Column(16, Card(out view._imgJob, out view._txtWork), Card(out view._imgSkill, out view._txtSkill).Keep(out view._skill)).At(Align.UpperCenter, 0, Ground - 1340));
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][shown], DataManager.Save.HeroNormal.Dictionary[shown]);
        var row = hero.HeroEntity!;
        Wear($"Stage/{shown}", "");
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        _txtName.Color = Constant.GetColorHeroCard(GameMode.Normal, row.Rarity);
        _light.Color = row.Color;
        _txtSays.Text = Localisation.Get($"Hero_Desc/{shown}");
        _stars.Set(row.StartStar);
        _imgJob.Sprite = UIHeroJob.Icon("Job", row.Job, shown);
        _txtWork.Text = Work(hero);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        (_fighter.Active, _skill.Active) = (fighter is not null, fighter is not null);
        if (fighter is not null) ShowFighter(hero.HeroSave!, fighter);
    }

    void ShowFighter(HeroSave save, HeroBattleEntity fighter)
    {
        (_imgFolk.Sprite, _txtFolk.Text) = (Sprites.Find("HeroBattleFaction", $"{fighter.Faction}"), Localisation.Get($"Name_Faction/{fighter.Faction}"));
        (_imgRole.Sprite, _txtRole.Text) = (Sprites.Find("HeroBattleRole", $"{fighter.Role}"), Localisation.Get($"Name_Role/{fighter.Role}"));
        _txtDamage.Text = Number(_soHeroFightStat.Get(save, "Damage", 0));
        _txtHealth.Text = Number(_soHeroFightStat.Get(save, "MaxHp", 0));
        _imgSkill.Sprite = Sprites.Find("BattleIconSkill", $"{fighter.SkillId}");
        _txtSkill.Text = $"<b>{SkillText.Name(fighter.SkillId)}</b>\n{_soHeroFightStat.Describe(save, 0)}";
    }

    /// <summary>What the hero does for the village, and where.</summary>
    static string Work(Hero hero)
    {
        var (row, skill) = (hero.HeroEntity!, hero.HeroData.GetSkill(false));
        if (row.Job == Job.Garden) return $"<b>{Localisation.Get($"Name_Stat/{skill.Type}")} {skill.Show()}</b>\n{Localisation.Get($"Desc_Stat/{skill.Type}")}";
        var text = $"<b>{Localisation.Get($"Name_Job/{row.Job}")}</b>\n{Localisation.Get($"Name_Stat/{skill.Type}")} {skill.Show()}";
        var led = DataManager.Live.Local.Mode == GameMode.Normal ? SOConstruction.Instance?.All.FirstOrDefault(building => building.Entity.Hero == row.Id) : null;
        return led == null ? text : $"{text}. {Localisation.Get("Hero/Leads", BuildText.Name(led.Entity))}";
    }

    /// <summary>Sums of many small steps end in a long row of digits.</summary>
    static string Number(float value) => value.ToString("G7");

    static SceneObject Chip(string sprite, out Image icon, out Label text) => Ui.Row(10,
        Ui.Picture(sprite).Set<Image>(static image => image.KeepsAspect = true).With(new LayoutElement { PreferredWidth = 60, PreferredHeight = 60 }).Keep(out icon),
        Ui.Text("", 36).Keep(out text));

    static SceneObject Card(out Image icon, out Label text) => Ui.Picture("Kit/Panel", "Card").Size(880, 150)
        .With(new LayoutElement { PreferredWidth = 880, PreferredHeight = 150 }).With(
            Ui.Picture("Job/Farmer", "Icon").Size(106, 106).Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).At(Align.MiddleLeft, 26),
            Ui.Text("", 34, ink: true).Keep(out text).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align) = (true, 20, TextAlign.Left)).Fill(152, 16, 26, 16));
}
