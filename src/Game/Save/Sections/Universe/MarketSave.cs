/// <summary>The market of the side village.</summary>
public sealed partial class MarketSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>By the building whose goods are sold.</summary>
    public Dictionary<int, MarketItemSave> Dictionary = [];
    public int Buyer;

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
        Buyer = 0;
    }

    public void UniverseClear() => Clear();

    /// <summary>Whether a place sells from the start; most wait for their lesson.</summary>
    public bool GetInitialSellingStatus(int index)
    {
        var tutorial = DataManager.Save.Tutorial.Complete;
        return DataManager.Live.Local.Event switch
        {
            RemoteEventType.Autumn => true,
            RemoteEventType.SkyIsland => index == 0 && tutorial.Contains(30004),
            RemoteEventType.Forest => index == 0 && tutorial.Contains(50004),
            _ => false,
        };
    }

    public void BuyBuyer()
    {
        Buyer++;
        Dirty();
    }
}

/// <summary>One place of the market.</summary>
public sealed class MarketItemSave
{
    public int Id;
    public bool IsSell = true;
    public int Level;

    public void SetSell(bool isSell)
    {
        IsSell = isSell;
        DataManager.Save.Market.Dirty();
    }

    public void ToggleSell()
    {
        IsSell = !IsSell;
        Save();
    }

    public void Upgrade()
    {
        Level++;
        Save();
    }

    public void Save() => DataManager.Save.Market.Save();
}
