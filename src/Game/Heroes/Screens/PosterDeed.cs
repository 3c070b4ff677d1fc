using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// What a newcomer is known for, done once as soon as one knows his name: to somebody of the Cold Court who has come for it, or for a
/// friend who needs it. He makes room for them, does it before one's eyes, and is back when there is something to be read.
/// </summary>
sealed class PosterDeed
{
    /// <summary>Somebody comes in, he steps back and strikes, and it lands. It is gone before they are: one wants to see their faces.</summary>
    const float Comes = 0.2f, Enters = 0.35f, Makes = 0.3f, Steps = 0.28f, Strikes = 0.5f, Flies = 0.2f, Covers = 0.25f, Suffers = 0.9f, Leaves = 0.6f, Returns = 0.32f;
    /// <summary>Whoever is hit is gone with the blow. Whoever is held by it, or lies flat, is seen so for a moment.</summary>
    const float Struck = 0.1f, Caught = 0.2f;
    /// <summary>Whoever strikes with what he has in his hand does it sooner than others. At the end of it he is seen for a moment.</summary>
    const float Swings = 0.62f, Aims = 0.68f, Holds = 0.24f, Held = 0.12f;
    /// <summary>Where those stand who come, where he does, and nearer to them if he needs it.</summary>
    const float Middle = -740, Far = 960, Close = 330;
    /// <summary>So tall he is then, whatever he lifts: below his name.</summary>
    static float Tall => 770 + 200 * RevealSet.Squeeze;

    /// <summary>Who comes for him, now these and now those: the seldomer one meets his kind, the more of them.</summary>
    static readonly (string Rig, float Tall, string Threat, string Pain)[] Court =
    [
        ("Show/4003", 820, "Point", "Dread"), ("Rival/25", 960, "Attack", "Hit"), ("Rival/48", 760, "Attack", "Hit"), ("Show/4020", 800, "Point", "Dread"),
    ];
    const float Between = 330;

    const int FireArrow = 1;

    /// <summary>The last of them is thrown against the glass through which one looks at all this.</summary>
    const float Hits = 0.2f, Sticks = 0.45f, Slides = 0.24f, Near = 2;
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
    /// <summary>He does it for friends.</summary>
    readonly bool _helps;
    readonly float _x;
    /// <summary>How many he does it to.</summary>
    readonly int _count;
    readonly string _does;

    public PosterDeed(RevealSet set, Sequence show, SkillShape trick)
    {
        (_set, _show, _trick, _does, _x) = (set, show, trick, SkillKinds.WordOf(trick), Middle * RevealSet.Squeeze);
        _helps = _does is "Heal" or "Shield" or "Faster" or "Stronger";
        var meant = trick.Count > 0 ? trick.Count : trick.Range > 0 || trick.Radius > Wide || trick.Aim == SkillAim.All ? Most : 1;
        _count = Math.Clamp(meant, set.Grade.Rank, Most);
        if (trick.Aim == SkillAim.Back) _count = Most;
    }

    /// <summary>So many stand for any group, and whatever reaches so far hits one.</summary>
    const int Most = 3;
    const float Wide = 1.4f, Crowded = 0.8f;

    /// <summary>Who has to touch them for it.</summary>
    bool IsClose => !_helps && _trick.Archetype is SkillArchetype.Blow or SkillArchetype.Cuts or SkillArchetype.Dash or SkillArchetype.Box;

    /// <summary>Whoever strikes at his friends then finds out.</summary>
    bool IsGuarded => _helps && Array.Exists(_trick.Friends, static status => status.Contains("Shield", StringComparison.Ordinal));

    /// <summary>Only whoever stands behind the others.</summary>
    bool IsMeant(int i) => _trick.Aim != SkillAim.Back || i == 0;

    /// <summary>He does the sum, whatever he shoots at.</summary>
    bool IsCounting => _set.Hero == BehindTheLoad.Hunter;

