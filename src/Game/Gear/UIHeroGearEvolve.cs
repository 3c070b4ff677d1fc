using Brindlemoor.Game;

/// <summary>Merges spare gear: the player chooses a piece and how many he wants, and sees beforehand what comes of it.</summary>
public sealed partial class UIHeroGearEvolve : UIView
{
    SOGearUpgrade _soGearUpgrade = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SOHero _soHero = null!;
    Event<int> _evtChangeEquipGearHero = null!;
    internal UIGearGrid _grid = null!;
    internal UIGearItem[] _pieces = [];
    internal UIGearItem _result = null!;
    /// <summary>One for each role: its pieces are shown.</summary>
    internal SceneObject[] _roles = [];
    /// <summary>On each of them: something can be merged there.</summary>
    internal SceneObject[] _ready = [];
    internal Label _txtNumber = null!, _txtPrice = null!, _txtMissing = null!, _txtBonus = null!, _txtOutcome = null!, _txtOthers = null!, _txtName = null!, _txtHint = null!, _txtGet = null!, _txtAll = null!, _txtAllPrice = null!;
    internal SceneObject _chosenContent = null!, _btnGet = null!, _btnEvolve = null!, _btnAll = null!, _less = null!, _more = null!, _unknown = null!;
    internal Image _who = null!;
    /// <summary>Below few pieces, where there is room.</summary>
    internal SceneObject _board = null!;
    Hero _hero = null!;
    GearData? _chosen;
    GearMerge? _all;
    int _available;

    public UIGearGrid Grid => _grid;
    /// <summary>How many better pieces the player asks for.</summary>
    public int Number { get; private set; }
    public int Most => _available / SOGearUpgrade.Needed;

    bool CanEvolve => _chosen is { } gear && Number > 0 && Number <= Most && SOGearUpgrade.PriceOf(gear, Number).IsEnough();

    public override void Show(object? data)
    {
        base.Show(data);
        _grid.Chosen = Choose;
        _grid.Marking = (item, gear) =>
        {
            var (isChosen, canMerge) = (gear.Index == _chosen?.Index, _soGearUpgrade.CanMerge(gear));
            item.Mark(SOWardrobe.WearerOf(gear), isChosen, isChosen || canMerge);
            item.MarkBetter(canMerge && !isChosen);
            if (!canMerge) item.Count(_soGearUpgrade.Alike(gear), SOGearUpgrade.Needed);
        };
        var hero = (Hero)data!;
        ShowFor(hero);
        // Where nothing can be merged one would think that nothing can be merged at all.
        if (!HasMerge(hero.HeroBattleEntity!.Role) && Array.FindIndex(Roles, role => HasMerge(role) && StrongestOf(role) is not null) is >= 0 and var ready) ShowRole(Roles[ready]);
    }

    /// <summary>The pieces of those who do the same as the strongest of that role.</summary>
    public void ShowRole(HeroBattleRole role)
    {
        if (_hero.HeroBattleEntity!.Role == role) return;
        if (StrongestOf(role) is { } strongest) ShowFor(strongest);
        else GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Gear/NobodyFor", GearText.Wearers(role)), ToastType.Normal);
    }

    Hero? StrongestOf(HeroBattleRole role) => _soHero.Values.Where(hero => hero.HeroBattleEntity?.Role == role && UIHeroGear.IsOpenFor(hero)).MaxBy(static hero => hero.HeroSave!.Level);

