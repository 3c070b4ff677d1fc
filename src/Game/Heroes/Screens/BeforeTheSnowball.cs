/*
 * Plays a snowball's way down as one timeline of tweens and calls on a shared sequence. Begin
 * keeps the set, opens the place, puts the ball there and inserts the roll, the stop and the
 * wobble; then it hands the sequence to Split for the bursting and to Fall for the goat that drops
 * on the actor. They share _set and _ball, so Begin fills both before it calls the others.
 */
namespace Brindlemoor.Game;

/// <summary>On a fine day a small snowball comes down a long slope. It takes along whoever stands there, until somebody doesn't step aside.</summary>
sealed class BeforeTheSnowball : RevealPlay
{
    /// <summary>
    /// With these numbers the ball stops at 2.25, splits at 3.27 and bursts at 3.69, and the goat
    /// lands at 4.87. Each later time is built on an earlier one, so change the parts and not the
    /// sums.
    /// </summary>
    const float Starts = 0.45f, Rolls = 1.8f, Stops = Starts + Rolls, Blow = 0.62f, Waits = 0.4f, Splits = Stops + Waits + Blow, Bursts = Splits + 0.42f, Falls = Splits + 1.6f;
    /// <summary>
    /// Size times Grown is 3, the scale at which the ball arrives. The cracks and both halves use
    /// the same product, or they would not fit it.
    /// </summary>
    const float Size = 10 / 3f, Full = 0.8f, Turn = 900;
    /// <summary>Where he stands and where it ends, and how high its middle is then.</summary>
    const float BallX = 0, BallY = 365, Grown = 0.9f, Pushed = 110;
    static readonly Color Shadow = Color.Hex("#8AA2DC"), Sun = Color.Hex("#FFF0A8");

    /// <summary>Where those come down who were in it.</summary>
    static readonly Vector2[] Grounds = [new(-385, 90), new(-30, 110), new(-230, 40), new(-110, -40), new(-620, 60), new(640, 60)];

    /// <summary>Its way down, from side to side.</summary>
    static readonly Vector2[] Way = [new(0, 505), new(-90, 400), new(110, 300), new(-150, 290), new(BallX, BallY - Pushed)];

