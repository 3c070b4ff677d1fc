namespace Brindlemoor.Game.Battle;

/// <summary>
/// Shines up from the ground around one whom a skill helps, and goes with him. A badge on his chest says how: healed, guarded or stronger.
/// </summary>
sealed class GiftLight : MonoEntity
{
    const float Seconds = 1.5f, Coming = 0.2f, Going = 0.35f;
    /// <summary>For a width of 1.</summary>
    const float Wide = 1.15f;
    const float Badge = 0.72f, Glyph = 0.48f, Well = 0.97f, Chest = 0.24f, Rise = 0.12f;
    const int Behind = -3, Front = 22;

    /// <summary>Green and blue are good news.</summary>
    static readonly Color Theirs = Color.Hex("#A04DFF");
    static readonly Template<GiftLight> Template = new("Battle/GiftLight", static () =>
    {
        var light = new GiftLight
        {
            _beam = new() { Sprite = Sprites.Find("Effect/Beam"), Order = Behind },
            _plate = new() { Sprite = Sprites.Find("Kit/Round"), Size = new(Badge), Order = Front, Glows = true },
            _sign = new() { Size = new(Glyph), Order = Front + 1, Glows = true },
        };
        return new SceneObject("GiftLight") { Components = { light } }
            .With(new SceneObject("Beam") { Components = { light._beam } }, new SceneObject("Badge") { Components = { light._plate } }.With(new SceneObject("Sign") { Components = { light._sign } }));
    });
    static readonly RunStatic<List<GiftLight>> All = new(() => []);

    SpriteRenderer _beam = null!, _plate = null!, _sign = null!;
    internal Agent _agent = null!;
    Color _color;
    float _age;

    public static void Show(StatusBase status, StreakKind kind)
    {
        if (!BaseGameScene.IsSeen || status.Agent.HasTag(Tagger.Troop)) return;
        // Whoever is well isn't healed.
        if (kind == StreakKind.Heal && status.Agent.HealthEngine.HealthPercentage > Well) return;
        // One skill may help him in several ways: the first is told.
        foreach (var shown in All.Value)
            if (shown._agent == status.Agent) return;
        var light = Pool.Shared.Spawn(Template).Get<GiftLight>()!;
        (light._agent, light._color, light._age) = (status.Agent, status.Agent.Identifier.TeamId == 0 ? SkillStreak.ColorOf(kind, isOurs: true) : Theirs, 0);
        light._sign.Sprite = Sprites.Find(kind == StreakKind.Heal ? "Sign/Plus" : status is StatStatus ? "Sign/Up" : "Sign/Shield");
        light.Place();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        All.Value.Add(this);
    }

    protected override void OnDisabled()
    {
        All.Value.Remove(this);
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _age += Time.Delta;
        if (_age >= Seconds || _agent == null || _agent.IsDead) Pool.Shared.Despawn(Object);
        else Place();
    }

    void Place()
    {
        var come = Math.Min(1, _age / Coming);
        var alpha = Math.Min(1, (Seconds - _age) / Going);
        Transform.Position = ElbowRoom.PlaceOf(_agent);
        _beam.Transform.LocalScale = new(_agent.Width * Wide, _agent.Height / 2 * come, 1);
        _beam.Color = _color.WithAlpha(alpha);
        var badge = _plate.Transform;
        // Beside him one would take it for somebody else's.
        badge.LocalPosition = new(0, _agent.Height * Chest + Rise * come, 0);
        badge.LocalScale = new(0.5f + 0.5f * come);
        _plate.Color = _color.WithAlpha(alpha);
        _sign.Color = Color.White.WithAlpha(alpha);
    }
}
