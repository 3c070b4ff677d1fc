/*
 * Lays out the popup with the road and the templates for its rows. Build makes the view first,
 * since each Keep writes a finished part into one of its fields, and gives the list the Village
 * template. BuildVillage does the same for one row and its UIMapProgressItem: footprints, picture
 * and title on the left, news and gifts on the right. What depends on the player, such as titles,
 * locks and gifts, is only placed here, not filled in.
 */
using Brindlemoor.Game;

partial class UIMapProgress
{
    [Template("Views/UIMapProgress")]
    static SceneObject Build()
    {
        var view = new UIMapProgress { Mask = MaskType.Black };
        var list = Ui.List(RoadParts.Village).Fill(12, 16, 12, 16).Keep(out view._dsv);
        // The clear block is listed last, so that it lies over the list and the head and can keep
        // taps from them.
        var panel = Ui.Picture("Kit/Panel", "Road").Fill(24, 60, 24, 150).Keep(out view._panel).With(
            list,
            Ui.Picture("Kit/Head_Blue", "Head").Stretch(Align.UpperCenter, 84).Keep(out view._objTitle)
                .With(Ui.Term("Road/Title", 44).Fill(80, 8, 80, 4), Ui.IconButton("Kit/Close", view.Hide).At(Align.UpperRight, 10, 10)),
            Ui.Box("Block", new Image { Color = Color.Clear }).Keep(out view._mask));
        // Needs _panel, which the Keep above has set. The view holds the same animation that is
        // put on the panel below.
        view._guiScaleAnimation = new GUIScaleAnimation { target = view._panel };
        return Kit.View(view, panel.With(view._guiScaleAnimation));
    }
}

/// <summary>How the villages stand along the road.</summary>
static class RoadParts
{
    const float Width = 980, Height = 420, PictureWidth = 400, PictureHeight = 250;
    /// <summary>The footprints run up below the middle of the pictures.</summary>
    const float Path = 40 + PictureWidth / 2;
    const float Tile = 132;
    static readonly Color Trodden = Color.Hex("#8E7FA8");

    public static readonly Template Village = new("UI/Road/Village", BuildVillage);
    public static readonly Template Building = new("UI/Road/Building", static () =>
    {
        var item = new UIConstructionItem();
        // The layout element repeats the frame's 132 by 132 for the row of buildings, which goes
        // by preferred sizes.
        return Kit.Framed(Ui.Picture("ConstructionIcon/WoodCutter", "Icon").Keep(out item._consIcon), Tile).With(item).With(new LayoutElement { PreferredWidth = Tile, PreferredHeight = Tile });
    });

    static SceneObject BuildVillage()
    {
        var row = new UIMapProgressItem();
        row._mapVisualMotion = new ScaleMotion { enable = false, start = new(0.9f, 0.9f, 1), duration = 0.2f, count = 2 };
        var picture = Ui.Picture("MapVisual/Hidden", "Picture").Size(PictureWidth, PictureHeight).Keep(out row._mapVisual).With(row._mapVisualMotion).With(
            Sign("Sign/Lock").Keep(out row._mapIcon_NotUnlocked), Ui.Term("Coming soon", 44).Set<Label>(static text => text.Wrap = true).Fill(30, 30, 30, 30).Keep(out row._mapIcon_ComingSoon));
        // Prints are 60 wide, so Path - 30 = 210 centres them on 240, the middle of a picture that
        // begins at 40 and is 400 wide. The description gets 980 - 400 - 90 = 490: the 90 are 40
        // left of the picture, 30 between and 20 at the right.
        return new SceneObject("Village").Size(Width, Height).With(row).With(
            Prints(3).At(Align.LowerLeft, Path - 30, 0).Keep(out row._lowerFootPrints), Prints(3).At(Align.UpperLeft, Path - 30, 0).Keep(out row._upperFootPrints),
            picture.At(Align.MiddleLeft, 40),
            Ui.Text("", 42).Keep(out row._mapTitle).At(Align.MiddleLeft, 40, PictureHeight / 2 - 10).Size(PictureWidth, 60).Set<Label>(static name => name.Align = TextAlign.Center),
            new SceneObject("Description").Size(Width - PictureWidth - 90, PictureHeight + 40).With(new ColumnLayout { Spacing = 14, Align = Align.MiddleLeft, ExpandsWidth = true })
                .Keep(out row._objDescription).With(Features(row), Items(row)).At(Align.MiddleRight, -20));
    }

    /// <summary>
    /// Both signs share one spot, from 18 to 66, so only one may be seen at a time; the text begins
    /// clear of them at 82.
    /// </summary>
    static SceneObject Features(UIMapProgressItem row) => Ui.Picture("Kit/Well", "Feature").With(new LayoutElement { PreferredHeight = 116 }).Keep(out row._objNewFeatures).With(
        Sign("Sign/Lock").Size(48, 48).At(Align.MiddleLeft, 18).Keep(out row._iconLockNewFeature), Sign("Sign/Unlock").Size(48, 48).At(Align.MiddleLeft, 18).Keep(out row._iconUnlockNewFeature),
        Ui.Text("", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 22, TextAlign.Start)).Fill(82, 8, 16, 8).Keep(out row._txtNewFeatureDesc));

    /// <summary>Gifts, heroes and buildings in one line that the finger moves.</summary>
    static SceneObject Items(UIMapProgressItem row)
    {
        // With its pivot at the left edge the line shrinks towards its start. A building of 132
        // becomes about 98 high, which fits the 120 of the box.
        var line = Ui.Row(16, Gifts(out row._startMapRw), Gifts(out row._unlockedHeroes), Gifts(out row._toBeUnlockHeroes), Ui.Row(12).Keep(out row._constructions));
        // As one: a row counts its parts at their full size.
        (line.Rect.Pivot, line.Transform.LocalScale) = (new(0, 0.5f), new(0.74f, 0.74f, 1));
        return Ui.Box("Items", new Image { Color = Color.Clear }, new Mask(), new ScrollView { Content = line.Rect, Vertical = false, Horizontal = true }).Keep(out row._objNewItems_MainScroll)
            .With(new LayoutElement { PreferredHeight = 120 }).Keep(out row._objNewItems).With(line.At(Align.MiddleLeft));
    }

    static SceneObject Gifts(out UIReward row) => LootRow.Build(out row).At(Align.MiddleLeft);

    static SceneObject Sign(string picture) => Ui.Picture(picture).Set<Image>(static sign => sign.Color = Ui.Ink).At(Align.MiddleCenter);

    /// <summary>Left, right, left.</summary>
    static SceneObject Prints(int count)
    {
        // Three prints just fill the height of 100: they stand at 4, 38 and 72, and the last is 28
        // high. More of them need a taller object.
        var prints = new SceneObject("Footprints").Size(60, 100);
        for (var i = 0; i < count; i++)
            prints.With(Ui.Picture("Kit/Round", "Print").Size(20, 28).Set<Image>(static print => print.Color = Trodden).At(Align.LowerCenter, i % 2 == 0 ? -13 : 13, i * 34 + 4));
        return prints;
    }
}
