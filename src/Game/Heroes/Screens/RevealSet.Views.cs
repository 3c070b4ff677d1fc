namespace Brindlemoor.Game;

/// <summary>How near one is, and where on the screen he and his place are, in a window of any shape.</summary>
partial class RevealSet
{
    /// <summary>Where he stands on the screen, and how near one is.</summary>
    readonly record struct View(Vector2 At, float Scale)
    {
        public static View Lerp(View from, View to, float way) => new(Vector2.Lerp(from.At, to.At, way), float.Lerp(from.Scale, to.Scale, way));
        /// <summary>Where something in it is on the screen, and back.</summary>
        public View Show(View thing) => new(At + thing.At * Scale, thing.Scale * Scale);
        public View Hide(View seen) => new((seen.At - At) / Scale, seen.Scale / Scale);
    }

    /// <summary>How far one sees to each side of him.</summary>
    internal float Side => Screen.Window.Width / 2 / Alone.Scale;
    /// <summary>How far one sees above his feet.</summary>
    internal float Top => (Screen.Window.Height / 2 - Alone.At.Y) / Alone.Scale;

    public bool IsWide => Screen.Window.Width >= WideWindow;

    /// <summary>In a window that is not quite wide, he and the words beside him share less room.</summary>
    internal static float Squeeze => MathF.Min(1, Screen.Window.Width / FullWindow);

    View Alone => IsWide ? new(new(0, -640), 1.3f) : new(new(0, -420 - _low), 1.15f + _low / 1400);

    /// <summary>All of him is seen with what he holds out, as large as there is room for.</summary>
    View Told
    {
        get
        {
            const float narrow = 1.5f, wide = 2.1f, top = 720, edge = 75;
            var aside = IsWide ? (IsAiming ? -640 : -490) * Squeeze : 0;
            if (!IsAiming)
            {
                var high = Figure.Skeleton.Height * Size;
                var large = MathF.Min(IsWide ? wide : narrow, (top - Ground) / high) * Near * Grade.Near;
                return new(new(aside, MathF.Min(Ground, top - high * large)), large);
            }
            var (area, room, tall) = (_feat, (IsWide ? 1820 * Squeeze : Screen.Window.Width) - 2 * edge, IsWide ? 1560 : 870);
            var scale = MathF.Min(MathF.Min(IsWide ? 2.2f : 1.7f, room / (area.Width * Size)), MathF.Min(tall / area.Top, (tall + Foothold) / area.Height) / Size);
            // Nothing of him is hidden by the hill before his feet.
            return new(new(aside - (area.X + area.Width / 2) * Size * scale, Ground + MathF.Max(0, -area.Y * Size * scale - Foothold)), scale);
        }
    }

    /// <summary>How far below his ground one still sees him.</summary>
    const float Foothold = 70;

    /// <summary>Where he is first seen in his colours, and how near one is: among all who were there when he came.</summary>
    View First => new(Alone.At + _spot * Alone.Scale, Told.Scale * 0.8f);
    Vector2 _spot;

    /// <summary>Where the picture of his place is on his poster.</summary>
    View Poster => new(new(0, PlaceY), PlaceSize);

    static Vector2 PosterSize => new(PlaceWide, PlaceHigh + PlaceFoot);

    /// <summary>It is as far away from everybody, and reaches to the edges of the widest window, and of the highest.</summary>
    float PlaceSize => MathF.Max((IsWide ? 1.75f : 1.08f) / Told.Scale, MathF.Max((Screen.Window.Width / 2 - Told.At.X) / (PlaceWide / 2),
        (Screen.Window.Height / 2 + Spare - (IsAiming ? Ground : Told.At.Y)) / (PlaceMiddle + PlaceHigh / 2)) / Told.Scale);

    /// <summary>So much of it is beyond the upper edge, whatever shakes it.</summary>
    const float Spare = 40;

    /// <summary>Whoever stands higher leaves it where it is.</summary>
    float PlaceY => (PlaceMiddle - PlaceFoot / 2) * PlaceSize - (IsAiming ? (Told.At.Y - Ground) / Told.Scale : 0);

    /// <summary>How far above the middle of the window the ground of his poster is.</summary>
    internal float Ground => IsWide ? -770 : -120 - Lower;

    internal float Chin => Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Head")).Translation.Y;

    /// <summary>Where the hand is that he holds out.</summary>
    internal Vector2 Hand => IsSecret && _sleeve.IsOut
        ? _sleeve.Hand : Actor.Rect.AnchoredPosition + Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Hand")).Translation * Actor.Transform.LocalScale.Y;

    /// <summary>The same on his poster, in the window's own measure.</summary>
    internal Vector2 HandOnScreen => Told.At + Hand * Told.Scale;

    /// <summary>Where what he holds ends on the left.</summary>
    internal Vector2 TipOnScreen
    {
        get
        {
            var told = Told;
            return new(told.At.X + (Actor.Rect.AnchoredPosition.X + Figure.Skeleton.Area.X * Actor.Transform.LocalScale.X) * told.Scale, HandOnScreen.Y);
        }
    }

    /// <summary>In a window of an unusual shape the land goes on to its edges.</summary>
    void Fit()
    {
        var most = 1f;
        foreach (var (at, scale) in new[] { Alone, Told })
            most = Math.Max(most, Math.Max((Screen.Window.Width / 2 + MathF.Abs(at.X)) / (LandSide * scale),
                Math.Max((Screen.Window.Height / 2 - at.Y) / (LandUp * scale), (Screen.Window.Height / 2 + at.Y) / (LandDown * scale))));
        (Land.Transform.LocalScale, Land.Rect.AnchoredPosition) = (new Vector3(most), new(0, LandMiddle * most));
    }
}
