namespace Brindlemoor.Game;

/// <summary>The switch that lets a building's villagers work through the night.</summary>
public sealed class OTConstruction : MonoEngine<BaseConstruction>
{
    SOGardenStat _soGardenStat = null!;
    SOConstruction sOConstruction = null!;
    Event<int> _evtOtConstruction = null!;
    BaseConstruction _construction = null!;

    /// <summary>Overtime is on.</summary>
    public bool Choose => DataManager.Save.OT.GetOT(_construction.Save.Id);
    /// <summary>It is night, and they work.</summary>
    public bool IsOt => Choose && DataManager.Save.TimeModel.Model!.State == StateType.Sleep;
    public bool IsGetProfit => IsOt && DataManager.Live.Local.Mode == GameMode.Normal;

    public override void Init(BaseConstruction data) => _construction = data;

    public void Toggle()
    {
        DataManager.Save.OT.Toggle(_construction.Save.Id);
        _evtOtConstruction.Raise(_construction.Save.Id);
    }

    /// <summary>Switches overtime on for a player who knows about it.</summary>
    public void AutoOt()
    {
        if (!Choose && sOConstruction.Ot.Contains(_construction) && DataManager.Save.Tutorial.Has(Lesson.FirstOvertime)) Toggle();
    }

    /// <summary>The share of a day's work that a piece of work yields now.</summary>
    public double GetProfit() => IsGetProfit ? _soGardenStat.NightProfit : 1;
}
