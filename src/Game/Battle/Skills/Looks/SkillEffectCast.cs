namespace Brindlemoor.Game.Battle;

/// <summary>Shows the sign of a hero's skill and its name above him when the player lets him use it.</summary>
public sealed class SkillEffectCast : MonoEntity
{
    static readonly Template<SkillEffectCastItem> Item = new("Battle/SkillEffectCastItem", SkillEffectCastItem.Build);

    internal int _skillId;
    Event<int> _evtCastSkill = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtCastSkill, Show);
    }

    /// <summary>The same above somebody whom nobody plays.</summary>
    public static void Show(int skillId, Vector3 head)
    {
        var item = Pool.Shared.Spawn(Item).Get<SkillEffectCastItem>()!;
        item.Transform.LocalPosition = head + new Vector3(0, 0.7f, 0);
        item.Show(skillId);
    }

    void Show(int skillId)
    {
        if (skillId == _skillId) Show(skillId, Transform.Position);
    }
}

/// <summary>The sign itself, with a burst of sparks a moment later.</summary>
public sealed class SkillEffectCastItem : MonoEntity
{
    const float Seconds = 1.2f, SparksAfter = 0.25f, Size = 0.7f;

    readonly InvokeKey _sparks = new();
    Particles _bloomParticles = null!;
    SpriteRenderer _skillSprite = null!;
    Label _name = null!;

    internal static SceneObject Build()
    {
        var item = new SkillEffectCastItem
        {
            _skillSprite = new SpriteRenderer { Order = 20, Size = new(Size, Size) },
            _bloomParticles = new Particles { Emitter = Emitters.Sparks with { Burst = 16, Rate = 0, Direction = new(0, 360) }, Order = 21, PlaysAtOnce = false },
        };
        item._name = new Label { Bold = true, Size = 30, Align = TextAlign.Center, Outline = 4, OutlineColor = Color.Hex("#2B2448") };
        return new SceneObject("Cast") { Components = { item, item._skillSprite, item._bloomParticles, new ParticleAutoDestroy { _useTiming = true, _destroyAfterSeconds = Seconds } } }
            .With(new SceneObject("Name") { Transform = { LocalPosition = new(0, -0.55f, 0) } }.With(new SceneObject("Canvas") { Rect = { Size = new Vector2(320, 44) } }.With(new Canvas { InWorld = true, TakesTaps = false }, item._name)));
    }

    public void Show(int skillId)
    {
        _skillSprite.Sprite = Sprites.Find("BattleIconSkill", $"{skillId}");
        _name.Text = Localisation.Get($"Name_Skill/{skillId}");
        Transform.LocalScale = new(0.3f);
        Transform.TweenScale(1, SparksAfter).SetEase(Ease.OutBack);
        _sparks.Register(_bloomParticles.Play, SparksAfter);
    }
}
