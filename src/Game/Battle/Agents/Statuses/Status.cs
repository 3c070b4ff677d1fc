/*
 * Holds an agent's statuses from their making to their removal. TryAddStatus checks immunity and
 * stacking, Create builds the status and lists it, and AddStatus then begins it. Each step,
 * OnExecute runs them and afterwards removes those that have expired. Clearing mostly just stops a
 * status, which runs its end at once but leaves it listed until that removal, so whoever reads
 * Statuses must look at IsRunning too.
 */
namespace Brindlemoor.Game.Battle;

/// <inheritdoc cref="IStatus"/>
public sealed class Status : BaseEngine, IStatus
{
    /// <summary>Where their objects hang; by default on the agent himself.</summary>
    internal Transform? _statusContainer, _statusSilentContainer;
    /// <summary>What the agent is immune to from the start.</summary>
    internal Type[] _immunes = [];

    readonly List<StatusBase> _statuses = [], _pass = [];
    /// <summary>
    /// Holds a tag once for each grant, and Remove takes out one. The tags checked when adding are
    /// plain class names.
    /// </summary>
    readonly List<string> _immuneTags = [];

    /// <summary>Told the agent, who did it, and the status.</summary>
    public event Action<Agent, Agent?, StatusBase>? OnStatusAdded;

    public IReadOnlyList<StatusBase> Statuses => _statuses;

    protected override void OnInit()
    {
        foreach (var type in _immunes) _immuneTags.Add(type.Name);
    }

    public void SetImmune(string tag, bool immune)
    {
        if (immune) _immuneTags.Add(tag);
        else _immuneTags.Remove(tag);
    }

    public bool IsImmune(string tag) => _immuneTags.Contains(tag);

    /// <summary>
    /// Counts ended ones too, until they are removed.
    /// </summary>
    public int CountStatus(Type type)
    {
        var count = 0;
        foreach (var status in _statuses)
            if (status.GetType() == type) count++;
        return count;
    }

    public int CountStatus(Type type, Agent? source)
    {
        var count = 0;
        foreach (var status in _statuses)
            if (status.GetType() == type && ReferenceEquals(status.Source, source)) count++;
        return count;
    }

    public bool HasStatus(Agent source) => _statuses.Exists(status => status.Source == source);
    public bool HasStatusWithTag(string tag) => _statuses.Exists(status => status.Tagger.HasTag(tag));
    /// <summary>
    /// Gives the oldest one of exactly that class, so asking for a base such as ShieldStatus finds
    /// nothing.
    /// </summary>
    public T? GetStatus<T>() where T : StatusBase => (T?)_statuses.Find(static status => status.GetType() == typeof(T));
    public T? GetStatus<T>(Agent source) where T : StatusBase => (T?)_statuses.Find(status => status.GetType() == typeof(T) && status.Source == source);

    public void ClearStatus(StatusBase status, bool forced)
    {
        if (forced || !status.Permanent) status.Stop();
    }

    public void ClearAllStatus(bool forced) => Clear(static _ => true, forced);
    public void ClearStatuses(string tag, bool forced) => Clear(status => status.Tagger.HasTag(tag), forced);
    public void ClearStatuses(Agent source, bool forced) => Clear(status => status.Source == source, forced);
    public void ClearStatuses<T>(Agent source, bool forced) where T : StatusBase => Clear(status => status.GetType() == typeof(T) && status.Source == source, forced);

    /// <summary>
    /// Removes at once, so that before a replacement begins the old one's OnEnd has run, even if it
    /// was only cancelled.
    /// </summary>
    public void ClearStatuses(Type type, bool forced)
    {
        for (var i = _statuses.Count - 1; i >= 0; i--)
        {
            // The end of one may have taken others with it.
            if (i >= _statuses.Count) continue;
            var status = _statuses[i];
            if (status.GetType() == type && (forced || !status.Permanent)) Remove(status);
        }
    }

    public void AddStatuses(Agent source, IReadOnlyList<Template?> statuses)
    {
        foreach (var template in statuses)
            if (template is not null) AddStatus(source, template, false);
    }

    public StatusBase? AddStatus(Agent? source, Template? statusTemplate, bool forced)
    {
        var status = AddStatusWithoutStart(source, statusTemplate, forced);
        if (status != null) status.Begin();
        return status;
    }

    public StatusBase? AddStatusWithoutStart(Agent? source, Template? statusTemplate, bool forced) =>
        TryAddStatus(source, statusTemplate, out var status, forced) ? status : null;

    /// <summary>
    /// True with a null status means that the rules allowed it but the agent is dead, so callers
    /// must check the status as well.
    /// </summary>
    public bool TryAddStatus(Agent? source, Template? statusTemplate, out StatusBase? status, bool forced)
    {
        status = null;
        if (statusTemplate is null)
        {
            Log.Error($"Status Prefab is null {source}");
            return false;
        }
        // The rules are read from the template's sample, so a refused status is never built.
        if (statusTemplate.Sample.Get<StatusBase>() is not { } kind) return false;
        var type = kind.GetType();
        if (!forced && IsImmune(type.Name)) return false;
        // Force skips immunity, not these rules. An overriding kind clears its like from any
        // source, except permanent ones. Others count per source: with MaxStack 3, two sources can
        // put on three each, and with 0 even the first is refused.
        if (kind.Override) ClearStatuses(type, false);
        else if (!kind.Stackable || CountStatus(type, source) >= kind.MaxStack) return false;
        if (!Agent.IsDead) status = Create(statusTemplate, source);
        return true;
    }

    public override void OnExecute()
    {
        if (Locked || _statuses.Count == 0) return;
        // What one does may begin and end others.
        _pass.Clear();
        // A status added during the pass is not in this copy and first executes in the next step.
        _pass.AddRange(_statuses);
        for (var i = _pass.Count - 1; i >= 0; i--) _pass[i].Execute();
        // A loop of its own, so that one ended by another during the pass still goes in this step.
        for (var i = _pass.Count - 1; i >= 0; i--)
            if (_pass[i] == null || _pass[i].IsExpired) Remove(_pass[i]);
    }

    StatusBase Create(Template template, Agent? source)
    {
        var container = template.Has<Silent>() ? _statusSilentContainer : _statusContainer;
        var made = template.Build();
        (made.Transform.LocalPosition, made.Transform.LocalEuler) = (Vector3.Zero, Vector3.Zero);
        (container ?? Agent.Transform).Object.Children.Add(made);
        var status = made.Get<StatusBase>()!;
        status.SetSource(source);
        status.SetAgent(Agent);
        _statuses.Add(status);
        // Told before Begin, so the status has its agent and source but isn't running yet.
        OnStatusAdded?.Invoke(Agent, source, status);
        return status;
    }

    void Clear(Predicate<StatusBase> matches, bool forced)
    {
        // Backwards, and with the count checked again, because the end of one status may remove
        // others.
        for (var i = _statuses.Count - 1; i >= 0; i--)
            if (i < _statuses.Count && matches(_statuses[i])) ClearStatus(_statuses[i], forced);
    }

    void Remove(StatusBase status)
    {
        // Taken off the list before Stop, so its OnEnd no longer finds it there and a second
        // Remove does nothing.
        if (!_statuses.Remove(status) || status == null) return;
        status.Stop();
        status.Object.Destroy();
    }
}
