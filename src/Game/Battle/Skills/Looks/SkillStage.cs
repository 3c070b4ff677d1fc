namespace Brindlemoor.Game.Battle;

/// <summary>
/// Belongs to one who casts, until one has seen what his skill did. What others do meanwhile has no word and is drawn faintly, so that
/// it doesn't lie over him. Only a boss and whom the player sends himself take it from another. Nothing of it decides anything.
/// </summary>
static class SkillStage
{
    /// <summary>He raises his arms, his skill flies, and its number is read.</summary>
    const double Seconds = 1.7;
    /// <summary>Numbers can still be read.</summary>
    const float Faint = 0.3f, FaintNumber = 0.55f;

    static readonly RunStatic<Turn> Now = new(() => new());

    /// <summary>He begins; somebody else may keep it.</summary>
    public static void Ask(Agent caster, SkillShape shape)
    {
        var now = Now.Value;
        var isFirst = shape.IsBoss || BaseGameScene.Instance?.SkillTurns.Sent == caster;
        if (!isFirst && IsTakenFrom(caster) && now.Of != null && !now.Of.IsDead) return;
        (now.Of, now.Shape, now.Until) = (caster, shape, Time.Now + Seconds);
    }

    /// <summary>Somebody else has it.</summary>
    public static bool IsTakenFrom(Agent? striker) => Time.Now < Now.Value.Until && Now.Value.Of != striker;

    /// <summary>How clearly one sees what he does.</summary>
    public static float ClarityOf(Agent? striker) => IsTakenFrom(striker) ? Faint : 1;
    public static float ClarityOfNumber(Agent? striker) => IsTakenFrom(striker) ? FaintNumber : 1;
    public static float ClarityOf(SkillShape? shape) => shape is not null && Time.Now < Now.Value.Until && Now.Value.Shape != shape ? Faint : 1;

    sealed class Turn
    {
        public Agent? Of { get; set; }
        public SkillShape? Shape { get; set; }
        public double Until { get; set; }
    }
}
