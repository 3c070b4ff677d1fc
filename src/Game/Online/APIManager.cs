namespace Brindlemoor.Game;

/// <summary>The way to the game server: which one it is, and who the player is to it.</summary>
public sealed class APIManager : LiveSingleton<APIManager>
{
    const string Version = "/api/v1", Inside = "http://inside", Region = "RU";

    static readonly RunStatic<string> Endpoint = new(static () => AddressOf(GameServerSettings.Instance.Address));

    public static string BaseEndpoint => Endpoint.Value;
    /// <summary>A login is on its way; there is never more than one.</summary>
    public bool IsLogging { get; private set; }

    static DatasaveManager Save => DataManager.Save;

    /// <summary>Makes everybody ready who deals with accounts, and logs in.</summary>
    public static void Start()
    {
        _ = CloudManager.Instance;
        AuthManager.Instance.Init();
        Instance.Login();
    }

    /// <summary>Tells the server who plays. Its answer has the locks, the profile and how far the stored game is.</summary>
    public async void Login()
    {
        if (IsLogging) return;
        IsLogging = true;
        this.PostEvent(EventID.APILoginRequest);
        await ChooseEndpoint();
        var response = await Present();
        IsLogging = false;
        if (response.IsSucceeded && response.Id.Length > 0) Take(response);
        else this.PostEvent(EventID.APILoginFailure, response.IsSucceeded ? 0 : response.ResponseCode);
    }

    /// <summary>Asks outside of what only a known player may ask.</summary>
    internal static Task<T> Ask<T>(WebRequest<T> request) where T : WebResponse, new() =>
        Architecture.HasInstance && Architecture.Instance.GetService<IWebRequestService>() is { } service ? service.Send(request) : Task.FromResult(new T());

    static string AddressOf(string address) => (address.Length > 0 ? address.TrimEnd('/') : Inside) + Version;

    static async Task ChooseEndpoint()
    {
        var settings = GameServerSettings.Instance;
        if (!settings.Region.Equals(Region, StringComparison.OrdinalIgnoreCase) || settings.RegionalAddress.Length == 0) return;
        if (!(await Ask(new ApiRequest<EmptyResponse>(WebRequestMethod.Get, "/tool/health/1"))).IsSucceeded) Endpoint.Value = AddressOf(settings.RegionalAddress);
    }

    /// <summary>
    /// A save that was carried here from another computer names an account that isn't this one's; then it goes on under its
    /// own. Should even that be taken, as its secret was lost, it begins a new one.
    /// </summary>
    static async Task<LoginResponse> Present()
    {
        var login = Save.Login;
        var response = login.IsDeviceLoggedIn ? await Ask(new LoginRequest(login.Id, login.Avatar)) : await Ask(new LoginRequest(AdvertisingIdManager.AdvertisingId, 0));
        if (IsRefused(response) && login.IsDeviceLoggedIn && login.Id != AdvertisingIdManager.AdvertisingId) response = await Ask(new LoginRequest(AdvertisingIdManager.AdvertisingId, login.Avatar));
        if (!IsRefused(response)) return response;
        AdvertisingIdManager.SetAdvertisingId(Guid.NewGuid().ToString());
        response = await Ask(new LoginRequest(AdvertisingIdManager.AdvertisingId, login.Avatar));
        if (response.ResponseCode != 403) return response;
        // The server knows this computer under a name that nobody here remembers, and takes it for no other.
        AccountSecret.Renew();
        return await Ask(new LoginRequest(AdvertisingIdManager.AdvertisingId, login.Avatar));
    }

    static bool IsRefused(LoginResponse response) => response.ResponseCode is 401 or 403;

    void Take(LoginResponse response)
    {
        Save.Login.Login(response);
        Save.Granting.Login(response);
        Save.Cloud.Login(response);
        Save.Granting.SaveDirty();
        if (CloudManager.HasInstance)
        {
            CloudManager.Instance.Compare(response.Point);
            CloudManager.Instance.CheckDelete();
        }
        this.PostEvent(EventID.APILoginSuccess);
        if (Save.Login.IsLoggedIn && response is { GoogleId: "", AppleId: "", FacebookId: "" }) SignOutHere();
    }

    /// <summary>The name with which the player signed in belongs to another server. Here nobody would find his village by it, so the game mustn't say that he is signed in.</summary>
    static async void SignOutHere()
    {
        var login = Save.Login;
        var profile = await new UpdateRequest(login.Avatar, login.Name, "", false).Send();
        if (profile.IsSucceeded && profile.Id.Length > 0 && login == Save.Login) login.UpdateInfo(profile);
    }
}

public static class WebRequestExtension
{
    /// <summary>Asks the game server. Nobody is known to it before his first login; until then the answer is <see cref="StatusCode.Login"/>.</summary>
    public static Task<T> Send<T>(this WebRequest<T> request) where T : WebResponse, new()
    {
        if (DataManager.Save.Login.IsDeviceLoggedIn) return APIManager.Ask(request);
        var response = new T();
        response.SetResponseCode((long)StatusCode.Login);
        return Task.FromResult(response);
    }
}
