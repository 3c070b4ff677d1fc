using Brindlemoor.Game.Battle;

/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    internal Label _txtSays = null!, _txtWork = null!, _txtFolk = null!, _txtRole = null!, _txtDamage = null!, _txtHealth = null!, _txtSkill = null!, _txtStars = null!;
    internal Image _imgJob = null!, _imgFolk = null!, _imgRole = null!, _imgSkill = null!;
    /// <summary>What only matters in fights.</summary>
    internal SceneObject _fighter = null!, _skill = null!;
    internal UIHeroStars _stars = null!;
    internal CanvasGroup _says = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SkillShape? _trick;
    Rarity _rarity;
    int _hero;
    string _mood = "Pride";

    /// <summary>First he shows what he can do.</summary>
    protected override (string First, string Then) Moves => (_trick is null ? _mood : "Skill", _mood);

    const float CardTop = NameY - 216, CardWidth = 940, LineHeight = 112, LongLine = 158;

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        var built = Build(view, "New Hero",
            Ui.Row(24, Chip("HeroBattleFaction/Sea", out view._imgFolk, out view._txtFolk), Chip("HeroBattleRole/Tank", out view._imgRole, out view._txtRole),
                Chip("HeroStat/ATK", out _, out view._txtDamage), Chip("HeroStat/HP", out _, out view._txtHealth)).Keep(out view._fighter).At(Align.MiddleCenter, 0, NameY - 178),
            Ui.Picture("Kit/Panel", "Card").Size(CardWidth, 2 * LineHeight + LongLine + 20).At(Align.UpperCenter, 0, CardTop).With(
                Ui.Column(0, Line(LineHeight, out view._imgJob, out view._txtWork), Line(LongLine, out view._imgSkill, out view._txtSkill).Keep(out view._skill), Stars(view)).At(Align.MiddleCenter, 0, 2)));
        view._line.With(Ui.Picture("Kit/Speech", "Says").Size(760, 120).With(view._says = new CanvasGroup { BlocksTaps = false }).At(Align.MiddleCenter).With(
            Ui.Text("", 38, ink: true).Keep(out view._txtSays).Set<Label>(static says => (says.Wrap, says.MinSize) = (true, 22)).Fill(30, 14, 30, 14),
            Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 40, -22)));
        return built;
    }

    static SceneObject Chip(string sprite, out Image icon, out Label text) => Ui.Row(8,
        Ui.Picture(sprite).Set<Image>(static image => image.KeepsAspect = true).With(new LayoutElement { PreferredWidth = 46, PreferredHeight = 46 }).Keep(out icon),
        Ui.Text("", 30).Keep(out text));

    static SceneObject Line(float height = LineHeight) => new SceneObject("Line").Size(CardWidth, height).With(new LayoutElement { PreferredWidth = CardWidth, PreferredHeight = height });
    static SceneObject Words(out Label text, float left) => Ui.Text("", 34, ink: true).Keep(out text).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align) = (true, 20, TextAlign.Left)).Fill(left, 8, 30, 8);

    static SceneObject Line(float height, out Image icon, out Label text) => Line(height).With(
        Ui.Picture("Job/Farmer", "Icon").Size(100, 100).Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).At(Align.MiddleLeft, 30), Words(out text, 156));

    /// <summary>The way that lies before him, not a rank: the pale ones can be had.</summary>
    static SceneObject Stars(UINewHero view) => Line().With(UIHeroStars.Build(out view._stars, 56).At(Align.MiddleLeft, 30), Words(out view._txtStars, 360));

    /// <summary>Some never come alone.</summary>
    static readonly IReadOnlyDictionary<int, (string Rig, string Does, float X, float Size)> Companions = new Dictionary<int, (string, string, float, float)> { [2] = ("Show/PlanEater", "Eat", 330, 3) };

    /// <summary>Only he has this one.</summary>
    protected override void Perform()
    {
        if (_trick is { } trick) RevealTrick.Show(_set, trick, _rarity);
        if (Companions.TryGetValue(_hero, out var with)) _set.Join(with.Rig, with.Does, with.X, with.Size);
    }

    protected override void Tell(Sequence show, float at)
    {
        _says.Alpha = 0;
        show.Insert(at - 0.2f, _says.TweenAlpha(1, 0.25f));
        _stars.Arrive(show, at);
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][shown], DataManager.Save.HeroNormal.Dictionary[shown]);
        var row = hero.HeroEntity!;
        Wear($"Stage/{shown}", "");
        (_hero, _rarity) = (shown, row.Rarity);
        Play = RevealPlay.Of(_rarity);
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        (_title.Text, _title.Color) = (Localisation.Get(_rarity == Rarity.Common ? "New Hero" : $"New Hero/{_rarity}"), Play.Light);
        _mood = _rarity == Rarity.Common && hero.HeroBattleEntity?.Role == HeroBattleRole.Support ? "Wave" : "Pride";
        _txtSays.Text = Localisation.Get($"Hero_Desc/{shown}");
        _stars.Set(row.StartStar);
        _txtStars.Text = $"<b>{Localisation.Get("Hero/Way", row.StartStar + 1, row.MaxStar + 1)}</b>\n{Localisation.Get("Hero/WayOn")}";
        _imgJob.Sprite = UIHeroJob.Icon("Job", row.Job, shown);
        _txtWork.Text = Work(hero);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        _trick = fighter is null ? null : DataManager.Base.SkillShape.Get(fighter.SkillId);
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

    /// <summary>Where the hero will work, and what that place has from it.</summary>
    static string Work(Hero hero)
    {
        var (row, skill) = (hero.HeroEntity!, hero.HeroData.GetSkill(false));
        if (row.Job == Job.Garden) return $"<b>{Localisation.Get($"Name_Stat/{skill.Type}")} {skill.Show()}</b>\n{Localisation.Get($"Desc_Stat/{skill.Type}")}";
        var gives = $"{Localisation.Get($"Name_Job/{row.Job}")}: {Localisation.Get($"Name_Stat/{skill.Type}")} {Change(skill)}";
        var here = DataManager.Save.MapNormal.Id;
        foreach (var village in DataManager.Base.Map.NormalMaps.Values.Where(village => village.MapId >= here))
            foreach (var building in village.Construction.Values)
                if (building.Hero == row.Id)
                    return $"<b>{(village.MapId == here ? Localisation.Get("Hero/Runs", BuildText.Name(building)) : Localisation.Get("Hero/WillRun", BuildText.Name(building), Localisation.Get($"Name_Village/{village.MapId}")))}</b>\n{gives}";
        return $"<b>{Localisation.Get("Hero/Fights")}</b>\n{Localisation.Get("Hero/ToBattle", Localisation.Get($"Hero_Name/{row.Id}"))}";
    }

    /// <summary>"x1.05" is for those who compare; here a newcomer brings "+5%".</summary>
    static string Change(StatData skill) => skill.Show() is ['x', ..] ? $"{skill.Value - 100:+0;-0}%" : skill.Show();

    /// <summary>Tenths are for his own page.</summary>
    static string Whole(float value) => MathF.Round(value).Show();
}
