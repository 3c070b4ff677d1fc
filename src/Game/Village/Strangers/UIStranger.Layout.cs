using Brindlemoor.Game;

partial class UIStranger
{
    const float Width = 940, Height = 1010, Node = 60, Size = 2.3f;

    static readonly Template<StrangerChoice> Choice = new("UI/Stranger/Choice", static () =>
    {
        var choice = new StrangerChoice();
        return Ui.Picture("Kit/Well", "Choice").Size(264, 300).With(new LayoutElement { PreferredWidth = 264, PreferredHeight = 300 }).With(choice).With(
            LootRow.Build(out choice._uiReward, 1.15f).At(Align.UpperCenter, 0, -24), Ui.Button("Green", "Stranger/Take", choice.Claim, 220).At(Align.LowerCenter, 0, 18).With(
                Ui.Picture("Kit/Badge_Blue", "Ads").Size(56, 56).Keep(out choice._objAds).With(Ui.Picture("Sign/Ad").Size(38, 38).At(Align.MiddleCenter)).At(Align.UpperLeft, -12, 12)));
    });

    [Template("Views/UIStranger")]
    static SceneObject Build()
    {
        var view = new UIStranger { _figure = new FigureGraphic("Stranger/0") { TakesTaps = false, IsRealTime = true } };
        return Kit.Popup(view, "Stranger/Title", Width, Height,
            Ui.Picture("Kit/Well_Deep", "Stage").Size(300, 400).With(new Mask()).At(Align.UpperLeft).With(new SceneObject("Figure").Size(10, 10).With(view._figure).At(Align.LowerCenter, 0, 44)),
            Ui.Picture("Kit/Well", "Words").Fill(320, Height - 84 - 24 - 36 - 400, 0, 0)
                .With(Ui.Text("", 38, ink: true).Keep(out view._txtDesc).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 26, TextAlign.Start, TextVertical.Middle)).Fill(30, 20, 30, 20)),
            Ui.Row(16).Keep(out view._choices).At(Align.UpperCenter, 0, -424),
            Strip(view).At(Align.LowerCenter, 0, 6));
    }

    /// <summary>How many strangers were met today, up to the one with gems.</summary>
    static SceneObject Strip(UIStranger view)
    {
        view._nodes = new SceneObject[Round];
        var row = Ui.Row(34);
        for (var i = 0; i < Round; i++)
            row.With(Ui.Picture("Kit/Dot_Off", "Node").Size(Node, Node).With(new LayoutElement { PreferredWidth = Node, PreferredHeight = Node })
                .With(Ui.Picture("Kit/Dot_On", "Met").Fill().Keep(out view._nodes[i])));
        return row.With(Kit.Amount("Material/Gem", "", 40, ink: true).Keep(out view._txtGems));
    }
}
