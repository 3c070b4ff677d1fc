namespace Brindlemoor.Game;

/// <summary>
/// Beside a button that pays with what the furnace burns: when the fire will go out for want of it, or that it can no longer burn hot in the cold. Where
/// people move in: that the fire is too small for them.
/// </summary>
static class FuelWords
{
    public static SceneObject Build(out Label line)
    {
        var words = Ui.Text("", 32, ink: true).Set<Label>(static text => text.Wrap = true).Keep(out line).With(new LayoutElement { MaxWidth = 560 });
        (line.Color, words.Active) = (Constant.NotEnough, false);
        return words;
    }

    public static void Show(Label line, SOConstructionWarningFurnace fire, BaseConstruction building, IReadOnlyList<MaterialData>? price)
    {
        var text = price is null ? null : fire.EndsAfter(price) is { } left ? Localisation.Get("Fire/Ends", FurnaceConstruction.Say(left))
            : WorkAfter(building) is { } work ? Localisation.Get("Fire/Crowd", $"{100 * (work - 1):0}") : fire.EndsHotAfter(price) ? Localisation.Get("Fire/EndsHot") : null;
        line.Object.Active = text is not null;
        if (text is not null) line.Text = text;
    }

    /// <summary>How much everybody would still make if those came for whom this has beds, where all together would then make less than now.</summary>
    internal static double? WorkAfter(BaseConstruction building) => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace ? furnace.WorkWithMore(NextRoom.BedsOf(building)) : null;
}
