namespace Brindlemoor.Game.Battle;

/// <summary>Pictures of what happens in a fight. Where nobody looks on there are none, and the fight is the same.</summary>
public static class FightEffects
{
    public static SceneObject? Show(Template? template, Vector3 at)
    {
        if (template is null || !BaseGameScene.IsSeen) return null;
        var effect = Pool.Shared.Spawn(template);
        effect.Transform.Position = at;
        return effect;
    }

    /// <summary>One of its own, which its maker or its template ends.</summary>
    public static SceneObject? Make(Template? template, Vector3 at)
    {
        if (template is null || !BaseGameScene.IsSeen) return null;
        var effect = template.Spawn();
        effect.Transform.Position = at;
        return effect;
    }
}
