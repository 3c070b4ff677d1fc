/*
 * Builds both sides of a campaign fight or raid from their rows and hands them to
 * TrialRound.Reckon, which plays them out. A fight is placed whole before it begins, while a raid
 * places its heroes once and gets an action for each wave that brings the next enemies. Fighters
 * join through TrialLineup first; gear, faction bonuses and raid conditions then come on top as
 * modifiers, and Heal carries the new health over. Card and Recovery work on the placed heroes at
 * fixed steps.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>A hero as far as he is raised, and what his gear adds: the share of four common pieces of his trade.</summary>
public readonly record struct TrialHero(int Id, int Level, int Star, float Gear = 0);

/// <summary>Reckons the fights and raids of the campaign as their rows have them, with a team in the order of its places.</summary>
public static class TrialCampaign
{
    /// <summary>Raids are counted in real seconds, so they must be won at the slowest speed.</summary>
    const float SlowestSpeed = 1.3f;
    /// <summary>
    /// The sources under which modifiers are entered: faction bonus, raid condition and gear.
    /// </summary>
    const string Folk = "Folk", Condition = "Condition", Worn = "Worn";

    static DatabaseManager Data => DataManager.Base;

    /// <param name="ahead">Levels by which the Court is stronger than its rows say.</param>
    public static TrialRound.Outcome Fight(int seed, BattleLevelEntity level, IReadOnlyList<TrialHero> team, int ahead = 0) => TrialRound.Reckon(seed, fight =>
    {
        Place(fight, level, team, ahead);
        // Both sides stand already, so the single wave has nothing left to bring.
        return [() => { }];
    }, field: TrialFight.Campaign);

    /// <summary>Puts both sides where they wait for a fight.</summary>
    internal static void Place(TrialFight fight, BattleLevelEntity level, IReadOnlyList<TrialHero> team, int ahead = 0)
    {
        // Depends on the whole team, so it is found before the first hero is placed.
        var buff = Data.FactionBuff.GetFactionBuff([.. team.Select(static hero => hero.Id)], true);
        // Reckoned once from the followers of the whole team, then added to each hero's own
        // number.
        var more = BattleStatUtils.Bonus(buff, team.Sum(static hero => BattleStatUtils.GetHumanTroopNumber(hero.Id, hero.Level)));
        var (heroes, followers) = (0f, 0f);
        foreach (var (place, hero) in team.Index())
        {
            var agent = PlaceHero(fight, hero, place, isRaid: false);
            Strengthen(agent, buff);
            // Read after gear and faction bonus have been added, so both count in the weight.
            heroes += TrialFight.PowerOf(agent) * FightOdds.Worth(hero.Id, place);
            followers += BattleStatUtils.GetPowerTroop(hero.Id, hero.Level, hero.Star, more);
            // With 6 of his own, 2 more and room for 7, he brings 7.
            var count = Math.Min(BattleStatUtils.GetHumanTroopNumber(hero.Id, hero.Level) + more, DataManager.Live.Config.Battle_MaxSlotTroop);
            TrialLineup.AddTroop(fight, TrialFight.Ours, hero.Id, Followers(BattleField.Places[place], 1, count), hero.Level, hero.Star);
        }
        fight.Weight = FightOdds.Weigh(heroes, followers);
        PlaceEnemies(fight, level.ListCompetitor, ahead, hasTroops: true);
    }

    /// <summary>All waves of a raid one after the other; whoever doesn't make it in time has lost.</summary>
    public static TrialRound.Outcome Raid(int seed, BossRaidMapEntity raid, IReadOnlyList<TrialHero> team, int ahead = 0) =>
        TrialRound.Reckon(seed, fight => Waves(fight, raid, team, ahead), DataManager.Live.Config.BossRaid_TimeBattle * SlowestSpeed, TrialFight.Campaign);

    /// <summary>Puts the heroes where they wait for a raid, and answers how each wave comes.</summary>
    internal static IEnumerable<Action> Waves(TrialFight fight, BossRaidMapEntity raid, IReadOnlyList<TrialHero> team, int ahead = 0)
    {
        // Runs as soon as Waves is called, while the actions are made only as they are enumerated.
        // With a yield in this method the heroes too would be missing until then.
        var heroes = PlaceRaiders(fight, raid, team);
        return raid.BossRaidMapDictionary.Values.Select(wave => (Action)(() =>
        {
            foreach (var (place, hero) in heroes.Index())
            {
                // The fallen keep their index, so those who still stand return to their own
                // places.
                if (hero.IsDead) continue;
                hero.Object.Get<RaidHero>()!.EndWave();
                hero.Transform.Position = BattleField.Places[place].At(0);
            }
            PlaceEnemies(fight, wave.ListCompetitor, ahead, hasTroops: false);
        }));
    }

    static Agent[] PlaceRaiders(TrialFight fight, BossRaidMapEntity raid, IReadOnlyList<TrialHero> team)
    {
        Agent[] heroes = [.. team.Select((hero, place) => PlaceHero(fight, hero, place, isRaid: true))];
        // Conditions come after all heroes are placed; an index without a row is passed over, and
        // a row touches only heroes of its faction.
        foreach (var index in raid.BuffIndexList)
            if (Data.BossRaid.GetBuffEntity(index) is { } buff)
                foreach (var hero in heroes.Where(hero => Data.HeroBattle.Dictionary[hero.Identifier.Id].Faction == buff.Faction)) Apply(buff, hero);
        return heroes;
    }

    static Agent PlaceHero(TrialFight fight, TrialHero hero, int place, bool isRaid)
    {
        var agent = TrialLineup.Add(fight, TrialFight.Ours, hero.Id, BattleField.Places[place], hero.Level, hero.Star, lasts: isRaid);
        Dress(agent, hero);
        // The full cooldown is kept before the base value is overwritten, since the card's later
        // waits are reckoned from it. With 10 and a delay of 4, his own becomes 6, if the clamp
        // allows it, but SkillWaits.Next still gets 10.
        var (stats, cooldown) = (agent.StatEngine, agent.StatEngine.GetBaseValue(Stat.CoolDownSkill));
        var own = BattleStatUtils.ClampStat(cooldown - Data.HeroBattle.Dictionary[hero.Id].SkillCooldownDelay, Stat.CoolDownSkill);
        stats.SetBaseValue(Stat.CoolDownSkill, own);
        if (isRaid) agent.Object.With(new RaidHero { Speed = SlowestSpeed });
        else
        {
            // His skill is ready when his card says so, and he uses it at once.
            stats.SetBaseValue(Stat.FirstTimeCoolDown, own);
            // TrialLineup.Add has set this to false, so it must come after it; from here on his
            // Card does the casting.
            agent.SkillCaster.GetSkillById(0)!.Ignore = true;
            agent.Object.With(new Card { Wait = SkillWaits.First(hero.Id), Next = SkillWaits.Next(agent, cooldown) });
        }
        return agent;
    }

    static void Dress(Agent agent, TrialHero hero)
    {
        // Without gear his stats and health stay as TrialLineup left them.
        if (hero.Gear <= 0) return;
        var role = Data.HeroBattle.Dictionary[hero.Id].Role;
        var pieces = Data.Gear.Gear.Values.Where(piece => piece.Role == role).Select(static piece => new GearData { Id = piece.GearId });
        // The pieces' stats are scaled and added flat: 40 at a Gear of 0.5 gives 20.
        foreach (var (stat, worn) in SOGearBattleStat.GetGearStat(pieces)) agent.StatEngine.AddModifier(stat, new StatModifier(worn.Value * hero.Gear, StatModType.Flat, Worn), Worn);
        Heal(agent, 1);
    }

    static void PlaceEnemies(TrialFight fight, List<CompetitorEntity> enemies, int ahead, bool hasTroops)
    {
        // Without troops there is no faction bonus either, and Strengthen leaves the leaders
        // alone.
        var buff = hasTroops ? Data.FactionBuff.GetFactionBuff([.. enemies.Select(enemy => enemy.EnemyId)], false) : null;
        var more = BattleStatUtils.Bonus(buff, enemies.Sum(static enemy => enemy.EnemyTroopCount));
        foreach (var enemy in enemies.OrderBy(static enemy => enemy.SlotId))
        {
            // Enemies use the same places mirrored: (-3, 1) becomes (3, 1). Their level stops at
            // 0, so 5 with -8 ahead gives 0, and their followers share it.
            var (at, level) = (BattleField.Places[enemy.SlotId] * new Vector2(-1, 1), Math.Max(0, enemy.EnemyLevel + ahead));
            Strengthen(TrialLineup.Add(fight, TrialFight.Theirs, enemy.EnemyId, at, level, enemy.EnemyStar, enemy.EnemySkillLevel), buff);
            if (hasTroops) TrialLineup.AddTroop(fight, TrialFight.Theirs, enemy.EnemyId, Followers(at, -1, enemy.EnemyTroopCount + more), level, enemy.TroopStar);
        }
    }

    /// <summary>
    /// Gives no more places than BattleField has, and none for a count of 0.
    /// </summary>
    static IEnumerable<Vector2> Followers(Vector2 leader, int way, int count) => BattleField.Followers(way).Take(count).Select(place => leader + place);

    static void Strengthen(Agent agent, FactionBuffEntity? buff)
    {
        if (buff is null) return;
        // The value is a share on top, so 0.2 multiplies damage and health by 1.2.
        foreach (var stat in new[] { Stat.Damage, Stat.MaxHp })
            agent.StatEngine.AddModifier(stat, new StatModifier(1 + buff.BonusStatsHero[stat].Value, StatModType.PercentMul, Folk), Folk);
        Heal(agent, 1);
    }

    static void Apply(BossRaidBuffEntity buff, Agent hero)
    {
        // A purpose not named here changes nothing.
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
                // A value of 0.3 lets him start with 70% of his health.
                Heal(hero, 1 - buff.BuffData.Value);
                break;
        }
    }

    /// <summary>
    /// The health engine keeps its own maximum, so this must follow each change to MaxHp made after
    /// he joined; it also sets his current health anew, whatever he had before.
    /// </summary>
    static void Heal(Agent agent, float share)
    {
        agent.HealthEngine.MaxHealth = agent.StatEngine.GetValue(Stat.MaxHp);
        agent.HealthEngine.CurrentHealth = agent.HealthEngine.MaxHealth * share;
    }

    /// <summary>The card of a hero that casts by itself, as far as the fight knows of it.</summary>
    sealed class Card : Component
    {
        public float Wait { get; set; }
        public float Next { get; init; }

        protected override void OnFixedStep()
        {
            var hero = Object.Get<Agent>()!;
            // The order matters: the wait runs down only once TrialFight.Begin has switched AI on.
            // When it is over but he can't cast, he tries again at each step.
            if (!hero.AI || (Wait -= Time.FixedDelta) > 0 || !SkillWaits.CanCast(hero)) return;
            hero.SkillCaster.CastSkillById(0);
            // Counted from the cast itself, so time lost while he couldn't cast isn't made up.
            Wait = Next;
        }
    }

    /// <summary>Gets a part of his health back each second.</summary>
    sealed class Recovery : Component
    {
        public float Share { get; init; }

        protected override void OnFixedStep()
        {
            var health = Object.Get<Agent>()!.HealthEngine;
            // The fallen aren't raised again, and nobody gets above his maximum. A share of 0.02
            // of 1000 gives 20 a second, spread over the steps.
            if (health.CurrentHealth > 0) health.CurrentHealth = Math.Min(health.MaxHealth, health.CurrentHealth + health.MaxHealth * Share * Time.FixedDelta);
        }
    }
}
