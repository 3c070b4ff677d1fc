/*
 * Checks the tables behind offers, chests, seasons, daily rewards, puzzles and the mine. Check
 * runs one group of rules after the other and ends with the schedules. The rules go through Rows;
 * one for single rows returns null if the row is good, or else the text of its fault. Many hold a
 * row against the entities in DataManager.Base, so these must be loaded before. The groups share
 * no other state.
 */
namespace Brindlemoor.Game;

/// <summary>What offers, chests, seasons and puzzles rely on.</summary>
static class ShopRules
{
    // Nothing else ever opens an offer.
    static readonly RequireType[] Openers =
    [
        RequireType.None, RequireType.Start, RequireType.CompleteTutorial, RequireType.BuildConstructionDone, RequireType.MilestoneEvent,
        RequireType.UpgradeAnyConstructionInList, RequireType.UpgradeDoneAnyConstructionInList, RequireType.UpgradeConstructionDone,
        RequireType.UpgradeConstructionDoneAfterHideView, RequireType.UpgradeConstructionDoneAndBuyPackage, RequireType.UpgradeMachineConstruction,
        RequireType.UpgradeMachineConstructionAndBuyPackage, RequireType.WhenListener, RequireType.PuzzlePart, RequireType.AddOrRemoveWorker,
        RequireType.HeroNotOwnership, RequireType.EvolutionCrystalNotEnough, RequireType.UpgradeHeroNotEnough, RequireType.UpgradeSkillNotEnough,
    ];

    static DatabaseManager Base => DataManager.Base;

    public static void Check()
    {
        CheckOffers();
        CheckChests();
        CheckSeasons();
        CheckPuzzles();
        CheckMine();
        RemoteSchedules.Check();
    }

    static void CheckOffers()
    {
        Rows.Unique((DB_Package row) => row.Type);
        Rows.Whole<DB_Package>(new[] { PackageType.FirstPurchase, PackageType.Mining, PackageType.GoldenBoostNew }.All(Base.Package.Dictionary.ContainsKey),
            "FirstPurchase, Mining and GoldenBoostNew are opened by name");
        // Concerns just the products whose name begins with piggybank: they need a limit of
        // exactly 1, a negative pool and an empty Require.
        Rows.Each((DB_Package row) => !row.Product.StartsWith("piggybank", StringComparison.Ordinal) || row is { Limit: 1, Pool: < 0, Require: "" }
            ? null : "a piggy bank breaks once and waits for nothing");
        // An empty Require passes. Any other text must give a type from Openers, and None isn't
        // accepted here although it is listed there.
        Rows.Each((DB_Package row) => row.Require == "" || new RequireData(row.Require) is { Type: not RequireType.None and var type } && Openers.Contains(type) ? null : "nothing opens it");
        Rows.Each((DB_Package row) => row.Limit >= 1 ? null : "nobody could have it");
        Rows.Each((DB_Package row) => row.RewardTier.Length > 0 ? null : "it would be empty as soon as the remote switch asks for the other contents");
        // A time of -1 is allowed for offers that belong to an event.
        Rows.Each((DB_Package row) => row.Time != -1 || row.Event != nameof(RemoteEventType.None) ? null : "without a side village it would end at once");
        // A cooldown of 0 or less is exempt. With a time of 5 a cooldown of 3 fails, while 5
        // passes.
        Rows.Each((DB_Package row) => row.Cooldown <= 0 || row.Cooldown >= row.Time ? null : "it would open while it is still open");
        // The village with the most gifts sets the measure, and maps without any are ignored by
        // Max. If one has 4 and another 3, each row of the latter is reported.
        Rows.Each((DB_GoldenBoostNew row) => Base.Map.Dictionary[row.MapId].GoldenBoostNew!.Rewards.Count == Base.Map.Dictionary.Values.Max(map => map.GoldenBoostNew?.Rewards.Count) ? null : "each village has as many gifts");
        Rows.Each((DB_GoldenBoostNew row) => DB_GoldenBoost.FindEntity(boost => boost.MapId == row.MapId) is not null ? null : "GoldenBoost doesn't say what it raises");
        Rows.Each((DB_GoldenBoostNew row) => row.Require.Trim() != "" ? null : "a gift needs a condition");
        Rows.Each((DB_GemPack row) => row.GemId is >= 0 and <= 5 ? null : "there are pictures for packs 0 to 5");
        // The ids must be 0, 1, 2 and so on in the order of the rows.
        Rows.Counted<DB_TimeMachine>(Rows.All, row => row.TimeMachineId);
        Rows.Each((DB_PickOnePackage row) => Base.PickOne.PackageTier[row.Tier].PickOnePackageDictionary.Count == Enum.GetValues<PickOneTierPackageType>().Length ? null : "each tier has all choices");
        // Looks at the first item of the map's shop, whichever row is being checked. The limit
        // must be even to be halved: 4 gives 2 free ones, while 3 fails.
        Rows.Each((DB_BazaarShopItem row) => Base.Map.Dictionary[row.MapId].BazaarShop[0].LimitData is { LimitedType: not LimitedType.Unlimited, LimitedTime: >= 2 } limit && limit.LimitedTime % 2 == 0
            ? null
            : "the first offer of a village is limited; half of its number are free");
    }

