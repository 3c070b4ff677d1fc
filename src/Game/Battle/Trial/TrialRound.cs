namespace Brindlemoor.Game.Battle;

/// <summary>One side of a fight that is only reckoned: its leaders and how strong they all are. Without a number each brings his own troop.</summary>
public sealed record TrialSide(int[] Leaders, int Level = 0, int Star = 0, int? Troops = null);

/// <summary>Reckons whole fights without a picture, many times faster than they would be seen.</summary>
public static class TrialRound
{
    /// <summary>Fight seconds in one frame.</summary>
    const float Speed = 1 / Time.LongestFrame;
    /// <summary>Where the lines stand, and how far apart the leaders of one side.</summary>
    const float Front = 4, Row = 2.2f;

    /// <summary>
    /// How a fight went: whether our side won, none when it never ended; how long it took, when the first leader fell, and how many of ours did.
    /// The powers are those that the line-up shows before it, and the weight is what its word for the odds goes by.
    /// </summary>
    public readonly record struct Outcome(bool? HasWon, float Seconds, float FirstFall, int Fallen, float OurPower, float TheirPower, float OurWeight);

    /// <summary>The same seed and the same sides give the same fight.</summary>
    public static Outcome Play(int seed, TrialSide ours, TrialSide theirs, float atMost = 300) => Reckon(seed, fight =>
    {
        Place(fight, TrialFight.Ours, ours);
        Place(fight, TrialFight.Theirs, theirs);
        return [() => { }];
    }, atMost);

    /// <summary>Reckons one fight, or several of which each begins when the last is won.</summary>
    /// <param name="prepare">Puts everybody onto the field, and answers what is to be done before each fight.</param>
    internal static Outcome Reckon(int seed, Func<TrialFight, IEnumerable<Action>> prepare, float atMost = 300, string field = TrialFight.Plain)
    {
        var (wasSeen, speed) = (BaseGameScene.IsSeen, Time.Scale);
        BaseGameScene.IsSeen = false;
        Time.Scale = Speed;
        Chance.Seed(seed);
        var (fight, ours, theirs) = (TrialFight.Open(field), 0f, 0f);
        foreach (var wave in prepare(fight))
        {
            wave();
            if (ours == 0) (ours, theirs) = (fight.Power(TrialFight.Ours), fight.Power(TrialFight.Theirs));
            fight.Begin();
            while (fight.HasWon is null && fight.Seconds < atMost) GameLoop.Current.Frame(Time.LongestFrame);
            if (fight.HasWon != true) break;
        }
        var outcome = new Outcome(fight.HasWon, fight.Seconds, fight.FirstFall, fight.Fallen, ours, theirs, fight.Weight);
        (BaseGameScene.IsSeen, Time.Scale) = (wasSeen, speed);
        return outcome;
    }

    /// <summary>Sets up a side in a column, each leader with his troop before him.</summary>
    public static void Place(TrialFight fight, int side, TrialSide group)
    {
        var way = side == TrialFight.Ours ? 1 : -1;
        for (var i = 0; i < group.Leaders.Length; i++)
        {
            var at = new Vector2(-Front * way, ((group.Leaders.Length - 1) / 2f - i) * Row);
            TrialLineup.Add(fight, side, group.Leaders[i], at, group.Level, group.Star);
            TrialLineup.AddTroop(fight, side, group.Leaders[i], at + new Vector2(way, 0), group.Troops, group.Level, group.Star);
        }
    }
}
