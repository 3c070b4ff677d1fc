namespace Brindlemoor.Art;

/// <summary>Haymoor's gold: ripe corn that nobody has cut yet, in closed fields.</summary>
public sealed partial class Ground
{
    /// <summary>Paler than the furnace's copper, so that the two are never one.</summary>
    internal static readonly Tone Ripe = new("#FFF6C0", "#FFDB68", "#F5BB50", "#9A6238");

    /// <summary>How high it stands, and how far apart its rows and the ears of a row are.</summary>
    const double Grown = 72, Drill = 46, Plant = 22;

    /// <summary>Row before row, each hiding the feet of the one behind it. Only the whole field has an outline.</summary>
    /// <param name="rows">Along the feet of the stalks, the farthest first.</param>
    /// <param name="inSnow">Whether it has drifted against them; beside the fire dry grass stands there.</param>
    static Pic Corn(P[][] rows, bool inSnow)
    {
        var (field, shade, grass) = (new Pic(), new Pic(), new Pic());
        foreach (var (n, row) in rows.Index())
        {
            // nobody sows to the same line twice
            P[] on = [.. Evenly([.. Along(row, 6)], Plant)];
            on = on[(int)(3 * (n * 0.618 % 1))..^(int)(3 * (n * 0.382 % 1))];
            // all lean with the wind, which goes over them in broad waves; where the field ends they are lower and hang over its edge
            double Gust(P q) => Wave((q.X + 1.5 * q.Y) / 170, 3);
            double Rim(int i) => 1 - Ease((Math.Min(i, on.Length - 1 - i) + 0.4) / 2.8);
            double High(int i) => Grown * (1 - 0.36 * Rim(i));
            P Top(int i) => on[i] + new P(9 + 6 * Gust(on[i]) + (i < on.Length / 2 ? -24 : 16) * Rim(i), -High(i) - 9 * Wave(i * 2.3, n) - 5 * Gust(on[i]));
            string Stalks(double down) => G.Round(0.4, [on[0] + new P(-9, 3), .. on.Select((q, i) => Top(i) + new P(i == 0 ? -8 : -4, down) is var top ? top with { Y = Math.Min(top.Y, q.Y) } : q), on[^1] + new P(10, -12), .. on.Reverse().Select(static q => q + new P(0, 5))]);
            string dim = Pal.Mix(Ripe.Base, Ripe.Shade, 0.7);
            field.Fill(Stalks(26), dim).Fill(Stalks(50), Pal.Mix(Ripe.Shade, Ripe.Deep, 0.2));
            // some are riper than others
            foreach (var (kind, body) in new[] { Ripe.Base, Pal.Mix(Ripe.Base, Ripe.Light, 0.5), Pal.Mix(Ripe.Base, Ripe.Shade, 0.6) }.Index())
            {
                string ears = "", lit = "", husks = "";
                foreach (int i in Enumerable.Range(0, on.Length).Where(i => kind == (Wave(i * 1.3, n * 2.1) switch { > 0.34 => 1, < -0.3 => 2, _ => 0 })))
                {
                    P top = Top(i);
                    double lean = 0.16 + (i < on.Length / 2 ? -0.6 : 0.4) * Rim(i);
                    P Q(double x, double y) => top + new P(x - lean * y, y);
                    ears += G.Round(0.8, Q(0, -2), Q(8, 10), Q(9, 24), Q(3, 37), Q(-4, 37), Q(-9, 24), Q(-8, 10));
                    lit += G.Line(Q(-3, 8), Q(-4, 23));
                    husks += G.Line(Q(8, 13), Q(2, 18)) + G.Line(Q(8, 23), Q(2, 28));
                }
                if (ears != "") field.Line(ears, dim, 4).Fill(ears, body).Line(husks, Ripe.Shade, 3).Line(lit, Pal.Mix(Ripe.Light, body, 0.35), 6);
            }
            shade.Fill(G.Blob([.. on.Select(static q => q + new P(-6, -14)), on[^1] + new P(64, 2), .. on.Reverse().Select(static q => q + new P(26, 20))]), Iso.ShadowTone, 0.26, solid: false);
            if (inSnow) Drift(field, [on[0] - new P(20, -3), .. on, on[^1] + new P(24, -4)], n, n == rows.Length - 1 ? 1 : 0.6);
            else if (n == rows.Length - 1)
                foreach (var (i, q) in on.Index()) Tuft(grass, q + new P(4, 9), 0.8 + 0.3 * Wave(i * 1.9, n), i % 2 == 0 ? "#9CAE52" : "#C4B45C");
        }
        return new Pic().Add(shade, 0, 0).Add(field.Outline(4, Ripe.Deep), 0, 0).Add(grass, 0, 0);
    }

    /// <summary>Snow that the wind has left along something; its own foot is one with the snow around it.</summary>
    static void Drift(Pic p, P[] along, int seed, double deep)
    {
        P[] foot = [.. Evenly([.. Along(along, 4)], 11)];
        double High(int i) => deep * (15 + 11 * Wave(i * 0.22, seed)) * Math.Min(1, 2.4 * Math.Sin((i + 0.4) / foot.Length * Math.PI));
        string Heap(double up, double down) => G.Blob([.. foot.Select((q, i) => q - new P(0, up * High(i))), .. foot.Select((q, i) => q + new P(0, 3 + down * High(i))).Reverse()]);
        p.Fill(Heap(1, 1), Pal.Snow.Shade, 0.7, solid: false).Fill(Heap(1, 0.6), Pal.Snow.Base, solid: false).Fill(Heap(1, -0.3), Pal.Snow.Light, 0.8, solid: false);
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
    bool IsCut(P q) => q.X - Acres[0].At.X > 0.04 * Acres[0].Rx + 46 * Wave(q.Y / 40, 2);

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
