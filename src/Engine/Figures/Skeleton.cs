using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>An animation that a figure plays, from the call that starts it until another takes its place.</summary>
public sealed class Playing
{
    internal Movement Movement;
    internal float Before = -1;
    /// <summary>It was given to nobody: once it has faded away it can serve again.</summary>
    internal bool IsOwn;
    /// <summary>Another one that waits to serve again.</summary>
    internal Playing? Spare;

    internal Playing(Movement movement, int track, bool isLoop) => (Movement, Track, IsLoop) = (movement, track, isLoop);

    internal Playing Again(Movement movement, bool isLoop)
    {
        (Movement, IsLoop, Time, Before, IsComplete) = (movement, isLoop, 0, -1, false);
        return this;
    }

    public string Name => Movement.Name;
    public int Track { get; }
    public bool IsLoop { get; private set; }
    /// <summary>Length of one pass in seconds.</summary>
    public float Seconds => Movement.Seconds;
    /// <summary>Where in its pass it stands.</summary>
    public float Time { get; internal set; }
    /// <summary>One that doesn't loop has reached its end. It stays, in its last pose, until it is replaced.</summary>
    public bool IsComplete { get; internal set; }
}

/// <summary>
/// One figure's bones and what they are doing. It advances and tells of its events whether it is seen or not; poses are
/// worked out only when somebody looks.
/// </summary>
public sealed class Skeleton
{
    /// <summary>How a bone departs from its rest.</summary>
    struct Offset
    {
        public float Turn;
        public Vector2 Move, Scale;
    }

    sealed class Track
    {
        public Playing? Now, Old;
        public float Mixed, MixSeconds;
        public readonly Queue<Playing> Next = new();
    }

    readonly List<Track> _tracks = [new Track()];
    readonly Offset[] _offsets;
    readonly Matrix3x2[] _bones;
    readonly int[] _chosen, _shown;
    readonly Color[] _colors, _tints;
    Outfit _outfit;
    Playing? _spare;
    bool _stale = true;
    Vector2 _scale = Vector2.One;

    public Skeleton(Rig rig)
    {
        Rig = rig;
        _offsets = new Offset[rig.Bones.Length];
        _bones = new Matrix3x2[rig.Bones.Length];
        _chosen = new int[rig.Slots.Length];
        _shown = new int[rig.Slots.Length];
        _colors = new Color[rig.Slots.Length];
        _tints = new Color[rig.Slots.Length];
        _outfit = rig.Standard;
        ResetSlots();
    }

    public Rig Rig { get; }
    public float TimeScale { get; set; } = 1;
    /// <summary>Seconds in which an animation passes into the next one.</summary>
    public float MixSeconds { get; set; } = 0.12f;

    /// <summary>Size and, by its signs, mirroring of the whole figure.</summary>
    public Vector2 Scale
    {
        get => _scale;
        set
        {
            _scale = value;
            _stale = true;
        }
    }

    public bool FlipX
    {
        get => Scale.X < 0;
        set => Scale = Scale with { X = value ? -MathF.Abs(Scale.X) : MathF.Abs(Scale.X) };
    }

    public bool FlipY
    {
        get => Scale.Y < 0;
        set => Scale = Scale with { Y = value ? -MathF.Abs(Scale.Y) : MathF.Abs(Scale.Y) };
    }

    public string SkinName => _outfit.Name;
    /// <summary>Name of what plays on the first track, or played last; empty before the first.</summary>
    public string CurrentAnimation => Current?.Name ?? "";
    public Playing? Current => _tracks[0].Now;

    /// <summary>An animation begins, inside the call that starts it.</summary>
    public event Action<Playing>? Started;
    /// <summary>An animation reached its end, a looping one at each turn. One that is replaced before never does.</summary>
    public event Action<Playing>? Completed;
    /// <summary>An animation passed one of its named moments.</summary>
    public event Action<Playing, string>? Signalled;

    /// <summary>
    /// Plays an animation on the first track. What plays there already isn't started anew, unless it is forced and doesn't
    /// loop. Clear: without passing over from the last pose.
    /// </summary>
    public void SetAnimation(string name, bool loop, bool force = false, bool clear = false)
    {
        if (name.Length == 0 || Rig.IsEmpty) return;
        if (CurrentAnimation == name && (loop || !force)) return;
        var playing = _spare?.Again(Rig.Find(name), loop) ?? new Playing(Rig.Find(name), 0, loop) { IsOwn = true };
        (_spare, playing.Spare) = (playing.Spare, null);
        TrackAt(0).Next.Clear();
        Start(playing, clear ? 0 : MixSeconds);
    }

