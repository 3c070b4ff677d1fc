namespace Brindlemoor.Game;

/// <summary>How well the village is off with a good.</summary>
public enum PrimaryGoodsStatus { None = -1, Good = 0, Normal = 1, Poor = 2, VeryPoor = 3 }

/// <summary>A row that says whether there is enough.</summary>
[CallbackBase]
public abstract class UIPrimaryGoodsStatisticItem_Status : UIPrimaryGoodsStatisticItem
{
    const string StatusAtlas = "GoodsStatus";

    internal Image _statusIcon = null!;
    internal Label _statusText = null!;
    /// <summary>Leads out of a shortage.</summary>
    internal SceneObject _go = null!;
    (PrimaryGoodsStatus Status, PrimaryGoodsStatus Gauge, string? Note) _shown = (PrimaryGoodsStatus.None, PrimaryGoodsStatus.None, null);

    public override void Show()
    {
        base.Show();
        ShowStatus();
    }

    public abstract PrimaryGoodsStatus GetGoodsStatus();

    /// <summary>A text that says what the shelves beside it wouldn't explain.</summary>
    protected virtual string? NoteOn(PrimaryGoodsStatus status) => null;

    /// <summary>What the small bars beside the text show.</summary>
    protected virtual PrimaryGoodsStatus GaugeOf(PrimaryGoodsStatus status) => status;

    /// <summary>Of a little that becomes more by itself, or that the store makes up for, nobody has to be warned.</summary>
    protected virtual bool IsCalm => false;

    protected static bool IsLittle(PrimaryGoodsStatus status) => status is PrimaryGoodsStatus.Poor or PrimaryGoodsStatus.VeryPoor;

    protected void ShowStatus()
    {
        var status = GetGoodsStatus();
        var (gauge, note) = (GaugeOf(status), NoteOn(status));
        if ((status, gauge, note) == _shown) return;
        _shown = (status, gauge, note);
        _statusIcon.Sprite = Sprites.Find(StatusAtlas, gauge.ToString());
        _statusText.Text = note ?? Localisation.Get(status.ToString());
        var isShort = IsLittle(status) && !IsCalm;
        Get<Image>()!.Sprite = Sprites.Find(isShort ? "Kit/Well_Short" : "Kit/Recipe");
        _go.Active = isShort && Maker is not null;
        _statusText.Object.Rect.SizeDelta = _statusText.Object.Rect.SizeDelta with { X = GoodsRows.Words(_go.Active) };
    }

    /// <summary>What there is too little of.</summary>
    protected virtual MaterialType Lacks => Goods;

    BaseConstruction? Maker => Solutions.MakersOf(new MaterialData { Type = Lacks, Value = 1 }.ToLootData()).FirstOrDefault();

    /// <summary>To where more can be made.</summary>
    internal void Help()
    {
        if (Maker is { } maker) Way.To(new RequireData(RequireType.Construction, maker.Entity.Id))();
    }

    /// <summary>Rates food: what there is against what everybody needs.</summary>
    internal static PrimaryGoodsStatus Rate(double have, double need)
    {
        if (need == 0) return PrimaryGoodsStatus.Good;
        return (have / need) switch { < 0.3f => PrimaryGoodsStatus.VeryPoor, < 0.7f => PrimaryGoodsStatus.Poor, <= 1 => PrimaryGoodsStatus.Normal, _ => PrimaryGoodsStatus.Good };
    }

    /// <summary>Rates fuel: for how many minutes it lasts.</summary>
    internal static PrimaryGoodsStatus Rate(double minutes) =>
        minutes switch { < 7 => PrimaryGoodsStatus.VeryPoor, < 12 => PrimaryGoodsStatus.Poor, < 20 => PrimaryGoodsStatus.Normal, _ => PrimaryGoodsStatus.Good };

    protected static double Stock(MaterialType type) => DataManager.Save.MaterialProduct.GetMaterial(type).Value;
}

