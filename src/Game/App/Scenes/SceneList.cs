namespace Brindlemoor.Game;

/// <summary>Words to write down what a scene is made of.</summary>
static partial class SceneList
{
    /// <summary>A configuration object of the scene; a manager comes with its parts, in their order.</summary>
    public static T Of<T>(params ReadOnlySpan<SOEntity> parts) where T : SOEntity
    {
        var entity = Assets.Get<T>();
        if (entity is SOManager manager) manager.entities = [.. parts];
        else if (parts.Length > 0) throw new ArgumentException($"{typeof(T).Name} has no parts.");
        return entity;
    }

    /// <summary>Brings the interface: its root with the views that belong to it from the beginning.</summary>
    public static SOSceneSpawn Root(Func<GameScene> root, params Func<SceneObject>[] views)
    {
        var spawn = Of<SOSceneSpawn>();
        spawn._prb = [new Template<GameScene>("Root", () => GameScene.Build(root(), [UIToast.Build(), .. views.Select(build => build())]))];
        return spawn;
    }

    /// <summary>The scene's controller, which leads these objects through their life in this order.</summary>
    public static SceneObject Controller(GameManager game, IEnumerable<SOEntity> list)
    {
        SOEntity[] entities = [.. list, Of<SOEventManager>()];
        Assets.Provide(entities.SelectMany(Whole));
        (game.entities, game.enters) = (entities, entities);
        return new SceneObject(game.GetType().Name) { Components = { new AudioManager(), new PauseManager(), new SaveWatch(), game } };
    }

    static IEnumerable<SOEntity> Whole(SOEntity entity) =>
        entity is SOManager manager ? [entity, .. manager.entities.OfType<SOEntity>().SelectMany(Whole)] : [entity];
}
