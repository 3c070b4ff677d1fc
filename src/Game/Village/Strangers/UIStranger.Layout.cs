using Brindlemoor.Game;

partial class UIStranger
{
    const float Width = 940, Height = 1100, Node = 44, Size = 2.2f;

    static readonly Template<StrangerChoice> Choice = new("UI/Stranger/Choice", static () =>
    {
        var choice = new StrangerChoice();
        return Ui.Picture("Kit/Well", "Choice").Size(264, 356).With(new LayoutElement { PreferredWidth = 264, PreferredHeight = 356 }).With(choice).With(
            LootRow.Build(out choice._uiReward, 1.2f, look: LootIcons.Named).At(Align.UpperCenter, 0, -10), Ui.Button("Green", "Stranger/Take", choice.Claim, 220).At(Align.LowerCenter, 0, 18).With(
                Ui.Picture("Kit/Badge_Blue", "Ads").Size(56, 56).Keep(out choice._objAds).With(Ui.Picture("Sign/Ad").Size(38, 38).At(Align.MiddleCenter)).At(Align.UpperLeft, -12, 12)));
    });

    [Template("Views/UIStranger")]
    static SceneObject Build()
    {
        var view = new UIStranger { _figure = new FigureGraphic("Stranger/0") };
        return Kit.Popup(view, "Stranger/Title", Width, Height,
            Vignette.Build(868, 400, Vignette.Figure(view._figure, -230),
                Ui.Picture("Kit/Speech", "Says").Size(440, 250).With(Ui.Text("", 34, ink: true).Keep(out view._txtDesc).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(26, 20, 26, 16)).At(Align.UpperRight, -20, -40)).At(Align.UpperCenter),
            Ui.Text("", 36, ink: true).Keep(out view._txtHow).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -418).Size(860, 52),
            Ui.Row(16).Keep(out view._choices).At(Align.UpperCenter, 0, -482),
            Strip(view).At(Align.LowerCenter, 0, 6));
    }

    /// <summary>How many strangers were met today, up to the one with gems.</summary>
    static SceneObject Strip(UIStranger view)
    {
        view._nodes = new SceneObject[Round];
        var row = Ui.Row(14);
        for (var i = 0; i < Round; i++)
            row.With(Ui.Picture("Kit/Dot_Off", "Node").Size(Node, Node).With(new LayoutElement { PreferredWidth = Node, PreferredHeight = Node })
                .With(Ui.Picture("Kit/Dot_On", "Met").Fill().Keep(out view._nodes[i])));
        return row.With(Ui.Term("Stranger/Fifth", 32, ink: true), Kit.Amount("Material/Gem", "", 36, ink: true).Keep(out view._txtGems));
    }
}
