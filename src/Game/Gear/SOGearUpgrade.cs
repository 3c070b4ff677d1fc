namespace Brindlemoor.Game;

/// <summary>Many merges at once.</summary>
/// <param name="Better">By their numbers, what gets better; some of it may be used up again by a later merge.</param>
/// <param name="Used">What is gone afterwards.</param>
public sealed record GearMerge(Dictionary<int, GearData> Better, List<GearData> Used, int Count, MaterialData Price);

/// <summary>Merges three alike pieces of gear into one of the next level. Levels count the tiers of all rarities one after the other.</summary>
public sealed class SOGearUpgrade : SOEntity
{
    /// <summary>So many pieces become one.</summary>
    public const int Needed = 3;

    static GearTable Table => DataManager.Base.Gear;
    static GearCollectionSave Owned => DataManager.Save.Gear;

    public static int ConvertRarityAndTierToEvolve(GearData gear) =>
        gear.Tier + Table.GearUpgradeTier.Where(rarity => rarity.Key < gear.Rarity).Sum(static rarity => rarity.Value.Count);

    /// <summary>False past the last level.</summary>
    public static bool ConvertEvolveToRarityAndTier(int level, out GearRarity rarity, out int tier)
    {
        foreach (var (known, tiers) in Table.GearUpgradeTier)
        {
            if (level < tiers.Count)
            {
                (rarity, tier) = (known, level);
                return true;
            }
            level -= tiers.Count;
        }
        (rarity, tier) = (GearRarity.Common, 0);
        return false;
    }

    /// <summary>The same piece one level further; none when there is none.</summary>
    public static GearData? Next(GearData gear)
    {
        if (!Table.GearUpgradeTier.TryGetValue(gear.Rarity, out var tiers) || gear.Tier >= tiers.Count) return null;
        if (!ConvertEvolveToRarityAndTier(ConvertRarityAndTierToEvolve(gear) + 1, out var rarity, out var tier)) return null;
        var next = gear.Clone();
        (next.Rarity, next.Tier, next.Value) = (rarity, tier, 1);
        return next;
    }

    /// <summary>What can be merged with a piece: nobody wears it, and it is another one.</summary>
    public List<GearData> GetGearDataMerge(GearData source)
    {
        var worn = DataManager.Save.HeroGear.AllGearEquipped.ToHashSet();
        return Owned.GetGearDataBySame(source).FindAll(gear => gear.Index != source.Index && !worn.Contains(gear.Index));
    }

    /// <summary>How many alike there are, with the piece itself.</summary>
    public int Alike(GearData gear) => GetGearDataMerge(gear).Count + 1;
    public bool CanMerge(GearData gear) => Next(gear) is not null && Alike(gear) >= Needed;

    /// <summary>
    /// All that can still get better, alike pieces as one with the number that a merge can use. It stands for the one that it would raise: what that
    /// hero wears, else what the strongest of the others does, else one of the bag.
    /// </summary>
    public static List<GearData> FindPiles(Hero first)
    {
        var worn = FindWorn();
        int RankOf(GearData gear) => !worn.TryGetValue(gear.Index, out var wearer) ? -1 : wearer.HeroData.HeroId == first.HeroData.HeroId ? int.MaxValue : wearer.HeroSave!.Level;
        return [.. Owned.GearCollect.Values.Where(static gear => Table.Gear.ContainsKey(gear.Id)).GroupBy(static gear => (gear.Id, gear.Rarity, gear.Tier)).Select(alike =>
        {
            var raised = alike.MaxBy(RankOf)!.Clone();
            raised.Value = alike.Count(gear => gear.Index == raised.Index || !worn.ContainsKey(gear.Index));
            return raised;
        }).Where(static gear => Next(gear) is not null)];
    }

    public static MaterialData PriceOf(GearData gear, int number)
    {
        var price = (MaterialData)Table.GearUpgradeTier[gear.Rarity][gear.Tier].Cost.Clone().Data!;
        price.Value *= number;
        return price;
    }

    /// <summary>
    /// Turns three times as many pieces into so many better ones and answers these. The chosen piece is one of them and keeps its
    /// place on whoever wears it. Nothing happens when pieces or money are missing.
    /// </summary>
    public List<GearData> Evolve(GearData chosen, int number)
    {
        if (number < 1 || !Owned.GearCollect.TryGetValue(chosen.Index, out var piece) || Next(piece) is null) return [];
        var (price, alike) = (PriceOf(piece, number), GetGearDataMerge(piece));
        if (alike.Count + 1 < Needed * number || !price.IsEnough()) return [];
        var better = new List<GearData>();
        for (var i = 0; i < number; i++)
        {
            var next = Next(i == 0 ? piece : Take(alike))!;
            for (var used = 1; used < Needed; used++) Owned.RemoveGear(Take(alike));
            Owned.UpdateGear(next);
            better.Add(next);
        }
        price.Consume(Location.Evolve, $"{piece.Rarity}-{piece.Tier}");
        return better;

        static GearData Take(List<GearData> from)
        {
            var first = from[0];
            from.RemoveAt(0);
            return first;
        }
    }

