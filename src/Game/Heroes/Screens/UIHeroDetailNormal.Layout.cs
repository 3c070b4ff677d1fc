/*
 * Builds the page of one hero and the sheet that tells about him, along with the helpers that
 * place and slide such sheets. The page's Build sets up the stage, the name, the ways to outfits
 * and gear and the counters, and Arrange then places them for an upright or a wide window. Arrange
 * depends on whether the hero himself is told about, which it reads from the ways being active, so
 * ShowView switches them before it calls Arrange. The sheet is a view of its own, whose rows come
 * from small builders that hand their labels and icons to components through out parameters.
 */
using Brindlemoor.Game;

partial class UIHeroDetailNormal
{
    /// <summary>How near his place is, and how much further down it reaches than on his poster: below the sheet.</summary>
    const float NearWide = 1.12f;
    internal const float Near = 1.1f;
    /// <summary>A higher window sees more of the sky: his place is larger there, or it would end below the upper edge.</summary>
    internal static float Nearness => WidePage.IsWide ? MathF.Max(NearWide, Screen.Window.Height / WidePage.Scale / (RevealSet.PlaceMiddle + RevealSet.PlaceHigh / 2)) : Near;
    /// <summary>How much of a wide window is told about him, and of a page that shows other things than him.</summary>
    internal const float Told = 980, Others = 1100;
    const float Beside = 184;
    /// <summary>How far below the upper edge he stands in the cabin: all of him is above his name.</summary>
    internal const float Indoors = 930;
    /// <summary>
    /// Described once and shared by the pages built here. Nothing plays when a page opens, since
    /// PlaysAtOnce is false; ShowChange sets it off when he has put something on.
    /// </summary>
    static readonly Emitter Rise = new()
    {
        Pictures = ["Effect/Star", "Effect/Spark"], Burst = 16, Life = new(0.6f, 1.1f), Area = new(560, 260), Direction = new(70, 110), Speed = new(450, 1050), Pull = new(0, -500),
        Size = new(44, 110), Spin = new(-180, 180), Colors = new((0, Color.White), (0.7f, Color.White), (1, Color.Clear)), Most = 90,
    };

