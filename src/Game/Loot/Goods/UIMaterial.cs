namespace Brindlemoor.Game;

/// <summary>How much there is of one good, always up to date.</summary>
public class UIMaterial : MonoEntity
{
    protected const string Alarm = "#FF8575";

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
    protected virtual string Say() => UtilityHelper.ShowStock(new MaterialData { Type = type, Value = Math.Floor(Amount) }, txtValue.Color);

    protected virtual double Amount => Save.GetMaterial(type).Value;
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

/// <summary>
/// Hot meals for the next mealtime, and the people they are for; from then until morning those that were eaten count too. What can still be
/// cooked fills nobody: it counts only for the warning that there is too little for all.
/// </summary>
public sealed class UIMaterialFood : UIMaterial
{
    Event _evtRegisterSpawnWorker = null!, _evtTimeChange = null!;
    /// <summary>The number says itself what it counts.</summary>
    internal bool _isNamed;

    static int People => DataManager.Save.Worker.Dictionary.Count;
    /// <summary>It is time to eat, or to sleep after it: an empty pot is no famine then.</summary>
    static bool IsServed => DataManager.Save.TimeModel.Model is { State: StateType.Eat or StateType.Sleep };
    /// <summary>Whoever is still on his way eats tomorrow.</summary>
    static int Unfed => DataManager.Save.Worker.Alive.Count - Fed;
    /// <summary>Who has his bowl needs no other.</summary>
    static int Fed => DataManager.Save.Canteen.Ordered.Count;
    /// <summary>When the kitchen opens again. None while it is open.</summary>
    static TimeModel? NextWork
    {
        get
        {
            if (DataManager.Save.TimeModel.Model is not { State: not StateType.Work } now) return null;
            var work = Assets.Get<SOTimeModel>().Model.Where(static part => part.State == StateType.Work).ToArray();
            return work.FirstOrDefault(part => part.TotalMinutes > now.TotalMinutes) ?? work.FirstOrDefault();
        }
    }
    /// <summary>The meal that people eat next, or until the next work begins the one that they have eaten, is the last of its day.</summary>
    static bool IsSupper => DataManager.Save.TimeModel.Model is not { State: not StateType.Sleep } now || Assets.Get<SOTimeModel>().Model.Count(part => part.State == StateType.Eat && part.TotalMinutes > now.TotalMinutes) is var later && later + (now.State == StateType.Eat ? 1 : 0) < 2;
    /// <summary>Who has eaten goes on before the others are done.</summary>
    static bool IsCooking => SOConstruction.Instance?.GetOnly(ConstructionType.Canteen) is { } kitchen && kitchen.Actors.Any(static cook => cook.State.Type == StateType.Work);
    /// <summary>When somebody cooks again, if nobody does now.</summary>
    internal static string? Pause => !IsCooking && NextWork is { } work ? Localisation.Get("Food/CookAt", work) : null;
    /// <summary>Who has eaten needs nothing before the kitchen opens again.</summary>
    bool IsShort => Meals(type, Amount) < (IsServed ? Unfed : People);
    List<MaterialData> Ingredients => DataManager.Base.Material.Get(type).Source;

    /// <summary>There isn't a meal for everybody, cooked or still to be.</summary>
    internal static bool IsTooLittle(MaterialType food, double cooked) => Meals(food, cooked) < People;

    static double Meals(MaterialType food, double cooked) => Math.Floor(cooked) + CanCook(DataManager.Base.Material.Get(food).Source);

    static double CanCook(List<MaterialData> ingredients)
    {
        var meals = ingredients.Count > 0 ? double.MaxValue : 0;
        foreach (var part in ingredients) meals = Math.Min(meals, part.Save.Value / part.Value);
        return Math.Floor(meals);
    }

    /// <summary>Asked at every change of every good.</summary>
    protected override bool Counts(MaterialType good)
    {
        if (base.Counts(good)) return true;
        foreach (var part in Ingredients)
            if (part.Type == good) return true;
        return false;
    }

    /// <summary>How many have a meal, or had it.</summary>
    internal static string Count(double cooked) => $"{Math.Min(Math.Floor(cooked) + (IsServed ? Fed : 0), People):0}/{People}";

    /// <summary>For how many there is a meal: what is left over lies with the other goods.</summary>
    protected override string Say()
    {
        var meals = Count(Amount);
        if (_isNamed) meals = Localisation.Get("Food/Meals", meals);
        return IsShort ? $"<color={Alarm}>{meals}</color>" : meals;
    }

    /// <summary>Red always says what for.</summary>
    protected override void SetName()
    {
        base.SetName();
        if (txtName is not { } name) return;
        if (!IsShort) name.Text = Localisation.Get(IsSupper ? "Food/Supper" : "Food/Lunch");
        else if (Ingredients.Find(static part => !part.IsEnough()) is { } missing) name.Text = Localisation.Get("Bubble/Missing", missing.Type.ToNameText());
    }

    /// <summary>An empty store leads to what fills it.</summary>
    public override void OnClick()
    {
        if (IsShort) GameScene.Instance?.Show("UIVillagerSurvivorStatus", StatType.Hungry);
        else base.OnClick();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtRegisterSpawnWorker, Set);
        Hear(_evtTimeChange, Set);
        Hear(EventID.WorkerDead, Set);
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
        var top = GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final;
        if (!objPlus.Active) UIToast.Say("Shop/Later");
        else if (top == null || !CancelClick.Contains(top.GetType().Name)) UIMarket.OpenGems();
    }
}
