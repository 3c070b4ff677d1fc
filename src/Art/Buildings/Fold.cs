namespace Brindlemoor.Art;

/// <summary>Where Haymoor's sheep are fed: there is straw around their manger, and a fence keeps them off the road.</summary>
public sealed partial class Ground
{
    static P InFold(double turn, double far) => new(-1035 + Corner(Math.Cos(turn * Math.Tau)) * 256 * far, 450 + Corner(Math.Sin(turn * Math.Tau)) * 180 * far);

    /// <summary>A circle's sine, for something with round corners.</summary>
    static double Corner(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.7);

    /// <summary>Where those who feed them come in.</summary>
    static readonly P Gate = new(-1130, InFold(0.25, Around).Y);
    const double Around = 1.08, HalfGate = 48;

    /// <summary>Along its front, to the left (1) or to the right (-1) of the gate, the lowest post first: sheep stand behind it.</summary>
    static IEnumerable<P> Fold(int side)
    {
        const double beside = HalfGate + 16;
        P[] line = [Gate - new P(side * beside, 0), .. Enumerable.Range(0, 48).Select(i => InFold(0.25 + side * i * 0.0045, Around)).SkipWhile(q => side * (Gate.X - q.X) < beside + 8)];
        return Evenly(line, 76).Skip(1).Prepend(line[0]).Append(Hurdles(-side)[0]);
    }

    /// <summary>Behind them, from its left (-1) or right end to the middle, it has no lanterns.</summary>
    static P[] Hurdles(int side)
    {
        P middle = InFold(0.75, Around);
        return [.. Evenly([.. Enumerable.Range(0, 63).Select(i => InFold(0.75 + side * (0.284 - i * 0.0046), Around))], 82).Where(q => Math.Abs(q.X - middle.X) > 40), middle];
    }

    /// <summary>All of it but the gate.</summary>
    IEnumerable<P[]> Pales => _map != 1 ? [] : [[.. Fold(1)], [.. Fold(-1)], Hurdles(1), Hurdles(-1)];

    /// <summary>Below a lamp people would gather between the sheep.</summary>
    bool InPen(P q) => _map == 1 && InFold(0, 0) is var middle && Math.Abs(q.X - middle.X) < 340 && Math.Abs(q.Y - middle.Y) < 250;

    /// <summary>All round they are the same: two rails, and snow on each post.</summary>
    static void Rails(Pic p, P[] at)
    {
        foreach (var (from, to) in at.Zip(at.Skip(1)))
            foreach (double high in new[] { 17.0, 37 }) p.Rod(from - new P(0, high), to - new P(0, high), 9, Pal.Hide);
        foreach (P q in at) p.Rod(q, q - new P(0, 52), 12, Pal.Wood).Fill(G.Ellipse(q.X, q.Y - 54, 10, 7), Pal.Snow.Light);
    }

    static Pic Hurdle(P[] posts)
    {
        var p = new Pic();
        P[] at = [.. posts.Select(q => q - posts[0])];
        Rails(p, at);
        return Alongside(at).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
    }

    /// <summary>Rails and posts would each throw a thread of shadow, all tangled: it is one soft band.</summary>
    static Pic Alongside(P[] at)
    {
        string band = G.Curve([.. at.Select(static q => q + new P(13, 6))]);
        return new Pic().Line(band, Iso.ShadowTone, 20, 0.14).Line(band, Iso.ShadowTone, 11, 0.18);
    }

    /// <summary>Of a gate, as far as it has been opened.</summary>
    static Pic Leaf(Pic p, P hinge, P open)
    {
        foreach (double up in new[] { 14.0, 30, 46 }) p.Rod(hinge - new P(0, up), open - new P(0, up), 8, Pal.Hide);
        return p.Rod(hinge - new P(0, 14), open - new P(0, 46), 6, Pal.Hide).Rod(open, open - new P(0, 54), 9, Pal.Hide);
    }

    /// <summary>It stands open, towards the sheep.</summary>
    static Pic FoldGate()
    {
        P left = new(-HalfGate, 0), open = left + new P(-26, -40);
        var p = Leaf(new Pic(), left, open);
        const double high = 120;
        foreach (P post in new[] { left, left * -1 }) p.Rod(post, post - new P(0, high), 15, Pal.Wood);
        // no board: whoever reads one wants to go in
        P beam = new(HalfGate + 20, -high);
        p.Rod(new(-beam.X, beam.Y), beam, 13, Pal.Wood)
            .Fill(G.Blob(new(-beam.X - 3, beam.Y - 5), new(-30, beam.Y - 15), new(24, beam.Y - 13), new(beam.X + 3, beam.Y - 5), new(0, beam.Y - 4)), Pal.Snow.Light);
        return Alongside([left, open]).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
    }

    void Strew(Pic p, P mid)
    {
        if (_map == 2 && !_isByNight) Trampled(p, mid);
        if (_map != 1) return;
        // most of it lies around the manger, and the snow is trodden as far as the fence
        P middle = InFold(0, 0) + mid;
        string trodden = G.Blob([.. Enumerable.Range(0, 40).Select(i => InFold(i / 40.0, 1.03 + 0.03 * Wave(i * 0.5, 2)) + mid)]);
        p.Fill(trodden, Defs.Around(middle, 282, 204, (0, "#ECD3A2", 1), (0.5, "#E8DAC0", 0.9), (0.8, "#ECE6DE", 0.5), (1, "#F0ECE6", 0)));
        p.Fill(Rough(middle, 176, 112, 3, 0.05), Defs.Around(middle, 180, 114, (0, "#E8C478", 1), (0.5, "#E8C684", 0.9), (1, "#ECD6AA", 0)));
        Straws(p, 70, (turn, far) => InFold(turn, 0.96 * far) + mid);
        // hay falls off wherever it is carried
        Straws(p, 46, (turn, far) => mid + new P(236, 744) + new P(Math.Cos(turn * Math.Tau) * 240, Math.Sin(turn * Math.Tau) * 62) * far);
        foreach (P barn in _barns.Select(barn => barn + mid + new P(0, 22)))
        {
            p.Fill(Rough(barn, 226, 104, 6, 0.06), Defs.Around(barn, 236, 114, (0, "#E8CC94", 1), (0.6, "#E8D6B4", 1), (1, "#E6E4E8", 0.6)));
            Straws(p, 70, (turn, far) => barn + new P(Math.Cos(turn * Math.Tau) * 212, Math.Sin(turn * Math.Tau) * 92) * far);
        }
    }

    /// <param name="at">So many turns from the right, and so far from the middle.</param>
    static void Straws(Pic p, int count, Func<double, double, P> at)
    {
        var (pale, dark) = ("", "");
        for (int i = 0; i < count; i++)
        {
            P middle = at(0.382 * i, Math.Pow((i + 0.5) / count, 0.8)), lie = new(9 * Math.Cos(i * 1.7), 5 * Math.Sin(i * 1.7));
            if (i % 3 == 0) dark += G.Line(middle - lie, middle + lie);
            else pale += G.Line(middle - lie, middle + lie);
        }
        p.Line(pale, "#F8E4A8", 4).Line(dark, "#B88C48", 4);
    }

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
