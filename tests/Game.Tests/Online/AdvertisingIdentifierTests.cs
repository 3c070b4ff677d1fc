/*
 * Checks how the device's advertising name is found and what stands in for it. Phone plays the
 * platform and offers both ways of asking: a direct call, which the first test uses, and a
 * callback, which the second one answers when it likes. Requests finish only while the game runs
 * on, so the tests step it by hand.
 */
using Brindlemoor.Harness;
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

/// <summary>Under which name advertisers know the device.</summary>
[Collection("Game")]
public class AdvertisingIdentifierTests
{
    /// <summary>
    /// The id comes from a function so that asking can also throw. Answer is only kept, never
    /// called here, which lets a test answer late or not at all.
    /// </summary>
    sealed class Phone(Func<string> id, bool isLimited = false) : IAdIdPlatform
    {
        public Action<string, bool, string>? Answer { get; private set; }

        public (string Id, bool IsLimited) GetAdvertisingIdInfo() => (id(), isLimited);
        public void RequestAdvertisingIdentifier(Action<string, bool, string> answer) => Answer = answer;
    }

    [Theory]
    [InlineData("ABCD-12", true, "abcd-12", false)]
    [InlineData("ABCD-12", false, "abcd-12", true)]
    [InlineData("00000000-0000-0000-0000-000000000000", true, null, false)]
    [InlineData("", true, null, false)]
    [InlineData("broken", false, null, false)]
    [InlineData(null, true, null, true)]
    public async Task A_device_keeps_its_own_name_where_the_platform_has_none(string? answer, bool isLimited, string? expected, bool isTracking)
    {
        using var game = GameRun.Bare();
        App.DeviceId = "DEVICE-7";
        // With null no Phone is put in place. The device's own name is then expected in small
        // letters, with tracking allowed.
        if (answer is not null) IAdIdPlatform.Current = new Phone(() => answer == "broken" ? throw new InvalidOperationException("no service") : answer, isLimited);
        var request = new AdvertisingIdentifier().RequestAdId(0);
        // A worker asks, and the game's own thread goes on with the answer.
        for (var i = 0; i < 500 && !request.IsCompleted; i++)
        {
            // The worker needs real time and the answer needs game time, so each round gives both:
            // at most 500 times 0.02, or 10 seconds of the game.
            Thread.Sleep(1);
            game.Run(0.02);
        }
        Assert.True(request.IsCompleted);
        Assert.Equal(new AdIdRequestResult(expected ?? "device-7", isTracking, ""), await request);
    }

    [Fact]
    public async Task Whoever_answers_too_late_is_not_waited_for()
    {
        using var game = GameRun.Bare();
        var phone = new Phone(static () => "");
        IAdIdPlatform.Current = phone;
        // The limit is in milliseconds of game time, and 0 means none. After 9.5 seconds the first
        // still waits, after 10.5 it has given up with an empty name.
        var (late, patient) = (new EngineAdIdRequest().Request(10_000), new EngineAdIdRequest().Request(0));
        game.Run(9.5);
        Assert.False(late.IsCompleted);
        game.Run(1);
        Assert.Equal(new AdIdRequestResult("", false, ""), await late);
        Assert.False(patient.IsCompleted);
        // Phone keeps the callback of the last request, which is the patient one.
        phone.Answer!("ABC", true, "");
        game.Run(0.1);
        Assert.Equal(new AdIdRequestResult("abc", true, ""), await patient);
    }
}
