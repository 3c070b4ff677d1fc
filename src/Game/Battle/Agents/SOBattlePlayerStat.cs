namespace Brindlemoor.Game;

/// <summary>How far a hero is whose strength is asked for: the player's own, or a rival's.</summary>
public sealed class PlayerStatData
{
    /// <summary>-1 for nobody.</summary>
    public int HeroID { get; init; } = -1;
    /// <summary>Counted from 0.</summary>
    public int Level { get; set; }
    public int Star { get; set; }
    public List<GearData>? GearEquipped { get; init; }

    public PlayerStatData() { }

    /// <summary>A hero of the player as he is now, with what he wears.</summary>
    public PlayerStatData(HeroSave hero)
    {
        (HeroID, Level, Star) = (hero.Id, hero.Level, hero.Star);
        GearEquipped = DataManager.Save.HeroGear.GetHeroGear(hero.Id);
    }
}

/// <summary>How strong heroes are in a fight.</summary>
public sealed class SOBattlePlayerStat : SOEntity
{
    /// <summary>A stat of the hero himself, without gear. A level or star beyond the last is taken for the last.</summary>
    public float GetStatUpgrade(string statType, PlayerStatData playerStatData)
    {
        var hero = DataManager.Base.HeroBattle.Dictionary[playerStatData.HeroID];
        playerStatData.Level = Math.Min(playerStatData.Level, hero.Upgrade.Count);
        playerStatData.Star = Math.Min(playerStatData.Star, hero.StarUp.Count);
        return hero.GetStatValueByLevel(statType, playerStatData.Level, playerStatData.Star);
    }

    /// <summary>One number for everything. The bonuses are shares that the line-up gives; of luck and skill only what gear adds counts.</summary>
    public float GetPower(PlayerStatData playerStatData, float buffPercentageDamage, float buffPercentageHp)
    {
        if (playerStatData.HeroID == -1) return 0;
        var (damage, health) = (GetStatUpgrade("Damage", playerStatData), GetStatUpgrade("MaxHp", playerStatData));
        if (playerStatData.GearEquipped is not { Count: > 0 } gear) return health * (buffPercentageHp + 1) + damage * (buffPercentageDamage + 1) * 12;
        float Flat(string stat) => SOGearBattleStat.Adds(gear, stat);
        float Share(string stat) => SOGearBattleStat.Raises(gear, stat);
        return (Flat("Evasion") + Share("Evasion")) * 20 + ((Flat("Accuracy") + Share("Accuracy")) * 20 + ((Flat("CritChance") + Share("CritChance")) * 10000
            + ((health + Flat("MaxHp")) * (Share("MaxHp") + buffPercentageHp + 1) + (damage + Flat("Damage")) * (Share("Damage") + buffPercentageDamage + 1) * 12)));
    }
}

/// <summary>What a line-up gains by its folks.</summary>
public sealed class SOBattleBonusStat : SOEntity
{
    const int FewestHeroes = 3;

    /// <summary>The share that a stat gains; the ids are those of heroes or of enemies.</summary>
    public float GetStatBonusFactionBuff(List<int> listHeroes, string statType, bool isHero) =>
        listHeroes.Count >= FewestHeroes && DataManager.Base.FactionBuff.GetFactionBuff(listHeroes, isHero) is { } buff ? buff.BonusStatsHero[statType].Value : 0;

    /// <summary>What counts for the strength of a whole line-up.</summary>
    public (float Damage, float Health) OfLineup(List<int> ids, bool isHero) => (GetStatBonusFactionBuff(ids, "Damage", isHero), GetStatBonusFactionBuff(ids, "MaxHp", isHero));
}
