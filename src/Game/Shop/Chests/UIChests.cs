namespace Brindlemoor.Game;

/// <summary>The shelf of chests, from the village on in which the first hero has moved in.</summary>
public sealed class UIChests : UIShopItem
{
    const float HighlightEvery = 0.5f;

    internal UIChestCard[] _items = [];

    public override SceneObject? Pick => DataManager.Save.Tutorial.Has(Lesson.HeroesOpen) ? _items.LastOrDefault(static card => !card.IsFree && card.IsAffordable)?.Object : null;

    public override void Init()
    {
        base.Init();
        foreach (var card in _items) card.Init();
    }

    public override void Enter()
    {
        Object.Active = DataManager.Save.Tutorial.Has(Lesson.HeroesOpen);
        if (!Object.Active) return;
        base.Enter();
        foreach (var card in _items) card.Enter();
    }

    public override void Exit()
    {
        foreach (var card in _items) card.Exit();
        base.Exit();
    }

    /// <summary>One after the other.</summary>
    public void HighLight()
    {
        for (var i = 0; i < _items.Length; i++) _items[i].HighLight(HighlightEvery * i);
    }

    public static SceneObject Build()
    {
        var shelf = new UIChests { _items = [.. Enum.GetValues<ChestType>().Where(static type => type >= 0 && DataManager.Base.Chest.DictionaryNormal.ContainsKey(type)).Select(static type => new UIChestCard { _type = type })] };
        var cards = shelf._items.ToLookup(static card => card.IsFree, UIChestCard.Build);
        var made = ShopLayout.Shelf(shelf, ShopStatus.Chest, "Shop/Chests", [.. cards[true], ShopLayout.Cards(2, UIChestCard.Size, [.. cards[false]])]);
        // The board says what the mark on the things below it means.
        made.Children[0].With(LootIcons.PieceSign(58).At(Align.MiddleRight, -26, 2)).Children[0].Fill(40, 14, 88, 8);
        return made;
    }
}

/// <summary>A chest with the way in which it opens now: for nothing, for a scene, later, or for its price. A tap tells what is in it.</summary>
public sealed class UIChestCard : MonoEntity
{
    /// <summary>What it is worth, told by the best that is in it for sure.</summary>
    const int Best = 2;
    internal static readonly Vector2 Size = new(472, 290);

    internal ChestType _type;
    internal Label _txtTitle = null!, _txtFree = null!, _txtOption = null!;
    internal UIReward _best = null!;
    internal SceneObject _scene = null!, _price = null!, _open = null!;
    internal Image _icon = null!, _ground = null!, _button = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    readonly InvokeKey _highlight = new();

    static ChestsSave Save => DataManager.Save.Chest;
    ChestEntity Row => DataManager.Base.Chest.Dictionary[_type];
    internal bool IsFree => FreeSeconds is not null;
    internal bool IsAffordable => Price?.IsEnough() == true;
    int? FreeSeconds => Row.Requires.Find(static require => require.Type == RequireType.Ads)?.Data as int?;
    MaterialData? Price => Row.Requires.Select(static require => (require.Data as LootData)?.Data).OfType<MaterialData>().FirstOrDefault();

    /// <summary>Legends are a feast for those who know heroes and fights: the first villages don't sell them yet, and this one will.</summary>
    internal static string? WhereSold(ChestEntity chest) =>
        chest.Requires.Find(static require => require.Type == RequireType.Progress)?.Data is int village ? Localisation.Get("Shop/ChestLater", village + 1, Localisation.Get($"Name_Village/{village}")) : null;

    public void Init() => _icon.Sprite = Sprites.Find("Chest", _type.ToString());

    public void Enter()
    {
        _txtTitle.Text = Localisation.Get($"{_type}Chest");
        _best.Set(Row.GuaranteedReward.TakeLast(Best));
        UpdateUI();
        Hear(EventID.ChestCollected, UpdateUI);
        Hear(EventID.ChestOpened, UpdateUI);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        _tick.Action = UpdateUI;
        if (IsFree) _tick.Register();
    }

