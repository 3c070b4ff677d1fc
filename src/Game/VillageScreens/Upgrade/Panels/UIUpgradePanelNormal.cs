namespace Brindlemoor.Game;

/// <summary>What goes in, what comes out, how long it takes, and some stats of the building.</summary>
public class UIUpgradePanelNormal : UIUpgradePanel
{
    internal const float Gap = 34;
    /// <summary>From the middle of the picture down to the board at its foot.</summary>
    internal const float OnBoard = -108;
    const float Whole = 920, Half = 420, LeastGap = 10;
    const float Swollen = 1.2f, SwellSeconds = 0.3f;

    Event<int> _evtOtConstruction = null!;
    Event evtTimeState = null!;
    /// <summary>Where each of these stands.</summary>
    internal SceneObject tranInput = null!, tranTime = null!, tranOutput = null!, tranStat = null!;
    /// <summary>Around the input, and the sign of a night's work.</summary>
    internal SceneObject _uses = null!, _txtUses = null!, _objOt = null!;
    /// <summary>What to say of a building that makes nothing.</summary>
    internal Label? _txtAbout;
    internal Template materialPrefab = PanelParts.Made, _partPrefab = PanelParts.Part, productPrb = PanelParts.Stat;
    internal StatType[] stats = [];
    /// <summary>Those who work here stand beside it.</summary>
    internal bool _isHalf;
    readonly List<UIMaterialItem> Input = [];
    readonly List<UIStatItem> stat = [];
    UIMaterialItem? Output;
    UIStatItem? time;
    double _stock;

    public SceneObject TranOutput => tranOutput;

    /// <summary>What takes that long.</summary>
    protected virtual string TimeWord => "Word_Stat/TimeWork";

    /// <summary>Whether the name of what it makes says also how long that takes.</summary>
    protected virtual bool SaysHowOften => Output != null;

    protected virtual bool TellsTime => true;

    /// <summary>Where nobody works it tells what one would make: nothing of nothing would say that the goods are missing.</summary>
    int Workers => Math.Max(1, construction.Actors.Count);
    /// <summary>As it was last told; none before that.</summary>
    (bool IsEmpty, StateType? Hour)? _told;
    protected bool IsEmpty => construction.Actors.Count == 0 && construction.Save.Positions.Count > 0;

    public override void Set(BaseConstruction construction)
    {
        SceneObject[] places = [tranInput, tranOutput, tranTime, tranStat];
        foreach (var place in places) place.Active = true;
        base.Set(construction);
        // Those that hold nothing would push the others aside.
        foreach (var place in places) place.Active = place.Children.Any(static figure => figure.Active);
        Hear(_evtOtConstruction, OnOvertime);
        Hear(evtTimeState, OnHour);
        Hear<MaterialType>(EventID.MaterialChange, OnStock);
        MakeRoom();
    }

    /// <summary>What has just been made hops onto the heap.</summary>
    void OnStock(MaterialType good)
    {
        if (construction is CanteenConstruction && Input.Exists(part => part.Data!.Type == good)) SetInOutput();
        if (Output == null || Output.Data!.Type != good) return;
        var (before, now, heap) = (_stock, Output.Data.Save.Value, Output.imgIcon!.Transform);
        _stock = now;
        if (now <= before || before == 0 || heap.LocalScale.X > 1) return;
        heap.LocalScale = new(Swollen, Swollen, 1);
        heap.TweenScale(1, SwellSeconds).SetEase(Ease.OutBack);
    }

    protected override void Init()
    {
        InitInOutput();
        InitTime();
        InitStat();
        if (_txtAbout is not { } about) return;
        about.Object.Active = Output == null && time == null;
        about.Text = Localisation.Get($"Desc_Construction/{construction.Entity.Type}");
    }

    protected override void Set()
    {
        SetInOutput();
        SetTime();
        SetStat();
    }

    protected override void OnWorkersChange()
    {
        Set();
        MakeRoom();
    }

