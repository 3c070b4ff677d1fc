namespace Brindlemoor.Game;

/// <summary>Where everybody eats. The better its leading hero, the better the meals; machines bring further tables.</summary>
public sealed class CanteenConstruction : BaseWorkingConstruction
{
    [Asset("evtLevelUpHero")] Event<int> evtHeroLevelUp = null!;
    Event<int> evtCanteenChangeMeal = null!;
    internal List<TableCanteen> tables = [];
    [Authored] internal WaitLine waitLine = null!;
    /// <summary>What stands on the land where tables will.</summary>
    static readonly string[] Meanwhile = ["StallBlue", "SnowCapybara"];
    double _oldBonus;

    /// <summary>The fire at which people eat, with the seats around it.</summary>
    [Authored] internal Company fireside = null!;

    public WaitLine WaitLine => waitLine;
    /// <summary>What it cooks with, and what it cooks.</summary>
    public MaterialType Supply { get; private set; }

    /// <summary>That would be paid with somebody's next meal. For a meal that is cooked already nothing more is needed.</summary>
    public static bool IsMissed(MaterialData price) => SOConstruction.Instance?.GetOnly(ConstructionType.Canteen) is CanteenConstruction { Save.Lock: false } canteen
        && canteen.Supply == price.Type && price.Save.Value - price.Value < canteen.Data.GetSupply(1)[0].Value * canteen.Missing;

    /// <summary>After that there is nothing left to cook, even if everybody has a meal now.</summary>
    public static bool IsLast(MaterialData price) => SOConstruction.Instance?.GetOnly(ConstructionType.Canteen) is CanteenConstruction { Save.Lock: false } canteen
        && canteen.Supply == price.Type && price.IsEnough() && price.Save.Value - price.Value < canteen.Data.GetSupply(1)[0].Value;

    public MaterialType Food { get; private set; }
    public MealType ServedMeal { get; private set; } = MealType.SimpleMeal;
    /// <summary>A hero who can learn cooks here: there will be better meals.</summary>
    public bool HasMenu => Features.IsBuilt(Feature.Heroes) && Data.Hero.HeroSave is not null;

    /// <summary>People wait and there is hardly anything to eat: no time for a cook to sit down.</summary>
    public bool IsCookNeeded => Meals < (waitLine.Count > 0 ? 2 : 1);
    /// <summary>Somebody in the line would go to bed hungry: a cook who has eaten goes on, however late it is.</summary>
    public bool IsMealMissing => Meals < waitLine.Count;

    /// <summary>Nobody cooks, and not everybody has a meal.</summary>
    public bool LacksCook => !Save.Lock && Actors.Count == 0 && Missing > 0;

    /// <summary>There is something to cook that those who cook here don't use up: one more would help.</summary>
    public bool HasWorkForMore => Data.GetSupply(1).TrueForAll(part => part.Save.Value >= part.Value * (Actors.Count > 0 ? Math.Max(1, Missing) : 1));

    int Missing => Math.Max(0, DataManager.Save.Worker.Alive.Count - (int)Meals);
    double Meals => DataManager.Save.MaterialProduct.GetMaterial(Food).Value;

    static FoodOfferEntity Offers => DataManager.Base.Map.Data.FoodOffer!;

    public override void Init(int id)
    {
        base.Init(id);
        Food = Entity.Product!.Type;
        if (Data.GetSupply(1) is [var first, ..]) Supply = first.Type;
    }

    public override void Setup()
    {
        base.Setup();
        if (Save.Lock) return;
        CheckMealType();
        if (Entity.Hero != -1) Lasting.Hear(evtHeroLevelUp, OnHeroLevelUp);
    }

    public override void Enter()
    {
        base.Enter();
        CheckTable();
    }

    public override void Bonus(List<LootData> loots)
    {
        AddTables(loots);
        base.Bonus(loots);
    }

    /// <summary>The first free seat; none when everybody sits.</summary>
    public ChairCanteen? FindChairCanteen()
    {
        foreach (var table in tables)
            if (table.Object.Active && table.FindChairAvaiable() is { } chair) return chair;
        return null;
    }

    void OnHeroLevelUp(int hero)
    {
        if (hero == Entity.Hero) CheckMealType();
    }

    /// <summary>The best meal that the hero can cook. It never gets worse while he stays.</summary>
    void CheckMealType()
    {
        var level = Data.Hero.HeroSave?.Level ?? 0;
        var best = Entity.Hero == -1 ? MealType.SimpleMeal : Offers.Dictionary.Values.Where(offer => offer.HeroLevelRequire <= level).Max(offer => offer.MealType);
        var isBetter = best > ServedMeal;
        if (isBetter) ServedMeal = best;
        UpdateHungry();
        if (isBetter) evtCanteenChangeMeal.Raise(Save.Id);
    }

