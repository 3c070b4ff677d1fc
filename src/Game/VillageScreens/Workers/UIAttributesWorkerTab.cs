namespace Brindlemoor.Game;

/// <summary>How the villagers are: warmth, food and rest, who is sick, and when somebody new comes. Where something is wrong it leads to what helps.</summary>
public sealed class UIAttributesWorkerTab : UIWorkerManagerTab
{
    SOAttributesWorkerManager _soAttributesWorkerManager = null!;
    SOAttributesWorkerSick _soAttributesWorkerSick = null!;
    SOAttributesWorkerCooldown _soAttributesWorkerCooldown = null!;
    SONotifyWorker _soNotify = null!;
    Event<StatData> evtChangeTemperature = null!;
    internal UIWorkerSatisfactionBase[] _lstSatisfaction = [];
    internal Label _sick = null!, _cooldown = null!, _cooldownDescription = null!;
    internal Image _sickMark = null!;
    internal SceneObject _btnAttribute = null!;
    readonly TickData _tick = new(Segment.Update, 5);

    public override WorkerManagementStatus Status => WorkerManagementStatus.Attributes;
    protected override bool HasNoti => _soNotify.CheckNoti();

    public override void Show()
    {
        base.Show();
        _tick.Action = SetUI;
        _tick.Action();
        _tick.Register();
        Hear(evtChangeTemperature, OnChangeTemperature);
        Hear(EventID.WorkerChangeExhausted, SetUI);
        Hear(EventID.WorkerNextDayInGameReset, SetUI);
        Hear(EventID.WorkerDead, SetUI);
        TutorialManager.Instance.RegisterNext(Lesson.WhoIsCold, 2, () => game.tutorial.Manager.UI?.PointAt(_btnAttribute));
        TutorialManager.Instance.Next(Lesson.WhoLacksWhat, 1).Next(Lesson.WhoIsCold, 2).Next(Lesson.ReadTheVillage, 2);
    }

    public override void Hide()
    {
        base.Hide();
        _tick.UnRegister();
    }

    public void ShowStatusVillager()
    {
        if (_soAttributesWorkerManager.CheckWarning()) GameScene.Instance?.Show<UIVillagerSurvivorStatus>();
        var lessons = TutorialManager.Instance;
        lessons.Next(Lesson.WhoIsCold, 3);
        if (!lessons.Save.IsAt(Lesson.WhoIsCold, 4)) return;
        if (GameScene.Instance?.View<UIVillagerSurvivorStatus>(isShow: false)?.WayOutOfTheCold is { } way) game.tutorial.Manager.UI?.PointAt(way);
        else lessons.GiveUp(Lesson.WhoIsCold, "nobody is cold");
    }

    void SetUI()
    {
        foreach (var need in _lstSatisfaction) need.InitData();
        _sickMark.IsGrey = _soAttributesWorkerSick.GetNumberWorkerSick() == 0;
        _sick.Text = Localisation.Get("Sick Survivors Detail x", _soAttributesWorkerSick.GetNumberWorkerSick());
        _cooldown.Text = Localisation.Get("Attributes Worker Cooldown Detail", _soAttributesWorkerCooldown.GetCooldownVillager());
        // Nobody wonders about losses before there was one.
        _cooldownDescription.Object.Active = DataManager.Save.WorkerSpawn.DelayTime > 0;
        _cooldownDescription.Text = Localisation.Get("Attributes Worker Cooldown Description", _soAttributesWorkerCooldown.GetDayReset());
        _btnAttribute.Active = _soAttributesWorkerManager.CheckWarning();
    }

    void OnChangeTemperature(StatData stat) => SetUI();
}

/// <summary>A need with its bar, which blinks when it is all but empty.</summary>
[CallbackBase]
public abstract class UIWorkerSatisfactionBase : MonoEntity
{
    const float Low = 0.05f, BlinkSeconds = 0.5f;

    internal Label _statusSatisfaction = null!, _profit = null!;
    internal ProgressBar _progress = null!;
    Tween? _blink;

    /// <summary>From 0 to 1.</summary>
    protected abstract float Share { get; }
    protected abstract string Text { get; }

    public virtual void InitData()
    {
        // Told in the colour of the bar, not in its own.
        _statusSatisfaction.Text = Text[(Text.IndexOf('>', StringComparison.Ordinal) + 1)..].Replace("</color>", "", StringComparison.Ordinal).Trim();
        _progress.Value = float.IsNaN(Share) ? 0 : Share;
        _progress.Fill!.Sprite = Sprites.Find("Kit/Bar_" + _progress.Value switch { > 0.6f => "Green", > 0.3f => "Orange", _ => "Red" });
        _statusSatisfaction.Color = Color.Hex(_progress.Value switch { > 0.6f => "#36854A", > 0.3f => "#C9612A", _ => "#E8503F" });
        var isLow = _progress.Value <= Low;
        if (isLow == _blink is { IsRunning: true }) return;
        var frame = _progress.Get<Image>()!;
        _blink?.Kill();
        frame.Color = Color.White;
        _blink = isLow ? frame.TweenAlpha(0.3f, BlinkSeconds).SetEase(Ease.Linear).SetLoops(-1, yoyo: true).SetOwner(this) : null;
    }
}

/// <summary>Warmth, and what it does to the work.</summary>
public sealed class UISatisfactionTemperature : UIWorkerSatisfactionBase
{
    SOSatisfactionWorkerTemperature _soSatisfactionWorkerTemperature = null!;

    protected override float Share => _soSatisfactionWorkerTemperature.GetCurrent();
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
        _profit.Text = ProfitText.Of(profits, " ");
    }
}

public sealed class UISatisfactionFoods : UIWorkerSatisfactionBase
{
    SOSatisfactionWorkerFoods _soSatisfactionWorkerFoods = null!;

    protected override float Share => _soSatisfactionWorkerFoods.GetCurrent() / _soSatisfactionWorkerFoods.GetMax();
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
    protected override string Text
    {
        get
        {
            _soSatisfactionWorkerPhysics.GetStatus(out var status);
            return status;
        }
    }
}

/// <summary>What cold or warmth does to the work, green when it helps.</summary>
static class ProfitText
{
    public static string Of(float profits, string gap) => profits == 0 ? "" :
        $"<color={(profits > 0 ? "#40A913" : "#F3261C")}>{Localisation.Get("Profit Attribute villager")}{gap}{(profits > 0 ? "+" : "")}{(profits * 100).ToString("G7", System.Globalization.CultureInfo.InvariantCulture)}%</color>";
}
