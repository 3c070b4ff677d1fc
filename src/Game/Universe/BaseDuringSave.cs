/// <summary>Buildings that evolve, and the currency that pays for it.</summary>
public sealed class BaseDuringSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>
    /// By construction number; the Id inside an item is its place in the Config list instead.
    /// </summary>
    public Dictionary<int, BaseDuringItemSave> Dictionary = [];
    public bool Bet;
    /// <summary>What was earned and not spent yet.</summary>
    public MaterialData Data = new() { Type = MaterialType.Cash };
    /// <summary>Levels bought since the last reset.</summary>
    public int Progress;
    public int Reset;
    public int Prepay;

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        Data ??= new MaterialData { Type = MaterialType.Cash };
    }

    public override void Clear()
    {
        base.Clear();
        // The amount is emptied but the object stays, and with it the currency that Tracking
        // compares against.
        Data.Value = 0;
        Bet = false;
        Progress = Reset = Prepay = 0;
        Dictionary.Clear();
    }

    public void UniverseClear() => Clear();

    public void Init()
    {
        var rows = DataManager.Base.Map.Data.BaseDuring?.Config ?? [];
        // Can run again at any time: TryAdd passes over known buildings, which keep their Id,
        // level and evolutions, and only an added one marks the save. A map without a trading
        // house gives an empty list.
        for (var i = 0; i < rows.Count; i++)
            if (Dictionary.TryAdd(rows[i].Construction, new BaseDuringItemSave { Id = i })) Dirty();
    }

    public void ToggleBet() => SetBet(!Bet);

    public void SetBet(bool bet)
    {
        Bet = bet;
        Dirty();
    }

    public void Tracking(MaterialData earn)
    {
        // Earnings in another currency are passed over without an event.
        if (earn.Type == Data.Type) Tracking(earn.Value);
    }

    public void Tracking(double value)
    {
        Data.Increase(value, true);
        Dirty();
        // Listeners get the new balance, not the amount earned.
        this.PostEvent(EventID.BaseDuringChange, Data.Value);
    }

    public void Consume(double value)
    {
        Data.Subtract(value, true);
        Dirty();
        this.PostEvent(EventID.BaseDuringChange, Data.Value);
    }

    /// <summary>
    /// An equal balance is enough: 100 pays for 100.
    /// </summary>
    public bool IsEnough(double value) => value <= Data.Value;

    public void SetPayReset(int value)
    {
        // Below zero counts as none, so -3 is stored as 0.
        Prepay = Math.Max(0, value);
        Dirty();
    }

    public void EarlyReset()
    {
        // Takes back levels, cash and progress and counts one more reset. Evolutions, the bet and
        // the prepaid value stay, unlike in Clear, which drops the buildings altogether.
        foreach (var item in Dictionary.Values) item.Level = 0;
        Data.Value = 0;
        Progress = 0;
        Reset++;
        Dirty();
    }

    public void IncreaseProgress(int value)
    {
        Progress += value;
        Dirty();
    }
}

/// <summary>One building that evolves.</summary>
public sealed class BaseDuringItemSave
{
    public int Id;
    public int Level;
    public int EvolveProgress;

    public void Upgrade() => SetLevel(Level + 1);

    public void SetLevel(int level)
    {
        Level = level;
        DataManager.Save.BaseDuring.Dirty();
    }

    public void Evolve()
    {
        // Kept apart from Level, so a reset of the levels doesn't undo it. Each evolution also
        // counts towards goals.
        EvolveProgress++;
        DataManager.Save.BaseDuring.Dirty();
        Goals.Done(RequireType.Evolve);
    }

    public void Save() => DataManager.Save.BaseDuring.Save();
}
