namespace Brindlemoor.Server;

/// <summary>Who wins when two people of the ladder meet and nobody plays.</summary>
static class Fight
{
    /// <summary>Whoever is twice as strong wins nine times out of ten.</summary>
    const double Steepness = 3.17;

    public static bool Wins(double attacker, double defender, Random chance) =>
        chance.NextDouble() * (1 + Math.Pow(Math.Max(defender, 1) / Math.Max(attacker, 1), Steepness)) < 1;
}
