/*
 * Provides a real server process and game clients for tests in which several computers share one
 * home server. ServerAlone starts the host and learns its address from its output, and that
 * address is handed to a Computer. Each Computer keeps its saves in a folder of its own, but Save
 * and Gems read the static DataManager, so they speak of the game that is loaded and not of a
 * particular Computer.
 */
using System.Diagnostics;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The game server by itself, as several computers of a home share it.</summary>
sealed class ServerAlone : IDisposable
{
    readonly TempFolder _folder = new();
    Process _process;

    /// <summary>
    /// Port 0 lets the system choose a free one; Start then reads which it became.
    /// </summary>
    public ServerAlone() => _process = Start("http://127.0.0.1:0");

    public string Address { get; private set; } = "";

    /// <summary>As if it had crashed.</summary>
    public void Restart()
    {
        Stop();
        // Address now holds the real port and the folder is the same, so clients find the server
        // again where it was, with its data.
        _process = Start(Address);
    }

    public void Dispose()
    {
        Stop();
        _folder.Dispose();
    }

    Process Start(string address)
    {
        var process = Process.Start(new ProcessStartInfo("dotnet",
            [Path.Combine(AppContext.BaseDirectory, "Brindlemoor.ServerHost.dll"), "--urls", address, "--folder", _folder.Path]) { RedirectStandardOutput = true })!;
        // This blocks until the server has written its first line, which contains the address.
        // Null means that its output ended before that.
        var line = process.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server didn't start.");
        Address = line.Split(' ').First(word => word.StartsWith("http", StringComparison.Ordinal));
        return process;
    }

    void Stop()
    {
        _process.Kill();
        // The process has to be gone before its port is taken again or its folder deleted.
        _process.WaitForExit();
        _process.Dispose();
    }
}

/// <summary>A computer with the game on it, and a player who types and taps.</summary>
sealed class Computer : IDisposable
{
    readonly TempFolder _folder = new();
    readonly int _seed;

    /// <param name="server">Its address; empty for the one that the game carries inside.</param>
    public Computer(int seed, string server = "", DateTime? utcNow = null)
    {
        (_seed, Server) = (seed, server);
        Open(utcNow);
    }

    public GameRun Game { get; private set; } = null!;
    /// <summary>Counts from the next opening.</summary>
    public string Server { get; set; }
    public string Folder => _folder.Path;
    public static DatasaveManager Save => DataManager.Save;
    public static double Gems => Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    public void Open(DateTime? utcNow = null)
    {
        // The address has to be set before the game starts, since signing in begins with it.
        GameServerSettings.Instance = new GameServerSettings { Address = Server };
        Game = GameRun.Start(_folder.Path, utcNow, _seed, SceneNames.Normal, isOnline: true);
        Until(() => Save.Login.IsAuth);
        Game.Run(6);
    }

    /// <summary>Starts anew with another server.</summary>
    public void MoveTo(ServerAlone server)
    {
        // The old game ends before the next one opens the same folder, so the player takes his
        // saves along to the new server.
        Game.Dispose();
        Server = server.Address;
        Open();
        Until(static () => WebRequestService.Open == 0);
        Game.Run(0.5);
    }

    /// <summary>Answers take real time.</summary>
    public void Until(Func<bool> holds)
    {
        // Each round moves the game on by 0.05 seconds but sleeps only 2 milliseconds, so game
        // time runs ahead. The limit of 30 seconds is real time.
        for (var wait = Stopwatch.StartNew(); !holds(); Game.Run(0.05))
        {
            if (wait.Elapsed.TotalSeconds > 30) throw new TimeoutException(string.Join('\n', Game.Errors));
            Thread.Sleep(2);
        }
    }

    public T Wait<T>(Task<T> task)
    {
        // The game is stepped instead of blocking on the task, as the answer may need the game's
        // own thread to go on.
        Until(() => task.IsCompleted);
        return task.Result;
    }

    public void Type(string into, string text)
    {
        // The name is the first field of the window; any other word means the second, the
        // password.
        var field = Game.Find<UIAccount>()!.GetAllInChildren<InputField>().ElementAt(into == "Name" ? 0 : 1);
        field.Edit();
        Input.Push(InputEvent.Type(text));
        Game.Run(0.1);
    }

    public void SignIn(string name, string password)
    {
        Game.Tap("UIButtonMore");
        Game.Tap("UIButtonSetting");
        Game.Run(0.6);
        Game.Tap("Sign in");
        Game.Run(0.6);
        Type("Name", name);
        Type("Password", password);
        // Submits the password field directly, as the Enter key would, then waits until the
        // waiting window has closed.
        Game.Find<UIAccount>()!.GetAllInChildren<InputField>().ElementAt(1).Submitted!("");
        Until(() => !GameScene.Instance!.IsShow<UIWaiting>());
    }

    public void Dispose()
    {
        // The game goes first, as it still uses the folder.
        Game.Dispose();
        _folder.Dispose();
    }
}
