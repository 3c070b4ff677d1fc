namespace Brindlemoor.Game.Battle;

/// <summary>
/// The ground that a leader stands on, in the colour of his side. While he raises his skill it grows and shines, and he
/// stands large before everybody else.
/// </summary>
public sealed class FighterRing : MonoEntity
{
    const float Rest = 1, Wide = 1.67f, Seconds = 0.6f, Alpha = 0.55f, Bright = 0.8f, Large = 1.22f, Rising = 0.15f;
    /// <summary>Above all others and what flies between them.</summary>
    const int Front = 4;
    /// <summary>Below all that stands, above the ground.</summary>
    const int Order = -20;

    internal Agent _agent = null!;
    internal Color _side;

    SpriteRenderer _disc = null!;
    SkeletalGraphic _graphic = null!;

    public static SceneObject Build(Agent agent, SkeletalGraphic graphic, Color side)
    {
        var ring = new FighterRing { _agent = agent, _graphic = graphic, _side = side, _disc = new SpriteRenderer { Sprite = Sprites.Find("Kit/Disc"), Size = new(1.5f, 0.5f), Order = Order, Color = side.WithAlpha(Alpha) } };
        return new SceneObject("Ring") { Components = { ring, ring._disc } };
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (_agent.SkillCaster.GetSkillById(0) is not { } skill) return;
        skill.OnCastingEvent += Grow;
        skill.OnExitEvent += Shrink;
    }

    void Grow()
    {
        Turn(_side.WithAlpha(Bright), Wide, Seconds);
        StepForward(Large, Front);
        // Whom the player lets cast tells it by himself.
        if (_agent.SkillCaster.GetSkillById(0) is { Ignore: true }) return;
        var (id, isOurs) = (_agent.Identifier.Id, _agent.Identifier.TeamId == 0);
        var skill = DataManager.Base.EnemyBattle.GetEnemyById(id)?.SkillId ?? id;
        if (DataManager.Base.SkillShape.Get(id) is { } shape) SkillEffectCast.Show(shape, skill, _agent, isOurs, isNamed: isOurs || shape.IsBoss);
    }

    void Shrink()
    {
        Turn(_side.WithAlpha(Alpha), Rest, Seconds / 3);
        StepForward(1, 0);
    }

    void StepForward(float size, int order)
    {
        _graphic.LayerOrder(order);
        var body = _graphic._skeletonAnimation!.Transform.Parent!;
        Tweens.Kill(body);
        body.TweenScale(size, Rising).SetEase(Ease.OutBack);
    }

    void Turn(Color color, float scale, float seconds)
    {
        Tweens.Kill(Object);
        Transform.TweenScale(scale, seconds);
        _disc.TweenColor(color, seconds);
    }
}
