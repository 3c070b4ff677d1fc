using Brindlemoor.Game;

/// <summary>Says how a recipe's card is read, on one of them.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Width = 640, Height = 270, Label = 74, Way = 30;

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build() => Kit.Popup(new UIInfoProductionChain(), "Statistic/Chain", 860, 144 + Height + 2 * (Label + Way) + 24,
        Ui.Picture("Kit/Recipe", "Card").Size(Width, Height).At(Align.MiddleCenter).With(
            Good("Material/Wood", "-40", -190).With(Kit.Badge().At(Align.UpperRight, 4, 4)),
            Ui.Picture("Sign/Right").Set<Image>(static arrow => arrow.Color = Color.Hex("#5FB548")).Size(90, 90).At(Align.MiddleCenter, -10, 10),
            Good("Material/Firewood", "+20", 170),
            Ui.Picture("Furnace/Normal", "Fuel").Set<Image>(static fire => fire.KeepsAspect = true).Size(62, 66).At(Align.UpperRight, -14, -12),
            Says("Statistic/ChainShort", -170, -118, isAbove: true), Says("Statistic/ChainFuel", 190, 275, isAbove: true), Says("Statistic/ChainUsed", -180, -190, isAbove: false), Says("Statistic/ChainMade", 180, 170, isAbove: false)));

    static SceneObject Good(string picture, string amount, float x) => PanelParts.Icon(picture, 150).At(Align.MiddleCenter, x, 16)
        .With(Ui.Text(amount, 38, ink: true).At(Align.LowerCenter, 0, -46).Size(150, 50));

    /// <summary>A few words that point at the card.</summary>
    static SceneObject Says(string term, float x, float at, bool isAbove)
    {
        var pointer = Ui.Picture("Kit/Tooltip_Arrow").At(Align.LowerCenter, at - x, isAbove ? -20 : Label + 20);
        pointer.Transform.LocalScale = new(1, isAbove ? 1 : -1, 1);
        return Ui.Picture("Kit/Tooltip").Size(340, Label).At(isAbove ? Align.UpperCenter : Align.LowerCenter, x, (isAbove ? 1 : -1) * (Label + Way - 10))
            .With(Ui.Term(term, 32).Set<Label>(static text => text.MinSize = 22).Fill(16, 8, 16, 8), pointer);
    }
}
