using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Where the play area lies in a window of any shape: as large as fits, in the middle.</summary>
public readonly record struct PlayArea(int Width, int Height)
{
    float Scale => MathF.Min(Width / Painter.Width, Height / Painter.Height);

    /// <summary>In whole pixels from the lower left corner.</summary>
    public Rect Box
    {
        get
        {
            var (width, height) = (MathF.Max(1, MathF.Round(Painter.Width * Scale)), MathF.Max(1, MathF.Round(Painter.Height * Scale)));
            return new Rect(MathF.Floor((Width - width) / 2), MathF.Floor((Height - height) / 2), width, height);
        }
    }

    /// <summary>The whole window in units of the play area.</summary>
    public Rect Window => Rect.Between(ToUnits(0, Height), ToUnits(Width, 0));

    /// <summary>From a pixel of the window, counted from its upper left corner, into the play area.</summary>
    public Vector2 ToUnits(float x, float y)
    {
        var box = Box;
        return new Vector2((x - box.X) * Painter.Width / box.Width, (Height - y - box.Y) * Painter.Height / box.Height);
    }

    /// <summary>From the play area to the window's pixels, counted from the upper left corner.</summary>
    public Vector2 ToPixels(Vector2 at)
    {
        var box = Box;
        return new Vector2(box.X + at.X * box.Width / Painter.Width, Height - box.Y - at.Y * box.Height / Painter.Height);
    }
}
