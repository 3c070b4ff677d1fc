/// <summary>
/// Tells who comes back what the village made and used up meanwhile. It is the player's however the popup ends; gems make more
/// of it.
/// </summary>
[CallbackBase]
public abstract partial class UIOffline : UIView
{
    /// <summary>Seconds in which he reads how much it has become, if he doesn't go on himself.</summary>
    const float Seen = 5;

    internal UIReward reward = null!;
    UIVillager[] _people = [];
    UIVip _vip = null!;
    internal OfflineWorth _worth = null!;
    GridLayout _grid = null!;
    SceneObject _roof = null!;
    internal SceneObject _btnClaim = null!, _stall = null!, _counter = null!;
    internal UIProgressOffline progress = null!;
    internal Label txtTime = null!;
    internal Label _claimText = null!;
    internal UIButtonConsumeMaterial _btnX3 = null!;
    internal UIOfflineButtonAds _btnAds = null!;
    Event<UIView> _evtShowView = null!;
    List<LootData> _loot = [];
    TimeSpan _offlineTime;
    bool _isClaim;
    readonly InvokeKey _leaving = new();

    protected static GameConfig Config => DataManager.Live.Config;
    protected static OfflineSave Save => DataManager.Save.Offline;

    public IReadOnlyList<LootData> Gains => _loot;

    /// <summary>How much more a scene makes of it.</summary>
    internal abstract double AdsMul { get; }

    /// <summary>More time than this doesn't count.</summary>
    protected abstract TimeSpan MaxOfflineTime { get; }

    /// <summary>What so many minutes are worth.</summary>
    protected abstract List<LootData> GetReward(double totalMinutes);

    protected override void Init()
    {
        base.Init();
        // Who has claimed already must not pay while the popup closes.
        _btnX3.Init().SetLocation(Location.Offline).SetSource("X3").SetCondition(() => _isClaim).OnSuccess(() => Claim(Config.Offline_GemClaimMul));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        _isClaim = false;
        NameClaim("Reward/Claim");
        progress.Enter();
        _btnX3.Enter();
        _btnAds.Enter();
        UpdateUI();
        if (IsShow) Sound.Play("Popup_Open");
    }

    /// <summary>Closing is claiming.</summary>
    public override void Hide()
    {
        if (!IsShow) return;
        if (!_isClaim) Grant();
        _leaving.UnRegister();
        reward.Clear();
        progress.Exit();
        _btnX3.Exit();
        _btnAds.Exit();
        base.Hide();
    }

    /// <summary>After more was made of it the same button goes on.</summary>
    public void Claim()
    {
        if (_leaving.IsRunning) HideAnimated();
        else Claim(1);
    }

    /// <summary>For a scene; only once, whatever else was tapped meanwhile.</summary>
    internal void ClaimAds()
    {
        if (_isClaim || !IsShow) return;
        Save.ClaimAds();
        Claim(AdsMul);
    }

    protected void UpdateUI()
    {
        var away = Save.TimeOffline;
        if (Save is { IsReward: true, IsWelcome: false })
        {
            GrantSilently(away);
            return;
        }
        var cap = MaxOfflineTime;
        _offlineTime = away < cap ? away : cap;
        _loot = Whole(GetReward(_offlineTime.TotalMinutes));
        if (_loot.Count == 0)
        {
            Save.Claim(false);
            End();
            return;
        }
        progress.Set(cap, _offlineTime);
        reward.Set(_loot.Clone());
        // Whoever reads how long he was away, and how little of it counts, feels robbed.
        txtTime.Text = Localisation.Get(away < cap ? "DescOffline" : "Offline/Rested", away.Show(), cap.Show(), Assets.Get<SOWorker>().All.Count(static one => !one.Save.Free));
        var isPlenty = UIButtonNextMission.IsEnoughWith(_loot);
        _worth.Show(_loot, isPlenty);
        Gather();
        _claimText.Text = Promise(Config.Offline_GemClaimMul);
        var price = new MaterialData { Type = MaterialType.Gem, Value = Price(_offlineTime.TotalMinutes) };
        _btnX3.SetData(price);
        // A welcome isn't the moment to show what one can't afford, nor what gems are for before there is a shop. And nobody pays for what he leaves behind.
        _btnX3.Object.Active = ShopQuestions.IsOpen && price.IsEnough() && !isPlenty;
        _btnAds.Object.Active = !isPlenty && (UIOfflineButtonAds.IsLeft || _btnX3.Object.Active);
        // Beside more for nothing it would be no choice.
        _btnClaim.Active = !_btnAds.Object.Active || !UIOfflineButtonAds.IsBest;
        Arrange();
    }

    internal static string Promise(double mul) => Localisation.Get("Offline/Claim x", mul);

    /// <summary>Nobody counts or misses a part of a plank.</summary>
    static List<LootData> Whole(List<LootData> gains)
    {
        foreach (var gain in gains)
            if (gain.Data is MaterialData) gain.SetValue(Math.Truncate(gain.Value));
        return gains.FindAll(static gain => gain.Value != 0);
    }

    /// <summary>In gems. Each further minute costs a little less, and in the end nothing: a long absence isn't cheaper than a shorter one.</summary>
    internal static int Price(double minutes)
    {
        var paid = Math.Min(minutes, 0.5 / Config.Offline_RateGem);
        return (int)MathF.Round((float)(paid * (1 - paid * Config.Offline_RateGem)));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtShowView, OnShowView);
    }

    /// <summary>Who goes for gems takes the plain gains along.</summary>
    void OnShowView(UIView view)
    {
        if (view.GetType().Name == GetMore.PopupGem) Hide();
    }

    void Claim(double mul)
    {
        if (_isClaim) return;
        // Whoever has read a figure multiplies that one. Of what was used up no more is lost.
        foreach (var gain in _loot)
            if (gain.Value > 0) gain.SetValue(gain.Value * mul);
        var gains = _loot;
        // Before it lies in the store: then nothing would be new.
        if (mul > 1) _worth.Show(gains, isPlenty: false);
        Grant();
        if (mul > 1) ShowMore(gains, mul);
        else HideAnimated();
    }

    /// <summary>It is the player's already, and nothing is left to choose.</summary>
    void ShowMore(List<LootData> gains, double mul)
    {
        reward.Set(gains);
        foreach (var flying in SOLootEffect2.Instance?.Dummy ?? []) flying.HideAmount();
        txtTime.Text = Localisation.Get("Offline/More", mul);
        _btnAds.Object.Active = _btnX3.Object.Active = false;
        _btnClaim.Active = true;
        Arrange();
        NameClaim("Continue");
        _btnAds.Refresh();
        _leaving.Register(HideAnimated, Seen);
    }

    void NameClaim(string key) => _btnClaim.GetInChildren<LocalisedLabel>()!.Key = key;

    /// <summary>Once, whatever else is tapped while the popup closes.</summary>
    void Grant()
    {
        _isClaim = true;
        if (_loot.Count == 0) return;
        SOLootShow.Instance?.Loot(_loot.Clone(), Location.Offline, DataManager.Live.Local.Location, reward.Places);
        _loot = [];
        Save.Claim(true);
        Sound.Play("Claim");
    }

    /// <summary>Who was away for a moment only isn't held up.</summary>
    void GrantSilently(TimeSpan away)
    {
        SOLootSaveFactory.Instance?.Loot(GetReward(away.TotalMinutes), Location.Offline, "Reward", true);
        Save.Claim(true);
        End();
    }

    void End()
    {
        (_isClaim, _loot) = (true, []);
        Hide();
    }
}
