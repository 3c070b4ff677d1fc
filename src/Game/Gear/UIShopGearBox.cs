namespace Brindlemoor.Game;

/// <summary>The shelf with boxes of gear: some are free or for a scene, so many a day, others cost gems.</summary>
public sealed class UIShopGearBox : UIShopItem
{
    readonly List<UIShopGearBoxItem> _items = [];

    public IReadOnlyList<UIShopGearBoxItem> Items => _items;
    public override bool HasGift => _items.Exists(static box => box.IsFree);

    public override SceneObject? Pick => _items.Find(static box => box.IsFree)?.Object;

    /// <summary>Whoever of the team fights with bare hands, and finds nothing for them in the bag: what a box brings is for them first.</summary>
    public override string? Reason
    {
        get
        {
            var heroes = Assets.Get<SOHero>();
            var lacks = heroes.CollectedHeroes.Select(heroes.Get).OfType<Hero>()
                .Where(static hero => UIHeroGear.IsOpenFor(hero) && HeroQuestions.Fights(hero, orNobody: true)).OrderByDescending(static hero => hero.HeroSave!.Level)
                .SelectMany(static hero => Enum.GetValues<GearSlot>().Where(slot => SOWardrobe.On(hero, slot) is null)
                    .Except(SOWardrobe.Spare(hero).Select(SOWardrobe.SlotOf)).Select(slot => (hero.HeroEntity!.Id, Slot: slot)))
                .Select(static lack => ((int, GearSlot)?)lack).FirstOrDefault();
            return lacks is var (who, what) ? Localisation.Get("Shop/ForHero", Localisation.Get($"Hero_Name/{who}"), Localisation.Get($"Gear/{what}")) : null;
        }
    }

    internal static void Open() => UIMarket.Open(MarketStatus.GearBox, ShopStatus.GearBox);

    public override void Init() => IsValid = !DataManager.Live.Config.Lock_Gear;
    public override void Enter() => _items.ForEach(static item => item.Enter());
    public override void Exit() => _items.ForEach(static item => item.Exit());

    internal static SceneObject Build()
    {
        var shelf = new UIShopGearBox();
        var grid = new GridLayout { Align = Align.UpperCenter };
        var cards = new SceneObject("Boxes").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        foreach (var rarity in new[] { GearBoxRarity.Common, GearBoxRarity.Rare, GearBoxRarity.Epic })
        {
            cards.With(UIShopGearBoxItem.Build(rarity, out var item));
            shelf._items.Add(item);
        }
        // Below one another on cards, or side by side on a long table behind which the keeper stands.
        const float aside = 225, table = 1044;
        var stall = Ui.Box("Stall").With(ShopKeeper.Build(-760, -700, 470), ShopLayout.Cloth(-table / 2), ShopLayout.Cloth(table / 2),
            About().At(Align.LowerCenter, aside - 2 * UIShopGearBoxItem.Wide.X, UIShopGearBoxItem.Foot));
        var place = new SceneObject("Place").Room(ShopLayout.Width, 1).With(stall, cards);
        return ShopLayout.Shelf(shelf, ShopStatus.GearBox, place.With(new WhenWide(isWide =>
        {
            (grid.Columns, grid.Cell, grid.Spacing) = isWide ? (3, UIShopGearBoxItem.Wide, Vector2.Zero) : (1, UIShopGearBoxItem.Narrow, new Vector2(0, 46));
            stall.Active = isWide;
            place.Size(isWide ? 1900 : 960, isWide ? ShopLayout.Stall + ShopLayout.Unnamed : 3 * UIShopGearBoxItem.Narrow.Y + 2 * 46)
                .Set<LayoutElement>(room => (room.PreferredWidth, room.PreferredHeight) = (place.Rect.Size.X, place.Rect.Size.Y));
            cards.At(Align.LowerCenter, isWide ? aside : 0, 0);
        })));
    }

