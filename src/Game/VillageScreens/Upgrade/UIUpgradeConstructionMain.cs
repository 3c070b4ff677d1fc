namespace Brindlemoor.Game;

/// <summary>The body of the upgrade screen: what the building makes, a row for each machine, who works there, and the way to the next tier.</summary>
public sealed partial class UIUpgradeConstructionMain : MonoEngine<UIUpgradeConstruction>
{
    /// <summary>Lessons that end with a look at the village: the first one at once, these a moment later, the last ones without taking anything away.</summary>
    static readonly int[] ClosingSoon = [
        Lesson.FirstWorkers, Lesson.FirstHunter, Lesson.HayMakers, Lesson.FirstWheat, Lesson.FirstBones, Lesson.FirstPotatoes,
        Lesson.GemLevels, Lesson.FirstStall, Lesson.PlantThem, Lesson.OldHexwoodField, Lesson.OldHexwoodMarket,
        Lesson.FirstFlowers,
    ];
    static readonly int[] ClosingFreely = [Lesson.HotterFire, Lesson.FirstBuyer];
    const float ClosingSeconds = 0.25f, LookSeconds = 0.05f;
    const float SlideSeconds = 0.5f, SlideWay = 3000;

    SOConstruction manager = null!;
    Event<int> evtUpgradeDoneConstruction = null!, evtStartTutorial = null!;
    Event _evtShowUIUpgradeConstruction = null!;
    internal Label txtName = null!, txtLevel = null!;
    internal UIChooseConstruction choose = null!;
    internal UIPickWorkerUpgrade pick = null!;
    internal UIOTWorker ot = null!;
    internal CareLine _care = null!;
    internal UIUpgradeHeroInMain _hero = null!;
    /// <summary>Where the block about the next tier goes.</summary>
    internal SceneObject rectBot = null!;
    internal SceneObject container = null!;
    /// <summary>What it makes, and who works there.</summary>
    internal SceneObject _now = null!;
    internal WorkStage? _stage;
    /// <summary>Where the machines stand, or the furnace's fires, which lie side by side.</summary>
    internal SceneObject _machines = null!;
    /// <summary>The way to that block, which the block replaces, and what it says of the furnace.</summary>
    internal SceneObject? _way;
    internal UIUpgradeTierFurnaceReward? _next;
    internal SceneObject _best = null!;
    /// <summary>The line behind which lies what could be raised besides.</summary>
    internal SceneObject _more = null!;
    internal Label _txtMore = null!;
    /// <summary>Whoever has asked for everything once sees it in each building of the village.</summary>
    bool _showsAll;
    bool _isFolded, _hasWay;
    /// <summary>The frame in which it was opened: nobody has seen it then.</summary>
    long _openedAt;
    internal RectTransform _bodyUpgrade = null!;
    readonly List<UIUpgradeItem> _items = [];
    readonly InvokeKey _closing = new(), _renewal = new();
    UIUpgradeConstruction _main = null!;
    UIUpgradePanel? _panel;
    UIUpgradeTier? _tier;
    /// <summary>What stands above the building.</summary>
    UIConstruction? _open;

    public BaseConstruction Construction => _main.Construction;
    public UIPickWorkerUpgrade Pick => pick;
    public UIUpgradePanel? Panel => _panel;
    public UIUpgradeTier? Tier => _tier;
    /// <summary>The machines' rows, in the order of the machines.</summary>
    public IReadOnlyList<UIUpgradeItem> Items => _items;

    SourceConstructionEntity Source => DataManager.Base.Construction.Get(Construction.Entity.Source);

    public override void Init(UIUpgradeConstruction data)
    {
        _main = data;
        var lessons = TutorialManager.Instance;
        lessons.RegisterComplete(Lesson.FirstFire, CloseAtOnce);
        foreach (var id in ClosingSoon) lessons.RegisterComplete(id, CloseSoon);
        foreach (var id in ClosingFreely) lessons.RegisterComplete(id, _main.Hide);
    }

