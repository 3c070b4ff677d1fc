using Brindlemoor.Game.Battle;

/// <summary>Heroes who joined: who each of them is and what he is good for.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    internal Label _txtSays = null!, _txtWork = null!, _txtFolk = null!, _txtRole = null!, _txtDamage = null!, _txtHealth = null!, _txtSkill = null!;
    internal Image _imgJob = null!, _imgFolk = null!, _imgRole = null!, _imgSkill = null!;
    /// <summary>What only matters in fights.</summary>
    internal SceneObject _fighter = null!, _skill = null!;
    internal UIHeroStars _stars = null!;
    internal Label _txtRarity = null!;
    /// <summary>What his trick throws, drops or calls.</summary>
    internal Image _imgTrick = null!;
    internal CanvasGroup _facts = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SkillShape? _trick;
    string _mood = "Pride";

    /// <summary>First he shows what he can do.</summary>
    protected override (string First, string Then) Moves => (_trick is null ? _mood : "Skill", _mood);

    [Template("Views/UINewHero")]
    static SceneObject Build()
    {
        var view = new UINewHero();
        var built = Build(view, "New Hero",
            Ui.Picture("Kit/Speech", "Says").Size(680, 124).At(Align.MiddleCenter, 0, 742).With(
                Ui.Text("", 34, ink: true).Keep(out view._txtSays).Set<Label>(static says => (says.Wrap, says.MinSize) = (true, 22)).Fill(30, 14, 30, 14),
                Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 40, -22)),
            Ui.Row(18, Ui.Text("", 46).Keep(out view._txtRarity), UIHeroStars.Build(out view._stars, 44)).At(Align.MiddleCenter, 0, Ground - 318),
            Ui.Box("Facts", new CanvasGroup { BlocksTaps = false }).Keep(out view._facts).With(
                Ui.Row(24, Chip("HeroBattleFaction/Sea", out view._imgFolk, out view._txtFolk), Chip("HeroBattleRole/Tank", out view._imgRole, out view._txtRole),
                    Chip("HeroStat/ATK", out _, out view._txtDamage), Chip("HeroStat/HP", out _, out view._txtHealth)).Keep(out view._fighter).At(Align.MiddleCenter, 0, Ground - 390),
                Ui.Column(16, Card(out view._imgJob, out view._txtWork), Card(out view._imgSkill, out view._txtSkill).Keep(out view._skill)).At(Align.UpperCenter, 0, Ground - 1392)));
        view._beside.With(
            Ui.Picture("Effect/Star", "Trick").Set<Image>(static trick => trick.TakesTaps = false).Keep(out view._imgTrick).At(Align.LowerCenter));
        return built;
    }

    const float TrickSize = 320, TrickSeconds = 0.35f, Aside = -345;

    /// <summary>Whose haystack and whose animals stay, where and how large; all else is gone in a moment.</summary>
    static readonly IReadOnlyDictionary<int, Vector3> Faithful = new Dictionary<int, Vector3>
    {
        // she sits on his hand
        [5] = new(238, 128, 0.72f), [2] = new(Aside, -Chest - 40, 1), [22] = new(Aside, -Chest + 30, 1), [25] = new(Aside, -90, 1), [44] = new(Aside, -Chest - 10, 1),
    };

    /// <summary>Only he has this one.</summary>
    protected override void Perform()
    {
        if (_trick is not { } trick) return;
        // what falls and what grows stands on the ground; all else comes out of his hand
        var (from, to, size) = trick.Way switch
        {
            SightWay.Drop or SightWay.Float => (new Vector2(Aside, 900), new Vector2(Aside, -Chest - 40), 1f),
            SightWay.Rise or SightWay.Fall => (new(Aside, -Chest - 120), new(Aside, -Chest - 40), 0.3f),
            SightWay.Run => (new(-130, -Chest), new(Aside, -Chest - 10), 0.3f),
            _ => (new(-130, -80), new(-275, -50), 0.2f),
        };
        var stays = Faithful.TryGetValue(trick.Id, out var place);
        if (stays) to = new(place.X, place.Y);
        var picture = _imgTrick.Object;
        (picture.Active, picture.Rect.AnchoredPosition, picture.Transform.LocalScale) = (true, from, new Vector3(size));
        var show = Tweens.Sequence(this).Insert(0, picture.Rect.TweenAnchored(to, TrickSeconds).SetEase(trick.Way == SightWay.Drop ? Ease.OutBounce : Ease.OutQuad)).Insert(0, picture.Transform.TweenScale(stays ? place.Z : 1, TrickSeconds).SetEase(Ease.OutBack));
        if (!stays) show.Insert(TrickSeconds + 0.2f, _imgTrick.TweenAlpha(0, 0.25f));
        show.SetRealTime();
        foreach (var sound in trick.Sound) Sound.Play(sound);
    }

    protected override void Tell(Sequence show, float at)
    {
        (_imgTrick.Object.Active, _imgTrick.Color, _facts.Alpha) = (false, Color.White, 0);
        show.Insert(_stars.Arrive(show, at), _facts.TweenAlpha(1, 0.4f));
    }

    /// <summary>Where each folk is at home: a picture, its place from the hero's feet, its size.</summary>
    static readonly IReadOnlyDictionary<HeroBattleFaction, (string Picture, float X, float Y, float Size)[]> Homes = new Dictionary<HeroBattleFaction, (string, float, float, float)[]>
    {
        [HeroBattleFaction.Jungle] = [("Pine0", -350, 36, 2.9f), ("Pine1", 350, 40, 2.8f), ("Pine2", -215, 70, 2), ("Bush1", 300, -30, 2), ("Stump", -330, -50, 2)],
        [HeroBattleFaction.Mountain] = [("Rock2", -330, 40, 2.9f), ("Spruce", 240, 70, 2.2f), ("Rock0", 350, 30, 2.7f), ("Rock1", -320, -50, 2), ("Pebbles", 280, -50, 2)],
        [HeroBattleFaction.Sea] = [("Ice", -350, 20, 2.7f), ("Willow", 350, 40, 2.4f), ("Barrels", 300, -40, 2.1f)],
    };

    /// <summary>Some never come alone.</summary>
    static readonly IReadOnlyDictionary<int, string> Companions = new Dictionary<int, string> { [2] = "Show/PlanEater" };

    /// <summary>The village comes to see whom one seldom meets: what somebody wears, how he is glad, his place and his size.</summary>
    static readonly (string Skin, string Does, float X, float Y, float Size)[] Crowd =
        [("3", "Cheer", -430, -1065, 3.5f), ("0", "Wave", -150, -1110, 3.4f), ("5", "Cheer", 140, -1105, 3.4f), ("2", "Cheer", 425, -1060, 3.5f)];
    static readonly Color Backs = Color.Hex("#1D1438");

    /// <summary>Whoever is seldom met has a place of his own and needs no trees.</summary>
    void Surround(HeroBattleFaction? folk, int hero, Rarity rarity)
    {
        foreach (var thing in _around.Children.ToArray()) thing.Destroy();
        foreach (var somebody in _crowd.Object.Children.ToArray()) somebody.Destroy();
        foreach (var (skin, does, x, y, size) in Crowd.Where(_ => rarity != Rarity.Common))
            Stand(_crowd.Object, "Show/Villager", skin, does, x, y, x < 0 ? -size : size, size).Effect = Effect.None with { Flash = Backs, FlashAmount = 0.5f };
        if (rarity == Rarity.Common && folk is { } of && Homes.TryGetValue(of, out var things))
            foreach (var (picture, x, y, size) in things)
            {
                var thing = Ui.Picture($"Land/{picture}").Set<Image>(static image => image.TakesTaps = false).At(Align.LowerCenter, x, y);
                thing.Transform.LocalScale = new Vector3(size, size, 1);
                _around.Children.Add(thing);
            }
        if (Companions.TryGetValue(hero, out var rig)) Stand(_around, rig, "", "Eat", 320, -60, 2.5f, 2.5f);
    }

    /// <summary>Everybody looks to the left; a width below 0 turns him round.</summary>
    static FigureGraphic Stand(SceneObject place, string rig, string skin, string does, float x, float y, float wide, float high)
    {
        var figure = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true };
        if (skin.Length > 0) figure.Skin = skin;
        (figure.Animation, figure.Skeleton.Scale) = (does, new Vector2(wide, high));
        place.Children.Add(new SceneObject("Friend").Size(10, 10).With(figure).At(Align.MiddleCenter, x, y));
        return figure;
    }

    protected override void Render(int shown)
    {
        // In a side village the scene's heroes are others.
        var hero = new Hero(DataManager.Base.Hero.Data[RemoteEventType.None][shown], DataManager.Save.HeroNormal.Dictionary[shown]);
        var row = hero.HeroEntity!;
        Wear($"Stage/{shown}", "");
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        Stage = RevealStage.Of(row.Rarity);
        _title.Text = Localisation.Get(row.Rarity == Rarity.Common ? "New Hero" : $"New Hero/{row.Rarity}");
        _mood = row.Rarity == Rarity.Common && hero.HeroBattleEntity?.Role == HeroBattleRole.Support ? "Wave" : "Pride";
        _txtSays.Text = Localisation.Get($"Hero_Desc/{shown}");
        (_txtRarity.Text, _txtRarity.Color) = (Localisation.Get(row.Rarity == Rarity.Legend ? "Legendary" : $"{row.Rarity}"), Color.Hex(Stage.Light));
        _stars.Set(row.StartStar);
        // What he doesn't have yet is nothing to look at now.
        _stars.HidePale();
        _imgJob.Sprite = UIHeroJob.Icon("Job", row.Job, shown);
        _txtWork.Text = Work(hero);
        var fighter = Features.IsBuilt(Feature.Campaign) ? hero.HeroBattleEntity : null;
        _trick = fighter is null ? null : DataManager.Base.SkillShape.Get(fighter.SkillId);
        Surround(hero.HeroBattleEntity?.Faction, shown, row.Rarity);
        (_fighter.Active, _skill.Active) = (fighter is not null, fighter is not null);
        if (_trick is not null && Sprites.Find(_trick.Picture) is { } picture) (_imgTrick.Sprite, _imgTrick.Object.Rect.Size) = (picture, picture.Size * (TrickSize / MathF.Max(picture.Size.X, picture.Size.Y)));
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
        var (job, gives) = ($"<b>{Localisation.Get($"Name_Job/{row.Job}")}</b>", Localisation.Get("Hero/Grows", Localisation.Get($"Name_Stat/{skill.Type}"), Change(skill), Change(hero.HeroData.CalculateStat(skill.Type, row.MaxLevel, row.MaxStar))));
        var led = DataManager.Live.Local.Mode == GameMode.Normal ? SOConstruction.Instance?.All.FirstOrDefault(building => building.Entity.Hero == row.Id) : null;
        return led == null ? $"{job}\n{gives}" : $"{job}\n{Localisation.Get("Hero/Runs", BuildText.Name(led.Entity), gives)}";
    }

    /// <summary>"x1.05" is for those who compare; here a newcomer brings "+5%".</summary>
    static string Change(StatData skill) => skill.Show() is ['x', ..] ? $"{skill.Value - 100:+0;-0}%" : skill.Show();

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
