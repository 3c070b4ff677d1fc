namespace Brindlemoor.Game.Battle;

/// <summary>What both ends of a fight have in common: he does nothing more, and nobody can strike him.</summary>
public abstract class LastState : State
{
    protected internal override void OnExit() => SetPresence(true);

    protected void StopActing()
    {
        Agent.BrainEngine.SetLock(true);
        Agent.MovementEngine.IsMoving = false;
        Agent.SkillCaster.InterruptAllSkills();
        Agent.SkillCaster.ResetAllSkills();
        Agent.StatusEngine.ClearAllStatus(false);
        Agent.TaskRunner.Clear();
        SetPresence(false);
    }

    protected void ClearStats()
    {
        Agent.StatEngine.ClearModifiers();
        Agent.StatEngine.Clear();
    }

    protected virtual void SetPresence(bool present)
    {
        if (Agent.Collider2D != null) Agent.Collider2D.Enabled = present;
    }
}

/// <summary>The fight is over for one who lives.</summary>
public sealed class AgentEndState : LastState
{
    internal string _animationName = "Idle";

    /// <summary>Beasts don't cheer.</summary>
    string Animation => Agent.AnimationEngine.HasAnimation(_animationName) ? _animationName : "Idle";

    protected internal override void OnEnter()
    {
        if (Agent.IsDead) return;
        StopActing();
        ClearStats();
        Play(Animation);
    }
}

/// <summary>Falls, lies for a moment and is gone.</summary>
public sealed class AgentDieState : LastState
{
    internal bool _despawnOnDeath = true;
    internal string _animationName = "Dead";
    readonly Event<AgentDieArgs> _eventAgentDie = null!;

    protected internal override void OnEnter()
    {
        Agent.IsDead = true;
        Agent.AnimationEngine.SetTimeScale(1);
        Agent.HealthEngine.CurrentHealth = 0;
        StopActing();
        // Whoever hears of it may want to know how strong he was.
        _eventAgentDie.Raise(new AgentDieArgs(Agent));
        ClearStats();
    }

    protected internal override void OnExecute()
    {
        if (!HasFallen() || !_despawnOnDeath) return;
        Machine!.BackToDefaultState();
        Agent.Object.Active = false;
    }

    protected override void SetPresence(bool present)
    {
        base.SetPresence(present);
        Agent.GraphicEngine.SetActiveShadow(present);
    }

    bool HasFallen() =>
        _animationName.Length == 0 || Agent.AnimationEngine.EnsurePlay(_animationName, loop: false) && Agent.AnimationEngine.IsCurrentAnimationComplete;
}
