/*
 * Ends a bought time without advertisements and pays the bonuses that come with such purchases.
 * SOAdRemove keeps one calendar appointment for the end of that time and then switches the
 * advertisements on again. The two reward entities read their loot on Enter, listen for
 * GamePurchaseSuccess and hand out a copy when the product id is one of theirs.
 */
namespace Brindlemoor.Game;

/// <summary>Brings the scenes back when the time without them is over.</summary>
public sealed class SOAdRemove : SOEntity
{
    Calendar.Appointment? _end;

    static AdSave Save => DataManager.Save.Ad;

    public override void Enter()
    {
        base.Enter();
        Hear(EventID.GameChangeRemoveAd, CheckRemoveAd);
        CheckRemoveAd();
    }

    public override void Exit()
    {
        base.Exit();
        _end?.Cancel();
    }

    void CheckRemoveAd()
    {
        // The event posted at the end comes back to this method, as Enter hears it too. This line
        // stops that second round.
        if (Save.IsShowReward) return;
        _end?.Cancel();
        if (Save.TimeRemainRemoveAd > TimeSpan.Zero)
        {
            // The remaining time is measured again when the appointment comes, so days added in
            // between lead to another appointment and not to an early end. The old one is
            // cancelled first, so that two never run side by side.
            _end = Calendar.AtMoment(Save.LastTimeRemainRemoveAd, CheckRemoveAd);
            return;
        }
        Save.SetAdValue(AdType.Reward, true);
        Save.Save();
        this.PostEvent(EventID.GameChangeRemoveAd);
    }
}

/// <summary>Something on top for whoever takes days without advertisements for the first time.</summary>
public sealed class SOAdRemoveFirstReward : SOEntity
{
    Event _evtAdRemoveFirstReward = null!;
    internal string _firstReward = "TimeTicket;2";

    public List<LootData> LootRewards { get; private set; } = [];

    public override void Enter()
    {
        base.Enter();
        LootRewards = AdRewards.Read(_firstReward);
        Hear<string>(EventID.GamePurchaseSuccess, OnTaken);
    }

    public void OnRemoveAd(string productId)
    {
        if (DataManager.Save.Ad.IsFirstBuy) return;
        // Marked before the loot is given, so a second purchase stops at the line above.
        DataManager.Save.Ad.SetFirstBuy();
        SOLootShow.Instance?.Loot(LootRewards.Clone(), Location.Purchase, productId);
        _evtAdRemoveFirstReward.Raise();
    }

    void OnTaken(string productId)
    {
        // The normal and the discounted product of a row both count.
        if (DataManager.Base.RemoveAd.Dictionary.Values.Any(row => row.Product == productId || row.ProductDiscount == productId)) OnRemoveAd(productId);
    }
}

/// <summary>Something on top for whoever wants none to come by itself.</summary>
public sealed class SOAdRemoveInterReward : SOEntity
{
    public List<LootData> LootRewards { get; private set; } = [];

    public override void Enter()
    {
        base.Enter();
        LootRewards = AdRewards.Read(DataManager.Live.Config.AdInter_Reward);
        // Whoever has switched them off already isn't listened to, and so gets no second bonus.
        if (DataManager.Save.Ad.IsShowInter) Hear<string>(EventID.GamePurchaseSuccess, OnTaken);
    }

    public void OnRemoveAd(string productId) => SOLootShow.Instance?.Loot(LootRewards.Clone(), Location.Purchase, productId);

    void OnTaken(string productId)
    {
        if (productId != Products.RemoveAdInter && productId != Products.RemoveAdInterDiscount) return;
        // Once is for good.
        StopHearing(EventID.GamePurchaseSuccess, (Action<string>)OnTaken);
        OnRemoveAd(productId);
    }
}

static class AdRewards
{
    /// <summary>
    /// A bar parts the rewards: "A;1|B;2" gives two, and "TimeTicket;2" gives one.
    /// </summary>
    public static List<LootData> Read(string text) => [.. text.Split('|').Select(static part => new LootData(part))];
}
