namespace Brindlemoor.Game;

partial class UtilityHelper
{
    /// <summary>How many whole pieces there are; of what never runs out here, the sign for without end.</summary>
    public static string Show(MaterialData material, Color color) =>
        DataManager.Base.Map.Data.Infinity.Contains(material.Type) ? $"<sprite=0 color={color}>" : material.Value.ShowInt();

    /// <summary>A price, and before it what there is of it as long as that isn't enough: what is still to come is no fault.</summary>
    public static string ShowPrice(MaterialData price, Color color)
    {
        if (price.IsEnough()) return price.Value.Show();
        var (stock, asked) = (Show(price.Save, color), price.Value.Show());
        // Nearly enough must not read like enough.
        if (stock == asked) (stock, asked) = price.Save.Value.ShowOf(price.Value);
        return $"{stock}/{asked}";
    }
}
