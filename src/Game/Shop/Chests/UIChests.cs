namespace Brindlemoor.Game;

/// <summary>The shelf of chests, from the village on in which the first hero has moved in.</summary>
public sealed class UIChests : UIShopItem
{
    const float HighlightEvery = 0.5f;

    internal UIChestCard[] _items = [];

    public override bool HasGift => Free is not null;
    UIChestCard? Free => DataManager.Save.Tutorial.Has(Lesson.HeroesOpen) ? Array.Find(_items, static card => card.IsFreeNow) : null;

    /// <summary>Whoever can't pay for the one that holds most does better to save than to buy a lesser one.</summary>
    public override SceneObject? Pick => Free?.Object
        ?? (DataManager.Save.Tutorial.Has(Lesson.HeroesOpen) && _items.MaxBy(static card => card.Pieces) is { IsAffordable: true } most ? most.Object : null);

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

    /// <summary>Nobody is promised: whose pieces are in it shows when it is open. Whoever builds has something surer to spend gems on.</summary>
    public override string? Reason => !Object.Active || HasGift ? null
        : Localisation.Get(SOConstruction.Instance?.All.Any(static place => place.Save.IsBuilding || place.Save.IsUpgrading) == true ? "Shop/GemsFinish" : "Shop/Pieces");

    public static SceneObject Build()
    {
        const int side = 3;
        var shelf = new UIChests { _items = UIChestCard.OnSale() };
        SceneObject[] tables = [.. shelf._items.Chunk(side).Select(static cards => ShopLayout.Table([.. cards.Select(card => UIChestCard.Build(card, cards.Length))]))];
        // The others stand at the window's right edge, too.
        foreach (var table in tables.Skip(1)) table.GetInChildren<TableCloth>(inactive: true)!.Hang(0, 1, isAlone: true);
        // Each chest has its name: the first table stands as high as others with one.
        tables[0].Size(ShopLayout.Width, ShopLayout.Stall + ShopLayout.Unnamed).Set<LayoutElement>(room => room.PreferredHeight = tables[0].Rect.Size.Y);
        return ShopLayout.Shelf(shelf, ShopStatus.Chest, tables);
    }
}

/// <summary>A chest with the way in which it opens now: for nothing, for a scene, later, or for its price. A tap tells what is in it.</summary>
public sealed class UIChestCard : MonoEntity
{
    internal ChestType _type;
    internal Label _txtTitle = null!, _txtFree = null!, _txtHolds = null!;
    internal PriceTag _tag = null!;
    internal SceneObject _scene = null!, _price = null!;
    internal Image _icon = null!, _light = null!;
    /// <summary>All of it, and how large that is.</summary>
    internal SceneObject _chest = null!;
    float _size;
    /// <summary>There only one line has room below its name.</summary>
    bool _isOnTable;
    /// <summary>Two of those whose pieces may be in it climb out.</summary>
    internal Image[] _heroes = [];
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    readonly InvokeKey _highlight = new();

    static ChestsSave Save => DataManager.Save.Chest;
    ChestEntity Row => DataManager.Base.Chest.Dictionary[_type];
    internal bool IsFree => FreeSeconds is not null;
    internal bool IsFreeNow => IsFree && (Save.FreeAvailable || Save.AdsAvailable >= 1 && !DataManager.Save.Ad.IsShowReward);
    internal bool IsLater => !IsFree && Price is null;
    internal bool IsAffordable => Price?.IsEnough() == true;
    int? FreeSeconds => Row.Requires.Find(static require => require.Type == RequireType.Ads)?.Data as int?;
    MaterialData? Price => Row.Requires.Select(static require => (require.Data as LootData)?.Data).OfType<MaterialData>().FirstOrDefault();

    /// <summary>Legends are a feast for those who know heroes and fights: the first villages don't sell them yet, and this one will.</summary>
    internal static string? WhereSold(ChestEntity chest) =>
        chest.Requires.Find(static require => require.Type == RequireType.Progress)?.Data is int village
            ? Localisation.Get("Shop/ChestLater", village + 1, Localisation.Get($"Name_Village/{village}")) : null;

    internal double Pieces => Held.Sum(static piece => piece.Value);
    IEnumerable<HeroFragmentData> Held => Row.GuaranteedReward.Select(static loot => loot.Data).OfType<HeroFragmentData>();

