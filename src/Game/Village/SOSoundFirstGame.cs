namespace Brindlemoor.Game;

/// <summary>Keeps the village quiet until the camera has arrived.</summary>
public sealed class SOSoundFirstGame : SOEntity
{
    [Asset("evtCompleteEnterCamera")] Event evtCompleteEnter = null!;

    public override void Init()
    {
        base.Init();
        if (DataManager.Save.Audio.SoundMute || AudioManager.Instance is not { } audio) return;
        audio.MuteSound(true, false);
        Hear(evtCompleteEnter, OnArrive);
    }

    void OnArrive()
    {
        StopHearing(evtCompleteEnter, OnArrive);
        AudioManager.Instance?.MuteSound(false, false);
    }
}

/// <summary>Leads what has to do with sound through the life of a scene.</summary>
public sealed class SOSoundManager : SOManager;
