namespace Brindlemoor.Game;

/// <summary>A villager's needs: they fall with what he does, and his face, his bars and his sign show it.</summary>
public sealed class StatEngine(WorkerActor worker)
{
    /// <summary>Whoever crosses it is sorted anew where the player picks villagers.</summary>
    const double Weak = 0.3f;

    SOGardenStat _soGardenStat = null!;
    SOTemperature temperature = null!;
    SOTimeManager _clock = null!;
    readonly List<StatType> _forceShowBar = [];
    Attachment _attachment = Attachment.None;

    /// <summary>No fire keeps the village warm enough to stand still in.</summary>
    public bool IsFreezing { get; private set; }

    /// <summary>He says so himself.</summary>
    public bool IsTired => worker.Save.GetStat(StatType.Physical) <= Needs[StatType.Physical].Emoji;

    /// <summary>So many minutes without a rest don't fell him.</summary>
    /// <param name="isFresh">They don't even tire him.</param>
    public bool CanWorkFor(long minutes, bool isFresh = false)
    {
        var rest = Needs[StatType.Physical];
        return worker.Save.GetStat(StatType.Physical) - minutes * rest.WorkingLossy * _soGardenStat.GetStatValue(StatType.PhysicalReduce) >= (isFresh ? rest.Emoji : rest.Exhausted);
    }

    static OrderedDictionary<StatType, StatEntity> Needs => DataManager.Base.Stat.Entities;

    /// <summary>A newcomer has what the table gives him.</summary>
    internal void Enter()
    {
        Feel();
        foreach (var need in Needs.Values)
            if (!worker.Save.Stats.ContainsKey(need.Stat)) worker.Save.SetStat(need.Stat, need.Value);
        Show();
    }

    /// <summary>All of it anew: who has changed clothes has a rested face at first.</summary>
    internal void Show()
    {
        _attachment = Attachment.None;
        foreach (var need in Needs.Values) Show(need);
    }

    internal void Exit() => _forceShowBar.Clear();

    /// <summary>A need, or what the map makes of villagers.</summary>
    public double GetStat(StatType stat)
    {
        if (Needs.ContainsKey(stat)) return worker.Save.GetStat(stat);
        foreach (var given in DataManager.Base.Map.Data.StatWorker)
            if (given.Type == stat) return given.Value;
        return 1;
    }

    public void SetStat(StatType stat, double value)
    {
        worker.Save.SetStat(stat, value);
        if (Needs.TryGetValue(stat, out var need)) Show(need);
    }

    public void ChangeStat(StatType stat, double extra)
    {
        if (extra == 0) return;
        var old = worker.Save.GetStat(stat);
        SetStat(stat, old + extra);
        if (stat is StatType.Physical or StatType.Hungry && (old > Weak && old + extra < Weak || old < Weak && old + extra > Weak))
            this.PostEvent(EventID.ChangeStatusActorPickWorker);
    }

    /// <summary>Shows a need for as long as something is done about it.</summary>
    public void ForceShowBar(StatType stat)
    {
        if (_forceShowBar.Contains(stat)) return;
        _forceShowBar.Add(stat);
        Show(Needs[stat]);
    }

    public void KillForceShowBar(StatType stat)
    {
        if (_forceShowBar.Remove(stat)) Show(Needs[stat]);
    }

    /// <summary>The need that fells him now, or none.</summary>
    public StatType? IsExhaust()
    {
        var (save, id) = (DataManager.Save, worker.Save.Id);
        var bringsFood = save.Hunting.States.TryGetValue(id, out var hunt) && hunt == HuntingState.BringFood;
        if (!bringsFood && save.Worker.Exhausted.Contains(id)) return StatType.Temperature;
        if (!save.Tutorial.Has(Lesson.CarryHim)) return null;
        if (IsDown(StatType.Physical)) return StatType.Physical;
        if (IsDown(StatType.Hungry) && DateTimeManager.NowUtc > worker.Save.DontSleepHungryTime) return StatType.Hungry;
        return null;
    }

    /// <summary>A minute of the village's clock.</summary>
    internal void OnChangeTime()
    {
        Feel();
        if (worker.State.Type is StateType.Exhausted or StateType.Die) return;
        foreach (var need in Needs.Values) Pass(need.Stat, -Loss(need));
        if (DataManager.Live.Local.Mode == GameMode.Normal)
            Pass(StatType.Temperature, DataManager.Live.Config.GetTemperatureToTemperatureWorker(temperature.GetStat(StatType.Temperature)).Temperature);
    }

    /// <summary>While the clock is held, people get no worse.</summary>
    void Pass(StatType stat, double extra)
    {
        if (extra > 0 || !_clock.IsHeld) ChangeStat(stat, extra);
    }

    void Feel() => IsFreezing = DataManager.Live.Config.GetTemperatureProfit(temperature.GetStat(StatType.Temperature)).Type == TemperatureType.VeryCold;

    double Loss(StatEntity need)
    {
        var own = need.Stat == StatType.Physical ? _soGardenStat.GetStatValue(StatType.PhysicalReduce) : 1;
        return worker.State.Type switch
        {
            StateType.Work when worker.WorkState.CanWork => need.WorkingLossy * own,
            StateType.Work or StateType.Free => need.NotWorkingLossy * own - (need.Stat == StatType.Physical ? RestOfFree() : 0),
            StateType.Sleep when need.Stat != StatType.Physical => need.NotWorkingLossy * own,
            StateType.Eat when need.Stat != StatType.Hungry => need.NotWorkingLossy * own,
            _ => 0,
        };
    }

    /// <summary>Who has nothing to do rests a little, as long as there is a home to rest in.</summary>
    double RestOfFree()
    {
        if (worker.GetGeneratorConstruction() is not { } home) return 0;
        var config = DataManager.Live.Config;
        return home.Data.GetStat(StatType.Physical) * config.Time_SecondsGameMinutesInGame / (home.Data.GetStat(StatType.TimeWork) * 100) * config.Activity_Free_RatePhysicalRecover;
    }

    /// <summary>One sees it: a full stomach doesn't make up for a short night.</summary>
    bool IsWorn(StatType stat) => worker.Save.GetStat(stat) is var value && value >= Needs[stat].Exhausted && value <= Needs[stat].Emoji;

    bool IsDown(StatType stat) => worker.Save.GetStat(stat) < Needs[stat].Exhausted;

    void Show(StatEntity need)
    {
        var value = worker.Save.GetStat(need.Stat);
        if (need.Stat is StatType.Physical or StatType.Hungry) ShowFace(IsWorn(StatType.Physical) || IsWorn(StatType.Hungry) ? Attachment.Tired : Attachment.Normal);
        worker.UI.SetTrouble(Enum.GetName(need.Stat)!, value <= need.Emoji);
        worker.UI.SetBar(need.Stat, value, value <= need.Bar || _forceShowBar.Contains(need.Stat));
    }

    void ShowFace(Attachment face)
    {
        if (face == _attachment) return;
        _attachment = face;
        worker.Rig.ShowAttachment(Constant.AttachmentFaceWorker, Constant.AttachmentFace[face]);
    }
}
