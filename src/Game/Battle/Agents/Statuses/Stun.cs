namespace Brindlemoor.Game.Battle;

/// <summary>The agent stands still: no step, no skill, no push.</summary>
public class Stun : StatusBase
{
    protected override void OnBegin()
    {
        Agent.StatusEngine.ClearStatuses<Knockback>(true);
        Agent.StatusEngine.SetImmune<Knockback>(true);
        Agent.MovementEngine.Hold(this);
        Agent.SkillCaster.Hold(this);
        Agent.AnimationEngine.Play("Idle", loop: true);
        Agent.AnimationEngine.SetTimeScale(0);
    }

    /// <summary>A skill that goes on may change his pace.</summary>
    protected override void OnExecute() => Agent.AnimationEngine.SetTimeScale(0);

    protected override void OnEnd()
    {
        Agent.StatusEngine.SetImmune<Knockback>(false);
        Agent.SkillCaster.Release(this);
        Agent.MovementEngine.Release(this);
        if (HasOther<Stun>()) return;
        Agent.AnimationEngine.SetTimeScale(1);
        if (!Agent.IsDead) Agent.StateMachine.BackToDefaultState();
    }
}

/// <summary>A stun that also ends what the agent was about to do.</summary>
public sealed class Freeze : Stun
{
    protected override void OnBegin()
    {
        base.OnBegin();
        Agent.SkillCaster.InterruptAllSkills();
    }
}
