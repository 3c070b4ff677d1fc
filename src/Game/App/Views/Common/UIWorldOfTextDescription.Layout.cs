partial class UIWorldOfTextDescription
{
    static readonly Template Line = new("UI/Description/Line", () => Ui.Text("", 34, ink: true).Set<Label>(text => (text.Wrap, text.Vertical) = (true, TextVertical.Top)).With(new LayoutElement { FlexibleWidth = 1 }));

    [Template("Views/UIWorldOfTextDescription")]
    static SceneObject Build()
    {
        var view = new UIWorldOfTextDescription();
        var lines = new SceneObject("Lines").Keep(out view._contentDescription).With(new ColumnLayout { Spacing = 20, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred });
        return Kit.Popup(view, "Info", 1030, 750, Ui.Scroll(lines)).Set<UIWorldOfTextDescription>(v => v._fitterContent = v._content.Find("Window")!.Rect);
    }
}
