/*
 * Checks the controls that keep a state of their own: scrolling lists, sliders, toggles,
 * carousels, and buttons that swap their picture. Each test builds a control under Root, moves it
 * by finger, wheel or code, and lets frames run so that glides can come to rest before a position
 * is read. Scroller builds the window of 200 by 400 that the list tests share. The last test runs
 * a large interface against a painter that merely counts, to show that steady frames allocate
 * nothing.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

[Collection("Game")]
public sealed class WidgetTests : Screen
{
    sealed class Row : Component, IListRow
    {
        /// <summary>
        /// Starts at -1 so that a row which was never updated cannot pass for row 0.
        /// </summary>
        int _index = -1;
        public int Updates { get; private set; }
        public int GetIndex() => _index;
        public void OnUpdateItem(int index) => (_index, Updates) = (index, Updates + 1);
    }

    (ScrollView Scroll, RectTransform Content) Scroller(float contentHeight)
    {
        // The content hangs from the upper edge with its pivot there, so AnchoredPosition.Y is 0
        // at the top of the list and grows as it scrolls on.
        var content = new SceneObject("Content") { Rect = { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, contentHeight) } };
        var view = Box(0, 0, 200, 400, new Image(), new Mask(), new ScrollView { Content = content.Rect });
        view.Children.Add(content);
        Root.Children.Add(view);
        Frames();
        return (view.Get<ScrollView>()!, content.Rect);
    }

    [Fact]
    public void A_list_follows_the_finger_glides_on_and_stays_inside()
    {
        var (scroll, content) = Scroller(2000);
        Assert.Equal(1, scroll.VerticalPosition);
        Drag(new(100, 100), new(100, 300));
        var left = content.AnchoredPosition.Y;
        // The finger moves 200 units and the content about as far.
        Assert.InRange(left, 150, 260);
        Frames(30);
        // Let go in motion, the list glides on for more than 50 units until Stop holds it.
        Assert.True(content.AnchoredPosition.Y > left + 50);
        scroll.Stop();
        var stopped = content.AnchoredPosition.Y;
        Frames(10);
        Assert.Equal(stopped, content.AnchoredPosition.Y);
        scroll.VerticalPosition = 1;
        Drag(new(100, 300), new(100, 100));
        // Pulled down by 200 at its top, the list gives way by less than the finger moves, then
        // springs back to 0.
        Assert.InRange(content.AnchoredPosition.Y, -150, -20);
        Frames(60);
        Assert.Equal(0, content.AnchoredPosition.Y, 2);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_list_shorter_than_its_window_lies_at_the_top_at_once(float position)
    {
        var (scroll, content) = Scroller(100);
        scroll.VerticalPosition = position;
        // No frame runs after the position is set: with content of 100 in a window of 400 there is
        // nothing to scroll, and either end means the top.
        Assert.Equal(0, content.AnchoredPosition.Y);
    }

    [Fact]
    public void The_wheel_moves_a_list_only_up_to_its_end()
    {
        var (scroll, _) = Scroller(600);
        Do(InputEvent.Wheel(new(100, 100), -1));
        Frames(60);
        // One notch is 160 units. 600 of content in 400 of window leave 200 to scroll, so the
        // position falls from 1 to 0.2.
        Assert.Equal(1 - 160 / 200f, scroll.VerticalPosition, 3);
        // Five notches would be 800 units, far more than the 40 that are left, so the list stops
        // at 0.
        Do(InputEvent.Wheel(new(100, 100), -5));
        Frames(60);
        Assert.Equal(0, scroll.VerticalPosition, 3);
    }

    [Fact]
    public void A_drag_in_a_list_clicks_no_button_and_a_slider_in_it_takes_its_own()
    {
        var (scroll, content) = Scroller(1000);
        var clicks = 0;
        var slider = new Slider { Max = 10, IsWhole = true };
        // The content is 1000 high and hangs from 400, so its lower edge is at -600. The button at
        // 800 thus shows from y 200 to 300, and the slider from 100 to 200.
        content.Object.Children.Add(Box(0, 800, 200, 100, new Image(), new Button { Clicked = () => clicks++ }));
        content.Object.Children.Add(Box(0, 700, 200, 100, new Image(), slider));
        // The button moves along under the finger, so only the drag keeps it from being clicked.
        Drag(new(100, 250), new(100, 300));
        Assert.Equal(0, clicks);
        scroll.VerticalPosition = 1;
        Tap(100, 250);
        Assert.Equal(1, clicks);
        Drag(new(20, 150), new(140, 155));
        // The finger ends at 140 of 200, which is 7 of 10. The list has not moved, as the slider
        // took the drag.
        Assert.Equal(7, slider.Value);
        Assert.Equal(1, scroll.VerticalPosition);
    }

    [Fact]
    public void A_long_list_has_few_rows()
    {
        var (scroll, content) = Scroller(0);
        // Counts the rows that are really made, which must stay few because rows are used again.
        var made = 0;
        var list = scroll.Object.AddComponent<ListView>();
        list.Spacing = 10;
        list.Row = new Template("Row", () => { made++; return new SceneObject { Rect = { Size = new(180, 90) }, Components = { new Row() } }; });
        var built = 0;
        list.Build(1000, () => built++);
        Assert.Equal(1, built);
        // Each row takes 90 and a gap of 10; the last has no gap after it, which gives 99990.
        Assert.Equal(1000 * 100 - 10, content.Size.Y);
        Assert.Equal(3, list.RowAt<Row>(3)!.GetIndex());
        list.ScrollTo(500);
        Assert.Equal(500, list.RowAt<Row>(500)!.GetIndex());
        // Row 500 begins at 50000, and its pivot in the middle adds half its height, 45.
        Assert.Equal(-50045, list.RowAt(500)!.Rect.AnchoredPosition.Y);
        Assert.Null(list.RowAt(3));
        // The window shows about 4 rows at a time, so 10 are plenty for a list of 1000.
        Assert.InRange(made, 5, 10);
        // The list shrinks while it is scrolled far beyond its new end. Four rows need 390 of the
        // 400 units, so it has to return to the top.
        list.Refresh(4);
        Frames(60);
        Assert.Equal(0, content.AnchoredPosition.Y, 2);
        Assert.Equal([0, 1, 2, 3], content.GetRows());
        list.ScrollTo(0);
        var before = list.RowAt<Row>(2)!.Updates;
        list.Refresh(4);
        // A refresh updates a row that stays in view exactly once.
        Assert.Equal(before + 1, list.RowAt<Row>(2)!.Updates);
        list.Padding = new Edges(0, 30, 0, 0);
        Assert.Equal(-30 - 45, list.RowAt(0)!.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = new ToggleGroup();
        var toggles = Enumerable.Range(0, 3).Select(i => new Toggle { Group = group, IsOn = i == 0 }).ToArray();
        for (var i = 0; i < 3; i++) Root.Children.Add(Box(i * 100, 0, 100, 100, new Image(), toggles[i]));
        string On() => string.Concat(toggles.Select(t => t.IsOn ? 'x' : '.'));
        Assert.Equal("x..", On());
        Tap(150, 50);
        Assert.Equal(".x.", On());
        // Tapping the toggle that is on leaves it on, since the group does not yet allow none.
        Tap(150, 50);
        Assert.Equal(".x.", On());
        group.AllowsNone = true;
        Tap(150, 50);
        Assert.Equal("...", On());
        Assert.Null(group.Chosen);
        Tap(250, 50);
        Assert.Equal("..x", On());
    }

    [Fact]
    public void A_picture_that_changes_while_its_control_is_off_is_kept()
    {
        static Sprite Picture(string name) => new() { Name = name, Texture = new Texture(1, 1), Uv = default, Size = Vector2.One, Pivot = default };
        var image = new Image { Sprite = Picture("plain") };
        var button = new Button { DisabledSprite = Picture("disabled") };
        Root.Children.Add(Box(0, 0, 100, 100, image, button));
        button.Interactable = false;
        Assert.Equal("disabled", image.Sprite.Name);
        button.Interactable = true;
        Assert.Equal("plain", image.Sprite.Name);
        button.Interactable = false;
        // The new picture arrives while the disabled one is shown. It must replace the one kept
        // for later, or switching on would bring back "plain".
        image.Sprite = Picture("new");
        button.Interactable = true;
        Assert.Equal("new", image.Sprite.Name);
    }

    [Fact]
    public void A_carousel_ends_at_a_whole_card()
    {
        var cards = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}") { Components = { new Image() }, Rect = { Size = new(360, 200) } }).ToArray();
        var carousel = new Carousel();
        var view = Box(0, 0, 400, 200, new Image(), carousel);
        foreach (var card in cards) view.Children.Add(card);
        Root.Children.Add(view);
        carousel.Collect();
        // 150 is less than half a card of 360, yet the flick carries on to the next card, which
        // ends exactly in the middle.
        Drag(new(300, 100), new(150, 100));
        Frames(60);
        Assert.Same(cards[1], carousel.Centered);
        Assert.Equal(0, cards[1].Rect.AnchoredPosition.X);
        carousel.Next();
        // From card 1 the first call leads to card 2 and the second wraps round to card 0.
        carousel.Next();
        Assert.Same(cards[0], carousel.Centered);
        carousel.IsDraggable = false;
        Drag(new(300, 100), new(100, 100));
        Assert.Equal(0, carousel.Index);
    }

    [Fact]
    public void A_steady_interface_allocates_nothing()
    {
        var column = Box(0, 0, 500, 1900, new GridLayout { Cell = new(40, 40) }, new Image());
        for (var i = 0; i < 200; i++)
            column.Children.Add(new SceneObject { Components = { new Image(), new Button(), new RowLayout { ExpandsWidth = true, ExpandsHeight = true },
                new CanvasGroup() },
                Children = { new SceneObject { Components = { new Image() } } } });
        Root.Children.Add(column);
        var painter = new NoPainter();
        Game.Present += () => DrawList.Shared.Draw(painter, Matrix3x2.Identity, Painter.Area, static _ => { });
        // Lets first-time work such as layout and growing lists happen before memory is measured.
        Frames(120);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(600);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Each of the 200 children draws its own image and that of its child: 400 quads in each of
        // 720 frames, so the measured frames really did draw.
        Assert.True(painter.Quads >= 720 * 400);
    }

    sealed class NoPainter : Painter
    {
        public int Quads { get; private set; }
        public override void BeginLights(Color ambient) { }
        public override void EndLights() { }
        /// <summary>
        /// Draws nothing, so that whatever is allocated comes from the interface itself.
        /// </summary>
        protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine) => Quads++;
    }
}

static class ContentRows
{
    /// <summary>
    /// Rows that are switched off wait for use and are left out. The others are sorted, as their
    /// order among the children need not be that of the list.
    /// </summary>
    public static IEnumerable<int> GetRows(this RectTransform content) =>
        content.Object.Children.Where(r => r.Active).Select(r => r.Get<IListRow>()!.GetIndex()).Order();
}
