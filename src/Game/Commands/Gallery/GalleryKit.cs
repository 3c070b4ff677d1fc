using Brindlemoor.Game;

/// <summary>A page as screens of the game are built: counters of its own, a list, prices, a badge.</summary>
sealed class UIGalleryPage : UIView
{
    [Template("Views/UIGalleryPage")]
    static SceneObject Build()
    {
        var rows = new[] { ("Wood", "240"), ("Stone", "80"), ("Meat", "12"), ("Firewood", "1.2k"), ("Rope", "35"), ("Honey", "7"), ("Hide", "18"), ("Arrow", "64") };
        return Kit.Page(new UIGalleryPage(), "Gallery/Widgets",
            Ui.Scroll(Ui.Column(14,
                [.. rows.Select((row, i) => Line(Ui.Picture("Material/" + row.Item1), Ui.Term("Name_Material/" + row.Item1, 38, ink: true),
                    Ui.Term("Desc_Material/" + row.Item1, 28, ink: true),
                Kit.Price("Material/Gem", row.Item2, width: 220, color: i % 3 == 0 ? "Yellow" : "Green")))])).Fill(0, 160),
            Ui.Row(24, Ui.Button("Blue", "Gallery/Cancel", width: 280), Ui.Button("Green", "Gallery/Build", width: 380).With(Kit.Badge("3"))).At(Align.LowerCenter, 0, 24));
    }

    /// <summary>A row of a list on paper: a picture on the left, a name with a line of text beside it, its price on the right.</summary>
    static SceneObject Line(SceneObject picture, SceneObject name, SceneObject text, SceneObject right)
    {
        const float height = 132;
        var room = right.Rect.Size.X + 36;
        return Ui.Picture("Kit/Well", "Line").Size(800, height).With(new LayoutElement { MinHeight = height, PreferredHeight = height, FlexibleWidth = 1 })
            .With(Kit.Framed(picture, height - 24).At(Align.MiddleLeft, 12),
            Words(name, TextVertical.Bottom).Fill(height + 8, height / 2, room, 10), Words(text, TextVertical.Top).Fill(height + 8, 12, room, height / 2 + 4), right.At(Align.MiddleRight, -18));
    }

    static SceneObject Words(SceneObject text, TextVertical at) => text.Set<Label>(label =>
        (label.Align, label.Vertical, label.Wrap, label.MinSize) = (TextAlign.Start, at, at == TextVertical.Top, 18));
}
