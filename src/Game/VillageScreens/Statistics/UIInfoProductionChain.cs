using Brindlemoor.Game;

/// <summary>Shows a recipe large, and says of the signs on it what they mean, right where they are.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Width = 920, Height = 560, Good = 280, Middle = 232, Between = 110;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        const float foot = 230;
        var view = new UIInfoProductionChain();
        var recipe = Vignette.Outside("Work", Width, Height,
            Told("Material/Wood", Ui.Still("Kit/Badge").Size(44, 44).With(Ui.Text("!", 26).Fill(4, 3, 4, 2)).Set<SceneObject>(static badge => badge.Transform.LocalScale = new(2.2f, 2.2f, 1)), "Statistic/ChainShort").At(Align.MiddleLeft),
            PanelParts.Icon("ProductionChain/Normal", Between).At(Align.LowerCenter, 0, Middle + (Good - Between) / 2),
            Told("Material/Firewood", PanelParts.Icon("Furnace/Normal", 108), "Statistic/ChainFuel").At(Align.MiddleRight));
        return Kit.Popup(view, "Statistic/ChainRead", Width + 72, 144 + Height + foot, recipe.At(Align.UpperCenter),
            PanelParts.Caption("Statistic/ChainTurn", 40).At(Align.LowerCenter, 0, 142),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter));
    }

    /// <summary>A good with the sign that stands beside it on its card, and below it what that says.</summary>
    static SceneObject Told(string good, SceneObject sign, string term)
    {
        var room = (Width - Between) / 2;
        return new SceneObject(term).Size(room, Height).With(
            PanelParts.Icon(good, Good).With(sign.At(Align.UpperRight, 10, 10)).At(Align.LowerCenter, 0, Middle),
            Ui.Picture("Kit/Speech", "Says").Size(room - 36, 108).With(Ui.Term(term, 46, ink: true).Set<Label>(static text => text.MinSize = 30).Fill(20, 14, 20, 10), Kit.Tail(180, Align.UpperCenter, 0, -8)).At(Align.LowerCenter, 0, 62));
    }
}
