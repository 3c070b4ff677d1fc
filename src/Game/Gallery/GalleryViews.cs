namespace Brindlemoor.Game;

/// <summary>Popups, messages and all that stands above the village, to be opened by hand.</summary>
static partial class GalleryWidgets
{
    [Scene("Gallery.Views")]
    static IEnumerable<SceneObject> Views() =>
    [
        .. Page("Views", Ui.Column(24, [.. Openers.Select(o => Ui.Button(o.Color, Ui.Text(o.Name, 38).Fill(0, 10, 0, 0), () => o.Open(GameScene.Instance!), 560).Named(o.Name))])),
        GameScene.Build(new GameScene(), UIToast.Build()).With(new StartsRoot()),
    ];

    static readonly (string Name, string Color, Action<GameScene> Open)[] Openers =
    [
        ("Confirm", "Blue", scene => scene.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Title Confirm Quit Game", "Des Confirm Quit Game", GameLoop.Current.AskToQuit, null)),
        ("Toast", "Green", scene => scene.View<UIToast>()?.ShowI2("Not Enough Materials")),
        ("Mission toast", "Green", scene => scene.View<UIToast>()?.ShowI2("Mission Complete", ToastType.MissionComplete)),
    ];
}

/// <summary>Leads the root of an interface through its life where no controller does.</summary>
sealed class StartsRoot : Component
{
    protected override void OnCreated() => Get<GameScene>()!.Init();
    protected override void OnStarted() => Get<GameScene>()!.Enter();
    protected override void OnDestroyed() => Get<GameScene>()!.Exit();
}
