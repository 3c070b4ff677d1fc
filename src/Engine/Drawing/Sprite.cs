using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// A part of a texture with a size in units and a pivot. Border: the edges of a nine-slice, in units. Points: named places,
/// from the pivot, y up.
/// </summary>
public sealed class Sprite
{
    public required string Name { get; init; }
    public required Texture Texture { get; init; }
    /// <summary>Left, top, right and bottom in the texture, 0 to 1.</summary>
    public required Vector4 Uv { get; init; }
    /// <summary>Size in interface units: pixels of the 1080 x 1920 screen. A world unit has <see cref="PixelsPerUnit"/> of them.</summary>
    public required Vector2 Size { get; init; }
    /// <summary>The pivot as a share of the size, from the lower left corner.</summary>
    public required Vector2 Pivot { get; init; }
    /// <summary>Left, top, right and bottom edge that a sliced picture keeps.</summary>
    public Vector4 Border { get; init; }
    public IReadOnlyDictionary<string, Vector2> Points { get; init; } = NoPoints;

    public const float PixelsPerUnit = 80;
    internal static readonly IReadOnlyDictionary<string, Vector2> NoPoints = new Dictionary<string, Vector2>();

    /// <summary>The whole picture in its own space, whose origin is the pivot.</summary>
    public Rect Rect => new(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);
}

/// <summary>
/// How pixels are changed while they are drawn: greyed, flashed with a colour, run over by a shine (0 to 1 on its way from
/// left to right, -1: none).
/// </summary>
public readonly record struct Effect(float Grey, Color Flash, float FlashAmount, float Shine)
{
    public static readonly Effect None = new(0, Color.White, 0, -1);
    public static readonly Effect Greyed = None with { Grey = 1 };

    /// <summary>What the shine crosses, in the space of what is being drawn; by default each quad for itself.</summary>
    public Rect ShineOver { get; init; }

    public bool IsNone => Grey <= 0 && FlashAmount <= 0 && Shine < 0;
}
