/*
 * Turns loot records that leave something open into lists of settled ones, using odds and tables
 * from DataManager. The methods gather the candidates and their weights once, then pass a drawing
 * function to DrawExtension.Draw, which calls it again and again. Results are not summed, so the
 * same hero can appear in several records; LootExtension.Merge can join them afterwards. A puzzle
 * box takes two steps: PuzzleBoxData.Gacha gives PuzzleFragmentRandomData, and the Gacha of each
 * of those gives the fragments. SkinBoxData opens a single box and does not go through Draw.
 */
namespace Brindlemoor.Game;

// What records that leave something to chance turn into. One draw for each unit begun.

partial class HeroFragmentData
{
    /// <summary>Fragments of heroes who are named, heap by heap.</summary>
    public List<HeroFragmentData> ToHeroFragment() => Rarity == Rarity.Legend ? ToHeroFragmentLegend() : ToHeroFragmentNormal();

    /// <summary>
    /// Each draw hands out a whole heap, so the total can exceed Value: 25 in heaps of 10 makes 2.5
    /// units, hence three draws and 30 fragments.
    /// </summary>
    public List<HeroFragmentData> ToHeroFragmentNormal()
    {
        var chance = DataManager.Base.RarityHero.Dictionary[Rarity].NewHeroChance;
        return (Value / Heap).Draw(() =>
        {
            // When the new hero chance hits, isOwned is false; otherwise it is true. The chance is
            // rolled again for every heap, so one record can bring both sorts.
            var hero = SORandomHero.Instance!.GetRandomHero(Rarity, isIncludeLocked: false, isOwned: !MathExtension.RandomInRange(chance));
            return new HeroFragmentData { Hero = hero.HeroEntity!.Id, Rarity = hero.HeroEntity.Rarity, Value = Heap };
        });
    }

    /// <summary>Friends of the garden come by odds of their own, and some are likelier in their season.</summary>
    public List<HeroFragmentData> ToHeroFragmentLegend()
    {
        var season = DataManager.Save.RemoteBattlePass.Data.Season;
        // In its season a row with a card rate of 5 and a buff of 3 weighs 8, otherwise 5. A row
        // with rate 0 and a buff can therefore be drawn only in season, and rows without weight
        // drop out before the odds are built.
        var heroes = DataManager.Base.Chest.HeroSuperManagerConfig
            .Select(row => (row.HeroId, Weight: row.CardRate + (row.SeasonActives.Contains(season) ? row.SeasonalBuff : 0)))
            .Where(row => row.Weight > 0).ToArray();
        if (heroes.Length == 0) return [];
        var sums = MathExtension.ToRateArray([.. heroes.Select(row => row.Weight)]);
        return (Value / Heap).Draw(() =>
        {
            // The index counts within the filtered array, not within the config, so the odds and
            // the ids must come from the same array.
            var id = heroes[MathExtension.RandomIndexRateArray(sums)].HeroId;
            return new HeroFragmentData { Hero = id, Rarity = DataManager.Base.Hero.Data[RemoteEventType.None][id].Rarity, Value = Heap };
        });
    }
}

partial class AutoHeroFragmentData
{
    /// <summary>
    /// Neither hero nor rarity is given, so ToHeroFragment draws from all rarity groups together.
    /// </summary>
    public bool IsRandomRarity => IsRandom && GetRarity() == Rarity.None;

    /// <summary>Where the text names only the hero, the running event knows the rarity.</summary>
    public Rarity GetRarity() => IsRandom || Rarity != Rarity.None
        ? Rarity
        : DataManager.Base.Hero.Data.GetValueOrDefault(DataManager.Live.Local.Event)?.GetValueOrDefault(Hero)?.Rarity ?? Rarity.None;

    public void SetRarity(Rarity value) => Rarity = value;

    /// <summary>
    /// Groups are narrowed to the rarity from GetRarity unless that is open too. Weights are then
    /// compared across all the rows left, and the rarity of a result comes from the group its row
    /// stood in. No matching row gives an empty list.
    /// </summary>
    public List<AutoHeroFragmentData> ToHeroFragment(IReadOnlyDictionary<Rarity, List<HeroGachaAutomateEntity>> heroGachaConfig)
    {
        var heroes = heroGachaConfig.Where(group => IsRandomRarity || group.Key == GetRarity())
            .SelectMany(group => group.Value.Select(row => (Rarity: group.Key, row.IdHero, row.Gacha))).ToArray();
        if (heroes.Length == 0) return [];
        var sums = MathExtension.ToRateArray([.. heroes.Select(row => row.Gacha)]);
        return Value.Draw(() =>
        {
            var (rarity, id, _) = heroes[MathExtension.RandomIndexRateArray(sums)];
            return new AutoHeroFragmentData { Hero = id, Rarity = rarity, Value = 1 };
        });
    }
}

