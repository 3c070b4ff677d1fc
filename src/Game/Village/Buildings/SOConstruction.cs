namespace Brindlemoor.Game;

/// <summary>
/// The buildings of the running village, and what they make and use up in a span of time. Nothing is stored: every answer is
/// worked out from the buildings as they are now.
/// </summary>
public sealed partial class SOConstruction : SODictionary<int, BaseConstruction>
{
    static readonly RunStatic<SOConstruction?> Current = new();

    /// <summary>Nobody is sent to work there.</summary>
    internal static readonly ConstructionType[] CantPickWorker =
    [
        ConstructionType.Generator, ConstructionType.Hospital, ConstructionType.Furnace, ConstructionType.HuntingGround, ConstructionType.Tower,
        ConstructionType.Market, ConstructionType.SlotMachine, ConstructionType.BaseDuring, ConstructionType.MoonPriestess,
        ConstructionType.DragonStatue, ConstructionType.GoldenBoostStatue, ConstructionType.Garden,
    ];
    static readonly ConstructionType[] CantDirection =
    [
        ConstructionType.HuntingGround, ConstructionType.SlotMachine, ConstructionType.Market, ConstructionType.BaseDuring,
        ConstructionType.MoonPriestess, ConstructionType.DragonStatue, ConstructionType.GoldenBoostStatue, ConstructionType.Garden,
    ];
    static readonly ConstructionType[] CantOtWorker = [ConstructionType.Hunting, ConstructionType.Canteen];
    static readonly RemoteEventType[] CantPickWorkerEvent = [RemoteEventType.Dragon, RemoteEventType.Forest];
    static readonly ConstructionType[] MainTypes = [ConstructionType.Furnace, ConstructionType.SlotMachine, ConstructionType.DragonStatue];
    static readonly ConstructionType[] Food = [ConstructionType.GrowPotato, ConstructionType.Hunting, ConstructionType.Canteen];
    /// <summary>After the workshops, buildings are worth raising in this order.</summary>
    static readonly ConstructionType[] SortedTypes =
    [
        ConstructionType.Furnace, ConstructionType.Hunting, ConstructionType.GrowPotato, ConstructionType.Canteen, ConstructionType.Hospital,
        ConstructionType.Tower, ConstructionType.Generator,
    ];

    readonly Dictionary<ConstructionType, List<BaseConstruction>> _classify = [];
    readonly List<BaseConstruction> _pick = [], _ot = [];
    List<BaseConstruction> _values = [], _sorted = [];

    /// <summary>The buildings of the latest village.</summary>
    public static SOConstruction? Instance => Current.Value;

    /// <summary>Where villagers can be sent to work, and where they can do so at night.</summary>
    public IReadOnlyList<BaseConstruction> Pick => _pick;
    public IReadOnlyList<BaseConstruction> Ot => _ot;
    /// <summary>To so many buildings somebody could be sent to work.</summary>
    public int FreePlaces
    {
        get
        {
            var count = 0;
            foreach (var building in _pick)
                if (NextJob.HasRoom(building)) count++;
            return count;
        }
    }
    /// <summary>The player is somewhere else, and nobody can be asked any more.</summary>
    public bool IsGone => _values is [var first, ..] && first == null;
    /// <summary>The one that the next task is about.</summary>
    public BaseConstruction? Asked { get; set; }
    /// <summary>The free place where somebody without work helps most, or while all have some, somebody from elsewhere; all who tell of free places name this one.</summary>
    public BaseConstruction? MostNeeded { get; private set; }

    public void LookForNeed()
    {
        var needed = Assets.Get<SOWorker>().GetFree() is not null ? NextJob.Free(this) : DataManager.Save.Map.Id > 0 ? NextJob.Understaffed(this) : null;
        if (needed == MostNeeded) return;
        var before = MostNeeded;
        MostNeeded = needed;
        foreach (var building in (ReadOnlySpan<BaseConstruction?>)[before, needed])
            if (building?.Ui is { } sign) sign.CheckWorkers();
    }
    /// <summary>All buildings, in the order of the map's table.</summary>
    public IReadOnlyList<BaseConstruction> All => _values;

    public override void Clear()
    {
        base.Clear();
        Asked = MostNeeded = null;
        _classify.Clear();
        _pick.Clear();
        _ot.Clear();
    }

    /// <summary>Decides what villagers may do there.</summary>
    public void Filter(ConstructionType type, BaseConstruction value)
    {
        var local = DataManager.Live.Local;
        if (local.Mode == GameMode.Universe && CantPickWorkerEvent.Contains(local.Event) || CantPickWorker.Contains(type)) return;
        _pick.Add(value);
        if (local.Mode == GameMode.Normal && !CantOtWorker.Contains(type)) _ot.Add(value);
    }

