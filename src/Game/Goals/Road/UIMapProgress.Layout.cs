using Brindlemoor.Game;

partial class UIMapProgress
{
    [Template("Views/UIMapProgress")]
    static SceneObject Build()
    {
        var view = new UIMapProgress { Mask = MaskType.Black };
        var list = Ui.List(RoadParts.Village).Fill(12, 22, 12, 82).Keep(out view._upwards);
        view._upwards.Scroll.Content!.Object.With(Ui.Picture("MapVisual/Upwards").At(Align.UpperCenter));
        var land = new SceneObject("Land").Size(RoadParts.Land.X, RoadParts.Land.Y + RoadParts.Ledge).At(Align.UpperLeft).With(Ui.Picture("MapVisual/Across").At(Align.UpperLeft), RoadParts.Foot());
        var across = Ui.Box("Across", new Image { Color = Color.Clear }, new Mask(), new ScrollView { Content = land.Rect, Vertical = false, Horizontal = true },
            view._across = new ListView { Row = RoadParts.Stop }).With(land);
        var panel = Ui.Picture("Kit/Window", "Road").Keep(out view._panel).With(
            list, across,
            Ui.Head().Keep(out view._objTitle)
                .With(Ui.Term("Road/Title", 44).Fill(80, 8, 80, 4), Ui.IconButton("Kit/Close", view.Hide).At(Align.UpperRight, 10, 10)),
            Ui.Box("Block", new Image { Color = Color.Clear }).Keep(out view._mask));
        view._guiScaleAnimation = new GUIScaleAnimation { target = view._panel };
        // It is so high that it would cut the counters in half.
        return Kit.View(view, Ui.Box("Place", new WholeWindow { Fills = false }, new WhenWide(_ => view.Reshape())).With(panel.With(view._guiScaleAnimation))).With(new ViewCounters());
    }

    /// <summary>In a wide window the road runs across the land, from the left to the right.</summary>
    void Arrange()
    {
        var (isWide, place) = (WidePage.IsWide, _panel.Object.Parent!);
        // As near as the whole road has room, its end in the mist too.
        var high = RoadParts.Land.Y + RoadParts.Ledge + 104;
        var nearer = Math.Min(Math.Clamp(Screen.Window.Width / (RoadParts.Land.X + 84), 1.1f, 1.3f), (Screen.Window.Height - 60) / high);
        (_across.Object.Active, _upwards.Object.Active) = (isWide, !isWide);
        place.Transform.LocalScale = isWide ? new(nearer, nearer, 1) : Vector3.One;
        // Who moves on sees no title.
        var head = IsGoToNextMap ? 14 : 82;
        foreach (var road in new[] { _across, _upwards }) road.Object.Fill(12, 22, 12, head);
        if (isWide) _panel.Object.At(Align.MiddleCenter).Size(Math.Min(RoadParts.Land.X + 24, Screen.Window.Width / nearer - 60), high - 82 + head);
        else _panel.Fill(24, 36, 24, 94);
    }
}

/// <summary>How the villages stand along the road.</summary>
static class RoadParts
{
    /// <summary>A village's share of the upright land's picture, and where its road runs there.</summary>
    const float Width = 1008, Height = 420, Middle = 250, Sway = 140;
    internal const float CardLeft = 504;
    const float PictureWidth = 360, CardWidth = 486, CardRoom = CardWidth - 44;
    const float Tile = 132;
    /// <summary>The wide land's picture, a village's share of it, how far below its middle the road runs, and how far that swings up and down.</summary>
    public static readonly Vector2 Land = new(2500, 1180);
    const float StopWidth = 500, Lower = 110, Swing = 150;
    /// <summary>What is told of the villages stands on plain ground below the land, over whose lower edge that reaches a little.</summary>
    public const float Ledge = 250;
    const float Told = Ledge + 40, CardHeight = 266;

    public static readonly Template Village = new("UI/Road/Village", BuildVillage), Stop = new("UI/Road/Stop", BuildStop);
    public static readonly Template Building = new("UI/Road/Building", static () =>
    {
        var item = new UIConstructionItem();
        return Kit.Framed(Ui.Picture("ConstructionIcon/WoodCutter", "Icon").Keep(out item._consIcon), Tile).With(item).Room(Tile);
    });

