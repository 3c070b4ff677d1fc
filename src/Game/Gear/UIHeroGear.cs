using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>What a hero wears to fights, and what he could: four places, and the bag below them.</summary>
public sealed partial class UIHeroGear : UIHeroDetailView
{
    SOWardrobe _soWardrobe = null!;
    Event<int> _evtChangeEquipGearHero = null!;
    Event<EventLootData> _evtAfterLoot = null!;
    internal UIGearItem[] _slots = [];
    internal Label[] _names = [];
    internal UIGearGrid _grid = null!;
    internal SceneObject _takeOff = null!, _get = null!, _dress = null!;
    internal SceneObject[] _friends = [];
    internal SceneObject _txtFriends = null!;
    internal Label _txtOthers = null!, _txtDress = null!, _txtGet = null!;
    internal Image _best = null!, _merge = null!;
    internal LocalisedLabel _txtBest = null!;
    /// <summary>Above the words that an empty bag has: whom its gear fits.</summary>
    internal Image _whose = null!;
    /// <summary>There too: a piece that he could have.</summary>
    internal SceneObject _wish = null!;
    internal UIGearItem _wished = null!;
    internal Label _txtWished = null!, _txtGain = null!;
    internal UIPhysicalStatHeroDetail _stats = null!;
    /// <summary>The bag is as large as what lies in it.</summary>
    internal LayoutElement _room = null!, _foot = null!;
    internal SceneObject _board = null!, _clothes = null!, _plate = null!, _bagPlace = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    /// <summary>For whom there is something, while there is nothing for him.</summary>
    Hero? _other;
    GearWay? _way;
    /// <summary>There is nothing better for him, but for somebody who fights.</summary>
    bool _isTeamsTurn;
    bool HasBoth => _way is not null && _other is not null;
    readonly InvokeKey _bag = new();

    public IReadOnlyList<UIGearItem> Slots => _slots;
    public UIGearGrid Grid => _grid;

    public override void Show(object? data)
    {
        base.Show(data);
        _grid.Chosen = gear => GameScene.Instance?.Show<UIHeroGearInfo>(new SelectGearData(Hero, gear));
        _grid.Marking = (item, gear) => item.MarkBetter(SOWardrobe.IsFor(Hero, gear));
        ShowPlaces();
        // A large bag takes its time: it is looked through when the page stands, and shown a frame later.
        _bag.Register(() =>
        {
            var found = SOWardrobe.Spare(Hero);
            _bag.Register(() => ShowBag(found), 1);
        }, 2);
        Hear(_evtChangeEquipGearHero, OnChange);
        // The shop opens above this page, and the player comes back with what was in its boxes.
        Hear(_evtAfterLoot, Render);
    }

    public override void Hide()
    {
        _bag.UnRegister();
        _grid.Object.Active = false;
        base.Hide();
    }

    protected override void OnSelectHero(Hero hero)
    {
        if (!IsOpenFor(hero))
        {
            GoBack();
            return;
        }
        base.OnSelectHero(hero);
        Render();
    }

    /// <summary>Whoever has his second star can carry gear.</summary>
    public static bool IsOpenFor(Hero hero) => !DataManager.Live.Config.Lock_Gear && hero is { HeroBattleEntity: not null, HeroSave: { IsCollected: true, Star: >= FirstStar } };

    /// <summary>His next star opens it.</summary>
    internal static bool IsNextFor(Hero hero) => !DataManager.Live.Config.Lock_Gear && hero is { HeroBattleEntity: not null, HeroSave: { IsCollected: true, Star: FirstStar - 1 } };

    /// <summary>One of his last stars opened it.</summary>
    internal static bool IsOpenedBy(Hero hero, int stars) => IsOpenFor(hero) && hero.HeroSave!.Star - stars < FirstStar;

    /// <summary>The best that lies in the bag; once he has it, the same for the whole team. What others wear stays theirs.</summary>
    public void OnQuickEquip()
    {
        if (_isTeamsTurn) DressTeam();
        else _soWardrobe.PutOnBest(Hero);
        Sound.Play("Upgrade_Tier");
    }

