/*
 * Holds the tables behind leaderboards, races, missions, wheels, skills and the moon shrine
 * against what the game expects of them. Check runs these groups of rules one after another. A
 * rule given to Rows.Each answers null when the row is in order, and otherwise says what is wrong
 * with it. Many rules look from the row into Base, so the data must be loaded before Check is
 * called.
 */
namespace Brindlemoor.Game;

/// <summary>What contests and side villages rely on.</summary>
static class ContestRules
{
    // The largest board, less the player.
    const int MostRivals = 149;

    static DatabaseManager Base => DataManager.Base;

    public static void Check()
    {
        CheckBoards();
        CheckRaces();
        CheckMissions();
        CheckWheels();
        CheckSkills();
        CheckMoonShrine();
    }

    static void CheckBoards()
    {
        Rows.Unique((DB_RandomName row) => row.RandomName);
        // 149 rivals and the player make 150 places. The rule above wants unique names, so that no
        // two rivals need share one.
        Rows.Whole<DB_RandomName>(Base.RandomName.Name.Count >= MostRivals, $"the largest board needs {MostRivals} names");
        Rows.Begins((DB_LeaderboardMilestone row) => row.MapId, row => row.Position, 0);
        Rows.Rising((DB_LeaderboardMilestone row) => row.MapId, row => row.Position);
        Rows.Rising((DB_CurrencyMilestone row) => row.MapId, row => new MaterialData(row.MaterialRequire).Value);
        Rows.Each((DB_CurrencyMilestone row) => new MaterialData(row.MaterialRequire).Value > 0 ? null : "who has nothing has no place on the board");
        // All four texts are tested, the premium ones too; an empty text has no "!" and is a
        // fault.
        Rows.Each((DB_CurrencyMilestone row) => new[] { row.Reward, row.RewardPuzzle, row.RewardPremium, row.RewardPremiumPuzzle }.All(text => text.Contains('!'))
            ? null : "each reward has its place in front: \"5!\"");
        Rows.Each((DB_LeaderBoardBot row) => row.Count.X <= row.Count.Y && row.Delay.X <= row.Delay.Y && row.Milestone.X <= row.Milestone.Y ? null : "the lower end stands first");
    }

    static void CheckRaces()
    {
        // A pool's position is its key in Bot, and a missing key counts as 0 rivals. With 3 rivals
        // under key 0 alone, a Pool of 3, 0 passes and 3, 1 fails.
        Rows.Each((DB_RacingConfig row) => row.Pool.Index()
            .All(pool => pool.Item <= (Base.Map.Dictionary[row.MapId].Racing!.Bot.GetValueOrDefault(pool.Index)?.Count ?? 0)) ? null : "there are not so many rivals");
        // The two may be different rows, but both must belong to this row's map; a map that lacks
        // one is at fault in each of its rows.
        Rows.Each((DB_RacingConfig row) => ConfigsOf(row.MapId).Any(config => config.Top == 0) && ConfigsOf(row.MapId).Any(config => config.MagicOrb == 0)
            ? null : "one race asks for no rank and one for no orbs");
        Rows.Each((DB_SoarNewHeightTask row) => row.Mission.All(text => text.StartsWith("SpendGem;SoarToTheNewHeight", StringComparison.Ordinal)
            || text.StartsWith("CompleteTaskUniverse", StringComparison.Ordinal)) ? null : "other deeds pay the race through the village");
        // The reverse of the rule above: deeds that pay the climb are forbidden here, which keeps
        // the two contests apart. The answers are swapped too, with the fault first and null last.
        Rows.Each((DB_CityRaceConfig row) => row.Mission.Any(text => text.Contains("SoarToTheNewHeight")
            || text.StartsWith("CompleteTaskUniverse", StringComparison.Ordinal)) ? "these deeds pay the climb" : null);
        Rows.Each((DB_CityRaceConfig row) => Read.Member<CityRaceEventType>(row.Race) is var race && Base.CityRaceTable.Map.ContainsKey(race)
            && Base.CityRaceTable.LeaderBoardReward.ContainsKey(race) && Base.CityRaceTable.RewardMilestone.ContainsKey(race)
            ? null
            : "the race needs rivals, places and milestones");
        // With a RemainTime of 24, a ScoreEnd of 24 just passes and 23 fails, whether or not the
        // division keeps fractions.
        Rows.Each((DB_CityRaceBot row) => row.ScoreEnd / Base.CityRaceTable.Config[Read.Member<CityRaceEventType>(row.EventType)].RemainTime >= 1 ? null : "a rival gains at least a point an hour");
        Rows.Each((DB_CityRaceBot row) => row.Rate > 0 ? null : "it would never run");
        Rows.Rising((DB_CityRaceMilestone row) => row.EventType, row => row.Milestone);
        Rows.Rising((DB_SoarNewHeightMilestone row) => row.MapId, row => row.Milestone);
    }

    static void CheckMissions()
    {
        Rows.Gapless<DB_WeeklyMission>(Rows.All, row => row.Pool);
        Rows.Each((DB_WeeklyMission row) => row.Reward.Any(text => text.StartsWith("Material;WeeklyPoint;", StringComparison.Ordinal)) ? null : "it brings no points");
        Rows.Rising<DB_WeeklyMilestone>(Rows.All, row => row.Milestone);
        Rows.Gapless<DB_SevenDayMission>(Rows.All, row => row.Pool);
        Rows.Each((DB_SevenDayMission row) => row.Pool <= 6 ? null : "days count from 0 to 6");
        // The list pattern accepts exactly one reward; two fail even when both are points.
        Rows.Each((DB_SevenDayMission row) => row.Reward is [var only] && only.StartsWith("Material;SevenDay;", StringComparison.Ordinal) ? null : "it brings points and nothing else");
        Rows.Rising<DB_SevenDayMilestone>(Rows.All, row => row.Milestone);
    }