    static SceneObject BuildVillage()
    {
        const int steps = 5;
        static Vector2 OnRoad(float step) => new(Sway * MathF.Cos(MathF.PI / 2 * step / steps), step * Height / 2 / steps);
        var row = new UIMapProgressItem();
        var prints = Ui.Box("Prints").With(Prints(steps, static i => OnRoad(i - steps + 0.5f)).Keep(out row._lowerFootPrints), Prints(steps, static i => OnRoad(i + 0.5f)).Keep(out row._upperFootPrints));
        var village = new SceneObject("Bend").Size(420, Height).With(
            Picture(row).Size(420, 315).At(Align.UpperCenter, 0, -14).With(Later(row)),
            Name(row).At(Align.LowerCenter, 0, 66), Here(row).At(Align.LowerCenter, 0, 22), Next(row).At(Align.LowerCenter, 0, 22));
        var lamp = Ui.Picture("MapVisual/Lamp").Keep(out row._lamp).Size(126, 133);
        row._bend = map =>
        {
            // The road swings now to the right, now to the left, around the village.
            var side = map % 2 == 0 ? 1 : -1;
            prints.At(Align.MiddleLeft, Middle).Transform.LocalScale = new(side, 1, 1);
            village.At(Align.MiddleLeft, Middle - side * 58 - 210);
            lamp.At(Align.MiddleLeft, Middle + side * 206 - 63, 30);
        };
        return new SceneObject("Village").Size(Width, Height).With(row).With(prints, village, lamp,
            Ui.Still("MapVisual/Outing0").Set<Image>(outing => row._outing = outing).Size(480, 320).At(Align.LowerLeft, CardLeft, -10),
            Description(row).At(Align.MiddleLeft, CardLeft));
    }

    /// <summary>The same at a bend of the wide land's road: the village behind it, and what is told of it before.</summary>
    static SceneObject BuildStop()
    {
        const int steps = 6;
        static Vector2 OnRoad(float step) => new(step * StopWidth / 2 / steps, Swing * MathF.Cos(MathF.PI / 2 * step / steps));
        var row = new UIMapProgressItem { _isAcross = true };
        var prints = Ui.Box("Prints").With(
            Prints(steps, static i => OnRoad(i - steps + 0.5f)).Keep(out row._lowerFootPrints), Prints(steps, static i => OnRoad(i + 0.5f)).Keep(out row._upperFootPrints));
        var picture = Picture(row);
        // The fire of the village where the player is warms its corner of the land.
        var light = Ui.Picture("Effect/Glow", "Light").Set<Image>(light => (row._light, light.TakesTaps) = (light, false)).Size(980, 730).At(Align.MiddleCenter, 4, 240);
        var guide = Vignette.Villager("7", "Wave", 1.1f, 0);
        var bend = new SceneObject("Bend").Size(0, 0).With(
            light, picture, Ui.Picture("MapVisual/Lamp").Keep(out row._lamp).Size(180, 190),
            Name(row).Size(350, 72).At(Align.MiddleCenter, 0, -12), Here(row).At(Align.MiddleCenter, 0, -74).With(guide),
            Next(row).Keep(out SceneObject next).With(Tail("Goal")));
        row._bend = map =>
        {
            var side = map % 2 == 0 ? -1 : 1;
            next.At(Align.MiddleCenter, 0, 190);
            // Where the road comes from below, the next village's woods would hide the lamp.
            row._lamp.Object.At(Align.MiddleCenter, side < 0 ? 222 : -222, side < 0 ? 74 : 32);
            guide.At(Align.LowerCenter, side * 180, 10);
            // The first village would stand half outside.
            (picture.Rect.Anchor, picture.Rect.Pivot, picture.Rect.AnchoredPosition) = (new(0.5f), new(0.5f, 0), new(map == 0 ? 50 : 4, 14));
            bend.At(Align.MiddleCenter, 0, side * Swing - Lower);
            prints.At(Align.MiddleCenter, 0, -Lower).Transform.LocalScale = new(1, side, 1);
        };
        return new SceneObject("Village").Size(StopWidth, Land.Y + Ledge).With(row).With(
            new SceneObject("OnLand").Size(StopWidth, Land.Y).With(prints, bend).At(Align.UpperCenter),
            new SceneObject("Told").Size(StopWidth, Told).With(Description(row).At(Align.MiddleCenter), LaterCard(row).At(Align.MiddleCenter)).At(Align.LowerCenter));
    }

