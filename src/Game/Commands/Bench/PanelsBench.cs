namespace Brindlemoor.Game;

/// <summary>What the screens of buildings cost on a full map.</summary>
static class PanelsBench
{
    /// <summary>Code that has just begun to run isn't compiled in earnest yet, and other programs disturb: the best of several rounds counts.</summary>
    const int Rounds = 16, Frames = 30, Usual = 300, Patience = 80, Sawmill = 2, Saw = 0;

    static BaseConstruction Building => SOConstruction.Instance!.Get(Sawmill)!;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        using (var loop = new GameLoop())
        using (var window = new GameWindow("Bench", (720, 1280)))
        {
            loop.Present += window.Show;
            (App.DataFolder, App.IsOnline) = (folder, false);
            Start.Run(SceneNames.Normal);
            GameHost.Run(loop, 1);
            foreach (var building in SOConstruction.Instance!.All)
                if (building.Save.Lock) building.Build!.BuildSuccess();
            GameHost.Run(loop, 10);
            var usual = DrawingBench.Median([.. Enumerable.Range(0, Usual).Select(_ => DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame)))]);
            yield return new Measured("panels: longest frame of an opening to the usual", LongestOfOpening(loop) / usual, 2);
            yield return new Measured("panels: bytes a frame while a machine is held", Enumerable.Range(0, Rounds).Min(_ => Hold(loop)), 1024);
        }
        Directory.Delete(folder, true);
    }

    static double LongestOfOpening(GameLoop loop)
    {
        var best = new double[Frames];
        Array.Fill(best, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 0; i < Frames; i++)
            {
                var isFirst = i == 0;
                best[i] = Math.Min(best[i], DrawingBench.Seconds(() =>
                {
                    if (isFirst) Building.Press!.Click();
                    loop.Frame(GameHost.OffscreenFrame);
                }));
            }
            Close(loop);
        }
        return best.Max();
    }

    /// <summary>From the first level to the last, at whatever tier and price.</summary>
    static double Hold(GameLoop loop)
    {
        var (save, levels) = (Building.Save, Building.Entity.Machine[Saw]);
        (save.Machines[Saw], save.Tier) = (0, Building.Entity.Tier.Count);
        foreach (var level in levels)
            if (level.Loot.Data is MaterialData price) price.Save.Value = 1e100;
        Building.Press!.Click();
        GameHost.Run(loop, 1);
        var button = Scenes.FindAll<ButtonLongPressListener>().First(static hold => hold.Object.IsActive).Object.Rect;
        var at = button.ToWorld(button.Rect.Center);
        Input.Push(InputEvent.Down(at));
        loop.Frame(GameHost.OffscreenFrame);
        var (before, frames, waited) = (GC.GetAllocatedBytesForCurrentThread(), 0, 0);
        for (; save.Machines[Saw] < levels.Count; frames++)
        {
            var level = save.Machines[Saw];
            loop.Frame(GameHost.OffscreenFrame);
            waited = save.Machines[Saw] == level ? waited + 1 : 0;
            if (waited < Patience) continue;
            // A price in another good has ended the hold.
            Input.Push(InputEvent.Up(at));
            Input.Push(InputEvent.Down(at));
            waited = 0;
        }
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Input.Push(InputEvent.Up(at));
        Close(loop);
        return (double)bytes / frames;
    }

    static void Close(GameLoop loop)
    {
        GameScene.Instance!.Hide<UIUpgradeConstruction>();
        GameHost.Run(loop, 1);
    }
}
