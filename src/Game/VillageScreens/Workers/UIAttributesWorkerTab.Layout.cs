namespace Brindlemoor.Game;

/// <summary>The page about how the villagers are.</summary>
static class AttributesPage
{
    const float Width = 930, Height = 164;

    public static SceneObject Build(UIAttributesWorkerTab tab)
    {
        var needs = new (UIWorkerSatisfactionBase Need, StatType Stat, string Color)[]
        {
            (new UISatisfactionTemperature(), StatType.Temperature, "Orange"), (new UISatisfactionFoods(), StatType.Hungry, "Green"), (new UISatisfactionPhysics(), StatType.Physical, "Blue"),
        };
        tab._lstSatisfaction = [.. needs.Select(static need => need.Need)];
        return Ui.Scroll(Ui.Column(14, [.. needs.Select(static need => Need(need.Need, need.Stat, need.Color)),
            Line("CommonIcon/Sick", Ui.Text("", 36, ink: true).Keep(out tab._sick)),
            Line("CommonIcon/Worker_On", Ui.Text("", 36, ink: true).Keep(out tab._cooldown), Ui.Text("", 28, ink: true).Keep(out tab._cooldownDescription)),
            Ui.Button("Green", "Attributes/Help", tab.ShowStatusVillager, 460).With(Kit.Badge()).Keep(out tab._btnAttribute)]));
    }

    static SceneObject Need(UIWorkerSatisfactionBase need, StatType stat, string color) => Strip(Height).With(need).With(
        PanelParts.Icon($"Stat/{stat}", 110).At(Align.MiddleLeft, 20),
        Ui.Row(24, Ui.Term($"Name_Stat/{stat}", 36, ink: true), Ui.Text("", 30, ink: true).Keep(out need._profit)).At(Align.UpperLeft, 152, -14),
        Ui.Text("", 32, ink: true).Keep(out need._statusSatisfaction).At(Align.UpperRight, -24, -16).Size(400, 46),
        Ui.Bar(color, 750).Keep(out need._progress).At(Align.LowerLeft, 152, 28));

    static SceneObject Line(string icon, SceneObject text, SceneObject? below = null)
    {
        var line = Strip(below is null ? 110 : Height).With(PanelParts.Icon(icon, 80).At(Align.MiddleLeft, 34));
        text.Set<Label>(static label => label.Align = TextAlign.Start);
        if (below is null) return line.With(text.Fill(152, 0, 20, 0));
        below.Set<Label>(static label => (label.Align, label.Vertical, label.Wrap, label.MinSize) = (TextAlign.Start, TextVertical.Top, true, 22));
        return line.With(text.Fill(152, 96, 20, 12), below.Fill(152, 8, 20, 72));
    }

    static SceneObject Strip(float height) => Ui.Picture("Kit/Well", "Line").Size(Width, height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = height });
}
