namespace Brindlemoor.Game.Battle;

/// <summary>People behind the rail: those of the villages on our side, the Court's on the other. Each side hops for its own.</summary>
sealed class Onlookers : MonoEntity
{
    /// <summary>So many pictures there are of each side, and so many come to a land.</summary>
    internal const int Known = 24;
    const int Guests = 10;
    /// <summary>How far from one another and how far out they stand, and where the second row does.</summary>
    const float Apart = 1.3f, Furthest = 17, Behind = 0.62f;
    /// <summary>How high they hop and how often, while they only wait and when they cheer, and how soon they calm down.</summary>
    const float Waiting = 0.05f, High = 0.34f, Pace = 4.2f, Calm = 0.7f;

    /// <param name="Place">From the middle of the rail.</param>
    /// <param name="Guest">Which of those who come to a land.</param>
    /// <param name="Row">0 is the first, 1 the one behind it.</param>
    public readonly record struct Onlooker(Vector2 Place, int Guest, int Row)
    {
        /// <summary>In the next land others look on.</summary>
        public Sprite? SeenIn(int land, bool isLost = false) => Sprites.Find($"Onlooker/{(!IsOurs ? "Theirs" : isLost ? "Sad" : "Ours")}{(land * Guests + Guest) % Known}");
        public bool IsOurs => Place.X < 0;
        /// <summary>The light is on those who fight.</summary>
        public Color Light => Row == 0 ? Front : Back;
    }

    public const float Size = 1.12f;
    static readonly Color Front = Color.Hex("#CFC2EA"), Back = Color.Hex("#8F8ACB");

    /// <summary>Those behind come first.</summary>
    public static readonly Onlooker[] All = [.. Enumerable.Range(0, 2).Reverse().SelectMany(static row => Enumerable.Range(0, (int)(2 * Furthest / Apart) + 1).Select(number =>
    {
        // Nobody stands beside himself, nor in a line.
        var place = new Vector2(number * Apart - Furthest + row * Apart / 2 + 0.16f * MathF.Sin(number * 2.3f + row), row * Behind + 0.09f * MathF.Sin(number * 1.7f));
        return new Onlooker(place, (number * 3 + row * 5) % Guests, row);
    }))];

    /// <summary>
    /// Until the fight is decided the light is on those in the ring, whose numbers and signs rise before the onlookers. Then it comes up slowly, until the next one
    /// begins.
    /// </summary>
    static readonly Color Hushed = Color.Hex("#5E5AA0");
    const float LightSeconds = 0.8f;

    readonly List<Transform> _seen = [];
    readonly List<SpriteRenderer> _lit = [];
    float _light, _wanted;
    /// <summary>How glad each side is, ours first.</summary>
    readonly float[] _joy = new float[2];
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<SkillSeen> _evtSkillSeen = null!;
    Event<bool> _evtBattleEnd = null!;

    /// <param name="foot">The height at which the first row stands.</param>
    public static SceneObject Build(int land, float foot, int order)
    {
        var people = new Onlookers();
        var crowd = new SceneObject("Onlookers") { Transform = { LocalPosition = new(0, foot, 0) }, Components = { people } };
        foreach (var one in All)
        {
            var seen = new SceneObject("Onlooker") { Transform = { LocalScale = new(Size) },
                Components = { new SpriteRenderer { Sprite = one.SeenIn(land), FlipX = one.IsOurs, Order = order - one.Row, Color = one.Light } } };
            crowd.Children.Add(seen);
            people._seen.Add(seen.Transform);
            people._lit.Add(seen.Get<SpriteRenderer>()!);
        }
        people.Light(0);
        return crowd;
    }

    /// <summary>How high one of them is above the ground, from 0 for who only waits to 1 for who cheers.</summary>
    public static float Hop(int number, double time, float joy) => float.Lerp(Waiting, High, joy) * Math.Abs((float)Math.Sin(time * Pace * (0.8 + number * 0.618 % 0.4) + number * 1.9));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_eventAgentDie, fallen =>
        {
            if (!fallen.Agent.HasTag(Tagger.Troop)) Cheer(1 - fallen.Agent.Identifier.TeamId, 1);
        });
        Hear(_evtSkillSeen, skill => Cheer(skill.Caster.Identifier.TeamId, 0.6f));
        // A raid begins anew with each wave.
        foreach (var beginning in new[] { _evtBattleStart, _evtBattleRetry, _evtBattleNextSuccess }) Hear(beginning, () => _wanted = 0);
        Hear(_evtBattleEnd, isWin =>
        {
            _wanted = 1;
            Cheer(isWin ? 0 : 1, 4);
        });
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        for (var side = 0; side < _joy.Length; side++) _joy[side] = Math.Max(0, _joy[side] - Calm * Time.Delta);
        if (_light != _wanted) Light(_light + Math.Clamp(_wanted - _light, -Time.Delta / LightSeconds, Time.Delta / LightSeconds));
        for (var i = 0; i < _seen.Count; i++)
            _seen[i].LocalPosition = (All[i].Place + new Vector2(0, Hop(i, Time.Now, Math.Min(1, _joy[All[i].IsOurs ? 0 : 1])))).At(0);
    }

    void Light(float share)
    {
        _light = share;
        for (var i = 0; i < _lit.Count; i++) _lit[i].Color = Color.Lerp(All[i].Light * Hushed, All[i].Light, share);
    }

    void Cheer(int side, float joy) => _joy[side] = Math.Max(_joy[side], joy);
}

