namespace Brindlemoor.Game;

/// <summary>Those whom one meets often come on a fine morning.</summary>
abstract class FineMorning : RevealPlay
{
    static readonly Color Sun = Color.Hex("#FFF0A8"), Sky = Color.Hex("#2F6FC8");

    internal override string Style => "Common";
    internal override string Land => "Place/Morning";
    internal override Color Light => Color.Hex("#BFE4FF");
    internal override Color Rim => Sun;
    internal override Color Shade => Color.Hex("#123A86");
    internal override float Named(Battle.SkillShape? trick) => 0.2f;

    protected void OpenMorning(RevealSet set)
    {
        set.Open(Land);
        (set.Gloom.Color, set.Rays.Color) = (Sky.WithAlpha(0.01f), Sun.WithAlpha(0.35f));
    }
}

/// <summary>On a fine morning somebody proudly shows what he has brought. There is a goat in this village.</summary>
sealed class PastTheGoat : FineMorning
{
    const float Leaps = 0.6f, Bites = Leaps + 0.3f, Swallows = Bites + 0.72f, Lands = Swallows + 0.22f, Burps = Lands + 0.35f, Leaves = Lands + 0.75f, Sits = 1.3f;
    /// <summary>How large what he has brought is, and how high above his chin.</summary>
    const float Load = 3.8f, Above = 525;
    /// <summary>How large the goat is, before and after; on a sign it must leave room for what he says above it.</summary>
    const float Goat = 3.4f, Rests = -195, Aside = 160, Full = 2.9f, Sign = 2.1f, Beside = 1.4f, End = 335, Edge = 365, Top = 62, Tilt = -5;
    /// <summary>Where its mouth is, for its size.</summary>
    static readonly Vector2 Mouth = new(-58, 62);

    static readonly Emitter Crumbs = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 26, Life = new(0.4f, 0.8f), Area = new(260, 60), Direction = new(20, 160), Speed = new(380, 1000), Pull = new(0, -2100), Size = new(20, 62), Spin = new(-300, 300), Most = 30,
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)),
    };

    FigureGraphic _goat = null!;
    RevealSet _set = null!;

    internal override (string First, string Then) Tale => ("Arrival/Morning", "Arrival/MorningThen");
    internal override float? Turned => Swallows;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        OpenMorning(set);
        set.IsArmed = false;
        set.Gather(2, 360, isHere: true);
        set.Crowd("Cheer");
        show.InsertCall(Bites, () => set.Crowd("Dread")).InsertCall(Burps, () => set.Crowd("Cheer"));
        set.Act("Lift");
        set.Feel("Glad", lasts: true);
        var high = set.Chin + Above;
        var load = set.Put(set.Beside, $"Load/{set.Hero}", 0, high - 260, Load);
        load.Rect.Pivot = new(0.5f);
        show.Insert(0, load.Rect.TweenAnchoredY(high, 0.3f).SetEase(Ease.OutBack)).InsertCall(0, static () => Sound.Play("Hero_New"));
        Leap(show, load, high);
        show.InsertCall(Leaves, () =>
        {
            set.IsArmed = true;
            set.Feel("Glad", lasts: true);
        });
        return Leaves;
    }

    /// <summary>Up to what he holds, and down with it.</summary>
    void Leap(Sequence show, Image load, float high)
    {
        _goat = Bring(_set.Front, "Show/Goat", Goat);
        var place = _goat.Object;
        var (from, top, down) = (new Vector2(_set.Side + 300, 0), new Vector2(60, high) - Mouth * Goat, new Vector2(Rests, 0));
        place.Rect.AnchoredPosition = from;
        show.Insert(Leaps, place.Rect.TweenAnchoredX(top.X, Bites - Leaps)).Insert(Leaps, place.Rect.TweenAnchoredY(top.Y, Bites - Leaps).SetEase(Ease.OutQuad))
            .InsertCall(Swallows, () =>
            {
                _goat.Load("Show/FullGoat");
                (_goat.Skeleton.Scale, _goat.Animation) = (new Vector2(Full), "Idle");
                _set.Feel("Gasp", lasts: true);
            })
            .Insert(Swallows, place.Rect.TweenAnchoredX(down.X, Lands - Swallows)).Insert(Swallows, place.Rect.TweenAnchoredY(down.Y, Lands - Swallows).SetEase(Ease.InQuad))
            .InsertCall(Lands, () =>
            {
                _set.Throw(Crumbs, x: Rests);
                Sound.Play("Stomp");
            })
            // whoever stands near it is thrown up, and aside
            .Insert(Lands, _set.Actor.Rect.TweenAnchoredX(Aside, 0.26f))
            .Insert(Lands, _set.Actor.Rect.TweenAnchoredY(110, 0.13f).SetEase(Ease.OutQuad)).Insert(Lands + 0.13f, _set.Actor.Rect.TweenAnchoredY(0, 0.13f).SetEase(Ease.InQuad))
            .InsertCall(Burps, () =>
            {
                _set.Throw(RevealSet.Puff, y: Mouth.Y * Full, x: Rests + Mouth.X * Full);
                Sound.Play("Squeal");
            });
        // bite after bite, and the rest with the last
        for (var left = 2; left >= 0; left--)
        {
            var rest = new Vector3(Load * left / 3);
            var at = Bites + 0.24f * (2 - left);
            // It has to leap for each of them.
            show.Insert(at, place.Rect.TweenAnchoredY(top.Y + 60, 0.11f).SetEase(Ease.OutQuad)).Insert(at + 0.11f, place.Rect.TweenAnchoredY(top.Y, 0.12f).SetEase(Ease.InQuad)).InsertCall(at, () =>
            {
                load.Transform.LocalScale = rest;
                _set.Throw(Crumbs, y: high);
                Sound.Play("Eat");
            });
        }
        _set.Shake(show, Lands, 50, 0.35f);
    }

    static FigureGraphic Bring(SceneObject layer, string rig, float size)
    {
        var goat = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        goat.Skeleton.Scale = new Vector2(size);
        layer.Children.Add(RevealSet.Point(Guest).With(goat));
        return goat;
    }

    internal override void Calm()
    {
        _goat.Animation = "Run";
        _goat.Object.Rect.TweenAnchoredX(-_set.Side - 500, 0.6f).SetEase(Ease.InQuad).SetRealTime();
        _set.StepForth(0.5f);
    }

    /// <summary>A sign is a good place to digest, if it holds.</summary>
    internal override void Finish(SceneObject sign, Sequence show, float named)
    {
        const float falls = 0.25f;
        var at = named + Sits;
        var goat = Bring(sign, "Show/FullGoat", _set.IsWide ? Beside : Sign);
        goat.Rect.AnchoredPosition = new(_set.IsWide ? Edge : End, 1900);
        show.Insert(at - falls, goat.Rect.TweenAnchoredY(Top, falls).SetEase(Ease.InQuad)).InsertCall(at, () =>
            {
                goat.Animation = "Idle";
                Sound.Play("Clong");
            })
            .Insert(at, sign.Transform.TweenTurnBy(Tilt, 0.5f).SetEase(Ease.OutBack));
    }
}
