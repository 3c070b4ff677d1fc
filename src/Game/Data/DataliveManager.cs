namespace Brindlemoor.Game;

/// <summary>What guides the running game and isn't stored: tuning and the state of this run.</summary>
public sealed class DataliveManager
{
    public GameConfig Config { get; private set; } = null!;
    public GameLocal Local { get; } = new();

    public void Init()
    {
        DataManager.Live = this;
        Config = Assets.Get<GameConfig>();
    }
}