    public override void Enter()
    {
        _openedAt = Time.Frame;
        _isFolded = !_showsAll && _next == null && DataManager.Save.Tutorial is { CurTut: 0 } had && had.Has(Lesson.GetMore);
        choose.Set(Construction.Save.Id);
        (_open = Construction.Ui)?.Point(true);
        ShowTitle();
        _hero.Set(Construction);
        // By night the first question is who works on, if anybody does.
        pick.Fold(!_showsAll && DataManager.Save.Tutorial.CurTut != Lesson.FirstOvertime
            && !(HasNights && Construction.Actors.Count > 0 && DataManager.Save.TimeModel.Model!.State == StateType.Sleep));
        if (_stage != null) _stage!.Show(Construction);
        ShowWorkers();
        _care.Show(Construction);
        SetPanel();
        SetItem();
        Hear(evtUpgradeDoneConstruction, OnUpgradeDoneConstruction);
        // Behind whoever talks only its tip would look out.
        Hear(evtStartTutorial, _ =>
        {
            if (_open != null) _open.Point(false);
            Fold();
            LightOne();
        });
        Hear(EventID.WorkerInvite, LightOne);
        Hear(EventID.WorkerUnInvite, LightOne);
        ClearTier();
        ShowWay(true);
        // At the furnace the fire comes first, unless its sign has promised the next tier, and elsewhere what can be had.
        if (Construction.Save.IsInUpgrade) UpgradeTier(false);
        else if ((_next == null || Construction.Ui is { IsAskedForTier: true }) && Construction.Save.IsRequireLevel()
            && (Construction.UpgradeTier!.IsPossible || Construction.Entity.Machine.Count > 0 && Best() is null)) UpgradeTier(Construction.UpgradeTier.IsPossible);
        // What lies open at first isn't put away under the player's finger.
        _isFolded = Fold();
        _evtShowUIUpgradeConstruction.Raise();
    }

    public override void Exit()
    {
        base.Exit();
        if (_open != null) _open.Point(false);
        if (pick.Object.Active) pick.Exit();
        _care.Hide();
        _renewal.UnRegister();
        // It may still slide in, and is used again.
        Tweens.Kill(_bodyUpgrade.Object, complete: true);
        Clear();
        ClearTier();
    }

    /// <summary>The building has just been finished, and its screen slides in.</summary>
    public void ShowMotion()
    {
        var rest = _bodyUpgrade.AnchoredPosition.Y;
        _bodyUpgrade.AnchoredPosition -= new Vector2(0, SlideWay);
        _bodyUpgrade.TweenAnchoredY(rest, SlideSeconds).SetEase(Ease.OutCubic);
    }

    /// <summary>Shows what the next tier takes. The last one may have been built while the player looked elsewhere.</summary>
    public void UpgradeTier(bool isHighLight)
    {
        if (Construction.UpgradeTier?.Entity is null) return;
        if (_tier == null)
        {
            var name = Source.UpgradeTier;
            if (Templates.Find("UI/UpgradeTier/" + name) is not { } template) return;
            rectBot.Active = true;
            ShowWay(false);
            _tier = Pool.Shared.Spawn(template, rectBot).Get<UIUpgradeTier>()!;
            _tier.Set(Construction, ClearTier);
            MakeRoom();
            Enlarge(null);
        }
        if (isHighLight) _tier.HighLight();
    }

    public void Close() => _main.HideAnimated();

    public void ClearTier()
    {
        if (_tier == null) return;
        // Hiding it calls back here.
        var shown = _tier;
        _tier = null;
        shown.Hide();
        rectBot.Active = false;
        MakeRoom();
        ShowWay(true);
        Enlarge(Best());
    }

    /// <summary>Whoever taps the line of a machine sees all that there is to say of it.</summary>
    internal void Choose(UIUpgradeItem machine)
    {
        if (!Construction.Save.IsInUpgrade) ClearTier();
        Enlarge(machine);
    }

    /// <summary>One thing at a time is large: the next tier or a machine.</summary>
    void Enlarge(UIUpgradeItem? machine)
    {
        foreach (var item in _items)
            if (item is UIUpgradeItemAutumn row) row.Enlarge(row == machine);
        PutFirst(machine);
        Fold();
    }

    /// <summary>
    /// Its button and the way to the next tier are at the same place for each building. Once the sheet has been seen nothing on it changes places: a tap would
    /// buy something else.
    /// </summary>
    void PutFirst(UIUpgradeItem? machine)
    {
        if (_next != null || _way is not { } way || Time.Frame != _openedAt) return;
        way.SiblingIndex = 0;
        if (machine != null) machine.Object.SiblingIndex = 0;
    }

