using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Something with a skeleton, in the world or in the interface.</summary>
public interface IFigure
{
    /// <summary>Never none: without a rig it is an empty one that does nothing.</summary>
    Skeleton Skeleton { get; }

    /// <summary>From the space of the skeleton into the world; in the interface, into its canvas.</summary>
    Matrix3x2 ToWorld { get; }

    /// <summary>Replaces the skeleton by a new one, which nobody listens to yet.</summary>
    void Load(string path);
}

/// <summary>A figure in the world, its origin at the object's place.</summary>
public sealed class Figure : WorldGraphic, IFigure
{
    static readonly Vector2[] Sides = [.. Enumerable.Range(0, 8).Select(static side => new Vector2(MathF.Cos(side * MathF.Tau / 8), MathF.Sin(side * MathF.Tau / 8)))];

    static readonly RunStatic<List<Figure>> Seen = new(() => []);

    /// <summary>All that stand in the world now.</summary>
    internal static List<Figure> All => Seen.Value;

    public Figure() { }
    public Figure(string path) => Load(path);

    /// <summary>The slot of what lies on the ground.</summary>
    int _shadow = -1;

    public Skeleton Skeleton { get; private set; } = new(Rig.Empty);
    public Matrix3x2 ToWorld => Unit * Transform.Matrix;

    public string Skin { get => Skeleton.SkinName; set => Skeleton.SetSkin(value); }
    /// <summary>What it does all the time until it is told otherwise.</summary>
    public string Animation { get => Skeleton.CurrentAnimation; set => Skeleton.SetAnimation(value, true); }
    /// <summary>Moves on while the game stands still.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>Moves on in fixed steps, for whom the moments of its movements decide something.</summary>
    public bool IsFixed { get; set; }
    /// <summary>Isn't drawn; its movements go on.</summary>
    public bool IsHidden { get; set; }
    /// <summary>So high up that its shadow lies below it, as it is drawn, and not at its foot.</summary>
    public bool Floats { get; init; }
    /// <summary>Somebody, who stays bright by night; a thing that moves is lit as all others.</summary>
    public override bool HasFace { get; set; } = true;
    /// <summary>A line of this colour around the whole figure, so many units of sprites wide: it stands off from all others.</summary>
    public (Color Color, float Width) Rim { get; set; }

    public void Load(string path)
    {
        Skeleton = new Skeleton(Rigs.Find(path));
        _shadow = Skeleton.Rig.FindSlot("Shadow");
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Seen.Value.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Seen.Value.Remove(this);
    }

    protected override Rect Reach => Skeleton.Reach;

    /// <summary>A shadow begins so far inside the soles, in world units: who lifts his feet would float. One that falls towards the viewer begins at the hem: thin legs throw none that is seen.</summary>
    const float Rooted = 0.12f, AtHem = 0.56f;

    /// <summary>Lays the whole figure on the ground in one colour, its head where it is told, for each unit of its height.</summary>
    internal void Cast(Painter painter, Matrix3x2 world, Vector2 across, Vector2 up, Color shade)
    {
        if (IsHidden || Floats || _shadow < 0 || Color.A <= 0) return;
        var foot = Transform.Position.XY();
        painter.Transform = ToWorld * Matrix3x2.CreateTranslation(-foot - new Vector2(0, up.Y < 0
            ? float.Lerp(Rooted, AtHem, -up.Y / up.Length()) : Rooted)) * new Matrix3x2(across.X, across.Y, up.X, up.Y, foot.X, foot.Y) * world;
        if (!painter.Sees(Reach)) return;
        painter.Effect = Effect.None with { Flash = shade.WithAlpha(1), FlashAmount = 1 };
        Skeleton.DrawOutline(painter, Color.White.WithAlpha(shade.A * Color.A));
        painter.Effect = Effect.None;
    }

    protected override void Draw(Painter painter)
    {
        if (IsHidden) return;
        DrawRim(painter, Skeleton, Rim);
        Skeleton.Draw(painter, Color.White);
    }

    /// <summary>The figure in one colour, moved a little to all sides.</summary>
    internal static void DrawRim(Painter painter, Skeleton skeleton, (Color Color, float Width) rim)
    {
        if (rim.Width <= 0) return;
        var (at, effect) = (painter.Transform, painter.Effect);
        painter.Effect = Effect.None with { Flash = rim.Color.WithAlpha(1), FlashAmount = 1 };
        foreach (var side in Sides)
        {
            painter.Transform = Matrix3x2.CreateTranslation(side * rim.Width) * at;
            skeleton.DrawOutline(painter, Color.White.WithAlpha(rim.Color.A));
        }
        (painter.Transform, painter.Effect) = (at, effect);
    }

    protected internal override void OnFrame()
    {
        if (!IsFixed) Skeleton.Advance(IsRealTime ? Time.SmoothDelta : Time.Delta);
    }

    protected internal override void OnFixedStep()
    {
        if (IsFixed) Skeleton.Advance(Time.FixedDelta);
    }
}

/// <summary>A figure in the interface, its origin at the pivot of the rectangle.</summary>
public sealed class FigureGraphic : Graphic, IFigure
{
    Rect _reach;

    public FigureGraphic() { }
    public FigureGraphic(string path) => Load(path);

    public Skeleton Skeleton { get; private set; } = new(Rig.Empty);
    public Matrix3x2 ToWorld => Transform.Matrix;

    public string Skin { get => Skeleton.SkinName; set => Skeleton.SetSkin(value); }
    /// <summary>What it does all the time until it is told otherwise.</summary>
    public string Animation { get => Skeleton.CurrentAnimation; set => Skeleton.SetAnimation(value, true); }
    /// <summary>Moves on while the game stands still.</summary>
    public bool IsRealTime { get; set; }
    /// <summary>A line of this colour around the whole figure, so many units of the interface wide.</summary>
    public (Color Color, float Width) Rim { get; set; }

    public void Load(string path) => Skeleton = new Skeleton(Rigs.Find(path));

    protected override Rect Reach => Skeleton.Reach;

    protected internal override void Draw(Painter painter)
    {
        Figure.DrawRim(painter, Skeleton, Rim);
        Skeleton.Draw(painter, Color);
    }

    protected internal override void OnFrame()
    {
        Skeleton.Advance(IsRealTime ? Time.SmoothDelta : Time.Delta);
        if (_reach == Skeleton.Reach) return;
        _reach = Skeleton.Reach;
        ReachChanged();
    }
}

/// <summary>Keeps its object at a bone of a figure: a bubble above a head, a flame on a torch.</summary>
public sealed class BoneFollower : Component
{
    Skeleton? _known;
    int _bone;

    /// <summary>Whose bone; by default that of the nearest figure at or above the object.</summary>
    public IFigure? Figure { get; set; }
    public string Bone { get; set; } = "";
    /// <summary>Turns with the bone, too.</summary>
    public bool FollowsTurn { get; set; }

    protected internal override void OnEnabled() => Figure ??= GetInParent<IFigure>(true);
    protected internal override void OnStarted() => OnLateFrame();

    protected internal override void OnLateFrame()
    {
        if (!Figure.Exists()) return;
        var skeleton = Figure.Skeleton;
        if (_known != skeleton) (_known, _bone) = (skeleton, skeleton.FindBone(Bone));
        if (_bone < 0) return;
        var place = skeleton.BoneMatrix(_bone) * Figure.ToWorld;
        Transform.Position = place.Translation.At(Transform.Position.Z);
        if (FollowsTurn) Transform.Angle = MathF.Atan2(place.M12, place.M11) * (180 / MathF.PI);
    }
}
