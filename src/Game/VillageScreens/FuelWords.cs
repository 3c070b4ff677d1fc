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
        words.Active = false;
        return words;
    }

    public static void Show(Label line, SOConstructionWarningFurnace fire, BaseConstruction building, IReadOnlyList<MaterialData>? price)
    {
        var (left, work) = price is null ? (null, null) : (fire.EndsAfter(price), WorkAfter(building));
        // Who only loses what warmth adds has nothing to fear.
        var isWarm = left is null && work >= 1;
        var text = price is null ? null : left is { } minutes ? Localisation.Get("Fire/Ends", FurnaceConstruction.Say(minutes))
            : work is { } then ? Localisation.Get(isWarm ? "Fire/CrowdIsWarm" : "Fire/Crowd", isWarm ? Warmth.Work(then - 1) : $"{100 * (then - 1):0}") : fire.EndsHotAfter(price) ? Localisation.Get("Fire/EndsHot") : null;
        line.Object.Active = text is not null;
        (line.Text, line.Color) = (text ?? "", isWarm ? PanelParts.Soft : Constant.NotEnough);
    }

    /// <summary>How much everybody would still make if those came for whom this has beds, where all together would then make less than now.</summary>
    internal static double? WorkAfter(BaseConstruction building) => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace ? furnace.WorkWithMore(NextRoom.BedsOf(building)) : null;
}
