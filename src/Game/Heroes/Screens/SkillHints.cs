namespace Brindlemoor.Game;

/// <summary>A hero in a line-up, as far as his skill is concerned.</summary>
public readonly record struct HeroBattleData(int HeroID, int HeroLevel);

/// <summary>An enemy in a line-up. Levels count from 0.</summary>
public readonly record struct EnemyBattleData(int EnemyID, int SkillID, int EnemyLevel, int SkillLevel, int SlotId, int EnemyStar);

/// <summary>The skill of a hero or enemy as a hint tells it.</summary>
/// <param name="Level">Counted from 0.</param>
/// <param name="Next">What the next level of the skill brings; none at the highest.</param>
/// <param name="Need">What it takes, or what opens the skill at all.</param>
public sealed record SkillHint(Sprite? Icon, string Name, int Level, string Description, string? Next, string Need);
