/*
 * Books the scenes in which a hero is half seen before he is shown: under a lid, from below, by
 * sparks, sliding in or on tiptoe. Ask picks one by Way and hands over the sequence, the start and
 * the length. What stands inside a call or tween runs only when its time comes, while the rest
 * runs at once, as the sequence is built. The scenes share Actor, and what they move, turn, shrink
 * or mirror they bring back to the middle, upright, at scale one.
 */
namespace Brindlemoor.Game;

/// <summary>Those whom everybody meets early are asked about in ways of their own.</summary>
partial class RevealSet
{
    static readonly Emitter Steam = new()
    {
        Pictures = ["Effect/Snow", "Effect/Glow"], Burst = 26, Life = new(0.4f, 0.9f), Area = new(1100, 60), Direction = new(20, 160),
        Speed = new(300, 1100), Size = new(60, 190), Growth = 1.4f, Most = 90,
        Colors = new((0, Color.White), (0.5f, Color.White.WithAlpha(0.6f)), (1, Color.Clear)),
    };

    /// <summary>
    /// The pull of -2200 brings them down again after they fly up. StepAside throws a wider copy
    /// for those in Hot.
    /// </summary>
    static readonly Emitter Chips = new()
    {
        Pictures = ["Effect/Glow", "Effect/Ember", "Effect/Star"], Burst = 50, Life = new(0.4f, 0.9f), Area = new(60, 40),
        Direction = new(20, 160), Speed = new(400, 1500), Pull = new(0, -2200), Size = new(14, 50), Growth = 0.4f, Most = 90,
        Colors = new((0, Color.White), (0.3f, Color.Hex("#FFE373")), (0.7f, Color.Hex("#FF6A1F")), (1, Color.Clear)),
    };

