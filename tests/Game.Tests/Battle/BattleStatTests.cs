/*
 * Checks the numbers behind battle strength: skill levels, modifiers, upgrades, gear, power and
 * troops. The simple rules are tested with fixed figures, while the others take their expected
 * values from the game's tables in DataManager.Base, so that they hold when the tables change.
 * Tests that need tables or a save open a Village first and change only its save.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class BattleStatTests
{
    const int Farmer = 2, Legend = 13;

    static HeroSave Of(int id) => DataManager.Save.HeroNormal.Dictionary[id];
    static SOBattlePlayerStat Stats => Assets.Get<SOBattlePlayerStat>();
    /// <summary>
    /// A step that doesn't raise the stat counts as 0.
    /// </summary>
    static float Gain(IEnumerable<BattleStats> steps, string stat) => steps.Sum(step => step.GetValueOrDefault(stat)?.Value ?? 0);

    /// <summary>
    /// The result is the number of thresholds reached in 1, 5, 10: level 7 has passed two of them,
    /// level 0 none, and 99 no more than the three there are.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 2)]
    [InlineData(10, 3)]
    [InlineData(99, 3)]
    public void A_skill_grows_at_its_levels(int level, int skillLevel) => Assert.Equal(skillLevel, BattleStatUtils.GetSkillLevel(level, [1, 5, 10]));

    [Fact]
    public void Modifiers_add_and_share_and_no_skill_is_ready_at_once()
    {
        StatModifier[] changes = [new(10, StatModType.Flat, null), new(0.5f, StatModType.PercentAdd, null), new(3, StatModType.PercentMul, null)];
        // (100 + 10) x 1.5 = 165. The PercentMul entry of 3 leaves no trace in this result.
        Assert.Equal(165, BattleStatUtils.ConvertStat(changes, 100));
        // A cooldown below 1 is raised to 1, other stats such as Damage keep their value.
        Assert.Equal((1f, 0.4f), (BattleStatUtils.ClampStat(0.4f, "CoolDownSkill"), BattleStatUtils.ClampStat(0.4f, "Damage")));
    }

    [Fact]
    public void Levels_and_stars_beyond_the_last_count_as_the_last()
    {
        using var village = new Village();
        var row = DataManager.Base.HeroBattle.Dictionary[Farmer];
        var asked = new PlayerStatData { HeroID = Farmer, Level = 4000, Star = 70 };
        // The base value plus the gains of every level and every star is the most a hero can
        // reach.
        var most = row.BaseStats["Damage"].Value + Gain(row.Upgrade.Select(step => step.UpgradeStats), "Damage") + Gain(row.StarUp.Select(step => step.UpgradeStats), "Damage");
        // Float sums depend on the order of adding, so a ten-thousandth of the value is allowed as
        // a difference.
        Assert.Equal(most, Stats.GetStatUpgrade("Damage", asked), most / 10000);
        // The call writes the limited level and star back into the object it was given, so a
        // caller finds 4000 and 70 changed afterwards.
        Assert.Equal((row.Upgrade.Count, row.StarUp.Count), (asked.Level, asked.Star));
        // Level 4000 counts like 120 and 70 stars like 10, so enemies have a last step too.
        Assert.Equal(BattleStatUtils.GetStatValueEnemy("MaxHp", 4001, 120, 10, 0), BattleStatUtils.GetStatValueEnemy("MaxHp", 4001, 4000, 70, 0));
    }

    [Fact]
    public void Gear_and_the_folk_make_heroes_stronger()
    {
        using var village = new Village();
        var hero = new PlayerStatData { HeroID = Farmer };
        var (damage, health) = (Stats.GetStatUpgrade("Damage", hero), Stats.GetStatUpgrade("MaxHp", hero));
        // The first share raises damage and the second health, and damage weighs twelve times as
        // much as health.
        Assert.Equal(health * 1.2f + damage * 1.1f * 12, Stats.GetPower(hero, 0.1f, 0.2f), 0.01f);
        // Data without a hero has no power, whatever the shares are.
        Assert.Equal(0, Stats.GetPower(new PlayerStatData(), 1, 1));
        // The gear must be in the collection before the slot can refer to it by its id.
        DataManager.Save.Gear.CollectGear(new GearData { Id = 0, Rarity = GearRarity.Common, Value = 1 });
        DataManager.Save.HeroGear.GetGearSlotSave(Farmer, GearSlot.Weapon).EquipGear(0);
        var worn = SOGearBattleStat.GetGearStat(DataManager.Save.HeroGear.GetHeroGear(Farmer));
        Assert.NotEmpty(worn);
        Assert.True(Stats.GetPower(new PlayerStatData(Of(Farmer)), 0, 0) > Stats.GetPower(hero, 0, 0));
        // Asking doesn't change the rows.
        Assert.Equal(worn.Values.Sum(stat => stat.Value), SOGearBattleStat.GetGearStat(DataManager.Save.HeroGear.GetHeroGear(Farmer)).Values.Sum(stat => stat.Value));
    }

    [Fact]
    public void Troops_grow_with_their_leader_and_come_in_greater_numbers_to_friends_of_one_folk()
    {
        using var village = new Village();
        int[] folk = [.. DataManager.Base.HeroBattle.Dictionary.Values.Where(hero => hero.Faction == HeroBattleFaction.Jungle).Take(3).Select(hero => hero.HeroId)];
        // Three heroes of one folk and two places marked with -1, which must be passed over when
        // the troops are counted.
        List<int> team = [.. folk, -1, -1];
        var few = BattleStatUtils.GetTotalTroopNumber(team);
        var health = BattleStatUtils.GetTroopStatValue("MaxHp", folk[0], 0, 0);
        // Raises each hero to the second level at which the number of troops grows. Together that
        // brings six more. The values to compare with were taken before this.
        foreach (var id in folk) Of(id).Level = DataManager.Base.HeroBattle.Dictionary[id].TroopNumberUpgrade[1];
        Assert.Equal(few + 6, BattleStatUtils.GetTotalTroopNumber(team));
        Assert.True(BattleStatUtils.GetTroopStatValue("MaxHp", folk[0], 0, 0) > health);
        var buff = BattleStatUtils.GetCurrentHeroFactionBuff(team)!;
        // The bonus is a share of the troops already counted, and the cast drops the fraction.
        Assert.Equal((int)(buff.BonusTroop * (few + 6)), BattleStatUtils.GetHeroTroopFactionBuff(team, buff));
        Assert.Equal(buff.BonusStatsHero["Damage"].Value, Assets.Get<SOBattleBonusStat>().GetStatBonusFactionBuff(team, "Damage", true));
        // Two of one folk are too few for the bonus.
        Assert.Equal(0, Assets.Get<SOBattleBonusStat>().GetStatBonusFactionBuff([folk[0], folk[1]], "Damage", true));
        // Legendary leaders have the better troops.
        var troop = DataManager.Base.TroopBattle.Troop[DataManager.Base.HeroBattle.Dictionary[Legend].TroopId];
        Assert.Equal(troop.EpicBaseStats["MaxHp"].Value, BattleStatUtils.GetTroopStatValue("MaxHp", Legend, 0, 0));
    }
}
