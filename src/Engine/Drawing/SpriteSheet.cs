namespace Brindlemoor.Engine;

/// <summary>
/// All drawn pictures: what is known about them, and where their pixels lie in the file that holds them. Pixels, y down, as
/// the studio counts; loading turns them into units, y up.
/// </summary>
public sealed record SpriteSheet(string File, List<SheetSprite> Sprites)
{
    /// <summary>
    /// Each picture is kept with so many empty pixels on all sides: what lies beside it never shines in, even in copies of an
    /// eighth of the size.
    /// </summary>
    public const int Margin = 4;

    /// <summary>Width or height with the margins, up to where an eighth of it is whole.</summary>
    public static int WithMargins(int length) => (length + 2 * Margin + 7) / 8 * 8;
}

/// <summary>
/// One sprite. Its name is atlas, slash, sprite ("Material/Wood"). At, Bytes: its packed pixels in the file. Pivot: where its
/// own (0, 0) lies, from the rectangle's upper left corner. Border: the parts of a nine-slice that keep their size. Points:
/// named places, from (0, 0).
/// </summary>
public sealed record SheetSprite(string Name, long At, int Bytes, int Width, int Height, float PivotX, float PivotY)
{
    /// <summary>Sheet pixels for one pixel of the reference screen.</summary>
    public float Scale { get; init; } = 1;
    public SheetBorder? Border { get; init; }
    public Dictionary<string, SheetPoint>? Points { get; init; }
}

/// <summary>Widths of the four edges of a nine-slice.</summary>
public sealed record SheetBorder(float Left, float Top, float Right, float Bottom);

/// <summary>A named place on a sprite.</summary>
public sealed record SheetPoint(float X, float Y);