    static void CheckWheels()
    {
        // Stakes and rewards belong together by position, so the lists must be equally long:
        // stakes of 1, 3, 10 need three rewards.
        Rows.Each((DB_SlotMachine row) => row.Multiple is [1, ..] && row.Multiple.Length == row.MultipleReward.Length ? null : "stakes begin with 1, and each has its reward");
        Rows.Each((DB_SlotMachine row) => Base.Map.Dictionary[row.MapId].SlotMachine is not SlotMachineForgeEntity || row.Multiple.Max() <= 3 ? null : "at most three lights run around this ring");
        Rows.Each((DB_UpgradeSlotMachine row) => row.Product != "" ? null : "a wheel makes something at every tier");
        // Only a forge wheel is held to this. Star 0 sets the measure: if it has 14 rewards, the
        // other stars need 14 as well, and 12 there would fail.
        Rows.Each((DB_RewardSlotMachine row) => Base.Map.Dictionary[row.MapId].SlotMachine is not SlotMachineForgeEntity wheel || PoolOf(row).Reward.Count >= 12
            && PoolOf(row).Reward.Count == wheel.Pool[0].Reward.Count ? null : "the ring of lights has the same twelve places or more at every star");
        Rows.Gapless((DB_RewardSlotMachine row) => row.MapId, row => row.Star);
        Rows.Gapless((DB_UpgradeSlotMachine row) => row.MapId, row => row.Star);
        // Players read the odds as percent.
        Rows.Each((DB_RewardSlotMachine row) => Math.Abs(PoolOf(row).Reward.Sum(reward => reward.Ratio) - 100) < 0.01 ? null : $"the odds of star {row.Star} don't make 100");
        // A reward counts only if it can be drawn, with odds above 0, and is still valid when 0
        // certificates are left.
        Rows.Each((DB_RewardSlotMachine row) => PoolOf(row).Reward.Exists(reward => reward.Ratio > 0 && SlotMachineForgeEntity.IsValidReward(reward, 0))
            ? null : "nothing could come once the certificates are gone");
        Rows.Each((DB_GuaranteeSlotMachine row) => Base.Map.Dictionary[row.MapId].SlotMachine!.Pool.TrueForAll(pool => row.ItemId < pool.Reward.Count) ? null : "not every star has such an outcome");
    }

    static void CheckSkills()
    {
        Rows.Counted((DB_SkillUniverse row) => row.MapId, row => row.SkillId);
        Rows.Gapless((DB_UpgradeSkillUniverse row) => (row.MapId, row.SkillId), row => row.Pool);
        // An extra roll must have exactly one upgrade: two chances of 0.5 multiplied would give
        // 0.25, less than either. Other skills may have more.
        Rows.Each((DB_SkillUniverse row) => new SkillUniverseData(row.Skill).Type != SkillUniverseType.ExtraRoll
            || Base.Map.Dictionary[row.MapId].SkillUniverse[row.SkillId].Upgrade.Count == 1 ? null : "two chances multiplied would shrink");
        Rows.Each((DB_SkillUniverse row) => Base.Map.Dictionary[row.MapId].SkillUniverse[row.SkillId].Upgrade.Count > 0 ? null : "it has no levels in UpgradeSkillUniverse");
    }

    static void CheckMoonShrine()
    {
        // Groups, wishes and slots are named by position from 0: with 4 groups, 3 is the last that
        // passes.
        Rows.Each((DB_MoonPriestessWishGroup row) => Shrine(row.MapId) is var shrine && row.DropGroupId.All(group => group < shrine.WishDropGroup.Count) ? null : "there is no such group");
        Rows.Each((DB_MoonPriestessWishGroup row) => row.DropGroupId.Length == row.Chance.Length ? null : "each group needs a chance");
        Rows.Each((DB_MoonPriestessWishDropGroup row) => row.GroupWish.All(wish => wish < Shrine(row.MapId).Wish.Count) ? null : "there is no such wish");
        Rows.Each((DB_MoonPriestessWishDropGroup row) => row.GroupWish.Length == row.ChanceWish.Length ? null : "each wish needs a chance");
        Rows.Each((DB_MoonPriestessWish row) => row.RequireCrystal.All(slot => slot < Shrine(row.MapId).Slot.Count) ? null : "there is no such slot");
        // Both lists may be longer than NumberCrystal but not shorter: where 2 crystals are asked
        // for, 3 to choose from and 2 times are enough.
        Rows.Each((DB_MoonPriestessWish row) => row.RequireCrystal.Length >= row.NumberCrystal && row.TimeProduct.Length >= row.NumberCrystal ? null : "there are not so many crystals to choose from");
        // The requirement must hold a number at all, and that number must be a building on the
        // row's own map.
        Rows.Each((DB_MoonPriestessSlot row) => new RequireData(row.RequireConstruction).Data is int building
            && Base.Map.Dictionary[row.MapId].Construction.ContainsKey(building) ? null : "it opens with a building of the map");
    }

    /// <summary>
    /// Callers may pass only maps that have a shrine; the exclamation mark checks nothing while the
    /// game runs.
    /// </summary>
    static MoonPriestessEntity Shrine(int map) => Base.Map.Dictionary[map].MoonPriestess!;
    static PoolSlotMachineEntity PoolOf(DB_RewardSlotMachine row) => Base.Map.Dictionary[row.MapId].SlotMachine!.Pool[row.Star];
    static IEnumerable<DB_RacingConfig> ConfigsOf(int map) => DB_RacingConfig.FindEntities(config => config.MapId == map);
}
