using Brindlemoor.Game;

/// <summary>
/// Offers that can be had now, a card each. It closes by itself when nothing is left, and flies back to the button that it
/// came from.
/// </summary>
public sealed partial class UIPackage : UIView
{
    /// <summary>A tap that comes sooner was meant for what stood here before.</summary>
    const double Unseen = 0.5;

    SOPackageActive _soPackageActive = null!;
    Event<PackageType> evtRemoveActivePackage = null!;
    internal Carousel _carousel = null!;
    internal SceneObject _arrows = null!;
    readonly List<UIPackageItem> _items = [];
    readonly InvokeKey _rebuild = new();
    UIPackageData _data = new();
    /// <summary>Its basket stands open here.</summary>
    UIButtonPackage? _button;
    double _readyAt;
    bool _isClosing;

    public UIPackageData Data => _data;
    /// <summary>A card is on its way out, and a button that opens the popup waits.</summary>
    public bool IsRunningUI => _isClosing;

    /// <summary>The data say which offers.</summary>
    public override void Show(object? data)
    {
        _data = data as UIPackageData ?? new();
        Clear();
        GiveBack();
        _isClosing = false;
        base.Show(data);
        if (!Build()) return;
        Hear(evtRemoveActivePackage, _ => Rebuild());
        if (Centered is { } card)
        {
            var isSeveral = _arrows.Active;
            _arrows.Active = false;
            card.Show(() => _arrows.Active = isSeveral);
        }
        if (UIButtonPackage.Of(_data) is { } button) (_button = button).ShowBasket(false);
    }

    public override void Hide()
    {
        Clear();
        GiveBack();
        _isClosing = false;
        base.Hide();
    }

    public override void ForceHide()
    {
        base.ForceHide();
        Clear();
        GiveBack();
    }

    public override void Back() => Close();

    /// <summary>The card folds up first, and what is left of it hops into its button.</summary>
    public void Close()
    {
        if (_isClosing || Time.RealNow < _readyAt) return;
        _isClosing = true;
        _arrows.Active = false;
        if (Centered is { } card) card.Hide(FlyBack);
        else Hide();
    }

    void FlyBack()
    {
        var button = _button;
        _button = null;
        Hide();
        if (button != null) button!.Receive(_carousel.Object.Transform.Position);
    }

    void GiveBack()
    {
        if (_button != null) _button!.ShowBasket(true);
        _button = null;
    }

    UIPackageItem? Centered => _carousel.Centered is { } card && card != null ? card.Get<UIPackageItem>() : null;

    /// <summary>False when there was nothing to show, and the popup has closed.</summary>
    bool Build()
    {
        List<PackageType> offers = [.. PackageSelection.Of(_soPackageActive.Active, _data)];
        if (offers.Count == 0)
        {
            Hide();
            return false;
        }
        offers.Reverse();
        // Whoever was called by a gift finds it on top.
        foreach (var row in offers.Select(static type => DataManager.Base.Package.Dictionary[type]).OrderBy(static row => !Store.IsReady(row.ProductId))) Add(row);
        _carousel.Collect();
        _carousel.ScrollTo(0, instant: true);
        _carousel.IsDraggable = _arrows.Active = _items.Count > 1;
        _readyAt = Time.RealNow + Unseen;
        return true;
    }

    void Add(PackageEntity row)
    {
        if (Templates.Find("UI/Package/" + row.SourceMain) is not { } template) return;
        var card = Pool.Shared.Spawn(template, _carousel.Object).Get<UIPackageItem>()!;
        card.Init(row, Close);
        card._obtain.Taken += LeaveIfDone;
        // Whoever has seen it needs no mark on a button.
        if (row.Save is { IsNoti: true } save) save.SetNoti(false);
        _items.Add(card);
    }

    /// <summary>Below what was taken nobody wants to find a window in which there is nothing left to take.</summary>
    void LeaveIfDone()
    {
        if (!_items.Exists(static card => card._obtain.Wait <= TimeSpan.Zero)) Later(Hide);
    }

    void Rebuild() => Later(() =>
    {
        Clear();
        Build();
    });

    /// <summary>A frame later: the card that was tapped is still at work.</summary>
    void Later(Action act) => _rebuild.Register(() =>
    {
        if (!_isClosing) act();
    }, 0.01f, Segment.RealtimeUpdate);

    void Clear()
    {
        _rebuild.UnRegister();
        foreach (var card in _items) Pool.Shared.Despawn(card.Object);
        _items.Clear();
    }
}

/// <summary>Which of the active offers somebody wants to see.</summary>
public static class PackageSelection
{
    /// <summary>These have buttons of their own.</summary>
    static readonly PackageType[] Own = [PackageType.Starter, PackageType.NewStarter, PackageType.GoldenBoostNew, PackageType.Mining];

    public static IEnumerable<PackageType> Of(IEnumerable<PackageType> active, UIPackageData data) =>
        data is { Show: PackageType.OnlyOne, Type: PackageType.None } ? active.Take(1) : active.Where(type => Fits(type, data));

    public static bool Fits(PackageType type, UIPackageData data) => data.Show switch
    {
        PackageType.Starter => type is PackageType.Starter or PackageType.NewStarter,
        PackageType.AllHero => type.IsHero(),
        PackageType.Pool => DataManager.Base.Package.Dictionary[type].Pool == data.Pool,
        PackageType.Fixed or PackageType.OnlyOne => type == data.Type,
        // Before there is a shop all lie behind one button.
        PackageType.All => !ShopQuestions.IsOpen && ShopQuestions.IsOnShelf(type) || !Own.Contains(type) && !type.IsHero(),
        _ => !Own.Contains(type),
    };

    /// <summary>What the shop lists among its offers.</summary>
    public static List<PackageType> General(IEnumerable<PackageType> active) => active.RemoveTypes(Own).RemoveAllHero().RemoveAllPuzzle();
}
