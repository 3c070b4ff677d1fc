namespace Brindlemoor.Game;

/// <summary>A price: a plate for each good, which follows the stock, and one for the time.</summary>
public sealed class UIRequireList : MonoEntity
{
    internal const float Height = 84;

    /// <summary>A plate is no wider where there are few, and of a narrow one the stock stands above the price.</summary>
    const float Widest = 280, Narrow = 228, Least = 160;

    internal const float Gap = 12;

    /// <summary>What a sheet has for all plates together.</summary>
    internal const float Whole = 948;

    public float Room { get; set; } = Whole;

    /// <summary>How high goods are that stand on their own, beside nothing but their names.</summary>
    internal const float Tall = 2 * Height + Gap;

    /// <summary>Where the time is told, if not among the goods: these then share one row of tall plates, however many there are.</summary>
    internal UIRequireTime? Clock { get; init; }

    /// <summary>The plates are tiles that fill the room, in two rows where there are many.</summary>
    internal float TileHeight { get; init; }

    SOLootEffect _flight = null!;
    readonly List<UIRequireMaterial> _mats = [];
    /// <summary>The stocks as they were last written.</summary>
    readonly List<double> _stocks = [];
    readonly GridLayout _plates = new() { Spacing = new(Gap, Gap), CentresLastRow = true };
    UIRequireTime? _time;

    internal int Count => _mats.Count;

    internal SceneObject Build() => new SceneObject("Goods").With(_plates, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, this);

    public void Set(IEnumerable<MaterialData> materials, TimeSpan time)
    {
        Clear();
        var goods = materials.ToArray();
        if (Clock != null)
        {
            ShowTall(goods, time);
            return;
        }
        var count = goods.Length + (time > TimeSpan.Zero ? 1 : 0);
        var (isTiled, rows) = (TileHeight > 0, count > 3 ? 2 : 1);
        _plates.Columns = isTiled ? (count + rows - 1) / rows : Width(count) < Least ? (count + 1) / 2 : count;
        var width = Math.Min(isTiled ? Room : Widest, Width(_plates.Columns));
        _plates.Cell = new(width, isTiled ? (TileHeight + Gap) / rows - Gap : Height);
        foreach (var material in goods)
        {
            var line = Pool.Shared.Spawn(TierParts.Material, Object).Get<UIRequireMaterial>()!;
            (line._isStacked, line._isTile) = (width < Narrow, isTiled);
            line.Fit(width < Narrow, isTiled && rows == 1);
            Add(line, material);
        }
        if (time > TimeSpan.Zero)
        {
            _time = Pool.Shared.Spawn(TierParts.Time, Object).Get<UIRequireTime>()!;
            _time.Fit(width < Narrow, isTiled && rows == 1);
            _time.Set(time);
        }
    }

    float Width(int columns) => (Room + Gap) / columns - Gap;

    void ShowTall(MaterialData[] goods, TimeSpan time)
    {
        _plates.Columns = Math.Max(1, goods.Length);
        _plates.Cell = new(Width(_plates.Columns), Tall);
        foreach (var material in goods) Add(Pool.Shared.Spawn(TierParts.TallMaterial, Object).Get<UIRequireMaterial>()!, material);
        Clock!.Object.Active = time > TimeSpan.Zero;
        Clock.Set(time);
    }

    void Add(UIRequireMaterial line, MaterialData material)
    {
        line._isAhead = false;
        line.Set(material);
        CountFuel(line);
        _mats.Add(line);
        _stocks.Add(material.Save.Value);
    }

    /// <summary>Answers whether the present stocks are enough, and writes those that have changed: it is asked in each frame.</summary>
    public bool Check()
    {
        var isEnough = true;
        for (var i = 0; i < _mats.Count; i++)
        {
            var need = _mats[i].Material.Data!;
            isEnough &= need.IsEnough();
            if (need.Save.Value == _stocks[i]) continue;
            _stocks[i] = need.Save.Value;
            _mats[i].UpdateUI();
            CountFuel(_mats[i]);
        }
        return isEnough;
    }

    /// <summary>Whoever pays with the last fuel reads how much the fire keeps.</summary>
    static void CountFuel(UIRequireMaterial line) =>
        line.Caution(!line._isAhead && DataManager.Save.Tutorial.Has(Lesson.Tasks)
            && SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace && furnace.Scraps(line.Material.Data!) is { } left
            ? Localisation.Get("Fire/Leaves", Math.Floor(left).Show()) : null);

    /// <summary>Nobody can pay it before something else is done.</summary>
    internal void Announce(bool isAhead)
    {
        foreach (var line in _mats)
        {
            line._isAhead = isAhead;
            CountFuel(line);
        }
    }

    /// <summary>What has just been paid hops over to the building.</summary>
    public void CarryTo(BaseConstruction building)
    {
        if (_mats.Count > 0 && Camera.Main is { } camera && LootTargets.At(camera.WorldToScreen(building.Transform.Position.XY() + Vector2.UnitY).At(0)) is { } site)
            _flight.Effect(_mats.ConvertAll(static line => line.Material.Data!.ToLootData()), _mats.ConvertAll(static line => line.Transform), site);
    }

    /// <summary>Draws the eye to what is missing.</summary>
    public void TellMissing()
    {
        foreach (var line in _mats)
            if (!line.UpdateUI()) line.MotionNotEnough();
        GameScene.Instance?.View<UIToast>()?.ShowI2("Not Enough Materials");
    }

    public void Clear()
    {
        foreach (var line in _mats) Pool.Shared.Despawn(line.Object);
        _mats.Clear();
        _stocks.Clear();
        if (_time != null) Pool.Shared.Despawn(_time.Object);
        _time = null;
    }
}
