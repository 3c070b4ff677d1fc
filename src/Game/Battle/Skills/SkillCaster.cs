/*
 * Requests to cast only put a skill in a queue; OnExecute takes it out and casts it when it next
 * reaches the queue. Each pass runs all skills, refreshes which of them the random choice may
 * pick, and then either starts one queued skill or lets go of a finished one. Until CurrentSkill
 * is let go, it holds the queue back. OnInit has to come first, since casting and locking find
 * their skill through the id lookup that it fills.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Counts the cooldowns of the skills below it and casts what is asked for, one at a time.</summary>
public sealed class SkillCaster : BaseEngine, ISkillCaster
{
    readonly List<ISkill> _allSkills = [], _activeSkills = [], _availableSkills = [];
    readonly Queue<ISkill> _skillQueue = [];
    readonly Dictionary<int, ISkill> _allSkillLookup = [];

    public ISkill? CurrentSkill { get; private set; }
    public IReadOnlyList<ISkill> ActiveSkills => _activeSkills;
    public IReadOnlyList<ISkill> AllSkills => _allSkills;
    public bool HasWaitingSkills => _skillQueue.Count > 0;
    public bool HasAvailableSkill => _availableSkills.Count > 0;

    /// <summary>
    /// A waiting skill is enough to be busy, a running one only if it locks others and can't be
    /// interrupted. With an empty queue and only an interruptible skill running, this is false
    /// while IsExecuting is true.
    /// </summary>
    public bool IsBusy
    {
        get
        {
            if (HasWaitingSkills) return true;
            foreach (var skill in _allSkills)
                if (skill is { IsExecuting: true, LockOtherSkill: true, Interruptible: false }) return true;
            return false;
        }
    }

    public bool IsExecuting
    {
        get
        {
            foreach (var skill in _allSkills)
                if (skill is { IsExecuting: true }) return true;
            return false;
        }
    }

    protected override void OnInit()
    {
        Object.Collect(_allSkills);
        foreach (var child in Object.Children)
        {
            if (!child.Active || child.Get<ISkill>() is not { } skill) continue;
            if (skill is { AutoCast: false, IsLocked: false }) _activeSkills.Add(skill);
            // The first skill with an id keeps it; a later one is logged and can't be reached by
            // id.
            if (!_allSkillLookup.TryAdd(skill.Id, skill)) Log.Error($"[SkillCaster] {Agent.Name} has two skills {skill.Id}.");
        }
        foreach (var skill in _allSkills) skill.Init(Agent);
    }

    public override void OnExecute()
    {
        if (Locked) return;
        foreach (var skill in _allSkills) skill.Execute();
        UpdateAvailableSkills();
        // A finished skill is let go in the else branch, so the queue moves one pass later: let go
        // in pass 10, the next is cast in pass 11.
        if (CurrentSkill is null && _skillQueue.TryDequeue(out var next))
        {
            CurrentSkill = next;
            next.Cast();
        }
        else if (CurrentSkill is { IsExecuting: false }) CurrentSkill = null;
    }

    public void UpdateAvailableSkills()
    {
        foreach (var skill in _activeSkills)
            if (IsAvailable(skill) && !_availableSkills.Contains(skill)) _availableSkills.Add(skill);
        // Backwards, because RemoveAt shifts later entries down and a forward loop would skip one.
        for (var i = _availableSkills.Count - 1; i >= 0; i--)
            if (!IsAvailable(_availableSkills[i])) _availableSkills.RemoveAt(i);
    }

    public ISkill? GetSkillById(int id) => _allSkillLookup.GetValueOrDefault(id);
    public bool HasSkillId(int id) => _allSkillLookup.ContainsKey(id);
    public bool AddSkill(ISkill skill) => false;
    public bool RemoveSkill(ISkill skill) => false;

    public bool CastSkillById(int id)
    {
        if (GetSkillById(id) is not { CanCast: true } skill || _skillQueue.Contains(skill)) return false;
        // Stopping the current skill empties CurrentSkill, so the asked one needn't wait for its
        // end. One that can't be interrupted runs on.
        if (GivesWay(CurrentSkill, skill)) InterruptCurrentSkill();
        if (IsBusy) return false;
        _skillQueue.Enqueue(skill);
        return true;
    }

    public void ForceCastSkillById(int id)
    {
        // Asks neither CanCast nor IsBusy and may queue a skill twice, but the skill still waits
        // for CurrentSkill.
        if (GetSkillById(id) is { IsLocked: false } skill) _skillQueue.Enqueue(skill);
    }

    public void SetLockSkill(int id, bool isLocked)
    {
        if (GetSkillById(id) is { } skill) skill.IsLocked = isLocked;
        else Log.Info($"{Name} SetLockSkill id does not exists {id}");
    }

    public void LockSkill(int id)
    {
        SetLockSkill(id, true);
        UpdateAvailableSkills();
    }

    public void UnLockSkill(int id)
    {
        // Comes first, because ForceCastSkillById refuses a locked skill.
        SetLockSkill(id, false);
        ForceCastSkillById(id);
    }

    public void InterruptCurrentSkill()
    {
        if (CurrentSkill is not { Interruptible: true } skill) return;
        skill.Stop();
        CurrentSkill = null;
    }

    public void InterruptAllSkills()
    {
        _skillQueue.Clear();
        InterruptCurrentSkill();
    }

    public void ResetAllSkills()
    {
        foreach (var skill in _allSkills) skill.Reset();
    }

    public bool CastRandomAvailableSkill()
    {
        if (Locked || IsBusy || _activeSkills.Count == 0 || _availableSkills.Count == 0) return false;
        var index = _availableSkills.Count == 1 ? 0 : Chance.Range(0, _availableSkills.Count);
        return CastSkillById(_availableSkills[index].Id);
    }

    /// <summary>The normal attack gives way to every other skill, a usual skill to one of a better priority.</summary>
    static bool GivesWay(ISkill? current, ISkill asked) =>
        current is { Id: -1 } && asked.Id != -1 || current?.GetType() == typeof(SkillMultiTask) && asked.Priority < current.Priority;

    /// <summary>
    /// Ignore keeps a skill out of the random choice only; CastSkillById doesn't look at it.
    /// </summary>
    static bool IsAvailable(ISkill skill) => skill is { CanCast: true, Ignore: false };
}
