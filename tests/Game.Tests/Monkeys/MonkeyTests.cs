/*
 * Lets Monkey loose on the village with fixed seeds, first on new villages and then on a prepared
 * save that is further on. The tests assert nothing themselves, because Monkey throws with its
 * seed and last steps as soon as a check fails.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever the player does, and whenever.</summary>
[Collection("Game")]
public class MonkeyTests
{
    const int CheapMachines = 102;

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void No_hand_however_wild_breaks_the_village(int seed)
    {
        using var monkey = new Monkey(seed);
        monkey.Play(bouts: 2, taps: 120, minutes: 2);
    }

    /// <summary>A friend in the garden makes machines cheaper.</summary>
    [Fact]
    public void Nor_where_there_are_fights_raids_and_a_shop()
    {
        using var folder = new TempFolder();
        // This run only prepares the save. It ends before the monkey starts, which plays on its
        // own copy of the folder.
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            var save = DataManager.Save;
            // If the appended hero is already among the first eight, he merely gets the same
            // values twice.
            foreach (var hero in save.HeroNormal.Dictionary.Values.Take(8).Append(save.HeroNormal.Dictionary[CheapMachines]))
                (hero.IsUnlocked, hero.IsCollected, hero.Level, hero.Fragment) = (true, true, 5, 0);
            save.Tutorial.Complete.AddRange([Lesson.HeroesOpen, Lesson.ColdLetter, Lesson.BattleButton, Lesson.FirstBattle, Lesson.BailiffsHat, Lesson.RaidStart]);
            save.UnlockFeature.Unlock(FeatureUnlockType.BossRaid);
            (save.BattleMap.Map, save.BattleMap.Level) = (2, 0);
            save.MapNormal.ChangeMap(2);
            save.ConstructionNormal.ChangeMap(0, 2);
            save.Save();
        }
        using var monkey = new Monkey(5, folder.Path);
        monkey.Play(bouts: 2, taps: 120, minutes: 1);
        monkey.Suffer(cuts: 5);
    }
}
