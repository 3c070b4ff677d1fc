/*
 * Works out how far a player can get on each map and reports the rows that lie beyond. Check makes
 * one Town per map, whose constructor repeats Step until a pass changes nothing; the rules then
 * compare rows with that finished state. Goods, buildings, tiers and levels only grow, so the
 * order in which buildings are visited doesn't alter the result. Amounts and durations aren't
 * modelled: what can be had once can be had in any number.
 */
namespace Brindlemoor.Game;

/// <summary>
/// Plays each map in thought: whatever can be built, raised or made is done until nothing changes any more. What is left can
/// never be reached.
/// </summary>
static class ProgressRules
{
    // From there on materials are currencies; they come from markets, wishes and chests.
    const int FirstCurrency = 80;

    sealed class Town
    {
        readonly MapEntity _map;
        readonly HashSet<MaterialType> _goods;
        readonly HashSet<int> _built = [];
        readonly Dictionary<int, int> _tier = [];
        readonly Dictionary<(int, int), int> _level = [];

        public Town(MapEntity map)
        {
            _map = map;
            _goods = [.. map.Infinity, .. map.StartMaterial.Select(loot => loot.Data).OfType<MaterialData>().Select(material => material.Type)];
            // This ends because a pass that returns true has added something, and the tables hold
            // a finite number of things to add.
            while (Step()) { }
        }

        public bool IsBuilt(int construction) => _built.Contains(construction);
        public int TierOf(int construction) => _tier.GetValueOrDefault(construction);
        public int LevelOf(int construction, int machine) => _level.GetValueOrDefault((construction, machine));
        bool Has(MaterialType type) => (int)type >= FirstCurrency || _goods.Contains(type);

        /// <summary>
        /// A goal of a kind without a case counts as reachable. The worker goal asks IsBuilt first,
        /// as a building must have a Build to get into _built.
        /// </summary>
        public bool CanDo(RequireData goal) => goal.Data switch
        {
            UpgradeConstructionData need => need.Tier >= 1 && TierOf(need.Construction) >= need.Tier,
            UpgradeMachineData need => LevelOf(need.Construction, need.Machine) >= need.Level,
            AssignWorkerRequireData need => IsBuilt(need.Construction) && _map.Construction[need.Construction].Build.Slot >= need.Worker,
            LootData { Data: MaterialData material } => Has(material.Type),
            int construction when goal.Type == RequireType.Build => IsBuilt(construction),
            _ => true,
        };

        bool Step()
        {
            var moved = false;
            foreach (var construction in _map.Construction.Values)
            {
                if (!IsBuilt(construction.Id) && !CanBuild(construction)) continue;
                // With | all four run at each visit, even after one has succeeded. None may return
                // true without a change, or the constructor would loop forever.
                moved |= _built.Add(construction.Id) | Produce(construction) | RaiseMachines(construction) | RaiseTier(construction);
            }
            return moved;
        }

        /// <summary>
        /// &amp;&amp; binds before ||, so a build time of zero is enough by itself, whatever the
        /// building needs or costs.
        /// </summary>
        bool CanBuild(ConstructionEntity construction) => construction.Build is { } build
            && (build.Time == TimeSpan.Zero || IsMet(build.Build) && build.Material.TrueForAll(cost => Has(cost.Type)));

        bool IsMet(UpgradeConstructionData? need) => need is null || IsBuilt(need.Construction) && TierOf(need.Construction) >= need.Tier;

        /// <summary>
        /// Add stands last: it is reached once every source is at hand, and its false for a known
        /// good keeps a repeated visit from counting as a change.
        /// </summary>
        bool Produce(ConstructionEntity construction) => construction.Product is { } product
            && DataManager.Base.Material.Get(product.Type, _map.MapId).Source.TrueForAll(part => Has(part.Type)) && _goods.Add(product.Type);

        /// <summary>
        /// Rises by one tier at most; the next waits for another pass. Tier[n] holds the price of
        /// going from n to n + 1, so with three entries a building ends at tier 3.
        /// </summary>
        bool RaiseTier(ConstructionEntity construction)
        {
            var tier = TierOf(construction.Id);
            if (tier >= construction.Tier.Count) return false;
            var next = construction.Tier[tier];
            if (LevelOf(construction.Id, 0) < next.Level || !IsMet(next.Build) || !next.Material.TrueForAll(cost => Has(cost.Type))) return false;
            _tier[construction.Id] = tier + 1;
            return true;
        }

        bool RaiseMachines(ConstructionEntity construction)
        {
            var moved = false;
            foreach (var (machine, levels) in construction.Machine)
            {
                var level = LevelOf(construction.Id, machine);
                // Climbs as far as tier and price allow in one go, levels[level] being the step to
                // level + 1. A price that isn't a material counts as payable.
                while (level < levels.Count && levels[level] is var next && next.Tier <= TierOf(construction.Id)
                    && (next.Loot.Data is not MaterialData price || Has(price.Type))) level++;
                moved |= level > LevelOf(construction.Id, machine);
                _level[(construction.Id, machine)] = level;
            }
            return moved;
        }
    }

    public static void Check()
    {
        var towns = DataManager.Base.Map.Dictionary.Values.ToDictionary(map => map.MapId, map => new Town(map));
        Rows.Each((DB_BuildConstruction row) => towns[row.MapId].IsBuilt(row.ConstructionId) ? null : $"building {row.ConstructionId} of map {row.MapId} can never be built");
        CheckSteps<DB_TierConstruction>(row => (row.MapId, row.ConstructionId, 0), key => towns[key.Map].TierOf(key.Construction), "tier");
        CheckSteps<DB_MachineConstruction>(row => (row.MapId, row.Construction, row.Machine), key => towns[key.Map].LevelOf(key.Construction, key.Machine), "level");
        Rows.Each((DB_Mission row) => towns[row.MapId].CanDo(new(row.Mission)) ? null : "it can never be done");
        Rows.Each((DB_SideQuestMission row) => towns[row.MapId].CanDo(new(row.Mission)) ? null : "it can never be done");
    }

    /// <summary>Tells only of the first step that can't be reached; all later ones hang on it.</summary>
    static void CheckSteps<T>(Func<T, (int Map, int Construction, int Machine)> key, Func<(int Map, int Construction, int Machine), int> reached, string what)
        where T : TableRow<T>, ITableRow
    {
        var steps = new Dictionary<(int, int, int), int>();
        Rows.Each((T row) =>
        {
            var of = key(row);
            // The nth row of a key is taken as step n, so the order of rows matters. If 2 steps
            // can be reached, row 3 is reported and row 4 passed over.
            var step = steps[of] = steps.GetValueOrDefault(of) + 1;
            return step == reached(of) + 1 ? $"{what} {step} of building {of.Construction} on map {of.Map} can never be reached" : null;
        });
    }
}
