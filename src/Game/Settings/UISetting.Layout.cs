partial class UISetting
{
    /// <summary>From the edges of a sheet to what lies on it, in all rows.</summary>
    const float Left = 14, Right = 18;
    /// <summary>
    /// Column carries through to the sheets, the three tiles of More and the two buttons of
    /// Profile, but not to the fixed widths in Row and Switch, which have to be checked by hand
    /// when it changes.
    /// </summary>
    const float Column = 788, RowHeight = 108, Spacing = 18, FootHeight = 76, SignHeight = 172;
    /// <summary>The window's rims and its head.</summary>
    const float Beside = 72, Around = 136;

    [Template("Views/UISetting")]
    static SceneObject Build()
    {
        // Each helper makes its row object, adds it to view._settingItems and hands it the labels
        // and switches it works with. Arguments run from left to right, so that list holds the
        // rows from Band down to Version, and Init, Enter and Exit reach them in that order. A row
        // left out of the list would be seen but never set up by the view.
        var view = new UISetting();
        var screen = Kit.Popup(view, "Setting", Column + Beside, Around,
            Ui.Box("Rows", new ShelfLayout { Column = Column, Spacing = Spacing, Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred })
                .Keep(out SceneObject rows).Stretch(Align.UpperCenter, 100).With(
                Band(view),
                Group("Player", Profile(view), Account(view), Cloud(view)),
                Group("Screen", Language(view), Whole(view), Temperature(view),
                    Join(view, new UIJoinDiscord(), "SettingIcon/Chat", "Setting/Chat"), Join(view, new UIJoinFanpage(), "SettingIcon/Page", "Setting/Page")),
                More(Opening(view, "SettingIcon/Gift", "Setting/GiftCode", "UIGiftCode", () => RemoteConfigManager.IsGiftCode),
                    Opening(view, "SettingIcon/Help", "Setting/Help", "UIHelp"), Opening(view, "SettingIcon/About", "Setting/MoreInfo", "UIMoreInfo")),
                Last(Id(view), Version(view))));
        // This has to come after Kit.Popup, since it takes the window as the first child of the
        // content. AroundShelves gets the same ShelfLayout the rows lie in, with 72 beside and 136
        // + 18 = 154 around.
        view._content.Children[0].Set<LargeWhenWide>(static window => window.Near = 1.2f).With(new AroundShelves(rows.Get<ShelfLayout>()!, Beside, Around + Spacing));
        return screen;
    }

    /// <summary>What people come here for: two of the village are busy with it as long as it is on, each above his switch.</summary>
    static SceneObject Band(UISetting view)
    {
        const float sight = 252, apart = 166, size = 1.4f, listens = 0.84f;
        // Both rows are made first, because the notes, the figures and the switches below are all
        // tied to them.
        var (music, sound) = (new UISettingMusic(), new UISettingSound());
        var fiddler = Player("Show/Fiddler", null, null);
        // The offsets are meant for a figure at scale 1 and grow with it: -14 * 1.4 = -19.6 and -5
        // * 1.4 = -7. So size can change without measuring them again.
        var fiddle = Ui.Still("Show/Fiddle").At(Align.MiddleCenter, -14 * size, -5 * size);
        (fiddle.Transform.LocalScale, fiddle.Transform.LocalAngle) = (new(size, size, 1), -58);
        // It lies across the strings and goes with the hand.
        var bow = Ui.Still("Show/FiddleBow").At(Align.MiddleCenter, 13.3f * size, -18 * size);
        (bow.Transform.LocalScale, bow.Transform.LocalAngle) = (new(size, size, 1), 35);
        (music._player, music._plays) = (fiddler, "Fiddle");
        (sound._player, sound._plays) = (Player("Show/Villager", "1", "Bell"), "Ring");
        // Copies Notes with colours of its own, so the shared emitter stays as it is. A note is
        // clear at birth, has its full colour from 15 to 70 percent of its life and fades out by
        // the end. The row keeps the object in _notes.
        SceneObject Heard(UISettingSwitch row, string color, float x) => new SceneObject("Notes").Size(10, 10).With(new ParticleGraphic { Emitter = Notes with
            { Colors = new((0, Color.Clear), (0.15f, Color.Hex(color)), (0.7f, Color.Hex(color)), (1, Color.Clear)) } })
            .Keep(out row._notes).At(Align.LowerCenter, x, 150);
        // Some have come to hear them, and sit by the way.
        SceneObject Listener(string who, string does, float x) => Vignette.Villager(who, does, x < 0 ? listens : -listens, 0)
            .With(Ui.Still("Kit/Seat").Size(84, 38).At(Align.MiddleCenter, 0, 2).Set<SceneObject>(static seat => seat.SiblingIndex = 0)).At(Align.LowerCenter, x, 46);
        // The sheet is 180 + 252 = 432 high, with the scene above and the switches below. The sign
        // of x decides which way a listener faces: -52 gives a scale of 0.84, 8 gives the mirrored
        // -0.84. Fiddle and bow hang from separate objects, as each follows another hand.
        return Ui.Picture("Kit/Recipe", "Switches").Room(Column, 180 + sight).With(
            Vignette.Outside("Eat", Column - 28, sight,
                Listener("7", "Sit_Laugh", -52), Listener("9", "Sit_Listen", 8), Heard(music, "#FFF3B8", -82), Heard(sound, "#FFD24A", 82),
                Vignette.Figure(fiddler, -apart).With(
                    new SceneObject("Hand").Size(10, 10).With(new BoneFollower { Bone = "HandFar" }).With(fiddle),
                    new SceneObject("Bowing").Size(10, 10).With(new BoneFollower { Bone = "Hand" }).With(bow)),
                Vignette.Figure(sound._player, apart)).At(Align.UpperCenter, 0, -14),
            Switch(view, music, "Setting/Music").At(Align.LowerLeft, Left, 26), Switch(view, sound, "Setting/Sound").At(Align.LowerRight, -Right, 26));

        // A null look leaves Skin as the figure has it, while a null tool is still passed on to
        // ShowAttachment.
        static FigureGraphic Player(string who, string? look, string? tool)
        {
            var player = new FigureGraphic(who) { Skeleton = { Scale = new(size) } };
            if (look is not null) player.Skin = look;
            player.Skeleton.ShowAttachment("Tool", tool);
            return player;
        }
    }

    static readonly Emitter Notes = new()
    {
        Pictures = ["Effect/Note"], Rate = 1.5f, Life = new(1.8f, 2.4f), Area = new(90, 40), Direction = new(70, 110), Speed = new(36, 60), Sway = 20, Size = new(34, 50), Most = 5,
    };

    static SceneObject Switch(UISetting view, UISettingSwitch row, string term)
    {
        view._settingItems.Add(row);
        // Two of these share the sheet: music lies from 14 to 366 and sound from 418 to 770, which
        // leaves 52 between them.
        return new SceneObject(row.GetType().Name).Size(352, 132).With(row).With(
            Ui.Term(term, 40, ink: true).Set<Label>(static name => (name.MinSize, name.Align) = (26, TextAlign.Start)).At(Align.UpperLeft, 0, -8).Size(190, 50),
            Ui.Switch(true, row.OnToggle).Keep(out row._toggle).At(Align.UpperRight),
            Ui.Slider(352, 0, 1, row.OnSlide).Set<Slider>(static slider => slider.Settled = static _ => Sound.Play("Btn_Click"))
                .Keep(out row._slider).At(Align.LowerCenter));
    }

    static SceneObject Whole(UISetting view)
    {
        var row = new UISettingFullScreen();
        return Row(view, row, "SettingIcon/FullScreen", "Setting/FullScreen",
            Ui.Row(26, Ui.Text("F11", 34, ink: true).Set<Label>(static key => key.Color = PanelParts.Soft), Ui.Switch(false, row.OnToggle).Keep(out row._toggle)));
    }

    static SceneObject Temperature(UISetting view)
    {
        var row = new UISettingTemperature();
        SceneObject Unit(string sign, TempMeasureUnit unit) => Ui.Button("Green_Small", Ui.Text(sign, 34).Fill(8, 14, 8, 6), () => row.Choose(unit), 124);
        var (celsius, fahrenheit) = (Unit("°C", TempMeasureUnit.Celsius), Unit("°F", TempMeasureUnit.Fahrenheit));
        // Pairs each unit with its button, so the row can tell which button belongs to the chosen
        // unit. The two fill the counter: 6 + 124 + 124 + 6 = 260.
        row._units = [(TempMeasureUnit.Celsius, celsius), (TempMeasureUnit.Fahrenheit, fahrenheit)];
        return Row(view, row, "SettingIcon/Degrees", "Setting/Temperature", Ui.Picture("Kit/Counter", "Units").Size(260, 88)
            .With(celsius.At(Align.MiddleLeft, 6), fahrenheit.At(Align.MiddleRight, -6)));
    }

    static SceneObject Language(UISetting view)
    {
        var row = new UISettingLanguage();
        return Row(view, row, "SettingIcon/Language", "Setting/Language",
            Ui.Button("Blue_Small", Ui.Text("", 30).Set<Label>(name => name.MinSize = 18).Fill(12, 14, 12, 6).Keep(out row.currentLanguage), row.ShowLanguagePanel, 300));
    }

    /// <summary>
    /// The amount is read while the window is built, so DataManager.Live.Config has to be there by
    /// then. It is shown without decimals, 50 as +50. UISettingJoin.Init hides the whole row when
    /// its address is empty, and the amount when no thanks are due.
    /// </summary>
    static SceneObject Join(UISetting view, UISettingJoin row, string icon, string term) => Row(view, row, icon, term, Ui.Row(16,
        Kit.Amount($"Material/{MaterialType.Gem}", $"+{row.Gems:0}", ink: true).Keep(out row._objFirstTimeReward), Ui.Button("Blue_Small", "Open", row.OnClick, 190)));

    static SceneObject Profile(UISetting settings)
    {
        // The text starts at 186 + 30 = 216. The two buttons share what is left: (788 - 216 - 18 -
        // 14) / 2 = 270 each.
        const float height = 218, face = 186, right = face + 30, gap = 14, wide = (Column - right - Right - gap) / 2;
        var row = new UISettingInfoUser();
        settings._settingItems.Add(row);
        return new SceneObject("Profile").With(row).Room(Column, height).With(
            PlayerPicture.Build(face, out row._picture).At(Align.MiddleLeft, Left - 8, 2),
            Ui.Text("", 48, ink: true).Set<Label>(static name => (name.Align, name.MinSize, name.Marks) = (TextAlign.Start, 26, false)).Keep(out row.txtName)
                .At(Align.UpperLeft, right, -14).Size(530, 60),
            Ui.Text("", 30, ink: true).Set<Label>(static power => (power.Align, power.MinSize, power.Color) = (TextAlign.Start, 26, PanelParts.Soft))
                .Keep(out row._powerText).At(Align.UpperLeft, right, -72).Size(530, 42),
            Ui.Row(gap, Quiet("Profile/Name", row.OnEditName, wide).Named("Name"),
                Quiet("Profile/Change", row.OnEditAvatar, wide).Badged(Badges.Pictures)).At(Align.LowerLeft, right, 16));
    }

    /// <summary>What is done once stands back behind the account, which keeps the village.</summary>
    static SceneObject Quiet(string term, Action clicked, float width) =>
        Ui.Button("Pale_Small", Ui.Term(term, 30, ink: true).Set<Label>(static text => text.MinSize = 20).Fill(16, 12, 16, 6), clicked, width);

    static SceneObject Account(UISetting view)
    {
        var row = new UISignIn();
        var button = Ui.Button("Blue_Small", Ui.Text("", 30).Set<Label>(text => text.MinSize = 18).Fill(12, 14, 12, 6).Keep(out row._txtButton), row.Login, 190)
            .With(Kit.Badge().Keep(out row._objFirstLoginNotifi));
        // Row lays down icon, term and control in this order, and the second child is switched off
        // below. A child put before the term in Row would leave the wrong one hidden.
        var made = Row(view, row, "SettingIcon/Account", "Account/Title", button);
        // The name takes the place of what the row is about.
        made.Children[1].Active = false;
        return made.With(Ui.Text("", 36, ink: true).Set<Label>(name => (name.MinSize, name.Marks) = (20, false)).Keep(out row._txtName).At(Align.MiddleLeft, 108, 18).Size(440, 48),
            Ui.Term("Account/Why", 28, ink: true).Set<Label>(static why => why.Color = PanelParts.Soft).At(Align.MiddleLeft, 108, -20).Size(440, 40));
    }

    static SceneObject Cloud(UISetting view)
    {
        var row = new UICloudService();
        // Each use sits on its button as a component, takes its click and keeps its label. Two
        // buttons of 210 leave 14 of the 434 between them.
        SceneObject Use(UICloud use) => Ui.Button("Blue_Small", Ui.Text("", 28).Set<Label>(text => text.MinSize = 16).Fill(10, 14, 10, 6).Keep(out use._txtTime), use.Active, 210).With(use);
        UICloud save = new UICloudSave(), load = new UICloudLoad();
        // Save and load aren't in _settingItems: the view calls only the row, and the row holds
        // them here.
        row._buttons = [save, load];
        return Row(view, row, "SettingIcon/Cloud", "Cloud/Title", new SceneObject("Uses").Size(434, 80).With(Use(save).At(Align.MiddleLeft), Use(load).At(Align.MiddleRight)));
    }

    /// <summary>
    /// The text in opens names both the object and the view that the row is given. The gift code
    /// alone comes with a condition; the other two leave it null.
    /// </summary>
    static SceneObject Opening(UISetting view, string icon, string term, string opens, Func<bool>? condition = null)
    {
        var row = new UISettingView { _view = opens, _condition = condition };
        view._settingItems.Add(row);
        // Three tiles and two gaps fill the column: (788 - 36) / 3 is about 250.7. Another tile in
        // More needs another divisor.
        const float width = (Column - 2 * Spacing) / 3;
        return new SceneObject(opens).Size(width, SignHeight).Room().With(row, new Image { Color = Color.Clear }, new Button { Clicked = row.OnClick, Feedback = Feedback.Scale }).With(
            Sign(icon, 108).At(Align.UpperCenter, 0, -4), Ui.Term(term, 36, ink: true).Set<Label>(static name => name.MinSize = 24).At(Align.LowerCenter, 0, 4).Size(width - 24, 50));
    }

    static SceneObject More(params SceneObject[] ways) => new SceneObject("More").Room(Column, SignHeight).With(new RowLayout { Spacing = Spacing, Align = Align.MiddleCenter }).With(ways);

    /// <summary>For whoever asks for help, not for playing.</summary>
    static SceneObject Last(params SceneObject[] items) => new SceneObject("Last").Room(Column, FootHeight).With(items);

    static SceneObject Id(UISetting view)
    {
        var row = new UISettingInfoId();
        view._settingItems.Add(row);
        // The clear Image spreads the tap area over 68 by 76, though the sign itself measures only
        // 34.
        return Ui.Row(0, Ui.Text("", 28, ink: true).Set<Label>(static id => id.Color = PanelParts.Soft).Keep(out row.txtId),
            Ui.Box("Copy", new Image { Color = Color.Clear }, new Button { Clicked = row.OnCopyId, Feedback = Feedback.Scale }).Room(68, FootHeight)
                .With(Ui.Still("Sign/Copy").Set<Image>(static copy => copy.Color = PanelParts.Soft).Size(34, 34).At(Align.MiddleCenter)))
            .With(row).At(Align.MiddleLeft, Left);
    }

    static SceneObject Version(UISetting view)
    {
        var row = new UISettingVersion();
        view._settingItems.Add(row);
        return Ui.Text("", 28, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).With(row).Keep(out row._txtVersion)
            .At(Align.MiddleRight, -Right).Size(220, 40);
    }

    /// <summary>
    /// Signs let taps through, so that in Opening they reach the Button of the whole tile.
    /// </summary>
    static SceneObject Sign(string icon, float size) => PanelParts.Icon(icon, size).Set<Image>(static sign => sign.TakesTaps = false);

    /// <summary>
    /// The control is set 18 from the right edge, so one of 190, like the account's button, begins
    /// at 788 - 18 - 190 = 580. The account's name runs from 108 to 548 and ends before it.
    /// </summary>
    static SceneObject Row(UISetting view, UISettingItem row, string icon, string term, SceneObject control)
    {
        view._settingItems.Add(row);
        return new SceneObject("Row").Room(Column, RowHeight).With(row).With(
            Sign(icon, 76).At(Align.MiddleLeft, Left, 2),
            Ui.Term(term, 36, ink: true).Set<Label>(name => name.MinSize = 20).At(Align.MiddleLeft, 108).Size(300, 60),
            control.At(Align.MiddleRight, -Right));
    }

    /// <summary>What belongs together lies on one sheet.</summary>
    static SceneObject Group(string name, params SceneObject[] rows) => Ui.Picture("Kit/Recipe", name).With(new ColumnLayout { Padding = new Edges(0, 6) }).With(rows);
}
