partial class UISetting
{
    const float Width = 860, RowHeight = 108, Spacing = 14;
    /// <summary>The window's head and rims, and the line with the version.</summary>
    const float Around = 200;

    [Template("Views/UISetting")]
    static SceneObject Build()
    {
        var view = new UISetting();
        var screen = Kit.Popup(view, "Setting", Width, Around,
            Ui.Column(Spacing,
                Switch(view, new UISettingMusic(), "Sign/Music", "Setting/Music"),
                Switch(view, new UISettingSound(), "Sign/Sound", "Setting/Sound"),
                Temperature(view), Language(view),
                Opening(view, "Sign/Gift", "Setting/GiftCode", "UIGiftCode", () => RemoteConfigManager.IsGiftCode),
                Opening(view, "Sign/Help", "Setting/MoreInfo", "UIMoreInfo"),
                Id(view)).Keep(out view._rows).At(Align.UpperCenter),
            Version(view));
        view._window = view._content.Children[0].Rect;
        return screen;
    }

    /// <summary>Rows come with what they are for.</summary>
    void Fit()
    {
        var rows = _rows.Children.Count(static row => row.Active);
        _window.Size = new(Width, Around + rows * (RowHeight + Spacing));
    }

    static SceneObject Switch(UISetting view, UISettingSwitch row, string icon, string term) =>
        Row(view, row, icon, term, Ui.Switch(true, row.OnToggle).Keep(out row._toggle));

    static SceneObject Temperature(UISetting view)
    {
        var row = new UISettingTemperature();
        return Row(view, row, "Sign/Temperature", "Setting/Temperature", Ui.Button("Blue_Small", Ui.Text("", 34).Fill(8, 14, 8, 6).Keep(out row._txtUnit), row.OnToggle, 150));
    }

    static SceneObject Language(UISetting view)
    {
        var row = new UISettingLanguage();
        var choice = new SceneObject("Choice").Size(400, 84).With(
            Ui.IconButton("Kit/Arrow_Left", () => row.Turn(-1)).Size(64, 64).At(Align.MiddleLeft),
            Ui.Text("", 32, ink: true).Set<Label>(name => name.MinSize = 18).Fill(70, 0, 70, 0).Keep(out row._txtLanguage),
            Ui.IconButton("Kit/Arrow_Right", () => row.Turn(1)).Size(64, 64).At(Align.MiddleRight));
        return Row(view, row, "Sign/Language", "Setting/Language", choice);
    }

    static SceneObject Opening(UISetting view, string icon, string term, string opens, Func<bool>? condition = null)
    {
        var row = new UISettingView { _view = opens, _condition = condition };
        return Row(view, row, icon, term, Ui.Button("Green_Small", "Open", row.OnClick, 190));
    }

    static SceneObject Id(UISetting view)
    {
        var row = new UISettingInfoId();
        view._settingItems.Add(row);
        return Ground().With(row).With(
            Ui.Text("", 28, ink: true).Set<Label>(id => id.MinSize = 14).Keep(out row.txtId).At(Align.MiddleLeft, 28).Size(Width - 240, 60),
            Ui.Button("Blue_Small", Ui.Picture("Sign/Copy").Size(44, 44).At(Align.MiddleCenter, 0, 4), row.OnCopyId, 110).At(Align.MiddleRight, -16));
    }

    static SceneObject Version(UISetting view)
    {
        var row = new UISettingVersion();
        view._settingItems.Add(row);
        return Ui.Text("", 26, ink: true).With(row).Keep(out row._txtVersion).At(Align.LowerCenter, 0, -14).Size(400, 36);
    }

    static SceneObject Row(UISetting view, UISettingItem row, string icon, string term, SceneObject control)
    {
        view._settingItems.Add(row);
        return Ground().With(row).With(
            Ui.Picture(icon).Set<Image>(sign => (sign.Color, sign.KeepsAspect) = (Ui.Ink, true)).Size(56, 56).At(Align.MiddleLeft, 24),
            Ui.Term(term, 36, ink: true).Set<Label>(name => name.MinSize = 20).At(Align.MiddleLeft, 100).Size(300, 60),
            control.At(Align.MiddleRight, -18));
    }

    static SceneObject Ground() => Ui.Picture("Kit/Well", "Row").With(new LayoutElement { PreferredWidth = Width - 72, PreferredHeight = RowHeight });
}
