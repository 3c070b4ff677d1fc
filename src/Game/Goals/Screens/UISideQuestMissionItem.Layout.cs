/*
 * Builds the card of one quest: a picture, the title with its bar, and the reward with the
 * buttons. The parts are kept in fields, which Set fills for a chain, Look updates as the quest
 * moves on and Lead repaints. One tree serves as flat row and as tall poster; the width callback
 * at the end moves its parts between the two.
 */
namespace Brindlemoor.Game;

partial class UISideQuestMissionItem
{
    internal const float Width = 928, Height = 268;
    /// <summary>How large a card is where all stand side by side.</summary>
    internal static readonly Vector2 Poster = new(474, 640);
    /// <summary>
    /// Picture is Height less an Edge above and below: 268 - 24 = 244.
    /// </summary>
    const float Picture = 244, Edge = 12, Room = 368, Tiles = 0.9f;

    internal static readonly Template<UISideQuestMissionItem> Prefab = new("UI/SideQuest/Quest", static () =>
    {
        var row = new UISideQuestMissionItem();
        var goal = Ui.Still("Material/Wood", "Goal").Set<Image>(static goal => goal.KeepsAspect = true).Keep(out row.imgMission);
        var who = Vignette.Villager("0", "Look", 1.5f, 0).Keep(out row._who);
        var sign = Ui.Still("Material/Wood", "Sign").Set<Image>(static sign => sign.KeepsAspect = true).Size(84, 84).Keep(out row._sign);
        // So many of its chain are done: beads on the picture, as the bar alone tells how far this one is.
        var stars = Ui.Row(5).Named("Stars").Keep(out row.posStar);
        // The land, 560 by 272 and 6 lower, covers both the square of 244 and the poster's 450 by
        // 250.
        var scene = Vignette.Framed(Picture, Picture, Ui.Still("Kit/Yard_Wide0", "Land").Keep(out row._land).Size(560, 272).At(Align.LowerCenter, 0, -6),
            Ui.Still("Kit/Shine", "Light").Keep(out row._light).Size(420, 420).At(Align.MiddleCenter), who, goal, sign)
            .With(stars, MissionRows.Tick(84).Keep(out row._tickDone).At(Align.UpperLeft, 10, -10));
        var title = Ui.Text("", 38, ink: true).Keep(out row.txtMission).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).With(new LayoutElement { PreferredWidth = Room });
        var bar = Ui.Bar("Green", Room).Room(Room, 56).Keep(out row._bar).With(Ui.Text("", 36).Keep(out row.txtProcess).Set<Label>(static text => text.MinSize = 20).Fill(12, 4, 12, 2));
        // A short title leaves no hole: both stand together in the middle.
        var told = Ui.Column(14, title, bar).Named("Told");
        // What it brings stands beside the button that leads there, or over it.
        var prize = MissionRows.Prize(out row.uiReward, 200, 124, Tiles);
        // Look shows either this or the buttons, so both can have the same place.
        var finished = Ui.Still("Kit/Check_On", "Finished").Size(92, 92).Keep(out row.objFinish);
        // Look turns on one of the two at most; Go stays hidden too where no way leads to the
        // task.
        var buttons = new SceneObject("Buttons").Size(210, 110).Keep(out row.objButton).With(
            Ui.Button("Blue", "Go", row.Go, 210).Named("Go").Keep(out row.btnGo).At(Align.MiddleCenter),
            Ui.Button("Green", "Reward/Claim", row.Claim, 210).Named("Claim").Keep(out row.btnClaim)
                .With(new ScaleMotion { check = CheckType.Forever, start = new(0.95f, 0.95f, 1), duration = 0.5f }).At(Align.MiddleCenter));
        // Lead hides its ground by colour: switched off, it would take the reward and the buttons
        // along.
        var gain = Ui.Picture("Kit/Well_Gift", "Gain").Keep(out row._gain).With(prize, finished, buttons);
        // Lead repaints the Image of this root. Whatever the callback sets needs a value for both
        // shapes, as the same parts change back and forth.
        return Ui.Picture("Kit/Well", "Quest").Size(Width, Height).With(row, new WhenWide(isWide =>
        {
            scene.At(isWide ? Align.UpperCenter : Align.MiddleLeft, isWide ? 0 : Edge, isWide ? -Edge : 0).Size(isWide ? Poster.X - 2 * Edge : Picture, isWide ? 250 : Height - 2 * Edge);
            goal.At(Align.LowerCenter, isWide ? -88 : 0, 4).Size(184, 184);
            stars.At(Align.UpperCenter, isWide ? -88 : 0, -18);
            sign.At(isWide ? Align.LowerCenter : Align.LowerRight, isWide ? -12 : -2, 2);
            // Set dresses the villager in either shape, so he is right when the window widens.
            who.Active = isWide;
            who.At(Align.LowerCenter, 116, 26);
            // Both parts need a LayoutElement, as it is used without a check.
            foreach (var part in new[] { title, bar }) part.Get<LayoutElement>()!.PreferredWidth = isWide ? Poster.X - 48 : Room;
            title.Get<Label>()!.Align = isWide ? TextAlign.Center : TextAlign.Left;
            // On a poster the gap between gain and picture runs from 140 to 378 above the bottom;
            // its middle, 259, lies about 62 below the card's.
            told.At(isWide ? Align.MiddleCenter : Align.MiddleLeft, isWide ? 0 : Picture + 2 * Edge + 6, isWide ? -62 : 0);
            gain.At(isWide ? Align.LowerCenter : Align.MiddleRight, isWide ? 0 : -Edge, isWide ? Edge : 0).Size(isWide ? Poster.X - 2 * Edge : MissionRows.Gain, isWide ? 128 : Height - 2 * Edge);
            // Found by name, so the child must go on being called Tiles.
            prize.Find("Tiles")!.Transform.LocalScale = new Vector3(isWide ? 0.76f : Tiles);
            prize.At(isWide ? Align.MiddleLeft : Align.UpperCenter, isWide ? 10 : 0, isWide ? 0 : -6);
            foreach (var part in new[] { buttons, finished }) part.At(isWide ? Align.MiddleRight : Align.LowerCenter, isWide ? -14 : 0, isWide ? 2 : 6);
        })).With(scene, told, gain);
    });
}
