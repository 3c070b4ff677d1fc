/// <summary>Villagers on their way, and how long the next one takes. After a death they hesitate for some days.</summary>
public sealed class WorkerSpawnSave : BaseDataSave, INextDayInGameNormal, IChangeMap
{
    public List<int> Stack = [];
    /// <summary>Seconds until the next arrival; -1 before the first count.</summary>
    public int CurrentTime = -1;
    /// <summary>
    /// Added only when NextSpawn sets a new count; a count already running isn't lengthened.
    /// </summary>
    public int DelayTime;
    public int DayInGame;

    public bool IsComing => Stack.Count > 0 && CurrentTime > 0;

    public override void Fix()
    {
        base.Fix();
        Stack ??= [];
        // Only -1 starts a count, so one that was saved half-way, or at 0, stays as it is.
        if (CurrentTime != -1) return;
        CurrentTime = DataManager.Live.Config.Worker_SpawnSeconds;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Stack.Clear();
        CurrentTime = -1;
        DelayTime = 0;
        DayInGame = 0;
    }

    public void ChangeMap(int from, int to)
    {
        // Clear puts CurrentTime back to -1; without that Fix would return early and the old map's
        // count would run on.
        Clear();
        Fix();
    }

    public void Register(int worker)
    {
        if (Stack.Contains(worker)) return;
        Stack.Add(worker);
        Dirty();
    }

    public void Confirm(int worker)
    {
        if (Stack.Remove(worker)) Dirty();
    }

    public void TickSpawn()
    {
        CurrentTime--;
        Dirty();
    }

    public void NextSpawn(int seconds)
    {
        CurrentTime = seconds + DataManager.Live.Config.Worker_SpawnSeconds + DelayTime;
        Dirty();
    }

    public void AddDelay(int value)
    {
        // With a maximum of 100, a delay of 80 plus 50 becomes 100; adding more then changes
        // nothing and marks nothing dirty.
        var delay = Math.Min(DataManager.Live.Config.Worker_MaxDelaySeconds, DelayTime + value);
        if (delay == DelayTime) return;
        DelayTime = delay;
        Dirty();
    }

    public void SetDayInGame(int value)
    {
        if (DayInGame == 0) return;
        DayInGame = value;
        Dirty();
    }

    public void NextDayInGame()
    {
        // Days are counted only while there is a delay to forget.
        if (DelayTime == 0) return;
        DayInGame++;
        // With a reset at 3, the third day clears delay and day count together, so a later delay
        // counts from 0 again.
        if (DayInGame >= DataManager.Live.Config.Worker_NextDayInGameReset)
        {
            DelayTime = 0;
            DayInGame = 0;
            this.PostEvent(EventID.WorkerNextDayInGameReset);
        }
        Dirty();
    }
}
