namespace Brindlemoor.Game;

partial class UtilityHelper
{
    /// <summary>How many whole pieces there are; of what never runs out here, the sign for without end.</summary>
    public static string Show(MaterialData material, Color color) =>
        DataManager.Base.Map.Data.Infinity.Contains(material.Type) ? $"<sprite=0 color={color}>" : material.Value.ShowInt();

    /// <summary>What it takes, and before that, in red, what there is as long as that isn't enough.</summary>
    public static string ShowPrice(MaterialData price, Color color)
    {
        var (stock, asked) = (Show(price.Save, color), price.Value.Show());
        if (price.IsEnough()) return asked;
        // Nearly enough must not read like enough.
        if (stock == asked) (stock, asked) = price.Save.Value.ShowOf(price.Value);
        return $"<color={Constant.NotEnough}>{stock}</color>/{asked}";
    }
}
