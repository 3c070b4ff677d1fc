/*
 * Fills a village with workers of given hunger and checks which single status the food asset
 * reports and whether it warns.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class NeedsTests
{
    /// <summary>
    /// The last case holds a worker at 0.2, which alone reads as hungry, and one at 0.05. The
    /// fainted one must win, and the count of 1 shows that the two are not added up.
    /// </summary>
    [Theory]
    [InlineData("1 1 1", "All Good", false)]
    [InlineData("0.9 0.6 0.4", "Lack Meals", true)]
    [InlineData("1 1 1 1 0.2", "Hungry Villagers x", true)]
    [InlineData("1 1 0.2 0.05", "Fainted Villagers x", true)]
    public void The_worst_is_told_first(string hunger, string text, bool warns)
    {
        using var village = new Village();
        var workers = DataManager.Save.Worker;
        workers.Clear();
        foreach (var value in hunger.Split(' '))
        {
            // The id is the number of workers so far, which keeps the ids apart.
            var worker = new WorkerSave { Id = workers.Dictionary.Count, Skin = 0 };
            workers.Add(worker);
            worker.SetStat(StatType.Hungry, Read.Double(value));
        }
        var food = Assets.Get<SOSatisfactionWorkerFoods>();
        food.Init();
        food.GetStatus(out var status);
        Assert.EndsWith(Localisation.Get(text, 1), status);
        Assert.Equal(warns, food.CheckWarning());
    }
}
