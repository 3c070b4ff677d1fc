namespace Brindlemoor.Game.Battle;

/// <summary>Whether an effect comes with every blow or only with one that lands.</summary>
public enum HitEffectApplyOrder
{
    Before = 0, After = 1,
}

/// <summary>Something that rides along with a hit.</summary>
public abstract class DamageEffect : MonoEntity
{
    /// <summary>0 to 1.</summary>
    public float Chance { get; init; } = 1;
    public abstract HitEffectApplyOrder ApplyOrder { get; }

    public abstract void Apply(Agent? attacker, Agent defender);
}

/// <summary>Puts a status on whoever is struck, also when the hit itself does nothing.</summary>
public sealed class StatusDamageEffect : DamageEffect
{
    internal Template? _statusTemplate;
    /// <summary>Also on those who are immune.</summary>
    internal bool _forced;

    public override HitEffectApplyOrder ApplyOrder => HitEffectApplyOrder.Before;

    public override void Apply(Agent? attacker, Agent defender)
    {
        if (attacker == null || _statusTemplate is null) return;
        if (Battle.Chance.Share() <= Chance) defender.StatusEngine.AddStatus(attacker, _statusTemplate, _forced);
    }
}
