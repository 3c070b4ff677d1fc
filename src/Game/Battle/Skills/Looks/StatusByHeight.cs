namespace Brindlemoor.Game.Battle;

/// <summary>Puts the picture of a status on its agent and fits it to him: troops are half as tall as leaders.</summary>
public sealed class StatusByHeight : StatusPlacement
{
    /// <summary>A leader's height, for which the pictures are drawn.</summary>
    const float Drawn = 2.4f;

    /// <summary>From his feet, in heights of his own.</summary>
    internal Vector2 _place;

    Transform? _body;
    float _height;

    public override void Place(Transform transform, Agent agent)
    {
        // What a whole rank has is seen on its leader.
        (_body, _height, transform.LocalScale) = (agent.Object.Find("Body")?.Transform, agent.Height, new(agent.HasTag(Tagger.Troop) ? 0 : agent.Height / Drawn));
        Follow();
        // What strengthens somebody is good news for his own side only.
        if (Get<SpriteRenderer>() is { Sprite.Name: "Condition/Up" } arrows) arrows.Color = FighterLooks.ColorOf(agent);
    }

    /// <summary>He may be drawn a step beside the place where he stands.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Follow();
    }

    void Follow()
    {
        if (_body != null) Transform.Position = _body.Position + (_place * _height).At(0);
    }
}
