namespace Brindlemoor.Game;

/// <summary>Where somebody can be known by a name. The numbers are the server's.</summary>
public enum AuthProvider { Device = 0, Facebook = 1, Google = 2, Twitter = 3, Microsoft = 4, Apple = 5 }

/// <summary>Who signed in. The password goes to the server once and is kept nowhere.</summary>
public sealed record AuthResult(string UserId, string DisplayName = "", string PhotoUrl = "")
{
    internal string Password { get; init; } = "";
}

/// <summary>A way to sign in.</summary>
public interface IAuthenticationProvider
{
    /// <summary>None when the player thinks better of it.</summary>
    Task<AuthResult?> SignIn();
    Task SignOut();
}

/// <summary>Asks for a name and a password, which the game server knows.</summary>
sealed class LocalAuthenticationProvider : IAuthenticationProvider
{
    public Task<AuthResult?> SignIn() => GameScene.Instance?.Show<UIAccount>() is { } dialog ? dialog.Answer : Task.FromResult<AuthResult?>(null);
    public Task SignOut() => Task.CompletedTask;
}

/// <summary>Ties the player's account to a name, so that he finds it on another computer, and unties it.</summary>
public sealed class AuthManager : LiveSingleton<AuthManager>
{
    readonly Dictionary<AuthProvider, IAuthenticationProvider> _authenticationProviders = [];
    bool _isBusy;
    /// <summary>What was last asked and never answered. The server may have done it already: the same question with its mark brings the answer.</summary>
    (string What, string Mark)? _unanswered;

    /// <summary>The account belongs to a name now, or no longer.</summary>
    public event Action<AuthProvider>? OnProviderLinked, OnProviderUnlinked;

    static LoginSave Login => DataManager.Save.Login;

    // The one place for a name that the game's own server has; it knows others by their numbers.
    public void Init() => AddAuthenticationProvider(AuthProvider.Google, new LocalAuthenticationProvider());

    public void AddAuthenticationProvider(AuthProvider provider, IAuthenticationProvider way) => _authenticationProviders[provider] = way;

    /// <summary>
    /// Signs in. When the name has a game already, the player says which one goes on; his own is stored before, and comes back
    /// when he signs out.
    /// </summary>
    public async Task<bool> LinkProvider(AuthProvider provider)
    {
        if (_isBusy || !_authenticationProviders.TryGetValue(provider, out var way)) return false;
        _isBusy = true;
        try
        {
            if (await way.SignIn() is not { UserId.Length: > 0 } who)
            {
                Say(StatusCode.Login);
                return false;
            }
            Log.Info($"[AuthManager] Link with {provider}");
            var response = await UIWaiting.While(StoreAnd($"in {provider} {who.UserId}", mark => new LinkProviderRequest(provider, who.UserId) { Password = who.Password, Mark = mark }));
            if (!response.IsSucceeded)
            {
                Log.Warning($"[AuthManager] Link with {provider} failed: {response.ResponseCode}");
                Say((StatusCode)response.ResponseCode);
                return false;
            }
            Login.SetProvider(provider, who);
            OnProviderLinked?.Invoke(provider);
            if (response.Metadata.IsNotNullEmpty()) GameScene.Instance?.Show<UILoadCloud>();
            else CloudManager.Instance.Save(false);
            APIManager.Instance.Login();
            return true;
        }
        finally
        {
            _isBusy = false;
        }
    }

    /// <summary>Signs out. On a computer that had joined the account its own game comes back, or a new one begins.</summary>
    public async Task<bool> UnLinkProvider(AuthProvider provider)
    {
        if (_isBusy || !_authenticationProviders.TryGetValue(provider, out var way)) return false;
        _isBusy = true;
        try
        {
            var response = await UIWaiting.While(StoreAnd($"out {provider}", mark => new UnLinkProviderRequest(provider) { Mark = mark }));
            Log.Info($"[AuthManager] UnLink with {provider}: {response.ResponseCode}");
            if (!response.IsSucceeded)
            {
                GameScene.Instance?.View<UIToast>()?.ShowError(response.ResponseCode);
                return false;
            }
            await way.SignOut();
            var isOwner = Login.IsOwner;
            if (response.Metadata.IsNotNullEmpty()) CloudManager.Instance.TakeOver(response.Metadata, keepProvider: false);
            else if (!isOwner) CloudManager.Instance.BeginAnew();
            Login.SetProvider(provider, null);
            OnProviderUnlinked?.Invoke(provider);
            return true;
        }
        finally
        {
            _isBusy = false;
        }
    }

    /// <summary>On this computer only; the server isn't told.</summary>
    public void SignOutAll()
    {
        foreach (var way in _authenticationProviders.Values) _ = way.SignOut();
    }

    /// <summary>The game as it is stays with the account that is left.</summary>
    async Task<MetadataResponse> StoreAnd(string what, Func<string, WebRequest<MetadataResponse>> request)
    {
        await CloudManager.Instance.Upload(false);
        what = $"{Login.Id} {what}";
        var mark = _unanswered is { } lost && lost.What == what ? lost.Mark : Guid.NewGuid().ToString();
        _unanswered = (what, mark);
        var response = await request(mark).Send();
        if (response.ResponseCode != 0) _unanswered = null;
        return response;
    }

    static void Say(StatusCode code)
    {
        var key = $"ResponseCode/{(int)code}";
        if (Localisation.Has(key)) UIToast.Say(key);
        else GameScene.Instance?.View<UIToast>()?.ShowError(code);
    }
}