    /// <summary>Answers how many seconds later there is room for words.</summary>
    public float Begin(float at)
    {
        var others = new List<(FigureGraphic One, float X)>();
        for (var i = 0; i < _count; i++) others.Add(Enter(i, at));
        var blow = at + Strikes + (_trick.Plain == SkillArchetype.Blow ? Swings : Aims);
        var (lands, apart) = (blow + Flies, _trick.Archetype == SkillArchetype.Salvo ? 0.16f : IsCounting ? 0.24f : 0.08f);
        Step(at + Makes, Steps, 0, 1, "Hang");
        _show.InsertCall(at + Strikes, () =>
            {
                _set.Wake();
                _set.Act("Skill", RevealSet.Feat);
                if (_trick.Sound.Length > 0) _set.Hear(_trick.Sound[0]);
            })
            // What he has done is seen together with what comes of it.
            .InsertCall(blow + 0.03f, () => _set.Pace = Held).InsertCall(blow + 0.03f + Holds, () => _set.Pace = 1);
        if (_trick.Archetype == SkillArchetype.Salvo) Load(at + Makes + Steps, blow, apart);
        // Each of several missiles finds somebody of its own.
        var isMany = _trick is { Archetype: SkillArchetype.Volley or SkillArchetype.Salvo, Count: > 1 };
        if (isMany)
            foreach (var (i, (_, x)) in others.Index()) Land(blow + apart * i, lands + apart * i, x, _set.Grade.Blow * (_trick.Archetype == SkillArchetype.Salvo ? 0.28f : 0.5f), i);
        else Land(blow, lands, _trick.Aim == SkillAim.Back ? others[0].X : _x, _set.Grade.Blow * (_trick.Aim == SkillAim.Back ? 0.5f : _trick.Way == SightWay.Fan ? 1.25f : 0.8f), 0);
        foreach (var (i, (one, x)) in others.Index())
        {
            var hit = lands + (isMany ? apart : 0.06f) * i;
            if (!_helps && IsMeant(i)) Dread(one, blow, hit, i);
            if (_helps) Help(one, x, hit, i);
            else if (!IsMeant(i)) Miss(one, hit, i);
            else if (_does == "Weaken") Shrink(one, hit, i);
            else if (IsSmashing && i == others.Count - 1)
            {
                if (IsBurning) Scorch(one, lands + Scorched);
                else Smash(one, hit, i);
            }
            else Fly(one, x, hit, i);
        }
        if (IsGuarded) Bounce(lands + 0.3f);
        if (!_helps && _does == "Weaken") BlowAway(lands + Hammers);
        var last = (isMany ? apart : 0.06f) * (_count - 1);
        var ends = lands - at + (_helps || _trick.Aim == SkillAim.Back ? Suffers + Leaves : _does == "Weaken"
            ? Suffers + Hammers : last + (IsBurning ? Scorched + Stares + Tips : Struck + Hits + Sticks + Slides) + Returns - 0.1f);
        Step(at + ends - Returns, Returns, 1, 0, RevealSet.Feat);
        return ends;
    }

    /// <summary>Where he is when he does it.</summary>
    Vector2 Stand => new((IsClose ? Close : Far) * RevealSet.Squeeze, _set.Ground);

    /// <summary>He leaps without turning his back on anybody: whoever aims at something aims at it all the time.</summary>
    void Step(float at, float seconds, float from, float to, string does)
    {
        var place = Stand;
        _show.InsertCall(at, () =>
            {
                _set.Pace = 1;
                _set.Wake();
                _set.Act(does);
                _set.Hear("Miss");
            })
            .Insert(at, Tweens.Value(from, to, seconds, way => _set.StepBack(way, place, Tall)).SetEase(Ease.InOutSine))
            .InsertCall(at + seconds, () => _set.Hear("Stomp"));
    }

    Vector2 Cannon(int i) => new((110 + 190 * i) * RevealSet.Squeeze, _set.Ground + 150 - 95 * i);
    Vector2 Muzzle(int i) => Cannon(i) + new Vector2(-230, 200);

