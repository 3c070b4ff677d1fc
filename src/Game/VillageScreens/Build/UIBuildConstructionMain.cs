namespace Brindlemoor.Game;

/// <summary>What a new building costs and takes, and the button that begins it. The live stock counts at the moment of paying.</summary>
public sealed partial class UIBuildConstructionMain : MonoEngine<UIBuildConstruction>
{
    /// <summary>Lessons in which something is built.</summary>
    static readonly int[] Lessons = [Lesson.BuildSawmill, Lesson.BuildCanteen, Lesson.BuildLodge];
    /// <summary>For a price that is there by then nothing else has to be done first.</summary>
    static readonly TimeSpan Soon = TimeSpan.FromMinutes(5);

    SOConstructionProgress manager = null!;
    SOConstructionWarningFurnace _soWarningFurnace = null!;
    SODirectionManager _soDirection = null!;
    Event<int> evtBuildDoneConstruction = null!;
    [Asset("evtNotEnoughMaterialBuild")] Event<int> _evtNotEnoughMaterial = null!;
    internal Label txtName = null!, txtDescription = null!, _txtRequireBuild = null!;
    internal UIMaterialItem _product = null!;
    internal Image _btnBuild = null!, _look = null!;
    internal Sprite? spActive, spInActive;
    internal UIButtonGetMore _buttonGetMore = null!;
    /// <summary>Price and button, and in their place the time that is left.</summary>
    internal SceneObject objRequire = null!, _acts = null!, _btnMoveFurnace = null!;
    internal SceneObject _makes = null!, _people = null!;
    /// <summary>How many move in with a new home.</summary>
    internal Label _txtPeople = null!, _txtColder = null!;
    /// <summary>Stands where no price does.</summary>
    internal SceneObject _free = null!;
    /// <summary>What its goods are made of.</summary>
    internal Label _txtOf = null!;
    /// <summary>Who could work there.</summary>
    internal Label _txtWho = null!;
    internal UIRequireList _price = null!;
    internal UIProgressBuild progress = null!;
    internal UIHighLightFx _highLightFx = null!;
    readonly TickData _tickRequire = new();
    readonly NextBuilder _builder;
    UIBuildConstruction main = null!;
    PriorityAction? _priorityOpenUpgrade;

    public UIBuildConstruction Main => main;
    public UIButtonGetMore ButtonGetMore => _buttonGetMore;
    /// <summary>All goods are there.</summary>
    public bool IsRequireMaterial { get; private set; }

    BaseConstruction Construction => main.Construction;
    IReadOnlyList<MaterialData> Price => Construction.Build!.MaterialRequire;
    bool IsAllowed => UtilityHelper.IsBuild(Construction.Build!.BuildRequire);

    public UIBuildConstructionMain() => _builder = new(Build);

    public override void Init(UIBuildConstruction data)
    {
        main = data;
        foreach (var lesson in Lessons) TutorialManager.Instance.RegisterNext(lesson, 1, Point);
    }

    /// <summary>Of the next one of a kind she has something else to say, as long as she can think of anything.</summary>
    string Opinion(ConstructionType type)
    {
        var another = $"Desc_Construction/{type} {SOConstruction.Instance!.Get(type).Count(static built => !built.Save.Lock) + 1}";
        return Localisation.Get(Localisation.Has(another) ? another : $"Desc_Construction/{type}");
    }

    public override void Enter()
    {
        var type = Construction.Entity.Type;
        txtName.Text = BuildText.Name(Construction.Entity);
        _look.Sprite = ConstructionLayout.LookOf(Construction, 0);
        txtDescription.Text = Opinion(type);
        if (Construction.Data.GetProduct(1) is { } product)
        {
            _product.Set(product);
            var amount = GoodsPace.Round(GoodsPace.AtFullWork(Construction, product.Value * GoodsPace.Rounds(Construction)));
            _product.SetValue(amount);
            var said = GoodsPace.Say(Construction, product.Type.ToNameText(amount));
            _product.txtName!.Text = type != ConstructionType.Canteen ? Localisation.Get("Build/FullWork", said) : said;
            var parts = Construction.Data.GetSupply(1);
            _txtOf.Object.Active = parts.Count > 0;
            _txtOf.Text = Localisation.Get("Build/Of", string.Join(", ", parts.Select(static part => $"<sprite name=Material/{part.Type.ToIcon()}> {part.Type.ToNameText()}")));
        }
        _highLightFx.Clear();
        SetVisualBuild();
        Hear(evtBuildDoneConstruction, OnBuildDoneConstruction);
    }

