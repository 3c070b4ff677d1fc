/*
 * Reads what the game promises for a tier, carries the tier out with UpgradeSuccess, which skips
 * price and waiting, and compares the promise with what the building then does. The words must be
 * read first, since they describe the step ahead and change with it. Each case runs in its own
 * LivingVillage on the second map.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What a window promises before a purchase is what the player has after it.</summary>
[Collection("Game")]
public sealed class PromiseTests : IDisposable
{
    const int Haymoor = 1;

    readonly LivingVillage _village = new(12, Haymoor);

    public void Dispose() => _village.Dispose();

    static BaseConstruction At(ConstructionType type) => LivingVillage.Buildings.All.First(building => building.Entity.Type == type);

    /// <summary>
    /// Level is the level to reach and not a number of steps, so a machine that is already there
    /// stays as it is.
    /// </summary>
    static void Learn(BaseConstruction building, int machine, int level)
    {
        while (building.Save.Machines[machine] < level) building.UpgradeMachine!.Upgrade(machine);
    }

    /// <summary>How much is made at a time, and how long that takes.</summary>
    static double Worth(BaseConstruction building, bool isTime) => isTime ? building.Data.GetStat(StatType.TimeWork) : building.Data.GetProduct(1)!.Value;

    /// <summary>
    /// Takes the number before the percent sign: "+12% faster" gives 12.
    /// </summary>
    static double PercentIn(string words) => double.Parse(words.TrimStart('+').Split('%')[0], System.Globalization.CultureInfo.InvariantCulture);

    [Theory]
    [InlineData(ConstructionType.WoodCutter, 2)]
    [InlineData(ConstructionType.WoodCutter, 10)]
    [InlineData(ConstructionType.Hospital, 3)]
    [InlineData(ConstructionType.Hospital, 12)]
    public void A_tier_promises_the_same_before_and_after_the_levels_that_it_asks_for(ConstructionType type, int from)
    {
        var building = At(type);
        Learn(building, 0, from);
        var (tier, isTime) = (building.Entity.Tier[0], type == ConstructionType.Hospital);
        var gain = (StatData)tier.Bonus!.Data!;
        // Told from the lower level, but for the level that the tier asks for. It must match what
        // is told once that level is reached.
        var told = GainWords.From(building, gain, tier.Level);

        Learn(building, 0, tier.Level);
        Assert.Equal(PercentIn(told), PercentIn(GainWords.Of(building, gain)), 0.5);
        var before = Worth(building, isTime);
        building.UpgradeTier!.UpgradeSuccess();

        // A hospital's gain is a shorter time, so the sign is dropped: from 20 to 18 is 10%. The
        // tolerance covers the rounding in the words.
        Assert.Equal(100 * Math.Abs(Worth(building, isTime) / before - 1), PercentIn(told), 0.6);
    }

    [Theory, InlineData(FurnaceType.Normal), InlineData(FurnaceType.Boost)]
    public void A_furnace_burns_what_its_next_tier_was_said_to(FurnaceType fire)
    {
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        // The fire is set before the panel is filled, as the promise depends on how it burns.
        furnace.SetState(fire);
        // The panel is made from its template alone, without opening a window.
        var panel = Pool.Shared.Spawn(Templates.Find("UI/UpgradeTier/Furnace")!).GetInChildren<UIUpgradeTierFurnaceReward>()!;
        panel.Set(furnace);
        var told = panel.txtAfSupply.Text;

        furnace.UpgradeTier!.UpgradeSuccess();

        Assert.Equal($"{furnace.BurntInAMinute(fire).Value.Show()}/m", told);
    }

    /// <summary>Somebody may look elsewhere while it is built, and only later at the village.</summary>
    [Fact]
    public void A_new_fire_is_called_out_with_the_warmth_that_was_promised_and_stays_in_sight()
    {
        var furnace = At(ConstructionType.Furnace);
        while (furnace.Save.Tier < furnace.Entity.Tier.Count - 1) furnace.UpgradeTier!.UpgradeSuccess();
        var promised = Warmth.ShowTier(furnace.Save);
        // Moves the view away from the furnace, so it has to come back for the last check to hold.
        Scenes.Find<DragCamera>()!.Place(new Vector3(3, -9, 0));
        furnace.UpgradeTier!.UpgradeSuccess();
        _village.Run.RunUntil(IsCalledOut, 10);
        _village.Run.Run(10);
        Assert.False(IsCalledOut());
        var (seen, fire) = (Camera.Main!.VisibleArea, furnace.Extent);
        Assert.True(seen.Contains(fire.Min) && seen.Contains(fire.Max), $"{fire} in {seen}");

        // Looks for a label that begins with the promised warmth and says more. One that shows
        // only the warmth doesn't count as calling it out.
        bool IsCalledOut() => Scenes.FindAll<Label>().Any(label => label.Object.IsActive && label.Text.StartsWith(promised, StringComparison.Ordinal) && label.Text != promised);
    }
}
