namespace Brindlemoor.Game;

/// <summary>
/// Does what makes some windows slow before anybody asks for them, a part at a time while the village just runs: else it
/// would stand still for a moment when they first open.
/// </summary>
static class Rehearsal
{
    /// <summary>The player has seen the village by then and looks for something to do.</summary>
    const float Arriving = 4;

    static readonly Action<GameScene>[] Parts =
    [
        static scene => scene.View<UIMarket>(isShow: false)?.Prepare(),
        static scene => scene.View<UIGetMore>(isShow: false),
        // The answer doesn't matter: who was asked once answers sooner.
        static _ => Solutions.For(new DataGetMore(TypeGetMore.NotBuildConstruction, new[] { new MaterialData { Type = MaterialType.Plank, Value = double.MaxValue }.ToLootData() })),
    ];

    public static void Begin() => Scheduler.Shared.Start(Play());

    static IEnumerator<Wait> Play()
    {
        while (GameScene.Instance is not NormalScene) yield return Wait.For(1);
        yield return Wait.For(Arriving);
        foreach (var part in Parts)
        {
            if (GameScene.Instance is NormalScene scene) part(scene);
            yield return Wait.Step;
        }
    }
}
