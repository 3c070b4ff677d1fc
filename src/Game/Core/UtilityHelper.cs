namespace Brindlemoor.Game;

partial class UtilityHelper
{
    /// <summary>Where an object hangs, as "/Root/Panel/Button".</summary>
    public static string GetScenePath(SceneObject? obj) => obj is null ? "" : $"{GetScenePath(obj.Parent)}/{obj.Name}";

    /// <summary>A place in a ranking: 1st, 2nd, 11th.</summary>
    public static string AddOrdinal(int num) => num < 1 ? $"{num}" : num + (num % 100 is 11 or 12 or 13 ? "th" : (num % 10) switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });
}
