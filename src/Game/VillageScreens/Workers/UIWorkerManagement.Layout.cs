/*
 * Builds the window of all villagers: counts on top, a row of tab buttons and, in one panel, a
 * page for each tab. Build creates the tab objects first; the helpers then hand them their scene
 * objects through Keep, so the tabs can show, fill and hide their pages without searching. A click
 * on a head goes to body.SetStatus with that tab's status. What depends on the width of the window
 * is placed again by callbacks, not by Build itself.
 */
using Brindlemoor.Game;

partial class UIWorkerManagement
{
    /// <summary>
    /// The name of the status is also the group's object name and the key of its word, so renaming
    /// a value changes both.
    /// </summary>
    static readonly (SurvivorsStatusType Status, string Icon)[] Groups =
        [(SurvivorsStatusType.Working, "CommonIcon/Working"), (SurvivorsStatusType.CantWork, "CommonIcon/StopWorking"), (SurvivorsStatusType.Unassigned, "StateIcon/Idle")];

    [Template("Views/UIWorkerManagement")]
    static SceneObject Build()
    {
        var body = new UIConstructionWorkerManagement();
        var heads = Ui.Row(6).Keep(out body.tabSelector);
        var panel = Ui.Picture("Kit/Panel").With(Ui.Still("Kit/Land").Stretch(Align.LowerCenter, 340, 6));
        // The same order as the values of WorkerManagementStatus: 0, 1, 2.
        body._workerManagerTabs = [new UIAttributesWorkerTab(), new UIPickWorkerTab(), new UIOTWorkerTab()];
        foreach (var tab in body._workerManagerTabs)
        {
            heads.With(Head(tab, () => body.SetStatus(tab.Status)));
            // Whatever is no UIWorkplacesTab is cast to UIAttributesWorkerTab, so a tab of a third
            // kind would throw here.
            var page = tab is UIWorkplacesTab places ? Workplaces(places) : AttributesPage.Build((UIAttributesWorkerTab)tab);
            // Scrolled to its end, the last row stands above the paper that fades it before.
            page.Get<ScrollView>()!.Content!.Object.Set<ColumnLayout>(static list => list.Padding = new Edges(0, 0, 0, UIWorkplacesTab.Foot));
            // The tab sits on the outer box, and only the content within is switched. The fade
            // comes after the page and so lies over it.
            panel.With(Ui.Box(tab.Status.ToString(), tab).With(page.Fill(12, 16, 12, 30).Keep(out tab.content), Kit.Fade()));
            tab.content.Active = false;
        }
        var (summary, tabs) = (Summary(), Ui.Box("Tabs", body));
        // In a wide window the counts stand beside the tabs, so that all workplaces are seen at once. Without tabs they have the line of what explains the marks.
        body._arrange = () =>
        {
            // Heads.Active is read only when this runs, so whoever shows or hides the heads has to
            // call it again.
            var isBeside = WidePage.IsWide && heads.Active;
            var isOneLine = !WidePage.IsWide && !heads.Active;
            tabs.Fill(top: isBeside ? 4 : WidePage.IsWide ? 44 : isOneLine ? 10 : 100);
            // The buttons at the right take 14 + 160 + 10 + 76 = 260, so 270 keeps the counts just
            // clear of them.
            summary.At(isBeside ? Align.UpperRight : Align.UpperCenter, isBeside ? -270 : isOneLine ? -54 : 0, isBeside ? -8 : 0).Transform.LocalScale = new Vector3(isBeside ? 0.9f : 1);
        };
        tabs.With(new WhenWide(_ => body._arrange()));
        var view = new UIWorkerManagement();
        var window = Kit.WidePage(view, "Workers/Title", 1990, summary,
            tabs.With(panel.Fill(top: 78), heads.At(Align.UpperLeft, 20),
                Ui.Row(10, Ui.Button("Blue_Small", "Skins/Title", UIVillageWorkerPanel.ShowSkinVillager, 160).Named("Outfits").With(new UIVillageWorkerPanel())
                    .Badged(Badges.VillagerOutfits),
                    Small("Sign/Question", "Legend", UISurvivorStatusDes.Open)).At(Align.UpperRight, -14)));
        // Beside the title, as a building's tier is.
        var head = view._content.Find("Window")!.Find("Head")!;
        // The title moves into a row with the words that UIPickWorkerTab switches on while a
        // staffed workplace is at rest. Single throws unless there is exactly one such tab.
        head.With(Ui.Row(18, head.Find("Title")!, Ui.Term("Workers/AtWork", 34).Set<Label>(static text => text.Color = Color.Hex("#FFE98A"))
            .Keep(out body._workerManagerTabs.OfType<UIPickWorkerTab>().Single()._atWork)).At(Align.MiddleCenter, 0, 2));
        return window;
    }

