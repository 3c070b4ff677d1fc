namespace Brindlemoor.Game;

/// <summary>Stands on the main screen while there are offers of its kind, and counts down the one that ends first.</summary>
public sealed class UIButtonPackage : UIButtonItem
{
    const float FlightHeight = 160, FlightSeconds = 0.5f;
    const int MostGiven = 2;

    static readonly Template Parcel = new("UI/OfferParcel",
        static () => Ui.Picture("Offer/Basket").Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Size(150, 150));

    SOPackageActive _packageActive = null!;
    Event<PackageType> evtAddActivePackage = null!, evtRemoveActivePackage = null!;
    internal UIPackageData _showPackage = new();
    internal SceneObject _basket = null!;
    internal Image _icon = null!;
    internal Label _txtRemainingTime = null!;
    /// <summary>What the offer gives, where there is room to tell.</summary>
    internal UIReward? _gives;
    /// <summary>Says there how many offers lie behind it.</summary>
    internal Label? _txtOpen;
    LocalisedLabel? _txtWaits;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    SceneObject? _parcel;
    PackageEntity? _first;

    /// <summary>The offer that it shows.</summary>
    public PackageType? First => _first?.Type;

    /// <summary>The first baskets, those with heroes, and all others, each with the face that buttons have there.</summary>
    public static IEnumerable<Func<UIButtonItem>> All(ButtonFace face) =>
        [() => Build(new(PackageType.Starter), "Shop/Offer_First", face), () => Build(new(PackageType.AllHero), "Shop/Offer_Heroes", face), () => Build(new(PackageType.All), "Shop/Offer_More", face)];

    /// <summary>Before there is a shop, the one for all of them.</summary>
    public static UIButtonItem Presents() => Build(new(PackageType.All), "Shop/Offer_First", Kit.Side);

    /// <summary>The one that stands on the screen for what a popup shows. Offers that take turns come and go without one.</summary>
    public static UIButtonPackage? Of(UIPackageData data)
    {
        PackageType? kind = data.Show switch
        {
            PackageType.Starter or PackageType.NewStarter => PackageType.Starter,
            PackageType.AllHero => PackageType.AllHero,
            PackageType.All or PackageType.OnlyOne when data.Type == PackageType.None => PackageType.All,
            PackageType.All or PackageType.OnlyOne when DataManager.Base.Package.Dictionary.TryGetValue(data.Type, out var row) && row.Pool == -1 => data.Type.IsHero()
                ? PackageType.AllHero : PackageType.All,
            _ => null,
        };
        if (kind is not null && !ShopQuestions.IsOpen) kind = PackageType.All;
        return kind is null ? null : Scenes.FindAll<UIButtonPackage>().Find(button => button.IsShow == true && button.Object.IsActive && button._showPackage.Show == kind);
    }

    /// <summary>It is away while its offers lie open on the screen.</summary>
    public void ShowBasket(bool isShown)
    {
        Land();
        _basket.Active = isShown;
    }

    /// <summary>What the popup showed hops back into the button.</summary>
    public void Receive(Vector3 from)
    {
        ShowBasket(false);
        _parcel = Pool.Shared.Spawn(Parcel, UIDrawer.InSight(Object));
        _parcel.Get<Image>()!.Sprite = _icon.Sprite;
        _parcel.Transform.Position = from;
        _parcel.Transform.TweenJump(Vector3.Zero, FlightHeight, 1, FlightSeconds).SetEase(Ease.InQuad).SetRealTime().OnComplete(() => ShowBasket(true));
    }

    /// <summary>As a line of a list it tells its time in the sentence below its name, without a tag.</summary>
    public void TellTimeInWords()
    {
        _txtRemainingTime.Object.Parent!.Active = false;
        _txtWaits = GetAllInChildren<LocalisedLabel>().First(static words => words.Key == "Drawer/UIButtonPackage");
    }

    public override void OnClick()
    {
        // The popup folds up first.
        if (GameScene.Instance is { } scene && !(scene.IsShow<UIPackage>() && scene.Get<UIPackage>()!.IsRunningUI)) scene.Show<UIPackage>(_showPackage);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _tick.Action = Count;
        if (_txtWaits != null && !ShopQuestions.IsOpen) (_txtWaits.Key, _txtWaits) = ("Drawer/Present", null);
        Lasting.Hear(evtAddActivePackage, OnChange);
        Lasting.Hear(evtRemoveActivePackage, OnChange);
        Find();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    void Land()
    {
        if (_parcel == null) return;
        Tweens.Kill(_parcel!);
        Pool.Shared.Despawn(_parcel!);
        _parcel = null;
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
        if (_gives != null) _gives.Set(_first.Reward.Take(MostGiven));
        if (_txtOpen != null)
            _txtOpen.Text = PackageSelection.Of(_packageActive.Active, _showPackage).Count() is > 1 and var count
                ? Localisation.Get("Shop/SeeAll", count) : Localisation.Get("Shop/VipLook");
        if (!_tick.IsRunning) _tick.Register();
        Count();
    }

    void Count()
    {
        var left = _txtRemainingTime.Text = (_first?.Save?.Time ?? TimeSpan.Zero).Show();
        if (_txtWaits != null) _txtWaits.Arguments = [left];
    }

    static UIButtonItem Build(UIPackageData show, string title, ButtonFace face)
    {
        var button = new UIButtonPackage { _showPackage = show };
        face(button, "Offer/Basket", title, "Yellow");
        var basket = button._basket = button.Object.Children[0];
        button.Object.Badged(Badges.WaitingOffers, show);
        button._icon = basket.Children[0].Get<Image>()!;
        basket.With(Kit.TimePlate(136, out button._txtRemainingTime).At(Align.LowerCenter, 0, -6));
        return button;
    }
}
