using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Puts people together: bones, slots in painting order, and one skin for each look.</summary>
public static class Human
{
    static readonly RigSlot[] Nothing = [];

    /// <summary>Whoever has a weapon can also wear gear.</summary>
    static RigSlot[] Slots(string? weapon, bool isNear) =>
    [
        new("Shadow", "Shadow", "Shadow"), new("Pack", "Pack", "Pack"), new("Hair", "Head", "Hair"), .. Leg("Far", isNear), .. Leg("Near", isNear),
        new("ShoulderNear", "ArmNear", "Shoulder"), new("WristNear", "ElbowNear", "Wrist"), new("ShoulderFar", "ArmFar", "Shoulder"),
        new("WristFar", "ElbowFar", "Wrist"), .. weapon == null ? Nothing : [Worn.Edge(Worn.GloveNear), Worn.Edge(Worn.GloveFar)], new("Torso", "Body", "Torso"),
        .. weapon == null ? Nothing : [Worn.Edge(Worn.Armor), Worn.Armor, Worn.Edge(Worn.Accessory), Worn.Accessory], new("Load", "Body"),
        // the head comes after the arms: a raised arm passes behind it and never hides the face
        new("ForeNear", "ElbowNear", "Fore"), .. weapon == null ? Nothing : [Worn.GloveNear], new("Tool", "Hand", weapon), new("Fingers", "Hand", "Fingers"),
        .. weapon == null ? Nothing : [Worn.GloveFingers], new("ArmNear", "ArmNear", "Arm"), new("ToolFar", "HandFar"), new("ForeFar", "ElbowFar", "Fore"),
        .. weapon == null ? Nothing : [Worn.GloveFar], new("ArmFar", "ArmFar", "Arm"),
        .. weapon == null ? Nothing : [Worn.Edge(Worn.Shield), Worn.Shield], new("Hold", "Body"),
        new("Head", "Head", "Head"), new("Face_Normal", "Head", "Face_Normal_01"),
    ];

    static RigSlot[] Leg(string side, bool isNear)
    {
        RigSlot leg = new($"Leg{side}", $"Leg{side}", "Leg");
        return isNear ? [new($"Sole{side}", $"Foot{side}", "Sole"), leg, new($"Foot{side}", $"Foot{side}", "Foot")] : [leg];
    }

    /// <summary>Names under which the game asks for a face.</summary>
    static readonly (string Attachment, string Mood)[] Faces = [("Face_Normal_01", "Normal"), ("Face_Metmoi_02", "Tired"), ("Face_Cold", "Cold"), ("Face_Sleep", "Sleep"), ("Face_Glad", "Glad")];
    /// <summary>Only who has to live there has worries.</summary>
    static readonly (string Attachment, string Mood)[] VillageFaces = [.. Faces, ("Face_Sad", "Sad")];
    /// <summary>Only who fights is struck.</summary>
    static readonly (string Attachment, string Mood)[] FightingFaces = [.. Faces, ("Face_Hurt", "Hurt"), ("Face_Fear", "Fear")];

    static List<RigBone> Bones(Person k)
    {
        var (size, wide, legs) = (k.Size, k.Wide, (float)k.LegLong);
        var (near, far) = (Pose.Rest.ArmNear, Pose.Rest.ArmFar);
        RigBone B(string name, string? parent, double x = 0, double y = 0, double turn = 0) => new(name, parent, (float)x, (float)y, (float)turn);
        float s = (float)size;
        return
        [
            B("Root", null) with { ScaleX = s, ScaleY = s }, B("Shadow", "Root"), B("Figure", "Root"), B("Hip", "Figure", -k.Apart / 2, -22 * legs),
            B("LegFar", "Hip", Stance * wide) with { ScaleY = legs }, B("LegNear", "Hip", -Stance * wide) with { ScaleY = legs }, B("Body", "Hip"), B("Pack", "Body", 6, -30),
            B("ArmNear", "Body", -17 * wide, -31, near.Shoulder), B("ElbowNear", "ArmNear", 0, Reach.Upper, near.Elbow), B("Hand", "ElbowNear", -1, Reach.Lower, near.Level(Pose.Rest.Near)),
            B("ArmFar", "Body", 16 * wide, -32, far.Shoulder), B("ElbowFar", "ArmFar", 0, Reach.Upper, far.Elbow), B("HandFar", "ElbowFar", 1, Reach.Lower, far.Level(Pose.Rest.Far)),
            B("Head", "Body", k.Apart / 2 - 2, -38) with { ScaleX = (float)k.HeadSize, ScaleY = (float)k.HeadSize },
            .. k.IsNear ? [B(Movement.NearFoot, "LegNear", 0, Near.Ankle) with { ScaleY = 1 / legs }, B(Movement.FarFoot, "LegFar", 0, Near.Ankle) with { ScaleY = 1 / legs }] : Array.Empty<RigBone>(),
        ];
    }

