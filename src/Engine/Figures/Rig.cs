using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A bone in its rest pose, relative to its parent, in units, y up. Parents stand before their children.</summary>
readonly record struct Bone(string Name, int Parent, Vector2 Position, float Turn, Vector2 Scale);

/// <summary>A place that shows one of its attachments, which are known by number.</summary>
sealed record Slot(string Name, int Bone, int Rest, string[] Attachments);

/// <summary>One key: its time, its value and how it runs into the next.</summary>
readonly record struct KeyFrame(float Time, Vector4 Value, RigCurve Curve);

/// <summary>A sprite on a bone: its lower left corner and the two edges that start there.</summary>
sealed class Part(Func<Sprite?> find, Matrix3x2 place)
{
    Sprite? _sprite;
    bool _known;
    Vector2 _corner, _right, _up;

    /// <summary>The picture, looked up when it is first drawn; none when it is missing.</summary>
    public Sprite? Sprite
    {
        get
        {
            if (_known) return _sprite;
            _known = true;
            _sprite = find();
            var area = _sprite?.Rect ?? default;
            _corner = Vector2.Transform(area.Min, place);
            _right = Vector2.TransformNormal(new Vector2(area.Width, 0), place);
            _up = Vector2.TransformNormal(new Vector2(0, area.Height), place);
            return _sprite;
        }
    }

    /// <summary>Draws the picture where the bone is.</summary>
    public void Draw(Painter painter, in Matrix3x2 bone, Color color)
    {
        if (Sprite is not { } seen) return;
        var corner = Vector2.Transform(_corner, bone);
        var right = Vector2.TransformNormal(_right, bone);
        var up = Vector2.TransformNormal(_up, bone);
        painter.Quad(seen.Texture, corner, corner + right, corner + right + up, corner + up, seen.Uv, color);
    }

    public Rect Bounds(in Matrix3x2 bone)
    {
        if (Sprite is null) return default;
        var corner = Vector2.Transform(_corner, bone);
        var right = Vector2.TransformNormal(_right, bone);
        var up = Vector2.TransformNormal(_up, bone);
        var far = Vector2.Min(right, Vector2.Zero) + Vector2.Min(up, Vector2.Zero);
        return new Rect(corner.X + far.X, corner.Y + far.Y, MathF.Abs(right.X) + MathF.Abs(up.X), MathF.Abs(right.Y) + MathF.Abs(up.Y));
    }
}

/// <summary>One movement of a rig, ready to be sampled. It is shared by all figures.</summary>
sealed class Movement
{
    /// <summary>Keys of one bone or slot.</summary>
    public readonly record struct Line(int Target, KeyFrame[] Keys);

    public required string Name { get; init; }
    public required float Seconds { get; init; }
    public Line[] Turns { get; init; } = [];
    public Line[] Moves { get; init; } = [];
    public Line[] Scales { get; init; } = [];
    public Line[] Colors { get; init; } = [];
    /// <summary>What slots show; the value is the attachment's number, -1 for nothing.</summary>
    public Line[] Shown { get; init; } = [];
    public RigEvent[] Events { get; init; } = [];

    public static Vector4 Sample(KeyFrame[] keys, float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        ref readonly var from = ref keys[next - 1];
        if (next == keys.Length || from.Curve == RigCurve.Step) return from.Value;
        ref readonly var to = ref keys[next];
        var share = (time - from.Time) / (to.Time - from.Time);
        if (from.Curve == RigCurve.Smooth) share = share * share * (3 - 2 * share);
        return Vector4.Lerp(from.Value, to.Value, share);
    }
}

/// <summary>What every slot shows under each of its attachments' numbers, in one choice of skins.</summary>
sealed record Outfit(string Name, Part?[][] Parts)
{
    /// <summary>Where it can be seen, whatever the figure does; worked out when first asked for.</summary>
    public Rect? Reach;
    public Rect? Rest;
}

/// <summary>A kind of figure: its bones, slots, skins and movements, shared by all who are of it.</summary>
public sealed class Rig
{
    /// <summary>A skin of this name is worn below all others.</summary>
    const string Common = "default";
    /// <summary>How long a movement lasts that the rig doesn't have, so that nobody waits for its end in vain.</summary>
    const float StandInSeconds = 1;

