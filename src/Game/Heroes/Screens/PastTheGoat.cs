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
    /// <summary>How large what he has brought is, how high above his chin, and how large he is below all that.</summary>
    const float Load = 3.8f, Above = 525, Full = 0.82f;
    /// <summary>How large the goat is, before and after.</summary>
    const float Goat = 3.2f, Round = 3;

    static readonly Emitter Crumbs = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 12, Life = new(0.4f, 0.8f), Area = new(260, 60), Direction = new(20, 160), Speed = new(380, 1000), Pull = new(0, -2100), Size = new(20, 62), Spin = new(-300, 300), Most = 30,
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)),
    };

    FigureGraphic _goat = null!;
    RevealSet _set = null!;

    internal override (string First, string Then) Tale => ("Arrival/Morning", "Arrival/MorningThen");
    internal override float? Turned => Lands;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        OpenMorning(set);
        set.IsArmed = false;
        set.Gather(2, 330, isHere: true);
        set.Crowd("Cheer");
        show.InsertCall(Bites, () => set.Crowd("Dread")).InsertCall(Burps, () => set.Crowd("Cheer"));
        set.Actor.Transform.LocalScale = new Vector3(Full);
        set.Act("Lift");
        set.Feel("Glad", lasts: true);
        var high = (set.Chin + Above) * Full;
        var load = set.Put(set.Beside, $"Load/{set.Hero}", 0, high - 260, Load * Full);
        load.Rect.Pivot = new(0.5f);
        show.Insert(0, load.Rect.TweenAnchoredY(high, 0.3f).SetEase(Ease.OutBack)).InsertCall(0, static () => Sound.Play("Hero_New"));
        Eat(show, load, high);
        show.InsertCall(Leaves, () =>
        {
            set.IsArmed = true;
            set.Feel("Glad", lasts: true);
        });
        return Leaves;
    }

    /// <summary>It lands on what he holds, eats its way down, and ends on his head.</summary>
    void Eat(Sequence show, Image load, float high)
    {
        _goat = Bring(_set.Front, "Show/Goat", Goat);
        var place = _goat.Object;
        var half = (load.Sprite?.Size.Y ?? 0) / 2 * Load * Full;
        var head = (_set.Chin + 300) * Full;
        place.Rect.AnchoredPosition = new(_set.Side + 300, 200);
        show.Insert(Leaps, place.Rect.TweenAnchoredX(20, Bites - Leaps)).Insert(Leaps, place.Rect.TweenAnchoredY(high + half + 260, 0.26f).SetEase(Ease.OutQuad)).Insert(Leaps + 0.26f, place.Rect.TweenAnchoredY(high + half, Bites - Leaps - 0.26f).SetEase(Ease.InQuad))
            .InsertCall(Bites, () =>
            {
                _goat.Animation = "Idle";
                _set.Feel("Gasp", lasts: true);
                Sound.Play("Clong");
            });
        Sink(show, Bites, 0.92f);
        for (var left = 2; left >= 0; left--)
        {
            var (at, rest) = (Bites + Bite * (3 - left) - 0.12f, left / 3f);
            show.InsertCall(at, () =>
                {
                    load.Transform.LocalScale = new Vector3(Load * Full * rest);
                    load.Rect.AnchoredPosition = new(0, high - half * (1 - rest));
                    _set.Throw(Crumbs, y: high);
                    Sound.Play("Eat");
                })
                .Insert(at, place.Rect.TweenAnchoredY(left == 0 ? head : high - half + 2 * half * rest, 0.12f).SetEase(Ease.InQuad));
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
    void Sink(Sequence show, float at, float way) => show.Insert(at, _set.Actor.Transform.TweenScale(new Vector3(Full * (2 - way), Full * way, 1), 0.08f)).Insert(at + 0.08f, _set.Actor.Transform.TweenScale(Full, 0.35f).SetEase(Ease.OutBack));

    static FigureGraphic Bring(SceneObject layer, string rig, float size)
    {
        var goat = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        goat.Skeleton.Scale = new Vector2(size);
        layer.Children.Add(RevealSet.Point("Goat").With(goat));
        return goat;
    }
}
