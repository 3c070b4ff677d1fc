using Brindlemoor.Game.Battle;

/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    internal Label _txtSays = null!, _txtWork = null!, _txtSkill = null!, _txtFolk = null!, _txtRole = null!;
    internal Image _imgJob = null!, _imgFolk = null!, _imgRole = null!, _imgSkill = null!;
    /// <summary>What only matters in fights.</summary>
    internal SceneObject _folk = null!, _role = null!, _skill = null!;
    /// <summary>Whom no building needs only fights.</summary>
    internal SceneObject _work = null!;
    internal SceneObject _gifts = null!;
    internal UIHeroStars _stars = null!;
    internal CanvasGroup _says = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    const string Mood = "Pride";

    protected override bool HasMore => true;

    /// <summary>Whoever has only one gift is a line larger, and his words stay together.</summary>
    protected override float Spare => _work.Active && _skill.Active ? 0 : Line + Gap;

    /// <summary>First he shows what he can do. Legends do it with whatever they have.</summary>
    protected override (string First, float Blow, string Then) Moves => Play.Deed is { } deed ? (deed.Name, deed.Blow, Mood) : (Mood, 0.3f, Mood);

    protected override string Onwards => Localisation.Get("New Hero/Welcome", _txtName.Text);

    const float GiftWidth = 900, GiftY = NameY - 410, SaysY = NameY - 232, Line = 126, Gap = 8;

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        var built = Build(view, "New Hero",
            Ui.Column(Gap, Gift(out view._imgJob, out view._txtWork).Keep(out view._work), Gift(out view._imgSkill, out view._txtSkill).Keep(out view._skill)).Keep(out view._gifts).At(Align.MiddleCenter, 0, GiftY));
        view._ranks.With(Sign("HeroBattleFaction/Sea", out view._imgFolk, out view._txtFolk).Keep(out view._folk), UIHeroStars.Build(out view._stars, 84), Sign("HeroBattleRole/Tank", out view._imgRole, out view._txtRole).Keep(out view._role));
        view._told.With(Ui.Text("", 48).With(view._says = new CanvasGroup { BlocksTaps = false }).Keep(out view._txtSays).Set<Label>(static says => says.MinSize = 34).Size(980, 70).At(Align.MiddleCenter, 0, SaysY));
        return built;
    }

    /// <summary>A sign with the word for it.</summary>
    static SceneObject Sign(string sprite, out Image icon, out Label word) => Ui.Row(8, Ui.Picture(sprite).Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).With(new LayoutElement { PreferredWidth = 76, PreferredHeight = 76 }).Keep(out icon), Ui.Text("", 44).Keep(out word));

    static SceneObject Gift(out Image icon, out Label text) => new SceneObject("Gift").Size(GiftWidth, Line).With(new LayoutElement { PreferredWidth = GiftWidth, PreferredHeight = Line }).With(
        Ui.Picture("Job/Farmer", "Icon").Size(112, 112).Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).At(Align.MiddleLeft, 6),
        Ui.Text("", 48).Keep(out text).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align) = (true, 26, TextAlign.Left)).Fill(136, 8, 24, 8));

    protected override void Perform()
    {
        if (_set.Trick is { } trick) RevealTrick.Show(_set, trick, Play.Victim);
    }

    protected override void Speak(Sequence show, float at)
    {
        _says.Alpha = 0;
        show.Insert(at + 0.1f, _says.TweenAlpha(1, 0.2f));
        _stars.Arrive(show, at + 0.2f);
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][shown], DataManager.Save.HeroNormal.Dictionary[shown]);
        var row = hero.HeroEntity!;
        Wear($"Stage/{shown}", "");
        (_set.Hero, _set.Near) = (shown, 1);
        Play = RevealPlay.Of(row.Rarity, shown);
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        _title.Text = Localisation.Get(row.Rarity == Rarity.Common ? "New Hero" : $"New Hero/{row.Rarity}");
        _txtSays.Text = Localisation.Get("New Hero/Says", Localisation.Get($"Hero_Desc/{shown}"));
        _stars.Set(row.StartStar);
        _stars.HidePale();
        // Five stars between two words would reach beyond the window.
        _ranks.Transform.LocalScale = new Vector3(MathF.Min(1, 1.17f - 0.08f * _stars.Count));
        _imgJob.Sprite = UIHeroJob.Icon("Job", row.Job, shown);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        _set.Trick = fighter is null ? null : DataManager.Base.SkillShape.Get(fighter.SkillId);
        _folk.Active = _role.Active = _skill.Active = fighter is not null;
        _set.Folk = FolkColors.Of(fighter?.Faction ?? HeroBattleFaction.None);
        if (fighter is not null) ShowFighter(hero.HeroSave!, fighter);
        _txtWork.Text = Work(hero);
        _work.Active = fighter is null || row.Job == Job.Garden || HeroPlace.Of(row.Id) is not null;
        _gifts.Rect.AnchoredPosition = new(0, GiftY + Spare / 2);
    }

    void ShowFighter(HeroSave save, HeroBattleEntity fighter)
    {
        (_imgFolk.Sprite, _imgRole.Sprite) = (Sprites.Find("HeroBattleFaction", $"{fighter.Faction}"), Sprites.Find("HeroBattleRole", $"{fighter.Role}"));
        (_txtFolk.Text, _txtRole.Text) = (Localisation.Get($"Name_Faction/{fighter.Faction}"), Localisation.Get("Hero/BattleRole", Localisation.Get($"Name_Role/{fighter.Role}")));
        _imgSkill.Sprite = Sprites.Find("BattleIconSkill", $"{fighter.SkillId}");
        _txtSkill.Text = Together(SkillText.First(_soHeroFightStat.Describe(save, 0)));
    }

    /// <summary>No word stands alone in the last line.</summary>
    internal static string Together(string text) => text.LastIndexOf(' ') is > 0 and var last ? text[..last] + '\u00A0' + text[(last + 1)..] : text;

    /// <summary>What the village has from him, and where. Whom no building needs is asked along.</summary>
    string Work(Hero hero)
    {
        var (row, skill) = (hero.HeroEntity!, hero.HeroData.GetSkill(false));
        if (row.Job == Job.Garden) return Gives(skill, null);
        if (HeroPlace.Of(row.Id) is { } place)
            return (place.IsHere ? Localisation.Get("Hero/Runs", BuildText.Name(place.Building)) : Localisation.Get("Hero/WillRun", BuildText.Name(place.Building), place.VillageName)) + "\n" + Gives(skill, place.Building.Product);
        if (hero.HeroBattleEntity is not null) _imgJob.Sprite = _imgRole.Sprite;
        return Together(Localisation.Get("Hero/ToBattle"));
    }

    /// <summary>"x1.05" is for those who compare; here a newcomer brings "+5%", or saves so much.</summary>
    internal static string Gives(StatData skill, MaterialData? product) => skill.Type switch
    {
        StatType.TimeWork or StatType.ReduceCost => Localisation.Get($"Saving/{skill.Type}", $"{100 - skill.Value:0.#}%"),
        StatType.Profit when product is not null => Localisation.Get("Hero/More", $"{skill.Value - 100:0.#}%", Localisation.Get($"Name_Material/{product.Type}")),
        _ => $"{Localisation.Get($"Name_Stat/{skill.Type}")} {skill.Show()}",
    };
}