    [Template("Views/UIHeroDetailNormal")]
    static SceneObject Build()
    {
        var view = new UIHeroDetailNormal();
        // Made before the tree, because the expression below both adds them to objects and fills
        // their fields.
        var (figure, name, desc, colours, shift, folk, role, skins, gear) = (new UISkinHero(), new UIHeroName(), new UIHeroDesc(), new UIHeroDetailBackGround(),
            new UIShiftHero(), new UIHeroBattleFaction(), new UIHeroBattleRole(), new UIHeroDetailSkinBtn(), new UIHeroDetailGearBtn());
        var (rarity, team) = (new UIHeroRarity(), new UIHeroInTeam());
        (view._figure, view._ground) = (figure, colours);
        // The order counts: place, figure, sparks, each before the last. All three hang on Feet,
        // so moving Feet takes them along, while scaling Place leaves the figure's size alone.
        var stage = Ui.Box("Stage").With(
            RevealSet.Point("Feet").Keep(out view._feet).With(
                RevealSet.Point("Place").Keep(out view._place).With(Place(colours, -1), Place(colours, 0), Place(colours, 1),
                    RevealSet.Point("Snow").Keep(out colours._snow).With(Hollow(0, -470, 2600, 640))),
                UIHero.Build(out figure._figure, UISkinHero.Largest).With(figure, new Blinking()).At(Align.MiddleCenter),
                // Before him, where it is seen.
                RevealSet.Point("Rise").With(new ParticleGraphic { Emitter = Rise, PlaysAtOnce = false, IsRealTime = true }).Keep(out figure._rise)),
            Ui.Picture("Kit/Speech", "Says").Size(760, 104).Keep(out view._says).With(desc).With(
                Ui.Text("", 35, ink: true).Keep(out desc._text).Set<Label>(static says => (says.Wrap, says.MinSize) = (true, 26)).Fill(28, 12, 28, 12),
                Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 40, -22)),
            RevealSet.Point("Who").Keep(out view._who).With(
                Ui.Picture("Kit/Plate_Common", "Plate").Size(882, 225).Keep(out colours._plate).Set<Image>(static plate => plate.TakesTaps = false).At(Align.MiddleCenter).With(
                    Ui.Text("", 76).With(name).Keep(out name._text).At(Align.MiddleCenter).Size(580, 110).Set<Label>(static text => text.MinSize = 36)),
                new SceneObject("Team").Size(10, 10).With(team)
                    .With(Ui.Still("Kit/Counter", "Join").Set<Image>(plate => team._plate = plate).With(new Button { Clicked = team.Join, Feedback = Feedback.Scale })
                        .With(Ui.Text("", 34).Keep(out team._text).Set<Label>(static text => text.MinSize = 22).Fill(16, 3, 16, 5)).At(Align.MiddleCenter))
                    .At(Align.MiddleCenter, 0, 88),
                Ui.Row(20, Ui.Picture("Kit/Counter", "Rarity").Size(150, 68).With(rarity, new LayoutElement { PreferredWidth = 150, PreferredHeight = 68 })
                    .With(Ui.Text("", 34).Keep(out rarity._text).Fill(14, 4, 14, 4)),
                    folk.BuildNamed(264), role.BuildNamed(236)).Keep(out view._kind).At(Align.MiddleCenter, 0, -114),
                Arrow("Kit/Arrow_Left", shift.OnClick_ShiftLeft, out var left),
                Arrow("Kit/Arrow_Right", shift.OnClick_ShiftRight, out var right)),
            RevealSet.Point("Ways").Keep(out view._ways).With(
                Ui.Button("Purple", "Hero/Outfits", skins.OnClickSkin, Beside).Named("Outfits").With(skins).With(Kit.Badge().Keep(out skins._new)),
                Ui.Button("Blue", Ui.Text("", 38).Set<Label>(static title => title.MinSize = 22).Keep(out gear._title), gear.OnClickGear, Beside).Named("Gear").With(gear)
                    .With(Ui.Still("Sign/Lock").Keep(out gear._sign)).Badged(Badges.Gear).Keep(out gear._dot)));
        // Left comes first, because PutAside sends the first entry to the left. The view and the
        // shifting component share one array.
        view._arrows = shift.arrays = [left, right];
        // Arrange is called from here for the window's shape, and from InitHero and ShowView when
        // the hero or the view beside him changes while the window stays as it is.
        return Kit.View(view, WidePage.Build(_ => view.Arrange(), Ui.Box("Ground", colours, new Image { Color = Color.Hex("#1B2560") }), stage,
            UIHeroJar.Build().Keep(out view._jar), HeroCounters.Build().Keep(out view._counters), Ui.IconButton("Kit/Close", view.Leave).Keep(out view._btnClose)))
            .With(shift, new ViewCounters { _types = [FixType.Gem, FixType.RedStar, FixType.YellowStar, FixType.HeroFragment] });
    }

    /// <summary>He is as large as there is room for, with his name above what is told about him; who looks at other things than him steps back.</summary>
    void Arrange()
    {
        // The size is that of the stage, in which Feet lies. IsTold is read once, so all the
        // places below agree with each other.
        var (page, isTold) = (_feet.Parent!.Rect.Size, IsTold);
        // His gear has the places beside his name and his head.
        PutAside(_arrows, isTold ? 506 : 478, isTold ? 0 : WidePage.IsWide ? 504 : 462);
        _ground.Go(isIndoors: !isTold);
        // The upper edge of the place lies PlaceMiddle + PlaceHigh / 2 above its point, and
        // Nearness divides the window's height by that sum. Were the sum 1000, a wide window 1200
        // high would get 1.2, and one 1000 high would keep 1.12.
        _place.Transform.LocalScale = new Vector3(Nearness);
        _jar.Active = isTold;
        // In an upright window his clothes lie there.
        _kind.Active = isTold || WidePage.IsWide;
        // Upright, each part hangs from the upper edge at a fixed distance, so a higher window
        // only gains room below. The wide places after this branch are measured from several
        // edges.
        if (!WidePage.IsWide)
        {
            // What is told about him is higher when a star is due.
            _feet.At(Align.UpperCenter, 0, isTold ? -914 : -Indoors);
            _figure.Fit(isTold ? 7.2f : 4.6f, isTold ? 650 : 610, isTold ? 1050 : 620, isTold);
            _who.At(Align.UpperCenter, 0, isTold ? -1068 : -1064).Transform.LocalScale = new Vector3(0.94f);
            _says.At(Align.UpperCenter, 0, -150);
            _btnClose.At(Align.UpperRight, -28, -150);
            _counters.At(Align.UpperCenter, 0, -20);
            _jar.At(Align.UpperRight, -149, -780);
            _ways.At(Align.UpperCenter, 0, -900);
            // The wide branch leaves 0.88 here, so a window that turns upright has to set the
            // scale back.
            _ways.Transform.LocalScale = Vector3.One;
            PutAside(_ways.Children, 430);
            return;
        }
        // The margin is what the page has beyond WidePage.Width, on one side: a page 200 wider
        // gives 100. All wide places add it, which keeps the parts together in the middle.
        var (margin, told) = ((page.X - WidePage.Width) / 2, isTold ? Told : Others);
        // The strip left for him is WidePage.Width - told wide, and half of it is his middle. With
        // outfits or gear open, 1100 instead of 980 is taken, so he moves 60 to the left.
        var half = (WidePage.Width - told) / 2;
        // The place is counted from the lower edge, so page.Y - Indoors keeps his feet 930 below
        // the upper one: on a page 1000 high they stand at 70.
        _feet.At(Align.LowerLeft, margin + half, isTold ? 50 : page.Y - Indoors);
        // The third number is the whole strip, 2 * half, less 30.
        _figure.Fit(isTold ? 9.5f : 5.1f, isTold ? 950 : 690, 2 * half - 30, isTold);
        // While he is told about, his name is centred over the told part, 490 in from the margin.
        // Otherwise it goes to the middle of his own strip.
        if (isTold) _who.At(Align.MiddleRight, -margin - told / 2, 375);
        else _who.At(Align.UpperLeft, margin + half, -1050);
        // Both branches set this scale, as the same object serves both shapes. It shrinks
        // distances inside too: arrows put 506 aside stand about 435 from the middle.
        _who.Transform.LocalScale = new Vector3(0.86f);
        _says.At(Align.LowerLeft, margin + half - 380, isTold ? 1023 : page.Y - 214);
        _btnClose.At(Align.UpperRight, -28, -20);
        _counters.At(Align.UpperRight, -margin - 130, -20);
        // Below the button that takes it.
        _jar.At(Align.LowerRight, -margin - 170, 90);
        // On the upper edge of what is told, to both sides of his folk and role.
        _ways.At(Align.MiddleRight, -margin - told / 2, 279).Transform.LocalScale = new Vector3(0.88f);
        // The parent's 0.88 applies to this as well, so the buttons end up about 401 to each side.
        PutAside(_ways.Children, 456);
    }

    /// <summary>
    /// The first goes to the left and whatever follows to the right, so it is meant for exactly
    /// two, in that order. A third would land on the second.
    /// </summary>
    static void PutAside(IEnumerable<SceneObject> both, float aside, float up = 0)
    {
        foreach (var (place, one) in both.Index()) one.At(Align.MiddleCenter, place == 0 ? -aside : aside, up);
    }

    /// <summary>To both sides it goes on as in a mirror, a little over its edge, so that no line shows there.</summary>
    static SceneObject Place(UIHeroDetailBackGround colours, int side)
    {
        // The picture is PlaceDeeper higher than on the poster and its middle is half of that
        // lower, so the upper edge stays where it was and all of the addition reaches down. The
        // neighbours are moved by 4 less than the width and so overlap the middle one.
        var place = Ui.Still("Poster/Home", "Place").Size(RevealSet.PlaceWide, RevealSet.PlaceHigh + RevealSet.PlaceDeeper).Set<Image>(colours._places.Add)
            .At(Align.MiddleCenter, side * (RevealSet.PlaceWide - 4), RevealSet.PlaceMiddle - RevealSet.PlaceDeeper / 2);
        // Turned over, the neighbours meet the middle picture with the same edge it ends with, so
        // the drawing runs on.
        place.Transform.LocalScale = new(side == 0 ? 1 : -1, 1, 1);
        return place;
    }

    /// <summary>The ground before him is no empty sheet.</summary>
    static SceneObject Hollow(float x, float y, float wide, float high) =>
        Ui.Still("Effect/Glow", "Hollow").Set<Image>(static shade => shade.Color = Color.Hex("#5B7FC070")).Size(wide, high).At(Align.MiddleCenter, x, y);

    /// <summary>
    /// The clear image gives the button 110 by 150 to be tapped, more than the 86 by 116 that is
    /// seen. The name is the sprite without its first four characters: Kit/Arrow_Left becomes
    /// Arrow_Left.
    /// </summary>
    static SceneObject Arrow(string sprite, Action clicked, out SceneObject arrow) =>
        arrow = new SceneObject(sprite[4..]).Size(110, 150).With(new Image { Color = Color.Clear }, new Button { Clicked = clicked })
            .With(Ui.Still("Kit/Counter").Size(86, 116).At(Align.MiddleCenter), Ui.Picture(sprite).At(Align.MiddleCenter));
}

