/*
 * Builds the skill card whose behaviour is in UIBattleCardItemBase. The component comes first, and
 * Keep writes each piece into the field through which Enter, Call and ShowWait later change it. An
 * outer object holds the card's place in the row, while everything visible hangs on an inner body
 * that can rise without moving its neighbours.
 */
namespace Brindlemoor.Game;

partial class UIBattleCardItemBase
{
    internal const float Width = 196, Height = 248;
    /// <summary>
    /// One emitter serves all cards, so a change to it at run time would show on each of them. The
    /// sparks fade to clear as they age.
    /// </summary>
    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Spark"], Burst = 10, Life = new(0.3f, 0.6f), Direction = new(20, 160), Speed = new(260, 620), Pull = new(0, -500), Size = new(18, 44),
        Colors = new((0, Color.White), (1, Color.Clear)), Most = 30,
    };

    /// <summary>
    /// UIBattleCard spawns cards from this through the pool and gives them back, so whatever a
    /// fight changes on a card has to be reset in Init or Enter.
    /// </summary>
    internal static readonly Template<UIBattleCardItem> Prefab = new("UI/Battle/SkillCard", Build);

    /// <summary>Around his face.</summary>
    const float Ring = 184, Inside = 158, Top = -6, Foot = 54;

    /// <summary>
    /// The ring is 184 wide and the face 158, so the face sits (184 - 158) / 2 = 13 lower than the
    /// ring and 13 of it shows on every side. It takes no taps, which leaves them to the card's
    /// button.
    /// </summary>
    static SceneObject Frame(string name, Color color) =>
        Ui.Picture("Kit/Tile", name).Size(Ring, Ring).Set<Image>(frame => (frame.Color, frame.TakesTaps) = (color, false)).At(Align.UpperCenter, 0, Top);

    static SceneObject Build()
    {
        var card = new UIBattleCardItem();
        card._shiny = new UIEffectShiny();
        // Silent until ShowSkill plays it on a cast.
        card._efUsingSkill = new ParticleGraphic { Emitter = Sparks, PlaysAtOnce = false };
        var bar = Ui.Bar("Green", Width - 68, small: true).Keep(out ProgressBar health);
        // Moves the bar's own fill, so the bar has to be built before. Enter sets its maximum to
        // 1, and health arrives as a share of that.
        card._progressHealth = new UIProgressMotion { image = health.Fill!, time = 0.2f };
        // ActiveSkill is virtual, so a tap runs the override in UIBattleCardItem, which also moves
        // the tutorial on. Order matters among the children: the dark picture must come after the
        // face to cover it. The line of text starts 157 below the top and ends at 211, across the
        // ring's lower edge at 190.
        var body = Ui.Picture("Kit/Card_Common", "Skill").Size(Width, Height).Keep(out card._ground).With(new Button { Clicked = card.ActiveSkill, Feedback = Feedback.None }).With(
            Ui.Still("Kit/Glow", "Ready").Fill(-22, -22, -22, -22).Keep(out card._ready)
                .With(new ScaleMotion { check = CheckType.Forever, start = Vector3.One, finish = new(1.05f, 1.05f, 1), duration = 0.4f }),
            Frame("Ring", Coming).With(card._shiny).Set<Image>(ring => card._shiny._shiny = card._ring = ring),
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(Inside, Inside).Keep(out card._heroIcon).Set<Image>(static face => face.TakesTaps = false)
                .At(Align.UpperCenter, 0, Top - (Ring - Inside) / 2),
            // He stands in the dark, which sinks away from below until his skill is ready.
            Ui.Picture("BattleHeroAvatar/0", "Wait").Size(Inside, Inside).Keep(out card._fillMask)
                .Set<Image>(static dark => (dark.Color, dark.TakesTaps, dark.Fill, dark.FillFrom) = (Color.Hex("#4C5078"), false, Fill.Line, Edge.Top))
                .At(Align.UpperCenter, 0, Top - (Ring - Inside) / 2),
            // A line below his face: it hides nothing of him, and says what his skill does or how long it takes.
            new SceneObject("Skill").Size(Ring, Foot).Keep(out card._objActiveSkill).With(
                Ui.Picture("Kit/Round", "Veil").Set<Image>(static veil => (veil.Color, veil.TakesTaps) = (Color.Hex("#1B1D3F").WithAlpha(0.78f), false))
                    .Keep(out card._veil).Fill().With(Ui.Text("", 34).Set<Label>(static wait => wait.MinSize = 26).Keep(out card._textCdTime).Fill(8, 4, 8, 2)))
                .At(Align.UpperCenter, 0, Top - Ring + Foot / 2 + 6),
            Ui.Picture("Kit/Round", "Tap").Size(CallRoom.X, CallRoom.Y).Set<Image>(static tag => (tag.Color, tag.TakesTaps) = (Calm, false)).Keep(out card._tap)
                .With(Ui.Text("", Calling).Set<Label>(static word => word.MinSize = 26).Keep(out card._call).Fill(8, 6, 8, 4))
                .With(new ScaleMotion { check = CheckType.Forever, start = Vector3.One, finish = new(1.14f, 1.14f, 1), duration = 0.4f }).At(Align.UpperCenter, 0, 38),
            Ui.Still("Sign/Heart").Size(32, 32).Set<Image>(static heart => heart.Color = Color.Hex("#F0503F")).At(Align.LowerLeft, 14, 9),
            bar.With(card._progressHealth).At(Align.LowerRight, -14, 12),
            new SceneObject("Sparks").Size(10, 10).With(card._efUsingSkill).At(Align.UpperCenter));
        // Call moves the body to a height of 30 or back to 0, so it must rest at 0 here. ShowSkill
        // scales the outer object instead, and the two motions don't disturb each other.
        return new SceneObject("Place").Size(Width, Height).With(card, new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }).With((card._body = body).At(Align.MiddleCenter));
    }
}