    /// <summary>Most of it happens to those whom he doesn't see.</summary>
    void DressTeam()
    {
        var before = HeroRise.OfTeam();
        _soWardrobe.DressTeam();
        GameScene.Instance?.View<UIHeroDetailNormal>()?.Object.GetInChildren<UIHeroDesc>()?.Say(Localisation.Get("Gear/TeamStronger", (HeroRise.OfTeam() - before).Show()));
    }

    public void OnUnEquipAll() => _soWardrobe.TakeOff(Hero, Enum.GetValues<GearSlot>());

    public void Evolve() => GameScene.Instance?.Show<UIHeroGearEvolve>(Hero);
    /// <summary>To where there is gear for him, else to somebody whom that in the bag fits.</summary>
    public void GoOn()
    {
        if (_way is { } way) way.Go();
        else if (_other is not null) _evtSelectHero.Raise(_other);
    }

    /// <summary>The smaller way leads to whoever isn't behind the first one, else to the shop.</summary>
    public void GoAside()
    {
        if (HasBoth) _evtSelectHero.Raise(_other!);
        else UIShopGearBox.Open();
    }

    public void GoBack() => GameScene.Instance?.View<UIHeroDetailNormal>()?.ShowView<UIHeroInfoDetailItemNormal>();

    void OnChange()
    {
        Render();
        // The figures count up or down to what he is worth now.
        _stats.Init(Hero);
    }

    void Render()
    {
        ShowPlaces();
        ShowBag();
    }

    void ShowPlaces()
    {
        var isDressed = false;
        for (var i = 0; i < _slots.Length; i++)
        {
            var slot = (GearSlot)i;
            var worn = SOWardrobe.On(Hero, slot);
            isDressed |= worn is not null;
            _slots[i].Set(worn);
            // The board behind it shows what belongs there.
            if (worn is null) _slots[i]._ground.Color = Color.Clear;
            _slots[i].Clicked = () => UIHeroGearInfo.Open(Hero, slot);
            _names[i].Text = worn is null ? Localisation.Get($"GearSlot/{slot}") : GearText.Name(worn);
        }
        _takeOff.Active = isDressed;
    }