    /// <summary>Stands in for a missing one: nothing to see, nothing to do.</summary>
    [OutlivesRuns("It has nothing that could change.")]
    public static readonly Rig Empty = new(new RigData("", [], [], [], []), _ => null);

    readonly RigData _data;
    readonly Func<string, Sprite?> _findSprite;
    readonly Dictionary<string, Movement> _movements = [];
    readonly Dictionary<string, Outfit> _outfits = [];
    readonly List<string> _missing = [];

    public Rig(RigData data, Func<string, Sprite?> findSprite)
    {
        (_data, _findSprite) = (data, findSprite);
        Name = data.Name;
        Bones = [.. data.Bones.Select(b => new Bone(b.Name, data.Bones.FindIndex(p => p.Name == b.Parent), new Vector2(b.X, -b.Y), -b.Turn, new Vector2(b.ScaleX, b.ScaleY)))];
        Slots = [.. data.Slots.Select(MakeSlot)];
        foreach (var animation in data.Animations) _movements[animation.Name] = Make(animation);
        Standard = Dress(data.Skins is [var first, ..] ? first.Name : "", [.. data.Skins.Take(1)]);
    }

    public string Name { get; }
    public bool IsEmpty => Bones.Length == 0;
    public IEnumerable<string> Animations => _movements.Keys;
    public IEnumerable<string> Skins => _data.Skins.Select(s => s.Name);

    internal Bone[] Bones { get; }
    internal Slot[] Slots { get; }
    /// <summary>What a new figure wears: the first skin.</summary>
    internal Outfit Standard { get; }

    public bool HasSkin(string name) => _data.Skins.Exists(s => s.Name == name);
    public bool HasAnimation(string name) => _movements.ContainsKey(name);
    /// <summary>Whether an animation tells of such a moment.</summary>
    public bool HasMoment(string animation, string moment) => _movements.TryGetValue(animation, out var found) && Array.Exists(found.Events, e => e.Name == moment);

    /// <summary>Some ask in each frame, so it takes no memory.</summary>
    internal int FindBone(string name)
    {
        for (var i = 0; i < Bones.Length; i++)
            if (Bones[i].Name == name) return i;
        return -1;
    }

    /// <summary>What always lies within the outline of the whole figure, and the shadow at its feet: its silhouette is the same without them.</summary>
    static readonly string[] Inner = ["Shadow", "ForeNear", "ForeFar", "ArmNear", "ArmFar", "Fingers", "Face", "Face_Normal"];

    /// <summary>The slots that make its silhouette.</summary>
    internal int[] Outline => _outline ??= [.. Enumerable.Range(0, Slots.Length).Where(i => !Inner.Contains(Slots[i].Name))];
    int[]? _outline;

    internal int FindSlot(string name) => Array.FindIndex(Slots, s => s.Name == name);

    internal Movement Find(string animation)
    {
        if (_movements.TryGetValue(animation, out var movement)) return movement;
        Miss($"movement \"{animation}\"");
        return _movements[animation] = new Movement { Name = animation, Seconds = StandInSeconds };
    }

    /// <summary>The skins put on one over the other. Unknown ones are logged and left out; none when there is no other.</summary>
    internal Outfit? FindOutfit(string name, ReadOnlySpan<string> skins)
    {
        if (_outfits.TryGetValue(name, out var known)) return known;
        var found = new List<RigSkin>();
        foreach (var skin in skins)
        {
            if (_data.Skins.Find(s => s.Name == skin) is { } worn) found.Add(worn);
            else Miss($"skin \"{skin}\"");
        }
        return found.Count == 0 ? null : _outfits[name] = Dress(name, found);
    }

    /// <summary>Where an outfit can be seen, whatever it does.</summary>
    internal Rect ReachOf(Outfit outfit)
    {
        if (outfit.Reach is { } known) return known;
        var area = AtRest(outfit);
        var room = new Vector2(MathF.Max(area.Width, area.Height) * 0.6f);
        outfit.Reach = Rect.Between(area.Min - room, area.Max + room);
        return outfit.Reach.Value;
    }

