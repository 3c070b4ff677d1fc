namespace Brindlemoor.Art;

/// <summary>Trodden ways, and the water that they cross.</summary>
public sealed partial class Ground
{
    /// <param name="Half">Half its width.</param>
    readonly record struct Trail(P[] Way, double Half, int Seed)
    {
        /// <summary>Towards its end fewer and fewer have walked there, until it is lost in the snow.</summary>
        public bool Fades { get; init; }
        /// <summary>It opens into a place around which many have trodden, and closes again.</summary>
        public bool Opens { get; init; }
    }

    /// <summary>Where only one household goes the snow is trodden, and no earth shows but on farms.</summary>
    const double SideTrack = 11;

    Trail[]? _trails;
    Trail[] Trails => _trails ??= [.. _streets.Select((way, i) => new Trail(Climb(Home(way)), Wide(i), i * 7)),
        .. _houses.Where(h => h.Length > 10 && _map != 2 && !(_map == 1 && Pastures.Contains(h)) && !Pits.Contains(h) && Ends(h + new P(-24, Front)) > 1)
            .Select((h, i) => new Trail([h + new P(-24, Front), h + new P(-37, 92), h + new P(-40, 46)],
                _map is 0 or 3 or >= 100 ? 18 : SideTrack, i * 5 + 300)),
        .. Tracks()];

    /// <summary>Half the width of a street; on farms only the road to the fire is broad.</summary>
    double Wide(int street) => _map switch
    {
        1 => _busy[street] < Ring.Length ? SideTrack : Math.Min(_streets[street][0].Length, _streets[street][^1].Length) < 200 ? 36 : 22,
        2 when _busy[street] >= Busiest => Pavement,
        2 or 3 => _busy[street] < 4 ? SideTrack : Math.Min(29, 7 + 4.8 * Math.Sqrt(_busy[street])),
        0 => _busy[street] < 2 ? SideTrack : 7 + 6 * Math.Sqrt(_busy[street]),
        _ => Math.Min(36, 9 + 6.7 * Math.Sqrt(_busy[street])),
    };

    /// <summary>Half its width at that place: a broad way runs out into the narrow one that goes on.</summary>
    double Width(Trail trail, P at)
    {
        double half = trail.Half;
        if (trail.Opens)
        {
            // slowly out of the way that leads there, and round at its end
            double left = Math.Max(0, 1 - (at - trail.Way[^1]).Length / 110);
            return Math.Max(SideTrack, half * Math.Min(Ease((at - trail.Way[0]).Length / 240), Math.Sqrt(1 - left * left)));
        }
        if (_map == 1 && half <= SideTrack)
        {
            // where it leaves a road feet have cut the corner, and before a door that nobody else passes it is lost in the snow
            double corner = 11 * Math.Exp(-Math.Max(0, Trails.Where(static t => t.Half > SideTrack).Min(t => Distance(at, t.Way) - t.Half)) / 16);
            double end = new[] { trail.Way[0], trail.Way[^1] }.Where(q => !IsGardenDoor(q)
                    && !_houses.Any(house => (house + new P(-40, 46) - q).Length < 1)
                    && !Trails.Any(t => t.Way != trail.Way && Distance(q, t.Way) < t.Half + 6))
                .Select(q => (at - q).Length).DefaultIfEmpty(999).Min();
            return 1.5 * half * (0.2 + 0.8 * Ease(end / 150)) + corner;
        }
        if (_map == 2 && (trail.Way[^1] - Smithies).Length < 260) half *= 0.65 + 0.35 * Ease((at - trail.Way[^1]).Length / 170);
        // whoever comes from the fire steps off a bridge that is broader than the way
        if (_map == 3 && Math.Abs(at.X) < 70 && at.Y is > 330 and < 520) half = Math.Max(half, 74 - 46 * Ease((at.Y - 376) / 110));
        // where a broader or a narrower one goes on there is no step
        if (_map == 2 && half > SideTrack)
            foreach (P end in new[] { trail.Way[0], trail.Way[^1] })
                if ((at - end).Length is < 260 and var near && Trails.Where(t => t.Way != trail.Way && Distance(end, t.Way) < t.Half).Select(static t => t.Half)
                    .DefaultIfEmpty(99).Max() is var next && next is > SideTrack and < 99)
                    half = next + (half - next) * Ease(near / 260);
        foreach (P end in new[] { trail.Way[0], trail.Way[^1] })
            if (half > SideTrack && (_map != 3 || trail.Way.Length > 3) && (at - end).Length is < 260 and var near
                && !IsOnStage(end) && !Trails.Any(t => t.Half > SideTrack && t.Way != trail.Way && Distance(end, t.Way) < t.Half))
                half = (_map == 2 && Ends(end) > 1 ? SideTrack : _map > 0 ? SideTrack * 0.4 : _houses.Any(house => (house - end).Length < 180)
                    || trail.Fades ? trail.Half * 0.7 : 0) is var thin ? thin + (half - thin) * Ease(near / 260) : half;
        return half;
    }

