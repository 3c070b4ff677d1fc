partial class UISetting
{
    const float Column = 788, RowHeight = 120, TileHeight = 322, Spacing = 14, FootHeight = 70;
    /// <summary>The window's rims and its head.</summary>
    const float Beside = 72, Around = 136;

    [Template("Views/UISetting")]
    static SceneObject Build()
    {
        var view = new UISetting();
        var screen = Kit.Popup(view, "Setting", Column + Beside, Around, Wall(),
            Ui.Box("Rows", new ShelfLayout { Column = Column, Spacing = Spacing, Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred }).Keep(out SceneObject rows).Stretch(Align.UpperCenter, 100).With(
                Profile(view),
                Side(Switch(view, new UISettingMusic(), "Show/Fiddle", "Setting/Music"), Switch(view, new UISettingSound(), "Show/Bell", "Setting/Sound"), Temperature(view)),
                Side(Opening(view, "Show/Parcel", "Setting/GiftCode", "UIGiftCode", () => RemoteConfigManager.IsGiftCode), Opening(view, "Show/Buoy", "Setting/Help", "UIHelp"),
                    Opening(view, "Show/Book", "Setting/MoreInfo", "UIMoreInfo")),
                Account(view), Cloud(view), Language(view),
                Join(view, new UIJoinDiscord(), "SettingIcon/Chat", "Setting/Chat"), Join(view, new UIJoinFanpage(), "SettingIcon/Page", "Setting/Page"),
                Last(Id(view), Version(view))));
        view._content.Children[0].With(new AroundRows(rows.Rect));
        return screen;
    }

    /// <summary>Rows come with what they are for, and in a wide window they stand in two columns.</summary>
    sealed class AroundRows(RectTransform rows) : Component
    {
        protected override void OnLateFrame()
        {
            var columns = WidePage.IsWide ? 2 : 1;
            var size = new Vector2(columns * (Column + Spacing) - Spacing + Beside, Around + rows.Size.Y + Spacing);
            if (size != Object.Rect.Size) Object.Rect.Size = size;
        }
    }

    static SceneObject Switch(UISetting view, UISettingSwitch row, string icon, string term) =>
        Tile(view, row, icon, term, "Cheer").With(Ui.Switch(true, row.OnToggle).Keep(out row._toggle).At(Align.LowerCenter, 0, Control));

    static SceneObject Temperature(UISetting view)
    {
        var row = new UISettingTemperature();
        return Tile(view, row, "Show/Thermometer", "Setting/Temperature", "Shiver").With(Ui.Button("Blue_Small", Ui.Text("", 34).Fill(8, 14, 8, 6).Keep(out row._txtUnit), row.OnToggle, 130).At(Align.LowerCenter, 0, Control));
    }

    static SceneObject Language(UISetting view)
    {
        var row = new UISettingLanguage();
        return Row(view, row, "SettingIcon/Language", "Setting/Language",
            Ui.Button("Blue_Small", Ui.Text("", 30).Set<Label>(name => name.MinSize = 18).Fill(12, 14, 12, 6).Keep(out row.currentLanguage), row.ShowLanguagePanel, 300));
    }

    static SceneObject Join(UISetting view, UISettingJoin row, string icon, string term) => Row(view, row, icon, term, Ui.Row(16,
        Kit.Amount($"Material/{MaterialType.Gem}", $"+{row.Gems:0}", ink: true).Keep(out row._objFirstTimeReward), Ui.Button("Blue_Small", "Open", row.OnClick, 190)));

    static SceneObject Profile(UISetting settings)
    {
        const float height = 2 * TileHeight - RowHeight - FootHeight - Spacing, view = 232, face = 212;
        var row = new UISettingInfoUser();
        settings._settingItems.Add(row);
        return Ground().Named("Profile").With(row).Set<LayoutElement>(static room => room.PreferredHeight = height).With(
            Vignette.Build(Column - 20, view, Vignette.Villager("1.1", "Wave", -1, -60), Vignette.Villager("0.2", "Cheer", 1, 70), Vignette.Villager("1", "Wave", 1, 270)).At(Align.UpperCenter, 0, -10),
            PlayerPicture.Build(face, out row._picture).At(Align.LowerLeft, 28, 26),
            Ui.Text("", 48, ink: true).Set<Label>(static name => (name.Align, name.MinSize, name.Marks) = (TextAlign.Start, 24, false)).Keep(out row.txtName).At(Align.UpperLeft, face + 52, -view - 10).Size(500, 60),
            Ui.Text("", 28, ink: true).Set<Label>(static power => (power.Align, power.MinSize, power.Color) = (TextAlign.Start, 22, PanelParts.Soft)).Keep(out row._powerText).At(Align.UpperLeft, face + 52, -view - 66).Size(500, 40),
            Ui.Row(14, Ui.Button("Blue_Small", "Profile/Name", row.OnEditName, 244).Named("Name"), Ui.Button("Blue_Small", "Profile/Change", row.OnEditAvatar, 244).Badged(Badges.Pictures)).At(Align.LowerLeft, face + 50, 18));
    }

    static SceneObject Account(UISetting view)
    {
        var row = new UISignIn();
        var button = Ui.Button("Green_Small", Ui.Text("", 30).Set<Label>(text => text.MinSize = 18).Fill(12, 14, 12, 6).Keep(out row._txtButton), row.Login, 190).With(Kit.Badge().Keep(out row._objFirstLoginNotifi));
        var made = Row(view, row, "SettingIcon/Account", "Account/Title", button);
        // The name takes the place of what the row is about.
        made.Children[1].Active = false;
        return made.With(Ui.Text("", 36, ink: true).Set<Label>(name => (name.MinSize, name.Marks) = (20, false)).Keep(out row._txtName).At(Align.MiddleLeft, 108, 18).Size(440, 48),
            Ui.Term("Account/Why", 28, ink: true).Set<Label>(static why => why.Color = PanelParts.Soft).At(Align.MiddleLeft, 108, -20).Size(440, 40));
    }

    static SceneObject Cloud(UISetting view)
    {
        var row = new UICloudService();
        SceneObject Use(UICloud use) => Ui.Button("Blue_Small", Ui.Text("", 28).Set<Label>(text => text.MinSize = 16).Fill(10, 14, 10, 6).Keep(out use._txtTime), use.Active, 210).With(use);
        UICloud save = new UICloudSave(), load = new UICloudLoad();
        row._buttons = [save, load];
        return Row(view, row, "SettingIcon/Cloud", "Cloud/Title", new SceneObject("Uses").Size(434, 80).With(Use(save).At(Align.MiddleLeft), Use(load).At(Align.MiddleRight)));
    }

    static SceneObject Opening(UISetting view, string icon, string term, string opens, Func<bool>? condition = null)
    {
        var row = new UISettingView { _view = opens, _condition = condition };
        return Tile(view, row, icon, term).With(Ui.Button("Blue_Small", "Open", row.OnClick, 170).At(Align.LowerCenter, 0, Control)).With(new Button { Clicked = row.OnClick, Feedback = Feedback.None });
    }

    /// <summary>For whoever asks for help, not for playing.</summary>
    static SceneObject Last(params SceneObject[] items) => new SceneObject("Last").Room(Column, FootHeight).With(items);

    static SceneObject Id(UISetting view)
    {
        var row = new UISettingInfoId();
        view._settingItems.Add(row);
        return Ui.Row(16, Ui.Text("", 28, ink: true).Set<Label>(static id => id.Color = PanelParts.Soft).Keep(out row.txtId),
            Ui.Button("Blue_Small", Ui.Picture("Sign/Copy").Size(36, 36).At(Align.MiddleCenter, 0, 4), row.OnCopyId, 76)).With(row).At(Align.MiddleLeft, 24);
    }

    static SceneObject Version(UISetting view)
    {
        var row = new UISettingVersion();
        view._settingItems.Add(row);
        return Ui.Text("", 28, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).With(row).Keep(out row._txtVersion).At(Align.MiddleRight, -24).Size(220, 40);
    }

    /// <summary>Three people at a long table.</summary>
    static SceneObject Side(params SceneObject[] tiles) =>
        new SceneObject("Side").Room(Column, TileHeight).With(new RowLayout { Spacing = Spacing, Align = Align.MiddleCenter }).With(tiles);

    /// <summary>The cabin's wall.</summary>
    static SceneObject Wall() => Ui.Box("Wall").Fill(-18, -18, -18, -24).With(Ui.Still("Kit/Cabin").Fill(), Ui.Still("Kit/Lights").Stretch(Align.UpperCenter, 65, 10));

    /// <summary>From the lower edge of a tile to what is done there.</summary>
    const float Control = 12;

    /// <summary>Somebody stands behind the table with what it is about. The name is on the board, and what is done with it hangs below.</summary>
    static SceneObject Tile(UISetting view, UISettingItem row, string thing, string term, string does = "Wave")
    {
        const float width = (Column - 2 * Spacing) / 3, table = 110, thick = 76, edge = table + thick - 10, beside = 52;
        view._settingItems.Add(row);
        var who = view._settingItems.Count;
        var board = Ui.Still("Kit/Shelf", "Table").Stretch(Align.LowerCenter, thick, -Spacing / 2 - 1).Set<SceneObject>(static board => board.Rect.AnchoredPosition = new(0, table));
        return new SceneObject(row.GetType().Name).Size(width, TileHeight).Room().With(row, new Image { Color = Color.Clear }).With(
            Vignette.Villager(Kit.Visitor(who), does, 1.3f, beside).At(Align.LowerCenter, beside, edge - 44), board,
            PanelParts.Icon(thing, 122).Set<Image>(static sign => sign.TakesTaps = false).Set<SceneObject>(static sign => sign.Rect.Pivot = new(0.5f, 0)).At(Align.LowerCenter, -beside, edge - 6),
            Ui.Still("Kit/Tag").Size(width - 34, 118).At(Align.LowerCenter, 0, 0),
            Ui.Term(term, 36).Set<Label>(static name => name.MinSize = 26).At(Align.LowerCenter, 0, table + 16).Size(width - 10, 50));
    }

    static SceneObject Sign(string icon, float size) => PanelParts.Icon(icon, size).Set<Image>(static sign => sign.TakesTaps = false);

    static SceneObject Row(UISetting view, UISettingItem row, string icon, string term, SceneObject control)
    {
        view._settingItems.Add(row);
        return Ground().With(row).With(
            Sign(icon, 76).At(Align.MiddleLeft, 14, 2),
            Ui.Term(term, 36, ink: true).Set<Label>(name => name.MinSize = 20).At(Align.MiddleLeft, 108).Size(300, 60),
            control.At(Align.MiddleRight, -18));
    }

    static SceneObject Ground() => Ui.Picture("Kit/Recipe", "Row").Room(Column, RowHeight);
}
