/*
 * Checks rows, columns, grids and size fitters, and how much work LayoutQueue does for a change.
 * Show puts a layout with its items into the active scene and runs a frame; after a later change a
 * test runs another frame before it measures. Wisher asks for a size that tests can change, while
 * Restless changes its own size whenever it is placed. Place gives distances from the left and the
 * top, although the engine counts y upwards.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

/// <summary>Asks for a size that the test can change, as a label does.</summary>
sealed class Wisher : Component, ILayoutElement
{
    Vector2 _size;
    public Vector2 Size
    {
        get => _size;
        // An initializer sets the size before the component has an object; only later changes have
        // a layout to tell.
        set { _size = value; if (Object is not null) Object.Rect.LayoutChanged(); }
    }
    /// <summary>Wraps: the area stays, so that a narrower one is higher.</summary>
    public float Area { get; set; }
    /// <summary>
    /// The height depends on the current width, so the width has to be settled first: an area of
    /// 20000 asks for 111.1 at 180 wide and for 200 at 100.
    /// </summary>
    public LayoutSize Measure(Axis axis) => axis == Axis.Horizontal ? new(0, Size.X) : new(0, Area > 0 ? Area / Object.Rect.Size.X : Size.Y);
}

/// <summary>Is never content with its size.</summary>
sealed class Restless : LayoutController
{
    internal override bool FromInside => true;
    protected internal override void OnEnabled() => SettingsChanged();

    protected internal override void Place(Axis axis)
    {
        // Grows by one and asks for the same axis again, so this layout alone would keep the queue
        // busy without end.
        Rect.Size += Vector2.One;
        Ask(axis);
    }
}

[Collection("Game")]
public sealed class LayoutTests : IDisposable
{
    readonly GameLoop _game = new();
    public void Dispose() => _game.Dispose();

    static SceneObject Item(float width, float height, float flexible = -1) => new()
    {
        Components = { new Wisher { Size = new(width, height) }, new LayoutElement { FlexibleWidth = flexible } },
    };

    SceneObject Show(Vector2 size, Component layout, params SceneObject[] items)
    {
        var o = new SceneObject { Rect = { Size = size }, Components = { layout } };
        foreach (var item in items) o.Children.Add(item);
        Scenes.Active.Add(o);
        _game.Frame(0.01);
        return o;
    }

    /// <summary>Left, top, width and height inside the parent.</summary>
    static (float, float, float, float) Place(SceneObject parent, int child)
    {
        var (rect, room) = (parent.Children[child].Rect, parent.Rect.Rect);
        // The local position is that of the child's pivot. Adding its own Min and taking off the
        // parent's gives the lower left corner, measured from the parent's.
        var corner = rect.LocalPosition.XY() + rect.Rect.Min - room.Min;
        return (corner.X, room.Height - corner.Y - rect.Size.Y, rect.Size.X, rect.Size.Y);
    }

    [Fact]
    public void A_row_gives_what_is_asked_and_the_rest_to_the_flexible()
    {
        // Padding takes 30, gaps 20 and wishes 150 of the 400. The remaining 200 go to the
        // flexible item, which gets 40 + 200 = 240. Its height of 200 is cut to the 90 between the
        // paddings.
        var row = Show(new(400, 100), new RowLayout { Spacing = 10, Padding = new(20, 5, 10, 5) }, Item(50, 30), Item(40, 200, flexible: 1), Item(60, 40));
        Assert.Equal((20, 5, 50, 30), Place(row, 0));
        Assert.Equal((80, 5, 240, 90), Place(row, 1));
        Assert.Equal((330, 5, 60, 40), Place(row, 2));
    }

    [Theory]
    [InlineData(Align.UpperLeft, false, 0, 0)]
    [InlineData(Align.MiddleCenter, false, 150, 25)]
    [InlineData(Align.LowerRight, false, 300, 50)]
    [InlineData(Align.UpperLeft, true, 50, 0)]
    public void Alignment_and_order(Align align, bool reversed, float x, float y)
    {
        // Two items use 100 of the width, so 300 are spare: the middle starts at 150, the right at
        // 300. Of the height 50 are spare, which gives 25 and 50. Reversed, child 0 comes second,
        // at 50.
        var row = Show(new(400, 100), new RowLayout { Align = align, Reversed = reversed }, Item(50, 50), Item(50, 50));
        Assert.Equal((x, y, 50, 50), Place(row, 0));
    }

    [Fact]
    public void Hidden_ignored_and_collapsed_children_leave_no_gap()
    {
        var collapsed = new SceneObject { Rect = { Size = Vector2.Zero, LocalScale = Vector3.Zero } };
        var ignored = new SceneObject { Components = { new LayoutElement { Ignored = true } } };
        var column = Show(new(100, 400), new ColumnLayout { Spacing = 10 }, Item(10, 10), new SceneObject { Active = false }, collapsed, ignored, Item(10, 10));
        // The first item's 10 and one gap of 10. A gap for any of the three children between them
        // would push this one further down.
        Assert.Equal((0, 20, 10, 10), Place(column, 4));
        column.Children[0].Active = false;
        _game.Frame(0.01);
        Assert.Equal((0, 0, 10, 10), Place(column, 4));
    }

    [Fact]
    public void A_panel_grows_with_the_text_that_wraps_in_it()
    {
        var text = new Wisher { Size = new(1000, 0), Area = 20000 };
        var column = Show(new(200, 0), new ColumnLayout { Padding = 10, SetsWidth = true, ExpandsWidth = true }, new SceneObject { Components = { text } });
        column.AddComponent<SizeFitter>().Height = Fit.Preferred;
        _game.Frame(0.01);
        // Padding leaves 200 - 20 = 180 for the text, so the column is 111.1 + 20 high. At 120
        // wide the text has 100 and the column grows to 220.
        Assert.Equal(20000f / 180 + 20, column.Rect.Size.Y, 2);
        column.Rect.Size = column.Rect.Size with { X = 120 };
        _game.Frame(0.01);
        Assert.Equal(20000f / 100 + 20, column.Rect.Size.Y, 2);
    }

    [Fact]
    public void A_grid_has_as_many_columns_as_fit()
    {
        // Inside the padding are 240: three cells with two gaps take 230, a fourth would need 310.
        // The third column starts at 5 + 2 x 80 = 165, the second row at 5 + 50 + 20 = 75.
        var grid = Show(new(250, 400), new GridLayout { Cell = new(70, 50), Spacing = new(10, 20), Padding = 5 }, Item(0, 0), Item(0, 0), Item(0, 0), Item(0, 0));
        Assert.Equal((165, 5, 70, 50), Place(grid, 2));
        Assert.Equal((5, 75, 70, 50), Place(grid, 3));
        // Two rows, one gap and the padding: 50 + 50 + 20 + 10.
        Assert.Equal(130, grid.Rect.Wish(Axis.Vertical).Preferred);
    }

    [Fact]
    public void The_cells_of_a_grids_last_row_can_share_all_of_its_width()
    {
        var grid = Show(new(250, 400), new GridLayout { Cell = new(70, 50), Spacing = new(10, 20), Padding = 5, FillsLastRow = true }, [.. Enumerable.Range(0, 5).Select(static _ => Item(0, 0))]);
        Assert.Equal((165, 5, 70, 50), Place(grid, 2));
        // The last row shares the 230 that three cells and their gaps take, not the 240 inside the
        // padding: (230 - 10) / 2 = 110 for each of two cells.
        Assert.Equal((5, 75, 110, 50), Place(grid, 3));
        Assert.Equal((125, 75, 110, 50), Place(grid, 4));
    }

    [Fact]
    public void A_changed_text_lays_out_its_own_branch_only()
    {
        // Two items of 10 make a branch 20 high, one of them a level deeper in a row.
        SceneObject Branch() => new()
        {
            Components = { new ColumnLayout(), new SizeFitter { Height = Fit.Preferred } },
            Children = { Item(10, 10), new SceneObject { Components = { new RowLayout() }, Children = { Item(10, 10) } } },
        };
        var rows = Enumerable.Range(0, 50).Select(_ => Branch()).ToArray();
        var list = Show(new(300, 3000), new ColumnLayout(), rows);
        var before = LayoutQueue.Shared.Runs;
        rows[7].Children[0].Get<Wisher>()!.Size = new(10, 25);
        _game.Frame(0.01);
        Assert.Equal(35, rows[7].Rect.Size.Y);
        // Seven branches of 20 and the changed one of 35 lie above this one: 175.
        Assert.Equal((0, 8 * 20 + 15, 10, 20), Place(list, 8));
        // With fifty branches, at most twelve runs mean that the others weren't all laid out
        // again.
        Assert.InRange(LayoutQueue.Shared.Runs - before, 1, 12);
        before = LayoutQueue.Shared.Runs;
        _game.Frame(0.01);
        Assert.Equal(before, LayoutQueue.Shared.Runs);
    }

    [Fact]
    public void Layout_that_never_settles_comes_to_an_end()
    {
        var restless = Show(new(100, 100), new Restless());
        // Beyond 101 it was placed more than once, and as Show has returned, the repeating has a
        // limit.
        Assert.True(restless.Rect.Size.X > 101);
    }
}