    /// <summary>The road from the south ends below the paving between Quarrel's children, as broad as it is, and others below the bell and the horn.</summary>
    bool IsOnStage(P end) => _map == 2 && (new[] { SnowWar, Bell, Horn }.Any(at => (end - at).Length < 60)
        || (end - Hearthside).Length < Gathered);

    bool IsGardenDoor(P q) => _gardens.Any(garden => (garden - FriendsGarden.Middle + new P(-24, Front) - q).Length < 1);

    int Ends(P door) => _streets.Count(s => s[0] == door || s[^1] == door);

    /// <summary>The only way to a house bends up to its door.</summary>
    P[] Home(P[] way)
    {
        P[] Bend(P[] w)
        {
            P door = w[^1];
            // both smithies have their doors far back
            if (_map == 2 && (door - Smithies).Length < 260 && _houses.Contains(door - new P(-24, Front))) return [.. w.SkipLast(1), door + (door.X < Smithies.X ? new P(14, -100) : new P(-22, -126))];
            // the reindeer have a gate
            if (_map == 2 && Pastures.Contains(door - new P(-24, Front))) return [.. w.SkipLast(1), door + new P(20, -94), door + new P(-74, -110)];
            // a garden begins at the road, and animals have a fence and no door
            if (Ends(door) > 1 || _map == 0 && Pastures.Contains(door - new P(-24, Front)) || _map == 1 && IsGardenDoor(door) || door.Length < Front + 40
                || !_houses.Contains(door - new P(-24, Front))) return w;
            P from = w[^2] - door;
            return [.. w.SkipLast(1), door + new P(Math.Clamp(from.X * 0.3, -70, 70), Math.Min(0, from.Y * 0.1) - 4), door + new P(-14, -50), door + new P(-16, _map == 2 ? -122 : -82)];
        }
        return [.. Bend([.. Bend(way).Reverse()]).Reverse()];
    }

    /// <summary>Kindle's woodcutters have opened its woods on both sides.</summary>
    P[][] Rides => _map == 0 ? [[new(-1070, 226), new(-1180, 240), new(-1320, 186), new(-1460, 136), new(-1620, 128), new(-1780, 66), new(-1800, -60)],
        [new(1150, 664), new(1290, 662), new(1400, 672), new(1510, 712), new(1660, 800), new(1860, 900)]] : [];

    /// <summary>Whether a tree of that height would stand on a ride or before it.</summary>
    bool OnRide(P q, double high) => Rides.Any(ride => new[] { 0, 0.3, 0.6 }.Any(up => Distance(q - new P(0, high * up), ride) < 105));

