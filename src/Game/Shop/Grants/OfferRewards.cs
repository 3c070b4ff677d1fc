namespace Brindlemoor.Game;

/// <summary>A timed offer. Its contents change with the remote switch, its count goes on.</summary>
public sealed class PackagePurchaseReward(PackageEntity row, string key) : PurchaseReward(key)
{
    public override bool IsUsedUp => row.Turn <= 0;

    protected override void OnCollect()
    {
        Give(row.Reward);
        SOPackageBuy.Instance?.Buy(row.Type);
    }
}

/// <summary>One of the things from which the player picks.</summary>
public sealed class PickOnePackagePurchaseReward(PickOnePackageRewardEntity choice) : PurchaseReward(choice.ProductId)
{
    static PickOneSave Save => DataManager.Save.PickOne;

    public override bool IsUsedUp => Save.PickOneStatus.IsPurchase || DataManager.Base.PickOne.CurrentPackageTier?.GetPackageReward(OfferKey) is null;

    protected override void OnCollect()
    {
        Give(choice.Reward);
        Save.PurchaseSuccess();
        this.PostEvent(EventID.PurchasePickOne);
    }
}

/// <summary>A gift of the golden statue, which the statue hands over.</summary>
public sealed class PackagePurchaseRewardGoldenBoostNew(string key) : PurchaseReward(key)
{
    static GoldenBoostNewSave Save => DataManager.Save.GoldenBoostNew;

    int Index => DataManager.Base.Map.Data.GoldenBoostNew?.Rewards.FindIndex(gift => gift.RequireReward?.Data is string id && id == OfferKey) ?? -1;

    public override bool IsUsedUp => Index is var index && (index < 0 || Save.IndexPurchase.Contains(index));

    protected override void OnCollect()
    {
        Save.Buy(Index);
        SOPackageBuy.Instance?.Buy(PackageType.GoldenBoostNew);
    }
}

/// <summary>Further rewards along the way of a side village, also of one that has just closed.</summary>
public sealed class EventPremiumPurchaseReward(string key) : PurchaseReward(key)
{
    protected override void OnCollect()
    {
        var save = DataManager.Save;
        if (save.RemoteEvent.End.IsValid)
        {
            save.RemoteEvent.End.isPremium = true;
            save.RemoteEvent.Dirty();
            return;
        }
        save.CurrencyMilestone.BuyPremium = true;
        save.CurrencyMilestone.Dirty();
        this.PostEvent(EventID.BuyPremiumMilestoneUniverse);
    }
}

/// <summary>Further rewards of a season.</summary>
public sealed class BattlePassPurchaseReward(BattlePassRankProductionEntity track) : PurchaseReward(track.ProductId)
{
    protected override void OnCollect()
    {
        DataManager.Save.BattlePassMilestone.PurchaseBattlePass(track.BattlePassType);
        if (!DataManager.Save.Setting.Frame.GetValueOrDefault(Constant.FrameAvatarBattlePass)) Give(new LootData($"FrameAvatar;{Constant.FrameAvatarBattlePass};1"));
    }
}
