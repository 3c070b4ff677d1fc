namespace Brindlemoor.Game;

/// <summary>What a hero gains at a level, and what the step to the next one costs.</summary>
public sealed class LevelUpEntity(DB_HeroLevelUpConsumption row)
{
    public RemoteEventType Type { get; } = Read.Member<RemoteEventType>(row.Event);
    /// <summary>A rarity, or the id of a hero with levels of its own.</summary>
    public string Key { get; } = row.Rarity;
    public int Level { get; } = row.Level;
    public List<MaterialData> MaterialRequirement { get; internal set => (field, _taught) = (value, null); } = row.MaterialRequirement.Materials();
    /// <summary>The same for somebody whom the team teaches.</summary>
    public List<MaterialData> TaughtRequirement => _taught ??=
        [.. MaterialRequirement.Select(static price => new MaterialData { Type = price.Type, Value = Math.Ceiling(price.Value * DataManager.Live.Config.Hero_TaughtShare) })];
    List<MaterialData>? _taught;
    public int AutoHeroFragmentRequirement { get; } = row.AutoHeroFragmentRequirement;
    public OrderedDictionary<StatType, StatData> Bonuses { get; } = row.Bonus.StatsByType();
}

/// <summary>The levels of heroes by theme and rarity.</summary>
public sealed class LevelUpTable : BaseDataBase, ILiveUpdate
{
    readonly OrderedDictionary<RemoteEventType, OrderedDictionary<string, List<LevelUpEntity>>> _data = [];

    public override void InitDatabase()
    {
        DB_HeroLevelUpConsumption.ForEachEntity(row => AddEntity(new(row)));
        foreach (var (type, lists) in _data)
            if (lists.Values.Any(levels => levels.Exists(level => level.AutoHeroFragmentRequirement > 0))) DataManager.Base.Hero.AddAutoHero(type);
    }

    /// <summary>Reads again what the levels cost.</summary>
    public void LiveUpdate() => DB_HeroLevelUpConsumption.ForEachEntity(row =>
        _data[Read.Member<RemoteEventType>(row.Event)][row.Rarity][row.Level].MaterialRequirement = row.MaterialRequirement.Materials());

    public void AddEntity(LevelUpEntity e)
    {
        if (!_data.TryGetValue(e.Type, out var lists)) _data.Add(e.Type, lists = []);
        lists.ListOf(e.Key).Add(e);
    }

    /// <summary>The levels of a hero: its own, else those of its rarity. Entry l is level l.</summary>
    public List<LevelUpEntity> GetEntity(RemoteEventType type, Rarity rarity, int id) =>
        _data.TryGetValue(type, out var lists) && (lists.TryGetValue(id.ToString(), out var levels) || lists.TryGetValue(rarity.ToString(), out levels))
            ? levels
            : throw new FormatException($"there are no levels for {rarity} heroes of {type}");
}
