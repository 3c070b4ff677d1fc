/*
 * Keeps the page of needs up to date while it is open. Show draws it at once, then a tick and
 * several events lead to SetUI until the page is left. SetUI first lets each need read its values
 * in InitData, then compares them to mark the one to help first, and last writes the lines about
 * the sick and the newcomers. The base class does the drawing of a need, while its subclasses
 * supply the share, the text, the warning and the ways to help. The fields that the layout fills
 * must be set before Show.
 */
namespace Brindlemoor.Game;

/// <summary>How the villagers are: warmth, food and rest, who is sick, and when somebody new comes. Where something is wrong it leads to what helps.</summary>
public sealed class UIAttributesWorkerTab : UIWorkerManagerTab
{
    SOAttributesWorkerManager _soAttributesWorkerManager = null!;
    SOAttributesWorkerCooldown _soAttributesWorkerCooldown = null!;
    SONotifyWorker _soNotify = null!;
    SOWorker _people = null!;
    Event<StatData> evtChangeTemperature = null!;
    internal UIWorkerSatisfactionBase[] _lstSatisfaction = [];
    internal Label _sick = null!, _cooldown = null!, _cooldownDescription = null!;
    internal Image _sickMark = null!;
    internal SceneObject _btnAttribute = null!;
    /// <summary>
    /// SetUI changes its cells in a wide window, to use the room of the hidden help button.
    /// </summary>
    internal GridLayout _needs = null!;
    readonly TickData _tick = new(Segment.Update, 5);

    public override WorkerManagementStatus Status => WorkerManagementStatus.Attributes;
    protected override bool HasNoti => _soNotify.CheckNoti();

    public override void Show()
    {
        base.Show();
        // The picture of the building is looked up only here, not on each refresh.
        foreach (var need in _lstSatisfaction) need.ShowPlace();
        // The action is called once by hand, so that the page doesn't show old values until the
        // first tick.
        _tick.Action = SetUI;
        _tick.Action();
        _tick.Register();
        Hear(evtChangeTemperature, OnChangeTemperature);
        Hear(EventID.WorkerChangeExhausted, SetUI);
        Hear(EventID.WorkerNextDayInGameReset, SetUI);
        Hear(EventID.WorkerDead, SetUI);
        // The lesson gets the grid to talk about before it is moved on.
        if (game.tutorial.Manager.UI is { } lesson) lesson.Told = _needs.Object;
        TutorialManager.Instance.Next(Lesson.WhoLacksWhat, 1);
    }

    public override void Hide()
    {
        base.Hide();
        // Show registers the tick each time, so it has to be taken off here, or a hidden page
        // would go on refreshing.
        _tick.UnRegister();
    }

    public void ShowStatusVillager()
    {
        // Asked again, since the button was last shown or hidden at a refresh and things may have
        // changed since.
        if (_soAttributesWorkerManager.CheckWarning()) GameScene.Instance?.Show<UIVillagerSurvivorStatus>();
    }

    void SetUI()
    {
        // This comes first, as Way and the bar's value, which are compared next, are set in it.
        foreach (var need in _lstSatisfaction) need.InitData();
        // What helps most is the one green button.
        var worst = _lstSatisfaction.Where(static need => need.Way is not null).MinBy(static need => need._progress.Value);
        // Needs without a way are passed over: with food at 0.2 and a way, and rest at 0.1 and
        // none, food stands out. If none has a way, worst is null and all of them look plain.
        foreach (var need in _lstSatisfaction) need.StandOut(need == worst);
        // None, one and several are told differently below: a single one by name and cause, more
        // than one by their number.
        var fainted = _people.All.Where(static villager => villager.State.Type == StateType.Exhausted).ToArray();
        _sickMark.Sprite = Sprites.Find(fainted.Length == 0 ? "Emoji/Smile" : "CommonIcon/Sick");
        _sick.Text = fainted switch
        {
            [] => Localisation.Get("Attributes/Healthy"),
            [var one] => Localisation.Get($"Attributes/Fainted/{one.Save.ExhaustedProcess.Type}", Faces.NameOf(one.Save)),
            _ => Localisation.Get("Fainted Villagers x", fainted.Length),
        };
        // A newcomer's waiting time is told only while there is a bed for him.
        _cooldown.Text = HasFreeBed ? Localisation.Get("Attributes Worker Cooldown Detail", _soAttributesWorkerCooldown.GetCooldownVillager()) : Localisation.Get("Attributes/NoBed");
        // Nobody wonders about losses before there was one.
        _cooldownDescription.Object.Active = DataManager.Save.WorkerSpawn.DelayTime > 0;
        _cooldownDescription.Text = Localisation.Get("Attributes Worker Cooldown Description", _soAttributesWorkerCooldown.GetDayReset());
        // This must come before the cells are sized, as their height depends on whether the button
        // is there.
        _btnAttribute.Active = _soAttributesWorkerManager.CheckWarning();
        // Its room is theirs while it isn't needed.
        if (UIMainFix.IsRow) _needs.Cell = AttributesPage.AsCard + new Vector2(0, _btnAttribute.Active ? 0 : AttributesPage.More);
    }

