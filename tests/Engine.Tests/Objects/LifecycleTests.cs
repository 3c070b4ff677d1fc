/*
 * Checks when the callbacks of components come, in which order, and what happens when one of them
 * changes the scene or throws. Teller writes each call into Heard as "name call" and can then run
 * one action, which is how a test steps into the middle of a frame. Named and Doing build such
 * objects, the methods marked Scene give whole scenes by name, and Take returns what was heard and
 * empties the list. A test drives time itself through _loop.Frame, so the assertions spell out
 * exactly which calls belong to which frame.
 */
namespace Brindlemoor.Engine.Tests.Objects;

/// <summary>When components are called, and that one which fails harms nobody.</summary>
[Collection("Game")]
public sealed class LifecycleTests : IDisposable
{
    /// <summary>
    /// Static because the Scene methods and the Tellers they make have no test instance to write
    /// to.
    /// </summary>
    static readonly RunStatic<List<string>> Heard = new(() => []);

    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>Tells each call, and may do something in one of them.</summary>
    sealed class Teller : Component
    {
        /// <summary>
        /// Left out, it is a pair of nulls: no call equals null, so Do isn't touched.
        /// </summary>
        public (string Call, Action<Teller> Do) At { get; init; }

        protected internal override void OnCreated() => Tell("created");
        protected internal override void OnEnabled() => Tell("enabled");
        protected internal override void OnStarted() => Tell("started");
        protected internal override void OnFrame() => Tell("frame");
        protected internal override void OnLateFrame() => Tell("late frame");
        protected internal override void OnFixedStep() => Tell("fixed step");
        protected internal override void OnDisabled() => Tell("disabled");
        protected internal override void OnDestroyed() => Tell("destroyed");
        protected internal override void OnFocus(bool focused) => Tell("focus");
        protected internal override void OnPause(bool paused) => Tell("pause");
        protected internal override void OnQuit() => Tell("quit");

        void Tell(string call)
        {
            // Written down before the action runs, so a call that throws is still heard, and what
            // the action sets off stands after it.
            Heard.Value.Add($"{Name} {call}");
            if (call == At.Call) At.Do(this);
        }
    }

    /// <summary>
    /// The Teller goes on the object itself, and the children keep the order in which they are
    /// given.
    /// </summary>
    static SceneObject Named(string name, params ReadOnlySpan<SceneObject> children)
    {
        var made = new SceneObject(name) { Components = { new Teller() } };
        foreach (var child in children) made.Children.Add(child);
        return made;
    }

    static SceneObject Doing(string name, string call, Action<Teller> action) => new(name) { Components = { new Teller { At = (call, action) } } };

    /// <summary>What has been heard since the last time.</summary>
    static string Take()
    {
        var heard = string.Join(", ", Heard.Value);
        Heard.Value.Clear();
        return heard;
    }

    [Scene("Lifecycle.First")]
    static IEnumerable<SceneObject> First() => [Named("a", Named("b")), Named("c")];

    [Scene("Lifecycle.Second")]
    static IEnumerable<SceneObject> Second() => [Named("d")];

    [Fact]
    public void A_scene_wakes_whole_and_ends_whole_before_the_next_one()
    {
        Scenes.Load("Lifecycle.First");
        _loop.Frame(0.01);
        // Each kind of call goes through the whole scene before the next kind begins, parents
        // before children. A frame of 0.01 seconds brings no fixed step yet.
        Assert.Equal("a created, b created, c created, a enabled, b enabled, c enabled, a started, b started, c started, "
            + "a frame, b frame, c frame, a late frame, b late frame, c late frame", Take());
        var a = Scenes.FindObject("a")!;
        // Kept objects outlive the change of scene: c is neither disabled nor destroyed below.
        Scenes.Keep(Scenes.FindObject("c")!);
        var load = Scenes.LoadInBackground("Lifecycle.Second");
        Assert.Equal("", Take());
        _loop.Frame(0);
        // The load waits at 0.9 until AllowActivation is set, and the old scene plays on
        // meanwhile. Its calls are thrown away by the next Take.
        Assert.Equal((0.9f, false), (load.Progress, load.IsDone));
        Take();
        load.AllowActivation = true;
        _loop.Frame(0);
        // The old scene is disabled as a whole, then destroyed as a whole, and only then is d
        // created. The kept c comes before d in the frame.
        Assert.Equal("a disabled, b disabled, a destroyed, b destroyed, d created, d enabled, d started, c frame, d frame, c late frame, d late frame", Take());
        // An ended object equals null although the variable still refers to it. That is why == is
        // used here and not Assert.Null, which looks at the reference alone.
        Assert.True(a == null && load.IsDone);
    }

