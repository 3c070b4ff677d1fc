namespace Brindlemoor.Game;

/// <summary>
/// The road through a land, trodden from fight to fight. As far as the player has come it is clear of snow, its lamps burn and people of the
/// villages wave to him; farther on the Court's own wait.
/// </summary>
sealed class LampRoad : Graphic
{
    const int Steps = 14;
    /// <summary>Where a brook comes down through a wide map.</summary>
    const float Brook = 142;
    /// <summary>How large those at the road are, how far above the middle of a fight's sign they stand behind it, and how glad ours are.</summary>
    const float PersonSize = 0.74f, Behind = 24, Glad = 0.3f;
    const float Turn = 130, LampSize = 0.5f, LampAside = 70;
    /// <summary>How much narrower it looks where it runs across, as one sees it from above at a slant.</summary>
    const float Flat = 0.86f;
    /// <summary>How broad its edges fade, and those of the light on planks.</summary>
    const float Soft = 5, Softer = 50;

    /// <summary>From below: the snow at its sides, their shade, the trodden edge, the way itself.</summary>
    static readonly (float Half, float Ragged, Vector2 Moved, Color Won, Color Ahead)[] Layers =
    [
        (43, 0.07f, new(0, -5), Color.Hex("#6F6A9C").WithAlpha(0.35f), Color.Hex("#6F6A9C").WithAlpha(0.35f)),
        (41, 0.07f, new(0, 2), Color.Hex("#FBFDFF"), Color.Hex("#FFFFFF")),
        (32, 0.1f, new(0, 2), Color.Hex("#A8653C"), Color.Hex("#7C6AA0")),
        (30, 0.1f, new(0, -3), Color.Hex("#F7BE74"), Color.Hex("#F7EDE4")),
    ];
    /// <summary>The same on planks: only their own colours tell how far one has come.</summary>
    static readonly (float Half, float Ragged, Vector2 Moved, Color Won, Color Ahead)[] OnPlanks =
        [(62, 0, default, Color.Hex("#FFBE4A").WithAlpha(0.6f), Color.Hex("#A8B8FF").WithAlpha(0.34f))];
    static readonly Color Rut = Color.Hex("#D3924F"), SnowedRut = Color.Hex("#D3C3CE");

    readonly List<Vector2> _way = [];
    readonly List<(Vector2 Foot, bool IsLit)> _lamps = [];
    readonly List<(Vector2 Foot, Sprite? Seen, bool IsOurs)> _people = [];
    readonly List<Vector2> _crossings = [];
    Sprite? _bridge;
    int _won;
    bool _isPlanked;

    protected override Rect Reach => new(-2000, -2000, 4000, 4000);

    /// <param name="reached">The place in the row of the fight that comes next.</param>
    /// <param name="bridge">What leads over the brook, if there is one.</param>
    /// <param name="land">In each others stand at the road.</param>
    /// <param name="isPlanked">The road is there already, and only shows how far one has come.</param>
    public void Lay(IReadOnlyList<Vector2> fights, int reached, Sprite? bridge, int land, bool isPlanked)
    {
        (_bridge, _isPlanked) = (bridge, isPlanked);
        _crossings.Clear();
        _way.Clear();
        _lamps.Clear();
        _people.Clear();
        _won = reached * Steps;
        for (var i = 1; i < fights.Count; i++)
        {
            var (a, b) = (fights[i - 1], fights[i]);
            // At its ends it runs straight on.
            var (before, after) = (i > 1 ? fights[i - 2] : 2 * a - b, i + 1 < fights.Count ? fights[i + 1] : 2 * b - a);
            for (var step = i == 1 ? 0 : 1; step <= Steps; step++) _way.Add(Between(before, a, b, after, step / (float)Steps));
            // Where it turns back there is no room above it, and the last one has his own lamps. Nobody's portrait hides one.
            if (bridge is not null && a.X < Brook != b.X < Brook) _crossings.Add(new(Brook, _way[^(Steps / 2 + 1)].Y));
            else if (Math.Abs(a.X - b.X) > Turn && i < fights.Count - 1) _lamps.Add((_way[^(Steps / 2 + (i % 5 == 4 ? 4 : 1))] + new Vector2(0, LampAside), i <= reached));
        }
        for (var i = 0; i < fights.Count; i++)
            // Whoever leads a fight of his own has his portrait there.
            if (i % 5 is 0 or 2 && i != reached)
                _people.Add((fights[i] + new Vector2(0, Behind), Sprites.Find("Onlooker",
                    $"{(i < reached ? "Ours" : "Theirs")}{(land * 7 + i) % Battle.Onlookers.Known}"),
                    i < reached));
    }

