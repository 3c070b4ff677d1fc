/// <summary>Questions that players ask, each with its answer below.</summary>
public sealed class UIHelp : UIView
{
    const float Width = 900;

    [Template("Views/UIHelp")]
    static SceneObject Build()
    {
        var entries = Ui.Column(18);
        for (var i = 0; Localisation.Has($"Help/Question_{i}"); i++)
            entries.With(Ui.Picture("Kit/Well", "Entry").With(new ColumnLayout { Spacing = 6, Padding = new Edges(28, 20) }, new SizeFitter { Height = Fit.Preferred }, new LayoutElement { PreferredWidth = Width })
                .With(Line($"Help/Question_{i}", 34), Line($"Help/Answer_{i}", 29)));
        return Kit.WidePage(new UIHelp(), "Setting/Help", 1040, Ui.Scroll(entries).Fill());
    }

    static SceneObject Line(string term, float size) => Ui.Term(term, size, ink: true).Set<Label>(text => (text.Wrap, text.Align) = (true, TextAlign.Start)).With(new LayoutElement { PreferredWidth = Width - 56 });
}
