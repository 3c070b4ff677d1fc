using Brindlemoor.Game;

/// <summary>
/// A stranger with a few words and a gift to choose. Whoever closes the popup without choosing gets the first one; then the stranger
/// goes his way. Every fifth of a day adds gems.
/// </summary>
public sealed partial class UIStranger : UIView
{
    const int Round = 5, Stories = 3;

    SOStrangerRewardNormal _reward = null!;
    internal FigureGraphic _figure = null!;
    internal Label _txtDesc = null!;
    internal SceneObject _choices = null!;
    internal SceneObject[] _nodes = [];
    internal Label _txtGems = null!;
    readonly List<StrangerChoice> _items = [];
    StrangerActor? _stranger;
    LootData? _chosen;

    public IReadOnlyList<StrangerChoice> Choices => _items;

    static StrangerNormalSave Save => DataManager.Save.StrangerNormal;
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
        _figure.Load($"Stranger/{stranger.Id}");
        (_figure.Skeleton.Scale, _figure.Animation) = (new Vector2(Size), "Wave");
        _txtDesc.Text = Localisation.Get($"Stranger/{stranger.Id}_{Save.Receive % Stories}");
        ShowChoices();
        var next = Received % Round;
        for (var i = 0; i < _nodes.Length; i++) _nodes[i].Active = i <= next;
        _txtGems.Text = $"{DataManager.Live.Config.Stranger_RewardGem}";
    }

    public override void Hide()
    {
        // Whatever closes it a second time finds nobody.
        var stranger = _stranger;
        _stranger = null;
        if (stranger != null) ClaimReward();
        Clear();
        base.Hide();
        if (stranger != null) stranger.Leave();
    }

    internal void Choose(LootData loot)
    {
        if (_stranger == null || _chosen is not null) return;
        _chosen = loot;
        HideAnimated();
    }

    void ClaimReward()
    {
        List<LootData> gift = [(_chosen ?? _reward.GetRewards()[0]).Clone()];
        var isIntroduction = DataManager.Save.Map.Id == 0 && (Save.IsFirstTime || SOStrangerRewardNormal.IsWoodshedMissing);
        if (!isIntroduction && Received % Round == Round - 1) gift.Add(new MaterialData { Type = MaterialType.Gem, Value = DataManager.Live.Config.Stranger_RewardGem }.ToLootData());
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
            item.Set(this, loot);
            _items.Add(item);
        }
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
    UIStranger _main = null!;
    LootData _loot = null!;

    public void Set(UIStranger main, LootData loot)
    {
        (_main, _loot) = (main, loot);
        _uiReward.Set(loot);
    }

    public void Claim() => _main.Choose(_loot);
}
