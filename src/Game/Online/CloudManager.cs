using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>
/// Brings the whole game to the server and back, and ends an account. Nothing is put over a newer game unless the player says
/// so, and what is replaced is kept.
/// </summary>
public sealed class CloudManager : LiveSingleton<CloudManager>
{
    const string DeleteEntry = "DeleteAccount", DeleteWhomEntry = "DeleteAccountId", Pattern = "yyyy-MM-dd HH:mm:ss";
    const long OtherGameIsNewer = 409;

    bool _isSaving;

    static DatasaveManager Saves => DataManager.Save;
    static GameConfig Config => DataManager.Live.Config;

    /// <summary>The server has accepted the player in this run and takes games of this version.</summary>
    public bool IsSupport => Saves.Login.IsAuth && Saves.Cloud.IsSupport;
    /// <summary>How many times in a row it went wrong, less one for each success since.</summary>
    public int Fail { get; private set; }
    /// <summary>The account has a game that went on elsewhere, and the player is still to say which one counts.</summary>
    public bool IsBehind { get; private set; }

    /// <summary>The moment at which the account is to end; none while nobody wants that.</summary>
    public static DateTime? DeletionAt
    {
        get
        {
            if (!Preferences.Shared.Has(DeleteEntry)) return null;
            if (DateTime.TryParseExact(Preferences.Shared.GetText(DeleteEntry), Pattern, CultureInfo.InvariantCulture,
                DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var at)) return at;
            Log.Error("[CloudManager] nobody can read when the account was to be deleted, so it stays");
            CancelDelete();
            return null;
        }
    }

    /// <summary>Stores the game; force is the player's own word that it counts more than whatever is there.</summary>
    public async void Save(bool force) => await Upload(force);

    public async Task<bool> Upload(bool force)
    {
        if (Saves.Granting.Locked.Contains(Granting.CloudSave) || !IsSupport && Fail >= Config.Cloud_CancelSaveFailTime || _isSaving && !force) return false;
        _isSaving = true;
        this.PostEvent(EventID.CloudSaveRequest);
        var response = new UpdateResponse();
        try
        {
            var game = await Saves.StoredMetaData();
            response = await new UpdateRequest(Saves.Login.Avatar, Saves.Login.Name, game, force).Send();
        }
        catch (Exception error)
        {
            Log.Exception(error, "[CloudManager] the game can't be stored");
        }
        _isSaving = false;
        // Who stored it says whose it is.
        var isStored = response.IsSucceeded && response.Id.Length > 0;
        IsBehind = isStored ? IsBehind && !force : IsBehind || response.ResponseCode == OtherGameIsNewer;
        Fail = isStored ? Math.Max(Fail - 1, 0) : Fail + 1;
        this.PostEvent(EventID.CloudSaveDone, isStored);
        return isStored;
    }

    /// <summary>Asks for the stored game while the player waits; none without an account.</summary>
    public async Task<ReadResponse?> Read() =>
        IsSupport ? await UIWaiting.While(new ApiRequest<ReadResponse>(WebRequestMethod.Get, $"/user/read/{Saves.Login.Id}").Send()) : null;

    /// <summary>How far the stored game is, against this one.</summary>
    internal void Compare(double point) => IsBehind |= point > Saves.Cloud.Point;

    /// <summary>Goes on with another game. This one is kept beside the saves.</summary>
    public bool TakeOver(string game, bool keepProvider)
    {
        if (!Saves.KeepReplaced() || !Saves.Override(game, keepProvider)) return false;
        IsBehind = false;
        Badge.ForgetAll();
        // From now on this is the game that counts.
        Saves.CommitNow();
        Save(true);
        GameManager.Instance.Restart();
        APIManager.Instance.Login();
        return true;
    }

    /// <summary>Begins anew with an account of this computer's own. What was here is kept beside the saves.</summary>
    public void BeginAnew(bool restart = true)
    {
        if (!Saves.KeepReplaced()) return;
        IsBehind = false;
        AuthManager.Instance.SignOutAll();
        Saves.Delete();
        Badge.ForgetAll();
        if (restart) Restart();
        APIManager.Instance.Login();
    }

    /// <summary>The account ends in some days, unless somebody changes his mind.</summary>
    public void RequestDelete()
    {
        if (!Saves.Login.IsAuth) return;
        Preferences.Shared.SetText(DeleteWhomEntry, Saves.Login.Id);
        Preferences.Shared.SetText(DeleteEntry, DateTimeManager.NowUtc.AddDays(Config.Cloud_DeleteDay).ToString(Pattern, CultureInfo.InvariantCulture));
        Restart();
    }

    public static void CancelDelete() => Preferences.Shared.Delete(DeleteEntry);

    /// <summary>Ends the account if its time has come. While the server can't do it, it stays to be done.</summary>
    public async void CheckDelete()
    {
        if (!Saves.Login.IsAuth || DeletionAt is not { } at || at > DateTimeManager.NowUtc) return;
        if (Preferences.Shared.GetText(DeleteWhomEntry, Saves.Login.Id) != Saves.Login.Id)
        {
            // That one has ended elsewhere meanwhile, and nobody wanted to lose the one that plays now.
            CancelDelete();
            return;
        }
        var response = await new ApiRequest<EmptyResponse>(WebRequestMethod.Delete, $"/user/delete/{AdvertisingIdManager.AdvertisingId}").Send();
        if (!response.IsSucceeded) return;
        CancelDelete();
        BeginAnew(Scenes.Active.Name != SceneNames.Splash);
    }

    static void Restart()
    {
        var local = DataManager.Live.Local;
        local.SetGameMode(GameMode.Normal);
        local.SetFirstLoading(true);
        Saves.UpdateGameMode();
        GameManager.Instance.Restart();
    }
}
