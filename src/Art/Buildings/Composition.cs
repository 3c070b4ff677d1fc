namespace Brindlemoor.Art;

/// <summary>How a village is composed: dark woods frame it, a few large groups of trees part it into rooms, and between them lies open snow.</summary>
public sealed partial class Ground
{
    /// <summary>Half the width and the height of the groups in a land's Clusters, of which there are equally many of each size.</summary>
    static readonly (double Half, double High)[] GroupSizes = [(190, 330), (128, 262), (86, 196)];

    /// <summary>The largest first, wherever one hides nothing; what is smaller keeps away from it.</summary>
    IEnumerable<(string Kind, P At)> Groups(List<P> taken)
    {
        List<(P At, double Half)> found = [];
        int kinds = _land.Clusters.Length / GroupSizes.Length;
        // in the first three villages each has its place in the picture, and hot springs are enough to look at
        foreach (var (size, (half, high)) in GroupSizes.Take(_map switch { <= 2 => 0, 3 => 1, _ => 3 }).Index())
            for (int i = 0; i < 1500; i++)
            {
                P q = new((Halton(i + 5, 2) - 0.5) * (_w - 2 * Margin + 400), (Halton(i + 5, 3) - 0.5) * (_h - 2 * Margin + 300));
                if (Outside(q) > 60 || !HoldsGroup(q, half, high) || found.Any(f => new P(f.At.X - q.X, (f.At.Y - q.Y) * 1.5).Length < f.Half + half + 330)
                    || taken.Any(t => Math.Abs(t.X - q.X) < half + 60 && t.Y > q.Y - high && t.Y < q.Y + 70)) continue;
                found.Add((q, half));
                yield return (_land.Clusters[size * kinds + found.Count % kinds], q);
            }
    }

    P[]? _pastures;
    /// <summary>Animals roam there, and are to be seen.</summary>
    P[] Pastures => _pastures ??= [.. Places(_map).Where(static place => place.Kind == Pasture).Select(static place => place.At)];

    /// <summary>Whoever works in a pit comes from all sides: no path ends at a door that isn't there.</summary>
    P[] Pits => _pits ??= [.. Places(_map).Where(static place => place.Kind == StonePit).Select(static place => place.At)];
    P[]? _pits;

    /// <summary>In Quarrel's first view each tree has its place. In Warmwater nothing grows before the bath in the woods, nor before the garden, nor beside doctor and nurse; in Kindle nothing before those who sledge, nor beside the boars.</summary>
    bool IsCalm(P q) => _map == 0 && (q.X is > -1600 and < -1000 && q.Y is > -290 and < 60 || q.X is > 1340 and < 1600 && q.Y is > -60 and < 320) || _map == 3
        && (q.X is > -1740 and < -1440 && q.Y is > -360 and < 80 || q.X is > 800 and < 1420 && q.Y is > -960 and < -260 || q.X is > 900 and < 1900
             && q.Y is > 0 and < 640 || q.X is > -100 and < 900 && q.Y is > 700 and < 1200) || _map == 2 && q.X is > -1960 and < 1960 && q.Y is > -900 and < 1240;

    /// <summary>Whether a group stands there without hiding a house, a way or what people do outside.</summary>
    bool HoldsGroup(P q, double half, double high) => !IsQuiet(q) && !IsCalm(q) && !_mills.Any(mill => Math.Abs(q.X - mill.X) < 520 && q.Y - mill.Y is > -160 and < 360)
        && new[] { -1, -0.5, 0, 0.5, 1 }.All(t =>
    {
        P at = q + new P(t * half, 0);
        double top = high * (1 - 0.6 * Math.Abs(t));
        return !Hides(at, top) && !(_map == 1 ? OnGreen(at) : OnPlaza(at * (_land.Moat ? 0.36 : 0.9))) && !BehindLandmark(at) && !BesideHouse(at) && !InGarden(at)
            && !OnStream(at, 70) && !Pastures.Any(p => Math.Abs(at.X - p.X) < 420 && at.Y - p.Y > -200 && at.Y - top < p.Y + 220) && !OnCliff(at, 30)
            && !BeforeField(at, top) && !Glades.Any(g => g.Holds(at, 40) || g.Holds(at - new P(0, top * 0.7), 0));
    });

