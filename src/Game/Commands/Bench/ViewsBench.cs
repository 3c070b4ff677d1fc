namespace Brindlemoor.Game;

/// <summary>Whether views that come and go leave something behind.</summary>
static class ViewsBench
{
    /// <summary>What really stays is there after each round; other threads only sometimes hold something.</summary>
    const int Rounds = 3;
    const int First = 10, Openings = 490;

    public static IEnumerable<Measured> Measure()
    {
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder.Path, false);
        Start.Run("Gallery.Views");
        GameHost.Run(loop, 1);
        Cycle(loop, First);
        var kept = Enumerable.Range(0, Rounds).Min(_ => Kept(loop));
        yield return new Measured("views: KB that 490 openings leave behind", kept / 1024, 64);
    }

    static double Kept(GameLoop loop)
    {
        var before = GC.GetTotalMemory(true);
        Cycle(loop, Openings);
        return Math.Max(0, GC.GetTotalMemory(true) - before);
    }

    /// <summary>A question with its answer, an explanation, a message and a hint with a hand.</summary>
    static void Cycle(GameLoop loop, int count)
    {
        var scene = GameScene.Instance!;
        for (var i = 0; i < count; i++)
        {
            scene.Show<UIConfirm>()!.Set(ConfirmType.YesNo, "Yes", "No", () => { }, null);
            scene.Show<UIWorldOfTextDescription>(new Description(3, "Tutorial/101_"));
            scene.View<UIToast>()!.ShowI2("Yes");
            Manager.UI!.ShowLock(LockType.Black).ShowDialog(1, "101_0").ShowRaycast(scene.PosPopup).ShowHand(scene.PosPopup, default);
            GameHost.Run(loop, 0.2);
            Manager.UI.Clear();
            scene.GetEngine<HideViewEngine>()!.HideUntil<UIToast>();
            GameHost.Run(loop, 0.1);
        }
        GameHost.Run(loop, 3);
    }
}
