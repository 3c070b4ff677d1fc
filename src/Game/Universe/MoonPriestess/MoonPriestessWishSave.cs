/// <summary>Wishes that the moon shrine can be asked for.</summary>
public sealed class MoonPriestessWishSave : BaseDataSave, IUniverse, IFixUniverse
{
    public int WishCount;
    public List<MoonPriestessWishItemSave> MoonPriestessWish = [];

    public override void Fix()
    {
        base.Fix();
        MoonPriestessWish ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        MoonPriestessWish.Clear();
        WishCount = 0;
    }

    public void UniverseClear() => Clear();

    public void PlusWishCount()
    {
        WishCount++;
        Dirty();
    }
}

/// <summary>One place for a wish, and the wish that could take it.</summary>
public sealed class MoonPriestessWishItemSave
{
    public int Id;
    public MoonPriestessWish? MainWish;
    public MoonPriestessWish SubWish = new();

    public void RefreshNewWish(MoonPriestessWish newWish)
    {
        newWish.Id = Id;
        MainWish = newWish;
        SetSubWish(new MoonPriestessWish { Id = Id });
    }

    public void SetSubWish(MoonPriestessWish wish)
    {
        SubWish = wish;
        DataManager.Save.MoonPriestessWish.Dirty();
    }
}

/// <summary>One wish and the crystals it asks for.</summary>
public sealed class MoonPriestessWish
{
    /// <summary>Its place.</summary>
    public int Id;
    public int WishId;
    public List<MoonPriestessSlotData> RequireCrystal = [];

    public bool CanSubmitDoneWish() => RequireCrystal.IsEnough();
    public MoonPriestessWishItemSave GetItemSave() => DataManager.Save.MoonPriestessWish.MoonPriestessWish[Id];
}
