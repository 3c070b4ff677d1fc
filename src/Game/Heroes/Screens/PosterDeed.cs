using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// What a newcomer is known for, done once as soon as one knows his name: to somebody of the Cold Court who has come for it, or for a
/// friend who needs it. What is told about him stands afterwards where it landed.
/// </summary>
sealed class PosterDeed
{
    /// <summary>Somebody comes in, he turns round, his blow falls, and it lands.</summary>
    const float Enters = 0.35f, Turns = 0.25f, Blow = 0.62f, Flies = 0.24f, Lands = Turns + Blow + Flies, Suffers = 0.42f, Leaves = 0.45f;
    /// <summary>How long he holds the end of his blow.</summary>
    const float Holds = 0.3f, Swings = 0.31f;

    /// <summary>Who comes for him, now this one and now that: the seldomer one meets his kind, the more of them.</summary>
    static readonly (string Rig, float Tall, string Threat, string Pain)[] Court = [("Show/4003", 820, "Point", "Dread"), ("Rival/25", 960, "Attack", "Hit"), ("Rival/48", 760, "Attack", "Hit")];
    const float Between = 400;

    const int FireArrow = 1;

    /// <summary>The seldomest blows throw somebody against the glass through which one looks at all this.</summary>
    const float Hits = 0.2f, Sticks = 0.4f, Slides = 0.5f, Near = 2;
    /// <summary>Up to here there is room for a face.</summary>
    const float BelowName = 150;

    static readonly Emitter Hearts = new()
    {
        Pictures = ["Place/Heart"], Burst = 14, Life = new(0.7f, 1.3f), Area = new(500, 300), Direction = new(60, 120), Speed = new(200, 700), Size = new(50, 130), Sway = 30, Most = 20,
        Colors = new((0, Color.White), (0.7f, Color.White), (1, Color.Clear)),
    };

    readonly RevealSet _set;
    readonly Sequence _show;
    readonly SkillShape _trick;
    readonly bool _helps;
    readonly float _x;
    /// <summary>How many he does it to.</summary>
    readonly int _count;

    /// <param name="helps">He does it for friends.</param>
    /// <param name="x">Where it lands.</param>
    public PosterDeed(RevealSet set, Sequence show, SkillShape trick, bool helps, float x)
    {
        (_set, _show, _trick, _helps, _x) = (set, show, trick, helps, x);
        var meant = trick.Count > 0 ? trick.Count : trick.Range > 0 || trick.Radius > Wide || trick.Aim == SkillAim.All ? Most : 1;
        _count = Math.Clamp(meant, set.Grade.Rank, Most);
    }

    /// <summary>So many stand for any group, and whatever reaches so far hits one.</summary>
    const int Most = 3;
    const float Wide = 1.4f, Crowded = 0.86f;

    /// <summary>Answers how many seconds later there is room for words.</summary>
    public float Begin(float at)
    {
        var others = new List<(FigureGraphic One, float X)>();
        for (var i = 0; i < _count; i++) others.Add(Enter(i, at));
        var (blow, lands) = (at + Turns + Blow, at + Lands);
        _show.InsertCall(at + Turns, () =>
            {
                _set.IsTurned = true;
                // Whoever strikes with what he has in his hand would leap out of the picture.
                if (_trick.Plain != SkillArchetype.Blow) _set.Act("Skill", RevealSet.Feat);
                if (_trick.Sound.Length > 0) _set.Hear(_trick.Sound[0]);
            })
            .InsertCall(blow - Swings, () =>
            {
                if (_trick.Plain == SkillArchetype.Blow) _set.Act("Attack", RevealSet.Feat);
            })
            .InsertCall(blow + Holds, () =>
            {
                _set.IsTurned = false;
                _set.Act(RevealSet.Feat);
            });
        if (_trick.Plain != SkillArchetype.Blow) _set.StayBelow(_show, at + Turns, Blow + Holds);
        // Each of several missiles finds somebody of its own.
        if (_trick is { Archetype: SkillArchetype.Volley, Count: > 1 })
            foreach (var (i, (_, x)) in others.Index()) Land(blow + 0.08f * i, lands + 0.08f * i, x, _set.Grade.Blow / 2, i == 0);
        else Land(blow, lands, _x, _set.Grade.Blow, true);
        foreach (var (i, (one, x)) in others.Index())
        {
            if (_helps) Thank(one, lands + 0.06f * i);
            else if (IsSmashing && i == others.Count - 1) Smash(one, lands, i);
            else Fly(one, x, lands + 0.08f * i, i);
        }
        return Lands + Suffers + (IsSmashing ? Hits + Sticks + Slides * 0.5f : Leaves * 0.6f);
    }

    float Room => _count > 2 ? Crowded : 1;

    bool IsSmashing => !_helps && _set.Grade.Rank > 1;

    (string Rig, float Tall, string Threat, string Pain) Opponent(int i) => Court[(i + _set.Hero) % Court.Length];

