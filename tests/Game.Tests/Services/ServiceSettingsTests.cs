/*
 * Writes a settings file by hand and reads it back through the singleton, to see values, defaults
 * and the message for a mistake. The cases expect different results from the same static Instance,
 * so it must not outlive a case.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class ServiceSettingsTests : IDisposable
{
    sealed class HandWrittenSettings : ServiceSettingsSingleton<HandWrittenSettings>
    {
        public string Address { get; set; } = "nowhere";
    }

    /// <summary>
    /// This name hides the File class, which is why the calls below spell out System.IO.
    /// </summary>
    static readonly string File = ContentFolder.Path($"settings/{nameof(HandWrittenSettings)}.json");
    readonly Harness.GameRun _game = Harness.GameRun.Bare();

    public void Dispose()
    {
        _game.Dispose();
        System.IO.File.Delete(File);
    }

    /// <summary>
    /// A missing entry leaves the default, but null for a text that can't be null is a mistake like
    /// the unclosed quote. Lines count from one.
    /// </summary>
    [Theory]
    [InlineData("{ \"Address\": \"here\" }", "here")]
    [InlineData("{ }", "nowhere")]
    [InlineData("{\n\"Address\": \"here\n}", "HandWrittenSettings.json: there is a mistake in line 2.")]
    [InlineData("{\n\"Address\": null }", "HandWrittenSettings.json: there is a mistake in line 2.")]
    public void A_mistake_in_a_file_is_told_with_its_place(string written, string found)
    {
        System.IO.File.WriteAllText(File, written);
        Assert.Equal(found, Read());
    }

    static string Read()
    {
        try
        {
            return HandWrittenSettings.Instance.Address;
        }
        catch (InvalidDataException error)
        {
            return error.Message;
        }
    }
}