    /// <summary>How much of a good is in it for sure.</summary>
    internal double Inside(MaterialType good) =>
        Row.GuaranteedReward.Select(static loot => loot.Data).OfType<MaterialData>().Where(held => held.Type == good).Sum(static held => held.Value);

    /// <summary>Whoever lacks something reads how much of that is in it, and isn't shown any that has none.</summary>
    internal void Offer(MaterialType missing)
    {
        var held = Inside(missing);
        Object.Active = held > 0;
        _txtHolds.Text = $"+{held.Show()} {missing.ToNameText()}";
    }

    /// <summary>What isn't sold yet isn't on the table.</summary>
    internal static UIChestCard[] OnSale() =>
        [.. Enum.GetValues<ChestType>().Where(static type => type >= 0 && DataManager.Base.Chest.DictionaryNormal.ContainsKey(type))
            .Select(static type => new UIChestCard { _type = type }).Where(static card => !card.IsLater)];

    public void Enter()
    {
        _txtTitle.Text = Localisation.Get($"{_type}Chest");
        _txtHolds.Text = Holds();
        // Of a cheap chest nobody expects the finest.
        var inside = HeroesIn(Row.GuaranteedReward);
        var finest = inside.FindAll(hero => hero.Entity.Rarity == inside[0].Entity.Rarity);
        foreach (var (i, hero) in _heroes.Index())
        {
            hero.Object.Active = i < finest.Count;
            // Each chest has others.
            if (i < finest.Count) hero.Sprite = Sprites.Find("HeroBust", $"{finest[((int)_type * _heroes.Length + i) % finest.Count].Entity.Id}");
        }
        UpdateUI();
        Hear(EventID.ChestCollected, UpdateUI);
        Hear(EventID.ChestOpened, UpdateUI);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        _tick.Action = UpdateUI;
        if (IsFree) _tick.Register();
    }