    /// <summary>Plays an animation on a track. Higher tracks move only what they have keys for and win over lower ones.</summary>
    public Playing Play(int track, string name, bool loop, float mixSeconds)
    {
        var playing = new Playing(Rig.Find(name), track, loop);
        TrackAt(track).Next.Clear();
        Start(playing, mixSeconds);
        return playing;
    }

    /// <summary>Plays an animation when the one before it has ended its pass.</summary>
    public Playing Queue(int track, string name, bool loop)
    {
        if (TrackAt(track).Now is null or { IsComplete: true }) return Play(track, name, loop, MixSeconds);
        var playing = new Playing(Rig.Find(name), track, loop);
        _tracks[track].Next.Enqueue(playing);
        return playing;
    }

    /// <summary>Ends what plays on a track without a word; its bones return to rest.</summary>
    public void Clear(int track)
    {
        if (track >= _tracks.Count) return;
        _tracks[track].Now = _tracks[track].Old = null;
        _tracks[track].Next.Clear();
        _stale = true;
    }

    /// <summary>Ends everything that plays and returns to rest.</summary>
    public void Reset()
    {
        for (var i = 0; i < _tracks.Count; i++) Clear(i);
        ResetSlots();
    }

    /// <summary>Puts on a skin and lets all slots show again what they show at rest. An unknown one is logged and changes nothing.</summary>
    public void SetSkin(string name) => Wear(Rig.FindOutfit(name, [name]));

    /// <summary>Puts on several skins, later ones over earlier ones.</summary>
    public void SetSkins(params ReadOnlySpan<string> names) => Wear(Rig.FindOutfit(string.Join('+', names!), names));

    /// <summary>Shows an attachment in a slot, as long as no animation says otherwise; null: nothing.</summary>
    public void ShowAttachment(string slot, string? attachment)
    {
        var at = Rig.FindSlot(slot);
        if (at < 0) return;
        _chosen[at] = Array.IndexOf(Rig.Slots[at].Attachments, attachment);
        _stale = true;
    }

    /// <summary>What a slot shows at this moment.</summary>
    public string? Shown(string slot)
    {
        Pose();
        return Rig.FindSlot(slot) is >= 0 and var at && _shown[at] >= 0 ? Rig.Slots[at].Attachments[_shown[at]] : null;
    }

    /// <summary>Colours what a slot shows, until another skin is put on.</summary>
    public void Tint(string slot, Color color)
    {
        var at = Rig.FindSlot(slot);
        if (at < 0) return;
        _tints[at] = color;
        _stale = true;
    }

    /// <summary>The bone's number, to ask for its place each frame; -1 when there is no such bone.</summary>
    public int FindBone(string name) => Rig.FindBone(name);

    /// <summary>From a bone's space into that of the figure.</summary>
    public Matrix3x2 BoneMatrix(int bone)
    {
        Pose();
        return _bones[bone];
    }

    /// <summary>Lets time pass for all animations; their events are told now.</summary>
    public void Advance(float seconds)
    {
        if (Rig.IsEmpty) return;
        seconds *= TimeScale;
        for (var i = 0; i < _tracks.Count; i++)
        {
            var track = _tracks[i];
            if (track.Now is not { } playing) continue;
            if (seconds > 0 && !playing.IsComplete || track.Old is not null) _stale = true;
            if (track.Old is { } old) Mix(track, old, seconds);
            Move(track, playing, seconds);
        }
    }

    /// <summary>Draws the figure about its origin.</summary>
    public void Draw(Painter painter, Color color)
    {
        Pose();
        Draw(painter, _bones, _shown, color);
    }

    /// <summary>Draws no more of it than its silhouette needs.</summary>
    internal void DrawOutline(Painter painter, Color color)
    {
        Pose();
        foreach (var i in Rig.Outline)
            if (_shown[i] >= 0 && _outfit.Parts[i][_shown[i]] is { } part) part.Draw(painter, _bones[Rig.Slots[i].Bone], color * _colors[i]);
    }

