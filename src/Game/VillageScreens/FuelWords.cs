namespace Brindlemoor.Game;

/// <summary>Beside a button that pays with what the furnace burns: when the fire will go out for want of it.</summary>
static class FuelWords
{
    public static SceneObject Build(out Label line)
    {
        var words = Ui.Text("", 32, ink: true).Keep(out line);
        (line.Color, words.Active) = (Constant.NotEnough, false);
        return words;
    }

    public static void Show(Label line, double? minutes)
    {
        line.Object.Active = minutes is not null;
        if (minutes is { } left) line.Text = Localisation.Get("Fire/Ends", FurnaceConstruction.Say(left));
    }
}
