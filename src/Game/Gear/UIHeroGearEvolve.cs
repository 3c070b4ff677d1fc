using Brindlemoor.Game;

/// <summary>Three alike pieces of what a hero could wear become a better one; where there are many, several times at once.</summary>
public sealed partial class UIHeroGearEvolve : UIView
{
    const string More = "#7BAA42", Less = "#FF0000";

    SOGearUpgrade _soGearUpgrade = null!;
    Event<int> _evtChangeEquipGearHero = null!;
    internal UIGearGrid _library = null!;
    /// <summary>What was chosen, and what it becomes.</summary>
    internal UIGearItem _main = null!, _success = null!;
    /// <summary>Those that go with it.</summary>
    UIGearItem[] _alike = [];
    internal Label _valueText = null!, _nameGear = null!, _listInfo = null!, _numberMerge = null!, _txtPrice = null!;
    internal SceneObject _frame = null!, _merge = null!, _btnPlus = null!, _btnSubtract = null!, _btnEvolve = null!, _btnAll = null!;
    internal Label _txtPriceAll = null!;
    /// <summary>What can be merged in one go, and how often.</summary>
    List<(GearData Gear, int Number)> _all = [];
    Hero _hero = null!;
    GearData? _gearDataMain;
    /// <summary>The alike pieces with the chosen one.</summary>
    int _gearEvolveMax;

    /// <summary>How many better pieces the player asks for.</summary>
    public int Number { get; private set; }

    bool CanEvolve => _gearDataMain is { } gear && Number > 0 && _gearEvolveMax >= SOGearUpgrade.Needed * Number && SOGearUpgrade.PriceOf(gear, Number).IsEnough();
    bool CanAdd => _gearEvolveMax >= SOGearUpgrade.Needed * (Number + 1);

