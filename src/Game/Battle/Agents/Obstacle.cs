namespace Brindlemoor.Game.Battle;

/// <summary>A collider that belongs to an agent, wherever it is below him.</summary>
public sealed class Obstacle : MonoEntity
{
    internal Agent? _agent;

    public Agent? Agent => _agent;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (_agent == null) _agent = GetInParent<Agent>(inactive: true);
    }
}
