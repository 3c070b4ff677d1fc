namespace Brindlemoor.Game;

/// <summary>A frame for the player's picture.</summary>
public sealed class FrameAvatarEntity(DB_FrameAvatar row)
{
    public int FrameId { get; } = row.FrameId;
    /// <summary>Where one gets it, as the key of a text; empty for nowhere in particular.</summary>
    public string PlaceOfReceipt { get; } = row.PlaceOfReceipt;
}

/// <summary>The frames for the player's picture.</summary>
public sealed class FrameAvatarTable : BaseDataBase
{
    public OrderedDictionary<int, FrameAvatarEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_FrameAvatar.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(FrameAvatarEntity e) => Dictionary.TryAdd(e.FrameId, e);
}
