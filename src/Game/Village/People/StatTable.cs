namespace Brindlemoor.Game;

/// <summary>A need of villagers, from 0 (empty) to 1 (content).</summary>
public sealed class StatEntity(DB_Stat row)
{
    public GameMode Mode { get; } = Read.Member<GameMode>(row.Mode);
    public StatType Stat { get; } = Read.Member<StatType>(row.Stat);
    /// <summary>What a newcomer begins with.</summary>
    public double Value { get; } = row.Value;
    /// <summary>Used up in a minute of the game's clock at work.</summary>
    public float WorkingLossy { get; } = row.WorkingLossy;
    public float NotWorkingLossy { get; } = row.NotWorkingLossy;
    /// <summary>How many collapses a villager survives.</summary>
    public int TimeToDie { get; } = row.TimeToDie;
    /// <summary>Seconds that a collapse lasts.</summary>
    public float TimeRecovery { get; } = row.TimeRecovery;
    /// <summary>Below it the villager collapses.</summary>
    public float Exhausted { get; } = row.Exhausted;
    /// <summary>At it and below the villager complains.</summary>
    public float Emoji { get; } = row.Emoji;
    /// <summary>At it and below the need's bar shows.</summary>
    public float Bar { get; } = row.Bar;
}

/// <summary>The needs of villagers in the main village and in the side villages.</summary>
public sealed class StatTable : BaseDataBase
{
    readonly OrderedDictionary<GameMode, OrderedDictionary<StatType, StatEntity>> _dictionary = [];

    /// <summary>The needs where the player is now.</summary>
    public OrderedDictionary<StatType, StatEntity> Entities => _dictionary[DataManager.Live.Local.Mode];

    public override void InitDatabase() => DB_Stat.ForEachEntity(row => AddEntity(new(row)));

    public void AddEntity(StatEntity e)
    {
        if (!_dictionary.TryGetValue(e.Mode, out var needs)) _dictionary.Add(e.Mode, needs = []);
        needs.Add(e.Stat, e);
    }
}