    /// <summary>How far it is into the woods, which end in bays and capes.</summary>
    double Deep(P q) => Outside(q) + 70 * Math.Sin(q.X / 310 + _map) + (_map == 2 ? 150 : 70) * Math.Sin(q.Y / 260 + 2 * _map);

    /// <summary>Row behind row, with younger trees along the ragged edge and light between the oldest.</summary>
    IEnumerable<(string Kind, P At)> Frame(List<P> taken)
    {
        // a group by itself would be one of many equal spots: woods stand together, and between them lies quiet snow
        (string Kind, P At)[] woods = [.. Rows(taken)];
        // and pale ones would be ghosts beside Haymoor's last houses
        return woods.Where(one => woods.Count(other => new P(other.At.X - one.At.X, (other.At.Y - one.At.Y) * 1.8).Length < 420) > (_map == 0 ? 4 : 3)
            && (_map != 1 || new P(one.At.X / 2150, one.At.Y / 1250).Length > (_land.Woods.Contains(one.Kind) ? 1.3 : 1)));
    }

    IEnumerable<(string Kind, P At)> Rows(List<P> taken)
    {
        // Kindle's are the densest
        double across = _map == 0 ? 190 : 236, down = _map == 0 ? 104 : 118, apart = _map == 0 ? 122 : 150;
        int row = 0, n = 0;
        for (double y = -_h / 2 + 160; y < _h / 2 - 60; y += down, row++)
            for (double x = -_w / 2 + 160 + row % 2 * across / 2; x < _w / 2 - 100; x += across, n++)
            {
                P q = new(x + 90 * (Chance(n * 3 + 1) - 0.5), y + 60 * (Chance(n * 3 + 2) - 0.5));
                // below the village the pale crowns of the deep woods would rise before the trees at their edge
                double deep = Deep(q);
                // there and on both sides stand whole trees: only the north lies in the haze
                if (_map == 0 && (q.Y > -560 || deep > 150 && Deep(q - new P(0, 330)) < 150)) deep = Math.Min(deep, 149);
                if (deep < 0 || InHollow(q) || _map == 0 && deep > 270 && Wave(q.X / 260, 2) + Wave(q.Y / 170, 6) < -0.5 || _map == 1 && deep > 90
                    && Wave(q.X / 280, 1) + Wave(q.Y / 180, 4) < -0.1 || _map == 2 && deep > 20
                        && Wave(q.X / 280, 1) + Wave(q.Y / 180, 4) < (deep > 110 ? 0.45 : 0.16) + (q.X > 0 ? 0.22 : 0) || _map == 3 && deep is > 40 and < 520
                            && Math.Abs(q.X) < _w / 2 - 620 && Wave(q.X / 300, 1) + Wave(q.Y / 190, 4) < -0.05 || OnRide(q, deep < 150 ? 220 : 330)
                    || !HoldsGroup(q, deep < 150 ? 100 : 170, deep < 150 ? 220 : 330) || taken.Any(t => new P(t.X - q.X, (t.Y - q.Y) * 1.8).Length < apart)) continue;
                // pale woods would be ghosts on Quarrel's white snow
                if (_map == 2 && deep < 520) deep = Math.Min(deep, 149);
                // and Warmwater's would be seen through the air where everything else is near
                if (_map == 3) deep = deep > 330 && new P(q.X / 2500, q.Y / 1500).Length > 1 ? 150 : Math.Min(deep, 149);
                yield return (_map == 2 && deep is > 40 and < 150 ? _land.Clusters[n % 6] : deep < 150
                    ? _land.Clusters[_land.Clusters.Length / 3 + n % (_land.Clusters.Length * 2 / 3)] : _map == 0 && deep < 190
                        ? _land.Clusters[n % 2] : _land.Woods[n % _land.Woods.Length],
                    q);
            }
    }
}
