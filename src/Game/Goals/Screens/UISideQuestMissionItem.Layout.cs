namespace Brindlemoor.Game;

partial class UISideQuestMissionItem
{
    const float Width = 928, Height = 244, Picture = 200, Gain = MissionRows.Gain, Middle = Width - Picture - Gain - 66;

    internal static readonly Template<UISideQuestMissionItem> Prefab = new("UI/SideQuest/Quest", static () =>
    {
        var row = new UISideQuestMissionItem();
        return Ui.Picture("Kit/Well", "Quest").Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }).Widens(MissionRows.Wider).With(row).With(
            Kit.Framed(Ui.Picture("Material/Wood", "Goal").Keep(out row.imgMission), Picture).At(Align.MiddleLeft, 14),
            Ui.Text("", 36, ink: true).Keep(out row.txtMission).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 28, TextAlign.Start, TextVertical.Middle)).At(Align.UpperLeft, Picture + 34, -12).Size(Middle, 92).Widens(MissionRows.Wider),
            Ui.Row(10).Named("Stars").Keep(out row.posStar).At(Align.UpperLeft, Picture + 34, -116),
            Ui.Bar("Green", Middle).Widens(MissionRows.Wider).Keep(out row._bar).With(Ui.Text("", 29).Keep(out row.txtProcess).Set<Label>(static text => text.MinSize = 20).Fill(12, 4, 12, 2)).At(Align.LowerLeft, Picture + 34, 22),
            // What it brings stands over the button that leads there.
            Ui.Picture("Kit/Well_Gift", "Gain").Size(Gain, Height - 24).At(Align.MiddleRight, -12).With(
                MissionRows.Prize(out row.uiReward, Gain, 100, 0.7f).At(Align.UpperCenter, 0, -8),
                Ui.Picture("Kit/Check_On", "Finished").Size(92, 92).Keep(out row.objFinish).At(Align.LowerCenter, 0, 12),
                new SceneObject("Buttons").Size(220, 110).Keep(out row.objButton).With(
                    Ui.Button("Blue", "Go", row.Go, 220).Named("Go").Keep(out row.btnGo).At(Align.MiddleCenter),
                    Ui.Button("Green", "Reward/Claim", row.Claim, 220).Named("Claim").Keep(out row.btnClaim).With(new ScaleMotion { check = CheckType.Forever, start = new(0.95f, 0.95f, 1), duration = 0.5f }).At(Align.MiddleCenter)).At(Align.LowerCenter, 0, 4)));
    });
}
