namespace Brindlemoor.Game;

partial class UISideQuestMissionItem
{
    const float Width = 928, Height = 264, Picture = 150;

    internal static readonly Template<UISideQuestMissionItem> Prefab = new("UI/SideQuest/Quest", static () =>
    {
        var row = new UISideQuestMissionItem();
        return Ui.Picture("Kit/Well", "Quest").Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }).With(row).With(
            Kit.Framed(Ui.Picture("Material/Wood", "Goal").Keep(out row.imgMission), Picture).At(Align.UpperLeft, 14, -14),
            Ui.Text("", 36, ink: true).Keep(out row.txtMission).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 28, TextAlign.Start, TextVertical.Middle)).Fill(Picture + 36, 168, 250, 8),
            Ui.Row(14, Ui.Row(6).Named("Stars").Keep(out row.posStar), Ui.Text("", 28, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out row._txtStep)).At(Align.UpperLeft, Picture + 36, -104),
            LootRow.Build(out row.uiReward, 0.66f, 10).At(Align.LowerLeft, Picture + 36, 14),
            Ui.Text("", 34, ink: true).Keep(out row.txtProcess).Set<Label>(static text => text.MinSize = 26).At(Align.LowerRight, -16, 44).Size(220, 48).Set<Label>(static text => text.Align = TextAlign.Center),
            Ui.Bar("Green", 220, small: true).Keep(out row._bar).At(Align.LowerRight, -16, 18),
            Ui.Picture("Kit/Check_On", "Finished").Size(96, 96).Keep(out row.objFinish).At(Align.MiddleRight, -78),
            new SceneObject("Buttons").Size(220, 110).Keep(out row.objButton).With(
                Ui.Button("Blue", "Go", row.Go, 220).Named("Go").Keep(out row.btnGo).At(Align.MiddleCenter),
                Ui.Button("Green", "Reward/Claim", row.Claim, 220).Named("Claim").Keep(out row.btnClaim).With(new ScaleMotion { check = CheckType.Forever, start = new(0.95f, 0.95f, 1), duration = 0.5f }).At(Align.MiddleCenter)).At(Align.UpperRight, -16, -54));
    });
}
