/*
 * Turns the rows of two database tables into lookups: what the step to the next star costs, by
 * theme, rarity and star, and what a hero gains, by theme and hero. InitDatabase wraps each row in
 * an entity and hands it to the matching Add method, which makes a nested level when its first row
 * comes. The readers find only what was added, so InitDatabase has to run before them.
 */
namespace Brindlemoor.Game;

/// <summary>What a hero's step to the next star costs.</summary>
public sealed class StarUpEntity(DB_HeroStarUpConsumption row)
{
    public RemoteEventType Type { get; } = Read.Member<RemoteEventType>(row.Event);
    public Rarity Rarity { get; } = Read.Member<Rarity>(row.Rarity);
    /// <summary>The star that the hero has before.</summary>
    public int Star { get; } = row.Star;
    public List<MaterialData> MaterialRequirement { get; } = row.MaterialRequirement.Materials();
    public int FragmentRequirement { get; } = row.FragmentRequirement;
}

/// <summary>What a hero gains with a star.</summary>
public sealed class StarUpBonusEntity(DB_HeroStarUpBonus row)
{
    public RemoteEventType Type { get; } = Read.Member<RemoteEventType>(row.Event);
    public int HeroId { get; } = row.HeroId;
    public OrderedDictionary<StatType, StatData> Bonuses { get; } = row.Bonus.StatsByType();
}

/// <summary>The stars of heroes.</summary>
public sealed class StarUpTable : BaseDataBase
{
    /// <summary>Costs by theme, rarity and star.</summary>
    public OrderedDictionary<RemoteEventType, OrderedDictionary<Rarity, OrderedDictionary<int, StarUpEntity>>> Dictionary { get; } = [];
    /// <summary>Gains by theme and hero; entry s is star s.</summary>
    public OrderedDictionary<RemoteEventType, OrderedDictionary<int, List<StarUpBonusEntity>>> Bonus { get; } = [];

    public override void InitDatabase()
    {
        DB_HeroStarUpConsumption.ForEachEntity(row => AddEntity(new(row)));
        DB_HeroStarUpBonus.ForEachEntity(row => AddEntityBonus(new(row)));
    }

    public void AddEntity(StarUpEntity e)
    {
        if (!Dictionary.TryGetValue(e.Type, out var rarities)) Dictionary.Add(e.Type, rarities = []);
        if (!rarities.TryGetValue(e.Rarity, out var stars)) rarities.Add(e.Rarity, stars = []);
        // Add throws on a second row with the same theme, rarity and star, so no cost is silently
        // replaced.
        stars.Add(e.Star, e);
    }

    public void AddEntityBonus(StarUpBonusEntity e)
    {
        if (!Bonus.TryGetValue(e.Type, out var heroes)) Bonus.Add(e.Type, heroes = []);
        // The entity holds no star number: its place in the list follows from the order of the
        // rows, so a row out of order shifts the gains.
        heroes.ListOf(e.HeroId).Add(e);
    }

    public List<StarUpBonusEntity>? GetEntity(RemoteEventType type, int heroId) =>
        Bonus.TryGetValue(type, out var heroes) ? heroes.GetValueOrDefault(heroId) : null;

    /// <summary>
    /// Counts cost rows: stars 0 to 4 give 5. A missing theme or rarity throws instead of giving 0.
    /// </summary>
    internal int CountStars(RemoteEventType type, Rarity rarity) =>
        Dictionary.TryGetValue(type, out var rarities) && rarities.TryGetValue(rarity, out var stars)
            ? stars.Count
            : throw new FormatException($"there are no stars for {rarity} heroes of {type}");
}
