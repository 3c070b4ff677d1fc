namespace Brindlemoor.Game.Battle;

/// <summary>
/// The conditions that an agent is in: stunned, on fire, strengthened. A kind means exactly that class. Forced reaches those
/// who are immune, and ends what is permanent.
/// </summary>
public interface IStatus : IEngine
{
    /// <summary>Grants are counted: two of them need to be taken back twice.</summary>
    void SetImmune(string tag, bool immune);
    void SetImmune(Type type, bool immune) => SetImmune(type.Name, immune);
    void SetImmune<T>(bool immune) where T : StatusBase => SetImmune(typeof(T), immune);
    bool IsImmune(string tag);
    bool IsImmune(Type type) => IsImmune(type.Name);
    /// <summary>Immune to every single one; to none of them when there are none.</summary>
    bool IsImmune(IReadOnlyCollection<string> tags) => tags.Count > 0 && tags.All(IsImmune);

    /// <summary>All of them, in the order in which they came.</summary>
    IReadOnlyList<StatusBase> Statuses { get; }

    int CountStatus(Type type);
    int CountStatus(Type type, Agent? source);
    int CountStatus<T>() where T : StatusBase => CountStatus(typeof(T));
    int CountStatus<T>(Agent source) where T : StatusBase => CountStatus(typeof(T), source);
    bool HasStatus(Type type) => CountStatus(type) > 0;
    bool HasStatus<T>() where T : StatusBase => HasStatus(typeof(T));
    bool HasStatus<T>(Agent source) where T : StatusBase => CountStatus<T>(source) > 0;
    bool HasStatus(Agent source);
    bool HasStatusWithTag(string tag);
    T? GetStatus<T>() where T : StatusBase;
    T? GetStatus<T>(Agent source) where T : StatusBase;

    void ClearStatus(StatusBase status, bool forced);
    void ClearAllStatus(bool forced);
    void ClearStatuses(string tag, bool forced);
    void ClearStatuses(Agent source, bool forced);
    void ClearStatuses<T>(Agent source, bool forced) where T : StatusBase;
    /// <summary>These are gone at once, the others with the next step.</summary>
    void ClearStatuses(Type type, bool forced);
    void ClearStatuses<T>(bool forced) where T : StatusBase => ClearStatuses(typeof(T), forced);

    void AddStatuses(Agent source, IReadOnlyList<Template?> statuses);
    /// <summary>None when it was refused.</summary>
    StatusBase? AddStatus(Agent? source, Template? statusTemplate, bool forced = false);
    /// <summary>Leaves it to the caller to begin it.</summary>
    StatusBase? AddStatusWithoutStart(Agent? source, Template? statusTemplate, bool forced = false);
    bool TryAddStatus(Agent? source, Template? statusTemplate, out StatusBase? status, bool forced = false);
}

public sealed class NullStatus : NullEngine, IStatus
{
    public IReadOnlyList<StatusBase> Statuses => [];

    public void SetImmune(string tag, bool immune) { }
    public bool IsImmune(string tag) => false;
    public int CountStatus(Type type) => 0;
    public int CountStatus(Type type, Agent? source) => 0;
    public bool HasStatus(Agent source) => false;
    public bool HasStatusWithTag(string tag) => false;
    public T? GetStatus<T>() where T : StatusBase => null;
    public T? GetStatus<T>(Agent source) where T : StatusBase => null;
    public void ClearStatus(StatusBase status, bool forced) { }
    public void ClearAllStatus(bool forced) { }
    public void ClearStatuses(string tag, bool forced) { }
    public void ClearStatuses(Agent source, bool forced) { }
    public void ClearStatuses<T>(Agent source, bool forced) where T : StatusBase { }
    public void ClearStatuses(Type type, bool forced) { }
    public void AddStatuses(Agent source, IReadOnlyList<Template?> statuses) { }
    public StatusBase? AddStatus(Agent? source, Template? statusTemplate, bool forced) => null;
    public StatusBase? AddStatusWithoutStart(Agent? source, Template? statusTemplate, bool forced) => null;

    public bool TryAddStatus(Agent? source, Template? statusTemplate, out StatusBase? status, bool forced)
    {
        status = null;
        return false;
    }
}