    /// <summary>At first sight one thing to buy is enough; the others lie behind a tap as soon as nobody has to be led to them. Tells whether anything does.</summary>
    bool Fold()
    {
        var rows = _items.OfType<UIUpgradeItemAutumn>().ToArray();
        var large = Array.Find(rows, static row => row.IsLarge);
        var others = rows.Where(row => !row.IsLarge && !row.IsAsked && (large == null || !row.Outdoes(large))).ToArray();
        // What is finished or waits for the next tier is nothing to look for.
        var count = others.Count(static row => row.IsPriced);
        var isFolded = (_isFolded || UIPickWorkerUpgrade.IsFirstLook) && others.Length > 0 && (_tier != null || large != null);
        foreach (var row in rows) row.PutAway(isFolded && others.Contains(row));
        // What the building will look like is always worth a look.
        if (_way is { } way) way.Active = _hasWay && !UIPickWorkerUpgrade.IsFirstLook;
        _best.Active = _items.Count > 0 && Construction.Save.Tier >= Construction.Entity.Tier.Count && _items.TrueForAll(static item => item is UIUpgradeItemNormalBase { IsMax: true });
        // Of a home with nothing to raise but itself the next tier says all, and what is at its best has said so.
        if (_next == null) _machines.Active = !_best.Active && (_hasWay || DataManager.Save.Tutorial.CurTut != 0 || _items is not [UIUpgradeItemNormalBase { IsRequireTier: true }]);
        _more.Active = isFolded && count > 0 && !UIPickWorkerUpgrade.IsFirstLook;
        _txtMore.Text = Localisation.Get("Machine/Others", count);
        return isFolded;
    }

    /// <summary>Something that lies there is to be pointed at, or is all that is left to buy.</summary>
    internal void Unfold()
    {
        _isFolded = false;
        Fold();
    }

    void ShowAll()
    {
        _showsAll = true;
        if (pick.Object.Active) pick.Open();
        Unfold();
    }

    /// <summary>The first machine that can be raised, also while its price is missing: who comes back finds each where it was, and doesn't buy another by mistake.</summary>
    UIUpgradeItemNormalBase? Best() => _items.OfType<UIUpgradeItemNormalBase>().FirstOrDefault(static item => item.IsPriced);

    /// <summary>Somebody is to be sent here.</summary>
    public void HighLightAssign()
    {
        if (pick.Object.Active) pick.HighLight();
    }

    /// <summary>Somebody is to lead the building, or could do it better.</summary>
    public void HighLightHero() => _hero.HighLight();

    /// <summary>Takes the player back to the village after a lesson; until then he can touch nothing.</summary>
    public void CompleteTutorial(float delay)
    {
        GestureManager.Instance.Enable(false);
        if (delay > 0 && Manager.UI is { LockType: LockType.None } overlay) overlay.ShowLock(LockType.Transparent);
        _closing.Register(_main.Hide, delay);
    }

    /// <summary>
    /// The next tier is offered, and everything else can wait, unless a lesson speaks of it. Once it is begun all stays as it is: a switch
    /// would come to lie where another button has been.
    /// </summary>
    bool IsTierFirst => _tier != null && !Construction.Save.IsInUpgrade && DataManager.Save.Tutorial.CurTut == 0;

    /// <summary>
    /// Of all that can be paid one button stands out: what a task asks for, else the next tier, else the first machine. Where nobody works, a worker comes first.
    /// </summary>
    internal void LightOne()
    {
        var isEmpty = pick.Object.Active && !UIPickWorkerUpgrade.IsLater && Construction.Actors.Count == 0 && Construction.FindAvailable() >= 0;
        pick.Get<Image>()!.Color = isEmpty ? Color.White : Color.Clear;
        var isTier = Construction.Save is { IsInUpgrade: false } save && save.IsRequireLevel() && save.IsLimitTier() && Construction.UpgradeTier?.IsOffered == true;
        // Nobody is advised to buy it with the villagers' food.
        var machines = _items.OfType<UIUpgradeItemNormalBase>().Where(static machine => machine is { IsEnough: true, IsNeeded: false }).ToArray();
        var first = isEmpty || isTier && _tier != null ? null
            : Array.Find(machines, static machine => machine.IsAsked) ?? Array.Find(machines, static machine => machine.PaysForTask)
            ?? (isTier ? null : Array.Find(machines, static machine => machine.LeadsOn));
        foreach (var item in _items)
            if (item is UIUpgradeItemNormalBase machine) machine.Light(machine == first);
    }

    void MakeRoom()
    {
        if (_next != null) ShowFires(!IsTierFirst);
    }

    void ShowFires(bool isShown)
    {
        // One without the other would move the switches to where another button has been.
        _now.Active = isShown;
        if (_machines.Active == isShown) return;
        _machines.Active = isShown;
        if (!isShown || _panel == null) return;
        // What was put away has stopped listening.
        SetPanel();
        SetItem();
    }

