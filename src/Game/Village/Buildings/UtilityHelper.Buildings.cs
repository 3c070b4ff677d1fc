namespace Brindlemoor.Game;

// What is asked of buildings.
partial class UtilityHelper
{
    /// <summary>How warm a furnace of this tier makes the village when nothing else does; -1 is its present one.</summary>
    public static float GetBaseTemperature(ConstructionSave save, int level = -1)
    {
        var config = DataManager.Live.Config;
        var tier = level == -1 ? save.Tier : level;
        return DataManager.Base.Map.Data.Temperature + config.Temperature + config.Temperature_Tier * config.Temperature_Rate * tier;
    }

    /// <summary>Whether a building stands and has grown as far as asked.</summary>
    public static bool IsBuild(UpgradeConstructionData? data) =>
        data is null || DataManager.Save.Construction.Dictionary.GetValueOrDefault(data.Construction) is { Lock: false } save && save.Tier >= data.Tier;
}
