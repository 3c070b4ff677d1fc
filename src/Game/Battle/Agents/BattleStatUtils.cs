namespace Brindlemoor.Game;

/// <summary>
/// What rows and saves make of a fighter, his troop and his skill. Fights and screens ask here, so both have the same
/// numbers. In a list of heroes -1 is an empty place.
/// </summary>
public static class BattleStatUtils
{
    const string CoolDown = "CoolDownSkill";
    /// <summary>Damage and health of different size make one number.</summary>
    internal const float DamageWorth = 12;

    static DatabaseManager Base => DataManager.Base;

    public static int GetHumanTroopNumber(int humanID, int humanLevel)
    {
        var (row, more) = (Base.HeroBattle.Dictionary[humanID], 0);
        // It is asked with each level that a hero rises: a count with a condition of its own would allocate.
        foreach (var level in row.TroopNumberUpgrade)
            if (humanLevel >= level) more++;
        return row.TroopNumber + more * DataManager.Live.Config.Upgrade_Number_Troop;
    }

    public static int GetHeroTroopNumber(int heroID) => GetHumanTroopNumber(heroID, Save(heroID).Level);
    public static int GetTotalTroopNumber(List<int> listHeroes) => listHeroes.Where(id => id != -1).Sum(GetHeroTroopNumber);

    public static FactionBuffEntity? GetCurrentHeroFactionBuff(List<int> listHero) => Base.FactionBuff.GetFactionBuff(listHero, true);

    /// <summary>Troops that come besides because the heroes are of one folk.</summary>
    public static int GetHeroTroopFactionBuff(List<int> listHeroes, FactionBuffEntity? factionBuffEntity) => Bonus(factionBuffEntity, GetTotalTroopNumber(listHeroes));

    /// <summary>The same for the enemies whom the campaign has next.</summary>
    public static int GetBonusTroopEnemyFactionBuff()
    {
        var enemies = Base.BattleMap.Level.ListCompetitor;
        return Bonus(Base.FactionBuff.GetFactionBuff([.. enemies.Select(enemy => enemy.EnemyId)], false), enemies.Sum(enemy => enemy.EnemyTroopCount));
    }

    public static float GetStatValueEnemy(string statType, int enemyID, int enemyLevel, int star, float buffPercentage) =>
        (1 + buffPercentage) * Base.EnemyBattle.Enemy[enemyID].GetStatValueByLevel(statType, enemyLevel, star);

    public static float GetPowerEnemy(int enemyID, int level, int star, float buffPercentageDamage, float buffPercentageHp) => enemyID == -1
        ? 0
        : GetStatValueEnemy("Damage", enemyID, level, star, buffPercentageDamage) * DamageWorth + GetStatValueEnemy("MaxHp", enemyID, level, star, buffPercentageHp);

    /// <summary>The offsets look ahead to a level or star that the hero doesn't have yet.</summary>
    public static float GetTroopStatValue(string statType, int heroID, int levelOffset, int starOffset) =>
        GetHumanTroopStatValue(statType, heroID, levelOffset + Save(heroID).Level, starOffset + Save(heroID).Star);

    public static float GetHumanTroopStatValue(string statType, int humanID, int humanLevel, int star)
    {
        var hero = Base.HeroBattle.Dictionary[humanID];
        return Base.TroopBattle.Troop[hero.TroopId].GetStatValue(statType, humanLevel, star, IsBetter(hero.Rarity));
    }

    /// <summary>All who follow somebody into a fight, with so many who come besides.</summary>
    internal static float GetPowerTroop(int humanID, int humanLevel, int star, int bonus) =>
        Math.Min(GetHumanTroopNumber(humanID, humanLevel) + bonus, DataManager.Live.Config.Battle_MaxSlotTroop)
        * (GetHumanTroopStatValue("Damage", humanID, humanLevel, star) * DamageWorth + GetHumanTroopStatValue("MaxHp", humanID, humanLevel, star));

    public static float GetTroopEnemyStatValue(string statType, int enemyID, int troopID, int troopLevel, int star, int levelOffset) =>
        Base.TroopBattle.TroopEnemy[troopID].GetStatValue(statType, troopLevel + levelOffset, star, IsBetter(Base.EnemyBattle.Enemy[enemyID].Rarity));

    public static float GetCoolDownSkillHero(int heroID) => Skill(Base.HeroBattle.Dictionary[heroID].SkillId).SkillStats[CoolDown].Value;

    /// <summary>The level of a skill, counted from 0, for somebody of that level.</summary>
    public static int GetSkillLevel(int level, int[] skillUpgrade) =>
        Array.FindIndex(skillUpgrade, needed => needed > level) is var next and >= 0 ? next : skillUpgrade.Length;

    public static float GetHeroSkillStatValue(string statType, int agentID, int levelOffset)
    {
        var hero = Base.HeroBattle.Dictionary[agentID];
        return Skill(hero.SkillId).GetStatValueByLevel(statType, levelOffset + GetSkillLevel(Save(agentID).Level, hero.SkillUpgrade));
    }

    /// <summary>The skill of an enemy in his place of the campaign's next fight; elsewhere it has no levels.</summary>
    public static float GetEnemySkillStatValue(string statType, int slotID, int enemy, int levelOffset)
    {
        var level = Base.BattleMap.Level.DictionaryCompetitor.TryGetValue(slotID, out var competitor) ? levelOffset + competitor.EnemySkillLevel : 0;
        return Skill(Base.EnemyBattle.Enemy[enemy].SkillId).GetStatValueByLevel(statType, level);
    }

    /// <summary>What additions and shares make of a number; factors belong to fights.</summary>
    public static float ConvertStat(IEnumerable<StatModifier> stats, float baseData)
    {
        var share = 0f;
        foreach (var stat in stats)
        {
            if (stat.Type == StatModType.Flat) baseData += stat.Value;
            else if (stat.Type == StatModType.PercentAdd) share += stat.Value;
        }
        return baseData + share * baseData;
    }

    /// <summary>No skill is ready again within a second.</summary>
    public static float ClampStat(float value, string stat) => stat == CoolDown ? Math.Max(value, 1) : value;

    /// <summary>Troops that come besides, of so many.</summary>
    internal static int Bonus(FactionBuffEntity? buff, int troops) => buff is null ? 0 : (int)MathF.Floor(buff.BonusTroop * troops);
    static bool IsBetter(Rarity rarity) => rarity >= Rarity.Epic;
    static HeroSave Save(int heroID) => DataManager.Save.HeroNormal.Dictionary[heroID];
    static SkillEntity Skill(int id) => Base.Skill.SkillDictionary[id];
}
