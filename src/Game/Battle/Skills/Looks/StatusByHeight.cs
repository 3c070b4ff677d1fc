namespace Brindlemoor.Game.Battle;

/// <summary>Puts the picture of a status on its agent and fits it to him: troops are half as tall as leaders.</summary>
public sealed class StatusByHeight : StatusPlacement
{
    /// <summary>A leader's height, for which the pictures are drawn.</summary>
    const float Drawn = 2.4f;

    /// <summary>From his feet, in heights of his own.</summary>
    internal Vector2 _place;

    /// <summary>What only makes him stronger or weaker is seen for a moment.</summary>
    const double Told = 1.5;

    Transform? _body;
    double _until;
    float _height;

    public override void Place(Transform transform, Agent agent)
    {
        // What a whole rank has is seen on its leader.
        (_body, _height, transform.LocalScale) = (agent.Object.Find("Body")?.Transform, agent.Height, new(agent.HasTag(Tagger.Troop) ? 0 : agent.Height / Drawn));
        Follow();
        if (Get<SpriteRenderer>() is not { } picture) return;
        picture.Enabled = true;
        _until = picture.Sprite?.Name is "Condition/Up" or "Condition/Down" ? Time.Now + Told : double.MaxValue;
        // What strengthens somebody is good news for his own side only.
        if (picture.Sprite?.Name == "Condition/Up") picture.Color = FighterLooks.ColorOf(agent);
    }

    /// <summary>He may be drawn a step beside the place where he stands.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Follow();
        if (Time.Now < _until || Get<SpriteRenderer>() is not { } picture) return;
        (picture.Enabled, _until) = (false, double.MaxValue);
    }

    void Follow()
    {
        if (_body != null) Transform.Position = _body.Position + (_place * _height).At(0);
    }
}
