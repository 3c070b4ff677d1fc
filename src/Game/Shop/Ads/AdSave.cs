/// <summary>Which advertisements are shown, until when they are not, and when the next comes by itself.</summary>
public sealed class AdSave : BaseDataSave
{
    public Dictionary<AdType, AdData> Dictionary = [];
    /// <summary>Until then there are none.</summary>
    public DateTime LastTimeRemainRemoveAd;
    public DateTime LastTimeAutoInterAd;
    public int Preview;
    /// <summary>The offer without advertisements was taken once.</summary>
    public bool IsFirstBuy;
    public bool IsShowDiscount;
    public DateTime LastTimeActiveDiscount;
    public DateTime LastTimeAutoInterAdEvent;
    public bool IsActiveDiscountInter;
    public bool IsShowDiscountInter;
    public bool IsFirstShowInter;
    /// <summary>From then on there is an offer against those that come by themselves.</summary>
    public DateTime InitInterTime;
    /// <summary>The scenes that were played lately, the last at the end: they wait until it is their turn again.</summary>
    public List<string> Seen = [];
    /// <summary>All that were ever played.</summary>
    public List<string> Known = [];

    public bool IsShowReward => Dictionary[AdType.Reward].Value;
    public bool IsShowBanner => Dictionary[AdType.Banner].Value;
    public bool IsShowInter => Dictionary[AdType.Inter].Value;
    /// <summary>Nobody can wish to skip what he has never seen.</summary>
    public bool HasSeenScene => Dictionary[AdType.Reward].ProductCount > 0;
    public TimeSpan TimeRemainRemoveAd => LastTimeRemainRemoveAd - DateTimeManager.NowUtc;
    public TimeSpan TimeAutoInterAd => LastTimeAutoInterAd - DateTimeManager.NowUtc;
    public TimeSpan TimeAutoInterAdEvent => LastTimeAutoInterAdEvent - DateTimeManager.NowUtc;
    public TimeSpan LastTimeInitInterTime => InitInterTime - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        Seen ??= [];
        if (Known is not { Count: > 0 }) Known = [.. Seen];
        foreach (var type in Enum.GetValues<AdType>())
            if (Dictionary.TryAdd(type, new AdData { Type = type })) Dirty();
        if (InitInterTime == default) Set(ref InitInterTime, DateTimeManager.NowUtc.AddDays(2));
        FixVersion(1, () =>
        {
            if (LastTimeRemainRemoveAd == default) return;
            IsFirstBuy = true;
            EndDiscount();
        });
        FixVersion(2, () =>
        {
            if (LastTimeActiveDiscount == default) return;
            IsFirstBuy = false;
            ActiveDiscount();
        });
    }

    public override void Clear()
    {
        base.Clear();
        LastTimeRemainRemoveAd = LastTimeAutoInterAd = LastTimeAutoInterAdEvent = InitInterTime = default;
        foreach (var ad in Dictionary.Values) ad.Clear();
    }

    public void Tracking(AdType type)
    {
        Dictionary[type].ShowSuccess();
        Dirty();
    }

    public void SetAdValue(AdType type, bool value)
    {
        if (Dictionary[type].Value == value) return;
        Dictionary[type].SetValue(value);
        Dirty();
    }

    public void SetLastTimeRemainRemoveAd(int days) => SetLastTimeRemainRemoveAdHour(days * 24);

    /// <summary>Lengthens a running time without advertisements, or begins one now.</summary>
    public void SetLastTimeRemainRemoveAdHour(int hours)
    {
        if (IsShowReward) ResetPreview();
        LastTimeRemainRemoveAd = (TimeRemainRemoveAd > TimeSpan.Zero ? LastTimeRemainRemoveAd : DateTimeManager.NowUtc).AddHours(hours);
        SetAdValue(AdType.Reward, false);
        if (IsShowDiscount && DataManager.Base.RemoveAd.Dictionary.Values.FirstOrDefault(o => o.ProductDiscount is not null) is { } offer && hours / 24 >= offer.Day) EndDiscount();
        Save();
        this.PostEvent(EventID.GameChangeRemoveAd);
    }

    public void ActiveDiscount() => SetDiscount(true);
    public void EndDiscount() => SetDiscount(false);
    public void SetFirstBuy() => Set(ref IsFirstBuy, true);
    public void CountPreview() => Set(ref Preview, Preview + 1);
    public void ResetPreview() => Set(ref Preview, 0);
    public void FirstShowInter() => SetFirstShowInter();

    public void ActiveDiscountInter()
    {
        IsActiveDiscountInter = IsShowDiscountInter = true;
        Dirty();
    }

    public void EndDiscountInter()
    {
        if (IsShowDiscountInter) Set(ref IsShowDiscountInter, false);
    }

    public void SetFirstShowInter()
    {
        if (!IsFirstShowInter) Set(ref IsFirstShowInter, true);
    }

    /// <summary>When the next comes by itself in the main village: after the first wait, then after the second.</summary>
    public void SetLastTimeAutoInterAd(bool active)
    {
        var (first, next) = DataManager.Live.Config.AdInter_AutoShowSeconds;
        var isShown = DataManager.Live.Local.IsFirstAutoInterstitialAds;
        if (LastTimeAutoInterAd == default || !isShown) LastTimeAutoInterAd = DateTimeManager.NowUtc.AddSeconds(first);
        var least = active || isShown ? next : 0;
        if (TimeAutoInterAd.TotalSeconds < least) LastTimeAutoInterAd = DateTimeManager.NowUtc.AddSeconds(next);
        Save();
    }

    /// <summary>The same in the side village, where time already spent there counts.</summary>
    public void SetLastTimeAutoInterAdEvent(bool active)
    {
        var (first, next) = DataManager.Live.Config.AdInter_AutoShowSecondsEvent;
        var isShown = DataManager.Live.Local.IsFirstAutoInterstitialAdsEvent;
        if (!isShown) LastTimeAutoInterAdEvent = DateTimeManager.NowUtc.AddSeconds(first);
        var least = active || isShown ? next : 0;
        if (TimeAutoInterAdEvent.TotalSeconds < least) LastTimeAutoInterAdEvent = DateTimeManager.NowUtc.AddSeconds(next);
        if (DataManager.Live.Local.LifeTimeAdsEvent > TimeSpan.Zero) LastTimeAutoInterAdEvent -= DataManager.Live.Local.LifeTimeAdsEvent;
        Save();
    }

    /// <summary>After an advertisement in the side village the main village waits anew.</summary>
    public void ResetCooldown() => Set(ref LastTimeAutoInterAd, DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.AdInter_AutoShowSeconds.Y));

    void SetDiscount(bool value)
    {
        IsShowDiscount = value;
        LastTimeActiveDiscount = DateTimeManager.NowUtc;
        Dirty();
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Dirty();
    }
}

/// <summary>One kind of advertisement.</summary>
public sealed class AdData : BaseCommonData
{
    public AdType Type;
    /// <summary>It is shown.</summary>
    public bool Value = true;
    public int Count;
    /// <summary>The same, never set back.</summary>
    public int ProductCount;

    public AdData() { }
    public AdData(string? text, int start = 0) => Parse(text, start);

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<AdType>(Field(fields, start));
        Count = Read.Int(Field(fields, start + 1));
    }

    public void ShowSuccess()
    {
        Count++;
        ProductCount++;
    }

    public void SetValue(bool value) => Value = value;
    public void Clear() => (Count, Value) = (0, true);
}

/// <summary>Kinds of advertisements.</summary>
public enum AdType
{
    /// <summary>The player asks for it and gets something.</summary>
    Reward = 0,
    Banner = 1,
    /// <summary>It comes by itself.</summary>
    Inter = 2,
}