    /// <summary>They stand between him and those who come, and kick one after another.</summary>
    void Load(float at, float blow, float apart)
    {
        for (var n = 0; n < _count; n++)
        {
            var i = n;
            var place = Cannon(i);
            var cannon = _set.PutJoint(_set.Fore, "Place/Cannon", place.X, place.Y - 700, 2);
            var fires = blow + apart * i;
            _show.Insert(at - 0.2f + 0.06f * i, cannon.Rect.TweenAnchoredY(place.Y, 0.22f).SetEase(Ease.OutBack))
                .InsertCall(fires, () =>
                {
                    _set.ThrowFore(RevealSet.Puff, Muzzle(i));
                    _set.Hear("Cannon");
                })
                .Insert(fires, cannon.Rect.TweenAnchoredX(place.X + 110, 0.06f)).Insert(fires + 0.06f, cannon.Rect.TweenAnchoredX(place.X, 0.3f).SetEase(Ease.OutQuad))
                .Insert(blow + 0.7f, cannon.Rect.TweenAnchoredY(place.Y - 900, 0.25f).SetEase(Ease.InQuad));
        }
    }

    /// <summary>Flat as a pancake, and still looking.</summary>
    bool IsFlat => _trick.Way is SightWay.Drop or SightWay.Fall;

    bool IsHeld => _does is "Slow" or "Freeze" or "Stun" or "Silence";

    /// <summary>How long they stay after the blow.</summary>
    float Stays => IsHeld || IsFlat ? Caught : Struck;

    float Room => _count > 2 ? Crowded : 1;

    bool IsSmashing => !_helps && _trick.Aim != SkillAim.Back && _does != "Weaken";

    /// <summary>She takes their weight from them.</summary>
    bool IsLifting => _set.Hero == Alchemist;
    const int Alchemist = 13;

    (string Rig, float Tall, string Threat, string Pain) Opponent(int i) => Court[(i + _set.Hero) % Court.Length];

    /// <summary>How far from the middle nobody is seen any longer.</summary>
    static float Outside => Screen.Window.Width / 2 + 500;

