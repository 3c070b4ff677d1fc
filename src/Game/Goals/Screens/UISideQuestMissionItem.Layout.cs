namespace Brindlemoor.Game;

partial class UISideQuestMissionItem
{
    internal const float Width = 928, Height = 268;
    /// <summary>How large a card is where all stand side by side.</summary>
    internal static readonly Vector2 Poster = new(474, 640);
    const float Picture = 228, Edge = 12;

    internal static readonly Template<UISideQuestMissionItem> Prefab = new("UI/SideQuest/Quest", static () =>
    {
        var row = new UISideQuestMissionItem();
        var goal = Ui.Still("Material/Wood", "Goal").Set<Image>(static goal => goal.KeepsAspect = true).Keep(out row.imgMission);
        var who = Vignette.Villager("0", "Look", 1.5f, 0).Keep(out row._who);
        var sign = Ui.Still("Material/Wood", "Sign").Set<Image>(static sign => sign.KeepsAspect = true).Size(84, 84).Keep(out row._sign);
        var scene = Vignette.Framed(Picture, Picture, Ui.Still("Kit/Yard_Wide0", "Land").Keep(out row._land).Size(560, 272).At(Align.LowerCenter, 0, -6),
            Ui.Still("Kit/Shine", "Light").Keep(out row._light).Size(420, 420).At(Align.MiddleCenter), who, goal, sign)
            .With(MissionRows.Tick(84).Keep(out row._tickDone).At(Align.UpperLeft, 10, -10));
        var title = Ui.Text("", 38, ink: true).Keep(out row.txtMission).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26));
        var stars = Ui.Row(14, Ui.Text("", 32, ink: true).Keep(out row._txtStep).Set<Label>(static text => text.Color = PanelParts.Soft), Ui.Row(6).Named("Stars").Keep(out row.posStar));
        var bar = Ui.Bar("Green", 100).Keep(out row._bar).With(Ui.Text("", 30).Keep(out row.txtProcess).Set<Label>(static text => text.MinSize = 20).Fill(12, 4, 12, 2));
        // What it brings stands beside the button that leads there, or over it.
        var prize = MissionRows.Prize(out row.uiReward, 200, 110, 0.76f);
        var finished = Ui.Still("Kit/Check_On", "Finished").Size(92, 92).Keep(out row.objFinish);
        var buttons = new SceneObject("Buttons").Size(210, 110).Keep(out row.objButton).With(
            Ui.Button("Blue", "Go", row.Go, 210).Named("Go").Keep(out row.btnGo).At(Align.MiddleCenter),
            Ui.Button("Green", "Reward/Claim", row.Claim, 210).Named("Claim").Keep(out row.btnClaim)
                .With(new ScaleMotion { check = CheckType.Forever, start = new(0.95f, 0.95f, 1), duration = 0.5f }).At(Align.MiddleCenter));
        var gain = Ui.Picture("Kit/Well_Gift", "Gain").Keep(out row._gain).With(prize, finished, buttons);
        return Ui.Picture("Kit/Well", "Quest").Size(Width, Height).With(row, new WhenWide(isWide =>
        {
            var room = isWide ? Poster.X - 2 * Edge : Width - Picture - MissionRows.Gain - 72;
            scene.At(isWide ? Align.UpperCenter : Align.MiddleLeft, isWide ? 0 : Edge, isWide ? -Edge : 0).Size(isWide ? room : Picture, isWide ? 250 : Height - 2 * Edge);
            goal.At(Align.MiddleCenter, isWide ? -88 : 0).Size(isWide ? 210 : 190, isWide ? 210 : 190);
            sign.At(isWide ? Align.LowerCenter : Align.LowerRight, isWide ? -12 : -2, 2);
            who.Active = isWide;
            who.At(Align.LowerCenter, 116, 26);
            // Side by side their bars are enough to look at.
            row.posStar.Active = !isWide;
            if (isWide)
            {
                title.At(Align.UpperCenter, 0, -268).Size(room - 12, 96);
                stars.At(Align.UpperCenter, 0, -370);
                bar.At(Align.LowerCenter, 0, 152).Size(room - 12, 44);
            }
            else
            {
                title.At(Align.UpperLeft, Picture + 36, -14).Size(room, 100);
                stars.At(Align.UpperLeft, Picture + 36, -126);
                bar.At(Align.LowerLeft, Picture + 36, 26).Size(room, 44);
            }
            gain.At(isWide ? Align.LowerCenter : Align.MiddleRight, isWide ? 0 : -Edge, isWide ? Edge : 0).Size(isWide ? room : MissionRows.Gain, isWide ? 128 : Height - 2 * Edge);
            prize.At(isWide ? Align.MiddleLeft : Align.UpperCenter, isWide ? 10 : 0, isWide ? 0 : -10);
            foreach (var part in new[] { buttons, finished }) part.At(isWide ? Align.MiddleRight : Align.LowerCenter, isWide ? -14 : 0, isWide ? 2 : 8);
        })).With(scene, title, stars, bar, gain);
    });
}