    public void Exit()
    {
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

    public void HighLight(float delay) => _highlight.Register(() => Tweens.Value(0f, 1f, 0.8f, share => _icon.Shine = share < 1 ? share : -1).SetOwner(this), delay);

    /// <summary>Whose pieces may be among these, the finest first. Legends come by odds of their own.</summary>
    internal static List<HeroSave> HeroesIn(IEnumerable<LootData> rewards)
    {
        var kinds = rewards.Select(static loot => loot.Data).OfType<HeroFragmentData>()
            .Where(static piece => piece is { IsRandom: true, Rarity: not Rarity.Legend }).Select(static piece => piece.Rarity).ToHashSet();
        return [.. DataManager.Save.HeroNormal.Dictionary.Values.Where(save => kinds.Contains(save.Entity.Rarity) && save is { IsUnlocked: true, Entity.Craft: 0 })
            .OrderByDescending(static save => save.Entity.Rarity)];
    }

    /// <summary>How many pieces of heroes are in it for sure, and how many of the finest kind.</summary>
    string Holds()
    {
        var pieces = Held.ToList();
        if (pieces.Count == 0) return Localisation.Get("Shop/HoldsGoods", Inside(MaterialType.Gem).Show());
        var best = pieces.Max(static piece => piece.Rarity);
        // Somebody who is in it by name is as fine as one who is drawn.
        var finest = pieces.FindAll(piece => piece.Rarity == best).Sum(static piece => piece.Value);
        var (all, kind) = (Pieces.Show(), Localisation.Get($"{best}"));
        return best < Rarity.Epic ? Localisation.Get("Shop/Holds", all) : finest == Pieces
            ? Localisation.Get("Shop/HoldsOnly", all, kind) : Localisation.Get("Shop/HoldsBest", all, finest.Show(), kind);
    }

    void UpdateUI()
    {
        var isScene = FreeSeconds is not null && !Save.FreeAvailable && Save.AdsAvailable >= 1;
        _scene.Active = isScene && DataManager.Save.Ad.IsShowReward;
        _price.Active = Price is not null;
        // What costs nothing outshines the others.
        _chest.Transform.LocalScale = new Vector3(_size * (IsFreeNow ? 1.13f : 1));
        _light.Color = IsFreeNow ? Color.Hex("#FFE27A") : Color.Hex("#FFEDB0").WithAlpha(Math.Min(1, 0.35f + (int)_type / 4f));
        // Where the button wants a scene watched, nothing beside it may call that free.
        _txtFree.Text = FreeSeconds is null ? "" : isScene ? _scene.Active
            ? Localisation.Get("Shop/Wait", Save.FreeOpenTime.Show2())
            : Localisation.Get("Shop/OneMore") : "";
        if (_isOnTable) _txtHolds.Object.Active = _txtFree.Text.Length == 0;
        _tag.Set(FreeSeconds is null ? Price is { } price ? price.Value.Show() : WhereSold(Row) ?? "-"
            : _scene.Active ? Localisation.Get("Shop/Watch")
            : IsFreeNow ? Localisation.Get("Shop/Take")
            : string.Format(Localisation.Get("Shop/OpenIn"), Save.FreeOpenTime.Show2()), isEnough: IsFree ? IsFreeNow || isScene : IsAffordable, IsFreeNow,
            isLater: Price is null && !IsFreeNow && !isScene);
    }

    internal static SceneObject Build(UIChestCard card, int count)
    {
        const float top = ShopLayout.Top, wide = 312;
        var worth = (int)card._type;
        (card._size, card._isOnTable) = (2.7f, true);
        SceneObject Inside(int place) => Ui.Still("HeroBust/0", "Inside").Set<Image>(hero => card._heroes = [.. card._heroes, hero]).Size(70, 70).At(Align.LowerCenter, place * 48 - 24, 43 - place * 4);
        SceneObject Told(out Label text) => Ui.Text("", 34, ink: true).Keep(out text).Set<Label>(static text => text.MinSize = 26).Fill();
        return ShopLayout.Ware(card._type + "Chest", count, card.OnClick).With(card).With(
            // The dearer, the more it shines.
            Ui.Still("Kit/Shine").Keep(out card._light).With(new Turning { DegreesPerSecond = 6 }).Size(440, 440).At(Align.LowerCenter, 0, top - 90),
            Kit.Glow("#FFA826", 340 + 110 * worth, 300 + 24 * worth).At(Align.LowerCenter, 0, top - 20),
            ShopLayout.Shade(340),
            new SceneObject("Chest").Size(10, 0).Keep(out card._chest).At(Align.LowerCenter, 0, top - 6).With(
                Ui.Still($"Shop/Lid_{card._type}", "Lid").At(Align.LowerCenter, 0, 40), Kit.Glow("#FFE27A", 60 + 30 * worth, 44 + 14 * worth).At(Align.LowerCenter, 0, 38),
                Inside(0), Inside(1), Ui.Still($"Shop/Box_{card._type}", "Icon").Keep(out card._icon).At(Align.LowerCenter)),
            ShopLayout.Label(wide, Ui.Text("", 38, ink: true).Keep(out card._txtTitle).Set<Label>(static text => text.MinSize = 26),
                new SceneObject("About").Size(wide - 28, 52).With(Told(out card._txtHolds), Told(out card._txtFree))),
            PriceTag.Build(out card._tag, 48, 190, Ui.Picture("Sign/Ad").Keep(out card._scene).Room(38), Ui.Picture("Material/Gem").Keep(out card._price).Room(54))
                .At(Align.LowerCenter, 0, 98).Size(276, 104));
    }

    /// <summary>The same as a line among other ways to what is missing.</summary>
    internal static SceneObject BuildLine(UIChestCard card, float wide, float high)
    {
        const float price = 250;
        card._size = 1;
        var left = high + 10;
        SceneObject Told(out Label text) => Ui.Text("", 34, ink: true).Keep(out text).Set<Label>(static text => text.Color = PanelParts.Better);
        return Ui.Picture("Kit/Well", card._type + "Chest").Size(wide, high).Room().With(card, new Button { Clicked = card.OnClick, Feedback = Feedback.Scale }).With(
            Ui.Still("Kit/Shine").Keep(out card._light).Size(high - 8, high - 8).At(Align.MiddleLeft, 10),
            PanelParts.Icon($"Shop/Chest_{card._type}", high - 16).Keep(out card._icon).Keep(out card._chest).At(Align.MiddleLeft, 14),
            Ui.Text("", 40, ink: true).Keep(out card._txtTitle).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 28))
                .Fill(left, high / 2, price + 36, 12),
            Ui.Row(20, Told(out card._txtHolds), Told(out card._txtFree)).At(Align.LowerLeft, left, 14),
            PriceTag.Build(out card._tag, 42, price - 90, Ui.Picture("Sign/Ad").Keep(out card._scene).Room(36), Ui.Picture("Material/Gem").Keep(out card._price).Room(48))
                .At(Align.MiddleRight, -18).Size(price, 92));
    }
}
