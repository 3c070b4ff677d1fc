namespace Brindlemoor.Game;

partial class UtilityHelper
{
    /// <summary>An amount as players read it; of what never runs out here, the sign for without end.</summary>
    public static string Show(MaterialData material, Color color) =>
        DataManager.Base.Map.Data.Infinity.Contains(material.Type) ? $"<sprite=0 color={color}>" : material.Value.ShowCount();

    /// <summary>A price, and before it what there is of it as long as that isn't enough.</summary>
    public static string ShowPrice(MaterialData price, Color color) =>
        price.IsEnough() ? price.Value.Show() : $"<color={Constant.NotEnough}>{Show(price.Save, color)}</color>/{price.Value.Show()}";
}
