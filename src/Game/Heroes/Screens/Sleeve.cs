namespace Brindlemoor.Game;

/// <summary>All that one sees of somebody until the light comes: his arm, which reaches in from the right edge with what he works with, or his legs below what he carries.</summary>
sealed class Sleeve(RevealSet set) : Graphic
{
    const float Large = 2.1f, Narrow = 1.05f, High = 400, Outside = 30, Level = 6;
    /// <summary>How far he draws back, how far he goes down, and how long either takes.</summary>
    const float Back = -62, Down = 20, Winds = 0.2f, Falls = 0.09f, Rests = 0.35f;
    const string Arm = "ArmNear";
    static readonly string[] Reaching = [Arm, "ElbowNear", "Hand"], Walking = ["Shadow", "LegFar", "FootFar", "LegNear", "FootNear"];

    float _home, _turn;

    /// <summary>Something of him is seen.</summary>
    public bool IsOut { get; set; }
    /// <summary>His legs are.</summary>
    public bool IsAfoot { get; private set; }

    /// <summary>As far as he is away from there, so far is his arm outside.</summary>
    public void Show(float home, bool isAfoot) => (_home, IsAfoot, IsOut, _turn) = (home, isAfoot, true, 0);

    float Size => set.IsWide ? Large : Narrow;
    Vector2 Shoulder => new(set.Side + Outside + MathF.Max(0, set.Actor.Rect.AnchoredPosition.X - _home), High * (set.IsWide ? 1 : 0.8f));

    Vector2 Place(string bone) => set.Figure.Skeleton.BoneMatrix(set.Figure.Skeleton.FindBone(bone)).Translation;

    static Matrix3x2 Turned(float degrees) => Matrix3x2.CreateRotation(degrees * MathF.PI / 180);

    public Vector2 Hand => Shoulder + Vector2.Transform(new(-(Place("Hand") - Place(Arm)).Length() * Size, 0), Turned(_turn + Level));

    /// <summary>How far what he holds reaches in.</summary>
    public float End => Hand.X - MathF.Max(0, Place("Hand").X - set.Figure.Skeleton.Area.X) * Size;

    /// <summary>One blow, which lands at this moment.</summary>
    public void Strike(Sequence show, float at) => show
        .Insert(at - Falls - Winds, Tweens.Value(0f, Back, Winds, Turn).SetEase(Ease.OutQuad)).Insert(at - Falls, Tweens.Value(Back, Down, Falls, Turn).SetEase(Ease.InQuad))
        .Insert(at + 0.06f, Tweens.Value(Down, 0f, Rests, Turn).SetEase(Ease.OutBack));

    void Turn(float degrees) => _turn = degrees;

    protected override Rect Reach => new(-4000, -4000, 8000, 8000);

    protected override void Draw(Painter painter)
    {
        if (!IsOut || !set.IsSecret) return;
        var (at, actor) = (painter.Transform, set.Actor);
        if (IsAfoot) painter.Transform = Matrix3x2.CreateScale(actor.Transform.LocalScale.XY()) * Matrix3x2.CreateTranslation(actor.Rect.AnchoredPosition) * at;
        else
        {
            // However he holds it, it comes from the edge.
            var reaches = Place("Hand") - Place(Arm);
            painter.Transform = Matrix3x2.CreateTranslation(-Place(Arm)) * Matrix3x2.CreateRotation(MathF.PI - MathF.Atan2(reaches.Y, reaches.X)) * Turned(_turn + Level)
                * Matrix3x2.CreateScale(Size) * Matrix3x2.CreateTranslation(Shoulder) * at;
        }
        set.Figure.Skeleton.DrawPart(painter, IsAfoot ? Walking : Reaching, Color.White);
        painter.Transform = at;
    }
}
