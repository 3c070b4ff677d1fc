namespace Brindlemoor.Game;

partial class UtilityHelper
{
    /// <summary>An amount as players read it; of what never runs out here, the sign for without end.</summary>
    public static string Show(MaterialData material, Color color) =>
        DataManager.Base.Map.Data.Infinity.Contains(material.Type) ? $"<sprite=0 color={color}>" : material.Value.ShowCount();
}
