namespace Brindlemoor.Game.Battle;

/// <summary>Knows a fighter's skills and casts one at a time.</summary>
public interface ISkillCaster : IEngine
{
    ISkill? CurrentSkill { get; }
    IReadOnlyList<ISkill> ActiveSkills { get; }
    IReadOnlyList<ISkill> AllSkills { get; }
    bool HasWaitingSkills { get; }
    bool HasAvailableSkill { get; }
    bool IsBusy { get; }
    bool IsExecuting { get; }

    ISkill? GetSkillById(int id);
    bool AddSkill(ISkill skill);
    bool RemoveSkill(ISkill skill);
    void UpdateAvailableSkills();
    bool CastSkillById(int id);
    /// <summary>Queues a skill that isn't locked, whatever else speaks against it now.</summary>
    void ForceCastSkillById(int id);
    void SetLockSkill(int id, bool isLocked);
    bool HasSkillId(int id);
    void InterruptCurrentSkill();
    void InterruptAllSkills();
    /// <summary>Lets every skill begin a full cooldown.</summary>
    void ResetAllSkills();
    bool CastRandomAvailableSkill();
}

/// <summary>The caster of somebody who has no skills.</summary>
public sealed class NullSkillCaster : NullEngine, ISkillCaster
{
    public ISkill? CurrentSkill { get; set; }
    public IReadOnlyList<ISkill> ActiveSkills => [];
    public IReadOnlyList<ISkill> AllSkills => [];
    public bool HasWaitingSkills => false;
    public bool HasAvailableSkill => false;
    public bool IsBusy => false;
    public bool IsExecuting => false;

    public ISkill? GetSkillById(int id) => null;
    public bool AddSkill(ISkill skill) => false;
    public bool RemoveSkill(ISkill skill) => false;
    public void UpdateAvailableSkills() { }
    public bool CastSkillById(int id) => false;
    public void ForceCastSkillById(int id) { }
    public void SetLockSkill(int id, bool isLocked) { }
    public bool HasSkillId(int id) => false;
    public void InterruptCurrentSkill() { }
    public void InterruptAllSkills() { }
    public void ResetAllSkills() { }
    public bool CastRandomAvailableSkill() => false;
}