    static void CheckChests()
    {
        Rows.Each((DB_ChestConfig row) => Base.Chest.DictionaryNormal.ContainsKey(Read.Member<ChestType>(row.Type)) ? null : "map 0 needs every kind of chest");
        // The length is tested first, since the first requirement is the one that counts here. A
        // chest of map 2 may wait for village 3, but not for village 2.
        Rows.Each((DB_ChestConfig row) => row.Requirements.Length > 0 && new RequireData(row.Requirements[0]) is var opener
            && (opener.Type is RequireType.Ads or RequireType.Loot || opener is { Type: RequireType.Progress, Data: int village } && village > row.MapId)
            ? null : "it opens for an advertisement or a price, or waits for a later village");
        Rows.Each((DB_ChestConfig row) => row.GuaranteedRewards.Length + row.PossibleRewards.Length > 0 ? null : "it is empty");
        Rows.Each((DB_ChestAutomateHeroConfig row) => row.Min <= row.Max ? null : $"it must be at least {row.Min}");
        Rows.Each((DB_GearBox row) => row.Require != "" ? null : "a box is opened for something");
    }

    static void CheckSeasons()
    {
        // Within a season the rows must stand in the order of their levels, without gaps: after 1
        // and 2 a 4 is reported, as 3 was due.
        Rows.Counted((DB_BattlePassReward row) => row.BattlePassId, row => row.Level, first: 1);
        Rows.Each((DB_BattlePassReward row) => row.RewardPremium != "" && row.RewardSeniority != "" ? null : "both bought tracks pay at every level");
        // An empty text passes here; the rule above demands the two bought tracks, so the normal
        // one may stay empty.
        Rows.Each((DB_BattlePassReward row) => new[] { row.RewardNormal, row.RewardPremium, row.RewardSeniority }.All(text => text == "" || text.Contains('!'))
            ? null : "each reward has its place in front: \"5!\"");
        // ContainsKey on Task tells whether a kind of task has rows. The season is looked up anew
        // for each reward, so one incomplete season is reported at all its levels.
        Rows.Each((DB_BattlePassReward row) => Base.BattlePass.Dictionary[row.BattlePassId] is { ExtraLevel: not null, Production.Count: >= 2 } season
            && season.Task.ContainsKey(BattlePassTaskType.Daily) && season.Task.ContainsKey(BattlePassTaskType.Weekly)
            ? null : "the season needs tasks for days and weeks, both tracks and a reward beyond the last level");
        // Days count from 0, unlike the levels of a season, which count from 1.
        Rows.Counted((DB_DailyReward row) => row.DailyId, row => row.Day);
        Rows.Each((DB_DailyReward row) => Base.DailyReward.Dictionary[row.DailyId] is { DailyReward.Count: 7, Milestone.Count: > 0 } ? null : "a calendar has seven days and milestones");
        Rows.Rising((DB_DailyRewardMilestone row) => row.DailyId, row => row.Milestone);
    }

    static void CheckPuzzles()
    {
        Rows.Each((DB_PuzzleCollect row) => row.Star.All(Base.Puzzle.Fragment.ContainsKey) ? null : "there is no such star");
        Rows.Each((DB_PuzzleCollect row) => row.Star.Length == row.Ratio.Length ? null : "each fragment needs its odds");
        // Gathers the stars of all fragments in the collection and asks for every number from 1 to
        // the highest. Stars 1, 2 and 4 fail, because 3 is missing.
        Rows.Each((DB_PuzzleCollect row) => Base.Puzzle.Collect[row.PuzzleId].Image.SelectMany(image => image.Fragment).Select(fragment => fragment.Star).ToHashSet() is var stars
            && Enumerable.Range(1, stars.Max()).All(stars.Contains) ? null : "a collection has fragments of each star up to its highest");
        // Add returns true for the first row of a puzzle, so the rule tests that one and lets
        // later boxes through. The order of rows decides which box is the first.
        var boxes = new HashSet<int>();
        Rows.Each((DB_PuzzleBox row) => !boxes.Add(row.PuzzleId) || row.Limit >= 2 && new RequireData(row.Require).Type == RequireType.Ads
            ? null : "the first box opens for an advertisement, twice a day at least");
        Rows.Rising((DB_PuzzleMilestone row) => row.PuzzleId, row => row.Milestone);
        // The bound is the number of fragments in all images of the collection together.
        Rows.Each((DB_PuzzleMilestone row) => row.Milestone <= Base.Puzzle.Collect[row.PuzzleId].Image.Sum(image => image.Fragment.Count) ? null : "there are not so many fragments");
        Rows.Each((DB_PuzzleBox row) => row.Require != "" ? null : "a box is opened for something");
        // Compares two yes-or-no answers, so it fails when just one of the rewards is a frame and
        // passes when neither is.
        Rows.Each((DB_PuzzleCollect row) => row.Reward.StartsWith("FrameAvatar", StringComparison.Ordinal) == row.RewardRoyal.StartsWith("FrameAvatar", StringComparison.Ordinal)
            ? null
            : "a frame pays a frame in a royal event, too");
    }

    static void CheckMine()
    {
        // Pools may repeat, but each above 0 needs the one below it.
        Rows.Gapless<DB_MiningBoard>(Rows.All, row => row.Pool);
        Rows.Whole<DB_MiningBoard>(Base.Mining.Pool.Count >= 3, "the first ground needs at least two others to follow");
        Rows.Whole<DB_MiningTool>(Base.Mining.Tool.Count == Enum.GetValues<MiningToolType>().Length, "there is a row for each tool");
        Rows.Whole<DB_MiningCell>(Enum.GetValues<MiningCellType>().All(Base.Mining.Cell.ContainsKey), "there is a row for each kind of ground");
        // The first == gives a truth value that the second compares, so the rule works both ways:
        // an Empty cell with health fails, and so does another cell without.
        Rows.Each((DB_MiningCell row) => row.Type == nameof(MiningCellType.Empty) == (row.Health == 0) ? null : "only empty cells need no blow");
        Rows.Rising<DB_MiningDepth>(Rows.All, row => row.Depth);
    }
}
