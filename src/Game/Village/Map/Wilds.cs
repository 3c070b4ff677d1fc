namespace Brindlemoor.Game;

/// <summary>The woods around a village's land, as far as the widest window shows them. Only what is seen of them is drawn.</summary>
/// <param name="woods">What grows in the west, and what in the east.</param>
/// <param name="land">Half the size of the land, which has trees of its own.</param>
/// <param name="clearings">Where somebody has felled them.</param>
/// <param name="shade">In which they lie.</param>
sealed class Wilds(Sprite[][] woods, Vector2 land, Vector2[] clearings, Color shade) : WorldGraphic
{
    /// <summary>From one wood to the next, in the units of sprites: they stand as close as those at the edge of the land.</summary>
    const float Across = 262, Down = 158;
    /// <summary>At the edge of the land this share of them grows, and all of them so far beyond it.</summary>
    const float Sparse = 0.6f, Thick = 1100;
    /// <summary>What grows of them in a glade.</summary>
    const float Cleared = 0.04f;
    /// <summary>How small they are where a wood begins, and how much larger in its heart.</summary>
    const float Young = 0.62f, Grown = 0.6f;
    /// <summary>Half the size of a clearing, and how far below its hut the middle lies: crowns would hide it from before.</summary>
    static readonly Vector2 Clearing = new(340, 350);
    const float Before = 130;
    /// <summary>As far as the largest wood reaches from its foot.</summary>
    const float Tall = 320;

    SOStormDusk _stormDusk = null!;

    /// <summary>Before the groups of the land itself, which would end in a line.</summary>
    public override float Depth => float.MinValue;
    protected override Rect Reach => new(-1e6f, -1e6f, 2e6f, 2e6f);

    protected override void Draw(Painter painter)
    {
        if (Array.Exists(woods, static side => side.Length == 0) || !Matrix3x2.Invert(painter.Transform, out var back)) return;
        var seen = painter.Clip.Through(back);
        var own = land * Sprite.PixelsPerUnit;
        if (seen.X > -own.X && seen.Right < own.X && seen.Y > -own.Y && seen.Top < own.Y) return;
        var (first, last) = ((int)MathF.Floor((seen.X - Tall) / Across), (int)MathF.Ceiling((seen.Right + Tall) / Across));
        // From the back to the front.
        for (var row = (int)MathF.Ceiling((seen.Top + Down) / Down); row >= (seen.Y - Tall) / Down; row--)
        {
            for (var column = first; column <= last; column++)
            {
                var (aside, down) = (Chance(column, row, 1), Chance(column, row, 2));
                var at = new Vector2((column + (row & 1) * 0.5f + 0.5f * aside) * Across, (row + 0.6f * down) * Down);
                // One kind a row on each side: pictures that take turns would each be a draw by themselves.
                var side = woods[at.X < 0 ? 0 : 1];
                var wood = side[(int)(Chance(0, row, 3) * side.Length)];
                var place = wood.Rect;
                var beyond = MathF.Max(MathF.Abs(at.X) - own.X, MathF.Abs(at.Y) - own.Y);
                var heart = Heart(at);
                if (beyond < 0 || Chance(column, row, 4) > (Sparse + beyond / Thick) * (heart < 0 ? Cleared : 1) || IsFelled(at)) continue;
                var bow = _stormDusk.Bow(at.X / Sprite.PixelsPerUnit);
                var size = Young + Grown * MathF.Min(MathF.Max(heart, 0), 1) * (0.6f + 0.4f * Chance(column, row, 5));
                var (foot, top) = (at + new Vector2(bow * place.Y, place.Y) * size, at + new Vector2(bow * place.Top, place.Top) * size);
                var (left, right) = (new Vector2(place.X * size, 0), new Vector2(place.Right * size, 0));
                painter.Quad(wood.Texture, foot + left, foot + right, top + right, top + left, wood.Uv, shade);
            }
        }
    }

    bool IsFelled(Vector2 at)
    {
        foreach (var place in clearings)
            if (((at - place * Sprite.PixelsPerUnit + new Vector2(0, Before)) / Clearing).LengthSquared() < 1) return true;
        return false;
    }

    /// <summary>How far inside a wood this is, to 1 and more; below 0 the snow lies open. No two woods and no two glades are alike.</summary>
    static float Heart(Vector2 at) => 0.55f - MathF.Sin(at.X / 420 + 1.7f * MathF.Sin(at.Y / 560)) - MathF.Sin(at.Y / 270 - 1.3f * MathF.Sin(at.X / 740));

    /// <summary>The same from 0 to 1 for the same place, whenever one looks.</summary>
    static float Chance(int x, int y, int kind)
    {
        var mixed = (uint)(x * 73856093 ^ y * 19349663 ^ kind * 83492791);
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        return ((mixed ^ mixed >> 13) & 0xFFFF) / 65536f;
    }
}
