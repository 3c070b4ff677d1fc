/*
 * Checks that GameHost.Play answers a start it cannot make with exit code 1 and one line on
 * standard error. The data folder that is already taken is tried in this process. The driver is
 * tried in a child process, which runs this test assembly with its own environment variables;
 * ShowAWindow plays a game that quits by itself.
 */
using System.Diagnostics;

namespace Brindlemoor.Engine.Tests;

[Collection("Game")]
public sealed class GameHostTests
{
    [Fact]
    public void A_second_game_on_the_same_data_says_so_and_ends()
    {
        using var folder = new TempFolder();
        // Stays open until the test ends, so that Play finds the folder in use.
        using var first = new Preferences(folder.Path);
        var said = new StringWriter();
        var console = Console.Error;
        Console.SetError(said);
        try
        {
            App.DataFolder = folder.Path;
            Assert.Equal(1, GameHost.Play("Test", () => Assert.Fail("It began.")));
        }
        finally
        {
            Console.SetError(console);
        }
        Assert.Equal($"Another game is running with the data in {folder.Path}.", said.ToString().TrimEnd());
    }

    /// <summary>Only some drivers can be made to be like that. With all others the window opens.</summary>
    [Fact]
    public void A_driver_that_promises_more_than_it_can_is_told_in_one_line()
    {
        using var folder = new TempFolder();
        var game = new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet",
            ["exec", typeof(GameHostTests).Assembly.Location, "show-a-window", folder.Path])
        {
            RedirectStandardError = true,
            Environment =
            {
                ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy",
                ["MESA_GL_VERSION_OVERRIDE"] = "3.3", ["MESA_GLSL_VERSION_OVERRIDE"] = "130",
            },
        };
        using var process = Process.Start(game)!;
        // Read to the end before waiting for the exit: a child that fills the pipe would block,
        // and both would wait for ever.
        var said = process.StandardError.ReadToEnd().TrimEnd();
        process.WaitForExit();
        Assert.DoesNotContain('\n', said);
        // Silence goes with 0 and a message with 1, so the test holds whether or not the driver
        // can open the window.
        Assert.Equal(said.Length == 0 ? 0 : 1, process.ExitCode);
    }

    internal static int ShowAWindow(string folder)
    {
        App.DataFolder = folder;
        return GameHost.Play("Test", static () =>
        {
            var frames = 0;
            GameLoop.Current.FrameEnded += () =>
            {
                // The equals sign lets only the third frame ask, even if more frames follow.
                if (++frames == 3) GameLoop.Current.AskToQuit();
            };
        });
    }
}