    /// <summary>
    /// Everything that the coins can merge now: the plainest first, so that what comes of it merges on, and what somebody wears before what lies
    /// in the bag. What a fighter still lacks isn't used up. Nothing is done yet.
    /// </summary>
    /// <param name="first">Of those who wear the same, the one whose piece gets better before the others'.</param>
    public GearMerge PlanAll(int first = -1)
    {
        var kept = FindKept();
        foreach (var gear in DataManager.Save.HeroGear.GetHeroGear(first).Where(static gear => gear.Id >= 0)) kept[gear.Index] = int.MaxValue;
        var kinds = Owned.GearCollect.Values.Where(static gear => Table.Gear.ContainsKey(gear.Id)).GroupBy(static gear => (Table.Gear[gear.Id].Role, Table.Gear[gear.Id].Slot)).Select(static kind => kind.ToLookup(ConvertRarityAndTierToEvolve)).ToArray();
        var merge = new GearMerge([], [], 0, new MaterialData { Type = MaterialType.GearCoin });
        var risen = kinds.Select(static _ => new List<GearData>()).ToArray();
        for (var level = 0; ConvertEvolveToRarityAndTier(level + 1, out _, out _); level++)
            foreach (var (kind, pieces) in kinds.Index())
            {
                List<GearData> alike = [.. risen[kind], .. pieces[level]];
                // Whoever is strongest comes first.
                var (dressed, spare) = (new Queue<GearData>(alike.Where(gear => kept.ContainsKey(gear.Index)).OrderByDescending(gear => kept[gear.Index])), new Queue<GearData>(alike.Where(gear => !kept.ContainsKey(gear.Index))));
                risen[kind] = [];
                while (spare.Count >= Needed - 1 && dressed.Count + spare.Count >= Needed)
                {
                    var chosen = (dressed.Count > 0 ? dressed : spare).Peek();
                    var cost = PriceOf(chosen, 1).Value;
                    if (merge.Price.Value + cost > merge.Price.Save.Value) return merge;
                    (dressed.Count > 0 ? dressed : spare).Dequeue();
                    for (var used = 1; used < Needed; used++) merge.Used.Add(spare.Dequeue());
                    var next = Next(chosen)!;
                    merge.Better[next.Index] = next;
                    risen[kind].Add(next);
                    merge = merge with { Count = merge.Count + 1 };
                    merge.Price.Value += cost;
                }
            }
        return merge;
    }

    /// <summary>The pieces that heroes wear, and those for the empty places of whoever fights, with their levels.</summary>
    static Dictionary<int, int> FindKept()
    {
        var kept = FindWorn().ToDictionary(static worn => worn.Key, static worn => worn.Value.HeroSave!.Level);
        foreach (var hero in DataManager.Save.BattleLocation.GetAllSelect.Select(static place => Hero.Own(place.HeroId)).Where(UIHeroGear.IsOpenFor))
            foreach (var kind in Table.Gear.Values.Where(kind => kind.Role == hero.HeroBattleEntity!.Role && SOWardrobe.On(hero, kind.Slot) is null))
                if (Owned.GearCollect.Values.Where(gear => gear.Id == kind.GearId && !kept.ContainsKey(gear.Index)).MaxBy(ConvertRarityAndTierToEvolve) is { } his) kept[his.Index] = hero.HeroSave!.Level;
        return kept;
    }

    /// <summary>The pieces that heroes wear, by their numbers.</summary>
    static Dictionary<int, Hero> FindWorn()
    {
        var worn = new Dictionary<int, Hero>();
        foreach (var (hero, slots) in DataManager.Save.HeroGear.HeroGear)
            foreach (var slot in slots.Values)
                if (slot.GetGear() is { } gear) worn[gear.Index] = Hero.Own(hero);
        return worn;
    }

    /// <summary>Does so, and answers what is better now, the best first.</summary>
    public List<GearData> EvolveAll(int first = -1)
    {
        var merge = PlanAll(first);
        if (merge.Count == 0) return [];
        foreach (var used in merge.Used) Owned.RemoveGear(used);
        var better = merge.Better.Values.Where(gear => Owned.GearCollect.ContainsKey(gear.Index)).OrderByDescending(ConvertRarityAndTierToEvolve).ToList();
        foreach (var gear in better) Owned.UpdateGear(gear);
        merge.Price.Consume(Location.Evolve, "All");
        return better;
    }
}
