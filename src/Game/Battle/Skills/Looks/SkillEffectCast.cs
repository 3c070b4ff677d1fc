namespace Brindlemoor.Game.Battle;

/// <summary>Shows the sign of a hero's skill above him when the player lets him use it.</summary>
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

    void Show(int skillId)
    {
        if (skillId != _skillId) return;
        var item = Pool.Shared.Spawn(Item).Get<SkillEffectCastItem>()!;
        item.Transform.LocalPosition = Transform.Position;
        item.Show(skillId);
    }
}

/// <summary>The sign itself, with a burst of sparks a moment later.</summary>
public sealed class SkillEffectCastItem : MonoEntity
{
    const float Seconds = 1.2f, SparksAfter = 0.25f, Size = 0.7f;

    readonly InvokeKey _sparks = new();
    Particles _bloomParticles = null!;
    SpriteRenderer _skillSprite = null!;

    internal static SceneObject Build()
    {
        var item = new SkillEffectCastItem
        {
            _skillSprite = new SpriteRenderer { Order = 20, Size = new(Size, Size) },
            _bloomParticles = new Particles { Emitter = Emitters.Sparks with { Burst = 16, Rate = 0, Direction = new(0, 360) }, Order = 21, PlaysAtOnce = false },
        };
        return new SceneObject("Cast") { Components = { item, item._skillSprite, item._bloomParticles, new ParticleAutoDestroy { _useTiming = true, _destroyAfterSeconds = Seconds } } };
    }

    public void Show(int skillId)
    {
        _skillSprite.Sprite = Sprites.Find("BattleIconSkill", $"{skillId}");
        Transform.LocalScale = new(0.3f);
        Transform.TweenScale(1, SparksAfter).SetEase(Ease.OutBack);
        _sparks.Register(_bloomParticles.Play, SparksAfter);
    }
}