    /// <summary>All buildings are here.</summary>
    public void Init()
    {
        Current.Value = this;
        _classify.Clear();
        _values = Values;
        _sorted = [.. _values.Where(static c => c is BaseWorkingConstruction && !Food.Contains(c.Entity.Type)), .. SortedTypes.SelectMany(Get)];
    }

    /// <summary>All buildings of a kind.</summary>
    public List<BaseConstruction> Get(ConstructionType type) => _classify.TryGetValue(type, out var found) ? found : Classify(type);

    /// <summary>Apart from the question, which is asked all the time and must make nothing.</summary>
    List<BaseConstruction> Classify(ConstructionType type) => _classify[type] = _values.FindAll(c => c.Entity.Type == type);

    /// <summary>One building of a kind, or none.</summary>
    public BaseConstruction? GetOnly(ConstructionType type) => Get(type).Random();

    /// <summary>The next built one that the player can look at; the same when it is the only one, none when there is none.</summary>
    public BaseConstruction? GetNext(int id) => Neighbour(id, 1);
    public BaseConstruction? GetPrevious(int id) => Neighbour(id, -1);

    public BaseConstruction? GetConstructionById(int id) => _values.Find(c => c.Save.Id == id);
    public BaseConstruction? GetConstructionManagedBy(Hero? hero) => hero is null ? null : _values.Find(c => ReferenceEquals(c.Data.Hero, hero));

    public List<BaseConstruction> GetConstructionsProduce(MaterialType matType) => _values.FindAll(c => c.Entity.Product?.Type == matType);
    public BaseConstruction? GetConstructionProduce(MaterialType matType) => GetConstructionsProduce(matType).Random();

    /// <summary>The workshop to be built first, as none that stands makes what the next level of a machine costs, or one on the way to the level that is asked for.</summary>
    public BaseConstruction? MissingMaker(UpgradeMachineData goal)
    {
        if (Get(goal.Construction) is not { Save.Lock: false, UpgradeMachine: { } machines } building || building.Save.WaitsForTier(goal.Machine)) return null;
        var level = building.Save.Machines[goal.Machine];
        for (var next = level; next < Math.Max(goal.Level, level + 1); next++)
            if (machines.GetConsume(goal.Machine, next)?.Data is MaterialData price && !price.IsEnough() && MissingMakerOf(price.Type) is { } first) return first;
        return null;
    }

    /// <summary>The workshop to be built before anybody makes such a good.</summary>
    public BaseConstruction? MissingMakerOf(MaterialType good) =>
        GetConstructionsProduce(good) is [var first, ..] makers && makers.TrueForAll(static maker => maker.Save.Lock) ? first : null;

    public List<BaseConstruction> GetConstructionsProduceBonus(MaterialType matType) => _values.FindAll(c => c.Entity.ProductBonus?.Type == matType);

    /// <summary>One that gives the good besides; one that is built, if there is any.</summary>
    public BaseConstruction? GetConstructionProduceBonus(MaterialType matType)
    {
        var all = GetConstructionsProduceBonus(matType);
        return all.FindAll(static c => !c.Save.Lock).Random() ?? all.Random();
    }

    public List<BaseConstruction> GetRawFoodConstruction() => [.. Get(ConstructionType.Hunting), .. Get(ConstructionType.GrowPotato)];

    /// <summary>What the player could build or raise next.</summary>
    public BaseConstruction? GetLockOrNotMaxTier() => _sorted.Find(IsUnfinished) ?? _values.Find(IsUnfinished);

    /// <summary>Where somebody works and has what he needs.</summary>
    public List<BaseConstruction> GetAllProductionConstruction() => _values.FindAll(static c =>
        !c.Save.Lock && !CantPickWorker.Contains(c.Entity.Type) && !Food.Contains(c.Entity.Type) && c.Save.Positions.Exists(static p => p.Join) && c.Data.GetSupply(1).IsEnough());

    /// <summary>The heart of the village.</summary>
    public BaseConstruction? GetMainConstruction()
    {
        foreach (var type in MainTypes)
            if (GetOnly(type) is { } main) return main;
        Log.Error("[SOConstruction] GetMainConstruction: Not found main construction");
        return null;
    }

    static bool IsUnfinished(BaseConstruction construction) => construction.Save.Lock || construction.Save.Tier < construction.Entity.Tier.Count;

    BaseConstruction? Neighbour(int id, int step)
    {
        var at = _values.FindIndex(c => c.Entity.Id == id);
        if (at < 0 && step < 0) at = 0;
        for (var i = 0; i < _values.Count; i++)
        {
            at = (at + step + _values.Count) % _values.Count;
            if (!_values[at].Save.Lock && !CantDirection.Contains(_values[at].Entity.Type)) return _values[at];
        }
        return null;
    }
}