    /// <summary>Where much is to be said, the figures stand closer together, and then they are smaller.</summary>
    void MakeRoom()
    {
        if (Object.Get<RowLayout>() is not { } row) return;
        row.Spacing = Gap;
        var room = _isHalf ? Half : Whole;
        var gaps = Object.Children.Count(static part => part.Active && part.Get<LayoutElement>() is not { Ignored: true }) - 1;
        if (gaps > 0) row.Spacing = Math.Clamp(Gap + (room - row.Measure(Axis.Horizontal).Preferred) / gaps, LeastGap, Gap);
        var scale = Math.Min(1, room / row.Measure(Axis.Horizontal).Preferred);
        Object.Transform.LocalScale = new(scale, scale, 1);
        // Below one another all of the sheet begins at its left edge. What had to shrink fills its half.
        if (_isHalf) row.Align = scale < 1 ? Align.MiddleCenter : Align.MiddleLeft;
    }

    protected override void OnBetter()
    {
        Tweens.Kill(tranOutput);
        tranOutput.Transform.LocalScale = new(Swollen, Swollen, 1);
        tranOutput.Transform.TweenScale(1, SwellSeconds).SetEase(Ease.OutBack);
    }

    protected virtual void InitInOutput()
    {
        foreach (var item in Input) Pool.Shared.Despawn(item.Object);
        Input.Clear();
        if (Output != null) Pool.Shared.Despawn(Output.Object);
        Output = null;
        var product = construction.Data.GetProduct(Workers);
        _objOt.Active = false;
        foreach (var material in construction.Data.GetSupply(Workers)) Input.Add(Spawn(material, tranInput));
        _uses.Active = Input.Count > 0;
        // The board has room for one line, or for two small ones.
        _uses.At(Align.MiddleLeft, 0, Input.Count > 1 ? OnBoard + 20 : OnBoard).Transform.LocalScale = new(Input.Count > 1 ? 0.74f : 1);
        if (product is null) return;
        Output = Spawn(product, tranOutput);
        Output.Object.SiblingIndex = 0;
        PanelParts.Place(Output, isInHeap: !_uses.Active);
    }

    /// <summary>The same figure as on all other pages; a hunt brings whole pieces.</summary>
    string Tell(double amount) => GoodsPace.IsByTheMinute(construction) ? GoodsPace.Show(amount) : GoodsPace.Round(amount);

    protected virtual void SetInOutput()
    {
        if (Output == null) return;
        var rounds = GoodsPace.Rounds(construction) * (construction.Ot?.GetProfit() ?? 1);
        var made = Tell(construction.Data.GetProduct(Workers)!.Value * rounds);
        // Half of a day's work is no loss when it comes on top.
        Output.SetValue(construction.Ot is { IsGetProfit: true } ? $"+{made}" : made);
        var parts = Input.Count > 0 ? construction.Data.GetSupply(Workers) : [];
        for (var i = 0; i < Math.Min(Input.Count, parts.Count); i++)
        {
            // Where as much goes in as comes out, the large figure says both. Of several goods each has its own.
            var used = Tell(parts[i].Value * rounds);
            Input[i].SetValue(Input.Count == 1 && used == made ? InStore(parts[i].Type) : used + (GoodsPace.IsByTheMinute(construction) ? GoodsPace.Unit : ""));
        }
        ShowOvertime(Output);
    }

    /// <summary>Before anybody hunts, one sees that there is something to cook.</summary>
    string InStore(MaterialType good) =>
        construction is CanteenConstruction ? Localisation.Get("Reward/Store", Math.Floor(new MaterialData { Type = good }.Save.Value).Show()) : "";

    protected UIMaterialItem Spawn(MaterialData material, SceneObject place)
    {
        var item = Pool.Shared.Spawn(place == tranInput ? _partPrefab : materialPrefab, place).Get<UIMaterialItem>()!;
        item.Set(material);
        // It may have said elsewhere that nobody works there.
        if (item.txtName is { } name) name.Color = Color.White;
        return item;
    }

    void ShowOvertime(UIMaterialItem output)
    {
        if (construction.Ot is not { } overtime) return;
        // Where those who work here stand beside it, their switch shows the same sign.
        _objOt.Active = overtime.IsGetProfit && !_isHalf;
        if (overtime.IsGetProfit) output.SetNegativeValue();
        else output.SetPositiveValue();
    }

