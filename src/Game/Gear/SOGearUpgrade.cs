namespace Brindlemoor.Game;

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
}
