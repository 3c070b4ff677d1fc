namespace Brindlemoor.Game.Battle;

/// <summary>Puts the picture of a status on its agent and fits it to him: troops are half as tall as leaders.</summary>
public sealed class StatusByHeight : StatusPlacement
{
    /// <summary>A leader's height, for which the pictures are drawn.</summary>
    const float Drawn = 2.4f;

    /// <summary>From his feet, in heights of his own.</summary>
    internal Vector2 _place;

    public override void Place(Transform transform, Agent agent) =>
        (transform.Position, transform.LocalScale) = (agent.Transform.Position + (_place * agent.Height).At(0), new(agent.Height / Drawn));
}
