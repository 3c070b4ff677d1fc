namespace Brindlemoor.Game.Battle;

/// <summary>Something that a fighter can do, as its caster and everybody else sees it.</summary>
public interface ISkill
{
    /// <summary>-1 is the normal attack, 0 the active skill.</summary>
    int Id { get; }
    /// <summary>A smaller number wins.</summary>
    int Priority { get; }
    /// <summary>Never offered as available; somebody else casts it.</summary>
    bool Ignore { get; set; }
    bool Interruptible { get; set; }
    float Cooldown { get; set; }
    bool AutoCast { get; set; }
    bool IsLocked { get; set; }
    bool IsCooldown { get; }
    string CastingAnimation { get; }
    float CastingRange { get; }
    bool InvokeCastingSkillManually { get; set; }
    bool StartCooldownManually { get; set; }
    bool LockOtherSkill { get; set; }
    bool IsCooldownTimerRunning { get; }
    bool IsPassive { get; set; }
    float RemainingCooldownTime { get; }
    bool CanCast { get; }
    /// <summary>Seconds of the first cooldown that have gone by already.</summary>
    float StartingCooldown { get; set; }
    /// <summary>The next cooldown is left out.</summary>
    bool CastNoCooldown { get; set; }
    bool IsExecuting { get; set; }
    Agent Agent { get; }

    void Init(Agent agent);
    void Execute();
    void ResetCooldown();
    void FasterCooldown(float duration);
    void StartCooldown();
    void Cast();
    void InvokeCastingSkill();
    void Reset();
    void Stop();
    void SetActiveCooldownTimer(bool active);

    Action? OnCastingEvent { get; set; }
    Action? OnExitEvent { get; set; }
}
