partial class UIInfoUser
{
    /// <summary>
    /// Cells are 176 wide with gaps of 14, so five take 5 * 176 + 4 * 14 = 936 and seven take 1316.
    /// </summary>
    const int Columns = 5, WideColumns = 7;
    /// <summary>How one looks, before the village: above all there is to choose from, or beside it.</summary>
    const float Picture = 300, High = 360, WideMirror = 540, WideHigh = 1046, Edge = 20;

    [Template("Views/UIInfoUser")]
    static SceneObject Build()
    {
        // The navigation has to exist before Kit.Tabs is given it. Each call of Page also adds its
        // page to the view's list, which Show goes through later.
        var view = new UIInfoUser { _navigation = new UISettingUserInfoNavigation() };
        return Kit.WidePage(view, "Profile/Title", 1990, Kit.Tabs(view._navigation,
            Page(view, new UISettingUserInfoAvatarNavigation(), SettingTabStatus.Avatar, "Profile/Pictures"),
            Page(view, new UISettingUserInfoFrameNavigation(), SettingTabStatus.AvatarFrame, "Profile/Frames")));
    }

    static (TabView, TabDirection, string, SceneObject) Page(UIInfoUser view, UISettingUserInfoTabView page, SettingTabStatus status, string term)
    {
        page._status = status;
        view._tabViews.Add(page);
        var cells = new SceneObject("Cells").With(new GridLayout { Cell = new(176, 176), Spacing = new(14, 16), Columns = Columns, Align = Align.UpperCenter,
            Padding = new Edges(12, 20) },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out page._container);
        SceneObject[] neighbours = [Vignette.Villager("0.1", "Wave", -2.2f, -150), Vignette.Villager("1.1", "Cheer", 2.2f, 150)];
        var (picture, scroll) = (PlayerPicture.Build(Picture, out page._picture), Ui.Scroll(cells).Keep(out page._scrollRect));
        // Order counts here: the callback below places name, info and "Use" by their index. The
        // button and both tags share one spot, since Select shows exactly one of the three.
        SceneObject[] words =
        [
            Ui.Text("", 56).Set<Label>(text => text.MinSize = 30).Keep(out page._name).Size(480, 76),
            Ui.Text("", 32).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 26)).Keep(out page._info).Size(480, 84),
            new SceneObject("Use").Size(300, 104).With(Ui.Button("Green", "Profile/Use", page.Confirm, 300).At(Align.MiddleCenter).Keep(out page._btnOkey),
                Tag("Profile/Worn", "Kit/Badge_Green").Keep(out page._inUseObject), Tag("Profile/Locked", "Kit/Badge_Blue").Keep(out page._unOwnedObject)),
        ];
        var mirror = Vignette.Shaped(new(976, High), new(WideMirror, WideHigh),
            [Ui.Still("Kit/White", "Dusk").Set<Image>(static dusk => dusk.Color = Color.Hex("#1C206870")).Fill(), .. neighbours, picture, .. words]);
        var content = Ui.Box("Page").With(mirror, scroll);
        return (page, new UISettingUserInfoButtonDirection { _status = status }, term, content.With(new WhenWide(isWide =>
        {
            // When wide, the mirror stands at the left and the scroll begins 540 + 2 * 20 = 580
            // from that side. Otherwise the mirror lies on top and the scroll begins 360 + 2 * 20
            // = 400 down. Both follow the mirror's constants, so that the two stay apart.
            mirror.At(isWide ? Align.UpperLeft : Align.UpperCenter, isWide ? Edge : 0, -Edge);
            cells.Set<GridLayout>(grid => grid.Columns = isWide ? WideColumns : Columns);
            scroll.Fill(isWide ? WideMirror + 2 * Edge : Edge, Edge, Edge, isWide ? Edge : High + 2 * Edge);
            foreach (var one in neighbours) one.Active = isWide;
            picture.At(isWide ? Align.UpperCenter : Align.MiddleLeft, isWide ? 0 : 46, isWide ? -50 : 0);
            // The offsets are written for the tall shape. The low one lifts them by 350, so -380,
            // -456 and -548 become -30, -106 and -198, and it moves the words 170 to the right,
            // beside the picture.
            foreach (var (i, (x, y)) in new[] { (0, -380), (0, -456), (0, -548) }.Index()) words[i].At(Align.UpperCenter, isWide ? x : 170, isWide ? y : y + 350);
        })));
    }

    static SceneObject Tag(string term, string ground) => Ui.Picture(ground).Size(300, 72).With(Ui.Term(term, 30).Fill(12, 6, 12, 4)).At(Align.MiddleCenter);
}
