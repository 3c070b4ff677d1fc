using Brindlemoor.Game;

/// <summary>
/// A stranger with a few words and a gift to choose. He gives it for a scene watched together; whom he meets for the first time needn't watch
/// anything. Then he goes his way; whoever closes the window without a gift can still come back to him. Every fifth of a day adds gems.
/// </summary>
public sealed partial class UIStranger : UIView
{
    const int Round = 5;

    SOStrangerRewardNormal _reward = null!;
    internal FigureGraphic _figure = null!;
    internal Label _txtDesc = null!, _txtHow = null!;
    internal SceneObject _choices = null!, _today = null!;
    internal SceneObject[] _nodes = [];
    internal RectTransform _window = null!;
    internal Label _txtGems = null!;
    readonly List<StrangerChoice> _items = [];
    StrangerActor? _stranger;
    LootData? _chosen;
    /// <summary>He still wants to watch something.</summary>
    bool _isAds;
    /// <summary>Gems were promised. The day may turn while one thinks or watches.</summary>
    bool _hasGems;

    public IReadOnlyList<StrangerChoice> Choices => _items;

    static StrangerNormalSave Save => DataManager.Save.StrangerNormal;
    static bool IsIntroduction => DataManager.Save.Map.Id == 0 && (Save.IsFirstTime || SOStrangerRewardNormal.IsWoodshedMissing);
    static int Received => Save.Receive + DataManager.Save.StrangerUniverse.Receive;

    public override void Show(object? data)
    {
        base.Show(data);
        if (data is not StrangerActor { IsLeaving: false } stranger)
        {
            Hide();
            return;
        }
        _stranger = stranger;
        if (DataManager.Save.Map.Id > 0 && Save.IsFirstTime) Welcomed();
        _chosen = null;
        _isAds = DataManager.Save.Ad.IsShowReward && !IsIntroduction;
        if (_isAds) SOFirebaseTracking.TellOffer(AdLocation.R_Stranger);
        _figure.Load($"Stranger/{stranger.Id}");
        (_figure.Skeleton.Scale, _figure.Animation) = (new Vector2(Size), "Wave");
        // All that they carry lies in the cart.
        _figure.Skeleton.ShowAttachment("Pack", null);
        _txtDesc.Text = Localisation.Get($"Stranger/{stranger.Id}_{stranger.Story}");
        _hasGems = Received % Round == Round - 1;
        // A first gift isn't counted, and brings no gems.
        _today.Active = !IsIntroduction;
        _txtGems.Text = $"{DataManager.Live.Config.Stranger_RewardGem}";
        ShowChoices(_reward.GetRewards());
        Hear(EventID.GameChangeRemoveAd, OnChangeRemoveAd);
    }

    public override void Hide()
    {
        // Whatever closes it a second time finds nobody.
        var stranger = _stranger;
        _stranger = null;
        // What was earned is given, whatever closes the window.
        var isEarned = stranger != null && !_isAds;
        if (isEarned) ClaimReward();
        Clear();
        base.Hide();
        if (isEarned) stranger!.Leave();
    }

    /// <summary>After the scene only what it was watched for is left, and can be taken.</summary>
    internal void Choose(LootData loot)
    {
        if (_stranger == null) return;
        if (_isAds)
        {
            AdManager.RewardVideo.Show(AdLocation.R_Stranger.ToAdPlacement(), isEarned =>
            {
                if (!isEarned || _stranger == null) return;
                (_chosen, _isAds) = (loot, false);
                ShowChoices([loot]);
            });
            return;
        }
        _chosen = loot;
        Hide();
    }

    void OnChangeRemoveAd()
    {
        if (!_isAds || DataManager.Save.Ad.IsShowReward) return;
        _isAds = false;
        ShowChoices(_reward.GetRewards());
    }

    void ClaimReward()
    {
        List<LootData> gift = [(_chosen ?? _reward.GetRewards()[0]).Clone()];
        // Who has no scenes any more is given at once, and it counts like one.
        if (!DataManager.Save.Ad.IsShowReward) AdManager.RewardVideo.Show(AdLocation.R_Stranger.ToAdPlacement(), null);
        var isIntroduction = IsIntroduction;
        if (!isIntroduction && _hasGems) gift.Add(new MaterialData { Type = MaterialType.Gem, Value = DataManager.Live.Config.Stranger_RewardGem }.ToLootData());
        if (isIntroduction) Welcomed();
        else _reward.OnReceivedReward();
        SOLootShow.Instance?.LootCumulative(gift, Location.Stranger, DataManager.Live.Local.Location);
    }

    static void Welcomed()
    {
        Save.IsFirstTime = false;
        Save.Dirty();
    }

    void ShowChoices(IReadOnlyList<LootData> gifts)
    {
        Clear();
        // Whoever takes the same each time finds it beside the same.
        foreach (var loot in gifts.OrderBy(static gift => gift.Data is MaterialData good ? (int)good.Type : int.MaxValue))
        {
            var item = Pool.Shared.Spawn(Choice, _choices).Get<StrangerChoice>()!;
            item.Set(this, loot, _isAds);
            _items.Add(item);
        }
        _txtHow.Text = Localisation.Get((_items.Count > 1 ? "Stranger/How" : "Stranger/One") + (_isAds ? "Show" : ""));
        // This one counts as soon as he asks for nothing any more.
        for (var i = 0; i < _nodes.Length; i++) _nodes[i].Active = i <= Received % Round - (_isAds ? 1 : 0);
        Fit();
    }

    void Clear()
    {
        foreach (var item in _items) Pool.Shared.Despawn(item.Object);
        _items.Clear();
    }
}

/// <summary>One of the gifts.</summary>
public sealed class StrangerChoice : MonoEntity
{
    internal UIReward _uiReward = null!;
    internal SceneObject _objAds = null!, _take = null!;
    internal LocalisedLabel _word = null!;
    internal Label _txtUse = null!;
    UIStranger _main = null!;
    LootData _loot = null!;

    public void Set(UIStranger main, LootData loot, bool isAds)
    {
        (_objAds.Active, _word.Key) = (isAds, isAds ? "Shop/Watch" : "Stranger/Take");
        _take.Set<Image>(button => button.Sprite = Kit.Gives(isAds));
        (_main, _loot) = (main, loot);
        _uiReward.Set(loot);
        _txtUse.Text = LootUse.Of(loot.Data!);
    }

    internal void Fit(Vector2 size, bool isWide)
    {
        Object.Set<LayoutElement>(room => (room.PreferredWidth, room.PreferredHeight) = (size.X, size.Y)).Size(size.X, size.Y);
        _uiReward.Object.At(isWide ? Align.MiddleLeft : Align.UpperCenter, isWide ? 70 : 0, isWide ? 0 : -10);
        // Beside its button there is no room, nor anything to choose.
        _txtUse.Object.At(Align.LowerCenter, 0, 124).Size(244, 80).Active = !isWide;
        _take.At(isWide ? Align.MiddleRight : Align.LowerCenter, isWide ? -44 : 0, isWide ? 0 : 18).Size(isWide ? 290 : 220, _take.Rect.Size.Y);
    }

    public void Claim() => _main.Choose(_loot);
}
