namespace Brindlemoor.Game;

/// <summary>A sound as layouts name it.</summary>
public sealed record SoundData(string NameClip = "Btn_Click")
{
    /// <summary>A piece of music that goes on in place of the scene's.</summary>
    public bool Loop { get; init; }
    /// <summary>False for what is music itself: the other music is silent meanwhile.</summary>
    public bool Sound { get; init; } = true;
    /// <summary>Not begun again while it is heard.</summary>
    public bool CheckDuplicate { get; init; }
}

/// <summary>Plays its sound when somebody asks.</summary>
public sealed class PlaySound : MonoEntity
{
    internal SoundData sound = new();

    public PlaySound SetSound(SoundData data)
    {
        sound = data;
        return this;
    }

    public void Play()
    {
        if (DataManager.Save.Audio is { SoundMute: true } or { Sound: 0 }) return;
        if (AudioManager.Instance is not { } audio || sound.NameClip.Length == 0) return;
        var clip = sound.Loop ? ResourceManager.Instance.LoadMusic(sound.NameClip) : ResourceManager.Instance.LoadSound(sound.NameClip);
        if (sound.Loop) audio.PlayLoop(clip);
        else audio.PlayOneShoot(clip, !sound.Sound, sound.CheckDuplicate);
    }

    public PlaySound StopLoopSound()
    {
        AudioManager.Instance?.StopLoopSound();
        return this;
    }
}

/// <summary>Answers each time it is enabled.</summary>
public class EnableEvent : BaseEvent
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Invoke();
    }
}

/// <summary>Answers each time it is disabled.</summary>
public class DisableEvent : BaseEvent
{
    protected override void OnDisabled()
    {
        Invoke();
        base.OnDisabled();
    }
}

/// <summary>Plays a sound whenever its object appears.</summary>
public sealed class EnablePlaySound : EnableEvent
{
    internal PlaySound _playSound = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        Callback.Add(() => _playSound.Play());
    }
}

/// <summary>Plays a sound whenever its object goes.</summary>
public sealed class DisablePlaySound : DisableEvent
{
    internal PlaySound? _playSound;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (_playSound != null) Callback.Add(_playSound!.Play);
    }
}

/// <summary>Tells whether the sounds of its object belong here: the arena has its own.</summary>
public sealed class CheckEnableSound : MonoEntity
{
    internal Action<bool>? _eventEnable;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _eventEnable?.Invoke(Scenes.Active.Name != SceneNames.Arena);
    }
}