    [Fact]
    public void Who_sleeps_is_created_when_it_wakes_and_is_gone_only_after_the_frame()
    {
        var sleeper = Named("a");
        // Asleep before it joins the scene, so not even "created" is heard.
        sleeper.Active = false;
        Scenes.Active.Add(sleeper);
        _loop.Frame(0);
        Assert.Equal("", Take());
        // Setting Active calls the component at once, without waiting for a frame. "Created" comes
        // only with the first waking; the later one brings "enabled" alone.
        sleeper.Active = true;
        Assert.Equal("a created, a enabled", Take());
        sleeper.Active = false;
        Assert.Equal("a disabled", Take());
        sleeper.Active = true;
        // Destroy only marks the object. It still gets its start and one full frame, and is
        // disabled and destroyed at the end of it.
        sleeper.Destroy();
        Assert.False(sleeper == null);
        _loop.Frame(0);
        Assert.Equal("a enabled, a started, a frame, a late frame, a disabled, a destroyed", Take());
        Assert.True(sleeper == null);
    }

    [Fact]
    public void What_appears_in_a_frame_starts_before_its_own_first_one()
    {
        Scenes.Active.Add(Doing("a", "frame", teller =>
        {
            // The action runs in each frame, so the count keeps it from adding a second child.
            if (teller.Object.Children.Count == 0) teller.Object.Children.Add(Named("b"));
        }));
        _loop.Frame(0);
        // b is created and enabled within a's call, but has neither frame nor late frame until it
        // was started, which happens at the beginning of the next frame.
        Assert.Equal("a created, a enabled, a started, a frame, b created, b enabled, a late frame", Take());
        _loop.Frame(0);
        Assert.Equal("b started, a frame, b frame, a late frame, b late frame", Take());
    }

    [Fact]
    public void Who_is_stopped_by_another_in_the_same_frame_is_called_no_more()
    {
        // a comes first, so b is put to sleep before its own turn and must miss both the frame and
        // the late frame. c behind it must not be skipped.
        Scenes.Active.Add(Doing("a", "frame", _ => Scenes.FindObject("b")!.Active = false));
        Scenes.Active.Add(Named("b"));
        Scenes.Active.Add(Named("c"));
        _loop.Frame(0);
        Assert.EndsWith("a frame, b disabled, c frame, a late frame, c late frame", Take());
    }

    [Fact]
    public void Nobody_is_passed_over_when_a_callback_changes_the_order()
    {
        var root = Scenes.Active.Add(new SceneObject
        {
            Children = { Doing("a", "enabled", teller => teller.Object.SiblingIndex = 2), Doing("b", "disabled", teller => teller.Object.SetParent(null)), Named("c") },
        });
        Assert.Equal("a created, b created, c created, a enabled, b enabled, c enabled", Take());
        root.Active = false;
        // b is out from under the sleeping root at once and so wakes again, before c has its turn.
        // c and a still get their call though the list has become shorter.
        Assert.Equal("b disabled, b enabled, c disabled, a disabled", Take());
    }

    [Scene("Lifecycle.Last")]
    static IEnumerable<SceneObject> Last() => [Doing("a", "disabled", _ => Scenes.Active.Add(Named("left behind")))];

    [Fact]
    public void Nothing_lives_on_that_a_last_callback_has_woken()
    {
        Scenes.Load("Lifecycle.Last");
        _loop.Frame(0);
        Scenes.Load("Lifecycle.Second");
        _loop.Frame(0);
        var sleepless = Scenes.Active.Add(Doing("e", "destroyed", teller =>
        {
            // Switched off and on again within its own last call, which must not bring it back
            // into later frames.
            teller.Enabled = false;
            teller.Enabled = true;
        }));
        _loop.Frame(0);
        sleepless.Destroy();
        _loop.Frame(0);
        Take();
        _loop.Frame(0);
        // Only d is left. Calls from "left behind" or e would show here.
        Assert.Equal("d frame, d late frame", Take());
    }

    [Fact]
    public void What_never_lived_is_gone_at_once_and_whole()
    {
        var child = Named("b");
        // The component is fetched while the child still lives, to be compared afterwards.
        var (parent, part) = (Named("a", child), child.Get<Teller>());
        parent.Destroy();
        // An object that was never in a scene has no frame to wait for: it ends inside Destroy,
        // together with child and component, and no callback is heard.
        Assert.True(parent == null && child == null && part == null);
        Assert.Equal("", Take());
    }

