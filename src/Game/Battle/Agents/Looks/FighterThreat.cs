namespace Brindlemoor.Game.Battle;

/// <summary>
/// Warns of an enemy's next skill while there is time for an answer: a sign above his head, and a red place that fills up under
/// whoever is meant. It only foresees; the fight doesn't know of it.
/// </summary>
sealed class FighterThreat : MonoEntity
{
    /// <summary>Seconds before he begins, and until his blow lands.</summary>
    const float Ahead = 1.5f, Raising = 0.62f, Least = 1, Flat = 0.4f, Above = 0.62f, Beat = 11;
    const int Ground = -15;
    static readonly Color Red = Color.Hex("#FF2A1F");

    internal Agent _agent = null!;
    internal SkillShape _shape = null!;
    SceneObject _sign = null!;
    SpriteRenderer _place = null!, _fill = null!;
    float _age, _raised;

    /// <summary>Bosses have marks of their own, and help is no threat.</summary>
    public static SceneObject? Build(Agent agent, SkillShape shape)
    {
        if (shape.IsBoss || shape.Archetype == SkillArchetype.Gift) return null;
        static SpriteRenderer Disc(float alpha) => new() { Sprite = Sprites.Find("Kit/Disc"), Order = Ground, Color = Red.WithAlpha(alpha), Enabled = false };
        var made = new FighterThreat { _agent = agent, _shape = shape, _place = Disc(0.35f), _fill = Disc(0.6f), _sign = BossMark.Warning() };
        made._sign.Active = false;
        return new SceneObject("Threat") { Components = { made }, Children = { made._sign, new SceneObject("Place") { Components = { made._place } }, new SceneObject("Fill") { Components = { made._fill } } } };
    }

    /// <summary>From 0 to 1; below 0 there is nothing to fear.</summary>
    float Foresee(ISkill skill)
    {
        if (!_agent.AI || _agent.IsDead || skill.IsLocked) return -1;
        if (skill.IsExecuting)
        {
            _raised += Time.Delta;
            return _raised < Raising ? (Ahead + _raised) / (Ahead + Raising) : -1;
        }
        _raised = 0;
        var left = skill.IsCooldown ? skill.RemainingCooldownTime : 0;
        return left < Ahead ? (Ahead - left) / (Ahead + Raising) : -1;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var share = _agent.SkillCaster.GetSkillById(0) is { } skill ? Foresee(skill) : -1;
        var meant = share < 0 || _shape.Aim is not (SkillAim.Target or SkillAim.Follow) ? null : _agent.TargetFinder.AgentTarget;
        var isPlaced = meant != null && !meant.HasTag(Tagger.Troop);
        (_sign.Active, _place.Enabled, _fill.Enabled) = (share >= 0, isPlaced, isPlaced);
        if (share < 0) return;
        _age += Time.Delta;
        var head = ElbowRoom.PlaceOf(_agent) + new Vector3(0, _agent.Height + Above, 0);
        (_sign.Transform.Position, _sign.Transform.LocalScale) = (head, new Vector3(0.8f + 0.14f * MathF.Sin(_age * Beat)));
        if (!isPlaced) return;
        var wide = 2 * Math.Max(Least, _shape.Radius);
        _place.Transform.Position = _fill.Transform.Position = ElbowRoom.PlaceOf(meant!);
        (_place.Size, _fill.Size) = (new(wide, wide * Flat), new Vector2(wide, wide * Flat) * share);
    }
}
