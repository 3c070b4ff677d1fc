/// <summary>Collections of heroes.</summary>
public sealed class AchievementsHeroSave : BaseDataSave
{
    public Dictionary<string, AchievementsHeroCollectSave> Collects = [];

    public override void Fix()
    {
        base.Fix();
        Collects ??= [];
    }
}

/// <summary>Collections of outfits.</summary>
public sealed class AchievementsSkinSave : BaseDataSave
{
    public Dictionary<string, AchievementsSkinCollectSave> Collects = [];

    public override void Fix()
    {
        base.Fix();
        Collects ??= [];
    }
}

/// <summary>A collection: its reward is due when the player has seen all of it.</summary>
public abstract class AchievementsCollectSave
{
    public bool IsClaimed;
    public Dictionary<string, AchievementsSkinItemSave> Item = [];

    public int Confirm => Count(static item => item.IsConfirm);
    /// <summary>All of it was seen; the reward is due.</summary>
    public bool HasClaim => !IsClaimed && Item.Count > 0 && Confirm == Item.Count;
    public bool HasConfirm => Count(static item => item.HasConfirm) > 0;
    public bool FullConfirm => Item.Count > 0 && Count(static item => item.IsConfirm || !item.IsLock) == Item.Count;
    /// <summary>All of it is there, and a look at it pays.</summary>
    public bool HasReward => !IsClaimed && FullConfirm;
    /// <summary>Something of it hasn't been seen yet, or it pays.</summary>
    public bool HasNews => !IsClaimed && HasConfirm || HasReward;

    public void Claim()
    {
        IsClaimed = true;
        Dirty();
    }

    public void Dirty() => Owner.Dirty();
    public void SaveDirty() => Owner.SaveDirty();

    protected abstract BaseDataSave Owner { get; }

    int Count(Predicate<AchievementsSkinItemSave> holds)
    {
        var count = 0;
        foreach (var item in Item.Values)
            if (holds(item)) count++;
        return count;
    }
}

/// <summary>One collection of heroes.</summary>
public sealed class AchievementsHeroCollectSave : AchievementsCollectSave
{
    protected override BaseDataSave Owner => DataManager.Save.AchievementsHero;
}

/// <summary>One collection of outfits.</summary>
public sealed class AchievementsSkinCollectSave : AchievementsCollectSave
{
    protected override BaseDataSave Owner => DataManager.Save.AchievementsSkin;
}

/// <summary>One hero or outfit of a collection.</summary>
public sealed class AchievementsSkinItemSave
{
    public string Id = "";
    public bool IsLock = true;
    /// <summary>The player has seen that it is unlocked.</summary>
    public bool IsConfirm;

    public bool HasConfirm => !IsLock && !IsConfirm;

    public void UnLock() => IsLock = false;
    public void Confirm() => IsConfirm = true;
}
