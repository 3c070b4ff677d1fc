/*
 * Flies rewards from the screen to their counters. An Effect call empties the view through
 * Prepare, has CreateItem turn each shown loot into a pooled item under its target, and asks
 * UILootEffect to keep a place for it; Play then starts them all, framed by the registered
 * actions. EffectCumulative takes the same path without Prepare, so that earlier places take part
 * again. Each flight empties _dummy and CreateItem fills it, so the list holds the items of one
 * flight. Init must have run before Instance gives anything.
 */
namespace Brindlemoor.Game;

/// <summary>Lets gains fly to their counters in the top bar.</summary>
public sealed class SOLootEffect2 : SOEntity
{
    /// <summary>
    /// Width is the step between neighbours in Beside, and half of it the margin kept at the
    /// screen's edges.
    /// </summary>
    const float Delay = UILootEffect.DefaultDelay, Width = 190, Height = 300;

    static readonly RunStatic<SOLootEffect2?> Current = new();

    /// <summary>The kinds that can fly.</summary>
    static readonly LootType[] Flying =
    [
        LootType.Material, LootType.MaterialFix, LootType.Stat, LootType.HeroFragment, LootType.AutoHeroFragment, LootType.TimeMachine, LootType.TimeTicket,
        LootType.BattleTicket, LootType.SkillFragment, LootType.MiningTool, LootType.ConstructionFragment, LootType.BattlePassPoint, LootType.CityRacePoint,
        LootType.MoonPriestess, LootType.FrameAvatar,
    ];

    /// <summary>
    /// One template for each kind, so the pool reuses an item only for the kind whose icon it was
    /// built with. A kind missing from Flying has no template, and CreateItem gives null for it.
    /// </summary>
    readonly Dictionary<LootType, Template<UILootEffectItem>> _dicItem = Flying.ToDictionary(type => type, type => new Template<UILootEffectItem>($"UI/LootFly/{type}", () => Build(type)));
    readonly List<UILootEffectItem> _dummy = [];
    Action? _before, _after;

    public static SOLootEffect2? Instance => Current.Value;

    public IReadOnlyCollection<LootType> Keys => _dicItem.Keys;
    /// <summary>What flies now, or did last.</summary>
    public IReadOnlyList<UILootEffectItem> Dummy => _dummy;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    /// <summary>For the next flight only.</summary>
    public void RegisterBefore(Action action) => _before += action;
    /// <summary>
    /// Called as soon as the items have been started, not when they arrive.
    /// </summary>
    public void RegisterAfter(Action action) => _after += action;

    /// <summary>From a row in the middle of the screen.</summary>
    public void Effect(IEnumerable<LootData> loots, SceneObject? end, bool isMask, float delayMove)
    {
        if (Prepare() is not { } view) return;
        foreach (var loot in loots.AfterCheckShow())
            if (CreateItem(loot, end) is { } item) view.Create(item);
        Play(() => view.Play(isMask, delayMove));
    }

    /// <summary>Each from its own place; what has none stands beside the last one.</summary>
    public void Effect(IEnumerable<LootData> loots, IReadOnlyList<Vector3>? starts, SceneObject? end, bool isMask)
    {
        // Without places the row in the middle serves. The other branch needs at least one start,
        // because it falls back on the last one.
        if (starts is null or { Count: 0 }) Effect(loots, end, isMask, Delay);
        else Effect(loots, starts, _ => end, isMask, Delay);
    }

    /// <summary>
    /// The index counts the loots left after AfterCheckShow, so ends must follow that order and
    /// have an entry for each of them.
    /// </summary>
    public void Effect(IEnumerable<LootData> loots, IReadOnlyList<Vector3> starts, IReadOnlyList<SceneObject> ends, bool isMask) =>
        Effect(loots, starts, i => ends[i], isMask, Delay);

    /// <summary>Joins what stands in the row already.</summary>
    public void EffectCumulative(IEnumerable<LootData> loots, SceneObject? end, bool isMask)
    {
        // The view isn't cleared here: PlayCache starts the places still waiting to be given back
        // together with the new ones.
        if (GameScene.Instance?.View<UILootEffect>() is not { } view) return;
        _dummy.Clear();
        foreach (var loot in loots.AfterCheckShow())
            if (CreateItem(loot, end) is { } item) view.CreateCache(item);
        Play(() => view.PlayCache(isMask, Delay));
    }

