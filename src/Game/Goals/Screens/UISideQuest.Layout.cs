using Brindlemoor.Game;

partial class UISideQuest
{
    const float Width = 1000, Height = 1330, HeadHeight = 150;

    [Template("Views/UISideQuest")]
    static SceneObject Build()
    {
        var view = new UISideQuest { missionPrb = UISideQuestMissionItem.Prefab };
        return Kit.Popup(view, "Menu/SIDEQUEST", Width, Height,
            Vignette.Heading(Width - 72, HeadHeight).Widens(MissionRows.Wider).At(Align.UpperCenter).With(
                Ui.Picture("MapVisual/0", "Village").Set<Image>(static image => image.KeepsAspect = true).Keep(out view._village).Size(200, HeadHeight - 28).At(Align.MiddleLeft, 16),
                Ui.Text("", 50).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out view._txtMap).At(Align.MiddleLeft, 240, 22).Size(420, 62),
                Ui.Term("Drawer/UIButtonSideQuest", 32).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).At(Align.MiddleLeft, 240, -30).Size(420, 44),
                Ui.Button("Blue_Small", Ui.Row(10, PanelParts.Icon("Sign/Market", 52), Ui.Term("Shop/Button", 30)).At(Align.MiddleCenter, 0, 4), UISideQuest.OpenShop, 190).Named("Shop").At(Align.MiddleRight, -24)),
            Ui.Column(12).Named("Quests").Keep(out view.container).At(Align.UpperCenter, 0, -HeadHeight - 16)).SizedWhenWide(Width + MissionRows.Wider, Height);
    }
}
