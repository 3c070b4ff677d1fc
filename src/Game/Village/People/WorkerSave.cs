/// <summary>One villager: looks, work, bed and needs.</summary>
public sealed class WorkerSave
{
    public int Id;
    /// <summary>-1 until the villager first shows up.</summary>
    public int Skin = -1;
    public string Clothes = "0";
    public int WorkConstruction = -1;
    public int WorkPosition = -1;
    public int GeneratorConstruction = -1;
    public int GeneratorPosition = -1;
    public Dictionary<StatType, double> Stats = [];
    /// <summary>How often each need may still fell the villager before it kills.</summary>
    public Dictionary<StatType, int> Exhausteds = [];
    public ExhaustedProcess ExhaustedProcess = new();
    /// <summary>Where the villager fell.</summary>
    public Vector3 Position;
    /// <summary>Until then hunger sends nobody to bed.</summary>
    public DateTime DontSleepHungryTime;
    public bool Exist = true;
    /// <summary>How many had his place before him.</summary>
    public int Before;

    public bool Alive => Exist && !New;
    public bool New => Skin == -1;
    public bool Free => Alive && WorkPosition == -1;
    public bool Work => Alive && WorkPosition != -1;

    /// <summary>Gives a newcomer a face.</summary>
    public void Init()
    {
        if (!Exist)
        {
            Exist = true;
            Dirty();
        }
        if (!New) return;
        SetSkin(MathExtension.Random(0, 1));
    }

    public void Dirty() => Owner.Dirty();

    public void SetSkin(int value)
    {
        if (Skin == value) return;
        Skin = value;
        Dirty();
    }

    public void SetClothes(string clothes)
    {
        if (Clothes == clothes) return;
        Clothes = clothes;
        Dirty();
    }

    public void InviteGenerator(int id, int position)
    {
        if (GeneratorConstruction == id && GeneratorPosition == position) return;
        (GeneratorConstruction, GeneratorPosition) = (id, position);
        Dirty();
    }

    public void InviteWork(int id, int position)
    {
        if (WorkConstruction == id && WorkPosition == position) return;
        (WorkConstruction, WorkPosition) = (id, position);
        Dirty();
        this.PostEvent(EventID.WorkerInvite, new InviteConstructionData(id, Id));
    }

    public void UnInviteWork()
    {
        if (WorkPosition == -1 && WorkConstruction == -1) return;
        var left = WorkConstruction;
        WorkConstruction = WorkPosition = -1;
        Dirty();
        this.PostEvent(EventID.WorkerUnInvite, new InviteConstructionData(left, Id));
    }

    /// <summary>A need that was never touched is satisfied.</summary>
    public double GetStat(StatType stat) => Stats.GetValueOrDefault(stat, 1);

    public void SetStat(StatType stat, double value)
    {
        Stats[stat] = Row(stat) is null ? value : Math.Clamp((float)value, 0, 1);
        CheckExhausted(stat);
        Owner.Dirty();
    }

    /// <summary>A need that is wholly satisfied is forgiven all that it did.</summary>
    public void CheckExhausted(StatType stat)
    {
        if (Row(stat) is not { } row) return;
        if (Stats.GetValueOrDefault(stat) == 1) Exhausteds[stat] = row.TimeToDie;
        else Exhausteds.TryAdd(stat, row.TimeToDie);
    }

    public bool CanExhausted(StatType stat) => !CanDie(stat);

    public bool CanDie(StatType stat)
    {
        CheckExhausted(stat);
        return Exhausteds.TryGetValue(stat, out var left) && left == 0;
    }

    public void StartExhausted(StatType stat, float x, float y, float z)
    {
        CheckExhausted(stat);
        if (Row(stat) is { } row)
        {
            Exhausteds[stat]--;
            ExhaustedProcess.Time = row.TimeRecovery;
        }
        Position = new Vector3(x, y, z);
        Owner.Dirty();
    }

    public void SetExhausted(StatType type)
    {
        if (ExhaustedProcess.Type == type) return;
        ExhaustedProcess.Type = type;
        Owner.Dirty();
    }

    public void DontSleepHungry(double seconds)
    {
        DontSleepHungryTime = DateTimeManager.NowUtc.AddSeconds(seconds);
        Owner.Dirty();
    }

    /// <summary>The place stays: a newcomer takes it.</summary>
    public void Dead()
    {
        Exist = false;
        Before++;
        Skin = -1;
        Stats.Clear();
        Exhausteds.Clear();
        ExhaustedProcess.Time = 0;
        Dirty();
        DataManager.Save.Hunting.RemoveAttack(Id);
        // Else the newcomer would collapse of a cold that he never felt.
        Owner.RemoveExhaustedTemperature(Id);
    }

    static StatEntity? Row(StatType stat) => DataManager.Base.Stat.Entities.GetValueOrDefault(stat);

    static WorkersSave Owner => DataManager.Save.Worker;
}

/// <summary>What felled a villager and how long it takes to get up again.</summary>
public sealed class ExhaustedProcess
{
    public StatType Type = StatType.Physical;
    /// <summary>Seconds left.</summary>
    public float Time;

    public void Process(float value) => SetTime(Time - value);

    public void SetTime(float value)
    {
        Time = value;
        DataManager.Save.Worker.Dirty();
    }
}
