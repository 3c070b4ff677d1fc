namespace Brindlemoor.Game;

/// <summary>What a lesson costs while it waits for the player: he may have gone for tea.</summary>
static class LessonsBench
{
    /// <summary>
    /// Code that has just begun to run isn't compiled in earnest yet: the best of several rounds counts. Twice a second the
    /// village itself writes something new, so nine frames in ten are asked.
    /// </summary>
    const int Rounds = 12, Frames = 120, Asked = Frames * 9 / 10;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder.Path, false);
        Start.Run(SceneNames.Normal, withLessons: true);
        GameHost.Run(loop, 10);
        yield return new Measured("lessons: bytes a frame before a line", Waiting(loop), 0);
        TutorialManager.Instance.Complete(Lesson.ColdNight);
        GameHost.Run(loop, 5);
        yield return new Measured("lessons: bytes a frame before a hand", Waiting(loop), 0);
    }

    static double Waiting(GameLoop loop)
    {
        if (game.tutorial.Manager.UI is not { LockType: LockType.Black, CanGoOn: true }) throw new InvalidOperationException("No lesson waits for a tap.");
        return Enumerable.Range(0, Rounds).Min(_ =>
        {
            var frames = new double[Frames];
            for (var i = 0; i < Frames; i++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                loop.Frame(GameHost.OffscreenFrame);
                frames[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            return frames.Order().Take(Asked).Sum();
        });
    }
}
