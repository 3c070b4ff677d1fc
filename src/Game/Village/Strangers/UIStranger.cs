using Brindlemoor.Game;

/// <summary>
/// A stranger with a few words and a gift to choose. One is free, and the others he gives for a scene watched together; whom he meets for the
/// first time needn't watch anything. Then he goes his way. Whoever wants to think it over finds him at the fire. Every fifth of a day adds gems.
/// </summary>
public sealed partial class UIStranger : UIView
{
    const int Round = 5, Stories = 3;
    /// <summary>How many stories were told since the game began.</summary>
    static readonly RunStatic<int> Told = new();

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
        _isAds = DataManager.Save.Ad.IsShowReward && !IsIntroduction && _reward.GetRewards().Count > 1;
        if (_isAds) SOFirebaseTracking.TellOffer(AdLocation.R_Stranger);
        _figure.Load($"Stranger/{stranger.Id}");
        (_figure.Skeleton.Scale, _figure.Animation) = (new Vector2(Size), "Wave");
        // All that they carry lies in the cart.
        _figure.Skeleton.ShowAttachment("Pack", null);
        _txtDesc.Text = Localisation.Get($"Stranger/{stranger.Id}_{Told.Value++ % Stories}");
        ShowChoices();
        _txtHow.Text = Localisation.Get(_isAds ? "Stranger/HowShow" : _items.Count > 1 ? "Stranger/How" : "Stranger/One");
        var gift = Received % Round;
        _hasGems = gift == Round - 1;
        // A first gift isn't counted, and brings no gems.
        _today.Active = !IsIntroduction;
        for (var i = 0; i < _nodes.Length; i++) _nodes[i].Active = i <= gift;
        _txtGems.Text = $"{DataManager.Live.Config.Stranger_RewardGem}";
    }

    public override void Hide()
    {
        // Whatever closes it a second time finds nobody.
        var stranger = _stranger;
        _stranger = null;
        // Who has a choice to make and makes none will come back; a single gift is nothing to think over.
        var isDone = stranger != null && (_chosen is not null || IsIntroduction && _items.Count == 1);
        if (isDone) ClaimReward();
        Clear();
        base.Hide();
        if (isDone) stranger!.Leave();
    }

    internal void Choose(LootData loot)
    {
        if (_stranger == null || _chosen is not null) return;
        if (IsIntroduction || _isAds && IsFree(loot)) Take(loot);
        // Who has no scenes any more is given at once, and it counts like one.
        else AdManager.RewardVideo.Show(AdLocation.R_Stranger.ToAdPlacement(), isEarned =>
        {
            if (isEarned && _stranger != null) Take(loot);
        });
    }

    /// <summary>The one in the middle.</summary>
    bool IsFree(LootData loot) => _reward.GetRewards() is var gifts && loot == gifts[gifts.Count / 2];

    /// <summary>At once: what was earned doesn't wait for the window to fold up.</summary>
    void Take(LootData loot)
    {
        (_chosen, _isAds) = (loot, false);
        Hide();
    }

    void ClaimReward()
    {
        List<LootData> gift = [(_chosen ?? _reward.GetRewards()[0]).Clone()];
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

    void ShowChoices()
    {
        Clear();
        foreach (var loot in _reward.GetRewards())
        {
            var item = Pool.Shared.Spawn(Choice, _choices).Get<StrangerChoice>()!;
            item.Set(this, loot, _isAds && !IsFree(loot));
            _items.Add(item);
        }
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
    UIStranger _main = null!;
    LootData _loot = null!;

    public void Set(UIStranger main, LootData loot, bool isAds)
    {
        (_objAds.Active, _word.Key) = (isAds, isAds ? "Shop/Watch" : "Stranger/Take");
        (_main, _loot) = (main, loot);
        _uiReward.Set(loot);
    }

    internal void Fit(Vector2 size, bool isWide)
    {
        Object.Set<LayoutElement>(room => (room.PreferredWidth, room.PreferredHeight) = (size.X, size.Y)).Size(size.X, size.Y);
        _uiReward.Object.At(isWide ? Align.MiddleLeft : Align.UpperCenter, isWide ? 70 : 0, isWide ? 0 : -10);
        _take.At(isWide ? Align.MiddleRight : Align.LowerCenter, isWide ? -44 : 0, isWide ? 0 : 18).Size(isWide ? 290 : 220, _take.Rect.Size.Y);
    }

    public void Claim() => _main.Choose(_loot);
}
