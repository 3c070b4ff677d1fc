using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>How a picture covers its rectangle: stretched, where its borders keep their size, or repeated.</summary>
public enum Cover { Stretch, Tile }

/// <summary>How a part of a picture shows: from an edge on, or turning about a corner, the middle of an edge or the centre.</summary>
public enum Fill { Line, Quarter, Half, Circle }

/// <summary>Where a fill begins. For a quarter the corner that follows clockwise: bottom stands for the lower left one.</summary>
public enum Edge { Bottom, Left, Top, Right }

/// <summary>A sprite in a rectangle; without one, the plain colour.</summary>
public sealed class Image : Graphic, IFilled
{
    public Sprite? Sprite { get; set; }

    public Cover Cover { get; set; }
    /// <summary>Keeps the sprite's proportions and lies in the middle of the rectangle.</summary>
    public bool KeepsAspect { get; set; }
    /// <summary>The same, but it stands on the rectangle's lower edge, as its neighbours do.</summary>
    public bool Stands { get; set; }
    /// <summary>
    /// The same for what stands on the ground, where a long shadow must not push it aside: that fades out at the rectangle's edge. The sprite's
    /// point "End" tells where only the shadow is left.
    /// </summary>
    public bool CutsShadow { get; set; }
    /// <summary>The share of what is shown in which the shadow fades.</summary>
    const float Fading = 0.08f;
    /// <summary>Moves the pattern of a tiled picture, as a share of one tile.</summary>
    public Vector2 TileOffset { get; set; }

    public Fill Fill { get; set; }
    public Edge FillFrom { get; set; } = Edge.Left;
    public bool Clockwise { get; set; } = true;
    /// <summary>How much of the picture shows, 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    /// <summary>Makes the rectangle as large as the sprite was drawn.</summary>
    public void SetNativeSize()
    {
        if (Sprite is { } sprite) Rect.Size = sprite.Size;
    }

    protected internal override void Draw(Painter painter)
    {
        if (FillAmount <= 0) return;
        var to = Area();
        if (to.Width <= 0 || to.Height <= 0) return;
        if (CutsShadow && Sprite is not null && to.Right > Rect.Rect.Right) DrawFading(painter, Sprite, to, Rect.Rect.Right);
        else if (FillAmount >= 1) DrawWhole(painter, to);
        else if (Fill == Fill.Line || Sprite is null) DrawLine(painter, to);
        else DrawFan(painter, Sprite, to);
    }

    Rect Area()
    {
        var room = Rect.Rect;
        if (!(KeepsAspect || Stands || CutsShadow) || Sprite is not { } sprite) return room;
        var shown = CutsShadow && sprite.Points.TryGetValue("End", out var end) ? Math.Min(1, (sprite.Pivot.X + end.X / sprite.Size.X) / (1 - Fading)) : 1;
        var size = sprite.Size * Math.Min(room.Width / (shown * sprite.Size.X), room.Height / sprite.Size.Y);
        return new Rect(room.Center.X - shown * size.X / 2, Stands ? room.Y : room.Center.Y - size.Y / 2, size.X, size.Y);
    }

    void DrawWhole(Painter painter, Rect to)
    {
        if (Sprite is not { } sprite) painter.Fill(to, Color);
        else if (Cover == Cover.Tile) painter.DrawTiled(sprite, to, Color, TileOffset);
        else painter.DrawSliced(sprite, to, Color);
    }

    /// <summary>Up to there and no further, fainter from strip to strip.</summary>
    void DrawFading(Painter painter, Sprite sprite, Rect to, float end)
    {
        const int strips = 12;
        var (uv, shown) = (sprite.Uv, (end - to.X) / to.Width);
        var (left, step) = (0f, shown * Fading / strips);
        for (var i = 0; i <= strips; i++)
        {
            var right = shown - step * (strips - i);
            var part = new Vector4(float.Lerp(uv.X, uv.Z, left), uv.Y, float.Lerp(uv.X, uv.Z, right), uv.W);
            painter.Quad(sprite.Texture, new Rect(to.X + to.Width * left, to.Y, to.Width * (right - left), to.Height), part, Color.WithAlpha(Color.A * (1 - (float)i / (strips + 1))));
            left = right;
        }
    }

