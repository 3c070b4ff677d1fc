using Brindlemoor.Game.Battle;

/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    internal Label _txtSays = null!, _txtWork = null!, _txtDamage = null!, _txtHealth = null!, _txtSkill = null!;
    internal Image _card = null!, _bubble = null!, _imgJob = null!, _imgFolk = null!, _imgRole = null!, _imgSkill = null!;
    /// <summary>What only matters in fights.</summary>
    internal SceneObject _fighter = null!, _skill = null!;
    internal UIHeroStars _stars = null!;
    internal CanvasGroup _says = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    Rarity _rarity;
    RevealTwist? _twist;
    string _mood = "Pride";

    protected override bool HasMore => true;

    /// <summary>First he shows what he can do. Legends do it with whatever they have.</summary>
    protected override (string First, float Blow, string Then) Moves => _twist is { } twist ? (twist.First, twist.Seconds, twist.Then) : _set.Trick is null && _rarity != Rarity.Legend ? (_mood, 0.3f, _mood) : (Play.Deed.Name, Play.Deed.Blow, _mood);
    protected override float Named => _twist?.Named ?? base.Named;

    const float CardWidth = 960, CardHeight = 330, CardY = NameY - 300, Line = 132;

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        var built = Build(view, "New Hero",
            Ui.Picture("Place/Card_Common", "Card").Keep(out view._card).Size(CardWidth, CardHeight).At(Align.MiddleCenter, 0, CardY).With(
                Ui.Column(4, Gift(out view._imgJob, out view._txtWork), Gift(out view._imgSkill, out view._txtSkill, 190).Keep(out view._skill).With(
                    Ui.Column(6, Strength("HeroStat/ATK", out view._txtDamage), Strength("HeroStat/HP", out view._txtHealth)).At(Align.MiddleRight, -10))).At(Align.MiddleCenter, 0, -6)));
        view._ranks.With(UIHeroStars.Build(out view._stars, 54));
        view._name.Object.With(Ui.Box("Fighter").Keep(out view._fighter).With(
            Sign("HeroBattleFaction/Sea", out view._imgFolk).At(Align.MiddleLeft, 128), Sign("HeroBattleRole/Tank", out view._imgRole).At(Align.MiddleRight, -128)));
        view._line.With(Ui.Picture("Place/Speech_Left", "Says").Keep(out view._bubble).With(view._says = new CanvasGroup { BlocksTaps = false }).At(Align.MiddleCenter).With(
            Ui.Text("", 55, ink: true).Keep(out view._txtSays).Set<Label>(static says => (says.Wrap, says.MinSize) = (true, 36)).Fill(140, 116, 80, 44)));
        return built;
    }

    static SceneObject Sign(string sprite, out Image icon) => Ui.Picture(sprite).Size(92, 92).Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).Keep(out icon);

    /// <summary>How hard he strikes and how much he takes, beside what he does with it.</summary>
    static SceneObject Strength(string sprite, out Label text) => Ui.Row(8, Ui.Picture(sprite).Set<Image>(static image => image.KeepsAspect = true).With(new LayoutElement { PreferredWidth = 46, PreferredHeight = 46 }), Ui.Text("", 34).Keep(out text));

    static SceneObject Gift(out Image icon, out Label text, float room = 10) => new SceneObject("Gift").Size(CardWidth - 80, Line).With(new LayoutElement { PreferredWidth = CardWidth - 80, PreferredHeight = Line }).With(
        Ui.Picture("Job/Farmer", "Icon").Size(106, 106).Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).At(Align.MiddleLeft, 10),
        Ui.Text("", 42).Keep(out text).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align) = (true, 26, TextAlign.Left)).Fill(140, 6, room, 6));

    protected override void Perform()
    {
        if (_twist is not null) _twist.Happens(_set);
        else if (_set.Trick is { } trick) RevealTrick.Show(_set, trick, _rarity);
    }

    protected override void Arrange(bool isWide) => _bubble.Sprite = Sprites.Find(isWide ? "Place/Speech_Left" : "Place/Speech_Down");

    protected override void Speak(Sequence show, float at)
    {
        _says.Alpha = 0;
        show.InsertCall(at, () => PlaceLine(new(-522, -135)));
        show.Insert(at + 0.1f, _says.TweenAlpha(1, 0.2f));
        _stars.Arrive(show, at + 0.2f);
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][shown], DataManager.Save.HeroNormal.Dictionary[shown]);
        var row = hero.HeroEntity!;
        Wear($"Stage/{shown}", "");
        (_set.Hero, _rarity, _twist) = (shown, row.Rarity, RevealTwist.Of(shown));
        Play = RevealPlay.Of(_rarity);
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        _title.Text = Localisation.Get(_rarity == Rarity.Common ? "New Hero" : $"New Hero/{_rarity}");
        _mood = _rarity == Rarity.Common && hero.HeroBattleEntity?.Role == HeroBattleRole.Support ? "Wave" : "Pride";
        _txtSays.Text = Together(Localisation.Get($"Hero_Desc/{shown}"));
        _stars.Set(row.StartStar);
        _card.Sprite = Sprites.Find("Place/Card_" + Play.Style);
        _imgJob.Sprite = UIHeroJob.Icon("Job", row.Job, shown);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        _set.Trick = fighter is null ? null : DataManager.Base.SkillShape.Get(fighter.SkillId);
        (_fighter.Active, _skill.Active) = (fighter is not null, fighter is not null);
        if (fighter is not null) ShowFighter(hero.HeroSave!, fighter);
        _txtWork.Text = Work(hero);
    }

    void ShowFighter(HeroSave save, HeroBattleEntity fighter)
    {
        (_imgFolk.Sprite, _imgRole.Sprite) = (Sprites.Find("HeroBattleFaction", $"{fighter.Faction}"), Sprites.Find("HeroBattleRole", $"{fighter.Role}"));
        _txtDamage.Text = Whole(_soHeroFightStat.Get(save, "Damage", 0));
        _txtHealth.Text = Whole(_soHeroFightStat.Get(save, "MaxHp", 0));
        _imgSkill.Sprite = Sprites.Find("BattleIconSkill", $"{fighter.SkillId}");
        _txtSkill.Text = FirstSentence(_soHeroFightStat.Describe(save, 0));
    }

    /// <summary>No word stands alone in the last line.</summary>
    static string Together(string text) => text.LastIndexOf(' ') is > 0 and var last ? text[..last] + '\u00A0' + text[(last + 1)..] : text;

    /// <summary>What comes after it, such as how long he rests, stands on his own page.</summary>
    static string FirstSentence(string text) => text.IndexOf(". ", StringComparison.Ordinal) is > 0 and var end ? text[..(end + 1)] : text;

    /// <summary>What the village has from him, and where. Whom no building needs is asked along.</summary>
    string Work(Hero hero)
    {
        var (row, skill) = (hero.HeroEntity!, hero.HeroData.GetSkill(false));
        if (row.Job == Job.Garden) return $"{Localisation.Get($"Name_Stat/{skill.Type}")} {skill.Show()}";
        var gives = $"<size=80%>{Localisation.Get($"Name_Stat/{skill.Type}")} {Change(skill)}</size>";
        var here = DataManager.Save.MapNormal.Id;
        foreach (var village in DataManager.Base.Map.NormalMaps.Values.Where(village => village.MapId >= here))
            foreach (var building in village.Construction.Values)
                if (building.Hero == row.Id)
                    return (village.MapId == here ? Localisation.Get("Hero/Runs", BuildText.Name(building)) : Localisation.Get("Hero/WillRun", BuildText.Name(building), Localisation.Get($"Name_Village/{village.MapId}"))) + "\n" + gives;
        if (hero.HeroBattleEntity is not null) _imgJob.Sprite = _imgRole.Sprite;
        return Localisation.Get("Hero/ToBattle", Localisation.Get($"Hero_Name/{row.Id}"));
    }

    /// <summary>"x1.05" is for those who compare; here a newcomer brings "+5%".</summary>
    static string Change(StatData skill) => skill.Show() is ['x', ..] ? $"{skill.Value - 100:+0;-0}%" : skill.Show();

    /// <summary>Tenths are for his own page.</summary>
    static string Whole(float value) => MathF.Round(value).Show();
}
