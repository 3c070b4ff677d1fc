namespace Brindlemoor.Game;

/// <summary>
/// A row of the building sites: what will stand there, with what is told of it beside. Where few rows have the room of many, their
/// pictures grow, and a single one is a poster with its builder.
/// </summary>
sealed class SiteRow : Component
{
    internal const float Width = 900, Height = 220, Gap = 16;
    /// <summary>The second is what two buttons side by side take.</summary>
    const float Edge = 12, Told = 580, Poster = 500;

    SceneObject _sight = null!, _about = null!, _land = null!, _builder = null!;

    /// <param name="about">Lies in a field so high as a row, which is as wide as there is room.</param>
    public static SceneObject Build(out UIIconConstruction building, params ReadOnlySpan<SceneObject> about)
    {
        var (made, row) = (building = new UIIconConstruction(), new SiteRow());
        row._land = Ui.Still("Kit/Yard_Wide0", "Land").At(Align.LowerCenter, 0, -6);
        row._builder = Vignette.Villager("4", "Hammer", 2.1f, 230);
        row._sight = Vignette.Framed(0, 0, row._land, Ui.Still("ConstructionIcon/WoodCutter", "House")
            .Set<Image>(house => (house.KeepsAspect, house.CutsShadow, made._imgIcon) = (true, true, house)).Fill(6, 6, 6, 6),
            row._builder)
            .With(made, new Button { Feedback = Feedback.Scale });
        row._about = new SceneObject("About").With(about);
        return Ui.Picture("Kit/Recipe", "Work").With(new LayoutElement { FlexibleWidth = 1 }, row).With(row._sight, row._about);
    }

    protected override void OnCreated() => Fit(Height);

    /// <summary>Shares the room among the rows; it may be none, where the list is as high as it likes. Drawings of what comes next take what is left.</summary>
    public static void Share(SceneObject list, float room)
    {
        var (rows, next) = (list.GetAllInChildren<SiteRow>(), list.GetAllInChildren<UINextWork>());
        foreach (var plan in next) plan.Object.Get<LayoutElement>()!.PreferredHeight = Math.Max(UINextWork.Least, room - rows.Count * (Height + Gap));
        if (next.Count > 0) room = 0;
        foreach (var row in rows) row.Fit(Math.Max(Height, (room + Gap) / rows.Count - Gap));
    }

    void Fit(float height)
    {
        var isPoster = height > Poster;
        Object.Get<LayoutElement>()!.PreferredHeight = height;
        var sight = isPoster ? new Vector2(Width - 2 * Edge, height - Height - Edge) : new(Math.Min(height - 2 * Edge, Width - 5 * Edge - Told), height - 2 * Edge);
        _sight.At(isPoster ? Align.UpperCenter : Align.MiddleLeft, isPoster ? 0 : Edge, isPoster ? -Edge : 0).Size(sight.X, sight.Y);
        _land.Size(Math.Max(sight.X, sight.Y * 2) * 1.05f, sight.Y * 1.05f);
        _builder.Active = isPoster;
        var left = isPoster ? 2 * Edge : sight.X + 3 * Edge;
        var above = isPoster ? height - Height : (height - Height) / 2;
        _about.Fill(left, height - Height - above, 2 * Edge, above);
    }
}