/// <summary>Behind a result: the land in which they fought, and those who have looked on. Whose side has won hops.</summary>
sealed class ResultArena(bool isWon) : Graphic
{
    /// <summary>
    /// World units in the window's height, and how far above its middle the rail stands, as a part of it: behind the heroes' heads. The ring is so far below it.
    /// Upright the rail is lower, so that no post looks out between them.
    /// </summary>
    readonly record struct Sight(float High, float Foot, float Ring, float Lower);
    static readonly Sight Wide = new(9.6f, -0.01f, 2.6f, 0), Upright = new(15.5f, 0.27f, 2.6f, 0.36f);
    static readonly Color Dusk = Color.Hex("#B8B0E6"), Bright = Color.Hex("#F2EEFF");
    /// <summary>Those who fought are looked at: the others are darker and out of focus, painted once to each side.</summary>
    static readonly Color Aside = Color.Hex("#7F78B8");
    static readonly Vector2[] Blur = [.. Enumerable.Range(0, 8).Select(static side => new Vector2(MathF.Cos(side * 3 * MathF.Tau / 8), MathF.Sin(side * 3 * MathF.Tau / 8)) * 0.04f)];
    /// <summary>Rockets over a victory: where each bursts, from the middle of the rail, and for how long it is seen of the seconds until the next.</summary>
    static readonly Vector2[] Rockets = [new(-3, 3.2f), new(2.9f, 3), new(0.1f, 3.7f), new(3.3f, 3.6f), new(-1.7f, 3.8f)];
    const float Burning = 1.1f, Round = 3;

    Sprite? _ground, _rail, _stage;
    Sprite?[] _people = [], _bursts = [];

    protected override Rect Reach => new(-4000, -4000, 8000, 8000);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var land = BaseGameScene.Instance?.Object.Get<LandAround>()?.Number ?? 0;
        (_ground, _rail, _stage) = (BattleLand.GroundOf(land), BattleLand.RailOf(land), BattleLand.StageOf(land));
        _people = Array.ConvertAll(Onlookers.All, one => one.SeenIn(land, !isWon));
        _bursts = isWon ? [.. Enumerable.Range(0, 4).Select(static color => Sprites.Find($"Show/Burst{color}"))] : [];
    }

    protected override void Draw(Painter painter)
    {
        if (_ground is not { } ground || _rail is not { } rail) return;
        var (place, size, isWide) = (painter.Transform, Object.Parent!.Rect.Size, WidePage.IsWide);
        var (high, foot, ring, lower) = isWide ? Wide : Upright;
        var unit = size.Y / high;
        var scale = unit / Sprite.PixelsPerUnit;
        // Where the heroes are.
        var middle = isWide ? -size.X / 4 / unit : 0;
        void Put(Sprite sprite, float x, float y, Color light, float zoom = 1, bool isMirrored = false)
        {
            painter.Transform = Matrix3x2.CreateScale(isMirrored ? -scale * zoom : scale * zoom, scale * zoom) * Matrix3x2.CreateTranslation(x * unit, foot * size.Y + y * unit) * place;
            painter.Draw(sprite, light);
        }
        var width = ground.Size.X / Sprite.PixelsPerUnit;
        for (var copy = -1; copy <= 1; copy++) Put(ground, copy * width, -BattleLand.Foot, isWon ? Bright : Dusk, isMirrored: copy != 0);
        for (var i = 0; i < Rockets.Length; i++)
        {
            var (round, time) = Math.DivRem((long)((Time.RealNow + i * Round / Rockets.Length) * 1000), (long)(Round * 1000));
            if (_bursts.Length > 0 && _bursts[(round + i) % _bursts.Length] is { } burst && time / 1000f / Burning is < 1 and var burnt)
                Put(burst, middle + Rockets[i].X, Rockets[i].Y, Color.White.WithAlpha(1 - burnt * burnt), 0.4f + 0.6f * MathF.Sqrt(burnt));
        }
        if (_stage is { } stage) Put(stage, middle, -ring, Color.White, 0.72f);
        for (var i = 0; i < Onlookers.All.Length; i++)
        {
            if (_people[i] is not { } seen) continue;
            var one = Onlookers.All[i];
            var at = one.Place + new Vector2(0, one.IsOurs && !isWon ? 0 : Onlookers.Hop(i, Time.RealNow, one.IsOurs == isWon ? 1 : 0));
            for (var before = 0; before < Blur.Length; before++)
                Put(seen, at.X + Blur[before].X, at.Y + Blur[before].Y, (one.Light * Aside).WithAlpha(1f / (before + 1)), Onlookers.Size, one.IsOurs);
        }
        for (var copy = -1; copy <= 1; copy++) Put(rail, copy * width, BattleLand.Rail - BattleLand.Foot - lower, Color.White);
        painter.Transform = place;
    }
}