/// <summary>Food rows follow the number of villagers.</summary>
[CallbackBase]
public abstract class UIFoodStatisticItem : UIPrimaryGoodsStatisticItem_Status
{
    protected BaseConstruction? Canteen => _sOConstruction.GetOnly(ConstructionType.Canteen);

    protected static int Villagers => DataManager.Save.Worker.Dictionary.Count;

    /// <summary>What a meal is made of.</summary>
    protected MaterialData? Ingredient => Canteen is { } kitchen && kitchen.Data.GetBaseProduct() is { } meal ? DataManager.Base.Material.Get(meal.Type).Source.FirstOrDefault() : null;

    public override void Show()
    {
        base.Show();
        Hear(EventID.WorkerDead, OnChange);
        Hear(EventID.WorkerSpawn, OnChange);
    }

    protected void OnChange() => ShowStatus();
}

/// <summary>Whether hunters and fields bring in enough for everybody.</summary>
public sealed class UIRawFoodStatisticItem : UIFoodStatisticItem
{
    BaseConstruction? RawFoodConstruction => _sOConstruction.GetRawFoodConstruction().FirstOrDefault();

    /// <summary>Meals are food, too, and of them more may be cooked than eaten.</summary>
    protected override string Heading => RawFoodConstruction is null ? base.Heading : Localisation.Get("Statistic/ComesIn", Goods.ToNameText());

    public override void Show()
    {
        base.Show();
        Hear<int>(EventID.ExhaustedStatusChange, OnExhausted);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterial);
    }

    public override PrimaryGoodsStatus GetGoodsStatus() =>
        RawFoodConstruction is { } source ? Rate(ForAMeal(source), (Ingredient?.Value ?? 0) * Villagers) : PrimaryGoodsStatus.None;

    static double ForAMeal(BaseConstruction source) => (source.Data.GetProduct(source.Actors.Count)?.Value ?? 0) * RoundsForAMeal(source);

    /// <summary>Meals for which the store makes up for what is missing.</summary>
    const int Ample = 10;

    /// <summary>Whoever has eaten from a full store for days needs no warning that less is hunted than eaten.</summary>
    protected override bool IsCalm => RawFoodConstruction is { } source && Stock(Goods) > Ample * ((Ingredient?.Value ?? 0) * Villagers - ForAMeal(source));

    protected override PrimaryGoodsStatus GaugeOf(PrimaryGoodsStatus status) => IsLittle(status) && IsCalm ? PrimaryGoodsStatus.Normal : status;

    /// <summary>Next to a full store "low" alone would sound like its contrary.</summary>
    protected override string? NoteOn(PrimaryGoodsStatus status) =>
        IsLittle(status) ? Localisation.Get(IsCalm ? "Statistic/LessThanEaten" : "Statistic/TooLittle") : null;

    /// <summary>Hunters come home once between two meals; a field is harvested many times.</summary>
    static double RoundsForAMeal(BaseConstruction source) =>
        source is HuntingConstruction ? 1 : HuntingConstruction.RoundSeconds * WorkShare.Of(source) / source.Data.GetStat(StatType.TimeWork);

    public override void OnClick() => Hint?.ShowConstructionStatistic(posHint.Transform.Position, Type, RawFoodConstruction);

    protected override void Init()
    {
        base.Init();
        if (RawFoodConstruction is { } source) Goods = source.Entity.Product!.Type;
    }

    void OnMaterial(MaterialType changed)
    {
        if (changed == Goods) ShowStatus();
    }

    void OnExhausted(int id)
    {
        if (RawFoodConstruction is { } source && id == source.Save.Id) ShowStatus();
    }
}

