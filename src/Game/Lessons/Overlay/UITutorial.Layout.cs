/*
 * Builds the object tree of the lesson overlay and wires its parts together. Build runs one
 * builder for each layer, and each creates its TutorialPart, puts the objects it will drive into
 * that part's fields and returns the branch. The "Tap to continue" words are shared: BuildNextStep
 * makes them and BuildDialog receives them. What is shown only at times starts inactive, and
 * lines, bubbles, rings and hands are templates from which copies are made later. The canvas
 * orders decide what lies on top and so which taps win.
 */
using Brindlemoor.Game;

namespace game.tutorial;

partial class UITutorial
{
    /// <summary>
    /// The overlay's own canvas. A canvas that UIRaycastTutorial lifts with start 0 ends at 320 or
    /// more, so it lies above the lock.
    /// </summary>
    const int Order = 102;
    const string Veil = "#2A1B5C";
    /// <summary>Above all that a lesson lifts.</summary>
    const int TapOrder = 497, SkipOrder = 498;
    static readonly Template<UIDialogItem> Line = new("UI/Tutorial/Dialog", UIDialogItem.Build);
    static readonly Template<UIBubbleChatItem> Bubble = new("UI/Tutorial/Bubble", UIBubbleChatItem.Build);
    static readonly Template Ring = new("UI/Tutorial/Click", BuildRing);
    /// <summary>
    /// The hand is spawned as a child of what it points at, so it must take no taps, or it would
    /// catch those meant for its target, and the layout must ignore it, or a row would shift to
    /// make room.
    /// </summary>
    static readonly Template<HandItem> Hand = new("UI/Tutorial/Hand", () => BuildHand(new FigureGraphic("Kit/Hand") { TakesTaps = false, IsRealTime = true })
        .With(new Canvas { TakesTaps = false }, new WholeWindow { Fills = false }, new LayoutElement { Ignored = true }));
    /// <summary>
    /// A world thing is sorted by group instead of canvas: one of order 0 lifted with start 0 gets
    /// 301, which is still below 500.
    /// </summary>
    static readonly Template<HandItem> WorldHand = new("UI/Tutorial/WorldHand", () => BuildHand(new Figure("Kit/Hand") { IsRealTime = true }).With(new SortingGroup { Order = 500 }));

    /// <summary>From the back to the front: what takes taps lies below what is only read.</summary>
    [Template("Views/game.tutorial.UITutorial")]
    static SceneObject Build()
    {
        var view = new UITutorial { IsPopup = false, IsBack = false, Mask = MaskType.None };
        // Arguments are evaluated from left to right, so BuildNextStep must stay before
        // BuildDialog, which needs goOn.
        var overlay = Kit.View(view, BuildLock(), BuildNextStep(out var goOn), BuildSuggest(), Ui.Box("Bubbles", new UIBubbleTutorial { _bubbleTemplate = Bubble }), BuildDialog(goOn),
            Ui.Box("Pointers", new UIRaycastTutorial(), new UIEffClickTutorial { eff = Ring }, new UIHandTutorial { uiHand = Hand, objHand = WorldHand }, new WholeWindow { Fills = false }));
        (view._canvas.OverridesOrder, view._canvas.Order) = (true, Order);
        return overlay;
    }

    /// <summary>All that a lesson doesn't mean.</summary>
    sealed class Elsewhere : Button
    {
        /// <summary>
        /// OnTapElsewhere either declines the lesson and hands the tap on to what lies below, or
        /// makes the hand jump.
        /// </summary>
        public override void OnClick(Pointer pointer)
        {
            base.OnClick(pointer);
            Manager.UI?.OnTapElsewhere(pointer);
        }
    }

    /// <summary>
    /// Covers the window while a tap anywhere goes on. Only while a lesson is being offered does a
    /// button named "Close" under the finger get the tap instead, so renaming that button would cut
    /// it off. Otherwise HasHeard decides whether the tap counts.
    /// </summary>
    sealed class ReadsOn(UINextStepTutorial part) : Button
    {
        public override void OnClick(Pointer pointer)
        {
            // Who talks about an open window covers the cross that closes it.
            if (TutorialManager.Instance.IsOffering && Taps.At(pointer.Position, Manager.UI?.Object)?.GetInParent<Button>() is { Name: "Close" } cross) cross.OnClick(pointer);
            else if (part.HasHeard(pointer)) base.OnClick(pointer);
        }
    }

