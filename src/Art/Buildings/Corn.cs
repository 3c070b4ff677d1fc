namespace Brindlemoor.Art;

/// <summary>Haymoor's gold: ripe corn that nobody has cut yet, in closed fields.</summary>
public sealed partial class Ground
{
    /// <summary>Paler than the furnace's copper, so that the two are never one.</summary>
    internal static readonly Tone Ripe = new("#FFF6C0", "#FFDB68", "#F5BB50", "#9A6238");

    /// <summary>Far from the fire hoarfrost lies on it, and it is pale.</summary>
    internal static readonly Tone Frosted = new("#FFF6CC", "#FFE08C", "#ECBC68", "#A4784C");

    /// <summary>How high it stands, and how far apart its rows and the ears of a row are.</summary>
    const double Grown = 72, Drill = 46, Plant = 22;

    /// <summary>Row before row, each hiding the feet of the one behind it. Only the whole field has an outline.</summary>
    /// <param name="rows">Along the feet of the stalks, the farthest first.</param>
    static Pic Corn(IEnumerable<P[]> rows, Tone ripe)
    {
        var field = new Pic();
        foreach (var (n, row) in rows.Index())
        {
            P[] on = [.. Evenly([.. Along(row, 6)], Plant)];
            // all lean with the wind, which goes over them in broad waves, and are lower where the field ends
            double Gust(P q) => Wave((q.X + 1.5 * q.Y) / 170, 3);
            double High(int i) => Grown * (0.6 + 0.4 * Ease((Math.Min(i, on.Length - 1 - i) + 0.6) / 2.6));
            P Top(int i) => on[i] + new P(9 + 6 * Gust(on[i]), -High(i) - 6 * Wave(i * 2.3, n) - 5 * Gust(on[i]));
            string Stalks(double down) => G.Round(0.4, [on[0] + new P(-9, 3), .. on.Select((q, i) => Top(i) + new P(i == 0 ? -14 : -4, down) is var top ? top with { Y = Math.Min(top.Y, q.Y) } : q), on[^1] + new P(10, -12), .. on.Reverse().Select(static q => q + new P(0, 5))]);
            string ears = "", lit = "", husks = "";
            foreach (int i in Enumerable.Range(0, on.Length))
            {
                P top = Top(i);
                P Q(double x, double y) => top + new P(x - 0.16 * y, y);
                ears += G.Round(0.8, Q(0, -2), Q(8, 10), Q(9, 24), Q(3, 37), Q(-4, 37), Q(-9, 24), Q(-8, 10));
                lit += G.Line(Q(-3, 8), Q(-4, 23));
                husks += G.Line(Q(8, 13), Q(2, 18)) + G.Line(Q(8, 23), Q(2, 28));
            }
            string dim = Pal.Mix(ripe.Base, ripe.Shade, 0.7);
            field.Fill(Stalks(26), dim).Fill(Stalks(50), Pal.Mix(ripe.Shade, ripe.Deep, 0.2));
            field.Line(ears, dim, 4).Fill(ears, ripe.Base).Line(husks, ripe.Shade, 3).Line(lit, Pal.Mix(ripe.Light, ripe.Base, 0.35), 6);
        }
        return field.Outline(4, ripe.Deep);
    }

    /// <summary>What is sown around a place, row by row as the land falls.</summary>
    static IEnumerable<P[]> Sown(P at, double wide, double top, double foot, Func<P, bool> isField)
    {
        const double step = 12;
        for (double y = foot - Math.Floor((foot - top) / Drill) * Drill; y <= foot; y += Drill)
        {
            List<P> best = [], run = [];
            for (double x = -wide; x <= wide; x += step)
            {
                P q = at + Fall(x, y);
                if (isField(q)) run.Add(q);
                else run = [];
                if (run.Count > best.Count) best = run;
            }
            if (best.Count * step > 2.5 * Plant) yield return [.. best];
        }
    }

    /// <summary>It stands in a wide bow behind the fire, with grass between its gold and the furnace's, and round the mill.</summary>
    P[][] Bow => _bow ??= _map == 1 ? [.. Sown(default, 720, -360, -54, q => q.X > -396 && !BesideMill(q) && Cut(Meadows[0], q - new P(0, 0.7 * Grown)) > 0 && Cut(Meadows[0], q) > 12 && new P(q.X / 366, (q.Y - 18) / 236).Length > 1)] : [];
    P[][]? _bow;

    /// <summary>The sails turn over open grass.</summary>
    bool BesideMill(P q) => new P((q.X - Outlook.X) / 255, (q.Y - Outlook.Y + 60) / 250).Length < 1;

    /// <summary>The rows of the other fields; from the largest somebody has begun to fetch what stood there.</summary>
    P[][][] Furrows => _furrows ??= [.. Acres.Take(Uncut).Select((acre, n) => Sown(acre.At, acre.Rx, 46 - acre.Ry, 0.78 * acre.Ry, q => InAcre(q) > 0.05 && (n > 0 || q.X - acre.At.X < 0.36 * acre.Rx)).ToArray())];
    P[][][]? _furrows;

    /// <summary>A strip of the largest field lies in sheaves.</summary>
    bool IsCut(P q) => q.X - Acres[0].At.X > 0.04 * Acres[0].Rx;

    /// <summary>Nobody walks through it.</summary>
    IEnumerable<P[]> Standing() => Bow.Concat(Furrows.SelectMany(static field => field)).Select(static row => row.Where((_, i) => i % 8 == 0 || i == row.Length - 1).ToArray());

    /// <summary>Places so far apart along a line.</summary>
    static IEnumerable<P> Evenly(P[] line, double apart)
    {
        double next = apart / 2, far = 0;
        foreach (var (from, to) in line.Zip(line.Skip(1)))
        {
            double step = (to - from).Length;
            for (; next < far + step; next += apart) yield return P.Mix(from, to, (next - far) / step);
            far += step;
        }
    }
}
