namespace Brindlemoor.Game.Battle;

/// <summary>
/// Warns of an enemy's skill that will cost a hero much of what he has left, while there is time for an answer: a sign above whoever
/// is meant, and a red place that fills up under him. Only the next of them all is told. It only foresees; the fight doesn't know of it.
/// </summary>
sealed class FighterThreat : MonoEntity
{
    /// <summary>Seconds before he begins, and until his blow lands.</summary>
    const float Ahead = 1.5f, Raising = 0.62f, Least = 1, Flat = 0.4f, Above = 0.4f, Beat = 11, Hair = 0.08f;
    /// <summary>So small that it hides nobody.</summary>
    const float Wide = 72;
    /// <summary>The part of his health that is worth a warning.</summary>
    const float Grave = 0.5f;
    const int Ground = -15, Top = 25;
    static readonly Color Red = Color.Hex("#FF2A1F");

    static readonly Template<ThreatSeen> Seen = new("Battle/Threat", static () =>
    {
        static SpriteRenderer Disc(float alpha) => new() { Sprite = Sprites.Find("Kit/Disc"), Order = Ground, Color = Red.WithAlpha(alpha) };
        var sign = Ui.Picture("Kit/Round").Size(Wide, Wide).Set<Image>(static ground => ground.Color = Red).Named("Coming").With(Ui.Text("!", 60).Fill());
        var canvas = new SceneObject("Sign").With(new SceneObject("Canvas") { Rect = { Size = new Vector2(Wide) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Top }).With(sign));
        var made = new ThreatSeen { Place = Disc(0.35f), Fill = Disc(0.6f), Sign = canvas };
        return new SceneObject("Threat") { Components = { made },
            Children = { made.Sign, new SceneObject("Place") { Components = { made.Place } }, new SceneObject("Fill") { Components = { made.Fill } } } };
    });

    static readonly RunStatic<Turn> Next = new(() => new());

    internal Agent _agent = null!;
    internal SkillShape _shape = null!;
    ThreatSeen? _seen;
    float _age, _raised;
    Agent? _meant;

    /// <summary>Bosses have marks of their own, and help is no threat.</summary>
    public static FighterThreat? Of(Agent agent, SkillShape shape) =>
        shape.IsBoss || shape.Archetype == SkillArchetype.Gift ? null : new() { _agent = agent, _shape = shape };

    /// <summary>The leader whom his skill would meet now; none as long as chance can still choose another.</summary>
    public static Agent? Meant(Agent agent, SkillShape shape)
    {
        var enemies = agent.Identifier.Team?.Enemies ?? [];
        var meant = shape switch
        {
            { Archetype: SkillArchetype.Gift } => null,
            { Archetype: SkillArchetype.Dash } => enemies.FindNearest(agent.Transform.Position),
            { Aim: SkillAim.Target or SkillAim.Follow } => agent.TargetFinder.AgentTarget,
            { Aim: SkillAim.Weakest } => SpawnEffectToLowestTargetOnAnimationEvent.FindLowestTarget(enemies, areHeroes: agent.Identifier.TeamId != 0),
            { Aim: SkillAim.Back } => Only(enemies, SkillTrees.BackTag) ?? (enemies.Exists(static enemy => enemy.CanBeHit() && enemy.HasTag(SkillTrees.BackTag)) ? null : OnlyLeader(enemies)),
            { Aim: SkillAim.Leader } => OnlyLeader(enemies),
            _ => null,
        };
        return meant.CanBeHit() && !meant!.HasTag(Tagger.Troop) ? meant : null;
    }

    static Agent? OnlyLeader(List<Agent> enemies) => Only(enemies, Tagger.Hero) ?? Only(enemies, Tagger.Enemy);

    static Agent? Only(List<Agent> enemies, string tag)
    {
        var all = enemies.FindAll(enemy => enemy.CanBeHit() && enemy.HasTag(tag));
        return all.Count == 1 ? all[0] : null;
    }

    protected override void OnDisabled()
    {
        Hide();
        base.OnDisabled();
    }

    void Hide()
    {
        if (_seen != null) Pool.Shared.Despawn(_seen.Object);
        _seen = null;
        if (Next.Value.Of == this) Next.Value.Of = null;
    }

    /// <summary>From 0 to 1; below 0 there is nothing to fear.</summary>
    float Foresee(ISkill skill)
    {
        if (!_agent.AI || _agent.IsDead || skill.IsLocked || _agent.BrainEngine.Locked) return -1;
        if (skill.IsExecuting)
        {
            _raised += Time.Delta;
            return _raised < Raising ? (Ahead + _raised) / (Ahead + Raising) : -1;
        }
        if (_raised > 0 && _raised < Raising - Hair && !_agent.IsDead) _agent.GetInChildren<HitTexts>()?.ShowStopped();
        _raised = 0;
        var left = skill.IsCooldown ? skill.RemainingCooldownTime : 0;
        return left < Ahead ? (Ahead - left) / (Ahead + Raising) : -1;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        var share = _agent.SkillCaster.GetSkillById(0) is { } skill ? Foresee(skill) : -1;
        if (share < 0) _meant = null;
        // Once he is warned he stays so, whatever he gets back meanwhile.
        else if (Meant(_agent, _shape) is { } meant && (meant == _meant || SkillMoments.BlowOf(_agent, _shape) > meant.HealthEngine.CurrentHealth * Grave)) _meant = meant;
        else (share, _meant) = (-1, null);
        // Whoever raises his weapon already comes before all who only could.
        if (share >= 0 && (Next.Value.Of == null || _raised > 0 && Next.Value.Of._raised == 0)) Next.Value.Of = this;
        if (share < 0 || Next.Value.Of != this)
        {
            Hide();
            return;
        }
        if (_seen == null)
            _seen = Pool.Shared.Spawn(Seen).Get<ThreatSeen>()!;
        _age += Time.Delta;
        var head = ElbowRoom.PlaceOf(_meant!) + new Vector3(0, FighterLooks.TopOf(_meant!) + Above, 0);
        (_seen.Sign.Transform.Position, _seen.Sign.Transform.LocalScale) = (HitText.WithinSign(head, Wide / 2 / Sprite.PixelsPerUnit + 0.15f), new Vector3(1 + 0.07f * MathF.Sin(_age * Beat)));
        var wide = 2 * Math.Max(Least, _shape.Radius);
        _seen.Place.Transform.Position = _seen.Fill.Transform.Position = ElbowRoom.PlaceOf(_meant!);
        (_seen.Place.Size, _seen.Fill.Size) = (new(wide, wide * Flat), new Vector2(wide, wide * Flat) * share);
    }

    /// <summary>Whose skill comes next.</summary>
    sealed class Turn
    {
        public FighterThreat? Of { get; set; }
    }

    /// <summary>What one sees of it.</summary>
    sealed class ThreatSeen : MonoEntity
    {
        public required SceneObject Sign { get; init; }
        public required SpriteRenderer Place { get; init; }
        public required SpriteRenderer Fill { get; init; }
    }
}
