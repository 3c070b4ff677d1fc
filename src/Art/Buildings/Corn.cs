namespace Brindlemoor.Art;

/// <summary>Haymoor's gold: ripe corn that nobody has cut yet, in closed fields.</summary>
public sealed partial class Ground
{
    /// <summary>Paler than the furnace's copper, so that the two are never one.</summary>
    internal static readonly Tone Ripe = new("#FFF6C0", "#FFD964", "#EEB24C", "#9A6238");

    /// <summary>How high it stands, and how far apart its rows and the ears of a row are.</summary>
    const double Grown = 72, Drill = 54, Plant = 30;

    /// <summary>Row before row, each hiding the feet of the one behind it. Only the whole field has an outline.</summary>
    /// <param name="rows">Along the feet of the stalks, the farthest first.</param>
    static Pic Corn(IEnumerable<P[]> rows)
    {
        var field = new Pic();
        foreach (var (n, row) in rows.Index())
        {
            P[] on = [.. Evenly([.. Along(row, 6)], Plant)];
            // all lean with the wind, which goes over them in broad waves
            double Gust(P q) => Wave((q.X + 1.5 * q.Y) / 170, 3);
            // it is lower where the field ends
            double High(int i) => Grown * (0.5 + 0.5 * Ease((Math.Min(i, on.Length - 1 - i) + 0.6) / 2.6));
            P Top(int i) => on[i] + new P(10 + 7 * Gust(on[i]), -High(i) - 9 * Wave(i * 2.3, n) - 5 * Gust(on[i]));
            string Tufts(double down) => G.Poly([on[0] + new P(-12, 6), on[0] + new P(-15, Math.Min(0, 30 - High(0) + down)), .. Enumerable.Range(0, on.Length).SelectMany(i => new[] { new P(-14, 24), new P(-6, 6), default, new P(4, 12), new P(3, 26) }.Select(d => Top(i) + d + new P(0, down) is var q ? q with { Y = Math.Min(q.Y, on[i].Y + 4) } : q)), on[^1] + new P(14, Math.Min(0, 30 - High(0) + down)), on[^1] + new P(12, 6), .. on.Reverse().Select(q => q + new P(0, 6))]);
            field.Fill(Tufts(0), Ripe.Light).Fill(Tufts(10), Ripe.Base).Fill(Tufts(42), Pal.Mix(Ripe.Base, Ripe.Shade, 0.7)).Fill(Tufts(56), Pal.Mix(Ripe.Shade, Ripe.Deep, 0.2));
            string grains = "";
            foreach (var (i, q) in on.Index())
                if (Gust(q) > -0.2 && i % 2 == 0)
                    grains += G.Line(Top(i) + new P(-3, 22), Top(i) + new P(-7, 36));
            field.Line(grains, Ripe.Light, 6);
        }
        return field.Outline(4, Ripe.Deep);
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
    P[][] Bow => _bow ??= _map == 1 ? [.. Sown(default, 720, -360, 130, q => q.X > -396 && Cut(Meadows[0], q - new P(0, 0.7 * Grown)) > 0 && Cut(Meadows[0], q) > 12 && new P(q.X / 360, (q.Y - 18) / 232).Length > 1 && q.Y < 130 - 0.1 * q.X)] : [];
    P[][]? _bow;

    /// <summary>What nobody has cut on the other fields; from the largest somebody has begun to fetch it.</summary>
    P[][][] Uncut => _uncut ??= [.. Acres.Select((acre, n) => Sown(acre.At, acre.Rx, 46 - acre.Ry, 0.84 * acre.Ry, q => InAcre(q) > 0.02 && (n > 0 || q.X - acre.At.X < 0.46 * acre.Rx)).ToArray())];
    P[][][]? _uncut;

    /// <summary>Nobody walks through it.</summary>
    IEnumerable<P[]> Standing() => Bow.Concat(Uncut.SelectMany(static field => field)).Select(static row => row.Where((_, i) => i % 8 == 0 || i == row.Length - 1).ToArray());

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
