using Brindlemoor.Game;

/// <summary>What ails the villagers at this moment, and what helps.</summary>
public sealed class UIVillagerSurvivorStatus : UIView
{
    const float Width = 1030, MaxHeight = 1360, Frame = 84 + 24 + 36, Gap = 16;

    internal UISurvivorStatusItemBase[] _items = [];
    internal ScrollView _scroll = null!;
    internal SceneObject _window = null!;

    public IReadOnlyList<UISurvivorStatusItemBase> Items => _items;
    /// <summary>Where the first way against the cold begins; none when nobody is cold.</summary>
    public SceneObject? WayOutOfTheCold => IsShow && Array.Find(_items, static item => item is UISurvivorStatusItemCool { Object.Active: true })?.LstSolutionBase is [{ BtnGo: { Active: true } way }, ..] ? way : null;

    [Template("Views/UIVillagerSurvivorStatus")]
    static SceneObject Build()
    {
        var view = new UIVillagerSurvivorStatus { _items = [new UISurvivorStatusItemSick(), new UISurvivorStatusItemFood(), new UISurvivorStatusItemRest(), new UISurvivorStatusItemCool()] };
        var popup = Kit.Popup(view, "SurvivorStatus/Title", Width, MaxHeight, Ui.Scroll(Ui.Column(Gap, [.. view._items.Select(static item => item.Build())])).Fill().Keep(out view._scroll));
        view._window = view._content.Find("Window")!;
        return popup;
    }

    /// <summary>The data may name a need, or somebody who has one: then it tells of that alone, and the one way that helps most.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        var villager = data as WorkerActor;
        var asked = villager == null ? data as StatType? : Enum.TryParse<StatType>(villager.UI.Trouble, out var need) ? need : null;
        _window.Rect.Size = new(Width, Math.Min(Frame - Gap + _items.Where(item => item.SetupSolution(asked, villager)).Sum(static item => item.Size + Gap), MaxHeight));
        _scroll.VerticalPosition = 1;
    }

    public override void Hide()
    {
        foreach (var item in _items) item.Clear();
        base.Hide();
    }
}

/// <summary>One trouble: seen only while there is reason, with how many suffer and what can be done.</summary>
[CallbackBase]
public abstract class UISurvivorStatusItemBase : MonoEntity
{
    const float Width = 958, HeadHeight = 104, Edge = 12, Sight = 210, SightHeight = 228;

    Label _detail = null!, _description = null!;
    SolutionList _ways = null!;

    public Label Details => _detail;
    internal float Size => Math.Max(SightHeight, HeadHeight + _ways.Size) + 2 * Edge;
    public IReadOnlyList<UISolutionSurvivorItemBase> LstSolutionBase => _ways.Rows;

    protected abstract string Icon { get; }
    /// <summary>What somebody does who suffers from it.</summary>
    protected virtual string Suffers => "Tired";
    protected WorkerActor? Who { get; private set; }
    /// <summary>What it is about; none for what is no need.</summary>
    protected virtual StatType? Need => null;
    protected abstract bool IsWarning { get; }
    protected abstract string Description { get; }
    protected abstract string Detail { get; }
    protected abstract List<Solution> Ways { get; }

    internal SceneObject Build()
    {
        const float left = Sight + 2 * Edge + 8, wide = Width - left - Edge;
        return Ui.Picture("Kit/Well", GetType().Name).Size(Width, SightHeight + 2 * Edge).Room().With(this).With(
            Vignette.Outside("Sleep", Sight, SightHeight, Vignette.Villager(Kit.Visitor((int)(Need ?? 0)), Suffers, -1.22f, 18), PanelParts.Icon(Icon, 64).At(Align.UpperLeft, 8, -8)).At(Align.UpperLeft, Edge, -Edge),
            Ui.Text("", 38, ink: true).Keep(out _detail).At(Align.UpperLeft, left, -Edge - 4).Size(wide, 50).Set<Label>(Starts),
            Ui.Text("", 28, ink: true).Keep(out _description).At(Align.UpperLeft, left, -Edge - 54).Size(wide, 40).Set<Label>(Starts),
            SolutionList.Build(out _ways, wide).At(Align.UpperLeft, left, -Edge - HeadHeight));
    }

