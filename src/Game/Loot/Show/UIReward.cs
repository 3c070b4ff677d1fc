namespace Brindlemoor.Game;

/// <summary>A row of rewards, an icon each, all at once or one after another.</summary>
public class UIReward : MonoEntity
{
    /// <summary>One icon that is yet to come.</summary>
    sealed record MotionLootData(InvokeKey Invoke, Action Action);

    /// <summary>Where icons go that have no place of their own.</summary>
    internal SceneObject lootContent = null!;
    internal LootIcons lstLootItem = LootIcons.Tiles;
    /// <summary>Seconds between two icons, on real time: rows fill also where the game stands still.</summary>
    internal float motion;
    /// <summary>It stands beside a button and must not be taken for the price.</summary>
    internal bool _isGain;
    /// <summary>Fixed places for the first icons.</summary>
    internal SceneObject[] _positions = [];
    /// <summary>Told after each icon of a list how many there are.</summary>
    internal Action<int>? AddRewardEvent;
    readonly List<UILootItem> _listItems = [];
    readonly List<MotionLootData> _motions = [];

    public IReadOnlyList<UILootItem> ListItems => _listItems;
    public float Motion => motion;
    /// <summary>Where each icon is, for what flies off from there.</summary>
    public List<Vector3> Places => _listItems.ConvertAll(static icon => icon.Transform.Position);

    public void Set(IEnumerable<LootData> rewards)
    {
        Clear();
        var count = 0;
        foreach (var loot in rewards.AfterCheckShow())
        {
            if (lstLootItem.Find(loot.Type) is null) continue;
            count++;
            if (motion <= 0) AddNext(loot);
            else AddLater(loot, motion * count);
        }
    }

    public void Set(LootData reward)
    {
        Clear();
        Add(reward);
    }

    public virtual void Add(LootData item)
    {
        if (lstLootItem.Find(item.Type) is not { } template) return;
        var place = _listItems.Count < _positions.Length ? _positions[_listItems.Count] : lootContent;
        var icon = Pool.Shared.Spawn(template, place).Get<UILootItem>()!;
        if (place != lootContent) icon.Object.Rect.AnchoredPosition = Vector2.Zero;
        icon.Set(item);
        if (_isGain && icon.TxtValue is { Text.Length: > 0 } amount) amount.Text = $"+{amount.Text}";
        _listItems.Add(icon);
    }

    public UILootItem? Get(int index) => index < _listItems.Count ? _listItems[index] : null;
    public bool IsValid(IEnumerable<LootData> rewards) => rewards.AfterCheckShow().Exists(loot => lstLootItem.Find(loot.Type) is not null);

    public void Clear()
    {
        foreach (var pending in _motions) pending.Invoke.UnRegister();
        _motions.Clear();
        foreach (var icon in _listItems) Pool.Shared.Despawn(icon.Object);
        _listItems.Clear();
    }

    /// <summary>Nobody waits for the rest.</summary>
    public void ForceComplete()
    {
        foreach (var pending in _motions.ToArray())
        {
            if (!pending.Invoke.IsRunning) continue;
            pending.Invoke.UnRegister();
            pending.Action();
        }
        _motions.Clear();
    }

    public void SetLock(bool isLock) => _listItems.ForEach(icon => icon.SetLock(isLock));
    public void SetTick(bool isTick) => _listItems.ForEach(icon => icon.SetTick(isTick));
    public void SetClaimed(bool isClaim) => _listItems.ForEach(icon => icon.SetClaimed(isClaim));

    void AddLater(LootData loot, float seconds)
    {
        var pending = new MotionLootData(new InvokeKey(), () => AddNext(loot));
        _motions.Add(pending);
        pending.Invoke.Register(pending.Action, seconds, Segment.RealtimeUpdate);
    }

    void AddNext(LootData loot)
    {
        Add(loot);
        AddRewardEvent?.Invoke(_listItems.Count);
    }
}
