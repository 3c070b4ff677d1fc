namespace Brindlemoor.Engine;

/// <summary>
/// A figure as the studio describes it: bones, slots in painting order, skins that combine, and movements.
/// Pixels and degrees, y down, turns clockwise; loading turns them into units, y up.
/// </summary>
public sealed record RigData(string Name, List<RigBone> Bones, List<RigSlot> Slots, List<RigSkin> Skins, List<RigAnimation> Animations)
{
    /// <summary>Other paths under which the game asks for the same figure.</summary>
    public List<string> Also { get; init; } = [];
    /// <summary>In a file: the figure whose movements this one shares, as they needn't stand there twice.</summary>
    public string? MovesLike { get; init; }
}

/// <summary>A bone in its rest pose, relative to its parent. Parents stand before their children.</summary>
public sealed record RigBone(string Name, string? Parent, float X, float Y, float Turn = 0, float ScaleX = 1, float ScaleY = 1);

/// <summary>A place on a bone that shows one attachment at a time, or none.</summary>
public sealed record RigSlot(string Name, string Bone, string? Attachment = null);

/// <summary>What the slots wear. Skins combine: a later one wins where two dress the same attachment of a slot.</summary>
public sealed record RigSkin(string Name, List<RigAttachment> Attachments);

/// <summary>A sprite that a slot can show under a name, placed relative to the slot's bone.</summary>
public sealed record RigAttachment(string Slot, string Name, string Sprite, float X = 0, float Y = 0, float Turn = 0, float ScaleX = 1, float ScaleY = 1);

/// <summary>One movement: keys for bones and slots, and named events that the game waits for.</summary>
public sealed record RigAnimation(string Name, float Seconds, List<RigBoneKeys> Bones)
{
    public List<RigSlotKeys> Slots { get; init; } = [];
    public List<RigEvent> Events { get; init; } = [];
}

/// <summary>Keys of one bone, added to its rest pose (scale multiplies). Values between keys follow the earlier key's curve.</summary>
public sealed record RigBoneKeys(string Bone)
{
    public List<RigKey> Turn { get; init; } = [];
    public List<RigKey2> Move { get; init; } = [];
    public List<RigKey2> Scale { get; init; } = [];
}

/// <summary>How one key runs into the next.</summary>
public enum RigCurve { Linear, Smooth, Step }

public readonly record struct RigKey(float Time, float Value, RigCurve Curve = RigCurve.Smooth);
public readonly record struct RigKey2(float Time, float X, float Y, RigCurve Curve = RigCurve.Smooth);

/// <summary>What one slot shows and how it is tinted over time ("#RRGGBBAA").</summary>
public sealed record RigSlotKeys(string Slot)
{
    public List<RigAttachmentKey> Attachments { get; init; } = [];
    public List<RigColorKey> Colors { get; init; } = [];
}

public readonly record struct RigAttachmentKey(float Time, string? Name);
public readonly record struct RigColorKey(float Time, string Color, RigCurve Curve = RigCurve.Linear);

/// <summary>A named moment of a movement ("attack").</summary>
public readonly record struct RigEvent(float Time, string Name);