    /// <summary>The data are the hero.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        if (data is not Hero hero)
        {
            Hide();
            return;
        }
        _hero = hero;
        _library.Chosen = Select;
        _library.Marking = (item, gear) =>
        {
            var first = FirstFor(gear);
            item.Mark(first?.HeroEntity!.Id, gear == _gearDataMain, true);
            item.MarkBetter(first is null && gear.Value >= SOGearUpgrade.Needed);
        };
        Load();
    }

    public void AddEvolve() => Change(1, CanAdd);
    public void SubtractEvolve() => Change(-1, Number > 1);

    public void Evolve()
    {
        if (!CanEvolve)
        {
            UIToast.Say("NOT ENOUGH RESOURCES");
            return;
        }
        var (before, number) = (_gearDataMain!, Number);
        var better = _soGearUpgrade.Evolve(before, number);
        if (better.Count == 0) return;
        _evtChangeEquipGearHero.Raise(_hero.HeroBattleEntity!.HeroId);
        Load();
        GameScene.Instance?.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(before, better[0], number));
    }

    /// <summary>For whoever has many of them.</summary>
    public void EvolveAll()
    {
        List<GearData> better = [];
        foreach (var (gear, number) in _all)
        {
            if (_soGearUpgrade.GetGearDataMerge(gear) is not [var piece, ..] || _soGearUpgrade.Evolve(piece, number) is not [var next, ..]) continue;
            if (better.Find(gear.Same) is { } used) used.Value = Math.Max(0, used.Value - number * SOGearUpgrade.Needed);
            Add(better, next, number);
        }
        better.RemoveAll(static gear => gear.Value < 1);
        if (better.MaxBy(SOGearUpgrade.ConvertRarityAndTierToEvolve) is not { } best) return;
        var before = _all.Last(step => SOGearUpgrade.Next(step.Gear)!.Same(best)).Gear;
        _evtChangeEquipGearHero.Raise(_hero.HeroBattleEntity!.HeroId);
        Load();
        GameScene.Instance?.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(before, best, (int)best.Value) { All = better.ConvertAll(static gear => gear.ToLootData()) });
    }

    /// <summary>
    /// For all trades: the rarest first, as long as there are coins, and what comes of them once more, until nothing is left to merge. What somebody of the
    /// team could wear stays for him.
    /// </summary>
    List<(GearData Gear, int Number)> FindAll()
    {
        List<(GearData, int)> all = [];
        List<GearData> left = [.. Enum.GetValues<HeroBattleRole>().SelectMany(SOWardrobe.Spare)];
        var spent = 0.0;
        while (left.Where(CanMerge).MaxBy(SOGearUpgrade.ConvertRarityAndTierToEvolve) is { } gear)
        {
            var price = SOGearUpgrade.PriceOf(gear, 1);
            var number = (int)Math.Min(Math.Floor(gear.Value / SOGearUpgrade.Needed), Math.Floor((price.Save.Value - spent) / Math.Max(1, price.Value)));
            if (number < 1)
            {
                left.Remove(gear);
                continue;
            }
            spent += number * price.Value;
            all.Add((NoneOf(gear), number));
            gear.Value -= number * SOGearUpgrade.Needed;
            Add(left, SOGearUpgrade.Next(gear)!, number);
        }
        _txtPriceAll.Text = spent.Show();
        return all;
    }

    static bool CanMerge(GearData gear) => gear.Value >= SOGearUpgrade.Needed && SOGearUpgrade.Next(gear) is not null && FirstFor(gear) is null;

    static void Add(List<GearData> to, GearData gear, int number)
    {
        if (to.Find(gear.Same) is { } alike)
        {
            alike.Value += number;
            return;
        }
        var several = gear.Clone();
        several.Value = number;
        to.Add(several);
    }

    /// <summary>The kind alone: which pieces it will be is open until they are merged.</summary>
    static GearData NoneOf(GearData gear)
    {
        var kind = gear.Clone();
        (kind.Index, kind.Value) = (-1, 1);
        return kind;
    }

    /// <summary>Worn by three, three pieces are worth more than one: who should have what could be merged.</summary>
    static Hero? FirstFor(GearData gear) => gear.Value >= SOGearUpgrade.Needed && SOWardrobe.WantedBy(gear) is [var first, ..] wanting
        && gear.Value - wanting.Count < SOGearUpgrade.Needed ? first : null;

    void Load()
    {
        // What others could wear lies there too: whoever has just won it looks for it here.
        _library.Set([.. Enum.GetValues<HeroBattleRole>().SelectMany(SOWardrobe.Spare).Where(static gear => SOGearUpgrade.Next(gear) is not null)
            .OrderByDescending(static gear => gear.Rarity).ThenByDescending(static gear => gear.Tier).ThenBy(SOWardrobe.SlotOf)]);
        _all = FindAll();
        Choose(null);
    }

    /// <summary>A second tap puts it back.</summary>
    void Select(GearData gear)
    {
        Choose(gear == _gearDataMain ? null : gear);
        _library.Refresh();
    }

    void Choose(GearData? gear)
    {
        _gearDataMain = gear;
        _gearEvolveMax = gear is null ? 0 : _soGearUpgrade.Alike(gear);
        Number = _gearEvolveMax >= SOGearUpgrade.Needed ? 1 : 0;
        var next = gear is null ? null : SOGearUpgrade.Next(gear);
        ShowBench(gear, next);
        _nameGear.Text = gear is null ? "" : FirstFor(gear) is { } first
            ? Localisation.Get("Gear/ForHero", Localisation.Get($"Hero_Name/{first.HeroEntity!.Id}"), GearText.Name(gear)) : GearText.Name(gear);
        _listInfo.Text = gear is null ? _all.Count > 0 ? Localisation.Get("Gear/MergeHow") : TellKept() : InfoOf(gear, next!);
        _merge.Active = _btnEvolve.Active = gear is not null;
        _btnAll.Active = gear is null && _all.Count > 0;
        SetRoom(gear is null);
        ShowNumber();
    }

    /// <summary>Whoever has merged all wonders why three alike are left.</summary>
    string TellKept() => _library.Gears.FirstOrDefault(static gear => FirstFor(gear) is not null) is { } kept
        ? Localisation.Get("Gear/MergeKept", GearText.Name(kept), Localisation.Get($"Hero_Name/{FirstFor(kept)!.HeroEntity!.Id}")) : Localisation.Get("Gear/MergeNothing");

    /// <summary>What is still missing lies there as a shadow. Before a choice one sees what could be merged now.</summary>
    void ShowBench(GearData? gear, GearData? next)
    {
        var shape = gear ?? _library.Gears.FirstOrDefault(CanMerge);
        var alike = gear is not null ? _gearEvolveMax : shape is not null ? SOGearUpgrade.Needed : 0;
        if (shape is not null) next ??= SOGearUpgrade.Next(shape);
        shape ??= _library.Gears.FirstOrDefault();
        foreach (var (place, item) in _alike.Prepend(_main).Index())
        {
            if (place < alike) item.Set(Single(shape));
            else item.Await(shape);
        }
        if (next is null) _success.Await(shape);
        else _success.Set(Single(next));
        _success.MarkBetter(next is not null);
        _frame.Active = next is not null;
    }

    void Change(int by, bool isPossible)
    {
        if (!isPossible)
        {
            UIToast.Say("Reach limited number");
            return;
        }
        Number += by;
        ShowNumber();
    }

    void ShowNumber()
    {
        _numberMerge.Text = $"{Number}";
        Paint(_btnSubtract, Number > 1 ? "Blue_Small" : "Disabled_Small");
        Paint(_btnPlus, CanAdd ? "Blue_Small" : "Disabled_Small");
        Paint(_btnEvolve, CanEvolve ? "Green" : "Disabled");
        if (_gearDataMain is not { } gear)
        {
            _valueText.Text = "";
            return;
        }
        _valueText.Text = Number > 0 ? $"{_gearEvolveMax}/{SOGearUpgrade.Needed * Number}" : $"<color={Less}>{_gearEvolveMax}</color>/{SOGearUpgrade.Needed}";
        var price = SOGearUpgrade.PriceOf(gear, Math.Max(1, Number));
        (_txtPrice.Text, _txtPrice.Color) = ($"{Math.Floor(price.Save.Value).Show()}/{price.Value.ShowInt()}", price.IsEnough() ? Color.White : Color.Hex("#FFB0A0"));
    }

    static void Paint(SceneObject button, string color) => button.Get<Image>()!.Sprite = Sprites.Find("Kit/Button_" + color);

    /// <summary>Its numbers, and what the merge adds to them.</summary>
    static string InfoOf(GearData gear, GearData next) =>
        string.Join('\n', GearText.Stats.Select(stat => (Stat: stat, Now: GearText.Own(gear, stat), Then: GearText.Own(next, stat)))
            .Where(static info => info.Now > 0).Select(static info =>
        $"{Localisation.Get($"Name_Stat/{info.Stat}")}: {((double)info.Now).Show()}" + (info.Then - info.Now) switch
        {
            > 0 and var more => $"<color={More}> +{((double)more).Show()}</color>",
            < 0 and var less => $"<color={Less}> -{((double)-less).Show()}</color>",
            _ => "",
        }));

    static GearData? Single(GearData? gear)
    {
        var one = gear?.Clone();
        if (one is not null) one.Value = 1;
        return one;
    }
}
