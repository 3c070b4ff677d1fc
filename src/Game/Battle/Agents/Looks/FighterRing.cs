namespace Brindlemoor.Game.Battle;

/// <summary>The ground that a leader stands on, in the colour of his side. It grows in the light of his skill while he raises it.</summary>
public sealed class FighterRing : MonoEntity
{
    const float Rest = 1, Wide = 1.67f, Seconds = 0.6f, Alpha = 0.55f, Bright = 0.8f;
    /// <summary>Below all that stands, above the ground.</summary>
    const int Order = -20;

    internal Agent _agent = null!;
    internal Color _side, _light;

    SpriteRenderer _disc = null!;

    public static SceneObject Build(Agent agent, Color side, Color light)
    {
        var ring = new FighterRing { _agent = agent, _side = side, _light = light, _disc = new SpriteRenderer { Sprite = Sprites.Find("Kit/Disc"), Size = new(1.5f, 0.5f), Order = Order, Color = side.WithAlpha(Alpha) } };
        return new SceneObject("Ring") { Components = { ring, ring._disc } };
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (_agent.SkillCaster.GetSkillById(0) is not { } skill) return;
        skill.OnCastingEvent += Grow;
        skill.OnExitEvent += Shrink;
    }

    void Grow() => Turn(_light.WithAlpha(Bright), Wide, Seconds);
    void Shrink() => Turn(_side.WithAlpha(Alpha), Rest, Seconds / 3);

    void Turn(Color color, float scale, float seconds)
    {
        Tweens.Kill(Object);
        Transform.TweenScale(scale, seconds);
        _disc.TweenColor(color, seconds);
    }
}
