namespace Brindlemoor.Game;

/// <summary>Lets the player decide whether a building works through the night.</summary>
public class UIOTWorker : MonoEntity
{
    internal SceneObject objToggle = null!, objOn = null!, objOff = null!;
    /// <summary>Shows the same where the other switch is folded away.</summary>
    internal Toggle? _quick;
    BaseWorkingConstruction? _construction;

    public BaseWorkingConstruction? Construction => _construction;

    public virtual void SetConstruction(BaseConstruction construction)
    {
        _construction = construction as BaseWorkingConstruction;
        SetToggle();
        CheckTutorialOt();
    }

    /// <summary>The player's finger is on the switch.</summary>
    public void Toggle()
    {
        if (_construction == null || _construction.Ot is not { } overtime) return;
        overtime.Toggle();
        SetToggle();
        if (overtime.Choose && DataManager.Save.Tutorial.CurTut == 0) TellPrice();
    }

    /// <summary>Whoever has just chosen it reads what it brings and what it costs, unless the page says so.</summary>
    protected virtual void TellPrice() => Explain();

    public virtual void SetToggle()
    {
        var isOn = _construction != null && _construction.Ot is { Choose: true };
        (objOn.Active, objOff.Active) = (isOn, !isOn);
        _quick?.SetSilently(isOn);
        TutorialManager.Instance.Next(Lesson.FirstOvertime, 2);
    }

    /// <summary>Says what the switch is for. Who has slept enough gets up before the others: nobody made him.</summary>
    public void Explain()
    {
        if (_construction == null || _construction.Ot is not { } overtime) return;
        var isEarly = !overtime.Choose && DataManager.Save.TimeModel.Model!.State == StateType.Sleep && _construction.Actors.Any(static actor => actor.State.Type == StateType.Work);
        var tapped = _quick is { Object.IsActive: true } ? _quick.Object : objToggle;
        var text = isEarly ? Localisation.Get("OT/Early")
            : Localisation.Get("OT/Price", $"{100 * NightShare(Assets.Get<SOTimeModel>()):0}", _construction.Entity.Product!.Type.ToNameText());
        // Above it they go to work: that is what one wants to see.
        GameScene.Instance?.View<UIHint>()?.Show(tapped.Transform.Position, new HintContent("", text) { Width = 560, IsBelow = true, Reach = 26 });
    }

    public void CheckTutorialOt() => TutorialManager.Instance.RegisterNext(Lesson.FirstOvertime, 1, ActiveTutorialOt);

    /// <summary>The player shall switch it on himself.</summary>
    public void ActiveTutorialOt()
    {
        if (objOn.Active) Toggle();
        Manager.UI?.ShowLock(LockType.Black).ShowRaycast(objToggle).ShowHand(objToggle, default);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (TutorialManager.HasInstance) TutorialManager.Instance.UnRegisterNext(Lesson.FirstOvertime, 1, ActiveTutorialOt);
    }

    /// <summary>What a night's work adds to that of a day. The cold of the night, of which the village's screen tells, is counted in.</summary>
    internal static double NightShare(SOTimeModel time)
    {
        var byDay = Assets.Get<SOTemperature>().GetStat(StatType.Temperature) - Assets.Get<SOTemperatureTime>().Share;
        return Assets.Get<SOGardenStat>().NightProfit * Minutes(StateType.Sleep) / Minutes(StateType.Work) * WorkAt(byDay + SOTemperatureTime.At(0)) / WorkAt(byDay);

        static double WorkAt(double warmth) => 1 + DataManager.Live.Config.GetTemperatureProfit(warmth).Profit;

        double Minutes(StateType state) => Enumerable.Range(0, SOTimeModel.MinutesOfDay).Count(minute => time.GetActivity(minute) == state);
    }

    /// <summary>From bedtime to whatever comes after it.</summary>
    internal static string NightText(SOTimeModel time)
    {
        var day = time.Model.ToList();
        var night = day.FindIndex(static entry => entry.State == StateType.Sleep);
        return night < 0 ? "" : $"{day[night].Hour:00}:00 - {day[(night + 1) % day.Count].Hour:00}:00";
    }
}
