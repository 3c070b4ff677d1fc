namespace Brindlemoor.Game.Battle;

/// <summary>
/// How the campaign's next fight will go. Followers decide it as much as heroes do, though the numbers above the field leave them out,
/// and so does the folk that has the better of the other.
/// </summary>
static class Odds
{
    /// <summary>Each guard after the first makes a team so much weaker than it looks: nobody strikes for him.</summary>
    const float Crowd = 0.935f;
    /// <summary>From here on they win five fights of six, and below this one of five. Between them it goes either way.</summary>
    public const float Good = 1.1f, Hard = 0.94f;
    /// <summary>From here on nobody needs to think about it.</summary>
    const float Easy = 1.5f;
    /// <summary>Whoever has gained less isn't told that he is stronger now: the number would hardly show it.</summary>
    public const float Felt = 1.02f;
    const int MostLevels = 99;

    static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>Of those who are sent: with 1 they win every second fight, with less they lose more.</summary>
    public static float Now => Of(Sent, 0);

    /// <summary>How many levels each of them lacks for good odds; 0 if none, or if there are not so many.</summary>
    public static int LevelsMissing
    {
        get
        {
            var (heroes, levels) = (Sent, 0);
            while (levels < MostLevels && Of(heroes, levels) < Good) levels++;
            return levels < MostLevels ? levels : 0;
        }
    }

    /// <summary>Of those who are sent, followers and all. It is the same in every fight: who waits there changes only what it takes.</summary>
    public static float Ours => StrengthOf(Sent);

    /// <summary>What it takes to win every second fight against those who wait in the next one. Whoever has the better of them needs less.</summary>
    public static float Theirs
    {
        get
        {
            var (heroes, enemies) = (Sent, DataManager.Base.BattleMap.Level.ListCompetitor);
            return enemies.Count == 0 ? 0 : NeededAgainst(enemies) / (heroes.Count == 0 ? 1 : EdgeOf(heroes, enemies));
        }
    }

    /// <summary>Of each who is sent, as his card says it.</summary>
    public static float OnCards => Sent.Sum(static hero => Assets.Get<SOBattleQuickDeploy>().GetPower([hero]));

    public static bool AreBad(float odds) => odds < Hard;
    public static bool AreEasy(float odds) => odds >= Easy;

    public static string Tell(float odds) => Localisation.Get(odds switch
    {
        >= Easy => "Battle/Easy",
        >= Good => "Battle/GoodOdds",
        < Hard => "Battle/BadOdds",
        _ => "Battle/Even",
    });

    /// <param name="levels">So many more than they have.</param>
    public static float Of(List<int> heroes, int levels)
    {
        var enemies = DataManager.Base.BattleMap.Level.ListCompetitor;
        return heroes.Count == 0 || enemies.Count == 0 ? 0 : StrengthOf(heroes, levels) * EdgeOf(heroes, enemies) / NeededAgainst(enemies);
    }

    public static bool IsGuard(HeroBattleEntity hero) => hero.Role == HeroBattleRole.Tank;

    /// <summary>What is left of a team's strength with so many of them.</summary>
    public static float ShareOfGuards(int guards) => MathF.Pow(Crowd, Math.Max(0, guards - 1));

    static float StrengthOf(List<int> heroes, int levels = 0)
    {
        var more = BattleStatUtils.GetHeroTroopFactionBuff(heroes, BattleStatUtils.GetCurrentHeroFactionBuff(heroes));
        var all = Assets.Get<SOBattleQuickDeploy>().GetPower(heroes, levels) + heroes.Sum(hero => FollowersOf(BattleStatUtils.GetHeroTroopNumber(hero) + more) * WorthOfFollower(hero, levels));
        return all * ShareOfGuards(heroes.Count(static hero => IsGuard(DataManager.Base.HeroBattle.Dictionary[hero])));
    }

    static float NeededAgainst(List<CompetitorEntity> enemies) => StrengthOf(enemies) * DataManager.Base.BattleMap.Level.Needs;

    /// <summary>There is no room for more.</summary>
    public static int FollowersOf(int called) => Math.Min(called, DataManager.Live.Config.Battle_MaxSlotTroop);

    public static float WorthOfFollower(int hero, int levels = 0) => Worth(stat => BattleStatUtils.GetTroopStatValue(stat, hero, levels, 0));

    static float StrengthOf(List<CompetitorEntity> enemies)
    {
        var more = BattleStatUtils.GetBonusTroopEnemyFactionBuff();
        var (damage, health) = BonusOf(enemies);
        return enemies.Sum(enemy => BattleStatUtils.GetPowerEnemy(enemy.EnemyId, enemy.EnemyLevel, enemy.EnemyStar, damage, health)
            + (enemy.EnemyTroopCount + more) * Worth(stat => BattleStatUtils.GetTroopEnemyStatValue(stat, enemy.EnemyId, DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].TroopId, enemy.EnemyLevel, enemy.TroopStar, 0)));
    }

    static (float Damage, float Health) BonusOf(List<CompetitorEntity> enemies)
    {
        var (bonus, folks) = (Assets.Get<SOBattleBonusStat>(), enemies.ConvertAll(static enemy => enemy.EnemyId));
        return (bonus.GetStatBonusFactionBuff(folks, Stat.Damage, false), bonus.GetStatBonusFactionBuff(folks, Stat.MaxHp, false));
    }

    /// <summary>What the folks of both sides make of their blows.</summary>
    static float EdgeOf(List<int> heroes, List<CompetitorEntity> enemies) => heroes.Average(hero => EdgeOf(DataManager.Base.HeroBattle.Dictionary[hero].Faction, enemies));

    public static float EdgeOf(HeroBattleFaction ours, List<CompetitorEntity> enemies) =>
        enemies.Select(static enemy => DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].Faction).Average(theirs => Folks.Factor(ours, theirs) / Folks.Factor(theirs, ours));

    static float Worth(Func<string, float> stat) => stat(Stat.Damage) * BattleStatUtils.DamageWorth + stat(Stat.MaxHp);
}
