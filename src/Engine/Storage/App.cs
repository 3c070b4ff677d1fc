using System.Reflection;
using System.Runtime.InteropServices;

namespace Brindlemoor.Engine;

/// <summary>What the game is called, which version runs, where it keeps its data and on what machine.</summary>
public static class App
{
    const string DeviceFile = "device-id";

    static readonly RunStatic<string> Folder = new(DefaultFolder), Device = new(ReadDeviceId);
    static readonly RunStatic<bool> Online = new(() => true);

    public static string Name { get; } = Attribute<AssemblyProductAttribute>()?.Product ?? "";
    /// <summary>The game's name in stores; their products begin with it.</summary>
    public const string Identifier = "org.brindlemoor.game";
    public static string Version { get; } = Attribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "";

    /// <summary>Where everything is kept that outlives a run. To be set, if at all, before anything is read from it.</summary>
    public static string DataFolder
    {
        get => Folder.Value;
        set => Folder.Value = Path.GetFullPath(value);
    }

    /// <summary>A random name for this installation. It outlives the preferences, for accounts hang on it.</summary>
    public static string DeviceId
    {
        get => Device.Value;
        set => Device.Value = value;
    }

    public static string DeviceModel => $"{RuntimeInformation.OSArchitecture} computer";
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>Whether the game may count on a network: a setting, as a desktop can't tell.</summary>
    public static bool IsOnline
    {
        get => Online.Value;
        set => Online.Value = value;
    }

    static string DefaultFolder() =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), Name);

    static string ReadDeviceId()
    {
        var file = Path.Combine(DataFolder, DeviceFile);
        try
        {
            if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known)) return known.ToString();
            var made = Guid.NewGuid().ToString();
            Directory.CreateDirectory(DataFolder);
            File.WriteAllText(file + ".new", made);
            File.Move(file + ".new", file, overwrite: true);
            return made;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Exception(error, "[App] the device id can't be kept");
            return Guid.NewGuid().ToString();
        }
    }

    static T? Attribute<T>() where T : Attribute => typeof(App).Assembly.GetCustomAttribute<T>();
}
