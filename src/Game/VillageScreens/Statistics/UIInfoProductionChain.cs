using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Width = 640, Height = 270, Label = 46, Way = 34, Foot = 130;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        var view = new UIInfoProductionChain();
        return Kit.Popup(view, "Statistic/ChainRead", 860, 144 + Height + 2 * (Label + Way) + 48 + Foot, Card().At(Align.MiddleCenter, 0, Foot / 2), Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 320).At(Align.LowerCenter, 0, 6));
    }

    static SceneObject Card() =>
        Ui.Picture("Kit/Recipe", "Card").Size(Width, Height).With(
            Good("Material/Wood", "-40", -190).With(Kit.Badge().At(Align.UpperRight, 4, 4)),
            Ui.Picture("Sign/Right").Set<Image>(static arrow => arrow.Color = Color.Hex("#5FB548")).Size(90, 90).At(Align.MiddleCenter, -10, 10),
            Good("Material/Firewood", "+20", 170),
            Ui.Picture("Furnace/Normal", "Fuel").Set<Image>(static fire => fire.KeepsAspect = true).Size(62, 66).At(Align.UpperRight, -14, -12),
            Says("Statistic/ChainShort", -170, -118, isAbove: true), Says("Statistic/ChainFuel", 190, 275, isAbove: true), Says("Statistic/ChainUsed", -180, -190, isAbove: false), Says("Statistic/ChainMade", 180, 170, isAbove: false));

    static SceneObject Good(string picture, string amount, float x) => PanelParts.Icon(picture, 150).At(Align.MiddleCenter, x, 16)
        .With(Ui.Text(amount, 38, ink: true).At(Align.LowerCenter, 0, -46).Size(150, 50));

    /// <summary>A few words that point at the card.</summary>
    static SceneObject Says(string term, float x, float at, bool isAbove)
    {
        var pointer = Ui.Picture("Kit/Tooltip_Arrow").At(Align.LowerCenter, at - x, isAbove ? -22 : Label + 22);
        pointer.Transform.LocalScale = new(1, isAbove ? 1 : -1, 1);
        return new SceneObject(term).Size(340, Label).At(isAbove ? Align.UpperCenter : Align.LowerCenter, x, (isAbove ? 1 : -1) * (Label + Way - 10))
            .With(Ui.Term(term, 34, ink: true).Set<Label>(static text => text.MinSize = 22).Fill(), pointer);
    }
}