    static SceneObject BuildLock()
    {
        var part = new UILockTutorial();
        // The clear image catches the taps for Elsewhere, and the tinted pictures inside let them
        // through. The gleam and the bank stand outside the veil's group, so fading that group
        // leaves them as they are.
        var veils = Ui.Box("Black", new Image { Color = Color.Clear }, new Elsewhere { Feedback = Feedback.None, IsBehind = true }).FillWindow().With(
            Ui.Box("Veil", part._veil = new CanvasGroup()).FillWindow()
                .With(Tinted("Kit/White", Veil).FillWindow().Keep(out part._plain), Tinted("Kit/Hole_Soft", Veil).Keep(out part._spot)),
            Tinted("Effect/Glow", "#FFDC8CB0").Keep(out part._gleam),
            Hidden(Ui.Box("Talk").Keep(out part._talk).With(Ui.Picture("Kit/Bank").Keep(out part._bank))
                .With(Ui.Box("Corner").Keep(out part._corner).With(Foreground()))));
        // LockType.None gets no entry, so a lookup has to allow for it.
        var (black, transparent) = (Hidden(veils), Hidden(Ui.Box("Transparent", new Image { Color = Color.Clear }).FillWindow()));
        (part._dic[LockType.Black], part._dic[LockType.Transparent]) = (black, transparent);
        return Ui.Box("Lock", part).With(black, transparent);
    }

    /// <summary>A fir and a lantern in the corner: whoever talks stands in the village, too.</summary>
    static SceneObject[] Foreground() =>
    [
        Tinted("Effect/Glow", "#FFC068C0").Size(640, 300).At(Align.LowerLeft, -60, -50), Scaled("Land/Pine1", 2, 20, 70), Scaled("Intro/Lantern", 2.4f, 180, 36),
    ];

    static SceneObject Scaled(string picture, float scale, float x, float y)
    {
        var thing = Tinted(picture, "#FFFFFF").At(Align.LowerLeft, x, y);
        thing.Transform.LocalScale = new(scale, scale, 1);
        return thing;
    }

    static SceneObject Tinted(string picture, string color) => Ui.Picture(picture).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.Hex(color), false));

    static SceneObject BuildNextStep(out SceneObject words)
    {
        var part = new UINextStepTutorial();
        // At 497 this surface also covers a lifted thing: one whose canvas had order 102 comes to
        // 422.
        part._content = Hidden(Ui.Box("Tap", new Image { Color = Color.Clear }, new ReadsOn(part) { Clicked = part.OnClick, Feedback = Feedback.None, IsDefault = true }, Above(TapOrder)).FillWindow()
            .With(Ui.Picture("Kit/Button_Green_Large", "Words").Keep(out words).Size(420, 100).With(new CanvasGroup())
                .With(Ui.Box("Breath", new CanvasGroup(), new Breathing { Least = 0.8f }).Fill(24, 6, 24, 6).With(Ui.Term("Tap to continue", 40).Fill()))));
        part._words = words;
        return Ui.Box("NextStep", part).With(part._content);
    }

    static SceneObject BuildSuggest()
    {
        var part = new UISuggestTutorial();
        part._content = Hidden(Ui.Picture("Kit/Panel_Dark", "Suggest")
            .With(new RowLayout { Padding = new Edges(48, 26), Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new CanvasGroup { BlocksTaps = false }, new CoversSigns(), new HushesSigns())
            .With(Ui.Text("", 38).Keep(out part._txtContent).With(new LayoutElement { MaxWidth = 860 }).Set<Label>(text => text.Wrap = true)).At(Align.UpperCenter));
        return Ui.Box("Suggest", part, new WholeWindow { Fills = false }).With(part._content);
    }

    static SceneObject BuildDialog(SceneObject goOn)
    {
        var part = new UIDialogTutorial { dialogItem = Line, _goOn = goOn };
        part.content = Ui.Box("Lines").At(Align.MiddleCenter).With(new ColumnLayout { Spacing = 20, Align = Align.LowerCenter }, new CanvasGroup { BlocksTaps = false });
        // One order above the tap surface, or that would take the taps meant for Skip.
        part.objSkip = Hidden(Ui.Button("Blue_Small", "Skip", part.Skip, 170).With(Above(SkipOrder), new HushesSigns { OnlyButtons = true }));
        return Ui.Box("Dialog", part, new WholeWindow { Fills = false }).With(part.content, part.objSkip);
    }

    static Canvas Above(int order) => new() { OverridesOrder = true, Order = order };

    /// <summary>It takes no room in the row that it marks.</summary>
    static SceneObject BuildRing() => new SceneObject("Click").With(new Image { Sprite = Sprites.Find("Kit/Ring_Fill"), TakesTaps = false, Color = Color.Hex("#FFE98A") },
        new ClickRing(), new LayoutElement { Ignored = true }).Size(120, 120);

    static SceneObject BuildHand(Component figure) => new SceneObject("Hand").With(figure, new HandItem());

    /// <summary>
    /// Returns the same object, so that it can be wrapped around a branch while that is being
    /// built.
    /// </summary>
    static SceneObject Hidden(SceneObject o)
    {
        o.Active = false;
        return o;
    }
}
