/// <summary>The row with the stored game, for those who have signed in.</summary>
public sealed class UICloudService : UISettingItem
{
    internal UICloud[] _buttons = [];

    public override void Enter()
    {
        Object.Active = DataManager.Save.Login.IsLoggedIn;
        foreach (var button in _buttons) button.UpdateUI();
    }
}

/// <summary>A button that has to rest after each use.</summary>
public abstract class UICloud : MonoEntity
{
    internal Label _txtTime = null!;
    readonly TickData _tickCdTime = new(Segment.RealtimeUpdate, 1);

    protected static GameLocal GameLocal => DataManager.Live.Local;
    protected abstract string ContentTime { get; }
    /// <summary>When it can be used again.</summary>
    protected abstract DateTime CdTime { get; }

    /// <summary>
    /// Worked out anew at each reading; zero or less means that the button may be used.
    /// </summary>
    TimeSpan Left => CdTime - DateTimeManager.NowUtc;

    public void UpdateUI()
    {
        var name = Localisation.Get(ContentTime);
        var isResting = Left > TimeSpan.Zero;
        _txtTime.Text = isResting ? $"{name} {Left.Show2()}" : name;
        _tickCdTime.Action = UpdateUI;
        // The tick calls this very method, so it is registered only when the rest begins and
        // dropped only when it ends. In between, state and tick agree and only the text changes.
        if (isResting == _tickCdTime.IsValid()) return;
        if (isResting) _tickCdTime.Register();
        else _tickCdTime.UnRegister();
    }

    /// <summary>The player's finger.</summary>
    public void Active()
    {
        var save = DataManager.Save;
        // Checked at the tap as well, since the text only shows the rest and doesn't block the
        // button.
        if (Left > TimeSpan.Zero || !save.Login.IsAuth || save.Granting.Locked.Contains(Granting.CloudSave)) UIToast.Say("Function not ready");
        else if (!save.Cloud.IsSupport) UIToast.Say("You need to update to the latest version");
        else OnActive();
        // OnActive may have begun a rest, which then shows at once. Saving sets its time before
        // its first await, so it is already counted here.
        UpdateUI();
    }

    protected abstract void OnActive();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tickCdTime.UnRegister();
    }
}

public sealed class UICloudSave : UICloud
{
    protected override string ContentTime => "Save";
    protected override DateTime CdTime => GameLocal.TimeSave;

    protected override async void OnActive()
    {
        // The rest begins before the upload and isn't taken back when that fails, so a failed
        // attempt can't be repeated at once either.
        GameLocal.SetTimeSave();
        // When the upload fails because the account's game is further on, the player is offered
        // that game instead of a mere message.
        if (await CloudManager.Instance.Upload(false)) UIToast.Say("Cloud/Saved");
        else if (CloudManager.Instance.IsBehind) GameScene.Instance?.Show<UILoadCloud>();
        else UIToast.Say("Cloud/NotSaved");
    }
}

public sealed class UICloudLoad : UICloud
{
    Event _evtLoadSuccess = null!;

    protected override string ContentTime => "Load";
    protected override DateTime CdTime => GameLocal.TimeLoad;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // OnActive only opens a window and starts no rest. The button learns from this event that
        // a game was loaded, and then reads TimeLoad again.
        Hear(_evtLoadSuccess, UpdateUI);
    }

    protected override void OnActive() => GameScene.Instance?.Show<UILoadCloud>();
}
