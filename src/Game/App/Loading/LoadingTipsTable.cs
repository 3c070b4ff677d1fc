namespace Brindlemoor.Game;

/// <summary>How many tips there are while a scene loads.</summary>
public sealed class LoadingTipsEntity(DB_LoadingTips row)
{
    /// <summary>The scene.</summary>
    public string TipId { get; } = row.TipId;
    public int Size { get; } = row.Size;
}

/// <summary>The tips while scenes load.</summary>
public sealed class LoadingTipsTable : BaseDataBase
{
    public OrderedDictionary<string, LoadingTipsEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_LoadingTips.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(LoadingTipsEntity e) => Dictionary.Add(e.TipId, e);
}