partial class ConstructionFragmentData
{
    /// <summary>
    /// The config alone decides which buildings can come; the Construction of this record is not
    /// consulted. Every result carries one fragment, so a Value of 3 gives three records.
    /// </summary>
    public List<ConstructionFragmentData> Gacha(IReadOnlyList<AutomateConstructionEntity> config)
    {
        if (config.Count == 0) return [];
        var sums = MathExtension.ToRateArray([.. config.Select(row => row.Gacha)]);
        return Value.Draw(() => new ConstructionFragmentData { Construction = config[MathExtension.RandomIndexRateArray(sums)].ConstructionId, Value = 1 });
    }
}

partial class RandomSkillFragmentData
{
    /// <summary>
    /// Only skills whose id is a key in the save can be drawn.
    /// </summary>
    public List<SkillFragmentData> ToSkillFragmentData() =>
        Value.Draw(() => new SkillFragmentData { Id = DataManager.Save.SkillFragment.SkillFragment.Keys.Random(), Value = 1 });
}

partial class GearRandomData
{
    public List<GearData> ToGearData() => Value.Draw(() => DataManager.Base.Gear.Gacha(Rarity));
}

partial class SkinBoxData
{
    /// <summary>What one box holds: all of it, or one outfit.</summary>
    public List<LootData> Gacha()
    {
        // Copies are returned, so a caller who changes the amounts leaves the contents of the box
        // definition alone.
        if (Type == SkinBoxType.Normal) return Fixed.Clone();
        // A group that has no outfits takes no part.
        var groups = Rules.Select(rule => (rule.Rate, Loot: Outfits(rule.Kind))).Where(group => group.Loot.Count > 0).ToArray();
        if (groups.Length == 0)
        {
            Log.Error($"[SkinBoxData] Gacha: Type {Type} index -1 - Loot count 0 && Rate count 0");
            return [];
        }
        // The rates are those of the groups left after filtering, so the index belongs to groups
        // and not to Rules. If rules have rates 70 and 30 and the first has no outfits, index 0
        // means the second rule.
        var drawn = MathExtension.RandomIndexRate([.. groups.Select(group => group.Rate)]);
        return [groups[drawn].Loot.Random()!];
    }

    /// <summary>The outfits that can be in this box.</summary>
    public List<LootData> Outfits(LootType kind) => kind switch
    {
        LootType.SkinHero => [.. DataManager.Base.SkinHero.SkinDictionary.Values.SelectMany(skins => skins).Where(skin => skin.SkinBoxOpen.Contains(IdBox)).Select(skin => skin.ConvertToLootData())],
        LootType.SkinVillager => [.. DataManager.Base.SkinVillager.SkinDictionary.Values.Where(skin => skin.SkinBoxOpen.Contains(IdBox)).Select(skin => skin.ConvertToLootData())],
        _ => [],
    };
}

partial class PuzzleFragmentRandomData
{
    /// <summary>
    /// The stars that a hit of the Legend chance gives.
    /// </summary>
    const int BestStar = 6;

    public int CollectID => IsCollect ? Collect : DataManager.Save.RemotePuzzleEvent.Data.Id;

    /// <summary>Settles how many stars the fragments have; once for all of them.</summary>
    public void CheckRandom()
    {
        // Legend is tried first, and a hit skips the ordinary draw. If it misses and the record is
        // not random, Star keeps the value it had. The outcome is written into this record itself.
        if (Legend > 0 && MathExtension.RandomInRange(Legend)) Star = BestStar;
        else if (IsRandom) Star = DataManager.Base.Puzzle.Gacha().Star;
    }

    public List<PuzzleFragmentData> Gacha()
    {
        var collection = DataManager.Base.Puzzle.Collect[CollectID];
        // This has to come before the draws, because each of them reads Star. Three fragments of
        // one record thus share one star count.
        CheckRandom();
        return Value.Draw(() => collection.Gacha(Star, New));
    }
}

partial class PuzzleBoxData
{
    public int CollectID => IsCollect ? Collect : DataManager.Save.RemotePuzzleEvent.Data.Id;
    public PuzzleBoxEntity Entity => DataManager.Base.Puzzle.Collect[CollectID].Box[Id];

    /// <summary>What one box draws.</summary>
    public List<PuzzleFragmentRandomData> Gacha()
    {
        var fragment = Entity.Fragment;
        // The fragment belongs to the config, so each draw works on a copy. Splitting a Value of 3
        // into three records of 1 lets each settle its own stars in its Gacha, where a single
        // record of 3 would settle them once.
        return fragment.Value.Draw(() =>
        {
            var one = fragment.Clone();
            one.Collect = CollectID;
            one.Value = 1;
            return one;
        });
    }
}

static class DrawExtension
{
    /// <summary>Draws once for each unit begun.</summary>
    public static List<T> Draw<T>(this double units, Func<T> draw)
    {
        var drawn = new List<T>();
        // The index runs as long as it is below the units: 2.5 gives the indices 0, 1 and 2, hence
        // three draws. Zero or less gives an empty list.
        for (var i = 0; i < units; i++) drawn.Add(draw());
        return drawn;
    }
}
