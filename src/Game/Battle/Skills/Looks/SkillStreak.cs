namespace Brindlemoor.Game.Battle;

/// <summary>What a skill does to one whom it reaches; each has its own colour.</summary>
enum StreakKind { Harm, Heal, Guard }

/// <summary>
/// A shot of light from whoever casts to one whom he means, behind all who stand. It flies there
/// while he raises his arms; its tail is lost on the way, so that nobody takes it for a sign to do something.
/// </summary>
sealed class SkillStreak : WorldGraphic
{
    const int Pieces = 20, Behind = -2;
    /// <summary>In units of sprites: at his hand, at its tip, its rim and its light, the tip's own width and length.</summary>
    const float Thin = 8, Thick = 20, Rim = 4, Glow = 12, TipWide = 62, TipLong = 48;
    /// <summary>Whoever is so near is seen to be struck; an arrow would only lie over both.</summary>
    const float Neighbours = 2.6f;
    const float Growing = 0.16f, Punch = 0.5f, Fade = 0.25f, Height = 0.45f, Hand = 1.1f, Edge = 0.9f, LeastBow = 0.45f;
    /// <summary>How far it may bend, up or down; it takes the first that crosses the fewest others.</summary>
    static readonly float[] Bows = [0.14f, 0.34f, -0.2f, 0.5f, -0.4f];
    /// <summary>Seconds that it waits for its blow, and that it is seen after it.</summary>
    const double Waiting = 2.4, Seen = 0.6;
    static readonly Color Ink = Color.Hex("#2B2448"), OurHarm = Color.Hex("#FF9D1F"), TheirHarm = Color.Hex("#FF3B30"), Healing = Color.Hex("#58DC3C"), Guarding = Color.Hex("#3FA9FF");
    static readonly Template<SkillStreak> Template = new("Battle/Streak", static () => new SceneObject("Streak") { Components = { new SkillStreak { Order = Behind } } });
    static readonly RunStatic<List<SkillStreak>> All = new(() => []);

    internal Agent _caster = null!, _victim = null!;
    StreakKind _kind;
    Sprite? _round;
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

    /// <summary>What others did has been seen.</summary>
    static void FadeOthers(Agent? caster)
    {
        foreach (var old in All.Value)
            if (old._hasMet && old._caster != caster) old._until = Math.Min(old._until, Time.Now + Fade);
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
        _round = Sprites.Find("Kit/Disc");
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
        if (_round is not { } round) return;
        if (Vector2.Distance(_from, _to) < Neighbours * Sprite.PixelsPerUnit) return;
        var curve = CurveOf(_bow);
        var grown = Math.Min(1, _age / Growing);
        var size = 1 + Punch * _punch;
        var color = ColorOf(_kind, _caster == null || _caster.Identifier.TeamId == 0);
        var alpha = _alpha * (_hasMet ? 1 : 0.85f);
        Ribbon(painter, round, curve, grown, size, Glow, color.WithAlpha(alpha * 0.35f));
        Ribbon(painter, round, curve, grown, size, Rim, Ink.WithAlpha(alpha * 0.7f));
        Ribbon(painter, round, curve, grown, size, 0, color.WithAlpha(alpha));
        Ribbon(painter, round, curve, grown, size * 0.3f, 0, Color.White.WithAlpha(alpha * 0.75f), hasTip: false);
    }

    /// <summary>The middle of a disc, drawn out: its edges are soft.</summary>
    static void Ribbon(Painter painter, Sprite round, Curve curve, float grown, float size, float rim, Color color, bool hasTip = true)
    {
        var middle = (round.Uv.X + round.Uv.Z) / 2;
        var across = new Vector4(middle, round.Uv.Y, middle, round.Uv.W);
        // The tip takes the last part of the way.
        var end = Math.Max(0.05f, grown - TipLong / Math.Max(TipLong * 2, curve.Length));
        Vector2 left = default, right = default;
        for (var i = 0; i <= Pieces; i++)
        {
            var share = (float)i / Pieces;
            var time = end * share;
            var normal = curve.Normal(time) * ((Thin + (Thick - Thin) * share) * size / 2 + rim);
            var (upper, lower) = (curve.At(time) + normal, curve.At(time) - normal);
            if (i > 0) painter.Quad(round.Texture, right, lower, upper, left, across, color.WithAlpha(color.A * share * share));
            (left, right) = (upper, lower);
        }
        if (!hasTip) return;
        var (foot, point) = (curve.At(end), curve.At(grown));
        var ahead = point == foot ? Vector2.UnitX : Vector2.Normalize(point - foot);
        var wide = new Vector2(-ahead.Y, ahead.X) * (TipWide * size / 2 + rim * 1.8f);
        (foot, point) = (foot - ahead * rim, foot + ahead * (TipLong * size + rim * 1.8f));
        var center = new Vector4(middle, (round.Uv.Y + round.Uv.W) / 2, middle, (round.Uv.Y + round.Uv.W) / 2);
        painter.Quad(round.Texture, foot - wide, point, point, foot + wide, center, color);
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
