/*
 * Lays out the stranger's window and the cards for his gifts. Build puts the window together and
 * hands its changing parts to the view's fields, which Show and ShowChoices fill later; the cards
 * come from the Choice template through the shared pool. As the number of gifts is known only
 * then, Fit sizes cards and window after each change of the list.
 */
using Brindlemoor.Game;

partial class UIStranger
{
    const float Width = 940, Inner = 868, Scene = 500, Several = 436, Only = 236, Foot = 76, Node = 40, Size = 2.7f;

    static readonly Template<StrangerChoice> Choice = new("UI/Stranger/Choice", static () =>
    {
        // What is wired here outlasts a single gift: Claim reads the loot that Set stored last, so
        // a card from the pool needs Set before it is shown.
        var choice = new StrangerChoice();
        var face = Ui.Row(10, Ui.Picture("Sign/Ad").Room(44).Keep(out choice._objAds), Ui.Term("Stranger/Take", 38).Set<Label>(static word => word.MinSize = 26).With(new LayoutElement { MaxWidth = 134 }).Keep(out choice._word)).At(Align.MiddleCenter, 0, 6);
        return Ui.Picture("Kit/Well_Gift", "Choice").With(new LayoutElement()).With(choice).With(
            LootRow.Build(out choice._uiReward, 1.2f, look: LootIcons.Named),
            Ui.Text("", 28, ink: true).Keep(out choice._txtUse).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)),
            Ui.Button("Green", face, choice.Claim, 220).Keep(out choice._take));
    });

    [Template("Views/UIStranger")]
    static SceneObject Build()
    {
        var view = new UIStranger { _figure = new FigureGraphic("Stranger/0") };
        var popup = Kit.Popup(view, "Stranger/Title", Width, 0,
            Vignette.Build(Inner, Scene,
                Ui.Picture("Visit/Cart").Set<Image>(static cart => (cart.KeepsAspect, cart.TakesTaps) = (true, false)).Size(540, 350).At(Align.LowerRight, -14, Vignette.Ground - 26).With(
                    Ui.Picture("Effect/Glow", "Lantern").Set<Image>(static light => (light.TakesTaps, light.Color) = (false, Color.Hex("#FFC95AB0"))).Size(260, 260).At(Align.UpperRight, 92, 84)),
                Vignette.Figure(view._figure, -244),
                Ui.Picture("Kit/Speech", "Says").Size(560, 132)
                    .With(Ui.Text("", 34, ink: true).Keep(out view._txtDesc).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(26, 14, 26, 10),
                        Tail()).At(Align.UpperRight, -14, -14)).At(Align.UpperCenter),
            Ui.Text("", 36, ink: true).Keep(out view._txtHow).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -Scene - 12).Size(Inner, 52),
            Ui.Row(16).Keep(out view._choices).At(Align.UpperCenter, 0, -Scene - 72),
            Strip(view).Keep(out view._today).At(Align.LowerCenter, 0, 2));
        // Kit.Popup has to run first, as the window is looked up in the content; Fit gives it its
        // height later.
        view._window = view._content.Find("Window")!.Rect;
        return popup;
    }

    /// <summary>Towards who speaks.</summary>
    static SceneObject Tail()
    {
        var tail = Ui.Picture("Kit/Speech_Tail").At(Align.LowerLeft, 54, 4);
        // With the pivot at its top edge the tail hangs down from the bubble, overlapping it by 4.
        tail.Rect.Pivot = new(0.5f, 1);
        return tail;
    }

    /// <summary>As high as it takes: a single gift lies beside its button.</summary>
    void Fit()
    {
        var isOnly = _items.Count == 1;
        foreach (var item in _items) item.Fit(isOnly ? new(640, Only) : new(264, Several), isOnly);
        // The 72 matches the offset of the choices below the scene in Build, so both change
        // together. One gift gives 144 + 500 + 72 + 236 + 76 = 1028, several give 1228.
        _window.Size = new(Width, 144 + Scene + 72 + (isOnly ? Only : Several) + Foot);
    }

    /// <summary>Which of today's gifts this is, up to the one with gems.</summary>
    static SceneObject Strip(UIStranger view)
    {
        // ShowChoices lights these from the left: with 7 received, 7 % 5 = 2, so two are lit while
        // a scene is still asked for, and three once it isn't.
        view._nodes = new SceneObject[Round];
        var row = Ui.Row(14).With(Ui.Term("Stranger/Today", 32, ink: true));
        for (var i = 0; i < Round; i++)
            row.With(Ui.Picture("Kit/Dot_Off", "Node").Size(Node, Node).Room()
                .With(Ui.Picture("Kit/Dot_On", "Met").Fill().Keep(out view._nodes[i])));
        return row.With(Ui.Term("Stranger/Fifth", 32, ink: true), Kit.Amount("Material/Gem", "", 36, ink: true).Keep(out view._txtGems));
    }
}
