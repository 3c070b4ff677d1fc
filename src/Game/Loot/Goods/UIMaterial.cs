namespace Brindlemoor.Game;

/// <summary>How much there is of one good, always up to date.</summary>
public class UIMaterial : MonoEntity
{
    internal Label txtValue = null!;
    internal Label? txtName;
    internal Image imgValue = null!;
    internal MaterialType type = MaterialType.Gem;
    /// <summary>The view that a tap opens, if any.</summary>
    internal string _view = "";

    public MaterialType Type { get => type; set => type = value; }
    public MaterialCollectSave Save => DataManager.Save.MaterialCollect(type);
    public Label TxtValue => txtValue;

    public void Set(MaterialType value)
    {
        type = value;
        Set();
    }

    public virtual void Set()
    {
        txtValue.Text = Say();
        SetIcon();
    }

    /// <summary>Nobody has a part of a coat.</summary>
    protected virtual string Say() => UtilityHelper.Show(new MaterialData { Type = type, Value = Math.Floor(Save.GetMaterial(type).Value) }, txtValue.Color);

    protected virtual bool Counts(MaterialType good) => good == type;

    public void SetIcon()
    {
        imgValue.Sprite = Sprites.Find("Material", type.ToIcon());
        SetName();
    }

    protected virtual void SetName()
    {
        if (txtName is { } name) name.Text = type.ToNameText();
    }

    public virtual void OnClick()
    {
        if (_view.Length > 0) GameScene.Open(_view);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Set();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    void OnMaterialChange(MaterialType which)
    {
        if (Counts(which)) Set();
    }
}

/// <summary>Hot meals, and how many people there are to eat them.</summary>
public sealed class UIMaterialFood : UIMaterial
{
    Event _evtRegisterSpawnWorker = null!, evtTimeChange = null!;
    int? _fed;
    /// <summary>The number says itself what it counts.</summary>
    internal bool _isNamed;

    /// <summary>The same as are counted beside it: whoever is still on his way doesn't eat here yet.</summary>
    static int People => DataManager.Save.Worker.Old.Count;

    /// <summary>
    /// How many have eaten, from the beginning of a meal until the next morning: meanwhile the pot empties, and that is no want.
    /// Whoever moves in by night isn't hungry yet; none once somebody is.
    /// </summary>
    static int? Fed
    {
        get
        {
            if (DataManager.Save is not { TimeModel.Model.State: (StateType.Eat or StateType.Sleep) and var state, Worker.Alive: { Count: > 0 } people, Canteen.Eated: var eaten })
                return null;
            var (fed, isAnybodyHungry) = (0, false);
            foreach (var one in people)
                if (eaten.Contains(one.Id)) fed++;
                else isAnybodyHungry |= state == StateType.Eat || one.GetStat(StatType.Hungry) <= DataManager.Base.Stat.Entities[StatType.Hungry].Emoji;
            return !isAnybodyHungry ? People : state == StateType.Eat ? fed : null;
        }
    }

    /// <summary>There isn't a meal for everybody, cooked or still to be.</summary>
    internal static bool IsTooLittle(MaterialType food, double cooked) => Math.Floor(cooked) + CanCook(DataManager.Base.Material.Get(food).Source) < People;

    static double CanCook(List<MaterialData> ingredients)
    {
        var meals = ingredients.Count > 0 ? double.MaxValue : 0;
        foreach (var part in ingredients) meals = Math.Min(meals, part.Save.Value / part.Value);
        return Math.Floor(meals);
    }

    protected override string Say()
    {
        var meals = $"{(_fed is { } fed ? $"{fed}" : base.Say())}/{People}";
        return _isNamed ? Localisation.Get(_fed is null ? "Food/Meals" : "Food/Fed", meals) : meals;
    }

    protected override void SetName()
    {
        base.SetName();
        if (_fed is not null && txtName is { } name) name.Text = Localisation.Get("Food/Eaten");
    }

    void OnTimeChange()
    {
        if (Fed is var fed && fed == _fed) return;
        _fed = fed;
        Set();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtRegisterSpawnWorker, Set);
        Hear(EventID.WorkerSpawn, Set);
        Hear(evtTimeChange, OnTimeChange);
    }
}

/// <summary>Gems, and from the second village on the way to more of them.</summary>
public sealed class UIFixGem : UIMaterial
{
    /// <summary>Over these the market would be in the way.</summary>
    static readonly string[] CancelClick =
    [
        "UIChestDetail", "UIOpenChest", "UILoot", "UIInfoTimeMachine", "UIGetResource", "UIInfoRemoveAd", "UIRemoveAdBuySuccess", "UIBuyVip",
        "UIVipBuySuccess", "UIBuyGemMonthSuccess", "UIInfoShopPuzzleBoxAds", "UIInfoShopPuzzleBoxLoot",
    ];

    internal SceneObject objPlus = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        objPlus.Active = ShopQuestions.IsOpen;
    }

    public override void OnClick()
    {
        if (!objPlus.Active)
        {
            if (DeviceManager.IsBlackList) StockUp();
            return;
        }
        var top = GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final;
        if (top == null || !CancelClick.Contains(top.GetType().Name)) UIMarket.OpenGems();
    }

    /// <summary>A tester needn't wait for the woodcutters.</summary>
    void StockUp()
    {
        const double least = 10000;
        var more = Math.Max(Save.GetMaterial(type).Value, least);
        foreach (var wood in (MaterialType[])[MaterialType.Wood, MaterialType.Firewood]) DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = wood, Value = more });
    }
}
