namespace Brindlemoor.Art;

/// <summary>Haymoor's land: the meadow around its fire, mown round and round, stubble in the snow before the village, and behind it the wheat that nobody got round to.</summary>
public sealed partial class Ground
{
    /// <summary>Whoever mows begins at the fire and walks around it until the grass ends: from afar one sees his rounds. At its rim it is white with frost.</summary>
    Pic Swaths()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        P mid = new(p.W / 2, p.H / 2);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        // it ends before the sheep's fence
        double Reach(double turn) => 0.92 + 0.04 * Math.Sin(2 * turn + 2) + 0.03 * Math.Sin(3 * turn + 2) + 1.5 * Bays(turn) - 0.15 * Math.Exp(-Math.Pow((turn - 2.55) / 0.32, 2));
        // where it melts, snow draws back in bows
        double Bow(double turn) => 0.04 * Math.Abs(Math.Sin(8 * turn + 0.9 * Math.Sin(3 * turn)));
        string Ring(double more, double far = 1) => G.Blob([.. Enumerable.Range(0, 160).Select(i => Math.Tau * i / 160).Select(turn => At(turn, (Reach(turn) + Bow(turn)) * far) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * more)]);
        // the nearer to the fire, the rounder
        double Round(double turn, double far) => far * (0.92 + (Reach(turn) - 0.92) * far * far);
        // the first grass stands in rime
        p.Fill(Ring(11), "#FFFFFF").Fill(Ring(0), "#BEDDB0");
        const int rounds = 7;
        for (int i = 0; i < rounds; i++)
        {
            // as a mower sways, so do his rounds
            double far = 0.975 - 0.09 * i, warm = i / (rounds - 1.0);
            string grass = Pal.Mix(i % 2 == 0 ? "#86C062" : "#90C868", i % 2 == 0 ? "#A2D068" : "#AED870", warm);
            // towards the snow there is ever more frost on it
            p.Fill(G.Blob([.. Enumerable.Range(0, 72).Select(k => Math.Tau * k / 72).Select(turn => At(turn, Round(turn, far)))]), Pal.Mix(grass, "#C4E2C0", 0.5 * Math.Max(0, 1 - i / 3.0)));
        }
        Aftermath(p, At, Round);
        // short strokes of the scythe along them
        var (dark, pale) = ("", "");
        for (int i = 0; i < 70; i++)
        {
            int round = i % rounds;
            double turn = 2.4 * i, far = 0.905 - 0.09 * round, length = 0.05 + 0.05 * Chance(i + 3600);
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => At(turn + length * k / 3, Round(turn + length * k / 3, far)))]);
            if (i % 3 == 0) pale += stroke;
            else dark += stroke;
        }
        p.Line(dark, "#6BA552", 4, 0.55).Line(pale, "#C6E48C", 4, 0.6);
        // the scythe has gone round what will flower
        foreach (var (i, at) in new[] { new P(-0.6, -0.42), new P(0.5, -0.68), new P(-0.3, 0.66) }.Index())
            for (int k = 0; k < 6; k++)
                Tuft(p, mid + new P(at.X * rx + 34 * Math.Cos(2.4 * k) * Math.Sqrt(k), at.Y * ry + 15 * Math.Sin(2.4 * k) * Math.Sqrt(k)), 0.7 + 0.4 * Chance(i * 9 + k + 3700), k % 2 == 0 ? "#5FA84C" : "#4A9448");
        // behind the furnace it is dark, so that copper and gold stand out
        p.Fill(G.Ellipse(mid.X, mid.Y - 160, 320, 170), Defs.Radial((0, "#3C8A4A", 0.5), (0.5, "#3C8A4A", 0.36), (1, "#3C8A4A", 0)), solid: false);
        return p;
    }

    /// <summary>Towards the woods the meadow was barley, and shines in its rounds still.</summary>
    void Aftermath(Pic p, Func<double, double, P> at, Func<double, double, double> round)
    {
        for (int i = 0; i < 6; i++)
        {
            double far = 0.86 - 0.09 * i, from = 3.42 + 0.09 * Chance(i + 5600), to = 4.14 + 0.05 * i - 0.1 * Chance(i + 5700);
            P[] Edge(double far) => [.. Enumerable.Range(0, 25).Select(k => from + (to - from) * k / 24).Select(turn => at(turn, round(turn, far)))];
            p.Fill(G.Round(0.5, [.. Edge(far), .. Edge(far - 0.084).Reverse()]), i % 2 == 0 ? "#CBDD7C" : "#BCD670");
        }
    }

    /// <summary>A field lies along the village: its edge towards the fire, and the other one, both from the left on.</summary>
    sealed record Acre(int Rows, P[] Near, P[] Far)
    {
        readonly P[] _near = [.. Along(Near, Fine)], _far = [.. Along(Far, Fine)];
        const int Fine = 12;

        static P On(P[] line, double along)
        {
            double at = Math.Clamp(along, 0, 1) * (line.Length - 1);
            int i = Math.Min((int)at, line.Length - 2);
            return P.Mix(line[i], line[i + 1], at - i);
        }

        /// <summary>From 0 at its left end to 1, and from 0 at its near edge to 1.</summary>
        public P At(double along, double deep) => P.Mix(On(_near, along), On(_far, along), deep);

        public P[] Corners { get; } = [.. Near, .. Far.Reverse()];

        /// <summary>All of it, so many pixels larger: its corners are round, and snow has come in over its edge in wide lobes.</summary>
        public string Earth(P mid, double more, double seed)
        {
            static double Corner(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.6);
            P heart = At(0.5, 0.5);
            return G.Blob([.. Enumerable.Range(0, 90).Select(i => Math.Tau * i / 90).Select(turn => (Turn: turn, In: 1 - 0.07 * Math.Abs(Wave(turn * 3, seed)))).Select(q => At(0.5 + 0.5 * q.In * Corner(Math.Cos(q.Turn)), 0.5 + 0.5 * q.In * Corner(Math.Sin(q.Turn)))).Select(q => mid + q + (q - heart) * (more / (q - heart).Length))]);
        }

        /// <summary>How much of a row so deep in the field there is, from its middle to either end.</summary>
        public static double Reach(double deep) => 0.5 * Math.Pow(1 - Math.Pow(Math.Abs(2 * deep - 1), 3.4), 0.3);
    }

    /// <summary>Before the village it is mown, behind it the wheat still stands.</summary>
    static readonly Acre Mown = new(6, [new(-470, 812), new(-250, 752), new(0, 734), new(300, 744), new(600, 744), new(880, 730), new(1130, 712), new(1380, 656)], [new(-580, 1090), new(-290, 1124), new(0, 1134), new(320, 1144), new(660, 1138), new(970, 1100), new(1280, 1060), new(1560, 960)]);

    /// <summary>The last load stands in the mown one, and a lamp among the last sheaves.</summary>
    static readonly P Wagon = new(642, 922), Sheaves = new(1180, 740);

    static readonly Acre Wheat = new(4, [new(-430, -686), new(-230, -630), new(-10, -600), new(190, -596), new(340, -626)], [new(-370, -764), new(-170, -778), new(50, -782), new(240, -772), new(370, -700)]);

    /// <summary>So close to each other that nobody walks between them.</summary>
    IEnumerable<P[]> Untrodden => _map != 1 ? [] : from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray();

    /// <summary>Whether a place lies in one of them, or so near.</summary>
    bool InAcre(P q, double room) => _map == 1 && new[] { Mown, Wheat }.Select(static acre => acre.Corners).Any(corners => corners.Select((a, i) => (A: a, B: corners[(i + 1) % corners.Length])).ToArray() is var sides
        && (sides.Count(side => side.A.Y > q.Y != side.B.Y > q.Y && q.X < side.A.X + (q.Y - side.A.Y) * (side.B.X - side.A.X) / (side.B.Y - side.A.Y)) % 2 == 1 || room > 0 && sides.Any(side => Distance(q, side.A, side.B) < room)));

    void Fields(Pic p, P mid)
    {
        if (_map != 1) return;
        Stubble(p, mid);
        p.Fill(Wheat.Earth(mid + new P(10, 6), 16, 5), Iso.ShadowTone, 0.2).Fill(Wheat.Earth(mid, 4, 5), Pal.Mix(Shorn.Base, Shorn.Shade, 0.7)).Fill(Swath(mid), Mowed);
        Sown(p, mid);
    }

    /// <summary>What the scythe has left, in clumps along furrows that run as the land does. Towards the edge there is less and less of it, and here and there a drift has covered it.</summary>
    IEnumerable<(P At, double Size, int Seed)> Tufts(P mid)
    {
        const double apart = 50;
        for (int row = 0; row < Mown.Rows; row++)
        {
            double deep = (row + 0.5) / Mown.Rows, reach = Acre.Reach(deep), length = (Mown.At(1, deep) - Mown.At(0, deep)).Length;
            for (double along = 0.5 - reach + apart / length * Chance(row + 3); along < 0.5 + reach; along += apart / length)
            {
                int seed = 3 + row * 97 + (int)(along * length);
                P q = Furrow(along, deep + 0.2 * (Chance(seed + 4500) - 0.5) / Mown.Rows);
                double inside = Math.Min(1, Math.Min((reach - Math.Abs(along - 0.5)) * length / 130, Math.Min(deep, 1 - deep) * Mown.Rows / 1.6)), clump = Math.Sin(along * length / 36 + 2.4 * row + 1.6 * Math.Sin(along * 9 + row));
                // far from the wagon and the last sheaves the snow has covered it
                double covered = Math.Min(new P((q.X - Wagon.X + 80) / 440, (q.Y - Wagon.Y) / 230).Length, new P((q.X - Sheaves.X - 20) / 250, (q.Y - Sheaves.Y - 80) / 130).Length);
                if (covered + 0.3 * Chance(seed + 4650) < 1 && inside + 0.5 * Chance(seed + 4600) > 0.5 && clump > -0.1) yield return (mid + q, (0.95 + 0.3 * inside + 0.3 * clump) * (0.9 + 0.25 * Chance(seed + 4700)), seed);
            }
        }
    }

    /// <summary>Whoever mows a long field sways a little.</summary>
    static P Furrow(double along, double deep) => Mown.At(along, deep) + new P(0, 22 * Math.Sin(7 * along + 0.8));

    /// <summary>Stalks of all lengths that fall apart at the top, and those of them that the light finds.</summary>
    (string All, string Sunny) Stalks(P mid)
    {
        var (all, sunny) = ("", "");
        foreach (var (foot, size, seed) in Tufts(mid))
        {
            double lean = 5 * (Chance(seed + 5200) - 0.5);
            string Stalk(double x, double up, double half) => G.Round(0.5, foot + new P(x * 0.6 - half, 3) * size, foot + new P(x * 1.25 + lean - half * 0.6, -up) * size, foot + new P(x * 1.25 + lean + half * 0.6, -up) * size, foot + new P(x * 0.6 + half, 3) * size);
            double Up(int i) => 15 + 11 * Chance(seed * 5 + i + 5300);
            all += G.Blob(foot + new P(-14, -3) * size, foot + new P(-8, -11) * size, foot + new P(8, -11) * size, foot + new P(14, -3) * size, foot + new P(0, 5) * size) + Stalk(-12, Up(0) - 3, 4) + Stalk(5, Up(2) + 3, 4.4) + Stalk(13, Up(3) - 4, 4);
            sunny += Stalk(-4, Up(1) + 3, 4.2) + Stalk(-10, Up(0) - 8, 2.4);
        }
        return (all, sunny);
    }

    /// <summary>Straw shines through the snow between the rows, and no line parts the field from the land.</summary>
    void Stubble(Pic p, P mid)
    {
        for (int i = 0; i < 8; i++) p.Fill(Mown.Earth(mid, 60 - 30 * i, 3), Pal.Mix(Shorn.Light, "#FFFDF8", 0.66), 0.15);
        // one sees how he went
        for (int row = 0; row < Mown.Rows; row++)
        {
            double deep = (row + 0.5) / Mown.Rows, reach = 0.94 * Acre.Reach(deep);
            P[] furrow = [.. Enumerable.Range(0, 31).Select(i => i / 15.0 - 1).Select(t => mid + Furrow(0.5 + reach * t, deep))];
            p.Fill(G.Blob([.. furrow.Select((q, i) => q - new P(0, 1 + 5 * Math.Sin(Math.PI * i / 30))), .. furrow.Select((q, i) => q + new P(0, 1 + 7 * Math.Sin(Math.PI * i / 30))).Reverse()]), Pal.Mix(Shorn.Base, "#F4EEE4", 0.4), 0.5);
        }
        var (all, sunny) = Stalks(mid);
        p.Fill(string.Concat(Tufts(mid).Select(static tuft => G.Ellipse(tuft.At.X + 7, tuft.At.Y + 3, 19 * tuft.Size, 7 * tuft.Size))), Iso.ShadowTone, 0.2).Fill(all, Pal.Mix(Shorn.Base, "#F4EEE4", 0.4)).Fill(sunny, Pal.Mix(Shorn.Light, "#FFFDF8", 0.4));
    }

    /// <summary>Some of it has sown itself beyond the edge.</summary>
    static void Sown(Pic p, P mid)
    {
        P heart = Wheat.At(0.5, 0.5);
        for (int i = 0; i < 34; i++)
        {
            double turn = 2.4 * i, beyond = 14 + 44 * Scattered(i);
            P edge = Wheat.At(0.5 + 0.52 * Math.Cos(turn), 0.5 + 0.52 * Math.Sin(turn)), outward = edge - heart;
            Tuft(p, mid + edge + outward * (beyond / outward.Length), 0.9 + 0.7 * Scattered(i + 50), Pal.Mix(Shorn.Base, "#F4EEE4", 0.1));
        }
    }

    static double Scattered(int i) => Halton(i + 1, 2);

    /// <summary>Somebody has mown his way through, one scythe wide, and gone home.</summary>
    static double Lane(double deep) => 0.61 + 0.05 * deep + 0.014 * Math.Sin(5 * deep);

    /// <summary>Half as wide as what he has mown.</summary>
    const double Scythe = 30;

    static string Mowed => Pal.Mix(Shorn.Light, "#FFF8E4", 0.5);

    static string Swath(P mid)
    {
        P[] middle = [.. Enumerable.Range(0, 9).Select(i => i / 8.0).Select(deep => mid + Wheat.At(Lane(deep), deep))];
        return G.Blob([.. middle.Select(static q => q - new P(Scythe + 34, 0)), .. middle.Reverse().Select(static q => q + new P(Scythe + 18, 0))]);
    }

    /// <summary>Where each row stands, the first one towards the fire: the lowest place of its foot.</summary>
    static IEnumerable<(string Kind, P At)> WheatRows => Standing.Select(static one => (one.Name, Foot(one.Row, one.IsLeft)));

    /// <summary>Of each row one piece to the left of what he has mown, and one to the right.</summary>
    static IEnumerable<(string Name, int Row, bool IsLeft)> Standing => from row in Enumerable.Range(0, Wheat.Rows) from isLeft in new[] { true, false } select ($"Wheat{2 * row + (isLeft ? 0 : 1)}", row, isLeft);
    internal static IEnumerable<(string Name, Func<Pic> Make)> Ripe => Standing.Select(static one => (one.Name, (Func<Pic>)(() => Row(one.Row, one.IsLeft))));

    static double Back(int row) => row / (Wheat.Rows - 1.0);
    static P Foot(int row, bool isLeft) => new(Wheat.At(isLeft ? 0.3 : 0.8, Back(row)).X, Enumerable.Range(0, 21).Max(i => Wheat.At(i / 20.0, Back(row)).Y));

    /// <summary>As high as a man, with heavy ears that the wind bends, one wave after the other.</summary>
    static Pic Row(int row, bool isLeft)
    {
        const double high = 60, apart = 29;
        double deep = Back(row), length = (Wheat.At(1, deep) - Wheat.At(0, deep)).Length;
        // the farther from the fire, the more of the cold air lies before it
        Tone gold = Pal.Mix(Ripened, Misty, 0.8 * deep);
        var (between, stalks, hem, ears) = ("", "", "", new Pic());
        for (int i = 0; (i + 0.5) * apart < length; i++)
        {
            double far = (i + 0.5) * apart, along = far / length;
            if ((isLeft ? Lane(deep) - along : along - Lane(deep)) * length < Scythe + 12) continue;
            int seed = i + 40 * row;
            // towards its ends it stands lower
            double low = Math.Min(1, 0.5 + Math.Min(far, length - far) / 260), wind = Wave(far / 120 + row * 0.9, 4), up = (high + 12 * wind + 26 * Scattered(seed)) * low, lean = 8 + 13 * wind + 8 * Scattered(seed + 17);
            P foot = Wheat.At(along, deep) - Foot(row, isLeft) + new P(0, 14 * Scattered(seed + 2)), head = foot + new P(lean * 0.8, -up);
            // one sees between the last ones
            double dense = Math.Abs(Lane(deep) - along) * length < Scythe + 12 + apart ? 0.3 : 0.7;
            between += G.Poly(head + new P(-apart * dense, 0), head + new P(apart * dense, 0), foot + new P(apart * dense, -6), foot + new P(-apart * dense, -6));
            foreach (double aside in new[] { -0.28, 0.24 }) stalks += G.Curve(foot + new P(apart * aside, 6 * Scattered(seed + 5)), P.Mix(foot, head, 0.6) + new P(apart * aside - 2, 0), head + new P(apart * aside * 0.4, 0));
            // what else grows there lies in the shade
            if (dense > 0.5) hem += G.Poly(foot + new P(-apart * 0.7, 2), foot + new P(-apart * 0.5, -18 - 12 * Scattered(seed + 7)), foot + new P(-apart * 0.14, -5), foot + new P(apart * 0.1, -28 - 14 * Scattered(seed + 9)), foot + new P(apart * 0.4, -6), foot + new P(apart * 0.7, -18), foot + new P(apart * 0.6, 4), foot + new P(apart * 0.1, 8));
            ears.Add(Ear(gold), head.X, head.Y, lean * 1.1, (0.92 + 0.16 * Scattered(seed + 11)) * (0.6 + 0.4 * low));
        }
        var whole = new Pic().Fill(between, Pal.Mix(gold.Shade, gold.Deep, 0.6)).Line(stalks, Pal.Mix(gold.Base, gold.Shade, 0.5), 6).Fill(hem, Pal.Mix(gold.Deep, gold.Shade, 0.5)).Add(ears, 0, 0);
        return row > 0 ? whole : whole.Add(Snowbank(isLeft), 0, 0);
    }

    /// <summary>It has drifted against the first row, in long low waves, and hides where that begins.</summary>
    static Pic Snowbank(bool isLeft)
    {
        double length = (Wheat.At(1, 0) - Wheat.At(0, 0)).Length, lane = Lane(0), aside = Scythe / length, from = isLeft ? -0.01 : lane + aside, to = isLeft ? lane - aside : 1.01;
        const int steps = 48;
        P At(int i, double up, double wave) => Wheat.At(from + (to - from) * i / steps, 0) - Foot(0, isLeft) + new P(0, 14 - (up + wave * Math.Abs(Math.Sin((from + (to - from) * i / steps) * 11 + 0.6))) * Math.Pow(Math.Sin(Math.PI * i / steps), 0.4));
        string bank = G.Blob([.. Enumerable.Range(0, steps + 1).Select(i => At(i, 9, 9)), .. Enumerable.Range(0, steps + 1).Reverse().Select(i => At(i, -12, -5))]);
        return new Pic().Fill(bank, Pal.Mix("#FFFFFF", Iso.ShadowTone, 0.3), solid: false).Shifted(bank, 0, -5, "#FFFFFF");
    }

    /// <summary>The blue air of a winter's day takes some of it.</summary>
    static readonly Tone Ripened = new("#FFF4A6", "#FFDA50", "#F4AE34", "#B06C22"), Misty = new("#FFF6C4", "#FFE694", "#F4CA68", "#CC9C50");

    /// <summary>Grain beside grain, with their beards.</summary>
    static Pic Ear(Tone gold)
    {
        var p = new Pic().Line(G.Line(new(-6, -44), new(-12, -76)) + G.Line(new(0, -50), new(1, -82)) + G.Line(new(6, -44), new(13, -74)), gold.Shade, 3.6);
        foreach (var (y, wide) in new[] { (-44.0, 0.8), (-28, 1), (-12, 1) })
            foreach (int side in new[] { -1, 1 }) p.Two(G.Blob(new(0, y + 14), new(side * 13 * wide, y + 3), new(side * 12 * wide, y - 14), new(side * 0.5, y - 5)), gold, 2.4);
        foreach (double y in new[] { -34.0, -18, -2 }) p.Line(G.Line(new(-11, y - 10), new(0, y), new(11, y - 10)), gold.Shade, 3.4);
        return p.Two(G.Blob(new(0, -42), new(-7, -54), new(0, -68), new(7, -54)), gold, 3).Outline(2.2, gold.Deep);
    }

    /// <summary>What the light finds on the land, to be laid over it in the colour of the hour: blue light alone would turn gold to mud. The farther from the fire, the less is seen.</summary>
    public static Pic Gold()
    {
        var p = new Pic(3800, 2500);
        var land = Of(1);
        // its middle, from that of the land
        P mid = new P(p.W / 2, p.H / 2) - new P(150, 100), fire = mid + new P(0, 60);
        string Seen(string gold, double strength) => Defs.Around(fire, 2300, 1500, (0.2, gold, strength), (0.5, gold, 0.8 * strength), (0.9, gold, 0.3 * strength));
        // as one, or they would be brighter where they meet; people have trodden a place around their little fire
        P supper = mid + land.Supper!.Value + new P(0, 8);
        p.Fill(G.Blob([.. Enumerable.Range(0, 24).Select(i => -Math.Tau * i / 24).Select(turn => supper + new P(206 * Math.Cos(turn), 142 * Math.Sin(turn)))]) + string.Concat(land.Trails.Select(trail => Strip([.. trail.Way.Select(q => q + mid)], trail.Half - 2, 0.13, trail.Seed, new(0, 6)))), Defs.Around(fire, 2300, 1500, (0.2, "#FFC488", 0.5), (0.45, "#FFC488", 0.36), (0.8, "#FFC488", 0.08)));
        // the wagon's lantern and the lamp at the last sheaves share one wide, weak pool
        var mown = land.Stalks(mid);
        P harvest = mid + Wagon + new P(20, -10);
        string Lit(string gold, double strength) => Defs.Around(harvest, 980, 330, (0, gold, strength), (0.5, gold, 0.8 * strength), (1, gold, 0));
        p.Fill(G.Ellipse(harvest.X, harvest.Y, 980, 330), Lit("#FFBE68", 0.6)).Fill(mown.All, Lit("#FFD86C", 0.9)).Fill(mown.Sunny, Lit("#FFF8C8", 0.9));
        p.Fill(Rough(InFold(0, 0) + mid, 128, 73, 5, 0.08), Seen("#FFD890", 0.6));
        p.Fill(Swath(mid), Seen("#FFE4A8", 0.8));
        return p;
    }
}
