namespace Brindlemoor.Game.Tests;

/// <summary>The word over a line-up against fights of the campaign that were fought nine to twelve times each.</summary>
public sealed class FightOddsTests
{
    static readonly float[] Alike = [3410, 2663, 2548, 2486, 2237], LateAlike = [8253, 7192, 7011, 6822, 4858];
    static readonly float[] OneAhead = [23448, 11344, 6889, 5938, 9899], OneFarAhead = [18574, 6603, 6889, 4598, 4838];

    public static TheoryData<float[], float, int, int> Fought => new()
    {
        { Alike, 15215, 0, 12 }, { Alike, 13352, 5, 12 }, { Alike, 11728, 12, 12 },
        { LateAlike, 38793, 1, 12 }, { LateAlike, 35284, 5, 12 }, { LateAlike, 29264, 12, 12 },
        { OneAhead, 68532, 0, 9 }, { OneAhead, 64294, 4, 9 }, { OneAhead, 62928, 7, 9 }, { OneAhead, 58459, 8, 9 },
        { OneFarAhead, 54577, 2, 9 }, { OneFarAhead, 46912, 6, 9 }, { OneFarAhead, 41661, 9, 9 },
    };

    [Theory, MemberData(nameof(Fought))]
    public void Even_odds_are_won_every_second_time_poor_ones_seldom_and_good_ones_nearly_always(float[] heroes, float theirs, int won, int fights)
    {
        var word = ((double)won / fights) switch { < 0.25 => "Battle/Hard", < 0.8 => "Battle/Even", _ => "Battle/Good" };
        Assert.Equal(word, FightOdds.WordFor(FightOdds.Weigh(heroes), theirs));
    }

    [Fact]
    public void Without_anybody_the_odds_are_poor() => Assert.Equal("Battle/Hard", FightOdds.WordFor(FightOdds.Weigh([]), 1));
}
