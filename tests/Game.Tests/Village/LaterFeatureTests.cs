/*
 * Checks what buildings, work places and rewards do with and without the heroes feature. One flag,
 * read once, decides the expected values, so the same tests hold on both sides of that change. A
 * test opens a village on map 1 or 2, works on it through global instances such as
 * DataManager.Save, and disposes it at the end. That shared state is why the class sits in the
 * "Game" collection, whose tests xUnit does not run side by side.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>From the second village on there are buildings and goods of features that are built later. Each test says what holds until then, and what after.</summary>
[Collection("Game")]
public class LaterFeatureTests
{
    static readonly bool HasHeroes = Features.IsBuilt(Feature.Heroes);

    /// <summary>
    /// Unlocks the building through its own build step, and skips that step when it is already
    /// open, so a caller gets an open building either way.
    /// </summary>
    static BaseConstruction Built(ConstructionType type)
    {
        var building = SOConstruction.Instance!.GetOnly(type)!;
        if (building.Save.Lock) building.Build!.BuildSuccess();
        return building;
    }

    [Fact]
    public void The_canteen_of_a_hero_has_a_menu()
    {
        using var village = new Village(map: 1);
        var canteen = (CanteenConstruction)Built(ConstructionType.Canteen);
        village.Run.Run(3);
        GameScene.Instance!.Show<UIUpgradeConstruction>(canteen);
        village.Run.Run(1);
        var panel = Scenes.Find<UIUpgradePanelCanteen>()!;
        Assert.Equal(HasHeroes, panel._menu.Active);
        Assert.False(LessonRoom.Seen(panel._uses).Overlaps(LessonRoom.Seen(Scenes.Find<UIPickWorkerUpgrade>()!.Object)), "The cooks' names need the board beside its words.");
        village.Run.Tap("Menu");
        Assert.True(GameScene.Instance!.IsShow<UIFoodMenu>());
    }

    /// <summary>In the third village some places ask for a hero of a certain level.</summary>
    [Fact]
    public void No_place_to_work_waits_for_a_level_that_nobody_can_reach()
    {
        using var village = new Village(map: 2);
        // The pattern matches a list whose last entry is above zero; null and empty lists fail it.
        // That is why the next line may ask for index Length - 1.
        var demanding = SOConstruction.Instance!.All.First(building => building.Entity.WorkerSlotRequire is [.., > 0]);
        Assert.Equal(HasHeroes, demanding.LevelMissing(demanding.Entity.WorkerSlotRequire!.Length - 1) is not null);
    }

    [Fact]
    public void Rewards_are_shown_when_there_is_a_use_for_them_and_given_in_any_case()
    {
        using var village = new Village(map: 1);
        var stranger = DataManager.Save.HeroNormal.Dictionary.Values.First(hero => hero.Fragment < 0 && hero.Entity.Craft == 0);
        LootData[] reward = [new("Material;Gem;5"), new("Material;YellowStar;50"), new($"HeroFragment;{stranger.Id};3")];
        Assert.Equal(HasHeroes ? 3 : 2, reward.AfterCheckShow().Count);

        SOLootSaveFactory.Instance!.Loot(reward, Location.Reward, "Test", isDirty: false);
        Assert.Equal(50, DataManager.Save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value);
        Assert.True(stranger.IsCollected);
        // The same array is filtered again, yet without heroes the count drops from 2 to 1: the
        // filter depends on what the loot changed in the save, not on the reward alone.
        Assert.Equal(HasHeroes ? 3 : 1, reward.AfterCheckShow().Count);
    }
}
