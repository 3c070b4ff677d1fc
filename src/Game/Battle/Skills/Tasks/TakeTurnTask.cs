namespace Brindlemoor.Game.Battle;

/// <summary>Waits until it is the fighter's turn to cast. Only then is he seen casting.</summary>
public sealed class TakeTurnTask : SkillTask
{
    float _wait;
    StepTimer _timer;

    protected override void OnBegin()
    {
        base.OnBegin();
        (_wait, _timer) = (BaseGameScene.Instance?.SkillTurns.Take(_agent) ?? 0, default);
    }

    protected override void OnRun()
    {
        if (IsCompleted || !_timer.Passes(_wait)) return;
        IsCompleted = true;
        _skill?.InvokeCastingSkill();
    }
}
