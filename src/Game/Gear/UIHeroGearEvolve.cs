using Brindlemoor.Game;

/// <summary>
/// Merges gear: what is ready lies on top and one of it on the bench already, so that the player sees what goes in, what comes out and who gains. The
/// rest lies below, small.
/// </summary>
public sealed partial class UIHeroGearEvolve : UIView
{
    SOGearUpgrade _soGearUpgrade = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SOHero _soHero = null!;
    Event<int> _evtChangeEquipGearHero = null!;
    Event<GearBoxRarity> _evtOpenGearBox = null!;
    readonly InvokeKey _unpacks = new();
    /// <summary>What can be merged now, and what there is too little of.</summary>
    internal UIGearGrid _ready = null!, _few = null!;
    internal UIGearItem[] _pieces = [];
    internal UIGearItem _result = null!;
    internal Label _txtNumber = null!, _txtPrice = null!, _txtMissing = null!, _txtBonus = null!, _txtOutcome = null!, _txtName = null!, _txtGet = null!, _txtAll = null!, _txtAllPrice = null!, _txtFew = null!;
    internal SceneObject _chosenContent = null!, _nothing = null!, _btnGet = null!, _btnEvolve = null!, _btnAll = null!, _less = null!, _more = null!, _unknown = null!;
    internal Image _who = null!;
    Hero _hero = null!;
    GearData? _chosen;
    GearMerge? _all;
    /// <summary>To more gear.</summary>
    GearWay? _way;

    public UIGearGrid Ready => _ready;
    public UIGearGrid Few => _few;
    /// <summary>How many better pieces the player asks for.</summary>
    public int Number { get; private set; }
    public int Most => (int)(_chosen?.Value ?? 0) / SOGearUpgrade.Needed;

    IEnumerable<GearData> Piles => _ready.Gears.Concat(_few.Gears);
    bool CanEvolve => _chosen is { } gear && Number > 0 && SOGearUpgrade.PriceOf(gear, Number).IsEnough();

    public override void Show(object? data)
    {
        base.Show(data);
        var looked = data as SelectGearData;
        _hero = looked?.HeroSelect ?? (Hero)data!;
        _ready.Chosen = _few.Chosen = Choose;
        _ready.Marking = (item, gear) => item.Mark(SOWardrobe.WearerOf(gear), gear == _chosen, true);
        _few.Marking = (item, gear) =>
        {
            item.Mark(SOWardrobe.WearerOf(gear), gear == _chosen, gear == _chosen);
            item.Count((int)gear.Value, SOGearUpgrade.Needed);
        };
        Reset(looked?.Gear);
    }

