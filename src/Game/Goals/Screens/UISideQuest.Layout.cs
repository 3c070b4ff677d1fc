using Brindlemoor.Game;

partial class UISideQuest
{
    const float Width = 1000, Height = 1330;

    [Template("Views/UISideQuest")]
    static SceneObject Build()
    {
        var view = new UISideQuest { missionPrb = UISideQuestMissionItem.Prefab };
        return Kit.Popup(view, "Menu/SIDEQUEST", Width, Height,
            Ui.Text("", 40, ink: true).Keep(out view._txtMap).At(Align.UpperCenter).Size(700, 52),
            Ui.Button("Blue_Small", Ui.Row(10, PanelParts.Icon("Sign/Market", 52), Ui.Term("Shop/Button", 30)).At(Align.MiddleCenter, 0, 4), UISideQuest.OpenShop, 190).Named("Shop").At(Align.UpperRight, 0, 8),
            Ui.Column(16).Named("Quests").Keep(out view.container).At(Align.UpperCenter, 0, -70));
    }
}
