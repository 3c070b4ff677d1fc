using Brindlemoor.Game;

/// <summary>
/// A collection with everybody in it. Who is new gets a moment of his own; when the last one has had his, the collection pays.
/// </summary>
public sealed partial class UIAchievementsInfo : UIView
{
    const float First = 0.5f, Between = 0.55f;

    Event<AchievementsEntity> _evtActiveAchievementsEntity = null!, _evtAchievementsClaim = null!;
    Event<UIView> _evtHideView = null!;
    SOLootCache _soLootCache = null!;
    internal Label _txtName = null!;
    /// <summary>Where all who are missing are, when it is one place.</summary>
    internal Label _txtWhere = null!;
    internal UIProgressMotion _progress = null!;
    internal UIReward _reward = null!;
    internal SceneObject _cells = null!, _next = null!, _previous = null!, _claimed = null!, _block = null!;
    internal ScrollView _scroll = null!;
    readonly List<UIAchievementsInfoItem> _items = [];
    readonly Queue<UIAchievementsInfoItem> _new = [];
    readonly InvokeKey _reveal = new();
    bool _isPaying;
    int _seen;

    public AchievementsEntity Entity { get; private set; } = null!;
    public IReadOnlyList<UIAchievementsInfoItem> Items => _items;

    static AchievementsTable Table => DataManager.Base.Achievements;

    public override void Show(object? data)
    {
        base.Show(data);
        Set((AchievementsEntity)data!);
        Hear(_evtHideView, OnHideView);
    }

    /// <summary>The reward that is on its way is paid first.</summary>
    public override void Back()
    {
        if (!_block.Active) base.Back();
    }

    public override void Hide()
    {
        // Whoever closes it in the middle gets the reward all the same.
        if (_isPaying) Pay();
        Clear();
        base.Hide();
    }

    public void Next() => Turn(1);
    public void Previous() => Turn(-1);

    /// <summary>The way to somebody who is missing leads to chests and back: he may have joined meanwhile.</summary>
    void OnHideView(UIView view)
    {
        if (!_block.Active && Entity.Save!.HasConfirm && GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final == this) Set(Entity);
    }

    void Turn(int places)
    {
        if (!_block.Active && Table.Beside(Entity, places) is { } other) Set(other);
    }

    void Set(AchievementsEntity collection)
    {
        Clear();
        Entity = collection;
        var save = collection.Save!;
        _txtName.Text = UIAchievementsItem.NameOf(collection);
        _reward.Set([collection.Reward]);
        _claimed.Active = save.IsClaimed;
        (_next.Active, _previous.Active) = (Table.Beside(collection, 1) is not null, Table.Beside(collection, -1) is not null);
        _seen = save.Confirm;
        _progress.SetMax(save.Item.Count).SetCurrent(_seen).Fix();
        string[] places = [.. collection.Collect.Where(thing => save.Item[AchievementsEntity.KeyOf(thing)].IsLock).Select(static thing => CollectionThing.Of(thing).Where)];
        var isOnePlace = places.Length > 1 && places.Distinct().Count() == 1;
        _txtWhere.Text = isOnePlace ? places[0] : "";
        // Who is here comes before who is missing, and who is new before all others.
        foreach (var thing in collection.Collect.OrderBy(thing => save.Item[AchievementsEntity.KeyOf(thing)] is var item && item.HasConfirm ? 0 : item.IsLock ? 2 : 1)
            .ThenBy(static thing => CollectionThing.Of(thing).Distance))
        {
            var cell = Pool.Shared.Spawn(UIAchievementsInfoItem.Prefab, _cells).Get<UIAchievementsInfoItem>()!;
            var item = save.Item[AchievementsEntity.KeyOf(thing)];
            cell.Set(thing, isHere: !item.IsLock && item.IsConfirm, saysWhere: !isOnePlace);
            _items.Add(cell);
            if (item.HasConfirm) _new.Enqueue(cell);
        }
        Arrange();
        _scroll.VerticalPosition = 1;
        Confirm(save);
        _evtActiveAchievementsEntity.Raise(collection);
        if (_new.Count > 0) _reveal.Register(Reveal, First);
        else if (_isPaying) Pay();
    }

    /// <summary>
    /// All that is new counts as seen from now on, and what this earns is put by in the same moment: whatever becomes of the
    /// screen, it comes once.
    /// </summary>
    void Confirm(AchievementsCollectSave save)
    {
        if (save.HasConfirm)
        {
            foreach (var item in save.Item.Values)
                if (item.HasConfirm) item.Confirm();
            save.Dirty();
        }
        _isPaying = save.HasClaim;
        _block.Active = _isPaying;
        if (!_isPaying) return;
        save.Claim();
        _soLootCache.Cache(Entity.Reward.Clone(), Entity is AchievementsHeroEntity ? Location.AchievementsHero : Location.AchievementsSkin, Entity.Id);
    }

    void Reveal()
    {
        _new.Dequeue().Reveal();
        _progress.SetCurrent(++_seen).Fill();
        if (_new.Count > 0) _reveal.Register(Reveal, Between);
        else if (_isPaying) _reveal.Register(Pay, _progress.Time + Between);
    }

    void Pay()
    {
        (_isPaying, _block.Active, _claimed.Active) = (false, false, true);
        _soLootCache.LootEffect();
        _evtAchievementsClaim.Raise(Entity);
    }

    void Clear()
    {
        _reveal.UnRegister();
        _new.Clear();
        foreach (var item in _items) Pool.Shared.Despawn(item.Object);
        _items.Clear();
    }
}
