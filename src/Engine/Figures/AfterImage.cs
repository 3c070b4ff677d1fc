/*
 * Draws a fading trail behind a figure from a ring of its past poses. A late frame stores the
 * skeleton's bones, shown slots and world matrix in the next entry, and drawing replays the
 * entries through the same skeleton. They fit only the skeleton they came from, so a new one
 * empties the ring.
 */
using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Leaves fading copies of a figure behind it while it is enabled. It stands on the figure's object.</summary>
public sealed class AfterImage : WorldGraphic
{
    const int Most = 8;
    static readonly Matrix3x2 FromUnit = Matrix3x2.CreateScale(Sprite.PixelsPerUnit);

    struct Copy
    {
        /// <summary>
        /// Null marks an empty entry; once made, the array is written over in later rounds.
        /// </summary>
        public Matrix3x2[] Bones;
        public int[] Shown;
        public Matrix3x2 Place;
        public double Time;
    }

    readonly Copy[] _copies = new Copy[Most];
    Figure _figure = null!;
    Skeleton? _skeleton;
    int _next;

    public AfterImage() => (Color, Order) = (new Color(0.7f, 0.85f, 1, 0.5f), -1);

    /// <summary>How long a copy can be seen.</summary>
    public float Seconds { get; set; } = 0.4f;

    protected internal override void OnCreated() => _figure = Get<Figure>()!;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Forget();
    }

    protected internal override void OnLateFrame()
    {
        if (_skeleton != _figure.Skeleton) Forget();
        var newest = _copies[(_next + Most - 1) % Most];
        // With 0.4 seconds and 8 entries, copies are at least 0.05 seconds apart, so an entry has
        // faded out before it is overwritten.
        if (newest.Bones is not null && Time.Now - newest.Time < Seconds / Most) return;
        ref var copy = ref _copies[_next];
        _next = (_next + 1) % Most;
        copy.Bones ??= new Matrix3x2[_skeleton!.Rig.Bones.Length];
        copy.Shown ??= new int[_skeleton!.Rig.Slots.Length];
        _skeleton!.CopyPose(copy.Bones, copy.Shown);
        (copy.Place, copy.Time) = (Transform.Matrix, Time.Now);
    }

    protected override Rect Reach
    {
        get
        {
            var reach = _figure.Skeleton.Reach;
            var (min, max) = (reach.Min, reach.Max);
            // Copies left behind count too, or the trail would be skipped as soon as the figure
            // itself is out of the picture.
            foreach (var copy in _copies)
            {
                if (copy.Bones is null) continue;
                var area = reach.Through(FromHere(copy));
                (min, max) = (Vector2.Min(min, area.Min), Vector2.Max(max, area.Max));
            }
            return Rect.Between(min, max);
        }
    }

    protected override void Draw(Painter painter)
    {
        var here = painter.Transform;
        for (var i = 0; i < Most; i++)
        {
            // The oldest lies at the bottom.
            ref readonly var copy = ref _copies[(_next + i) % Most];
            // A copy 0.1 seconds old, of 0.4, is drawn at 0.75.
            var left = 1 - (float)(Time.Now - copy.Time) / Seconds;
            if (copy.Bones is null || left <= 0) continue;
            // The object's present place cancels out, so the copy stays put while the object moves
            // on.
            painter.Transform = FromHere(copy) * here;
            _skeleton!.Draw(painter, copy.Bones, copy.Shown, Color.White.WithAlpha(left));
        }
        painter.Transform = here;
    }

    /// <summary>Leads from the space that is drawn in now to the place where the copy was taken.</summary>
    Matrix3x2 FromHere(in Copy copy) =>
        Matrix3x2.Invert(Transform.Matrix, out var back) ? Unit * copy.Place * back * FromUnit : Matrix3x2.Identity;

    void Forget()
    {
        _skeleton = _figure.Skeleton;
        Array.Clear(_copies);
    }
}
