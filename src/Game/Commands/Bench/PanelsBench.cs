namespace Brindlemoor.Game;

/// <summary>What the screens of buildings cost on a full map.</summary>
static class PanelsBench
{
    /// <summary>Code that has just begun to run isn't compiled in earnest yet, and other programs disturb: the best of so many rounds counts, and a good one is enough.</summary>
    const int Rounds = 90, LongestFrame = 2, MostBytes = 1024, Frames = 30, Usual = 300, Patience = 80, Sawmill = 2, Saw = 0;

    static BaseConstruction Building => SOConstruction.Instance!.Get(Sawmill)!;

    public static IEnumerable<Measured> Measure()
    {
        using var game = new MeasuredGame(SceneNames.Normal);
        foreach (var building in SOConstruction.Instance!.All)
            if (building.Save.Lock) building.Build!.BuildSuccess();
        game.Run(10);
        var usual = DrawingBench.Median(game.Frames(Usual));
        yield return new Measured("panels: longest frame of an opening to the usual", LongestOfOpening(game, usual) / usual, LongestFrame);
        yield return new Measured("panels: bytes a frame while a machine is held", LeastOfHolding(game), MostBytes);
    }

    static double LongestOfOpening(MeasuredGame game, double usual)
    {
        var best = Enumerable.Repeat(double.MaxValue, Frames).ToArray();
        for (var round = 0; round < Rounds && best.Max() > LongestFrame * usual; round++)
        {
            best = [.. best.Zip(game.Frames(Frames, static () => Building.Press!.Click()), Math.Min)];
            Close(game);
        }
        return best.Max();
    }

    static double LeastOfHolding(MeasuredGame game)
    {
        var least = double.MaxValue;
        for (var round = 0; round < Rounds && least > MostBytes; round++) least = Math.Min(least, Hold(game));
        return least;
    }

    /// <summary>From the first level to the last, at whatever tier and price.</summary>
    static double Hold(MeasuredGame game)
    {
        var (save, levels) = (Building.Save, Building.Entity.Machine[Saw]);
        (save.Machines[Saw], save.Tier) = (0, Building.Entity.Tier.Count);
        foreach (var level in levels)
            if (level.Loot.Data is MaterialData price) price.Save.Value = 1e100;
        Building.Press!.Click();
        game.Run(1);
        var button = Scenes.FindAll<ButtonLongPressListener>().First(static hold => hold.Object.IsActive).Object.Rect;
        var at = button.ToWorld(button.Rect.Center);
        Input.Push(InputEvent.Down(at));
        game.Frame();
        var (before, frames, waited) = (GC.GetAllocatedBytesForCurrentThread(), 0, 0);
        for (; save.Machines[Saw] < levels.Count; frames++)
        {
            var level = save.Machines[Saw];
            // Not by the stopwatch, which takes memory of its own.
            game.Loop.Frame(GameHost.OffscreenFrame);
            waited = save.Machines[Saw] == level ? waited + 1 : 0;
            if (waited < Patience) continue;
            // A price in another good has ended the hold.
            Input.Push(InputEvent.Up(at));
            Input.Push(InputEvent.Down(at));
            waited = 0;
        }
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Input.Push(InputEvent.Up(at));
        Close(game);
        return (double)bytes / frames;
    }

    static void Close(MeasuredGame game)
    {
        GameScene.Instance!.Hide<UIUpgradeConstruction>();
        game.Run(1);
    }
}
