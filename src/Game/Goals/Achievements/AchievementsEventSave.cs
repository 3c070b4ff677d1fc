/// <summary>The best result in each side village.</summary>
public sealed class AchievementsEventSave : BaseDataSave
{
    public Dictionary<RemoteEventType, AchievementsEventItemSave> Items = [];

    public override void Fix()
    {
        base.Fix();
        Items ??= [];
        // Map ids share a theme per hundred: 201 and 202 both give 2. TryAdd leaves an existing
        // result alone, so only a new theme marks the save dirty.
        foreach (var theme in DataManager.Base.Map.UniverseMaps.Keys.Select(id => (RemoteEventType)(id / 100)))
            if (Items.TryAdd(theme, new AchievementsEventItemSave { Type = theme })) Dirty();
    }

    /// <summary>
    /// Throws for a theme without an entry, so Fix must have run before.
    /// </summary>
    public void EndEvent(RemoteEventType type, double score, int rank) => Items[type].EndEvent(score, rank);
}

/// <summary>The best result in one side village.</summary>
public sealed class AchievementsEventItemSave
{
    public const int NoRank = 999999;

    public RemoteEventType Type;
    public double HighScore;
    /// <summary>
    /// Lower ranks are better, so the large NoRank gives way to a smaller one in Math.Min.
    /// </summary>
    public int HighRank = NoRank;
    /// <summary>The best rank that the player has seen.</summary>
    public int ConfirmRank = NoRank;

    /// <summary>The player has been there.</summary>
    public bool IsKnown => HighScore > 0 || HighRank != NoRank;
    public bool IsConfirmRank => HighRank < ConfirmRank;

    public void EndEvent(double score, int rank)
    {
        // Score and rank improve separately: 100 at rank 5, then 80 at rank 3, leaves 100 and 3.
        if (score <= HighScore && rank >= HighRank) return;
        HighScore = Math.Max(HighScore, score);
        HighRank = Math.Min(HighRank, rank);
        Dirty();
    }

    /// <summary>
    /// UIAchievementsEvent calls this after showing the row, which can thus still tell a new rank.
    /// </summary>
    public void CheckConfirmRank()
    {
        if (!IsConfirmRank) return;
        ConfirmRank = HighRank;
        Dirty();
    }

    public void Dirty() => DataManager.Save.AchievementsEvent.Dirty();
    public void SaveDirty() => DataManager.Save.AchievementsEvent.SaveDirty();
}
