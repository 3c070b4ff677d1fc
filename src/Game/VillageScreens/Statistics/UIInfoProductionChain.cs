using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    /// <summary>The card is as large as a real one, times this.</summary>
    const float Scale = 1.5f, Says = 330;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        var view = new UIInfoProductionChain();
        var card = ChainLayout.Example();
        card.Transform.LocalScale = new(Scale, Scale, 1);
        return Kit.Popup(view, "Statistic/ChainRead", 860, 800, card.At(Align.UpperCenter, 0, -20), Below("Statistic/ChainUsed", -175, -136), Below("Statistic/ChainMade", 175, 204),
            Ui.Row(56, Sign(Kit.Badge("!"), "Statistic/ChainShort"), Sign(PanelParts.Icon("Furnace/Normal", 54), "Statistic/ChainFuel")).At(Align.LowerCenter, 0, 128),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 320).At(Align.LowerCenter, 0, 6));
    }

    /// <summary>A few words that point at a figure of the card.</summary>
    static SceneObject Below(string term, float x, float at)
    {
        var pointer = Ui.Picture("Kit/Tooltip_Arrow").At(Align.UpperCenter, at - x, 20);
        pointer.Transform.LocalScale = new(1, -1, 1);
        return new SceneObject(term).Size(Says, 46).At(Align.UpperCenter, x, -20 - ChainLayout.Height * Scale - 30).With(Ui.Term(term, 34, ink: true).Set<Label>(static text => text.MinSize = 22).Fill(), pointer);
    }

    static SceneObject Sign(SceneObject sign, string term) => Ui.Row(12, sign, Ui.Term(term, 32, ink: true));
}
