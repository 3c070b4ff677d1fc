namespace Brindlemoor.Game;

/// <summary>How heroes of a rarity are summoned.</summary>
public sealed class RarityHeroEntity(DB_RarityHero row)
{
    public Rarity Rarity { get; } = Read.Member<Rarity>(row.Rarity);
    /// <summary>What a fragment is worth in gems.</summary>
    public double BuyWithGems { get; } = row.BuyWithGems;
    public double NewHeroChance { get; } = row.NewHeroChance;
    /// <summary>After so many fragments without a new hero the next one is new.</summary>
    public int GuaranteedNewHero { get; } = row.GuaranteedNewHero;
}

/// <summary>The rarities of heroes.</summary>
public sealed class RarityHeroTable : BaseDataBase
{
    public OrderedDictionary<Rarity, RarityHeroEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_RarityHero.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(RarityHeroEntity e) => Dictionary.Add(e.Rarity, e);
}
