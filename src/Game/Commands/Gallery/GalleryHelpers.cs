/*
 * Builds a gallery page with a grid of three columns, in which each cell shows a helper component
 * at work. Each method returns a small tree of scene objects with the component already wired to
 * its targets, and Helpers puts them into the grid. Several cells set their component off through
 * Again, while the plug waits for a tap.
 */
namespace Brindlemoor.Game;

/// <summary>What layouts use to switch, move and sound without code of their own.</summary>
static partial class GalleryWidgets
{
    [Scene("Gallery.Helpers")]
    static IEnumerable<SceneObject> Helpers() =>
        Page("Helpers", new SceneObject("Helpers").With(new GridLayout { Cell = new(280, 260), Spacing = new(14, 14), Columns = 3, Align = Align.UpperCenter }).With(
        Show("List", Snapping()),
        Show("Network", Connected()),
        Show("Once", Once()),
        Show("Rise", Repeated(new PositionUpLoopMotion { _delayPerTurn = 0.6f })),
        Show("Toggle", Toggled()),
        Show("Held", Held()),
        Show("Sound", Sounding()),
        Show("Furnace", Burning()),
        Show("Waiting", Waiting())).Fill());

    static SceneObject Snapping()
    {
        var items = Icons.Select(icon => Ui.Picture(icon).Size(90, 90)).ToArray();
        var list = Ui.Scroll(Ui.Column(10, items)).Size(110, 190);
        // The motion gets the view and the content of the very list it is attached to, so the list
        // has to be built first.
        var motion = new UIScrollViewMotion { _scrollRect = list.Get<ScrollView>()!, _container = list.Get<ScrollView>()!.Content!, _ease = Ease.InOutSine };
        return list.With(motion, Again(1, () => motion.SnapToIndex((int)MathExtension.Random(0, items.Length))));
    }

    /// <summary>A tap pulls the plug and puts it back.</summary>
    static SceneObject Connected()
    {
        var (on, off) = (Ui.Text("On", 44, ink: true), Ui.Text("Off", 44, ink: true));
        var other = new RevertEventBoolean { _evtRevert = isOff => off.Active = isOff };
        var watcher = new UIReconnectInternet { _evtReconnect = isOn => on.Active = isOn };
        // Added with += because the delegate already switches the "On" label; a plain assignment
        // would drop that. One report from the watcher thus reaches both labels, which fill the
        // same box.
        watcher._evtReconnect += other.Raise;
        // The tap flips App.IsOnline, which belongs to the whole app and not to this cell.
        return Ui.Button("Blue", Ui.Box("State", watcher, other).With(on.Fill(), off.Fill()), static () => App.IsOnline = !App.IsOnline, 180);
    }

    static SceneObject Once()
    {
        // The same instance is attached to the gift and played by Again, hence the variable.
        var wiggle = new ClockWiseOnceAnimation { _timeDo = 0.25f };
        return Gift().With(wiggle, Again(2, wiggle.Play));
    }

    /// <summary>Comes with a sparkle and goes without leaving one behind.</summary>
    static SceneObject Toggled()
    {
        var gift = Gift();
        var toggle = new ToggleObject { _object = gift };
        // The toggle and its Again sit on the box around the gift, not on the gift, so they stay
        // active while it is switched off and can bring it back.
        return Ui.Box("Toggle", toggle, Again(0.8f, toggle.Toggle)).Size(150, 150)
            .With(gift.At(Align.MiddleCenter).With(new GUIScaleAnimation { target = gift.Rect, isAutoPlay = true, timeScaleUp = 0.3f }));
    }

    /// <summary>Whoever pushes it, it stays where it hangs.</summary>
    static SceneObject Held()
    {
        var gift = Gift();
        // Each push adds 40 to x, so without the lock the gift would wander out of its well.
        return Ui.Picture("Kit/Well_Deep").Size(170, 170).With(gift.At(Align.MiddleCenter).With(new LockPositionObject(), Again(0.5f, () => gift.Transform.LocalPosition += new Vector3(40, 0, 0))));
    }

    /// <summary>Heard when it appears and when it goes.</summary>
    static SceneObject Sounding()
    {
        var bell = Ui.Picture("Sign/Bell").Size(110, 110);
        // Two players, because they sit in different places: come on the bell, go on the box
        // around it. The box stays active when the bell is switched off, so the farewell sound
        // does not hang on an object that has just gone.
        var (come, go) = (new PlaySound { sound = new SoundData("Coin") }, new PlaySound { sound = new SoundData("Claim") });
        bell.With(come, new EnablePlaySound { _playSound = come }, new DisablePlaySound { _playSound = go });
        // One answer sets both players, so the two sounds are allowed or silenced together.
        var check = new CheckEnableSound { _eventEnable = belongs => come.Enabled = go.Enabled = belongs };
        return Ui.Box("Bell", go, check, Again(2, () => bell.Active = !bell.Active)).Size(130, 130).With(bell.At(Align.MiddleCenter));
    }

    static SceneObject Burning() => Ui.Picture("Furnace/Boost").Set<Image>(image => image.KeepsAspect = true).Size(130, 130)
        .With(new SceneObject("Fire").With(new ParticleGraphic()).At(Align.MiddleCenter));

    static SceneObject Waiting()
    {
        // Filled to 0.7 of the circle from the top; the gap makes it visible that the ring turns.
        var wheel = Ui.Picture("Kit/Ring_Fill").Size(130, 130).Set<Image>(ring => (ring.Fill, ring.FillFrom, ring.FillAmount) = (Fill.Circle, Edge.Top, 0.7f));
        var waiting = new UIProgressWaiting { _progress = wheel.Rect };
        // Play is called by RunsAtOnce, whose argument is not needed here.
        return wheel.With(waiting, new RunsAtOnce { Run = _ => waiting.Play() });
    }
}
