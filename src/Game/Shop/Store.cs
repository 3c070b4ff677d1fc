namespace Brindlemoor.Game;

/// <summary>
/// Whatever the player takes from a card, an offer or a popup is taken here. Nothing costs money: the store only knows how
/// often a thing can be had, and says when it can be had again.
/// </summary>
public static class Store
{
    /// <summary>It can't be had any more.</summary>
    public static readonly TimeSpan Never = TimeSpan.MaxValue;

    /// <summary>At the end of a row's product it stands for any ending: all of these share one wait.</summary>
    const char Any = '*';

    /// <summary>Red dots ask often.</summary>
    static readonly RunStatic<Dictionary<string, (DB_ShopWait Row, string Kind)?>> Rows = new(static () => []);

    static StoreSave Save => DataManager.Save.Store;

    public static bool IsReady(string productId) => Wait(productId) <= TimeSpan.Zero;

    /// <summary>How long until it can be had; zero when that is now.</summary>
    public static TimeSpan Wait(string productId)
    {
        if (PurchaseRewardFactory.GetReward(productId) is not { } reward || reward.IsUsedUp) return Never;
        if (Row(productId) is not (var row, var kind)) return TimeSpan.Zero;
        var now = DateTimeManager.NowUtc;
        Save.Agree(now.Date);
        var next = Save.FirstDay.AddDays(row.FirstDay);
        if (row.Days < 0 && reward.StillRuns > TimeSpan.Zero) next = Later(next, now + reward.StillRuns);
        if (row.Days >= 0 && Save.Taken.TryGetValue(kind, out var taken)) next = Later(next, taken.AddDays(row.Days));
        return next > now ? next - now : TimeSpan.Zero;
    }

    /// <summary>How many days pass before it can be had once more; none where it has no rhythm.</summary>
    public static int? DaysBetween(string productId) => Row(productId)?.Row.Days;

    /// <summary>
    /// Gives what belongs to the product and tells everybody. What can't be had yet is refused with a word to the player, and
    /// nothing changes.
    /// </summary>
    public static bool Take(string productId)
    {
        var wait = Wait(productId);
        if (wait > TimeSpan.Zero)
        {
            Refuse(wait);
            return false;
        }
        PurchaseRewardFactory.GetReward(productId)!.Collect();
        if (Row(productId) is (_, var kind)) Save.Take(kind);
        Announce(productId);
        return true;
    }

    /// <summary>What the player reads who taps too early.</summary>
    static void Refuse(TimeSpan wait) => GameScene.Instance?.View<UIToast>()?
        .Show(wait == Never ? Localisation.Get("Shop/Taken") : string.Format(Localisation.Get("Shop/Ready"), wait.Show()), ToastType.Normal);

    static void Announce(string productId)
    {
        // Who takes his first thing between two fights gets the welcome basket at home.
        if (!DataManager.Save.FirstPurchase.IsSuccess) DataManager.Save.FirstPurchase.SetClaim(true);
        DataManager.Save.PostEvent(EventID.GamePurchaseSuccess, productId);
        DataManager.Save.Cloud.Trigger(1000);
        if (CloudManager.HasInstance) CloudManager.Instance.Save(false);
        Goals.Done(RequireType.AnyPurchase);
    }

    /// <summary>When it can be had, and the name under which that is kept: some products share one.</summary>
    static (DB_ShopWait Row, string Kind)? Row(string productId) => Rows.Value.TryGetValue(productId, out var known) ? known : Rows.Value[productId] = FindRow(productId);

    static (DB_ShopWait, string)? FindRow(string productId) => DB_ShopWait.FindEntity(row => row.Product.EndsWith(Any)
        ? productId.StartsWith(ProductData.IdOf(row.Product[..^1]), StringComparison.Ordinal)
        : productId == ProductData.IdOf(row.Product)) is { } row ? (row, row.Product.TrimEnd(Any)) : null;

    static DateTime Later(DateTime one, DateTime other) => one > other ? one : other;
}
