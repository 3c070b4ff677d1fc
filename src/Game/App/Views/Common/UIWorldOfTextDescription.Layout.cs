partial class UIWorldOfTextDescription
{
    /// <summary>
    /// Kept free below the scrolling lines for the button. _offSet counts it too, so a taller foot
    /// makes the window higher, up to its greatest height, before it takes room from the lines.
    /// </summary>
    const float Foot = 130;

    /// <summary>Each point has its number before it.</summary>
    static readonly Template Line = new("UI/Description/Line", static () => Ui.Picture("Kit/Well", "Line").With(new RowLayout { Spacing = 22, Padding = new(20, 18), Align = Align.MiddleLeft }).With(
        Ui.Still("Kit/Disc", "Number").Set<Image>(static disc => disc.Color = Color.Hex("#3F8BE8")).Room(72, 72).Set<LayoutElement>(static room => room.MinWidth = 72)
            .With(Ui.Text("", 42).Fill(4, 4, 4, 4)),
        Ui.Text("", 40, ink: true).Set<Label>(static text => (text.Wrap, text.Vertical) = (true, TextVertical.Middle)).With(new LayoutElement { FlexibleWidth = 1 })));

    [Template("Views/UIWorldOfTextDescription")]
    static SceneObject Build()
    {
        var view = new UIWorldOfTextDescription();
        // The column grows to the height that its lines prefer, and SetupText reads that height to
        // size the window.
        var lines = new SceneObject("Lines").Keep(out view._contentDescription).With(new ColumnLayout { Spacing = 14, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred });
        // The window can be looked up only after Kit.Popup has built it, hence the Set at the end.
        return Kit.Popup(view, "Info", 1030, 750, Ui.Scroll(lines).Fill(bottom: Foot),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter)).Set<UIWorldOfTextDescription>(v => v._fitterContent = v._content.Find("Window")!.Rect);
    }
}
