using Brindlemoor.Game;

partial class UIMapProgress
{
    static readonly Color Snow = Color.Hex("#C4DAF1");

    [Template("Views/UIMapProgress")]
    static SceneObject Build()
    {
        var view = new UIMapProgress { Mask = MaskType.Black };
        var list = Ui.List(RoadParts.Village).Fill(12, 22, 12, 82).Keep(out view._dsv);
        var panel = Ui.Picture("Kit/Window", "Road").Fill(24, 36, 24, 94).Keep(out view._panel).With(
            // The pieces of the land meet between two pixels; what shines through there is snow, too.
            Ui.Box("Snow", new Image { Color = Snow }).Fill(14, 24, 14, 14), list,
            Ui.Head().Keep(out view._objTitle)
                .With(Ui.Term("Road/Title", 44).Fill(80, 8, 80, 4), Ui.IconButton("Kit/Close", view.Hide).At(Align.UpperRight, 10, 10)),
            Ui.Box("Block", new Image { Color = Color.Clear }).Keep(out view._mask));
        view._guiScaleAnimation = new GUIScaleAnimation { target = view._panel };
        const float nearer = 1.3f;
        var place = Ui.Box("Place").With(panel.With(view._guiScaleAnimation));
        return Kit.View(view, place.With(new WholeWindow { Fills = false }, new WhenWide(isWide =>
        {
            place.Transform.LocalScale = isWide ? new(nearer, nearer, 1) : Vector3.One;
            if (isWide) place.At(Align.MiddleCenter).Size(Painter.Area.Width, Painter.Area.Height / nearer);
            else place.Fill();
        })));
    }
}

/// <summary>How the villages stand along the road.</summary>
static class RoadParts
{
    /// <summary>As the land's picture, on which the villages and their lamps have their places.</summary>
    const float Width = 1008, Height = 420;
    const float PictureLeft = 34, PictureWidth = 400, PictureHeight = 250, CardLeft = 500, CardWidth = 486, CardRoom = CardWidth - 44;
    /// <summary>Beside the gifts, for the sign that there are others.</summary>
    const float More = 22;
    const float Tile = 132;
    static readonly Color Trodden = Color.Hex("#8E7FA8");
    /// <summary>Where the road goes on to the next piece, and how far it has come aside there a step later.</summary>
    static readonly Vector2 Joint = new(230, 0), Step = new(-19, 27);

    public static readonly Template Village = new("UI/Road/Village", BuildVillage);
    public static readonly Template Building = new("UI/Road/Building", static () =>
    {
        var item = new UIConstructionItem();
        return Kit.Framed(Ui.Picture("ConstructionIcon/WoodCutter", "Icon").Keep(out item._consIcon), Tile).With(item).With(new LayoutElement { PreferredWidth = Tile, PreferredHeight = Tile });
    });