    void InitTime()
    {
        if (time != null) Pool.Shared.Despawn(time.Object);
        _told = null;
        time = TellsTime && !SaysHowOften && construction.Entity.Stats.Exists(static stat => stat.Type == StatType.TimeWork) ? Spawn(StatType.TimeWork, tranTime) : null;
    }

    void SetTime()
    {
        var seconds = GoodsPace.Seconds(construction);
        if (time != null) time.SetValue(seconds);
        var now = (IsEmpty, DataManager.Save.TimeModel.Model?.State);
        if (Output == null || _told == now) return;
        _told = now;
        TellGood(Output.txtName!, TimeSpan.FromSeconds(seconds));
    }

    protected void TellAgain()
    {
        _told = null;
        SetTime();
    }

    /// <summary>Names what it makes and says in which time, or what is missing for it.</summary>
    protected virtual void TellGood(Label name, TimeSpan round)
    {
        var good = construction.Entity.Product!.Type.ToNameText();
        var made = GoodsPace.Say(construction, good);
        // By night the switch beside it changes the number, and nobody should take half of it for a loss.
        if (IsEmpty) made = Localisation.Get("Machine/PerWorker", made);
        else if (construction.Ot is { } overtime && DataManager.Save.TimeModel.Model is { State: not StateType.Work and var now })
            made = Localisation.Get(now == StateType.Sleep ? overtime.IsGetProfit ? "Machine/Tonight" : GoodsPace.AtRest(now) : "Machine/MealBreak", made);
        name.Text = made;
        // While the first lesson is about the saw, the sawyer is no worry yet.
        name.Color = IsEmpty && DataManager.Save.Tutorial.CurTut != Lesson.FirstLevels ? PanelParts.Wanted : Color.White;
    }

    void InitStat()
    {
        foreach (var item in stat) Pool.Shared.Despawn(item.Object);
        stat.Clear();
        foreach (var type in stats) stat.Add(Spawn(type, tranStat));
    }

    void SetStat()
    {
        for (var i = 0; i < stat.Count; i++) stat[i].SetValue(construction.Data.GetStat(stats[i]));
    }

    UIStatItem Spawn(StatType type, SceneObject place)
    {
        var item = Pool.Shared.Spawn(productPrb, place).Get<UIStatItem>()!;
        item.Set(new StatData(type, construction.Data.GetStat(type)));
        if (type == StatType.TimeWork && item.txtName is { } word) word.Text = Localisation.Get(TimeWord);
        return item;
    }

    void OnOvertime(int id)
    {
        if (id == construction.Save.Id) OnHour();
    }

    /// <summary>What it makes while people work isn't what it makes while they eat or sleep.</summary>
    void OnHour()
    {
        SetInOutput();
        TellAgain();
        MakeRoom();
    }
}

/// <summary>A stat of a building with its picture.</summary>
public sealed class UIStatItem : UILootItem<StatData>
{
    public override void Set(StatData data)
    {
        base.Set(data);
        // A picture and a number alone leave open what is meant.
        SetName($"{(data.Type is StatType.TimeWork or StatType.Hungry or StatType.Physical ? "Word" : "Name")}_Stat/{data.Type}");
        SetIcon(data.Type.ToString());
        SetValue(data.Value);
    }

    public override void SetValue(double value)
    {
        if (_data is not { } data) return;
        data.Value = value;
        if (data.Type == StatType.Physical)
        {
            ShowRest(value / 100);
            return;
        }
        SetValue(data.Type == StatType.TimeWork ? TimeSpan.FromSeconds(value).Show(isMilliseconds: true) : value.Show());
    }

    /// <summary>Nobody can be more than rested: then it tells when even the most tired are, as long as that is still to come.</summary>
    void ShowRest(double night)
    {
        var time = Assets.Get<SOTimeModel>();
        var isEarly = night > 1 && !time.IsOver(time.InTheNight(1 / night));
        SetName(isEarly ? "Word_Stat/Rested" : "Word_Stat/Physical");
        SetValue(isEarly ? Localisation.Get("Word_Stat/RestedBy", time.InTheNight(1 / night)) : $"{(100 * Math.Min(1, night)).Show()}%");
    }
}
