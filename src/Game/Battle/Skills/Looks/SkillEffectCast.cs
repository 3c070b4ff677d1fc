/*
 * Pops up a skill's icon above a fighter when an event brings that skill's id. The listener drops
 * other ids, looks for the fighter among its parents and takes an item from the shared pool. The
 * item is placed once, plays its tweens from there without following him, and returns to the pool
 * when its fade ends.
 */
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
        if (skillId != _skillId || GetInParent<Agent>() is not { } hero) return;
        Pool.Shared.Spawn(Item).Get<SkillEffectCastItem>()!.Show(skillId, ElbowRoom.PlaceOf(hero) + new Vector3(0, FighterLooks.TopOf(hero), 0));
    }
}

/// <summary>The sign itself: it pops up, sparkles and fades.</summary>
public sealed class SkillEffectCastItem : MonoEntity
{
    const float SparksAfter = 0.25f, Rise = 0.4f, Stay = 0.45f, Fade = 0.2f, Size = 0.6f, Above = 0.55f, Beside = 1.15f;
    const int Front = 21;

    readonly InvokeKey _sparks = new();
    Particles _bloomParticles = null!;
    SpriteRenderer _skillSprite = null!;

    internal static SceneObject Build()
    {
        var item = new SkillEffectCastItem
        {
            _bloomParticles = new Particles { Emitter = Emitters.Sparks with { Burst = 8, Rate = 0, Direction = new(0, 360) }, Order = Front, PlaysAtOnce = false },
            _skillSprite = new SpriteRenderer { Order = Front, Size = new(Size) },
        };
        return new SceneObject("Cast") { Components = { item, item._bloomParticles, item._skillSprite } };
    }

    /// <summary>
    /// A pooled item comes back see-through and at full size, so colour and scale are set anew
    /// before the tweens start.
    /// </summary>
    public void Show(int skillId, Vector3 at)
    {
        (_skillSprite.Sprite, _skillSprite.Color) = (Sprites.Find("BattleIconSkill", $"{skillId}"), Color.White);
        // His health is seen, too: it stands over that, or beside it where there is no room, towards the middle.
        at.Y += Above;
        var free = HitText.WithinSign(at);
        // A lowered height means there was no room above: left of the camera's middle the sign
        // moves 1.15 to the right, otherwise to the left.
        if (free.Y < at.Y && Camera.Main is { } camera) free.X += at.X < camera.Transform.Position.X ? Beside : -Beside;
        at = free;
        (Transform.Position, Transform.LocalScale) = (at, new(0.3f));
        Transform.TweenScale(1, SparksAfter).SetEase(Ease.OutBack);
        Transform.TweenPosition((at + new Vector3(0, Rise, 0)).XY(), Stay);
        // The fade waits for the rise to end, so the item is given back after 0.45 + 0.2 = 0.65
        // seconds.
        _skillSprite.TweenColor(Color.White.WithAlpha(0), Fade).SetDelay(Stay).OnComplete(() => Pool.Shared.Despawn(Object));
        _sparks.Register(_bloomParticles.Play, SparksAfter);
    }
}
