using Brindlemoor.Game;

/// <summary>The land that the campaign has reached, with all its fights on the way through it. The next one can be begun.</summary>
public sealed partial class UISelectMap : UIView<UISelectMap>, IMainWindow
{
    internal UISelectMapCollect _collect = null!;
    bool _isLeft;

    // The strip of lands is hidden in a wide window, which may become narrow.
    public UISelectMap() => _isIncludeActive = true;

    /// <summary>After the last victory of all the last land stays.</summary>
    public BattleMapEntity MapEntity { get; private set; } = null!;

    protected override UISelectMap Main => this;

    public override void Show(object? data)
    {
        MapEntity = DataManager.Base.BattleMap.Map;
        base.Show(data);
    }

    /// <summary>For who comes from elsewhere than the ways to fight, and goes back there.</summary>
    internal static void Open()
    {
        if (GameScene.Instance?.Show<UISelectMap>() is { } map) map._isLeft = true;
    }

    /// <summary>Closed, it leads to the ways to fight, unless the player goes elsewhere.</summary>
    public override void Hide()
    {
        base.Hide();
        if (!_isLeft) GameScene.Instance?.Show<UIGameMode>();
        _isLeft = false;
    }

    public override void ForceHide() => _isLeft = true;

    /// <summary>The large button does what a tap on the next fight does.</summary>
    void Fight() => _collect.Current?.Click();
}

/// <summary>Moves the strip of all lands until the present one is seen.</summary>
public sealed class UISelectMapBackground : MonoEngine<UISelectMap>
{
    UISelectMap _main = null!;

    public override void Init(UISelectMap main) => _main = main;
    public override void Enter() => Object.Rect.AnchoredPosition = _main.MapEntity.PositionBackground;
}

/// <summary>The land's name, and who is to be beaten there.</summary>
public sealed class UISelectMapTitle : MonoEngine<UISelectMap>
{
    internal Label _txtTitle = null!, _goal = null!;
    UISelectMap _main = null!;

    public override void Init(UISelectMap main) => _main = main;
    public override void Enter()
    {
        _txtTitle.Text = Localisation.Get($"Name_Map_Battle/{_main.MapEntity.MapId}");
        _goal.Text = _main.MapEntity.List[^1].ListCompetitor is [var boss, ..]
            ? Localisation.Get(DataManager.Base.BattleMap.IsComingSoon ? "Battle/RoadWon" : "Battle/RoadGoal", Localisation.Get($"Enemy_Name/{boss.EnemyId}")) : "";
    }
}

/// <summary>The fights of the land and the road between them.</summary>
public sealed class UISelectMapCollect : MonoEngine<UISelectMap>
{
    /// <summary>Between the fight that comes next and whoever stands on it.</summary>
    const float Sunk = 10, High = 150, Aside = 64, Corner = 20;
    const float Edge = -300;

    /// <summary>Who is on the way.</summary>
    internal FigureGraphic _leader = null!;
    /// <summary>The land as it fits a wide window.</summary>
    internal Image _field = null!;
    internal SceneObject _container = null!, _fight = null!;
    /// <summary>Where it is told what the next fight pays: beside the way into it.</summary>
    internal SceneObject _prize = null!, _shelf = null!;
    internal LampRoad _road = null!;
    internal IReadOnlyList<Template<UISelectMapItem>> _templates = [];
    readonly List<UISelectMapItem> _items = [];
    readonly Dictionary<EnemyType, Template<UISelectMapItem>> _dicItem = [];
    UISelectMap _main = null!;

    /// <summary>The fight that comes next; none when everything is won.</summary>
    public UISelectMapItem? Current => _items.Find(static item => item.Status == SelectMapItemStatus.Doing);

    public override void Init(UISelectMap main)
    {
        _main = main;
        foreach (var template in _templates) _dicItem.TryAdd(template.Sample.Get<UISelectMapItem>()!.EnemyType, template);
    }

    /// <summary>The window has another shape now.</summary>
    internal void Lay()
    {
        if (_main != null && _main.IsShow) Enter();
    }

