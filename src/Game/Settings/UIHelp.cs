/// <summary>What players ask, each question with its answer and, where there is one, the way out of the trouble.</summary>
public sealed class UIHelp : UIView
{
    const float Column = 830, High = 190, Foot = 62, Picture = 130, Scene = 180, Gap = 14;

    static readonly IReadOnlyList<string> Pictures = ["Construction/Furnace/Lv1", "CommonIcon/Sick", "CommonIcon/Goods", "Chest/Wood", "Offer/FirstPurchase", "Sign/Tap"];

    SceneObject _toFurnace = null!;

    static BaseConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace);

    [Template("Views/UIHelp")]
    static SceneObject Build()
    {
        var view = new UIHelp();
        var shelves = new ShelfLayout { Column = Column, Spacing = Gap, Align = Align.UpperCenter };
        var cards = Ui.Box("Cards", shelves, new SizeFitter { Height = Fit.Preferred }).Stretch(Align.UpperCenter, 100).With([.. Pictures.Select(view.Card)]);
        cards.Rect.AnchoredPosition = new(0, -Scene - Gap);
        var scene = Vignette.Outside("Eat", 2 * Column + Gap, Scene,
            Vignette.Villager("0", "Warm", -0.95f, -640), Vignette.Figure(new FigureGraphic("Show/Goat") { Skeleton = { Scale = new(0.9f) } }, 620), Vignette.Villager("1.1", "Wave", 2.1f, 0).At(Align.LowerCenter, -270, -122),
                Ui.Still("Kit/Speech", "Says").Size(500, 100).With(Ui.Term("Help/Ask", 42, ink: true).Fill(28, 14, 28, 12), Kit.Tail(-90, Align.MiddleLeft, 4)).At(Align.MiddleCenter, 110, 4));
        scene.With(new WhenWide(isWide => scene.Rect.Size = new(isWide ? 2 * Column + Gap : Column, Scene)));
        var popup = Kit.Popup(view, "Setting/Help", Column + 72, 0, scene.At(Align.UpperCenter), cards);
        view._content.Find("Window")!.With(new AroundShelves(shelves, 72, 144 + Scene + Gap));
        return popup;
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _toFurnace.Active = Furnace != null;
    }

    SceneObject Card(string picture, int number)
    {
        const float left = Picture + 44, wide = Column - left - 24;
        Action? leads = number switch
        {
            0 => static () => Way.To(new(RequireType.Construction, Furnace!.Entity.Id))(),
            4 => static () => GameScene.Instance?.Show<UIMailReward>(),
            _ => null,
        };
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
