/*
 * Reads the hero outfits from the database and makes them easy to find. InitDatabase first groups
 * the rows by hero in SkinDictionary, then fills two indexes from it with the outfits that have a
 * village or a battle bonus. The indexes hold the same entities, not copies. SOSkinHeroBonus works
 * from the indexes, while GetSkinHero searches the hero's list.
 */
namespace Brindlemoor.Game;

/// <summary>An outfit of a hero.</summary>
public sealed class SkinHeroEntity
{
    public int HeroId { get; }
    public int SkinId { get; }
    /// <summary>The hero has it from the start.</summary>
    public bool Owned { get; }
    public string SkinName { get; }
    /// <summary>What the figure wears.</summary>
    public string SkinKey { get; }
    public List<SkinRequireData> Require { get; }
    public StatData? BonusProduct { get; }
    public StatBattleData? BonusBattle { get; }
    /// <summary>The battle bonus, ready for a fighter.</summary>
    public StatModifier? StatModifier { get; }
    /// <summary>The boxes in which the outfit can be.</summary>
    public int[] SkinBoxOpen { get; }

    public SkinHeroEntity(DB_SkinHero row)
    {
        HeroId = row.HeroId;
        SkinId = row.SkinId;
        Owned = row.Owned;
        SkinName = row.SkinName;
        SkinKey = row.SkinKey;
        // Blank texts are dropped, so an outfit without conditions has an empty list, not null.
        Require = [.. row.Require.Where(text => text.Length > 0).Select(text => new SkinRequireData(text))];
        BonusProduct = row.BonusProduct.StatOrNone();
        BonusBattle = row.BonusBattle.BattleStatOrNone();
        // Set together with BonusBattle, so either both are there or neither is, and the buff type
        // is read just for outfits that have a battle bonus. The outfit itself is the modifier's
        // source, and SOSkinHeroBonus hands that source on when it scales the value.
        if (BonusBattle is not null) StatModifier = new(BonusBattle.Value, Read.Member<StatModType>(row.BattleBuffType), 0, this);
        SkinBoxOpen = row.SkinBoxOpen;
    }

    /// <summary>
    /// Written as loot text: outfit 2 of hero 3 becomes "SkinHero;3;2;1".
    /// </summary>
    public LootData ConvertToLootData() => new($"{LootType.SkinHero};{HeroId};{SkinId};1");
}

/// <summary>The outfits of heroes.</summary>
public sealed class SkinHeroTable : BaseDataBase
{
    public OrderedDictionary<int, List<SkinHeroEntity>> SkinDictionary { get; } = [];
    /// <summary>By hero and outfit, those that help the village, and those that help in a fight.</summary>
    public OrderedDictionary<int, OrderedDictionary<int, SkinHeroEntity>> SkinHaveBonusProductDictionary { get; } = [];
    public OrderedDictionary<int, OrderedDictionary<int, SkinHeroEntity>> SkinHaveBonusBattleDictionary { get; } = [];

    public override void InitDatabase()
    {
        // Has to run before the two calls below, which read nothing but SkinDictionary.
        DB_SkinHero.ForEachEntity(row => SkinDictionary.ListOf(row.HeroId).Add(new(row)));
        InitBonusProductData();
        InitBonusBattleData();
    }

    public void InitBonusProductData() => Collect(SkinHaveBonusProductDictionary, skin => skin.BonusProduct is not null);
    public void InitBonusBattleData() => Collect(SkinHaveBonusBattleDictionary, skin => skin.BonusBattle is not null);

    /// <summary>
    /// The list is null when the result is false.
    /// </summary>
    public bool GetSkinsHero(int heroID, out List<SkinHeroEntity>? skins) => SkinDictionary.TryGetValue(heroID, out skins);

    public bool GetSkinHero(int heroID, int skinID, out SkinHeroEntity? skinHero)
    {
        // An unknown hero and an unknown outfit both end as null. If an id stands twice, the first
        // row wins.
        skinHero = SkinDictionary.GetValueOrDefault(heroID)?.Find(skin => skin.SkinId == skinID);
        return skinHero is not null;
    }

    /// <summary>
    /// Adds to the target without clearing it, so a second run over the same outfits changes
    /// nothing.
    /// </summary>
    void Collect(OrderedDictionary<int, OrderedDictionary<int, SkinHeroEntity>> target, Predicate<SkinHeroEntity> has)
    {
        foreach (var skin in SkinDictionary.Values.SelectMany(skins => skins))
        {
            if (!has(skin)) continue;
            // Made at a hero's first matching outfit, so a hero without one has no entry at all,
            // and readers must expect that.
            if (!target.TryGetValue(skin.HeroId, out var skins)) target.Add(skin.HeroId, skins = []);
            // Of two matching rows with the same id the first stays.
            skins.TryAdd(skin.SkinId, skin);
        }
    }
}
