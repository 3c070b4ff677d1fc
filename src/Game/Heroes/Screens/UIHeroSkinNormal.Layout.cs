/*
 * Lays out the outfit page and its cards, and ties their fields and taps to the code of the two
 * partial classes. The page's Build stacks rows of fixed height in a sheet: title, scrolled cards,
 * bonus, tips and action. Its card row starts empty and is filled at run time from the card
 * template declared here.
 */
using Brindlemoor.Game;

partial class UIHeroSkinNormal
{
    /// <summary>
    /// The button, the worn note and the unlock text share the one row of height Action, since
    /// SelectSkin shows at most one of them.
    /// </summary>
    const float Width = 996, Action = 98;

    [Template("Views/UIHeroSkinNormal")]
    static SceneObject Build()
    {
        var view = new UIHeroSkinNormal();
        // Takes its width from the cards in it, so it grows with them and the scroll view can move
        // along; AddCard spawns into this object.
        var cards = new SceneObject("Cards").With(new RowLayout { Spacing = 18, Padding = new Edges(16, 18) }, new SizeFitter { Width = Fit.Preferred }).Keep(out view._container);
        return Kit.View(view, HeroHalves.Build([], [HeroSheet.Build(
            Row(64).With(Ui.IconButton("Kit/Back", view.OnBack).At(Align.MiddleLeft), Ui.Term("Hero/Outfits", 44, ink: true).At(Align.MiddleCenter).Size(600, 60)),
            Row(UIHeroSkinItem.Height + 36)
                .With(Ui.Box("Scroll", new Image { Color = Color.Clear }, new Mask(), new ScrollView { Content = cards.Rect, Horizontal = true, Vertical = false })
                    .With(cards.Stretch(Align.MiddleLeft, 100))),
            Row(50).With(UIBonusSkinHeroDetail.Build().At(Align.MiddleCenter)),
            Row(44).With(Ui.Text("", 30, ink: true).Keep(out view._tips).Set<Label>(static text => text.MinSize = 22).Fill()),
            Row(Action).With(
                Ui.Button("Green", "Hero/PutOn", view.OnEquip, 400).Keep(out view._btnEquip).At(Align.MiddleCenter),
                Ui.Term("Hero/Worn", 34, ink: true).Set<Label>(static text => text.MinSize = 26).Size(900, 60).Keep(out view._equipped).At(Align.MiddleCenter),
                Ui.Text("", 36, ink: true).Keep(out view._unlock).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(30, 0, 30)))]));
    }

    static SceneObject Row(float height) => new SceneObject("Row").Size(Width, height).Room();
}

partial class UIHeroSkinItem
{
    const float Width = 226;
    /// <summary>
    /// The page reads it too: its card row is 36 higher, 446.
    /// </summary>
    internal const float Height = 410;
    /// <summary>
    /// Spawned through the shared pool, so a card may come back with the look of an earlier outfit
    /// until Set or SetComingSoon runs.
    /// </summary>
    internal static readonly Template<UIHeroSkinItem> Prefab = new("UI/Heroes/Outfit", Build);

    static SceneObject Build()
    {
        var card = new UIHeroSkinItem();
        return Ui.Picture("Kit/Card_Common", "Outfit").Size(Width, Height).Keep(out card._ground)
            .With(card, new Button { Clicked = card.OnSelectSkin }, new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }).With(
            Ui.Picture("Kit/Glow").Keep(out card._glow).Set<Image>(static glow => glow.TakesTaps = false).Fill(-14, -14, -14, -14),
            UIHero.Build(out card._figure, 1.9f).At(Align.UpperCenter, 4, -306),
            Ui.Picture("Sign/Lock").Size(96, 96).Keep(out card._lock).At(Align.UpperCenter, 0, -110),
            Ui.Picture("Kit/Check_On").Size(64, 64).Keep(out card._done).At(Align.UpperRight, -10, -246),
            Ui.Text("", 30, ink: true).Keep(out card._name).Set<Label>(static name => (name.Wrap, name.MinSize) = (true, 20)).At(Align.LowerCenter, 0, 18).Size(Width - 30, 74),
            Kit.Badge().Keep(out card._new));
    }
}