    /// <summary>Hangs below the keeper: what lies in the boxes, and what it is good for.</summary>
    static SceneObject About() => Ui.Still("Shop/Niche", "About").Size(440, UIShopGearBoxItem.Head - UIShopGearBoxItem.Foot).With(
        Ui.Row(10, [.. new[] { 1, 4, 6, 11 }.Select(static id => PanelParts.Icon($"Gear/{id}", 92))]).At(Align.UpperCenter, 0, -20),
        Ui.Term("Gear/About", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 18, 24, 116));
}

/// <summary>A box of gear and what it costs. A tap tells what is in it.</summary>
public sealed class UIShopGearBoxItem : MonoEntity
{
    internal static readonly Vector2 Narrow = new(960, 296), Wide = new(470, ShopLayout.Stall);
    internal const int Endless = -2;
    /// <summary>From where to where words and prices hang before a long table.</summary>
    internal const float Foot = 94, Head = 374;

    GearBoxRarity _rarity;
    internal Label _txtName = null!, _textEvery = null!;
    internal PriceTag _tag = null!;
    internal SceneObject _gem = null!, _scene = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    Event<GearBoxRarity> _evtOpenGearBox = null!;

    public GearBoxRarity Rarity => _rarity;
    /// <summary>How many are left today.</summary>
    public int Left => Saves.Box.GetValueOrDefault(_rarity);

    /// <summary>The last of a day comes after a scene, as long as there are any.</summary>
    public bool IsFree => IsFreeNow(Row);

    static GearBoxesSave Saves => DataManager.Save.GearBoxes;
    GearBoxEntity Row => DataManager.Base.Gear.Box[_rarity];
    MaterialData? Price => PriceOf(Row);

    internal static MaterialData? PriceOf(GearBoxEntity row) => (row.Require.Data as LootData)?.Data as MaterialData;
    internal static bool IsFreeNow(GearBoxEntity row) => !DataManager.Live.Config.Lock_Gear && PriceOf(row) is null
        && Saves.Box.GetValueOrDefault(row.Rarity) > (DataManager.Save.Ad.IsShowReward ? 1 : 0);

    static MaterialData Cheapest => DataManager.Base.Gear.Box.Values.Select(PriceOf).OfType<MaterialData>().MinBy(static price => price.Value)!;

    /// <summary>Where gear is to be had, and for how much at least.</summary>
    internal static string Offer => IsAnyFree ? Localisation.Get("Gear/ToBox") : Localisation.Get("Gear/ShopFrom", $"<sprite name=Material/{MaterialType.Gem}>{Cheapest.Value}");

    /// <summary>One waits in the shop for whoever goes there.</summary>
    internal static bool IsAnyFree => ShopQuestions.IsOpen && ShopQuestions.HasGearBox;

    public void Enter()
    {
        _txtName.Text = GearText.Box(_rarity);
        _tick.Action = Look;
        _tick.Register();
        Hear(_evtOpenGearBox, OnOpened);
        Look();
    }

    public void Exit()
    {
        StopHearing(_evtOpenGearBox, OnOpened);
        _tick.UnRegister();
    }

    void OnOpened(GearBoxRarity rarity) => Look();

    public void OnClick() => GameScene.Instance?.Show<UIInfoShopGearBox>(new GearBoxData { Rarity = _rarity, Value = 1 });

    /// <summary>The last of a day comes after a scene. On days without any it still counts as one.</summary>
    internal static void OpenNext(GearBoxEntity row)
    {
        if (Saves.Box[row.Rarity] > 1) Open(row);
        // Meanwhile a new day may have brought others.
        else AdManager.RewardVideo.Show(AdLocation.R_ShopGearBox, isEarned =>
        {
            if (isEarned && Saves.Box[row.Rarity] > 0) Open(row);
        });
    }

