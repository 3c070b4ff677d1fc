using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Scale = 1.5f;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        var view = new UIInfoProductionChain();
        var card = ChainLayout.Example();
        card.Transform.LocalScale = new(Scale, Scale, 1);
        return Kit.Popup(view, "Statistic/ChainRead", 860, 930, card.At(Align.UpperCenter, 0, -6),
            Ui.Row(56, Sign(Kit.Badge("!"), "Statistic/ChainShort"), Sign(PanelParts.Icon("Furnace/Normal", 54), "Statistic/ChainFuel")).At(Align.LowerCenter, 0, 128),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 320).At(Align.LowerCenter, 0, 6));
    }

    static SceneObject Sign(SceneObject sign, string term) => Ui.Row(12, sign, Ui.Term(term, 32, ink: true));
}