    /// <summary>A lid that rattles more and more until nothing holds it.</summary>
    void Serve(Sequence show, float at, float seconds)
    {
        const float small = 0.5f;
        var (flies, wide) = (at + 0.62f * seconds, Figure.Skeleton.Height * Size * Told.Scale * 0.95f);
        var lid = PutJoint(Fore, "Place/Lid", Told.At.X, Told.At.Y - 20);
        // The lid is made as soon as the sequence is built, so it stays clear until the call at
        // the start colours it.
        lid.Color = Color.Clear;
        // Dividing by the picture's own width makes the lid as wide as reckoned above, whatever
        // its picture; with no sprite the divisor is 1.
        lid.Transform.LocalScale = new Vector3(wide / (lid.Sprite?.Size.X ?? 1));
        show.InsertCall(at, () => (lid.Color, Actor.Transform.LocalScale) = (Color.White, new(small * 0.8f, small, 1)));
        for (var i = 0; i < 3; i++)
        {
            // The rattles begin at 0.08, 0.26 and 0.44 of the time, lift the lid by 24, 48 and 72,
            // and tilt it by 2, -4 and 6 degrees.
            var (rattles, high) = (at + (0.08f + 0.18f * i) * seconds, 24 + 24 * i);
            show.Insert(rattles, lid.Rect.TweenAnchoredY(Told.At.Y - 20 + high, 0.06f))
                .Insert(rattles + 0.06f, lid.Rect.TweenAnchoredY(Told.At.Y - 20, 0.06f))
                .Insert(rattles, lid.Transform.TweenTurn((i % 2 == 0 ? 2 : -2) * (i + 1), 0.06f))
                .Insert(rattles + 0.06f, lid.Transform.TweenTurn(0, 0.06f))
                .InsertCall(rattles, () =>
                {
                    ThrowFore(Steam, Told.At);
                    Hear("Clong");
                });
        }
        show.Insert(flies, lid.Rect.TweenAnchoredY(Screen.Window.Height, 0.25f).SetEase(Ease.InQuad))
            .Insert(flies, lid.Transform.TweenTurn(-50, 0.25f))
            .InsertCall(flies, () =>
            {
                // The copy has the larger burst; Steam itself keeps 26 for the rattles.
                ThrowFore(Steam with { Burst = 60 }, Told.At);
                Hear("Chest_Open");
            })
            .Insert(flies, Actor.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack));
        Shake(show, flies, 40, 0.25f);
    }

    /// <summary>First there is something with antlers, then nothing, and then all of him.</summary>
    void Peep(Sequence show, float at, float seconds)
    {
        // With his feet at -0.66 of his height, the upper 0.34 of him stands above the ground
        // line; at -1.15 nothing does.
        var (hidden, seen) = (-Figure.Skeleton.Height * Size * 1.15f, -Figure.Skeleton.Height * Size * 0.66f);
        // He sinks from 0.54 to 0.64 and is turned upright meanwhile, so that he comes up straight
        // at 0.74 and stands at exactly the full time.
        show.InsertCall(at, () => Actor.Rect.AnchoredPosition = new(0, hidden))
            .Insert(at + 0.05f, Actor.Rect.TweenAnchoredY(seen, 0.22f * seconds).SetEase(Ease.OutBack))
            .Insert(at + 0.3f * seconds, Actor.Transform.TweenTurn(7, 0.1f)).Insert(at + 0.42f * seconds, Actor.Transform.TweenTurn(-7, 0.1f))
            .Insert(at + 0.54f * seconds, Actor.Rect.TweenAnchoredY(hidden, 0.1f * seconds).SetEase(Ease.InQuad))
            .Insert(at + 0.6f * seconds, Actor.Transform.TweenTurn(0, 0.05f))
            .InsertCall(at + 0.05f, () => Hear("Chirp")).InsertCall(at + 0.74f * seconds, () => Hear("Spin"))
            .Insert(at + 0.74f * seconds, Actor.Rect.TweenAnchoredY(0, 0.26f * seconds).SetEase(Ease.OutBack));
    }

    /// <summary>One sees what he does, and never for long.</summary>
    void Hammer(Sequence show, float at, float seconds)
    {
        const float swings = 0.31f, glows = 0.35f;
        // He strikes where there is room for it.
        show.InsertCall(at, () =>
            {
                (_place.Color, Rays.Color, _glow.Color) = (Unlit, Color.Clear, Color.Clear);
                Actor.Transform.LocalScale = new(-1, 1, 1);
            })
            .InsertCall(at + seconds, () => Actor.Transform.LocalScale = Vector3.One);
        // The first swing starts right at the beginning, and the last glow ends with the scene. At
        // 1.6 seconds the blows fall at 0.31 and 1.25; below 1.01 seconds the second would fall
        // into the first one's glow.
        foreach (var blow in new[] { at + swings, at + seconds - glows })
        {
            show.InsertCall(blow - swings, () => Act("Attack", Feat)).InsertCall(blow, () =>
                {
                    // He is mirrored here, so the hand's x is negated. It is read at the blow,
                    // when the arm is where the swing has brought it.
                    Throw(Chips, y: HandAt.Y, x: 60 - HandAt.X);
                    Hear("Clong");
                })
                .Insert(blow, Tweens.Value(1f, 0.1f, glows, left =>
                {
                    (Rays.Color, _glow.Color) = (Lamplight.WithAlpha(0.7f * left), Glowing.WithAlpha(left));
                    // The value falls to 0.1 and not to 0, so a faint light stays between the
                    // blows.
                    _place.Color = Color.Lerp(Unlit, Color.White, left);
                }));
            Shake(show, blow, 40, 0.2f);
        }
    }

    /// <summary>Past where he would stop, and back to it.</summary>
    void Skid(Sequence show, float at, float seconds)
    {
        const float lean = -15, ahead = 560;
        // After the slide he needs 0.3 seconds to come back from -90, so the remaining 0.28 of the
        // time covers that only from about 1.07 seconds on.
        var (from, slides) = (Side + 500, 0.72f * seconds);
        var pig = new FigureGraphic("Show/Duchess") { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        pig.Skeleton.Scale = new Vector2(3.6f);
        var place = Point("Pig").With(pig).At(Align.MiddleCenter, from - ahead, 0);
        show.InsertCall(at, () =>
            {
                // The pig is built beforehand but joins the picture only now, 560 ahead of him. It
                // keeps an even speed while he slows down, and runs on past the other edge.
                _around.Children.Add(place);
                (Actor.Rect.AnchoredPosition, Actor.Transform.LocalAngle) = (new(from, 0), lean);
                Act("Brace");
                Hear("Squeal");
            })
            .Insert(at, Tweens.Value(from, -90f, slides, x => Actor.Rect.AnchoredPosition = new(x, 0)).SetEase(Ease.OutQuad))
            .Insert(at, Tweens.Value(from - ahead, -from - ahead, slides * 1.3f, x => place.Rect.AnchoredPosition = new(x, 0))
                .SetEase(Ease.Linear))
            .InsertCall(at + slides * 0.6f, () => ThrowFar(Dust, 10)).InsertCall(at + slides, () =>
            {
                Act(Feat);
                Hear("Stomp");
            })
            .Insert(at + slides, Actor.Rect.TweenAnchoredX(0, 0.3f).SetEase(Ease.OutBack))
            .Insert(at + slides, Actor.Transform.TweenTurn(0, 0.3f).SetEase(Ease.OutBack));
        Shake(show, at + slides, 30, 0.2f);
    }

    /// <summary>On tiptoe, until something cracks below his foot.</summary>
    void Sneak(Sequence show, float at, float seconds)
    {
        // This is the window's left edge in his own measure, and 300 beyond it. For a width of
        // 2000, Told.At.X 200 and scale 0.8 it is -1800, and his stops are -936, -360 and 0.
        var (from, pace) = (-(Screen.Window.Width / 2 + Told.At.X) / Told.Scale - 300, 0.26f * seconds);
        float[] ways = [1, 0.52f, 0.2f, 0];
        show.InsertCall(at, () => (Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale) = (new(from, 0), new(-1, 1, 1)));
        for (var i = 1; i < ways.Length; i++)
        {
            // He waits before the last one.
            var (isLast, start, end) = (i == ways.Length - 1, from * ways[i - 1], from * ways[i]);
            // Steps begin at 0, 0.26 and, after the wait, 0.72 of the time; the last is over at
            // about 0.94.
            var begins = at + (i - 1) * pace + (isLast ? 0.2f * seconds : 0);
            show.Insert(begins, Tweens.Value(0f, 1f, pace * 0.85f, way =>
                {
                    // The sine is 0 at both ends and 1 halfway, so lift, tilt and stretch are gone
                    // whenever a step ends and the next joins without a jump.
                    var high = MathF.Sin(MathF.PI * way);
                    (Actor.Rect.AnchoredPosition, Actor.Transform.LocalAngle) = (new(float.Lerp(start, end, way), 70 * high), -5 * high);
                    Actor.Transform.LocalScale = new(0.05f * high - 1, 1 + 0.07f * high, 1);
                }).SetEase(Ease.InOutSine))
                .InsertCall(begins + pace * 0.85f, () => Hear(i == ways.Length - 2 ? "Chop" : "Footstep"));
        }
        // Until now his x scale was about -1; without this he would stay mirrored in what follows.
        show.InsertCall(at + seconds, () => Actor.Transform.LocalScale = Vector3.One);
    }

    static readonly Color Glowing = Color.Hex("#FF8A1E");
}
