namespace Brindlemoor.Engine;

/// <summary>What lies where on the drawn sheets. Pixels, y down, as the studio counts; loading turns them into units, y up.</summary>
public sealed record SpriteSheet(List<SheetPage> Pages, List<SheetSprite> Sprites);

/// <summary>One picture file with many sprites.</summary>
public sealed record SheetPage(string File, int Width, int Height);

/// <summary>
/// One sprite. Its name is atlas, slash, sprite ("Material/Wood"). Pivot: where its own (0, 0) lies, from the rectangle's
/// upper left corner. Border: the parts of a nine-slice that keep their size. Points: named places, from (0, 0).
/// </summary>
public sealed record SheetSprite(string Name, int Page, int X, int Y, int Width, int Height, float PivotX, float PivotY)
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