    /// <summary>Where it is seen while it stands still.</summary>
    internal Rect AtRest(Outfit outfit)
    {
        if (outfit.Rest is { } known) return known;
        var rest = new Skeleton(this);
        Vector2 min = default, max = default;
        for (var i = 0; i < Slots.Length; i++)
        {
            if (Slots[i].Rest < 0 || outfit.Parts[i][Slots[i].Rest] is not { } part) continue;
            var area = part.Bounds(rest.BoneMatrix(Slots[i].Bone));
            (min, max) = (Vector2.Min(min, area.Min), Vector2.Max(max, area.Max));
        }
        outfit.Rest = Rect.Between(min, max);
        return outfit.Rest.Value;
    }

    void Miss(string what)
    {
        if (IsEmpty || _missing.Contains(what)) return;
        _missing.Add(what);
        Log.Error($"[Rig] \"{Name}\" has no {what}.");
    }

    Slot MakeSlot(RigSlot slot)
    {
        string[] names = [.. _data.Skins.SelectMany(s => s.Attachments).Where(a => a.Slot == slot.Name).Select(a => a.Name).Distinct()];
        return new Slot(slot.Name, _data.Bones.FindIndex(b => b.Name == slot.Bone), Array.IndexOf(names, slot.Attachment), names);
    }

    Outfit Dress(string name, List<RigSkin> skins)
    {
        if (_data.Skins.Find(s => s.Name == Common) is { } common && !skins.Contains(common)) skins.Insert(0, common);
        var parts = Slots.Select(s => new Part?[s.Attachments.Length]).ToArray();
        foreach (var a in skins.SelectMany(s => s.Attachments))
        {
            var slot = FindSlot(a.Slot);
            if (slot < 0) continue;
            var place = Matrix3x2.CreateScale(a.ScaleX, a.ScaleY) * Matrix3x2.CreateRotation(-a.Turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(a.X, -a.Y);
            parts[slot][Array.IndexOf(Slots[slot].Attachments, a.Name)] = new Part(() => _findSprite(a.Sprite), place);
        }
        return new Outfit(name, parts);
    }

    Movement Make(RigAnimation animation) => new()
    {
        Name = animation.Name,
        Seconds = animation.Seconds,
        Turns = Lines(animation.Bones, b => b.Turn, b => FindBone(b.Bone), k => new KeyFrame(k.Time, new Vector4(-k.Value), k.Curve)),
        Moves = Lines(animation.Bones, b => b.Move, b => FindBone(b.Bone), k => new KeyFrame(k.Time, new Vector4(k.X, -k.Y, 0, 0), k.Curve)),
        Scales = Lines(animation.Bones, b => b.Scale, b => FindBone(b.Bone), k => new KeyFrame(k.Time, new Vector4(k.X, k.Y, 0, 0), k.Curve)),
        Colors = Lines(animation.Slots, s => s.Colors, s => FindSlot(s.Slot), k => new KeyFrame(k.Time, AsVector(Color.Hex(k.Color)), k.Curve)),
        Shown = Lines(animation.Slots, s => s.Attachments, s => FindSlot(s.Slot), (s, k) => new KeyFrame(k.Time, new Vector4(Array.IndexOf(Slots[s].Attachments, k.Name)), RigCurve.Step)),
        Events = [.. animation.Events.OrderBy(e => e.Time)],
    };

    static Movement.Line[] Lines<TOwner, TKey>(List<TOwner> owners, Func<TOwner, List<TKey>> keys, Func<TOwner, int> find, Func<TKey, KeyFrame> make) =>
        Lines(owners, keys, find, (_, key) => make(key));

    static Movement.Line[] Lines<TOwner, TKey>(List<TOwner> owners, Func<TOwner, List<TKey>> keys, Func<TOwner, int> find, Func<int, TKey, KeyFrame> make) =>
    [
        .. from owner in owners
           let target = find(owner)
           where target >= 0 && keys(owner).Count > 0
           select new Movement.Line(target, [.. keys(owner).Select(k => make(target, k)).OrderBy(k => k.Time)]),
    ];

    static Vector4 AsVector(Color c) => new(c.R, c.G, c.B, c.A);
}
