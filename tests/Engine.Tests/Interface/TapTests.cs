/*
 * Checks who hears a tap, a hold, a drag or the Enter key when boxes, canvases and things of the
 * world overlap. Each test lays out boxes, sends input through the base class and compares the
 * words that the callbacks have written to one shared list. The order of those words is the order
 * of the calls, and a missing word means that a tap was swallowed or led nowhere. The tests share
 * static state such as Taps.Shared and Scenes.Active, so the collection keeps them from running
 * side by side.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

[Collection("Game")]
public sealed class TapTests : Screen
{
    readonly List<string> _heard = [];

    Button Says(string text) => new() { Clicked = () => _heard.Add(text) };
    string Heard()
    {
        var all = string.Join(' ', _heard);
        // Emptying the list makes each check cover only what was heard since the one before.
        _heard.Clear();
        return all;
    }

    [Fact]
    public void Only_the_topmost_hears_a_tap()
    {
        Root.Children.Add(Box(0, 0, 300, 300, new Image(), Says("below")));
        var panel = Box(100, 0, 100, 300, new Image());
        Root.Children.Add(panel);
        Tap(50, 50);
        // The panel spans x 100 to 200 and has no button. Its image alone swallows this tap, so
        // "below" is heard once, from the tap at x 50.
        Tap(150, 50);
        Assert.Equal("below", Heard());
        panel.Get<Image>()!.TakesTaps = false;
        Tap(150, 50);
        Assert.Equal("below", Heard());
        // The panel lets taps through by now, but the large image beneath still covers the place.
        Assert.True(Taps.Shared.Covers(new(150, 50)));
        Assert.False(Taps.Shared.Covers(new(500, 500)));
    }

    [Fact]
    public void The_mouse_is_a_hand_only_where_a_click_does_something()
    {
        Root.Children.Add(Box(0, 0, 1080, 1920, new Image(), new Button { IsBehind = true }));
        Root.Children.Add(Box(0, 0, 100, 100, new Image(), Says("on")));
        Root.Children.Add(Box(100, 0, 100, 100, new Image(), new Button { Interactable = false }));
        Root.Children.Add(Box(200, 0, 100, 100, new Image()));
        // In turn: a working button, one that is switched off, a bare image, and bare ground where
        // just the IsBehind button lies. Only the first counts as an answer.
        Assert.Equal([true, false, false, false], new[] { 50, 150, 250, 500 }.Select(static x => Taps.Shared.Answers(new(x, 50))));
        Taps.Shared.Enabled = false;
        Assert.False(Taps.Shared.Answers(new(50, 50)));
    }

    [Fact]
    public void Canvases_are_hit_in_the_order_in_which_they_are_seen()
    {
        // Without OverridesOrder the 99 of "plain" has no effect: it ranks with the root canvas,
        // above -1 and below 5.
        SceneObject Layer(string name, int order, bool overrides = true) => Box(0, 0, 100, 100, new Image(), Says(name), new Canvas { Order = order, OverridesOrder = overrides });
        var (high, low, plain) = (Layer("high", 5), Layer("low", -1), Layer("plain", 99, overrides: false));
        foreach (var layer in new[] { high, low, plain }) Root.Children.Add(layer);
        Tap(50, 50);
        high.Get<Canvas>()!.TakesTaps = false;
        Tap(50, 50);
        plain.Active = false;
        Tap(50, 50);
        // Order 6 now beats the 5 of "high", which takes taps again, so the last tap goes to "low"
        // once more.
        low.Get<Canvas>()!.Order = 6;
        high.Get<Canvas>()!.TakesTaps = true;
        Tap(50, 50);
        Assert.Equal("high plain low low", Heard());
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_button()
    {
        Root.Children.Add(Box(0, 0, 100, 100, new Image(), Says("left")));
        Root.Children.Add(Box(100, 0, 100, 100, new Image(), Says("right")));
        // The finger goes down on "left" and up on "right", so neither is clicked.
        Do(InputEvent.Down(new(50, 50)), InputEvent.Move(new(150, 50)), InputEvent.Up(new(150, 50)));
        Assert.Equal("", Heard());
        // Leaving the button in between does no harm as long as the release is on it again.
        Do(InputEvent.Down(new(50, 50)), InputEvent.Move(new(150, 50)), InputEvent.Move(new(60, 50)), InputEvent.Up(new(60, 50)));
        Assert.Equal("left", Heard());
    }

    [Fact]
    public void A_second_finger_presses_nothing_unless_it_may()
    {
        Root.Children.Add(Box(0, 0, 100, 100, new Image(), Says("left")));
        Root.Children.Add(Box(100, 0, 100, 100, new Image(), Says("right")));
        // The second finger has the number 1 and is lifted first. When it may press, "right" is
        // therefore heard before "left"; otherwise its press is ignored.
        void Both() => Do(InputEvent.Down(new(50, 50)), InputEvent.Down(new(150, 50), 1), InputEvent.Up(new(150, 50), 1), InputEvent.Up(new(50, 50)));
        Both();
        Assert.Equal("left", Heard());
        Taps.Shared.AllowsSeveral = true;
        Both();
        Assert.Equal("right left", Heard());
    }

    [Fact]
    public void Switched_off_buttons_swallow_taps_and_do_nothing()
    {
        var button = Box(0, 0, 100, 100, new Image(), Says("on"));
        var group = new CanvasGroup { Interactable = false };
        Root.Children.Add(Box(0, 0, 200, 200, new Image(), Says("below")));
        Root.Children.Add(Box(0, 0, 200, 200, group));
        Root.Children[1].Children.Add(button);
        // The group is switched off, so its button stays silent but still keeps the tap from
        // "below".
        Tap(50, 50);
        group.Interactable = true;
        Tap(50, 50);
        Taps.Shared.Enabled = false;
        Tap(50, 50);
        Taps.Shared.Enabled = true;
        // A group that does not block is passed over altogether, and the tap reaches "below".
        group.BlocksTaps = false;
        Tap(50, 50);
        Assert.Equal("on below", Heard());
    }

    [Fact]
    public void A_button_may_end_itself_and_fail_without_harm()
    {
        var button = Box(0, 0, 100, 100, new Image());
        // The click destroys its own object and then throws. The second tap finds nothing there,
        // and the third shows that input goes on working.
        button.AddComponent<Button>().Clicked = () => { button.Destroy(); throw new InvalidOperationException("Test"); };
        Root.Children.Add(button);
        Root.Children.Add(Box(100, 0, 100, 100, new Image(), Says("other")));
        Tap(50, 50);
        Tap(50, 50);
        Tap(150, 50);
        Assert.Equal("other", Heard());
    }

    [Fact]
    public void Enter_answers_for_the_main_button_on_top()
    {
        var main = Box(0, 0, 100, 100, new Image(), Says("yes"));
        main.Get<Button>()!.IsDefault = true;
        Root.Children.Add(main);
        Do(InputEvent.Press(Key.Enter));
        // This image covers the main button, so the second Enter is not answered and "yes" is
        // heard once.
        Root.Children.Add(Box(0, 0, 200, 200, new Image()));
        Do(InputEvent.Press(Key.Enter));
        Assert.Equal("yes", Heard());
    }

    [Fact]
    public void A_button_that_its_click_has_collapsed_stays_so()
    {
        var button = Box(0, 0, 100, 100, new Image(), new Button());
        button.Get<Button>()!.Clicked = () => button.Rect.LocalScale = Vector3.Zero;
        Root.Children.Add(button);
        Do(InputEvent.Down(new(50, 50)));
        Frames(10);
        // A held button shrinks a little; after these frames it has settled between 0.8 and 0.95
        // of its size.
        Assert.InRange(button.Rect.LocalScale.X, 0.8f, 0.95f);
        Do(InputEvent.Up(new(50, 50)));
        // Letting go would bring the button back to full size. These frames give that motion time
        // to spoil the zero scale which the click has set.
        Frames(10);
        Assert.Equal(Vector3.Zero, button.Rect.LocalScale);
    }

    [Fact]
    public void A_long_press_is_no_click()
    {
        var held = new Holder(_heard);
        Root.Children.Add(Box(0, 0, 100, 100, new Image(), Says("click"), held));
        Do(InputEvent.Down(new(50, 50)));
        // 40 frames are two thirds of a second, enough for OnHold, which takes the place of the
        // click at release.
        Frames(40);
        Do(InputEvent.Up(new(50, 50)));
        Assert.Equal("held", Heard());
    }

    [Fact]
    public void The_world_hears_taps_that_the_interface_lets_through_unless_the_map_was_dragged()
    {
        var house = new SceneObject { Transform = { LocalPosition = new(2, 0, 0) }, Components = { new BoxCollider { Size = new(2, 2) }, new World(_heard) } };
        var label = new SceneObject { Components = { new Canvas { InWorld = true }, new Image(), Says("label") }, Rect = { Size = new(100, 60), LocalPosition = new(2, 3, 0) } };
        Scenes.Active.Add(new SceneObject { Components = { new Camera { Size = 12 } } });
        Scenes.Active.Add(house);
        Scenes.Active.Add(label);
        // 80 units of the play area to a unit of the world, whose origin is in the middle.
        Tap(540 + 160, 960);
        // The label sits 2 to the right and 3 up, which is 160 and 240 units. The tap is another
        // 45 and 25 off, just inside half its size of 100 by 60.
        Tap(540 + 160 + 45, 960 + 240 + 25);
        // The house reaches 80 units up from its middle, so the finger is still on it after 50. It
        // is the drag that prevents a click, not leaving the house.
        Drag(new(540 + 160, 960), new(540 + 160, 1010));
        var veil = Box(0, 0, 1080, 1920, new Image());
        Root.Children.Add(veil);
        Tap(540 + 160, 960);
        Assert.Equal("house label", Heard());
    }

    /// <summary>
    /// Both boxes are 4 high and overlap at the tapped origin. At equal depth the one that stands
    /// lower, at y -1, is in front; a depth of -0.5 brings "back" nearer to the camera and decides
    /// before that.
    /// </summary>
    [Theory]
    [InlineData(0, "front"), InlineData(-0.5f, "back")]
    public void Of_two_things_of_the_world_the_nearer_hears_a_tap_and_else_the_one_in_front(float depth, string hears)
    {
        SceneObject House(string name, float y, float z) => new() { Transform = { LocalPosition = new(0, y, z) }, Components = { new BoxCollider { Size = new(4, 4) }, new World(_heard, name) } };
        Scenes.Active.Add(new SceneObject { Components = { new Camera { Size = 12 } } });
        Scenes.Active.Add(House("back", 1, depth));
        Scenes.Active.Add(House("front", -1, 0));
        Tap(540, 960);
        Assert.Equal(hears, Heard());
    }

    sealed class Holder(List<string> heard) : Component, IHoldable
    {
        public void OnHold(Pointer pointer) => heard.Add("held");
    }

    sealed class World(List<string> heard, string name = "house") : Component, IClickable
    {
        public void OnClick(Pointer pointer) => heard.Add(name);
    }

    [Fact]
    public void A_dragged_thing_lands_on_what_lies_below_it_or_goes_home()
    {
        var item = Box(0, 0, 50, 50, new Image(), new DragItem());
        var target = Box(300, 0, 100, 100, new Image(), new Basket());
        Root.Children.Add(item);
        Root.Children.Add(target);
        // Nothing takes the item at (200, 400), so it glides back to (0, 0) within the 20 frames
        // and has no canvas of its own left.
        Drag(new(25, 25), new(200, 400));
        Frames(20);
        Assert.Equal(Vector2.Zero, item.Rect.AnchoredPosition);
        Assert.Null(item.Get<Canvas>());
        Drag(new(25, 25), new(350, 50));
        Frames(20);
        Assert.Same(target, item.Parent);
        Assert.Equal(new Vector2(10, 20), item.Rect.AnchoredPosition);
    }

    sealed class Basket : Component, IDropTarget
    {
        public void OnDrop(Pointer pointer, SceneObject dropped)
        {
            // The target takes the item over and places it. That the item has a new parent and
            // stays at (10, 20) shows that it is not sent home after a successful drop.
            dropped.SetParent(Object);
            dropped.Rect.AnchoredPosition = new(10, 20);
        }
    }
}
