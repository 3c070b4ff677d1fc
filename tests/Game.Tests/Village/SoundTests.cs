/*
 * Runs a village until no effect plays, then checks that a stroke is heard at the camera's
 * position but not 60 units beside it, and that the looping clip follows the furnace.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class SoundTests
{
    [Fact]
    public void Work_is_heard_where_the_camera_looks_and_the_fire_goes_on()
    {
        using var village = new LivingVillage(4);
        var (sounds, near) = (Assets.Get<SOSoundVillage>(), Camera.Main!.Transform.Position.XY());
        var (effects, loops) = (Audio.Shared.Effects, Audio.Shared.Loops);
        // An effect left over from the start would fail the first check below whatever the
        // distance.
        village.Run.RunUntil(() => !effects.IsPlaying);
        sounds.Stroke("Chop", near + new Vector2(60, 0));
        Assert.False(effects.IsPlaying);
        sounds.Stroke("Chop", near);
        Assert.True(effects.IsPlaying);
        village.Run.RunUntil(() => loops.IsPlaying);
        Assert.Same(Audio.Shared.FindSound("Fire"), loops.Clip);
        LivingVillage.Save.Furnace.SetState(FurnaceType.Off);
        Assert.Same(Audio.Shared.FindSound("Wind"), loops.Clip);
        Assert.Empty(village.Run.Errors);
    }
}