    /// <summary>What has no machines has no way either, nor what has arrived. Who lights his first fire needn't read of a larger furnace.</summary>
    void ShowWay(bool isShown)
    {
        if (_way is not { } way) return;
        _hasWay = isShown && (_next != null ? TutorialManager.Instance.Save.Has(Lesson.FirstFire) : Construction.Entity.Machine.Count > 0) && Construction.Save.Tier < Construction.Entity.Tier.Count;
        Fold();
        if (_next != null && way.Active) _next.Set(Construction);
    }

    void CloseAtOnce() => CompleteTutorial(0);
    void CloseSoon() => CompleteTutorial(ClosingSeconds);

    void ShowTitle()
    {
        txtName.Text = BuildText.Name(Construction.Entity);
        var (tier, tiers) = (Construction.Save.Tier, Construction.Entity.Tier.Count);
        txtLevel.Object.Active = tiers > 0;
        txtLevel.Text = Localisation.Get(tier < tiers ? "Tier/Name" : _next != null ? "Tier/Built" : "Tier/Top", tier + 1);
    }

    bool HasNights => TutorialManager.Instance.Save.Has(Lesson.NightShift) && manager.Ot.Contains(Construction);

    /// <summary>Who works here, and whether also at night; not every building has such a choice.</summary>
    void ShowWorkers()
    {
        (pick.Object.Active, ot.Object.Active) = (manager.Pick.Contains(Construction), HasNights);
        if (pick.Object.Active) pick.Init(Construction);
        if (ot.Object.Active) ot.SetConstruction(Construction);
        TutorialManager.Instance.Next(Lesson.FirstOvertime, 1);
    }

    void SetPanel()
    {
        if (_panel != null) Pool.Shared.Despawn(_panel.Object);
        _panel = Spawn<UIUpgradePanel>("UI/UpgradePanel/" + Source.UpgradePanel, container);
        if (_panel is UIUpgradePanelNormal { } figures) figures._isHalf = pick.Object.Active;
        if (_panel != null) _panel.Set(Construction);
    }

    void SetItem()
    {
        PutItemsAway();
        if (Construction.Entity.Type == ConstructionType.Furnace) SetFire();
        else SetMachines();
    }

    /// <summary>The last one first: each comes back to where it was, and a lesson's hand still points at the same.</summary>
    void PutItemsAway()
    {
        for (var i = _items.Count - 1; i >= 0; i--) Pool.Shared.Despawn(_items[i].Object);
        _items.Clear();
    }

    /// <summary>Before the first cold evening nobody wants the hot one.</summary>
    void SetFire()
    {
        FurnaceType[] fires = TutorialManager.Instance.Save.Has(Lesson.ColdEvening) ? [FurnaceType.Normal, FurnaceType.Boost] : [FurnaceType.Normal];
        foreach (var fire in fires)
        {
            if (AddItem<UIUpgradeItemFurnace>("Furnace") is not { } row) return;
            row.Set(fire, isAlone: fires.Length == 1);
            row.SetUI();
        }
    }

    /// <summary>Of several machines the first has the common row.</summary>
    void SetMachines()
    {
        _machines.Active = true;
        var count = Construction.Entity.Machine.Count;
        for (var i = 0; i < count; i++)
        {
            if (AddItem<UIUpgradeItemNormalBase>(i == 0 && count > 1 ? "Normal" : Source.UpgradeItem) is not { } row) continue;
            row._main = this;
            row.SetIndex(i);
            row.SetUI();
        }
        Enlarge(Best());
    }

    T? AddItem<T>(string name) where T : UIUpgradeItem
    {
        if (Spawn<T>("UI/UpgradeItem/" + name, _machines) is not { } row) return null;
        _items.Add(row);
        row.Set(Construction);
        return row;
    }

    /// <summary>Not every building has everything: some are raised by their level alone.</summary>
    static T? Spawn<T>(string path, SceneObject place) where T : class =>
        Templates.Has(path) && Templates.Find(path) is { } template && template.Has<T>() ? Pool.Shared.Spawn(template, place).Get<T>() : null;

    void Clear()
    {
        if (_panel != null) Pool.Shared.Despawn(_panel.Object);
        _panel = null;
        PutItemsAway();
    }

    void OnUpgradeDoneConstruction(int id)
    {
        if (id == Construction.Save.Id) Renew(Time.RealNow < Taps.Shared.TouchedAt + UIButtonNextMission.Glance);
    }

    /// <summary>All buttons change their places: not under a finger that holds one, and who has just let go would buy something else with his next tap.</summary>
    void Renew(bool isTouched)
    {
        if (Input.Fingers.Count > 0)
        {
            _renewal.Register(() => Renew(true), LookSeconds);
            return;
        }
        if (isTouched) Taps.Shared.Ignore(UIButtonNextMission.Glance);
        _main.Show(Construction);
    }
}
