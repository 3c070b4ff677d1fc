namespace Brindlemoor.Game;

/// <summary>
/// Stays in sight, wherever the player looks, while the fire is out for want of fuel or new and cold: lit again with one tap as soon as there
/// is some. Where too little is made of the fuel that runs out, one tap sends somebody. Before the great fire has emptied the store, one makes it a plain one.
/// </summary>
public sealed class FireAlert : MonoEntity
{
    /// <summary>Fuel that lasts a minute at least, or the fire would go out again at once.</summary>
    const double Spare = 60;
    /// <summary>For so much of all output the great fire is worth its fuel.</summary>
    const double Much = 0.4;

    SOConstruction _buildings = null!;
    SOTemperatureSnowStorm _storm = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);
    SceneObject _plate = null!, _act = null!;
    Label _text = null!, _does = null!;
    Image _icon = null!;
    FuelShortage? _shortage;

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
        Hear(EventID.FurnaceChangeState, Look);
        Look();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    FurnaceConstruction? Furnace => _buildings.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    void Look()
    {
        var furnace = DataManager.Live.Local.Mode == GameMode.Normal ? Furnace : null;
        var save = DataManager.Save.Furnace;
        var isOut = furnace != null && (save is { State: FurnaceType.Off, WentOut: true } || FurnaceConstruction.IsAwaited);
        var isHungry = furnace != null && save.State == FurnaceType.Boost && furnace.MinutesToEnd() <= DataManager.Live.Config.Furnace_WarningUpgradeMinutes
            && !(IsWorthMore(furnace) && furnace.Minutes() > 1);
        _shortage = furnace != null && !isOut && !isHungry ? Shortage(furnace!) : null;
        Notice.Show(Object, _plate, isOut || isHungry || _shortage is not null);
        if (!_plate.Active) return;
        if (_shortage is not null)
        {
            (_icon.Sprite, _act.Active) = (Sprites.Find("Material", _shortage.Burnt.Type.ToIcon()), true);
            (_text.Text, _does.Text) = (_shortage.Text, Localisation.Get(NextJob.HelpAt(_shortage.Maker)));
            return;
        }
        _icon.Sprite = Sprites.Find("Furnace", isOut ? "Off" : "Boost");
        _act.Active = true;
        var isLightable = !isOut || HasFuel(furnace!);
        _text.Text = !isOut ? Price(furnace!) : save.WentOut && !isLightable ? Lacks(Needed(furnace!)) : Localisation.Get(save.WentOut ? "Fire/Fuel" : "Fire/Cold");
        _does.Text = Localisation.Get(!isOut ? "Fire/Calm" : isLightable ? "Fire/Light" : "Go");
    }

    /// <summary>A smaller fire saves fuel, and costs warmth and what comes of it.</summary>
    static string Price(FurnaceConstruction furnace)
    {
        var (now, then) = (ProfitAt(furnace, FurnaceType.Boost), ProfitAt(furnace, FurnaceType.Normal));
        return Localisation.Get(then >= now ? "Fire/Hot" : then == 0 ? "Fire/HotExtra" : "Fire/HotWork",
            Warmth.Show(furnace.WarmthAt(FurnaceType.Normal)), Warmth.Share(then), TimeModel.After(furnace.MinutesToEnd()));
    }

    static double ProfitAt(FurnaceConstruction furnace, FurnaceType fire) => DataManager.Live.Config.GetTemperatureProfit(furnace.WarmthAt(fire)).Profit;

    /// <summary>A storm is soon over, and who sleeps makes nothing anyway.</summary>
    bool IsWorthMore(FurnaceConstruction furnace) => _storm.Phase >= 0 && DataManager.Save.TimeModel.Model is not { State: StateType.Sleep }
        && ProfitAt(furnace, FurnaceType.Boost) - ProfitAt(furnace, FurnaceType.Normal) >= Much;

    /// <summary>
    /// Fuel soon runs out, and somebody could make more of it. A new tier may burn what was never needed before. Where somebody is idle beside an empty workshop
    /// nobody waits until then.
    /// </summary>
    static FuelShortage? Shortage(FurnaceConstruction furnace)
    {
        if (DataManager.Save is not { Tutorial.CurTut: 0, Furnace.State: not FurnaceType.Off and var fire }) return null;
        var burnt = furnace.BurntInAMinute(fire);
        if (FuelShortage.Find(burnt) is not { Maker: var maker } shortage) return null;
        var canStaff = NextJob.CanStaff(maker);
        return canStaff && shortage.Made == 0
            || (canStaff || UIPickWorkerManagement.IsEmpty(maker)) && FuelShortage.Find(burnt, DataManager.Live.Config.Furnace_WarningMinutes) is not null ? shortage : null;
    }

    /// <summary>However many logs there are: it may burn only firewood, and a few pieces of that don't light it.</summary>
    static string Lacks(MaterialData fuel) => Localisation.Get("Fire/Out", fuel.Type.ToNameText(), fuel.Save.Value.ShowInt(), Math.Ceiling(fuel.Value).Show());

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
        if (_shortage is { Maker: var maker })
        {
            if (!NextJob.Staff(maker)) GameScene.Instance?.Show<UIWorkerManagement>(maker);
        }
        else if (DataManager.Save.Furnace.State != FurnaceType.Off || HasFuel(furnace)) furnace.SetState(FurnaceType.Normal);
        else if (!GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { Needed(furnace).ToLootData() }))) furnace.Press?.Click();
    }
}