    /// <summary>Cart tracks lead from the nearest street to whatever people do outside.</summary>
    IEnumerable<Trail> Tracks()
    {
        foreach (var (i, way) in Rides.Index()) yield return new(way[..^1], 15, i * 9 + 700) { Fades = i > 0 };
        // between the flowers before the square, past the little fire and down to the road along the lake
        if (_map == 0) yield return new([new(-10, 150), new(4, 270), new(-22, 336), new(-68, 396), new(-86, 470), new(-90, 530), new(-96, 620), new(-120, 694)], 14, 790);
        // before the den of the boars: whoever hunts them comes from the market
        if (_map == 0) yield return new([new(860, 190), new(936, 156), new(1050, 158), new(1200, 172), new(1350, 164)], 76, 770) { Opens = true };
        if (_map == 2)
        {
            // whoever blows the horn, and whoever rings the bell
            yield return new([new(972, -264), new(1070, -254), new(1190, -250),
                new(1300, -256), new(1400, -272), new(1470, -306), Horn + new P(-6, 40)], 18, 750);
            yield return new([new(-1024, -262), new(-1120, -250), new(-1250, -244), new(-1370, -246), new(-1450, -264), Bell + new P(10, 26)], 18, 755);
        }
        // the geese have visitors, and the wagon comes home through the gap in the wall
        if (_map == 1)
        {
            yield return new([new(862, 262), new(900, 250), new(950, 226), new(1010, 204)], 14, 740);
            yield return new(Cartway[..^1], 22, 760);
            foreach (var (i, balk) in Balks.Index()) yield return new(balk, 8, i * 5 + 770);
        }
        foreach (var (i, glade) in Glades.Index().Where(_ => _map > 0))
        {
            var near = _streets.SelectMany(s => Along(Climb(Home(s))))
                .MinBy(q => new P((q - glade.At).X - Math.Clamp((q - glade.At).X, -glade.Rx, glade.Rx),
                    (q - glade.At).Y - Math.Clamp((q - glade.At).Y, -glade.Ry, glade.Ry)).Length);
            double deep = _map == 2 ? 0.35 : 0.8;
            P to = new(Math.Clamp(near.X, glade.At.X - glade.Rx * deep, glade.At.X + glade.Rx * deep),
                Math.Clamp(near.Y, glade.At.Y - glade.Ry * deep, glade.At.Y + glade.Ry * deep)), aside = new((to - near).Y * 0.14, -(to - near).X * 0.14);
            P[] way = [near, P.Mix(near, to, 0.36) + aside, P.Mix(near, to, 0.7) - aside * 0.5, to];
            if ((to - near).Length < 900 && !Along(way).Any(q => _houses.Any(h => Math.Abs(q.X - h.X) < 125 && q.Y - h.Y is > -90 and < 80))) yield return new(way, 14, i * 9 + 500);
        }
    }

    /// <summary>Goes up and down between -1 and 1, never twice alike.</summary>
    static double Wave(double at, double seed) => 0.5 * Math.Sin(at * 1.7 + seed) + 0.3 * Math.Sin(at * 3.9 + seed * 2.1) + 0.2 * Math.Sin(at * 8.3 + seed * 3.7);

    /// <summary>A strip along a way, as uneven as feet and weather leave it. It looks narrower where it runs across.</summary>
    static string Strip(P[] way, double half, double ragged, double seed, P moved = default) => Strip(way, (_, far) => half * (1 + ragged * Wave(far / 62, seed)), moved);

    static string Strip(P[] way, Func<P, double, double> half, P moved = default) => G.Blob(Outline(way, half, moved));

    /// <param name="half">Half the width at a point, so many pixels from the start; the other side asks as if it lay far away.</param>
    static P[] Outline(P[] way, Func<P, double, double> half, P moved = default)
    {
        P[] q = [.. Along(way, 9)];
        List<P> left = [], right = [];
        double far = 0;
        for (int i = 0; i < q.Length; i++)
        {
            P d = q[Math.Min(i + 1, q.Length - 1)] - q[Math.Max(i - 1, 0)];
            P n = new P(-d.Y, d.X * 0.86) * (1 / Math.Max(d.Length, 0.01));
            if (i > 0) far += (q[i] - q[i - 1]).Length;
            left.Add(q[i] + moved + n * half(q[i], far));
            right.Add(q[i] + moved - n * half(q[i], far + 2000));
        }
        P Beyond(P end, P before) => end + moved + (end - before) * (half(end, 0) * 0.6 / Math.Max((end - before).Length, 0.01));
        right.Reverse();
        return [.. left, Beyond(q[^1], q[^2]), .. right, Beyond(q[0], q[1])];
    }

    static string Rough(P at, double rx, double ry, double seed, double ragged = 0.07) =>
        G.Blob([.. Enumerable.Range(0, 30).Select(i => Ragged(at, rx, ry, Math.Tau * i / 30, seed, ragged))]);

    /// <summary>A place on its edge.</summary>
    static P Ragged(P at, double rx, double ry, double turn, double seed, double ragged = 0.07) =>
        at + new P(Math.Cos(turn) * rx, Math.Sin(turn) * ry)
            * (1 + ragged * Math.Sin(3 * turn + seed) + ragged * 0.7 * Math.Sin(7 * turn + seed * 2) + ragged * 0.4 * Math.Sin(11 * turn + seed * 5));