    (FigureGraphic, float) Enter(int i, float at)
    {
        var (rig, tall, threat, _) = _helps ? ("Show/Villager", 640, "Shiver", "") : Opponent(i);
        var aside = Between * (i - (_count - 1) / 2f);
        var one = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = _helps ? "Shiver" : "Run" };
        if (_helps) one.Skin = $"{i + 1}";
        one.Skeleton.Scale = new Vector2(tall * Room / one.Skeleton.Height);
        one.Skeleton.FlipX = true;
        // Friends come on foot, the others as they like: they fall in, too, or come up through the snow.
        var x = _x + aside;
        var from = _helps || _set.Hero % 3 == 0 ? new Vector2(-Outside, _set.Ground) : new(x, _set.Ground + (_set.Hero % 3 == 1 ? 1800 : -1300));
        var place = RevealSet.Point("Other").With(one).At(Align.MiddleCenter, from.X, from.Y);
        _set.Fore.Children.Add(place);
        // Nobody falls on his head.
        var comes = at + 0.07f * i + (from.X == x ? Makes + 0.12f : Comes);
        // What some hold in their paws reaches into the picture before they do.
        place.Active = false;
        _show.InsertCall(comes, () => place.Active = true).Insert(comes, place.Rect.TweenAnchored(new(x, _set.Ground), Enters).SetEase(from.X == x ? Ease.OutBack : Ease.OutQuad));
        _show.InsertCall(comes + Enters, () => one.Skeleton.Play(0, threat, true, 0.1f));
        return (one, x);
    }

    /// <summary>It is as large as whoever it meets, or larger.</summary>
    void Land(float blow, float lands, float x, float large, int i)
    {
        if (Sprites.Find(_trick.Picture) is not { } picture) return;
        if (_trick.Way == SightWay.Fan)
        {
            Pour(blow, lands);
            return;
        }
        var thing = _set.Put(_set.Fore, _trick.Picture, 0, 0, 0);
        thing.Rect.Pivot = new(0.5f);
        var size = large / MathF.Max(picture.Size.X, picture.Size.Y);
        // What friends are given is seen behind them.
        if (_helps) thing.Object.SiblingIndex = 0;
        var to = new Vector2(x, _set.Ground + MathF.Min(_set.Grade.Blow / 2, 520));
        var falls = _trick.Way is SightWay.Drop or SightWay.Fall;
        // What flies or runs was drawn doing so to the left, but for one arrow.
        var way = new Vector3(_trick.Id == FireArrow ? -1 : 1, 1, 1);
        var from = to;
        _show.InsertCall(blow, () => from = falls ? to + new Vector2(0, 1700) : _trick.Way == SightWay.Rise
            ? to - new Vector2(0, 900) : _trick.Archetype == SkillArchetype.Salvo ? Muzzle(i) : _set.HandOnScreen)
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
            .Insert(lands + (_helps ? Suffers + 0.1f : Covers), thing.Transform.TweenScale(0, 0.16f).SetEase(Ease.InQuad));
        if (IsCounting)
        {
            var number = _set.Number(_show, _set.Fore, $"{i + 1}", lands, to + new Vector2(0, 470), 1.4f);
            _show.Insert(lands + Leaves - 0.15f, number.Transform.TweenScale(0, 0.15f));
        }
        if (i > 0) return;
        _set.Shake(_show, lands, 30 * _set.Grade.Rank + 20, 0.3f);
        _set.Dim(_show, blow, lands - blow + Covers);
    }

    static readonly Color Frost = Color.Hex("#8FD8FF");

    /// <summary>It leaves what he holds and rises above their heads. For a moment nothing moves, and then it takes along whoever stands there.</summary>
    void Pour(float blow, float lands)
    {
        const float sweeps = 0.45f;
        var isSoup = _set.Hero == BehindTheLoad.Cook;
        var flood = _set.PutJoint(_set.Fore, isSoup ? "Place/Broth" : _trick.Picture);
        (flood.Rect.Pivot, flood.Transform.LocalScale) = (new(1, isSoup ? 0.16f : 0.42f), Vector3.Zero);
        var (drawn, full, from) = (flood.Sprite?.Size ?? Vector2.One, Vector2.Zero, Vector2.Zero);
        _show.InsertCall(blow, () =>
            {
                flood.Rect.AnchoredPosition = from = _set.TipOnScreen + new Vector2(60, 0);
                full = new Vector2(_set.TipOnScreen.X + Outside - 300, isSoup ? 1420 : 1500) / drawn;
                if (_trick.Sound.Length > 1) _set.Hear(_trick.Sound[1]);
            })
            .Insert(blow, Tweens.Value(0f, 1f, lands - blow, way => flood.Transform.LocalScale = new(full.X * way, full.Y * (0.3f + 0.7f * way), 1)).SetEase(Ease.OutQuad))
            .InsertCall(lands, () => _set.ThrowFore(isSoup ? RevealSet.Steam with { Area = new(1800, 300) } : RevealSet.Chips with { Area = new(1800, 500) }, new(_x, _set.Ground + 420)))
            .Insert(lands + Struck, Tweens.Value(0f, 1f, sweeps, way =>
            {
                flood.Rect.AnchoredPosition = from - new Vector2((from.X + Outside) * way, 0);
                flood.Transform.LocalScale = new(full.X, full.Y * (1 - 0.3f * way), 1);
            }).SetEase(Ease.InQuad)).InsertCall(lands + Struck + sweeps, () => flood.Object.Active = false);
        _set.Shake(_show, lands, 30 * _set.Grade.Rank + 20, 0.3f);
        _set.Dim(_show, blow, lands - blow + Struck + sweeps);
    }

    /// <summary>They see it coming. As long as it strikes, nothing moves.</summary>
    void Dread(FigureGraphic one, float at, float hit, int i)
    {
        var (rig, _, _, pain) = Opponent(i);
        _show.InsertCall(at, () =>
            {
                if (rig.StartsWith("Rival", StringComparison.Ordinal)) one.Skeleton.Play(1, "Gasp", true, 0);
                else one.Animation = pain;
            })
            .InsertCall(hit, () =>
            {
                one.Skeleton.Clear(1);
                one.Effect = Effect.None with { Flash = Color.White, FlashAmount = 0.8f };
            }).InsertCall(hit + Struck, () => one.Effect = _does is "Slow" or "Freeze" ? Effect.None with { Flash = Frost, FlashAmount = 0.6f } : Effect.None);
    }

    /// <summary>Whoever stands nearest to a furnace when it is opened stays there: so long after the flame one sees him, and so long he looks at us and falls over.</summary>
    const float Scorched = 0.3f, Stares = 0.6f, Tips = 0.28f;
    bool IsBurning => _set.Hero == AtTheHungryFurnace.Stoker;
    static readonly Color Soot = Color.Hex("#1D1830");

    void Scorch(FigureGraphic one, float at)
    {
        var (place, size) = (one.Object, one.Skeleton.Scale.Y);
        var head = RevealSet.Point("Eyes").With(new BoneFollower { Figure = one, Bone = "Head" });
        place.Children.Add(head);
        var eyes = _set.PutJoint(head, "Place/Stare", -6 * size, 25 * size, size);
        eyes.Object.Active = false;
        void Smoke() => _set.ThrowFore(Smoulder, place.Rect.AnchoredPosition + new Vector2(0, one.Skeleton.Height * size * 0.8f));
        var falls = at + Stares;
        _show.InsertCall(at, () =>
            {
                (one.Effect, one.Animation, eyes.Object.Active) = (Effect.None with { Flash = Soot, FlashAmount = 0.94f }, "Idle", true);
                Smoke();
            })
            .Insert(at + 0.26f, eyes.Transform.TweenScaleY(0, 0.05f)).Insert(at + 0.33f, eyes.Transform.TweenScaleY(size, 0.05f)).InsertCall(at + 0.34f, Smoke)
            .Insert(falls, place.Transform.TweenTurn(86, Tips * 0.6f).SetEase(Ease.InQuad)).InsertCall(falls + Tips * 0.6f, () => _set.Hear("Clong"))
            .Insert(falls + Tips * 0.6f, place.Rect.TweenAnchoredY(-Screen.Window.Height, Tips * 0.6f).SetEase(Ease.InQuad));
    }

    static readonly Emitter Smoulder = new()
    {
        Pictures = ["Effect/Smoke"], Burst = 12, Life = new(0.5f, 1), Area = new(160, 120), Direction = new(75, 105), Speed = new(200, 620), Size = new(50, 130), Growth = 1.5f, Most = 30,
        Colors = new((0, Color.Hex("#4A4258")), (0.6f, Color.Hex("#4A4258B0")), (1, Color.Clear)),
    };

    /// <summary>Out of the picture, and not by his own will. Whoever is held stands there first as he was met.</summary>
    void Fly(FigureGraphic one, float x, float at, int i)
    {
        var (place, isPushed) = (one.Object, _does is "Push" or "Freeze");
        if (IsFlat) _show.Insert(at, place.Transform.TweenScale(new Vector3(1.25f, 0.4f, 1), 0.08f));
        // Each goes a way of his own.
        var away = _trick.Way == SightWay.Fan ? new(-Outside - 300 - x, 0) : IsLifting ? new Vector2(-100, 2400) : i % 2 == 0 || isPushed
            ? new(-Outside - 200 - x, isPushed ? 0 : 500) : new(-500, 2300);
        var leaves = at + Stays;
        _show.InsertCall(at, () =>
            {
                if (!IsFlat) one.Animation = Opponent(i).Pain;
                if (IsHeld || IsFlat) one.Skeleton.TimeScale = _does == "Slow" ? 0.15f : 0;
            })
            .Insert(leaves, Tweens.Value(0f, 1f, Leaves, way =>
            {
                place.Rect.AnchoredPosition = new Vector2(x, _set.Ground) + away * way + new Vector2(0, (_trick.Way == SightWay.Fan ? 2600 : isPushed ? 0 : 700) * way * (1 - way));
                place.Transform.LocalAngle = (isPushed ? 14 : IsLifting ? 160 : 540) * way;
            }).SetEase(Ease.Linear));
    }

    /// <summary>How long they hammer at his boot.</summary>
    const float Hammers = 1.15f;

    /// <summary>Whoever was so strong a moment ago has a closer look at himself, and goes on. He doesn't feel it.</summary>
    void Shrink(FigureGraphic one, float at, int i)
    {
        const float weak = 0.42f, goes = 0.45f, there = 0.75f;
        var (place, boot) = (one.Object, new Vector2(Stand.X - 300 - 150 * i, _set.Ground - 10));
        _show.InsertCall(at, () =>
            {
                one.Animation = Opponent(i).Pain;
                _set.Hear("Squeal");
            })
            .Insert(at, place.Transform.TweenScale(new Vector3(weak * 1.3f, weak * 0.8f, 1), 0.16f)).Insert(at + 0.16f, place.Transform.TweenScale(weak, 0.25f).SetEase(Ease.OutBack))
            .InsertCall(at + goes, () => (one.Animation, one.Skeleton.TimeScale) = ("Run", 1.6f)).Insert(at + goes, place.Rect.TweenAnchored(boot, there - goes).SetEase(Ease.Linear))
            .InsertCall(at + there, () => (one.Animation, one.Skeleton.TimeScale) = (Opponent(i).Threat, 2));
        for (var hits = at + there; hits < at + Hammers; hits += 0.14f) _show.InsertCall(hits, () => _set.Hear("Hammer"));
        var blown = at + Hammers;
        _show.InsertCall(blown, () => one.Animation = Opponent(i).Pain)
            .Insert(blown, Tweens.Value(0f, 1f, Leaves, way =>
            {
                place.Rect.AnchoredPosition = Vector2.Lerp(boot, new(-Outside, _set.Ground + 700 + 200 * i), way);
                place.Transform.LocalAngle = 720 * way;
            }).SetEase(Ease.InQuad));
    }

    /// <summary>He looks down, takes a breath, and there is nobody any longer.</summary>
    void BlowAway(float at)
    {
        _show.InsertCall(at - 0.35f, () => _set.Act("Brace")).InsertCall(at - 0.3f, () => _set.Hear("Breath"))
            .InsertCall(at, () =>
            {
                _set.ThrowFore(Breath, Stand + new Vector2(-230, 420));
                _set.Hear("Storm");
            });
    }

    static readonly Emitter Breath = new()
    {
        Pictures = ["Effect/Smoke", "Effect/Glow"], Burst = 50, Life = new(0.35f, 0.7f), Area = new(80, 120), Direction = new(175, 205), Speed = new(1300, 3200),
        Size = new(50, 170), Growth = 1.6f, Most = 70,
        Colors = new((0, Color.White), (0.5f, Color.White.WithAlpha(0.7f)), (1, Color.Clear)),
    };

    /// <summary>It flew over his head. He looks where it went, and finds that there is nobody behind him any longer.</summary>
    void Miss(FigureGraphic one, float at, int i)
    {
        _show.InsertCall(at + 0.3f + 0.08f * i, () => (one.Animation, one.Skeleton.FlipX) = ("Idle", false))
            .InsertCall(at + Suffers * 0.7f, () => one.Animation = Opponent(i).Pain);
        Flee(one, at + Suffers);
    }

    /// <summary>The soup is gone. The bowl is not.</summary>
    void Crown(FigureGraphic one, float at)
    {
        var (high, bowl) = (one.Skeleton.Height * one.Skeleton.Scale.Y, _set.PutJoint(one.Object, "Place/Bowl", 0, 0, 0));
        var size = 330 / (bowl.Sprite?.Size.X ?? 1);
        bowl.Rect.AnchoredPosition = new(0, high + 500);
        _show.InsertCall(at, () => bowl.Transform.LocalScale = new Vector3(size)).Insert(at, bowl.Rect.TweenAnchoredY(high * 0.86f, 0.3f).SetEase(Ease.OutBounce))
            .InsertCall(at + 0.12f, () => _set.Hear("Clong"));
    }

    void Flee(FigureGraphic one, float at) => _show.InsertCall(at, () => (one.Animation, one.Skeleton.FlipX, one.Skeleton.TimeScale) = ("Run", false, 1.6f))
        .Insert(at, one.Object.Rect.TweenAnchoredX(-Outside, Leaves).SetEase(Ease.InQuad));

    /// <summary>Towards whoever looks on, until there is no further.</summary>
    void Smash(FigureGraphic one, float at, int i)
    {
        if (_set.Hero == BehindTheLoad.Cook) Crown(one, at + Struck + Hits);
        var (place, flies, to) = (one.Object, at + Struck, new Vector2(_x, BelowName - Near * Room * Opponent(i).Tall));
        _show.InsertCall(at, () => one.Animation = Opponent(i).Pain)
            .InsertCall(flies, () =>
            {
                place.SiblingIndex = _set.Fore.Children.Count - 1;
                one.Skeleton.ShowAttachment("Shadow", null);
            })
            .Insert(flies, place.Rect.TweenAnchored(to, Hits).SetEase(Ease.InQuad)).Insert(flies, place.Transform.TweenScale(Near, Hits).SetEase(Ease.InQuad))
            .InsertCall(flies + Hits, () => _set.Hear("Clong"))
            .Insert(flies + Hits, place.Transform.TweenScale(new Vector3(1.12f, 0.92f, 1) * Near, 0.06f))
            .InsertCall(flies + Hits + Sticks, () => _set.Hear("Squeal"))
            .Insert(flies + Hits + Sticks, place.Rect.TweenAnchoredY(to.Y + (IsLifting ? 2600 : -2600), Slides).SetEase(Ease.InQuad));
        _set.Shake(_show, flies + Hits, 70, 0.3f);
    }

    /// <summary>They have what he gives them, and at once a use for it.</summary>
    void Help(FigureGraphic one, float x, float at, int i)
    {
        const float there = 0.16f, stronger = 1.4f;
        _show.InsertCall(at, () => one.Animation = "Cheer");
        if (_does == "Stronger") _show.Insert(at, one.Object.Transform.TweenScale(stronger, 0.35f).SetEase(Ease.OutBack));
        if (_does != "Faster")
        {
            Flee(one, at + Suffers + (IsGuarded ? 0.1f : 0));
            return;
        }
        // There and back before one has looked.
        for (var (way, begins) = (0, at + 0.1f + 0.05f * i); way < 4; way++, begins += there)
        {
            var isAway = way % 2 == 0;
            _show.InsertCall(begins, () => (one.Animation, one.Skeleton.FlipX, one.Skeleton.TimeScale) = ("Run", isAway, 3))
                .Insert(begins, one.Object.Rect.TweenAnchoredX(isAway ? x + 620 : x, there).SetEase(Ease.InOutSine));
        }
        Flee(one, at + 0.1f + 0.05f * i + 4 * there);
    }

    /// <summary>Somebody strikes at them, and it doesn't become him.</summary>
    void Bounce(float meets)
    {
        var (rig, tall, _, pain) = Opponent(0);
        var one = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        (one.Skeleton.Scale, one.Skeleton.FlipX) = (new Vector2(tall / one.Skeleton.Height), true);
        var (x, place) = (_x - Between * (_count - 1) / 2f - 330, RevealSet.Point("Other").With(one).At(Align.MiddleCenter, -Outside, _set.Ground));
        _set.Fore.Children.Add(place);
        place.Active = false;
        var away = new Vector2(-Outside - 300 - x, 900);
        _show.InsertCall(meets - 0.3f, () => place.Active = true).Insert(meets - 0.3f, place.Rect.TweenAnchoredX(x, 0.3f).SetEase(Ease.InQuad))
            .InsertCall(meets, () =>
            {
                one.Animation = pain;
                _set.Hear("Shield");
                _set.ThrowFore(RevealSet.Puff, new(x + 200, _set.Ground + 300));
            })
            .Insert(meets + 0.05f, Tweens.Value(0f, 1f, Leaves, way =>
            {
                place.Rect.AnchoredPosition = new Vector2(x, _set.Ground) + away * way;
                place.Transform.LocalAngle = 540 * way;
            }).SetEase(Ease.Linear));
        _set.Shake(_show, meets, 40, 0.25f);
    }
}
