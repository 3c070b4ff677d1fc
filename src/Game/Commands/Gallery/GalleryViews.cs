/*
 * Builds a page of buttons that open popups, toasts and lessons by hand. Openers supplies name,
 * colour and action; the GameScene built beside the page receives the calls, and StartsRoot runs
 * its life cycle. The dialog and the pointing lesson go to the Manager.UI overlay instead.
 */
namespace Brindlemoor.Game;

/// <summary>Popups, messages and all that stands above the village, to be opened by hand.</summary>
static partial class GalleryWidgets
{
    /// <summary>
    /// The object names of the buttons matter: "Pointing" looks up the object called "Toast" and
    /// expects a Button on it.
    /// </summary>
    [Scene("Gallery.Views")]
    static IEnumerable<SceneObject> Views() =>
    [
        .. Page("Views", Ui.Column(24, [.. Openers.Select(o => Ui.Button(o.Color, Ui.Text(o.Name, 38).Fill(0, 10, 0, 0), () => o.Open(GameScene.Instance!), 560).Named(o.Name))])),
        GameScene.Build(new GameScene(), UIToast.Build()).With(new StartsRoot()),
    ];

    /// <summary>
    /// Views are reached with a null check, so a tap does nothing if the view is not there.
    /// "Picture toast" sets its icon only if the toast it gets back is a UIToastItemIcon.
    /// </summary>
    static readonly (string Name, string Color, Action<GameScene> Open)[] Openers =
    [
        ("Confirm", "Blue", scene => scene.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Title Confirm Quit Game", "Des Confirm Quit Game", GameLoop.Current.AskToQuit, null)),
        ("Page", "Blue", scene => scene.Show<UIGalleryPage>()),
        ("Missing", "Blue",
            scene => scene.Show<UINotEnoughResource>(new List<LootData> { new MaterialData { Type = MaterialType.Wood, Value = 10 }.ToLootData(),
                new MaterialData { Type = MaterialType.Stone, Value = 35 }.ToLootData() })),
        ("Toast", "Green", scene => scene.View<UIToast>()?.ShowI2("Not Enough Materials")),
        ("Picture toast", "Green", scene => (scene.View<UIToast>()?.ShowI2("Not Enough Materials", ToastType.Icon) as UIToastItemIcon)?.SetIcon("Material", "Wood")),
        ("Mission toast", "Green", scene => scene.View<UIToast>()?.ShowI2("Mission Complete", ToastType.MissionComplete)),
        ("Explanation", "Blue", scene => scene.Show<UIWorldOfTextDescription>(new Description(3, "Tutorial/101_"))),
        ("Warning", "Blue", scene => scene.Show<UIWarningFurnace>()),
        ("Dialog", "Purple", _ => Manager.UI!.ShowLock(LockType.Black).ShowDialog(8, "101_2").ShowDialog(1, "101_0", Direction.Right).ShowNextStep()),
        ("Pointing", "Purple", _ => Point(Scenes.FindObject("Toast")!)),
    ];

    /// <summary>Only the one button can be touched; touching it ends the lesson.</summary>
    static void Point(SceneObject target)
    {
        // Manager.UI has to exist by now, which holds for a tap on a running page but not while
        // the page is being built.
        var overlay = Manager.UI!;
        overlay.ShowLock(LockType.Black).ShowSuggest("1_0").ShowRaycast(target).ShowBubble(new BubbleChatData("101_1", target, new Vector3(0, 170, 0), new Vector2(560, 140)));
        overlay.ShowEffClick(target);
        overlay.ShowHand(target, new Vector3(0, -30, 0));
        target.Get<Button>()!.Clicked += () => overlay.Clear();
    }
}

/// <summary>Leads the root of an interface through its life where no controller does.</summary>
sealed class StartsRoot : Component
{
    /// <summary>
    /// Init runs on creation and Enter on start, so the scene is set up before it is entered. Get
    /// looks on this component's own object.
    /// </summary>
    protected override void OnCreated() => Get<GameScene>()!.Init();
    protected override void OnStarted() => Get<GameScene>()!.Enter();
    protected override void OnDestroyed() => Get<GameScene>()!.Exit();
}
