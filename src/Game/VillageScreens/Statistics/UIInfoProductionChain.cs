using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Width = 860, Height = 830, Scale = 1.3f;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        var view = new UIInfoProductionChain();
        var card = ChainLayout.Example();
        card.Transform.LocalScale = new(Scale, Scale, 1);
        // Who explains it stands before the card.
        var signs = Ui.Column(6, Sign(Kit.Badge("!"), "Statistic/ChainShort"), Sign(PanelParts.Icon("Furnace/Normal", 54), "Statistic/ChainFuel")).Set<ColumnLayout>(static lines => lines.Align = Align.UpperLeft);
        return Kit.Popup(view, "Statistic/ChainRead", Width + 72, 144 + Height + 112,
            Vignette.Build(Width, Height, card.At(Align.UpperCenter, 0, -36), Vignette.Villager("1.2", "Wave", -2.1f, -300),
                Ui.Still("Kit/Speech", "Says").Size(520, 190).With(signs.At(Align.MiddleCenter, 0, 4), Kit.Tail(-90, Align.MiddleLeft, 4)).At(Align.LowerRight, -40, 70)).At(Align.UpperCenter),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter));
    }

    static SceneObject Sign(SceneObject sign, string term) => Ui.Row(14, sign, Ui.Term(term, 36, ink: true));
}