    /// <param name="isBare">On ground without snow.</param>
    void Ways(Pic p, P mid, bool isBare)
    {
        if (_land.Moat && !isBare) Hillside(p, mid);
        if (_map < 100) Worn(p, mid, isBare);
        else Beaten(p, mid);
        Footprints(p, mid);
        if (_isByNight && !_land.Moat) p.Add(new Pic { Shines = true }.Add(Lamplit(mid, 0.5), 0, 0), 0, 0);
        if (_map == 2) Paved(p, mid);
        if (Supper is { } fire) Gathering(p, fire + mid);
        if (_land.Moat)
        {
            // no way covers water: people cross on bridges, and the square lies on an island
            Stream(p, mid);
            Moat(p, mid);
            Plaza(p, mid, Pal.Mix(_land.Path, _land.PathEdge, 0.75), 3, 6);
            Plaza(p, mid, _land.Path, 1, 10);
        }
        Built(p, mid);
    }

    void Plaza(Pic p, P mid, string colour, double more, double down) => p.Fill(Rough(mid + new P(0, 32 + down), 320 + more, 200 + more, _map, 0.018), colour);

    /// <summary>Where no snow lies they are as even as people made them.</summary>
    void Beaten(Pic p, P mid)
    {
        string edge = Pal.Mix(_land.Path, _land.PathEdge, 0.75);
        foreach (var (colour, more, down, least, ragged) in new[] { (Seam, 8.5, 0.0, 0.0, 0.13), (Side, 5, 0, 0, 0.13),
            (Pal.Mix(_land.Path, _land.Clear, 0.45), 3, 6, 0, 0.13), (edge, 3, 6, SideTrack, 0.13), (_land.Path, 1, 10, SideTrack, 0.2) })
        {
            foreach (var trail in Trails.Where(trail => trail.Half > least))
                p.Fill(Strip([.. trail.Way.Select(q => q + mid)],
                    (q, far) => (Width(trail, q - mid) + more) * (1 + ragged * Wave(far / 62, trail.Seed)), new(0, down)), colour);
            if (_houses.Any(static house => house.Length < 10)) Plaza(p, mid, colour, more, down);
        }
        Traces(p, mid);
    }

    /// <summary>
    /// Ways are warm beside the fire and pale far from it: the eye goes along them to where everybody goes.
    /// Haymoor's would be lost in its white snow, and Quarrel's in its blue one.
    /// </summary>
    string Towards(P mid, string colour) => Defs.Around(mid, 1500, 1000, (0.3, colour, 1),
        (0.9, Pal.Mix(colour, _land.Clear, _map switch { 0 => 0.2, 1 => 0.4, 3 => 0.45, _ => 0.06 }), 1));

    /// <summary>By night trodden ways keep a little of the fire: in blue light alone they would be darker than the snow, and seem to be trenches.</summary>
    Pic Lamplit(P mid, double strength)
    {
        var p = new Pic(_w, _h);
        if (_map == 2)
        {
            // beyond the castle they are warm only where a lamp stands: elsewhere they would glow by themselves
            string ways = BrimOutside(Everywhere, 6, mid + new P(0, 8));
            // a darker one would be a crack in the snow
            p.Fill(ways, "#B898B4", 0.5 * strength);
            foreach (var (at, wide) in Corners.Where(static one => one.Kind is "Lamp" or "FieldLamp").Select(static one => (one.At, 250.0)).Append((default, 900)))
                p.Inside(ways, G.Ellipse(at.X + mid.X, at.Y + mid.Y, wide, 0.6 * wide), Defs.Radial((0, "#FFB060", strength), (0.4, "#FFA858", 0.6 * strength), (1, "#FFA858", 0)));
        }
        else foreach (var (more, strong) in new[] { (34.0, 0.2), (10, 0.26), (-4, 0.32) })
            p.Fill(BrimOutside(more < 12 ? Everywhere : Roads, more, mid + new P(0, 8)),
                _map < 2
                    ? Defs.Around(mid, 1700, 1100, (0.16, "#FFB060", strong * strength), (0.56, "#FFA858", strong * strength * 0.66), (1, "#FFA858", 0))
                    : Defs.Around(mid, 2300, 1500, (0.16, "#FFB060", strong * strength), (0.7, "#FFA858", strong * strength * 0.8), (1, "#FFA858", 0)),
                solid: false);
        if (_map != 0) Moonlit(p, mid, strength);
        else LitYards(p, mid);
        return p;
    }

    public static Pic Lamplit()
    {
        var ground = Of(0);
        return ground.Lamplit(new(ground._w / 2, ground._h / 2), 1);
    }

