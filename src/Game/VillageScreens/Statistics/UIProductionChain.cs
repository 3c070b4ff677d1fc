namespace Brindlemoor.Game;

/// <summary>The page on which the player sees what is made of what, what runs short and why.</summary>
public sealed class UIProductionChain : UIResourceStatisticTabView
{
    internal ScrollView scroll = null!;
    UIProductionChainGenerate? _generate;

    public UIProductionChainGenerate? Generate => _generate != null ? _generate : null;

    public void ShowInfo() => GameScene.Instance?.Show<UIInfoProductionChain>();

    public override void Enter()
    {
        base.Enter();
        if (Generate is not { } chain) return;
        chain.Enter();
        scroll.VerticalPosition = 1;
    }

    public override void Exit()
    {
        Generate?.Exit();
        base.Exit();
    }

    protected override void InitSuccess()
    {
        base.InitSuccess();
        if (Templates.Find<UIProductionChainGenerate>($"UI/ProductionChain/{DataManager.Base.Map.Data.MapId}") is not { } template) return;
        _generate = template.Spawn(scroll.Object);
        _generate.Init();
        scroll.Content = _generate.Object.Rect;
    }
}

/// <summary>The chain of one map: a box for each good, and the ways between them.</summary>
public sealed class UIProductionChainGenerate : MonoEntity, IEntity
{
    internal List<UIProductionChainLine> _lines = [];
    internal List<UIProductionChainItem> _items = [];

    public IReadOnlyList<UIProductionChainItem> Items => _items;

    /// <summary>Of the recipes that somebody works by the one with the fewest parts. Meals are cooked as needed, and tell no pace.</summary>
    internal UIProductionChainItem Plainest => _items.OrderBy(item => PartsOf(item) == 0).ThenByDescending(static item => item.IsMade)
        .ThenBy(static item => item.type == MaterialType.Food).ThenBy(PartsOf).First();

    int PartsOf(UIProductionChainItem item) => _lines.Count(line => line.endItem == item);

    public void Init() => _items.ForEach(static item => item.Init());

    /// <summary>The ways listen before the boxes say how they are.</summary>
    public void Enter()
    {
        _lines.ForEach(static line => line.Enter());
        _items.ForEach(static item => item.Enter());
        foreach (var (place, item) in _items.OrderBy(static item => item.IsLater).Index()) item._place.SiblingIndex = place;
    }

    public void Exit()
    {
        _lines.ForEach(static line => line.Exit());
        _items.ForEach(static item => item.Exit());
    }
}

/// <summary>
/// A good: who makes it, and on the card's other side how much of it is made and used, and how long the stock lasts where that
/// is more. As long as there is no workshop for it, the way to one.
/// </summary>
public sealed class UIProductionChainItem : MonoEngine
{
    /// <summary>In minutes.</summary>
    const double OfNoConcern = 24 * 60;
    const int MostNames = 2;
    internal const string Blue = "#2C6A91";
    const string Red = "#FF0102";

    SOConstructionTrackingProduction sOProduction = null!;
    SOConstructionTrackingConsumption sOConsumption = null!;
    SOConstruction soConstruction = null!;
    Event<Vector2> evtUpdateTrackingConsumptionTable = null!;
    [Asset("evtBuildDoneConstruction")] Event<int> evtConstructionBuildDone = null!;
    Event<int> evtUpgradeDoneConstruction = null!;
    Event<StatData> evtChangeTemperature = null!;
    internal MaterialType type;
    internal SceneObject objLock = null!, objContent = null!, objInstock = null!;
    internal Image imgBackground = null!, imgFurnace = null!;
    /// <summary>Where it is made, and how that looks before it is built.</summary>
    internal Image _view = null!;
    internal string _site = "";
    internal Image _haze = null!;
    internal UIVillager _worker = null!;
    /// <summary>How he moves at his work.</summary>
    internal string _work = "";
    internal Label _txtWho = null!, _txtMade = null!;
    /// <summary>Where it is made, and on its ground what the work there waits for.</summary>
    internal SceneObject _land = null!, _lacks = null!;
    /// <summary>Hears how tall its card is.</summary>
    internal Action<float> _fit = null!;
    /// <summary>Of the whole card among the others.</summary>
    internal SceneObject _place = null!;
    internal Image[] _icons = [];
    internal Label txtInstock = null!, txtIn = null!, txtOut = null!, txtTime = null!;
    /// <summary>As long as nobody makes it: what has to be done for it.</summary>
    internal Label _txtOpens = null!;
    /// <summary>The other side of the card.</summary>
    internal SceneObject _back = null!;
    /// <summary>Where it goes into other goods, while there is too little of it.</summary>
    internal Label[] _fews = [];
    /// <summary>What each user takes, by what he makes of it.</summary>
    internal Dictionary<MaterialType, Label> texts = [];
    /// <summary>A minute's share of what a whole day brings and takes: that decides whether there is enough.</summary>
    double _inValue, _outValue;
    readonly TickData _tick = new(Segment.Update, 1);

