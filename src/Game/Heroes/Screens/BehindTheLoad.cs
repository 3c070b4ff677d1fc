using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Somebody comes to the place of his trade, with what he is good for in his arms. Then it goes wrong in a way of his own, and what
/// he says on his poster ends it.
/// </summary>
sealed partial class BehindTheLoad : RevealPlay
{
    const float Comes = 0.8f, Turns = 1.05f, Leaves = 3.3f;
    const float Goat = 3.1f, Villager = 2.5f, Mole = 10 / 3f;
    /// <summary>How far he holds what he brings from himself, how high, and how tall it is beside him. A tree is taller than anybody.</summary>
    const float Gap = 12, High = 110, Tall = 0.72f, Tree = 1.25f;
    /// <summary>How much smaller everybody is where there is no room beside him.</summary>
    const float Narrow = 0.7f;
    internal const int Farmer = 2;
    internal const int Cook = 7, Hunter = 8;
    const int Feller = 4;
    /// <summary>How much longer it takes when more than one thing happens.</summary>
    const float Tells = 0.6f;
    static readonly Color Sun = Color.Hex("#FFF0A8"), Wool = Color.Hex("#F47BA0"), Ember = Color.Hex("#FF6A1F"), Soot = Color.Hex("#6B5A66"), Soup = Color.Hex("#FF9A3C"), Orange = Color.Hex("#FF8A1E");

