/*
 * Builds the moving things of the interface as rig data, and pictures for them to wear. All
 * assembles the rigs: bones, slots on those bones, skins that hang named pictures in the slots,
 * and animations put together by Turns, Moves, Scales and Move. Drawings yields pictures under the
 * same path strings that the skins write, so a name changed on one side must change on the other;
 * SkinBoxes, Names and Frames feed both sides and keep them in step. Y grows downwards, times are
 * in seconds, and keys count from a bone's own resting place.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Things of the interface that move: the pointing hand, bubbles, chests and boxes, cards, and the first scene of all.</summary>
static class KitRigs
{
    /// <summary>
    /// A computed property: each read builds all the rigs anew. Boxes runs three times, and the
    /// names of the looks it is given become the names of its skins.
    /// </summary>
    public static IEnumerable<RigData> All => [Hand(), Bubble(), Boxes("Chest", ChestArt.All.Select(static l => l.Name)),
        Boxes("GearBox", ChestArt.Gear.Select(static l => l.Name)), Boxes("SkinBox", SkinBoxes.Select(static l => l.Name)), Card(), Intro()];

    /// <summary>
    /// This and the next two each fill one channel of one bone. They take doubles so that the
    /// tables below can be written without suffixes, and narrow them to float here.
    /// </summary>
    static RigBoneKeys Turns(string bone, params (double T, double Value)[] keys) => new(bone) { Turn = [.. keys.Select(k => new RigKey((float)k.T, (float)k.Value))] };
    static RigBoneKeys Moves(string bone, params (double T, double X, double Y)[] keys) => new(bone) { Move = [.. keys.Select(k => new RigKey2((float)k.T, (float)k.X, (float)k.Y))] };
    static RigBoneKeys Scales(string bone, params (double T, double X, double Y)[] keys) => new(bone) { Scale = [.. keys.Select(k => new RigKey2((float)k.T, (float)k.X, (float)k.Y))] };
    /// <summary>
    /// Merge joins the rows of a bone in the order given and does not sort them. So an animation
    /// may hold one Turns, one Moves and one Scales for a bone, but a second Moves for it would
    /// start again at an early time behind the late keys of the first.
    /// </summary>
    static RigAnimation Move(string name, double seconds, RigBoneKeys[] bones, params (double T, string Name)[] events) =>
        new(name, (float)seconds, Merge(bones)) { Events = [.. events.Select(e => new RigEvent((float)e.T, e.Name))] };

    /// <summary>Turns, moves and scales of one bone are one row of keys.</summary>
    static List<RigBoneKeys> Merge(RigBoneKeys[] keys) =>
        [.. keys.GroupBy(k => k.Bone).Select(g => new RigBoneKeys(g.Key) { Turn = [.. g.SelectMany(k => k.Turn)], Move = [.. g.SelectMany(k => k.Move)], Scale = [.. g.SelectMany(k => k.Scale)] })];

    /// <summary>(0, 0) is the place that it points at.</summary>
    static RigData Hand() => new("Kit/Hand", [new("Root", null, 0, 0), new("Ring", "Root", 0, 0), new("Hand", "Root", 6, 6)],
        [new("Ring", "Ring"), new("Hand", "Hand", "Hand")],
        [new("default", [new("Hand", "Hand", "Kit/Hand"), new("Ring", "Ring", "Kit/Ring_Fill")])],
        [
            Move("idle", 1, [Moves("Hand", (0, 0, 0), (0.5, 12, 12), (1, 0, 0))]),
            Move("Click", 1, [Moves("Hand", (0, 22, 22), (0.3, 0, 0), (0.45, 0, 0), (1, 22, 22)), Scales("Hand", (0, 1, 1), (0.3, 0.9, 0.9), (0.45, 0.9, 0.9), (1, 1, 1)),
                Scales("Ring", (0, 0.3, 0.3), (0.3, 0.3, 0.3), (0.7, 1.2, 1.2),
                    (1, 1.2, 1.2))]) with { Slots = [new("Ring") { Attachments = [new(0, "Ring")],
                        Colors = [new(0, "#FFFFFF00"), new(0.3f, "#FFFFFFFF"), new(0.7f, "#FFFFFF00"), new(1, "#FFFFFF00")] }] },
        ]);

    /// <summary>(0, 0) is its tip. What it shows is put into it by the game.</summary>
    static RigData Bubble() => new("Kit/Bubble", [new("Root", null, 0, 0), new("Bubble", "Root", 0, 0)], [new("Bubble", "Bubble", "Bubble")],
        [.. new[] { "Offer", "Trouble", "News" }.Select(kind => new RigSkin(kind, [new("Bubble", "Bubble", "Kit/Tail_" + kind, 0, -17)]))],
        [
            Move("Idle", 1.6, [Moves("Bubble", (0, 0, 0), (0.8, 0, -7), (1.6, 0, 0))]),
            Move("Atk_Loop", 0.7, [Turns("Bubble", (0, 0), (0.1, -13), (0.25, 12), (0.4, -8), (0.55, 5), (0.7, 0)), Scales("Bubble", (0, 1, 1), (0.1, 1.1, 1.1), (0.7, 1, 1))]),
        ]);

    /// <summary>
    /// Body becomes the paper and Metal the ribbon when Wrapped draws the box. The first entry has
    /// a second duty: Boxes copies it as the skins "None" and "default".
    /// </summary>
    public static readonly (string Name, Tone Body, Tone Metal)[] SkinBoxes = [("SuperManager", Pal.Red, Pal.Yellow), .. Coins.Themes.Select(t => (t.Name, t.Tone, t.Second))];

    /// <summary>Everything that is opened by tapping: a body, and a lid on a hinge behind it. (0, 0) is the middle of its foot.</summary>
    static RigData Boxes(string kind, IEnumerable<string> looks)
    {
        // A chest shows the inside of its lid; what has no hinge lets the lid hover.
        var isHinged = kind != "SkinBox";
        // Lifts the picture of a closed hinged lid this far above its bone; the other boxes have
        // no such gap.
        var crack = isHinged ? ChestArt.Crack : 0;
        // How far an open lid is raised, and the height it is squeezed to. A hinged lid needs
        // neither, because opening it swaps its picture; a skin box has a single lid picture, so
        // that one rises by 54 and shrinks to 78% of its height.
        var (open, lean) = isHinged ? (0.0, 1.0) : (-54, 0.78);
        // Swaps the picture in the lid's slot at the given times. Skin boxes get no keys at all,
        // since their skins hold no "Open" to swap to.
        List<RigSlotKeys> Shown(params (double T, string Lid)[] keys) => isHinged ? [new("Lid") { Attachments = [.. keys.Select(k => new RigAttachmentKey((float)k.T, k.Lid))] }] : [];
        // The names "Inside", "Body" and "Lid" are the same in each skin, and only the picture
        // behind them differs, so one set of animations serves all looks. It is made a list here
        // because the steps below change and index it.
        var skins = looks.Select(look => new RigSkin(look,
            [new("Inside", "Inside", "Chest/Inside", 0, -118), new("Body", "Body", $"{kind}Part/{look}_Body", 0, 0),
                new("Lid", "Lid", $"{kind}Part/{look}_Lid", 0, -crack)])).ToList();
        // This must run before "None" and "default" are added. The new picture's path is made from
        // the skin's name, and no drawing is called None_Open.
        if (isHinged)
            foreach (var skin in skins)
            {
                // The open lid brings its treasure.
                skin.Attachments.RemoveAll(static part => part.Slot == "Inside");
                // A second picture for the slot "Lid", beside the closed one; Shown picks between
                // the two. It sits on the bone itself, without the gap of the closed lid.
                skin.Attachments.Add(new("Lid", "Open", $"{kind}Part/{skin.Name}_Open", 0, 0));
            }
        // The copy made by "with" is shallow, so this skin and the next share their list of
        // attachments with the first look: a later change to one would show in all three. An empty
        // sequence of looks would throw here.
        skins.Add(skins[0] with { Name = "None" });
        skins.Add(skins[0] with { Name = "default" });
        // Lift is a plain Y, so a negative value raises the lid: -20 puts it 20 above its place on
        // the box.
        RigBoneKeys Lid(params (double T, double Lift)[] keys) => Moves("Lid", [.. keys.Select(k => (k.T, 0.0, k.Lift))]);
        // An open lid leans back.
        RigBoneKeys leans(params (double T, double Height)[] keys) => Scales("Lid", [.. keys.Select(k => (k.T, 1.0, k.Height))]);
        // Falls from 900 above and lands at 0.32, which is why the spawn animations send "attack"
        // at that time. At 0.36 it is squashed to 1.16 by 0.82, then it bounces up by 46, lands
        // again at 0.6 and is at rest by 0.75.
        RigBoneKeys[] hop = [Moves("Box", (0, 0, -900), (0.32, 0, 0), (0.46, 0, -46), (0.6, 0, 0)),
            Scales("Box", (0, 0.9, 1.12), (0.3, 0.92, 1.1), (0.36, 1.16, 0.82), (0.46, 0.97, 1.04), (0.64, 1.05, 0.95), (0.75, 1, 1))];
        // The shaking is over at 0.5. The last lid key at 1.4 only holds it still, so that a
        // repeated Shake pauses for 0.9 seconds between two bouts.
        RigBoneKeys[] shake = [Turns("Box", (0, 0), (0.08, -4), (0.2, 4), (0.32, -3), (0.42, 2), (0.5, 0)), Lid((0, 0), (0.1, -10), (0.24, 0), (0.34, -6), (0.5, 0), (1.4, 0))];
        // Opens the lid from the lift it has at the start. A closed skin box goes from 0 past its
        // goal to -84 at 0.28, when "attack" is sent, and settles at -54. One that is open already
        // starts at -54, dips to -32.4 at 0.16 and then takes the same way. For hinged boxes open
        // is 0 and lean is 1, so both starts give the same keys and only the picture tells them
        // apart.
        RigBoneKeys[] burst(double from) => [Scales("Box", (0, 1, 1), (0.16, 1.14, 0.8), (0.28, 0.92, 1.14), (0.42, 1.04, 0.96), (0.55, 1, 1)),
            Lid((0, from), (0.16, from * 0.6), (0.28, open - 30), (0.42, open), (0.8, open)), leans((0, from == 0 ? 1 : lean), (0.28, lean), (0.8, lean))];
        // The lid's bone hangs on the box's, 112 above the foot, so the hop and the shaking carry
        // it along and the lid's own keys need only say how far it leaves the box. The "_Open"
        // animations are for a box that is open before it bursts, so they show the open picture
        // from the start instead of from 0.2.
        return new(kind, [new("Root", null, 0, 0), new("Box", "Root", 0, 0), new("Lid", "Box", 0, -112)],
            [new("Inside", "Box", "Inside"), new("Body", "Box", "Body"), new("Lid", "Lid", "Lid")], skins,
            [
                Move("Close", 1, []) with { Slots = Shown((0, "Lid")) },
                Move("Open", 1, [Lid((0, open), (1, open)), leans((0, lean), (1, lean))]) with { Slots = Shown((0, "Open")) },
                Move("Half", 1.6, [Lid((0, -20), (0.8, -27), (1.6, -20))]) with { Slots = Shown((0, "Lid")) },
                Move("Spawn_Close", 0.8, hop, (0.32, "attack")) with { Slots = Shown((0, "Lid")) },
                Move("Spawn_Half", 0.9, [.. hop, Lid((0, 0), (0.6, 0), (0.75, -30), (0.9, -20))], (0.32, "attack")) with { Slots = Shown((0, "Lid")) },
                Move("Shake", 1.4, shake) with { Slots = Shown((0, "Lid")) },
                Move("Shake_Max", 0.9, [Turns("Box", (0, 0), (0.08, -8), (0.2, 8), (0.32, -7), (0.44, 6), (0.56, -3), (0.66, 0), (0.9, 0)),
                    Moves("Box", (0, 0, 0), (0.2, 0, -24), (0.44, 0, -16), (0.66, 0, 0), (0.9, 0, 0)), Lid((0, 0), (0.12, -16), (0.3, 0), (0.42, -12), (0.66, 0))]),
                .. new[] { "Attack",
                    "Attack_Common" }.SelectMany(n => new[] { Move(n, 0.8, burst(0), (0.05, "AudioOpenChest"),
                        (0.28, "attack")) with { Slots = Shown((0, "Lid"), (0.2, "Open")) },
                        Move(n + "_Open", 0.8, burst(open), (0.05, "AudioOpenChest"), (0.28, "attack")) with { Slots = Shown((0, "Open")) } }),
            ]);
    }

    /// <summary>The cards that fly out: their colour says how rare the gift is.</summary>
    public static readonly (string Skin, Tone Tone)[] Cards =
    [
        ("default", Pal.Blue), ("None", Kit.Dull), ("Skin_1", Pal.Green), ("Skin_2", Pal.Blue), ("Skin_3", Pal.Purple), ("Skin_4", Pal.Yellow), ("Skin_5", Pal.Green), ("Skin_6", Pal.Blue),
        ("Skin_7", Pal.Purple), ("Skin_8", Pal.Yellow), ("Skin_9", Pal.Stone), ("Skin_10", Pal.Red), ("Skin_11", Pal.Teal),
    ];

    /// <summary>A card rises out of the chest with its back to the player, turns, and shows its colour. (0, 0) is its middle when it has come to rest.</summary>
    static RigData Card()
    {
        // k stretches all the times alike, and top is how high the card flies before it comes to
        // rest. At 0.38 * k the card is 0.02 wide, as if seen from its edge, and just then its
        // back is swapped for its face, so the change does not show; the two times must stay
        // equal. With k = 1.9 the turn falls at 0.722 and the whole lasts 1.71 seconds.
        RigAnimation Spawn(string name, double k, double top) => Move(name, 0.9 * k,
            [Moves("Card", (0, 0, 420), (0.3 * k, 0, top), (0.5 * k, 0, 0)),
                Scales("Card", (0, 0.2, 0.2), (0.3 * k, 0.9, 0.9), (0.38 * k, 0.02, 1), (0.5 * k, 1.1, 1.1), (0.62 * k, 1, 1)),
                Turns("Card", (0, -30), (0.3 * k, 6), (0.5 * k, 0)), Scales("Shine", (0, 0, 0), (0.4 * k, 0, 0), (0.6 * k, 1.2, 1.2), (0.9 * k, 1, 1)),
                Turns("Shine", (0, 0), (0.9 * k, 30))],
            (0, "End_Text_Old"), (0.4 * k, "Start_card"), (0.44 * k, "text_Card"), (0.6 * k, "text")) with
            { Slots = [new("Card") { Attachments = [new(0, "Back"), new((float)(0.38 * k), "Card")] }] };
        // The back and the shine are the same in each skin and only the face differs. Skins with
        // the same tone share one picture, as Skin_1 and Skin_5 do with green.
        return new("Card", [new("Root", null, 0, 0), new("Shine", "Root", 0, 0), new("Card", "Root", 0, 0)], [new("Shine", "Shine", "Shine"), new("Card", "Card", "Card")],
            [.. Cards.Select(c => new RigSkin(c.Skin, [new("Shine", "Shine", "Kit/Shine"), new("Card", "Back", "Card/Back"), new("Card", "Card", "Card/" + ColorOf(c.Tone))]))],
            [Move("Idle", 2, [Moves("Card", (0, 0, 0), (1, 0, -8), (2, 0, 0)), Turns("Shine", (0, 0), (2, 30))]), Spawn("Spawn", 1, -60), Spawn("Spawn_Epic", 1.9, -160)]);
    }

    /// <summary>Light behind whatever comes out of it, and snow to stand on.</summary>
    static Pic Gift(Tone t)
    {
        const int rays = 11;
        // The rays start at (x, y). The farthest corner of the ground is about 174 away, so 220
        // carries each ray past the edge, where Inside cuts it off.
        const double x = 115, y = 140, far = 220;
        var (card, ground) = (Kit.Card(230, 300, t), G.Rect(13, 13, 204, 268, 15));
        card.Fill(ground, Pal.Mix(t.Base, t.Light, 0.35), solid: false);
        // A turn of 0 points straight up and grows clockwise: a quarter of Math.Tau gives the
        // point 220 to the right.
        P Edge(double turn) => new(x + far * Math.Sin(turn), y - far * Math.Cos(turn));
        // Each ray fills the first half of its share of the circle, so about 16 degrees of light
        // are followed by 16 of ground.
        for (var i = 0; i < rays; i++) card.Inside(ground, G.Poly(new(x, y), Edge(Math.Tau * i / rays), Edge(Math.Tau * (i + 0.5) / rays)), t.Light, 0.75);
        // The two white circles overlap, so the middle gets both and is brightest. The snow
        // ellipses have their centres below the ground's lower edge at 281, so only their tops
        // remain as two low hills.
        return card.Inside(ground, G.Circle(x, y, 62), "#FFFFFF", 0.35).Inside(ground, G.Circle(x, y, 92), "#FFFFFF", 0.2)
            .Inside(ground, G.Ellipse(60, 290, 150, 46), Pal.Snow.Shade).Inside(ground, G.Ellipse(150, 296, 150, 46), Pal.Snow.Base);
    }

    /// <summary>
    /// Each entry makes a card picture in Drawings and gives the path that Card looks up through
    /// ColorOf. A tone used in Cards but absent here throws a KeyNotFoundException when the rig is
    /// built.
    /// </summary>
    static readonly Dictionary<Tone, string> Names = new() { [Pal.Blue] = "Blue", [Pal.Purple] = "Purple", [Pal.Yellow] = "Yellow", [Pal.Green] = "Green",
        [Pal.Red] = "Red", [Pal.Teal] = "Teal", [Pal.Stone] = "Stone", [Kit.Dull] = "Dull" };
    static string ColorOf(Tone t) => Names[t];

    /// <summary>
    /// Tints for the slots of the intro, with the opacity in the last two digits. The land goes
    /// from Night to Dusk, the people from Lit to Warm, and the furnace from Night to Lit.
    /// </summary>
    const string Night = "#98A8F4FF", Lit = "#FFF4E8FF", Dusk = "#B8C4FAFF", Warm = "#FFFFFFFF";
    /// <summary>
    /// Which keys of the walk are drawn as pictures. The pictures are numbered by their place in
    /// this list, Step0 to Step3, and Feet goes round by its length, so an added key joins the walk
    /// by itself.
    /// </summary>
    static readonly int[] Steps = [0, 4, 8, 12];

    /// <summary>A cold road at night, a family with lanterns, and in their light a furnace. To light it is the player's part. (0, 0) is the middle of the screen.</summary>
    static RigData Intro()
    {
        // The walk ends, the furnace is found, the others arrive, the scene ends: most keys below
        // are reckoned from these four and need them in this order. A few times are plain numbers,
        // such as "sound4" at 5.1 and the fading of the snow from 7 to 10, and must be moved by
        // hand.
        const double walk = 5, found = 6.4, arrive = 7.8, seconds = 11.2;
        RigColorKey[] light = [new(0, Night), new((float)found, Night), new((float)found + 1.2f, Dusk)], seen = [new(0, Lit), new((float)found, Lit), new((float)found + 1, Warm)];
        // Rounding the count down keeps the last step before the end, where the caller's next pose
        // begins. From 0 to 5 with a step of 0.14 there are 35 pictures, the last at 4.76, and
        // "Stand" follows at 5.
        static IEnumerable<RigAttachmentKey> Feet(string who, double from, double to, double step) => Enumerable.Range(0, (int)((to - from) / step))
            .Select(i => new RigAttachmentKey((float)(from + i * step), $"{who}Step{i % Steps.Length}"));
        // Whoever stands by the fire waves now and then.
        static IEnumerable<RigAttachmentKey> Wave(string who, double from) => Enumerable.Range(0, (int)((seconds - from) / 0.36))
            .Select(i => new RigAttachmentKey((float)(from + i * 0.36), who + (i % 2 == 0 ? "Cheer" : "Wave")));
        // The rows are joined in order of time: walk, stand, hurry on from 6.7 with a picture
        // every 0.09 seconds, then wave from 7.8. Here who is both the slot and the start of the
        // picture names; the walker's pictures have no such prefix, so his keys are written out on
        // their own.
        RigSlotKeys Guest(string who, double step) =>
            new(who) { Attachments = [.. Feet(who, 0, walk, step), new((float)walk, who + "Stand"), .. Feet(who, found + 0.3, arrive, 0.09), .. Wave(who, arrive)],
                Colors = [.. seen] };
        // The lantern swings on the way.
        static RigBoneKeys Swings(string lantern, double from) => Turns(lantern, [.. Enumerable.Range(0, 14).Select(i => (i * 0.35, i % 2 == 0 ? -from : from)), (walk, 0)]);
        // Full until the furnace is found, then down to the given colour within 0.8 seconds. The
        // first glow grows in that same time, so its light spreads as it thins.
        RigSlotKeys Shines(string glow, string then) => new(glow) { Colors = [new(0, "#FFFFFFFF"), new((float)found, "#FFFFFFFF"), new((float)found + 0.8f, then)] };
        // Turns a place on the 1080 by 1920 screen into one counted from its middle. Found and
        // Left are drawn around the very points passed here, so their bones put them back where
        // they belong on the land.
        static RigBone At(string name, P place) => new(name, "Camera", (float)place.X - 540, (float)place.Y - 960);
        // The camera's bone carries the land, the people and the lights, and is itself moved and
        // scaled; snow hangs on the root and stays out of the zoom. Lantern and glow hang on
        // whoever holds them, so they turn along when the walker is mirrored. Glow2 and Lantern2
        // are slots of their own that reuse the pictures of the first, so that each can have its
        // own keys.
        return new("Intro",
            [
                new("Root", null, 0, 0), new("Camera", "Root", 0, 0), new("Sky", "Camera", -420, -262), At("Found", LoadingArt.Furnace), At("Left", LoadingArt.Aside),
                new("Walker", "Camera", -245, 730, ScaleX: 2.5f, ScaleY: 2.5f), new("Lantern", "Walker", -27, -26), new("Glow", "Walker", -27, -40),
                new("Mother", "Camera", 310, 690, ScaleX: 2.3f, ScaleY: 2.3f), new("Lantern2", "Mother", -27, -26), new("Glow2", "Mother", -27, -40),
                new("Child", "Camera", 180, 720, ScaleX: 1.75f, ScaleY: 1.75f), new("Snow", "Root", 0, 0),
            ],
            [new("Land", "Camera", "Land"), new("Sky", "Sky", "Sky"), new("Glow", "Glow", "Glow"), new("Glow2", "Glow2", "Glow"), new("Left", "Left", "Left"),
                new("Found", "Found", "Found"), new("Mother", "Mother", "MotherStep0"), new("Lantern2", "Lantern2", "Lantern"), new("Child", "Child", "ChildStep0"),
                new("Walker", "Walker", "Step0"), new("Lantern", "Lantern", "Lantern"), .. Falls.Select(static fall => new RigSlot(fall.Name, "Snow", "Snow"))],
            [new("default", [new("Land", "Land", "Intro/Land"), new("Sky", "Sky", "Intro/Sky"), new("Left", "Left", "Intro/Left"), new("Found", "Found", "Intro/Found"),
                new("Glow", "Glow", "Intro/Glow"), new("Glow2", "Glow", "Intro/Glow"), new("Lantern", "Lantern", "Intro/Lantern"),
                new("Lantern2", "Lantern", "Intro/Lantern"), .. Falls.Select(static fall => new RigAttachment(fall.Name, "Snow", "Intro/Snow", fall.X)),
                .. Frames.Select(f => new RigAttachment(f.Slot, f.Name, "Intro/" + f.Name))])],
            [
                Move("Start", seconds,
                    [
                        Moves("Walker", (0, 555, 60), (walk, 20, 0)), Moves("Mother", (0, 600, 60), (walk, -50, 20), (found + 0.3, -50, 20), (arrive, -16, 0)),
                        Moves("Child", (0, 530, 50), (walk, -15, 10), (found + 0.3, -15, 10), (arrive, -10, 0)),
                        // He has gone past it, and turns around.
                        Scales("Walker", (0, 1, 1), (found, 1, 1), (found + 0.08, -1, 1), (seconds, -1, 1)),
                        Scales("Camera", (0, 1.34, 1.34), (walk, 1.42, 1.42), (found, 1.42, 1.42), (seconds, 1.34, 1.34)),
                        Moves("Camera", (0, -210, -330), (walk, -45, -400), (found, -45, -400), (seconds, 0, -340)),
                        Scales("Glow", (0, 0.7, 0.7), (found, 0.7, 0.7), (found + 0.8, 1, 1), (seconds, 1.1, 1.1)), Scales("Glow2", (0, 0.6, 0.6), (seconds, 0.7, 0.7)),
                        // He holds it up.
                        Moves("Lantern", (0, 0, 0), (found, 0, 0), (found + 0.4, -8, -50)), Moves("Glow", (0, 0, 0), (found, 0, 0), (found + 0.4, -8, -50)),
                        Swings("Lantern", 6), Swings("Lantern2", -6), Moves("Snow", (0, 260, -420), (seconds, -260, 420)),
                    ],
                    (0.1, "sound1"), (0.6, "attack"), (5.1, "sound4"), (found, "Start_FX"), (found + 0.2, "sound3"), (seconds - 0.1, "End_FX")) with
                {
                    Slots =
                    [
                        new("Walker") { Attachments = [.. Feet("", 0, walk, 0.14), new((float)walk, "Stand"), new((float)found, "Lift")], Colors = [.. seen] },
                        Guest("Mother", 0.15), Guest("Child", 0.12),
                        new("Land") { Colors = [.. light] },
                        new("Left") { Colors = [.. light] }, new("Found") { Colors = [new(0, Night), new((float)found - 0.5f, Night), new((float)found + 0.4f, Lit)] },
                        Shines("Glow", "#FFFFFFB0"), Shines("Glow2", "#FFFFFFB0"),
                        .. Falls.Select(static fall => new RigSlotKeys(fall.Name) { Colors = [new(0, "#FFFFFFE0"), new(7, "#FFFFFFE0"), new(10, "#FFFFFF50")] }),
                    ],
                },
            ]);
    }

    /// <summary>Gold on blue snow would be grey: between them lies rose, and then plum.</summary>
    static string LanternLight => Defs.Radial((0, "#FFF3C0", 0.95), (0.22, "#FFD98A", 0.85), (0.45, "#FFB88C", 0.55), (0.7, "#E08CC8", 0.28), (1, "#8A70E8", 0));

    /// <summary>Snow falls in a wide window too.</summary>
    static readonly (string Name, float X)[] Falls = [("Snow", 0), ("Snow_Left", -1600), ("Snow_Right", 1600)];

    /// <summary>
    /// Prefix must be what Feet and Guest put before a pose's name: "MotherStep0" for the mother,
    /// plain "Step0" for the walker. Look is an index into Villagers.All.
    /// </summary>
    static readonly (string Slot, string Prefix, int Look)[] Cast = [("Walker", "", 0), ("Mother", "Mother", 1), ("Child", "Child", 2)];

    /// <summary>
    /// Three people with eight poses each make 24 frames. Intro reads only the slots and names; a
    /// picture is painted when its Make is called, so building the rig draws none of them.
    /// </summary>
    static IEnumerable<(string Slot, string Name, Func<Pic> Make)> Frames =>
        Cast.SelectMany(static one => Poses(one.Look).Select(pose => (one.Slot, one.Prefix + pose.Name, pose.Make)));

    /// <summary>
    /// The step pictures keep the rest of the walk's pose and replace only Near, Far and Head, so
    /// those stay the same through all four.
    /// </summary>
    static (string Name, Func<Pic> Make)[] Poses(int look) =>
    [
        .. Steps.Select((key, i) => ($"Step{i}", (Func<Pic>)(() => Villager(look, VillageMoves.Walk.Keys[key].Pose with { Near = 34, Far = 30, Head = 8 })))),
        ("Stand", () => Villager(look, new Pose { Near = 40, Far = 36, Head = 6 }, "Cold")),
        ("Cheer", () => Villager(look, new Pose { Near = 150, Far = -150, Head = -8 })), ("Wave", () => Villager(look, new Pose { Near = 118, Far = -124, Head = 4 })),
        ("Lift", () => Villager(look, new Pose { Near = 40, Far = 150, Head = -6 })),
    ];
    static Pic Villager(int look, Pose pose, string mood = "Normal") => Human.Still(Villagers.All[look], pose, mood: mood);

    /// <summary>
    /// Each entry pairs a path with a function that paints it, so listing the drawings paints
    /// nothing yet.
    /// </summary>
    public static IEnumerable<Drawing> Drawings =>
    [
        new("Chest/Inside", () => Treasure()),
        .. Hinged("Chest", ChestArt.All), .. Hinged("GearBox", ChestArt.Gear),
        .. SkinBoxes.SelectMany(static l => new[] { new Drawing($"SkinBoxPart/{l.Name}_Body", () => Wrapped(l.Body, l.Metal, false)),
            new Drawing($"SkinBoxPart/{l.Name}_Lid", () => Wrapped(l.Body, l.Metal, true)) }),
        .. Names.Select(n => new Drawing("Card/" + n.Value, () => Gift(n.Key)) { Whole = true }),
        new("Card/Back", () => Kit.Card(230, 300, Pal.Blue).Fill(G.Rect(13, 13, 204, 268, 15), Pal.Blue.Shade).Add(Icons.Star(Pal.Yellow), 115, 146, scale: 1.3)) { Whole = true },
        .. Frames.Select(f => new Drawing("Intro/" + f.Name, f.Make) { Scale = 1.6f }),
        new("Intro/Lantern",
            () => new Pic().Add(new Pic().Line(G.Curve(new(-9, 4), new(0, -9), new(9, 4)), Pal.Iron.Deep, 3).Add(LoadingArt.Lantern(), 0, 34, scale: 0.2), 0, 0)
                .Outline(2)) { Scale = 1.6f },
        new("Intro/Land", LoadingArt.Story) { Whole = true, Scale = 0.75f },
        new("Intro/Sky", LoadingArt.NightLights) { Scale = 0.6f },
        new("Intro/Found", LoadingArt.Found), new("Intro/Left", LoadingArt.Left),
        new("Intro/Glow", () => new Pic().Fill(G.Ellipse(0, 50, 250, 120), LanternLight, solid: false).Fill(G.Circle(0, 0, 190), LanternLight, 0.8, solid: false)) { Scale = 0.6f },
        new("Intro/Snow", Snow) { Whole = true, Scale = 0.35f },
    ];

    /// <summary>
    /// The three pictures that Boxes expects for each look of a hinged kind. The open one is a lid
    /// and its treasure in a single picture, which is why those skins drop "Inside".
    /// </summary>
    static IEnumerable<Drawing> Hinged(string kind, IEnumerable<ChestArt.Look> looks) => looks.SelectMany(l => new Drawing[]
    {
        new($"{kind}Part/{l.Name}_Body", () => ChestArt.Lit(l)), new($"{kind}Part/{l.Name}_Lid", () => ChestArt.Snowy(l)),
        new($"{kind}Part/{l.Name}_Open", () => new Pic().Add(ChestArt.Inside(l).Outline(5), 0, 0)),
    });

    /// <summary>What shines between the body and the open lid.</summary>
    static Pic Treasure()
    {
        var p = new Pic().Fill(G.Rect(-106, -52, 212, 96, 14), Pal.DarkWood.Deep).Fill(G.Ellipse(0, 20, 100, 46), Pal.FireOrange, 0.8);
        // Nine coins 20 apart, heaped by half a sine wave: the outer ones lie at about 6 and the
        // middle one at -12, which is higher.
        for (var i = 0; i < 9; i++) p.Two(G.Ellipse(-80 + i * 20, 14 - Math.Sin((i + 1) * Math.PI / 10) * 26, 18, 13), Pal.Yellow, 4);
        return p.Fill(Icons.StarPath(-34, -18, 13, 0.35), "#FFFFFF").Fill(Icons.StarPath(40, -26, 9, 0.35), "#FFFFFF");
    }

    /// <summary>
    /// The body stands on 0 and reaches up to -114. The lid is drawn around its own bone, which
    /// sits at -112, and reaches 4 below it, so a closed lid covers the top 6 of the body and juts
    /// out by 14 on each side. The bow comes first, so that the paper covers its lower end.
    /// </summary>
    static Pic Wrapped(Tone paper, Tone ribbon, bool lid) => lid
        ? new Pic().Two(G.Blob(new(-4, -40), new(-30, -92), new(-76, -84), new(-66, -50)), ribbon, 8)
            .Two(G.Blob(new(4, -40), new(30, -92), new(76, -84), new(66, -50)), ribbon, 8).Two(G.Rect(-128, -42, 256, 46, 12), paper, 9)
            .Two(G.Rect(-24, -44, 48, 50, 4), ribbon, 8).Outline(5)
        : new Pic().Two(G.Rect(-114, -114, 228, 114, 12), paper, 13).Two(G.Rect(-24, -114, 48, 114, 3), ribbon, 8).Outline(5);

    static Pic Snow()
    {
        // The flakes' centres keep 10 from each edge and the largest radius is 9, so none is cut.
        // They spread over a width of 1600, the same as the distance between the copies in Falls.
        var p = new Pic(1620, 2760);
        // The remainders by 1 scatter the flakes without a random source, so the picture is the
        // same each time. Flake 1 lands at about (1218, 1571) with radius 4.5 and opacity 0.7.
        for (int i = 0; i < 190; i++) p.Fill(G.Circle(i * i * 0.7549 % 1 * 1600 + 10, i * 0.5698 % 1 * 2740 + 10, 3 + i % 5 * 1.5), "#FFFFFF", 0.9 - i % 3 * 0.2);
        return p;
    }
}
