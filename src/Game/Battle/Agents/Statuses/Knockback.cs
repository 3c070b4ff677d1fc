namespace Brindlemoor.Game.Battle;

/// <summary>Pushes the agent away from whoever did it.</summary>
public sealed class Knockback : StatusBase
{
    /// <summary>Units.</summary>
    internal float _distance = 1;

    Tween? _tween;

    protected override void OnBegin()
    {
        Agent.MovementEngine.Hold(this);
        Agent.SkillCaster.InterruptAllSkills();
        Agent.StateMachine.BackToDefaultState();
        _tween = Agent.MovementEngine.MoveTween(Agent.Transform.Position + Away * _distance, Duration.Value, Stop, Ease.OutQuad, syncGraphicDirection: false);
        // The push itself says when it is over, or its last step would be lost.
        Expirable = _tween is null;
    }

    protected override void OnExecute()
    {
        if (Agent.IsDead) Stop();
    }

    protected override void OnEnd()
    {
        _tween?.Kill();
        _tween = null;
        Agent.MovementEngine.Release(this);
        if (!Agent.IsDead) Agent.StateMachine.BackToDefaultState();
    }

    Vector3 Away => Source == null ? Vector3.Zero : (Agent.Transform.Position - Source.Transform.Position).Unit();
}
