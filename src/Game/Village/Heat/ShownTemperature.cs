namespace Brindlemoor.Game;

/// <summary>Temperatures as the player reads them.</summary>
public static partial class UtilityHelper
{
    const double FahrenheitStep = 1.8, FahrenheitZero = 32;

    static bool IsFahrenheit => DataManager.Save.Temperature.TempMeasureUnit == TempMeasureUnit.Fahrenheit;

    public static double GetShownTemperature(double celsius) => IsFahrenheit ? celsius * FahrenheitStep + FahrenheitZero : celsius;

    /// <summary>How warm the village is: below and above this nobody feels a difference.</summary>
    public static double GetShownClimate(double celsius)
    {
        var range = DataManager.Live.Config.Temperature_Clamp;
        return GetShownTemperature(Math.Clamp(celsius, range.X, range.Y));
    }

    /// <summary>A difference between two temperatures.</summary>
    public static double GetShownTemperatureMod(double celsius) => IsFahrenheit ? celsius * FahrenheitStep : celsius;

    public static string GetShownTemperatureUnit() => $"<sup><b>O</b></sup>{(IsFahrenheit ? "F" : "C")}";
}
