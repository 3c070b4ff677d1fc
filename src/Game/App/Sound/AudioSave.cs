/// <summary>How loud the game is.</summary>
public sealed class AudioSave : BaseDataSave, ISettings
{
    public float Sound = 1;
    public float Music = 0.8f;
    /// <summary>
    /// Kept apart from Sound, so switching the sound off and on again finds the old loudness.
    /// </summary>
    public bool SoundMute;
    public bool MusicMute;

    /// <summary>
    /// Only stores the value and calls Dirty; AudioManager.SetSound sets the channels' volume
    /// itself.
    /// </summary>
    public void SetSound(float value)
    {
        Sound = value;
        Dirty();
    }

    public void SetMusic(float value)
    {
        Music = value;
        Dirty();
    }

    public void MuteSound(bool value)
    {
        SoundMute = value;
        Dirty();
    }

    public void MuteMusic(bool value)
    {
        MusicMute = value;
        Dirty();
    }
}