    /// <summary>Whatever on the ground was made by hand.</summary>
    void Built(Pic p, P mid)
    {
        if (_houses.Any(h => h.Length < 10)) Square(p, mid + new P(0, 40));
        Stairs(p, mid);
        Border(p, mid);
    }

    /// <summary>Half of what people have trodden around a little fire on grass. Beside it the way to the great one is free.</summary>
    const double SupperWide = 168, SupperDeep = 122;

    /// <summary>Feet have made one place of the fire and the seats around it: bare where it is warm, and ever more snow between the steps of those who come and go.</summary>
    void Gathering(Pic p, P at)
    {
        if (_map > 1)
        {
            if (_map == 2) Fireside(p, at + Before);
            else Hearthstones(p, at);
            return;
        }
        if (_map == 1)
        {
            string ashes = Pal.Mix(_land.Path, _land.PathEdge, 0.5);
            p.Fill(Rough(at + new P(0, 6), 96, 62, 4, 0.08), Defs.Radial((0, ashes, 0.9), (0.5, ashes, 0.6), (1, ashes, 0)), solid: false);
            return;
        }
        const double wide = 230, deep = 166;
        string worn = Pal.Mix(_land.Path, _land.PathEdge, 0.25);
        p.Fill(Rough(at + new P(0, 8), wide, deep, 3, 0.06), Defs.Radial((0, worn, 1), (0.34, _land.Path, 0.95), (0.54, _land.Path, 0.8), (0.74, _land.Path, 0)), solid: false);
        for (int i = 0; i < 46; i++)
        {
            double turn = i * 2.4, far = 0.84 + 0.3 * Chance(i + 8400);
            P step = at + new P(Math.Cos(turn) * wide * far, 8 + Math.Sin(turn) * 158 * far);
            p.Fill(G.Ellipse(step.X, step.Y, 9, 5.4), Pal.Mix(_land.Clear, "#5470BE", 0.34), 0.6).Fill(G.Ellipse(step.X + 1, step.Y + 2, 7.4, 3.6), Trodden, 0.8);
        }
        // what they have pushed aside lies in heaps behind the seats
        foreach (var (turn, size) in new[] { (0.06, 34.0), (0.2, 26), (0.33, 30), (0.56, 32), (0.69, 24), (0.86, 28) })
            Lump(p, at + new P(Math.Cos(turn * Math.Tau) * (wide + 6), 8 + Math.Sin(turn * Math.Tau) * 158), size);
    }

    /// <summary>Before each door the snow is trodden, and it lies in the shade of the walls.</summary>
    void Yards(Pic p, P mid)
    {
        // in Quarrel's moonlight they would be holes
        if (_map >= 100 || _map == 2 && _isByNight) return;
        string pressed = Pal.Mix(_land.Path, _land.Clear, 0.6);
        if (_map == 1) Rickyard(p, mid + new P(1600, -128));
        if (_map == 2)
        {
            SharedYard(p, mid + Smithies, 430, 150, 22);
            foreach (var (at, wide) in new[] { (new P(-1470, -296), 190.0), (new P(1530, -338), 200) }) SharedYard(p, mid + at, wide, 0.3 * wide, 26);
        }
        if (_map == 0) foreach (var (at, wide, deep) in Neighbours) Shared(p, mid + at, wide, deep);
        foreach (P at in _houses.Where(house => house.Length > 10).Select(house => house + mid))
        {
            // without an edge: it would be a stain
            string shade = _map == 2 && at.X < mid.X ? "#C8A0BC" : Shaded;
            p.Fill(G.Ellipse(at.X + 18, at.Y + 20, 200, 92), Defs.Radial((0, shade, 0.4), (0.6, shade, 0.28), (1, shade, 0)), solid: false);
            p.Fill(G.Ellipse(at.X - 22, at.Y + 67, 134, 46), Defs.Radial((0, pressed, 0.9), (0.6, pressed, 0.7), (1, pressed, 0)), solid: false);
        }
    }

    /// <summary>Between the last homes of Haymoor.</summary>
    static readonly P Hencoop = new(1300, 462);

    /// <summary>Beside the fletcher's, where the hay stands that found no room below a roof.</summary>
    static void Rickyard(Pic p, P at)
    {
        p.Fill(Rough(at, 262, 122, 3, 0.05), Defs.Around(at, 270, 126, (0, "#ECCB8E", 1), (0.6, "#E8D2A8", 0.95), (0.86, "#ECDCC0", 0.6), (1, "#ECE6DE", 0)));
        Straws(p, 64, (turn, far) => at + new P(Math.Cos(turn * Math.Tau) * 216, Math.Sin(turn * Math.Tau) * 94) * far);
    }