    public override void Exit()
    {
        base.Exit();
        Clear();
        progress.Object.Active = false;
        _highLightFx.Clear();
    }

    public void Close() => main.HideAnimated();

    public void HighLight() => _highLightFx.HighLight();

    /// <summary>The player wants it.</summary>
    public void Build()
    {
        if (Construction.Save is not { Lock: true, IsBuilding: false }) return;
        if (Array.Exists(Lessons, static lesson => DataManager.Save.Tutorial.IsAt(lesson, 2))) TutorialManager.TopUp([.. Price]);
        IsRequireMaterial = _price.Check();
        if (!IsAllowed) GameScene.Instance?.View<UIToast>()?.Show(_txtRequireBuild.Text, ToastType.Normal);
        else if (manager.IsMaxProgress) _builder.Call(IsRequireMaterial);
        else if (!IsRequireMaterial) _price.TellMissing();
        else if (_soWarningFurnace.IsWarning(Price)) AskAboutFurnace();
        else BuildSuccess(Construction);
    }

    /// <summary>Leads to the building that has to come first.</summary>
    public void OnClickBuildFalse()
    {
        var way = _soDirection.Go(new RequireData(RequireType.UpgradeTier, Construction.Build!.BuildRequire));
        main.Hide();
        way.Success?.Invoke();
    }

    void SetVisualBuild()
    {
        Clear();
        var isBuilding = Construction.Save.IsInBuild;
        _btnMoveFurnace.Active = !isBuilding && !IsAllowed && DataManager.Live.Local.Mode != GameMode.Universe;
        _txtRequireBuild.Object.Active = false;
        if (!IsAllowed) _txtRequireBuild.Text = BuildText.Need(Construction.Build!.BuildRequire!);
        (objRequire.Active, _acts.Active, progress.Object.Active) = (!isBuilding, !isBuilding, isBuilding);
        _makes.Active = !isBuilding && Construction.Entity.Product is not null;
        _people.Active = !isBuilding && Construction.Entity.Type == ConstructionType.Generator;
        IsRequireMaterial = Price.IsEnough();
        _txtWho.Text = isBuilding || DataManager.Save.Map.Id == 0 ? "" : TellFirst();
        _txtWho.Object.Active = _txtWho.Text != "";
        _txtPeople.Text = $"+{Construction.Entity.Build.StartSlot}";
        _txtColder.Text = Localisation.Get("Build/Colder", Warmth.ShowMore(Construction.Entity.Build.StartSlot * SOTemperatureWorker.OfOne));
        _buttonGetMore.Hide();
        ShowMainAct();
        if (isBuilding) progress.Set(Construction);
        else SetRequire();
    }

    /// <summary>Whoever would wait long for the price knows what shortens that before he looks for it.</summary>
    string TellFirst()
    {
        var missing = !IsRequireMaterial && IsAllowed && GetMore.FirstMissing(Price) is { } good ? Price.First(price => price.Type == good) : null;
        if (missing?.ToLootData() is { } lack && !(GetMore.Wait([lack]) < Soon) && Solutions.ToMachine(lack) is { } quicker)
            return Localisation.Get("Build/First", quicker.Text, missing.Type.ToNameText());
        return _makes.Active ? TellWho() : "";
    }

    /// <summary>Nobody should build a workshop and then wonder why it stands empty.</summary>
    string TellWho() => Assets.Get<SOWorker>().GetFree() is { } free ? Localisation.Get("Build/FreeHand", Faces.NameOf(free.Save))
        // Who it will be is said when it stands: until then others may be missed less.
        : Localisation.Get(NextJob.Spare(Construction) is null ? "Build/NoHand" : "Build/Spare");

