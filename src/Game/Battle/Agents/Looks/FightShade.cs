namespace Brindlemoor.Game.Battle;

/// <summary>
/// A light in which somebody stands while he casts; when a boss does, dusk falls on the ground. Not everybody
/// has such a moment: between two of them the field is calm. Time holds its breath for a leader who falls. It hangs on the camera.
/// </summary>
sealed class FightShade : MonoEntity
{
    const float Usual = 0.24f, Great = 0.45f, Quick = 9;
    /// <summary>As long as he raises his arms, and until one has seen whom it met.</summary>
    const double Seconds = 1.15, BossSeconds = 2.7, Calm = 3.5;
    const float Held = 0.35f, HeldSeconds = 0.4f;
    /// <summary>When a skill takes so much of a leader, all stop for a few pictures.</summary>
    const float Heavy = 0.22f, Stopped = 0.06f, StoppedSeconds = 0.07f;
    /// <summary>Of the light in which he stands, for a width of 1.</summary>
    const float Wide = 1.5f;
    const int Behind = -18, Ground = -30;
    static readonly Color Lamp = Color.Hex("#FFF0B8");

    readonly InvokeKey _breath = new();
    Veil _veil = null!;
    SpriteRenderer _beam = null!;
    Agent? _star;
    Event<SkillSeen> _evtSkillSeen = null!;
    Event<bool> _evtBattleEnd = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    double _until, _next;
    float _wanted, _dark;
    Color _evening;

    public static SceneObject Build()
    {
        var shade = new FightShade { _veil = new() { Order = Ground, Color = Color.Clear }, _beam = new() { Sprite = Sprites.Find("Effect/Beam"), Glows = true, Order = Behind, Color = Color.Clear } };
        return new SceneObject("Shade") { Components = { shade, shade._veil }, Children = { new SceneObject("Beam") { Components = { shade._beam } } } };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtSkillSeen, OnSkillSeen);
        Hear(_evtBattleEnd, _ => _until = 0);
        Hear(_eventAgentDie, OnAgentDie);
        Hear(_eventDamageAfterHit, OnHit);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_star != null && _star.IsDead) _until = Math.Min(_until, Time.Now);
        _dark += ((Time.Now < _until ? _wanted : 0) - _dark) * Math.Min(1, Quick * Time.Delta);
        // Only the blow of a boss colours the land: over everything, again and again, it would make the picture dull.
        _veil.Color = _evening.WithAlpha(Math.Max(0, _dark - Usual));
        if (_star == null) return;
        _beam.Transform.Position = ElbowRoom.PlaceOf(_star);
        _beam.Transform.LocalScale = new(_star.Width * Wide);
        _beam.Color = Lamp.WithAlpha(Math.Min(1, _dark / Usual));
    }

    void OnSkillSeen(SkillSeen skill)
    {
        if (!skill.Shape.IsBoss && Time.Now < _next)
        {
            // Whoever casts while it is still dark has the light.
            if (Time.Now < _until) _star = skill.Caster;
            return;
        }
        (_wanted, _until) = (skill.Shape.IsBoss ? Great : Usual, Time.Now + (skill.Shape.IsBoss ? BossSeconds : Seconds));
        if (BaseGameScene.Instance?.Object.Get<LandAround>() is { } land) _evening = land.Evening;
        (_next, _star) = (_until + Calm, skill.Caster);
    }

    /// <summary>A leader's fall turns a fight. The last one has a moment of his own.</summary>
    void OnAgentDie(AgentDieArgs fallen)
    {
        if (!fallen.Agent.HasTag(Tagger.Troop) && fallen.Agent.Identifier.Team is { Allies.Count: > 1 }) HoldBreath();
    }

    /// <summary>In a raid the clock would run on.</summary>
    void OnHit(DamageAfterHit hit)
    {
        if (hit.DamageSource.DamageSourceDeal == DamageSourceDeal.Skill && !hit.Defender.HasTag(Tagger.Troop) && BaseGameScene.Instance is not BossRaidGameScene
            && hit.HitResult.Damage >= hit.Defender.HealthEngine.MaxHealth * Heavy) HoldBreath(Stopped, StoppedSeconds);
    }

    void HoldBreath(float held = Held, float seconds = HeldSeconds)
    {
        if (_breath.IsRunning || Time.Scale == 0) return;
        var (speed, slow) = (Time.Scale, Time.Scale * held);
        Time.Scale = slow;
        _breath.Register(() =>
        {
            // Whoever has stopped the fight meanwhile, or chosen another speed, is right.
            if (Time.Scale == slow) Time.Scale = speed;
        }, seconds, Segment.RealtimeUpdate);
    }

    /// <summary>Lies on the land, under all that stands on it.</summary>
    sealed class Veil : WorldGraphic
    {
        /// <summary>Further than any window shows.</summary>
        const float Far = 4000;

        protected override Rect Reach => new(-Far, -Far, 2 * Far, 2 * Far);
        protected override void Draw(Painter painter) => painter.Fill(Reach, Color.White);
    }
}
