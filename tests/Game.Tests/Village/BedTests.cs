/*
 * Checks that the levels and tiers of a home, and the watchtower, give what they promise. Beds are
 * the unlocked positions in a home's save, people the workers in the village's save, and the tests
 * expect both to grow. Upgrades are triggered straight on the building, without its sheet; one
 * test writes the save instead and restarts to see the beds made good.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Who pays for a bed gets it, and somebody who sleeps there.</summary>
[Collection("Game")]
public sealed class BedTests
{
    static int People => Village.Save.Worker.Dictionary.Count;

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Each_further_bed_comes_with_a_level_of_its_home(int map)
    {
        using var village = new Village(map: map);
        foreach (var home in SOConstruction.Instance!.Get(ConstructionType.Generator))
        {
            // Built before counting, so that whatever the building itself brings is not taken for
            // the gain of a level.
            if (home.Save.Lock) home.Build!.BuildSuccess();
            var (beds, people) = (BedsOf(home), People);
            foreach (var level in home.Entity.Machine[0])
            {
                // A finer house has as many.
                while (home.Save.WaitsForTier(0)) home.UpgradeTier!.UpgradeSuccess();
                // A finer tier alone must leave both counts as they were; only the level bought
                // next may raise them, by one each and only if it has room.
                Assert.Equal((beds, people), (BedsOf(home), People));
                home.UpgradeMachine!.Upgrade(0);
                if (level.HasRoom) (beds, people) = (beds + 1, people + 1);
                Assert.Equal((beds, people), (BedsOf(home), People));
            }
            Assert.True(home.Save.IsOpenAllPosition);
        }
    }

    [Fact]
    public void A_home_promises_a_bed_with_the_tier_that_opens_it_and_not_before()
    {
        using var village = new Village(map: 1);
        var home = SOConstruction.Instance!.Get(ConstructionType.Generator).First(static home => home.Entity.Machine[0].Exists(static level => level.HasRoom && level.Tier == 2));
        home.Build!.BuildSuccess();
        // Kept from before the upgrade, as OfNextTier speaks of the tier after the present one and
        // its words change with it.
        var early = GainWords.OfNextTier(home);
        home.UpgradeTier!.UpgradeSuccess();

        Assert.DoesNotContain("bed", early);
        Assert.Contains("bed", GainWords.OfNextTier(home));
    }

    [Fact]
    public void The_watchtower_quickens_everybody_as_soon_as_it_stands()
    {
        using var village = new Village(map: 2);
        var (tower, villager) = (SOConstruction.Instance!.GetOnly(ConstructionType.Tower)!, Assets.Get<SOWorker>().All[0]);
        var before = villager.Haste;

        tower.Build!.BuildSuccess();

        Assert.True(villager.Haste >= 1.1 * before);
    }

    /// <summary>When the village was left, another level brought this bed.</summary>
    [Fact]
    public void A_bed_that_was_paid_for_is_there_when_the_player_comes_back()
    {
        using var village = new Village();
        // The top tier and level are written past the upgrade methods, so no bed is opened on the
        // way; the restart has to make up for it from the save.
        var home = SOConstruction.Instance!.Get(ConstructionType.Generator)[0];
        (home.Save.Tier, home.Save.Machines[0]) = (home.Entity.Tier.Count, home.Entity.Machine[0].Count);
        home.Save.Dirty();
        Village.Save.Save();
        village.Run.Run(0.1);
        var people = People;

        village.Restart();

        Assert.All(Village.Save.Construction.Dictionary[home.Entity.Id].Positions, static bed => Assert.False(bed.Lock));
        Assert.Equal(people + 2, People);
    }

    static int BedsOf(BaseConstruction home) => home.Save.Positions.Count(static bed => !bed.Lock);
}
