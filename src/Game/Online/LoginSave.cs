/// <summary>Who the player is: on the game server, with sign-in providers, and to others.</summary>
public sealed class LoginSave : BaseDataSave
{
    // Some devices answer with these where they have no id.
    const string NoId = "0000-0000-0000-0000", NoGuid = "00000000-0000-0000-0000-000000000000";

    public string Id = "";
    public string GoogleId = "";
    public string AppleId = "";
    public string FacebookId = "";
    public string AppsflyerId = "";
    public bool FirstTimeLogin;
    public string Name = "You";
    public int Avatar;
    public int Frame;
    public string DisplayName = "";
    public string PhotoUrl = "";

    bool _isAuth;

    public bool IsFacebookLoggedIn => FacebookId.IsNotNullEmpty();
    public bool IsGoogleLoggedIn => GoogleId.IsNotNullEmpty();
    public bool IsAppleLoggedIn => AppleId.IsNotNullEmpty();
    public bool IsDeviceLoggedIn => Id.IsNotNullEmpty();
    public bool IsLoggedIn => IsDeviceLoggedIn && (IsFacebookLoggedIn || IsGoogleLoggedIn || IsAppleLoggedIn);
    /// <summary>The server has accepted this identity in this run.</summary>
    public bool IsAuth => _isAuth;
    /// <summary>The account belongs to this device.</summary>
    public bool IsOwner => Id == App.DeviceId || Id == AdvertisingIdManager.AdvertisingId;

    public override void Fix()
    {
        base.Fix();
        if (Id is NoId or NoGuid)
        {
            Id = GoogleId = AppleId = FacebookId = DisplayName = PhotoUrl = "";
            Dirty();
        }
        CheckFirstTime();
    }

    /// <summary>Takes what the server knows; what it leaves empty stays.</summary>
    public void Login(LoginResponse response)
    {
        Take(ref Id, response.Id);
        Take(ref Name, response.Name);
        Take(ref GoogleId, response.GoogleId);
        Take(ref AppleId, response.AppleId);
        Take(ref FacebookId, response.FacebookId);
        Take(ref DisplayName, response.DisplayName);
        Take(ref PhotoUrl, response.PhotoUrl);
        Avatar = response.Avatar;
        Frame = response.Frame;
        _isAuth = true;
        CheckFirstTime();
        Dirty();
    }

    /// <summary>Takes everything as the server has it, also what is empty there.</summary>
    public void UpdateInfo(LoginResponse response)
    {
        (Id, Name, GoogleId, AppleId, FacebookId) = (response.Id, response.Name, response.GoogleId, response.AppleId, response.FacebookId);
        Avatar = response.Avatar;
        Frame = response.Frame;
        _isAuth = true;
        CheckFirstTime();
        Dirty();
    }

    /// <summary>After a cloud copy: the player stays who was signed in.</summary>
    public void KeepLogin(LoginSave? cache)
    {
        _isAuth = true;
        if (cache is null) return;
        Id = cache.Id;
        AppsflyerId = cache.AppsflyerId;
        if (!IsGoogleLoggedIn) Take(ref GoogleId, cache.GoogleId);
        if (!IsAppleLoggedIn) Take(ref AppleId, cache.AppleId);
        if (!IsFacebookLoggedIn) Take(ref FacebookId, cache.FacebookId);
        CheckFirstTime();
        Dirty();
    }

    public void SetAppsflyerId(string id) => Set(ref AppsflyerId, id);
    public void SetName(string name) => Set(ref Name, name);
    public void SetAvatar(int avatar) => Set(ref Avatar, avatar);
    public void SetFrame(int frame) => Set(ref Frame, frame);

    /// <summary>Who signed in there; none for nobody any more.</summary>
    public void SetProvider(AuthProvider provider, AuthResult? who)
    {
        switch (provider)
        {
            case AuthProvider.Google: GoogleId = who?.UserId ?? ""; break;
            case AuthProvider.Facebook: FacebookId = who?.UserId ?? ""; break;
            case AuthProvider.Apple: AppleId = who?.UserId ?? ""; break;
        }
        if (who is not null)
        {
            Take(ref DisplayName, who.DisplayName);
            Take(ref PhotoUrl, who.PhotoUrl);
        }
        CheckFirstTime();
        Dirty();
    }

    void CheckFirstTime()
    {
        if (FirstTimeLogin || !IsLoggedIn) return;
        FirstTimeLogin = true;
        Dirty();
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Dirty();
    }

    static void Take(ref string field, string value)
    {
        if (value.IsNotNullEmpty()) field = value;
    }
}