    public override void Enter()
    {
        base.Enter();
        Clear();
        _field.Sprite = Sprites.Find($"SelectMap/Wide{_main.MapEntity.MapId}");
        var isPlanked = !WidePage.IsWide && Sprites.Find($"SelectMap/{_main.MapEntity.MapId}")?.Points.ContainsKey("Planks") == true;
        foreach (var (place, level) in _main.MapEntity.List.Index())
        {
            var item = Pool.Shared.Spawn(_dicItem[level.EnemyType], _container).Get<UISelectMapItem>()!;
            item.Init(level);
            item.Object.Rect.AnchoredPosition = WidePage.IsWide ? OnWideRoad(place)
                : level.PositionSelect + (isPlanked || level.EnemyType == EnemyType.Boss ? default : Stray(place + _main.MapEntity.MapId));
            item.Enter();
            _items.Add(item);
        }
        _road.Lay([.. _items.Select(static item => item.Object.Rect.AnchoredPosition)],
            Math.Max(0, _items.FindLastIndex(static item => item.Status != SelectMapItemStatus.Lock)),
            WidePage.IsWide && Sprites.Has($"SelectMap/Bridge{_main.MapEntity.MapId}") ? Sprites.Find("SelectMap", $"Bridge{_main.MapEntity.MapId}") : null,
            _main.MapEntity.MapId, isPlanked);
        _fight.Active = Current is not null;
        UIGameModeItemCampaign.Stand(_leader, Current is null ? null : UIGameModeItemCampaign.Leader);
        if (Current is { } next)
        {
            var at = next.Object.Rect.AnchoredPosition;
            var side = at.X < Edge ? -1 : 1;
            var half = next.Object.Rect.Size / 2;
            Vector2[] places = [new(0, half.Y - Sunk), new(-side * (half.X + Corner), half.Y - 2 * Sunk), new(-side * (half.X + Aside), -half.Y)];
            _leader.Object.Rect.AnchoredPosition = at + places.FirstOrDefault(place => IsFree(next, at + place), places[^1]);
            _leader.Skeleton.Scale = new(-UISelectMap.LeaderSize * side, UISelectMap.LeaderSize);
        }
        // Its place is known only now.
        MakeRoom(Current?.Hint(_prize));
    }

    /// <summary>Whoever stands there is seen whole, and hides no other fight.</summary>
    bool IsFree(UISelectMapItem next, Vector2 feet)
    {
        const float wide = 30, tall = 122;
        return feet.Y + High < _leader.Object.Parent!.Rect.Rect.Height / 2 && !_items.Exists(item =>
        {
            var (place, half) = (item.Object.Rect.AnchoredPosition - feet, item.Object.Rect.Size / 2);
            return item != next && place.Y + half.Y > 0 && place.Y - half.Y < tall && Math.Abs(place.X) < half.X + wide;
        });
    }

    /// <summary>The shelf of a wide window is as long as what lies on it.</summary>
    void MakeRoom(UIHintItem? prize)
    {
        const float between = 24;
        var width = prize is null ? 0 : prize.Box.Size.X * prize.Transform.LocalScale.X / WidePage.Scale + 2 * between;
        _shelf.Rect.Size = _shelf.Rect.Size with { X = UISelectMap.ShelfWidth + width };
        if (prize is null || !WidePage.IsWide) return;
        _prize.Rect.AnchoredPosition = _prize.Rect.AnchoredPosition with { X = -UISelectMap.ShelfWidth - width / 2 };
        prize.Transform.Position = prize.Transform.Position with { X = _prize.Transform.Position.X };
    }

    /// <summary>Nobody has laid the road with a ruler.</summary>
    static Vector2 Stray(int place) => new(20 * MathF.Sin(place * 2.4f), 22 * MathF.Sin(place * 1.7f + 0.6f));

    /// <summary>To and fro, from below upwards.</summary>
    static Vector2 OnWideRoad(int place)
    {
        const int inRow = 7;
        const float apart = 285, lowest = -220, rows = 203, sway = 17, clear = 34;
        var (row, column) = (place / inRow, place % inRow);
        var across = (row % 2 == 0 ? 1 : -1) * (column - (inRow - 1) / 2);
        // The one after the brook stands clear of the bridge, as large as it may be.
        return new(across * apart + (across == 1 ? clear : 0), lowest + row * rows + sway * MathF.Sin(place * 1.9f));
    }

    public override void Exit()
    {
        Clear();
        base.Exit();
    }

    void Clear()
    {
        foreach (var item in _items)
        {
            item.Exit();
            Pool.Shared.Despawn(item.Object);
        }
        _items.Clear();
    }
}
