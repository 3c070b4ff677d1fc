/*
 * Tests a button that repeats its action while it is held. The constructor puts one button on a
 * bare screen and counts its actions, entries and exits; the tests then hold it by simulated input
 * and compare the counters. Some tests call Set again to replace the callbacks, after which only
 * the new ones count.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class LongPressTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();
    readonly ButtonLongPressListener _button = new();
    int _actions, _entered, _left;
    /// <summary>
    /// Read by the condition before an action; the default sets no practical limit.
    /// </summary>
    int _atMost = int.MaxValue;

    public LongPressTests()
    {
        _button.Set(() => _actions++, () => _actions < _atMost, () => _entered++, () => _left++);
        Scenes.Active.Add(Ui.Box("Screen", new Canvas()).With(Ui.Picture("Kit/Panel", "Upgrade").Size(200, 200).With(_button)));
        _game.Frame();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_held_button_goes_on_faster_and_faster()
    {
        _game.Hold("Upgrade", 1);
        Assert.Equal((8, 1, 1), (_actions, _entered, _left));
        _game.Run(1);
        Assert.Equal(8, _actions);
    }

    /// <summary>
    /// With 0 no action happens at all, yet the hold is still entered once and left once.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void What_is_no_longer_possible_ends_the_hold(int atMost)
    {
        _atMost = atMost;
        _game.Hold("Upgrade", 1);
        Assert.Equal((atMost, 1, 1), (_actions, _entered, _left));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void An_action_can_end_the_hold_also_the_first(int last)
    {
        // The action ends its own hold from inside; no further action may follow, and leaving is
        // reported just once.
        _button.Set(() => { if (++_actions == last) _button.Kill(); }, () => true, null, () => _left++);
        _game.Hold("Upgrade", 1);
        Assert.Equal((last, 1), (_actions, _left));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_button_that_goes_away_is_let_go(int action)
    {
        // The action hides its own button as soon as the count reaches the given number.
        _button.Set(() => { _actions++; _button.Object.Active = _actions < action; }, () => true, null, () => _left++);
        _game.Hold("Upgrade", 1);
        Assert.Equal((action, 1), (_actions, _left));
    }

    [Fact]
    public void Who_goes_to_another_window_buys_nothing_more()
    {
        // Only the press is sent and no release, so the loss of focus alone has to end the hold.
        Input.Push(InputEvent.Down(new Vector2(540, 960)));
        _game.Run(0.2);
        GameLoop.Current.Focus(false);
        var actions = _actions;
        _game.Run(1);
        Assert.Equal((2, 2, 1), (actions, _actions, _left));
    }
}
