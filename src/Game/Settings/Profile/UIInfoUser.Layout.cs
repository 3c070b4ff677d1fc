partial class UIInfoUser
{
    const int Columns = 5;

    [Template("Views/UIInfoUser")]
    static SceneObject Build()
    {
        var view = new UIInfoUser { _navigation = new UISettingUserInfoNavigation() };
        return Kit.WidePage(view, "Profile/Title", 1990, Kit.Tabs(view._navigation,
            Page(view, new UISettingUserInfoAvatarNavigation(), SettingTabStatus.Avatar, "Profile/Pictures"),
            Page(view, new UISettingUserInfoFrameNavigation(), SettingTabStatus.AvatarFrame, "Profile/Frames")));
    }

    static (TabView, TabDirection, string, SceneObject) Page(UIInfoUser view, UISettingUserInfoTabView page, SettingTabStatus status, string term)
    {
        page._status = status;
        view._tabViews.Add(page);
        var cells = new SceneObject("Cells").With(new GridLayout { Cell = new(176, 176), Spacing = new(16, 16), Columns = Columns, Align = Align.UpperCenter, Padding = new Edges(0, 20) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).Keep(out page._container);
        cells.With(new WhenWide(isWide => cells.Set<GridLayout>(grid => grid.Columns = isWide ? 2 * Columns : Columns)));
        var content = Ui.Box("Page").With(
            PlayerPicture.Build(300, out page._picture).At(Align.UpperLeft, 40, -36),
            Ui.Text("", 42, ink: true).Set<Label>(text => text.MinSize = 24).Keep(out page._name).At(Align.UpperLeft, 380, -60).Size(560, 64),
            Ui.Text("", 30, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 22)).Keep(out page._info).At(Align.UpperLeft, 380, -128).Size(560, 80),
            Ui.Button("Green", "Profile/Use", page.Confirm, 300).At(Align.UpperLeft, 380, -220).Keep(out page._btnOkey),
            Tag("Profile/Worn", "Kit/Badge_Green").Keep(out page._inUseObject), Tag("Profile/Locked", "Kit/Badge_Blue").Keep(out page._unOwnedObject),
            Ui.Scroll(cells).Keep(out page._scrollRect).Fill(20, 20, 20, 370));
        return (page, new UISettingUserInfoButtonDirection { _status = status }, term, content);
    }

    static SceneObject Tag(string term, string ground) => Ui.Picture(ground).Size(300, 72).With(Ui.Term(term, 30).Fill(12, 6, 12, 4)).At(Align.UpperLeft, 380, -232);
}
