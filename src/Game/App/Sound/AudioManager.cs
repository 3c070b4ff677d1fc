namespace Brindlemoor.Game;

/// <summary>
/// The three channels of a scene: music, short sounds and one sound that goes on. Each scene has a new one, which begins in
/// silence and then follows the player's settings.
/// </summary>
public sealed class AudioManager : MonoEntity
{
    static readonly RunStatic<AudioManager?> Current = new();

    AudioClip? _currentSound;
    AudioSave _audioSave = null!;

    /// <summary>That of the running scene.</summary>
    public static AudioManager? Instance => Current.Value != null ? Current.Value : null;

    public AudioChannel MusicSource => Audio.Shared.Music;
    public AudioChannel SoundSource => Audio.Shared.Effects;
    AudioChannel LoopSoundSource => Audio.Shared.Loops;

    protected override void OnCreated()
    {
        base.OnCreated();
        _audioSave = DataManager.Save.Audio;
        Current.Value = this;
        // The last scene's piece isn't ours.
        MusicSource.Play(null);
        MusicSource.Volume = _audioSave.Music;
        SoundSource.Volume = LoopSoundSource.Volume = _audioSave.Sound;
        MusicSource.Enabled = !_audioSave.MusicMute;
        SoundSource.Enabled = LoopSoundSource.Enabled = !_audioSave.SoundMute;
        Hear(Control.Tapped.Value, Click);
    }

    void Click() => PlayOneShoot("Btn_Click");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clear();
    }

    public void MuteSound(bool isMute, bool isSave)
    {
        SoundSource.Enabled = LoopSoundSource.Enabled = !isMute;
        _currentSound = null;
        if (!isSave) return;
        _audioSave.MuteSound(isMute);
    }

    public void MuteMusic(bool isMute, bool isSave)
    {
        MusicSource.Enabled = !isMute;
        if (!isSave) return;
        _audioSave.MuteMusic(isMute);
    }

    public void UnMuteMusic(bool isSave) => MuteMusic(false, isSave);

    public void SetMusic(float volume)
    {
        _audioSave.SetMusic(volume);
        MusicSource.Volume = volume;
    }

    public void SetSound(float volume)
    {
        _audioSave.SetSound(volume);
        SoundSource.Volume = LoopSoundSource.Volume = volume;
    }

    /// <summary>
    /// Plays a sound over the others. As music it silences the music meanwhile. With the guard the same sound isn't begun
    /// again while it is heard.
    /// </summary>
    public void PlayOneShoot(AudioClip? clip, bool isMusic = false, bool isCheckDuplicate = false, Action? callBack = null)
    {
        if (clip is null || !SoundSource.Enabled) return;
        if (isCheckDuplicate)
        {
            if (ReferenceEquals(clip, _currentSound)) return;
            _currentSound = clip;
        }
        SoundSource.PlayOnce(clip);
        var silences = isMusic && MusicSource.Enabled;
        if (silences) MuteMusic(true, false);
        if (!silences && callBack is null && !isCheckDuplicate) return;
        new InvokeKey().Register(() =>
        {
            if (isCheckDuplicate && ReferenceEquals(clip, _currentSound)) _currentSound = null;
            callBack?.Invoke();
            // The player may have switched the music off meanwhile.
            if (silences) MuteMusic(_audioSave.MusicMute, false);
        }, clip.Seconds);
    }

    public void PlayOneShoot(string nameClip, bool isMusic = false) => PlayOneShoot(ResourceManager.Instance.LoadSound(nameClip), isMusic);

    /// <summary>Changes the music, also while it is off: it is heard once it is switched on.</summary>
    public void PlayMusic(AudioClip? clip) => MusicSource.Play(clip, fade: 1);

    public void PlayLoop(AudioClip? clip)
    {
        if (MusicSource.Enabled) PlayMusic(clip);
    }

    public void PlayLoop(string nameClip) => PlayLoop(ResourceManager.Instance.LoadMusic(nameClip));

    public void PlayLoopSound(AudioClip? clip)
    {
        if (LoopSoundSource.Enabled) LoopSoundSource.Play(clip);
    }

    public void PlayLoopSound(string nameClip) => PlayLoopSound(ResourceManager.Instance.LoadSound(nameClip));

    /// <summary>Lets a sound go on that may be heard already.</summary>
    public void KeepLoopSound(string nameClip, float strength)
    {
        var clip = ResourceManager.Instance.LoadSound(nameClip);
        if (!LoopSoundSource.Enabled || LoopSoundSource.IsPlaying && ReferenceEquals(LoopSoundSource.Clip, clip)) return;
        LoopSoundSource.Play(clip, fade: 1, strength: strength);
    }

    public void StopLoopSound() => LoopSoundSource.Stop();

    /// <summary>Silences everything until the next scene.</summary>
    public void Clear()
    {
        MuteSound(true, false);
        MuteMusic(true, false);
    }
}