    public void Exit()
    {
        _best.Clear();
        _tick.UnRegister();
        _highlight.UnRegister();
        StopHearing(EventID.ChestCollected, UpdateUI);
        StopHearing(EventID.ChestOpened, UpdateUI);
        StopHearing(EventID.MaterialChange, OnMaterialChange);
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type == Price?.Type) UpdateUI();
    }

    public void OnClick() => GameScene.Instance?.Show<UIChestDetail>(_type);

    public void HighLight(float delay) => _highlight.Register(() => Tweens.Value(0f, 1f, 0.8f, share => _ground.Shine = share < 1 ? share : -1).SetOwner(this), delay);

    void UpdateUI()
    {
        var isScene = FreeSeconds is not null && !Save.FreeAvailable && Save.AdsAvailable >= 1;
        _scene.Active = isScene && DataManager.Save.Ad.IsShowReward;
        _price.Active = _open.Active = Price is not null;
        // Where the button wants a scene watched, nothing beside it may call that free.
        _txtFree.Text = FreeSeconds is not { } seconds ? "" : isScene ? _scene.Active ? Localisation.Get("Shop/Wait", Save.FreeOpenTime.Show()) : Localisation.Get("Shop/OneMore") : Localisation.Get("FreeEvery", TimeSpan.FromSeconds(seconds).Show());
        _button.Sprite = Sprites.Find(Price is not null ? "Kit/Button_Blue_Small" : FreeSeconds is not null && (Save.FreeAvailable || isScene) ? "Kit/Button_Green_Small" : "Kit/Button_Disabled_Small");
        _txtOption.Color = ShopLayout.PriceColor(Price?.IsEnough() != false);
        _txtOption.Text = FreeSeconds is null ? Price is { } price ? price.Value.Show() : WhereSold(Row) ?? "-"
            : Save.FreeAvailable || isScene ? Localisation.Get("Shop/Open")
            : string.Format(Localisation.Get("Shop/OpenIn"), Save.FreeOpenTime.Show());
    }

    /// <summary>The one that is free lies along the shelf, the others stand below it.</summary>
    internal static SceneObject Build(UIChestCard card)
    {
        var isFree = card.IsFree;
        var size = isFree ? new Vector2(960, 170) : Size;
        var tile = Ui.Picture("Kit/Panel", card._type + "Chest").Size(size.X, size.Y).Set<Image>(image => card._ground = image).With(card, new Button { Clicked = card.OnClick }, new LayoutElement { PreferredWidth = size.X, PreferredHeight = size.Y });
        var shine = Ui.Picture("Kit/Shine").Size(270, 270).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.White.WithAlpha((int)card._type / 4f), false));
        var title = Ui.Text("", 36, ink: true).Keep(out card._txtTitle).Set<Label>(static text => text.MinSize = 26);
        var chest = Ui.Picture("Chest/Wood", "Icon").Keep(out card._icon).Set<Image>(static image => (image.KeepsAspect, image.TakesTaps) = (true, false));
        var free = Ui.Text("", 28, ink: true).Keep(out card._txtFree).Set<Label>(static text => text.MinSize = 24);
        var best = LootRow.Build(out card._best, isFree ? 0.78f : 0.9f, 10);
        var button = Ui.Picture("Kit/Button_Green_Small").Keep(out card._button).Set<Image>(static image => image.TakesTaps = false).With(
            Ui.Row(8, Ui.Picture("Sign/Ad").Keep(out card._scene).With(Square(38)), Ui.Term("Shop/Open", 34).Keep(out card._open), Ui.Picture("Material/Gem").Keep(out card._price).With(Square(46)), Ui.Text("", 34).Keep(out card._txtOption)).At(Align.MiddleCenter, 0, 5));
        if (!isFree)
            return tile.With(
                // The dearer, the more it shines.
                shine.At(Align.UpperLeft, -14, -10), title.At(Align.UpperCenter, 0, -12).Size(440, 46), chest.At(Align.UpperLeft, 26, -58).Size(160, 134),
                best.At(Align.UpperRight, -20, -68), button.At(Align.LowerCenter, 0, 14).Size(430, 76));
        static void Left(Label text) => text.Align = TextAlign.Start;
        return tile.With(chest.At(Align.MiddleLeft, 24).Size(150, 140), title.Set<Label>(Left).At(Align.MiddleLeft, 196, 26).Size(246, 48), free.Set<Label>(Left).At(Align.MiddleLeft, 196, -26).Size(246, 40),
            best.At(Align.MiddleLeft, 466), button.At(Align.MiddleRight, -24).Size(232, 80));
    }

    static LayoutElement Square(float size) => new() { PreferredWidth = size, PreferredHeight = size };
}
