using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Width = 860, Height = 870, Scale = 1.5f;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        var view = new UIInfoProductionChain();
        var card = ChainLayout.Example();
        card.Transform.LocalScale = new(Scale, Scale, 1);
        return Kit.Popup(view, "Statistic/ChainRead", Width + 72, 144 + Height + 112,
            Ui.Picture("Kit/Well", "Page").Size(Width, Height).With(card.At(Align.UpperCenter, 0, -90),
                Line(266, -70, -126), Told("Statistic/ChainFuel").At(Align.UpperCenter, 150, -16), Line(-82, -290, -504), Told("Statistic/ChainShort").At(Align.UpperCenter, 20, -512),
                Vignette.Villager("1.2", "Wave", -1.5f, -300),
                Ui.Still("Kit/Speech", "Says").Size(540, 120).With(Ui.Term("Statistic/ChainTurn", 38, ink: true).Fill(24, 14, 24, 12), Kit.Tail(-90, Align.MiddleLeft, 4)).At(Align.LowerRight, -40, 70)).At(Align.UpperCenter),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter));
    }

    /// <summary>What a sign of the card means, at the end of the line that leads there.</summary>
    static SceneObject Told(string term) => Ui.Term(term, 38, ink: true).Size(460, 54);

    static SceneObject Line(float x, float top, float bottom) => Ui.Still("Kit/White", "Line").Set<Image>(static line => line.Color = Ui.Ink).Size(7, top - bottom).At(Align.UpperCenter, x, top);
}
