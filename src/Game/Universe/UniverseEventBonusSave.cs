/// <summary>Bonuses of the side village that last for some minutes.</summary>
public sealed class UniverseEventBonusSave : BaseDataSave, IUniverse, IFixUniverse
{
    public Dictionary<UniverseEventBonusType, UniverseEventBonusItemSave> Event = [];

    public override void Fix()
    {
        base.Fix();
        Event ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Event.Clear();
    }

    public void UniverseClear() => Clear();

    /// <summary>
    /// True only the first time for a type; an existing record keeps its time and flags.
    /// </summary>
    public bool InitEvent(UniverseEventBonusType type)
    {
        if (!Event.TryAdd(type, new UniverseEventBonusItemSave { IdBonus = type })) return false;
        Dirty();
        return true;
    }

    public bool GetEventData(UniverseEventBonusType type, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out UniverseEventBonusItemSave? record) => Event.TryGetValue(type, out record);
}

/// <summary>One such bonus.</summary>
public sealed class UniverseEventBonusItemSave
{
    public UniverseEventBonusType IdBonus;
    /// <summary>It was introduced to the player.</summary>
    public bool IsActive;
    public bool IsUsingEvent;
    /// <summary>
    /// The moment when the bonus runs out, in UTC.
    /// </summary>
    public DateTime CurrentTime;

    /// <summary>
    /// What is left; negative once the bonus has run out.
    /// </summary>
    public TimeSpan Time => CurrentTime - DateTimeManager.NowUtc;

    /// <summary>
    /// The argument sets only IsActive; the bonus counts as in use either way.
    /// </summary>
    public void ActiveEvent(bool isActive)
    {
        IsActive = isActive;
        IsUsingEvent = true;
        Dirty();
    }

    /// <summary>Lengthens a running bonus, or begins one now.</summary>
    public void AddMinute(float min)
    {
        // With 4 minutes left, adding 10 leaves 14. If it ran out an hour ago, counting starts
        // from now and leaves 10, so the hour isn't taken off.
        CurrentTime = (Time > TimeSpan.Zero ? CurrentTime : DateTimeManager.NowUtc).AddMinutes(min);
        Dirty();
    }

    /// <summary>
    /// Clears the flag alone: CurrentTime stays, so Time may still be positive afterwards.
    /// </summary>
    public void EndEvent()
    {
        IsUsingEvent = false;
        Dirty();
    }

    static void Dirty() => DataManager.Save.UniverseEventBonus.Dirty();
}

/// <summary>What brings a bonus.</summary>
public enum UniverseEventBonusType
{
    TaskBonus = 1, SlotmachineBonus = 2,
}