    static readonly Emitter Crumbs = new()
    {
        Pictures = ["Place/Clump", "Effect/Snow"], Burst = 14, Life = new(0.4f, 0.8f), Area = new(160, 260), Direction = new(20, 160), Speed = new(380, 1000),
        Pull = new(0, -2100), Size = new(20, 62), Spin = new(-300, 300), Most = 40,
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)),
    };

    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Glow", "Effect/Ember", "Effect/Star"], Burst = 60, Life = new(0.4f, 1), Area = new(200, 160), Direction = new(0, 360), Speed = new(400, 1700),
        Pull = new(0, -1500), Size = new(24, 90), Growth = 0.4f, Most = 90,
        Colors = new((0, Color.White), (0.3f, Color.Hex("#FFE373")), (0.7f, Ember), (1, Color.Clear)),
    };

    static readonly Emitter Trail = Sparks with { Burst = 12, Life = new(0.3f, 0.6f), Area = new(60, 40), Direction = new(240, 300), Speed = new(200, 700), Size = new(24, 70), StaysBehind = true };

    static readonly Emitter Flakes = new()
    {
        Pictures = ["Place/Clump", "Effect/Smoke"], Rate = 90, Life = new(0.8f, 1.1f), Area = new(900, 40), Direction = new(265, 275), Speed = new(1100, 1500),
        Pull = new(0, -900), Size = new(40, 110), Spin = new(-200, 200), Most = 90,
    };

    RevealSet _set = null!;
    Sequence _show = null!;
    Image _load = null!;
    /// <summary>Where he stands, how large he is, and where he puts down what he brings.</summary>
    float _x, _full, _at, _reach;
    /// <summary>How large what he brings is.</summary>
    float _size;
    bool _works;

    public static bool Knows(int hero) => Mishaps.ContainsKey(hero) || Wonders.ContainsKey(hero);

    internal override string Land => "Place/Morning";
    internal override (string First, string Then) Tale => ($"Arrival_First/{_set.Hero}", $"Arrival_Hero/{_set.Hero}");
    internal override float? Turned => Turns;
    internal override bool IsCarved => _set.Grade == PosterGrade.Of(Rarity.Legend);
    /// <summary>What everybody takes for a hill is he.</summary>
    internal override bool Unveils => _set.Hero == Sleeper;
    /// <summary>Who goes about behind what he brings, which is as large as he is: one sees his legs.</summary>
    bool IsAfoot => _set.Hero is 10 or 26 or 33 or 36 or 37;
    /// <summary>On what he brings.</summary>
    internal override Vector2 Spot => new(_at, 0);
    /// <summary>He shows it on his poster.</summary>
    internal override float Lasts(SkillShape? trick) => -UINewHero.Proud;

    internal override float Begin(RevealSet set, Sequence show)
    {
        const float lands = 0.12f;
        (_set, _show) = (set, show);
        set.Open(Land, 140);
        set.GoToWork();
        set.Rays.Color = Sun.WithAlpha(0.2f);
        set.IsArmed = set.Hero == Feller;
        var high = set.Figure.Skeleton.Height * RevealSet.Size;
        _full = MathF.Min(1, (set.Top - 260) / high) * Scale;
        _x = !set.IsWide ? 250 : IsAfoot ? 520 : 720;
        if (!Unveils) set.Reach(_x, IsAfoot);
        set.Actor.Transform.LocalScale = new Vector3(_full);
        // His hands and his tool are before what he brings.
        // Whoever has something long in his hand holds it behind it.
        _load = set.Put(IsAfoot || set.End < 190 ? set.Front : set.Beside, $"Load/{set.Hero}");
        var drawn = _load.Sprite?.Size ?? Vector2.One;
        _size = MathF.Min((IsAfoot ? 700 : 520) * (set.IsWide ? 1 : 0.58f) / drawn.X, (set.Hero == Feller ? Tree : Tall) * high * _full / drawn.Y);
        _load.Transform.LocalScale = new Vector3(_size);
        // It is where his blows land.
        _reach = Size.X / 2 + (set.IsWide && !Unveils ? _x - Math.Clamp(set.End + 70, 260, 660) : Gap - set.Figure.Skeleton.AreaIn("Idle").X * RevealSet.Size * _full);
        _at = _x - Ahead;
        show.InsertCall(0, static () => Sound.Play("Hero_New")).InsertCall(Comes, () => set.IsArmed = true);
        if (Entrances.TryGetValue(set.Hero, out var enters)) enters(this);
        else
        {
            Enter();
            show.InsertCall(Comes, () => set.Act(RevealSet.Feat));
            Frame();
            if (set.Hero == Feller) _load.Rect.AnchoredPosition = new(_at, 0);
            else if (set.Hero != Hunter && !IsAfoot)
                show.Insert(Comes, _load.Rect.TweenAnchoredY(set.Hero == Smith ? AnvilHigh * Scale : 0, lands).SetEase(Ease.InQuad))
                    .InsertCall(Comes + lands, static () => Sound.Play("Stone"));
        }
        if (Mishaps.TryGetValue(set.Hero, out var happens) || Wonders.TryGetValue(set.Hero, out happens)) happens(this);
        // Nobody only looks on.
        if (!_works)
            foreach (var at in new[] { Starts, Starts + 1.2f }) Work(at);
        return set.Hero is Farmer or Feller or Cook or Hunter or Smith or Sleeper or Swineherd ? Leaves + Tells : Leaves;
    }

    /// <summary>Whoever holds the front comes heavily, whoever strikes comes quickly, and the others take their time.</summary>
    void Enter()
    {
        const float far = 900, further = 1900;
        var isQuick = _set.Role == HeroBattleRole.Damage;
        _set.Act(isQuick ? "Run" : "Walk");
        Walk(0, Comes, _x + (isQuick ? further : far), _x);
        if (_set.Role != HeroBattleRole.Tank) return;
        for (var step = 0.2f; step < Comes; step += 0.28f)
        {
            Hear(step, "Stomp");
            _set.Shake(_show, step, 26, 0.2f);
        }
    }

    /// <summary>Whatever happens is his doing: a blow with what he works with, which lands at this moment.</summary>
    void Work(float at)
    {
        _works = true;
        _set.Strike(_show, at);
    }

    /// <summary>One first sees what matters to him: the way before his feet, what he brings, or those to whom he comes.</summary>
    void Frame()
    {
        var (spot, near) = _set.Role switch
        {
            _ when _set.Hero == Cook => (new Vector2(Outside + 500, 300), 1.6f),
            HeroBattleRole.Tank => (new Vector2(_x, 0), 1.9f),
            HeroBattleRole.Support => (new Vector2(Brink - 200, 100), 1.7f),
            _ => (new Vector2(_at, Size.Y / 2), 1.6f),
        };
        _set.Look(_show, 0, Comes + 0.2f, spot, near, 1);
    }

    Vector2 Size => (_load.Sprite?.Size ?? Vector2.One) * _size;

    /// <summary>From his middle to that of what he holds before him.</summary>
    float Ahead => IsAfoot ? 0 : _reach;

    /// <summary>Its edge on the side from which others come.</summary>
    float Brink => _at - Size.X / 2;

    float Scale => _set.IsWide ? 1 : Narrow;

    /// <summary>In a narrow window there is room before him instead.</summary>
    float Near => _set.IsWide ? -30 : -170;

    /// <summary>He goes with what he brings, which sways at each step. A tree waits where it grew.</summary>
    void Walk(float at, float seconds, float from, float to)
    {
        void Stand(float way)
        {
            var x = float.Lerp(from, to, way);
            _set.Actor.Rect.AnchoredPosition = new(x, 0);
            if (_set.Hero != Feller) _load.Rect.AnchoredPosition = new(x + (to < from ? -Ahead : Ahead), High * _full + 16 * MathF.Abs(MathF.Sin(way * seconds * 11)));
        }
        if (at == 0) Stand(0);
        else _show.InsertCall(at, () => _set.IsArmed = false);
        _show.Insert(at, Tweens.Value(0f, 1f, seconds, Stand).SetEase(Ease.Linear));
        for (var step = at + 0.15f; step < at + seconds; step += 0.28f) _show.InsertCall(step, static () => Sound.Play("Footstep"));
    }

    /// <summary>Somebody runs in and stays there.</summary>
    FigureGraphic Enter(string rig, float from, float to, float at, float seconds, string then = "Idle", float? y = null)
    {
        var one = Stand(rig, from, "Run", y);
        one.Skeleton.FlipX = to > from;
        _show.Insert(at, one.Object.Rect.TweenAnchoredX(to, seconds).SetEase(Ease.Linear)).InsertCall(at + seconds, () => one.Animation = then);
        return one;
    }

    FigureGraphic Stand(string rig, float x, string does, float? y = null, string skin = "0")
    {
        var one = new FigureGraphic(rig) { TakesTaps = false, IsRealTime = true, Animation = does };
        if (rig.EndsWith("Villager", StringComparison.Ordinal)) one.Skin = skin;
        (one.Skeleton.Scale, one.Skeleton.FlipX) = (new Vector2(rig.EndsWith("Goat", StringComparison.Ordinal) ? Goat : Villager) * Scale, x < _x);
        _set.Front.Children.Add(RevealSet.Point("One").With(one).At(Align.MiddleCenter, x, y ?? Near));
        return one;
    }

    /// <summary>So many of the village stand before him.</summary>
    FigureGraphic[] Crowd(int count, string does)
    {
        var (first, step) = _set.IsWide ? (Brink - 110, 190) : (20, 150);
        return [.. Enumerable.Range(0, _set.IsWide ? count : Math.Min(count, 3)).Select(i => Stand("Show/Villager", first - i * step, does, Near + i % 2 * 50, $"{i}"))];
    }

    float Outside => -_set.Side - 260;

    void Jump(SceneObject who, float at, float seconds, Vector2 from, Vector2 to, float high) =>
        _show.Insert(at, Tweens.Value(0f, 1f, seconds, way => who.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, high * 4 * way * (1 - way))).SetEase(Ease.Linear));

    void Hear(float at, string sound) => _show.InsertCall(at, () => Sound.Play(sound));
}
