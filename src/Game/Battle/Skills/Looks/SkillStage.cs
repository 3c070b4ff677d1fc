namespace Brindlemoor.Game.Battle;

/// <summary>
/// Belongs to one who casts, until one has seen what his skill did. What others do meanwhile has no word, number or arrow and is drawn smaller, so that
/// it doesn't lie over him. Only a boss and whom the player sends himself take it from another. Nothing of it decides anything.
/// </summary>
static class SkillStage
{
    /// <summary>He raises his arms and his skill flies, at most so long; then its number is read.</summary>
    const double Seconds = 2.2, Reading = 0.75;
    const float Small = 0.6f;

    static readonly RunStatic<Turn> Now = new(() => new());

    /// <summary>He begins; somebody else may keep it.</summary>
    public static void Ask(Agent caster, SkillShape shape)
    {
        var now = Now.Value;
        var isFirst = shape.IsBoss || BaseGameScene.Instance?.SkillTurns.Sent == caster;
        if (!isFirst && IsTakenFrom(caster) && now.Of != null && !now.Of.IsDead) return;
        (now.Of, now.Shape, now.Until) = (caster, shape, Time.Now + Seconds);
    }

    /// <summary>His skill has met the first. If he began while somebody else had it, it is his now.</summary>
    public static void Land(Agent caster, SkillShape? shape)
    {
        if (IsTakenFrom(caster)) return;
        var now = Now.Value;
        (now.Of, now.Shape, now.Until) = (caster, shape, Time.Now + Reading);
    }

    /// <summary>Whose skill is seen now.</summary>
    public static Agent? Star => Time.Now < Now.Value.Until ? Now.Value.Of : null;

    /// <summary>Somebody else has it.</summary>
    public static bool IsTakenFrom(Agent? striker) => Time.Now < Now.Value.Until && Now.Value.Of != striker;

    /// <summary>How large one sees what he does.</summary>
    public static float SizeOf(SkillShape? shape) => shape is not null && Time.Now < Now.Value.Until && Now.Value.Shape != shape ? Small : 1;

    sealed class Turn
    {
        public Agent? Of { get; set; }
        public SkillShape? Shape { get; set; }
        public double Until { get; set; }
    }
}
