namespace Brindlemoor.Economy;

/// <summary>
/// Random teams, each raised until it just wins. How strong they are by then tells what a raid needs, whoever is sent.
/// </summary>
static class Threshold
{
    const int Teams = 24, HighestLevel = 99, LevelsForStar = 10;

    /// <summary>What half of all teams need that lose before they are raised; none if there are few.</summary>
    /// <param name="from">Who can have come by then.</param>
    public static double? Find(int seed, IEnumerable<Fighter> from, Func<int, Raised[], bool> wins, Func<Raised[], double> strength)
    {
        var random = new Random(seed);
        var found = new List<double>();
        for (var team = 0; team < Teams; team++)
        {
            List<Fighter> heroes = [.. from.OrderBy(_ => random.Next()).Take(Journey.Team)];
            Raised[] At(int level) => Journey.Place(heroes.Select(hero => new Raised(hero.Id, level, Math.Min(Heroes.Stars - 1, level / LevelsForStar))));
            // The first fights are won by any five.
            while (heroes.Count > 0 && wins(random.Next(), At(0))) heroes.RemoveAt(0);
            if (heroes.Count == 0) continue;
            var (lost, won) = (0, HighestLevel);
            while (won - lost > 1)
            {
                var middle = (won + lost) / 2;
                if (wins(random.Next(), At(middle))) won = middle;
                else lost = middle;
            }
            // Whom no level helps needs more than there is.
            found.Add(won < HighestLevel || wins(random.Next(), At(won)) ? (strength(At(lost)) + strength(At(won))) / 2 : double.PositiveInfinity);
        }
        return found.Count >= Teams / 4 && found.Order().ElementAt(found.Count / 2) is var needed && double.IsFinite(needed) ? needed : null;
    }
}
