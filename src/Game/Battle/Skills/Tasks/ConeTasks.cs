/*
 * Strikes with a cone aimed anew at each cast. OnBegin readies the cast with attacker, listener
 * and damage, the OnRun of each concrete task decides when Raycast strikes, and OnEnd removes the
 * listener. Successful hits reach _onHit through the cast's OnSuccess.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Strikes everybody in a cone without a movement of the fighter: once, or again and again for a while.</summary>
public abstract class ConeTask : SkillTask
{
    internal ConeAim _aim = new();
    internal AttackConeCast2D _coneCast2D = new();
    internal DamageDealer? _damageDealer;
    internal Action? _onHit;

    protected override void OnCreated()
    {
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>();
    }

    protected override void OnBegin()
    {
        base.OnBegin();
        _coneCast2D.SetAttacker(_agent);
        _coneCast2D.OnSuccess += OnAttackSuccess;
        // Without a dealer the cast gets no damage from here, but the task still runs and strikes.
        if (_damageDealer == null) return;
        _damageDealer.Initialize(_agent);
        _coneCast2D.SetDamageDealer(_damageDealer.Damage);
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        // The cast outlives a run; a listener left on it would call _onHit twice per hit next
        // time.
        _coneCast2D.OnSuccess -= OnAttackSuccess;
    }

    protected void Raycast() => _aim.Cast(_coneCast2D, _agent, EnemyMask);

    void OnAttackSuccess(Agent target, Vector3 hitPoint, bool critical, bool lastHit) => _onHit?.Invoke();
}

/// <summary>Strikes a cone once.</summary>
public sealed class TriggerDamageConeTask : ConeTask
{
    protected override void OnRun()
    {
        if (IsCompleted) return;
        Raycast();
        IsCompleted = true;
    }
}

/// <summary>Strikes a cone periodically.</summary>
public sealed class ConeCastDamageOvertimeTask : ConeTask
{
    internal float _duration, _period;
    StepTimer _durationTimer, _periodTimer;

    /// <summary>
    /// Both timers restart, or a second run would inherit the first one's time.
    /// </summary>
    protected override void OnBegin()
    {
        base.OnBegin();
        (_durationTimer, _periodTimer) = (default, default);
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        // Comes before the duration check, so a strike due on the last step still happens.
        if (_periodTimer.Passes(_period)) Raycast();
        IsCompleted = _durationTimer.Passes(_duration);
    }
}
