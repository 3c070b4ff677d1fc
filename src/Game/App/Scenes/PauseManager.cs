namespace Brindlemoor.Game;

/// <summary>
/// Begins the game anew when the player was away for a minute or more: the village has gone on without him. He comes back to the
/// place where he was, without the title. Advertisements
/// and dialogs of the game's own are no absence.
/// </summary>
public sealed class PauseManager : MonoEntity
{
    const double AwayMinutes = 1;

    DateTime? _pauseTime;
    /// <summary>When the game last ran: a machine that falls asleep tells it only afterwards.</summary>
    DateTime _lastFrame = DateTimeManager.NowUtc;
    bool _isCheck = true, _isMinimizeApp = true, _isPaused;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(EventID.GameShowAd, StayHere);
        Hear(EventID.GameOpenOutside, StayHere);
        Hear(EventID.NotMinimizeApp, KeepQuiet);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var now = DateTimeManager.NowUtc;
        // Frames go on behind an advertisement. Where they stopped the player has put it away too.
        if (_isPaused && (now - _lastFrame).TotalMinutes >= AwayMinutes) _pauseTime ??= _lastFrame;
        _lastFrame = now;
    }

    protected override void OnPause(bool paused)
    {
        base.OnPause(paused);
        Log.Info($"[PauseManager]: {paused} : {_isCheck} : minimize app {_isMinimizeApp}");
        _isPaused = paused;
        if (paused) Leave();
        else Return();
    }

    void Leave() => _pauseTime = _isCheck ? _lastFrame : null;

    void Return()
    {
        var isRestart = _pauseTime is { } since && (DateTimeManager.NowUtc - since).TotalMinutes >= AwayMinutes;
        _pauseTime = null;
        if (isRestart) Restart();
        if (_isMinimizeApp)
        {
            this.PostEvent(EventID.MinimizeApp, false);
            // Nobody of the scene that begins has heard that.
            if (isRestart) DataManager.Live.Local.SetShowInterAds(true, "I_Minimize_App");
        }
        _isMinimizeApp = _isCheck = true;
    }

    static void Restart()
    {
        DataManager.Live.Local.SetFirstStartGame(true);
        // Who hasn't come in yet has no place to come back to: the title and the story wait for him.
        DataManager.Live.Local.IsComingBack = Scenes.Active.Name != SceneNames.Splash;
        GameManager.Instance.Restart();
    }

    void StayHere() => _isCheck = _isMinimizeApp = false;
    void KeepQuiet() => _isMinimizeApp = false;
}