    static readonly P Smithies = new(1146, 906);

    /// <summary>Neighbours go to and fro between their doors all day, and around bell, horn and gate: who has borrowed the file?</summary>
    void SharedYard(Pic p, P at, double wide, double deep, int steps)
    {
        string step = at.X < p.W / 2 ? "#E8A8AC" : Pal.Mix(_land.Clear, Shaded, 0.8);
        p.Fill(Rough(at, wide + 60, deep + 30, 3, 0.05), Defs.Radial((0, "#F4F8FF", 0.8), (0.62, "#F4F8FF", 0.66), (1, "#F4F8FF", 0)), solid: false);
        for (int i = 0; i < steps; i++)
        {
            double turn = i * 2.4, far = Math.Sqrt(Halton(i + 3, 3));
            P q = at + new P(Math.Cos(turn) * (wide - 20) * far, Math.Sin(turn) * (deep - 8) * far);
            foreach (int foot in new[] { -1, 1 }) p.Fill(G.Ellipse(q.X + foot * 9, q.Y + foot * 4, 7, 4.4), step, 0.7);
        }
    }

    /// <summary>A heap of snow on snow.</summary>
    void Lump(Pic p, P at, double size) =>
        p.Fill(Rough(at + new P(size * 0.3, size * 0.2), size * 1.05, size * 0.44, size, 0.06), Shaded, 0.8)
            .Fill(Rough(at, size, size * 0.46, size, 0.06), Pal.Mix(_land.Clear, Shaded, 0.4))
            .Fill(Rough(at - new P(size * 0.1, size * 0.14), size * 0.84, size * 0.33, size, 0.06), "#FFFFFF");

    /// <summary>The place around the furnace, paved with what the land gives.</summary>
    void Square(Pic p, P at)
    {
        if (_map == 1) Cartwheel(p, at);
        else if (_map == 2) Flags(p, at);
        else if (_map == 3) Mosaic(p, at);
        else MarketSquare(p, at - new P(0, 40), fires: 0);
    }

    /// <summary>A piece of a ring on the ground, between two turns and two distances from the middle.</summary>
    static string Sector(P at, double from, double to, double inner, double outer)
    {
        P Q(double turn, double far) => at + new P(Math.Cos(turn) * 312 * far, Math.Sin(turn) * 188 * far);
        double[] steps = [.. Enumerable.Range(0, 5).Select(i => from + (to - from) * i / 4)];
        return G.Poly([.. steps.Select(turn => Q(turn, outer)), .. steps.Reverse().Select(turn => Q(turn, inner))]);
    }

    /// <summary>Wood would be as green as the grass in so much golden light: by night the fire shows Haymoor's boards in their own colours, the nearest in its glow.</summary>
    public static Pic Deck()
    {
        var p = new Pic();
        Of(1).Cartwheel(p, default, "#B46C42", "#7C4632", "#C47C4C", "#A05E3C");
        string Ring(double far) => G.Ellipse(0, 0, 312 * far, 188 * far);
        return p.Fill(Ring(1), Defs.Around(new(0, 20), 312, 188, (0, "#FFB050", 0.75), (0.45, "#FF9A44", 0.6), (0.72, "#F07C3C", 0.24), (1, "#5C2C38", 0.3))).Line(Ring(1), "#5A3038", 7);
    }

    /// <summary>Haymoor's: boards, laid as a wheel.</summary>
    void Cartwheel(Pic p, P at, string board = "#A8744F", string dark = "#835638", string light = "#B98560", string below = "#C08E66")
    {
        const int boards = 44, spokes = 12;
        p.Fill(Sector(at, 0, Math.Tau / 2, 0, 1.01), below).Fill(Sector(at, Math.Tau / 2, Math.Tau, 0, 1.01), below);
        for (int i = 0; i < spokes; i++)
            p.Fill(Sector(at, Math.Tau * (i - 0.14) / spokes, Math.Tau * (i + 0.14) / spokes, 0.4, 0.86), dark)
                .Fill(Sector(at - new P(0, 3), Math.Tau * (i - 0.12) / spokes, Math.Tau * (i + 0.12) / spokes, 0.4, 0.86), board);
        p.Fill(Sector(at + new P(0, 5), 0, Math.Tau / 2, 0.82, 1), dark).Fill(Sector(at + new P(0, 5), Math.Tau / 2, Math.Tau, 0.82, 1), dark);
        for (int i = 0; i < boards; i++) p.Fill(Sector(at, Math.Tau * (i + 0.06) / boards, Math.Tau * (i + 0.94) / boards, 0.83, 1), Chance(i + 70) < 0.35 ? light : board);
    }

