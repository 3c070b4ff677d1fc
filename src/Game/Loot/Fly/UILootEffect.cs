/// <summary>
/// Where gains stand before they fly: in a row in the middle of the screen, or where the player tapped. It takes no taps but
/// for the moment in which they start.
/// </summary>
public sealed partial class UILootEffect : UIView, IViewComponent
{
    internal const float DefaultDelay = 1.2f;
    const float MaskSeconds = 1, Room = 150, Step = 270;

    sealed record LootEffectData(UILootEffectItem Dummy, SceneObject Tmp);

    Event<UIView> _evtShowView = null!;
    internal SceneObject _objMask = null!, _container = null!, _containerCache = null!;
    internal Template _objTmp = null!;
    readonly List<LootEffectData> _lootEffectData = [], _lootEffectDataCache = [];
    /// <summary>What was put somewhere and may still be there.</summary>
    readonly List<UILootEffectItem> _standing = [];
    readonly InvokeKey _invokeCache = new(), _invokeMask = new();

    /// <summary>Some gains still stand in a row.</summary>
    public bool IsEffRunning => HasAny(_container) || HasAny(_containerCache);

    protected override void OnCreated()
    {
        base.OnCreated();
        Lasting.Hear(_evtShowView, MakeWay);
    }

    /// <summary>Whoever opens a window wants to read it.</summary>
    void MakeWay(UIView view)
    {
        if (!view.IsPopup || view is IViewComponent) return;
        foreach (var item in _standing)
            if (item.IsWaiting) item.Play(0);
    }

    public void Create(UILootEffectItem item, Vector3 position) => Create(item, Content, position);
    public void Create(UILootEffectItem item) => Create(item, _container, null);
    public void CreateCache(UILootEffectItem item) => Create(item, _containerCache, null);

    /// <summary>Keeps a place for an item; in a row the row decides where.</summary>
    public void Create(UILootEffectItem item, SceneObject parent, Vector3? position)
    {
        var place = Pool.Shared.Spawn(_objTmp, parent);
        if (position is { } at) place.Transform.Position = at;
        _lootEffectData.Add(new LootEffectData(item, place));
    }

    public void Play(bool isMask) => Play(isMask, DefaultDelay);
    public void Play(bool isMask, float timeMoveDelay) => Start(isMask, timeMoveDelay, _lootEffectData);
    public void PlayCache(bool isMask, float timeMoveDelay) => Start(isMask, timeMoveDelay, [.. _lootEffectData, .. _lootEffectDataCache]);

    /// <summary>The places are given back a frame later, when a flight that follows at once has joined them.</summary>
    public void Clear()
    {
        _invokeCache.UnRegister();
        foreach (var data in _lootEffectData) data.Tmp.SetParent(_containerCache);
        _lootEffectDataCache.AddRange(_lootEffectData);
        _lootEffectData.Clear();
        _invokeCache.Register(() =>
        {
            foreach (var data in _lootEffectDataCache) Pool.Shared.Despawn(data.Tmp);
            _lootEffectDataCache.Clear();
        }, 1);
    }

    void Start(bool isMask, float timeMoveDelay, List<LootEffectData> items)
    {
        _container.Rect.LayOut();
        if (isMask)
        {
            _objMask.Active = true;
            _invokeMask.Register(() => _objMask.Active = false, MaskSeconds);
        }
        var down = FreeRow(items);
        foreach (var data in items)
        {
            data.Dummy.Idle(data.Tmp.Transform.Position - new Vector3(0, down, 0));
            data.Dummy.Play(timeMoveDelay);
        }
        _standing.AddRange(items.Select(static data => data.Dummy));
        Clear();
    }

    /// <summary>How far below the row of the screen's middle these gains find room: others may stand there and want to be read too.</summary>
    float FreeRow(List<LootEffectData> items)
    {
        _standing.RemoveAll(item => !item.IsWaiting || items.Exists(data => data.Dummy == item));
        var down = 0f;
        while (items.Exists(data => data.Tmp.Parent != Content
            && _standing.Exists(other => Vector3.Distance(other.Transform.Position, data.Tmp.Transform.Position - new Vector3(0, down, 0)) < Room))) down += Step;
        return down;
    }

    static bool HasAny(SceneObject row)
    {
        foreach (var child in row.Children)
            if (child.Active) return true;
        return false;
    }
}