partial class UIHeroInfoDetailItemNormal
{
    /// <summary>
    /// Width is the sheet's 1060 less 32 on both sides. Words is where text begins: the icon starts
    /// at 20, is 104 wide and has 24 of air after it. A change to HeroSheet or to Icon has to be
    /// followed here.
    /// </summary>
    const float Width = 996, Line = 132, Icon = 104, Words = 148, Open = 330;

    [Template("Views/UIHeroInfoDetailItemNormal")]
    static SceneObject Build()
    {
        var view = new UIHeroInfoDetailItemNormal();
        // The rows stand from top to bottom in this order. Progress also hands out the spent
        // counter, which the next line needs.
        var sheet = HeroSheet.Build(Progress(out var spent), Use(), UIBonusSkinHeroDetail.Build(), UIHeroUpgradeRenderer.Build());
        // The counter sits in the first row, but the component that uses it is made by a later
        // one, so they can be joined only when the sheet is whole. The search includes inactive
        // objects; if it found none, this line would throw.
        sheet.GetInChildren<UILevelUpHero>(true)!._spent = spent;
        return Kit.View(view, WidePage.Build(isWide =>
        {
            var (page, told) = (sheet.Parent!.Parent!.Rect.Size, UIHeroDetailNormal.Told);
            // In a wide window the box is 980 broad and ends at the margin. Its top is 215 above
            // the middle of the page: at a height of 1000 it begins 285 below the upper edge.
            // Upright it fills the page.
            sheet.Parent.Fill(isWide ? (page.X + WidePage.Width) / 2 - told : 0, 0, isWide ? (page.X - WidePage.Width) / 2 : 0, isWide ? page.Y / 2 - 215 : 0);
            // At 0.9 the sheet's 1060 become 954, which fits into the 980 of its box. Upright it
            // keeps its full size and lies 16 above the lower edge.
            sheet.At(isWide ? Align.UpperCenter : Align.LowerCenter, 0, isWide ? 0 : 16).Transform.LocalScale = new Vector3(isWide ? 0.9f : 1);
        }, Ui.Box("Told").With(sheet)));
    }

