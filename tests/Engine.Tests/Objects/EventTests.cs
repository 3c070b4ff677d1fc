/*
 * Checks the order in which Event and Variable call their listeners, also when a listener changes
 * the list or throws, and how event fields of components get their values. Listeners write into
 * _heard, and Take joins and empties it, so an assertion sees only what came since the last Take.
 * The GameLoop exists before the body of a test runs and is disposed after it. The "Game"
 * collection keeps these tests from running beside others that use the same static Scenes and
 * Assets.
 */
namespace Brindlemoor.Engine.Tests.Objects;

/// <summary>Shared events and values, and how they reach the fields that want them.</summary>
[Collection("Game")]
public sealed class EventTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _heard = [];

    public void Dispose() => _loop.Dispose();

    string Take()
    {
        var heard = string.Join(" ", _heard);
        _heard.Clear();
        return heard;
    }

    [Fact]
    public void A_raise_reaches_those_who_were_there_in_the_order_in_which_they_came()
    {
        var told = new Event();
        void A() => _heard.Add("a");
        void B() => _heard.Add("b");
        void Late() => _heard.Add("late");
        void Changing()
        {
            _heard.Add("changing");
            // Three changes in the middle of a raise: itself, one who is yet to be called, and a
            // newcomer.
            told.RemoveListener(Changing);
            told.RemoveListener(B);
            told.AddListener(Late);
        }
        told.AddListener(A);
        told.AddListener(Changing);
        told.AddListener(B);
        // A listener that is added again isn't called twice but moves to the end, so "a" is heard
        // once, after "b".
        told.AddListener(A);
        told.Raise();
        // A raise goes by the list as it stood at its start: B is still called though it was just
        // removed, and Late has to wait for the second raise.
        Assert.Equal("changing b a", Take());
        told.Raise();
        Assert.Equal("a late", Take());
        told.RemoveAll();
        told.Raise();
        Assert.Equal("", Take());
    }

    [Fact]
    public void A_raise_within_a_raise_and_a_listener_that_fails_leave_the_list_whole()
    {
        var told = new Event<int>();
        told.AddListener((int number) =>
        {
            _heard.Add($"a{number}");
            // The inner raise runs to its end before the outer one reaches its second listener:
            // Raise(1) gives a1, then a0 b0, then b1.
            if (number > 0) told.Raise(number - 1);
        });
        // Declared first, so that the lambda can name itself when it removes itself.
        Action<int> failing = null!;
        failing = number =>
        {
            told.RemoveListener(failing);
            throw new InvalidOperationException();
        };
        told.AddListener(number => _heard.Add($"b{number}"));
        told.Raise(1);
        Assert.Equal("a1 a0 b0 b1", Take());
        told.AddListener(failing);
        Assert.Throws<InvalidOperationException>(() => told.Raise(0));
        Take();
        told.Raise(0);
        Assert.Equal("a0 b0", Take());
    }

    [Fact]
    public void A_variable_tells_of_every_setting()
    {
        var value = new Variable<int>();
        value.AddListener(set => _heard.Add($"{set}"));
        value.Value = 3;
        value.Value = 3;
        // The same value set twice is told twice, while SetSilently changes the value and tells
        // nobody.
        value.SetSilently(4);
        Assert.Equal("3 3", Take());
        Assert.Equal(4, value.Value);
    }

    /// <summary>Something plain that a component holds.</summary>
    sealed class Part
    {
        public readonly Event _evtShown = null!;
    }

    sealed class Holder(List<string> heard) : Component
    {
        /// <summary>
        /// Nothing here assigns these fields. The name of the field, the name in Asset and the
        /// underscored field of a plain Part must all lead to one event, and the Authored field
        /// must stay null.
        /// </summary>
        readonly Event evtShown = null!;
        [Asset("evtShown")] readonly Event _evtOtherName = null!;
        [Authored] readonly Event? _evtAuthored = null;
        readonly Part _part = new();

        public bool AllOne => evtShown == _evtOtherName && evtShown == _part._evtShown && _evtAuthored is null;

        /// <summary>
        /// The listener isn't taken off anywhere, so the event itself has to pass over a component
        /// that has ended.
        /// </summary>
        protected internal override void OnEnabled() => evtShown.AddListener(Hear);
        void Hear() => heard.Add(Name);
    }

    [Fact]
    public void Fields_are_filled_by_name_and_ended_components_hear_nothing()
    {
        var (first, second) = (new Holder(_heard), new Holder(_heard));
        Scenes.Active.Add(new SceneObject("a") { Components = { first } });
        Scenes.Active.Add(new SceneObject("b") { Components = { second } });
        Assert.True(first.AllOne);
        Assets.Get<Event>("evtShown").Raise();
        Assert.Equal("a b", Take());
        first.Object.Destroy();
        _loop.Frame(0);
        Assets.Get<Event>("evtShown").Raise();
        Assert.Equal("b", Take());
    }
}
