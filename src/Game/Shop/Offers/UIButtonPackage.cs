namespace Brindlemoor.Game;

/// <summary>Stands on the main screen while there are offers of its kind, and counts down the one that ends first.</summary>
public sealed class UIButtonPackage : UIButtonItem
{
    SOPackageActive _packageActive = null!;
    Event<PackageType> evtAddActivePackage = null!, evtRemoveActivePackage = null!;
    internal UIPackageData _showPackage = new();
    internal Image _icon = null!;
    internal Label _txtRemainingTime = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    PackageEntity? _first;

    /// <summary>The first baskets, those with heroes, and all others.</summary>
    public static IEnumerable<Func<UIButtonItem>> All => [static () => Build(new(PackageType.Starter)), static () => Build(new(PackageType.AllHero)), static () => Build(new(PackageType.All))];

    public override void OnClick()
    {
        // The popup folds up first.
        if (GameScene.Instance is { } scene && !(scene.IsShow<UIPackage>() && scene.Get<UIPackage>()!.IsRunningUI)) scene.Show<UIPackage>(_showPackage);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _tick.Action = Count;
        Lasting.Hear(evtAddActivePackage, OnChange);
        Lasting.Hear(evtRemoveActivePackage, OnChange);
        Find();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    void OnChange(PackageType type) => Find();

    /// <summary>What is always there needs no button: the shop has it. Pieces of pictures come first.</summary>
    void Find()
    {
        _first = PackageSelection.Of(_packageActive.Active, _showPackage).Select(static type => DataManager.Base.Package.Dictionary[type])
            .Where(static row => row is { ShowTime: true, Save: not null }).OrderByDescending(static row => row.Type.IsPuzzle()).ThenBy(static row => row.Save!.Time).FirstOrDefault();
        Show(_first is not null);
        if (_first is null)
        {
            _tick.UnRegister();
            return;
        }
        _icon.Sprite = PackagePictures.Of(_first);
        if (!_tick.IsRunning) _tick.Register();
        Count();
    }

    void Count() => _txtRemainingTime.Text = (_first?.Save?.Time ?? TimeSpan.Zero).Show();

    static UIButtonItem Build(UIPackageData show)
    {
        var button = new UIButtonPackage { _showPackage = show };
        Kit.Side(button, "Offer/Basket", "Shop/Offer", "Yellow");
        var face = button.Object.Children[0];
        button._icon = face.Children[0].Get<Image>()!;
        face.With(Ui.Picture("Kit/Label", "Time").Size(112, 36).At(Align.LowerCenter, 0, -6).With(Ui.Text("", 24).Set<Label>(static text => text.MinSize = 16).Keep(out button._txtRemainingTime).Fill(6, 0, 6, 0)));
        return button;
    }
}