    /// <summary>The shop opens above this page, and what comes out of a box is there a moment later.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtOpenGearBox, _ => _unpacks.Register(Unpack, frame: 1));
    }

    void Unpack()
    {
        if (IsShow) Reset();
    }

    public void AddEvolve() => Change(1);
    public void SubtractEvolve() => Change(-1);

    public void Evolve()
    {
        if (_chosen is not { } gear) return;
        if (!CanEvolve)
        {
            if (Number > 0 && SOGearUpgrade.PriceOf(gear, Number) is var price && !price.IsEnough()) GetMore.Tell(price);
            else UIToast.Say("NOT ENOUGH RESOURCES");
            return;
        }
        var better = _soGearUpgrade.Evolve(gear, Number);
        if (better.Count == 0) return;
        if (SOWardrobe.WearerOf(gear) is { } wearer) _evtChangeEquipGearHero.Raise(wearer);
        else _evtChangeEquipGearHero.Raise(_hero.HeroBattleEntity!.HeroId);
        Reset();
        GameScene.Instance?.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(gear, better[0], better.Count));
    }

    /// <summary>One tap for what would take many: all roles, as far as the coins go.</summary>
    public void EvolveAll()
    {
        var (chosen, better) = (_chosen, _soGearUpgrade.EvolveAll(_hero.HeroEntity!.Id));
        if (better.Count == 0) return;
        foreach (var wearer in better.Select(SOWardrobe.WearerOf).OfType<int>().Distinct()) _evtChangeEquipGearHero.Raise(wearer);
        Reset();
        GameScene.Instance?.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(chosen ?? better[0], better[0], 1) { Others = better[1..] });
    }

    /// <summary>Whoever wears it keeps it on. What lies in the bag is for whom it would be better than his own: the one whose page it is, somebody of the team, the strongest. None where nobody needs it.</summary>
    Hero? GainerOf(GearData gear, GearData next)
    {
        if (SOWardrobe.WearerOf(gear) is { } id) return _soHero.Get(id);
        var slot = SOWardrobe.SlotOf(gear);
        return _soHero.Values.Where(hero => hero.HeroBattleEntity?.Role == RoleOf(gear) && UIHeroGear.IsOpenFor(hero) && SOWardrobe.IsBetter(next, SOWardrobe.On(hero, slot)))
            .MaxBy(hero => (hero == _hero, DataManager.Save.BattleLocation.IsSelectHero(hero.HeroEntity!.Id), hero.HeroSave!.Level));
    }

    static HeroBattleRole RoleOf(GearData gear) => DataManager.Base.Gear.GetGear(gear.Id).Role;
    bool Fits(GearData gear) => RoleOf(gear) == _hero.HeroBattleEntity!.Role;

    void Choose(GearData gear)
    {
        _chosen = gear;
        Number = Math.Min(1, Most);
        _ready.Refresh();
        _few.Refresh();
        Render();
    }

    void Change(int by)
    {
        if (Number + by < 1 || Number + by > Most)
        {
            UIToast.Say("Reach limited number");
            return;
        }
        Number += by;
        Render();
    }

    /// <summary>What he wears comes first, then what he could, then what is for others. Of what is too little only the nearest is shown.</summary>
    /// <param name="looked">Who comes from a piece finds it on the bench.</param>
    void Reset(GearData? looked = null)
    {
        (_chosen, _all) = (null, _soGearUpgrade.PlanAll(_hero.HeroEntity!.Id));
        var piles = SOGearUpgrade.FindPiles(_hero).OrderByDescending(gear => SOWardrobe.WearerOf(gear) == _hero.HeroBattleEntity!.HeroId).ThenByDescending(Fits)
            .ThenByDescending(static gear => gear.Rarity).ThenByDescending(static gear => gear.Tier).ToLookup(static gear => gear.Value >= SOGearUpgrade.Needed);
        _ready.Set([.. piles[true]]);
        var nearest = piles[false].Select(static gear => gear.Value).DefaultIfEmpty().Max();
        _few.Set([.. piles[false].Where(gear => gear.Value == nearest || looked is not null && gear.Same(looked))]);
        Arrange();
        if (Piles.FirstOrDefault(gear => looked is not null && gear.Same(looked)) is { } his) Choose(his);
        else if (Piles.FirstOrDefault() is { } first) Choose(first);
        else Render();
    }

    void Render()
    {
        _chosenContent.Active = _chosen is not null;
        _nothing.Active = _unknown.Active = _chosen is null;
        _btnAll.Active = _all!.Count > Math.Max(1, Number);
        (_txtAll.Text, _txtAllPrice.Text) = (Localisation.Get("Gear/MergeAll", _all.Count), _all.Price.Value.ShowInt());
        // Nobody is sent to a shop in which he can't buy any.
        _way = UIShopGearBoxItem.IsInReach ? new(UIShopGearBoxItem.Offer, GetGear) : GearWay.Next;
        _btnGet.Active = Most == 0 && _way is not null;
        _txtGet.Text = _way?.Text ?? "";
        _btnEvolve.Active = Most > 0;
        _less.Active = _more.Active = Most > 1;
        if (_chosen is { } gear) ShowMerge(gear, SOGearUpgrade.Next(gear)!, Math.Max(1, Number));
        else ShowNothing();
    }

    void ShowNothing()
    {
        foreach (var piece in _pieces) piece.Set(null);
        _result.Set(null);
    }

    void ShowMerge(GearData gear, GearData next, int number)
    {
        var price = SOGearUpgrade.PriceOf(gear, number);
        var one = gear.Clone();
        one.Value = next.Value = number;
        foreach (var (place, piece) in _pieces.Index())
        {
            piece.Set(one);
            piece.Mark(null, false, place < gear.Value);
        }
        _result.Set(next);
        // Beside fights no counter tells it.
        _txtMissing.Text = Most > 0 ? UIMainFix.Current == null ? Localisation.Get("Gear/Coins", price.Save.Value.ShowInt()) : "" : Localisation.Get("Gear/Missing", SOGearUpgrade.Needed - gear.Value);
        _txtNumber.Text = Most > 1 ? Localisation.Get("Gear/MergeSome", number) : Localisation.Get("Gear/Merge");
        (_txtPrice.Text, _txtPrice.Color) = (price.Value.ShowInt(), price.IsEnough() ? Color.White : Color.Hex("#FFB0A0"));
        _txtBonus.Text = GearText.NextBonus(gear, next);
        var gainer = GainerOf(gear, next);
        _txtName.Text = gainer is null ? Localisation.Get("Gear/ForBag", GearText.Name(next))
            : Localisation.Get("Gear/ForHero", Localisation.Get($"Hero_Name/{gainer.HeroEntity!.Id}"), GearText.Name(next));
        _who.Sprite = Sprites.Find(gainer is null ? $"HeroBattleRole/{RoleOf(gear)}" : $"Hero/{gainer.HeroEntity!.Id}");
        _txtOutcome.Text = gainer is null ? GearText.Growth(gear, next) : WorthFor(gainer, gear, next);
        // The one that spares most taps is the green one.
        _btnEvolve.Repaint(_btnAll.Active ? "Blue" : "Green");
        if (!CanEvolve) _btnEvolve.Get<Image>()!.Sprite = Sprites.Find("Kit/Button_Disabled");
    }

    string WorthFor(Hero hero, GearData gear, GearData next)
    {
        var slot = SOWardrobe.SlotOf(gear);
        var worn = SOWardrobe.On(hero, slot);
        return GearText.Outcome(stat => (_soHeroFightStat.GetWith(hero, stat, slot, worn), _soHeroFightStat.GetWith(hero, stat, slot, next)));
    }

    void GetMoreGear() => _way?.Go();

    /// <summary>To the boxes of the shop.</summary>
    internal static void GetGear() => UIMarket.Open(MarketStatus.GearBox, ShopStatus.GearBox);
}
