/*
 * Checks where a rectangle lies in its parent when it hangs on a side, stretches or changes
 * parents. Parent makes one with its pivot in the lower left corner, so what Place returns can be
 * read as distances from that corner. The last test also needs a game loop and the active scene,
 * because it compares places in the world.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

[Collection("Game")]
public sealed class RectTests
{
    static SceneObject Parent(float width = 200, float height = 100) => new() { Rect = { Pivot = Vector2.Zero, Size = new(width, height) } };

    /// <summary>Lower left corner and size in the parent's space.</summary>
    static (float X, float Y, float Width, float Height) Place(SceneObject o)
    {
        var corner = o.Rect.LocalPosition.XY() + o.Rect.Rect.Min;
        return (corner.X, corner.Y, o.Rect.Size.X, o.Rect.Size.Y);
    }

    [Theory]
    [InlineData(Align.LowerLeft, 5, 7)]
    [InlineData(Align.MiddleCenter, 85, 37 + 5)]
    [InlineData(Align.UpperRight, 165, 77)]
    public void A_fixed_rectangle_hangs_on_its_side(Align align, float x, float y)
    {
        // The middle case uses a height of 20 and an offset of 2 instead of 30 and 7: (200 - 40) /
        // 2 + 5 = 85 and (100 - 20) / 2 + 2 = 42.
        var child = new SceneObject().Size(40, 30 - (align == Align.MiddleCenter ? 10 : 0));
        Parent().With(child.At(align, 5, 7 - (align == Align.MiddleCenter ? 5 : 0)));
        Assert.Equal((x, y, 40, child.Rect.Size.Y), Place(child));
    }

    [Fact]
    public void A_stretched_rectangle_follows_its_parent_whenever_it_is_built()
    {
        var inner = new SceneObject().Fill(1, 2, 3, 4);
        // Filled while it has no parent yet. The margins are left, bottom, right and top: in 200 x
        // 100 the child gets 160 x 40 and the inner one 156 x 34.
        var child = new SceneObject().Fill(10, 20, 30, 40).With(inner);
        var parent = Parent().With(child);
        Assert.Equal((10, 20, 160, 40), Place(child));
        Assert.Equal(new Vector2(156, 34), inner.Rect.Size);
        parent.Rect.Size = new(300, 300);
        Assert.Equal((10, 20, 260, 240), Place(child));
        Assert.Equal(new Vector2(256, 234), inner.Rect.Size);
        // A size that is set outright holds, even for a stretched rectangle.
        child.Rect.Size = new(50, 60);
        Assert.Equal(new Vector2(50, 60), child.Rect.Size);
    }

    [Fact]
    public void Everything_below_a_rectangle_is_one_in_whatever_order_it_is_written()
    {
        // Position and angle are written before a rectangle is above it and have to survive when
        // it becomes one.
        var deep = new SceneObject { Transform = { LocalPosition = new(3, 4, 5), LocalAngle = 30 } };
        var holder = new SceneObject { Children = { deep } };
        Parent().With(holder);
        Assert.True(deep.IsRect);
        Assert.Equal((new Vector3(3, 4, 5), 30), (deep.Rect.LocalPosition, deep.Rect.LocalAngle));
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_place_on_the_screen()
    {
        using var game = new GameLoop();
        var (near, far) = (Parent(), Parent());
        far.Rect.AnchoredPosition = new(500, 300);
        far.Rect.LocalScale = new(2, 2, 1);
        var child = new SceneObject().Size(40, 20).At(Align.UpperRight);
        near.Children.Add(child);
        Scenes.Active.Add(near);
        Scenes.Active.Add(far);
        // The corner is kept in the child's own space, so the same point can be compared after the
        // move.
        var (corner, before) = (child.Rect.Rect.Max, child.Rect.ToWorld(child.Rect.Rect.Max));
        child.SetParent(far);
        Assert.Equal(before, child.Rect.ToWorld(corner));
        // The new parent is scaled by 2, so the child's own scale has to become a half.
        Assert.Equal(new Vector2(1), child.Transform.WorldScale);
    }
}
