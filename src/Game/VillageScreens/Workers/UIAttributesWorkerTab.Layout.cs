namespace Brindlemoor.Game;

/// <summary>The page about how the villagers are.</summary>
static class AttributesPage
{
    const float Width = 930, Height = 184, WayHeight = 80;

    public static SceneObject Build(UIAttributesWorkerTab tab)
    {
        var needs = new (UIWorkerSatisfactionBase Need, StatType Stat)[]
        {
            (new UISatisfactionTemperature(), StatType.Temperature), (new UISatisfactionFoods(), StatType.Hungry), (new UISatisfactionPhysics(), StatType.Physical),
        };
        tab._lstSatisfaction = [.. needs.Select(static need => need.Need)];
        var others = Ui.Column(14,
            Line("CommonIcon/Sick", Ui.Text("", 42, ink: true).Keep(out tab._sick)).Set<SceneObject>(line => tab._sickMark = line.Children[0].Get<Image>()!),
            Line("CommonIcon/Worker_On", Ui.Text("", 42, ink: true).Keep(out tab._cooldown)),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Wrap, text.Color) = (true, PanelParts.Soft)).Keep(out tab._cooldownDescription).Size(Width - 60, 90).With(new LayoutElement { PreferredWidth = Width - 60, PreferredHeight = 90 }),
            Ui.Button("Blue", "Attributes/Help", tab.ShowStatusVillager, 460).Keep(out tab._btnAttribute));
        var rows = Ui.Column(14, [.. needs.Select(static need => Need(need.Need, need.Stat))]);
        var page = Ui.Row(14, rows).Set<RowLayout>(static row => row.Align = Align.UpperCenter);
        // In a wide window there are two columns of equal height.
        var last = rows.Children[^1];
        return Ui.Scroll(page.With(new ShapedByWindow(isRow =>
        {
            last.SetParent(isRow ? others : rows, keepWorld: false);
            last.SiblingIndex = isRow ? 0 : needs.Length - 1;
            others.SetParent(isRow ? page : rows, keepWorld: false);
        })));
    }

    /// <summary>Where something is wrong, the row is larger and says below what helps most.</summary>
    static SceneObject Need(UIWorkerSatisfactionBase need, StatType stat)
    {
        var strip = Strip(Height).With(need);
        var way = Ui.Box("Way").Stretch(Align.LowerCenter, WayHeight, 20).With(
            Ui.Text("", 34, ink: true).Keep(out need._way).Set<Label>(static text => (text.Wrap, text.Align, text.MinSize) = (true, TextAlign.Start, 28)).Fill(164, 14, 230, 0),
            Ui.Button("Green_Small", "Go", need.Go, 190).Named("Help").Keep(out need._go).At(Align.MiddleRight, -10, 10));
        need._shape = isLarge =>
        {
            way.Active = isLarge;
            strip.Get<LayoutElement>()!.PreferredHeight = isLarge ? Height + WayHeight : Height;
        };
        return strip.With(
            PanelParts.Icon($"Stat/{stat}", 126).At(Align.UpperLeft, 26, -24),
            PanelParts.Caption($"Name_Stat/{stat}", 32).At(Align.UpperLeft, 184, -16),
            Ui.Text("", 50, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 32)).Keep(out need._statusSatisfaction).At(Align.UpperLeft, 184, -52).Size(500, 60),
            Ui.Text("", 36, ink: true).Keep(out need._profit).At(Align.UpperRight, -28, -62),
            Ui.Bar("Green", 718).Keep(out need._progress).At(Align.UpperLeft, 184, -120), way);
    }

    static SceneObject Line(string icon, SceneObject text) => Strip(118).With(PanelParts.Icon(icon, 88).At(Align.MiddleLeft, 45), text.Set<Label>(static label => (label.Align, label.Size) = (TextAlign.Start, 36)).Fill(184, 0, 20, 0));

    static SceneObject Strip(float height) => Ui.Picture("Kit/Well", "Line").Size(Width, height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = height });
}