    static SceneObject Progress(out LevelGain spent)
    {
        var (level, star) = (new UIHeroInfoLevel(), new UIHeroInfoStar());
        // The stars have no surface of their own to tap, so a clear image and a button are laid on
        // their row for the hint.
        return Row(88).With(Ui.Still("Kit/Counter", "Sky").Fill(), UIHeroStars.Build(out star._stars, 68)
            .With(star, new Image { Color = Color.Clear }, new Button(), new HeroHint { _tell = UIHeroStars.Explain }).At(Align.MiddleLeft, 24, 2),
            Ui.Text("", 48).With(level).Keep(out level._text).Set<Label>(static text => (text.MinSize, text.Align) = (28, TextAlign.End)).At(Align.MiddleRight, -30).Size(540, 64),
            // Between his stars and his level nothing else comes up.
            LevelGain.Build(out spent, 0, "Kit/Badge").At(Align.MiddleLeft, 444, 2)
                .With(Ui.Still($"Material/{MaterialType.YellowStar}").Size(68, 68).At(Align.MiddleLeft, -44)));
    }

    /// <summary>What he is good for at home and in fights. How it comes about lies behind it.</summary>
    static SceneObject Use()
    {
        // The fold is made first because two of the lines tie their taps to it: Fight opens it,
        // and Numbers closes it.
        var (fold, shade) = (new UIHeroFold(), new UIHeroShade());
        SceneObject[] lines = [Village(), Gift(), Fight(fold), Numbers(fold)];
        // Each line has to be a picture at its root, for the shade collects those four images.
        foreach (var line in lines) line.Set<Image>(shade._grounds.Add);
        // The first three lines form the front of the fold. The fourth stays outside of them, as
        // it is the back, so both can be switched apart from each other.
        return Ui.Column(16, Ui.Column(16, lines[..3]).Named("Use").Keep(out fold._front), lines[3]).With(fold, shade);
    }

