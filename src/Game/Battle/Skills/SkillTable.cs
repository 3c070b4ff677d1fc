namespace Brindlemoor.Game;

/// <summary>What a skill gains with a level.</summary>
public sealed class SkillUpgradeEntity(DB_SkillUpgrade row)
{
    public int SkillId { get; } = row.SkillId;
    public BattleStats UpgradeStats { get; } = row.SkillUpgradeStats.BattleStats();
}

/// <summary>A skill of a fighter.</summary>
public sealed class SkillEntity(DB_Skill row)
{
    public int SkillId { get; } = row.SkillId;
    public BattleStats SkillStats { get; } = row.SkillStats.BattleStats();
    public List<SkillUpgradeEntity> Upgrades { get; } = [];

    public StatBattleData? GetStatData(string statType) => SkillStats.GetValueOrDefault(statType);

    /// <summary>What a stat has gained up to a level.</summary>
    public float SumUpgradeStatValueByLevel(string statType, int level) => 0f.Grow(statType, level, Upgrades, static step => step.UpgradeStats);

    /// <summary>A stat at a level of the skill.</summary>
    public float GetStatValueByLevel(string statType, int level) => SkillStats[statType].Value.Grow(statType, level, Upgrades, static step => step.UpgradeStats);
}

/// <summary>The skills of fighters.</summary>
public sealed class SkillTable : BaseDataBase
{
    public OrderedDictionary<int, SkillEntity> SkillDictionary { get; } = [];

    public override void InitDatabase()
    {
        DB_Skill.ForEachEntity(row => SkillDictionary.Add(row.SkillId, new(row)));
        DB_SkillUpgrade.ForEachEntity(AddTroopUpgrade);
    }

    public void AddTroopUpgrade(DB_SkillUpgrade entity) =>
        (GetSkillById(entity.SkillId) ?? throw new FormatException($"there is no skill {entity.SkillId}")).Upgrades.Add(new(entity));

    public SkillEntity? GetSkillById(int skillId) => SkillDictionary.GetValueOrDefault(skillId);
}
