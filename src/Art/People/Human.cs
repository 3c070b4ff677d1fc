using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Puts people together: bones, slots in painting order, and one skin for each look.</summary>
public static class Human
{
    static RigSlot[] Slots(string? weapon) =>
    [
        new("Shadow", "Shadow", "Shadow"), new("Pack", "Pack", "Pack"), new("Hair", "Head", "Hair"),
        new("LegFar", "LegFar", "Leg"), new("LegNear", "LegNear", "Leg"), new("Torso", "Body", "Torso"), new("Load", "Body"),
        // the head comes after the arms: a raised arm passes behind it and never hides the face
        new("Tool", "Hand", weapon), new("ArmNear", "ArmNear", "Arm"), new("ToolFar", "HandFar"), new("ArmFar", "ArmFar", "Arm"), new("Hold", "Body"),
        new("Head", "Head", "Head"), new("Face_Normal", "Head", "Face_Normal_01"),
    ];

    /// <summary>Names under which the game asks for a face.</summary>
    static readonly (string Attachment, string Mood)[] Faces = [("Face_Normal_01", "Normal"), ("Face_Metmoi_02", "Tired"), ("Face_Cold", "Cold"), ("Face_Sleep", "Sleep"), ("Face_Glad", "Glad")];

    static List<RigBone> Bones(double size, double wide)
    {
        RigBone B(string name, string? parent, double x = 0, double y = 0, double turn = 0) => new(name, parent, (float)x, (float)y, (float)turn);
        float s = (float)size;
        return
        [
            B("Root", null) with { ScaleX = s, ScaleY = s }, B("Shadow", "Root"), B("Figure", "Root"), B("Hip", "Figure", 0, -22),
            B("LegFar", "Hip", 4.5 * wide), B("LegNear", "Hip", -4.5 * wide), B("Body", "Hip"), B("Pack", "Body", 6, -30),
            B("ArmNear", "Body", -17 * wide, -31, Pose.Rest.Near), B("Hand", "ArmNear", -1, 29), B("ArmFar", "Body", 16 * wide, -32, Pose.Rest.Far), B("HandFar", "ArmFar", 1, 29),
            B("Head", "Body", -2, -38),
        ];
    }

    /// <summary>A rig for one or more looks of the same build. A weapon stays in the hand whatever they do.</summary>
    public static RigData Rig(string name, Wardrobe sprites, Repertoire moves, IEnumerable<(string Skin, Person Look)> looks, string? weapon = null)
    {
        var all = looks.ToList();
        var held = moves.Things.Append(weapon).OfType<string>().ToHashSet();
        return new(name, Bones(all[0].Look.Size, all[0].Look.Wide), [.. Slots(weapon)], [.. all.Select(l => Dress(l.Skin, l.Look, sprites)), Equipment(sprites, held)], moves.Built);
    }

    /// <summary>The same figure, whose clothes may also be put on under another head: "3 clothes" are those of "3".</summary>
    public static RigData Mixed(RigData rig) => rig with
    {
        Skins = [.. rig.Skins, .. rig.Skins.Where(s => s.Name != "default").Select(s => new RigSkin($"{s.Name} clothes", [.. s.Attachments.Where(a => a.Slot is "Torso" or "ArmNear" or "ArmFar" or "LegNear" or "LegFar")]))],
    };

    /// <summary>What anybody may hold; the game wears this skin below all others.</summary>
    static RigSkin Equipment(Wardrobe sprites, HashSet<string> held) => new("default",
    [
        .. from tool in Tools.All where held.Contains(tool.Name) from slot in new[] { "Tool", "ToolFar" } select new RigAttachment(slot, tool.Name, sprites.Add(tool.Name, tool.Make()), Turn: (float)tool.Turn),
        .. from load in Tools.Loads where held.Contains(load.Name) from slot in new[] { "Pack", "Load", "Hold" } select new RigAttachment(slot, load.Name, sprites.Add(load.Name, load.Make()), (float)load.At.X, (float)load.At.Y),
    ]);

    /// <summary>Somebody standing still, as one picture: for proofs of a whole scene.</summary>
    public static Pic Still(Person k, Pose? pose = null, string? tool = null, string mood = "Normal")
    {
        var q = pose ?? Pose.Rest;
        var hand = new Pic();
        if (Tools.All.FirstOrDefault(t => t.Name == tool) is { } held) hand.Add(held.Make(), -1, 29, held.Turn + q.Hand);
        var upper = new Pic().Add(Limbs.Torso(k), 0, 0).Add(hand.Add(Limbs.Arm(k), 0, 0), -17, -31, q.Near).Add(Limbs.Arm(k), 16, -32, q.Far).Add(new Pic().Add(Limbs.Head(k), 0, 0).Add(Limbs.Face(k, mood), 0, 0), -2, -38, q.Head);
        return new Pic().Add(Limbs.Shadow(), 0, 0).Add(Limbs.Leg(k), 4.5, -22, q.LegFar).Add(Limbs.Leg(k), -4.5, -22, q.LegNear).Add(upper, 0, -22, q.Body);
    }

    static RigSkin Dress(string skin, Person k, Wardrobe sprites)
    {
        var worn = new List<RigAttachment>();
        void Put(string slot, string name, string part, Pic pic, double wide = 1) => worn.Add(new(slot, name, sprites.Add(part, pic), ScaleX: (float)wide));
        Put("Shadow", "Shadow", "Shadow", Limbs.Shadow(), wide: k.Wide);
        if (k.Pack != null) Put("Pack", "Pack", "Pack", Limbs.Pack(k));
        if (k.Back != null) Put("Hair", "Hair", "Hair", Limbs.BackHair(k));
        foreach (string leg in new[] { "LegFar", "LegNear" }) Put(leg, "Leg", "Leg", Limbs.Leg(k));
        Put("Torso", "Torso", "Torso", Limbs.Torso(k), wide: k.Wide);
        Put("ArmNear", "Arm", "Arm", Limbs.Arm(k));
        Put("ArmFar", "Arm", "Arm", k.OneArm ? Limbs.Stump(k) : Limbs.Arm(k));
        Put("Head", "Head", "Head", Limbs.Head(k));
        // behind a bucket there is no face to show
        if (k.Eyes != Art.Faces.None || k.Glasses != null)
            foreach (var (attachment, mood) in Faces) Put("Face_Normal", attachment, "Face", Limbs.Face(k, mood));
        return new(skin, worn);
    }
}