    /// <summary>The plain ground below the land.</summary>
    public static SceneObject Foot() => Ui.Box("Foot", new Image { Color = Ui.Ink, TakesTaps = false }).Stretch(Align.LowerCenter, Told)
        .With(Ui.Box("Ground", new Image { Color = Color.Hex("#4A5594"), TakesTaps = false }).Fill(0, 0, 0, 6));

    static SceneObject Picture(UIMapProgressItem row) =>
        Ui.Picture("MapVisual/Hidden", "Picture").Keep(out row._mapVisual).With(row._mapVisualMotion = new ScaleMotion { enable = false, start = new(0.9f, 0.9f, 1), duration = 0.2f, count = 2 });

    /// <summary>Where the road goes on after its last village: so high that it isn't cut in half while that one is looked at.</summary>
    static SceneObject Later(UIMapProgressItem row) =>
        Ui.Term("Road/Beyond", 30).Set<Label>(static text => text.Wrap = true).Size(300, 76).At(Align.LowerCenter, 0, -66).Keep(out row._mapIcon_ComingSoon);

    /// <summary>The same on a card: somebody is awake there.</summary>
    static SceneObject LaterCard(UIMapProgressItem row) => Vignette.Heading(CardWidth, CardHeight,
        PanelParts.Icon("Construction/Generator/Lv1", 122).Set<Image>(static house => (house.Color, house.TakesTaps) = (Color.Hex("#6C7CC4"), false))
            .At(Align.LowerCenter, 0, -6),
        Kit.Glow("#FFCE80", 62, 62).At(Align.LowerCenter, 11, 8),
        Ui.Term("Road/Beyond", 40).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -12).Size(CardRoom, 46),
        Ui.Text("", 28).Set<Label>(text => (text.Wrap, text.MinSize, row._txtToDo) = (true, 22, text)).At(Align.UpperCenter, 0, -58).Size(CardRoom, 72)).Keep(out row._mapIcon_ComingSoon);

    static SceneObject Name(UIMapProgressItem row) =>
        Ui.Picture("Kit/Label", "Name").Size(PictureWidth - 50, 60).Keep(out row._objTitle).With(
            Ui.Row(10, Ui.Picture("Sign/Lock").Size(36, 36).Keep(out row._mapIcon_NotUnlocked), Ui.Text("", row._isAcross ? 42 : 36).Keep(out row._mapTitle)).At(Align.MiddleCenter, 0, 2));

    static SceneObject Here(UIMapProgressItem row) => Flag("Green", "Here").Keep(out row._objHere);

    /// <summary>Where all the player's work leads.</summary>
    static SceneObject Next(UIMapProgressItem row) => Flag("Orange", "Next").Keep(out row._objNext);

    static SceneObject Flag(string color, string says) =>
        Ui.Picture("Kit/Badge_" + color, says).Size(PictureWidth - 130, 52).With(Ui.Term("Road/" + says, 28).Set<Label>(static text => text.MinSize = 18).Fill(18, 4, 18, 4));

    /// <summary>Points from a flag down to its village.</summary>
    static SceneObject Tail(string kind) => Ui.Still("Kit/Tail_" + kind, "Points").At(Align.LowerCenter, 0, -28);

    static SceneObject Description(UIMapProgressItem row) =>
        Ui.Picture("Kit/Panel", "Description").Size(CardWidth, CardHeight)
            .With(new ColumnLayout { Spacing = 8, Align = Align.MiddleCenter, Padding = new(22, 10, 22, 10) },
                new SizeFitter { Height = row._isAcross ? Fit.Free : Fit.Preferred })
            .Keep(out row._objDescription).With(
                Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Room(CardRoom, 88).Keep(out row._txtNewFeatureDesc)
                    .Keep(out row._objNewFeatures),
                Items(row), Way(row),
                (row._isAcross ? Friends(row) : Ui.Row(12, Star(48), Ui.Term("Road/Past", 36, ink: true).Set<Label>(static text => text.Color = PanelParts.Better))).Keep(out row._objPast));

    static SceneObject Star(float size) => PanelParts.Icon("Sign/Star", size).Set<Image>(static star => star.Color = Color.Hex("#F5A623"));

    /// <summary>Whom the player has left behind still waves to him.</summary>
    static SceneObject Friends(UIMapProgressItem row) => Vignette.Outside("Work", CardRoom, CardHeight - 20,
        Vignette.Villager("7", "Wave", -0.95f, -130).Keep(out row._friends[0]), Vignette.Villager("7", "Wave", 0.95f, 0).Keep(out row._friends[1]),
        Vignette.Villager("7", "Wave", 0.95f, 130).Keep(out row._friends[2]),
        PanelParts.Mark(Ui.Row(8, Star(34), Ui.Term("Road/Past", 28))).At(Align.LowerCenter, 0, 12)).With(new LayoutElement { PreferredWidth = CardRoom, MinHeight = 150, FlexibleHeight = 1 });

    /// <summary>Heroes, buildings and the first of the gifts in one line, and how many more there are. Below it the first two are counted.</summary>
    static SceneObject Items(UIMapProgressItem row)
    {
        const float near = 0.76f, far = 0.54f, words = 32;
        var items = Ui.Row(24, Gifts(out row._heroes), Ui.Row(12).Keep(out row._constructions), Gifts(out row._startMapRw),
            Ui.Text("", 50, ink: true).Keep(out row._txtMore));
        items.Transform.LocalScale = new Vector3(row._isAcross ? far : near);
        return new SceneObject("Gifts").Room(CardRoom, row._isAcross ? 102 : 140).Keep(out row._objNewItems).With(items.At(Align.MiddleCenter, 0, words / 2),
            Ui.Text("", 28, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (22, PanelParts.Soft)).Keep(out row._txtNew)
                .At(Align.LowerCenter, 0, row._isAcross ? 0 : 4).Size(CardRoom, words));
    }

    /// <summary>What still has to be done here before the player can go on.</summary>
    static SceneObject Way(UIMapProgressItem row)
    {
        // In the wide land there is no room for more than the bar.
        var way = new SceneObject("Way").Room(CardRoom, row._isAcross ? 44 : 146).Keep(out row._objWay).With(
            Ui.Bar("Green", CardRoom).Keep(out row._way).At(Align.UpperCenter).With(Ui.Text("", 32).Set<Label>(static done => done.MinSize = 20).Keep(out row._txtProcess).Fill(8, 2, 8, 2)));
        return row._isAcross ? way : way.With(Ui.Button("Green", "Road/Tasks", static () => GameScene.Instance?.Show<UIMissionNormal>(), 330).Named("ToTasks").At(Align.LowerCenter));
    }

    static SceneObject Gifts(out UIReward row) => LootRow.Build(out row).At(Align.MiddleLeft);

    /// <summary>Left, right, left along the road, in the order in which they are made.</summary>
    static SceneObject Prints(int count, Func<float, Vector2> way)
    {
        const float aside = 13;
        var prints = new SceneObject("Footprints").Size(0, 0).At(Align.MiddleCenter);
        for (var i = 0; i < count; i++)
        {
            var ahead = Vector2.Normalize(way(i + 0.1f) - way(i - 0.1f));
            var at = way(i) + new Vector2(ahead.Y, -ahead.X) * (i % 2 == 0 ? -aside : aside);
            prints.With(Ui.Still("MapVisual/Print").Size(21, 42).At(Align.MiddleCenter, at.X, at.Y)
                .Set<SceneObject>(print => print.Transform.LocalAngle = MathF.Atan2(-ahead.X, ahead.Y) * 180 / MathF.PI));
        }
        return prints;
    }
}
