namespace Brindlemoor.Engine.Tests;

[Collection("Game")]
public sealed class GameHostTests
{
    [Fact]
    public void A_second_game_on_the_same_data_says_so_and_ends()
    {
        using var folder = new TempFolder();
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
}
