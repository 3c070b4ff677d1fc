namespace Brindlemoor.Game.Battle;

/// <summary>Which folk has the better of which: woodfolk hold those who live by running, seafolk slip past heavy blows, hillfolk bring fire to crowds.</summary>
public static class Folks
{
    /// <summary>So much harder do they strike: it is felt, and good heroes of the other folk still turn it.</summary>
    public const float Edge = 0.1f;

    /// <summary>Each stands before the one whom it has the better of; the last before the first.</summary>
    public static readonly HeroBattleFaction[] Circle = [HeroBattleFaction.Jungle, HeroBattleFaction.Sea, HeroBattleFaction.Mountain];

    public static bool Beats(HeroBattleFaction ours, HeroBattleFaction theirs) =>
        Array.IndexOf(Circle, ours) is >= 0 and var place && Circle[(place + 1) % Circle.Length] == theirs;

    /// <summary>Whom they strike harder.</summary>
    public static HeroBattleFaction WeakerThan(HeroBattleFaction ours) => Array.Find(Circle, theirs => Beats(ours, theirs));

    /// <summary>What a blow is worth between them.</summary>
    public static float Factor(HeroBattleFaction attacker, HeroBattleFaction defender) =>
        Beats(attacker, defender) ? 1 + Edge : 1;

    /// <summary>The one that has the better of most of them.</summary>
    public static HeroBattleFaction BestAgainst(IReadOnlyCollection<HeroBattleFaction> enemies) => Circle.MaxBy(folk => enemies.Count(enemy => Beats(folk, enemy)));
}
