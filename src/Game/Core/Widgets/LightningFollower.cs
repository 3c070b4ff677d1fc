namespace Brindlemoor.Game;

/// <summary>The two ends of a flash that leaps from one to the next.</summary>
public sealed class LightningFollower : MonoEntity
{
    internal Transform _start = null!, _end = null!;

    public void SetStartPosition(Vector3 position) => _start.Position = position;
    public void SetEndPosition(Vector3 position) => _end.Position = position;
}
