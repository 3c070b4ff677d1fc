using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class OddsTests
{
    const int LandLength = 20, Known = 9;

    /// <summary>Random heroes are raised until they have these odds, and fight.</summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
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

    static bool Fight(Random random, int land, float odds)
    {
        var (save, picks) = (DataManager.Save, Assets.Get<SOBattleQuickDeploy>());
        (save.BattleMap.Map, save.BattleMap.Level) = (land, random.Next(land == 0 ? LandLength / 2 : 0, LandLength));
        int[] heroes = [.. DataManager.Base.HeroBattle.Dictionary.Keys];
        random.Shuffle(heroes);
        foreach (var hero in save.HeroNormal.Dictionary.Values) hero.IsUnlocked = false;
        var star = random.Next(3);
        for (var level = 0; ; level++)
        {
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
