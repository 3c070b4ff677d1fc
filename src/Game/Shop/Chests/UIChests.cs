namespace Brindlemoor.Game;

/// <summary>The shelf of chests, from the village on in which the first hero has moved in.</summary>
public sealed class UIChests : UIShopItem
{
    const float HighlightEvery = 0.5f;

    internal UIChestCard[] _items = [];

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
        return ShopLayout.Shelf(shelf, ShopStatus.Chest, "Shop/Chests", ShopLayout.Cards(3, new(304, 390), [.. shelf._items.Select(UIChestCard.Build)]));
    }
}

/// <summary>A chest with the way in which it opens now: for nothing, for a scene, later, or for its price. A tap tells what is in it.</summary>
public sealed class UIChestCard : MonoEntity
{
    internal ChestType _type;
    internal Label _txtTitle = null!, _txtFree = null!, _txtOption = null!;
    internal SceneObject _scene = null!, _price = null!;
    internal Image _icon = null!, _ground = null!, _button = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    readonly InvokeKey _highlight = new();
    ChestEntity _row = null!;

    static ChestsSave Save => DataManager.Save.Chest;
    int? FreeSeconds => _row.Requires.Find(static require => require.Type == RequireType.Ads)?.Data as int?;
    MaterialData? Price => _row.Requires.Select(static require => (require.Data as LootData)?.Data).OfType<MaterialData>().FirstOrDefault();

    public void Init() => _icon.Sprite = Sprites.Find("Chest", _type.ToString());

    public void Enter()
    {
        _txtTitle.Text = Localisation.Get($"{_type}Chest");
        _txtFree.Text = FreeSeconds is { } seconds ? string.Format(Localisation.Get("FreeEvery"), TimeSpan.FromSeconds(seconds).Show()) : Localisation.Get("Shop/LookInside");
        UpdateUI();
        Hear(EventID.ChestCollected, UpdateUI);
        Hear(EventID.ChestOpened, UpdateUI);
        _tick.Action = UpdateUI;
        if (FreeSeconds is not null) _tick.Register();
    }

    public void Exit()
    {
        _tick.UnRegister();
        _highlight.UnRegister();
        StopHearing(EventID.ChestCollected, UpdateUI);
        StopHearing(EventID.ChestOpened, UpdateUI);
    }

    public void OnClick() => GameScene.Instance?.Show<UIChestDetail>(_type);

    public void HighLight(float delay) => _highlight.Register(() => Tweens.Value(0f, 1f, 0.8f, share => _ground.Shine = share < 1 ? share : -1).SetOwner(this), delay);

    void UpdateUI()
    {
        var isScene = FreeSeconds is not null && !Save.FreeAvailable && Save.AdsAvailable >= 1;
        _scene.Active = isScene && DataManager.Save.Ad.IsShowReward;
        _price.Active = FreeSeconds is null;
        var canOpen = FreeSeconds is null ? Price?.IsEnough() != false : Save.FreeAvailable || isScene;
        _button.Sprite = Sprites.Find(canOpen ? "Kit/Button_Green_Small" : "Kit/Button_Disabled_Small");
        _txtOption.Text = FreeSeconds is null ? Price?.Value.Show() ?? "-"
            : Save.FreeAvailable || isScene ? Localisation.Get("Shop/Open")
            : string.Format(Localisation.Get("Shop/Wait"), Save.FreeOpenTime.Show());
    }

    internal static SceneObject Build(UIChestCard card)
    {
        card._row = DataManager.Base.Chest.Dictionary[card._type];
        var tile = Ui.Picture("Kit/Panel", card._type + "Chest").Size(304, 390).Set<Image>(image => card._ground = image).With(card, new Button { Clicked = card.OnClick });
        tile.With(
            // The dearer, the more it shines.
            Ui.Picture("Kit/Shine").Size(300, 300).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.White.WithAlpha((int)card._type / 4f), false)).At(Align.UpperCenter, 0, -10),
            Ui.Text("", 34, ink: true).Keep(out card._txtTitle).Set<Label>(text => text.MinSize = 20).At(Align.UpperCenter, 0, -20).Size(276, 46),
            Ui.Picture("Chest/Wood", "Icon").Keep(out card._icon).Set<Image>(image => image.KeepsAspect = true).At(Align.UpperCenter, 0, -72).Size(180, 170),
            Ui.Text("", 26, ink: true).Keep(out card._txtFree).Set<Label>(text => text.MinSize = 18).At(Align.UpperCenter, 0, -246).Size(276, 36),
            Ui.Picture("Kit/Button_Green_Small").Keep(out card._button).Set<Image>(image => image.TakesTaps = false).Size(256, 72).With(
                Ui.Row(8, Ui.Picture("Sign/Ad").Keep(out card._scene).With(Size(38)), Ui.Picture("Material/Gem").Keep(out card._price).With(Size(46)), Ui.Text("", 32).Keep(out card._txtOption)).At(Align.MiddleCenter, 0, 5)).At(Align.LowerCenter, 0, 22));
        return card.FreeSeconds is null ? tile : tile.Badged(Badges.FreeChest);
    }

    static LayoutElement Size(float size) => new() { PreferredWidth = size, PreferredHeight = size };
}