    /// <summary>Told when the good is first made, and when there begins to be too little or again enough of it.</summary>
    public event Action? EvtLock, EvtEnough;

    public MaterialType Type => type;
    /// <summary>Somebody has that work.</summary>
    internal bool IsMade => objContent.Active;
    /// <summary>Something else has to come before its workshop.</summary>
    internal bool IsLater => IsLock == true && Maker is { Barrier: not null };
    bool IsUnderWay => Maker is { Save.IsInBuild: true };
    static string Per => $"<size=24>{GoodsPace.Unit}</size>";
    /// <summary>Who makes it; nobody where it is bought or found.</summary>
    BaseConstruction? Maker => sOProduction.Production.GetValueOrDefault(type)?.FirstOrDefault();

    /// <summary>None before the first look.</summary>
    public bool? IsLock { get; private set; }
    public bool? IsEnough { get; private set; }

    public void Init()
    {
        foreach (var icon in _icons) icon.Sprite = Sprites.Find("Material", type.ToIcon());
    }

    public override void Enter()
    {
        SetLock(Maker is { Save.Lock: true });
        SetValue();
        SetFurnace();
        Hear(evtUpdateTrackingConsumptionTable, OnUpdateTracking);
        Hear(evtChangeTemperature, OnStat);
        if (Maker is null) return;
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnWorkers);
        if (IsLock == true) Hear(evtConstructionBuildDone, OnBuildDone);
        else Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(evtUpgradeDoneConstruction, OnUpgradeDone);
        if (!IsUnderWay) return;
        _tick.Action = ShowWay;
        _tick.Register();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        base.Exit();
    }

    /// <summary>Turns the card over, or leads to where its workshop can be built.</summary>
    public void OnClick()
    {
        if (IsLock == true) Open();
        else _back.Active = true;
    }

    /// <summary>To where somebody can begin to make it.</summary>
    internal void Open() => Way.To(IsLock == true ? Way.Build(Maker!) : Way.Staff(Maker!))();

    internal void GoToMaker()
    {
        if (Maker is { } maker) Way.To(Way.Look(maker))();
    }

    void SetLock(bool value)
    {
        if (IsLock == value) return;
        IsLock = value;
        if (Maker is { } maker) _view.Sprite = value ? ConstructionLayout.Picture(_site) : ConstructionLayout.LookOf(maker);
        EvtLock?.Invoke();
    }

    void ShowPeople()
    {
        WorkerActor[] people = [.. Maker?.Actors.OfType<WorkerActor>() ?? []];
        var isOpen = IsLock == true || Maker is not null && people.Length == 0;
        (objLock.Active, objContent.Active, _worker.Object.Active) = (isOpen, !isOpen, people.Length > 0);
        _haze.Color = Color.White.WithAlpha(IsLater ? 0.76f : ChainLayout.Haze);
        if (isOpen) ShowWay();
        if (people.Length == 0) return;
        _worker.Show(people[0], _work);
        _txtWho.Text = people.Length <= MostNames ? string.Join(", ", people.Select(static one => Faces.NameOf(one.Save)))
            : Localisation.Get("Statistic/AndMore", Faces.NameOf(people[0].Save), people.Length - 1);
    }

    /// <summary>What can be done now has a button. What has to wait is only a note.</summary>
    void ShowWay()
    {
        var waits = IsLater || IsUnderWay;
        _txtOpens.Text = Way();
        objLock.Repaint(IsLock == true && NextWork.CanBegin(Maker!) ? "Green_Small" : "Blue_Small");
        objLock.Get<Image>()!.Color = waits ? Color.Clear : Color.White;
        (_txtOpens.Color, _txtOpens.Outline, _txtOpens.Drop) = waits ? (PanelParts.Soft, 0, 0) : (Color.White, _txtOpens.Size / 10, _txtOpens.Size / 16);

        string Way() => IsLock != true ? Localisation.Get("Statistic/SendOne")
            : IsUnderWay ? Localisation.Get("Mission/ReadyIn", Maker!.Save.Remaining.Show())
            : Maker!.Barrier is { } first ? BuildText.Need(first) : Localisation.Get("Build x", BuildText.Name(Maker.Entity));
    }

    void SetValue()
    {
        ShowPeople();
        if (IsLock == true) return;
        if (Maker is null)
        {
            _inValue = BaseLootData.Most;
            txtInstock.Text = "<sprite=0>";
            txtIn.Text = $"<sprite=0 color=#8B7463>{Per}";
        }
        else
        {
            _inValue = sOProduction.GetProduction(type);
            _txtMade.Text = $"+{GoodsPace.Show(sOProduction.GetProductionAtWork(type))}{GoodsPace.Unit}";
            txtIn.Text = $"<color={Blue}>+{GoodsPace.Show(sOProduction.GetProductionAtWork(type))}</color>{Per}";
        }
        SetOutValue();
        SetInstock();
    }

    void SetOutValue()
    {
        var consumptions = sOConsumption.GetConsumptionsAtWork(type);
        _outValue = sOConsumption.GetConsumption(type);
        txtOut.Object.Active = _outValue > 0;
        SetEnough(IsPlenty);
        txtOut.Text = $"<color={(IsEnough == true ? Blue : Red)}>-{GoodsPace.Show(consumptions.Values.Sum())}</color>{Per}";
        foreach (var (product, text) in texts)
            text.Text = consumptions.FirstOrDefault(user => user.Key.Entity.Type != ConstructionType.Furnace
                && user.Key.Entity.Product?.Type == product).Value is > 0 and var used ? $"-{GoodsPace.Show(used)}<size=20>{GoodsPace.Unit}</size>" : "";
    }

    /// <summary>Of what lasts longer than a day nobody runs short.</summary>
    bool IsPlenty => _inValue >= _outValue || DataManager.Save.MaterialProduct.GetMaterial(type).Value >= (_outValue - _inValue) * OfNoConcern;

    void SetEnough(bool value)
    {
        if (IsEnough == value) return;
        IsEnough = value;
        EvtEnough?.Invoke();
    }

    void SetInstock()
    {
        var isEnough = IsEnough == true;
        (objInstock.Active, txtTime.Object.Active) = (isEnough, !isEnough);
        var stock = DataManager.Save.MaterialProduct.GetMaterial(type).Value;
        if (isEnough)
        {
            if (Maker is not null) txtInstock.Text = stock.Show();
            return;
        }
        var left = TimeLeft(stock, _outValue - _inValue);
        txtTime.Text = left.Show();
        foreach (var few in _fews) few.Text = Localisation.Get("Statistic/PartLasts", type.ToNameText(), GoodsPace.Last(left));
    }

    /// <summary>How long a stock lasts that shrinks by so much a minute.</summary>
    internal static TimeSpan TimeLeft(double stock, double lack)
    {
        var minutes = Math.Min(int.MaxValue, Math.Round(stock / lack));
        var seconds = Math.Min(int.MaxValue, Math.Round((stock - lack * minutes) / lack * 60));
        return TimeSpan.FromSeconds(minutes * 60 + seconds);
    }

    void SetFurnace()
    {
        imgFurnace.Object.Active = sOConsumption.Furnace != null && sOConsumption.Furnace!.Data.GetSupply(1) is [var fuel, ..] && fuel.Type == type;
        imgFurnace.IsGrey = IsLock == true;
    }

    void OnBuildDone(int id)
    {
        if (Maker is not { } maker || id != maker.Save.Id) return;
        StopHearing(evtConstructionBuildDone, OnBuildDone);
        _tick.UnRegister();
        SetLock(maker.Save.Lock);
        SetValue();
        if (IsLock == false) Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    /// <summary>Its workshop may have waited for a larger fire.</summary>
    void OnUpgradeDone(int id)
    {
        if (IsLock == true) ShowPeople();
    }

    void OnMaterialChange(MaterialType changed)
    {
        if (changed != type) return;
        if (IsPlenty != IsEnough) SetOutValue();
        SetInstock();
    }

    void OnWorkers(InviteConstructionData left)
    {
        if (soConstruction.Get(left.IdConstruction) is { Entity.Product.Type: var made } && (made == type || texts.ContainsKey(made))) SetValue();
    }

    /// <summary>Who is cold makes less.</summary>
    void OnStat(StatData stat)
    {
        if (stat.Type == StatType.Profit) SetValue();
    }

    void OnUpdateTracking(Vector2 fuels)
    {
        if ((int)type != (int)fuels.X && (int)type != (int)fuels.Y) return;
        SetValue();
        SetFurnace();
    }
}
