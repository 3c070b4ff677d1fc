namespace Brindlemoor.Game;

/// <summary>Workshops where something else falls off besides.</summary>
public class UIUpgradePanelAutumn : UIUpgradePanelNormal
{
    protected UIMaterialItem? _productBonusItem;

    protected override void InitInOutput()
    {
        base.InitInOutput();
        if (_productBonusItem != null) Pool.Shared.Despawn(_productBonusItem.Object);
        _productBonusItem = construction.Data.GetProductBonus(construction.Actors.Count) is { } bonus ? Spawn(bonus, tranOutput) : null;
    }

    protected override void SetInOutput()
    {
        base.SetInOutput();
        if (_productBonusItem != null) _productBonusItem.SetValue(construction.Data.GetProductBonus(construction.Actors.Count)!.Value);
    }
}

/// <summary>The same on the island in the sky, where the first gemstones are explained.</summary>
public sealed class UIUpgradePanelSkyIsland : UIUpgradePanelAutumn
{
    readonly InvokeKey _explained = new();

    protected override void Init()
    {
        base.Init();
        if (construction.Entity.Type == ConstructionType.GemStoneMining) TutorialManager.Instance.RegisterComplete(Lesson.FirstGems, Explain);
    }

    void Explain()
    {
        GestureManager.Instance.Enable(false);
        if (_productBonusItem is { } bonus) Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowEffClick(bonus.Object);
        _explained.Register(static () =>
        {
            Manager.UI?.Clear();
            TutorialManager.Instance.Init(Lesson.DigALittle);
        }, DataManager.Live.Config.Tutorial_GemstoneSeconds);
    }
}

/// <summary>The watchtower makes everybody faster.</summary>
public sealed class UIUpgradePanelTower : UIUpgradePanelNormal
{
    internal UIStatItem _statItemSpeed = null!;

    protected override void Set()
    {
        base.Set();
        var gain = (WorkerActor.SpeedBy(construction) - 1) * 100;
        _statItemSpeed.Set(new StatData(StatType.SpeedMove, gain));
        _statItemSpeed.SetValue($"+{gain.Show()}%");
        _statItemSpeed.txtName!.Text = Localisation.Get("Tower/Gives");
    }
}

/// <summary>Where the sick get well, and how fast.</summary>
public sealed class UIUpgradePanelHospital : UIUpgradePanelNormal
{
    internal UIStatItem _statItemTemperature = null!;

    protected override string TimeWord => "Word_Stat/TimeHeal";

    protected override void Set()
    {
        base.Set();
        var rate = construction.Data.GetStat(StatType.Temperature);
        _statItemTemperature.Set(new StatData(StatType.RecoveryRate, rate));
        _statItemTemperature.SetValue($"{rate:0.##}%");
    }
}

/// <summary>Who lives in a cottage, and how many could.</summary>
public sealed class UIUpgradePanelGenerator : UIUpgradePanelNormal
{
    Event evtTimeChange = null!;
    internal UIWorkerGenerator worker = null!;

    /// <summary>Everybody sleeps as long.</summary>
    protected override bool TellsTime => false;

    protected override void Init()
    {
        base.Init();
        Hear<int>(EventID.ConstructionNewWorkPosition, OnNewPlace);
        Hear(EventID.WorkerSpawn, OnWorkerSpawn);
        Hear(evtTimeChange, OnTimeChange);
    }

    /// <summary>In the evening they fall asleep, some of them later than others.</summary>
    void OnTimeChange() => worker.ShowFaces(construction.Actors);

    protected override void Set()
    {
        base.Set();
        SetWorker();
    }

    void SetWorker() => worker.Set(construction.Actors, construction.Save.Positions.Count(static place => !place.Lock));
    void OnWorkerSpawn() => SetWorker();

    void OnNewPlace(int changed)
    {
        if (changed == construction.Save.Id) SetWorker();
    }
}

/// <summary>A bed for each place. By night they lie in it.</summary>
public sealed class UIWorkerGenerator : MonoEntity
{
    const float Room = 460;

    internal Template workerPrefab = PanelParts.Worker;
    internal SceneObject content = null!;
    internal Label txtAmount = null!;
    readonly List<SceneObject> _items = [];

    public void Set(IReadOnlyList<Actor> people, int max)
    {
        foreach (var item in _items) Pool.Shared.Despawn(item);
        _items.Clear();
        for (var i = 0; i < max; i++)
        {
            var item = Pool.Shared.Spawn(workerPrefab, content);
            item.Get<UIHomeBed>()!.Fit(Room / max);
            _items.Add(item);
        }
        ShowFaces(people);
        txtAmount.Text = $"{people.Count}/{max}";
    }