    protected override void Draw(Painter painter)
    {
        if (_way.Count == 0 || Sprites.Find("Kit/Disc") is not { } round) return;
        foreach (var (half, ragged, moved, won, ahead) in _isPlanked ? OnPlanks : Layers)
        {
            Strip(painter, round, _won, _way.Count - 1, half, ragged, moved, ahead);
            Strip(painter, round, 0, _won, half, ragged, moved, won);
        }
        foreach (var side in _isPlanked ? default : (ReadOnlySpan<float>)[-11, 11])
        {
            Strip(painter, round, _won, _way.Count - 1, 2.5f, 0.5f, default, SnowedRut, side);
            Strip(painter, round, 0, _won, 2.5f, 0.5f, default, Rut, side);
        }
        var place = painter.Transform;
        for (var i = _crossings.Count - 1; i >= 0; i--)
        {
            painter.Transform = Matrix3x2.CreateTranslation(_crossings[i]) * place;
            painter.Draw(_bridge!, Color);
        }
        // The farther ones first.
        for (var i = _lamps.Count - 1; i >= 0; i--)
        {
            var (foot, isLit) = _lamps[i];
            if (Sprites.Find("MapVisual", isLit ? "Lamp_Lit" : "Lamp") is not { } lamp) continue;
            painter.Transform = Matrix3x2.CreateScale(LampSize) * Matrix3x2.CreateTranslation(foot) * place;
            painter.Draw(lamp, Color);
        }
        for (var i = _people.Count - 1; i >= 0; i--)
        {
            var (foot, seen, isOurs) = _people[i];
            if (seen is null) continue;
            var hop = Battle.Onlookers.Hop(i, Time.RealNow, isOurs ? Glad : 0) * Sprite.PixelsPerUnit * PersonSize;
            painter.Transform = Matrix3x2.CreateScale(isOurs ? -PersonSize : PersonSize, PersonSize) * Matrix3x2.CreateTranslation(foot + new Vector2(0, hop)) * place;
            painter.Draw(seen, Color);
        }
        painter.Transform = place;
    }

    /// <summary>A part of the way, as uneven as feet and weather leave it.</summary>
    void Strip(Painter painter, Sprite round, int from, int to, float half, float ragged, Vector2 moved, Color color, float aside = 0)
    {
        // The middle of a disc, drawn out, and the few dots of its edge, drawn broader than they are: else steps would be seen.
        // They are taken one dot wide, as a mere line of the picture can't be laid upon a slanting edge.
        var (x, y, dot) = ((round.Uv.X + round.Uv.Z) / 2, (round.Uv.Y + round.Uv.W) / 2, 1f / round.Texture.Height);
        var (outer, inner, next) = (round.Uv.Y - dot / 2, round.Uv.Y + 2 * dot, x + 1f / round.Texture.Width);
        var (inside, upperEdge, lowerEdge) = (new Vector4(x, y, x, y), new Vector4(x, outer, next, inner), new Vector4(x, inner, next, outer));
        Vector2 left = default, right = default, leftRim = default, rightRim = default;
        var fade = (_isPlanked ? Softer : Soft) / 2;
        for (var i = from; i <= to; i++)
        {
            var ahead = Vector2.Normalize(_way[Math.Min(i + 1, _way.Count - 1)] - _way[Math.Max(i - 1, 0)]);
            var normal = new Vector2(-ahead.Y, ahead.X * Flat);
            var middleOfWay = _way[i] + moved + normal * aside;
            var (upper, lower) = (middleOfWay + normal * half * (1 + ragged * Wave(i)), middleOfWay - normal * half * (1 + ragged * Wave(i + 400)));
            var (upperRim, lowerRim) = (upper + normal * fade, lower - normal * fade);
            (upper, lower) = (upper - normal * fade, lower + normal * fade);
            if (i > from)
            {
                painter.Quad(round.Texture, right, lower, upper, left, inside, color);
                painter.Quad(round.Texture, left, upper, upperRim, leftRim, upperEdge, color);
                painter.Quad(round.Texture, rightRim, lowerRim, lower, right, lowerEdge, color);
            }
            (left, right, leftRim, rightRim) = (upper, lower, upperRim, lowerRim);
        }
    }

    static float Wave(int at) => 0.6f * MathF.Sin(at * 0.53f) + 0.4f * MathF.Sin(at * 1.31f + 2);

    /// <summary>The curve that runs from a to b in the directions of their neighbours.</summary>
    static Vector2 Between(Vector2 before, Vector2 a, Vector2 b, Vector2 after, float t) =>
        0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * a - before - 3 * b + after) * t * t * t);
}
