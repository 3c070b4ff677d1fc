/*
 * Feeds the texts stored in the listed table columns to the class that parses each of them. The
 * test walks Readers, splits each list into Table.Column names, gets the cells from Texts and
 * hands every distinct text to the reader of its list. A reader objects by throwing, either from
 * the parsing constructor or from an assertion on what was parsed. The faults are gathered, so
 * that one run shows many bad cells instead of the first alone.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Many cells hold a small text of their own: a reward, a goal, a stat. Each must mean something to its record.</summary>
public class TableTextTests
{
    /// <summary>
    /// The key is the check and the value names the columns it applies to, parted by spaces or line
    /// breaks. A new column goes into the list whose reader can parse it, spelled exactly as in the
    /// tables. Readers that drop their result with "_ =" ask only that the constructor does not
    /// throw, while the others also look at what came out of it.
    /// </summary>
    static readonly Dictionary<Action<string>, string> Readers = new()
    {
        [text => Loot(new LootData(text, 0))] = """
            Map.StartMaterial Map.StartRewards Mission.Reward SideQuestMission.Reward MissionMilestone.Reward MachineConstruction.LootRequire MachineConstruction.Bonus
            TierConstruction.Bonus ChestConfig.GuaranteedRewards ChestAutomateHeroConfig.Reward StrangerRewardConfig.Reward BazaarShopItem.Reward SpecialEventPackages.Reward
            Package.Reward Package.RewardTier PickOnePackage.Reward GemPack.Amount RewardSlotMachine.Combination RewardSlotMachine.Reward LeaderboardMilestone.Rewards
            LeaderboardMilestone.RewardPuzzles UpgradeSkillUniverse.Cost EvolveTierConstruction.OpenConsume PuzzleCollect.Reward PuzzleCollect.RewardRoyal PuzzleMilestone.Reward
            PuzzleMilestone.RewardRoyal PuzzleExchange.Reward BattleMap.Reward BattlePassTask.Reward BattlePassRewardExtraLevel.Reward DailyReward.Reward DailyRewardMilestone.Reward
            DailyRewardRussia.Reward RacingGift.Reward RacingGift.Puzzle RacingGift.SevenDay GoldenBoostNew.Reward AdventureReward.Reward ArenaRank.RewardSeason ArenaRankDaily.RewardSeason
            ArenaRewardWinLose.RewardWin ArenaRewardWinLose.RewardLose CityRaceLeaderBoardReward.Reward CityRaceLeaderBoardReward.RewardPuzzle CityRaceMilestone.Reward
            CityRaceMilestone.RewardPuzzle SoarNewHeightMilestone.Reward MoonPriestessWish.Reward SevenDayMission.Reward SevenDayMilestone.Reward SevenDayArenaReward.Reward
            WeeklyMission.Reward WeeklyMilestone.Reward WeeklyArenaReward.Reward AchievementsSkin.Collect AchievementsSkin.Reward AchievementsHero.Reward GearBox.GuaranteedRewards
            GearUpgradeTier.Cost BossRaidReward.Rewards ShopArenaDaily.Loot ShopArenaExclusive.Loot AutomateAdsElixir.Reward RewardGarden.Reward
            """,
        [text => Loot(new PossibleLootData(text, 0).Data)] = "ChestConfig.PossibleRewards GearBox.PossibleRewards",
        [text => Loot(new PriorityLootData(text, 0).Data)] = """
            CurrencyMilestone.Reward CurrencyMilestone.RewardPuzzle CurrencyMilestone.RewardPremium CurrencyMilestone.RewardPremiumPuzzle
            BattlePassReward.RewardNormal BattlePassReward.RewardPremium BattlePassReward.RewardSeniority
            """,
        [text => Assert.NotEqual(RequireType.None, new RequireData(text, 0).Type)] = """
            Mission.Mission SideQuestMission.Mission ChestConfig.Requirements Package.Require Package.GiftCodeRequire BattlePassTask.Mission PuzzleBox.Require GearBox.Require
            GoldenBoostNew.RequireReward SevenDayMission.Mission WeeklyMission.Mission UpgradeSlotMachine.Build MoonPriestessSlot.RequireConstruction ConstructionAutomate.GachaCondition
            HeroGachaAutomate.GachaCondition AutomateAdsElixirCondition.Condition
            """,
        [text => _ = new MaterialData(text, 0)] = """
            Construction.Product BuildConstruction.MaterialRequire TierConstruction.MaterialRequire Material.Source FurnaceSupply.Material HeroLevelUpConsumption.MaterialRequirement
            HeroStarUpConsumption.MaterialRequirement BuildMarket.Consume BuildMarket.Cost UpgradeMarket.Consume BuyerMarket.Consume ProductBonusConstruction.Product
            CurrencyMilestone.MaterialRequire BazaarShopItem.Price UpgradeSlotMachine.Require UpgradeSlotMachine.Product MoonPriestessGhost.Consume ConstructionAutomate.RequireMaterial
            """,
        [text => _ = new StatData(text, 0)] = """
            Construction.Stat MachineConstruction.Reward Map.StatWorker Hero.Skill Hero.PassiveSkill HeroLevelUpConsumption.Bonus HeroStarUpBonus.Bonus SkinHero.BonusProduct
            BuffGear.BonusProduct SlotMachine.MultipleReward
            """,
        [text => Assert.NotEqual("", new StatBattleData(text, 0).StatType)] = """
            HeroBattle.BaseStat HeroBattleUpgrade.StatUpgrade HeroBattleStarUp.StatUpgrade EnemyBattle.BaseStat EnemyBattleUpgrade.StatUpgrade EnemyBattleStarUp.StatUpgrade
            TroopBattle.BaseStat TroopBattle.EpicBaseStat TroopBattleUpgrade.StatUpgrade TroopBattleUpgrade.EpicUpgradeStats TroopBattleStarUp.StatUpgrade TroopEnemyBattle.BaseStat
            TroopEnemyBattleUpgrade.StatUpgrade FactionBuff.BonusStatsHero Skill.SkillStats SkillUpgrade.SkillUpgradeStats SkinHero.BonusBattle BuffGear.BonusBattle GearTierStat.BaseStat
            AdventureBuff.BuffParams BossRaidBuff.BuffParams
            """,
        [text => _ = new UpgradeConstructionData(text, 0)] = "BuildConstruction.BuildRequire TierConstruction.BuildRequire",
        [text => _ = new ConstructionFragmentData(text, 0)] = "TierConstruction.ConstructionFragmentRequire",
        [text => _ = new SkillUniverseData(text, 0)] = "SkillUniverse.Skill",
        [text => _ = new SkinRequireData(text, 0)] = "SkinVillager.Require SkinHero.Require",
        [text => _ = new SkinEventData(text, 0)] = "SkinEvent.SkinsHero",
        [text => _ = new MoonPriestessSlotData(text, 0)] = "MoonPriestessSlot.BaseProduction",
    };

    /// <summary>
    /// Shared by the plain, the possible and the priority rewards: the latter two wrap a LootData,
    /// which their readers unwrap with Data before calling this.
    /// </summary>
    static void Loot(LootData loot)
    {
        // A text can pass the constructor and still leave no Data, so this goes before the checks
        // that look into it.
        Assert.NotNull(loot.Data);
        // A reward that ends up as CommonLootData counts as a fault although it was parsed, and
        // the message names its type.
        Assert.False(loot.Data is CommonLootData, $"nobody grants {loot.Type}");
        // An amount of 0 or less is a fault, as in "Material;Wood;0". Only rewards that carry a
        // StatData are excused from this.
        Assert.True(loot.Value > 0 || loot.Data is StatData, "nothing is given");
    }

    /// <summary>
    /// One fact goes through all lists, so a bad cell does not keep the later ones from being read.
    /// </summary>
    [Fact]
    public void Every_text_in_the_tables_can_be_read()
    {
        // Filled by the catch below and judged once, after the last column.
        var faults = new List<string>();
        foreach (var (read, places) in Readers)
            foreach (var place in places.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries))
                foreach (var text in Texts(place.Split('.')).Distinct())
                {
                    // Failed assertions are exceptions too, so they land in the same list as
                    // parsing errors. Texts is called in the loop header, outside this block: a
                    // misspelled table or column stops the test at once and is not listed as a bad
                    // text.
                    try
                    {
                        read(text);
                    }
                    catch (Exception error)
                    {
                        // Assertion messages often run over several lines. Keeping the first one
                        // leaves a single line for each fault, made of the column, the text and
                        // the reason.
                        faults.Add($"{place} \"{text}\": {error.Message.Split('\n')[0]}");
                    }
                }
        // A single fault is enough to fail, but the message lists the first 60 at most, so more
        // may show up once those are mended.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Take(60)));
    }

    /// <summary>
    /// Expects exactly the two parts of a split place, the table name and then the column name:
    /// "Map.StartRewards" arrives as "Map" and "StartRewards".
    /// </summary>
    static IEnumerable<string> Texts(string[] place)
    {
        // Single throws when no table or more than one has the name, so a renamed table cannot
        // drop out of the test unnoticed.
        var table = TableDatabase.Loaded(TableDatabase.Tables.Single(table => table.Name == place[0]));
        // A text column gives one text for each row, and a list column gives all entries of all
        // its rows in one sequence. Cells are looked up by the row's own RowIndex. Empty texts are
        // skipped, since a blank cell makes no promise that a reader could check. A column of
        // another type throws, which shows that it does not belong in Readers.
        return table.Columns.Single(column => column.Name == place[1]) switch
        {
            TableColumn<string> texts => table.Rows.Select(row => texts[row.RowIndex]).Where(text => text != ""),
            TableColumn<string[]> lists => table.Rows.SelectMany(row => lists[row.RowIndex]).Where(text => text != ""),
            var column => throw new InvalidOperationException($"{column.Name} holds no texts"),
        };
    }
}
