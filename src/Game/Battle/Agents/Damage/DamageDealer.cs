namespace Brindlemoor.Game.Battle;

/// <summary>Stands beside a strike and deals its damage.</summary>
public sealed class DamageDealer : MonoEntity
{
    /// <summary>Strikes as hard as its owner; otherwise as hard as it was built.</summary>
    internal bool _isInitializeDamage = true;

    public Damage Damage { get; init; } = new();

    /// <summary>Attacks call it when they begin.</summary>
    public void Initialize(Agent agent)
    {
        Damage.SetAgent(agent);
        if (_isInitializeDamage) Damage.DamageSource.Value = agent.StatEngine.GetValue(Stat.Damage);
    }

    public HitResult DealDamage(Agent? source, Agent target) => Damage.DealDamage(source, target);
    public void CopyData(Damage damage) => Damage.CopyData(damage);
}