    /// <summary>Quarrel's: a stage of cut stone with eight corners, as everybody wanted one to stand in.</summary>
    void Flags(Pic p, P at)
    {
        string[] stone = ["#F8ECE2", "#EFE0DC", "#FFF8EE"];
        P Q(double turn, double far) => at + new P(Math.Cos(turn) * 334, Math.Sin(turn) * 204) * (far * Math.Cos(Math.Tau / 16) / Math.Cos(turn % (Math.Tau / 8) - Math.Tau / 16));
        string Stage(double far, double down) => G.Poly([.. Enumerable.Range(0, 8).Select(i => Q(Math.Tau * i / 8, far) + new P(0, down))]);
        p.Fill(Stage(1.04, 24), Pal.Ink, 0.2).Line(Stage(1, 14), Art.Land.SoftInk, 7).Line(Stage(1, 0), Art.Land.SoftInk, 7).Fill(Stage(1, 14), "#82779E").Fill(Stage(1, 0), "#B8A3AE");
        foreach (var (ring, count) in new[] { 8, 16, 16 }.Index())
            for (int i = 0; i < count; i++)
            {
                double inner = 0.4 + 0.2 * ring, from = Math.Tau * (i + 0.03) / count, to = Math.Tau * (i + 0.97) / count;
                p.Fill(G.Poly(Q(from, inner + 0.015), Q(to, inner + 0.015), Q(to, inner + 0.185), Q(from, inner + 0.185)), stone[(int)(3 * Chance(i * 3 + ring))]);
            }
    }

    /// <summary>Warmwater's: tiles in waves of two colours.</summary>
    void Mosaic(Pic p, P at)
    {
        foreach (var (inner, outer, count, one, other) in new[] { (0.5, 0.58, 40, "#F3E9D6", "#F3E9D6"), (0.6, 0.74, 28, "#45A6A4", "#F8EEDC"), (0.76, 0.84, 56, "#D67B52", "#EBA57C") })
            for (int i = 0; i < count; i++) p.Fill(Sector(at, Math.Tau * (i + 0.06) / count, Math.Tau * (i + 0.94) / count, inner, outer), i % 2 == 0 ? one : other);
    }

    /// <summary>Where carts turn back, people go on into the trees.</summary>
    void Footprints(Pic p, P mid)
    {
        foreach (P[] ride in Rides)
            foreach (var (i, at) in Evenly([.. Along(ride, 12).Skip(12 * (ride.Length - 3)).Select(q => q + mid)], 21).Index())
                foreach (int friend in new[] { -1, 1 })
                    if ((i + friend) % 3 != 0 && at + new P(5 * Wave(i, friend), friend * 13 + (i % 2 == 0 ? 5 : -5)) is var foot)
                        p.Fill(G.Ellipse(foot.X, foot.Y, 8, 5), Pal.Mix(_land.Clear, "#5470BE", 0.42)).Fill(G.Ellipse(foot.X + 1, foot.Y + 2.4, 6.4, 3), "#FFFFFF", 0.6);
    }

    /// <summary>Wheels have left their marks on the broad ways, here more and there less.</summary>
    void Traces(Pic p, P mid)
    {
        string worn = Pal.Mix(_land.Path, _land.PathEdge, 0.4);
        foreach (var (way, half, seed) in Trails.Where(static trail => trail.Half > 17))
        {
            P[] q = [.. Along(way, 12).Select(a => a + mid)];
            for (int i = 1; i + 7 < q.Length; i += 14 + (int)(9 * Chance(seed + i)))
            {
                P n = new P(-(q[i + 1] - q[i]).Y, (q[i + 1] - q[i]).X) * (half * (Chance(seed + i + 5) < 0.5 ? -0.36 : 0.36) / Math.Max((q[i + 1] - q[i]).Length, 0.01));
                p.Line(G.Curve([.. Enumerable.Range(i, 6).Select(k => q[k] + n)]), worn, half * 0.2, 0.6);
            }
        }
    }
}
