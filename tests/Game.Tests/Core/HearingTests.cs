/*
 * Tests how long a subscription made with Hear lasts for components, entered objects and
 * configuration objects. Happen raises two events and posts three messages, and the listeners
 * write what reaches them into the shared list, so one string shows who was listening. The events
 * are static and outlive a test, which is why Dispose empties them before it ends the game.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Who listens, and for how long.</summary>
[Collection("Game")]
public sealed class HearingTests : IDisposable
{
    static readonly Event Rings = new();
    static readonly Event<int> Counts = new();

    readonly GameRun _game = GameRun.Bare();
    readonly List<string> _heard = [];

    public void Dispose()
    {
        Rings.RemoveAll();
        Counts.RemoveAll();
        _game.Dispose();
    }

    /// <summary>What is heard when everything happens once.</summary>
    string Happen()
    {
        // Starts from an empty list, so whatever was heard between two calls is forgotten unless a
        // test checks it first.
        _heard.Clear();
        Rings.Raise();
        Counts.Raise(3);
        this.PostEvent(EventID.MaterialChange, MaterialType.Wood);
        this.PostEvent(EventID.MaterialChange, "no material");
        this.PostEvent(EventID.WorkerDead, StatType.None);
        return string.Join(" ", _heard);
    }

    /// <summary>
    /// Subscribes in two places on purpose: what is heard from OnCreated lasts until destruction,
    /// what is heard from OnEnabled only until the component is disabled.
    /// </summary>
    sealed class Listener(List<string> heard) : MonoEntity
    {
        protected override void OnCreated() => Hear(Rings, () => heard.Add("ring"));

        protected override void OnEnabled()
        {
            Hear(Counts, (int count) => heard.Add($"{count}"));
            Hear<MaterialType>(EventID.MaterialChange, type => heard.Add($"{type}"));
            // The same method is registered twice, yet the tests expect a single "dead" for one
            // message.
            Hear(EventID.WorkerDead, Mourn);
            Hear(EventID.WorkerDead, Mourn);
        }

        // What stops listening hears nothing in its own last call.
        protected override void OnDisabled() => Counts.Raise(-1);
        /// <summary>
        /// Raised while the listener itself is going away; a "ring" in the list would mean that its
        /// subscription outlived the start of its destruction.
        /// </summary>
        protected override void OnDestroyed() => Rings.Raise();

        void Mourn() => heard.Add("dead");
    }

    [Fact]
    public void A_component_hears_until_it_stops_and_again_after_its_next_start()
    {
        var listener = new Listener(_heard);
        var owner = new SceneObject("Listener") { Components = { listener } };
        Scenes.Active.Add(owner);
        // The message with a text instead of a material leaves no trace, because the listener
        // asked for a MaterialType.
        Assert.Equal("ring 3 Wood dead", Happen());
        owner.Active = false;
        // Out of sight only the subscription from OnCreated is left, hence "ring" alone.
        Assert.Equal("ring", Happen());
        owner.Active = true;
        Assert.Equal("ring 3 Wood dead", Happen());
        // Emptied here so that the following check catches the -1 from OnDisabled and the ring
        // from OnDestroyed, should either still be heard.
        _heard.Clear();
        owner.Destroy();
        _game.Frame();
        Assert.Empty(_heard);
        Assert.Equal("", Happen());
        // Silence alone could hide listeners that are kept but do nothing, so the events must also
        // have none left.
        Assert.Equal((0, 0), (Rings.ListenerCount, Counts.ListenerCount));
    }

    sealed class Sign(List<string> heard) : MonoEngine
    {
        public override void Enter() => Hear(Rings, () => heard.Add("ring"));
    }

    [Fact]
    public void Who_is_entered_and_left_hears_until_then_also_out_of_sight()
    {
        var sign = new Sign(_heard);
        var owner = new SceneObject("Sign") { Components = { sign } };
        Scenes.Active.Add(owner);
        // Enter is called by hand. What it subscribes depends on Exit or destruction, not on
        // whether the owner is active.
        sign.Enter();
        owner.Active = false;
        Assert.Equal("ring", Happen());
        owner.Active = true;
        sign.Exit();
        Assert.Equal("", Happen());
    }

    [Fact]
    public void Who_is_destroyed_before_he_is_left_hears_no_more()
    {
        var sign = new Sign(_heard);
        var owner = new SceneObject("Sign") { Components = { sign } };
        Scenes.Active.Add(owner);
        sign.Enter();
        owner.Destroy();
        _game.Frame();
        Assert.Equal("", Happen());
    }

    sealed class Rules(List<string> heard) : SOEntity
    {
        public override void Enter()
        {
            base.Enter();
            Hear(Rings, () => heard.Add("ring"));
            Hear(Counts, () => heard.Add("count"));
            Hear<MaterialType>(EventID.MaterialChange, type => heard.Add($"{type}"));
        }
    }

    [Fact]
    public void A_configuration_object_hears_until_its_exit_and_again_after_the_next_entering()
    {
        var rules = new Rules(_heard);
        // The second round shows that entering again subscribes anew, and that nothing of the
        // first round is left to be heard double.
        for (var scene = 0; scene < 2; scene++)
        {
            rules.Enter();
            Assert.Equal("ring count Wood", Happen());
            rules.Exit();
            Assert.Equal("", Happen());
        }
    }
}
