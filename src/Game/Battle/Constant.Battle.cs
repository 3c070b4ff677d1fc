namespace Brindlemoor.Game;

// Stats and tickets of fights.
static partial class Constant
{
    /// <summary>Stats that every fighter has.</summary>
    public static readonly IReadOnlyDictionary<string, float> BaseStat = new Dictionary<string, float>
    {
        ["CritChance"] = 0, ["CritDamageMul"] = 1.2f, ["Evasion"] = 0, ["DamageReduction"] = 0, ["HpRegen"] = 1, ["AttackStunChance"] = 0,
        ["ReduceHeal"] = 0, ["MoreDamageAllSource"] = 0, ["MoreDamageSkill"] = 0,
    };

    /// <summary>What a hero's stats are called in a fight.</summary>
    public static readonly IReadOnlyDictionary<StatType, string> StatTypeToStatString =
        new Dictionary<StatType, string> { [StatType.ATK] = "Damage", [StatType.HP] = "MaxHp" };

    public static int GetBattleTicketMaximum(BattleType type) => type switch
    {
        BattleType.Campaign => 10,
        BattleType.BossRaid => 2,
        BattleType.Arena => 5,
        _ => 1,
    };

    /// <summary>The way of fighting that a requirement is about.</summary>
    public static BattleType GetBattleTicketRequire(RequireType type) => type switch
    {
        RequireType.WinArena => BattleType.Arena,
        RequireType.WinStageAdventure => BattleType.Adventure,
        RequireType.KillBossBossRaid => BattleType.BossRaid,
        _ => BattleType.Campaign,
    };

    /// <summary>A buff as players read it: shares in percent, shorter waits as more speed.</summary>
    public static float ConvertI2BuffStat(float buff, string statKey) => statKey switch
    {
        "Evasion" or "MoreDamageSkill" or "MaxHp" or "Damage" or "DamageReduction" or "CritChance" or "SkillDamage" or "AttackStunChance"
            or "RegenHealthPerSecond" or "MoreDamageAllSource" => buff * 100,
        "CoolDownSkill" or "ForceSubtractHealth" => MathF.Abs(buff) * 100,
        "AttackSpeed" => buff * -100,
        _ => buff,
    };
}
