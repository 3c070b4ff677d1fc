namespace Brindlemoor.Game;

/// <summary>A pack of gems: more for the first of all, and more once on each bonus weekend.</summary>
public sealed class GemPurchaseReward(GemPackEntity row) : PurchaseReward(row.ProductId)
{
    protected override void OnCollect()
    {
        var save = DataManager.Save;
        List<LootData> gems = [row.Reward.Clone()];
        if (save.Shop.IsFirstPurchaseGem)
        {
            gems.Add(Gems(row.Extra));
            save.Shop.CollectFirstPurchaseGem();
            this.PostEvent(EventID.FirstPurchaseGem);
        }
        if (save.BonusGem.Items.GetValueOrDefault(row.Id) is { Bonus: true } bonus)
        {
            gems.Add(Gems(row.Bonus));
            bonus.SetBonus(false);
            this.PostEvent(EventID.PurchaseBonusGem, row.Id);
        }
        Give(gems.Merge());
    }

    static LootData Gems(double value) => new MaterialData { Type = MaterialType.Gem, Value = value }.ToLootData();
}

/// <summary>A month of daily gems, and some at once.</summary>
public sealed class GemMonthPurchaseReward(string key) : PurchaseReward(key)
{
    public override TimeSpan StillRuns => DataManager.Save.GemMonth.TimeRemain;

    protected override void OnCollect()
    {
        var config = DataManager.Live.Config;
        DataManager.Save.GemMonth.SetLastTime(config.MonthGem_DurationDay);
        Give(new MaterialData { Type = MaterialType.Gem, Value = config.MonthGem_OneTime }.ToLootData());
    }
}

/// <summary>What is lengthened before it ends, so that nobody loses it by sleeping in.</summary>
public abstract class RenewedPurchaseReward(string key) : PurchaseReward(key)
{
    static readonly TimeSpan Early = TimeSpan.FromDays(3);

    protected abstract TimeSpan Left { get; }
    public override TimeSpan StillRuns => Left - Early;
}

/// <summary>VIP days.</summary>
public sealed class VipPurchaseReward(string key) : RenewedPurchaseReward(key)
{
    protected override TimeSpan Left => DataManager.Save.Vip.TimeRemainVip;
    protected override void OnCollect() => DataManager.Save.Vip.SetLastTimeVip(DataManager.Live.Config.Vip_DurationDay);
}

/// <summary>Days without advertisements.</summary>
public sealed class RemoveAdPurchaseReward(RemoveAdEntity row, string key) : RenewedPurchaseReward(key)
{
    protected override TimeSpan Left => DataManager.Save.Ad.TimeRemainRemoveAd;
    protected override void OnCollect() => DataManager.Save.Ad.SetLastTimeRemainRemoveAd(row.Day);
}

/// <summary>No more advertisements that come by themselves.</summary>
public sealed class RemoveAdPurchaseInter(string key) : PurchaseReward(key)
{
    public override bool IsUsedUp => !DataManager.Save.Ad.IsShowInter;

    protected override void OnCollect()
    {
        DataManager.Save.Ad.SetAdValue(AdType.Inter, false);
        this.PostEvent(EventID.RemoveAdInterstitial);
    }
}
