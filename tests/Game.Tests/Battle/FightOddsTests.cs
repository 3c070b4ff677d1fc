/*
 * Holds the word that FightOdds gives a line-up against fights that are really fought, and checks
 * the reasons it adds where the strengths alone mislead. The first theory fights one campaign
 * level under thirty seeds and compares the share of wins with a range for the word. The other
 * tests hand FightOdds numbers and places directly and fight nothing. All but the last open a bare
 * GameRun and load DataManager before they ask.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The word over a line-up against the fights themselves, with teams that players had: one of five is far ahead.</summary>
[Collection("Game")]
public sealed class FightOddsTests
{
    /// <summary>
    /// One fight moves the share of wins by 1/30, which decides how strict the ranges below are: 29
    /// of 30 is 0.967 and already too few for "Battle/Easy".
    /// </summary>
    const int Fights = 30;

    [Theory]
    [InlineData("Battle/Easy", 2, 5, "2:47:5:50 9:13:2:50 0:24:3:50 44:6:3:50 4:19:1:50")]
    [InlineData("Battle/Good", 2, 14, "2:47:5:50 9:13:2:50 0:24:3:50 44:6:3:50 4:19:1:50")]
    [InlineData("Battle/Even", 3, 11, "2:47:5:50 9:13:2:50 0:24:3:50 44:6:3:50 4:19:1:50")]
    [InlineData("Battle/Hard", 3, 10, "2:47:5:50 9:13:2:50 0:24:3:50 44:6:3:50 4:19:1:50")]
    [InlineData("Battle/Good", 5, 13, "2:70:7:100 7:38:3:100 5:44:4:100 0:39:3:100 44:22:6:100")]
    [InlineData("Battle/Even", 5, 15, "2:70:7:100 7:38:3:100 5:44:4:100 0:39:3:100 44:22:6:100")]
    [InlineData("Battle/Easy", 6, 13, "2:86:8:100 44:67:6:100 9:49:4:100 0:46:4:100 5:49:4:100")]
    [InlineData("Battle/Good", 6, 19, "2:86:8:100 44:67:6:100 9:49:4:100 0:46:4:100 5:49:4:100")]
    [InlineData("Battle/Even", 7, 8, "2:86:8:100 44:67:6:100 9:49:4:100 0:46:4:100 5:49:4:100")]
    [InlineData("Battle/Hard", 7, 10, "2:86:8:100 44:67:6:100 9:49:4:100 0:46:4:100 5:49:4:100")]
    [InlineData("Battle/Good", 8, 11, "2:90:8:300 44:66:6:300 15:50:4:300 0:50:4:300 5:50:4:300")]
    [InlineData("Battle/Even", 8, 12, "2:90:8:300 44:66:6:300 15:50:4:300 0:50:4:300 5:50:4:300")]
    public void The_odds_before_a_fight_come_true(string word, int land, int number, string team)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        // Land and number count from 1, the tables from 0: land 2, number 5 is
        // Dictionary[1].List[4].
        var fight = DataManager.Base.BattleMap.Dictionary[land - 1].List[number - 1];
        // Heroes are parted by spaces and their numbers by colons; the fourth is in hundredths, so
        // "2:47:5:50" becomes TrialHero(2, 47, 5, 0.5).
        TrialHero[] heroes = [.. team.Split(' ').Select(static hero => Array.ConvertAll(hero.Split(':'), int.Parse)).Select(static hero => new TrialHero(hero[0], hero[1], hero[2], hero[3] / 100f))];
        // Seeds 0 to 29 keep the result repeatable. ToList fights them once; left lazy, each later
        // use would fight again.
        var fought = Enumerable.Range(0, Fights).Select(seed => TrialCampaign.Fight(seed, fight, heroes)).ToList();
        Assert.Equal(word, FightOdds.WordFor(fought[0].OurWeight, fought[0].TheirPower * fight.Even));
        // In wins out of thirty: Easy needs all 30, Good at least 24, Even 8 to 22, Hard at most
        // 6.
        var (least, most) = word switch { "Battle/Easy" => (0.97, 1), "Battle/Good" => (0.8, 1), "Battle/Even" => (0.25, 0.75), _ => (0, 0.2) };
        Assert.InRange(fought.Count(static one => one.HasWon == true) / (double)Fights, least, most);
    }

    /// <summary>7 and 2 are guards, 0 and 3 helpers; -1 is a free place.</summary>
    [Theory]
    [InlineData("Battle/Hard", 90, 100, 1.1f, "7", null)]
    [InlineData("Battle/Even", 102, 100, 1, "7", null)]
    [InlineData("Battle/Good", 110, 100, 1, "0", null)]
    [InlineData("Battle/Hard", 102, 100, 1.12f, "7 2", "Battle/Odds_Tough")]
    [InlineData("Battle/Hard", 102, 100, 1, "7 2", "Battle/Odds_Guards")]
    [InlineData("Battle/Hard", 102, 100, 1.02f, "-1 -1 7 2", "Battle/Odds_Late")]
    [InlineData("Battle/Good", 95, 100, 1, "0 3", "Battle/Odds_Strong")]
    [InlineData("Battle/Even", 80, 100, 1, "0 3", "Battle/Odds_Strong")]
    [InlineData("Battle/Good", 98, 100, 0.85f, "7 2", "Battle/Odds_Weak")]
    public void Where_the_strengths_mislead_one_reads_what_they_leave_out(string word, float ours, float theirs, float even, string places, string? reason)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        // A null reason means that the word stands by itself. At 102 against 100 with "7 2", an
        // even of 1.12 gives Tough and 1 gives Guards.
        Assert.Equal(reason, FightOdds.FindReason(word, ours, theirs, even, [.. places.Split(' ').Select(int.Parse)]));
    }

    /// <summary>7 and 2 are guards, 0 and 3 helpers.</summary>
    [Theory]
    [InlineData("Battle/Odds_Guards", "0 7 -1 3", 7)]
    [InlineData("Battle/Odds_Late", "7 -1 0 2", 2)]
    public void One_reads_of_whom_the_numbers_leave_something_out(string reason, string places, int who)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        // The answer is the hero's number and not his index. For Late in "7 -1 0 2" it is guard 2
        // behind the free place, not guard 7 before it.
        Assert.Equal(who, FightOdds.FindWho(reason, [.. places.Split(' ').Select(int.Parse)]));
    }

    [Fact]
    public void Without_anybody_the_odds_are_poor() => Assert.Equal("Battle/Hard", FightOdds.WordFor(0, 1));
}
