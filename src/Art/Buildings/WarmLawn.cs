namespace Brindlemoor.Art;

/// <summary>Warmwater's grass: bright where the sun and the fire find it, dark below trees and houses, and at its edge the last snow comes in over it.</summary>
public sealed partial class Ground
{
    /// <summary>Wide meadows in the sun, and half their width.</summary>
    static readonly (P At, double Rx, double Ry)[] InSun =
    [
        (new(30, 20), 760, 470), (new(-960, -40), 250, 130), (new(700, 330), 330, 150), (new(470, -560), 300, 130),
        (new(-620, 420), 190, 120), (new(-560, -470), 170, 130),
    ];

    /// <summary>Where trees stand so close that it is always cool below them.</summary>
    static readonly (P At, double Rx, double Ry)[] BelowTrees =
    [
        (new(860, -300), 230, 120), (new(850, 410), 190, 84), (new(-1150, 190), 230, 110), (new(-440, -840), 220, 90),
        (new(250, -880), 220, 84), (new(-1060, -110), 210, 110),
    ];

    /// <summary>Large soft forms, each in two steps: there is no line between sun and shade.</summary>
    void Greens(Pic p, P mid)
    {
        void Patch(P at, double rx, double ry, string outer, string inner)
        {
            p.Fill(Rough(at + mid, rx, ry, at.X, 0.1), outer).Fill(Rough(at + mid - new P(0.06 * rx, 0.08 * ry), 0.76 * rx, 0.72 * ry, at.Y, 0.12), inner);
        }
        foreach (var (at, rx, ry) in InSun) Patch(at, rx, ry, "#98D074", "#AEDA70");
        foreach (var (at, rx, ry) in BelowTrees) Patch(at, rx, ry, "#6CB878", "#55A774");
        foreach (P house in _houses.Where(static house => house.Length > 300 && ColdAt(house) < -60)) Patch(house + new P(40, 46), 250, 104, "#74BC74", "#5CAA72");
        for (int i = 0; i < 90; i++)
        {
            P at = new(2500 * Chance(i + 14_000) - 1350, 1800 * Chance(i + 14_100) - 1000);
            if (ColdAt(at) > -90 || OnWay(at) || OnStream(at, 70) || OnPlaza(at * 0.8) || BesideHouse(at)) continue;
            foreach (var (x, y, size) in new[] { (-17.0, 3.0, 0.7), (0, 0, 1.1), (18, 6, 0.8) })
                Tuft(p, at + mid + new P(x, y), size, i % 3 == 0 ? "#D2EE94" : "#4F9F68");
        }
    }

    /// <summary>Where the last snow still comes in: how far around the basin, from 0 to 1, how long and how deep, in pixels.</summary>
    static readonly (double Around, double Long, double Deep)[] LastSnow =
    [
        (0.045, 300, 70), (0.125, 210, 58), (0.205, 340, 86), (0.3, 420, 96), (0.385, 260, 70), (0.56, 260, 66), (0.645, 380, 92), (0.757, 210, 74),
        (0.8, 160, 60), (0.885, 240, 66), (0.95, 330, 80),
    ];

    /// <summary>It melts in round tongues, no two of one length, and leaves a heap or a stone before them.</summary>
    void Tongues(Pic p, P mid)
    {
        const double step = 9;
        foreach (var (number, (around, wide, deep)) in LastSnow.Index())
        {
            int from = (int)(around * Shoreline.Length), count = (int)(wide / step);
            Fringe On(int i) => Shoreline[(from + i + Shoreline.Length) % Shoreline.Length];
            if (Enumerable.Range(0, count).Any(i => OnWay(On(i).At - On(i).Snow * 30))) continue;
            // on the far side it slides down over the cut
            double Reach(int i) => (double)i / (count - 1) is var t
                ? Math.Sqrt(Math.Sin(Math.PI * t)) * deep * (0.4 + 0.6 * Math.Abs(Math.Sin(Math.PI * (t * wide / 130 + 0.3 * Chance(number + 14_300))))) : 0;
            P[] inner = [.. Enumerable.Range(0, count).Select(i => On(i).At + mid - On(i).Snow * (Reach(i) - 8) + new P(0, On(i).Snow.Y < 0 ? 0.4 * Reach(i) : 0))];
            string tongue = G.Blob([.. Enumerable.Range(0, count).Select(i => On(i).At + mid + On(i).Snow * 14), .. inner.Reverse()]);
            p.Fill(G.Blob([.. Enumerable.Range(0, count).Select(i => On(i).At + mid), .. inner.Reverse().Select(static q => q + new P(7, 13))]), "#2C7A70", 0.42)
                .Fill(tongue, "#B4CEF4").Shifted(tongue, -3, -8, Lit);
            P before = inner[count / 3] - On(count / 3).Snow * 34;
            if (number % 2 == 0) Heap(p, before, 15);
            else Stone(p, before, 16);
        }
    }
}
