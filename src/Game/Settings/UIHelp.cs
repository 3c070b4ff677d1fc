/// <summary>What players ask, each question with its answer and, where there is one, the way out of the trouble.</summary>
public sealed class UIHelp : UIView
{
    const float Column = 830, High = 190, Foot = 62, Picture = 130, Scene = 164, Gap = 14;

    /// <summary>
    /// The place in this list is the number of the card: Build hands it to Card, which makes
    /// Help/Question_n and Help/Answer_n from it and gives 0 and 4 a button. Put a new picture at
    /// the end, or the later ones move to other questions.
    /// </summary>
    static readonly IReadOnlyList<string> Pictures = ["Construction/Furnace/Lv1", "CommonIcon/Sick", "CommonIcon/Goods", "Chest/Wood", "Offer/FirstPurchase", "Sign/Tap"];

    /// <summary>What stands around those who answer; the outer pieces are seen in a wide window.</summary>
    static readonly IReadOnlyList<(string Picture, float Size, float X)> Land = [("Pine0", 136, -770), ("Pine1", 112, -680), ("Crates", 76, -560), ("Bonfire", 92, -204),
        ("Barrels", 70, 530), ("Pine1", 118, 660), ("Pine0", 136, 756)];

    /// <summary>
    /// Card fills this while it builds number 0, so Show counts on that card being in the list.
    /// </summary>
    SceneObject _toFurnace = null!;

    static BaseConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace);

    [Template("Views/UIHelp")]
    static SceneObject Build()
    {
        var view = new UIHelp();
        var shelves = new ShelfLayout { Column = Column, Spacing = Gap, Align = Align.UpperCenter };
        var cards = Ui.Box("Cards", shelves, new SizeFitter { Height = Fit.Preferred }).Stretch(Align.UpperCenter, 100).With([.. Pictures.Select(view.Card)]);
        // The scene hangs above the cards, so they start 164 + 14 = 178 lower.
        cards.Rect.AnchoredPosition = new(0, -Scene - Gap);
        var scene = Vignette.Outside("Eat", 2 * Column + Gap, Scene,
            [.. Land.Select(static piece => Standing(Ui.Still("Land/" + piece.Picture).Set<Image>(static image => image.KeepsAspect = true)
                .Size(piece.Size, piece.Size),
                piece.X)),
            Standing(Vignette.Figure(new FigureGraphic("Show/Goat") { Skeleton = { Scale = new(-0.8f, 0.8f) } }, 0), -362),
            Standing(Vignette.Villager("0", "Warm", -0.85f, 0), -290), Standing(Vignette.Villager("1.1", "Wave", -0.85f, 0), -120),
            Ui.Still("Kit/Speech", "Says").Size(438, 84).With(Ui.Term("Help/Ask", 36, ink: true).Fill(20, 12, 20, 10), Kit.Tail(-90, Align.MiddleLeft, 4)).At(Align.MiddleCenter, 170, 4)]);
        // Wide, the scene spans both columns and the gap, 2 * 830 + 14 = 1674; otherwise one
        // column, 830. Pieces more than 415 from the middle lie outside the narrow one.
        scene.With(new WhenWide(isWide => scene.Rect.Size = new(isWide ? 2 * Column + Gap : Column, Scene)));
        var popup = Kit.Popup(view, "Setting/Help", Column + 72, 0, scene.At(Align.UpperCenter), cards);
        view._content.Find("Window")!.With(new AroundShelves(shelves, 72, 144 + Scene + Gap));
        return popup;
    }

    static SceneObject Standing(SceneObject one, float x) => one.At(Align.LowerCenter, x, 14);

    public override void Show(object? data)
    {
        base.Show(data);
        // The button's click takes its id from the furnace, so it shows only when there is one.
        // This is asked at each opening because it can change.
        _toFurnace.Active = Furnace != null;
    }

    SceneObject Card(string picture, int number)
    {
        const float left = Picture + 44, wide = Column - left - 24;
        // The furnace is looked up at the click and not while the card is built, so Build works
        // without one. Cards without a way get null.
        Action? leads = number switch
        {
            0 => static () => Way.To(new(RequireType.Construction, Furnace!.Entity.Id))(),
            4 => static () => GameScene.Instance?.Show<UIMailReward>(),
            _ => null,
        };
        // A card is 190 high, or 252 with a button. The answer starts 66 down and is 190 - 72 =
        // 118 high, so it ends at 184 and the added 62 stay free for the button.
        var card = Ui.Picture("Kit/Well", "Card").Size(Column, High + (leads is null ? 0 : Foot)).Room().With(
            Ui.Picture("Frame/Common").Size(Picture, Picture).At(Align.UpperLeft, 20, -22).With(PanelParts.Icon(picture, Picture - 24).At(Align.MiddleCenter, 0, 2)),
            Words($"Help/Question_{number}", 42).At(Align.UpperLeft, left, -12).Size(wide, 54),
            Words($"Help/Answer_{number}", 34).Set<Label>(static text => text.Wrap = true).At(Align.UpperLeft, left, -66).Size(wide, High - 72));
        if (leads is null) return card;
        var way = Ui.Button("Blue_Small", $"Help/Way_{number}", leads, 330).At(Align.LowerLeft, left, 18);
        if (number == 0) _toFurnace = way;
        return card.With(way);
    }

    static SceneObject Words(string term, float size) => Ui.Term(term, size, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Top, 28));
}