    static readonly Emitter Burst = new()
    {
        Pictures = ["Place/Clump"], Burst = 90, Life = new(0.8f, 1.7f), Area = new(700, 700), Direction = new(0, 360), Speed = new(400, 1900), Pull = new(0, -1700),
        Size = new(40, 180), Spin = new(-300, 300), Most = 100,
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)),
    };

    /// <summary>Who is at home where it is steep.</summary>
    internal const int Climber = 24;

    RevealSet _set = null!;
    Image _ball = null!;
    FigureGraphic _goat = null!;

    internal override string Land => "Place/Slope";
    internal override (string First, string Then) Tale => ("Arrival/Slope", "Arrival/SlopeThen");
    internal override (string Name, float Blow)? Deed => ("Skill", Blow);
    internal override float? Turned => Stops;
    internal override Vector2? Victim => new(BallX, 250);
    internal override bool Unveils => true;
    /// <summary>
    /// Counted from Splits, not from the start: 1.6 seconds until the goat lands, and 0.2 more.
    /// </summary>
    internal override float Lasts(Battle.SkillShape? trick) => Falls - Splits + 0.2f;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        set.Open(Land);
        _ball = set.PutJoint(set.Behind, "Place/Snowball", Way[0].X, Way[0].Y, 0.1f);
        set.Gather(4, 300, isHere: true);
        set.Crowd("Cheer");
        show.Insert(Starts, Tweens.Value(0f, 1f, Rolls, Roll).SetEase(Ease.InQuad)).InsertCall(Starts + 1.2f, () => set.Crowd("Dread")).InsertCall(Starts + Rolls * 0.88f, set.Flee);
        for (var beat = 0; beat < 5; beat++)
        {
            var at = Starts + Rolls * (0.5f + 0.1f * beat);
            show.InsertCall(at, static () => Sound.Play("Stomp"));
            set.Shake(show, at, 6 + 8 * beat, 0.2f);
        }
        // He stands behind it, where nobody sees him.
        set.Actor.Transform.LocalScale = new Vector3(Full);
        // Starts from BallY less Pushed, which is the last point of Way, so the ball goes on
        // without a jump. OutBack carries it a little past BallY before it settles there.
        show.InsertCall(Stops, () =>
            {
                set.ThrowFar(RevealSet.Puff, 60);
                Sound.Play("Hit_Heavy");
            })
            .Insert(Stops, Tweens.Value(-Pushed, 0f, Waits, y => _ball.Rect.AnchoredPosition = new(BallX, BallY + y)).SetEase(Ease.OutBack));
        // A sine over four pi makes two full swings and ends at zero, so each wobble leaves the
        // ball upright.
        foreach (var at in new[] { Stops + Waits + 0.05f, Stops + Waits + 0.35f })
            show.Insert(at, Tweens.Value(0f, 1f, 0.24f, way => _ball.Transform.LocalAngle = 5 * MathF.Sin(way * 4 * MathF.PI)).SetEase(Ease.Linear)).InsertCall(at, static () => Sound.Play("Ice"));
        set.Shake(show, Stops, 50, 0.35f);
        Split(show);
        Fall(show);
        // This is 2.65, which is Splits less Blow, so a blow begun at the returned time lands just
        // when the ball splits.
        return Stops + Waits;
    }

    void Roll(float way)
    {
        var at = way * (Way.Length - 1);
        // Five points make four legs. At way 1 the product is 4, and without the limit of 3 the
        // next point would lie past the end of Way.
        var leg = Math.Min((int)at, Way.Length - 2);
        _ball.Rect.AnchoredPosition = Vector2.Lerp(Way[leg], Way[leg + 1], at - leg);
        _ball.Transform.LocalScale = new Vector3(Size * float.Lerp(0.07f, Grown, way * way));
        // Runs from -900 to 0 degrees, so the ball arrives upright and the cracks fit its picture.
        _ball.Transform.LocalAngle = Turn * (way - 1);
        // Its shadow comes before it.
        _set.Land.Color = Color.Lerp(Color.White, Shadow, way * way * way);
    }

    void Split(Sequence show)
    {
        const float flies = 0.5f;
        var cracks = _set.PutJoint(_set.Behind, "Place/Snowball_Cracks", BallX, BallY, Size * Grown);
        cracks.Object.Active = false;
        show.InsertCall(Splits + 0.2f, () =>
            {
                cracks.Object.Active = true;
                Sound.Play("Ice");
            })
            .InsertCall(Bursts, () =>
            {
                _ball.Object.Active = cracks.Object.Active = false;
                _set.ThrowFar(Burst, BallY, BallX);
                (_set.Land.Color, _set.Rays.Color) = (Color.White, Sun.WithAlpha(0.6f));
                Sound.Play("Hero_Epic");
                Sound.Play("Stone");
                foreach (var side in new[] { -1, 1 })
                {
                    var half = _set.PutJoint(_set.Behind, "Place/Snowball_Half", BallX, BallY, Size * Grown);
                    // Turning both signs at once is half a turn, so one picture serves for both
                    // sides.
                    half.Transform.LocalScale = new Vector3(-side, -side, 1) * Size * Grown;
                    Tweens.Sequence(half).Insert(0, half.Rect.TweenAnchored(new(BallX + side * 900, BallY - 500), flies).SetEase(Ease.InQuad))
                        .Insert(0, half.Transform.TweenTurnBy(-side * 90, flies)).InsertCall(flies, () => half.Object.Active = false).SetRealTime();
                }
                _set.Tumble(new(BallX, BallY), Grounds);
            });
        _set.Shake(show, Splits, 30, 0.3f);
        _set.Shake(show, Bursts, 60, 0.5f);
        _set.Blaze(show, Bursts, Color.White, 0.7f, 0.3f);
        _set.Light(show, Bursts, Color.White, 1, 0.3f);
    }

    /// <summary>One of them had gone higher than the others.</summary>
    void Fall(Sequence show)
    {
        const float falls = 0.28f, large = 2.4f;
        // The actor is scaled by Full, so a height measured from his chin has to be scaled with
        // him. The drop begins 0.28 seconds before Falls and therefore ends on it.
        var high = (_set.Chin + 300) * Full;
        _goat = new FigureGraphic("Show/Goat") { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        _goat.Skeleton.Scale = new Vector2(large);
        var place = RevealSet.Point("Goat").With(_goat).At(Align.MiddleCenter, 0, 1900);
        _set.Front.Children.Add(place);
        show.Insert(Falls - falls, place.Rect.TweenAnchoredY(high, falls).SetEase(Ease.InQuad)).InsertCall(Falls, () =>
        {
            _goat.Animation = "Idle";
            _set.Feel("Ouch", lasts: true);
            Sound.Play("Clong");
        }).InsertCall(Falls + 0.7f, () => _set.Feel("Glad", lasts: true));
        _set.Shake(show, Falls, 12, 0.15f);
    }
}
