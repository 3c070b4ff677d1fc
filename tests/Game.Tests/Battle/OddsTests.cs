using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class OddsTests
{
    const int LandLength = 20, Known = 9, LevelsForStar = 10;

    /// <summary>Random heroes are raised until they have these odds, and fight.</summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void What_is_said_before_a_fight_comes_true_in_every_land(int land)
    {
        const int fights = 10;
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var random = new Random(land);
        int Win(float odds) => Enumerable.Range(0, fights).Count(_ => Fight(random, land, odds));
        Assert.InRange(Win(0.88f), 0, fights / 2);
        const float between = (Odds.Hard + Odds.Good) / 2;
        Assert.InRange(Win(between) + Win(between), fights / 2, fights * 3 / 2);
        Assert.InRange(Win(Odds.Good + 0.05f), fights * 7 / 10, fights);
    }

    /// <summary>Each fifth fight is something to beat. Only the very first are for whoever has hardly anybody yet.</summary>
    [Fact]
    public void An_elite_and_a_boss_ask_for_more_than_the_fight_before_them()
    {
        using var folder = new TempFolder();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        var road = DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List).Skip(5).ToList();
        var asked = road.ConvertAll(static fight =>
        {
            (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level) = (fight.MapId, fight.Level);
            return Odds.Theirs;
        });
        Assert.Empty(road.Index().Where(fight => fight.Item.EnemyType != EnemyType.Normal && asked[fight.Index] <= asked[fight.Index - 1])
            .Select(fight => $"{fight.Item.MapId + 1}-{fight.Item.Level + 1}: {asked[fight.Index]:0} after {asked[fight.Index - 1]:0}"));
    }

    static bool Fight(Random random, int land, float odds)
    {
        var (save, picks) = (DataManager.Save, Assets.Get<SOBattleQuickDeploy>());
        (save.BattleMap.Map, save.BattleMap.Level) = (land, random.Next(land == 0 ? LandLength / 2 : 0, LandLength));
        // Whoever comes later has stronger skills.
        int[] heroes = [.. DataManager.Base.Hero.Data[RemoteEventType.None].Values.Where(hero => hero.MapUnlock <= Math.Clamp(land, 1, 2)).Select(static hero => hero.Id).Where(DataManager.Base.HeroBattle.Dictionary.ContainsKey)];
        random.Shuffle(heroes);
        foreach (var hero in save.HeroNormal.Dictionary.Values) hero.IsUnlocked = false;
        for (var level = 0; ; level++)
        {
            // Nobody rises that far without them.
            var star = level / LevelsForStar;
            foreach (var id in heroes.Take(Known))
            {
                var hero = save.HeroNormal.Dictionary[id];
                (hero.IsUnlocked, hero.Fragment, hero.Level, hero.Star) = (true, 0, level, star);
            }
            var team = picks.GetFiveListHeroForNextFight();
            if (Odds.Of(team, 0) < odds) continue;
            return TrialCampaign.Fight(random.Next(), DataManager.Base.BattleMap.Level, [.. team.Select(id => new TrialHero(id, level, star))]).HasWon == true;
        }
    }
}
