/*
 * Describes the questions that the game posts to its server and the answers they are read into. A
 * request class passes its method and path to ApiRequest, which puts the base endpoint in front
 * and adds the API key; the caller builds the request and awaits Send. Values come either from the
 * constructor or straight from the save and the device, and they are read while the request is
 * being built. A request is therefore a picture of that moment: build it after the save has
 * changed, not before.
 */
namespace Brindlemoor.Game;

/// <summary>A question to the game server. What its class declares goes along, in that order.</summary>
public class ApiRequest<T>(WebRequestMethod method, string path, int timeout = 0)
    : WebRequest<T>(method, APIManager.BaseEndpoint + path, GameServerSettings.Instance.ApiKey, timeout) where T : WebResponse, new()
{
    /// <summary>
    /// Static because the property initialisers of the derived requests use it, and C# lets an
    /// initialiser reach static members but not those of the instance.
    /// </summary>
    protected static DatasaveManager Save => DataManager.Save;
}

/// <summary>Who plays, and on what.</summary>
public sealed class LoginRequest(string id, int avatar) : ApiRequest<LoginResponse>(WebRequestMethod.Post, "/user/login/")
{
    /// <summary>
    /// Handed in by the caller, while the other requests that name the player take Save.Login.Id
    /// themselves.
    /// </summary>
    public string Id { get; } = id;
    public int Avatar { get; } = avatar;
    public string AppVersion { get; } = DeviceManager.AppVersion;
    public string AppsflyerId { get; } = Save.Login.AppsflyerId;
    public int Frame { get; } = Save.Login.Frame;
    public string DeviceModel { get; } = DeviceManager.DeviceModel;
    public string OsVersion { get; } = DeviceManager.OsVersion;
    /// <summary>
    /// Made by the same call as in UpdateRequest, so a change to GetCloudSave alters both
    /// questions.
    /// </summary>
    public string Currency { get; } = MaterialExtension.GetCloudSave();
    public int Level { get; } = Save.MapNormal.Id;
}

/// <summary>The player's profile, with his whole game or without it.</summary>
public sealed class UpdateRequest(int avatar, string name, string metadata, bool force) : ApiRequest<UpdateResponse>(WebRequestMethod.Post, "/user/update/")
{
    public string Id { get; } = Save.Login.Id;
    public int Avatar { get; } = avatar;
    public int Frame { get; } = Save.Login.Frame;
    public string AppVersion { get; } = DeviceManager.AppVersion;
    public string Name { get; } = name;
    public string Metadata { get; } = metadata;
    /// <summary>
    /// Read from the save at construction, whereas Metadata was put together by the caller
    /// beforehand. If the save changes in between, the two tell of different moments.
    /// </summary>
    public double Point { get; } = Save.Cloud.Point;
    public bool Force { get; } = force;
    public string Currency { get; } = MaterialExtension.GetCloudSave();
    public int Level { get; } = Save.MapNormal.Id;
}

/// <summary>
/// Derives from LoginResponse, so whatever handles the answer to a login can take this one too.
/// </summary>
public sealed class UpdateResponse : LoginResponse
{
    public int Ban { get; set; }
    public string BalanceCurrency { get; set; } = "";
    public int CurrentLevel { get; set; }
}

/// <summary>The game that the server keeps; an empty text when there is none.</summary>
public sealed class ReadResponse : KeyResponse
{
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public int Avatar { get; set; }
    public int Ban { get; set; }
    public double Point { get; set; }
    public string Metadata { get; set; } = "";
    public string DisplayName { get; set; } = "";
    public string PhotoUrl { get; set; } = "";
    /// <summary>
    /// A DateTime can't be null and starts in the year 1, so a date left out would pass for a very
    /// old game. The empty texts and zeros above have no such mark.
    /// </summary>
    [Needed] public DateTime UpdatedAt { get; set; }
}

