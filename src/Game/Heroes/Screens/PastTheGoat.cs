namespace Brindlemoor.Game;

/// <summary>Those whom one meets often come on a fine morning.</summary>
abstract class FineMorning : RevealPlay
{
    static readonly Color Sun = Color.Hex("#FFF0A8"), Sky = Color.Hex("#2F6FC8");

    internal override string Land => "Place/Morning";
    internal override float Named(Battle.SkillShape? trick) => 0.2f;

    protected void OpenMorning(RevealSet set)
    {
        set.Open(Land, 140);
        (set.Gloom.Color, set.Rays.Color) = (Sky.WithAlpha(0.01f), Sun.WithAlpha(0.35f));
    }
}

/// <summary>On a fine morning somebody proudly shows what he has brought. There is a goat in this village.</summary>
sealed class PastTheGoat : FineMorning
{
    const float Leaps = 0.55f, Bites = Leaps + 0.4f, Bite = 0.36f, Swallows = Bites + 3 * Bite, Lands = Swallows + 0.18f, Burps = Lands + 0.55f, Leaves = Burps + 0.75f;
    /// <summary>How large what he has brought is, and how far it sinks into his hair.</summary>
    const float Load = 3.8f, Deep = 60;
    /// <summary>How large the goat is, before and after, and how much room it needs above its feet.</summary>
    const float Goat = 2.9f, Round = 2.8f, GoatHigh = 400;

    static readonly Emitter Crumbs = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 12, Life = new(0.4f, 0.8f), Area = new(260, 60), Direction = new(20, 160), Speed = new(380, 1000), Pull = new(0, -2100), Size = new(20, 62), Spin = new(-300, 300), Most = 30,
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)),
    };

    FigureGraphic _goat = null!;
    /// <summary>How large he is, so that one sees all that stands on his head.</summary>
    float _full;
    RevealSet _set = null!;

    internal override (string First, string Then) Tale => ("Arrival/Morning", "Arrival/MorningThen");
    internal override float? Turned => Leaps;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        OpenMorning(set);
        set.IsArmed = false;
        set.Gather(2, 330, isHere: true);
        set.Crowd("Cheer");
        set.Act("Lift");
        set.Feel("Glad", lasts: true);
        var load = set.Put(set.Beside, $"Load/{set.Hero}");
        var (head, high) = (set.Figure.Skeleton.Height * RevealSet.Size - Deep, (load.Sprite?.Size.Y ?? 0) * Load);
        _full = MathF.Min(0.82f, (set.Top - GoatHigh) / (head + high));
        (set.Actor.Transform.LocalScale, load.Transform.LocalScale) = (new Vector3(_full), new Vector3(Load * _full));
        (load.FillFrom, load.Rect.AnchoredPosition) = (Edge.Bottom, new(0, (head - 260) * _full));
        show.Insert(0, load.Rect.TweenAnchoredY(head * _full, 0.3f).SetEase(Ease.OutBack)).InsertCall(0, static () => Sound.Play("Hero_New"));
        Eat(show, load, head * _full, high * _full);
        show.InsertCall(Leaves, () =>
        {
            set.IsArmed = true;
            set.Feel("Glad", lasts: true);
        });
        return Leaves;
    }

    /// <summary>It lands on what he holds, eats its way down, and ends on his head.</summary>
    void Eat(Sequence show, Image load, float head, float high)
    {
        _goat = Bring(_set.Front, "Show/Goat", Goat);
        var place = _goat.Object;
        place.Rect.AnchoredPosition = new(_set.Side + 300, 200);
        show.Insert(Leaps, place.Rect.TweenAnchoredX(20, Bites - Leaps)).Insert(Leaps, place.Rect.TweenAnchoredY(head + high, 0.26f).SetEase(Ease.OutQuad))
            .InsertCall(Bites, () =>
            {
                _goat.Animation = "Idle";
                _set.Feel("Gasp", lasts: true);
                Sound.Play("Clong");
            });
        Sink(show, Bites, 0.96f);
        for (var left = 2; left >= 0; left--)
        {
            var (at, rest) = (Bites + Bite * (3 - left) - 0.12f, left / 3f);
            show.InsertCall(at, () =>
                {
                    load.FillAmount = rest;
                    _set.Throw(Crumbs, y: head + high * rest);
                    Sound.Play("Eat");
                })
                .Insert(at, place.Rect.TweenAnchoredY(head + high * rest, 0.12f).SetEase(Ease.InQuad));
        }
        show.InsertCall(Lands, () =>
            {
                _goat.Load("Show/FullGoat");
                (_goat.Skeleton.Scale, _goat.Animation) = (new Vector2(Round), "Idle");
                _set.ThrowFar(RevealSet.Puff, 40);
                Sound.Play("Stomp");
            })
            .InsertCall(Burps, () =>
            {
                _set.Throw(RevealSet.Puff, y: head + 200, x: -170);
                Sound.Play("Squeal");
            });
        Sink(show, Burps, 0.88f);
        Sink(show, Lands, 0.74f);
        _set.Shake(show, Lands, 50, 0.35f);
    }

    /// <summary>He gives way below a weight, and so does what stands on him.</summary>
    void Sink(Sequence show, float at, float way) => show.Insert(at, _set.Actor.Transform.TweenScale(new Vector3(_full * (2 - way), _full * way, 1), 0.08f)).Insert(at + 0.08f, _set.Actor.Transform.TweenScale(_full, 0.35f).SetEase(Ease.OutBack));

    static FigureGraphic Bring(SceneObject layer, string rig, float size)
    {
        var goat = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        goat.Skeleton.Scale = new Vector2(size);
        layer.Children.Add(RevealSet.Point("Goat").With(goat));
        return goat;
    }
}
