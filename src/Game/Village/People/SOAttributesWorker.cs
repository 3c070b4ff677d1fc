namespace Brindlemoor.Game;

/// <summary>How many have collapsed from the cold.</summary>
public sealed class SOAttributesWorkerSick : SOEntity, ISOAttributesWorker, INotifyCondition
{
    public int GetNumberWorkerSick()
    {
        var sick = 0;
        foreach (var worker in DataManager.Save.Worker.Dictionary.Values)
            if (worker is { Alive: true, ExhaustedProcess: { Type: StatType.Temperature, Time: > 0 } }) sick++;
        return sick;
    }

    public bool CheckWarning() => GetNumberWorkerSick() > 0;
    public bool CheckNoti() => GetNumberWorkerSick() > 0;
}

/// <summary>How long newcomers hesitate.</summary>
public sealed class SOAttributesWorkerCooldown : SOEntity, ISOAttributesWorker
{
    /// <summary>Days without a death until they stop hesitating.</summary>
    public int GetDayReset() => DataManager.Live.Config.Worker_NextDayInGameReset;
    /// <summary>Seconds between two arrivals.</summary>
    public int GetCooldownVillager() => DataManager.Save.WorkerSpawn.DelayTime + DataManager.Live.Config.Worker_SpawnSeconds;
    public bool CheckWarning() => false;
}

/// <summary>Everything about the villagers that the player can be warned of.</summary>
public sealed class SOAttributesWorkerManager : SOManager
{
    public bool CheckWarning() => Entities.OfType<ISOAttributesWorker>().Any(attribute => attribute.CheckWarning());
}

/// <summary>The red dot on the button that leads to the villagers. Side villages look after themselves.</summary>
public sealed class SONotifyWorker : SOEntity
{
    [Authored] internal List<SOEntity> _entitiesNotify = [];

    public bool CheckNoti() => DataManager.Live.Local.Mode == GameMode.Normal && _entitiesNotify.Exists(static entity => entity is INotifyCondition condition && condition.CheckNoti());
}
