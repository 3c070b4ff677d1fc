namespace Brindlemoor.Game;

/// <summary>What an interface costs that nobody touches, and what one change in it costs.</summary>
static class InterfaceBench
{
    /// <summary>Groups and fitters from a changed text up to the root, both ways.</summary>
    public const int Depth = 12;
    const int Objects = 2500, Rounds = 300;

    /// <summary>Seconds of a frame with nothing but 10,000 components that wait for something to do.</summary>
    public static double IdleFrame(GameLoop loop)
    {
        Scenes.Load("Bench.Idle");
        GameHost.Run(loop, 1);
        var frames = new double[Rounds];
        for (var i = 0; i < Rounds; i++) frames[i] = DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame));
        return DrawingBench.Median(frames);
    }

    /// <summary>How many groups and fitters run because one text among hundreds of rows got longer.</summary>
    public static double LayoutsOfOneChange(GameLoop loop)
    {
        Scenes.Load("Bench.Rows");
        GameHost.Run(loop, 1);
        var before = LayoutQueue.Shared.Runs;
        Scenes.FindAll<Label>()[150].Text = "A longer text than before";
        loop.Frame(GameHost.OffscreenFrame);
        return LayoutQueue.Shared.Runs - before;
    }

    [Scene("Bench.Idle")]
    static IEnumerable<SceneObject> Idle() =>
        [Ui.Box("Screen", new Canvas()).With([.. Enumerable.Range(0, Objects).Select(_ => Ui.Box("", new Button(), new RowLayout(), new LayoutElement(), new Waiting()))])];

    [Scene("Bench.Rows")]
    static IEnumerable<SceneObject> Rows() =>
        [Ui.Box("Screen", new Canvas()).With(Ui.Column(4, [.. Enumerable.Range(0, 300).Select(i => Ui.Row(4, Ui.Text($"{i}"), Ui.Column(2, Ui.Picture("Kit/Well"), Ui.Picture("Kit/Well"))))]))];

    sealed class Waiting : Component;
}