    static SceneObject BuildVillage()
    {
        var row = new UIMapProgressItem();
        row._mapVisualMotion = new ScaleMotion { enable = false, start = new(0.9f, 0.9f, 1), duration = 0.2f, count = 2 };
        var picture = Ui.Picture("MapVisual/Hidden", "Picture").Size(PictureWidth, PictureHeight).Keep(out row._mapVisual).With(row._mapVisualMotion).With(
            Ui.Picture("Sign/Lock").At(Align.MiddleCenter).Keep(out row._mapIcon_NotUnlocked), Ui.Term("Coming soon", 44).Set<Label>(static text => text.Wrap = true).Fill(30, 30, 30, 30).Keep(out row._mapIcon_ComingSoon),
            Ui.Picture("Kit/Label", "Name").Size(PictureWidth - 90, 60).At(Align.UpperCenter, 0, 28).Keep(out row._objTitle).With(Ui.Text("", 36).Set<Label>(static name => name.MinSize = 22).Keep(out row._mapTitle).Fill(18, 4, 18, 4)),
            Ui.Picture("Kit/Badge_Green", "Here").Size(PictureWidth - 130, 52).At(Align.LowerCenter, 0, -22).Keep(out row._objHere).With(Ui.Term("Road/Here", 28).Set<Label>(static here => here.MinSize = 18).Fill(18, 4, 18, 4)));
        return Ui.Picture("MapVisual/Road", "Village").Size(Width, Height).With(row).With(
            Prints(-1).At(Align.LowerLeft, Joint.X).Keep(out row._lowerFootPrints), Prints(1).At(Align.UpperLeft, Joint.X).Keep(out row._upperFootPrints),
            picture.At(Align.MiddleLeft, PictureLeft), Ui.Picture("MapVisual/Lamp").Keep(out row._lamp).At(Align.LowerLeft, PictureLeft + PictureWidth - 84, 44),
            Ui.Picture("Kit/Panel", "Description").Size(CardWidth, 0).With(new ColumnLayout { Spacing = 8, Align = Align.MiddleCenter, Padding = new(22, 14, 22, 14) }, new SizeFitter { Height = Fit.Preferred })
                .Keep(out row._objDescription).With(
                    Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).With(new LayoutElement { PreferredWidth = CardRoom, PreferredHeight = 88 }).Keep(out row._txtHead),
                    Items(row), Way(row)).At(Align.MiddleLeft, CardLeft));
    }

    /// <summary>Gifts, heroes and buildings in one line that the finger moves.</summary>
    static SceneObject Items(UIMapProgressItem row)
    {
        var line = Ui.Row(16, Gifts(out row._startMapRw), Gifts(out row._unlockedHeroes), Gifts(out row._toBeUnlockHeroes), Ui.Row(12).Keep(out row._constructions));
        // As one: a row counts its parts at their full size.
        (line.Rect.Pivot, line.Transform.LocalScale) = (new(0, 0.5f), new(0.74f, 0.74f, 1));
        var strip = Ui.Box("Items", new Image { Color = Color.Clear }, new Mask(), new ScrollView { Content = line.Rect, Vertical = false, Horizontal = true }).Keep(out row._objNewItems_MainScroll)
            .With(line.At(Align.MiddleLeft)).Fill(0, 0, More, 0);
        return new SceneObject("Gifts").With(new LayoutElement { PreferredWidth = CardRoom, PreferredHeight = 108 }).Keep(out row._objNewItems).With(
            strip, Ui.Picture("Kit/Arrow_Right", "More").Set<Image>(static arrow => arrow.TakesTaps = false).Size(20, 28).At(Align.MiddleRight));
    }

    /// <summary>What still has to be done here before the player can go on.</summary>
    static SceneObject Way(UIMapProgressItem row) => new SceneObject("Way").With(new LayoutElement { PreferredWidth = CardRoom, PreferredHeight = 162 }).Keep(out row._objWay).With(
        Ui.Bar("Green", CardRoom).Keep(out row._way).At(Align.UpperCenter).With(Ui.Text("", 28).Keep(out row._txtProcess).Fill(0, 2)),
        Ui.Button("Green", "Road/Tasks", static () => GameScene.Instance?.Show<UIMissionNormal>(), 330).Named("ToTasks").At(Align.LowerCenter));

    static SceneObject Gifts(out UIReward row) => LootRow.Build(out row).At(Align.MiddleLeft);

    /// <summary>Left, right, left along the road, in the order in which they are made.</summary>
    /// <param name="side">-1: from the joint below to the village; 1: from the village to the joint above.</param>
    static SceneObject Prints(int side)
    {
        const int count = 3;
        var prints = new SceneObject("Footprints").Size(0, 0);
        for (var i = 0; i < count; i++)
        {
            var way = Step * (side < 0 ? i + 0.5f : i - count + 0.5f) + new Vector2(13, 9) * (i % 2 == 0 ? -1 : 1);
            prints.With(Ui.Picture("Kit/Round", "Print").Size(20, 28).Set<Image>(static print => print.Color = Trodden).At(Align.MiddleCenter, way.X, way.Y));
        }
        return prints;
    }
}
