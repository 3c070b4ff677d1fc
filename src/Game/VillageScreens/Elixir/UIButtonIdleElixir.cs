/*
 * Shows on the main screen how full the idle jar is, as stored time over the longest time, and
 * opens the elixir view on a tap. Build hands in the two parts that Fill redraws on enabling and
 * on three events. OnStarted registers a two-line lesson and hides the button unless the save has
 * it; Point brings it out. ElixirJar makes the filling picture for this button and the large view
 * alike.
 */
namespace Brindlemoor.Game;

/// <summary>The jar on the main screen: how full it is. Its first drop is a lesson.</summary>
public sealed class UIButtonIdleElixir : UIButtonItem
{
    const int Juna = 1, Wim = 2;
    /// <summary>Who says which line of the lesson.</summary>
    static readonly int[] Speakers = [Wim, Juna];

    Event _evtIdleCacheProduct = null!, _evtIdleClaim = null!;
    internal Image _imgFill = null!;
    internal SceneObject _objMax = null!;

    static Manager Lessons => TutorialManager.Instance;

    /// <summary>Nobody looks into the drawer for a jar that is full.</summary>
    internal static SceneObject Remind() => Reminder.Build("ElixirAct", static () => GameScene.Instance?.Show<UIIdleElixir>(),
        static () => SOIdleCacheProduct.IsFull ? (Sprites.Find("Shop", "Jar"), Localisation.Get("Elixir/Full")) : null);

    public override void OnClick()
    {
        // Step 1 is the one OnStarted registers for Say(0), Wim's line.
        Lessons.Next(Lesson.LampSweats, 1);
        GameScene.Instance?.Show<UIIdleElixir>();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(Lessons.Save.Has(Lesson.LampSweats));
        Lessons.RegisterInit(Lesson.LampSweats, Point);
        for (var step = 1; step <= Speakers.Length; step++)
        {
            // Closures share the loop's own variable. Without this copy each would see step as 3
            // later, and step - 1 would reach past the two speakers.
            var line = step - 1;
            Lessons.RegisterNext(Lesson.LampSweats, step, () => Say(line));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GameChangeVip, Fill);
        Hear(_evtIdleCacheProduct, Fill);
        Hear(_evtIdleClaim, Fill);
        // The events only tell of changes, so the present state is drawn here.
        Fill();
    }

    void Fill()
    {
        // Not capped yet: 9 hours of 8 give 1.125, which fills the picture to 1 and still shows
        // the label.
        var share = DataManager.Save.IdleElixir.TotalTime / SOIdleCacheProduct.MaxTime;
        _imgFill.FillAmount = (float)Math.Min(1, share);
        _objMax.Active = share >= 1;
    }

    void Point()
    {
        // OnStarted may have hidden the button, so it is shown before anything points at it.
        Show(true);
        Manager.UI?.PointAt(Object);
    }

    static void Say(int line) =>
        Manager.UI?.ShowLock(LockType.Black).ShowDialog(Speakers[line], $"{Lesson.ElixirTalk}_{line}", Speakers[line] == Wim ? Direction.Right : Direction.Left).ShowNextStep();

    public static UIButtonItem Build()
    {
        var button = new UIButtonIdleElixir();
        Kit.Side(button, "Shop/Jar", "Elixir/Button", "Purple").Object.Badged(Badges.Elixir).Badged(Badges.FullJar);
        button.Object.Children[0].With(ElixirJar.Fill("Shop/JarElixir", out button._imgFill).Size(74, 74).At(Align.MiddleCenter, 0, 5),
            Ui.Picture("Kit/Label", "Full").Size(92, 36).Keep(out button._objMax)
                .With(Ui.Term("Drawer/Full", 26).Set<Label>(static text => text.MinSize = 16).Fill(6, 0, 6, 0)).At(Align.LowerCenter, 0, 6));
        return button;
    }
}

/// <summary>What is in the jar. It lies over the picture of the empty one.</summary>
static class ElixirJar
{
    public static SceneObject Fill(string picture, out Image fill)
    {
        var elixir = Ui.Picture(picture, "Elixir");
        // Filled in a line from the bottom, so a FillAmount of 0.25 shows the lowest quarter.
        elixir.Set<Image>(static image => (image.KeepsAspect, image.TakesTaps, image.Fill, image.FillFrom) = (true, false, Engine.Fill.Line, Edge.Bottom));
        fill = elixir.Get<Image>()!;
        return elixir;
    }
}
