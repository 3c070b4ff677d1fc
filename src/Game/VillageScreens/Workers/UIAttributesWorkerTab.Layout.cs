namespace Brindlemoor.Game;

/// <summary>The page about how the villagers are.</summary>
static class AttributesPage
{
    const float Width = 930, Height = 252;

    public static SceneObject Build(UIAttributesWorkerTab tab)
    {
        var needs = new (UIWorkerSatisfactionBase Need, StatType Stat)[]
        {
            (new UISatisfactionTemperature(), StatType.Temperature), (new UISatisfactionFoods(), StatType.Hungry), (new UISatisfactionPhysics(), StatType.Physical),
        };
        tab._lstSatisfaction = [.. needs.Select(static need => need.Need)];
        return Ui.Scroll(Ui.Column(14, [.. needs.Select(static need => Need(need.Need, need.Stat)),
            Line("CommonIcon/Sick", Ui.Text("", 42, ink: true).Keep(out tab._sick)).Set<SceneObject>(line => tab._sickMark = line.Children[0].Get<Image>()!),
            Line("CommonIcon/Worker_On", Ui.Text("", 42, ink: true).Keep(out tab._cooldown)),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Wrap, text.Color) = (true, PanelParts.Soft)).Keep(out tab._cooldownDescription).Size(Width - 60, 90).With(new LayoutElement { PreferredWidth = Width - 60, PreferredHeight = 90 }),
            Ui.Button("Green", "Attributes/Help", tab.ShowStatusVillager, 460).With(Kit.Badge()).Keep(out tab._btnAttribute)]));
    }

    static SceneObject Need(UIWorkerSatisfactionBase need, StatType stat) => Strip(Height).With(need).With(
        PanelParts.Icon($"Stat/{stat}", 160).At(Align.MiddleLeft, 26),
        Ui.Row(24, Ui.Term($"Name_Stat/{stat}", 48, ink: true), Ui.Text("", 32, ink: true).Keep(out need._profit)).At(Align.UpperLeft, 214, -40),
        Ui.Text("", 38, ink: true).Keep(out need._statusSatisfaction).At(Align.UpperRight, -28, -46).Size(400, 46),
        Ui.Bar("Green", 688).Keep(out need._progress).At(Align.LowerLeft, 214, 62));

    static SceneObject Line(string icon, SceneObject text) => Strip(150).With(PanelParts.Icon(icon, 104).At(Align.MiddleLeft, 54), text.Set<Label>(static label => label.Align = TextAlign.Start).Fill(214, 0, 20, 0));

    static SceneObject Strip(float height) => Ui.Picture("Kit/Well", "Line").Size(Width, height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = height });
}
