namespace Brindlemoor.Game.Battle;

/// <summary>
/// Falls on the whole field while somebody casts, so that one sees nobody but him and those whom he meets. Whom the player sent
/// himself has it darker, and time holds its breath for him as for a leader who falls. It hangs on the camera.
/// </summary>
sealed class FightShade : MonoEntity
{
    const float Usual = 0.18f, Deep = 0.28f, Great = 0.55f, Quick = 9;
    /// <summary>As long as he raises his arms, and until one has seen whom it met.</summary>
    const double Seconds = 0.95, BossSeconds = 2.7;
    const float Held = 0.35f, HeldSeconds = 0.4f;
    static readonly Color Night = Color.Hex("#232A5C");

    readonly InvokeKey _breath = new();
    Veil _veil = null!;
    Event<SkillSeen> _evtSkillSeen = null!;
    Event<bool> _evtBattleEnd = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    double _until;
    float _wanted, _dark;

    public static SceneObject Build()
    {
        var shade = new FightShade { _veil = new() { Color = Color.Clear } };
        return new SceneObject("Shade") { Components = { shade, shade._veil } };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtSkillSeen, OnSkillSeen);
        Hear(_evtBattleEnd, _ => _until = 0);
        Hear(_eventAgentDie, OnAgentDie);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _dark += ((Time.Now < _until ? _wanted : 0) - _dark) * Math.Min(1, Quick * Time.Delta);
        _veil.Color = Night.WithAlpha(_dark);
    }

    void OnSkillSeen(SkillSeen skill)
    {
        var isSent = BaseGameScene.Instance?.SkillTurns.Sent == skill.Caster;
        (_wanted, _until) = (skill.Shape.IsBoss ? Great : isSent ? Deep : Usual, Time.Now + (skill.Shape.IsBoss ? BossSeconds : Seconds));
        if (isSent) HoldBreath();
    }

    /// <summary>A leader's fall turns a fight. The last one has a moment of his own.</summary>
    void OnAgentDie(AgentDieArgs fallen)
    {
        if (!fallen.Agent.HasTag(Tagger.Troop) && fallen.Agent.Identifier.Team is { Allies.Count: > 1 }) HoldBreath();
    }

    void HoldBreath()
    {
        if (_breath.IsRunning || Time.Scale == 0) return;
        var (speed, slow) = (Time.Scale, Time.Scale * Held);
        Time.Scale = slow;
        _breath.Register(() =>
        {
            // Whoever has stopped the fight meanwhile, or chosen another speed, is right.
            if (Time.Scale == slow) Time.Scale = speed;
        }, HeldSeconds, Segment.RealtimeUpdate);
    }

    /// <summary>Lies over all that stands, under what shines by itself.</summary>
    sealed class Veil : WorldGraphic
    {
        /// <summary>Further than any window shows.</summary>
        const float Far = 4000;

        public override float Depth => float.MinValue;
        protected override Rect Reach => new(-Far, -Far, 2 * Far, 2 * Far);
        protected override void Draw(Painter painter) => painter.Fill(Reach, Color.White);
    }
}
