namespace Brindlemoor.Game.Battle;

/// <summary>The agent can't use his active skill. His plain blows stay.</summary>
public sealed class Silent : StatusBase
{
    const int ActiveSkill = 0;

    protected override void OnBegin() => Lock(true);

    protected override void OnEnd()
    {
        if (!HasOther<Silent>()) Lock(false);
    }

    void Lock(bool isLocked)
    {
        // Troops have no such skill.
        if (Agent.SkillCaster.HasSkillId(ActiveSkill)) Agent.SkillCaster.SetLockSkill(ActiveSkill, isLocked);
    }
}
