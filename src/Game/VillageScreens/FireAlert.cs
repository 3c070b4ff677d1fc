namespace Brindlemoor.Game;

/// <summary>
/// Stays in sight, wherever the player looks, while the fire is out for want of fuel or new and cold: lit again with one tap as soon as there
/// is some. Where nobody makes the fuel that runs out, one tap leads to who could. Before the great fire has emptied the store, one makes it a plain one, and
/// for a while after the cold that it was lit for.
/// </summary>
public sealed class FireAlert : MonoEntity
{
    /// <summary>Fuel that lasts a minute at least, or the fire would go out again at once.</summary>
    const double Spare = 60;

    /// <summary>Seconds in which one can read that a hot fire was forgotten.</summary>
    const double Reading = 20;
    /// <summary>Minutes of the village before the night in which nobody is told to make it smaller.</summary>
    const int Evening = 120;

    SOConstruction _buildings = null!;
    SOTemperatureSnowStorm _storm = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);
    /// <summary>It was lit for a cold that may be over, or before the player came.</summary>
    bool _hasServed = true;
    double _read;
    SceneObject _plate = null!, _act = null!;
    Label _text = null!, _does = null!;
    Image _icon = null!;
    BaseConstruction? _deserted;

    internal static SceneObject Build()
    {
        var alert = new FireAlert();
        var notice = Notice.Build(alert, "Yellow_Small", "FireAct", alert.OnClick, out alert._plate, out alert._icon, out alert._text, out alert._does, out alert._act);
        alert._plate.With(new Button { Clicked = alert.OnClick }, new ScaleMotion { check = CheckType.Forever, start = new(0.97f, 0.97f, 1), duration = 0.7f });
        return notice;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Look;
        _tick.Register();
        Hear(EventID.FurnaceChangeState, OnChangeState);
        Look();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    FurnaceConstruction? Furnace => _buildings.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    void OnChangeState()
    {
        _hasServed = false;
        Look();
    }

    /// <summary>Whoever wants more than enough warmth has read it, and isn't told again before the next cold.</summary>
    bool IsForgotten(FurnaceConstruction furnace)
    {
        if (!furnace.IsEnough(FurnaceType.Normal)) (_hasServed, _read) = (true, 0);
        else if (_plate.Active && GameScene.Instance is { CountPopup: 0 }) _read += _tick.Delay;
        return _hasServed && _read < Reading && DataManager.Save.Tutorial.CurTut == 0 && furnace.IsEnough(FurnaceType.Normal)
            && _storm.Phase < 0 && !SOTemperatureSnowStorm.IsAnnounced && !SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!.TotalMinutes + Evening);
    }

    void Look()
    {
        var furnace = DataManager.Live.Local.Mode == GameMode.Normal ? Furnace : null;
        var save = DataManager.Save.Furnace;
        var isOut = furnace != null && (save is { State: FurnaceType.Off, WentOut: true } || FurnaceConstruction.IsAwaited);
        var isHungry = furnace != null && save.State == FurnaceType.Boost && furnace.MinutesToEnd() <= DataManager.Live.Config.Furnace_WarningMinutes;
        var isForgotten = furnace != null && save.State == FurnaceType.Boost && IsForgotten(furnace);
        _deserted = furnace != null && !isOut && !isHungry ? Deserted(furnace!) : null;
        Notice.Show(Object, _plate, isOut || isHungry || isForgotten || _deserted != null);
        if (!_plate.Active) return;
        if (_deserted != null)
        {
            (_icon.Sprite, _act.Active) = (Sprites.Find("Material", furnace!.Supply().Type.ToIcon()), true);
            (_text.Text, _does.Text) = (Localisation.Get("Fire/Nobody", furnace.Supply().Type.ToNameText()), Localisation.Get("Workers/Idle/Send"));
            return;
        }
        _icon.Sprite = Sprites.Find("Furnace", isOut ? "Off" : "Boost");
        _act.Active = !isOut || HasFuel(furnace!);
        _text.Text = isOut ? Localisation.Get(!save.WentOut ? "Fire/Cold" : _act.Active ? "Fire/Fuel" : "Fire/Out") : Localisation.Get(isHungry ? "Fire/Hot" : "Fire/Mild");
        _does.Text = Localisation.Get(isOut ? "Fire/Light" : "Fire/Calm");
    }

    /// <summary>The workshop of a fuel that soon runs out, if it has room and nobody is there. A new tier may burn what was never needed before.</summary>
    BaseConstruction? Deserted(FurnaceConstruction furnace) =>
        DataManager.Save.Tutorial is { CurTut: 0 } had && had.Has(Lesson.MoreBeds) && DataManager.Save.Furnace.State != FurnaceType.Off && furnace.Minutes() <= DataManager.Live.Config.Furnace_WarningMinutes
        && _buildings.GetConstructionProduce(furnace.Supply().Type) is { } maker && UIPickWorkerManagement.IsEmpty(maker) ? maker : null;

    static bool HasFuel(FurnaceConstruction furnace) => Needed(furnace).IsEnough();

    static MaterialData Needed(FurnaceConstruction furnace)
    {
        var burnt = furnace.Supply(FurnaceType.Normal);
        return new MaterialData { Type = burnt.Type, Value = burnt.Value * Spare };
    }

    /// <summary>Without fuel it tells where that comes from.</summary>
    void OnClick()
    {
        if (Furnace is not { } furnace) return;
        if (_deserted != null) GameScene.Instance?.Show<UIWorkerManagement>(_deserted);
        else if (_act.Active) furnace.SetState(FurnaceType.Normal);
        else if (!GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { Needed(furnace).ToLootData() }))) furnace.Press?.Click();
    }
}