    static SceneObject Village()
    {
        // Job and hint exist before the tree because the icon carries them as components, with a
        // button of its own: a tap on it is separate from the rest of the line.
        var stat = new UIHeroManagerStat { _job = new UIHeroJob { _hint = new HeroJobHint() } };
        return Ui.Picture("Kit/Well", "Village").With(Room(Line)).With(stat).With(
            Ui.Picture("Job/Miner", "Job").Size(Icon, Icon).Set<Image>(static icon => icon.KeepsAspect = true).With(stat._job, new Button(), stat._job._hint)
                .Keep(out stat._job._icon).At(Align.MiddleLeft, 20),
            Ui.Text("", 56, ink: true).Keep(out stat.txtBonusTitle).At(Align.MiddleLeft, Words, 22).Size(560, 66).Set<Label>(static text => text.MinSize = 28),
            Ui.Text("", 36, ink: true).Keep(out stat._txtWhere).At(Align.MiddleLeft, Words, -32).Size(560, 48).Set<Label>(static text => text.MinSize = 26),
            Ui.Text("", 60).Keep(out stat.txtBonusValue).At(Align.MiddleRight, -30).Size(260, 90).Set<Label>(static text => text.MinSize = 30),
            LevelGain.Build(out stat._gain, 14).At(Align.UpperRight, -14, -10));
    }

    static SceneObject Gift()
    {
        var gift = new UIHeroPassiveGift();
        // The whole line takes the tap and tells about the gift; the lock hangs on the icon and
        // moves with it.
        return Ui.Picture("Kit/Well", "Gift").With(Room(Line)).With(gift, new Button(), new HeroHint { _tell = gift.Explain }).With(
            Ui.Picture("Job/Miner", "Icon").Size(Icon, Icon).Keep(out gift._icon).At(Align.MiddleLeft, 20)
                .With(Ui.Still("Kit/Badge_Blue", "Lock").Size(56, 56).Keep(out gift._lock).With(Ui.Still("Sign/Lock").Fill(10, 11, 10, 9)).At(Align.LowerRight, 10, -8)),
            Ui.Text("", 46, ink: true).Keep(out gift._txtName).At(Align.MiddleLeft, Words, 22).Size(560, 60).Set<Label>(static text => text.MinSize = 24),
            Ui.Text("", 36, ink: true).Keep(out gift._txtWhat).At(Align.MiddleLeft, Words, -32).Size(640, 48).Set<Label>(static text => text.MinSize = 26),
            Ui.Text("", 48).Keep(out gift._txtLevel).At(Align.MiddleRight, -30).Size(160, 90).Set<Label>(static text => text.MinSize = 30));
    }

