/*
 * Asks for the end of an account through the game's own screens and then watches what becomes of
 * the village. Ask leaves a date in CloudManager.DeletionAt, and the three tests go on from there:
 * one calls the deletion off, the others close the game and open the same folder eight days later.
 * The clock has to be read before the game is closed, because the later start is counted from it.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>An account ends after some days, unless its player changes his mind.</summary>
[Collection("Game")]
public class DeletionTests
{
    static void Ask(Computer computer)
    {
        computer.Game.Tap("UIButtonMore");
        computer.Game.Tap("UIButtonSetting");
        computer.Game.Run(0.6);
        GameScene.Instance!.Show<UIDeleteAccountConfirm>();
        computer.Game.Run(0.6);
        computer.Game.Tap("Delete account");
        // The name field is still untouched here, so the first tap must not set a date. Once OK is
        // typed, the same tap does.
        Assert.Null(CloudManager.DeletionAt);
        computer.Game.Find<UIDeleteAccountConfirm>()!.ipfName.Edit();
        Input.Push(InputEvent.Type("OK"));
        computer.Game.Run(0.1);
        computer.Game.Tap("Delete account");
        Assert.NotNull(CloudManager.DeletionAt);
    }

    [Fact]
    public void The_start_waits_until_the_player_calls_it_off()
    {
        using var computer = new Computer(1);
        Ask(computer);
        computer.Until(() => GameScene.Instance?.IsShow<UIDeleteAccountWait>() == true);
        // Ten more seconds show that the game stays at the splash scene until the player answers.
        computer.Game.Run(10);
        Assert.Equal(SceneNames.Splash, Scenes.Active.Name);
        computer.Game.Tap("Keep it");
        computer.Until(() => Scenes.Active.Name == SceneNames.Normal);
        Assert.Null(CloudManager.DeletionAt);
        Assert.Empty(computer.Game.Errors);
    }

    [Fact]
    public void When_the_time_has_come_a_new_account_begins()
    {
        using var computer = new Computer(1);
        Computer.Save.Login.SetName("Ingrid");
        Computer.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 77 });
        Ask(computer);
        var now = computer.Game.UtcNow;
        computer.Game.Dispose();
        computer.Open(now.AddDays(8));
        computer.Until(() => CloudManager.DeletionAt is null && Computer.Gems == 0 && Computer.Save.Login.IsAuth);
        Assert.Equal("You", Computer.Save.Login.Name);
        // The old village isn't thrown away: it lies aside in exactly one replaced file.
        Assert.Single(Directory.GetFiles(computer.Folder, "replaced-*.db"));
    }

    [Fact]
    public void Whoever_plays_another_account_by_then_keeps_it()
    {
        using var computer = new Computer(1);
        Computer.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 77 });
        Ask(computer);
        var now = computer.Game.UtcNow;
        computer.Game.Dispose();
        // Nothing proves any more who this was, so it plays on as somebody else.
        File.Delete(Path.Combine(computer.Folder, "account-secret"));
        computer.Open(now.AddDays(8));
        Assert.Null(CloudManager.DeletionAt);
        // A replacement could also begin a little after the start, so some seconds pass before
        // gems and files are checked.
        computer.Game.Run(5);
        Assert.Equal(77, Computer.Gems);
        Assert.Empty(Directory.GetFiles(computer.Folder, "replaced-*.db"));
    }
}