    /// <summary>Draws only what hangs on one bone, which lies at the origin and isn't turned.</summary>
    public void DrawAlone(Painter painter, string bone, Color color)
    {
        Pose();
        var (slots, only) = (Rig.Slots, Rig.FindBone(bone));
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].Bone == only && _shown[i] >= 0 && _outfit.Parts[i][_shown[i]] is { } part) part.Draw(painter, Matrix3x2.Identity, color * _colors[i]);
    }

    /// <summary>Draws only what hangs on some bones, where it is in the figure.</summary>
    public void DrawPart(Painter painter, ReadOnlySpan<string> bones, Color color)
    {
        Pose();
        var slots = Rig.Slots;
        for (var i = 0; i < slots.Length; i++)
            if (_shown[i] >= 0 && bones.Contains(Rig.Bones[slots[i].Bone].Name) && _outfit.Parts[i][_shown[i]] is { } part) part.Draw(painter, _bones[slots[i].Bone], color * _colors[i]);
    }

    /// <summary>From its feet to the top of whatever it wears or holds, at rest and before it is scaled.</summary>
    public float Height => Rig.AtRest(_outfit).Top;
    /// <summary>How far it reaches to a side then, with all that it holds.</summary>
    public float Side => Rig.AtRest(_outfit) is var area ? MathF.Max(-area.X, area.Right) : 0;

    /// <summary>Where it is seen in a movement, with all that it holds now and before it is scaled.</summary>
    /// <param name="at">Seconds after it began.</param>
    public Rect AreaIn(string animation, float at = 0)
    {
        var other = new Skeleton(Rig) { _outfit = _outfit };
        _chosen.CopyTo(other._chosen, 0);
        other.Play(0, animation, true, 0);
        other.Advance(at);
        return other.Area;
    }

    /// <summary>Where it is seen now, with all that it holds.</summary>
    public Rect Area
    {
        get
        {
            Pose();
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            for (var i = 0; i < Rig.Slots.Length; i++)
            {
                if (_shown[i] < 0 || _outfit.Parts[i][_shown[i]] is not { } part) continue;
                var area = part.Bounds(_bones[Rig.Slots[i].Bone]);
                (min, max) = (Vector2.Min(min, area.Min), Vector2.Max(max, area.Max));
            }
            return min.X > max.X ? default : Rect.Between(min, max);
        }
    }

    /// <summary>How high it reaches in the first second of a movement.</summary>
    public float TopIn(string animation)
    {
        const float step = 0.2f;
        var top = Height;
        for (var at = 0f; at < 1; at += step) top = MathF.Max(top, AreaIn(animation, at).Top);
        return top;
    }

    /// <summary>All that the figure can touch, whatever it does and wherever it looks.</summary>
    public Rect Reach
    {
        get
        {
            var area = Rig.ReachOf(_outfit);
            var (x, y) = (MathF.Max(-area.X, area.Right) * MathF.Abs(Scale.X), MathF.Max(-area.Y, area.Top) * MathF.Abs(Scale.Y));
            return new Rect(-x, -y, 2 * x, 2 * y);
        }
    }

    internal void Draw(Painter painter, Matrix3x2[] bones, int[] shown, Color color)
    {
        var slots = Rig.Slots;
        for (var i = 0; i < slots.Length; i++)
            if (shown[i] >= 0 && _outfit.Parts[i][shown[i]] is { } part) part.Draw(painter, bones[slots[i].Bone], color * _colors[i]);
    }

    /// <summary>Keeps a copy of how the figure stands now.</summary>
    internal void CopyPose(Matrix3x2[] bones, int[] shown)
    {
        Pose();
        _bones.CopyTo(bones, 0);
        _shown.CopyTo(shown, 0);
    }

    Track TrackAt(int track)
    {
        while (_tracks.Count <= track) _tracks.Add(new Track());
        return _tracks[track];
    }

    void Start(Playing playing, float mixSeconds)
    {
        var track = _tracks[playing.Track];
        // Whoever changes his mind at once leaves one that hasn't faded yet.
        Keep(track.Old);
        track.Old = mixSeconds > 0 ? track.Now : null;
        (track.Now, track.Mixed, track.MixSeconds) = (playing, 0, mixSeconds);
        _stale = true;
        Started?.Invoke(playing);
    }

    void Keep(Playing? ended)
    {
        if (ended is { IsOwn: true }) (ended.Spare, _spare) = (_spare, ended);
    }

    void Mix(Track track, Playing old, float seconds)
    {
        track.Mixed += seconds;
        if (track.Mixed >= track.MixSeconds)
        {
            track.Old = null;
            Keep(old);
        }
        // It moves on while it fades, and tells nothing any more.
        else old.Time = old.IsLoop && old.Seconds > 0 ? (old.Time + seconds) % old.Seconds : Math.Min(old.Time + seconds, old.Seconds);
    }

    void Move(Track track, Playing playing, float seconds)
    {
        while (!playing.IsComplete)
        {
            var end = Math.Min(playing.Time + seconds, playing.Seconds);
            seconds -= end - playing.Time;
            playing.Time = end;
            if (!Tell(track, playing)) return;
            // A hair of tolerance, as time is a sum of frames. A looping pose that hardly lasts has no turns to tell of.
            if (end < playing.Seconds - 1e-5f || playing.IsLoop && playing.Seconds < 0.001f) return;
            if (playing.IsLoop) (playing.Time, playing.Before) = (0, -1);
            else playing.IsComplete = true;
            Completed?.Invoke(playing);
            if (!ReferenceEquals(track.Now, playing)) return;
            if (track.Next.TryDequeue(out var next))
            {
                Start(next, MixSeconds);
                return;
            }
        }
    }

    /// <summary>Tells of all moments that have been passed since the last time. False when a listener replaced the animation.</summary>
    bool Tell(Track track, Playing playing)
    {
        var before = playing.Before;
        playing.Before = playing.Time;
        foreach (var moment in playing.Movement.Events)
        {
            if (moment.Time <= before || moment.Time > playing.Time) continue;
            Signalled?.Invoke(playing, moment.Name);
            if (!ReferenceEquals(track.Now, playing)) return false;
        }
        return true;
    }

    void Wear(Outfit? outfit)
    {
        if (outfit is null) return;
        _outfit = outfit;
        ResetSlots();
    }

    void ResetSlots()
    {
        for (var i = 0; i < _chosen.Length; i++) _chosen[i] = Rig.Slots[i].Rest;
        Array.Fill(_tints, Color.White);
        _stale = true;
    }

    void Pose()
    {
        if (!_stale) return;
        _stale = false;
        Array.Clear(_offsets);
        _chosen.CopyTo(_shown, 0);
        _tints.CopyTo(_colors, 0);
        foreach (var track in _tracks)
        {
            if (track.Now is not { } now) continue;
            var share = track.Old is null ? 1 : track.Mixed / track.MixSeconds;
            if (track.Old is { } old) Apply(old, 1 - share);
            Apply(now, share);
            foreach (var line in now.Movement.Shown) _shown[line.Target] = (int)Movement.Sample(line.Keys, now.Time).X;
            foreach (var line in now.Movement.Colors)
            {
                var color = Movement.Sample(line.Keys, now.Time);
                _colors[line.Target] = new Color(color.X, color.Y, color.Z, color.W);
            }
        }
        PlaceBones();
    }

    /// <summary>Adds an animation's share. Only on the first track shares add up; above, they push aside what lies below.</summary>
    void Apply(Playing playing, float share)
    {
        var kept = playing.Track == 0 ? 1 : 1 - share;
        foreach (var line in playing.Movement.Turns)
        {
            ref var turn = ref _offsets[line.Target].Turn;
            turn = turn * kept + Movement.Sample(line.Keys, playing.Time).X * share;
        }
        foreach (var line in playing.Movement.Moves)
        {
            ref var move = ref _offsets[line.Target].Move;
            move = move * kept + Movement.Sample(line.Keys, playing.Time).AsVector2() * share;
        }
        foreach (var line in playing.Movement.Scales)
        {
            ref var scale = ref _offsets[line.Target].Scale;
            scale = scale * kept + (Movement.Sample(line.Keys, playing.Time).AsVector2() - Vector2.One) * share;
        }
    }

    void PlaceBones()
    {
        var whole = Matrix3x2.CreateScale(Scale);
        var bones = Rig.Bones;
        for (var i = 0; i < bones.Length; i++)
        {
            ref readonly var bone = ref bones[i];
            ref readonly var offset = ref _offsets[i];
            var (sin, cos) = MathF.SinCos((bone.Turn + offset.Turn) * (MathF.PI / 180));
            var scale = bone.Scale * (Vector2.One + offset.Scale);
            var place = bone.Position + offset.Move;
            var own = new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, place.X, place.Y);
            _bones[i] = own * (bone.Parent < 0 ? whole : _bones[bone.Parent]);
        }
    }
}