    static SceneObject Fight(UIHeroFold fold)
    {
        // Two renderers show the same skill: this short one has just an icon and one text, while
        // the one in Numbers also has labels for name and level.
        var (power, skill) = (new UIHeroPower(), new UIHeroSkillRenderer { _isShort = true });
        // The icon lets taps through, so that a tap on it also reaches the line's button and opens
        // the fold.
        return Ui.Picture("Kit/Well", "Fight").With(Room(Line)).With(new UIHeroAttributes(), skill, new Button { Clicked = fold.Open }).With(
            Ui.Picture("BattleIconSkill/0").Size(Icon, Icon).Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false)).Keep(out skill._icon).At(Align.MiddleLeft, 20),
            Ui.Text("", 56, ink: true).Keep(out skill._says).At(Align.MiddleLeft, Words, 22).Size(690, 66).Set<Label>(static text => text.MinSize = 28),
            Ui.Text("", 36, ink: true).With(power).Keep(out power._text).At(Align.MiddleLeft, Words, -32).Size(690, 48).Set<Label>(static text => text.MinSize = 26),
            Ui.Still("Kit/Info").Size(76, 76).At(Align.MiddleRight, -26),
            LevelGain.Build(out power._gain, 124));
    }

    /// <summary>What makes up his strength, in the place of the lines before it.</summary>
    static SceneObject Numbers(UIHeroFold fold)
    {
        var (stats, troop, skill) = (new UIPhysicalStatHeroDetail(), new UIHeroTroopRenderer(), new UIHeroSkillRenderer());
        var (damage, health) = (Stat(StatType.ATK, out var atk), Stat(StatType.HP, out var hp));
        // Attack stands before health here and in the row below; both lists have to keep the same
        // order.
        stats._stats = [atk, hp];
        // The whole back closes the fold, but the skill and the followers have buttons of their
        // own, so a tap on them explains instead.
        return Ui.Picture("Kit/Well", "Numbers").With(Room(Open)).With(new Button { Clicked = fold.Close }).Keep(out fold._back).With(
            new SceneObject("Skill").Size(Width - 140, 190).With(skill, new HeroHint { _tell = skill.Explain }, new Image { Color = Color.Clear }, new Button()).With(
                Ui.Picture("BattleIconSkill/0").Size(Icon, Icon).Set<Image>(static image => image.KeepsAspect = true).Keep(out skill._icon).At(Align.UpperLeft, 0, -8),
                Ui.Row(16, Ui.Text("", 48, ink: true).Set<Label>(name => skill._name = name), Ui.Text("", 36, ink: true).Set<Label>(level => skill._level = level)).At(Align.UpperLeft, Words - 20, -4),
                Ui.Text("", 38, ink: true).Keep(out skill._says).Set<Label>(static says => (says.Wrap, says.MinSize, says.Align) = (true, 28, TextAlign.Left))
                    .Fill(Words - 20, 20, UISkillSketch.Width, 64),
                UISkillSketch.Build().At(Align.UpperRight, 0, -20)).At(Align.UpperLeft, 20, -10),
            Ui.IconButton("Kit/Back", fold.Close).Size(76, 76).Named("Less").At(Align.UpperRight, -26, -24),
            Ui.Row(0, damage, health).With(stats).At(Align.LowerLeft, 24, 18), Followers(troop).At(Align.LowerRight, -16, 18));
    }

    internal static SceneObject Stat(StatType type, out UIStat stat)
    {
        // The local name is needed because lambdas cannot capture an out parameter. The icon's
        // folder here is the one its first picture is taken from below.
        var made = stat = new UIStat { _rsIcon = "HeroStat" };
        var row = new SceneObject($"{type}").Size(300, 100).Room().With(made).With(
            Ui.Picture($"HeroStat/{type}").Size(84, 84).Set<Image>(icon => made._imgIcon = icon).At(Align.MiddleLeft),
            Ui.Text("", 32, ink: true).Set<Label>(text => (made._txtTitle, text.MinSize) = (text, 26)).At(Align.MiddleLeft, 98, 25).Size(200, 42),
            Ui.Text("", 42, ink: true).Set<Label>(text => (made._txtCurrentValue, text.MinSize) = (text, 24)).At(Align.MiddleLeft, 98, -16).Size(200, 56),
            Ui.Text("", 42, ink: true).Set<Label>(text => (made._txtGain, text.MinSize) = (text, 24)).At(Align.MiddleLeft, 222, -16).Size(110, 56));
        // Comes last, when the icon and the labels are already in their fields. Zero stands there
        // until real numbers are set.
        made.Set(new StatData(type, 0));
        return row;
    }

    /// <summary>Like a number of his, but a tap tells who they are.</summary>
    static SceneObject Followers(UIHeroTroopRenderer troop) => new SceneObject("Troop").Size(360, 100)
        .With(troop, new HeroHint { _tell = troop.Explain }, new Image { Color = Color.Clear }, new Button()).With(
        Ui.Picture("TroopFace/10001").Size(84, 84).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out troop._icon).At(Align.MiddleLeft),
        Ui.Text("", 38, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (26, TextAlign.Start)).Keep(out troop._count).Fill(98, 0, 0, 0));

    /// <summary>
    /// The size is given twice: once for the object itself and once as a wish to the column that
    /// stacks it.
    /// </summary>
    static SceneObject Row(float height) => new SceneObject("Row").Size(Width, height).With(Room(height));
    /// <summary>
    /// Makes a new element at each call, so no two lines share one.
    /// </summary>
    static LayoutElement Room(float height) => new() { PreferredWidth = Width, PreferredHeight = height };
}

