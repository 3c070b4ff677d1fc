/*
 * Draws the parts that buildings and yards are put together from, as flat shapes in a Pic. Most
 * methods take measures in a space where x runs right, y runs back from the front and z runs up,
 * turn them into picture points with Iso.At, add their shapes to the Pic they were given and
 * return it for chaining; Window, Door, Board, SawBlade and Flame make a Pic of their own around
 * (0, 0). Later shapes cover earlier ones, so the order of calls is the order of depth, from back
 * to front. Snow takes a common path: Roof goes through Slope, Cone and Dome through Icing, and
 * all end in Heap. No state is kept between calls: what looks irregular comes from Rnd, so equal
 * arguments give an equal picture.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Chooses only the marks that Texture puts on a wall; the colours come from the Tone. Plaster has
/// no case there and so stays a plain box.
/// </summary>
public enum Wall { Logs, Planks, Stone, Plaster, Hide }

/// <summary>What buildings are made of. Every part is drawn around the building's middle on the ground, (0, 0, 0).</summary>
public static class Part
{
    /// <summary>
    /// A hash instead of a random generator: the same seed and index give the same value at each
    /// drawing, so a house doesn't change its look between two calls. The result is one of 0, 0.001
    /// to 0.999, never 1.
    /// </summary>
    static double Rnd(int seed, int i) { uint h = (uint)(seed * 7919 + i * 104729 + 12345); h ^= h >> 13; h *= 0x5bd1e995; h ^= h >> 15; return h % 1000 / 1000.0; }

    // ---- walls -------------------------------------------------------------------------------

    public static Pic Walls(this Pic p, Wall kind, Tone t, double x, double y, double z, double w, double d, double h)
    {
        p.Box(t, x, y, z, w, d, h);
        // The marks go on after the box, which would otherwise cover them. The side wall starts at
        // the right front corner and is as wide as the house is deep, hence d in place of w.
        p.OnFront(Texture(kind, t, w, h, 1), new(x, y, z)).OnSide(Texture(kind, t, d, h, 2), new(x + w, y, z));
        return p;
    }

    /// <summary>Few large marks, never a full pattern: at the size of a phone a full one turns to noise.</summary>
    static Pic Texture(Wall kind, Tone t, double w, double h, int seed)
    {
        var p = new Pic();
        // The seed also tells which wall it is: 1 is the front, with clearer marks, and 2 the
        // side, with deeper and fainter ones. In a texture y is 0 at the foot of the wall and
        // negative upwards.
        string mark = seed == 1 ? t.Shade : t.Deep;
        double o = seed == 1 ? 0.9 : 0.6;
        switch (kind)
        {
            case Wall.Logs:
                // At least two logs, each about 19 high: a wall of 64 gets 3, with seams at 21.3
                // and 42.7. The seams start at 1, since 0 would be the foot of the wall.
                int rows = Math.Max(2, (int)Math.Round(h / 19));
                for (int i = 1; i < rows; i++) p.Line(G.Line(new(3, -i * h / rows), new(w - 3, -i * h / rows)), mark, 3.2, o);
                // A streak of light on each log of the front. Both ends use the same random value,
                // so it is never turned round: its length is 16 to 26 % of the wall, and it ends
                // before 86 %.
                if (seed == 1) for (int i = 0; i < rows; i++)
                    p.Line(G.Line(new(w * (0.1 + 0.5 * Rnd(7, i)), -(i + 0.68) * h / rows), new(w * (0.26 + 0.6 * Rnd(7, i)), -(i + 0.68) * h / rows)), t.Light, 3);
                break;
            case Wall.Planks:
                int cols = Math.Max(2, (int)Math.Round(w / 24));
                for (int i = 1; i < cols; i++) p.Line(G.Line(new(i * w / cols, -4), new(i * w / cols, -h + 4)), mark, 2.8, o);
                break;
            case Wall.Stone:
                // The bound is a fraction and so rounds up: 170 by 64 gives 4.73 and therefore 5
                // stones. Each takes two neighbouring indices of Rnd, one for its place across and
                // one for its height.
                for (int i = 0; i < w * h / 2300; i++)
                {
                    double sx = 10 + Rnd(seed, i * 2) * (w - 40), sy = -8 - Rnd(seed, i * 2 + 1) * (h - 24);
                    p.Fill(G.Rect(sx, sy - 11, 24, 12, 5), i % 2 == 0 ? t.Light : mark, 0.8);
                }
                break;
            case Wall.Hide:
                p.Line(G.Curve(new(w * 0.3, -4), new(w * 0.26, -h * 0.5), new(w * 0.34, -h + 3)), mark, 3, o);
                p.Line(G.Curve(new(w * 0.72, -4), new(w * 0.76, -h * 0.5), new(w * 0.68, -h + 3)), mark, 3, o);
                break;
        }
        return p;
    }

    // ---- roofs -------------------------------------------------------------------------------

    /// <summary>A saddle roof. alongFront: the ridge runs along the front, else towards it and the gable faces the viewer. flipped: the picture will be mirrored, and the sun stays where it is.</summary>
    public static Pic Roof(this Pic p, Tone t, Wall wall, Tone wallTone, double x, double y, double w, double d, double z, double rise,
        bool alongFront = true, double over = 16, double snow = 0.5, int seed = 1, bool flipped = false)
    {
        // The overhang goes on at the pitch of the roof, so the eaves lie lower than the top of
        // the wall. With a depth of 113, a rise of 72 and 16 over, half is 56.5 and the drop 20.4.
        double half = (alongFront ? d : w) / 2, drop = over * rise / half, thick = 11;
        V T = new(0, 0, -thick);
        if (alongFront)
        {
            double yc = y + half;
            // The gable's triangle comes first, then the edges of both slopes on the right, and
            // the front slope last: each must cover the inner rim of the one before it.
            p.Face(wallTone, new(x + w, y, z), new(x + w, y + d, z), new(x + w, yc, z + rise));
            V el = new(x - over, y - over, z - drop), er = new(x + w + over, y - over, z - drop), rl = new(x - over, yc, z + rise), rr = new(x + w + over, yc,
                z + rise), br = new(x + w + over, y + d + over, z - drop);
            // The edge is 1.6 times as deep at the ridge as at the eaves, so that the two boards
            // meet in a point below it.
            p.Fill(G.Poly(Iso.At(rr), Iso.At(br), Iso.At(br + T), Iso.At(rr + T * 1.6)), t.Deep);
            p.Fill(G.Poly(Iso.At(er), Iso.At(rr), Iso.At(rr + T * 1.6), Iso.At(er + T)), t.Shade);
            Slope(p, t, el, er, rr, rl, T, snow, seed);
        }
        else
        {
            double xc = x + half;
            p.Face(wallTone, new(x, y, z), new(x + w, y, z), new(xc, y, z + rise));
            // First letter: left, right or ridge (k). Second letter: front or back.
            V lf = new(x - over, y - over, z - drop), rf = new(x + w + over, y - over, z - drop), rb = new(x + w + over, y + d + over, z - drop), lb = new(x - over, y + d + over, z - drop);
            V kf = new(xc, y - over, z + rise), kb = new(xc, y + d + over, z + rise);
            // The left slope is drawn only if it faces the viewer. Its snow is all or nothing: 1
            // makes Slope lay a full sheet without lobes, except on thatch. It is the sunny side,
            // unless the picture will be mirrored; then the right slope takes that part.
            if (Iso.Seen(lb, lf, kf)) Slope(p, t, lb, lf, kf, kb, T, snow > 0 ? 1 : 0, seed + 5, lit: !flipped);
            // Seen from the right, the front corner is the left end of the eaves, so the points
            // start at rf. For the left slope they start at the back. Slope counts on this order
            // for its lobes and edges.
            Slope(p, t, rf, rb, kb, kf, T, snow, seed, lit: flipped);
            // The boards of the gable come after both slopes, because they stand nearest to the
            // viewer and hide the slopes' front ends.
            p.Fill(G.Poly(Iso.At(lf), Iso.At(kf), Iso.At(kf + T * 1.7), Iso.At(lf + T)), t.Base);
            p.Fill(G.Poly(Iso.At(rf), Iso.At(kf), Iso.At(kf + T * 1.7), Iso.At(rf + T)), t.Base);
            p.Line(G.Line(Iso.At(lf), Iso.At(kf), Iso.At(rf)), t.Light, 3);
            // the snow that lies over the gable's edge
            if (snow > 0) SnowBand(p, [Iso.At(V.Mix(kf, lf, snow * 0.9)), Iso.At(V.Mix(kf, lf, snow * 0.4)), Iso.At(kf), Iso.At(V.Mix(kf, rf, snow * 0.4)), Iso.At(V.Mix(kf, rf, snow * 0.9))], 8);
        }
        return p;
    }

    /// <summary>One side of a roof: its lower edge from left to right, then its ridge from right to left.</summary>
    public static void Slope(Pic p, Tone t, V el, V er, V rr, V rl, V thick, double snow, int seed, bool lit = true)
    {
        // A slope in the shade takes mixed, darker tones for its face and its rows, and further
        // down its snow is one step darker too.
        string top = lit ? t.Base : Pal.Mix(t.Base, t.Shade, 0.6), row = lit ? t.Shade : Pal.Mix(t.Shade, t.Deep, 0.4);
        P[] q = [Iso.At(el), Iso.At(er), Iso.At(rr), Iso.At(rl)];
        p.Fill(G.Poly(Iso.At(el), Iso.At(er), Iso.At(er + thick), Iso.At(el + thick)), row);
        p.Fill(G.Poly(q), top);
        // A place on the slope by shares: along runs from 0 at the left to 1 at the right, down
        // from 0 at the ridge to 1 at the eaves. All marks and snow use it, so they follow the
        // slant of any roof.
        V S(double along, double down) => V.Mix(V.Mix(rl, rr, along), V.Mix(el, er, along), down);
        // The length is that of the eaves in the picture, not in space. The cap keeps the ends of
        // the rows at least 3 units from the edge: 2 % is enough from a length of 150, while 100
        // needs 3 %.
        double len = (q[1] - q[0]).Length, cap = Math.Max(0.02, 3 / len);
        foreach (double f in new[] { 0.62, 0.82 }) p.Line(G.Line(Iso.At(S(cap, f)), Iso.At(S(1 - cap, f))), row, 3, 0.75);
        if (lit) p.Line(G.Line(Iso.At(S(0.02, 0.97)), Iso.At(S(0.98, 0.97))), t.Light, 4);
        if (t.IsThatch)
        {
            // bundles of straw, from which snow slides sooner
            foreach (double f in new[] { 0.5, 0.7, 0.9 })
                for (int i = 0; i < 5; i++)
                    p.Line(G.Line(Iso.At(S(0.1 + 0.19 * i + 0.12 * Rnd(seed, i + (int)(f * 50)), f - 0.1)),
                        Iso.At(S(0.1 + 0.19 * i + 0.12 * Rnd(seed, i + (int)(f * 50)), f))),
                        row, 3, 0.6);
            // Lit strands between the dark ones. The shifted seed keeps them from falling at the
            // same places, and "is var" always holds: it only gives the value a name. The farthest
            // lies below 0.94 along, still on the roof.
            foreach (double f in new[] { 0.58, 0.78, 0.98 })
                for (int i = 0; i < 4; i++)
                    if (0.08 + 0.24 * i + 0.14 * Rnd(seed + 7, i + (int)(f * 50)) is var along) p.Line(G.Line(Iso.At(S(along, f - 0.12)), Iso.At(S(along, f - 0.02))), lit ? t.Light : t.Base, 5, 0.8);
            // This must come before the checks below. 0.46 becomes 0.368, and even a full cover of
            // 1 becomes 0.44, so thatch never gets the full sheet but always lobes.
            snow = Math.Min(0.8 * snow, 0.44);
        }
        if (snow <= 0) return;
        string lay = lit ? Pal.Snow.Light : Pal.Snow.Base, under = lit ? Pal.Snow.Shade : Pal.Snow.Deep;
        // A full cover needs no lobes. The first two points are the eaves and stay; the two of the
        // ridge go up by 7, which gives the snow its thickness.
        if (snow >= 1) { p.Fill(G.Poly([.. q.Select((a, i) => a + new P(0, i < 2 ? 0 : -7))]), lay); return; }
        // a few lobes of very different width, the widest of them the longest: equal ones would be teeth
        int lobes = Math.Max(2, (int)Math.Round(len / 52));
        // Relative widths that repeat after three lobes, with the seed choosing where they start.
        // Four lobes with seed 1 get 0.7, 1.15, 1.7 and 0.7, in all 4.25, so the widest takes 40 %
        // of the roof.
        double[] wide = [.. Enumerable.Range(0, lobes).Select(i => ((i + seed) % 3) switch { 0 => 1.7, 1 => 0.7, _ => 1.15 })];
        double all = wide.Sum(), end = 1;
        List<P> edge = [];
        // From right to left, because Heap joins this edge to a ridge that runs from left to
        // right; the other way the outline would cross itself.
        for (int i = lobes - 1; i >= 0; i--)
        {
            // Wider lobes hang lower. At a snow of 0.46 a wide one (1.7) reaches 0.64 to 0.72 down
            // the slope, a narrow one (0.7) 0.51 to 0.59, and the notches between them stay at
            // 0.37. The Max catches a tiny negative rest from rounding at the last lobe.
            double share = wide[i] / all, from = Math.Max(0, end - share), drop = snow - 0.04 + 0.13 * wide[i] + 0.08 * Rnd(seed, i);
            edge.Add(Iso.At(S(end, snow - 0.09)));
            edge.Add(Iso.At(S(from + 0.78 * share, drop)));
            edge.Add(Iso.At(S(from + 0.24 * share, drop - 0.03)));
            end = from;
        }
        // Closes the last lobe with a notch at the left end; the loop sets only the notch at the
        // right of each.
        edge.Add(Iso.At(S(0, snow - 0.09)));
        List<P> ridge = [];
        // The snow stands 8 to 11 above the ridge and 5 beyond each end, so that no strip of roof
        // shows over it.
        for (int i = 0; i <= 4; i++) ridge.Add(Iso.At(S(i / 4.0, 0)) + new P(i == 0 ? -5 : i == 4 ? 5 : 0, -8 - 3 * Rnd(seed, i + 40)));
        Heap(p, ridge, edge, lit);
    }

    /// <summary>Snow between a ridge (left to right) and its icing edge below (right to left): narrow notches, wide round lobes of differing length.</summary>
    static void Heap(Pic p, List<P> ridge, List<P> edge, bool lit = true)
    {
        P down = new(0, 8);
        // Only the lower edge goes down by 8, so the dark layer shows as the thickness of the snow
        // below the lobes and nowhere at the top. It has to be drawn before the heap that covers
        // the rest of it.
        p.Fill(G.Round(0.9, [.. ridge, .. edge.Select(e => e + down)]), lit ? Pal.Snow.Shade : Pal.Snow.Deep);
        string heap = G.Round(0.9, [.. ridge, .. edge]);
        p.Fill(heap, lit ? Pal.Snow.Base : Pal.Snow.Shade);
        p.Shifted(heap, -3, -11, lit ? Pal.Snow.Light : Pal.Snow.Base);
    }

    /// <summary>Lobes around the front of a round roof, from right to left: at the height of the middle, as wide as the roof is there.</summary>
    static List<P> Icing(P middle, double r, double lobe, int seed)
    {
        // One lobe for about 38 units of the rim, but no fewer than three: a radius of 80 gives
        // 5.47 and so 5.
        int lobes = Math.Max(3, (int)Math.Round(r * 2.6 / 38));
        List<P> edge = [];
        // Follows the front half of the flattened circle: t is 0 at the right, 0.5 at the point
        // nearest to the viewer and 1 at the left. The drop hangs straight down from there.
        P Rim(double t, double drop) => middle + new P(Math.Cos(Math.PI * t) * r, Math.Sin(Math.PI * t) * r * Iso.Flat + drop);
        for (int i = 0; i < lobes; i++)
        {
            // Between 0.7 and 1.3 times the given length: a lobe of 17 becomes 11.9 to 22.1 long.
            double drop = lobe * (0.7 + 0.6 * Rnd(seed, i));
            edge.Add(Rim((double)i / lobes, 0));
            edge.Add(Rim((i + 0.26) / lobes, drop));
            edge.Add(Rim((i + 0.74) / lobes, drop));
        }
        edge.Add(Rim(1, 0));
        return edge;
    }

    /// <summary>A pointed round roof: tents, towers, kilns.</summary>
    public static Pic Cone(this Pic p, Tone t, double x, double y, double z, double r, double h, double snow = 0.5, int seed = 1)
    {
        p.Drum(t, x, y, z, r, h, 3);
        P foot = Iso.At(x, y, z);
        // A gleam along the foot, from the left to a little past the middle. Its end lies on the
        // rim: at 0.3 of the radius across, the circle is 0.95 deep.
        p.Line($"M{G.N(foot.X - r + 3)} {G.N(foot.Y + 2)}A{G.N(r)} {G.N(r * Iso.Flat)} 0 0 0 {G.N(foot.X + r * 0.3)} {G.N(foot.Y + r * Iso.Flat * 0.95)}", t.Light, 4);
        if (t.IsThatch) snow *= 0.85;
        if (snow <= 0) return p;
        // The snow ends at this height, where a cone is r * snow wide: with 0.5 that is half way
        // up and half the radius. The icing below gets the same radius, so the two belong
        // together.
        P tip = Iso.At(x, y, z + h), middle = Iso.At(x, y, z + h * (1 - snow));
        // a narrow roof wears a hat, not the neck of a bottle
        double top = Math.Min(7, r * snow * 0.2);
        // From the left edge over the tip to the right, as Heap wants it. The points in between
        // lie at 0.52 of the width where the cone itself has 0.45, so the snow bulges over the
        // roof.
        Heap(p, [middle + new P(-r * snow, 0), P.Mix(tip, middle, 0.45) + new P(-r * snow * 0.52, -4), tip + new P(-top, -5), tip + new P(top, -5),
            P.Mix(tip, middle, 0.45) + new P(r * snow * 0.52, -4)],
            Icing(middle, r * snow, 17, seed));
        return p;
    }

    /// <summary>A round vault: hay, hives, glass. Returns its outline, to draw on it.</summary>
    public static string Dome(this Pic p, Tone t, double x, double y, double z, double r, double h, double snow = 0.4, int seed = 1)
    {
        P a = Iso.At(x, y, z);
        // The height as it looks in the picture, since the outline is drawn in picture units and h
        // is a measure in space.
        double up = (Iso.At(x, y, z + h) - a).Length, k = r * Iso.Flat;
        // Starts at the left, follows the front of the foot to the right, then goes by two curves
        // over the crown, 4 above the measured height, and back.
        string body = $"M{G.N(a.X - r)} {G.N(a.Y)}A{G.N(r)} {G.N(k)} 0 0 0 {G.N(a.X + r)} {G.N(a.Y)}C{G.N(a.X + r)} {G.N(a.Y - up * 0.8)} {G.N(a.X + r * 0.6)} {G.N(a.Y - up - 4)} {G.N(a.X)} {G.N(a.Y - up - 4)}C{G.N(a.X - r * 0.6)} {G.N(a.Y - up - 4)} {G.N(a.X - r)} {G.N(a.Y - up * 0.8)} {G.N(a.X - r)} {G.N(a.Y)}Z";
        p.Two(body, t, r * 0.2);
        if (snow <= 0) return body;
        // The width of a round body at the height where the snow ends, by Pythagoras, and 2 % more
        // so that it overlaps. A snow of 0.4 gives the root of 1 - 0.36, so 0.8, and with the rest
        // 0.816 of the radius.
        double wide = r * Math.Sqrt(1 - Math.Pow(1 - snow, 2)) * 1.02;
        P middle = a + new P(0, -up * (1 - snow)), top = a + new P(0, -up - 12);
        Heap(p, [middle + new P(-wide, 0), P.Mix(top, middle, 0.4) + new P(-wide * 0.74, 0), top + new P(-wide * 0.3, 0), top + new P(wide * 0.3, 0),
            P.Mix(top, middle, 0.4) + new P(wide * 0.74, 0)],
            Icing(middle, wide, 15, seed));
        return body;
    }

    /// <summary>A roll of snow along a line: on ridges, sills, fences, branches.</summary>
    public static void SnowBand(Pic p, P[] line, double half)
    {
        // The ends are thin and the middle is full, so the roll runs out: with a half of 8 the
        // ends rise 2.4 and the points between them 8.8.
        var up = line.Select((q, i) => q + new P(0, -half * (i == 0 || i == line.Length - 1 ? 0.3 : 1.1)));
        // Inner points sag by turns fully and by 0.6, which makes the lower edge uneven. It is
        // reversed so that both edges form one ring.
        var down = line.Select((q, i) => q + new P(0, half * (i == 0 || i == line.Length - 1 ? 0.3 : i % 2 == 0 ? 1.0 : 0.6))).Reverse().ToArray();
        p.Fill(G.Blob([.. up, .. down.Select(q => q + new P(0, half * 0.5))]), Pal.Snow.Shade);
        p.Fill(G.Blob([.. up, .. down]), Pal.Snow.Light);
    }

    // ---- things on walls -----------------------------------------------------------------------

    public static Pic Window(double w = 34, double h = 34, Tone? frame = null)
    {
        // The origin is the middle of the lower edge of the panes, with the sill just below it.
        frame ??= Pal.DarkWood;
        var p = new Pic();
        p.Fill(G.Rect(-w / 2 - 5, -h - 5, w + 10, h + 10, 6), frame.Deep);
        p.Fill(G.Rect(-w / 2, -h, w, h, 3), Pal.Window);
        p.Fill(G.Poly(new(-w / 2, -h), new(-w / 2 + w * 0.5, -h), new(-w / 2, -h * 0.4)), Pal.Glare, 0.7);
        p.Line(G.Line(new(0, -h), new(0, 0)), frame.Deep, 4).Line(G.Line(new(-w / 2, -h * 0.5), new(w / 2, -h * 0.5)), frame.Deep, 4);
        p.Fill(G.Rect(-w / 2 - 9, 1, w + 18, 8, 4), Pal.Snow.Light);
        return p;
    }

    public static Pic Door(double w = 40, double h = 58, Tone? t = null)
    {
        t ??= Pal.DarkWood;
        // The door comes out a fifth higher than asked: 58 becomes 69.6. All lines below count on
        // the new height.
        h *= 1.2;
        var p = new Pic();
        // Straight sides with a half circle on top. Frame and leaf share its centre, so the margin
        // m is equally wide all round. The height must be more than half the width, or the sides
        // would run downwards.
        string arch(double m) => $"M{G.N(-w / 2 - m)} 0V{G.N(-h + w / 2)}A{G.N(w / 2 + m)} {G.N(w / 2 + m)} 0 0 1 {G.N(w / 2 + m)} {G.N(-h + w / 2)}V0Z";
        p.Fill(arch(6), t.Deep).Fill(arch(0), t.Base);
        p.Line(G.Line(new(-w / 6, -2), new(-w / 6, -h + 4)), t.Shade, 3).Line(G.Line(new(w / 6, -2), new(w / 6, -h + 4)), t.Shade, 3);
        return p.Fill(G.Circle(w * 0.3, -h * 0.4, 4), Pal.Yellow.Base);
    }

    public static Pic Board(Pic mark, double r = 30, Tone? t = null)
    {
        // The mark is laid on the disc with its own (0, 0) at the centre, so it should be drawn
        // around that point.
        t ??= Pal.Wood;
        var p = new Pic();
        p.Fill(G.Circle(0, 0, r), t.Deep).Fill(G.Circle(-1, -1, r - 5), t.Light);
        return p.Add(mark, 0, 0);
    }

    // ---- things on roofs and around the house --------------------------------------------------

    public static Pic Chimney(this Pic p, double x, double y, double z, double h, Tone? t = null, double s = 26)
    {
        t ??= Pal.Brick;
        // x and y are the middle of the chimney, z its foot. The rim adds 9 to the height;
        // Buildings.Done counts it in the 53 of its "Smoke" point (44 and 9), so a change here
        // must be made there too.
        p.Box(t, x - s / 2, y - s / 2, z, s, s, h).Box(t, x - s / 2 - 4, y - s / 2 - 4, z + h, s + 8, s + 8, 9);
        P c = Iso.At(x, y, z + h + 9);
        p.Fill(G.Ellipse(c.X, c.Y - 2, s * 0.62, s * 0.36), Pal.Snow.Shade);
        return p.Fill(G.Ellipse(c.X - 1, c.Y - 5, s * 0.60, s * 0.34), Pal.Snow.Light);
    }

    /// <summary>
    /// Starts from a point of the picture, not of space. Each puff is larger and fainter than the
    /// one below it, and the highest ends 119 units above the start at a scale of 1.
    /// </summary>
    public static Pic Smoke(this Pic p, P at, double s = 1)
    {
        (double X, double Y, double R, double O)[] puffs = [(0, -14, 13, 0.75), (12, -38, 17, 0.55), (6, -66, 21, 0.36), (24, -94, 25, 0.2)];
        foreach (var q in puffs) p.Fill(G.Circle(at.X + q.X * s, at.Y + q.Y * s, q.R * s), "#F3F6FF", q.O);
        return p;
    }

    /// <summary>
    /// Lies along x, with z at its underside, so its middle is at z + r. The right end is the sawn
    /// one that is seen, and cut gives its colour.
    /// </summary>
    public static Pic Log(this Pic p, double x, double y, double z, double len, double r = 11, Tone? cut = null)
    {
        P a = Iso.At(x, y, z + r), b = Iso.At(x + len, y, z + r), n = new(0, r);
        p.Fill(G.Poly(a - n, b - n, b + n, a + n), Pal.Wood.Shade).Fill(G.Poly(a - n, b - n, b + n * 0.1, a + n * 0.1), Pal.Wood.Base);
        p.Fill(G.Ellipse(a.X, a.Y, r * 0.6, r), Pal.Wood.Shade);
        p.Fill(G.Ellipse(b.X, b.Y, r * 0.72, r), (cut ?? Pal.Hide).Light);
        return p.Line(G.Ellipse(b.X, b.Y, r * 0.34, r * 0.48), Pal.Wood.Base, 2.4);
    }

    /// <summary>
    /// Each row has one log less than the one below: 3 rows make 3 + 2 + 1 = 6 logs.
    /// </summary>
    public static Pic LogPile(this Pic p, double x, double y, double len = 84, int rows = 3)
    {
        // Rows go from the bottom up and logs from the back to the front, so that nearer ones
        // cover the others. A row is shifted by half a log and rises 19 rather than 22, because
        // round logs sink into the gaps.
        for (int row = 0; row < rows; row++)
            for (int i = rows - row - 1; i >= 0; i--) p.Log(x, y + (i + row * 0.5) * 22, row * 19, len);
        return p;
    }

    public static Pic Barrel(this Pic p, double x, double y, double s = 1)
    {
        p.Drum(Pal.Wood, x, y, 0, 17 * s, 40 * s, top: Pal.DarkWood);
        // Hoops at 9 and 29 of the barrel's 40, drawn as the front half of an ellipse only, since
        // the back is hidden.
        for (int i = 0; i < 2; i++)
        {
            P c = Iso.At(x, y, (9 + 20 * i) * s);
            p.Line($"M{G.N(c.X - 17 * s)} {G.N(c.Y)}A{G.N(17 * s)} {G.N(10 * s)} 0 0 0 {G.N(c.X + 17 * s)} {G.N(c.Y)}", Pal.Iron.Shade, 4 * s);
        }
        P q = Iso.At(x, y, 40 * s);
        return p.Fill(G.Ellipse(q.X, q.Y - 2, 14 * s, 8 * s), Pal.Snow.Light);
    }

    public static Pic Crate(this Pic p, double x, double y, double s = 34)
    {
        p.Box(Pal.Wood, x, y, 0, s, s, s * 0.8);
        // Drawn flat in the measures of the front wall, up being negative, and then laid on it by
        // OnFront. Its height of 0.8 s must match the box.
        var cross = new Pic().Line(G.Line(new(4, -4), new(s - 4, -s * 0.8 + 4)), Pal.Wood.Deep, 3).Line(G.Rect(2, -s * 0.8 + 2, s - 4, s * 0.8 - 4), Pal.Wood.Deep, 3);
        return p.OnFront(cross, new(x, y, 0));
    }

    public static Pic Lamp(this Pic p, double x, double y, double h = 78)
    {
        P a = Iso.At(x, y, 0), b = Iso.At(x, y, h);
        p.Rod(a, b, 8, Pal.DarkWood);
        // The glow is a Pic of its own, because IsGlow holds for a whole Pic. It goes in before
        // the lantern, which stays sharp in front of it.
        p.Add(new Pic { IsGlow = true }.Fill(G.Circle(b.X, b.Y + 4, 50),
            Defs.Radial((0, Pal.FireYellow, 0.5), (0.35, Pal.FireYellow, 0.17), (0.7, Pal.FireYellow, 0.04), (1, Pal.FireYellow, 0)), solid: false),
            0, 0);
        p.Fill(G.Rect(b.X - 10, b.Y - 8, 20, 24, 5), Pal.Iron.Deep).Fill(G.Rect(b.X - 6, b.Y - 4, 12, 16, 3), Pal.FireYellow);
        return p.Fill(G.Ellipse(b.X, b.Y - 10, 14, 6), Pal.Snow.Light);
    }

    /// <summary>A lantern on a wall, where nobody has to walk round it.</summary>
    public static Pic Sconce(this Pic p, V wall)
    {
        // The front faces towards smaller y, so -9 hangs the lantern 9 before the wall. The
        // bracket joins the two 13 above.
        P at = Iso.At(wall + new V(0, -9, 0));
        p.Rod(Iso.At(wall) + new P(0, -13), at + new P(0, -13), 4, Pal.Iron);
        p.Add(new Pic { IsGlow = true }.Fill(G.Circle(at.X, at.Y, 42), Defs.Radial((0, Pal.FireYellow, 0.5), (0.35, Pal.FireYellow, 0.17), (1, Pal.FireYellow, 0)), solid: false), 0, 0);
        return p.Fill(G.Rect(at.X - 8, at.Y - 11, 16, 21, 4), Pal.Iron.Deep, solid: false).Fill(G.Rect(at.X - 5, at.Y - 7, 10, 13, 3), Pal.FireYellow, solid: false)
            .Fill(G.Ellipse(at.X, at.Y - 12, 10, 4), Pal.Snow.Light, solid: false);
    }

    /// <summary>What a lamp among the plants makes of a glass house by night.</summary>
    public static Pic Indoors(P at, double rx, double ry) =>
        new Pic().Add(new Pic { IsGlow = true }.Fill(G.Ellipse(at.X, at.Y, rx, ry),
            Defs.Radial((0, Pal.FireYellow, 0.8), (0.5, Pal.FireYellow, 0.4), (1, Pal.FireYellow, 0)), solid: false),
            0, 0)
        .Fill(G.Circle(at.X - rx * 0.4, at.Y - 4, 7), Pal.FireYellow).Fill(G.Circle(at.X + rx * 0.3, at.Y - 12, 7), Pal.FireYellow);

    /// <summary>A striped cloth over a counter or door: from the wall at z outward and down.</summary>
    public static Pic Awning(this Pic p, Tone t, double x, double y, double z, double w, double outward = 34, double drop = 20)
    {
        // The last bit makes the number odd, so that both outer stripes have the awning's own
        // colour: a width of 88 gives 4 and so 5 stripes.
        int n = Math.Max(3, (int)Math.Round(w / 22)) | 1;
        for (int i = 0; i < n; i++)
        {
            double a = x + w * i / n, b = x + w * (i + 1) / n;
            V o = new(0, -outward, -drop), lip = new(0, 0, -11);
            Tone c = i % 2 == 0 ? t : Pal.White;
            V l = new(a, y, z), r = new(b, y, z);
            p.Fill(G.Poly(Iso.At(l), Iso.At(r), Iso.At(r + o), Iso.At(l + o)), c.Base);
            // The middle of the lip hangs 16.5 down instead of 11, which rounds the end of each
            // stripe into a scallop.
            P m = Iso.At(V.Mix(l, r, 0.5) + o + lip * 1.5);
            p.Fill(G.Round(1.0, Iso.At(l + o), Iso.At(r + o), Iso.At(r + o + lip), m, Iso.At(l + o + lip)), c.Shade);
        }
        return p;
    }

    /// <summary>A shed without its front and right wall. It stays empty: on the dark inside, what stands before it is clear.</summary>
    public static Pic OpenShed(this Pic p, Tone t, double x, double y, double w, double d, double h)
    {
        // The order is that of depth: floor, back wall, left wall, the post at the back, and then
        // the front posts and beams, which must cover all of it.
        p.Fill(G.Poly(Iso.At(x, y, 0), Iso.At(x + w, y, 0), Iso.At(x + w, y + d, 0), Iso.At(x, y + d, 0)), t.Deep);
        p.Fill(G.Poly(Iso.At(x, y + d, 0), Iso.At(x + w, y + d, 0), Iso.At(x + w, y + d, h), Iso.At(x, y + d, h)), t.Shade);
        p.Fill(G.Poly(Iso.At(x, y, 0), Iso.At(x, y + d, 0), Iso.At(x, y + d, h), Iso.At(x, y, h)), t.Deep);
        p.Box(t, x + w - 12, y + d - 12, 0, 12, 12, h);
        // The right beam starts 12 behind the front one and is 12 shorter, so the two meet at the
        // corner without overlapping.
        return p.Box(t, x, y, 0, 12, 12, h).Box(t, x + w - 12, y, 0, 12, 12, h).Box(t, x, y, h - 14, w, 12, 14).Box(t, x + w - 12, y + 12, h - 14, 12, d - 12, 14);
    }

    // ---- the ground around a house ---------------------------------------------------------------

    /// <summary>A flat piece of ground with round corners.</summary>
    public static string Plot(double x, double y, double w, double d, double round = 30, double z = 0)
    {
        V[] c = [new(x, y, z), new(x + w, y, z), new(x + w, y + d, z), new(x, y + d, z)];
        var s = new System.Text.StringBuilder();
        for (int i = 0; i < 4; i++)
        {
            // Ways to the corner before and the corner after; adding 3 instead of taking 1 keeps
            // the index from going negative.
            V from = c[(i + 3) % 4] - c[i], to = c[(i + 1) % 4] - c[i];
            // The curve starts and ends at the distance round from the corner and bends towards
            // it. For a corner at (0, 0) and a round of 30 it runs from (0, 30) to (30, 0). No
            // side may be shorter than twice the round, or neighbouring curves would overlap.
            P a = Iso.At(c[i] + from.Unit() * round), m = Iso.At(c[i]), b = Iso.At(c[i] + to.Unit() * round);
            s.Append($"{(i == 0 ? 'M' : 'L')}{G.N(a.X)} {G.N(a.Y)}Q{G.N(m.X)} {G.N(m.Y)} {G.N(b.X)} {G.N(b.Y)}");
        }
        return s + "Z";
    }

    /// <summary>A rock with snow on it.</summary>
    public static Pic Rock(this Pic p, double x, double y, double s = 1, Tone? t = null, double z = 0, bool isFresh = false)
    {
        t ??= Pal.Stone;
        P o = Iso.At(x, y, z);
        // Places the shapes by their picture points around o, so s also scales the snow and the
        // distances between them.
        P[] At(params P[] q) => [.. q.Select(a => o + a * s)];
        p.Fill(G.Poly(At(new(-42, 0), new(-36, -30), new(-8, -46), new(26, -36), new(44, -4), new(20, 8), new(-20, 8))), t.Base);
        // The lit and the shaded face reuse corners of the outline above; move one and its twin
        // must follow.
        p.Fill(G.Poly(At(new(-42, 0), new(-36, -30), new(-8, -46), new(-14, -8))), t.Light).Fill(G.Poly(At(new(10, -8), new(26, -36), new(44, -4), new(20, 8))), t.Shade);
        if (isFresh) return p.Fill(G.Blob(At(new(-27, -36), new(-9, -51), new(24, -40), new(12, -35), new(-6, -40), new(-18, -32))), Pal.Snow.Light);
        return p.Fill(G.Blob(At(new(-38, -27), new(-10, -53), new(28, -41), new(34, -27), new(14, -31), new(2, -22), new(-14, -30), new(-28, -18))), Pal.Snow.Light);
    }

    /// <summary>A fence as part of a yard, from one place on the ground to another.</summary>
    public static Pic Rail(this Pic p, double x1, double y1, double x2, double y2)
    {
        P a = Iso.At(x1, y1, 0), b = Iso.At(x2, y2, 0);
        // Spans of about 42 as seen in the picture, and one post more than spans: a length of 100
        // gives 2 spans and 3 posts. The minimum of 1 keeps the division below from failing.
        int n = Math.Max(1, (int)Math.Round((b - a).Length / 42));
        foreach (double z in new[] { 11.0, 24 }) p.Rod(a - new P(0, z), b - new P(0, z), 6.5, Pal.Wood);
        // Posts come after the rails, so they cover the rails' ends and joints.
        for (int i = 0; i <= n; i++) { P q = P.Mix(a, b, (double)i / n); p.Rod(q, q - new P(0, 33), 9, Pal.Wood).Fill(G.Ellipse(q.X, q.Y - 34, 7.5, 4.6), Pal.Snow.Light); }
        return p;
    }

    /// <summary>A thing that stands on the ground of a yard.</summary>
    public static Pic Stand(this Pic p, Pic thing, double x, double y, double scale = 1, double turn = 0, double z = 0)
    {
        P at = Iso.At(x, y, z);
        return p.Add(thing, at.X, at.Y, turn, scale);
    }

    /// <summary>A bench on two trestles, for work that stands before the house.</summary>
    public static Pic Table(this Pic p, double x, double y, double w = 70, double d = 30, double h = 30, Tone? t = null)
    {
        t ??= Pal.Wood;
        // The trestles stand 4 in from each end. They reach to h - 6 while the top begins at h -
        // 8, so no gap shows between them.
        foreach (double dx in new[] { 4, w - 12 }) p.Box(t, x + dx, y + 3, 0, 8, d - 6, h - 6);
        return p.Box(t, x, y, h - 8, w, d, 8);
    }

    /// <param name="village">Kindle's is of steel, Haymoor's of brass, Quarrel's has a rivet from each of its smiths, and Warmwater's green as old copper in
    /// steam.</param>
    public static Pic SawBlade(double r = 30, int village = 0)
    {
        const int n = 14;
        // Tips at even places, notches at odd ones and pushed on by 0.55 of a step. From tip to
        // notch it is 1.55 steps, to the next tip only 0.45, which makes the teeth lean.
        var pts = Enumerable.Range(0, n * 2)
            .Select(i => { double a = Math.PI * (i + (i % 2 == 0 ? 0 : 0.55)) / n, q = i % 2 == 0 ? r : r * 0.82; return new P(Math.Cos(a) * q, Math.Sin(a) * q); })
            .ToArray();
        // Any number but 1, 2 and 3 gives the steel colours, yet the gleaming rim below is drawn
        // for 0 alone.
        var (teeth, disc, hub) = village switch
        {
            1 => ("#FFE9B0", "#E8A94C", Pal.DarkWood.Base),
            2 => (Pal.Stone.Light, Pal.Iron.Light, Pal.Yellow.Base),
            3 => ("#E4F8EA", "#4FB8A0", Pal.Orange.Light),
            _ => (Pal.Iron.Base, Pal.Stone.Base, Pal.Red.Base),
        };
        var p = new Pic().Fill(G.Poly(pts), teeth).Fill(G.Circle(0, 0, r * 0.62), disc);
        // Pale steel would be lost against snow: only its rim gleams.
        if (village == 0) p.Line(G.Circle(0, 0, r * 0.7), Pal.Stone.Light, r * 0.08);
        if (village == 2) p.Line(G.Circle(0, 0, r * 0.66), Pal.Iron.Shade, r * 0.06).Fill(G.Circle(-r * 0.46, 0, r * 0.1), Pal.Red.Base)
            .Fill(G.Circle(r * 0.46, 0, r * 0.1), Pal.Blue.Base);
        return p.Fill(G.Circle(0, 0, r * 0.3), hub).Outline(3);
    }

    /// <summary>Light that a fire or window throws on what lies around it. Put it above the ground and below the figures.</summary>
    public static Pic Halo(this Pic p, P at, double rx, double ry, double opacity = 1) =>
        p.Fill(G.Ellipse(at.X, at.Y, rx, ry), Pal.Halo, opacity, solid: false);

    public static Pic Flame(double s = 1)
    {
        var p = new Pic();
        // One outline for all four layers, shrunk by k and standing on dy. Its sides are unequal,
        // so the flame leans a little. At a scale of 1 the red tip is at 58 and the white one at
        // about 24.
        P[] f(double k, double dy) => [new(0, dy - 58 * k * s), new(11 * k * s, dy - 36 * k * s), new(20 * k * s, dy - 16 * k * s), new(13 * k * s, dy),
            new(-13 * k * s, dy), new(-20 * k * s, dy - 18 * k * s), new(-9 * k * s, dy - 30 * k * s)];
        // From the largest to the smallest, since each layer would hide a smaller one drawn before
        // it.
        return p.Fill(G.Blob(f(1, 0)), Pal.FireRed).Fill(G.Blob(f(0.82, -1)), Pal.FireOrange).Fill(G.Blob(f(0.6, -2)), Pal.FireYellow).Fill(G.Blob(f(0.36, -3)), Pal.FireWhite);
    }
}
