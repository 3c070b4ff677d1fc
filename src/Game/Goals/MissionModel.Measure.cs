partial class MissionModel
{
    /// <summary>Sets progress and target. False while the target can't be known yet; then nothing is complete.</summary>
    bool Measure(RequireData mission, double value)
    {
        var save = DataManager.Save;
        // Kind and data must both fit a case. A pair that fits none reaches the default with max
        // still -1, and UpdateProcess then completes it, as 0 >= -1. Cases that call Set directly
        // read the standing from the save and ignore value; those that count add value to Process.
        switch (mission.Type, mission.Data)
        {
            // Saved tiers start at 0, so both sides are raised by one and 0 is left for a building
            // that isn't there. A goal of tier 2 asks for 3; a missing building stands at 0 and
            // can't meet even a goal of tier 0.
            case (RequireType.UpgradeTier, UpgradeConstructionData goal): return Set(TierOf(save.Construction, goal.Construction), goal.Tier + 1);
            case (RequireType.Build, int construction): return Set(Find(save.Construction, construction) is { Lock: false }, 1);
            case (RequireType.Worker, int count): return Set(save.Worker.Alive.Count, count);
            case (RequireType.UpgradeMachine, UpgradeMachineData goal): return Set(LevelOf(Find(save.Construction, goal.Construction), goal.Machine), goal.Level);
            // Raised by one like the tiers, so that a hero not in the save, at 0, stays below a
            // goal of level 0.
            case (RequireType.UpgradeHero, UpgradeHeroData goal): return Set(Heroes.TryGetHeroSave(goal.Hero, out var hero) ? hero.Level + 1 : 0, goal.Level + 1);
            case (RequireType.SpeedIdle, double speed): return Set(save.IdleElixir.Maximum, speed);
            case (RequireType.Evolve, EvolveBaseDuringData goal): return Set(save.BaseDuring.Dictionary.GetValueOrDefault(goal.Construction)?.EvolveProgress ?? 0, goal.Value);
            case (RequireType.AssignWorker, AssignWorkerRequireData goal): return Set(Find(save.Construction, goal.Construction)?.Positions.Count(p => p.Join) ?? 0, goal.Worker);
            case (RequireType.MarketOpen, int construction): return Set(save.Market.IsOpen(construction), 1);
            case (RequireType.UpgradeLevelSomeHero, UpgradeSomeHeroData goal): return Set(save.Hero.GetNumberHeroAtLevel(goal.Level), goal.NumberHero);
            case (RequireType.UpgradeTierMap, UpgradeConstructionMapData goal): return SetMapTier(goal);
            case (RequireType.TotalUpgradeMachineConstruction, TotalUpgradeMachineData goal): return Set(TotalLevel(goal.Machine), goal.Level);
            case (RequireType.AutomateConstruction, int construction): return Set(save.Automate.Constructions.GetValueOrDefault(construction) is { IsAutomate: true }, 1);
            case (RequireType.MilestoneEvent, MilestoneEventData goal):
                // The amount depends on the type of the current event, so it is looked up at each
                // call. While it is Unnamed, the milestone currency is left out and progress is 0.
                var asked = goal.ValueOf(save.RemoteEvent.Data.Type);
                return Set(asked == MilestoneEventData.Unnamed ? 0 : save.CurrencyMilestone.Current, asked);

            case (RequireType.Loot or RequireType.Consume, LootData goal): return CountGoods(goal, value);
            // For materials the save's own running total replaces Process. Other goods keep the
            // Process they have; value isn't added.
            case (RequireType.Accumulate, LootData goal): return Set(goal.Data is MaterialData good ? save.MaterialCollect(good.Type).GetAccumulate(good.Type).Value : Process, goal.Value);
            case (RequireType.WinBattle, int count): return CountAsLong(count, value, DataManager.Base.BattleMap.GetRemain());
            case (RequireType.BuildOrUpgradeAnyConstruction or RequireType.CompleteMission, GameModeRequireData goal): return Count(value, goal.Value);
            case (RequireType.OpenPuzzleBox or RequireType.OpenPuzzleBoxFixed, OpenPuzzleBoxData goal): return Count(value, goal.Value);
            case (RequireType.OpenChest, OpenChestData goal): return Count(value, goal.Value);
            case (RequireType.UpgradeTierTypeConstruction, UpgradeConstructionTypeData goal): return Count(value, goal.Value);
            case (RequireType.CompleteEventRank or RequireType.CompleteEventRacingRank, MissionEventRankData goal): return Count(value, goal.Value);
            // In any other section this guard fails and the same type falls to the plain count
            // below, without the limit of tiers left.
            case (RequireType.UpgradeDoneAnyConstruction, int count) when Save is MissionsSave: return CountAsLong(count, value, TiersLeft());
            case (RequireType.Serve or RequireType.Sunrise or RequireType.Ads or RequireType.StarUpAnyHero or RequireType.LevelUpAnyHero or RequireType.Login
                or RequireType.CompleteWish or RequireType.OpenEventUniverse or RequireType.UpgradeTierConstructionMainVillage or RequireType.BattleXTimesArena
                or RequireType.SkipXMinMainVillage or RequireType.AnyPurchase or RequireType.UpgradeDoneAnyConstruction or RequireType.SkipXMinTimeMachine
                or RequireType.ClaimIdle or RequireType.NewHero or RequireType.AnyTimeMachine or RequireType.WinArena or RequireType.WinStageAdventure
                or RequireType.KillBossBossRaid, int count): return Count(value, count);

            // What is no goal to count towards is reached as soon as somebody looks.
            default: return true;
        }
    }

    /// <summary>Friends go along to side villages, but begin anew there: only that village's own missions look at them.</summary>
    HeroesSave Heroes => Save is MissionsSave ? DataManager.Save.Hero : DataManager.Save.HeroNormal;

    bool Set(bool isDone, double target) => Set(isDone ? 1 : 0, target);

    /// <summary>
    /// Replaces Process, so progress read from the save can also fall. Both numbers are capped at
    /// Most, so a target beyond it can still be reached. The constant true lets Measure return the
    /// call directly.
    /// </summary>
    bool Set(double process, double target)
    {
        Process = Math.Min(process, BaseLootData.Most);
        max = Math.Min(target, BaseLootData.Most);
        return true;
    }

    /// <summary>
    /// With value 0 progress stays as it is and only the target is set. With 3 done, 2 more and a
    /// target of 5, the goal stands at 5 of 5.
    /// </summary>
    bool Count(double value, double target) => Set(Process + value, target);

    /// <summary>The target is fixed when it is first seen; minutes of work become goods at that moment.</summary>
    bool CountGoods(LootData goal, double value)
    {
        // -1 marks a target not yet fixed. Later calls skip this, so a better income doesn't raise
        // the amount; Clear makes it open again.
        if (max == -1)
        {
            // Ten minutes at 50 a minute become 500 goods. If the rate gives null or nothing, max
            // stays -1 and the next call tries again, but the value of this call isn't counted. A
            // plain amount of 0 is accepted and is complete at once.
            var target = goal.Data is MaterialMinuteData minutes ? ToGoods(minutes) : goal.Value;
            // Work that nobody can do yet has no amount.
            if (target is null || target <= 0 && goal.Data is MaterialMinuteData) return false;
            max = target.Value;
        }
        // A negative value is taken as 0, so it can't undo progress.
        return Count(Math.Max(0, value), max);
    }

    static double? ToGoods(MaterialMinuteData minutes)
    {
        // The or belongs to the pattern, so Dollar is required for both villages. There the amount
        // comes from the market's estimated income instead of the rate per minute.
        if (minutes.Type == MaterialType.Dollar && DataManager.Live.Local.Event is RemoteEventType.Forest or RemoteEventType.SkyIsland)
            return DataManager.Save.Market.GetEstimatedHighestIncome(1) * minutes.Value;
        return minutes.PerMinute(1, true) * minutes.Value;
    }

    /// <summary>Nobody is asked for more victories or finer houses than are left.</summary>
    bool CountAsLong(int count, double value, double left)
    {
        // Count sets max back to the full count each time, so the limit is worked out afresh and
        // doesn't shrink from call to call. With count 10, 4 done after this deed and 2 left, the
        // target becomes 6. The number left must no longer include the deed being counted.
        Count(value, count);
        max = Math.Min(max, Process + left);
        // Nothing done and nothing left would stand at 0 of 0; it is recorded as 1 of 1 and so
        // completes.
        return Process != 0 || max != 0 || Set(1, 1);
    }

    /// <summary>
    /// A row with 5 tiers and a saved Tier of 2 has 3 left; a building not in the save has all 5.
    /// Max keeps a building beyond its table from lowering the sum for the others.
    /// </summary>
    static double TiersLeft() => DataManager.Base.Map.Data.Construction.Values.Sum(static row => Math.Max(0, row.Tier.Count - (Find(DataManager.Save.Construction, row.Id)?.Tier ?? 0)));

    bool SetMapTier(UpgradeConstructionMapData goal)
    {
        var map = DataManager.Save.MapNormal.Id;
        var tier = map == goal.Map ? TierOf(DataManager.Save.ConstructionNormal, goal.Construction) : 0;
        // A map already left behind counts as done, whatever was built there. For a goal on map 3,
        // a player on map 4 has reached it, one on map 2 stands at 0, and on map 3 the building's
        // tier decides.
        return Set(map > goal.Map ? goal.Tier + 1 : tier, goal.Tier + 1);
    }

    /// <summary>Levels of one machine over all buildings that make something.</summary>
    static double TotalLevel(int machine) =>
        DataManager.Base.Map.Data.Construction.Values.Where(row => row.Product is not null)
            .Select(row => Find(DataManager.Save.Construction, row.Id)).Where(c => c is { Lock: false }).Sum(c => LevelOf(c, machine));

    static ConstructionSave? Find(ConstructionsSave constructions, int id) => constructions.Dictionary.GetValueOrDefault(id);
    static int TierOf(ConstructionsSave constructions, int id) => Find(constructions, id) is { } construction ? construction.Tier + 1 : 0;
    /// <summary>
    /// A missing building or machine gives level 0, so callers needn't check for either.
    /// </summary>
    static int LevelOf(ConstructionSave? construction, int machine) => construction?.Machines.GetValueOrDefault(machine) ?? 0;
}