    [Theory]
    [InlineData("created"), InlineData("enabled"), InlineData("started"), InlineData("frame"), InlineData("late frame"), InlineData("fixed step")]
    [InlineData("focus"), InlineData("pause"), InlineData("disabled"), InlineData("destroyed")]
    public void A_component_that_fails_is_named_once_and_everybody_else_goes_on(string call)
    {
        var errors = new List<string>();
        using var log = Log.Listen(line => errors.Add(line.Text));
        var failing = Doing("a", call, _ => throw new InvalidOperationException("On purpose."));
        var other = Named("b");
        Scenes.Active.Add(failing);
        Scenes.Active.Add(other);
        // Three frames give a failing frame callback three chances to be logged, yet one error is
        // allowed. Frames of 0.02 seconds are long enough for a fixed step.
        for (var i = 0; i < 3; i++) _loop.Frame(0.02);
        _loop.Focus(false);
        _loop.Pause(true);
        failing.Destroy();
        other.Destroy();
        // Destroy takes effect in a frame, so without this one "disabled" and "destroyed" would
        // not be reached.
        _loop.Frame(0);
        Assert.StartsWith($"[Teller] {call}, on \"a\": System.InvalidOperationException: On purpose.", Assert.Single(errors));
        // The neighbour, which comes after the failing object, has had the very same call.
        Assert.Contains($"b {call}", Heard.Value);
        Assert.True(failing == null && other == null);
    }

    [Fact]
    public void A_missing_scene_or_template_is_named_and_the_game_goes_on()
    {
        var errors = new List<string>();
        using var log = Log.Listen(line => errors.Add(line.Text));
        Scenes.Load("Nowhere");
        Assert.Null(Templates.Find("Views/Nothing"));
        // Asked for twice but logged once.
        Assert.Null(Templates.Find("Views/Nothing"));
        _loop.Frame(0);
        // The scene is named first although the frame ran last, so Load itself notices a missing
        // name.
        Assert.Equal(["[Scenes] There is no scene \"Nowhere\".", "[Templates] There is no template \"Views/Nothing\"."], errors);
    }

    [Fact]
    public void The_pool_gives_back_what_it_got_at_the_place_of_its_template()
    {
        var template = new Template("Test", () => new SceneObject("a") { Transform = { LocalPosition = new(1, 2, 0) }, Components = { new Teller() } });
        var first = Pool.Shared.Spawn(template);
        first.Transform.LocalPosition = new(9, 9, 0);
        Take();
        // Giving back disables the object but doesn't destroy it, so the same one can be handed
        // out again.
        Pool.Shared.Despawn(first);
        Assert.Equal("a disabled", Take());
        // Giving back twice, or giving back null, does nothing. Were the object in the pool twice,
        // the last Spawn of this template below would return it while it is in use.
        Pool.Shared.Despawn(first);
        Pool.Shared.Despawn(null);
        var parent = Scenes.Active.Add(Named("p"));
        Take();
        Assert.Same(first, Pool.Shared.Spawn(template, parent));
        Assert.Equal("a enabled", Take());
        // The position comes from the template again, not from where the object was moved to.
        Assert.Equal(new(1, 2, 0), first.Transform.LocalPosition);
        Assert.NotSame(first, Pool.Shared.Spawn(template));
        // It may give itself back as it is disabled.
        var hasty = new Template("Hasty", () => Doing("h", "disabled", teller => Pool.Shared.Despawn(teller.Object)));
        var self = Pool.Shared.Spawn(hasty);
        Pool.Shared.Despawn(self);
        _loop.Frame(0);
        Assert.Same(self, Pool.Shared.Spawn(hasty));
        // What ended with its parent doesn't come back.
        Pool.Shared.Despawn(first);
        parent.Destroy();
        _loop.Frame(0);
        Assert.NotSame(first, Pool.Shared.Spawn(template));
    }

    /// <summary>Days of play see hundreds of fights, and each would stay in memory whole.</summary>
    [Fact]
    public void The_pool_holds_no_scene_that_has_ended()
    {
        Scenes.Load("Lifecycle.First");
        _loop.Frame(0);
        // Kept in a method of its own, so that no local variable here holds the parents in memory.
        var gone = SpawnBelow();
        Scenes.Load("Lifecycle.Second");
        _loop.Frame(0);
        _loop.Frame(0);
        // Weak references don't keep their targets alive: a parent that survives this is held by
        // somebody else, such as the pool.
        GC.Collect();
        Assert.DoesNotContain(gone, parent => parent.IsAlive);
    }

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    static WeakReference[] SpawnBelow()
    {
        var template = new Template("Test", () => new SceneObject("a"));
        var (used, free) = (Scenes.Active.Add(new SceneObject("Used")), Scenes.Active.Add(new SceneObject("Free")));
        // One object stays in use and one is given back, because the pool could hold on to a
        // parent through either.
        Pool.Shared.Spawn(template, used);
        Pool.Shared.Despawn(Pool.Shared.Spawn(template, free));
        return [new(used), new(free)];
    }
}
