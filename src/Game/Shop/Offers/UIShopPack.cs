/*
 * Shows the active offers as cards in a carousel. Enter fills it and listens for offers that come
 * or go and for purchases; these lead through RefreshSoon to Refresh, which asks Filter for the
 * kinds and builds the cards anew from the pool. Exit stops listening and gives the cards back.
 * Subclasses change the choice by overriding Filter.
 */
namespace Brindlemoor.Game;

/// <summary>The shelf of what neighbours have brought: three offers at most, which turn by themselves.</summary>
public class UIShopPack : UIShopItem
{
    const float Turning = 3;

    SOPackageActive _soActive = null!;
    Event<PackageType> evtAddActivePackage = null!, evtRemoveActivePackage = null!;
    internal int _limit = 3;
    internal Carousel _carousel = null!;
    internal SceneObject _arrows = null!;
    readonly List<UIPackageItem> _cards = [];
    readonly InvokeKey _turn = new(), _rebuild = new();

    public List<PackageType> Top { get; private set; } = [];
    /// <summary>
    /// One card that can be had now is enough. It asks the cards, so there is no gift before Enter
    /// or after Exit.
    /// </summary>
    public override bool HasGift => _cards.Exists(static card => card._obtain.Wait <= TimeSpan.Zero);
    public override SceneObject? Pick => HasGift ? _carousel.Object.Parent : null;
    protected SOPackageActive SoActive => _soActive;
    protected int Limit => _limit;

    public override void Init()
    {
        base.Init();
        // A finger on the carousel stops the turning, and letting go starts the wait afresh.
        _carousel.DragStarted = () => _turn.UnRegister();
        _carousel.DragEnded = TurnLater;
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        _carousel.ScrollTo(0, instant: true);
        Hear(evtAddActivePackage, Later);
        Hear(evtRemoveActivePackage, Later);
        Hear(EventID.GamePurchaseSuccess, RefreshSoon);
    }

    public override void Exit()
    {
        StopHearing(EventID.GamePurchaseSuccess, RefreshSoon);
        StopHearing(evtAddActivePackage, Later);
        StopHearing(evtRemoveActivePackage, Later);
        Clear();
        base.Exit();
    }

    /// <summary>The latest kinds first. What was taken and comes again tomorrow makes room until then.</summary>
    protected virtual List<PackageType> Filter() =>
        [.. PackageSelection.General(_soActive.Active).Where(static type => Store.IsReady(DataManager.Base.Package.Dictionary[type].ProductId))
            .OrderDescending().Take(_limit)];

    /// <summary>
    /// Which kind came or went doesn't matter, as the whole row is chosen again.
    /// </summary>
    void Later(PackageType type) => RefreshSoon();

    /// <summary>A frame later: the card that was tapped is still at work.</summary>
    void RefreshSoon() => _rebuild.Register(Refresh, 0.01f, Segment.RealtimeUpdate);

    void Refresh()
    {
        var offers = Filter();
        // The last one keeps its place until the player leaves: nothing moves up below his finger.
        if (offers.Count == 0 && _cards.Count > 0) return;
        // The old cards go back to the pool before new ones are taken. This also drops a waiting
        // rebuild, which this one makes needless.
        Clear();
        Top = offers;
        Object.Active = Top.Count > 0;
        foreach (var type in Top) Add(DataManager.Base.Package.Dictionary[type]);
        _carousel.Collect();
        // Counts cards and not kinds: Add can skip a kind, so Top may be longer than _cards.
        _carousel.IsDraggable = _arrows.Active = _cards.Count > 1;
        TurnLater();
    }

    void Add(PackageEntity row)
    {
        // A row whose SourceShop has no template gets no card.
        if (Templates.Find("UI/ShopPack/" + row.SourceShop) is not { } template) return;
        // Taken from the shared pool, so Clear must despawn it rather than destroy it.
        var card = Pool.Shared.Spawn(template, _carousel.Object).Get<UIPackageItem>()!;
        card.Init(row);
        _cards.Add(card);
    }

    void TurnLater()
    {
        if (_cards.Count > 1) _turn.Register(() => _carousel.Next(), Turning);
    }

    void Clear()
    {
        // Both waits end here too, so that neither fires on an empty shelf after Exit.
        _turn.UnRegister();
        _rebuild.UnRegister();
        foreach (var card in _cards) Pool.Shared.Despawn(card.Object);
        _cards.Clear();
    }

    /// <summary>
    /// The shelf comes from the caller, so a subclass can be built the same way. The arrows look up
    /// _carousel when tapped, by which time it is set.
    /// </summary>
    public static SceneObject Build(UIShopPack shelf) => ShopLayout.Shelf(shelf, ShopStatus.Package, "Shop/Neighbours",
        new SceneObject("Offers").Size(1000, 492).Room().With(
            new SceneObject("Cards").Fill().With(shelf._carousel = new Carousel { Spacing = 60 }, new Mask()),
            Ui.Box("Arrows").Keep(out shelf._arrows).With(
                Ui.IconButton("Kit/Arrow_Left", () => shelf._carousel.Previous()).At(Align.MiddleLeft),
                Ui.IconButton("Kit/Arrow_Right", () => shelf._carousel.Next()).At(Align.MiddleRight))));
}

/// <summary>The same for the picture puzzle.</summary>
public sealed class UIShopPackPuzzle : UIShopPack
{
    /// <summary>
    /// Unlike the base choice it keeps the order of the active list and doesn't ask whether an
    /// offer is ready.
    /// </summary>
    protected override List<PackageType> Filter() => [.. SoActive.Active.Where(static type => type.IsPuzzle()).Take(Limit)];
}
