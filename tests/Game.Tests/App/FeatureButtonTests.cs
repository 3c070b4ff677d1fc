/*
 * Checks the button of a feature that unlocks in two steps: a first condition shows it as coming
 * soon, a second opens it. The nested conditions hand control to the test, which fulfils them and
 * so calls back into the button. The nested feature counts its announcements, so a test can see
 * that one comes late or twice. Frames are run where the announcement or the removal of a
 * component needs time.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FeatureButtonTests : IDisposable
{
    readonly OpenScene _scene = new();
    readonly Condition _seen = new(), _open = new();
    readonly Feature _button;

    public FeatureButtonTests()
    {
        var (seen, open, soon) = (new SceneObject().With(_seen), new SceneObject().With(_open), new SceneObject());
        _button = new Feature { _conditionPreUnlock = seen, _conditionUnlock = open, _objComingSoon = soon };
        _scene.Root.PosPopup.With(new SceneObject("Button").With(_button).With(seen, open, soon));
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_feature_is_hidden_then_closed_then_announced_once()
    {
        _button.Show();
        // While hidden it also shrinks to nothing.
        Assert.Equal((false, Vector2.Zero), (_button.IsShow!.Value, _button.Object.Rect.Size));

        _seen.Fulfil();
        Assert.True(_button.IsShow!.Value && _button._objComingSoon!.Active && !_button.IsUnlock);

        // With a window open the feature unlocks at once, but its announcement has to wait until
        // the window is gone. The condition reports twice, which may still lead to only one
        // announcement.
        var popup = _scene.Root.Show<First>()!;
        _open.Fulfil();
        _open.Fulfil();
        _scene.Run(0.5);
        Assert.Equal((true, false, 0), (_button.IsUnlock, _button._objComingSoon!.Active, _button.Announced));

        popup.Hide();
        _scene.Run(0.5);
        // Once announced, IsNewFeature answers true, and a further report may not announce the
        // feature again.
        _open.Fulfil();
        _scene.Run(0.5);
        Assert.Equal(1, _button.Announced);
    }

    [Fact]
    public void Only_changes_are_told()
    {
        (_seen.IsDone, _open.IsDone) = (true, true);
        var told = new List<bool>();
        _button.EventShow += told.Add;
        _button.Show();
        // The second Show changes nothing and must stay silent, so the list holds one true and one
        // false.
        _button.Show();
        _button.Hide();

        Assert.Equal([true, false], told);
    }

    [Fact]
    public void A_button_can_be_lifted_again_in_the_same_frame()
    {
        _button.Highlight(true);
        _button.Highlight(false);
        // Taking the canvas away for the second call may not also remove the one the third call
        // needs, even if the removal is completed later in the frame.
        _button.Highlight(true);
        _scene.Run(0.1);
        Assert.NotNull(_button.Get<Canvas>());

        _button.Highlight(false);
        _scene.Run(0.1);
        Assert.Null(_button.Get<Canvas>());
    }

    sealed class Feature : UIButtonUnlockFeature
    {
        public int Announced { get; private set; }

        protected override void OnUnlock() => Announced++;
        protected override bool IsNewFeature() => Announced > 0;
    }

    sealed class Condition : MonoEntity, IConditionFeature
    {
        Action? _callback;

        public bool IsDone { get; set; }

        public void Init(Action callback) => _callback = callback;
        public bool ConditionDone() => IsDone;

        public void Fulfil()
        {
            // Set before the callback, so that a button asking ConditionDone from within it gets
            // the new answer. Init must have been called before, as there is no callback otherwise
            // and the call would throw.
            IsDone = true;
            _callback!();
        }
    }
}
