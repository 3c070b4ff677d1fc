namespace Brindlemoor.Game;

/// <summary>Leads configuration objects to the root of the scene's interface.</summary>
public sealed class SOScene : Asset
{
    public GameScene? Scene { get; internal set; }
}

/// <summary>Brings the root of the interface into its scene.</summary>
public class SOSceneSpawn : SOEntity
{
    protected SOScene _data = null!;
    /// <summary>What the root is made from.</summary>
    [Authored] internal IReadOnlyList<Template<GameScene>> _prb = [];

    public override void Init()
    {
        base.Init();
        _data.Scene = GetTemplate().Spawn();
        _data.Scene.Init();
    }

    public override void Enter()
    {
        base.Enter();
        if (_data.Scene != null) _data.Scene.Enter();
    }

    public override void Exit()
    {
        base.Exit();
        if (_data.Scene != null) _data.Scene.Exit();
        _data.Scene = null;
    }

    protected virtual Template<GameScene> GetTemplate() => _prb[0];
}