/// <summary>The hero, and what is told about him: below him, or beside him in a wide window.</summary>
static class HeroHalves
{
    /// <param name="raised">So far above the lower edge of a wide window it is told.</param>
    public static SceneObject Build(SceneObject[] seen, SceneObject[] told, float raised = 190)
    {
        // What is seen comes first, so the position alone tells the two kinds apart below. Sheets
        // get a box around them, which is stretched while the sheet keeps its own size.
        SceneObject[] halves = [.. seen, .. told.Select(static sheet => Ui.Box("Told").With(sheet))];
        return WidePage.Build(isWide =>
        {
            foreach (var (place, part) in halves.Index())
            {
                // Zero when upright, so that both kinds fill the whole page and the sheet lies
                // over the hero.
                var half = isWide ? part.Parent!.Rect.Size.X / 2 : 0;
                // They keep together in the widest.
                var margin = isWide ? half - WidePage.Width / 2 : 0;
                // The hero gets the left half and the sheet the right one, each less the margin on
                // its outer side. On a page 200 wider than WidePage.Width, that margin is 100.
                if (place < seen.Length) part.Fill(margin, 0, half, 0);
                else part.Fill(half, isWide ? raised : 0, margin, 0);
            }
        }, halves);
    }
}

/// <summary>The paper below a hero, which slides in from the lower edge.</summary>
static class HeroSheet
{
    /// <summary>
    /// The width is fixed, but the height of 400 holds just until the fitter sets it from the rows.
    /// Place it before it is enabled, as SlideUp takes the place it finds then for its home.
    /// </summary>
    public static SceneObject Build(params SceneObject[] rows) => Ui.Picture("Kit/Panel", "Sheet")
        .With(new ColumnLayout { Spacing = 16, Padding = new Edges(32, 28), Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred }, new SlideUp()).With(rows)
        .Size(1060, 400).At(Align.LowerCenter, 0, 16);
}

/// <summary>Comes up from below the screen.</summary>
public sealed class SlideUp : MonoEntity
{
    const float Seconds = 0.3f, Way = 700;
    Vector2 _home;
    Tween? _slide;

    /// <summary>
    /// Wherever the object lies now becomes its home. With a home at 16 it starts at -684 and is
    /// back after 0.3 seconds, in real time, so a paused game does not hold it up.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        _home = Object.Rect.AnchoredPosition;
        Object.Rect.AnchoredPosition = _home - new Vector2(0, Way);
        _slide = Object.Rect.TweenAnchored(_home, Seconds).SetEase(Ease.OutCubic).SetRealTime();
    }

    /// <summary>
    /// A slide cut short has to end at home. Otherwise the next opening would take the place
    /// halfway for the home, and the sheet would sink lower each time.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Nothing to do when no slide was started or it has run to its end, since the object is
        // then at home.
        if (_slide is not { IsRunning: true }) return;
        _slide.Kill();
        Object.Rect.AnchoredPosition = _home;
    }
}