/// <summary>Whether there is a meal for everybody, cooked or ready to be.</summary>
public sealed class UICookedFoodStatisticItem : UIFoodStatisticItem
{
    public override void Show()
    {
        base.Show();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterial);
    }

    public override PrimaryGoodsStatus GetGoodsStatus() => Rate(Stock(Goods) + Cookable, Villagers);

    protected override string? NoteOn(PrimaryGoodsStatus status) => status == PrimaryGoodsStatus.Good && Stock(Goods) < Villagers ? Localisation.Get("Statistic/Cookable") : null;

    /// <summary>A kitchen that has nothing to cook is of no help.</summary>
    protected override MaterialType Lacks => Canteen is { Save.Lock: false } && Ingredient is { } raw && !raw.IsEnough() ? raw.Type : Goods;

    /// <summary>Meat is no meal as long as there is no kitchen.</summary>
    double Cookable => Canteen is { Save.Lock: false } && Ingredient is { } raw ? Stock(raw.Type) / raw.Value : 0;

    public override void OnClick() => Hint?.ShowConstructionStatistic(posHint.Transform.Position, Type, Canteen);

    protected override void Init()
    {
        base.Init();
        Goods = Canteen is { } kitchen ? kitchen.Data.GetBaseProduct()!.Type : MaterialType.Food;
    }

    void OnMaterial(MaterialType changed)
    {
        if (changed == Goods || changed == Ingredient?.Type) ShowStatus();
    }
}

/// <summary>For how long the furnace has something to burn.</summary>
public sealed class UIFuelStatisticItem : UIPrimaryGoodsStatisticItem_Status
{
    [Asset("evtUpgradeDoneConstruction")] Event<int> _evtUpgradeDoneConstruction = null!;
    SOConstructionTrackingProduction _made = null!;
    SOConstructionTrackingConsumption _used = null!;

    public override void Show()
    {
        base.Show();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterial);
        Hear(_evtUpgradeDoneConstruction, OnUpgradeDone);
    }

    FurnaceConstruction? Furnace => (FurnaceConstruction?)_sOConstruction.GetOnly(ConstructionType.Furnace);

    /// <summary>Until the fire goes out, if it ever does.</summary>
    double? MinutesLeft => Furnace is { Left: var left } && double.IsFinite(left) ? left : null;

    public override PrimaryGoodsStatus GetGoodsStatus() => Furnace is { } furnace ? Rate(furnace.Minutes(furnace.Lit)) : PrimaryGoodsStatus.None;

    /// <summary>Where the fire takes more than comes in, even a lot isn't plenty.</summary>
    protected override PrimaryGoodsStatus GaugeOf(PrimaryGoodsStatus status) =>
        status == PrimaryGoodsStatus.Good && MinutesLeft is not null && !IsCalm ? PrimaryGoodsStatus.Normal : status;

    /// <summary>A number alone leaves open what the fire will leave of it.</summary>
    protected override string? NoteOn(PrimaryGoodsStatus status) => status switch
    {
        PrimaryGoodsStatus.Poor when IsCalm => Localisation.Get("Statistic/PoorGrows"),
        PrimaryGoodsStatus.VeryPoor when IsCalm => Localisation.Get("Statistic/VeryPoorGrows"),
        _ => MinutesLeft is { } left ? left < 60 ? UIUpgradePanelFurnace.Lasts(left) : UIUpgradePanelFurnace.Span(left) : null,
    };

    protected override bool IsCalm => DataManager.Save.TimeModel.Model is { State: var now } && _made.GetProduction(Goods, now) > _used.GetConsumption(Goods, now);

    public override void OnClick() => Hint?.ShowConstructionStatistic(posHint.Transform.Position, Type, _sOConstruction.GetConstructionProduce(Goods));

    protected override void Init()
    {
        if (Furnace is { } furnace && furnace.Data.GetSupply(1) is [var fuel, ..]) Goods = fuel.Type;
    }

    void OnMaterial(MaterialType changed)
    {
        if (changed == Goods) ShowStatus();
    }

    /// <summary>A higher furnace can burn something else.</summary>
    void OnUpgradeDone(int id)
    {
        if (Furnace is not { } furnace || id != furnace.Entity.Id) return;
        Init();
        ShowStatus();
    }
}
