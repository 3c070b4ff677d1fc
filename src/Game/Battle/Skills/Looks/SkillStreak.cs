namespace Brindlemoor.Game.Battle;

/// <summary>What a skill does to one whom it reaches; each has its own colour.</summary>
enum StreakKind { Harm, Heal, Guard }

/// <summary>
/// A stroke of the brush from whoever casts to one whom he means, behind all who stand. It flies there
/// while he raises his arms, and bursts where it meets him.
/// </summary>
sealed class SkillStreak : WorldGraphic
{
    const int Pieces = 20, Behind = -2;
    /// <summary>In units of sprites, and how much of that is its white heart.</summary>
    const float Broad = 84, Core = 0.42f;
    /// <summary>Whoever is so near is seen to be struck; an arrow would only lie over both.</summary>
    const float Neighbours = 2.6f;
    const float Growing = 0.16f, Punch = 0.5f, Fade = 0.25f, Height = 0.45f, Hand = 1.1f, Edge = 0.9f, LeastBow = 0.45f;
    /// <summary>How far it may bend, up or down; it takes the first that crosses the fewest others.</summary>
    static readonly float[] Bows = [0.14f, 0.34f, -0.2f, 0.5f, -0.4f];
    /// <summary>Seconds that it waits for its blow, and that it is seen after it.</summary>
    const double Waiting = 2.4, Seen = 0.6;
    static readonly Color OurHarm = Color.Hex("#FF9D1F"), TheirHarm = Color.Hex("#FF3B30"), Healing = Color.Hex("#58DC3C"), Guarding = Color.Hex("#3FA9FF");
    static readonly Template<SkillStreak> Template = new("Battle/Streak", static () => new SceneObject("Streak") { Components = { new SkillStreak { Order = Behind } } });
    static readonly RunStatic<List<SkillStreak>> All = new(() => []);

    internal Agent _caster = null!, _victim = null!;
    StreakKind _kind;
    Sprite? _stroke, _impact;
    Vector2 _from, _to;
    float _age, _punch, _alpha, _bow;
    double _until;
    internal bool _hasMet;

    protected override Rect Reach => new(-4000, -4000, 8000, 8000);

    public static Color ColorOf(StreakKind kind, bool isOurs) => kind switch { StreakKind.Heal => Healing, StreakKind.Guard => Guarding, _ => isOurs ? OurHarm : TheirHarm };

    /// <summary>He is about to do something to somebody.</summary>
    public static void Aim(Agent? caster, Agent? victim, StreakKind kind = StreakKind.Harm)
    {
        if (Find(caster, victim, kind) is not { _hasMet: false } streak) return;
        streak._until = Time.Now + Waiting;
        FadeOthers(caster);
    }

    /// <summary>One thing is looked at at a time. What others have begun is seen again when it meets somebody.</summary>
    static void FadeOthers(Agent? caster)
    {
        foreach (var old in All.Value)
            if (old._caster != caster) old._until = Math.Min(old._until, Time.Now + Fade);
    }

    /// <summary>It has reached him.</summary>
    public static void Meet(Agent? caster, Agent? victim, StreakKind kind = StreakKind.Harm)
    {
        if (Find(caster, victim, kind) is not { } streak) return;
        if (!streak._hasMet)
        {
            FadeOthers(caster);
            streak._punch = 1;
        }
        (streak._hasMet, streak._until) = (true, Time.Now + Seen);
        streak._age = Math.Max(streak._age, Growing);
    }

    /// <summary>It met nobody greater than one of a troop: one of them stands for all.</summary>
    public static void MeetTroop(Agent caster, Agent troop)
    {
        foreach (var streak in All.Value)
            if (streak._caster == caster) return;
        var made = Pool.Shared.Spawn(Template).Get<SkillStreak>()!;
        made.Begin(caster, troop, StreakKind.Harm);
        (made._hasMet, made._until) = (true, Time.Now + Seen);
    }

    static SkillStreak? Find(Agent? caster, Agent? victim, StreakKind kind)
    {
        if (!BaseGameScene.IsSeen || caster == null || victim == null || caster == victim || victim.HasTag(Tagger.Troop) || caster.HasTag(Tagger.Troop)) return null;
        foreach (var streak in All.Value)
            if (streak._caster == caster && streak._victim == victim && streak._kind == kind) return streak;
        var made = Pool.Shared.Spawn(Template).Get<SkillStreak>()!;
        made.Begin(caster, victim, kind);
        return made;
    }

