namespace Brindlemoor.Game.Battle;

/// <summary>A hero as far as he is raised, and what his gear adds: the share of four common pieces of his trade.</summary>
public readonly record struct TrialHero(int Id, int Level, int Star, float Gear = 0);

/// <summary>Reckons the fights and raids of the campaign as their rows have them, with a team in the order of its places.</summary>
public static class TrialCampaign
{
    /// <summary>Raids are counted in real seconds, so they must be won at the slowest speed.</summary>
    const float SlowestSpeed = 1.3f;
    const string Folk = "Folk", Condition = "Condition", Worn = "Worn";

    static DatabaseManager Data => DataManager.Base;

    /// <param name="ahead">Levels by which the Court is stronger than its rows say.</param>
    public static TrialRound.Outcome Fight(int seed, BattleLevelEntity level, IReadOnlyList<TrialHero> team, int ahead = 0) => TrialRound.Reckon(seed, fight =>
    {
        var heroes = PlaceHeroes(fight, team, isRaid: false);
        int[] ids = [.. team.Select(hero => hero.Id)];
        var buff = Data.FactionBuff.GetFactionBuff([.. ids], true);
        var more = Bonus(buff, team.Sum(hero => BattleStatUtils.GetHumanTroopNumber(hero.Id, hero.Level)));
        foreach (var (place, hero) in team.Index())
        {
            Strengthen(heroes[place], buff);
            var own = BattleStatUtils.GetHumanTroopNumber(hero.Id, hero.Level);
            TrialLineup.AddTroop(fight, TrialFight.Ours, hero.Id, At(place, 1), Math.Min(own + more, DataManager.Live.Config.Battle_MaxSlotTroop), hero.Level, hero.Star);
        }
        PlaceEnemies(fight, level.ListCompetitor, ahead, hasTroops: true);
        return [() => { }];
    });

    /// <summary>All waves of a raid one after the other; whoever doesn't make it in time has lost.</summary>
    public static TrialRound.Outcome Raid(int seed, BossRaidMapEntity raid, IReadOnlyList<TrialHero> team, int ahead = 0) => TrialRound.Reckon(seed, fight =>
    {
        var heroes = PlaceRaiders(fight, raid, team);
        return raid.BossRaidMapDictionary.Values.Select(wave => (Action)(() =>
        {
            foreach (var (place, hero) in heroes.Index())
                if (!hero.IsDead) hero.Transform.Position = At(place, 0).At(0);
            PlaceEnemies(fight, wave.ListCompetitor, ahead, hasTroops: false);
        }));
    }, DataManager.Live.Config.BossRaid_TimeBattle * SlowestSpeed);

    /// <summary>How strong the line-up of a raid says that they are.</summary>
    public static float Strength(BossRaidMapEntity raid, IReadOnlyList<TrialHero> team) => RaidStrength.Of(PlaceRaiders(TrialFight.Open(), raid, team), raid);

    static Agent[] PlaceRaiders(TrialFight fight, BossRaidMapEntity raid, IReadOnlyList<TrialHero> team)
    {
        var heroes = PlaceHeroes(fight, team, isRaid: true);
        foreach (var index in raid.BuffIndexList)
            if (Data.BossRaid.GetBuffEntity(index) is { } buff)
                foreach (var hero in heroes.Where(hero => Data.HeroBattle.Dictionary[hero.Identifier.Id].Faction == buff.Faction)) Apply(buff, hero);
        return heroes;
    }

    static Agent[] PlaceHeroes(TrialFight fight, IReadOnlyList<TrialHero> team, bool isRaid) =>
        [.. team.Select((hero, place) =>
        {
            var agent = TrialLineup.Add(fight, TrialFight.Ours, hero.Id, At(place, 0), hero.Level, hero.Star, lasts: isRaid);
            Dress(agent, hero);
            return agent;
        })];

    static void Dress(Agent agent, TrialHero hero)
    {
        if (hero.Gear <= 0) return;
        var role = Data.HeroBattle.Dictionary[hero.Id].Role;
        var pieces = Data.Gear.Gear.Values.Where(piece => piece.Role == role).Select(static piece => new GearData { Id = piece.GearId });
        foreach (var (stat, worn) in SOGearBattleStat.GetGearStat(pieces)) agent.StatEngine.AddModifier(stat, new StatModifier(worn.Value * hero.Gear, StatModType.Flat, Worn), Worn);
        Heal(agent, 1);
    }

    static void PlaceEnemies(TrialFight fight, List<CompetitorEntity> enemies, int ahead, bool hasTroops)
    {
        var buff = hasTroops ? Data.FactionBuff.GetFactionBuff([.. enemies.Select(enemy => enemy.EnemyId)], false) : null;
        var more = Bonus(buff, enemies.Sum(enemy => enemy.EnemyTroopCount));
        foreach (var enemy in enemies)
        {
            var (at, level) = (At(enemy.SlotId, 0) * new Vector2(-1, 1), Math.Max(0, enemy.EnemyLevel + ahead));
            Strengthen(TrialLineup.Add(fight, TrialFight.Theirs, enemy.EnemyId, at, level, enemy.EnemyStar, enemy.EnemySkillLevel), buff);
            if (hasTroops) TrialLineup.AddTroop(fight, TrialFight.Theirs, enemy.EnemyId, at - Vector2.UnitX, enemy.EnemyTroopCount + more, level, enemy.TroopStar);
        }
    }

    static Vector2 At(int place, float ahead) => BattleField.Places[place] + new Vector2(ahead, 0);

    static int Bonus(FactionBuffEntity? buff, int troops) => (int)((buff?.BonusTroop ?? 0) * troops);

    static void Strengthen(Agent agent, FactionBuffEntity? buff)
    {
        if (buff is null) return;
        foreach (var stat in new[] { Stat.Damage, Stat.MaxHp })
            agent.StatEngine.AddModifier(stat, new StatModifier(1 + buff.BonusStatsHero[stat].Value, StatModType.PercentMul, Folk), Folk);
        Heal(agent, 1);
    }

    static void Apply(BossRaidBuffEntity buff, Agent hero)
    {
        switch (buff.BuffPurpose)
        {
            case BuffPurpose.BuffStat:
                hero.StatEngine.AddModifier(buff.BuffData.StatType, new StatModifier(buff.BuffData.Value, buff.StatModType, Condition), Condition);
                Heal(hero, 1);
                break;
            case BuffPurpose.RegenHealthPerSecond:
                hero.Object.With(new Recovery { Share = buff.BuffData.Value });
                break;
            case BuffPurpose.SubtractHealth:
                Heal(hero, 1 - buff.BuffData.Value);
                break;
        }
    }

    static void Heal(Agent agent, float share)
    {
        agent.HealthEngine.MaxHealth = agent.StatEngine.GetValue(Stat.MaxHp);
        agent.HealthEngine.CurrentHealth = agent.HealthEngine.MaxHealth * share;
    }

    /// <summary>Gets a part of his health back each second.</summary>
    sealed class Recovery : Component
    {
        public float Share { get; init; }

        protected override void OnFixedStep()
        {
            var health = Object.Get<Agent>()!.HealthEngine;
            if (health.CurrentHealth > 0) health.CurrentHealth = Math.Min(health.MaxHealth, health.CurrentHealth + health.MaxHealth * Share * Time.FixedDelta);
        }
    }
}