    /// <summary>A friend of the garden makes more of what costs nothing.</summary>
    internal static LootData Box(GearBoxEntity row) =>
        new GearBoxData { Rarity = row.Rarity, Value = PriceOf(row) is null ? Math.Max(1, Math.Floor(Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitAds))) : 1 }.ToLootData();

    /// <summary>Count, price and gear are written together.</summary>
    internal static void Open(GearBoxEntity row)
    {
        Saves.OpenBox(row.Rarity);
        Assets.Get<Event<GearBoxRarity>>("evtOpenGearBox").Raise(row.Rarity);
        SOLootShow.Instance?.Loot([Box(row)], Location.ShopGearBox, $"{row.Rarity}", isMask: true);
    }

    /// <summary>What is in it for sure.</summary>
    string Holds => Row.GuaranteedReward.Select(static loot => loot.Data).OfType<GearRandomData>().FirstOrDefault() is { } gear
        ? Localisation.Get("Gear/Holds", gear.Value.Show(), Localisation.Get($"{gear.Rarity}")) : "";

    void Look()
    {
        var isOut = Left != Endless && Left < 1;
        _textEvery.Text = Price is not null ? Holds : Left == 1 && IsFree ? Localisation.Get("Shop/OneMore") : Localisation.Get("FreeEvery");
        (_gem.Active, _scene.Active) = (Price is not null, Price is null && Left == 1 && DataManager.Save.Ad.IsShowReward);
        _tag.Set(Price is { } price ? price.Value.Show() : IsFree ? Localisation.Get("Free") : isOut ? DataManager.Save.Day.Next.Show2() : Localisation.Get("Shop/Watch"),
            isEnough: !isOut && Price?.IsEnough() != false, IsFree && !isOut, isOut);
    }

    internal static SceneObject Build(GearBoxRarity rarity, out UIShopGearBoxItem item)
    {
        var made = item = new UIShopGearBoxItem { _rarity = rarity };
        var figure = new FigureGraphic("GearBox") { Skin = $"{rarity}", Animation = "Close", TakesTaps = false };
        var box = new SceneObject("Box").Size(200, 180).With(figure);
        var name = Ui.Text("", 46, ink: true).Keep(out made._txtName).Set<Label>(static text => text.MinSize = 24);
        var every = Ui.Text("", 36, ink: true).Keep(out made._textEvery).Set<Label>(static text => (text.MinSize, text.Color) = (26, PanelParts.Soft));
        var button = PriceTag.Build(out made._tag, 42, 200, Ui.Picture("Material/Gem").Room(50).Keep(out made._gem), Ui.Picture("Sign/Ad").Room(44).Keep(out made._scene))
            .Named("Open").With(new Button { Clicked = made.OnClick }).Set<Image>(static tag => tag.TakesTaps = true);
        var card = Ui.Picture("Shop/Niche", $"{rarity}").With(made);
        var label = Ui.Still("Shop/Niche", "Label").Size(440, 168).At(Align.LowerCenter, 0, Head - 168);
        return card.With(label, name, box, every, button).With(new WhenWide(isWide =>
        {
            card.Set<Image>(ground => ground.Color = isWide ? Color.Clear : Color.White);
            label.Active = isWide;
            // What stands on its lid may rise over the card.
            box.At(isWide ? Align.LowerCenter : Align.UpperCenter, isWide ? 0 : -316, isWide ? ShopLayout.Top - 14 : -258);
            figure.Skeleton.Scale = new Vector2(isWide ? 1.15f : 0.92f);
            name.At(isWide ? Align.LowerCenter : Align.UpperCenter, 0, isWide ? 296 : -62).Size(410, 60);
            every.At(isWide ? Align.LowerCenter : Align.UpperCenter, 0, isWide ? 228 : -140).Size(410, 50);
            button.At(isWide ? Align.LowerCenter : Align.LowerRight, isWide ? 0 : -32, isWide ? Foot : 104).Size(isWide ? 300 : 236, 88);
        }));
    }
}
