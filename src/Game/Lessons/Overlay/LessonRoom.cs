namespace Brindlemoor.Game;

/// <summary>Where on the screen a lesson has room for its words: beside the open window, which is what it speaks of.</summary>
/// <param name="Window">The topmost window or sheet; none where only the village is seen.</param>
readonly record struct LessonRoom(Rect? Window)
{
    public const float Margin = 30;
    /// <summary>In less, lines of text would be too short.</summary>
    public const float Narrowest = 800;

    public static float Scale => WidePage.WordScale;

    public static UIView? TopView => GameScene.Instance?.TopPopup;

    public static SceneObject? WindowOf(UIView? view) => view == null ? null : view.Content.Find("Sheet") is { IsActive: true } sheet ? sheet : view.Content.Find("Window");

    /// <summary>Before a fight the heroes' sheet is part of the ground, and still nobody talks over it.</summary>
    public static SceneObject? SheetOnGround => GameScene.Instance?.Ground?.Content.Find("Sheet");

    public static Rect Seen(SceneObject o) => o.Rect.Rect.Through(o.Rect.Matrix);

    /// <summary>What the letters themselves take of a text's place.</summary>
    public static Rect Words(Label text)
    {
        var (room, size) = (text.Rect.Rect, Vector2.Min(text.Layout.Extent, text.Rect.Size));
        var free = room.Size - size;
        var x = text.Align switch { TextAlign.Start or TextAlign.Left => 0, TextAlign.End or TextAlign.Right => free.X, _ => free.X / 2 };
        var y = text.Vertical switch { TextVertical.Top => free.Y, TextVertical.Bottom => 0, _ => free.Y / 2 };
        return new Rect(room.X + x, room.Y + y, size.X, size.Y).Through(text.Rect.Matrix);
    }

    /// <summary>The wider of the strips left and right of the window, if words fit there.</summary>
    public Rect? Side
    {
        get
        {
            if (!WidePage.IsWide) return null;
            var all = Screen.Window;
            // The village's middle stays free, and so does the task at the lower left.
            var taken = Window ?? all with { Width = all.Width * 0.6f };
            var (left, right) = (taken.X - all.X, all.Right - taken.Right);
            if (Math.Max(left, right) < Narrowest) return null;
            return left > right + Margin ? all with { X = all.X + Margin, Width = left - 2 * Margin } : all with { X = taken.Right + Margin, Width = right - 2 * Margin };
        }
    }

    /// <summary>Puts the middle of something at a point of the screen.</summary>
    public static void Put(SceneObject o, Vector2 middle, float scale)
    {
        o.Transform.LocalScale = new(scale, scale, 1);
        var from = middle - Seen(o.Parent!).Center;
        o.At(Align.MiddleCenter, from.X, from.Y);
    }

    /// <summary>What has that size around a point, moved in from the edges of the screen.</summary>
    public static Rect Around(Vector2 middle, Vector2 size)
    {
        var (all, edge) = (Screen.Window, size / 2 + new Vector2(Margin / 2));
        middle = Vector2.Max(all.Min + edge, Vector2.Min(all.Max - edge, middle));
        return Rect.Between(middle - size / 2, middle + size / 2);
    }
}
