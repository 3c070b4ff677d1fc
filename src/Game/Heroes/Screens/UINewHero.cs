using Brindlemoor.Game.Battle;

/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    /// <summary>His trade and his role, what a village has from him, and where.</summary>
    internal Label _txtRole = null!, _txtDeed = null!, _txtWhere = null!;
    internal Image _imgDeed = null!, _imgRole = null!;
    /// <summary>What he does in fights, and what that is called.</summary>
    internal Label _txtFeat = null!, _txtTrick = null!;
    internal Image _imgFeat = null!;
    /// <summary>What he says.</summary>
    internal Label _txtLine = null!;
    internal CanvasGroup _line = null!;
    internal SceneObject _deed = null!;
    /// <summary>How seldom one meets his kind, if it isn't seldom enough to stand above what brought him here. His stars only tell how far he can rise.</summary>
    internal Label _txtRarity = null!;
    /// <summary>The same by its colour, for everybody.</summary>
    internal Image _jewel = null!;
    internal UIHeroStars _stars = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    const string Mood = "Pride";
    /// <summary>Juna, Gusta, Fenn and Oru have talked with the player since his first evening.</summary>
    static readonly int[] Companions = [1, 7, 8, 9];
    /// <summary>With his name before one's eyes, one only looks at him for so long.</summary>
    const float Portrait = 1;

    protected override bool HasMore => true;
    /// <summary>Whoever was called by name is no riddle.</summary>
    protected override bool IsKnown => Companions.Contains(_set.Hero) || Hero.Own(_set.Hero).HeroEntity!.Craft > 0 || base.IsKnown;

    /// <summary>First he shows what he can do. Legends do it with whatever they have.</summary>
    protected override (string First, float Blow, string Then) Moves => Play.Deed is { } deed ? (deed.Name, deed.Blow, Mood) : (Mood, Proud, Mood);

    internal const float Proud = 0.3f;

    protected override string Question => Localisation.Get(Localisation.Has($"Arrival_Who/{_set.Hero}") ? $"Arrival_Who/{_set.Hero}" : "Arrival/Who");

    protected override string Posed => RevealSet.Feat;

    /// <summary>Hearts for whoever helps, and stars for whoever holds the front.</summary>
    protected override string? Thrown => _set.Role switch { HeroBattleRole.Support => "Place/Heart", HeroBattleRole.Tank => "Effect/Star", _ => null };

    protected override string Onwards => Localisation.Get("New Hero/Welcome");

    const float DeedWidth = 920, RanksWidth = 850, DeedHeight = 164, DeedY = NameY - 374, LineY = NameY - 240, StarSize = 50, RarityWide = 900, RarityHigh = 265;

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        var built = Build(view, "New Hero", Ui.Picture("Kit/Panel", "Deed").Keep(out view._deed).Size(DeedWidth, DeedHeight).At(Align.MiddleCenter, 0, DeedY).With(
            Deed("Job/Farmer", out view._imgDeed, out view._txtDeed, out view._txtWhere), Deed("Job/Farmer", out view._imgFeat, out view._txtFeat, out view._txtTrick)));
        view._plate.Object.Size(RarityWide, RarityHigh).With(
            Ui.Text("", 36).Keep(out view._txtRarity), Ui.Still("Kit/Jewel_Common").Keep(out view._jewel).At(Align.LowerCenter, 0, 2));
        view._ranks.With(Ui.Row(12, Sign("HeroBattleRole/Tank", 60, out view._imgRole), Ui.Text("", 46).Keep(out view._txtRole).Set<Label>(static name => name.Outline = 5),
            new SceneObject("Gap").Room(10, 10), UIHeroStars.Build(out view._stars, StarSize))
            .Set<RowLayout>(static row => row.Padding = new Edges(18, 10, 24, 10)).With(new Image { Sprite = Sprites.Find("Kit/Counter"), TakesTaps = false }));
        view._told.With(new SceneObject("Line").Size(DeedWidth, 68).With(view._line = new CanvasGroup { BlocksTaps = false }).At(Align.MiddleCenter, 0, LineY).With(
            Ui.Text("", 46).Keep(out view._txtLine).Set<Label>(static line => (line.MinSize, line.Outline) = (30, 4)).Fill(28, 2, 28, 6)));
        return built;
    }

    /// <summary>What he is good for and where, as on his page.</summary>
    static SceneObject Deed(string sprite, out Image sign, out Label text, out Label where) => new SceneObject("Line") { Transform = { LocalScale = new(DeedSize, DeedSize, 1) } }.With(
        Sign(sprite, 88, out sign).At(Align.MiddleLeft),
        Ui.Text("", 52, ink: true).Keep(out text).Set<Label>(static deed => (deed.MinSize, deed.Align) = (32, TextAlign.Left)).Fill(108, 42, 0, 0),
        Ui.Text("", 34, ink: true).Keep(out where).Set<Label>(static deed => (deed.MinSize, deed.Align) = (24, TextAlign.Left)).Fill(108, 2, 0, 60))
        .At(Align.MiddleCenter).Size((DeedWidth - 52) / DeedSize, 104);

    const float DeedSize = 1.25f;

    static SceneObject Sign(string sprite, float size, out Image sign) =>
        Ui.Picture(sprite).Size(size, size).Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).Room(size).Keep(out sign);

    protected override void Perform()
    {
        if (_set.Trick is { } trick) RevealTrick.Show(_set, trick, Play.Victim);
    }

    /// <summary>In a narrow window there is no room beside him for anybody.</summary>
    protected override float Demonstrate(Sequence show, float at) =>
        _set.Trick is { } trick && _set.IsWide ? new PosterDeed(_set, show, trick).Begin(at) : Portrait;

    /// <summary>Beside him there is room around what he says.</summary>
    protected override void Arrange()
    {
        base.Arrange();
        var air = _set.IsWide ? 34 : 0;
        (_line.Object.Rect.AnchoredPosition, _deed.Rect.AnchoredPosition) = (new(0, LineY - air), new(0, DeedY - 2 * air));
    }

    protected override void Speak(Sequence show, float at, float told)
    {
        _stars.Arrive(show, at);
        _line.Alpha = 0;
        _line.Transform.LocalScale = new(0.7f, 0.7f, 1);
        show.Insert(told + 0.25f, _line.TweenAlpha(1, 0.12f)).Insert(told + 0.25f, _line.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack));
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = Hero.Own(shown);
        var row = hero.HeroEntity!;
        DataManager.Save.HeroNormal.Dictionary[shown].SetAwaited(false);
        Wear($"Stage/{shown}", "");
        (_set.Hero, _set.Grade) = (shown, PosterGrade.Of(row.Rarity));
        _set.IsAiming = true;
        _set.Place = PosterGrade.PlaceOf(shown);
        Play = RevealPlay.Of(row.Rarity, shown);
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        // What is usual needs no words.
        var isRare = _set.Grade.Rank > 1;
        (_title.Text, _txtRarity.Text, _jewel.Sprite) = (WhyNow(hero), isRare ? Localisation.Get($"{row.Rarity}") : "", Sprites.Find($"Kit/Jewel_{row.Rarity}"));
        (_txtRarity.Size, _txtRarity.MinSize, _txtRarity.Outline) = (58, 34, 7);
        _txtRarity.Object.At(Align.MiddleCenter, 0, 30).Size(RarityWide * 0.6f, 70);
        (_title.Size, _title.MinSize, _title.Outline, _title.Wrap) = isRare ? (34, 24, 4, false) : (46, 32, 6, true);
        // Two short lines have more air beside them than a long one.
        _title.Object.At(Align.MiddleCenter, 0, isRare ? -22 : 6).Size(RarityWide * (isRare ? 0.58f : 0.5f), isRare ? 44 : 108);
        _txtLine.Text = $"\u201C{Localisation.Get($"Hero_Desc/{shown}").KeepLastWordsTogether()}\u201D";
        _txtRarity.Color = _set.Grade.Light;
        _stars.SetReached(hero.HeroSave!.Star);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        _set.Trick = fighter is null ? null : DataManager.Base.SkillShape.Get(fighter.SkillId);
        _set.Role = fighter?.Role ?? HeroBattleRole.None;
        _txtRole.Text = row.Job == Job.Garden ? Localisation.Get("New Hero/Friend") : UIHeroJob.GoodFor(hero);
        _ranks.Transform.LocalScale = new Vector3(MathF.Min(1, RanksWidth / _ranks.Get<RowLayout>()!.Measure(Axis.Horizontal).Preferred));
        _imgRole.Sprite = fighter is null || UIHeroJob.HasTrade(hero) ? UIHeroJob.Icon("Job", row.Job, shown) : Sprites.Find("HeroBattleRole", $"{fighter.Role}");
        var (gain, folk) = (InVillage(hero), JoinsFolk(hero));
        (_imgDeed.Sprite, _txtDeed.Text, _txtWhere.Text) = gain is { } made ? (UIHeroJob.Icon("Job", row.Job, shown), made.What, made.Where) : folk ?? JoinsTeam(hero);
        // Only what one has from him today is told, the rest on his own page: whoever has no building here yet already fights.
        var fights = fighter is not null && (gain is null ? folk is not null : HeroPlace.Of(row.Id) is { IsHere: false });
        (_imgDeed.Object.Parent!.Active, _imgFeat.Object.Parent!.Active) = (!fights, fights);
        if (fighter is null) return;
        (_imgFeat.Sprite, _txtFeat.Text) = (Sprites.Find("BattleIconSkill", $"{fighter.SkillId}"), Localisation.Get($"Deed_Skill/{fighter.SkillId}"));
        _txtTrick.Text = $"{Localisation.Get("New Hero/InBattle", Localisation.Get($"Name_Skill/{fighter.SkillId}"))}  {Worth(StatType.ATK)} {Worth(StatType.HP)}";

        string Worth(StatType stat) => $"<sprite name=HeroStat/{stat}>{((double)_soHeroFightStat.Get(hero.HeroSave, Constant.StatTypeToStatString[stat], 0)).ShowCount()}";
    }

    /// <summary>What brought him here, in a few words: nobody drops from the sky.</summary>
    static string WhyNow(Hero hero)
    {
        var (row, save) = (hero.HeroEntity!, hero.HeroSave!);
        if (row.Job == Job.Garden) return Localisation.Get("New Hero/Why/Garden");
        if (SOHospitalStaff.Has(row.Id)) return Localisation.Get("New Hero/Why/Hospital");
        if (Companions.Contains(row.Id)) return Localisation.Get("New Hero/Why/Kindle");
        if (Localisation.Has($"New Hero/Why/{save.CameFrom}")) return Localisation.Get($"New Hero/Why/{save.CameFrom}");
        return HeroPlace.Of(row.Id) is { IsHere: true } place ? Localisation.Get("New Hero/Why/Building", BuildText.Name(place.Building)) : Localisation.Get("New Hero");
    }

    /// <summary>What a village has from him: this one, or one up the road. Nothing if he leads no building, and only fights.</summary>
    internal static (string What, string Where)? InVillage(Hero hero)
    {
        var (row, skill) = (hero.HeroEntity!, hero.HeroData.GetSkill(false));
        if (row.Id == SOHospitalStaff.Nurse) return (Localisation.Get("Hero/Nurse"), Localisation.Get("Hero/NurseWhere"));
        if (HeroPlace.Of(row.Id) is not { } place) return row.Job == Job.Garden || hero.Fighter is null ? (Gives(skill, null), Localisation.Get($"Desc_Stat/{skill.Type}")) : null;
        var building = place.Building;
        return place.IsHere ? (Gain(skill, building), Localisation.Get("Hero/Leads", BuildText.Name(building)))
            : (building.Product is { } product ? Localisation.Get("New Hero/Brings", Localisation.Get($"Name_Material/{product.Type}")) : Gain(skill, building), place.Later);
    }

    /// <summary>What the others have from him when he fights beside them.</summary>
    internal static (Sprite? Sign, string What, string Where) InTeam(HeroBattleEntity fighter) =>
        (Sprites.Find("HeroBattleRole", $"{fighter.Role}"), Localisation.Get($"New Hero/Team/{fighter.Role}"), Localisation.Get("New Hero/InBattle", Localisation.Get($"Name_Role/{fighter.Role}")));

    /// <summary>Whoever only fights comes to a full team: what he would do there. How far he is from it nobody wants to read now.</summary>
    static (Sprite? Sign, string What, string Where) JoinsTeam(Hero hero)
    {
        var told = InTeam(hero.Fighter!);
        if (HeroRise.OverTeam(hero) is { Goes: { } goes, Lead: > 0 and var lead }) told.Where = UIHeroInTeam.Tell(hero, goes, lead);
        else if (HeroRise.NeedOf(hero) is { } need && HeroRise.IsWithinReach(hero, need)) told.Where = Localisation.Get("New Hero/TeamNow", need.Level);
        return told;
    }

    /// <summary>
    /// Who can't help the team yet makes his folk one more, and nobody has to care for him now: one reads where his next star lies.
    /// </summary>
    static (Sprite? Sign, string What, string Where)? JoinsFolk(Hero hero)
    {
        if (hero.Fighter is not { } fighter || HeroRise.OverTeam(hero) is not { Goes: null } || HeroSource.FightFor(fighter.HeroId) is not { } fight) return null;
        if (HeroRise.NeedOf(hero) is { } near && HeroRise.IsWithinReach(hero, near)) return null;
        var folk = DataManager.Base.HeroBattle.Dictionary.Values.Where(other => other.Faction == fighter.Faction).ToList();
        var here = folk.Count(static other => DataManager.Save.HeroNormal.Dictionary[other.HeroId].IsCollected);
        return (Sprites.Find("HeroBattleFaction", $"{fighter.Faction}"), Localisation.Get("New Hero/Folk", here, folk.Count, Localisation.Get($"Name_Faction/{fighter.Faction}")),
            Localisation.Get("New Hero/StarsAhead", fight.MapId + 1, fight.Level + 1));
    }

    /// <summary>The one thing for which one is glad that he came.</summary>
    internal static string Brings(Hero hero) => InVillage(hero) is { } gain ? hero.HeroData.GetSkill(false) is { Type: StatType.ReduceCost } saves
        ? Localisation.Get("New Hero/SavesFuel", $"{100 - saves.Value:0.#}%") : gain.What : hero.Fighter is { } fighter ? InTeam(fighter).What : "";

    /// <summary>What his building has from him, in the words and with the number of his page.</summary>
    static string Gain(StatData skill, ConstructionEntity building) =>
        Constant.HeroSpecialStats.Contains(skill.Type) ? Localisation.Get("Hero/Runs", BuildText.Name(building)) : Gives(skill, building);

    /// <summary>"x1.05" is for those who compare; here a newcomer brings "+5%", or saves so much.</summary>
    internal static string Gives(StatData skill, ConstructionEntity? building) => skill.Type switch
    {
        StatType.TimeWork when building?.Product is { } made => Localisation.Get("New Hero/TimeWork", $"{100 - skill.Value:0.#}%", Localisation.Get($"Name_Material/{made.Type}")),
        StatType.TimeWork => Localisation.Get("New Hero/Heals", $"{100 - skill.Value:0.#}%"),
        StatType.ReduceCost => Localisation.Get("New Hero/ReduceCost", $"{100 - skill.Value:0.#}%"),
        StatType.Profit when building?.Product is { } product => Localisation.Get("Hero/More", $"{skill.Value - 100:0.#}%", Localisation.Get($"Name_Material/{product.Type}")),
        _ => $"{Localisation.Get($"Name_Stat/{skill.Type}")} {(skill.Type == StatType.RatioStrangeGem || skill.Value is > 100 and < 200 ? skill.ShowGain() : skill.Show())}",
    };
}