    /// <summary>Answers whether there is anything to say.</summary>
    /// <param name="who">Whom it is about, if only one was asked.</param>
    public bool SetupSolution(StatType? asked = null, WorkerActor? who = null)
    {
        Who = who;
        Object.Active = asked is null ? IsWarning : asked == Need;
        if (!Object.Active) return false;
        (_detail.Text, _description.Text) = (Detail, Description);
        _ways.Set(asked is null ? Ways : Ways.Take(1));
        Object.Size(Width, Size).Get<LayoutElement>()!.PreferredHeight = Size;
        return true;
    }

    public void Clear() => _ways.Clear();

    static void Starts(Label label) => (label.Align, label.MinSize) = (TextAlign.Start, 20);
}

/// <summary>The cold. What the fire can do about it comes first.</summary>
public sealed class UISurvivorStatusItemCool : UISurvivorStatusItemBase
{
    SOSatisfactionWorkerTemperature _soSatisfactionWorkerTemperature = null!;

    static bool IsOff => DataManager.Save.Furnace.State == FurnaceType.Off;

    protected override string Icon => "Stat/Temperature";
    protected override string Suffers => "Shiver";
    protected override StatType? Need => StatType.Temperature;
    protected override bool IsWarning => _soSatisfactionWorkerTemperature.CheckWarning();
    protected override string Description => Localisation.Get(IsOff ? "No warmth from the fire can lead to sick villagers" : "Lack of heat will slow down work effieciency");
    protected override List<Solution> Ways => Solutions.ForCold();

    protected override string Detail
    {
        get
        {
            if (IsOff) return Localisation.Get("Cold Villagers x", _soSatisfactionWorkerTemperature.GetNumberVillager());
            _soSatisfactionWorkerTemperature.GetStatus(out _, out var profits);
            return ProfitText.Of(profits, ": ");
        }
    }
}

/// <summary>Hunger.</summary>
public sealed class UISurvivorStatusItemFood : UISurvivorStatusItemBase
{
    SOSatisfactionWorkerFoods _soSatisfactionWorkerFoods = null!;

    protected override string Icon => "Stat/Hungry";
    protected override StatType? Need => StatType.Hungry;
    protected override bool IsWarning => _soSatisfactionWorkerFoods.CheckWarning();
    protected override string Description => Localisation.Get("SurvivorStatus/Food");
    protected override List<Solution> Ways => Solutions.ForHunger();

    protected override string Detail
    {
        get
        {
            _soSatisfactionWorkerFoods.GetVillagerStatus(out var hungry, out var fainted);
            return fainted > 0 ? Localisation.Get("Fainted Villagers x", fainted) : Localisation.Get("Hungry Villagers x", hungry);
        }
    }
}

/// <summary>Tiredness.</summary>
public sealed class UISurvivorStatusItemRest : UISurvivorStatusItemBase
{
    SOSatisfactionWorkerPhysics _soSatisfactionWorkerPhysics = null!;

    protected override string Icon => "Stat/Physical";
    protected override StatType? Need => StatType.Physical;
    protected override bool IsWarning => _soSatisfactionWorkerPhysics.CheckWarning();
    protected override string Description => Localisation.Get("SurvivorStatus/Rest");
    protected override List<Solution> Ways => Solutions.ForRest();

    protected override string Detail
    {
        get
        {
            _soSatisfactionWorkerPhysics.GetVillagerStatus(out var tired, out var fainted);
            return fainted > 0 ? Localisation.Get("Fainted Villagers x", fainted) : Localisation.Get("Exhausted Villagers x", tired);
        }
    }
}

/// <summary>Whom the cold has laid down.</summary>
public sealed class UISurvivorStatusItemSick : UISurvivorStatusItemBase
{
    SOAttributesWorkerSick _soAttributesWorkerSick = null!;

    protected override string Icon => "CommonIcon/Sick";
    protected override string Suffers => "Shiver";
    protected override bool IsWarning => _soAttributesWorkerSick.CheckWarning();
    protected override string Description => Localisation.Get("SurvivorStatus/Sick");
    protected override List<Solution> Ways => Solutions.ForSickness();
    protected override string Detail => Localisation.Get("Sick Survivors Detail x", _soAttributesWorkerSick.GetNumberWorkerSick());
}