    void UpdateHungry()
    {
        var bonus = Offers.Dictionary[ServedMeal].OfferHungryBonus / Data.GetBaseStat(StatType.Hungry);
        if (bonus == _oldBonus) return;
        Data.ApplyExtra(new StatData(StatType.Hungry, bonus - _oldBonus));
        _oldBonus = bonus;
    }

    void CheckTable()
    {
        foreach (var (machine, level) in Save.Machines)
            for (var i = 0; i < level && Entity.Machine.TryGetValue(machine, out var levels) && i < levels.Count; i++) AddTables(levels[i].Bonus);
    }

    void AddTables(List<LootData> loots)
    {
        foreach (var loot in loots)
            if (loot is { Type: LootType.Stat, Data: StatData { Type: StatType.SlotTable } more })
                for (var i = 0; i < more.Value; i++) AddNewSlotTable();
    }

    void AddNewSlotTable()
    {
        if (tables.Find(static table => !table.Object.Active) is not { } next) return;
        next.Object.Active = true;
        // the first ones are seats at the fire
        if (next.Get<SpriteRenderer>() is null) return;
        foreach (var piece in Meanwhile)
            if (Scenes.FindObject(piece) is { } room) room.Active = false;
    }
}

/// <summary>A table of the canteen; an inactive one isn't there yet.</summary>
public sealed class TableCanteen : MonoEntity
{
    internal ChairCanteen[] eatSeats = [];

    public ChairCanteen? FindChairAvaiable() => Array.Find(eatSeats, static chair => chair.IsAvailable);
}

/// <summary>A seat at a table.</summary>
public sealed class ChairCanteen : MonoEntity
{
    public bool IsAvailable { get; private set; } = true;
    /// <summary>Towards the table.</summary>
    public Direction Direction { get; init; } = Direction.Left;

    public void Join() => IsAvailable = false;
    public void Left() => IsAvailable = true;
}

/// <summary>The order in which people are served. The first ones queue, and when somebody leaves, all behind him move up.</summary>
public sealed class WaitLine : MonoEntity
{
    /// <summary>From the counter backwards.</summary>
    internal Transform[] _waitPoint = [];
    readonly List<WorkerActor> _actors = [];

    /// <summary>So many stand in the queue; the others wait where there is room.</summary>
    public const int Queue = 4;

    public int Count => _actors.Count;
    /// <summary>Counts up whenever somebody moves.</summary>
    public int Version { get; private set; }
    /// <summary>Where the line ends now.</summary>
    public Vector2 End => Point(_actors.Count);

    /// <summary>
    /// Whoever is in a hurry comes right after the one who is served. Behind the queue the hungriest is next: the last ones have
    /// little time left to eat, and it mustn't be the same people at each meal.
    /// </summary>
    public void Join(WorkerActor actor, bool isFirst = false)
    {
        if (_actors.Contains(actor)) return;
        Version++;
        var place = isFirst ? Math.Min(1, _actors.Count) : _actors.Count;
        while (place > Queue && Fed(actor) < Fed(_actors[place - 1])) place--;
        _actors.Insert(place, actor);
    }

    static double Fed(WorkerActor actor) => actor.Save.GetStat(StatType.Hungry);

    public void Leave(WorkerActor actor)
    {
        if (_actors.Remove(actor)) Version++;
    }

    /// <summary>Nobody waits for one before him who is still on his way.</summary>
    public void Overtake(WorkerActor actor, int place)
    {
        if (place <= 0 || Way(_actors[place - 1]) <= Way(actor) + Lead) return;
        (_actors[place - 1], _actors[place]) = (actor, _actors[place - 1]);
        Version++;
    }

    /// <summary>So much nearer is whoever overtakes: more than the queue's bends make out.</summary>
    const float Lead = 2;

    float Way(Actor actor) => Vector2.Distance(actor.Position, Point(0));

    /// <summary>0 is at the counter.</summary>
    public int PlaceOf(Actor actor) => _actors.IndexOf((WorkerActor)actor);

    /// <summary>Where he stands in the queue: nobody lines up like soldiers.</summary>
    public Vector2 PointOf(WorkerActor actor, int place) => place <= 0 ? Point(place) : Point(place) + Uneven * new Vector2(actor.Save.Id * 3 % 5 - 2, actor.Save.Id * 2 % 5 - 2);

    static readonly Vector2 Uneven = new(0.03f, 0.07f);

    /// <summary>Behind its last point the queue turns round, for a few more.</summary>
    public Vector2 Point(int place)
    {
        var behind = place - _waitPoint.Length;
        return behind < 0 ? _waitPoint[Math.Max(0, place)].Position.XY() : _waitPoint[^(1 + Math.Min(behind, Turned - 1))].Position.XY() + Turn;
    }

    const int Turned = 3;
    static readonly Vector2 Turn = new(0.4f, -1.5f);
}
