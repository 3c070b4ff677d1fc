namespace Brindlemoor.Art;

/// <summary>What Haymoor had ploughed and sown before the frost came: one sees the rows through the snow, and all of them lead to the fire.</summary>
public sealed partial class Ground
{
    /// <summary>In the east rye has come up, in the west the earth has only been turned.</summary>
    static readonly (Rigs Field, bool IsSown)[] Tilled = [(new(352, 392, 1.5, 2.3), true), (new(157, 179, 1.36, 2.3), false)];

    /// <summary>Where nobody lives, walks or keeps anything.</summary>
    bool IsTilled(P q)
    {
        static bool Around(P q, P at, double wide, double deep) => new P((q.X - at.X) / wide, (q.Y - at.Y) / deep).Length < 1;
        return !InGarden(q) && !InPen(q) && !Around(q, new(1190, 170), 250, 124) && !Around(q, Hencoop, 300, 150) && !_houses.Any(h => Around(q, h + new P(30, 16), 240, 130))
            && Trails.All(trail => Distance(q, trail.Way) > trail.Half + 30) && Walls.All(wall => Distance(q, wall) > 56) && Melts(Math.Atan2(q.Y / LawnDeep, q.X / LawnWide)) * Melting + 0.09 < new P(q.X / LawnWide, q.Y / LawnDeep).Length;
    }

    void Ploughland(Pic p, P mid)
    {
        foreach (var (field, isSown) in Tilled)
        {
            int row = 0;
            for (double turn = field.From; turn < field.To; turn += isSown ? 1.9 : 2, row++)
            {
                P[] line = [.. Enumerable.Range(0, 110).Select(i => Ridge(turn, field.Near + (field.Far - field.Near) * i / 109))];
                foreach (P[] piece in Runs(line, IsTilled, 24))
                    if (isSown) Sprouts(p, [.. piece.Select(q => q + mid)], row);
                    else Turned(p, [.. piece.Select(q => q + mid)], row);
            }
        }
    }

    /// <summary>The parts of a row on which all places are free, without those that would be a scratch.</summary>
    static IEnumerable<P[]> Runs(P[] row, Func<P, bool> isFree, int shortest)
    {
        for (int from = 0, to; from < row.Length; from = to + 1)
        {
            for (to = from; to < row.Length && isFree(row[to]); to++) ;
            if (to - from >= shortest) yield return row[from..to];
        }
    }

    /// <summary>A furrow thins out where it ends.</summary>
    static Func<P, double, double> Ending(P[] way, double half, int seed)
    {
        double length = way.Zip(way.Skip(1), static (a, b) => (b - a).Length).Sum();
        return (_, along) => along % 2000 is var far ? half * Ease(far / 90) * Ease((length - far) / 90) * (1 + 0.22 * Wave(far / 60, seed)) : 0;
    }

    /// <summary>Earth in one clean line, and beside it the snow that has stayed in the furrow.</summary>
    static void Turned(Pic p, P[] way, int row)
    {
        p.Fill(Strip(way, Ending(way, 12, row), new(2, 3)), "#D2B49C", 0.85);
        p.Fill(Strip(way, Ending(way, 5, row), new(-1, -4)), "#EBD5BC").Fill(Strip(way, Ending(way, 9, row + 3), new(0, 17)), "#FFFFFF", 0.9);
    }

    /// <summary>It stays green below the snow, and waits.</summary>
    void Sprouts(Pic p, P[] way, int row)
    {
        p.Fill(Strip(way, Ending(way, 10, row), new(0, 3)), "#E2D9BE", 0.8);
        foreach (var (i, at) in Evenly(way, 27).Index())
            if (Wave(i * 0.4, row) > -0.4) Tuft(p, at + new P(6 * Chance(i + row * 40 + 6800), 3), 0.8 + 0.4 * Chance(i + row * 40 + 6900), i % 3 == 0 ? "#B4C462" : "#8BB65E");
    }
}