    void SetRequire()
    {
        _free.Active = Price.Count == 0;
        _price.Room = Whole - (_makes.Active || _people.Active ? Gains + UIRequireList.Gap : 0) - (_free.Active ? FreeWidth + UIRequireList.Gap : 0);
        _price.Set(Price, Construction.Entity.Build.Time);
        _tickRequire.Action = TickRequire;
        _tickRequire.Register();
    }

    void TickRequire()
    {
        var wasMissing = !IsRequireMaterial;
        IsRequireMaterial = _price.Check();
        // The line keeps its place, so that nothing moves under a finger.
        if (wasMissing && IsRequireMaterial && _txtWho.Object.Active) _txtWho.Text = TellFirst();
        var waits = IsAllowed && manager.IsMaxProgress;
        _txtRequireBuild.Object.Active = !IsAllowed || waits;
        if (waits) _txtRequireBuild.Text = _builder.Text;
        var look = IsRequireMaterial && IsAllowed && !manager.IsMaxProgress ? spActive : spInActive;
        if (_btnBuild.Sprite != look) _btnBuild.Sprite = look;
        if (!IsRequireMaterial)
        {
            _evtNotEnoughMaterial.Raise(Construction.Save.Id);
            if (!_buttonGetMore.Object.Active && (IsAllowed || DataManager.Live.Local.Mode != GameMode.Universe)) _buttonGetMore.Show(Price);
        }
        else if (DataManager.Save.Tutorial.CurTut != Lesson.GetMore) _buttonGetMore.Hide();
        ShowMainAct();
        _builder.Look(!manager.IsMaxProgress);
    }

    /// <summary>Of two buttons one would be dead.</summary>
    void ShowMainAct() => _btnBuild.Object.Active = !_btnMoveFurnace.Active && (IsRequireMaterial || !_buttonGetMore.Object.Active);

    /// <summary>When the player agrees, this popup may long be closed or show another plot.</summary>
    void AskAboutFurnace()
    {
        var construction = Construction;
        GameScene.Instance?.Show<UIWarningFurnace>(() => BuildSuccess(construction));
    }

    void BuildSuccess(BaseConstruction construction)
    {
        if (construction.Save is not { Lock: true, IsBuilding: false } || !construction.Build!.MaterialRequire.IsEnough()) return;
        if (main.IsShow && construction == Construction) _price.CarryTo(construction);
        Begin(construction);
        foreach (var lesson in Lessons) TutorialManager.Instance.Next(lesson, 2);
        if (!main.IsShow || construction != Construction) return;
        if (DataManager.Save.Tutorial is { CurTut: > 0 } or { CurStep: > 0 }) main.Hide();
        else SetVisualBuild();
    }

    /// <summary>Takes the price, which must be there.</summary>
    internal static void Begin(BaseConstruction plot)
    {
        foreach (var material in plot.Build!.MaterialRequire) material.Consume(Location.BuildConstruction, $"{DataManager.Live.Local.Location}{plot.Save.Tier}");
        // Before it begins: the plot's look changes with both.
        if (plot.Review is { } review) review.Show(false);
        plot.Build.Build();
    }

    void OnBuildDoneConstruction(int id)
    {
        if (id != Construction.Save.Id) return;
        var construction = Construction;
        main.Hide();
        if (GameScene.Instance is not { } scene) return;
        scene.RemoveAction(_priorityOpenUpgrade);
        _priorityOpenUpgrade = null;
        if (scene.CountPopup < 1) OpenUpgrade(construction);
        else _priorityOpenUpgrade = scene.AddAction(() => OpenUpgrade(construction), isDoneContinue: true);
    }

    /// <summary>A new building shows at once what can be done there.</summary>
    static void OpenUpgrade(BaseConstruction construction)
    {
        construction.UpgradeTier!.Show();
        GameScene.Instance?.View<UIUpgradeConstruction>()?.GetEngine<UIUpgradeConstructionMain>()?.ShowMotion();
    }

    void Clear()
    {
        _tickRequire.UnRegister();
        _builder.Forget();
        _price.Clear();
    }

    void Point() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(_btnBuild.Object, 0, -1).ShowHand(_btnBuild.Object, new(0, -30, 0));
}