    void DrawLine(Painter painter, Rect to)
    {
        var shown = FillFrom switch
        {
            Edge.Left => to with { Width = to.Width * FillAmount },
            Edge.Right => new Rect(to.X + to.Width * (1 - FillAmount), to.Y, to.Width * FillAmount, to.Height),
            Edge.Bottom => to with { Height = to.Height * FillAmount },
            _ => new Rect(to.X, to.Y + to.Height * (1 - FillAmount), to.Width, to.Height * FillAmount),
        };
        if (Sprite is { } sprite && sprite.Border != Vector4.Zero && Cover == Cover.Stretch)
        {
            // A bar with round ends keeps them at any length.
            painter.DrawSliced(sprite, shown, Color);
            return;
        }
        if (Sprite is { } whole && Cover == Cover.Stretch)
        {
            painter.Quad(whole.Texture, shown, Part(whole.Uv, to, shown), Color);
            return;
        }
        painter.BeginClip(shown);
        DrawWhole(painter, to);
        painter.EndClip();
    }

    /// <summary>What of a stretched picture lies there. A clip would cut one that is turned along the window's edges.</summary>
    static Vector4 Part(Vector4 uv, Rect whole, Rect part)
    {
        float Across(float x) => float.Lerp(uv.X, uv.Z, (x - whole.X) / whole.Width);
        float Down(float y) => float.Lerp(uv.W, uv.Y, (y - whole.Y) / whole.Height);
        return new(Across(part.X), Down(part.Top), Across(part.Right), Down(part.Y));
    }

    /// <summary>Up to two wedges of at most half a turn, as a wider one is not convex.</summary>
    void DrawFan(Painter painter, Sprite sprite, Rect to)
    {
        var (center, reach, start, full) = Fan();
        var turn = full * FillAmount * (Clockwise ? -1 : 1);
        var half = Math.Clamp(turn, -180, 180);
        DrawWedge(painter, sprite, to, center, reach, start, half);
        if (half != turn) DrawWedge(painter, sprite, to, center, reach, start + half, turn - half);
    }

    /// <summary>Centre and reach as shares of the picture, first direction and full turn in degrees.</summary>
    (Vector2 Center, Vector2 Reach, float Start, float Full) Fan()
    {
        // The direction from the chosen edge inwards; a fan opens about it.
        var inwards = 90 - 90 * (int)FillFrom;
        var side = Clockwise ? 1 : -1;
        return Fill switch
        {
            Fill.Circle => (new Vector2(0.5f), new Vector2(0.5f), inwards + 180, 360),
            Fill.Half => (MiddleOf(FillFrom), FillFrom is Edge.Bottom or Edge.Top ? new Vector2(0.5f, 1) : new Vector2(1, 0.5f), inwards + 90 * side, 180),
            _ => (CornerOf(FillFrom), Vector2.One, inwards - 45 + 45 * side, 90),
        };
    }

    static Vector2 MiddleOf(Edge edge) => edge switch
    {
        Edge.Bottom => new Vector2(0.5f, 0),
        Edge.Left => new Vector2(0, 0.5f),
        Edge.Top => new Vector2(0.5f, 1),
        _ => new Vector2(1, 0.5f),
    };

    static Vector2 CornerOf(Edge edge) => edge switch
    {
        Edge.Bottom => Vector2.Zero,
        Edge.Left => Vector2.UnitY,
        Edge.Top => Vector2.One,
        _ => Vector2.UnitX,
    };

    void DrawWedge(Painter painter, Sprite sprite, Rect to, Vector2 center, Vector2 reach, float start, float turn)
    {
        Span<Vector2> shares = stackalloc Vector2[8];
        var count = 0;
        shares[count++] = center;
        shares[count++] = OnBorder(center, reach, start);
        // The corners of the picture lie on the odd multiples of 45 degrees.
        var step = Math.Sign(turn) * 90f;
        var corner = turn > 0 ? MathF.Floor((start - 45) / 90 + 1) * 90 + 45 : MathF.Ceiling((start - 45) / 90 - 1) * 90 + 45;
        for (; Math.Abs(corner - start) < Math.Abs(turn) - 0.001f; corner += step) shares[count++] = OnBorder(center, reach, corner);
        shares[count++] = OnBorder(center, reach, start + turn);

        var uv = sprite.Uv;
        Span<Vector2> corners = stackalloc Vector2[count], places = stackalloc Vector2[count];
        for (var i = 0; i < count; i++)
        {
            corners[i] = to.Min + shares[i] * to.Size;
            places[i] = new Vector2(uv.X + (uv.Z - uv.X) * shares[i].X, uv.W + (uv.Y - uv.W) * shares[i].Y);
        }
        painter.Shape(sprite.Texture, corners, places, Color);
    }

    static Vector2 OnBorder(Vector2 center, Vector2 reach, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return Vector2.Clamp(center + new Vector2(cos, sin) / Math.Max(Math.Abs(cos), Math.Abs(sin)) * reach, Vector2.Zero, Vector2.One);
    }
}
