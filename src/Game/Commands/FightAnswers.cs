using System.Globalization;
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Reckons fights for other programs. A line asks for one: "campaign SEED MAP LEVEL AHEAD HERO:LEVEL:STAR:GEAR ..." or
/// "raid SEED MAP AHEAD HERO:LEVEL:STAR:GEAR ...", with all that is counted from 0; gear in hundredths of a common set. The answer tells whether the heroes won, and after how many seconds.
/// "odds MAP LEVEL HERO:LEVEL:STAR:GEAR ..." asks how many times as strong as the enemies these are.
/// "strength MAP HERO:LEVEL:STAR:GEAR ..." asks how strong these are in a raid.
/// "lineup MAP LEVEL HERO:LEVEL:STAR:GEAR ..." asks whom the game would send of them, and whom after a defeat.
/// </summary>
static class FightAnswers
{
    public static int Run()
    {
        while (Console.In.ReadLine() is { Length: > 0 } question)
        {
            if (question.Split(' ') is ["lineup", var map, var level, .. var heroes])
            {
                Console.WriteLine(string.Join(' ', Lineups(int.Parse(map), int.Parse(level), Team(heroes)).Select(static team => string.Join(',', team))));
                continue;
            }
            if (question.Split(' ') is ["odds", var land, var fight, .. var team])
            {
                Stand(int.Parse(land), int.Parse(fight), Team(team));
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Odds.Of([.. Team(team).Select(static hero => hero.Id)], 0) * DataManager.Base.BattleMap.Level.Needs:0.000}"));
                continue;
            }
            if (question.Split(' ') is ["strength", var raid, .. var raiders])
            {
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{TrialCampaign.Strength(DataManager.Base.BossRaid.Dictionary[int.Parse(raid)], Team(raiders)):0}"));
                continue;
            }
            var outcome = Answer(question.Split(' '));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{(outcome.HasWon == true ? "won" : "lost")} {outcome.Seconds:0.0}"));
        }
        return 0;
    }

    static TrialRound.Outcome Answer(string[] words) => words switch
    {
        ["campaign", var seed, var map, var level, var ahead, .. var team] => TrialCampaign.Fight(int.Parse(seed), DataManager.Base.BattleMap.Dictionary[int.Parse(map)].List[int.Parse(level)], Team(team), int.Parse(ahead)),
        ["raid", var seed, var map, var ahead, .. var team] => TrialCampaign.Raid(int.Parse(seed), DataManager.Base.BossRaid.Dictionary[int.Parse(map)], Team(team), int.Parse(ahead)),
        _ => throw new FormatException($"\"{string.Join(' ', words)}\" asks for no fight."),
    };

    static IEnumerable<List<int>> Lineups(int map, int level, TrialHero[] heroes)
    {
        var (save, picks) = (DataManager.Save, Assets.Get<SOBattleQuickDeploy>());
        Stand(map, level, heroes);
        var team = picks.GetFiveListHeroForNextFight();
        yield return team;
        foreach (var (place, sent) in save.BattleLocation.Location.Index()) sent.HeroId = place < team.Count ? team[place] : -1;
        if (BetterLineup.Find(picks, hasLost: true) is { } better) yield return better.Team;
    }

    /// <summary>The player has these heroes and stands before that fight.</summary>
    static void Stand(int map, int level, TrialHero[] heroes)
    {
        var save = DataManager.Save;
        foreach (var hero in save.HeroNormal.Dictionary.Values) hero.IsUnlocked = false;
        foreach (var place in save.BattleLocation.Location) place.HeroId = -1;
        foreach (var hero in heroes)
        {
            var known = save.HeroNormal.Dictionary[hero.Id];
            (known.IsUnlocked, known.Fragment, known.Level, known.Star) = (true, 0, hero.Level, hero.Star);
        }
        (save.BattleMap.Map, save.BattleMap.Level) = (map, level);
    }

    static TrialHero[] Team(string[] heroes) => [.. heroes.Select(hero => Array.ConvertAll(hero.Split(':'), int.Parse)).Select(hero => new TrialHero(hero[0], hero[1], hero[2], hero[3] / 100f))];
}
