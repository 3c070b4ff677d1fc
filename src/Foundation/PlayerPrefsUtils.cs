/*
 * Saves and loads typed values through Preferences.Shared, which is given ints, floats and texts
 * here. Bools become ints, while dates, vectors, rotations and colours become text. Every access
 * to a single key passes through Prefix, so callers use bare keys. The Get and Set of a kind must
 * agree on the form, or stored values become unreadable.
 */
using System.Globalization;
using System.Numerics;

namespace Brindlemoor.Foundation;

/// <summary>Preferences of more kinds than the store knows, under the name of the game.</summary>
public static class PlayerPrefsUtils
{
    const string DateFormat = "MM/dd/yyyy HH:mm:ss";

    /// <summary>
    /// With the name "Game", "volume" is kept as "Game.volume". A change of App.Name therefore puts
    /// earlier entries out of reach.
    /// </summary>
    public static string Prefix(string key) => App.Name.Length > 0 ? $"{App.Name}.{key}" : key;
    public static bool HasKey(string key) => Preferences.Shared.Has(Prefix(key));
    public static void DeleteKey(string key) => Preferences.Shared.Delete(Prefix(key));

    /// <summary>Deletes all preferences, saves and other owners' included.</summary>
    public static void DeleteAll() => Preferences.Shared.DeleteAll();

    /// <summary>
    /// Only a stored 1 is true; any other number reads as false.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;
    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);
    public static int GetInt(string key, int defaultValue = 0) => Preferences.Shared.GetInt(Prefix(key), defaultValue);
    public static void SetInt(string key, int value) => Preferences.Shared.SetInt(Prefix(key), value);
    public static float GetFloat(string key, float defaultValue = 0) => Preferences.Shared.GetFloat(Prefix(key), defaultValue);
    public static void SetFloat(string key, float value) => Preferences.Shared.SetFloat(Prefix(key), value);
    public static string GetString(string key, string defaultValue = "") => Preferences.Shared.GetText(Prefix(key), defaultValue);
    public static void SetString(string key, string value) => Preferences.Shared.SetText(Prefix(key), value);

    /// <summary>To the second; the time zone isn't kept.</summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue = default) =>
        DateTime.TryParse(GetString(key), CultureInfo.InvariantCulture, out var date) ? date : defaultValue;
    /// <summary>
    /// The slashes and colons in the format follow the culture, so the invariant one is needed for
    /// GetDateTime to read the same text on every machine.
    /// </summary>
    public static void SetDateTime(string key, DateTime value) => SetString(key, value.ToString(DateFormat, CultureInfo.InvariantCulture));

    public static Vector2 GetVector2(string key, Vector2 defaultValue = default) => Read(key, defaultValue, StringExtensions.ToVector2);
    public static void SetVector2(string key, Vector2 value) => SetString(key, Vector2Extensions.ToString(value));
    public static Vector3 GetVector3(string key, Vector3 defaultValue = default) => Read(key, defaultValue, StringExtensions.ToVector3);
    public static void SetVector3(string key, Vector3 value) => SetString(key, Vector3Extensions.ToString(value));
    public static Vector4 GetVector4(string key, Vector4 defaultValue = default) => Read(key, defaultValue, StringExtensions.ToVector4);
    public static void SetVector4(string key, Vector4 value) => SetString(key, Vector4Extensions.ToString(value));

    /// <summary>Kept as degrees about the axes.</summary>
    public static Quaternion GetQuaternion(string key, Quaternion defaultValue = default) =>
        QuaternionExtensions.FromEuler(GetVector3(key, defaultValue == default ? Vector3.Zero : defaultValue.ToEuler()));
    /// <summary>
    /// Going through angles keeps the turn, not the exact components: the quaternion read back may
    /// have the opposite sign. GetQuaternion replaces an all-zero default by zero angles, since
    /// ToEuler would make NaN of it, and so returns no rotation.
    /// </summary>
    public static void SetQuaternion(string key, Quaternion value) => SetVector3(key, value.ToEuler());

    /// <summary>
    /// X, Y, Z and W carry red, green, blue and alpha, the order in which ColorExtensions.ToString
    /// writes them.
    /// </summary>
    public static Color GetColor(string key, Color defaultValue = default) => Read(key, defaultValue, text =>
    {
        var channels = text.ToVector4();
        return new Color(channels.X, channels.Y, channels.Z, channels.W);
    });
    public static void SetColor(string key, Color value) => SetString(key, ColorExtensions.ToString(value));

    /// <summary>
    /// A missing key reads as a text without length, which skips the parser and gives the default.
    /// Any other text goes to the parser, and what that returns or throws reaches the caller.
    /// </summary>
    static T Read<T>(string key, T defaultValue, Func<string, T> parse) => GetString(key) is { Length: > 0 } text ? parse(text) : defaultValue;
}