    (FigureGraphic, float) Enter(int i, float at)
    {
        var (rig, tall, threat, _) = _helps ? ("Show/Villager", 640, "Shiver", "") : Opponent(i);
        var aside = Between * (i - (_count - 1) / 2f) * (_count > 2 ? 0.8f : 1);
        var one = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = _helps ? "Shiver" : "Run" };
        if (_helps) one.Skin = $"{i + 1}";
        one.Skeleton.Scale = new Vector2(tall * Room / one.Skeleton.Height);
        var (x, from) = (_x + aside, Screen.Window.Width / 2 + 500);
        var place = RevealSet.Point("Other").With(one).At(Align.MiddleCenter, from, _set.Ground);
        _set.Fore.Children.Add(place);
        // What some hold in their paws reaches into the picture before they do.
        place.Active = false;
        _show.InsertCall(at, () => place.Active = true).Insert(at + 0.07f * i, place.Rect.TweenAnchoredX(x, Enters).SetEase(Ease.OutQuad));
        _show.InsertCall(at + Enters + 0.07f * i, () => one.Skeleton.Play(0, threat, true, 0.1f));
        return (one, x);
    }

    /// <summary>It is as large as whoever it meets, or larger.</summary>
    void Land(float blow, float lands, float x, float large, bool isFirst)
    {
        if (Sprites.Find(_trick.Picture) is not { } picture) return;
        var thing = _set.Put(_set.Fore, _trick.Picture, 0, 0, 0);
        thing.Rect.Pivot = new(0.5f);
        var size = large / MathF.Max(picture.Size.X, picture.Size.Y);
        // What friends are given is seen behind them.
        if (_helps) thing.Object.SiblingIndex = 0;
        var to = new Vector2(x, _set.Ground + MathF.Min(_set.Grade.Blow / 2, 520));
        var falls = _trick.Way is SightWay.Drop or SightWay.Fall;
        // What flies or runs was drawn doing so to the left, but for one arrow.
        var way = new Vector3(_trick.Way is SightWay.Fly or SightWay.Run && _trick.Id != FireArrow ? -1 : 1, 1, 1);
        var from = to;
        _show.InsertCall(blow, () => from = falls ? to + new Vector2(0, 1700) : _trick.Way == SightWay.Rise ? to - new Vector2(0, 900) : _set.HandOnScreen)
            .Insert(blow, Tweens.Value(0f, 1f, Flies, done =>
            {
                thing.Rect.AnchoredPosition = Vector2.Lerp(from, to, done);
                thing.Transform.LocalScale = way * (size * (falls ? 1 : float.Lerp(0.3f, 1, done)));
                thing.Transform.LocalAngle = _trick.Way == SightWay.Spin ? -360 * (1 - done) : 0;
            }).SetEase(Ease.InQuad))
            .InsertCall(lands, () =>
            {
                if (_trick.Sound.Length > 1) _set.Hear(_trick.Sound[1]);
                _set.ThrowFore(_helps ? Hearts : RevealSet.Puff, to);
            })
            .Insert(lands, thing.Transform.TweenScale(way * new Vector3(1.18f, 0.84f, 1) * size, 0.07f)).Insert(lands + 0.07f, thing.Transform.TweenScale(way * size, 0.25f).SetEase(Ease.OutBack))
            .Insert(lands + Suffers + 0.1f, thing.Transform.TweenScale(0, 0.16f).SetEase(Ease.InQuad));
        if (!isFirst) return;
        _set.Shake(_show, lands, 30 * _set.Grade.Rank + 20, 0.3f);
        _set.Blaze(_show, lands, _set.Grade.Light, 0.25f * _set.Grade.Rank, 0.2f);
    }

    /// <summary>Out of the picture, and not by his own will.</summary>
    void Fly(FigureGraphic one, float x, float at, int i)
    {
        var place = one.Object;
        var away = new Vector2(Screen.Window.Width / 2 + 700 - x, 700 + 260 * i);
        _show.InsertCall(at, () => one.Animation = Opponent(i).Pain)
            .Insert(at + Suffers, Tweens.Value(0f, 1f, Leaves, way =>
            {
                place.Rect.AnchoredPosition = new Vector2(x, _set.Ground) + away * way + new Vector2(0, 700 * way * (1 - way));
                place.Transform.LocalAngle = -540 * way;
            }).SetEase(Ease.Linear));
    }

    /// <summary>Towards whoever looks on, until there is no further.</summary>
    void Smash(FigureGraphic one, float at, int i)
    {
        var (place, flies, to) = (one.Object, at + Suffers, new Vector2(_x, BelowName - Near * Room * Opponent(i).Tall));
        _show.InsertCall(at, () => one.Animation = Opponent(i).Pain)
            .InsertCall(flies, () => one.Skeleton.ShowAttachment("Shadow", null))
            .Insert(flies, place.Rect.TweenAnchored(to, Hits).SetEase(Ease.InQuad)).Insert(flies, place.Transform.TweenScale(Near, Hits).SetEase(Ease.InQuad))
            .InsertCall(flies + Hits, () => _set.Hear("Clong"))
            .Insert(flies + Hits, place.Transform.TweenScale(new Vector3(1.12f, 0.92f, 1) * Near, 0.06f))
            .InsertCall(flies + Hits + Sticks, () => _set.Hear("Squeal"))
            .Insert(flies + Hits + Sticks, place.Rect.TweenAnchoredY(to.Y - 2600, Slides).SetEase(Ease.InQuad));
        _set.Shake(_show, flies + Hits, 70, 0.3f);
    }

    void Thank(FigureGraphic one, float at) => _show.InsertCall(at, () => one.Animation = "Cheer")
        .InsertCall(at + Suffers, () => (one.Animation, one.Skeleton.FlipX) = ("Run", true))
        .Insert(at + Suffers, one.Object.Rect.TweenAnchoredX(Screen.Window.Width / 2 + 500, Leaves).SetEase(Ease.InQuad));
}
