partial class UIWorldOfTextDescription
{
    const float Foot = 130, Edge = 26;

    static readonly Template Line = new("UI/Description/Line", () => Ui.Text("", 38, ink: true).Set<Label>(text => (text.Wrap, text.Vertical) = (true, TextVertical.Top)).With(new LayoutElement { FlexibleWidth = 1 }));

    [Template("Views/UIWorldOfTextDescription")]
    static SceneObject Build()
    {
        var view = new UIWorldOfTextDescription();
        var lines = new SceneObject("Lines").Keep(out view._contentDescription).With(new ColumnLayout { Spacing = 20, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred });
        return Kit.Popup(view, "Info", 1030, 750, Ui.Picture("Kit/Well", "Paper").Fill(bottom: Foot).With(Ui.Scroll(lines).Fill(Edge, Edge, Edge, Edge)),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter)).Set<UIWorldOfTextDescription>(v => v._fitterContent = v._content.Find("Window")!.Rect);
    }
}
