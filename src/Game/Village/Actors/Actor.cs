namespace Brindlemoor.Game;

public abstract class Actor : MonoEntity<Actor>
{
    public override Actor Main => this;
    public abstract ActorType Type { get; }
}
