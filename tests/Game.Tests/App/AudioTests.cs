/*
 * Checks the audio manager in a game that starts in the village: which music a scene has, when the
 * village sounds set in, and what mutes and fanfares do to both. Each test moves the game on by
 * seconds and then looks at the two sources. The shared collection keeps xUnit from running these
 * tests beside others of the same collection, which matters because the manager is reached through
 * a static instance.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class AudioTests : IDisposable
{
    readonly GameRun _game = GameRun.Start(scene: SceneNames.Normal);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Asked for anew at each use, so that checks after a scene change see the current manager.
    /// </summary>
    static AudioManager Sound => AudioManager.Instance!;

    [Fact]
    public void Each_place_has_its_music_at_once_and_a_village_its_sounds_when_the_camera_has_arrived()
    {
        _game.Run(0.5);
        Assert.Equal(("Kindle", true), (Sound.MusicSource.Clip!.Name, Sound.MusicSource.IsPlaying));
        Assert.False(Sound.SoundSource.Enabled);
        _game.Run(5);
        Assert.True(Sound.SoundSource.Enabled);

        MonoScene.Instance.Load(SceneNames.Battle);
        _game.Run(1);
        Assert.Equal("UnpaidPath", Sound.MusicSource.Clip!.Name);
    }

    [Fact]
    public void What_the_player_has_muted_stays_so_in_the_next_scene()
    {
        _game.Run(5);
        Sound.MuteSound(true, true);
        Sound.SetMusic(0.3f);
        MonoScene.Instance.Load(SceneNames.Normal);
        _game.Run(5);
        Assert.Equal((false, true, 0.3f), (Sound.SoundSource.Enabled, Sound.MusicSource.Enabled, Sound.MusicSource.Volume));
    }

    [Fact]
    public void A_fanfare_silences_the_music_while_it_lasts()
    {
        _game.Run(5);
        var ended = 0;
        var fanfare = ResourceManager.Instance.LoadSound("Win")!;
        // The guard lets nobody begin it twice.
        for (var i = 0; i < 2; i++) Sound.PlayOneShoot(fanfare, isMusic: true, isCheckDuplicate: true, () => ended++);
        _game.Run(fanfare.Seconds - 0.2);
        Assert.Equal((0, false), (ended, Sound.MusicSource.Enabled));
        _game.Run(0.5);
        Assert.Equal((1, true), (ended, Sound.MusicSource.Enabled));
        // Once the fanfare has ended the guard lets it begin again, so the count goes from 1 to 2.
        Sound.PlayOneShoot(fanfare, isCheckDuplicate: true, callBack: () => ended++);
        _game.Run(fanfare.Seconds + 0.1);
        Assert.Equal(2, ended);
    }

    [Fact]
    public void Music_switched_off_during_a_fanfare_stays_off()
    {
        _game.Run(5);
        var fanfare = ResourceManager.Instance.LoadSound("Win")!;
        Sound.PlayOneShoot(fanfare, isMusic: true);
        // The end of the fanfare normally brings the music back, and may not do so against a mute
        // set in the meantime.
        Sound.MuteMusic(true, true);
        _game.Run(fanfare.Seconds + 0.1);
        Assert.False(Sound.MusicSource.Enabled);
    }
}
