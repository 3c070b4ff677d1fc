namespace Brindlemoor.Game;

/// <summary>
/// Finds where something short can stand without covering a word, a number or a button of what is open, as near as possible to
/// where it would like to be. The land beside a window is better than the window, and its paper better than its pictures.
/// </summary>
sealed class FreePlace
{
    const float StepX = 60, StepY = 16, Edge = 14, Gap = 6;
    /// <summary>What covers more of the window than this is a ground and no thing, and more than that all that there is.</summary>
    const float Ground = 0.12f, Everything = 0.85f;
    /// <summary>How many units away from the wish are as bad as to cover a word, a picture or paper, or to lie across an edge.</summary>
    const float Word = 1e5f, Picture = 500, Paper = 700, Across = 250;

    enum Kind { Word, Picture, Paper }

    readonly List<(Rect Rect, Kind Kind)> _taken = [];

    /// <param name="size">Of what looks for its place.</param>
    /// <param name="wish">Where its middle would like to be, from the middle of the window.</param>
    /// <param name="other">Whatever else has to be left free.</param>
    /// <param name="news">What stands in the village and is to be read, too.</param>
    public Vector2 Find(Vector2 size, Vector2 wish, IEnumerable<RectTransform> other, Rect? news = null)
    {
        _taken.Clear();
        foreach (var view in GameScene.Instance?.Views ?? [])
            if (view != null && view.IsShow && view is not UIToast) Collect(view.Content, Screen.Window);
        foreach (var rect in other) Take(rect.Rect.Through(rect.Matrix), Screen.Window, Kind.Word);
        if (news is { } words) Take(words, Screen.Window, Kind.Word);
        var middle = Screen.Window.Center;
        var far = Vector2.Max(Vector2.Zero, (Screen.Window.Size - size) / 2 - new Vector2(Edge));
        wish = Vector2.Clamp(wish, -far, far);
        var (best, least) = (wish, float.MaxValue);
        least = Cost(wish);
        for (var y = wish.Y % StepY - far.Y + StepY; y <= far.Y && least > 0; y += StepY)
            for (var x = -MathF.Floor(far.X / StepX) * StepX; x <= far.X; x += StepX)
                if (Cost(new(x, y)) is var cost && cost < least) (best, least) = (new(x, y), cost);
        return best;

        float Cost(Vector2 at)
        {
            // Most places are too far away to be any better, and needn't be looked at.
            var away = (at - wish).Length();
            if (away >= least) return away;
            var place = Rect.Between(middle + at - size / 2 - new Vector2(Gap), middle + at + size / 2 + new Vector2(Gap));
            var (words, pictures, paper, isAcross) = (0f, 0f, 0f, false);
            foreach (var (rect, kind) in _taken)
            {
                if (!place.Overlaps(rect)) continue;
                var share = Area(place.Overlap(rect)) / Area(place);
                if (kind == Kind.Word)
                {
                    words += 1 + share;
                    // Nothing that follows makes it better.
                    if (away + Word * words is var atLeast && atLeast >= least) return atLeast;
                }
                else if (kind == Kind.Picture) pictures += share;
                else (paper, isAcross) = (Math.Max(paper, share), isAcross || share < 0.99f);
            }
            return away + Word * words + Picture * Math.Min(1, pictures) + Paper * paper + (isAcross ? Across : 0);
        }
    }

    void Collect(SceneObject at, Rect seen)
    {
        if (!at.Active || at.Transform is not RectTransform rect || at.Get<CanvasGroup>() is { Alpha: < 0.1f }) return;
        var own = rect.Rect.Through(rect.Matrix);
        if (at.Get<Mask>() is not null) seen = seen.Overlap(own);
        if (at.Get<Label>() is { Text.Length: > 0, Color.A: > 0 } label) Take(Written(label).Through(rect.Matrix), seen, Kind.Word);
        else if (at.Get<Button>() is not null && Share(own) < Ground) Take(own, seen, Kind.Word);
        // What somebody says is read with its bubble.
        else if (at.Get<Image>() is { Sprite.Name: "Kit/Speech" }) Take(own, seen, Kind.Word);
        else if (at.Get<Image>() is { Sprite: not null } && Share(own) < Everything) Take(own, seen, Share(own) < Ground ? Kind.Picture : Kind.Paper);
        foreach (var child in at.Children) Collect(child, seen);
    }

    void Take(Rect rect, Rect seen, Kind kind)
    {
        rect = rect.Overlap(seen);
        if (Area(rect) > 0) _taken.Add((rect, kind));
    }

    /// <summary>The letters without the room around them.</summary>
    internal static Rect Written(Label label)
    {
        var (room, size) = (label.Rect.Rect, label.Layout.Extent);
        var left = label.Align switch { TextAlign.Center => 0.5f, TextAlign.End or TextAlign.Right => 1, _ => 0 };
        var low = label.Vertical switch { TextVertical.Middle => 0.5f, TextVertical.Top => 1, _ => 0f };
        return new(room.X + (room.Width - size.X) * left, room.Y + (room.Height - size.Y) * low, size.X, size.Y);
    }

    static float Share(Rect rect) => Area(rect) / Area(Screen.Window);
    static float Area(Rect rect) => rect.Width * rect.Height;
}
