namespace Brindlemoor.Game;

/// <summary>What is heard at a moment of a movement; without a moment, at its start. With a skin it counts for that one only.</summary>
public sealed record AnimSoundData(string Anim, string Event, SoundData Sound, string? SkinName = null);

/// <summary>Lets a figure be heard while it moves.</summary>
public sealed class AnimPlaySound : MonoEntity
{
    internal List<AnimSoundData> animSound = [];
    internal IFigure _skeletonEngine = null!;
    internal PlaySound _playSound = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        _skeletonEngine.Skeleton.Started += Begin;
        _skeletonEngine.Skeleton.Signalled += Play;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _skeletonEngine.Skeleton.Started -= Begin;
        _skeletonEngine.Skeleton.Signalled -= Play;
    }

    void Begin(Playing playing) => Play(playing, "");

    void Play(Playing playing, string name)
    {
        foreach (var data in animSound)
        {
            if (data.Anim != playing.Name || data.Event != name) continue;
            if (data.SkinName is not null && data.SkinName != _skeletonEngine.Skeleton.SkinName) continue;
            _playSound.SetSound(data.Sound).Play();
            return;
        }
    }
}