    /// <summary>It may have been opened while its scene was already on the way out.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _bag.UnRegister();
    }

    void ShowBag() => ShowBag(SOWardrobe.Spare(Hero));

    /// <param name="spare">What he could wear.</param>
    void ShowBag(List<GearData> spare)
    {
        _bag.UnRegister();
        _grid.Object.Active = true;
        var (hasBetter, bare) = (SOWardrobe.FindBetter(Hero, spare).Count > 0, SOWardrobe.FindBare());
        _isTeamsTurn = !hasBetter && bare.Exists(static hero => HeroQuestions.Fights(hero));
        // A button that would do nothing isn't there.
        _best.Object.Active = hasBetter || _isTeamsTurn;
        _txtBest.Key = _isTeamsTurn ? "Gear/BestTeam" : "Gear/Best";
        // Whoever has seen it looks for it: how many alike it takes is told behind it.
        _merge.Object.Active = spare.Count > 0;
        _txtOthers.Text = Tell(spare.Count > 0, hasBetter);
        var isFew = spare.Count <= UIGearGrid.Columns;
        FitBag(spare.Count,
            ShowFriends(spare.Count == 0
                ? [] : bare.FindAll(hero => hero != Hero && (HeroQuestions.Fights(hero) || isFew && hero.HeroBattleEntity!.Role != Hero.HeroBattleEntity!.Role))));
        _grid.Set(spare);
        _other = spare.Count > 0 ? null : bare.FirstOrDefault() ?? SOWardrobe.FindNextWearer();
        _way = spare.Count > 0 ? null : GearWay.Next;
        var aside = HasBoth ? GearText.ToOther(_other!) : UIShopGearBoxItem.Offer;
        if (_txtGet.Text != aside) _get.Get<Button>()!.Renew();
        _txtGet.Text = aside;
        if (HasBoth) _txtOthers.Text = Localisation.Get(IsOpenFor(_other!) ? "Gear/AlsoFits" : "Gear/WaitsForStar", NameOf(_other!));
        // Who is led to the free box needs no second button for it.
        _get.Active = HasBoth || ShopQuestions.IsOpen && !(_way is not null && UIShopGearBoxItem.IsAnyFree);
        _dress.Active = spare.Count == 0 && (_other is not null || _way is not null);
        _grid._empty.Get<Label>()!.Text = Nothing();
        _whose.Object.Active = spare.Count == 0 && _other is not null && _way is null;
        if (_other is { HeroEntity.Id: var other }) _whose.Sprite = Sprites.Find($"Hero/{other}");
        ShowWish(spare.Count > 0 || _whose.Object.Active ? null : FindWish());
        if (spare.Count == 0) FitWords();
    }

    /// <summary>Below the bag: what to do with it, and where there is more.</summary>
    string Tell(bool hasSpare, bool hasBetter)
    {
        var source = ShopQuestions.IsOpen ? GearText.Source : "";
        if (!hasSpare) return source;
        return ((hasBetter ? Localisation.Get("Gear/Only", GearText.Wearers(Hero.HeroBattleEntity!.Role)) : Localisation.Get("Gear/WearsBest", NameOf(Hero))) + "\n" + source).Trim();
    }

    /// <summary>One of each role: the others may want the same pieces.</summary>
    /// <returns>Whether there is anybody.</returns>
    bool ShowFriends(List<Hero> bare)
    {
        var friends = bare.DistinctBy(static hero => hero.HeroBattleEntity!.Role).ToList();
        for (var i = 0; i < _friends.Length; i++) _friends[i].Get<GearFriend>()!.Set(friends.ElementAtOrDefault(i));
        _txtFriends.Active = friends.Count > 0;
        _txtOthers.Object.Active = friends.Count == 0;
        return friends.Count > 0;
    }

    void GoTo(Hero hero) => _evtSelectHero.Raise(hero);

    /// <summary>Nobody stands before an empty bag without knowing what to do.</summary>
    string Nothing()
    {
        _txtDress.Text = _way?.Text ?? (_other is null ? "" : GearText.ToOther(_other));
        if (_way is null && _other is not null) return GearText.FitsOther(Hero, _other);
        if (UIShopGearBoxItem.IsAnyFree) return Localisation.Get("Gear/FreeBox");
        return GearText.NextBattle is { } battle ? Localisation.Get("Gear/NextBox", battle) : Localisation.Get("Gear/Empty");
    }

    /// <summary>The plainest piece for the first place where he wears nothing.</summary>
    GearData? FindWish()
    {
        var free = Enum.GetValues<GearSlot>().Where(slot => SOWardrobe.On(Hero, slot) is null).ToList();
        if (free.Count == 0) return null;
        return new() { Id = DataManager.Base.Gear.Gear.Values.First(kind => kind.Role == Hero.HeroBattleEntity!.Role && kind.Slot == free[0]).GearId, Value = 1 };
    }

    /// <summary>What he could have, and what he would be with it.</summary>
    void ShowWish(GearData? piece)
    {
        _wish.Active = piece is not null;
        _grid._empty.At(Align.UpperCenter, 0, piece is null ? -140 : -154);
        if (piece is null) return;
        var slot = SOWardrobe.SlotOf(piece);
        _wished.Set(piece);
        _wished.Clicked = GoOn;
        _txtWished.Text = Localisation.Get("Gear/ForHero", NameOf(Hero), GearText.Name(piece));
        _txtGain.Text = GearText.Outcome(Hero, stat => (_soHeroFightStat.GetWith(Hero, stat, slot, null), _soHeroFightStat.GetWith(Hero, stat, slot, piece)));
    }

    static string NameOf(Hero hero) => Localisation.Get($"Hero_Name/{hero.HeroEntity!.Id}");
}
