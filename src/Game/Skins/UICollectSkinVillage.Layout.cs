/*
 * Builds the objects of the outfit page and of the cards on it. Each builder makes the component
 * first, because the buttons bind its methods and Keep or an out argument writes the finished
 * children into its fields. Build puts the stage and the scrolled lists side by side or one above
 * the other, and WhenWide callbacks set sizes and places for both window shapes. Show later spawns
 * cards from the Card template under _men or _women and dresses their figures, so those fields
 * must be filled here.
 */
using Brindlemoor.Game;

partial class UICollectSkinVillage
{
    /// <summary>Somebody who stands on a board with the outfit's name.</summary>
    const float Cell = 200, Board = 62, Height = 272, Gap = 6, Near = 1.5f;
    /// <summary>Who tries on what was tapped last.</summary>
    const float StageWidth = 640, StageHeight = 420, Large = 4.4f;

    static readonly Template<ItemCollectSkinVillage> Card = new("UI/Skins/Card", static () =>
    {
        // Made before its children: OnEquip is bound to this very card, and SetupCardSkin and
        // SetUI write to the fields that are filled below.
        var card = new ItemCollectSkinVillage();
        return new SceneObject("Outfit").Size(Cell, Height).With(card, new Image { Color = Color.Clear }, new Button { Clicked = card.OnEquip, Feedback = Feedback.Scale }).With(
            Kit.Glow("#FFD24AD0", 250, 270).At(Align.LowerCenter, 0, 10).Keep(out card._light),
            Ui.Still("Kit/Shelf", "Board").Stretch(Align.LowerCenter, Board, -Gap / 2 - 1),
            Figure(out card._figure, Near).At(Align.LowerCenter, 0, Board - 8),
            Ui.Text("", 28).Keep(out card._name).Set<Label>(static name => name.MinSize = 20).At(Align.LowerCenter, 0, 12).Size(Cell - 10, 40),
            Mark("Kit/Badge_Green", "Sign/Check").Keep(out card._inUse), Mark("Kit/Badge_Blue", "Sign/Lock").Keep(out card._lock),
            Kit.Badge().Keep(out card._new).At(Align.UpperLeft, 20, -20));
    });

    [Template("Views/UICollectSkinVillage")]
    static SceneObject Build()
    {
        var view = new UICollectSkinVillage();
        // One grid each for men and women, held in an array so that the width callback can give
        // both the same columns and cells.
        GridLayout[] grids = [new() { Spacing = new(Gap, 12), Align = Align.UpperLeft }, new() { Spacing = new(Gap, 12), Align = Align.UpperLeft }];
        SceneObject Outfits(string name, GridLayout grid) => new SceneObject(name).With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        var (stage, rest) = (Stage(view), Ui.Scroll(Ui.Column(12, Outfits("Men", grids[0]).Keep(out view._men), Outfits("Women", grids[1]).Keep(out view._women))).Keep(out view._scroll));
        return Kit.WidePage(view, "Skins/Page", 1990,
            Ui.Box("Wall", new WhenWide(isWide =>
            {
                // Six cells of 200 with five gaps of 6 take 1230 across; four of 236 with three
                // gaps take 962. The height stays the same, so only the width of a card changes.
                foreach (var grid in grids) (grid.Columns, grid.Cell) = (isWide ? 6 : 4, new(isWide ? Cell : 236, Height));
                if (isWide) stage.Stretch(Align.MiddleLeft, StageWidth);
                else stage.Stretch(Align.UpperCenter, StageHeight);
                // Keeps the lists clear of the stage: in a wide window they begin at 640 + 20 =
                // 660 from the left, in a narrow one at 420 + 14 = 434 from the top.
                rest.Fill(isWide ? StageWidth + 20 : 10, 16, 10, isWide ? 14 : StageHeight + 14);
            })).Fill(-6, -6, -6, -14).With(Ui.Still("Kit/Cabin").Fill(), stage, rest)).Set<Button>(close => close.Clicked = view.Back);
    }

    static SceneObject Stage(UICollectSkinVillage view)
    {
        // Laid out once for the wide window. The narrow one shrinks it as a whole to 0.56, about
        // 358 by 672, and the mask around it cuts off what reaches beyond the stage.
        var scene = new SceneObject("Scene").Size(StageWidth, 1200)
            .With(Vignette.Square(StageWidth, 1200), Kit.Glow("#FFC95AB0", 900, 900)
                .At(Align.LowerCenter, 0, 60),
            Figure(out view._figure, Large).At(Align.LowerCenter, 0, 210));
        var name = Ui.Text("", 54).Keep(out view._txtName).Set<Label>(static name => name.MinSize = 32).Size(StageWidth - 60, 66);
        var told = Ui.Picture("Kit/Recipe", "Told").Size(StageWidth - 50, 156)
            .With(Ui.Text("", 34, ink: true).Keep(out view._txtTold).Set<Label>(static told => (told.Wrap, told.MinSize) = (true, 26)).Fill(22, 12, 22, 12));
        return Ui.Picture("Kit/Well_Deep", "Stage").With(new Button { Clicked = view.Equip, Feedback = Feedback.None }, new WhenWide(isWide =>
        {
            // In a narrow window he stands beside what is told of him.
            scene.At(Align.LowerCenter, isWide ? 0 : -330, isWide ? 0 : -78).Transform.LocalScale = new Vector3(isWide ? 1 : 0.56f);
            name.At(isWide ? Align.UpperCenter : Align.UpperRight, isWide ? 0 : -35, isWide ? -26 : -60).Set<Label>(static name => name.Align = TextAlign.Center);
            told.At(isWide ? Align.LowerCenter : Align.LowerRight, isWide ? 0 : -30, isWide ? 26 : 80);
        })).With(Ui.Box("View", new Mask()).Fill(10, 10, 10, 10).With(scene), Ui.Still("Kit/Frame").Fill(), name, told);
    }

    static SceneObject Figure(out FigureGraphic figure, float scale)
    {
        // The worker loaded here is only a start, since Dress loads the one that fits the outfit.
        // Dress reads the scale before loading and puts it back, so the scale set here lasts. The
        // figure takes no taps itself, which leaves them to the button of the card or stage.
        figure = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(scale) } };
        return new SceneObject("Figure").Size(10, 10).With(figure);
    }

    static SceneObject Mark(string ground, string sign) => Ui.Still(ground, "Mark").Size(42, 42).With(Ui.Still(sign).Size(24, 24).At(Align.MiddleCenter, 0, 1)).At(Align.UpperRight, -20, -30);
}
