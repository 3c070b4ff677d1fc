/// <summary>
/// All that the player was given, one thing after another. It closes only when everything is there, or when the player doesn't
/// want to wait.
/// </summary>
public sealed partial class UILoot : UIView
{
    const float ScrollSeconds = 0.4f, SkipAfter = 0.5f;
    const int Few = 2;
    internal const float CellHeight = 390, Gap = 30;
    /// <summary>What one tells others about, the rarest first.</summary>
    static readonly LootType[] Treasures = [LootType.SkinHero, LootType.SkinVillager, LootType.Chest, LootType.GearBox, LootType.SkinBox];

    internal UIReward _reward = null!;
    internal SceneObject _btnContinue = null!, _btnSkip = null!;
    internal ScrollView _scroll = null!;
    internal RectTransform _container = null!;
    internal GridLayout _grid = null!;
    readonly InvokeKey _invokeContinue = new(), _invokeSkipActive = new();
    Tween? _tween;
    int _mul, _row;
    List<LootData> _result = [];
    LootData? _best;

    public override void Show(object? data)
    {
        base.Show(data);
        _result = [.. ((IEnumerable<LootData>?)data).Merge().SelectMany(SkinWorth.Once).Merge().OrderBy(static loot => loot.Type)];
        if (!_reward.IsValid(_result))
        {
            Close();
            return;
        }
        _best = _result.Count > Few ? BestOf(_result) : null;
        _btnContinue.Active = _btnSkip.Active = false;
        StartList();
        _reward.AddRewardEvent = OnAdded;
        _reward.Set(_result);
        _invokeContinue.Register(ShowContinue, _reward.Motion * _result.Count, Segment.RealtimeUpdate);
        _invokeSkipActive.Register(() => _btnSkip.Active = true, SkipAfter, Segment.RealtimeUpdate);
    }

    public void OnSkip()
    {
        ShowContinue();
        _reward.ForceComplete();
    }

    public override void Hide()
    {
        if (_btnContinue.Active) Close();
    }

    /// <summary>Whoever is led elsewhere doesn't wait for the rest of the show.</summary>
    public override void ForceHide() => ShowContinue();

    void Close()
    {
        _invokeContinue.UnRegister();
        _invokeSkipActive.UnRegister();
        _tween?.Kill();
        _reward.AddRewardEvent = null;
        // Others show the same tiles.
        foreach (var thing in _reward.ListItems) Light(thing, false);
        _reward.Clear();
        base.Hide();
    }

    void ShowContinue()
    {
        _invokeContinue.UnRegister();
        _invokeSkipActive.UnRegister();
        (_btnSkip.Active, _btnContinue.Active) = (false, true);
    }

    void StartList()
    {
        _mul = -1;
        _tween?.Kill();
        Arrange();
        (_scroll.VerticalPosition, _scroll.Enabled) = (1, false);
    }

    /// <summary>The window has another shape now.</summary>
    void Reshape()
    {
        StartList();
        if (_reward.ListItems.Count > 0) Follow(_reward.ListItems.Count);
    }

    void OnAdded(int count)
    {
        var thing = _reward.ListItems[^1];
        Sound.Play(thing.Type == LootType.Material ? "Coin" : "Star");
        (thing as UIHeroFragmentItem)?.TellIfJoined();
        // In a list that is scrolled its light would be cut off.
        Light(thing, _row <= RowsSeen && _best is not null && thing.Shown == _best.Data);
        Follow(count);
    }

    static LootData? BestOf(List<LootData> given) =>
        Treasures.Select(kind => given.Find(loot => loot.Type == kind)).FirstOrDefault(static loot => loot is not null) ?? BrightestOf(given);

    /// <summary>Of two that shine alike none is the better one.</summary>
    static LootData? BrightestOf(List<LootData> given) =>
        given.Where(static loot => ShineOf(loot) is not null).GroupBy(ShineOf).MaxBy(static alike => alike.Key)?.ToList() is [var only] ? only : null;

    /// <summary>Heroes and their gear by the colour on which they stand: gear has two plainer ones than heroes.</summary>
    static int? ShineOf(LootData loot) => loot.Data switch
    {
        HeroFragmentData hero => (int)hero.RarityShown(),
        GearData gear => gear.Rarity - GearRarity.Uncommon,
        _ => null,
    };

    /// <summary>Among many things the best one is larger and stands in golden light.</summary>
    static void Light(UILootItem thing, bool isBest)
    {
        if (thing.Object.Find("Shine") is not { } shine) return;
        shine.Get<Image>()!.Color = isBest ? Color.Hex("#FFD24AB0") : LootIcons.Shine;
        shine.Transform.LocalScale = new(Vector2.One * (isBest ? 1.05f : 1), 1);
        var near = isBest ? 1.2f : 1;
        var picture = shine.Parent!;
        // Its name stays below it.
        picture.At(Align.UpperCenter, 0, picture.Rect.Size.Y * (near - 1) * 0.75f).Transform.LocalScale = new(near, near, 1);
    }

    /// <summary>The list moves on with the newest row, and then it is the player's.</summary>
    void Follow(int count)
    {
        var step = (count - RowsSeen * _grid.Columns + _grid.Columns - 1) / _grid.Columns;
        if (step <= 0 || step == _mul) return;
        _mul = step;
        _tween?.Kill();
        _tween = _container.TweenAnchoredY(step * (CellHeight + Gap), ScrollSeconds).SetRealTime().OnComplete(() =>
        {
            if (_mul + RowsSeen < _row) return;
            (_scroll.Enabled, _scroll.VerticalPosition) = (true, 0);
        });
    }
}
