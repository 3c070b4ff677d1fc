namespace Brindlemoor.Art;

/// <summary>
/// The interface kit, one line a picture: name, size, and for nine-slices the edges that keep their size (left, top, right,
/// bottom). Sizes are the smallest useful ones, ink included; a slice grows to any size, a thing without edges keeps its own.
/// Signs are white, so that any colour can tint them.
/// </summary>
public static partial class Studio
{
    static IEnumerable<Family> KitFamilies =>
    [
        new("Panels", [.. Panels], 8), new("Buttons", [.. Buttons], 9), new("Controls", [.. Controls], 8),
        new("Signs", [.. Signs], 12), new("Loading", [.. LoadingScreens], 4), new("Moving", [.. Art.KitRigs.Drawings], 10), new("Reveal", [.. RevealArt.All], 3),
        new("Posters", [.. PostersArt.All], 5), new("HeroPlaces", [.. PostersArt.Cards], 10), new("Rooms", [.. RoomsArt.All], 2), new("Stages", [.. StagesArt.All], 2),
        new("AvatarFrames", [.. AvatarFrames.Drawings], 5),
    ];

    static Drawing Slice(string name, double w, double h, double left, double top, double right, double bottom, Func<double, double, Pic> make) =>
        new("Kit/" + name, () => make(w, h)) { Whole = true, Border = (left, top, right, bottom) };
    static Drawing Slice(string name, double w, double h, double edge, Func<double, double, Pic> make) => Slice(name, w, h, edge, edge, edge, edge, make);
    static Drawing Whole(string name, Func<Pic> make) => new("Kit/" + name, make) { Whole = true };
    static Drawing Part(string name, Func<Pic> make) => new("Kit/" + name, make);

    static readonly (string Name, Tone Tone)[] Colors = [("Green", Pal.Green), ("Yellow", Pal.Yellow), ("Red", Pal.Red), ("Blue", Pal.Blue), ("Purple", Pal.Purple)];
    /// <summary>As the frames of the heroes.</summary>
    static readonly (string Name, Tone Tone)[] Rarities = [("None", Kit.Dull), ("Common", Pal.Blue), ("Rare", Pal.Teal), ("Epic", Pal.Purple), ("Legend", Pal.Yellow)];
    static readonly (string Name, Tone Tone)[] GearRarities =
        [("GearCommon", Pal.Stone), ("GearUncommon", Pal.Green), ("GearRare", Pal.Blue), ("GearEpic", Pal.Purple), ("GearLegendary", Pal.Yellow), ("GearUltimate", Pal.Red)];

