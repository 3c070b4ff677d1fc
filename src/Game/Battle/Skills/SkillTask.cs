namespace Brindlemoor.Game.Battle;

/// <summary>A task that acts for a fighter and his skill, which are those around it unless somebody names others.</summary>
public abstract class SkillTask : Task, IStopHandler
{
    /// <summary>Raises the skill's casting event, where the skill leaves that to its tasks.</summary>
    internal bool _invokeCastingSkill;
    /// <summary>Starts the skill's cooldown, where the skill leaves that to its tasks.</summary>
    internal bool _cooldownAtBegin, _cooldownAtEnd;
    internal Skill? _skill;
    internal Agent _agent = null!;

    public Agent Agent { get => _agent; set => _agent = value; }

    public void OnStop()
    {
        if (_skill != null && !_skill.IsCooldown && _skill.StartCooldownManually && (_cooldownAtBegin || _cooldownAtEnd)) _skill.StartCooldown();
        isCompleted = true;
        Interrupt();
    }

    /// <summary>Takes back what a stopped skill would leave behind.</summary>
    protected virtual void Interrupt() { }

    /// <summary>Whom the fighter fights at the moment.</summary>
    protected Agent? Target
    {
        get
        {
            var target = _agent.TargetFinder.AgentTarget;
            return target == null ? null : target;
        }
    }

    protected List<Agent> Enemies => _agent.Identifier.Team?.Enemies ?? [];
    protected List<Agent> Allies => _agent.Identifier.Team?.Allies ?? [];
    protected int EnemyMask => _agent.Identifier.Team?.EnemyLayerMask ?? 0;

    protected override void OnBegin()
    {
        if (_agent == null) _agent = GetInParent<Agent>(inactive: true)!;
        if (_skill == null) _skill = GetInParent<Skill>(inactive: true);
        if (_skill == null) return;
        if (_skill.InvokeCastingSkillManually && _invokeCastingSkill) _skill.InvokeCastingSkill();
        if (_skill.StartCooldownManually && _cooldownAtBegin && !_cooldownAtEnd) _skill.StartCooldown();
    }

    protected override void OnEnd()
    {
        if (_skill != null && _skill.StartCooldownManually && _cooldownAtEnd && !_cooldownAtBegin) _skill.StartCooldown();
    }

    /// <summary>Turns the fighter to whom he fights, unless a player leads him.</summary>
    protected void FaceTarget()
    {
        if (_agent.AI && Target is { } target) _agent.MovementEngine.LookAt(target.Transform.Position);
    }
}
