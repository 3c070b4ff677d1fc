namespace Brindlemoor.Game;

public sealed class SOAPIGiftCode : SOManager;

/// <summary>
/// Redeems gift codes. A code is spent at the server and paid here; should its answer get lost on the way, the same question
/// is put again until it has come, and pays once.
/// </summary>
public sealed class SOAPIGiftCodeUse : SOEntity
{
    const string PendingEntry = "GiftCode", PackageSource = "Gift Code Package";
    const long TooMany = 429;

    bool _isAsking;

    public override void Enter()
    {
        base.Enter();
        Resume();
        Hear(EventID.APILoginSuccess, Resume);
    }

    /// <summary>Asks whether the player may have what the code brings, and redeems it.</summary>
    public async Task<bool> Redeem(string code)
    {
        if (_isAsking) return false;
        var refused = await Alone(() => UIWaiting.While(ReadAndUse(code)));
        if (refused is StatusCode.None or StatusCode.Used) DataManager.Save.MailReward.Use(code);
        if (refused != StatusCode.None) LogExceptionGiftCode((int)refused);
        return refused == StatusCode.None;
    }

    /// <summary>Says why a code doesn't work.</summary>
    public static void LogExceptionGiftCode(int statusCode)
    {
        if (GameScene.Instance?.View<UIToast>() is not { } toast) return;
        var key = $"ResponseCode/GiftCode_{statusCode}";
        if (Localisation.Has(key)) toast.ShowI2(key);
        else toast.ShowError(statusCode);
    }

    static async Task<StatusCode> ReadAndUse(string code)
    {
        // An earlier code may be spent already: without its mark nobody would ever pay it.
        if (Preferences.Shared.Has(PendingEntry))
        {
            var isSame = Preferences.Shared.GetText(PendingEntry).Split(' ')[^1] == code;
            var earlier = await Use();
            if (isSame || Preferences.Shared.Has(PendingEntry)) return earlier;
        }
        var response = await new ApiRequest<GiftCodeReadResponse>(WebRequestMethod.Get, $"/gift-code/read/{code}").Send();
        var refused = Refusal(response, code);
        if (refused != StatusCode.None) return refused;
        Preferences.Shared.SetText(PendingEntry, $"{Guid.NewGuid()} {code}");
        return await Use();
    }

    async void Resume()
    {
        if (!_isAsking && Preferences.Shared.Has(PendingEntry)) await Alone(Use);
    }

    /// <summary>One question at a time, however it ends.</summary>
    async Task<StatusCode> Alone(Func<Task<StatusCode>> ask)
    {
        _isAsking = true;
        try
        {
            return await ask();
        }
        finally
        {
            _isAsking = false;
        }
    }

    static StatusCode Refusal(GiftCodeReadResponse response, string code)
    {
        if (!response.IsSucceeded) return response.ResponseCode == 0 ? StatusCode.Login : (StatusCode)response.ResponseCode;
        if (response.Value.IsNullOrEmpty()) return StatusCode.BlackField;
        if (response.Name != code) return StatusCode.NotFound;
        if (PackageOf(response.Value) is { } package) return CheckRequireGiftCode(package);
        return LootsOf(response.Value) is null ? StatusCode.OldVersion : StatusCode.None;
    }

    /// <summary>What an offer brings is of use only where it is sold.</summary>
    static StatusCode CheckRequireGiftCode(PackageEntity package)
    {
        var local = DataManager.Live.Local;
        foreach (var require in package.GiftCodeRequires)
        {
            if (require.Data is not GameMode mode || mode != local.Mode) return StatusCode.LocationGameMode;
            if (package.Event != local.Event) return StatusCode.LocationEventMode;
        }
        return StatusCode.None;
    }

    static PackageEntity? PackageOf(string value) =>
        Read.TryMember<PackageType>(value, out var type) ? DataManager.Base.Package.Dictionary.GetValueOrDefault(type) : null;

    /// <summary>None when it has things that only a newer game knows.</summary>
    static List<LootData>? LootsOf(string value)
    {
        try
        {
            return LootExtension.ReadList(value, '|');
        }
        catch (FormatException error)
        {
            Log.Warning($"[SOAPIGiftCodeUse] \"{value}\" can't be read: {error.Message}");
            return null;
        }
    }

    static async Task<StatusCode> Use()
    {
        var pending = Preferences.Shared.GetText(PendingEntry).Split(' ');
        var response = await new GiftCodeUseRequest(pending[^1]) { Mark = pending[0] }.Send();
        // Nobody knows whether it was spent, or nobody is there to pay it: the same question will be put again.
        if (response.ResponseCode is 0 or (long)StatusCode.Login or TooMany or >= 500 || SOLootSaveFactory.Instance is null) return StatusCode.Login;
        Preferences.Shared.Delete(PendingEntry);
        if (!response.IsSucceeded) return (StatusCode)response.ResponseCode;
        if (response.Value.IsNullOrEmpty()) return StatusCode.BlackField;
        if (PackageOf(response.Value) is { } package) Pay(package.Reward, PackageSource);
        else if (LootsOf(response.Value) is { } loots) Pay(loots, response.Name);
        else return StatusCode.OldVersion;
        // Together with the end of the question, or a power cut would take one of them.
        DataManager.Save.SaveDirty();
        return StatusCode.None;
    }

    static void Pay(List<LootData> loots, string source)
    {
        if (SOLootShow.Instance is { } show) show.Loot(loots, Location.GiftCode, source, isMask: true);
        else SOLootSaveFactory.Instance!.Loot(loots, Location.GiftCode, source, true);
    }
}
