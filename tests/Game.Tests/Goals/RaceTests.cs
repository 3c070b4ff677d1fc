/*
 * Checks when a deed scores in the city race: not before a race starts, not while the arena has no
 * user for the player, and by the table's points once it has one. Spend takes goods out of the
 * material save, Post sends the mission event directly, and Gives compares the score before and
 * after either of them.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What the player does brings points in the race through the city.</summary>
[Collection("Game")]
public class RaceTests
{
    [Fact]
    public void Deeds_bring_points_in_a_race_that_is_on_and_nothing_without_one()
    {
        using var village = new Village(map: 1);
        var save = DataManager.Save;
        Spend(MaterialType.Gem, 10);
        Assert.Null(save.CityRaceArena.Player);

        save.CityRace.StartRemain(CityRaceEventType.Piggy);
        Spend(MaterialType.Gem, 10);
        Assert.Null(save.CityRaceArena.Player);
        save.CityRaceArena.Users.Add(new CityRaceArenaUserData { Name = "You" });
        var deeds = DataManager.Base.CityRaceTable;
        Gives(30 * Points(MissionStackType.SpendGem), () => Spend(MaterialType.Gem, 30));
        Gives(0, () => Spend(MaterialType.Wood, 30));
        Gives(Points(MissionStackType.SkipTime) * DataManager.Live.Config.MissionStack_MultiplierTimeTicket, () => Post(MissionStackType.SkipTime));
        // A kind without a row in the table is worth 0 points, so posting it must leave the score
        // as it was. The two kinds left out were checked above.
        foreach (var kind in Enum.GetValues<MissionStackType>())
            if (kind is not (MissionStackType.SpendGem or MissionStackType.SkipTime)) Gives(Points(kind), () => Post(kind));

        int Points(MissionStackType kind) => deeds.GetMissionStackData(kind)?.GetPointValue() ?? 0;
        void Post(MissionStackType kind) => this.PostEvent(EventID.StackMission, new MissionStackEventData(kind, 1));

        void Gives(double points, Action deed)
        {
            var before = save.CityRaceArena.Player!.Score;
            deed();
            Assert.Equal(before + points, save.CityRaceArena.Player.Score);
        }

        static void Spend(MaterialType good, double amount)
        {
            var price = new MaterialData { Type = good, Value = amount };
            // The balance is first set to the price itself, so the purchase can be paid whatever
            // the village owned.
            price.Save.Value = amount;
            price.Saves.Subtract(price);
        }
    }
}
