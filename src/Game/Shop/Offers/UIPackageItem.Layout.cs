/*
 * Builds the two faces of an offer card: a large one for the popup and a flat one for the shop.
 * Both create the UIPackageItem first and fill its fields through out parameters while the tree
 * grows, so the rest of the class finds its picture, texts, reward, clock and button there. Clock
 * serves both faces, in the popup by way of Counter. Of the two, only the popup face fills the
 * hero, his place, the neighbours, _middle and _parts.
 */
namespace Brindlemoor.Game;

partial class UIPackageItem
{
    /// <summary>
    /// Height of the well for the goods. Down from the top of the paper the counter takes 20 to
    /// 420, the text 424 to 516 and the well 522 to 770, so a change to one of them moves what lies
    /// below.
    /// </summary>
    const float Goods = 248;
    /// <summary>Left of what stands on the shelf there is room for so long words.</summary>
    const float BesideBasket = 186;

    /// <summary>In the popup: a parcel on a shelf, below a ribbon. Below an awning it would look as if it had a price.</summary>
    [Template("UI/Package/Normal")]
    static SceneObject BuildMain()
    {
        var card = new UIPackageItem();
        var paper = Ui.Picture("Shop/Niche", "Paper").Size(860, 966).With(new Mask()).With(
            Ui.Box("Inside").With(
                Counter(card).At(Align.UpperCenter, 0, -20),
                Ui.Text("", 36, ink: true).Keep(out card._desc).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 26)).At(Align.UpperCenter, 0, -424).Size(760, 92),
                Ui.Picture("Kit/Well_Gift", "Goods").Size(800, Goods).With(LootRow.Build(out card._reward, look: LootIcons.Named).At(Align.MiddleCenter)).At(Align.UpperCenter, 0, -522)));
        card._middle = paper.Rect;
        // Picture, ribbon and buttons are siblings of the paper, since its mask would cut them:
        // the paper ends 465 above the middle, the ribbon reaches 539. The closing Set can use
        // picture, board and button only because the Keep calls in the arguments before it have
        // assigned them.
        return new SceneObject("Normal").Size(1080, 1400).With(card).With(
            paper.At(Align.MiddleCenter, 0, -18),
            Ui.Picture("Offer/Basket", "Picture").Keep(out card._picture).Set<Image>(picture => picture.KeepsAspect = true).At(Align.MiddleCenter, 0, 211).Size(308, 308).Keep(out SceneObject picture),
            Ui.Picture("Kit/Ribbon_Yellow", "Board").Size(690, 108)
                .With(Ui.Text("", 50).Keep(out card._name).Set<Label>(text => text.MinSize = 28).Fill(74, 16, 74, 10)).At(Align.MiddleCenter, 0, 485)
                .Keep(out SceneObject board),
            Ui.IconButton("Kit/Close", card.Close).At(Align.MiddleCenter, 420, 515),
            Kit.Obtain(out card._obtain, 420, "Green_Large").At(Align.MiddleCenter, 0, -386).Keep(out SceneObject button))
            .Set<UIPackageItem>(item => (item._parts, item._obtain.Term) = ([picture, board, button], "Package/Take"));
    }

    /// <summary>Where the parcel stands: a shelf before the sky. A hero has come himself, from where he works.</summary>
    static SceneObject Counter(UIPackageItem card)
    {
        card._visit = Ui.Box("Hero").With(
            Ui.Still("Poster/Home", "Place").Keep(out card._place).Size(1000, 450).At(Align.LowerCenter, 0, 40),
            UIHero.Build(out card._hero, 1).At(Align.LowerCenter, 0, 84));
        // The mask trims what is larger than the well, such as the shine of 700 and the hero's
        // place of 1000. The basket's left edge lies 410 - 154 = 256 from the left; the clock's
        // text starts at 14 + 38 + 8 = 60 and may take 186, which ends at 246 and leaves 10 free.
        return Ui.Picture("Kit/Well_Deep", "Counter").Size(820, 400).With(new Mask()).With(
            Vignette.Square(820, 400), Ui.Still("Kit/Shine").Size(700, 700).With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter, 0, -20),
            Ui.Box("Neighbours").Keep(out card._neighbours).With(Neighbour("1", -1, -316), Neighbour("0.3", -1, -208), Neighbour("0.2", 1, 208), Neighbour("1.1", 1, 316)),
            card._visit, Ui.Picture("Kit/Shelf").Stretch(Align.LowerCenter, 76, 3), Clock(card, BesideBasket, ink: false).At(Align.LowerLeft, 14, 20));
    }

    /// <summary>Who has put something into it looks over the counter.</summary>
    static SceneObject Neighbour(string who, int side, float x) => Vignette.Villager(who, Math.Abs(x) > 300 ? "Wave" : "Cheer", side * 1.7f, x);

    /// <summary>In the shop: the same on a shelf.</summary>
    [Template("UI/ShopPack/Normal")]
    [Template("UI/ShopPack/Puzzle")]
    static SceneObject BuildShop()
    {
        // Two template names share this face. Texts and goods both end at 850 of the 880, which
        // leaves the same 30 that the button keeps from the right edge.
        var card = new UIPackageItem();
        return Ui.Picture("Shop/Niche", "Offer").Size(880, 492).With(card).With(
            Ui.Picture("Offer/Basket", "Picture").Keep(out card._picture).Set<Image>(picture => picture.KeepsAspect = true).At(Align.UpperLeft, 24, -74).Size(220, 220),
            Ui.Text("", 44, ink: true).Keep(out card._name).Set<Label>(text => (text.MinSize, text.Align) = (26, TextAlign.Start)).At(Align.UpperLeft, 264, -22).Size(586, 54),
            Ui.Text("", 32, ink: true).Keep(out card._desc).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 22, TextAlign.Start)).At(Align.UpperLeft, 264, -76).Size(586, 84),
            Ui.Picture("Kit/Well_Gift", "Goods").Size(590, 200).With(LootRow.Build(out card._reward, look: LootIcons.Named).At(Align.MiddleCenter)).At(Align.UpperLeft, 260, -166),
            Clock(card).At(Align.LowerLeft, 40, 52),
            Kit.Obtain(out card._obtain, 340).At(Align.LowerRight, -30, 22));
    }

    /// <summary>
    /// _clock holds just the sign and the time, with _limit beside it, so either can be hidden
    /// without the other. Without a given width the time may grow freely; ink chooses the colour of
    /// sign and words together, white being for the dark counter.
    /// </summary>
    static SceneObject Clock(UIPackageItem card, float most = float.PositiveInfinity, bool ink = true) => Ui.Row(10,
        Ui.Row(8, Ui.Picture("Sign/Clock").Size(38, 38).Set<Image>(image => image.Color = ink ? Ui.Ink : Color.White).Room(38),
            Ui.Text("", 32, ink).Set<Label>(static text => text.MinSize = 22).With(new LayoutElement { MaxWidth = most }).Keep(out card._time)).Keep(out card._clock),
        Ui.Text("", 32, ink).Keep(out card._limit));
}
