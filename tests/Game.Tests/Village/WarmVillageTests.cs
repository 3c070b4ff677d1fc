namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class WarmVillageTests
{
    /// <summary>How many people share which fire and kitchen as the first map goes on; after four days slow troubles show.</summary>
    [Theory]
    [InlineData(14, 3, 39)]
    [InlineData(22, 6, 69)]
    [InlineData(25, 6, 69)] // the counter can't serve them all in one meal
    [InlineData(22, 6, 69, 3)]
    public void A_village_that_is_fed_and_warm_loses_nobody(int villagers, int fire, int kitchen, int map = 0)
    {
        using var village = new LivingVillage(villagers, map);
        DataManager.Save.Tutorial.Complete.Add(Lesson.CarryHim);
        Raise(LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen), kitchen);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.Save.Tier = fire;
        furnace.SetState(FurnaceType.Normal);
        SettledVillage.Staff();
        var felled = new List<string>();
        Assets.Get<Event<WorkerActor>>("evtExhaustedInitWorker").AddListener(worker => felled.Add($"{worker.Save.Id} by {worker.Save.ExhaustedProcess.Type}"));
        var hungriest = 1.0;
        for (var hour = 0; hour < 4 * 24; hour++)
        {
            village.Run.Run(30, 0.05);
            hungriest = Math.Min(hungriest, DataManager.Save.Worker.Alive.Min(worker => worker.GetStat(StatType.Hungry)));
        }
        Assert.Empty(felled);
        Assert.Equal(villagers, DataManager.Save.Worker.Alive.Count);
        // Who is hungry enough to show it gets hungrier every day, and collapses in the end.
        Assert.True(hungriest > DataManager.Base.Stat.Entities[StatType.Hungry].Bar, $"somebody was down to {hungriest:0.00}");
    }

    static void Raise(CanteenConstruction canteen, int levels)
    {
        for (var level = 0; level < levels; level++)
        {
            canteen.Save.UpgradeMachine(0);
            canteen.Data.UpgradeMachine(0, level);
            canteen.Bonus(canteen.Data.GetMachineEntity(0, level).Bonus);
        }
    }
}
