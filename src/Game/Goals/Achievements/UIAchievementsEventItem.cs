/*
 * Shows the result in one side village as a strip with banner, name, high score and a row of cups.
 * The strip's Show fills in the texts, spawns as many cups as the config has milestones, and
 * passes each cup the same result with its own index and milestone. A cup then decides by itself
 * whether it is won, whether that is new, and what a tap does. The light of a newly won cup goes
 * out by a timer, which is cancelled when the cup is disabled.
 */
namespace Brindlemoor.Game;

/// <summary>What the player reached in one side village: his best score, and a cup for each of the best places.</summary>
public sealed class UIAchievementsEventItem : MonoEntity
{
    const float Width = 936, Height = 300, CupSize = 130;

    internal static readonly Template<UIAchievementsEventItem> Prefab = new("UI/Achievements/Event", Build);

    internal Image _banner = null!;
    internal Label _txtName = null!, _txtScore = null!;
    internal SceneObject _cups = null!;
    /// <summary>
    /// Cups spawned so far, in the order of the milestones; the position in this list is the index
    /// a cup gets.
    /// </summary>
    readonly List<UIAchievementsCup> _items = [];

    public IReadOnlyList<UIAchievementsCup> Cups => _items;

    public void Show(AchievementsEventItemSave result)
    {
        _banner.Sprite = Sprites.Find("RemoteEventIcon", $"{result.Type}");
        _txtName.Text = Localisation.Get($"Name_Village/{result.Type}");
        _txtScore.Text = $"{Localisation.Get("High score")}: {result.HighScore.Show()}";
        // Cups stay between calls and only missing ones are spawned, so showing another result in
        // the same strip reuses them.
        var milestones = DataManager.Live.Config.Achievements_Cup;
        while (_items.Count < milestones.Count) _items.Add(UIAchievementsCup.Prefab.Spawn(_cups).Get<UIAchievementsCup>()!);
        for (var i = 0; i < _items.Count; i++) _items[i].Show(result, i, milestones[i]);
    }

    static SceneObject Build()
    {
        var item = new UIAchievementsEventItem();
        return Ui.Picture("Kit/Well", "Result").Size(Width, Height).With(item, new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }).With(
            Ui.Picture("RemoteEventIcon/Autumn", "Banner").Size(110, 110).Keep(out item._banner).At(Align.UpperLeft, 20, -14),
            Ui.Text("", 42, ink: true).Keep(out item._txtName).Set<Label>(static text => text.Align = TextAlign.Left).At(Align.UpperLeft, 148, -24).Size(420, 56),
            Ui.Text("", 34, ink: true).Keep(out item._txtScore).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Right, 26)).At(Align.UpperRight, -28, -30).Size(330, 48),
            Ui.Row(24).Named("Cups").Keep(out item._cups).At(Align.LowerCenter, 0, 16));
    }

    /// <summary>One cup. Who taps one that is still to be won learns what it takes.</summary>
    public sealed class UIAchievementsCup : MonoEntity
    {
        const float HintWidth = 400, Seconds = 1.4f;

        internal static readonly Template<UIAchievementsCup> Prefab = new("UI/Achievements/Cup", static () =>
        {
            // The cup exists before its scene object, so that the button can bind OnClick and Keep
            // can fill its fields.
            var cup = new UIAchievementsCup();
            return new SceneObject("Cup").Size(CupSize, CupSize + 36)
                .With(cup, new Image { Color = Color.Clear }, new Button { Clicked = cup.OnClick },
                    new LayoutElement { PreferredWidth = CupSize, PreferredHeight = CupSize + 36 }).With(
                Ui.Still("Kit/Shine").Size(230, 230).With(new Turning { DegreesPerSecond = 40 }).Keep(out cup._light).At(Align.MiddleCenter),
                Ui.Still("CupRacing/1", "Picture").Size(CupSize, CupSize).Keep(out cup._picture).At(Align.UpperCenter),
                Ui.Text("", 30, ink: true).Keep(out cup._txtMilestone).At(Align.LowerCenter).Size(CupSize, 36));
        });

        internal Image _picture = null!;
        internal Label _txtMilestone = null!;
        internal SceneObject _light = null!;
        /// <summary>
        /// Holds the pending call that puts the light out, so that it can be cancelled.
        /// </summary>
        readonly InvokeKey _lightKey = new();
        AchievementsEventItemSave _result = null!;
        int _milestone;

        /// <summary>The best place counts from 0.</summary>
        public bool IsWon => _result.HighRank < _milestone;

        /// <summary>
        /// The picture number falls as the index rises and is held between 1 and 3: of five cups,
        /// indices 0 to 2 give 5, 4 and 3, which all become 3, then come 2 and 1.
        /// </summary>
        public void Show(AchievementsEventItemSave result, int index, int milestone)
        {
            (_result, _milestone) = (result, milestone);
            // The best place has the most precious metal.
            _picture.Sprite = Sprites.Find("CupRacing", $"{Math.Clamp(DataManager.Live.Config.Achievements_Cup.Count - index, 1, 3)}");
            // IsWon compares a place counted from 0 with a milestone counted from 1: for a top 3,
            // places 0, 1 and 2 win and 3 doesn't.
            _picture.IsGrey = !IsWon;
            _txtMilestone.Text = Localisation.Get("Achievements/Top", milestone);
            // New means won now, but not yet at the confirmed place. With milestone 3 and best
            // place 2, a confirmed place of 7 lights the cup, and one of 1 doesn't.
            var isNew = IsWon && result.ConfirmRank >= milestone;
            _light.Active = isNew;
            if (!isNew) return;
            Sound.Play("Claim");
            _lightKey.Register(() => _light.Active = false, Seconds);
        }

        public void OnClick()
        {
            // A tap on a won cup does nothing. The hint needs the milestone and village from the
            // last Show.
            if (!IsWon)
                GameScene.Instance?.View<UIHint>()?.ShowText(Transform.Position,
                    Localisation.Get("Achievements/TooltipCupLock", _milestone, Localisation.Get($"Name_Village/{_result.Type}")), HintWidth);
        }

        protected override void OnDisabled()
        {
            base.OnDisabled();
            // Otherwise the call would still come after the cup is gone from the screen. A light
            // left on is set anew by the next Show.
            _lightKey.UnRegister();
        }
    }
}
