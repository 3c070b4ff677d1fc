using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Which device this is, and whether a tester sits at it.</summary>
public interface IDeviceService : IService
{
    string ID { get; }
    bool IsBlacklist { get; }

    void AddBlacklistDevice(string deviceId);
    void RemoveBlacklistDevice(string deviceId);
}

/// <summary>Devices of testers.</summary>
public sealed class DeviceServiceSettings : ServiceSettingsSingleton<DeviceServiceSettings>
{
    public List<DeviceBlacklist> deviceBlacklists { get; set; } = [];

    public bool Contains(string id) => deviceBlacklists.Exists(d => d.id == id);

    public bool TryAddBlacklistDevice(string id)
    {
        if (Contains(id)) return false;
        deviceBlacklists.Add(new DeviceBlacklist("", id));
        return true;
    }

    public bool RemoveBlacklistDevice(string id)
    {
        var last = deviceBlacklists.FindLastIndex(d => d.id == id);
        if (last >= 0) deviceBlacklists.RemoveAt(last);
        return last >= 0;
    }
}

/// <summary>A tester's device: a name for people, and its id.</summary>
public sealed record DeviceBlacklist(string name, string id);

/// <summary>A desktop has no id of its own, so the game made one when it was installed.</summary>
sealed class DeviceService : Service, IDeviceService
{
    const int AdIdTimeout = 1000;

    public override int Priority => -1;
    public string ID { get; private set; } = "";
    public bool IsBlacklist { get; private set; }

    public override async Task OnInitialize(IArchitecture architecture)
    {
        ID = (await new AdvertisingIdentifier().RequestAdId(AdIdTimeout)).AdvertisingId;
        Check();
        Log.Info($"{App.Name} {App.Version} / {App.OperatingSystem} / {App.DeviceModel} / Blacklist : {IsBlacklist}");
    }

    public void AddBlacklistDevice(string deviceId)
    {
        DeviceServiceSettings.Instance.TryAddBlacklistDevice(deviceId);
        Check();
    }

    public void RemoveBlacklistDevice(string deviceId)
    {
        DeviceServiceSettings.Instance.RemoveBlacklistDevice(deviceId);
        Check();
    }

    void Check() => IsBlacklist = DeviceServiceSettings.Instance.Contains(ID);
}

/// <summary>The short way to what is known about the device.</summary>
public static class DeviceManager
{
    public static string Id => Architecture.Instance.GetService<IDeviceService>()!.ID;
    public static bool IsBlackList => Architecture.Instance.GetService<IDeviceService>()!.IsBlacklist;
    public static string AppVersion => App.Version;
    public static string DeviceId => App.DeviceId;
    public static string DeviceModel => App.DeviceModel;
    public static string OsVersion => App.OperatingSystem;
}

/// <summary>The id under which the player is known to analytics and to the game server.</summary>
public static class AdvertisingIdManager
{
    const string PlayerPrefsKey = "AdvertisingId";

    public static string AdvertisingId => Preferences.Shared.GetText(PlayerPrefsKey, App.DeviceId);

    public static void SetAdvertisingId(string id) => Preferences.Shared.SetText(PlayerPrefsKey, id);
}
