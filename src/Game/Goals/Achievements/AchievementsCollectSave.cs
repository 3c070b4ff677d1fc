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

    public int Confirm => Item.Values.Count(i => i.IsConfirm);
    public bool HasClaim => !IsClaimed && Confirm == Item.Count;
    public bool HasConfirm => Item.Values.Any(i => i.HasConfirm);
    public bool FullConfirm => Item.Values.All(i => i.IsConfirm || !i.IsLock);

    public void Claim()
    {
        IsClaimed = true;
        Dirty();
    }

    public void Dirty() => Owner.Dirty();
    public void SaveDirty() => Owner.SaveDirty();

    protected abstract BaseDataSave Owner { get; }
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