    /// <summary>
    /// Only open homes and open beds count: a home with four beds, one of them locked, is full with
    /// three people. Before the buildings exist the answer is no.
    /// </summary>
    static bool HasFreeBed => SOConstruction.Instance is { } buildings
        && buildings.Get(ConstructionType.Generator).Any(static home => !home.Save.Lock && home.Actors.Count < home.Save.Positions.Count(static bed => !bed.Lock));

    /// <summary>
    /// It only fits SetUI to an event that brings a value, which SetUI reads for itself.
    /// </summary>
    void OnChangeTemperature(StatData stat) => SetUI();
}

/// <summary>A need with its bar, which blinks when it is all but empty.</summary>
[CallbackBase]
public abstract class UIWorkerSatisfactionBase : MonoEntity
{
    /// <summary>
    /// The bar fades for half a second and comes back for as long, so a blink takes one second.
    /// </summary>
    const float Low = 0.05f, BlinkSeconds = 0.5f;

    internal Label _statusSatisfaction = null!, _profit = null!;
    internal ProgressBar _progress = null!;
    internal Label _way = null!;
    internal SceneObject _go = null!;
    internal Image _ground = null!;
    /// <summary>The kind of building that meets the need, and its picture.</summary>
    internal ConstructionType _place;
    internal Image _sight = null!;
    /// <summary>They stand beside it and show how everybody is.</summary>
    internal FigureGraphic[] _people = [];
    /// <summary>Hears whether there is a way to tell.</summary>
    internal Action<bool> _shape = null!;
    /// <summary>
    /// Null or no longer running while the bar is steady; InitData tells by it whether a blink has
    /// to start or stop.
    /// </summary>
    Tween? _blink;

    /// <summary>What helps most while something is wrong.</summary>
    public Solution? Way { get; private set; }

    /// <summary>From 0 to 1.</summary>
    protected abstract float Share { get; }
    /// <summary>
    /// It may begin with a colour tag, which InitData cuts off.
    /// </summary>
    protected abstract string Text { get; }
    /// <summary>
    /// While this is false, InitData doesn't ask for Ways, and Way stays null.
    /// </summary>
    protected abstract bool IsWarning { get; }
    /// <summary>What helps, the best first.</summary>
    protected abstract List<Solution> Ways { get; }
    /// <summary>What people do who lack it.</summary>
    protected virtual string Suffers => "Tired";

    /// <summary>
    /// Does nothing without a way or where the way leads nowhere; InitData hides the button then.
    /// </summary>
    public void Go() => Way?.Go?.Invoke();

    /// <summary>
    /// Called for every need after all were refreshed, so the mark also leaves the one that had it
    /// before.
    /// </summary>
    internal void StandOut(bool isWorst)
    {
        _ground.Sprite = Sprites.Find(isWorst ? "Kit/Well_Short" : "Kit/Well");
        _go.Repaint(isWorst ? "Green_Small" : "Blue_Small");
    }

    /// <summary>As it stands in this village.</summary>
    internal void ShowPlace()
    {
        // A locked building counts as -1, so an open one of tier 0 goes before it. With no
        // building of the kind the picture stays as it is.
        if (SOConstruction.Instance?.Get(_place).MaxBy(static building => building.Save.Lock ? -1 : building.Save.Tier) is { } building) _sight.Sprite = ConstructionLayout.LookOf(building);
    }

