using System.Globalization;
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Reckons fights for other programs. A line asks for one: "campaign SEED MAP LEVEL AHEAD HERO:LEVEL:STAR:GEAR ..." or
/// "raid SEED MAP AHEAD HERO:LEVEL:STAR:GEAR ...", with all that is counted from 0; gear in hundredths of a common set. The answer tells whether the heroes won, after how many seconds, how much power both sides had, how many heroes fell, and what they weighed.
/// "lineup HERO:LEVEL:STAR:GEAR ..." asks whom the game would send of them.
/// </summary>
static class FightAnswers
{
    public static int Run()
    {
        while (Console.In.ReadLine() is { Length: > 0 } question)
        {
            if (question.Split(' ') is ["lineup", .. var heroes])
            {
                Own(Team(heroes));
                Console.WriteLine(string.Join(',', Assets.Get<SOBattleQuickDeploy>().GetFiveListHeroBattleSortByRole()));
                continue;
            }
            var outcome = Answer(question.Split(' '));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{(outcome.HasWon == true ? "won" : "lost")} {outcome.Seconds:0.0} {outcome.OurPower:0} {outcome.TheirPower:0} {outcome.Fallen} {outcome.OurWeight:0}"));
        }
        return 0;
    }

    static TrialRound.Outcome Answer(string[] words) => words switch
    {
        ["campaign", var seed, var map, var level, var ahead, .. var team] =>
            TrialCampaign.Fight(int.Parse(seed), DataManager.Base.BattleMap.Dictionary[int.Parse(map)].List[int.Parse(level)], Team(team), int.Parse(ahead)),
        ["raid", var seed, var map, var ahead, .. var team] => TrialCampaign.Raid(int.Parse(seed), DataManager.Base.BossRaid.Dictionary[int.Parse(map)], Team(team), int.Parse(ahead)),
        _ => throw new FormatException($"\"{string.Join(' ', words)}\" asks for no fight."),
    };

    /// <summary>The player has these heroes and nobody else.</summary>
    static void Own(TrialHero[] heroes)
    {
        var all = DataManager.Save.HeroNormal.Dictionary;
        foreach (var hero in all.Values) hero.IsUnlocked = false;
        foreach (var hero in heroes)
        {
            var known = all[hero.Id];
            (known.IsUnlocked, known.Fragment, known.Level, known.Star) = (true, 0, hero.Level, hero.Star);
        }
    }

    static TrialHero[] Team(string[] heroes) => [.. heroes.Select(hero => Array.ConvertAll(hero.Split(':'), int.Parse)).Select(hero => new TrialHero(hero[0], hero[1], hero[2], hero[3] / 100f))];
}
