/// <summary>The gains of the main village.</summary>
public sealed class UIOfflineNormal : UIOffline
{
    [Template("Views/UIOfflineNormal")]
    static SceneObject Build() => Build(new UIOfflineNormal());

    internal override double AdsMul => Config.Offline_AdsNormalClaimMul;
    /// <summary>
    /// The save is read at each call, so a player who gets VIP has the longer limit at the next
    /// look, without a new view.
    /// </summary>
    protected override TimeSpan MaxOfflineTime => TimeSpan.FromHours(DataManager.Save.Vip.IsVip ? Config.Vip_MaxHoursOffline : Config.Offline_MaxHoursNormal);

    protected override List<LootData> GetReward(double totalMinutes) => OfflineGains.OfVillage(totalMinutes);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.GameChangeVip, OnChangeVip);
    }

    /// <summary>More hours count at once.</summary>
    void OnChangeVip()
    {
        // While the view is hidden the event changes nothing.
        if (IsShow) UpdateUI();
    }
}

/// <summary>The gains of a side village.</summary>
public sealed class UIOfflineUniverse : UIOffline
{
    [Template("Views/UIOfflineUniverse")]
    static SceneObject Build() => Build(new UIOfflineUniverse());

    internal override double AdsMul => Config.Offline_AdsUniverseClaimMul;
    /// <summary>
    /// VIP has no part in this limit, so this view, unlike that of the main village, needn't hear
    /// when it changes.
    /// </summary>
    protected override TimeSpan MaxOfflineTime => TimeSpan.FromHours(Config.Offline_MaxHoursNormal);

    protected override List<LootData> GetReward(double totalMinutes) => OfflineGains.OfUniverse(totalMinutes);
}