    static IEnumerable<Drawing> Panels =>
    [
        Slice("Panel", 100, 100, 42, Kit.Panel),                                        // paper for cards and pages
        Slice("Window", 100, 100, 42, Kit.Window),                                      // the same in a wooden frame, with a Head upon it
        Whole("Yard", static () => Kit.Outside(Kit.Hour.Evening, 480, 400, 246, 345)),  // behind a building with its people
        .. new[] { Kit.Hour.Evening, Kit.Hour.Day,
            Kit.Hour.Dusk }.Select(static (hour, i) => Whole($"Yard_Wide{i}",
                () => Kit.Outside(hour, 700, 340, 200, 300 + i * 90))),      // the same for a wide frame, which shows its middle
        .. new[] { ("Sleep", Kit.Hour.Night), ("Work", Kit.Hour.Day),
            ("Eat", Kit.Hour.Dusk), ("Blaze", Kit.Hour.Blaze) }.Select(static part => Whole("Sky_" + part.Item1,
                () => Kit.Lane(part.Item2, 800, 480, 330, 610))),    // behind people at each time of their day, with sky for words above them, and in the light of a great fire
        .. DialArt.All, .. ActsArt.All,
        Slice("Bed", 160, 120, 40, 40, 40, 30, Kit.Bed),
        Whole("Blanket", static () => Kit.Quilt(108, 62)),                              // over who lies in it
        Slice("Cabin", 980, 164, 30, 20, 30, 32, Kit.Cabin),                            // behind what a building makes and who works there
        Whole("Lights", WardrobeArt.Lights) with { Scale = 0.6f },                      // along the upper edge of a wall
        Whole("Plan", static () => Kit.Plan(900, 600)),                                 // behind what the builders could begin
        Whole("Land", Kit.Land),                                                        // far hills at the foot of a window, as wide as it is
        Part("Drift_Left", () => Kit.Drift(250)), Part("Drift_Right", () => new Pic().Add(Kit.Drift(190), 0, 0, flip: true)),    // snow on the corners of a Head
        .. Colors.Select(c => Slice("Head_" + c.Name, 100, 84, 42, 42, 42, 8, (w, h) => Kit.Head(w, h, c.Tone))),       // title bar: upon a Panel, as wide as it, 84 high
        Slice("Panel_Dark", 80, 80, 34, (w, h) => Kit.DarkPanel(w, h)),                 // toasts, hints, dialogs
        Slice("Panel_Alarm", 80, 80, 34, (w, h) => Kit.AlarmPanel(w, h)),               // a storm that will cost much
        Slice("Tooltip", 56, 56, 22, (w, h) => Kit.DarkPanel(w, h, 20)),                // small dark box beside what it explains
        Part("Tooltip_Arrow",
            () => new Pic().Fill(G.Poly(new(-17, -2), new(17, -2), new(0, 20)), Pal.Ink)
                .Fill(G.Poly(new(-12, -4), new(12, -4), new(0, 13)), "#2A2F5C")),   // below the middle of its lower edge
        Slice("Well", 56, 56, 24, (w, h) => Kit.Row(w, h, "#F8FBFF", "#A9C3E8")),                        // rows and prices on paper
        Slice("Well_Deep", 56, 56, 24, (w, h) => Kit.Well(w, h, "#9CC0EC", "#6E8CBF")), // behind a picture on paper
        Slice("Well_Wood", 56, 56, 24, (w, h) => Kit.Well(w, h, "#A8683F", "#6E3F2A")),  // a free place on a bench
        Slice("Well_On", 56, 56, 24, (w, h) => Kit.Row(w, h, "#E4F8D2", "#7CC462")),   // the chosen row
        Slice("Well_Gift", 56, 56, 24, (w, h) => Kit.Row(w, h, "#FFF6DA", "#E8C36A")), // what the player gets
        Slice("Well_Short", 56, 56, 24, (w, h) => Kit.Row(w, h, "#FFECE6", "#F0A090")), // of what there is too little
        Slice("Pantry", 100, 100, 46, Kit.Pantry),                                      // a cupboard, open at the front
        Slice("Shelf", 12, 76, 4, 20, 4, 20, (w, h) => Kit.Shelf(w, h, Pal.Wood)),      // one of its boards, on which goods stand 8 below its upper edge
        Slice("Shelf_Short", 12, 76, 4, 20, 4, 20, (w, h) => Kit.Shelf(w, h, Pal.Red)), // of what there is too little
        Slice("Tag", 100, 104, 46, 46, 46, 24, Kit.Tag),                                // hangs on one of them
        Slice("Recipe", 56, 56, 24, (w, h) => Kit.Row(w, h, "#FFF8E8", "#C99B66")),     // a card in the cupboard
        Slice("Speech", 90, 90, 38, Kit.Speech),                                        // what somebody says
        Part("Speech_Tail", Kit.SpeechTail),                                            // hangs on its lower edge, 4 up
        .. Colors.Select(c => Slice("Ribbon_" + c.Name, 150, 96, 62, 40, 62, 40, (w, h) => Kit.Ribbon(w, h, c.Tone))),  // headline without a panel, 96 high
        Slice("Bar_Bottom", 24, 176, 8, 12, 8, 8, (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h), Kit.Night).Fill(G.Rect(0, 0, w, 6), Kit.NightLine)),     // under the main tabs
        .. Rarities.Select(r => Slice("Card_" + r.Name, 90, 110, 32, 40, 32, 40, (w, h) => Kit.Card(w, h, r.Tone))),    // heroes, rewards, offers
        Slice("Frame", 64, 64, 28,
            (w, h) => new Pic(w, h).Fill(Hollow(0, w, h, 26, 5), Pal.Ink).Fill(Hollow(4, w, h, 22, 6), "#FFFFFF")
                .Fill(Hollow(9, w, h, 17, 3), Pal.Ink)),     // white frame to be tinted, open in the middle
        Slice("Glow", 96, 96, 44,
            (w, h) => new Pic(w, h).Line(G.Rect(18, 18, w - 36, h - 36, 30), "#FFE98A", 28, 0.25).Line(G.Rect(18, 18, w - 36, h - 36, 30), "#FFE98A", 16, 0.45)
                .Line(G.Rect(18, 18, w - 36, h - 36, 30), "#FFF6C2", 6)), // around what is new or chosen
        Whole("Bank", Kit.Bank),                                                        // snow before the village, on which somebody stands and talks: as wide as the window
        Slice("Shade", 8, 320, 2, 0, 2, 0,
            (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h), Defs.Down((0, "#FFFFFF", 1), (0.28, "#FFFFFF", 0.92), (0.64, "#FFFFFF", 0.54), (1, "#FFFFFF", 0)),
                solid: false)),    // behind the counters, so that nothing shines through between them
        Slice("Fade_Panel", 76, 70, 34, 0, 34, 0,
            (w, h) => new Pic(w, h).Fill($"M0 0H{G.N(w)}V{G.N(h - 30)}A30 30 0 0 1 {G.N(w - 30)} {G.N(h)}H30A30 30 0 0 1 0 {G.N(h - 30)}Z",
                Defs.Down((0, Ui.Paper.Base, 0), (0.8, Ui.Paper.Base, 1), (1, Ui.Paper.Base, 1)), solid: false)),    // over the end of a list on paper
        Slice("White", 8, 8, 2, (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h), "#FFFFFF")),                           // any flat colour: tint it
        Slice("Round", 48, 48, 22, (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h, 22), "#FFFFFF")),                    // the same with round corners
        Slice("Dim", 8, 8, 2, (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h), Kit.DimColor, 0.72, solid: true)),       // behind popups
        Whole("Place", () => new Pic(200, 84).Fill(G.Ellipse(100, 42, 92, 35), Pal.Ink, 0.3).Line(G.Ellipse(100, 42, 92, 35) + "M78 42H122M100 28V56", Pal.Ink, 13)
            .Line(G.Ellipse(100, 42, 92, 35) + "M78 42H122M100 28V56", "#FFFFFF", 7)),   // a free place in a line-up: tint
        Whole("Vacant", Kit.Vacant) with { Scale = 2 },                               // a free place at work
        Whole("Disc", () => new Pic(300, 300).Fill(G.Ellipse(150, 150, 148, 148), "#FFFFFF")),                          // round ground of dials: tint, fill radially
        Whole("Tile", () => new Pic(184, 184).Fill(G.Rect(1, 1, 182, 182, 34), "#FFFFFF")),                             // ground of a portrait: tint, fill radially
        Whole("Hole_Soft",
            static () => new Pic(720, 720).Fill(G.Rect(0, 0, 720, 720),
                Defs.Radial((0, "#FFFFFF", 0), (0.04, "#FFFFFF", 0), (0.062, "#FFFFFF", 0.5), (0.083, "#FFFFFF", 1), (1, "#FFFFFF", 1)),
                solid: false)),     // a veil with a hole around what is meant, a twelfth as wide: tint
        Part("Cloud", Kit.Cloud),                                                       // one of many that cover the screen
        Slice("Night", 24, 640, 4, 0, 4, 0,
            static (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h), Kit.Celebrated, solid: true)), // behind what is celebrated
        Slice("Night_Red", 24, 640, 4, 0, 4, 0,
            static (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h), Kit.Dangerous, solid: true)), // behind what is dangerous
        Whole("Night_Begins", static () => Kit.Beginning(Kit.Celebrated)),
        Whole("Night_Red_Begins", static () => Kit.Beginning(Kit.Dangerous)), // from a picture on the left into such a night
        .. Rarities.Select(static r => Part("Jewel_" + r.Name, () => Kit.Jewel(r.Tone))),      // tells how seldom one meets somebody
        Whole("Hills", Kit.Hills),                                                      // at the lower edge of such a night, as wide as the window
        Part("Stage", static () => Kit.Stage()), Part("Stage_High", static () => Kit.Stage(200)),   // under the feet of whoever is presented, and of those behind them
        Part("Shine", Kit.Shine),                                                       // rays behind a reward, turning slowly
    ];

    internal static string Hollow(double at, double w, double h, double r, double width) =>
        G.Rect(at, at, w - 2 * at, h - 2 * at, r) + Kit.Backwards(at + width, at + width, w - 2 * (at + width), h - 2 * (at + width), r - width);

    /// <summary>Heights 68, 96 and 124. A pressed button's text and icon go down by 6.</summary>
    static IEnumerable<Drawing> Buttons =>
        from size in new[] { (Name: "_Small", H: 68.0), (Name: "", H: 96.0), (Name: "_Large", H: 124.0) }
        from c in Colors.Append(("Disabled", Kit.Asleep)).Append(("Pale", Kit.Quiet))
        from pressed in c.Item1 == "Disabled" ? new[] { false } : [false, true]
        let edge = Math.Min(30, size.H * 0.36) + 4
        select Slice($"Button_{c.Item1}{size.Name}{(pressed ? "_Pressed" : "")}", edge * 2 + 8, size.H, edge, size.H * 0.46 + 4, edge, size.H * 0.36, (w, h) => Kit.Button(w, h, c.Item2, pressed));

    static IEnumerable<Drawing> Controls =>
    [
        Slice("Tab", 70, 84, 30, 34, 30, 8, (w, h) => Kit.Tab(w, h, false)),            // stands on a Panel
        Slice("Tab_On", 70, 84, 30, 34, 30, 8, (w, h) => Kit.Tab(w, h, true)),          // 4 lower, so that it covers the panel's rim
        Slice("Badge", 44, 44, 20, 20, 20, 20, (w, h) => Kit.Pill(w, h, Pal.Red)),      // how many wait; a "!" or a number in it
        Slice("Badge_Green", 44, 44, 20, 20, 20, 20, (w, h) => Kit.Pill(w, h, Pal.Green)),
        Slice("Badge_Blue", 44, 44, 20, 20, 20, 20, (w, h) => Kit.Pill(w, h, Pal.Blue)),
        Slice("Badge_Orange", 44, 44, 20, 20, 20, 20, (w, h) => Kit.Pill(w, h, Pal.Orange)),
        Slice("Level", 48, 48, 22, 22, 22, 22, (w, h) => Kit.Pill(w, h, Pal.Yellow)),   // level or tier of a building
        Slice("Label", 44, 44, 20, 20, 20, 20, Kit.Counter),                            // a building's name over its roof
        Slice("Counter", 64, 64, 30, 30, 30, 30, Kit.Counter),                          // top bar: icon on its left end
        Whole("Plus", () => Kit.Dot(48, Pal.Green).Add(Kit.Cross(22, 7), 24, 23)),      // right end of a Counter
        Whole("Close", () => Kit.Dot(64, Pal.Red).Add(Kit.Cross(34, 9), 32, 31, 45)),   // upper right corner of a Panel
        Whole("Done", () => Kit.Dot(64, Pal.Green).Line("M19 32L28 41L45 22", "#FFFFFF", 9)),    // over the picture of what is done
        Whole("Stop_Passed", () => Kit.Dot(84, Pal.Green)), Whole("Stop_Doing", () => Kit.Dot(84, Pal.Yellow)),
        Whole("Stop_Lock", () => Kit.Dot(84, Kit.Dull)),     // fights on the map of a land
        Whole("Back", () => Kit.Dot(64, Pal.Blue).Add(Kit.Chevron(24, 9), 30, 31, 180)),
        Whole("Info", () => Kit.Dot(48, Pal.Blue).Fill(G.Circle(24, 14, 4), "#FFFFFF").Fill(G.Rect(20.5, 20, 7, 16, 3), "#FFFFFF")),
        Whole("Switch_On", () => Kit.Switch(true)),                                     // the knob stands 26 right of the middle
        Whole("Switch_Off", () => Kit.Switch(false)),                                   // ... 26 left
        Whole("Knob", () => Kit.Knob(60)),                                              // of switches and sliders
        Whole("Check_On", () => Kit.Check(true)), Whole("Check_Off", () => Kit.Check(false)),
        Whole("Dot_On", () => Kit.Dot(28, Pal.Yellow, 3)), Whole("Dot_Off", () => Kit.Dot(28, Kit.Dull, 3)),            // pages
        Slice("Input", 64, 72, 24, (w, h) => Kit.Well(w, h, "#FFFFFF", "#6E8CBF")), Slice("Input_On", 64, 72, 24, (w, h) => Kit.Well(w, h, "#FFFFFF", "#3F8BE8")),
        Slice("Bar", 52, 44, 22, 20, 22, 20, Kit.Track),                                // its fills have the same size and lie over it
        .. Colors.Append(("Orange", Pal.Orange)).Select(c => Slice("Bar_" + c.Item1, 52, 44, 22, 20, 22, 20, (w, h) => Kit.Fill(w, h, c.Item2))),
        Slice("Bar_Small", 32, 26, 13, 12, 13, 12, Kit.Track),
        Slice("Bar_World", 32, 26, 13, 12, 13, 12,
            (w, h) => new Pic(w, h).Fill(G.Rect(0, 0, w, h, h / 2), "#F4F7FF")
                .Fill(G.Rect(3, 3, w - 6, h - 6, h / 2 - 3), "#3A3F6E")),    // over heads, where the ground may be dark
        .. Colors.Append(("Orange", Pal.Orange)).Select(c => Slice($"Bar_{c.Item1}_Small", 32, 26, 13, 12, 13, 12, (w, h) => Kit.Fill(w, h, c.Item2))),
        Whole("Ring", () => Kit.Ring(120, "#3A3F6E", 16)), Whole("Ring_Fill", () => Kit.Ring(120, "#FFFFFF", 10)),      // round progress: tint, fill radially
        Slice("Sign_Offer", 72, 76, 30, 30, 30, 30, (w, h) => Kit.Button(w, h, Pal.Green)), Slice("Sign_Trouble", 84, 76, 40, 36, 40, 36, Kit.Alarm),
        Slice("Sign_News", 72, 76, 34, 34, 34, 34, Kit.Counter),    // over a building, on a tail
        Whole("Tail_Offer", () => Kit.SignTail(Pal.Green.Shade)), Whole("Tail_Trouble", () => Kit.SignTail(Pal.Red.Shade)),
        Whole("Tail_News", () => Kit.SignTail(Kit.Dark)), Whole("Tail_Goal", () => Kit.SignTail(Pal.Orange.Shade)),
        Whole("Bubble", () => Kit.Bubble()), Whole("Bubble_Green", () => Kit.Bubble(Pal.Green)),     // over a building; the icon's middle is 10 above its own
        Whole("Bubble_Purple", () => Kit.Bubble(Pal.Purple)),
        Part("Hand", () => Kit.Hand()),     // (0, 0) is the finger tip
        Part("Seat", Kit.Seat),
        Part("Arrow_Right", () => Kit.Arrow(Pal.Yellow, 0)), Part("Arrow_Down", () => Kit.Arrow(Pal.Yellow, 90)), Part("Arrow_Left", () => Kit.Arrow(Pal.Yellow, 180)),
        Part("Next", () => Kit.Arrow(Pal.Green, 0)),                                    // between before and after
    ];

    /// <summary>White signs within 56 x 56, pivot in the middle.</summary>
    static IEnumerable<Drawing> Signs =>
    [
        Sign("Close", () => Kit.Cross(56, 12), 45), Sign("Plus", () => Kit.Cross(50, 12)), Sign("Minus", () => new Pic().Line(G.Line(new(-18, 0), new(18, 0)), "#FFFFFF", 12)),
        Sign("Check", () => new Pic().Line(G.Line(new(-19, 1), new(-6, 14), new(19, -14)), "#FFFFFF", 12)),
        Sign("Right", () => Kit.Chevron(40, 12)), Sign("Left", () => Kit.Chevron(40, 12), 180), Sign("Up", () => Kit.Chevron(40, 12), 270), Sign("Down", () => Kit.Chevron(40, 12), 90),
        Sign("Lock", () => new Pic().Add(Kit.Padlock(), 0, 0, scale: 0.92)), Sign("Unlock", () => new Pic().Add(Kit.Padlock(open: true), -7, 0, scale: 0.92)),
        .. new (string Name, string Source)[]
        {
            ("Settings", "gear-six"), ("Info", "info"), ("Question", "question"), ("Home", "house"), ("Mail", "envelope"), ("Bell", "bell"),
            ("Sound", "speaker-high"), ("Sound_Off", "speaker-x"), ("Music", "music-notes"), ("Music_Off", "music-notes-minus"), ("Vibrate", "vibrate"),
            ("Refresh", "arrows-clockwise"), ("Play", "play"), ("Search", "magnifying-glass"),
            ("List", "list"), ("Clock", "clock"), ("Gift", "gift"), ("Edit", "pencil-simple"), ("Ad", "mask-happy"), ("Trophy", "trophy"), ("Person", "user"),
            ("People", "users"), ("Chat", "chat-circle"), ("Shield", "shield"), ("Sword", "sword"),
            ("Share", "share-network"), ("Star", "star"), ("Heart", "heart"), ("Skull", "skull"), ("Language", "globe-simple"), ("Save", "floppy-disk"),
            ("Cloud", "cloud-arrow-up"), ("Leave", "sign-out"), ("Copy", "copy"), ("Delete", "trash"),
            ("Eye", "eye"), ("Eye_Off", "eye-slash"), ("Sun", "sun"), ("Moon", "moon-stars"), ("Snow", "snowflake"), ("Fire", "fire"),
            ("Temperature", "thermometer-simple"), ("Energy", "lightning"), ("Map", "map-trifold"), ("Box", "package"), ("Shop", "shopping-cart-simple"),
            ("Crown", "crown"), ("Medal", "medal"), ("Calendar", "calendar-check"), ("NoNetwork", "wifi-slash"), ("Warning", "warning"), ("Forbidden", "prohibit"),
            ("Infinity", "infinity"), ("Build", "hammer"), ("Bed", "bed"), ("Meal", "bowl-steam"),
            ("Tap", "hand-tap"), ("Send", "paper-plane-tilt"), ("Quest", "scroll"), ("Ticket", "ticket"), ("Repair", "wrench"), ("Puzzle", "puzzle-piece"),
            ("Flag", "flag"), ("Help", "headset"), ("Market", "storefront"), ("Outfit", "t-shirt"), ("Fault", "bug"),
        }.Select(s => Sign(s.Name, () => Borrowed.Glyph("ph/" + s.Source, 60))),
    ];

    static Drawing Sign(string name, Func<Pic> make, double turn = 0) => new("Sign/" + name, () => new Pic(64, 64).Add(make(), 32, 32, turn)) { Whole = true };

    static IEnumerable<Drawing> LoadingScreens =>
    [
        .. LoadingArt.All.Select(l => new Drawing("Loading/" + l.Name, () => LoadingArt.Screen(l, LoadingArt.View.Tall)) { Whole = true, Scale = 0.75f }),     // behind bar, tip and logo
        .. LoadingArt.All.Select(l => new Drawing($"Loading/{l.Name}/Wide", () => LoadingArt.Screen(l, LoadingArt.View.Wide)) { Whole = true, Scale = 0.55f }),
        .. Enumerable.Range(0, LoadingArt.Squares)
            .Select(static village => new Drawing($"Loading/Square{village}/Wide", () => LoadingArt.Square(village)) { Whole = true,
                Scale = 0.5f }),    // where gifts are opened
        .. MapVisuals.Pictures.Select(v => new Drawing("MapVisual/" + v.Name, v.Make) { Whole = true, Scale = char.IsDigit(v.Name[0])
            ? 2.5f : 1 }),    // 400 x 250, the villages on the map of the road; and what lies between them
        new("Kit/Logo", LoadingArt.Logo) { Scale = 1.33f },                             // shown so much larger while the game loads
        Whole("WindowIcon", LoadingArt.WindowIcon),                                     // 256 x 256
    ];

    static IEnumerable<Engine.RigData> KitRigs => Art.KitRigs.All;
}
