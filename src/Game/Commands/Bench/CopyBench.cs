using System.Diagnostics;

namespace Brindlemoor.Game;

/// <summary>Copies of the save and the way back to them: the player shouldn't notice the ones nor wait long for the other.</summary>
static class CopyBench
{
    const int Rounds = 5, Villagers = 30;
    const double Seconds = 2;

    public static IEnumerable<Measured> Measure()
    {
        using var folder = new PassingFolder();
        yield return new Measured("copies: longest frame with one to without", Frames(folder.Path), 1.2);
        yield return new Measured("copies: start after damage to a usual one", AfterDamage(folder.Path), 2);
    }

    /// <summary>The best rounds count: in the others the machine had other work, and frames were long without a copy too.</summary>
    static double Frames(string folder)
    {
        using var loop = new GameLoop();
        App.DataFolder = folder;
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 1);
        SettledVillage.Settle(Villagers, seconds => GameHost.Run(loop, seconds));
        SettledVillage.Staff();
        GameHost.Run(loop, 5);
        var (with, without) = (new double[Rounds], new double[Rounds]);
        for (var i = 0; i < Rounds; i++) (with[i], without[i]) = (LongestFrame(loop, true), LongestFrame(loop, false));
        return with.Min() / without.Min();
    }

    /// <summary>Of some seconds as on a screen, with 60 frames in each.</summary>
    static double LongestFrame(GameLoop loop, bool withCopy)
    {
        var longest = 0.0;
        Task? copy = null;
        var clock = Stopwatch.StartNew();
        var last = 0.0;
        while (clock.Elapsed.TotalSeconds < Seconds)
        {
            if (withCopy && copy is null && clock.Elapsed.TotalSeconds > Seconds / 3) copy = DataManager.Save.Copy();
            loop.Frame(GameHost.OffscreenFrame);
            while (clock.Elapsed.TotalSeconds < last + GameHost.OffscreenFrame) Thread.SpinWait(100);
            var now = clock.Elapsed.TotalSeconds;
            longest = Math.Max(longest, now - last);
            last = now;
        }
        if (withCopy && copy is not { IsCompleted: true }) throw new InvalidOperationException("The copy took longer than it was watched.");
        return longest;
    }

    static double AfterDamage(string folder)
    {
        var (usual, damaged) = (new double[Rounds], new double[Rounds]);
        for (var i = 0; i < Rounds; i++)
        {
            usual[i] = SecondsToVillage(folder, null);
            damaged[i] = SecondsToVillage(folder, store => store.SetText(store.Keys().First(key => key.EndsWith("/Worker", StringComparison.Ordinal)), "damaged"));
        }
        return damaged.Min() / usual.Min();
    }

    static double SecondsToVillage(string folder, Action<Preferences>? damage)
    {
        using (var store = new Preferences(folder))
        {
            damage?.Invoke(store);
            store.Flush();
        }
        using var loop = new GameLoop();
        App.DataFolder = folder;
        // That the save is damaged is no news here.
        Log.Least.Value = LogLevel.Exception;
        return DrawingBench.Seconds(() =>
        {
            Start.Run(SceneNames.Normal);
            GameHost.Run(loop, 0.1);
        });
    }
}