    /// <summary>What somebody wears counts with the spare ones.</summary>
    bool HasMerge(HeroBattleRole role) => DataManager.Save.Gear.GearCollect.Values.Any(gear => DataManager.Base.Gear.Gear.GetValueOrDefault(gear.Id)?.Role == role && _soGearUpgrade.CanMerge(gear));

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
        var wearer = WearerOf(gear);
        var better = _soGearUpgrade.Evolve(gear, Number);
        if (better.Count == 0) return;
        _evtChangeEquipGearHero.Raise(wearer.HeroBattleEntity!.HeroId);
        Reset();
        GameScene.Instance?.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(gear, better[0], better.Count));
    }

    /// <summary>One tap for what would take many: all roles, as far as the coins go.</summary>
    public void EvolveAll()
    {
        var (chosen, better) = (_chosen, _soGearUpgrade.EvolveAll());
        if (better.Count == 0) return;
        foreach (var wearer in better.Select(SOWardrobe.WearerOf).OfType<int>().Distinct()) _evtChangeEquipGearHero.Raise(wearer);
        Reset();
        GameScene.Instance?.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(chosen ?? better[0], better[0], 1) { Others = better[1..] });
    }

    void ShowFor(Hero hero)
    {
        _hero = hero;
        _txtOthers.Text = GearText.ForOthers(hero);
        foreach (var (role, button) in _roles.Index()) button.Repaint(Roles[role] == hero.HeroBattleEntity!.Role ? "Yellow_Small" : "Blue_Small");
        Reset();
    }

    /// <summary>Who gets better with it: whoever wears it, or the one whose page it is.</summary>
    Hero WearerOf(GearData gear) => SOWardrobe.WearerOf(gear) is { } id && _soHero.Get(id) is { } wearer ? wearer : _hero;

    void Choose(GearData gear)
    {
        _chosen = gear;
        _available = _soGearUpgrade.Alike(gear);
        Number = Math.Min(1, Most);
        _grid.Refresh();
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

    /// <summary>What somebody wears can get better too, his own first. What can be merged now comes before all, and lies on the bench already; the last level can't.</summary>
    void Reset()
    {
        (_chosen, _all) = (null, _soGearUpgrade.PlanAll());
        foreach (var (role, dot) in _ready.Index()) dot.Active = HasMerge(Roles[role]);
        var worn = _soHero.Values.Where(hero => hero.HeroBattleEntity?.Role == _hero.HeroBattleEntity!.Role).OrderByDescending(hero => hero == _hero)
            .SelectMany(static hero => Enum.GetValues<GearSlot>().Select(slot => SOWardrobe.On(hero, slot)?.Clone())).OfType<GearData>();
        var spare = SOWardrobe.Spare(_hero).OrderByDescending(static gear => gear.Rarity).ThenByDescending(static gear => gear.Tier);
        _grid.Set([.. worn.Concat(spare).Where(static gear => SOGearUpgrade.Next(gear) is not null).OrderByDescending(_soGearUpgrade.CanMerge)]);
        Furnish(WidePage.IsWide);
        if (_grid.Gears is [var first, ..] && _soGearUpgrade.CanMerge(first)) Choose(first);
        else Render();
    }

    void Render()
    {
        _chosenContent.Active = _chosen is not null;
        _txtHint.Object.Active = _unknown.Active = _chosen is null;
        if (_chosen is not { } gear)
        {
            ShowNeeds();
            return;
        }
        var (next, number) = (SOGearUpgrade.Next(gear)!, Math.Max(1, Number));
        var price = SOGearUpgrade.PriceOf(gear, number);
        var one = gear.Clone();
        one.Value = number;
        next.Value = number;
        foreach (var (place, piece) in _pieces.Index())
        {
            piece.Set(one);
            piece.Mark(null, false, place < _available);
        }
        _less.Active = _more.Active = Most > 1;
        // Beside fights no counter tells it.
        _txtMissing.Text = Most > 0 ? UIMainFix.Current == null ? Localisation.Get("Gear/Coins", price.Save.Value.ShowInt()) : "" : Localisation.Get("Gear/Missing", SOGearUpgrade.Needed - _available);
        _txtName.Text = GearText.Name(gear);
        _result.Set(next);
        _txtNumber.Text = Most > 1 ? Localisation.Get("Gear/MergeSome", number) : Localisation.Get("Gear/Merge");
        (_txtPrice.Text, _txtPrice.Color) = (price.Value.ShowInt(), price.IsEnough() ? Color.White : Color.Hex("#FFB0A0"));
        _txtBonus.Text = GearText.NextBonus(gear, next);
        var (slot, wearer) = (SOWardrobe.SlotOf(gear), WearerOf(gear));
        _who.Sprite = Sprites.Find($"Hero/{wearer.HeroEntity!.Id}");
        var gains = SOWardrobe.On(wearer, slot) is { } worn && worn.Index != gear.Index && !SOWardrobe.IsBetter(next, worn) ? ""
            : GearText.Outcome(stat => (_soHeroFightStat.GetWith(wearer, stat, slot, SOWardrobe.On(wearer, slot)), _soHeroFightStat.GetWith(wearer, stat, slot, next)));
        _txtOutcome.Text = gains.Length > 0 ? gains : Localisation.Get("Gear/WearsBetter", Localisation.Get($"Hero_Name/{wearer.HeroEntity.Id}"));
        // The one that spares most taps is the green one.
        _btnAll.Active = _all!.Count > number;
        (_txtAll.Text, _txtAllPrice.Text) = (Localisation.Get("Gear/MergeAll", _all.Count), _all.Price.Value.ShowInt());
        _btnEvolve.Repaint(_btnAll.Active ? "Blue" : "Green");
        if (!CanEvolve) _btnEvolve.Get<Image>()!.Sprite = Sprites.Find("Kit/Button_Disabled");
        _btnEvolve.Active = Most > 0;
        OfferMore(Most == 0);
    }

    /// <summary>While nothing can be merged: what is nearest to it, and where the rest comes from.</summary>
    void ShowNeeds()
    {
        var nearest = _grid.Gears.Count == 0 ? null : _grid.Gears.MaxBy(gear => Math.Min(SOGearUpgrade.Needed, _soGearUpgrade.Alike(gear)));
        var alike = nearest is null ? 0 : _soGearUpgrade.Alike(nearest);
        foreach (var (place, piece) in _pieces.Index())
        {
            var one = place < alike ? nearest!.Clone() : null;
            if (one is not null) one.Value = 1;
            piece.Set(one, nearest is null ? "" : $"Gear/{nearest.Id}");
        }
        _result.Set(null);
        OfferMore(true);
        _txtHint.Text = $"{Localisation.Get("Gear/MergeHint")}\n{(nearest is null ? "" : Localisation.Get("Gear/MergeNearest", alike, SOGearUpgrade.Needed, GearText.Name(nearest)) + "\n")}{Localisation.Get("Gear/Sources")}";
    }

    void Furnish(bool isWide) => _board.Active = isWide && _grid.Gears.Count <= 2 * UIGearGrid.Columns;

    /// <summary>To the boxes of the shop.</summary>
    void OfferMore(bool isWanted)
    {
        _btnGet.Active = isWanted && ShopQuestions.IsOpen;
        _txtGet.Text = UIShopGearBoxItem.Offer;
    }

    internal static void GetGear() => UIMarket.Open(MarketStatus.GearBox, ShopStatus.GearBox);
}
