using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Scale = 2, Width = ChainLayout.Width * Scale, Height = ChainLayout.Height * Scale;
    const float Gap = 28, Line = 76;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        var view = new UIInfoProductionChain();
        var card = ChainLayout.Example();
        card.Transform.LocalScale = new(Scale, Scale, 1);
        var told = new GridLayout { Cell = new(Width / 2, Line), Columns = 2 };
        return Kit.Popup(view, "Statistic/ChainRead", Width + 72 + 2 * Gap, 144 + Height + Gap + 2 * Line + 132,
            card.At(Align.UpperCenter), Pointer(1, Align.MiddleLeft).At(Align.UpperLeft, Gap + 206 * Scale, -92 * Scale), Pointer(2, Align.MiddleRight).At(Align.UpperRight, -Gap - 78 * Scale, -24 * Scale), Pointer(3, Align.MiddleRight).At(Align.UpperLeft, Gap + 172 * Scale, -293 * Scale),
            new SceneObject("Told").Size(Width, 2 * Line).With(told).At(Align.UpperCenter, 0, -Height - Gap).With(
                Told(Number(1), "Statistic/ChainShort"), Told(Number(2), "Statistic/ChainFuel"), Told(Number(3), "Statistic/ChainMade"),
                Told(Ui.Still("Sign/Info").Set<Image>(static sign => sign.Color = PanelParts.Soft).Size(52, 52), "Statistic/ChainTurn")),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter));
    }

    /// <summary>Stands off the sign of the card that it explains, with a line to it.</summary>
    static SceneObject Pointer(int number, Align side)
    {
        const float length = 34, under = 4;
        var line = Ui.Picture("Kit/Round", "Line").Set<Image>(static line => (line.Color, line.TakesTaps) = (Ui.Ink, false)).Size(length, 8);
        return Number(number).With(line.At(side, side == Align.MiddleLeft ? under - length : length - under));
    }

    /// <summary>Stands beside a sign of the card, and again before what that means.</summary>
    static SceneObject Number(int number) => Ui.Still("Kit/Badge_Blue", "Number").Size(44, 44).With(Ui.Text($"{number}", 30).Fill(4, 3, 4, 2)).Set<SceneObject>(static badge => badge.Transform.LocalScale = new(1.3f, 1.3f, 1));

    static SceneObject Told(SceneObject sign, string term) => new SceneObject(term).With(
        sign.At(Align.MiddleLeft), Ui.Term(term, 38, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).Fill(74, 0, 8, 0));
}
