namespace Brindlemoor.Game.Battle;

/// <summary>What the strength of both sides says about a fight of the campaign. Heroes do more than their number tells: as strong as the Court, they win nearly always.</summary>
static class Odds
{
    /// <summary>With so much of the Court's strength they win five fights of six, and with less than the other about every second.</summary>
    public const float Good = 0.9f, Open = 0.78f;
    /// <summary>Whoever has gained less isn't told that he is stronger now: the number would hardly show it.</summary>
    public const float Felt = 1.02f;

    public static bool AreBad(float ours, float theirs) => ours < Open * theirs;

    public static string Tell(float ours, float theirs) =>
        Localisation.Get(ours > theirs ? "Battle/WeAreStronger" : ours >= Good * theirs ? "Battle/GoodOdds" : AreBad(ours, theirs) ? "Battle/TheyAreStronger" : "Battle/OpenOdds");
}