public sealed class LinkProviderRequest(AuthProvider provider, string providerId) : ApiRequest<MetadataResponse>(WebRequestMethod.Post, "/user/link/")
{
    public AuthProvider Provider { get; } = provider;
    public string ProviderId { get; } = providerId;
    /// <summary>
    /// The same Save.Login.Id that UpdateRequest declares as Id. The declared properties are what
    /// is sent, so the two names can't be evened out on this side alone.
    /// </summary>
    public string UId { get; } = Save.Login.Id;
    public string DeviceId { get; } = DeviceManager.Id;
    public string AppVersion { get; } = DeviceManager.AppVersion;
    public string DisplayName { get; } = Save.Login.DisplayName;
    public string PhotoUrl { get; } = Save.Login.PhotoUrl;
    public double Point { get; } = Save.Cloud.Point;
}

/// <summary>
/// Names only the kind of provider, without the provider's id that linking sends. The answer has
/// the same type as that of linking.
/// </summary>
public sealed class UnLinkProviderRequest(AuthProvider provider) : ApiRequest<MetadataResponse>(WebRequestMethod.Post, "/user/unlink/")
{
    public AuthProvider Provider { get; } = provider;
    public string UId { get; } = Save.Login.Id;
    public string DeviceId { get; } = DeviceManager.Id;
    public string AppVersion { get; } = DeviceManager.AppVersion;
}

/// <summary>Another game that belongs to the account; empty when there is none.</summary>
public sealed class MetadataResponse : KeyResponse
{
    public string Metadata { get; set; } = "";
}

public sealed class UpdateGrantingRequest(GrantingData granting, bool sendMail) : ApiRequest<UpdateGrantingResponse>(WebRequestMethod.Post, "/user/update_granting/")
{
    public string Id { get; } = Save.Login.Id;
    /// <summary>
    /// Lock and UnLock are texts taken when the request is built; what is locked in the
    /// GrantingData afterwards doesn't reach this request.
    /// </summary>
    public string Lock { get; } = granting.LockString;
    public string UnLock { get; } = granting.UnlockString;
    public bool SendMail { get; } = sendMail;
}

public sealed class UpdateGrantingResponse : KeyResponse
{
    public string Granting { get; set; } = "";
}

public sealed class ResourceHistoryRequest(List<ResourceHistoryRequestItem> history) : ApiRequest<EmptyResponse>(WebRequestMethod.Post, "/user/resource_history/")
{
    public string UId { get; } = Save.Login.Id;
    /// <summary>
    /// The caller's own list, not a copy: clearing or filling it before the body is written changes
    /// what goes out.
    /// </summary>
    public List<ResourceHistoryRequestItem> History { get; } = history;
}

public sealed class MessageRequest(string message) : ApiRequest<EmptyResponse>(WebRequestMethod.Post, "/tool/log/")
{
    public string Message { get; } = message;
}

/// <summary>
/// The path is joined to the endpoint as it stands, here without a closing slash.
/// SOAPIGiftCodeUse.Use also sets Mark from its pending entry, so a question put again carries the
/// same mark and code as the first.
/// </summary>
public sealed class GiftCodeUseRequest(string code) : ApiRequest<GiftCodeUseResponse>(WebRequestMethod.Post, "/gift-code/use")
{
    public string UId { get; } = Save.Login.Id;
    public string Code { get; } = code;
}

/// <summary>A code as the server knows it, and what it pays.</summary>
public class GiftCodeReadResponse : KeyResponse
{
    /// <summary>
    /// Has to equal the code that was asked for, or Refusal answers NotFound. After a payment in
    /// loots it also serves as their source.
    /// </summary>
    public string Name { get; set; } = "";
    /// <summary>
    /// Tried first as the name of a PackageType, then as a list of loots parted by '|'. An empty
    /// one is refused as BlackField.
    /// </summary>
    public string Value { get; set; } = "";
}

public sealed class GiftCodeUseResponse : GiftCodeReadResponse
{
    /// <summary>
    /// Use sorts the codes itself: 0, Login, 429 and everything from 500 up leave the question
    /// pending, while other codes delete the entry before they are returned.
    /// </summary>
    protected override bool TakesAnyCode => true;
}
