namespace Brindlemoor.Game;

/// <summary>Beside a button that pays with what the furnace burns: when the fire will go out for want of it, or that it can no longer burn hot in the cold.</summary>
static class FuelWords
{
    public static SceneObject Build(out Label line)
    {
        var words = Ui.Text("", 32, ink: true).Keep(out line);
        (line.Color, words.Active) = (Constant.NotEnough, false);
        return words;
    }

    public static void Show(Label line, SOConstructionWarningFurnace fire, IReadOnlyList<MaterialData>? price)
    {
        var (minutes, isHotLost) = price is null ? default : (fire.EndsAfter(price), fire.EndsHotAfter(price));
        line.Object.Active = minutes is not null || isHotLost;
        if (line.Object.Active) line.Text = minutes is { } left ? Localisation.Get("Fire/Ends", FurnaceConstruction.Say(left)) : Localisation.Get("Fire/EndsHot");
    }
}
