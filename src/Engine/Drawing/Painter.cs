using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A picture in the memory of whatever draws. Its pixels are multiplied with their opacity.</summary>
public abstract class Texture : IDisposable
{
    public abstract int Width { get; }
    public abstract int Height { get; }

    /// <summary>Replaces a part of the picture: four bytes a pixel, red first, rows from the top.</summary>
    public abstract void Update(int x, int y, int width, int height, ReadOnlySpan<byte> pixels);
    public abstract void Dispose();
}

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
    public IReadOnlyDictionary<string, Vector2> Points { get; init; } = new Dictionary<string, Vector2>();

    public const float PixelsPerUnit = 80;
}

/// <summary>How pixels are changed while they are drawn: greyed, flashed with a colour, run over by a shine (-1: none).</summary>
public readonly record struct Effect(float Grey, Color Flash, float FlashAmount, float Shine)
{
    public static readonly Effect None = new(0, Color.White, 0, -1);
    public static readonly Effect Greyed = None with { Grey = 1 };
}

/// <summary>
/// Draws a frame. Its space is the play area: 1080 x 1920 units, origin in the lower left corner, y up, whatever the
/// window's size. Everything is drawn through <see cref="Transform"/>, <see cref="Tint"/> and <see cref="Effect"/> as they
/// stand; who changes them restores them.
/// </summary>
public abstract class Painter
{
    public const float Width = 1080, Height = 1920;

    /// <summary>From the space of what is being drawn into the play area.</summary>
    public Matrix3x2 Transform { get; set; } = Matrix3x2.Identity;
    /// <summary>Multiplied into every colour: a group's opacity, a figure's tint.</summary>
    public Color Tint { get; set; } = Color.White;
    public Effect Effect { get; set; } = Effect.None;

    /// <summary>Draws a part of a texture into the rectangle.</summary>
    public abstract void Quad(Texture texture, Rect to, Vector4 uv, Color color);

    /// <summary>Draws a part of a texture into any four corners: lower left, lower right, upper right, upper left.</summary>
    public abstract void Quad(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector4 uv, Color color);

    /// <summary>A filled rectangle without a picture.</summary>
    public abstract void Fill(Rect to, Color color);

    /// <summary>Until <see cref="EndClip"/> nothing is drawn outside the rectangle, which lies in the current transform.</summary>
    public abstract void BeginClip(Rect inside);
    public abstract void EndClip();

    /// <summary>The current clip in the play area, so that rows outside it can be skipped.</summary>
    public abstract Rect Clip { get; }

    public abstract Texture CreateTexture(int width, int height);

    public void Draw(Sprite sprite, Color color)
    {
        var corner = -sprite.Pivot * sprite.Size;
        Quad(sprite.Texture, new Rect(corner.X, corner.Y, sprite.Size.X, sprite.Size.Y), sprite.Uv, color);
    }
}

/// <summary>What lies where among things of equal order.</summary>
public enum DrawBand { World, WorldLabels, Interface }

/// <summary>
/// Something drawn as a whole: a lone sprite, a group, a canvas. A higher order lies above; at equal order the band decides,
/// then in the world the lower pivot on the screen, elsewhere the place in the hierarchy.
/// </summary>
public interface IDrawItem
{
    int Order { get; }
    DrawBand Band { get; }
    /// <summary>Among equals the smaller depth is drawn later: the y of a world item, minus the rank of a canvas.</summary>
    float Depth { get; }
    void Draw(Painter painter);
}

/// <summary>Everything that is drawn each frame. Items enter when they are enabled and leave when they are disabled.</summary>
public sealed class DrawList
{
    static readonly RunStatic<DrawList> Instance = new(() => new DrawList());
    readonly List<IDrawItem> _items = [];
    (int Order, DrawBand Band, float Depth, int Index)[] _keys = [];

    public static DrawList Shared => Instance.Value;
    public int Count => _items.Count;

    public void Add(IDrawItem item) => _items.Add(item);
    public void Remove(IDrawItem item) => _items.Remove(item);

    /// <summary>Draws the items of the given bands from the bottom to the top.</summary>
    public void Draw(Painter painter, DrawBand from = DrawBand.World, DrawBand to = DrawBand.Interface, int leastOrder = int.MinValue, int mostOrder = int.MaxValue)
    {
        if (_keys.Length < _items.Count) _keys = new (int, DrawBand, float, int)[Math.Max(64, _items.Count * 2)];
        var count = 0;
        for (var i = 0; i < _items.Count; i++)
        {
            var item = _items[i];
            if (item.Band < from || item.Band > to || item.Order < leastOrder || item.Order > mostOrder) continue;
            _keys[count++] = (item.Order, item.Band, -item.Depth, i);
        }
        var keys = _keys.AsSpan(0, count);
        keys.Sort();
        foreach (var key in keys) _items[key.Index].Draw(painter);
    }
}