    /// <summary>A rig for one or more looks of the same build. A weapon stays in the hand whatever they do.</summary>
    public static RigData Rig(string name, Wardrobe sprites, Repertoire moves, IEnumerable<(string Skin, Person Look)> looks, string? weapon = null)
    {
        var all = looks.ToList();
        var held = moves.Things.Append(weapon).OfType<string>().ToHashSet();
        double grip = Tools.All.FirstOrDefault(t => t.Name == weapon)?.Turn ?? Grip;
        var (bones, slots) = (Bones(all[0].Look), Slots(weapon, all[0].Look.IsNear));
        if (moves.Built.Exists(static move => move.Bones.Exists(static bone => bone.Bone == Movement.Gaze)))
        {
            bones.Add(new(Movement.Gaze, "Head", 0, 0, 0));
            slots = [.. slots.Select(static slot => slot.Name == "Face_Normal" ? slot with { Bone = Movement.Gaze } : slot)];
        }
        return new(name, bones, [.. slots],
            [.. all.Select(l => Dress(l.Skin, l.Look, sprites, grip, weapon == null ? VillageFaces : FightingFaces)),
                Equipment(sprites, held, weapon == null ? [] : Worn.All(sprites, all[0].Look, grip))],
            moves.Built);
    }

    /// <summary>From the middle to each foot.</summary>
    const double Stance = 8;
    static readonly string[] Arms = ["ShoulderNear", "ShoulderFar", "WristNear", "WristFar", "ForeNear", "ForeFar", "Fingers", "ArmNear", "ArmFar"];

    /// <summary>The parts of the arms that lie over the body, and the same behind it, for one who turns his back on us.</summary>
    static readonly Dictionary<string, string> Hidden = new[] { "ForeNear", "ArmNear", "ForeFar", "ArmFar" }
        .ToDictionary(static part => part, static part => $"Behind{part}");

    /// <summary>The same figure, which can also turn its back on us: it then shows the attachments "Back", and what it holds before itself lies behind it.</summary>
    public static RigData Turning(RigData rig, Wardrobe sprites, IEnumerable<(string Skin, Person Look)> looks)
    {
        var all = looks.ToDictionary(static l => l.Skin, static l => l.Look);
        var arms = rig.Slots.Where(static slot => Hidden.ContainsKey(slot.Name)).Select(static slot => new RigSlot(Hidden[slot.Name], slot.Bone));
        return rig with
        {
            // the nape lies over the face
            Slots = [.. rig.Slots.TakeWhile(static slot => slot.Name != "Torso"), .. arms, .. rig.Slots.SkipWhile(static slot => slot.Name != "Torso"),
                new("Nape", "Head")],
            Skins = [.. rig.Skins.Select(s => s.Name == "default" ? s with { Attachments = [.. s.Attachments, Shouldered(sprites)] }
                : !all.TryGetValue(s.Name, out var look) ? s : s with
            {
                Attachments = [.. s.Attachments,
                    .. s.Attachments.Where(static part => Hidden.ContainsKey(part.Slot)).Select(static part => part with { Slot = Hidden[part.Slot], Name = "Back" }),
                    new("Torso", "Back", sprites.Add("Rear", Limbs.Rear(look)), ScaleX: (float)look.Wide), new("Nape", "Back", sprites.Add("Nape", Limbs.Nape(look)))],
            })],
        };
    }

    /// <summary>A pack as one sees it on the back of whoever goes away.</summary>
    static RigAttachment Shouldered(Wardrobe sprites) =>
        new("Load", "Pack", sprites.Add("Backpack", Tools.Loads.First(static load => load.Name == "Backpack").Make()), -3, -15, ScaleX: 0.8f, ScaleY: 0.8f);

    /// <summary>The same figure, whose clothes may also be put on under another head: "3 clothes" are those of "3".</summary>
    public static RigData Mixed(RigData rig) => rig with
    {
        Skins = [.. rig.Skins, .. rig.Skins.Where(s => s.Name != "default")
            .Select(s => new RigSkin($"{s.Name} clothes",
                [.. s.Attachments.Where(a => a.Slot is "Torso" or "LegNear" or "LegFar" || Arms.Contains(a.Slot) || Hidden.ContainsValue(a.Slot))]))],
    };

    /// <summary>What anybody may hold; the game wears this skin below all others.</summary>
    static RigSkin Equipment(Wardrobe sprites, HashSet<string> held, IEnumerable<RigAttachment> gear) => new("default",
    [
        .. gear,
        .. from tool in Tools.All where held.Contains(tool.Name) from slot in new[] { "Tool", "ToolFar" } select new RigAttachment(slot, tool.Name,
            sprites.Add(tool.Name, tool.Make()), Turn: (float)tool.Turn),
        .. from load in Tools.Loads where held.Contains(load.Name) from slot in new[] { "Pack", "Load", "Hold" } select new RigAttachment(slot, load.Name,
            sprites.Add(load.Name, load.Make()), (float)load.At.X, (float)load.At.Y),
    ]);

