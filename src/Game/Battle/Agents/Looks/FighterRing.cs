namespace Brindlemoor.Game.Battle;

/// <summary>
/// The ground that a leader stands on, in the colour of his side. While he raises his skill it grows and shines, and he
/// stands large before everybody else; whom the skill meets steps forward too.
/// </summary>
public sealed class FighterRing : MonoEntity
{
    const float Rest = 1, Wide = 1.5f, Seconds = 0.6f, Alpha = 0.42f, Bright = 0.66f, Casting = 1.24f, Rising = 0.15f, Met = 1.1f;
    /// <summary>How large a leader fights: a tall, narrow window has the room.</summary>
    internal static float Fighting => WidePage.IsWide ? 1.04f : 1.12f;
    /// <summary>Below all that stands, above the ground.</summary>
    const int Order = -20;

    internal Agent _agent = null!;
    internal Color _side;

    Event<SkillSeen> _evtSkillSeen = null!;
    SpriteRenderer _disc = null!;
    SkeletalGraphic _graphic = null!;
    double _metUntil;
    bool _isCasting, _isFighting;
    float _tall = 1;

    public static SceneObject Build(Agent agent, SkeletalGraphic graphic, Color side)
    {
        var ring = new FighterRing { _agent = agent, _graphic = graphic, _side = side,
            _disc = new SpriteRenderer { Sprite = Sprites.Find("Kit/Disc"), Size = new(1.9f, 0.62f), Order = Order, Color = side.WithAlpha(Alpha) } };
        return new SceneObject("Ring") { Components = { ring, ring._disc } };
    }

    /// <summary>A skill has met him.</summary>
    public void Meet()
    {
        _metUntil = Time.Now + Met;
        StepIntoLight(true);
    }

    /// <summary>Whoever leads an elite fight towers over the others, most of all while he waits.</summary>
    public void Tower(float waiting, float fighting)
    {
        _graphic._skeletonAnimation!.Transform.Parent!.LocalScale *= waiting;
        _tall = fighting;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (_agent.SkillCaster.GetSkillById(0) is not { } skill) return;
        skill.OnCastingEvent += Grow;
        skill.OnExitEvent += Shrink;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Nobody shrinks between two waves of a raid.
        var isFighting = _agent.AI || _isFighting && BaseGameScene.Instance is BossRaidGameScene { IsUnderWay: true };
        if (_isFighting != isFighting)
        {
            _isFighting = isFighting;
            if (!_isCasting) StepForward(false);
        }
        if (_metUntil == 0 || Time.Now < _metUntil) return;
        _metUntil = 0;
        StepIntoLight(_isCasting);
    }

    /// <summary>Whom he fights is meant; others are shown when he has chosen them.</summary>
    void Point(SkillShape shape)
    {
        if (FighterThreat.Meant(_agent, shape) is not { } meant) return;
        SkillStreak.Aim(_agent, meant);
        meant.GetInChildren<FighterRing>()?.Meet();
    }

    void Grow()
    {
        _isCasting = true;
        Turn(_side.WithAlpha(Bright), Wide, Seconds);
        StepForward(true);
        if (DataManager.Base.SkillShape.Get(_agent.Identifier.Id) is not { } shape) return;
        Point(shape);
        _evtSkillSeen.Raise(new(_agent, shape));
    }

    void Shrink()
    {
        _isCasting = false;
        _metUntil = Time.Now + Met / 2;
        Turn(_side.WithAlpha(Alpha), Rest, Seconds / 3);
        StepForward(false);
    }

    /// <summary>Before all others.</summary>
    void StepIntoLight(bool isLit) => _graphic._skeletonAnimation!.Glows = isLit;

    void StepForward(bool isCasting)
    {
        StepIntoLight(_isCasting || _metUntil > 0);
        var body = _graphic._skeletonAnimation!.Transform.Parent!;
        Tweens.Kill(body);
        // A giant is large enough.
        var (fighting, casting) = FighterLooks.IsGiant(_agent) ? (1, 1.1f) : (Fighting, Fighting * Casting);
        body.TweenScale((isCasting ? casting : _isFighting ? fighting : 1) * _tall, Rising).SetEase(Ease.OutBack);
    }

    void Turn(Color color, float scale, float seconds)
    {
        Tweens.Kill(Object);
        Transform.TweenScale(scale, seconds);
        _disc.TweenColor(color, seconds);
    }
}
