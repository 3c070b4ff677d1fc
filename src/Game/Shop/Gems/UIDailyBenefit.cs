/*
 * Offers a configured number of gems for each day. Save.Day holds whether they are still there,
 * and HasGift, Pick and the button's wait read it from there, so Claim has nothing else to keep in
 * step. Enter and Exit tie the button's redraw to the start of a new day.
 */
namespace Brindlemoor.Game;

/// <summary>A few gems each day, for looking in.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    Event _evtNextDay = null!, _evtDailyBenefitClaimed = null!;
    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;

    public override bool HasGift => Save.IsBenefit;

    public override SceneObject? Pick => HasGift ? _reward.Object.Parent : null;

    static DaySave Save => DataManager.Save.Day;
    static LootData Gems => new MaterialData { Type = MaterialType.Gem, Value = DataManager.Live.Config.DailyBenefit_Gem }.ToLootData();

    public override void Init()
    {
        base.Init();
        _reward.Set([Gems]);
        // A wait of zero means ready to take; after that it is what Save.Next gives. It is passed
        // as a function, so a refresh reads the save anew.
        _obtain.Set(() => Save.IsBenefit ? TimeSpan.Zero : Save.Next, Claim);
    }

    public override void Enter()
    {
        base.Enter();
        _obtain.Refresh();
        Hear(_evtNextDay, _obtain.Refresh);
    }

    public override void Exit()
    {
        StopHearing(_evtNextDay, _obtain.Refresh);
        base.Exit();
    }

    bool Claim()
    {
        if (!Save.IsBenefit)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Market/NotClaimDailyBenefit");
            return false;
        }
        // Booked before the loot and the event, so those who hear the event find the new state.
        Save.ClaimBenefit();
        SOLootShow.Instance?.Loot([Gems], Location.DailyBenefit, "Reward");
        _evtDailyBenefitClaimed.Raise();
        return true;
    }

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        return ShopLayout.Shelf(shelf, ShopStatus.DailyBenefit, "Shop/Today", ShopLayout.Strip("GemPack/Gem", "Shop/TodayText",
            LootRow.Build(out shelf._reward, 0.9f), Kit.Obtain(out shelf._obtain, 230)));
    }
}
