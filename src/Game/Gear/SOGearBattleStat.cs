using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What gear does in a fight: its own stats are added, its buffs change those of whoever wears it.</summary>
public sealed class SOGearBattleStat : SOEntity
{
    const string Worn = "Gear_Stat", Bonus = "Gear_Bonus";

    /// <summary>Gives a fighter what the hero wears: its stats, then the buffs of the pieces. A stat that he doesn't have yet begins with them.</summary>
    public void AddStatModifierGear(Agent agent, int heroId)
    {
        var (stats, gear) = (agent.StatEngine, DataManager.Save.HeroGear.GetHeroGear(heroId));
        foreach (var (name, stat) in GetGearStat(gear))
        {
            if (stats.HasStat(name)) stats.AddModifier(name, new StatModifier(stat.Value, StatModType.Flat, Worn), Worn);
            else stats.AddStat(name, stat.Value);
        }
        foreach (var (name, buff) in GetGearStatModifier(gear))
        {
            if (!stats.HasStat(name)) stats.AddStat(name, 0);
            stats.AddModifier(name, buff, Bonus);
        }
    }

    public Dictionary<string, StatBattleData> GetGearStat(int heroId) => GetGearStat(DataManager.Save.HeroGear.GetHeroGear(heroId));

    /// <summary>The sum over all pieces by the name of the stat. Empty places have pieces with the id -1.</summary>
    public static Dictionary<string, StatBattleData> GetGearStat(IEnumerable<GearData> gears)
    {
        var sum = new Dictionary<string, StatBattleData>();
        foreach (var gear in gears)
        {
            if (gear.Id == -1) continue;
            foreach (var stat in DataManager.Base.Gear.GetGearTierStat(gear.Id, gear.Rarity, gear.Tier).BaseStats.Values)
            {
                if (sum.TryGetValue(stat.StatType, out var known)) known.Value += stat.Value;
                else sum.Add(stat.StatType, new StatBattleData { StatType = stat.StatType, Value = stat.Value });
            }
        }
        return sum;
    }

    /// <summary>The buffs that the pieces have at their rarity. Those of one stat become one, of the first one's kind.</summary>
    public Dictionary<string, StatModifier> GetGearStatModifier(IEnumerable<GearData> gears)
    {
        var sum = new Dictionary<string, StatModifier>();
        foreach (var gear in gears)
        {
            if (gear.Id == -1) continue;
            foreach (var buff in DataManager.Base.Gear.GetGear(gear.Id).GetBuffGear(gear.Rarity))
            {
                if (buff.StatModifier is not { } modifier) continue;
                if (sum.TryGetValue(buff.BonusBattle!.StatType, out var known)) known.Value += modifier.Value;
                else sum.Add(buff.BonusBattle.StatType, new StatModifier(modifier.Value, modifier.Type, modifier.Order, modifier.Source));
            }
        }
        return sum;
    }

    /// <summary>What all pieces add to one stat. Strength is asked for so often that no list is made for it.</summary>
    public static float Adds(List<GearData> gears, string stat)
    {
        var sum = 0f;
        foreach (var gear in gears)
            if (gear.Id != -1 && DataManager.Base.Gear.GetGearTierStat(gear.Id, gear.Rarity, gear.Tier).BaseStats.TryGetValue(stat, out var worn)) sum += worn.Value;
        return sum;
    }

    /// <summary>What the buffs of all pieces add to the factor of one stat.</summary>
    public static float Raises(List<GearData> gears, string stat)
    {
        var sum = 0f;
        foreach (var gear in gears)
        {
            if (gear.Id == -1) continue;
            var kind = DataManager.Base.Gear.GetGear(gear.Id);
            foreach (var buff in kind.BuffGear)
                if (buff.StatModifier is { } modifier && buff.BonusBattle!.StatType == stat && kind.Has(buff, gear.Rarity)) sum += modifier.Value;
        }
        return sum;
    }
}