    public virtual void InitData()
    {
        // Told in the colour of the bar, not in its own.
        _statusSatisfaction.Text = Text[(Text.IndexOf('>', StringComparison.Ordinal) + 1)..].Replace("</color>", "", StringComparison.Ordinal).Trim();
        // Zero divided by zero gives NaN, which is shown as an empty bar.
        _progress.Value = float.IsNaN(Share) ? 0 : Share;
        // Up to 0.3 is red, and up to 0.6 orange. A share of 0.8 is green, but orange under a
        // warning.
        var (bar, word) = _progress.Value <= 0.3f ? ("Red", "#E8503F") : _progress.Value <= 0.6f || IsWarning ? ("Orange", "#C9612A") : ("Green", "#36854A");
        _progress.Fill!.Sprite = Sprites.Find("Kit/Bar_" + bar);
        _statusSatisfaction.Color = Color.Hex(word);
        // The warning decides, not the colour: a red bar without a warning offers no way.
        var ways = IsWarning ? Ways : [];
        Way = ways.FirstOrDefault();
        _shape(Way is not null);
        _way.Text = Way?.Text ?? "";
        _go.Active = Way?.Go is not null;
        // An animation is set only where it differs, as this runs again at each refresh.
        foreach (var (i, one) in _people.Index())
            if ((IsWarning ? Suffers : i == 0 ? "Wave" : "Cheer") is var does && one.Animation != does) one.Animation = does;
        var isLow = _progress.Value <= Low;
        // Leaves a blink that runs, or a steady bar, alone; otherwise each refresh would start the
        // blink anew.
        if (isLow == _blink is { IsRunning: true }) return;
        var frame = _progress.Get<Image>()!;
        _blink?.Kill();
        // A blink that is stopped halfway leaves the bar pale, so the colour is put back first.
        frame.Color = Color.White;
        _blink = isLow ? frame.TweenAlpha(0.3f, BlinkSeconds).SetEase(Ease.Linear).SetLoops(-1, yoyo: true).SetOwner(this) : null;
    }
}

/// <summary>Warmth, and what it does to the work.</summary>
public sealed class UISatisfactionTemperature : UIWorkerSatisfactionBase
{
    SOSatisfactionWorkerTemperature _soSatisfactionWorkerTemperature = null!;

    /// <summary>
    /// Taken undivided, unlike food and rest, so it has to come as a share from 0 to 1 already.
    /// </summary>
    protected override float Share => _soSatisfactionWorkerTemperature.GetCurrent();
    protected override bool IsWarning => _soSatisfactionWorkerTemperature.CheckWarning();
    protected override List<Solution> Ways => Solutions.ForCold();
    protected override string Suffers => "Shiver";
    protected override string Text
    {
        get
        {
            _soSatisfactionWorkerTemperature.GetStatus(out var status, out _);
            return status;
        }
    }

    public override void InitData()
    {
        base.InitData();
        _soSatisfactionWorkerTemperature.GetStatus(out _, out var profits);
        // Only warmth fills this label; the other needs leave it empty.
        _profit.Text = ProfitText.Of(profits, " ");
    }
}

public sealed class UISatisfactionFoods : UIWorkerSatisfactionBase
{
    SOSatisfactionWorkerFoods _soSatisfactionWorkerFoods = null!;

    /// <summary>
    /// The bar wants a share, so the amount is divided by its maximum, as it is for rest.
    /// </summary>
    protected override float Share => _soSatisfactionWorkerFoods.GetCurrent() / _soSatisfactionWorkerFoods.GetMax();
    protected override bool IsWarning => _soSatisfactionWorkerFoods.CheckWarning();
    protected override List<Solution> Ways => Solutions.ForHunger();
    protected override string Text
    {
        get
        {
            _soSatisfactionWorkerFoods.GetStatus(out var status);
            return status;
        }
    }
}

public sealed class UISatisfactionPhysics : UIWorkerSatisfactionBase
{
    SOSatisfactionWorkerPhysics _soSatisfactionWorkerPhysics = null!;

    protected override float Share => _soSatisfactionWorkerPhysics.GetCurrent() / _soSatisfactionWorkerPhysics.GetMax();
    protected override bool IsWarning => _soSatisfactionWorkerPhysics.CheckWarning();
    /// <summary>
    /// The way to the overtime page is null while the window or that page can't be reached, and is
    /// handed on as null.
    /// </summary>
    protected override List<Solution> Ways => Solutions.ForRestWith(GameScene.Instance?.View<UIWorkerManagement>()?.GetEngine<UIConstructionWorkerManagement>()?.WayTo(WorkerManagementStatus.OT));
    protected override string Text
    {
        get
        {
            _soSatisfactionWorkerPhysics.GetStatus(out var status);
            return status;
        }
    }
}

/// <summary>What cold or warmth does to the work: green where it helps, orange where it harms.</summary>
static class ProfitText
{
    public static string Of(float profits, string gap)
    {
        // A minus comes with the number, a plus has to be added: 0.25 gives +25%, and -0.125 gives
        // -12.5%. The invariant culture keeps the decimal point in every language.
        var text = $"{Localisation.Get("Profit Attribute villager")}{gap}{(profits > 0 ? "+" : "")}{(profits * 100).ToString("G7", System.Globalization.CultureInfo.InvariantCulture)}%";
        // Zero neither helps nor harms, so it stays without a colour.
        return profits == 0 ? text : $"<color={(profits > 0 ? PanelParts.Better : PanelParts.Worse)}>{text}</color>";
    }
}