    static SceneObject Workplaces(UIWorkplacesTab tab)
    {
        var cards = new SceneObject("Workplaces").Keep(out tab.container)
            .With(new GridLayout { Spacing = new(14, 14), Align = Align.UpperLeft }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        tab._grid = cards.Get<GridLayout>()!;
        cards.With(new WhenWide(_ => tab.Spread()));
        // Whatever is added to this column must be counted in the tab's Beside, or the cards are
        // reckoned too high. The spacing of 14 equals UIWorkplacesTab.Gap for the same reason: at
        // night About and its gap take 96 + 14 = 110.
        return Ui.Scroll(tab is UIPickWorkerTab work
            ? Ui.Column(14, UIIdleVillagers.Build(out work._idle), UIIdleVillagers.Ahead(work._idle), cards, UIMarkLegend.Build(out work._marks))
            : Ui.Column(14, Nights((UIOTWorkerTab)tab), cards)).Keep(out tab.scroll);
    }

    /// <summary>What speaks for working at night and what against it.</summary>
    static SceneObject Nights(UIOTWorkerTab tab)
    {
        // Empty until UIOTWorkerTab.Show writes the hours and the share. The left edge of 116
        // clears the icon, which ends at 20 + 68 = 88.
        var about = Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Wrap, text.Align, text.MinSize) = (true, TextAlign.Start, 24)).Keep(out tab._about).Fill(116, 8, 24, 8);
        var room = new LayoutElement { PreferredHeight = UIOTWorkerTab.About };
        return Ui.Picture("Kit/Well_On", "About").With(room, new ShapedByWindow(isRow => room.PreferredWidth = isRow ? UIIdleVillagers.Wide : WorkerRows.Width))
            .With(PanelParts.Icon("Stat/ProfitOt", 68).At(Align.MiddleLeft, 20, 3), about);
    }

    static SceneObject Small(string sign, string name, Action clicked) =>
        Ui.Button("Blue_Small", Ui.Picture(sign).Size(44, 44).At(Align.MiddleCenter, 0, 4), clicked, 76).Named(name);

    /// <summary>Who has nothing to do stands out. The others have no ground of their own, as that would look like a button.</summary>
    static SceneObject Summary()
    {
        var summary = new UISurvivorsStatus();
        var row = Ui.Row(18).Named("Summary").With(summary);
        foreach (var (status, icon) in Groups)
        {
            // A clear ground still keeps its padding, so all groups are laid out alike.
            var group = Ui.Picture(status == SurvivorsStatusType.Unassigned ? "Kit/Well_Gift" : "Kit/Well", status.ToString())
                .With(new RowLayout { Spacing = 10, Align = Align.MiddleCenter, Padding = new(18, 8, 22, 12) },
                    new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
                .Set<Image>(ground => ground.Color = status == SurvivorsStatusType.Unassigned ? Color.White : Color.Clear).With(
                PanelParts.Icon(icon, 56), Ui.Text("", 44, ink: true).Keep(out Label number), Ui.Term(status.ToString(), 30, ink: true).Keep(out LocalisedLabel word));
            (summary._items[status], summary._words[status]) = (number, word);
            row.With(group);
        }
        return row;
    }

    static SceneObject Head(UIWorkerManagerTab tab, Action clicked)
    {
        // SetDot writes to this item, so it must be there before a tab is first asked for its dot.
        var item = tab.TabItem = new TabItem { notifi = tab is UIAttributesWorkerTab ? Kit.Badge("!") : Kit.Badge() };
        item.notifi.Active = false;
        // The lit picture comes before the title, or it would cover the words.
        return Ui.Picture("Kit/Tab", tab.Status.ToString()).Size(228, 84).With(item).With(new Button { Clicked = clicked, Feedback = Feedback.None }).With(
            Ui.Still("Kit/Tab_On").Fill().Keep(out item.backgound),
            Ui.Term(tab.Status.ToString(), 32).Set<Label>(static label => label.MinSize = 18).Fill(20, 12, 20, 8).Keep(out item.title), item.notifi);
    }
}