    /// <summary>Somebody standing still, as one picture: for proofs of a whole scene. Without a mood his head is another's business.</summary>
    public static Pic Still(Person k, Pose? pose = null, string? tool = null, string? mood = "Normal")
    {
        var q = pose ?? Pose.Rest;
        var held = Tools.All.FirstOrDefault(t => t.Name == tool);
        double turn = q.ArmNear.Level(q.Near + q.Hand);
        var hand = new Pic().Add(held?.Make() ?? new Pic(), 0, 0, held?.Turn ?? 0).Add(Limbs.Fingers(k), 0, 0, held?.Turn ?? Grip);
        var upper = new Pic().Add(Behind(k, q.ArmNear), -17, -31, q.ArmNear.Shoulder).Add(Behind(k, q.ArmFar), 16, -32, q.ArmFar.Shoulder).Add(Limbs.Torso(k), 0, 0)
            .Add(Arm(k, q.ArmNear, new Pic().Add(hand, -1, Reach.Lower, turn)), -17, -31, q.ArmNear.Shoulder).Add(Arm(k, q.ArmFar), 16, -32, q.ArmFar.Shoulder);
        if (mood != null) upper.Add(new Pic().Add(Limbs.Head(k), 0, 0).Add(Limbs.Face(k, mood), 0, 0), -2, -38, q.Head);
        return new Pic().Add(Limbs.Shadow(), 0, 0).Add(Limbs.Leg(k), Stance, -22, q.LegFar).Add(Limbs.Leg(k), -Stance, -22, q.LegNear).Add(upper, 0, -22, q.Body);
    }

    static Pic Behind(Person k, Reach reach) => new Pic().Add(Limbs.Shoulder(k), 0, 0).Add(Limbs.Wrist(k), 0, Reach.Upper, reach.Elbow);
    static Pic Arm(Person k, Reach reach, Pic? held = null) =>
        new Pic().Add(new Pic().Add(Limbs.Forearm(k), 0, 0).Add(held ?? new Pic(), 0, 0), 0, Reach.Upper, reach.Elbow).Add(Limbs.UpperArm(k), 0, 0);

    /// <summary>How most tools lie in a hanging hand.</summary>
    const double Grip = 70;

    static RigSkin Dress(string skin, Person k, Wardrobe sprites, double grip, (string Attachment, string Mood)[] faces)
    {
        var worn = new List<RigAttachment>();
        void Put(string slot, string name, string part, Pic pic, double wide = 1) => worn.Add(new(slot, name, sprites.Add(part, pic), ScaleX: (float)wide));
        Put("Shadow", "Shadow", "Shadow", k.IsNear ? Near.Shadow() : Limbs.Shadow(), wide: k.Wide);
        if (k.Pack != null) Put("Pack", "Pack", "Pack", Limbs.Pack(k));
        if (k.Back != null) Put("Hair", "Hair", "Hair", Limbs.BackHair(k));
        foreach (string side in new[] { "Far", "Near" })
        {
            Put($"Leg{side}", "Leg", "Leg", Limbs.Leg(k));
            if (!k.IsNear) continue;
            Put($"Sole{side}", "Sole", "Sole", Near.FootEdge(k));
            Put($"Foot{side}", "Foot", "Foot", Near.Foot(k));
        }
        Put("Torso", "Torso", "Torso", Limbs.Torso(k), wide: k.Wide);
        foreach (string side in k.OneArm ? new[] { "Near" } : ["Near", "Far"])
        {
            Put($"Shoulder{side}", "Shoulder", "Shoulder", Limbs.Shoulder(k));
            Put($"Wrist{side}", "Wrist", "Wrist", Limbs.Wrist(k, side == "Far"));
            Put($"Fore{side}", "Fore", "Fore", Limbs.Forearm(k, side == "Far"));
            Put($"Arm{side}", "Arm", "Arm", Limbs.UpperArm(k));
        }
        if (k.OneArm)
        {
            Put("ShoulderFar", "Shoulder", "Shoulder", Limbs.StumpShoulder(k));
            Put("ArmFar", "Arm", "Stump", Limbs.Stump(k));
        }
        worn.Add(new("Fingers", "Fingers", sprites.Add("Fingers", Limbs.Fingers(k)), Turn: (float)grip));
        Put("Head", "Head", "Head", Limbs.Head(k));
        // behind a bucket there is no face to show
        if (k.Eyes != Art.Faces.None || k.Glasses != null)
            foreach (var (attachment, mood) in faces) Put("Face_Normal", attachment, "Face", Limbs.Face(k, mood));
        return new(skin, worn);
    }
}