    void Begin(Agent caster, Agent victim, StreakKind kind)
    {
        (_caster, _victim, _kind, _age, _punch, _hasMet, _until) = (caster, victim, kind, 0, 0, false, Time.Now + Waiting);
        Transform.Position = default;
        Follow();
        _bow = Bows.MinBy(CrossedBy);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_stroke, _impact) = (Sprites.Find("Effect/Swoosh"), Sprites.Find("Effect/Impact"));
        All.Value.Add(this);
    }

    protected override void OnDisabled()
    {
        All.Value.Remove(this);
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        _age += Time.Delta;
        // When it is decided, those who cheer are looked at.
        if (_caster != null && !_caster.AI) _until = Math.Min(_until, Time.Now + Fade / 2);
        _punch = Math.Max(0, _punch - Time.Delta / 0.3f);
        _alpha = (float)Math.Clamp((_until - Time.Now) / Fade, 0, 1);
        if (_alpha <= 0) Pool.Shared.Despawn(Object);
        else Follow();
    }

    /// <summary>Who has gone is pointed at where he was.</summary>
    void Follow()
    {
        if (_caster != null) _from = ChestOf(_caster);
        if (_victim != null) _to = ChestOf(_victim);
    }

    /// <summary>How many who have nothing to do with it stand in its way, if it is bent so.</summary>
    int CrossedBy(float bow)
    {
        if (BaseGameScene.Instance is not { } scene) return 0;
        var (curve, crossed) = (CurveOf(bow), 0);
        for (var team = 0; team < 2; team++)
            foreach (var other in scene.TeamManager.GetTeam(team).Allies)
            {
                if (other == _caster || other == _victim || other.IsDead || other.HasTag(Tagger.Troop)) continue;
                var (chest, reach) = (ChestOf(other), other.Height / 2 * Sprite.PixelsPerUnit);
                for (var i = 1; i < Pieces; i++)
                    if (Vector2.Distance(curve.At((float)i / Pieces), chest) < reach)
                    {
                        crossed++;
                        break;
                    }
            }
        return crossed;
    }

    Curve CurveOf(float bow)
    {
        var way = _to - _from;
        // It leads from side to side, not from face to face.
        Vector2 Side(Agent agent, float size) => new(MathF.Sign(way.X) * Math.Min(Math.Abs(way.X) * 0.3f, agent == null ? 0 : agent.Width * size * Sprite.PixelsPerUnit), 0);
        var over = new Vector2(0, way.Length() * bow + MathF.Sign(bow) * LeastBow * Sprite.PixelsPerUnit);
        return new(_from + Side(_caster, Hand), (_from + _to) / 2 + over, _to - Side(_victim, Edge));
    }

    static Vector2 ChestOf(Agent agent) => (ElbowRoom.PlaceOf(agent).XY() + new Vector2(0, agent.Height * Height)) * Sprite.PixelsPerUnit;

    protected override void Draw(Painter painter)
    {
        if (_stroke is not { } stroke || Vector2.Distance(_from, _to) < Neighbours * Sprite.PixelsPerUnit) return;
        var curve = CurveOf(_bow);
        var (head, size) = (Math.Min(1, _age / Growing), 1 + Punch * _punch);
        // Once it has met him, its tail comes after it.
        var tail = _hasMet ? 1 - Math.Min(1, _alpha * 1.4f) : 0;
        var color = ColorOf(_kind, _caster == null || _caster.Identifier.TeamId == 0).WithAlpha(Math.Min(1, _alpha * 2));
        Paint(painter, stroke, curve, tail, head, Broad * size, color);
        Paint(painter, stroke, curve, float.Lerp(tail, head, 0.3f), head, Broad * Core * size, Color.White.WithAlpha(color.A * 0.9f));
        if (!_hasMet || _kind != StreakKind.Harm || _impact is not { } impact) return;
        var at = painter.Transform;
        foreach (var (share, light) in (ReadOnlySpan<(float, Color)>)[(1, color), (0.55f, Color.White.WithAlpha(color.A))])
        {
            painter.Transform = Matrix3x2.CreateScale((0.5f + _punch) * share) * Matrix3x2.CreateTranslation(curve.At(1)) * at;
            painter.Draw(impact, light);
        }
        painter.Transform = at;
    }

    /// <summary>The stroke, bent along a part of the way. In its picture the head is on the left.</summary>
    static void Paint(Painter painter, Sprite stroke, Curve curve, float tail, float head, float broad, Color color)
    {
        Vector2 left = default, right = default;
        var last = 0f;
        for (var i = 0; i <= Pieces; i++)
        {
            var share = (float)i / Pieces;
            var time = float.Lerp(tail, head, share);
            var normal = curve.Normal(time) * (broad / 2);
            var (upper, lower, at) = (curve.At(time) + normal, curve.At(time) - normal, float.Lerp(stroke.Uv.Z, stroke.Uv.X, share));
            if (i > 0) painter.Quad(stroke.Texture, right, lower, upper, left, new(last, stroke.Uv.Y, at, stroke.Uv.W), color);
            (left, right, last) = (upper, lower, at);
        }
    }

    readonly record struct Curve(Vector2 From, Vector2 Over, Vector2 To)
    {
        public float Length => Vector2.Distance(From, Over) + Vector2.Distance(Over, To);
        public Vector2 At(float time) => Vector2.Lerp(Vector2.Lerp(From, Over, time), Vector2.Lerp(Over, To, time), time);

        public Vector2 Normal(float time)
        {
            var way = Vector2.Lerp(Over - From, To - Over, time);
            return way == default ? Vector2.UnitY : Vector2.Normalize(new Vector2(-way.Y, way.X));
        }
    }
}
