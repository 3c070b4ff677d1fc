/*
 * Builds the popup that lists the side quests and fills the fields that Init, Show and Count write
 * to later. The list starts empty: Show spawns a row into the container for each chain. A width
 * callback switches between one column of rows and four posters abreast, with the village in the
 * heading only for the latter.
 */
using Brindlemoor.Game;

partial class UISideQuest
{
    /// <summary>
    /// Width less 72 is 928, the width of a row; with Wider it is 1938, just four posters of 474
    /// and three gaps of 14. These numbers have to change together.
    /// </summary>
    const float Width = 1000, Height = 1480, HeadHeight = 200, Gap = 14;
    /// <summary>In a wide window the quests stand side by side.</summary>
    const float Wider = 1010, Flat = 144 + HeadHeight + Gap + 640;

    [Template("Views/UISideQuest")]
    static SceneObject Build()
    {
        // The view comes first, as the tree below stores its parts in it.
        var (view, grid) = (new UISideQuest { missionPrb = UISideQuestMissionItem.Prefab }, new GridLayout { Spacing = new(Gap, Gap), Align = Align.UpperCenter });
        // Where there is room, the village itself lies there in the light of its fire.
        var village = Kit.Glow("#FFB84AC0", 620, 360).At(Align.MiddleRight, -240)
            .With(Ui.Still("MapVisual/Place1", "Village").Set<Image>(village => (village.KeepsAspect, view._village) = (true, village)).Size(290, 217).At(Align.MiddleCenter));
        // Flat counts the height of one line of posters, so a fifth chain would begin a second
        // line below it.
        return Kit.Popup(view, "Menu/SIDEQUEST", Width, Height,
            Vignette.Heading(Width - 72 + Wider, HeadHeight, Asker("1.1", 1, 90), Asker("0.2", 1, 190), village).Size(Width - 72, HeadHeight).Widens(Wider).At(Align.UpperCenter).With(
                Ui.Text("", 58).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out view._txtMap).At(Align.MiddleLeft, 292, 28).Size(394, 72),
                Ui.Text("", 34).Keep(out view._txtNews).Set<Label>(static text => (text.Align, text.Wrap, text.MinSize) = (TextAlign.Start, true, 26))
                    .At(Align.MiddleLeft, 292, -38).Size(394, 84).Widens(Wider),
                Ui.Button("Blue_Small", Ui.Row(10, PanelParts.Icon("Sign/Market", 52), Ui.Term("Shop/Button", 30)).At(Align.MiddleCenter, 0, 4), UISideQuest.OpenShop,
                    190).Named("Shop").Keep(out view._shop).At(Align.MiddleRight, -24)),
            new SceneObject("Quests").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new WhenWide(isWide =>
                (village.Active, grid.Columns, grid.Cell) = isWide
                    ? (true, 4, UISideQuestMissionItem.Poster) : (false, 1, new(UISideQuestMissionItem.Width, UISideQuestMissionItem.Height)))).Keep(out view.container)
                .At(Align.UpperCenter, 0, -HeadHeight - Gap)).SizedWhenWide(Width + Wider, Flat);
    }

    /// <summary>One of those who have the jobs.</summary>
    static SceneObject Asker(string who, int side, float x) =>
        Vignette.Villager(who, "Wave", side * 1.15f, 0).At(Align.LowerLeft, x, Vignette.Ground - 24);
}
