namespace Brindlemoor.Game.Battle;

/// <summary>Strikes every enemy who touches its shape, each time the layout asks for it.</summary>
public sealed class TriggerDamage : MonoEntity
{
    /// <summary>Without one that of its own object.</summary>
    internal Collider? _collider2D;
    internal DamageDealer? _damageDealer;
    internal Agent _agent = null!;

    protected override void OnCreated()
    {
        if (_collider2D == null) _collider2D = Get<Collider>();
    }

    public void Damage()
    {
        if (_damageDealer == null || _collider2D == null || _agent.Identifier.Team is not { } team) return;
        _damageDealer.Initialize(_agent);
        for (var i = team.Enemies.Count - 1; i >= 0; i--)
            if (team.Enemies[i] != null && IsColliding(_collider2D, team.Enemies[i].Collider2D)) _damageDealer.DealDamage(_agent, team.Enemies[i]);
    }

    public static bool IsColliding(Collider col1, Collider? col2) => col2 != null && col1.Touches(col2);
}
