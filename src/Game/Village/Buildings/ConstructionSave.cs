/// <summary>One building: what is built, how far its machines are, who works there.</summary>
public sealed class ConstructionSave
{
    public int Id;
    /// <summary>Levels by machine.</summary>
    public Dictionary<int, int> Machines = [];
    public List<WorkPositionSave> Positions = [];
    public int Tier;
    /// <summary>Not built yet.</summary>
    public bool Lock;
    /// <summary>When the work on it ends.</summary>
    public DateTime Time;
    public bool IsUpgrading;
    public bool IsBuilding;
    /// <summary>The player hasn't seen it finished.</summary>
    public bool IsNew;

    public ConstructionSave() { }

    public ConstructionSave(ConstructionEntity row)
    {
        Id = row.Id;
        Lock = row.Build.Time > TimeSpan.Zero;
        AddPositions(row);
        foreach (var machine in row.Machine.Keys) Machines.Add(machine, 0);
    }

    public bool IsOpenAllPosition => !Lock && Positions.All(p => !p.Lock);
    /// <summary>How many places have been paid for.</summary>
    public int Rooms => Row.Build.StartSlot + Machines.Sum(machine => Row.Machine[machine.Key].Take(machine.Value).Count(static level => level.HasRoom));
    public bool IsInUpgrade => IsUpgrading && Remaining > TimeSpan.Zero;
    public bool IsInBuild => Lock && IsBuilding && Remaining > TimeSpan.Zero;

    internal TimeSpan Remaining => Time - DateTimeManager.NowUtc;

    /// <summary>Follows the work places and machines of the table.</summary>
    public void Fix(ConstructionEntity row)
    {
        if (AddPositions(row)) Dirty();
        // A place that no level opens any more was never anybody's.
        if (Positions.RemoveAll(place => place.Lock && place.Id >= row.Build.Slot) > 0) Dirty();
        foreach (var machine in row.Machine.Keys)
            if (Machines.TryAdd(machine, 0)) Dirty();
        foreach (var machine in Machines.Keys.Where(machine => !row.Machine.ContainsKey(machine)).ToArray())
        {
            Machines.Remove(machine);
            Dirty();
        }
        Tier = Within(Tier, row.Tier.Count, "tier");
        foreach (var (machine, levels) in row.Machine) Machines[machine] = Within(Machines[machine], levels.Count, $"machine {machine}");
    }

    /// <summary>Nothing is higher than its table.</summary>
    int Within(int value, int most, string what)
    {
        if (value >= 0 && value <= most) return value;
        Log.Warning($"[ConstructionSave] {what} of construction {Id} can't be {value}");
        Dirty();
        return Math.Clamp(value, 0, most);
    }

    bool AddPositions(ConstructionEntity row) => Positions.FillTo(row.Build.Slot, i => new WorkPositionSave { Id = i, Lock = i >= row.Build.StartSlot });

    /// <summary>The first machine has the level that the next tier asks for.</summary>
    public bool IsRequireLevel() => !Lock && Tier < Row.Tier.Count && Machines.GetValueOrDefault(0) >= Row.Tier[Tier].Level;

    /// <summary>A machine's next level comes only with the building's next tier.</summary>
    public bool WaitsForTier(int machine)
    {
        var (level, levels) = (Machines[machine], Row.Machine[machine]);
        return level < levels.Count && Tier < levels[level].Tier;
    }

    /// <summary>The next tier is allowed as far as the building has evolved.</summary>
    public bool IsLimitTier()
    {
        if (DataManager.Base.Map.Data.BaseDuring is not { } rules || rules.Evolve.GetValueOrDefault(Id)?.ContainsKey(Tier + 1) != true) return true;
        if (rules.EvolveList.Find(steps => steps[0].ConstructionId == Id) is not { } evolution) return true;
        var progress = DataManager.Save.BaseDuring.Dictionary.GetValueOrDefault(Id)?.EvolveProgress ?? 0;
        return !Lock && (progress >= evolution.Count || Tier < evolution[progress].LockedTier - 1);
    }

    public void Upgrade(double seconds)
    {
        Time = DateTimeManager.NowUtc.AddSeconds(seconds);
        IsUpgrading = true;
        Dirty();
    }

    public void Build(double seconds)
    {
        Time = DateTimeManager.NowUtc.AddSeconds(seconds);
        IsBuilding = true;
        Dirty();
    }

    public void DoneUpgrade()
    {
        Tier++;
        IsUpgrading = false;
        Finish();
        var mode = DataManager.Live.Local.Mode;
        Goals.Done(RequireType.UpgradeTier);
        Goals.Done(RequireType.UpgradeTierMap);
        Goals.Done(RequireType.UpgradeDoneAnyConstruction);
        Goals.Done(RequireType.BuildOrUpgradeAnyConstruction, mode);
        if (mode != GameMode.Normal) return;
        // Whatever makes something can work overtime.
        if (Row.Product is not null) Goals.Done(RequireType.UpgradeTierConstructionMainVillage);
        Goals.Done(RequireType.UpgradeTierTypeConstruction, Row.Type);
    }

    public void DoneBuild(bool isTracking)
    {
        Lock = false;
        IsBuilding = false;
        Finish();
        if (!isTracking) return;
        Goals.Done(RequireType.Build);
        Goals.Done(RequireType.BuildOrUpgradeAnyConstruction, DataManager.Live.Local.Mode);
    }

    public void SetNew(bool value)
    {
        IsNew = value;
        Dirty();
    }

    public void UpgradeMachine(int index)
    {
        Machines[index]++;
        Dirty();
        Goals.Done(RequireType.UpgradeMachine);
        Goals.Done(RequireType.TotalUpgradeMachineConstruction);
    }

    /// <summary>Brings the end of the work nearer. -1 finishes it.</summary>
    public void ReduceTime(double seconds, bool isSkip)
    {
        var minutes = Remaining.TotalMinutes;
        if (seconds == -1) seconds = (Math.Truncate(minutes) + 1) * 60;
        else minutes = Math.Min(minutes, seconds / 60);
        Time = Time.AddSeconds(-seconds);
        Dirty();
        if (isSkip && DataManager.Live.Local.Mode == GameMode.Normal) Goals.Done(RequireType.SkipXMinMainVillage, value: minutes);
    }

    public void Dirty() => Owner.Dirty();
    public void Save() => Owner.Save();

    void Finish()
    {
        if (Remaining > TimeSpan.Zero) Time = DateTimeManager.NowUtc;
        IsNew = true;
        Dirty();
    }

    ConstructionEntity Row => DataManager.Base.Map.Data.Construction[Id];

    static ConstructionsSave Owner => DataManager.Save.Construction;
}

/// <summary>One place to work or to sleep.</summary>
public sealed class WorkPositionSave
{
    public int Id;
    /// <summary>Seconds into the running piece of work.</summary>
    public double TimeWorking;
    public bool Lock = true;
    /// <summary>Somebody is there.</summary>
    public bool Join;

    public void SetTimeWorking(double value)
    {
        TimeWorking = value;
        Dirty();
    }

    public void Unlock()
    {
        Lock = false;
        Dirty();
    }

    public void SetJoin(bool value)
    {
        Join = value;
        Dirty();
    }

    public void Dirty() => DataManager.Save.Construction.Dirty();
}