    /// <summary>None for a kind that can't fly, for what is taken away, or when there is no counter.</summary>
    public UILootEffectItem? CreateItem(LootData loot, SceneObject? end)
    {
        // A value of zero still flies; only negative ones are refused. The target is looked up
        // last, once the kind is known to fly, and becomes the item's parent.
        if (loot.Value < 0 || !_dicItem.TryGetValue(loot.Type, out var template) || LootTargets.Find(loot, end) is not { } target) return null;
        var item = Pool.Shared.Spawn(template, target).Get<UILootEffectItem>()!;
        // Set notes the present scales as those to return to, so SetStartScale and SetEndScale
        // belong after CreateItem.
        item.Set(loot);
        _dummy.Add(item);
        return item;
    }

    void Effect(IEnumerable<LootData> loots, IReadOnlyList<Vector3> starts, Func<int, SceneObject?> end, bool isMask, float delayMove)
    {
        if (Prepare() is not { } view) return;
        var shown = loots.AfterCheckShow();
        // With two starts, loots 0 and 1 use their own, loot 2 gets Beside(starts[1], 1) and loot
        // 3 Beside(starts[1], 2). A loot without an item still uses up its index, so the others
        // keep their own start and end.
        for (var i = 0; i < shown.Count; i++)
            if (CreateItem(shown[i], end(i)) is { } item) view.Create(item, i < starts.Count ? starts[i] : Beside(starts[^1], i - starts.Count + 1));
        Play(() => view.Play(isMask, delayMove));
    }

    /// <summary>To the right and to the left in turn, but never off the screen.</summary>
    static Vector3 Beside(Vector3 start, int number)
    {
        // The whole-number division gives each distance twice, once for either side: numbers 1, 2,
        // 3 and 4 shift by +190, -190, +380 and -380.
        var x = start.X + (number + 1) / 2 * Width * (number % 2 == 1 ? 1 : -1);
        // The centre stays at least 95 from both edges, so near an edge several items can end up
        // on the same spot.
        return start with { X = Math.Clamp(x, Width / 2, Painter.Width - Width / 2) };
    }

    UILootEffect? Prepare()
    {
        var view = GameScene.Instance?.View<UILootEffect>();
        // Without a view the flight stops before Play, so registered actions stay for the next
        // flight that has one.
        if (view is null) return null;
        view.Clear();
        _dummy.Clear();
        return view;
    }

    void Play(Action play)
    {
        // The items exist by now, so a registered action finds them in Dummy. Both lists are
        // emptied only at the end, which also drops whatever the actions themselves register
        // meanwhile.
        _before?.Invoke();
        play();
        _after?.Invoke();
        (_before, _after) = (null, null);
    }

    static SceneObject Build(LootType type)
    {
        var item = type == LootType.CityRacePoint ? new UILootEffectItem_CityRacePoint() : new UILootEffectItem();
        // Each kind in Flying needs an entry in LootIcons.Bare.
        var icon = LootIcons.Bare.Find(type)!.Build();
        item._item = icon.Get<UILootItem>()!;
        // It isn't what the player has.
        item._item.befValue = item._item.befAmount = "+";
        // The amount is taken to be the icon's last child; an icon that gets another child after
        // it would have the wrong part hidden in flight.
        item._objAmount = icon.Children[^1];
        item._content = icon.Rect;
        item._effDestroy = Arrival;
        // A sign makes room for what passes over it.
        icon.With(new CoversSigns { Ahead = Height });
        return new SceneObject("Fly").Size(10, 10).With(new Canvas { OverridesOrder = true, Order = UILootEffect.Order, TakesTaps = false }).With(item).With(icon.At(Align.MiddleCenter));
    }

    static readonly Emitter Sparkle = new()
    {
        Burst = 9, Life = new(0.3f, 0.6f), Direction = new(0, 360), Speed = new(120, 260), Size = new(18, 34), Growth = 0.2f, Most = 9, Pictures = ["Effect/Star", "Effect/Spark"],
    };

    /// <summary>
    /// It exists for 0.7 seconds, a little longer than the 0.6 a spark can live, so no spark is cut
    /// off before it goes back to the pool.
    /// </summary>
    static readonly Template Arrival = new("UI/LootArrival", () => new SceneObject("Arrival").Size(10, 10)
        .With(new ParticleGraphic { Emitter = Sparkle }, new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = 0.7f, _segment = Segment.RealtimeUpdate }, new Chime()));

    /// <summary>A small sound for each arrival.</summary>
    sealed class Chime : MonoEntity
    {
        /// <summary>
        /// Tied to enabling and not to creation, because a pooled object is built once but shown
        /// for many arrivals.
        /// </summary>
        protected override void OnEnabled()
        {
            base.OnEnabled();
            Sound.Play("Coin");
        }
    }
}