    internal void ShowFaces(IReadOnlyList<Actor> people)
    {
        // Where all work through the night nobody wants to see an empty bed.
        var isNight = DataManager.Save.TimeModel.Model!.State == StateType.Sleep && (people.Count == 0 || people.Any(static who => who.State.Type != StateType.Work));
        foreach (var (i, item) in _items.Index()) item.Get<UIHomeBed>()!.Show(people.ElementAtOrDefault(i), isNight);
    }
}

/// <summary>A villager's bed. By day it is made, and on its headboard one sees whose it is and what he makes.</summary>
public sealed class UIHomeBed : MonoEntity
{
    internal const float Wide = 140, High = 226;
    const float Away = 0.3f;

    internal SceneObject _place = null!, _owner = null!, _snores = null!;
    internal Image _face = null!, _sleeper = null!, _work = null!;

    internal void Fit(float width)
    {
        var size = Math.Min(1, width / Wide);
        Get<LayoutElement>()!.PreferredWidth = size * Wide;
        _place.Transform.LocalScale = new(size, size, 1);
    }

    internal void Show(Actor? who, bool isNight)
    {
        var worksOn = who is { State.Type: StateType.Work };
        (_owner.Active, _sleeper.Object.Active, _snores.Active) = (!isNight, isNight && who is not null, isNight && who is not null && !worksOn);
        _sleeper.Sprite = Sprites.Find(Faces.InBed(who));
        // Of who works through the night there is no more than a shadow.
        _sleeper.Color = Color.White.WithAlpha(worksOn ? Away : 1);
        _face.Sprite = Sprites.Find(who is null ? "CommonIcon/Worker_Off" : Faces.Of(who));
        var made = (who as WorkerActor)?.GetWorkConstruction()?.Entity.Product;
        _work.Object.Active = made is not null;
        if (made is not null) _work.Sprite = Sprites.Find("Material", made.Type.ToIcon());
    }
}

/// <summary>The canteen, with the meal that it serves where a hero cooks.</summary>
public sealed class UIUpgradePanelCanteen : UIUpgradePanelNormal
{
    Event<int> evtCanteenChangeMeal = null!;
    readonly InvokeKey _explained = new();
    /// <summary>Where a hero leads the kitchen.</summary>
    internal SceneObject _menu = null!;
    const float BesideMenu = 206;

    protected override bool SaysHowOften => false;
    protected override bool TellsTime => false;

    public override void Set(BaseConstruction construction)
    {
        base.Set(construction);
        Hear(evtCanteenChangeMeal, OnCanteenChangeMeal);
    }

    protected override void Init()
    {
        base.Init();
        TutorialManager.Instance.RegisterComplete(Lesson.FirstCook, Explain);
    }

    protected override void Set()
    {
        base.Set();
        var hasMenu = _menu.Active = construction is CanteenConstruction { HasMenu: true };
        // Both stand side by side on the board, before the names of those who cook: there is no room for a word between them.
        _txtUses.Active = !hasMenu;
        if (hasMenu) _uses.At(Align.MiddleLeft, BesideMenu, OnBoard).Transform.LocalScale = new(0.9f);
    }

    internal void OpenMenu() => GameScene.Instance?.Show<UIFoodMenu>(construction);

    protected override void TellGood(Label name, TimeSpan round)
    {
        var (canteen, food) = ((CanteenConstruction)construction, construction.Entity.Product!.Type);
        // Called as on all counters. Which dish it is can be seen.
        name.Text = GoodsPace.Say(canteen, food.ToNameText());
        if (IsEmpty) name.Text = Localisation.Get("Machine/NoCook", name.Text);
        name.Color = IsEmpty ? PanelParts.Wanted : Color.White;
        if (!canteen.HasMenu || canteen.ServedMeal <= MealType.SimpleMeal || tranOutput.GetInChildren<UIMaterialItem>() is not { } made) return;
        foreach (var dish in made._more.Append(made.imgIcon!)) dish.Sprite = Sprites.Find(food.ToString(), $"{(int)canteen.ServedMeal}");
    }

    void Explain()
    {
        GestureManager.Instance.Enable(false);
        if (Manager.UI is { } overlay)
        {
            overlay.ShowSuggest("8_1").ShowLock(LockType.Black).ShowRaycast(Object);
            overlay.ShowEffClick(tranInput);
            overlay.ShowEffClick(tranOutput);
        }
        _explained.Register(static () =>
        {
            Manager.UI?.Clear();
            GameScene.Instance?.Hide<UIUpgradeConstruction>();
        }, DataManager.Live.Config.Tutorial_CanteenSeconds);
    }

    void OnCanteenChangeMeal(int id)
    {
        if (id == construction.Entity.Id) TellAgain();
    }
}
